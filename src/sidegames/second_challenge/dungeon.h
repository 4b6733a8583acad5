#pragma once
// The tomb of the second challenge. Whoever built it worshipped something small and cylindrical, and cut it into every
// wall; the rubble has left just enough of it for a hope.
//
//   # jade stone   5 brass, which bats hang from   x spikes (floor level)   v on a ceiling   < > on a wall, pointing
//   o bandaged observer   b bat   u spitter   c chilly   d parcel   K crusher (its upper left tile)   D door
//   F green fire
#include "art/palette.h"
#include "levels/land.h"

Land dungeon_land(const char* name, std::vector<const Stuff*> own = {});

// A turning bar. Its circle is 82 pixels wide.
void spoon(RoomPlan& room, double column, double row, double turned = 0);

constexpr Ramp relief{0x5c9480, 0x3c7066, 0x28524e, 0x143036};  // for what is cut into the walls behind
constexpr Ramp jade{0xa4c89c, 0x5c8c74, 0x345850, 0x182c34}, brass{0xf0d078, 0xb08838, 0x6c5430, 0x3c3028};
