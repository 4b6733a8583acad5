#pragma once
// What the clay head's attacks share.
#include "art/palette.h"
#include "runtime/canvas.h"

constexpr int floor_level = 192;  // outside her; beams and bolts end there

// What hops about is faster than anybody who only looks at where it is, so dots show where it will be, on pale clay and
// on dark walls alike. `far` is 0 for the first of them and 1 for the last.
inline void draw_dot_ahead(Canvas& canvas, Point place, Colour colour, double far) {
    const Box dot = Box{-1, -1, 1, 1}.moved(whole(place.x), whole(place.y));
    canvas.box(dot.grown(1), Ink, 0.9 - 0.8 * far);
    canvas.box(dot, colour, 1 - 0.6 * far);
}
