#pragma once
// Vadiro da Rovire: heaven as an office.
//
//   # cloud   5 marble   6 thundercloud   D door   H halo   | where throwers turn (floor level)
//   c a cloud that bears him for half a second   x one that gives way at once (both two tiles wide)   O a circling one
//   o observer   q observer of the heights   u, U spitters   s slime   b bat   A bat that hangs from ice
//   l, k bulbs   w winged observer   v parachutist   f frostling   h chest
#include <string_view>

#include "levels/land.h"

extern const Land Clouds;  // at opening time

// With the sky, banks and light of that room's hour. Stuffs of its own are the digits from 7 on.
Land cloud_land(std::string_view room, std::vector<const Stuff*> own = {});
// The letters alone, for a place that names its own backdrops.
Land cloud_letters(const char* name, const WorldLook& look, std::vector<const Stuff*> own = {});
extern const Stuff marble_stuff, thundercloud_stuff;

// What each level holds, but for its activator.
void cloud_level(RoomPlan& room);
// For other rooms with a save point.
void cloud_theme(RoomPlan& room);
