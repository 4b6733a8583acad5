// The market hall. In its three galleries every doorway lies in a mite's line of fire; under the domes at its far end
// there is air, and the poofaloofs spit on whoever has to climb out of the water.
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "worlds/sunken/decor.h"
#include "worlds/sunken/land.h"
#include "worlds/sunken/levels/market_hall_pictures.h"
#include "worlds/sunken/water.h"

// Builds a room of 140 by 14 tiles from three woven materials, a land that ties them to its
// backdrops, and a plan. The map sets the solid tiles, and the statements after it add water, back
// walls, pictures and decorations to that same plan. Some things are described in two places that
// share nothing but their column numbers, such as stalls and their awnings or windows and their
// sunbeams, so those lists have to be changed together.
class objSemiSolidBlock;

// Lattice girders, a cross to a tile, with a rivet wherever two bars meet.
static void weave_iron(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            const int across = x % 16, down = y % 16, falls = std::abs(across - down),
                      rises = std::abs(across + down - 15);
            // falls and rises measure how far a pixel is from the two diagonals of a 16 pixel
            // tile. Bars are the pixels less than 2 away, and under is the dark line right beside
            // them.
            const bool frame = across < 2 || across > 13 || down < 2 || down > 13, bar = falls < 2 || rises < 2;
            const bool rivet = (falls == 0 || rises == 0) && (across == 7 || across == 1 || across == 14);
            const bool under = !frame && !bar && (falls == 2 || rises == 2) && down > 2;
            // Rivets are asked for first because they lie on bars and frame: in the middle at 7, 7
            // and 7, 8, and near the corners, as at 1, 1 and 14, 1. The frame fades from 190 in
            // its top row to 115 in its bottom one.
            grain.light(x, y, rivet ? 60 : frame ? 190 - 5 * down : bar ? 165 : under ? 20 : 48);
        }
}

static void weave_glaze(Grain& grain) { lay_bricks(grain, {8, 8, 8, 150, 40, 50, 30}); }

// Like the scales of a fish.
static void weave_scales(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // Distance to the middle of the nearest column's scale in that row. The centre lies on
            // the row's upper edge, and odd rows are moved by half a scale.
            auto from_middle = [x, y](int row) { return std::hypot((x + row % 2 * 8) % 16 - 7.5, y - 8 * row); };
            // A pixel outside its own row's circle of radius 8 belongs to the scale below, which
            // shows in the gap. At x 0, y 7 the distance for row 0 is about 10.3, so row becomes
            // 1, whose centre is about 1.1 away.
            const int row = y / 8 + (from_middle(y / 8) > 8);
            const int glaze = among(50, (x + row % 2 * 8) / 16, row, 1);
            // The rim between 7 and 8 is the dark outline. Elsewhere y - 8 * row is negative above
            // the centre and positive below it, so a scale brightens towards its lower edge.
            grain.light(x, y, from_middle(row) > 7 && from_middle(row) <= 8 ? 60 : 130 + glaze + 6 * (y - 8 * row));
        }
}

static constinit const Stuff iron_stuff{.weave = weave_iron,
                                        .bright = 10,
                                        .fade = 6,
                                        .darkest = 30,
                                        .rounding = 1,
                                        .rough = 0,
                                        .overhang = 1,
                                        .built = true,
                                        .soil = Ramp{0xffe0b0, 0xe8a078, 0xa85c64, 0x482c50},
                                        .lip = Gold},
    glazed_stuff{.weave = weave_glaze,
                 .bright = 20,
                 .fade = 12,
                 .darkest = 70,
                 .rounding = 2,
                 .rough = 0,
                 .built = true,
                 .soil = Ramp{0xe89c70, 0xc06c58, 0x88484c, 0x50303c},
                 .lip = Bone},
    scale_stuff{.weave = weave_scales,
                .bright = 0,
                .fade = 0,
                .darkest = 0,
                .rough = 0,
                .built = true,
                .soil = Ramp{0xd8f0e0, 0x90d0d0, 0x5c9cc0, 0x406ca0}};

BACKDROP_LAYER(HallWall, sprHallWall, 0.5, 0);
BACKDROP_LAYER(HallColumns, sprHallColumns, 0.25, 0);
SPECKS(HallMotes, {.colour = Cream, .count = 18, .speed = {0.05, -0.1}, .opacity = 0.7, .blinks = true});

// The map's digits go by this order: '5' is iron, '6' the glazed bricks and '7' the scales.
static const Land MarketHall = sunken_land("the market hall", sunken_look, {&iron_stuff, &glazed_stuff, &scale_stuff})
                                   .behind<HallWall, HallColumns, HallMotes>();

ROOM(roomWater_2_fixed, MarketHall) {
    about(plan).residents = 8;
    plan.map(R"(
55555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555
5          55                         5    5       5    5   5                    555    5                   5                    5         5
5          55                                               5                    555CS  5                   5                    5         5
5          55                                  m            5                    55555  5                   5                  < 5         5
5          55                    555555555555555555555555   5                    55     5                t  5                  555         5
5          55                    5             m            5                           5                5555                              5
5                      M         5                          5                           5                 555                         <  D 5
5                                5    5   5        5    5   5                m          5            66    55             666         666665
5                                5    5   5        5    5 S 5                           5         66666     5          666666      666666665
5                                5   555555555555555555555555                    66     5      66666666     5       666666666    66666666665
5                                5       5      5     5     5                    66            66666666             666666666    66666666665
5  P g    g     g     666     g  5                               6               66   **       66666666             666666666    66666666665
#################################5 g               m           g 6####################### g    66666666 g       g   666666666 g  66666666665
############################################################################################################################################
)")
        .like(water_level);
    // Up to column 88 the water reaches the ceiling; from 89 on it starts at row 9 and leaves the
    // rows above it dry. The two areas meet without overlapping.
    flood(plan, {0, 0, 88, 13});
    flood(plan, {89, 9, 139, 13});
    nothing_behind(plan, {0, 0, 87, 12});
    wall_behind(plan, {88, 0, 139, 12}, '7');
    // These columns hold the C and the S of map row 2, and '5' is the same iron as the blocks
    // around them.
    conceal(plan, {84, 1, 87, 3}, '5');
    landmark(plan, sprWhaleBones, 73, 0.5);
    // The comparison serves as the variant, 0 for the first window and 1 for the second. The
    // sunbeams below use the same two columns and have to move with them.
    for (double column : {93.0, 113.5}) hang(plan, sprGuildWindow, column, 4.6, column > 100);
    for (double column : {9.5, 16.0, 27.0, 98.4, 119.4, 131.2})
        hang(plan, sprHangingLantern, column, 1, whole(column) % 3);
    for (double column : {5.0, 135.5}) hang(plan, sprFishingNet, column, 1, whole(column) % 2);
    for (double column : {93.0, 113.5}) hang(plan, sprSunbeam, column, 4.4);
    for (Point lamp : {Point{40.5, 1}, {53.5, 1}, {58.5, 1}, {43.5, 10}, {57, 10}, {12, 6}})
        hang(plan, sprHangingLantern, lamp.x, lamp.y);
    for (Point weed : {Point{21, 1}, {36, 5}, {48, 10}, {63, 1}, {58, 10}, {86, 4}})
        hang(plan, sprHangingWeed, weed.x, weed.y, whole(weed.x) % 3);
    // The columns are those of the five sprStall entries in the list below, so a stall is moved in
    // both places. Three tiles wide and begun 24 pixels to the left, a block is centred on its
    // stall: 7.5 gives x 96 to 144.
    for (double stall : {7.5, 19.0, 27.5, 68.0, 78.0})  // their awnings hold
        plan.place<objSemiSolidBlock>(stall * tile_size - 24, 138).stretched(3, 1);
    // In the galleries the last number decides the storey: the coral at 53 has 6 and stands on the
    // iron of row 9, while the scales at 46 have 10 and stand on the ground beneath it.
    decorate(
        plan,
        {{sprKelp, 1.8, 1, 8},        {sprStall, 7.5, 0, 8},        {sprCoral, 14.4, 1, 8},  {sprStall, 19, 1, 8},
         {sprScales, 23.4, 0, 8},     {sprStall, 27.5, 2, 8},       {sprKelp, 31, 0, 6},     {sprSeaFan, 40.5, 1, 6},
         {sprTubeSponges, 44, 0, 6},  {sprCoral, 53, 2, 6},         {sprSeaFan, 37, 0, 10},  {sprScales, 46, 0, 10},
         {sprTubeSponges, 56, 1, 10}, {sprKelp, 62.5, 1, 8},        {sprStall, 68, 2, 8},    {sprCoral, 73.5, 0, 9},
         {sprStall, 78, 0, 8},        {sprSeaFan, 84.4, 2, 8},      {sprKelp, 87.2, 0, 6},   {sprCoral, 92, 1, 10},
         {sprKelp, 105, 2, 10},       {sprTubeSponges, 111, 2, 10}, {sprSeaFan, 114, 1, 10}, {sprKelp, 126.5, 2, 10}});
}
