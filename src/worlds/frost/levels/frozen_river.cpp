// The river stopped in the middle of its falls. Behind the first a chucker has the only passage; in the gorges below
// winged observers come bobbing up the ice, too high to jump and just high enough to slide under.
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/secrets.h"
#include "state/about_room.h"
#include "worlds/frost/decor.h"
#include "worlds/frost/land.h"
#include "worlds/frost/scenery.h"
#include "worlds/frost/water.h"

// Lays out one room along a frozen river, with the gorge behind it and the large sprites that
// stand in it. The gorge is painted from back to front, hills first, since the snow, the trees and
// the far falls all ask the ridge for their height. beat sets the limits for the two stretches
// where a chucker walks. The calls after the map name columns and rows by number, so they have to
// be kept in step with its text.
class objChuckerSwitch;
class objMrUpchuck_Blue_2;
class objSolidBlock;
class objTalkingbutterfly_purple;
class objTwoTrigger_3;

namespace {
constexpr Ramp wood = frosted(Wood, 0.3), falling_ice{0xd0f4f4, 0x94d8e4, 0x60b0d0, 0x4484b4};
}

// ---- The gorge's other side

// Water that was on its way down, in ropes of unequal length.
static void far_fall(Scenery& s, int x, int half, const Ramp& ice) {
    // Paints 2 * half + 1 columns of one pixel each. half is also a divisor further down, so it
    // must not be 0.
    for (int i = -half; i <= half; i++) {
        // Halving the column gives two neighbours the same rope, which makes the strands two
        // pixels wide. rope is 0, 1 or 2, so the shade below is 3, 3 or 4.
        const int rope = among(3, (x + i) / 2, 0, 1), top = s.ridge(x + i);
        s.box(x + i, top, 1, 120, ice[3 + rope / 2]);
        // The square of i lets each ledge sag towards its sides: with half 15 the edge lies 225 /
        // 15 / 3 = 5 pixels below the middle. Ledges are 24 apart and 8 to 20 long, so the darker
        // ice shows between them.
        for (int ledge = 2; ledge >= 0; ledge--)
            s.box(x + i, top + 24 * ledge + i * i / half / 3, 1, 8 + 3 * among(5, x + i, ledge, 2),
                  ice[1 + (rope > 0)]);
    }
}

SPRITE(sprGorge, whole_layer, [](Scenery& s, int) {
    constexpr Colour rock = 0x30507c, lit = 0x3c6090, snow = 0x6c98c0, deep = 0x203860;
    s.hills({.top = 30, .swing = 9, .waves = 2, .phase = 0.2, .form = Scenery::round}, rock, deep);
    for (int x = 0; x < 352; x++) {
        s.box(x, s.ridge(x), 1, 3 + among(3, x / 3, 0, 4), snow);
        // About one strip of four columns in four catches the light. Its place goes by x / 4 but
        // its length by x / 2, so the lower end of a streak can have a step in the middle.
        if (among(4, x / 4, 0, 5) == 0)
            s.box(x, s.ridge(x) + 8 + among(14, x / 4, 0, 6), 1, 12 + among(30, x / 2, 0, 7), lit);
    }
    // The gap to the next tree, 7 to 22 pixels, is picked from the x of this one, so the row is
    // uneven without a counter. The foot goes one pixel below the ridge, so that no tree floats.
    for (int x = 3; x < 352; x += 7 + among(16, x, 0, 8)) {
        const double foot = s.ridge(x) + 1, tall = 9 + among(9, x, 0, 9);
        s.flat({{x + 0.5, foot - tall}, {x + 4.5, foot}, {x - 3.5, foot}}, deep);
    }
    constexpr Ramp ice{0x6ca4c4, 0x5488b0, 0x44749c, 0x38608c};
    // Last of all, so that the falls cover the snow and the trees in their way. Each takes its top
    // from the ridge that hills has made.
    far_fall(s, 70, 15, ice);
    far_fall(s, 190, 7, ice);
    far_fall(s, 286, 11, ice);
});

class HighPeaks;
class Snowfall;
class objSky_Ice;
BACKDROP_LAYER(Gorge, sprGorge, 0.55, 104);
// U throws steeply, at whoever hops over it.
static const Land River = frost_land("the frozen river", frost_look)
                              .letter<objMrUpchuck_Blue_2>('U', 8, 8)
                              .behind<objSky_Ice, HighPeaks, Gorge, Snowfall>();

// ---- What the cold caught at work

// From the edge that it comes over, to the right and seven tiles down.
SPRITE(sprFrozenFall, {.width = 64, .height = 118, .origin = {8, 2}}, [](Figure& f, int) {
    // From the outermost rope inwards, since each one lies over the one before. They land at out +
    // 3, which is 48 for the first and 15 for the last.
    for (int rope = 6; rope >= 0; rope--) {
        const double out = 12 + 5.5 * rope;
        f.strand({{4, 8}, {out * 0.7 + 3, 10.0 + rope}, {out, 34}, {out + 2, 70}, {out + 3, 116}}, {5, 3.0 + rope % 2},
                 falling_ice, {.shadow = 1, .lined = false});
    }
    for (int tier = 0; tier < 3; tier++) draw_icicles(f, {10, 26.0 + 26 * tier}, 36 + 3 * tier, 22, tier);
    // The heights go by i * 3 % 5, that is 0, 3, 1, 4, 2, 0, 3, so the heap shows no pattern. It
    // hides the ends of the ropes at 116.
    for (int i = 0; i < 7; i++)
        f.part([&] { f.ball({8.0 + 8 * i, 112.0 + i * 3 % 5}, 7 - i % 3, old_snow); }, {.lined = false});
    f.outline(Colour{});
});

SPRITE(sprWaterMill, standing(150, 132, 1), [](Figure& f, int) {
    constexpr Ramp stone = frosted(far(Steel), 0.35);
    f.flat({{12, 56}, {48, 20}, {84, 56}, {84, 132}, {12, 132}}, old_snow[3]).dot({12, 92}, stone[3], 72, 40);
    // Every second row starts 6 further right, half of the 12 from stone to stone, so the joints
    // do not line up.
    for (int row = 0; row < 5; row++)
        for (int x = 18 + row % 2 * 6; x < 80; x += 12) f.block({double(x), 96.0 + 8 * row}, {5.5, 3.5}, stone, 4);
    for (double x : {13, 36, 60, 83}) f.limb({x, 58}, {x, 91}, 1.5, far(wood));
    f.limb({{13, 91}, {36, 58}, {13, 58}, {83, 58}, {60, 58}, {83, 91}, {13, 91}}, 1.5, far(wood))
        .limb({48, 24}, {48, 58}, 1.5, far(wood));
    f.dot({41, 66}, wood[4], 14, 16)
        .dot({42, 67}, Gold[1], 12, 14)
        .dot({48, 67}, wood[3], 1, 14)
        .dot({42, 73}, wood[3], 12, 1);
    f.limb({{5, 64}, {48, 20}, {91, 64}}, 3, far(far(wood)));
    draw_snow_cap(f, {5, 58}, {48, 15}, 4);
    draw_snow_cap(f, {48, 15}, {91, 58}, 4);

    const Point hub{106, 92};
    // The even limbs start at the hub and are spokes as well; the odd ones start at 28 and are
    // paddles only. The extra 8 degrees keep them all from standing quite upright or level.
    for (int paddle = 0; paddle < 16; paddle++) {
        const double way = paddle * 22.5 + 8;
        f.limb(hub + polar(paddle % 2 ? 28 : 0, way), hub + polar(40, way), 1.5, far(wood));
    }
    for (double radius : {35, 26})
        for (int way = 0; way < 360; way += 15)
            f.limb(hub + polar(radius, way), hub + polar(radius, way + 15), 1.8, wood);
    f.ball(hub, 5, stone).block({128, 42}, {24, 3.5}, wood, 9);
    // The ice runs from the trough down onto the wheel: it ends at 60, and the wheel's top is at
    // 92 - 40 = 52. Drawn any earlier it would lie behind the paddles.
    for (double x : {112, 107, 102})
        f.strand({{150, 37}, {x + 6, 37}, {x, 46}, {x - 3, 60}}, {2, 3}, falling_ice, {.shadow = 1, .lined = false});
    draw_icicles(f, {88, 60}, 38, 30, 1);
    draw_icicles(f, {118, 46}, 30, 14, 2);
    f.outline(Colour{});
});

// It was about to leap the weir.
SPRITE(sprFishInIce, standing(112, 72, 1), [](Figure& f, int) {
    constexpr Ramp scales{0x3c6ca8, 0x2c508c, 0x243c70, 0x1c2c58}, belly{0xf0c0c0, 0xd098ac, 0x9878a4, 0x5c5c90};
    // The fish is drawn round its own middle, tail at -50 and nose at 51, and the group then
    // places, tilts and mirrors it as a whole. Coordinates inside are the fish's, not the
    // picture's.
    f.group({.at = {56, 36}, .tilt = -14, .mirrored = true}, [&] {
        f.form({{-30, 2, cusp}, {-50, -16, cusp}, {-45, 2}, {-50, 18, cusp}}, far(scales), {.puff = 0.4});
        f.form({{-14, -12, cusp}, {-8, -27, cusp}, {4, -23}, {14, -14, cusp}}, far(scales), {.puff = 0.4});
        f.part([&] {
            f.form({{-36, 0},
                    {-12, -14},
                    {18, -17},
                    {40, -9},
                    {51, 0, cusp},
                    {38, 3, cusp},
                    {48, 9, cusp},
                    {26, 17},
                    {-6, 16}},
                   scales);
            f.patch({{-38, 3, cusp}, {0, 4}, {52, 6, cusp}, {30, 22}, {-10, 22}}, belly);
            // i % 3 deals the scales out to three rows, at -2, -6 and -10, while x goes on by 3,
            // so within a row they are 9 apart.
            for (int i = 0; i < 14; i++) f.ring({-20.0 + 3 * i, -2.0 - i % 3 * 4}, 2.5, 0x5c98c4, 100, 260);
            f.fold({{27, -11}, {22, 0}, {27, 12}}).line({{32, -6}, {35, -4}, {38, -6}}, falling_ice[1]);
        });
        f.form({{16, 6, cusp}, {2, 10}, {0, 20, cusp}, {12, 15}}, scales, {.puff = 0.4});
    });
    // The higher the bubble, the smaller: 12 gives a radius of 3, and 6 gives 2.
    for (Point bubble : {Point{8, 12}, {14, 6}, {5, 4}}) f.ring(bubble, bubble.y / 6 + 1, falling_ice[1]);
    // These streaks come after the fish, so the ice lies in front of it.
    for (double x : {34, 38, 70}) f.stroke({{x, 58}, {x + 30, 16}}, falling_ice[2]);
    f.outline(Colour{});
});

// Chuckers mind no walls: the markers stand inside those that end their beat, up to the roof.
static void beat(RoomPlan& room, const Tiles& tiles) {
    // Each marker covers the rows from top to bottom with both ends included, hence the + 1: rows
    // 6 to 9 make a height of 4. stretched works on the placement that was just made.
    for (int wall : {tiles.left, tiles.right})
        room.place<objChuckerSwitch>(wall * tile_size, tiles.top * tile_size)
            .stretched(1, tiles.bottom - tiles.top + 1);
}

// Winged observers rise through any roof and over any wall below five tiles: their gorges are open, deep and sheer.
ROOM(roomFrostLevel_3, River) {
    about(plan).residents = 6;
    plan.map(R"(
                66
                66
                66
                66
                66         #  u  #
                66L==##################
                66L                   6                     L55555555###           k     ##                       U
                66L                   6                     L55555555###55555555555555555##                   L######
                66L                   6                     L55555555#####55555555555555###                   L######
                 6L  6    k       6   6                     L55555555#######5555555555#####                   L#            ##
                 666666666666666666==L6                     L55555555#######5555555555#####                   L#C S  *      ##
   P                                 L6               w     L55555555#########555555#######               w   L###############                     D
############                         L6555555555555555555555555555555######################55555555555555555555###############              ##########
############555555555555555555555555556555555555555555555555555555555######################55555555555555555555###############              ##########
)")
        .like(frost_level)
        .like(cold_water)
        .place<objTalkingbutterfly_purple>(2276, 160)
        .place<objTwoTrigger_3>(112 * tile_size, 0)
        .stretched(1, 7);
    // The wall at columns 16 and 17 goes up no further than row 0. This lid lies in the row above
    // the map and covers columns 0 to 39, so there is no way over the top of it.
    plan.place<objSolidBlock>(0, -tile_size).stretched(40, 1);  // no lid further on, where Zid drops in
    // 21 and 34 are the 6s on either side of the k in row 9. Below, 71 and 89 are the nearest # on
    // either side of the k in row 6.
    beat(plan, {21, 6, 34, 9});
    beat(plan, {71, 0, 89, 6});
    // Both stand in the gap that the lowest rows leave open from column 126 to 139.
    for (int column : {129, 135}) floe(plan, column);
    conceal(plan, {112, 9, 116, 10});
    wall_behind(plan, {16, 6, 37, 12}, '6');
    landmark(plan, sprWaterMill, 11.4, 12.9);
    // Each fall starts in the first column past its ledge: the one in row 5 ends at 38, the other
    // at 90.
    hang(plan, sprFrozenFall, 39, 5);
    hang(plan, sprFrozenFall, 91, 6);
    on_the_wall(plan, sprFishInIce, 65.2, 11.4);
    on_the_wall(plan, sprSledge, 79, 10.4, 1);
    on_the_wall(plan, sprSnowLantern, 83, 10.1, 2);
    // The remainder picks the variant from the column, 0 for 24 and 1 for 28.
    for (double column : {24.0, 28.0, 32.5}) hang(plan, sprIcicles, column, 6, whole(column) % 3);
    put_board(plan, sprBoardDash, 37.5);
    // Two of the crystals name row 7, which lies between the roof in row 5 and the floor in row
    // 10. The fir at 23 is over the same roof and names no row.
    decorate(
        plan,
        {{sprYoungFir, 1},        {sprSnowSignpost, 5.4},     {sprIceCrystals, 26, 1, 7}, {sprIceCrystals, 30.5, 2, 7},
         {sprFir, 23, 2},         {sprFrozenReeds, 25.5},     {sprFrozenReeds, 34, 1},    {sprFrozenReeds, 46, 2},
         {sprFrozenReeds, 47.2},  {sprIceCrystals, 57},       {sprSnowLantern, 69.6, 1},  {sprSnowFence, 74.5, 1},
         {sprFir, 80, 1},         {sprSnowFence, 86, 2},      {sprFrozenReeds, 99, 1},    {sprIceCrystals, 106, 1},
         {sprFrozenReeds, 107.6}, {sprSnowLantern, 122.6, 1}, {sprSnowman, 141, 1},       {sprFir, 144.5},
         {sprYoungFir, 149, 1}});
}
