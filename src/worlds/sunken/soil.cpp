/*
 * Makes the old masonry that the ground of this world can be built from: a weave for its surface,
 * a sprite of sprigs to grow on it, and the record that ties both to the patterns for edges, roots
 * and buried things. The weave and the sprigs stand before the record because it takes the address
 * of each. The record is `constinit`, so it is complete before any code runs that might read it at
 * start-up.
 */
#include "art/soil.h"
#include "art/pixels.h"
#include "art/scenery_kit.h"

static void weave_masonry(Grain& grain) {
    lay_bricks(grain, {8, 11, 19, 124, 22, 40, 30, true});
    // Goes over the finished bricks, since it changes pixels that are already there: about one in
    // ninety is darkened by 40, as pits in the stone.
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x)
            if (among(90, x, y, 5) == 0) grain.lighten(x, y, -40);
}

// The four frames stand side by side, 7 columns wide and 10 rows high, and have to keep to the
// size given here. The first three use the digits 1 to 4, the last one 5 to 8, hence the two sets
// of colours.
SPRITE(sprWeedSprigs, standing(7, 10, 4), [](Pixels& p, int frame) {
    p.draw(
        "....... ...1... ....... .......\n"
        "....... ..2.... ....... .......\n"
        "....... ..2..1. .1..... .......\n"
        "....... ...2.2. ..2.... .......\n"
        "....... ...2.2. ..2..1. .5...5.\n"
        "....... ..3.2.. .2..2.. .6.5.6.\n"
        "..1.... ..3.3.. .3..2.. .6.6.6.\n"
        "..2..1. ...3.3. ..3..3. ..777..\n"
        "...2.2. ...3.3. ..3.3.. ...7...\n"
        "..3333. ..4444. ..444.. ..888..\n",
        frame, {Ramp{0xb4e08c, 0x6cb07c, 0x3c7c70, 0x245460}, Ember});
});

// Drains.
extern constinit const Stuff old_masonry_stuff{
    .weave = weave_masonry,
    .bright = 22,
    .fade = 14,
    .darkest = 84,
    .fringe = {"0120001310000210", "1200013200001000", "0001210000230100", "2100001001320001"},
    .blades = {"0000203000000000", "0020000000030200", Stuff::none, "0302000000002000"},
    .bites = {Stuff::none, "0000000000000110", "0111000000000000", Stuff::none},
    .roots = {"0000040000200000", "0300000000000000", "0000000050300000", Stuff::none},
    .roots_of_lip = true,
    .buried = {{" 11", "1221", "1221", " 33"},
               {"1 1", " 2", "1 1"},
               {" 1111", "1####1", "1#  #1", "1####1", " 1221"},
               {"  11", " 1##1", "1####1", "1#11#1", "1####1", "111111"}},
    .rounding = 3,
    .rough = 1,
    .built = true,
    .trailing = 22,
    .sprigs = &sprWeedSprigs,
    .sown = 50};
