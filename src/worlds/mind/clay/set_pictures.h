#pragma once
#include "runtime/sprite.h"

extern const Sprite sprClaySets;  // a frame for each phase
