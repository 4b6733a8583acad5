#pragma once
// The way down from heaven, three screens high, and the island at the end of it.
#include "runtime/sprite.h"

constexpr int shaft_height = 672;
constexpr double shore = 644;

extern const Sprite sprAfterTheShow;  // the view from just below the stage
extern const Sprite sprShaft, sprShaftCloud, sprIslandTurf, sprLastCloud, sprFarPoliceBoat;
