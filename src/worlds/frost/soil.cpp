/*
 * Describes the grounds of the frost world as Stuff values. Each names a weave function that fills
 * a Grain with light and shade pixel by pixel, and adds numbers, colours and edge patterns. The
 * helpers under_snow() and with_icicles() take a Stuff by value and return it with their own
 * patterns copied in, so they can be nested and their patterns win over those given in the braces.
 */
#include "worlds/frost/soil.h"

#include "art/pixels.h"
#include "art/scenery_kit.h"

// Clear ice in blocks, with slanting gleams.
static void weave_ice(Grain& grain) {
    // The bricks must be laid first, because the gleams below read the light that is already
    // there.
    lay_bricks(grain, {16, 18, 30, 118, 12, 76, 26});
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // x + y is the same all along a diagonal, and the mask repeats the gleam every 64
            // pixels. A slant of 0 to 3 makes a broad streak and 6 a thin one beside it: the pixel
            // (60, 10) gives 70 & 63 = 6, so it lies on the thin one. Pixels with a light of 90 or
            // less are left dark.
            int slant = (x + y) & 63;
            if ((slant < 4 || slant == 6) && grain.at(x, y).light > 90) grain.lighten(x, y, 44);
        }
}

// Winter upon winter, each pressed flat by the next.
static void weave_firn(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // Layers are 16 rows deep, and the two swells bend them. The mask gives 0 to 15 even
            // if a swell pushes the sum below zero, where % would give a negative layer.
            int layer = (y + whole(5 * swell(x, y, 64, 32, 2) + 2 * swell(x, y, 16, 16, 7))) & 15;
            // From the top down a layer has 2 rows of bright crust, 7 and 5 rows of duller snow
            // and 2 of dark seam. The seam at 84 meets the next crust at 178 without a step
            // between, which makes the hard line.
            int light = layer < 2 ? 178 : layer < 9 ? 140 : layer < 14 ? 118 : 84;
            // x / 2 gives two neighbouring pixels the same draw, so a glint is two pixels wide. It
            // lifts a crust pixel from 178 to 238 before the swell is added.
            grain.light(x, y, light + whole(14 * swell(x, y, 32, 8, 3)) + (among(90, x / 2, y, 6) == 0 ? 60 : 0));
        }
}

// Each text row holds all four frames side by side, parted by spaces, nine characters to a frame.
// The digits pick a tone of the ramp and dots stay empty, so a change to one frame must keep its
// width in all eight rows.
SPRITE(sprFrozenSprigs, standing(9, 8, 4), [](Pixels& p, int frame) {
    p.draw(
        "......... ....1.... ......... .........\n"
        "......... ...121... ......1.. .........\n"
        "......... .1..3..1. ..1..12.. .........\n"
        "......... ..2.3.2.. ..21.3... .........\n"
        "..1...... ...333... ...3.3... .....1...\n"
        "..2...1.. ....4.... ....4.... ..1..2...\n"
        "...3.2... ....4.... ....4.... ..2.3..1.\n"
        "...343... ...141... ...141... ..3.3.3..\n",
        frame, Ramp{0xffffff, 0xd4eef8, 0x6a98c4, 0x3f6394});
});

// A fish, a boot, a letter.
extern constinit const Stuff snow_stuff =
    with_icicles(under_snow({.weave = weave_firn,
                             .bright = 22,
                             .fade = 12,
                             .darkest = 70,
                             .blades = {Stuff::none, "0001111100000000", Stuff::none, "0000000011111000"},
                             .bites = {"0001100000110000", "0000011000000000", "0000000001100000", "0011000000001100"},
                             .buried = {{" 12", "1223", " 33"},
                                        {"  1", " 122", "12233", " 33"},
                                        {"   1111", " 11222211 1", "1 322222211", "1122222211 1", "  111111"},
                                        {"111", "122", "122", "12211", "122221", "333333"},
                                        {"11111111", "12222221", "11222211", "1 1111 1", "11111111"},
                                        {" 1 1 1", "  111", "1111111", "  111", " 1 1 1"}},
                             .rounding = 4,
                             .rough = 1,
                             .overhang = 3,
                             .trailing = 15,
                             .sprigs = &sprFrozenSprigs,
                             .sown = 20}));

// It gives its own soil colours but no roots, since with_icicles() would overwrite them.
extern constinit const Stuff ice_masonry_stuff = with_icicles({.weave = weave_ice,
                                                               .bright = 22,
                                                               .fade = 10,
                                                               .darkest = 50,
                                                               .rounding = 2,
                                                               .rough = 0,
                                                               .overhang = 1,
                                                               .built = true,
                                                               .trailing = 12,
                                                               .soil = Ramp{0xb4dcf0, 0x7cb0d8, 0x5484b8, 0x34548c}});

// No snow lies on it, and it is greener than anything else: whoever sees it knows that he will slide.
static void weave_glare(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // The mask is half that of the clear ice, so gleams come twice as often, every 32
            // pixels.
            int slant = (x + y) & 31;
            int gleam = slant < 4 || slant == 6 ? 56 : 0;
            // The light is set outright, with no bricks beneath: 120 on plain ice and 176 in a
            // gleam, before the swell.
            grain.light(x, y, 120 + gleam + whole(22 * swell(x, y, 32, 16, 9)));
        }
}

// Neither helper is applied, so no lobes or icicles from them cover the colour.
extern constinit const Stuff glare_ice_stuff{.weave = weave_glare,
                                             .bright = 26,
                                             .fade = 22,
                                             .darkest = 84,
                                             .rounding = 2,
                                             .rough = 0,
                                             .overhang = 0,
                                             .built = true,
                                             .soil = Ramp{0x8cecec, 0x44bcd4, 0x2488b4, 0x1c548c},
                                             .lip = Ramp{0xe8ffff, 0x7cf0e8, 0x4cd0dc, 0x30a4c8}};

// Only the copy loses its lip. plank_stuff is read while this constant is being set up, so it must
// have its values by then.
extern const Stuff snowy_plank_stuff = [] {
    Stuff stuff = plank_stuff;
    stuff.lip.reset();
    return stuff;
}();

// The tombs are walled with small dark stones, and rime sits in the joints.
static void weave_tombstone(Grain& grain) {
    // Rime goes on after the stones because it lightens what they have left. It touches every
    // eighth row, and only where the swell exceeds 0.3, so it lies in patches and not in unbroken
    // lines.
    lay_bricks(grain, {8, 10, 20, 96, 20, 24, 36, true});
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x)
            if (y % 8 == 0 && swell(x, y, 16, 16, 4) > 0.3) grain.lighten(x, y, 80);
}

// The fringe is its own: with_icicles() fills the roots and leaves the fringe alone, while
// under_snow() would replace it.
extern constinit const Stuff tombstone_stuff =
    with_icicles({.weave = weave_tombstone,
                  .bright = 20,
                  .fade = 14,
                  .darkest = 60,
                  .fringe = {"0010030001000200", "0200010000300010", "0001000200010030", "0300001000020000"},
                  .rounding = 2,
                  .rough = 1,
                  .overhang = 1,
                  .built = true,
                  .tallest_hollow = 3,
                  .timber = Steel});
