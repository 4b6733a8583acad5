#pragma once
// Pictures of the drowned town that scenes borrow.
#include "runtime/sprite.h"

extern const Sprite sprLightShafts, sprTown_far;
extern const Sprite spr_awake;  // not yet
