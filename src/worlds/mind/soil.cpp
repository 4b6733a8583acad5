#include "art/soil.h"

// Thoughts go round in lines, like the print of a thumb.
static void weave_dream(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            double height = 4 * swell(x, y, 64, 32, 1) + 1.2 * swell(x, y, 32, 32, 2);
            double line = height - std::floor(height);
            grain.light(x, y, line < 0.14 ? 180 : line < 0.5 ? 118 : 84);
            if (among(700, x, y, 3) == 0) grain.light(x, y, 255);
        }
}

extern constinit const Stuff dream_stuff{
    .weave = weave_dream,
    .bright = 20,
    .fade = 8,
    .darkest = 44,
    .fringe = {"0010010100100101", "0100101001010010", "1001001010010100", "0010100100101001"},
    .bites = {"3210012321001232", "3210001232100123", "3210012321001232", "3200123210001232"},
    .rounding = 6,
    .timber = Lilac,
    .trailing = 20};
