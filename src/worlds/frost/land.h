#pragma once
// Vuzezerid: ice, before dawn.
//
//   # snow   5 glare ice, on which one slides   6 ice masonry, safe: bats hang from it   I a cube of the same
//   ~ a drift of powder, three tiles wide (above the floor)   | where chuckers turn (floor level)   D door
//   o blue observer   c chilly   u blue spitter   b ice bat   w winged observer   v parachutist   V paraserver
//   k ice chucker   d ice dude   f frostling   g dragoon   x, y, z the three sleeping chillies
//   In the tombs, o, c, u and b are their kinds of the same, and there are
//   F a lamp   R a red one   E one that is out   N a niche with its sleeper   n an empty one
#include "levels/land.h"
#include "worlds/frost/soil.h"

extern const Land Frost;
extern const Land Tombs;  // within its ice

// For a place with colours or stuffs of its own, which are the digits from 7 on. It names its own backdrops, or wraps
// the land in `before_the_peaks` for the usual sky, mountains and snowfall.
Land frost_land(const char* name, const WorldLook& look, std::vector<const Stuff*> own = {});
Land tomb_land(const char* name, const WorldLook& look, std::vector<const Stuff*> own = {});
Land before_the_peaks(Land land);
// The world under another sky, in which no aurora burns.
WorldLook frost_under(const Ramp& sky, int stars = frost_look.stars, const SkyBody& body = {});
const WorldLook& tombs_look();

// What each level holds. A tomb is dark: light it with lamps.
void frost_level(RoomPlan& room);
void tomb_level(RoomPlan& room);
// For other rooms with a save point.
void frost_theme(RoomPlan& room);
void tomb_theme(RoomPlan& room);
