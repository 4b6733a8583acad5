#pragma once
// Water to swim in.
#include "levels/land.h"

// Where all is under water its colour can be painted into the room, which is faster: then it is `unseen`.
enum class Water { clear, unseen };

// After the map. The surface lies 4 pixels below the top of those tiles, so that it stays under the lip of a bank;
// from row 0 there is none. Stretches must not overlap, and walls within them are under water too.
void flood(RoomPlan& room, const Tiles& tiles, Water water = Water::clear);
