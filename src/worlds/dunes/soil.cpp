/*
 * Describes the two grounds of this world, sand and squared rock, as constants that other files
 * can name. Each Stuff gathers its numbers, edge patterns and buried finds, and its weave member
 * points to a function here that fills a Grain pixel by pixel. The sand also points to the sprigs,
 * so their sprite stands before it.
 */
#include "art/soil.h"
#include "art/pixels.h"
#include "art/scenery_kit.h"

// Blown layers, each with its own tone, here and there a coarse grain.
static void weave_sand(Grain& grain) {
    // The angle runs once round the circle over the width, and the sines take whole multiples of
    // it, so the wave ends where it began and the right edge joins the left.
    for (int x = 0; x < Grain::size; ++x) {
        double turn = x * 2 * std::numbers::pi / Grain::size;
        int wave = whole(3 * std::sin(2 * turn) + 1.6 * std::sin(5 * turn + 1));
        for (int y = 0; y < Grain::size; ++y) {
            // The mask wraps layers at the edge, negative ones too, which needs a power of two for
            // the size. Rows come in beds of four; when among() gives 0, bed 5 takes number 4 and
            // its tone, so layers vary in thickness.
            int layer = (y + wave) & (Grain::size - 1), bed = layer / 4 - (among(3, layer / 4, 0, 1) == 0);
            grain.lump(x, y, 1, 1, 104 + among(56, bed, 0, 2) + (layer % 4 == 0 ? 16 : 0));
            if (among(80, x, y, 3) == 0) grain.lighten(x, y, among(2, x, y, 4) ? 50 : -50);
        }
    }
}

// Four frames side by side, nine columns by eight rows each, as the shape says. The digits 5 to 8
// belong to the second ramp, Mint, and occur in the last frame alone.
SPRITE(sprDuneSprigs, standing(9, 8, 4), [](Pixels& p, int frame) {
    p.draw(
        "......... ...1..... ......... .........\n"
        "......... ...2...1. ......... ....5....\n"
        "......... 1..2..2.. ......... .5..6..5.\n"
        "......... .2.2..2.. ......... .6..6..6.\n"
        "..1...1.. .2.3.2..1 ....1.... ..6.7.6..\n"
        "..2.1.2.. ..23.3.2. .1..2..1. 5.6.7.6.5\n"
        "...2.2... ..3333.3. ..2.3.2.. .7.777.7.\n"
        "...333... ...3333.. ...333... ..78887..\n",
        frame, {Ramp{0xdcd69a, 0xa8a05c, 0x7c7448, 0x5a5440}, Mint});
});

// Ice cream, lollies, a comb, a shell.
extern constinit const Stuff sand_stuff{
    .weave = weave_sand,
    .bright = 34,
    .fade = 12,
    .darkest = 66,
    .fringe = {"0011110001111000", "1100011110000111", "0111100001111100", "0000111110001111"},
    .bites = {"0001111000011000", "0000111000000110", "0011000001110000", "0111000000111000"},
    .buried = {{" 121", "12121", "12121", " 131"},
               {"  1", "  2", "11211", " 222", " 3 3"},
               {" 1111", "111112", "113112", "131312", " 11122", "  112", "  112", "  122", "   2"},
               {"     111", "   11222", "1111223", " 222333"},
               {" 111", "12221", "12221", "12221", " 111", "  3", "  3", "  3"},
               {"1 1 1 1", "2222222", "1 1 1 1"}},
    .rounding = 6,
    .overhang = 1,
    .sprigs = &sprDuneSprigs,
    .sown = 22};

// Below the sand, somebody has squared the rock.
static void weave_sandstone(Grain& grain) {
    lay_bricks(grain, {16, 20, 34, 120, 16, 36, 34, true});
    // Follows the bricks because it darkens what they have laid. Dividing x by 3 gives three
    // neighbours one answer, so the flecks are three pixels wide and one high.
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x)
            if (among(60, x / 3, y, 5) == 0) grain.lighten(x, y, -40);
}

// Masons' marks, and a cork.
extern constinit const Stuff sandstone_stuff{
    .weave = weave_sandstone,
    .bright = 18,
    .fade = 16,
    .darkest = 76,
    .fringe = {"0000012210000000", "0011000000012100", "0000000011000000", "0121000000001100"},
    .bites = {Stuff::none, "0000000000001110", "0011100000000000", Stuff::none},
    .buried = {{"4", " 4", " 44", "   4"},
               {" 4", "444", " 4"},
               {" 444", "4 4 4", " 444"},
               {"4 4 4", " 4 4"},
               {"111", "122", "122", " 3"}},
    .rounding = 2,
    .rough = 1,
    .overhang = 1,
    .built = true,
    .tallest_hollow = 3};
