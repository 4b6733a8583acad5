#pragma once
// The prison, on the night shift.
//
//   # concrete   5 riveted steel   D door   | where chasers hop (floor level)   ! a beacon that joins in the alarm
//   Cell doors, on the floor:   H barred   E shut, with eyes behind   X torn open
//   Officers:   o chaser   f fast one   b with a baton   w waits   t waits until he is very near   a raises the alarm
//               h hidden   s stands   g fires once   G fires twice and backs off
#include "art/palette.h"
#include "levels/land.h"

extern const Land Prison;  // a hall whose far wall has windows, lamps and pipes
extern const Land Cells;   // a bare wall close behind, for rooms that hang their own things on it

// For a place with colours or stuffs of its own, which are the digits from 6 on. It names its own backdrops.
Land prison_land(const char* name, const WorldLook& look, std::vector<const Stuff*> own = {});
extern const Stuff concrete_stuff, riveted_stuff, ashlar_stuff, sewer_stuff, joinery_stuff;
WorldLook wing_look(const Stuff& stuff, const Ramp& soil, const Ramp& lip);  // no two wings were built alike

// Officers run at depth 409, so here back walls and decor stand further back than in other lands.
constexpr double prison_decor_depth = 415, prison_wall_depth = 435, prison_landmark_depth = 460;

// What each level holds, after its map. Where he comes in by a scene, `prison_level_without_player`.
void prison_level(RoomPlan& room);
void prison_level_without_player(RoomPlan& room);
// For other rooms with a save point, before it.
void prison_theme(RoomPlan& room);
// Where the siren has been wailing since the cell block. Before the above.
void still_alarmed(RoomPlan& room);

void hide_corpse(Instance& corpse);  // the officers see to it

// From here on he is hers, whatever a death has made of his count.
void force_genocide();
