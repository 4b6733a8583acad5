// Hedge, brick, plank and plaster: the walls that a map writes as 1, 2, 3 and 4.
#include "art/soil.h"

// Small leaves that lie over each other like scales, in lighter and darker clumps.
static void weave_hedge(Grain& grain) {
    // What shows between the leaves stays this dark.
    for (Grain::Speck& speck : grain.specks) speck.light = 30;
    // From the bottom up, so that the lower edge of each leaf lies over the top of the row beneath
    // it.
    for (int y = Grain::size - 4; y >= 0; y -= 4)
        for (int n = 0; n < 51; ++n) {
            // Every other row is moved by 2 pixels, so leaves do not stand in columns.
            int x = n * 5 + y / 4 % 2 * 2 + among(2, n, y, 1), top = y + among(2, n, y, 2);
            // swell() makes the broad clumps, among() the difference from leaf to leaf.
            int light = 112 + whole(38 * swell(x, y, 16, 8, 3)) + among(30, n, y, 4);
            // A lighter upper edge and a darker lower one, 40 to either side of the leaf's own
            // light, make it look raised.
            grain.line(x + 1, top, 3, light + 40);
            grain.line(x, top + 1, 5, light);
            grain.line(x, top + 2, 4, light);
            grain.line(x + 1, top + 3, 2, light - 40);
        }
}

// constinit demands a value that is ready at compile time, so initialisers in other files can read
// it in whatever order they run.
constinit const Stuff hedge_stuff{
    .weave = weave_hedge,
    .bright = 4,
    .fade = 10,
    .darkest = 50,
    .fringe = {"0120012001200120", "1200120021001200", "0012001200210012", "2001200120012001"},
    .blades = {"0110001100011000", "0001100110000110", "1100011000110000", "0011000011001100"},
    .spots = {"0000000500000000", Stuff::none, "0040000000000000", Stuff::none},
    .bites = {"0011001210011000", "1100121000110011", "0121001100121000", "0001100012100110"},
    .rounding = 6,
    .overhang = 0,
    .soil = Ramp{Leaf[2], Leaf[3], Leaf[4], mix(Leaf[4], Ink, 0.5)},
    .lip = Leaf};

static void weave_brick(Grain& grain) { lay_bricks(grain, {4, 8, 9, 128, 30, 40, 0}); }

constinit const Stuff brick_stuff{.weave = weave_brick,
                                  .bright = 6,
                                  .fade = 10,
                                  .darkest = 44,
                                  .rounding = 1,
                                  .rough = 0,
                                  .built = true,
                                  .soil = Ramp{0xd8825e, 0xb05a48, 0x843c3c, 0x52283a}};

// Upright boards with a grain, nailed to beams behind them.
static void weave_plank(Grain& grain) {
    for (int x = 0; x < Grain::size; ++x)
        for (int y = 0; y < Grain::size; ++y) {
            // Boards are 8 wide and 64 long. Each is shifted by a multiple of 16, so that the ends
            // of neighbours seldom line up: shifted by 48, a board ends at y = 15.
            int board = x / 8, across = x % 8, along = (y + 16 * among(4, board, 0, 1)) % 64;
            // The number handed to among() stays the same for nine rows, which makes dark streaks
            // of that length; 5 * x staggers them from column to column.
            int light = 116 + among(30, board, 0, 2) + (among(7, x, (y + 5 * x) / 9, 3) == 0 ? -44 : 0);
            if (across == 0) light = 176;
            // Set after the light left edge, so that the gap at a board's end runs across it. The
            // nails below sit four rows to either side of that gap.
            if (across == 7 || along == 63) light = 24;
            if ((along == 3 || along == 59) && (across == 2 || across == 5)) light = 24;
            grain.light(x, y, light);
        }
}

// The lip is Wood moved one tone lighter: a new light colour comes first, Wood[1] and Wood[2]
// follow one place later, and Wood[4] stays last.
constinit const Stuff plank_stuff{.weave = weave_plank,
                                  .bright = 6,
                                  .fade = 8,
                                  .darkest = 36,
                                  .rounding = 1,
                                  .rough = 0,
                                  .built = true,
                                  .soil = Wood,
                                  .lip = Ramp{0xe6b878, Wood[1], Wood[2], Wood[4]}};

// Whitewash, and the stones where it has come off.
static void weave_plaster(Grain& grain) {
    // The stones must be laid first, since the whitewash goes over them pixel by pixel.
    lay_bricks(grain, {4, 7, 10, 84, 10, 30, 0});
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            double wear = swell(x, y, 16, 8, 1) + 0.25 * swell(x, y, 4, 4, 2);
            // Wear of 0.5 gives whitewash at 184 with a rare darker speck, 0.7 the darker rim at
            // 130, and 0.8 leaves the stones as they are.
            if (wear < 0.76) grain.lump(x, y, 1, 1, wear > 0.66 || among(70, x, y, 3) == 0 ? 130 : 184);
        }
}

constinit const Stuff plaster_stuff{
    .weave = weave_plaster,
    .bright = 0,
    .fade = 4,
    .darkest = 20,
    .fringe = {"0110011001100110", "0110011001100110", "0110011001100110", "0110011001100110"},
    .rounding = 2,
    .rough = 0,
    .built = true,
    .soil = Ramp{0xf4ead8, 0xd4c4b8, 0xb09088, 0x705868},
    .lip = Ember};
