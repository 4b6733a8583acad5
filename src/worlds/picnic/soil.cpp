/*
 * Paints the materials the picnic's land is made of: earth, straw, crag, canvas, logs and wicker.
 * Each has a weave function that fills a square Grain with shades of light, pixel by pixel or lump
 * by lump, and a constant Stuff that points to it and adds colours, ragged edges and rounding. The
 * weaves use only the pixel position, and the irregular ones draw their variety from among, fed
 * with that position, so nothing is remembered between calls. The Stuff constants are declared
 * extern so that other sources can use them.
 */
#include "art/soil.h"
#include "art/pixels.h"
#include "art/scenery_kit.h"

// Courses of pebbles that lie together in lighter and darker beds.
static void weave_earth(Grain& grain) {
    // Courses three pixels high, each filled from left to right with pebbles until the edge is
    // reached.
    for (int y = 0; y < Grain::size; y += 3)
        for (int x = 0; x < Grain::size;) {
            // Cut to what is left of the row, so the last pebble cannot run over the edge. As x is
            // still below the size here, at least one pixel remains and the loop moves on.
            int length = std::min(2 + among(5, x, y, 1), Grain::size - x);
            // Middle grey, plus a slow swell that makes the broad beds, plus a smaller step for
            // each pebble. The last number given to among differs from call to call, so length,
            // shade and shine do not follow one another.
            grain.lump(x, y, length, 3, 128 + static_cast<int>(20 * swell(x, y, 32, 16, 2)) + among(46, x, y, 3) - 23);
            // About one in ten of the pebbles longer than three gets a shine along its top row,
            // all but the last pixel.
            if (length > 3 && among(10, x, y, 4) == 0)
                for (int i = 0; i < length - 1; ++i) grain.lighten(x + i, y, 48);
            x += length;
        }
}

// The eight frames lie side by side in the text, parted by spaces, so each text line holds one row
// of all of them. A change must keep every piece nine characters wide.
SPRITE(sprMeadowSprigs, standing(9, 8, 8), [](Pixels& p, int frame) {
    p.draw(
        "......... ......... ......... ...1..... ......... ......... ....5.... .........\n"
        "......... ......... ......... ...2...1. ......... ....w.... ...565... .........\n"
        "......... ......... ......... 1..2..2.. ......1.. ...w5w... ....5.... ...a.a...\n"
        "......... ....1.... ......... 2..2..2.. ..1...2.. ....w.... ....3.... ...aba...\n"
        "..1...1.. .1..2.... ......1.. .2.23.2.1 ..2..2..1 ....3.... ....3.2.. ....b....\n"
        "..2.1.2.. .2..2..1. .1.1..2.. .2323.2.2 ..2.23.2. ..2.3.... ..2.32... ....3.2..\n"
        ".2.22.2.. ..2.23.2. .2.2.2... ..232323. ...2323.. ...23.2.. ...23.... ..2.32...\n"
        ".2323232. ..232323. ..23232.. ..333333. ..33333.. ...333... ...333... ...333...\n",
        frame, {Leaf, Gold, Pink});
});

// Pebbles, things from older picnics, and a burrow with somebody at home.
extern constinit const Stuff earth_stuff{
    .weave = weave_earth,
    .bright = 16,
    .fade = 20,
    .darkest = 118,
    .fringe = {"1021301203102130", "2130210312013021", "0213102130120312", "3102013021302102"},
    .blades = {"0000102000000000", "0201300000000010", "0000000000201000", "0010000001302000"},
    .bites = {"0000110000111000", "0100000110000000", "0011100000011000", "0000011100000110"},
    .roots = {"0000000200000000", "0003000000100000", Stuff::none, "0000000001020000"},
    .buried = {{" 1122", "122233", "222334", " 3344"},
               {" 122", "12233", " 334"},
               {"2 2 2", "2 2 2", "22222", " 333", "  2", "  2", "  2", "  3", "  3"},
               {" 12", "1  2222222", " 22  3 3 3", "12  3333333", " 2"},
               {"   11", "  1  2", "11222233", "12222222 3", " 2222223 3", " 22222333", "  33333"},
               {"11     22", "122222223", " 2333333", "22     33"},
               {"  2333", " 2####3", "2######4", "2#1##1#4", "3######4", " 444444"},
               {"2", "22", " 23  2", "  2 23", "  322", "   2", "   23", "    3"}},
    .trailing = 24,
    .sprigs = &sprMeadowSprigs,
    .sown = 70};

// ---- What its places are built of

static void weave_straw(Grain& grain) {
    // Stalks hang in lengths of eight. Each column is shifted by its own small amount, again for
    // every eight rows, so that their ends do not line up.
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            int along = (y + among(3, x, y / 8, 1)) % 8;
            // Darker toward the end of a length: 176 at the first pixel, 92 at the eighth, then
            // bright again. The rest is a shade for each stalk, up to 25 darker or nearly as much
            // lighter.
            grain.light(x, y, 176 - 12 * along + among(50, x, y / 8, 2) - 25);
        }
}
extern constinit const Stuff straw_stuff{
    .weave = weave_straw,
    .bright = 6,
    .fade = 6,
    .darkest = 30,
    .fringe = {"1021301203102130", "2130210312013021", "0213102130120312", "3102013021302102"},
    .roots = {"0102001020100201", "2001020010201000", "0020100200010020", "1002001002010200"},
    .rounding = 4,
    .rough = 1,
    .soil = Ramp{0xe8c468, 0xc89a48, 0x9a6c38, 0x5c3c30},
    .lip = Ramp{0xfff0a0, 0xf0d070, 0xc89a48, 0x9a6c38}};

static void weave_crag(Grain& grain) { lay_bricks(grain, {8, 10, 30, 128, 56, 56, 34, true}); }
extern constinit const Stuff crag_stuff{
    .weave = weave_crag,
    .bright = 14,
    .fade = 12,
    .darkest = 70,
    .bites = {"0001221000111000", "0110001221000000", "0012210000011000", "0000012100001210"},
    .roots = {"0000000200000000", "0003000000100000", Stuff::none, "0000000001020000"},
    .rounding = 6,
    .rough = 3,
    .trailing = 20,
    .soil = Ramp{0xd8c4bc, 0xa8909c, 0x74607c, 0x463858}};

static void weave_canvas(Grain& grain) {
    // Only x counts, so the stripes run straight down. Of every 16 pixels, 8 are light, 6 middling
    // and the last 2 dark.
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) grain.light(x, y, x % 16 < 8 ? 230 : x % 16 > 13 ? 80 : 130);
}
// The fringe repeats a scallop of eight characters, as wide as the light stripe, and all four rows
// are alike so that the edge looks sewn and not torn.
extern constinit const Stuff canvas_stuff{
    .weave = weave_canvas,
    .bright = 0,
    .fade = 0,
    .darkest = 0,
    .fringe = {"0122221001222210", "0122221001222210", "0122221001222210", "0122221001222210"},
    .rounding = 3,
    .rough = 0,
    .built = true,
    .soil = Ramp{0xf4e4d4, Ember[2], Ember[3], Ember[4]},
    .lip = Gold};

// A pile of them, seen by their sawn ends.
static void weave_logs(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // Every other row of logs is shifted by half a log. Wrapping at the grain's size gives
            // a log cut by the right edge the same number as its other half on the left, so both
            // get the same wood.
            int along = (x + y / 8 % 2 * 4) % Grain::size;
            double out = std::hypot(along % 8 - 3.5, y % 8 - 3.5);
            // Picked once for each log and not for each pixel. About two in three are light.
            int heart = among(3, along / 8, y / 8, 1) ? 190 : 140;
            // Rings by distance from the middle of an 8 by 8 cell: past 4.1 the dark gap between
            // logs, past 3 the bark, within 1 a darker core, and the wood in between.
            grain.light(x, y, out > 4.1 ? 20 : out > 3 ? 84 : out < 1 ? heart - 56 : heart);
        }
}
extern constinit const Stuff log_stuff{.weave = weave_logs,
                                       .bright = 0,
                                       .fade = 4,
                                       .darkest = 20,
                                       .rounding = 4,
                                       .rough = 1,
                                       .built = true,
                                       .soil = Ramp{0xdcb878, Wood[1], Wood[3], Wood[4]},
                                       .lip = Ramp{0xe6b878, Wood[1], Wood[2], Wood[4]}};

static void weave_wicker(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // Strands eight wide and four high, shifted by half in every other row like bricks.
            int along = (x + y / 4 % 2 * 4) % 8;
            // The seams are tested first, so they win: the last column and the bottom row of a
            // strand are dark. The top row is light from 1 to 5 only, which leaves its ends
            // looking bent under.
            grain.light(x, y, along == 7 || y % 4 == 3 ? 60 : y % 4 == 0 && along > 0 && along < 6 ? 190 : 130);
        }
}
// Hampers, with a napkin over the rim.
extern constinit const Stuff wicker_stuff{
    .weave = weave_wicker,
    .bright = 0,
    .fade = 4,
    .darkest = 20,
    .fringe = {"0123321001233210", "0123321001233210", "0123321001233210", "0123321001233210"},
    .rounding = 4,
    .rough = 0,
    .built = true,
    .soil = Ramp{0xe6b878, Wood[1], Wood[3], Wood[4]},
    .lip = Ramp{Bone[1], Blood[1], Blood[2], Blood[3]}};
