#pragma once
// A hollow that looks like solid ground until he walks into it.
#include "levels/land.h"

// After the map: these tiles, with all that is in them, are covered with that stuff. Leave a hint outside.
void conceal(RoomPlan& room, const Tiles& hollow, char stuff = '#');
