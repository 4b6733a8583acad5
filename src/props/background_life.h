#pragma once
// The gulls, for scenes that cast one.
#include "runtime/sprite.h"

extern const Sprite sprIdleBird, sprIdleBirdFly;
