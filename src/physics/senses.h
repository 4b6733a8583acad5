#pragma once
// What walkers and throwers ask of the room around them.
#include "runtime/instance.h"

// No wall between the two places; the ends themselves do not count, and one-way platforms hide nobody.
bool line_of_sight(Point from, Point to, double step = 2);
// The middle of the other is nearer than that, and in its line of sight.
bool sees(const Instance& it, const Instance& other, double sight_distance);

// Most rooms are one screen high, and whoever sinks below this height is lost.
constexpr double lost_below = 240;
inline bool has_sunk(const Instance& it) { return it.box().bottom > lost_below; }

// In each frame: whoever would leave the room stops at its edge.
void stay_in_room(Instance& it);

// Whoever has left the room by more than the margin comes back on the other side.
bool wrap(Instance& it, double margin);

// Wholly outside the room, by more than the margin, and its built-in motion leads no nearer.
bool has_flown_off(const Instance& it, double margin = 0);
