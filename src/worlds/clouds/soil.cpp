#include "art/soil.h"

// Rows of round heads, each bright on top and lost in the shade of the next row.
static void weave_cloud(Grain& grain) {
    for (int row = 0; row < 20; ++row)  // the last four close the pattern at the top
        for (int n = 0; n < 12; ++n) {
            int nth = row % 16, radius = 13 + among(5, n, nth, 1);
            int x = n * 64 / 3 + nth % 2 * 11 + among(5, n, nth, 2), y = row * 16 + among(5, n, nth, 3);
            for (int j = -radius; j <= radius; ++j)
                for (int i = -radius; i <= radius; ++i) {
                    double u = static_cast<double>(i) / radius, v = static_cast<double>(j) / radius;
                    if (u * u + v * v > 1 || (row > 15 && v > 0.2)) continue;
                    grain.at(x + i, y + j) = {0, static_cast<std::int8_t>(-i), static_cast<std::int8_t>(-j)};
                    grain.light(x + i, y + j, 190 - static_cast<int>(72 * (v + 1) + 26 * u));
                }
        }
}

extern constinit const Stuff cloud_stuff{
    .weave = weave_cloud,
    .bright = 40,
    .fade = 8,
    .darkest = 50,
    .fringe = {"0233332033333320", "3333202333320233", "2333333202333202", "0233320233333202"},
    .blades = {Stuff::none, "0001111110000000", "0000000011111000", Stuff::none},
    .bites = {"4210001242100124", "4210012421000124", "4210000012421024", "4200124210000124"},
    .rounding = 7,
    .overhang = 3,
    .floats = true};

extern const Stuff thundercloud_stuff = [] {
    Stuff stuff = cloud_stuff;
    stuff.soil = Ramp{0x8c88b4, 0x666294, 0x484470, 0x2c2850};
    stuff.lip = Ramp{0xe4e0f8, 0xbcb8dc, 0x8c88b4, 0x666294};
    return stuff;
}();

// Great veined slabs, with a gilt edge where one walks.
static void weave_marble(Grain& grain) {
    lay_bricks(grain, {16, 32, 32, 168, 10, 84, 24});
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            const int slant = (x + 2 * y + whole(14 * swell(x, y, 16, 16, 3))) & 63;
            if (slant < 2 && grain.at(x, y).light > 120) grain.lighten(x, y, -44);
        }
}

extern constinit const Stuff marble_stuff{.weave = weave_marble,
                                          .bright = 26,
                                          .fade = 10,
                                          .darkest = 56,
                                          .rounding = 1,
                                          .rough = 0,
                                          .overhang = 2,
                                          .built = true,
                                          .timber = Gold,
                                          .soil = Ramp{0xf4f0e8, 0xd0ccd8, 0x9c9cbc, 0x606494},
                                          .lip = Gold};
