#pragma once
// Behind the devil's show: the cube's kitchen, and the yard where all its wrong orders are kept.
#include "levels/furnishing.h"
#include "levels/land.h"

//   ^ toaster   Y forks   c cracker   ~ hot oil   R ram (its upper left tile)   5 steel
extern const Land Backstage, Backstage_ruined;

// After the map: its first screen, with the microwave and the ice, and a lid on the room through which it can drip.
void kitchen(RoomPlan& room);

extern const Sprite sprUnclaimed, sprUnclaimed_charred;  // a wrong order a frame
// Against the back wall of these tiles, in bays of four by four.
void shelving(RoomPlan& room, const Tiles& tiles);

extern const Sprite sprFryBasket, sprFryerHood, sprStageExit;
extern const Sprite sprYardSign;  // hangs: RETURNS, NOT IT, ALSO NOT IT, HOT
