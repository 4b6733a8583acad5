#pragma once
// The great scales of the post room, and the letters that are weighed on them.
#include "art/figure.h"
#include "runtime/room.h"

constexpr Ramp paper{0xffe8c8, 0xf0c0a8, 0xc88c98, 0x8c5480}, postbox{0xf87860, 0xd83c48, 0x982448, 0x5c1c44};
constexpr Colour dusk = 0x48204c;

void draw_envelope(Figure& f, const Figure::Place& place, const Ramp& ramp = paper);
void draw_letter_heap(Figure& f, Point foot, double width, int rows);

// Their middle stands at that column, and the higher pan lies at that row. It is the left one, unless they are tipped;
// from its hook to the other's it is 14.5 tiles, and from its highest place to its lowest 7.5.
void great_scales(RoomPlan& room, double column, double row, bool tipped = false);
