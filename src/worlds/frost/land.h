#pragma once
// Vuzezerid: ice, before dawn.
#include "levels/land.h"

extern const Land Frost;
extern const Land Tombs;  // within its ice
