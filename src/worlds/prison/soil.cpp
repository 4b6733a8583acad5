/*
 * Paints five building surfaces and bundles each with its settings as a constant. A weave function
 * fills a Grain, and its address goes into the weave field of a Stuff. Concrete first lays bricks
 * and then retouches them, riveted plate sets each pixel itself, and the last three only pass
 * different numbers to the same bricklayer. Those three share one set of settings through a
 * helper, while the first two spell out their own.
 */
#include "art/soil.h"

// Poured slabs with thin joints, bolt holes and streaks where water ran.
static void weave_concrete(Grain& grain) {
    lay_bricks(grain, {32, 32, 32, 124, 14, 40, 0});
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // Each course of 32 rows starts 13 pixels further right than the one above: at y = 40
            // a slab begins at x = 13. The mask also wraps negative differences, so x = 0 there
            // gives -13 & 31 = 19.
            int u = (x - (y >> 5) * 13) & 31, v = y & 31;
            // The joints keep what lay_bricks put there.
            if (u == 31 || v == 31) continue;
            if (v == 0)
                grain.light(x, y, 184);
            else if ((u == 4 || u == 26) && (v == 4 || v == 26))
                grain.light(x, y, 30);
            else if (among(130, x, y, 3) == 0)
                grain.lighten(x, y, -45);
            else if (swell(x, 0, 4, 32, 2) * 18 > v + 4)
                grain.lighten(x, y, -26);
        }
}

// Cracks, and days counted in fives.
extern constinit const Stuff concrete_stuff{.weave = weave_concrete,
                                            .bright = 22,
                                            .fade = 8,
                                            .darkest = 56,
                                            .bites = {Stuff::none, Stuff::none, Stuff::none, "0000011000000000"},
                                            .buried = {{"4", " 4", " 44", "   4", "   44"},
                                                       {"  4", " 4", " 4", "4"},
                                                       {"4 4 4 4", "4 4 4 4", "4 4 4 4", "4444444", "4 4 4 4"}},
                                            .rounding = 1,
                                            .rough = 0,
                                            .overhang = 1,
                                            .built = true,
                                            .tallest_hollow = 3,
                                            .timber = Steel};

// Plates with a rivet in each corner, and rust below some of them.
static void weave_riveted(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            const int u = x & 15, v = y & 15;
            // Both arguments are plate numbers, so a whole plate gets one shade.
            int light = 116 + among(14, x >> 4, y >> 4, 1);
            if (u == 0 || v == 0) light = 176;
            // Tested after the bright edge, so the shadow wins in the two corners where they
            // cross.
            if (u == 15 || v == 15) light = 24;
            if (u == 3 || u == 12) {
                if (v == 3 || v == 11) light = 210;
                if (v == 4 || v == 12) light = 24;
                // Uses x itself but only the plate's row, so rust runs down in unbroken columns
                // between the rivets.
                if (v > 4 && v < 9 && among(3, x, y >> 4, 2) == 0) light = 76;
            }
            grain.light(x, y, light);
        }
}

extern constinit const Stuff riveted_stuff{.weave = weave_riveted,
                                           .bright = 8,
                                           .fade = 6,
                                           .darkest = 30,
                                           .rounding = 1,
                                           .rough = 0,
                                           .overhang = 1,
                                           .built = true,
                                           .tallest_hollow = 3,
                                           .timber = Steel,
                                           .soil = Ramp{0x7c8ca4, 0x566480, 0x3c4658, 0x242a3c},
                                           .lip = Steel};

// It has to be constexpr, because the constinit constants below accept only an initializer known
// at compile time.
static constexpr Stuff laid(void (*weave)(Grain&), int rounding, const Ramp& timber = Steel) {
    return {.weave = weave,
            .bright = 20,
            .fade = 14,
            .darkest = 70,
            .rounding = rounding,
            .rough = 0,
            .overhang = 1,
            .built = true,
            .tallest_hollow = 3,
            .timber = timber};
}
static void weave_ashlar(Grain& grain) { lay_bricks(grain, {16, 20, 36, 130, 34, 20, 50, true}); }
static void weave_sewer(Grain& grain) { lay_bricks(grain, {8, 10, 16, 125, 44, 20, 40, true}); }
static void weave_joinery(Grain& grain) { lay_bricks(grain, {8, 40, 72, 130, 30, 24, 36}); }
extern constinit const Stuff ashlar_stuff = laid(weave_ashlar, 2), sewer_stuff = laid(weave_sewer, 3),
                             joinery_stuff = laid(weave_joinery, 1, Wood);
