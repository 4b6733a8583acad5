#pragma once
// A land tells what the letters in its rooms' maps stand for, whose ground they are and what stands behind them.
#include "art/worlds.h"
#include "runtime/room.h"

extern const Land Nowhere;  // menus and scenes without ground

// What all lands share; each adds its own letters and backdrops, and may give these another meaning.
//
//   # wall   = board   / \ slopes   L ladder   ^ spring   % where platforms turn   P the player
//   1 hedge   2 brick   3 planks   4 plaster   5 to 9 walls of the land's `own` stuffs   - board of planks
//   B crate   C chest   p pot   S sushi   * soul
Land land(const char* name, const WorldLook& look, std::vector<const Stuff*> own = {});

// Hollows get their back wall, boards and masses their supports, pits their darkness by themselves. These two, after
// the map, are for where a room knows better.
struct Tiles {
    int left, top, right, bottom;  // all four belong to it
};
void wall_behind(RoomPlan& room, const Tiles& tiles, char stuff = '#');
void nothing_behind(RoomPlan& room, const Tiles& tiles);
