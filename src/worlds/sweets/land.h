#pragma once
// Ruzu Zadororo: too sweet to trust.
//
//   # wafer   5 chocolate   6 peppermint rock   x, X a boiled sweet, red or green (a wall)   D door
//   ^ spring   > spring that shoots to the right   O the hub of a circling macaroon
//   c bouncing cloud (its left tile of three)   K crusher (its left tile of two, under the roof)
//   o purple observer   u, U spitter: low, high   l, g thrower: of pink, of gold balls
//   f sprout   m mushruption   b bat (under the roof)
#include "levels/land.h"

extern const Land Sweets;  // in its first colours
extern const Land Turned;  // when the sugar has turned

// The land in the colours of that level: see `courses` in sky.cpp. Stuffs of its own are the digits from 7 on.
Land sweets_land(std::string_view level, std::vector<const Stuff*> own = {});
// Only the letters, for a place that names its own backdrops.
Land sweets_letters(const char* name, const WorldLook& look, std::vector<const Stuff*> own = {});
extern const Stuff chocolate_stuff, peppermint_stuff;

// What each level holds, but for its activator.
void sweets_level(RoomPlan& room);
// For other rooms with a save point.
void sweets_theme(RoomPlan& room);
