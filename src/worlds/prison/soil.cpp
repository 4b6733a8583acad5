#include "art/soil.h"

// Poured slabs with thin joints, bolt holes and streaks where water ran.
static void weave_concrete(Grain& grain) {
    lay_bricks(grain, {32, 32, 32, 124, 14, 40, 0});
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            int u = (x - (y >> 5) * 13) & 31, v = y & 31;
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
