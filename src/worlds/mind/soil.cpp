/*
 * Describes two kinds of ground, each as a function that paints its grain and a constant record
 * that names this function beside its other settings. Both painters go over the whole square and
 * work out each pixel's light from its position alone.
 */
#include "art/soil.h"

// Thoughts go round in lines, like the print of a thumb.
static void weave_dream(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // Only the fraction of the height counts, so each whole step draws one more contour:
            // 2.1 is a bright line, 2.3 its slope, 2.7 the dark between. floor keeps the fraction
            // positive below zero too.
            double height = 4 * swell(x, y, 64, 32, 1) + 1.2 * swell(x, y, 32, 32, 2);
            double line = height - std::floor(height);
            grain.light(x, y, line < 0.14 ? 180 : line < 0.5 ? 118 : 84);
            if (among(700, x, y, 3) == 0) grain.light(x, y, 255);
        }
}

// Without extern a constant would be visible in this file alone.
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

// Polished plates, with the streak of a window across them.
static void weave_chrome(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // band is the same along a diagonal, which slants the streak; across and down count
            // within one 32 px plate.
            const int band = (x + y) % 64, across = x % 32, down = y % 32;
            int light = band < 9 || (band > 11 && band < 15) ? 255 : band < 40 ? 160 : 96;
            // Seams and rivets come after the streak, or it would paint over them.
            if (down == 31 || across == 31) light = 0;
            if (across % 24 == 3 && down % 24 == 3) light = 0;  // a rivet
            grain.light(x, y, light);
        }
}

extern constinit const Stuff chrome_stuff{.weave = weave_chrome,
                                          .bright = 10,
                                          .fade = 0,
                                          .darkest = 0,
                                          .rounding = 3,
                                          .rough = 0,
                                          .overhang = 0,
                                          .built = true,
                                          .tallest_hollow = 0,
                                          .timber = Steel,
                                          .soil = Ramp{0xf4f4f4, 0xb4b4b4, 0x909090, 0x3c3c3c},
                                          .lip = Ramp{0xffffff, 0xffffff, 0xb4b4b4, 0x202020}};
