/*
 * Describes three materials for the ground: biscuit, chocolate and peppermint. Each is a constant
 * record of colours, edges and finish that names a weaving function, and that function sets the
 * brightness of a square grain pixel by pixel. The patterns repeat every 16 pixels, while hue is
 * left to the record. Biscuit alone carries sprigs, spots, bites and buried pieces.
 */
#include "art/soil.h"
#include "art/pixels.h"
#include "art/scenery_kit.h"

// Wafers with cream between them, pricked with rows of holes.
static void weave_biscuit(Grain& grain) {
    // The bricks are laid first; the loop then overwrites the rows of cream and their edges, and
    // pricks the holes, leaving the rest as it was.
    lay_bricks(grain, {16, 28, 46, 128, 10, 44, 0});
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // Of each 16 rows, 14, 15 and 0 are cream, 13 is the shadow above it and 1 the light
            // edge below. Holes fall on rows 4, 8 and 12, and adding the row to x staggers them: x
            // = 4 and 12, then 0 and 8, then 4 and 12 again.
            int layer = y & 15;
            if (layer == 0)
                grain.light(x, y, 205);
            else if (layer == 1 || layer == 13)
                grain.light(x, y, layer == 1 ? 180 : 74);
            else if (layer >= 14)
                grain.light(x, y, layer == 14 ? 236 : 214);
            else if (layer % 4 == 0 && (x + layer) % 8 == 0)
                grain.light(x, y, 60);
        }
}

// The three sprigs stand side by side in the drawing, seven columns each with a blank between.
SPRITE(sprSugarSprigs, standing(7, 7, 3), [](Pixels& p, int frame) {
    p.draw(
        "....... ....... ..11...\n"
        "....... ..5.... .1..2..\n"
        "....... ..6..5. ....2..\n"
        "..5.... ..6..6. ...2...\n"
        "..6..5. ...6.6. ...3...\n"
        "...6.6. ...77.. ...3...\n"
        "...77.. ...77.. ..333..\n",
        frame, {Pink, Mint});
});

// Crumbs are missing, and one smiles.
extern constinit const Stuff biscuit_stuff{
    .weave = weave_biscuit,
    .bright = 22,
    .fade = 8,
    .darkest = 56,
    .fringe = {"0022202455420022", "0244420002220000", "2220245665420022", "0022200244420000"},
    .spots = {"0003000000200000", "0000002000000300", "0200000030000000", "0000030000002000"},
    .bites = {"0001000000110000", "0110000001000000", "0000010000000100", "0000001100000010"},
    .buried = {{"33", "34"}, {" 34", "334"}, {"4  4", "", "4  4", " 44"}},
    .rounding = 4,
    .rough = 1,
    .overhang = 3,
    .timber = Pink,
    .sprigs = &sprSugarSprigs,
    .sown = 25};

// A bar of it: bevelled squares.
static void weave_chocolate(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            const int across = x & 15, down = y & 15;
            const bool groove = across == 15 || down == 15, lit = across < 2 || down < 2;
            // The order settles the corners: groove before shade, shade before light. At across 1
            // and down 14 the square is 78, not 200.
            grain.light(x, y, groove ? 20 : across > 12 || down > 12 ? 78 : lit ? 200 : 134);
        }
}

// A const at namespace scope would be private to this file, hence the extern.
extern constinit const Stuff chocolate_stuff{
    .weave = weave_chocolate,
    .bright = 14,
    .fade = 6,
    .darkest = 36,
    .fringe = {"0022202455420022", "0244420002220000", "2220245665420022", "0022200244420000"},
    .rounding = 2,
    .rough = 0,
    .overhang = 2,
    .built = true,
    .timber = Pink,
    .soil = Ramp{0xa06c50, 0x784838, 0x58302c, 0x3a2028}};

static void weave_peppermint(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // Constant along a diagonal, which makes the stripes: seven pixels light, one between,
            // seven dark, one between.
            const int slant = (x + y) & 15;
            grain.light(x, y, slant < 7 ? 240 : slant == 7 || slant == 15 ? 150 : 84);
        }
}

extern constinit const Stuff peppermint_stuff{.weave = weave_peppermint,
                                              .bright = 10,
                                              .fade = 4,
                                              .darkest = 20,
                                              .rounding = 4,
                                              .rough = 0,
                                              .overhang = 1,
                                              .built = true,
                                              .timber = Bone,
                                              .soil = Ramp{0xfff0f0, 0xf8a8b0, 0xe04860, 0x98284c}};
