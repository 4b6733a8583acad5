// Breakfast in the candy floss orchard. What the machine spins and nobody buys drifts off, and bears him: over the dip,
// over the pit, and round the machine itself up the birthday cake, from which he comes down to the door.
#include <tuple>

#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "state/room_names.h"
#include "worlds/sweets/decor.h"
#include "worlds/sweets/land.h"

// Builds the orchard room in three stages: tile textures, the sprites painted for it, then the
// plan that places them. The weave functions fill a grain pixel by pixel with light values, and
// each Stuff ties such a weave to its colours and edges before Orchard gathers the three. The plan
// draws solid ground as text, while the scenery is laid over it by separate column and row
// numbers. Nothing links the two, so moving a plate, the machine or the cake in the map means
// moving its stems, clearings, landmarks and blocks as well.
class objEnemyActivation_PP_2;
class objSemiSolidBlock;
class objpinklocation_norm;

namespace {

// The ramps written out as numbers (china, batter, maple) run from lightest to darkest. The
// sugared ones are derived from shared ramps, so a change to Sea, Gold or Steel shows here too.
constexpr Ramp china{0xfff4f4, 0xf4dce8, 0xd8b4d4, 0xac88b8}, cobalt = sugared(Sea, 0.3), gilt = sugared(Gold, 0.15);
constexpr Ramp silver = sugared(Steel, 0.3), batter{0xffe8bc, 0xf4c898, 0xdca084, 0xb47878};
constexpr Ramp maple{0xe89c70, 0xc87460, 0xac5c5c, 0x8c4858};

// White, with a blue border of dots.
void weave_china(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // The pattern repeats every 16 rows: row 7 is one solid line, rows 10 and 11 carry
            // dots two pixels wide with gaps of two, and rows 13 to 15 are dimmed as the lower
            // edge. Low light picks the blue end of the soil ramp, which is why painted parts get
            // 30.
            const int down = y & 15;
            const bool painted = down == 7 || ((down == 10 || down == 11) && x % 4 < 2);
            grain.light(x, y, painted ? 30 : down > 12 ? 150 : 230);
        }
}
constexpr Stuff china_stuff{.weave = weave_china,
                            .bright = 10,
                            .fade = 4,
                            .darkest = 20,
                            .rounding = 5,
                            .rough = 0,
                            .overhang = 1,
                            .built = true,
                            .soil = Ramp{0xf8f8ff, 0xc8d4f0, 0x88a0d8, 0x4870bc},
                            .lip = Ramp{0xffffff, 0xfff08a, 0xe8b32c, 0xc8d4f0}};

void weave_sugar_lumps(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // Each lump is a 16 by 16 cell. Its last row and column form the dark joint, and the
            // two pixels before them are shaded, so light seems to fall from the upper left. The
            // random grain is added to the faces alone, which keeps the joints an even 40.
            const bool edge = (x & 15) == 15 || (y & 15) == 15, shaded = (x & 15) > 12 || (y & 15) > 12;
            grain.light(x, y, edge ? 40 : (shaded ? 110 : 190) + 14 * among(5, x, y, 8));
        }
}
constexpr Stuff sugar_lump_stuff{.weave = weave_sugar_lumps,
                                 .bright = 10,
                                 .fade = 4,
                                 .darkest = 20,
                                 .rounding = 2,
                                 .rough = 0,
                                 .overhang = 0,
                                 .built = true,
                                 .soil = Ramp{0xffffff, 0xe4dcf0, 0xb8acd0, 0x8478a8},
                                 .lip = Ramp{0xffffff, 0xffffff, 0xf4f0fc, 0xe4dcf0}};

// Between the layers of a cake.
void weave_cream(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // The jam is three rows thick and swings by at most two rows either way: rows 6 to 8
            // where run is 0, 8 to 10 where it is 2, 4 to 6 where it is -2. It therefore stays
            // clear of the dimmer rows 0, 1, 14 and 15 at the layer's edges.
            const int down = y & 15, run = whole(2 * wave(x, 16));
            const bool jam = down > 5 + run && down < 9 + run;
            grain.light(x, y, jam ? 60 : down < 2 || down > 13 ? 130 : 220);
        }
}
constexpr Stuff cream_stuff{.weave = weave_cream,
                            .bright = 6,
                            .fade = 0,
                            .darkest = 20,
                            .rounding = 2,
                            .rough = 0,
                            .built = true,
                            .soil = Ramp{0xfff8f0, 0xffdce0, 0xf08cb0, 0xb8507c}};

// The order of the stuffs counts. In the map below, 7 is the china of the plates, 8 the sugar
// lumps and 9 the cream between the cake's layers. The stuffs are passed by address and live as
// long as the program does.
const Land Orchard = sweets_land(roomLevel_5_fixed, {&china_stuff, &sugar_lump_stuff, &cream_stuff});

// Twelve spokes go in first, turned by 8 degrees so that none stands quite upright or level. The
// rim of 36 short chords then covers their outer ends, and the hub covers the point where they
// meet.
void draw_cart_wheel(Figure& f, Point hub, double size) {
    for (int spoke = 0; spoke < 12; spoke++) f.limb(hub, hub + polar(size, spoke * 30 + 8), 0.8, gilt);
    f.part([&] {
        for (double way = 0; way < 360; way += 10)
            f.limb(hub + polar(size, way), hub + polar(size, way + 10), 2, china);
    });
    f.ball(hub, size * 0.22, flavours[3]);
}

// Up to its rim at y 0, and full of threads.
void draw_spinning_bowl(Figure& f) {
    // Painted from back to front: the dark opening, the threads, the cone of floss with its
    // windings, and only then the front wall, which hides the foot of the cone. The wall's upper
    // edge dips to 8 in the middle because the opening is an ellipse 8 deep; change one and the
    // other must follow.
    f.ball({0, 0}, {54, 8}, Ramp(silver[4]));
    for (double turn : {46, 36, 24}) f.ring({0, 1}, {turn, turn / 7}, Pink[turn == 36 ? 1 : 2], 0, 180);
    f.strand({{0, 6}, {-5, -8}, {4, -20}, {-2, -36}}, {5, 15}, sugared(Pink), {.lined = false});
    for (double up : {2, 9, 16, 23}) f.line({{-8 - up / 3, -up}, {0, 2 - up}, {8 + up / 3, -4 - up}}, china[1]);
    f.part([&] {
        f.form({{-54, 0, cusp}, {0, 8}, {54, 0, cusp}, {47, 19}, {30, 28, cusp}, {-30, 28, cusp}, {-47, 19}}, silver);
        f.line({{-44, 9}, {-39, 18}, {-28, 23}}, White, 2);
    });
    f.strand({{-54, 0}, {-32, 6}, {0, 8}, {32, 6}, {54, 0}}, 1.8, gilt);
}

}

// Nobody has switched it off.
SPRITE(sprFlossMachine, standing(210, 186, 1), [](Figure& f, int) {
    f.strand({{150, 134}, {174, 130}, {186, 116}, {200, 114}}, 2, gilt).limb({196, 114}, {206, 114}, 3.2, flavours[3]);
    f.strand({{146, 162}, {150, 178}, {158, 184}}, 2.2, far(gilt));
    f.part([&] {
        f.block({104, 144}, {54, 22}, cobalt, 9);
        for (double x = 56; x < 152; x += 18)
            f.patch({{x, 120, cusp}, {x + 8, 120, cusp}, {x + 8, 168, cusp}, {x, 168, cusp}}, china);
    });
    f.part([&] {
        for (double x = 55; x < 156; x += 12.2) f.ball({x, 125}, {6.2, 7}, flavours[3]);
    });
    f.limb({46, 121}, {162, 121}, 2.5, gilt).limb({50, 165}, {158, 165}, 2, gilt);
    f.part([&] { f.ball({134, 147}, 11, gilt).ball({134, 147}, 8.5, Ramp(Cream)); });
    f.ring({134, 147}, 6.5, Blood[2], -40, 50).line({{134, 147}, {140, 150}}, china[4], 2);  // far into the red
    draw_cart_wheel(f, {78, 162}, 22);
    // The bowl is drawn around its own rim, so this puts the rim at y 92. Being 28 deep, it ends
    // at 120, just on the gilt bar at 121. The clouds of floss come after it and hang in front of
    // whatever they overlap.
    f.group({.at = {104, 92}}, [&] { draw_spinning_bowl(f); });
    draw_floss(f, {68, 46}, {36, 22}, sugared(Sea, 0.4), 1);
    draw_floss(f, {142, 44}, {38, 23}, sugared(Lilac, 0.4), 2);
    draw_floss(f, {102, 36}, {44, 31}, Pink);
    draw_floss(f, {22, 34}, {15, 10}, sugared(Sea, 0.4), 3);
    draw_floss(f, {190, 24}, {15, 10}, Pink, 4);
    f.outline(Colour{});
});

// Stood on edge, to cool.
SPRITE(sprDoughnut, standing(44, 40), [](Figure& f, int variant) {
    const Ramp& glaze = flavours[variant];
    const Point middle{22, 21};
    Figure::Curve runs;
    // Fourteen points alternate between 18 and 15 from the middle, which gives the glaze its
    // uneven edge. Dividing by 14.0 keeps the fraction of the angle, about 25.7 degrees a step.
    for (int i = 0; i < 14; i++) runs.push_back(middle + polar(i % 2 ? 15 : 18, i * 360 / 14.0) - Point{1, 1});
    f.ball(middle, {21, 19}, batter).patch(runs, glaze).ring(middle, {14, 13}, White, 110, 160);
    // Eleven sprinkles at steps of 33 degrees go round once, the last at 330, on three radii: 11,
    // 12.5 and 14. Odd ones are cream and lie flat, two by one; even ones are red and stand
    // upright, one by two.
    for (int i = 0; i < 11; i++)
        f.dot(middle + polar(11 + i % 3 * 1.5, i * 33), i % 2 ? Cream : Blood[2], 1 + i % 2, 2 - i % 2);
    // The second ball is smaller and sits one pixel up and to the left. Of the first, that leaves
    // 2.5 pixels showing on the right and only 0.5 on the left, which reads as the inner wall of
    // the hole.
    f.ball(middle, {8.5, 8}, far(batter)).ball(middle - Point{1, 1}, {7, 6.5}, Colour{}).outline(Colour{});
});

// Somebody has said "when", and was not heard.
SPRITE(sprPancakes, standing(96, 100, 1), [](Figure& f, int) {
    constexpr int pancakes = 9;
    // Pancakes are 11 thick but only 8.2 apart, so stacking them from the bottom up lets each
    // cover the top of the one below. The ninth lies at 89 - 8 * 8.2 = 23.4, and the butter ten
    // above that. A tenth would push the butter to the sprite's upper edge.
    auto place = [](double nth) { return Point{48 + 7 * wave(nth, 11), 89 - nth * 8.2}; };
    f.form({{1, 91, cusp}, {95, 91, cusp}, {76, 100}, {20, 100}}, china, {.puff = 0.5});
    for (int i = 0; i < pancakes; i++)
        f.group({.at = place(i), .tilt = 4 * wave(i, 5)}, [&] {
            f.part([&] {
                f.block({0, 0}, {33.0 + among(4, i, 0, 1), 5.5}, batter, 3.2)
                    .line({{-29, 1}, {0, 2}, {27, 1}}, batter[1], 2);
            });
        });
    const Point top = place(pancakes - 1);
    f.part([&] {
        f.ball(top - Point{0, 3}, {27, 5}, maple);
        // The second number is how far the syrup has run down the side. At 40 the longest run
        // crosses almost five pancakes.
        for (auto [x, run] : {Point{-19, 22}, {-7, 9}, {7, 40}, {19, 16}})
            f.limb(top + Point{x, 0}, top + Point{x, run}, {3.6, 2}, maple).ball(top + Point{x, run}, 3, maple);
    });
    f.group({.at = top - Point{1, 10}, .tilt = -8}, [&] { f.part([&] { f.block({0, 0}, {10, 5}, flavours[2], 6); }); });
    f.outline(Colour{});
});

SPRITE(sprTeaspoon, standing(24, 60, 1), [](Figure& f, int) {
    f.limb({10, 60}, {13, 22}, {2.4, 1.4}, silver)
        .ball({14, 13}, {8, 12}, silver)
        .ball({15, 14}, {5, 8.5}, Ramp(silver[3]));
    f.ring({14, 14}, {4, 7}, silver[1], 270, 360).outline(Colour{});
});

// The origin is the middle of the top edge, so a stem is placed by the plate it carries and
// reaches down from there.
SPRITE(sprPlateStem, {.width = 30, .height = 130, .origin = {15, 0}}, [](Figure& f, int) {
    f.limb({15, 130}, {15, 4}, 2.5, far(gilt)).flat({{1, 0}, {29, 0}, {18, 12}, {12, 12}}, gilt[3]);
    for (double y : {16, 50, 84})
        f.ball({15, y}, {5, 2}, far(gilt)).ball({15, y + 8}, 6, far(china)).ball({15, y + 16}, {5, 2}, far(gilt));
    f.outline(Colour{});
});

// What nobody buys drifts off: from afar it shows where the machine stands.
SPRITE(sprFlossWisp, {.width = 64, .height = 36, .origin = {32, 18}, .frames = 3}, [](Figure& f, int variant) {
    // A higher variant is a smaller wisp: full size, then 0.72, then 0.44.
    const double size = 1.0 - variant * 0.28;
    draw_floss(f, {32, 18}, {28 * size, 14 * size}, variant == 1 ? sugared(Lilac, 0.4) : Pink, variant);
    f.outline(Colour{});
});
MOVES(sprFlossWisp, {.billows = 1.5});

static void blow_the_floss_away(RoomPlan& room) {
    // Listed from the machine leftwards to the start, with the wisps mostly shrinking on the way
    // so that the trail seems to thin out. The last number is the sprite's variant, so 2 is the
    // smallest. The first entry spells out the tuple type for the others, whose columns and rows
    // must therefore be fractions and whose sizes whole numbers.
    for (auto [column, row, size] : {std::tuple{94.0, 1.7, 0},
                                     {88.5, 1.2, 0},
                                     {82.0, 2.0, 0},
                                     {76.5, 1.1, 0},
                                     {63.0, 1.6, 0},
                                     {57.5, 2.5, 1},
                                     {51.5, 1.4, 1},
                                     {44.0, 2.3, 1},
                                     {36.5, 1.3, 2},
                                     {28.0, 2.2, 1},
                                     {19.0, 1.4, 2},
                                     {10.0, 2.4, 2}})
        landmark(room, sprFlossWisp, column, row, size);
}

ROOM(roomLevel_5_fixed, Orchard) {
    about(plan).residents = 6;
    plan.entry([] {
            global.pinksprite = true;
            global.pinkparadiselocationdisplay = true;
        })
        .map(R"(
                                                                        *
                                                                  5555555555      7    7   o  7                   55555555
                                                                     5555555     77777777777777  c      c    5555555555555555
                                                                     5555555c                                  55555555555555
                                    ############                     9999999                                   99999999999999      u  5
                                      ##########                     55555557777 o                             555555555555555555555555                                         D   S
                               c      ##########                     55555557777777777                         555555555555555555555555                7  o  7 c     #################
                          c           ####                                                                     999999999999999999999999            c   7777777       #################
  P                          ==    8u #### C S   *     c                               c                       55555555555555555555555555555######                 ==#################
#########################    o    ##################8     88   ####                                        ^  p55555555555555555555555555555######                   #################
####################################################8     88   #######################################################################################################################
####################################################8     88   #######################################################################################################################
)")
        .like(sweets_level)
        .place<objEnemyActivation_PP_2>(0, 0)
        .place<objpinklocation_norm>(0, 0);
    keep_in_view(plan);
    conceal(plan, {42, 9, 47, 10});
    // These rows agree with the drawing when its top line is counted as row 2: the plates on its
    // third line are row 4, and the space under them is cleared from row 5 down.
    nothing_behind(plan, {36, 7, 37, 10});
    nothing_behind(plan, {65, 4, 68, 11});
    nothing_behind(plan, {76, 5, 110, 11});  // the plates stand on stems
    for (double column : {83.0, 91.0}) landmark(plan, sprPlateStem, column, 4.9);
    landmark(plan, sprFlossMachine, 102, 12.1);
    // Six blocks, columns 99 to 104, lie centred on the machine at 102. Their x is worked out from
    // columns but the 98 is already in pixels, so it does not follow when the machine's row is
    // changed.
    for (int column = 99; column < 105; column++)  // its bowl catches whoever misses the clouds
        plan.place<objSemiSolidBlock>(column * tile_size, 98);
    nothing_behind(plan, {151, 9, 164, 11});
    landmark(plan, sprPlateStem, 154.5, 9.9);
    landmark(plan, sprPancakes, 171, 8.1);
    blow_the_floss_away(plan);
    decorate(plan, {{sprFlossTree, 1.5},           {sprLollipop, 6, 1},
                    {sprFlossTree, 9.5, 1},        {sprGumdrops, 12},
                    {sprDoughnut, 16.5},           {sprFlossTree, 20, 2},
                    {sprLollipop, 26, 2},          {sprTeaspoon, 39.5},
                    {sprFlossTree, 42, 2},         {sprFlossTree, 45.5, 1},
                    {sprBirthdayCandle, 70},       {sprBirthdayCandle, 74, 2},
                    {sprCupcake, 78, 0, 10},       {sprGumdrops, 82, 1, 10},
                    {sprBirthdayCandle, 112},      {sprBirthdayCandle, 115, 2},
                    {sprBirthdayCandle, 117.5, 1}, {sprBirthdayCandle, 120, 2},
                    {sprBirthdayCandle, 123.3, 1}, {sprCupcake, 127, 1},
                    {sprBirthdayCandle, 137, 1},   {sprDoughnut, 143, 1},
                    {sprGumdrops, 149, 2},         {sprSoftIce, 161, 2},
                    {sprCupcake, 166, 1},          {sprFlossTree, 179.5, 2}});
}
