#pragma once
// What the challenge screen shows, and the sign on the title that leads to it.
#include "runtime/sprite.h"

extern const Sprite sprChallengeLevels;
extern const Sprite sprChLvl1, sprChLvl2, sprChLvlLocked, sprCastDoor, sprSushiDoor;  // pictures that are doors
extern const Sprite sprChLvlLocked_piece1, sprChLvlLocked_piece2, sprChLvlLocked_piece3, sprChLvlLocked_piece4;
extern const Sprite sprChallengeTable;
extern const Sprite sprHostess;        // looks left, at us, right; her hair flickers over four frames each
extern const Sprite sprChallengeWait;  // the number of the challenge that comes
