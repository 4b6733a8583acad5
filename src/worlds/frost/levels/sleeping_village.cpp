// The way back, from right to left through a village where all but the watch are asleep: over their roofs, down
// their chimney, across their beds and back through the cellar. Who slips lands in an alley with a ladder.
#include "art/brush.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "worlds/frost/decor.h"
#include "worlds/frost/land.h"

// Builds a night village with rooms behind its fronts, entered from the right. Two backdrop layers
// of little houses come from one function at two sizes, and the larger sprites make the tower,
// gables, windows and furniture. The map gives the solid ground. After it the plan papers the
// rooms, clears or fills what lies behind certain tiles, and hangs furniture, windows and smoke by
// column and row. Much of this depends on coordinates that match the map, so a shifted map column
// means shifting the calls below it as well.
class objLiquidHotSpring;
class objTwo_jump_4;
class objgenoblock;

constexpr double behind_the_cook = 600;  // she stands further back than backdrops usually do

namespace {
// Each of these ramps goes from light to dark, and the painting below asks for its shades by 1 to
// 4.
constexpr Ramp logs{0xa87860, 0x7c5450, 0x543c48, 0x34283c}, lamplight{Cream, Gold[1], 0xf8c058, 0xd88840};
constexpr Ramp far_wall{0x6c6c9c, 0x505484, 0x3c406c, 0x2c3058}, far_snow{0xb4c4e8, 0x8ca0d0, 0x6c80b4, 0x506498};

const WorldLook night_look = frost_under({0x0a0c28, 0x141c48, 0x283470, 0x485898}, 120, {{96, 46}, 22, Cream});

void weave_logs(Grain& grain) {
    // A log is eight rows thick: brightest in its second row, then falling to 20 for the dark gap
    // before the next. Row 8 begins again at 150. The swell is stretched along x and short in y,
    // so the grain runs lengthwise.
    constexpr int round[] = {150, 190, 170, 140, 125, 100, 70, 20};
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) grain.light(x, y, round[y % 8] + whole(20 * swell(x, y, 32, 2, 5)));
}
// Designated initialisers have to stay in the order in which the fields are declared.
const Stuff log_stuff = under_snow({.weave = weave_logs,
                                    .bright = 10,
                                    .fade = 6,
                                    .darkest = 30,
                                    .rounding = 2,
                                    .rough = 0,
                                    .overhang = 3,
                                    .built = true,
                                    .soil = logs});
// No snow lies indoors.
const Stuff floorboard_stuff = [] {
    // A copy is changed, so the planks used by other rooms keep their own colours.
    Stuff stuff = plank_stuff;
    stuff.soil = logs;
    stuff.lip = Wood;
    return stuff;
}();

void hamlet(Scenery& s, int size, Colour wall, Colour roof) {
    // The step is at least three sizes, and a house with its eaves is two sizes and 4 pixels wide.
    // At size 5 that is 15 against 14, at size 9 it is 27 against 22, so neighbours don't run into
    // each other.
    for (int x = 10; x < 340; x += 3 * size + among(4 * size, x, size, 1)) {
        // Each foot is set at least 2 pixels below the ridge, and some lower still, so nothing
        // floats where the hill slopes.
        const int y = s.ridge(x) + 2 + among(2 * size, x, 1, 2);
        const double at = x, eaves = y - size, half = size;
        // When among gives 0 a fir of three tiers stands here in place of a house. At size 5 its
        // tiers reach 5, 3.6 and 2.2 to either side.
        if (among(4, x, size, 3) == 0) {
            for (double tier : {0.0, 0.7, 1.4})
                s.flat({{at - half + tier * 2, y - tier * size},
                        {at, eaves - (tier + 0.3) * size},
                        {at + half - tier * 2, y - tier * size}},
                       wall);
            continue;
        }
        s.box(x - size, y - size, 2 * size, size + 1, wall).box(x + size / 2, y - 2 * size, 2, size, wall);
        s.flat({{at - half - 2, eaves}, {at, eaves - half}, {at + half + 2, eaves}}, roof);
        // Whole-number division places the two windows: at size 5 they begin 3 left and 1 right of
        // the middle and are 1 wide, at size 9 they begin 5 left and 3 right and are 3 wide. Each
        // has its own draw, and a 0 leaves it unlit.
        for (int side : {-size / 2 - 1, size / 3})
            if (among(3, x + side, size, 4)) s.box(x + side, y - size + 2, size / 3, size / 3 + 1, lamplight[3]);
    }
}
}

SKY(VillageSky, night_look);
SPRITE(sprUpperVillage, whole_layer, [](Scenery& s, int) {
    s.hills({.top = 34, .swing = 16, .waves = 1, .phase = 0.2}, 0x5468a4, 0x3c4c88);
    hamlet(s, 5, 0x38447c, far_snow[2]);
});
SPRITE(sprLowerVillage, whole_layer, [](Scenery& s, int) {
    s.hills({.top = 30, .swing = 7, .waves = 2, .melt = 1}, 0x384880, 0x202858);
    hamlet(s, 9, 0x242c58, far_snow[3]);
});
// Only the two village layers are given this depth; the sky and the snow keep the one they come
// with.
BACKDROP_LAYER(UpperVillage, sprUpperVillage, 0.6, 84).depth(behind_the_cook);
BACKDROP_LAYER(LowerVillage, sprLowerVillage, 0.35, 134).depth(behind_the_cook);
SPECKS(SoftSnow, {.colour = white, .shape = Drifting::flake, .count = 36, .speed = {0, 0.2}, .wanders = 12});

// The clock tower has put on its nightcap, and the bell is tied to a pillow.
SPRITE(sprNightcapTower, standing(104, 186, 1), [](Figure& f, int) {
    constexpr Ramp flannel = frosted(Blood, 0.4);
    f.dot({24, 48}, far_wall[2], 48, 138).dot({58, 48}, far_wall[3], 14, 138).dot({24, 48}, far_wall[1], 2, 138);
    // The stones keep to the lit part of the wall: they start between x 27 and 52 and are 5 wide,
    // so they stop short of the shaded strip at 58.
    for (int i = 0; i < 40; i++)
        f.dot({27.0 + among(26, i, 0, 1), 52.0 + among(130, i, 1, 1)}, far_wall[i % 2 ? 1 : 3], 5, 2);
    f.block({46, 112}, {13, 16}, far_wall[4], 3);
    f.form({{46, 99}, {52, 104}, {56, 118, cusp}, {36, 118, cusp}, {40, 104}}, frosted(Gold, 0.4));
    f.form({{34, 117, cusp},
            {46, 119},
            {58, 117, cusp},
            {57, 122},
            {59, 127, cusp},
            {46, 126},
            {33, 127, cusp},
            {35, 122}},
           far_snow);
    // The string goes over bell and pillow, so it has to be painted after both.
    f.stroke({{46, 100}, {46, 126}}, flannel[3])
        .block({46, 152}, {4, 8}, lamplight[3], 3)
        .dot({42, 151}, far_wall[3], 8, 1);
    // The dark disc is 2 pixels larger than the lit one, and what shows of it is the rim.
    f.ball({46, 72}, 16, far_wall[4]).ball({46, 72}, 14, lamplight);
    // The hour marks are single pixels, placed by their corner. Starting half a pixel up and left
    // of 46, 72 puts their middles on the circle.
    for (int hour = 0; hour < 12; hour++) f.dot(Point{45.5, 71.5} + polar(11.5, hour * 30), logs[2]);
    f.stroke({{46, 62}, {46, 72}, {52, 74}}, logs[3], 2);
    for (double y : {92, 132}) {
        // Each ledge stands out 3 pixels on either side of the wall, 21 to 75 against 24 to 72,
        // with a line of shade under it and icicles from its edge.
        f.dot({21, y}, far_wall[1], 54, 3).dot({24, y + 3}, far_wall[4], 48, 1);
        draw_icicles(f, {22, y + 3}, 52, 7, whole(y));
    }
    f.part([&] {
        f.form({{22, 46, cusp}, {32, 18}, {54, 3}, {80, 10}, {93, 42, cusp}, {78, 26}, {68, 25}, {74, 46, cusp}},
               flannel);
        f.patch({{20, 28, cusp}, {70, 32, cusp}, {72, 39, cusp}, {18, 36, cusp}}, far_snow);
        f.patch({{36, 6, cusp}, {68, 22, cusp}, {66, 27, cusp}, {28, 14, cusp}}, far_snow);
        f.patch({{66, 0, cusp}, {76, 2, cusp}, {74, 28, cusp}, {70, 26, cusp}}, far_snow)
            .fold({{56, 16}, {66, 23}, {69, 34}});
    });
    // The brim comes after the cap, to cover the seam where cap and wall meet near y 48. The
    // bobble sits on the drooping tip at 93, 42.
    f.part([&] { f.limb({23, 48}, {73, 48}, 5.5, far_snow); }).part([&] { f.ball({94, 47}, 7, far_snow); });
    f.outline(Colour{});
});

// Lit; lit behind a curtain; dark.
SPRITE(sprCottageWindow, standing(26, 24), [](Figure& f, int variant) {
    constexpr Ramp shutter = frosted(Mint, 0.3);
    f.dot({6, 3}, logs[4], 14, 17).dot({7, 4}, variant == 2 ? far_wall[2] : lamplight[3], 12, 15);
    if (variant < 2) f.ball({13, 13}, 5, lamplight[2]);
    // Two triangles meet at the top of the pane and leave a gap that widens downwards, so the lamp
    // behind still shows. The bars of the window come afterwards and lie over the curtain.
    if (variant == 1) f.flat({{7, 4}, {13, 4}, {7, 16}}, Ember[2]).flat({{19, 4}, {13, 4}, {19, 16}}, Ember[2]);
    f.dot({12, 4}, logs[3], 2, 15).dot({7, 10}, logs[3], 12, 1);
    // The shutters are 5 wide and just meet the frame, which runs from x 6 to 20.
    for (double x : {1, 20})
        f.dot({x, 3}, shutter[3], 5, 17).dot({x, 3}, shutter[2], 1, 17).dot({x + 2, 8}, logs[4], 2, 2);
    draw_snow_cap(f, {4, 20}, {22, 20}, 1.5);
    f.outline(Colour{});
});

// A tile of wall, four high: a room is papered with as many as it takes.
SPRITE(sprWallpaper, {.width = 16, .height = 64, .frames = 3}, [](Picture& p, int variant) {
    constexpr Colour papers[] = {0xb87850, 0xa86468, 0x7c8c68};
    for (int y = 0; y < 64; y++)
        for (int x = 0; x < 16; x++) {
            // A distance of exactly 1, counted along rows and columns, marks the four pixels
            // around an empty middle at x 11. The pattern returns every 12 rows, with middles at
            // 6, 18, 30 and 42; the next would be at 54, where the panelling is.
            const bool sprig = std::abs(x - 11) + std::abs(y % 12 - 6) == 1;
            const Colour paper = mix(papers[variant], lamplight[2], sprig ? 0.35 : x < 6 ? 0.12 : 0);
            // Panelling fills the lowest 16 rows: a pale rail at 48, its shadow at 49, and a joint
            // at every eighth column.
            const Colour panel = y == 48 ? logs[2] : x % 8 == 0 || y == 49 ? logs[4] : logs[3];
            // The paper is darkest under the ceiling and clears in steps: 0.6 down to row 2, 0.4
            // to row 6, 0.25 to row 12, then 0.12. The tests run from the top, so their order
            // matters. A strip hung lower than the ceiling would bring this shadow down with it.
            p.set(x, y, y >= 48 ? panel : mix(paper, logs[4], y < 3 ? 0.6 : y < 7 ? 0.4 : y < 13 ? 0.25 : 0.12));
        }
});

// A sampler that snores, stockings to dry, preserves.
SPRITE(sprWallThings, standing(36, 22), [](Figure& f, int thing) {
    constexpr Ramp wool[] = {frosted(Ember), frosted(Bone), frosted(Mint, 0.4)};
    if (thing == 0) {
        f.stroke({{11, 6}, {18, 0}, {25, 6}}, logs[4]).dot({6, 6}, logs[4], 24, 16).dot({7, 7}, Wood[2], 22, 14);
        f.dot({9, 9}, Bone[2], 18, 10);
        for (double x : {11, 16, 21}) f.stroke({{x, 12}, {x + 3, 12}, {x, 15}, {x + 3, 15}}, Blood[3]);
    }
    // The choice of thing is part of the loop's condition, so for the others the body isn't
    // entered at all.
    for (int i = 0; thing == 1 && i < 3; i++) {
        // The middle stocking hangs 2 pixels lower than its neighbours, to follow the sag of the
        // line, which is drawn over their tops afterwards.
        const double x = 8 + 10 * i, top = 4 + i % 2 * 2;
        f.limb({{x, top + 2}, {x, top + 11}, {x + 3, top + 13}}, 2.3, wool[i]).dot({x - 3, top}, Bone[1], 6, 2);
    }
    if (thing == 1) f.line({{0, 1}, {18, 5}, {35, 1}}, logs[4]);
    for (int i = 0; thing == 2 && i < 3; i++) {
        const double x = 8 + 10 * i, half = 4 + i % 2;
        // The centre is moved up by half the jar's height, so tall and short jars alike stand on
        // the shelf at y 16.
        f.block({x, 16 - half}, {3.5, half}, wool[(i + 2) % 3], 4).dot({x - 3, 15 - 2 * half}, logs[4], 6, 2);
    }
    if (thing == 2)
        f.dot({1, 16}, Wood[2], 34, 2)
            .dot({1, 18}, logs[4], 34)
            .dot({5, 18}, logs[4], 2, 4)
            .dot({29, 18}, logs[4], 2, 4);
    f.outline(Colour{});
});

SPRITE(sprFurniture, standing(40, 46, 4), [](Figure& f, int piece) {
    // The room below repeats this list to choose a piece by name. The two must keep the same
    // order, or a bed would be hung where a stove is meant.
    enum { bed, stove, clock, table };
    if (piece == bed) {
        f.limb({3, 46}, {3, 24}, 1.6, Wood).limb({37, 46}, {37, 31}, 1.6, Wood).dot({3, 39}, Wood[2], 34, 4);
        f.ball({10, 34}, {6, 3}, Bone).block({24, 37}, {12, 4.5}, frosted(Sea), 5);
        for (double x = 15; x < 34; x += 6) f.dot({x, 34}, old_snow[1], 3, 3).dot({x + 3, 37}, old_snow[2], 3, 3);
    }
    if (piece == stove) {
        // The pipe starts at y -2, above the picture, so that it reaches the very top edge.
        f.limb({20, 26}, {20, -2}, 2.5, far(Steel))
            .limb({14, 40}, {12, 46}, 1.2, Steel[4])
            .limb({26, 40}, {28, 46}, 1.2, Steel[4]);
        f.block({20, 33}, {9, 9}, far(Steel), 3)
            .dot({10, 23}, Steel[4], 20, 2)
            .dot({15, 30}, Ember[1], 10, 8)
            .dot({17, 33}, Gold[1], 6, 5);
        // The bars go over the fire and the embers, which were painted as plain blocks.
        for (double x : {17, 20, 23}) f.dot({x, 30}, Steel[4], 1, 8);
    }
    if (piece == clock) {
        f.block({20, 30}, {5, 17}, Wood, 9)
            .block({20, 10}, 7, Wood, 3)
            .ball({20, 10}, 4.5, Cream)
            .stroke({{20, 7}, {20, 10}, {22, 10}}, logs[4]);
        f.dot({17, 20}, logs[4], 6, 18).dot({20, 20}, Gold[3], 1, 12).ball({20.5, 33}, 2, Gold);
    }
    if (piece == table) {
        f.dot({9, 34}, Wood[1], 2, 12)
            .dot({29, 34}, Wood[2], 2, 12)
            .dot({6, 32}, Bone[2], 28, 5)
            .dot({6, 35}, Ember[2], 28, 1);
        f.dot({14, 25}, Cream, 2, 7)
            .ball({15, 22}, {1.5, 2.5}, Gold[1])
            .block({25, 28}, {2.5, 4}, old_snow, 4)
            .ball({25, 24}, 2.5, Steel);
    }
    f.outline(Colour{});
});

// It rises behind the icy gutter on which he walks, and is too dim to be climbed.
SPRITE(sprGable, standing(92, 52, 2), [](Figure& f, int variant) {
    constexpr Ramp boards = frosted(far(logs), 0.12);
    f.flat({{6, 52}, {46, 6}, {86, 52}}, boards[2]);
    // The roof falls 46 over a half-width of 40, hence 1.15 a pixel. Starting from 8 and not from
    // the tip's 6 keeps the joints 2 pixels under the edge.
    for (double x = 14; x < 82; x += 6) f.stroke({{x, 8 + std::abs(x - 46) * 1.15}, {x, 52}}, boards[3]);
    // Variant 0 has a lit window, the other a dark one.
    f.ball({46, 30}, 7, boards[4]).ball({46, 30}, 5.5, variant ? far_wall : lamplight);
    f.dot({45, 24}, boards[4], 2, 12).dot({40, 29}, boards[4], 12, 2);
    for (double side : {1, -1}) {
        f.limb({46, 9}, {46 + 39 * side, 53}, 2, boards[4]);
        f.strand({{46, 5}, {46 + 13 * side, 17}, {46 + 25 * side, 34}, {46 + 41 * side, 50}}, 3.5, far(far_snow),
                 {.root = {46, 5}});
    }
    f.outline(Colour{});
});

SPRITE(sprChimneySmoke, standing(28, 44, 8), [](Figure& f, int pose) {
    for (int puff = 0; puff < 4; puff++) {
        // Age goes from 0 to 1 over the whole climb. In eight poses a puff covers a quarter of it
        // and arrives where the one ahead began: 7/32 in pose 7 is followed by 8/32 in pose 0.
        // Four puffs thus look like an endless column.
        const double age = (puff + pose / 8.0) / 4;
        f.ball({12 + 6 * age + 3 * wave(age, 0.8), 43 - 40 * age}, 0.6 + 4 * wave(age, 2), far(far_snow));
    }
    f.outline(Colour{});
});
MOVES(sprChimneySmoke, {.poses = 8, .pace = 9});

// Lit from below, where it comes from.
SPRITE(sprSpringWater, {.width = 144, .height = 30, .origin = {72, 0}}, [](Picture& p, int) {
    constexpr Colour warm[] = {0xe8fff0, 0xa0ecd8, 0x58bcc0, 0x388ca8, 0x2c6490};
    for (int y = 0; y < 30; y++)
        for (int x = 0; x < 144; x++) {
            // The distance from a point at the middle of the bottom edge, which is where the
            // palest colour belongs. It is about 0.02 just there and 1.15 in the upper left
            // corner. The wave added below keeps the bands from lying in smooth arcs.
            const double source = std::abs(x - 72) / 110.0 + (30 - y) / 60.0;
            p.set(x, y, brush::shade(warm, source + 0.06 * wave(x + y, 24), x, y));
        }
});

static void paper(RoomPlan& room, int left, int right, int top, int variant) {
    // Both ends are included: 155 to 163 hangs nine strips. A strip is 16 pixels wide and 64 high,
    // so it fills one column and four rows from top downwards.
    for (int column = left; column <= right; column++) hang(room, sprWallpaper, column, top, variant);
}

static void windows(RoomPlan& room, double row, std::initializer_list<double> columns) {
    // Remainders of 3 from 0 to 4 give 0, 1, 2, 0, 1, so dark windows are rarer than lit or
    // curtained ones. The place decides the draw, and a window that is moved may look different.
    for (double column : columns)
        on_the_wall(room, sprCottageWindow, column, row, among(5, whole(column), whole(row), 2) % 3);
}

static const Land Village = frost_land("the village", night_look, {&log_stuff, &floorboard_stuff})
                                .behind<VillageSky, UpperVillage, LowerVillage, SoftSnow>();

ROOM(roomFrostLevel_6, Village) {
    about(plan).residents = 6;
    plan.map(R"(
                             22                                                           7777
                             22                                                           7777
                             22                                                           7777  2
                             22                                                           7777  2         22                                                                                      2
            /777777777777777777                                                           7777  2775555555555555555557                                                                  /7777777772777\.
           /7777777777777777777                                                           7777    77777777           7       c       2           2                                     /777777777777777\.
          /77777777777777777777    5555      c             2                              7777                       77777  55555  L5555555555555555          2                       /77777777777777777\.
          777777777777777777777     77    L55555   5555555555                             7777                       7       777   L  77777777777    --  5555555555555                7777777777777777777
            7    7777777      7     77    L 777     77777777    --                        7777      y                7       777   L  77777777777         77777777777 --                7 77777777    7             ~        P
            7                 7     77    L 777     77777777                              777788888555555555555888-  7       777   L  77777777777         77777777777                   7             7        /##################
                                    77    L 777     77777777   L######                                               7       777   L  77777777777         7            77                                     /###################
   D                z           ##  88    L 777                L#########         ######                             7             L           8          7 CS   *   * 77            #         x             /####################
############8888855555555588888###  88    L 777                L#########         ######         22    pc B          7             L           8         ##################555555555####885555555588888###########################
####################################8855555577755555555555555555########################88888888888888888888888888888755555555555555555555555558         #########################################################################
)")
        .like(frost_level)
        .place<objTwo_jump_4>(3468, 140)
        .place<objgenoblock>(0, -100);  // the crate's saw runs out
    // The same order as in sprFurniture, as these names are handed over as its variants.
    enum { bed, stove, clock, table };
    keep_in_view(plan);
    // The hidden room takes three calls that belong together: the cover over columns 155 to 163,
    // paper on the same columns from row 8, and the bed at 159.5, in their middle.
    conceal(plan, {155, 10, 163, 11}, '7');
    paper(plan, 155, 163, 8, 2);
    hang(plan, sprFurniture, 159.5, 12, bed);
    nothing_behind(plan, {152, 8, 153, 11});
    nothing_behind(plan, {165, 8, 166, 11});
    nothing_behind(plan, {43, 7, 43, 12});
    nothing_behind(plan, {47, 7, 47, 12});
    paper(plan, 185, 197, 8, 0);
    paper(plan, 94, 116, 5, 1);
    paper(plan, 13, 29, 8, 2);
    wall_behind(plan, {90, 10, 116, 12}, '2');
    wall_behind(plan, {94, 2, 95, 5}, '2');
    wall_behind(plan, {114, 9, 116, 9}, '2');
    landmark(plan, sprNightcapTower, 78, 12.2);
    // The first entry, spelt out as a tuple, gives the whole list its type, and the bare braces
    // follow it. The row is an int here, so a fractional one would lose its fraction.
    for (auto [column, row, piece] : {std::tuple{189.6, 12, bed},
                                      {186.5, 12, clock},
                                      {195., 12, table},
                                      {98.6, 9, bed},
                                      {103.5, 9, table},
                                      {108.6, 9, bed},
                                      {111.5, 9, clock},
                                      {95., 9, stove},
                                      {18.5, 12, bed},
                                      {28., 12, stove},
                                      {15., 12, table}})
        hang(plan, sprFurniture, column, row, piece);
    // Here the rows are doubles, which lets things hang a little higher or lower than a whole
    // tile.
    for (auto [column, row, thing] : {std::tuple{189.6, 10.1, 0},
                                      {194., 10., 2},
                                      {103.5, 7., 2},
                                      {98.6, 7.1, 0},
                                      {107.5, 7., 1},
                                      {114.5, 7.2, 2},
                                      {15.5, 10., 2},
                                      {19., 10.1, 0},
                                      {25.7, 10., 1}})
        hang(plan, sprWallThings, column, row, thing);
    for (Point chimney : {Point{194.5, 3}, {133.5, 5}, {145.5, 5}, {59.5, 6}})
        hang(plan, sprChimneySmoke, chimney.x, chimney.y);
    // The column also picks the lit or the dark window: 112 leaves 1 when divided by 3 and is
    // dark.
    for (Point foot :
         {Point{45.5, 7}, {55.5, 7}, {102.5, 4}, {112, 4}, {126.5, 6}, {136.8, 6}, {142.2, 6}, {156.6, 7}, {162.4, 7}})
        landmark(plan, sprGable, foot.x, foot.y, whole(foot.x) % 3 == 1);
    windows(plan, 6.9, {189, 193, 19, 23});
    windows(plan, 9.8, {156, 159.5, 163});
    windows(plan, 9.5, {136, 139.5, 143, 126.5});
    windows(plan, 10.5, {54, 58, 45.5});
    windows(plan, 7.5, {91.5});
    windows(plan, 3.5, {91.5});
    lamps(plan, winter_lights, 170, 3);
    // The square's rink has been too warm this year. Somebody sits in it.
    plan.place<objLiquidHotSpring>(73 * tile_size, 11 * tile_size + 4).stretched(9, 1.75);
    hang(plan, sprSpringWater, 77.5, 11.2);
    // The chimneys' smoke serves as steam, at three places within the width of the water.
    for (double column : {74.3, 77.4, 80.2}) hang(plan, sprChimneySmoke, column, 11.4);
    for (double column : {72, 82}) lamps(plan, winter_lights, column, 1);
    for (double column : {72, 77}) hang(plan, winter_lights.string, column, 8.4);  // they meet on the tower
    // The list begins at the right, where he comes in. Entries inside the houses and alleys carry
    // a row as well, since roofs lie over those floors in the same columns.
    decorate(plan, {{sprFir, 224},
                    {sprSnowSignpost, 210, 0, 0, true},
                    {sprYoungFir, 203},
                    {sprSnowLantern, 201},
                    {sprSnowman, 177},
                    {sprWoodpile, 100, 0, 10},
                    {sprSledge, 110, 1, 10},
                    {sprWoodpile, 95, 1, 10},
                    {sprFir, 86, 1},
                    {sprSnowman, 74, 2},
                    {sprSnowLantern, 67},
                    {sprSledge, 61.5, 1, 11},
                    {sprSnowLantern, 49, 0, 11},
                    {sprWoodpile, 40, 0, 11},
                    {sprSnowLantern, 121.5, 0, 11},
                    {sprWoodpile, 139.5, 1, 11},
                    {sprSnowFence, 9.2},
                    {sprFir, 1, 2},
                    {sprSnowLantern, 6}});
}
