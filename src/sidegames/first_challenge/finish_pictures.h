#pragma once
#include "runtime/sprite.h"

extern const Sprite sprTitle_DropCorrupt, sprcourseclear, sprvuntlogo_kaizowin;
extern const Sprite sprVastSkull, sprVastJaw;  // from the middle of the face, and from the hinge
