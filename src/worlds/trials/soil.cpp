#include "art/soil.h"

// Dark bricks, and something warm behind them that shows in the joints.
static void weave_hell(Grain& grain) { lay_bricks(grain, {10, 14, 22, 96, 16, 150, 24, true}); }

// Bulbs along the stage's edge.
extern constinit const Stuff hot_bricks_stuff{
    .weave = weave_hell,
    .bright = 20,
    .fade = 12,
    .darkest = 80,
    .fringe = {"0000111100001111", "0000111100001111", "0000111100001111", "0000111100001111"},
    .spots = {"0040000000400000", "0040000000400000", "0040000000400000", "0040000000400000"},
    .bites = {Stuff::none, "0000110000000000", Stuff::none, "0000000001100000"},
    .rounding = 2,
    .rough = 0,
    .built = true,
    .timber = Gold};
