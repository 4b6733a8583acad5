#pragma once
// Open water, too cold to swim in.
#include "runtime/room.h"

// After the map: it lies wherever the lowest row is open.
void cold_water(RoomPlan& room);
// What floats on it and sags under him, three tiles wide from that column on.
void floe(RoomPlan& room, int column);
void soup_bowl(RoomPlan& room, int column);
