#pragma once
// The bowling alley: neon, brass and ivory.
#include "art/soil.h"
#include "runtime/sprite.h"

extern const Stuff lane_stuff, carpet_stuff;
extern const Sprite sprGreatStrike, sprLeagueCup, sprThunderSign;
extern const Sprite sprScoreboard, sprScoreMark;  // the second mark is for the dead
extern const Sprite sprBowlRack, sprSparePins, sprLaneLamp;
extern const Sprite sprNeonArrows, sprLaneArrows;
extern const Sprite sprNeonOrbit;  // round a circling cloud
