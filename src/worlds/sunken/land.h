#pragma once
// The water world: a town that forgot to surface.
//
//   # old masonry   g a tuft that leans away   D door
//   j jelly   m mite   o poof   f fish   < > poofaloofs, which blow that way: their spray needs air
//   J, M, t the jelly, mite and poofaloof who have something on their minds
#include "levels/land.h"

extern const Land Sunken;

// For a place with colours or stuffs of its own, which are the digits from 5 on. It names its own backdrops, or wraps
// the land in `before_the_town` for the usual ones.
Land sunken_land(const char* name, const WorldLook& look, std::vector<const Stuff*> own = {});
Land before_the_town(Land land);
extern const Stuff old_masonry_stuff;

// What each level holds, but for its water.
void water_level(RoomPlan& room);
// For other rooms with a save point.
void water_theme(RoomPlan& room);
