/*
 * Fills pixel grids with two textures, heaped cloud and veined marble, and describes the three
 * ground materials that use them. Each description carries the function that weaves its grain
 * together with its numbers and colours. The thundercloud begins as a copy of the plain cloud and
 * differs only in colours and in having nothing sown on it, so a change to the cloud's shape
 * reaches both.
 */
#include "art/soil.h"
#include "art/pixels.h"
#include "art/scenery_kit.h"

// Round heads of all sizes, each bright along its crown and lost in the shade of those below it.
static void weave_cloud(Grain& grain) {
    for (int row = -3; row < 18; ++row)  // a few more than fit, to close the pattern
        for (int n = 0; n < 12; ++n) {
            // Rows -3 to -1 get nth 13 to 15, and rows 16 and 17 get 0 and 1, so the extra rows
            // repeat the heads of the rows sixteen away. Scattering by row itself would leave a
            // seam. Odd rows move 11 sideways.
            const int nth = (row + 16) % 16, x = n * 64 / 3 + nth % 2 * 11 + among(9, n, nth, 2);
            const int y = row * 16 + among(13, n, nth, 3), large = 14 + among(6, n, nth, 1);
            auto head = [&](int left, int top, int radius) {
                // Rows are clipped here at top and bottom, but columns are not: left + i can fall
                // outside the grid.
                for (int j = std::max(-radius, -top); j <= radius && top + j < Grain::size; ++j)
                    for (int i = -radius; i <= radius; ++i) {
                        auto within = [&](int right, int down) {
                            return (i - right) * (i - right) + (j - down) * (j - down) < radius * radius;
                        };
                        if (!within(0, 0)) continue;
                        // The two offsets lead from any pixel of a head to one shared point, 8
                        // above its centre. This replaces the whole cell, so the light must be set
                        // after it.
                        grain.at(left + i, top + j) = {0, static_cast<std::int8_t>(-i),
                                                       static_cast<std::int8_t>(-8 - j)};
                        grain.light(left + i, top + j, !within(1, 3) ? 230 : !within(2, 12) ? 170 : 140);
                    }
            };
            head(x, y, large);
            // Drawn after the large head, so the small one lies on top of it.
            if (among(4, n, nth, 4) == 0) head(x + among(20, n, nth, 5) - 10, y + 1, 8);
        }
}

// Quills, and the buttons of those who rose too fast.
SPRITE(sprCloudSprigs, standing(7, 8, 4), [](Pixels& p, int frame) {
    p.draw(
        "....... .....1. ....... .......\n"
        "...1... ....12. ....... .......\n"
        "..121.. ...122. ....... .......\n"
        "...1... ...23.. .1..... .......\n"
        "...3... ..23... 121..1. .......\n"
        ".3.3... ..3.... .3..121 ...1...\n"
        "..33... ..4.... ..3.3.. ..121..\n"
        "...4... ..4.... ..4.4.. ...4...\n",
        frame, Gold);
});

extern constinit const Stuff cloud_stuff{
    .weave = weave_cloud,
    .bright = 0,
    .fade = 9,
    .darkest = 38,
    .fringe = {"0234444320123321", "0123321023444432", "0234555555432010", "0123332101233321"},
    .blades = {"0122222101222210", "0122333333221000", "0012221012333210", "1222210001222221"},
    .bites = {"4210001242100124", "4210012421000124", "4210000012421024", "4200124210000124"},
    .rounding = 7,
    .rough = 3,
    .overhang = 3,
    .floats = true,
    .timber = Gold,
    .sprigs = &sprCloudSprigs,
    .sown = 18};

// The cloud is constinit, so it is complete before this copy is taken, whatever the order of
// start-up.
extern const Stuff thundercloud_stuff = [] {
    Stuff stuff = cloud_stuff;
    stuff.soil = Ramp{0x8c88b4, 0x666294, 0x484470, 0x2c2850};
    stuff.lip = Ramp{0xe4e0f8, 0xbcb8dc, 0x8c88b4, 0x666294};
    stuff.sown = 0;
    return stuff;
}();

// Great veined slabs, with a gilt edge where one walks.
static void weave_marble(Grain& grain) {
    lay_bricks(grain, {16, 32, 32, 168, 10, 84, 24});
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // The same vein returns every 64 columns or 32 rows. Without the swell, x 10 and y 27
            // add up to 64, which the mask turns into 0: a vein.
            const int slant = (x + 2 * y + whole(14 * swell(x, y, 16, 16, 3))) & 63;
            // Reads the light the bricks left, so they must be laid first. Pixels at 120 or darker
            // get no vein.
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
