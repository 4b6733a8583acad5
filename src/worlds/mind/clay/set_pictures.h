#pragma once
#include "runtime/sprite.h"

extern const Sprite sprClaySets;  // a frame for each phase
constexpr Point sun{286, 108};    // in the last one, where her right hand hides it
