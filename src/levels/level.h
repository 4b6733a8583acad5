#pragma once
// What every level holds beside its own things. A world wraps it: plan.like(picnic_level).
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/globals.h"

// Whoever continues a saved game in the middle of a world would come into silence: this sets what the world's first
// room would have set. It stands before the save point, which forgets that the game was loaded.
void after_a_continue(RoomPlan& room, void (*take_up_the_world)());

// A corpse that was taken away, by spikes or a press, would leave some worlds in silence: he comes back to the music.
void music_outlives_him(RoomPlan& room);

// Player, camera and HUD; the save point; jam stains; the fade at the start; no fall kills a resident.
void any_level(RoomPlan& room);

// After the map: a lid on the room, since any wall can be climbed.
void keep_in_view(RoomPlan& room, int from_column = 0);
