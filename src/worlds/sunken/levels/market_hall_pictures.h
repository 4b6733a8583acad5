#pragma once
// The market hall: iron, glass, and what was never sold.
#include "runtime/sprite.h"

extern const Sprite sprHallWall, sprHallColumns;  // repeat sideways
extern const Sprite sprStall, sprScales;
extern const Sprite sprWhaleBones, sprGuildWindow, sprSunbeam, sprFishingNet;  // hang
