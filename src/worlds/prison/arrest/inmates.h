#pragma once
// Eight lit cells, and the hardened cases who live in them.
#include "runtime/room.h"

constexpr double corridor_floor = 176;

// How much larger the floor is in that row than at the wall.
inline double nearness(double y) { return 1 + (y - corridor_floor) / 56; }

void row_of_cells(RoomPlan& room, double rightmost);
