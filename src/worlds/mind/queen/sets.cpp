/*
 * Supplies two kinds of light for scenery: a brightness for a point on a patterned plate, and a
 * soft glow that is painted once in white and then scaled, tinted and added to whatever is behind
 * it.
 */
#include "worlds/mind/queen/sets.h"

#include "art/figure.h"
#include "runtime/canvas.h"
#include "runtime/sprite.h"

double plate_light(Point off, double radius) {
    // Light falls from the upper left: lit is 1 on the rim there and -1 opposite.
    const double out = std::hypot(off.x, off.y) / radius, lit = (-off.x * 0.6 - off.y * 0.8) / radius;
    if (out > 1) return 0;
    if (out > 0.965) return 0.8 + 0.2 * lit;
    if (out > 0.72) {
        // Cuts the band into 24 equal parts with a diamond in each, tallest at the middle of its
        // part and closing to nothing at the sides.
        const double round = std::atan2(off.y, off.x) * 12 / std::numbers::pi;
        const double from_middle = std::abs(round - std::floor(round) - 0.5);
        const bool is_painted = std::abs((out - 0.845) / 0.085) < 1 - 2 * from_middle;
        return 0.56 + 0.14 * lit - 0.13 * is_painted;
    }
    if (out > 0.69) return 0.5 - 0.3 * lit;
    return 0.5 + 0.12 * lit * out - 0.06 * (1 - out);
}

// In rings too faint to be seen, since it is enlarged: a dither would not survive that.
constexpr int glow_reach = 100;
SPRITE(sprGlow, {.width = 2 * glow_reach, .height = 2 * glow_reach, .origin = {glow_reach, glow_reach}},
       [](Picture& picture, int) {
           for (int y = 0; y < picture.height; y++)
               for (int x = 0; x < picture.width; x++) {
                   const double out = std::hypot(x + 0.5 - glow_reach, y + 0.5 - glow_reach) / glow_reach;
                   const double near = std::max(0.0, 1 - out);
                   // Squared, so that it thins to 0 at the rim without an edge: halfway out the
                   // opacity is 55 of 220.
                   picture.at(x, y) = Colour::with_opacity(0xffffff, whole(220 * near * near));
               }
       });

void shed_light(Canvas& canvas, Point middle, double radius, Colour colour) {
    const double size = radius / glow_reach;
    canvas.sprite(sprGlow, 0, middle.x, middle.y,
                  {.xscale = size, .yscale = size, .tint = colour, .blend = Blend::add});
}
