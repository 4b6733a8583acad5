#pragma once
// Zevarure Dizovi: a beach holiday without a beach.
//
//   o sand observer   a pirate observer   k outcast   l outcast who pitches   | where outcasts stop (floor level)
//   u green spitter   r red spitter       h pirate spitter   q squid   t tulip   s green slime
//   b sand bat (under a ceiling)   T stone turret   D door   5 sandstone   X baggage (see baggage.h)
//   In the cellars:   o, O their two observers   b their bat   G, R the red rooms' spitters   F torch
#include "levels/land.h"

extern const Land Dunes;
extern const Land EveningDunes;  // the same, with the low sun on its ground
extern const Land Cellars;       // below them

// For a place with colours or stuffs of its own: the same letters and backdrops.
Land dunes_land(const char* name, const WorldLook& look, std::vector<const Stuff*> own);
// Below the sand each place names its own backdrops.
Land cellar_land(const char* name, const WorldLook& look, std::vector<const Stuff*> own);
extern const Stuff sandstone_stuff;

// What each level holds. A cellar is dark: light it with torches.
void dunes_level(RoomPlan& room);
void cellar_level(RoomPlan& room);
// For other rooms with a save point.
void dunes_theme(RoomPlan& room);
void cellar_theme(RoomPlan& room);
