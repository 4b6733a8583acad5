// The tea garden. Over each pond lead lily pads and through each an arch; the last one has been poured where there
// was nothing to hold it, and has not noticed. He weaves through it, and sinks out of it into the tea room.
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "state/room_names.h"
#include "worlds/sweets/decor.h"
#include "worlds/sweets/land.h"
#include "worlds/sweets/syrup.h"

// Lays out a garden of ponds with tiled pavilions, a pouring teapot and a room at the far end. The
// weave and china_stuff clothe the blocks on the map, and blossom and teacup are shared by the
// larger drawings. The room first puts down the map, then fills the ponds, then adds pads, arches
// and ornaments at columns and rows measured from that map. A pavilion, the arch under it and the
// crystals within the arch are placed separately, so they must be moved together.
class objEnemyActivation_PP_3;
class objTeaDesk;

namespace {
constexpr Ramp china{0xfcf8fc, 0xe4e0f4, 0xbcb8e0, 0x9490c4}, cobalt{0x9cb0e8, 0x7c8cd4, 0x6470bc, 0x54589c};
constexpr Ramp gilt{0xfff0b0, 0xf0cc80, 0xd0a068, 0xa87860}, syrup{0xffb8d0, 0xf47cac, 0xd85498, 0xa83c80};
constexpr Ramp cocoa{0xb88478, 0x946068, 0x784c60, 0x603c58};

// Tiles with a blue flower each, and a quarter of one in every corner.
void weave_china(Grain& grain) {
    for (int y = 0; y < Grain::size; y++)
        for (int x = 0; x < Grain::size; x++) {
            // Both are distances from the middle of a 16 pixel tile, from 0 to 8. The value 8
            // occurs just in the first column or row, which is why it can serve as the joint.
            const double across = std::abs(x % 16 - 8), down = std::abs(y % 16 - 8);
            // By taking the larger and the smaller distance, one formula draws four petals, each
            // centred 3 pixels from the middle. At x = 8, y = 11 the distances are 0 and 3, so
            // petal is 0 and the spot is blue.
            const double petal = std::hypot(std::max(across, down) - 3, std::min(across, down) * 1.2);
            // A sum above 13 is reached close to the corners: 7 + 7 at x = 1, y = 1 is painted, 6
            // + 6 at x = 2, y = 2 is not. Four tiles that meet put their quarters together into
            // one flower.
            const bool painted = petal < 1.9 || across + down > 13, joint = across == 8 || down == 8;
            grain.lump(x, y, 1, 1, painted ? 96 : joint ? 160 : 250);
        }
}
const Stuff china_stuff{.weave = weave_china,
                        .bright = 0,
                        .fade = 0,
                        .darkest = 0,
                        .fringe = {"0122210001222100", "0122210001222100", "0122210001222100", "0122210001222100"},
                        .rounding = 6,
                        .rough = 0,
                        .overhang = 3,
                        .built = true,
                        .tallest_hollow = 3,
                        .soil = Ramp{0xece8f4, 0xc4c4e4, 0x8498d4, 0x4c5ca0},
                        .lip = Sea};

// Five petals at 72 degrees close the circle. The size is the distance of a petal from the middle,
// so the whole flower reaches about 1.6 times as far.
void blossom(Figure& f, Point at, double size) {
    for (int petal = 0; petal < 5; petal++) f.ball(at + polar(size, 18 + petal * 72), size * 0.62, cobalt[2]);
    f.ball(at, size * 0.45, gilt[2]);
}

// From the middle of its saucer.
void teacup(Figure& f, const Ramp& band) {
    f.form({{-33, -6, cusp}, {33, -6, cusp}, {16, 0}, {-16, 0}}, china, {.puff = 0.5})
        .line({{-32, -6}, {32, -6}}, gilt[2]);
    // The handle starts and ends inside the outline of the cup. It is drawn before the cup, which
    // then hides both ends.
    f.strand({{20, -26}, {32, -26}, {30, -16}, {16, -11}}, 2, gilt);
    f.part([&] {
        f.form({{-24, -32, cusp}, {24, -32, cusp}, {19, -14}, {9, -5, cusp}, {-9, -5, cusp}, {-19, -14}}, china);
        // The band is given wider than the cup, 26 against 24 to each side, and counts on the part
        // around it to be trimmed to the cup's edge.
        f.patch({{-26, -28, cusp}, {26, -28, cusp}, {26, -23, cusp}, {-26, -23, cusp}}, band);
        blossom(f, {-3, -15}, 3);
    });
    f.limb({-24, -32}, {24, -32}, 1, gilt);
}
}

SPECKS(SoapyAir, {.colour = white, .shape = Drifting::ring, .count = 10, .speed = {0.05, -0.2}, .wanders = 9});
static const Land TeaGarden = sweets_land(roomLevel5_5_fixed, {&china_stuff}).behind<SoapyAir>();

// Nobody holds it. By the tip of its spout.
SPRITE(sprTeapot, {.width = 168, .height = 118, .origin = {9, 78}}, [](Figure& f, int) {
    f.group({.at = {90, 64}, .tilt = 34}, [&] {
        // Handle, spout and foot come before the body, which covers the places where they join it.
        f.strand({{34, -20}, {54, -25}, {65, -7}, {56, 14}, {36, 20}}, {5, 3.5}, china);
        f.line({{44, -26}, {55, -27}, {66, -12}}, gilt[2], 2);
        f.strand({{-34, 12}, {-54, 4}, {-61, -20}, {-75, -33}}, {12, 4}, china).ball({-75, -33}, {3, 5}, gilt);
        f.form({{-24, 30, cusp}, {24, 30, cusp}, {29, 41, cusp}, {-29, 41, cusp}}, cobalt, {.puff = 0.5});
        f.part([&] {
            f.form({{-24, -32, cusp}, {24, -32, cusp}, {44, -12}, {44, 14}, {24, 35}, {-24, 35}, {-44, 14}, {-44, -12}},
                   china);
            f.patch({{-50, -34, cusp}, {50, -34, cusp}, {50, -24, cusp}, {0, -19}, {-50, -24, cusp}}, cobalt);
            f.patch({{-50, 22, cusp}, {0, 27}, {50, 22, cusp}, {50, 40, cusp}, {-50, 40, cusp}}, cobalt);
            f.line({{-36, -20}, {0, -17}, {36, -20}}, gilt[2]).line({{-39, 21}, {0, 25}, {39, 21}}, gilt[2]);
            f.line({{-38, 6}, {-22, -2}, {-4, 8}, {16, 0}, {38, 8}}, cobalt[2], 2);
            for (auto [x, y] : {Point{-15, -6}, {-14, 10}, {13, 9}, {14, -7}, {33, -1}})
                f.ball({x, y}, {3.5, 1.8}, cobalt[1]);
            blossom(f, {-1, 3}, 7);
            blossom(f, {-27, 2}, 4.5);
            blossom(f, {26, 6}, 4);
        });
        // The lid has a group of its own inside the tilted one, so its angle is added to that of
        // the pot: 34 less 9 leaves it at 25 degrees, slightly ajar.
        f.group({.at = {2, -34}, .tilt = -9}, [&] {
            f.form({{-26, 0, cusp}, {-14, -11}, {14, -11}, {26, 0, cusp}}, china).limb({-26, 0}, {26, 0}, 1.6, gilt);
            f.part([&] { f.ball({0, -16}, 5, gilt); });
        });
    });
    f.outline(Colour{});
});

// A rope of syrup, by its upper end.
SPRITE(sprPouring, {.width = 14, .height = 96, .origin = {8, 0}, .frames = 4}, [](Figure& f, int pose) {
    for (double y = 0; y < 96; y++) {
        // The bulges are 24 rows apart and sink by 6 with each pose, so four poses bring them
        // round. The middle starts at 9 and is at 7.5 by the third row, then settles towards 6,
        // which bends the rope as it leaves the spout.
        const double half = 3 + 0.7 * wave(y - pose * 6, 24), middle = 6 + 3 / (1 + y / 3);
        f.dot({middle - half, y}, syrup[2], whole(2 * half)).dot({middle + half - 2, y}, syrup[3], 2);
        // The gleam covers 9 of every 24 rows and travels with the bulges. Adding 24 keeps the
        // remainder from going negative at the later poses.
        if ((whole(y) + 24 - pose * 6) % 24 < 9) f.dot({middle - half + 1, y}, syrup[1]);
    }
    f.outline(Colour{});
});
MOVES(sprPouring, {.poses = 4, .pace = 7});

// The washing-up.
SPRITE(sprCupTower, standing(96, 140, 2), [](Figure& f, int variant) {
    const Ramp bands[] = {cobalt, syrup, gilt};
    // Variant 0 has four cups and variant 1 has three, starting with the next colour and leaning
    // the other way.
    for (int cup = 0; cup < 4 - variant; cup++) {
        const double lean = (cup + variant) % 2 ? 1 : -1;
        // Each cup stands 32 above the last, about its own height, and leans further to alternate
        // sides. In variant 0 the cup numbered 3 is 7.5 to the right and tilted by 12, while the
        // lowest stands upright in the middle.
        f.group({.at = {48 + lean * cup * 2.5, 140.0 - cup * 32}, .tilt = lean * cup * 4, .mirrored = lean > 0},
                [&] { teacup(f, bands[(cup + variant) % 3]); });
    }
    f.outline(Colour{});
});

// What the pavilions stand on, under the syrup: as wide as seven tiles.
SPRITE(sprSunkenArch, standing(112, 52, 1), [](Figure& f, int) {
    constexpr Ramp steeped{0xd8a4cc, 0xbc88bc, 0x9c68a8, 0x7c5094};
    f.dot({1, 0}, steeped[2], 110, 52).dot({104, 0}, steeped[3], 7, 52).dot({1, 0}, steeped[4], 110, 7);
    f.ball({56, 52}, {48, 46}, steeped[1]);
    // The joints are drawn as spokes from the middle of the arch, at every 10 degrees. The smaller
    // balls on the next line hide their inner part, so that they remain just across the ring of
    // stones.
    for (double way = 10; way < 180; way += 10) f.line({{56, 52}, Point{56, 53} + polar(46, way)}, steeped[3]);
    // The opening is filled with the outline colour. It is not cut out, so nothing behind the arch
    // shows through it.
    f.ball({56, 52}, {42, 40}, steeped[4]).ball({56, 53}, {41, 39}, Colour{}).outline(Colour{});
});

// A round window with a paper blind.
SPRITE(sprMoonWindow, {.width = 30, .height = 30, .origin = {15, 15}}, [](Figure& f, int) {
    f.ball({15, 15}, 14, cobalt[4]).ball({15, 15}, 12, gilt[3]).ball({16, 16}, 10.5, gilt[1]);
    // Two bars each way, crossing within the paper. They are cut to 22 pixels so that they end
    // inside the frame.
    for (double bar : {10, 19}) f.dot({bar, 4}, cobalt[4], 1, 22).dot({4, bar}, cobalt[4], 22, 1);
    f.ring({15, 15}, 14, cobalt[1], 70, 200).outline(Colour{});
});

// Tea is laid for guests who are a good deal larger.
SPRITE(sprTeaDresser, standing(100, 70, 1), [](Figure& f, int) {
    constexpr Ramp dim{0xa8acd4, 0x9094c4, 0x747cb0, 0x5c649c};
    // The plates stand 31 apart around x = 50, and the legs and cups below are mirrored about that
    // same line by side. A change of width has to shift them together.
    for (double x : {19, 50, 81}) {
        f.part([&] { f.ball({x, 16}, 14, dim[2]).ball({x, 16}, 9.5, dim[3]).ring({x, 16}, 13, gilt[3]); });
        blossom(f, {x, 16}, 3.5);
    }
    f.part([&] { f.block({50, 31}, {49, 2}, cocoa, 9); });
    for (double side : {-1, 1}) {
        f.strand({{50 + 40 * side, 34}, {50 + 45 * side, 44}, {50 + 40 * side, 62}, {50 + 44 * side, 70}}, {3.5, 1.8},
                 far(cocoa));
        // At 0.55 the cup is about 18 high, which fits it under the shelf. The left one is
        // mirrored, so both handles point outwards.
        f.group({.at = {50 + 18 * side, 70}, .scale = 0.55, .mirrored = side < 0}, [&] { teacup(f, syrup); });
    }
    f.outline(Colour{});
});

// Biscuit sticks, dipped in chocolate.
SPRITE(sprBulrushes, standing(26, 46), [](Figure& f, int variant) {
    for (int i = 0; i < 4; i++) {
        // The feet are 2 apart and the tips 6, so the sticks fan out. The tips differ in height
        // from 3 to 19, depending on the stick and the variant.
        const Point foot{10.0 + 2 * i, 46}, tip{4.0 + 6 * i, 3.0 + 4 * among(5, i, variant, 3)};
        f.line({foot, {tip.x * 0.7 + 4, 34}, {i * 8.0 + 1, 27}}, mix(Mint[2], Pink[2], 0.25), 2);
        f.limb(foot, tip, 0.7, gilt[3])
            .limb({std::lerp(tip.x, foot.x, 0.3), tip.y + 12}, tip, 1.9, i == variant ? syrup : cocoa);
    }
    f.outline(Colour{});
});
MOVES(sprBulrushes, {.leans = 2});

// Tea bags, for lanterns.
SPRITE(sprTeaBag, {.width = 14, .height = 30, .origin = {7, 0}, .frames = 3}, [](Figure& f, int variant) {
    // Each variant lengthens the string by 4. Variant 2 puts the lower edge of the bag at 28 in a
    // picture 30 high, so a fourth length would not fit.
    const double top = 5 + variant * 4;
    f.line({{7, 0}, {7, top}}, china[3]);
    f.flat({{5, top}, {10, top}, {13, top + 4}, {13, top + 15}, {2, top + 15}, {2, top + 4}}, china[3]);
    f.block({7.5, top + 10}, 4, cocoa[1], 3).dot({6, top + 2}, china[4], 3).dot({12, top + 4}, china[4], 1, 11);
    f.outline(Colour{});
});
MOVES(sprTeaBag, {.swings = 2});

// Poured from that place down into a pond.
static void teapot(RoomPlan& room, double column, double row) {
    landmark(room, sprPouring, column, row);
    landmark(room, sprTeapot, column, row);
}

ROOM(roomLevel5_5_fixed, TeaGarden) {
    about(plan).dresses_to_swim = true;
    about(plan).residents = 14;
    plan.map(R"(
                                                                                                                                                   7777777          7777777       77
                                                                                                                                                     777              777         77
                                            7    o   7                                                                                               777              777         77
                                            7777777777                                 7   o  7                            7      u   7              777              777         77
                       7    o   o   7             b             7   u 7                77777777                            777777777777              777              777         77
                       77777777777777                           7777777                77777777                            777777777777              777              777         77
                          77777777 b                            7777777                77777777                 7          777777777777      77      777      77      777         77777777777777777777777777777
  P                       77777777         7    m   u 7         7777777                77777777        7  m     7              7777          77      777      77      777         77   b                     77
############              77777777       ################       7777777                77777777      ###########7                            77               77                  77                         77
############              77777777       ################       7777777                77777777      ###########7                            77               77                  77                         77
############                             ################                                                  #####7                            77      777      77      777                                    77
############                             ################                     7       7                    #####7                            77      777      77      777                                    77
############                             ################                     7       7             ** * SC#####7      ^          o          77  ^   777   ^  77  ^   777           7      m    7       D    77
################################################################################################################77777777777777777777777777777777777777777777777777777777777777777777777777777777777777777777777
)")
        .like(sweets_level)
        .place<objEnemyActivation_PP_3>(0, 0)
        .place<objTeaDesk>(90, 119);
    keep_in_view(plan);
    // The corners are left, top, right and bottom, all included. Columns 12 to 40 fill the gap
    // between the first two stretches of ground exactly.
    pond(plan, {12, 8, 40, 12});
    pond(plan, {57, 8, 100, 12});
    // This one ends at row 9 while the floor is at row 13, so it hangs with open air beneath it.
    // The ponds before it reach down to row 12 and rest on the floor.
    pond(plan, {116, 4, 177, 9});
    // Three rows under the hanging pond and the space over it are kept open, so it can be seen
    // that nothing carries it.
    nothing_behind(plan, {113, 0, 177, 12});
    // The pads form steps. From the first bank they rise through rows 7, 6 and 4 to reach the top
    // of the first pavilion, so moving one changes whether the next can be reached.
    for (auto [column, row] : {std::pair{13, 7},
                               {16, 6},
                               {20, 4},
                               {39, 5},
                               {58, 6},
                               {61, 4},
                               {74, 7},
                               {79, 7},
                               {84, 5},
                               {97, 5},
                               {118, 3},
                               {137, 3}})
        lily_pad(plan, column, row);
    // This run and the one from 88 to 93 lie in the openings of the arches at 67.5 and 91.
    crystals(plan, 66, 68, 12);
    crystals(plan, 75, 77, 12);
    crystals(plan, 79, 81, 12);
    crystals(plan, 88, 93, 12);
    // The niche lies in the bank beyond the second pond, whose last column is 100. It is entered
    // from under the surface.
    conceal(plan, {101, 10, 106, 12});
    teapot(plan, 72.5, 4.9);
    // The arches stand on the floor at row 13 and are 52 pixels high, so their tops reach 4 pixels
    // into row 9, the lowest row of the pavilions. No gap opens between the two.
    for (double column : {30.0, 67.5, 91.0}) hang(plan, sprSunkenArch, column, 13);
    for (Point at : {Point{28, 6.9},
                     {32, 6.9},
                     {67.5, 6.8},
                     {89, 6.2},
                     {93, 6.2},
                     {150.5, 2.5},
                     {150.5, 6},
                     {167.5, 2.5},
                     {167.5, 6},
                     {129, 6}})
        on_the_wall(plan, sprMoonWindow, at.x, at.y);
    hang(plan, sprTeaDresser, 186, 13);
    // The wall of the tea room starts at column 178, right after the last column that was kept
    // open above. Were the areas to overlap, the two calls would contradict each other.
    wall_behind(plan, {178, 7, 204, 12}, '7');
    landmark(plan, sprCupTower, 8, 8, 1);
    landmark(plan, sprCupTower, 187, 5.9, 1);
    for (auto [column, row] : {Point{24.5, 6}, {45, 4}, {48, 4}, {53, 4}, {181, 7}, {191, 7}, {196, 7}})
        hang(plan, sprTeaBag, column, row - 0.2, whole(column) % 3);
    decorate(plan, {{sprBulrushes, 11},
                    {sprBulrushes, 42, 1},
                    {sprBulrushes, 56, 2},
                    {sprBulrushes, 102, 1},
                    {sprBulrushes, 23.5, 2, 9},
                    {sprBulrushes, 38},
                    {sprBulrushes, 60.5, 1},
                    {sprBulrushes, 96, 2},
                    {sprFlossTree, 107, 1},
                    {sprCupcake, 194},
                    {sprBulrushes, 203, 1, 10}});
}
