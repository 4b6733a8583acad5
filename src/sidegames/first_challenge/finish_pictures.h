#pragma once
#include "runtime/sprite.h"

extern const Sprite sprTitle_DropCorrupt, sprcourseclear, sprvuntlogo_kaizowin;
