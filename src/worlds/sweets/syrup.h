#pragma once
// Ponds of raspberry syrup, and what grows in them. Nobody drowns here. All come after the map, in tiles.
#include "levels/land.h"

// It keeps its shape without a bed, too: whoever sinks out of such a one falls.
void pond(RoomPlan& room, const Tiles& tiles);

// Two tiles to stand on, from that column to the right.
void lily_pad(RoomPlan& room, int column, int row);

// Where the syrup has set, on the floor below that row. As deadly as any spikes.
void crystals(RoomPlan& room, int left, int right, int row);
