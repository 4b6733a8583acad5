#include "art/soil.h"
#include "art/pixels.h"
#include "art/scenery_kit.h"

// Wafers with cream between them, pricked with rows of holes.
static void weave_biscuit(Grain& grain) {
    lay_bricks(grain, {16, 28, 46, 128, 10, 44, 0});
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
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
