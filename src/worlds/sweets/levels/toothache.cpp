// What all that sugar leads to. The way is down: through three hollow teeth, from crown to root. Wherever there is room
// to land, somebody has had the same idea, and mostly it is a mushruption.
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "state/room_names.h"
#include "worlds/sweets/decor.h"
#include "worlds/sweets/land.h"
#include "worlds/sweets/macaroons.h"

// Builds one room: two textures for its ground, the teeth and scenery drawn for it, and the map
// they are set in. The map decides where one can stand, with T for plain blocks, and the pictures
// are hung over those blocks afterwards by column and row. Only matching numbers tie the two
// together, so a tooth moved in the map has to be moved in its hang call too. Within a drawing the
// order of calls matters, as later shapes cover earlier ones.
class objEnemyActivation_PP;
class objSolidBlock;

namespace {
constexpr Ramp ivory{0xe8ecc0, 0xc8d0a0, 0x9cac88, 0x748870}, rot{0x68684c, 0x505444, 0x3c443c, 0x2c3434};
constexpr Ramp gum{0xb8889c, 0x946c88, 0x745874, 0x54485c}, tin{0xc8e0d0, 0x9cbcb0, 0x74948c, 0x54706c};
constexpr Ramp lime{0xe4f498, 0xb8dc6c, 0x84b458, 0x588850}, gauze{0xf0f4dc, 0xd4e0c4, 0xa8bca8, 0x80988c};

void weave_gums(Grain& grain) {
    for (int y = 0; y < Grain::size; y++)
        for (int x = 0; x < Grain::size; x++) {
            // A broad swell, roughened by a finer one at 0.3 of its weight. Where the sum passes
            // through zero, within 0.07 either way, the grain drops to 50 and leaves thin veins.
            // Elsewhere it starts at about 144 and rises with the distance from zero: 0.5 gives
            // 170.
            const double flesh = swell(x, y, 32, 16, 4) + 0.3 * swell(x, y, 8, 8, 5);
            grain.lump(x, y, 1, 1, std::abs(flesh) < 0.07 ? 50 : whole(140 + 60 * std::abs(flesh)));
        }
}
const Stuff gums_stuff{.weave = weave_gums,
                       .bright = 16,
                       .fade = 9,
                       .darkest = 60,
                       .fringe = {"0027720003300000", "0330000288820020", "2000550000027720", "0002882000440000"},
                       .roots = {"0002420000000000", Stuff::none, "0000000000002520", Stuff::none},
                       .roots_of_lip = true,
                       .rounding = 7,
                       .rough = 1,
                       .tallest_hollow = 3,
                       .soil = Ramp{0xc07890, 0x94547c, 0x683c64, 0x402c48},
                       .lip = Ramp{0xecfc90, 0xb8e058, 0x78b044, 0x487c44}};

// White at the crown, and worse the further down one looks.
void weave_enamel(Grain& grain) {
    for (int y = 0; y < Grain::size; y++)
        for (int x = 0; x < Grain::size; x++) {
            // Shifts the height at which one band gives way to the next, so that the borders are
            // ragged. At y 100 a wave of 0 gives 190, while a wave of -20 makes 80 of it and gives
            // the 250 of the crown.
            const double wavy = 14 * swell(x, y, 16, 64, 7) + 8 * swell(x, y, 4, 32, 8);
            const bool cracked = std::abs(swell(x, y, 64, 64, 9)) < 0.012;
            grain.lump(x, y, 1, 1, cracked || y + wavy > 196 ? 70 : y + wavy > 136 ? 130 : y + wavy > 88 ? 190 : 250);
        }
}
const Stuff enamel_stuff{.weave = weave_enamel,
                         .bright = 0,
                         .fade = 0,
                         .darkest = 0,
                         .rounding = 7,
                         .rough = 0,
                         .overhang = 1,
                         .tallest_hollow = 7,
                         .soil = Ramp{0xfffce8, 0xf0e4b8, 0xd4bc74, 0xa08448},
                         .lip = Ramp{0xfffff0, 0xfcf4d4, 0xdcd0a4, 0xac9c74}};
}

SPECKS(SourRain, {.colour = 0xd8f080, .shape = Drifting::flake, .count = 22, .speed = {-0.3, 2.2}, .wanders = 0});
SPECKS(Flies, {.colour = Ink, .shape = Drifting::flake, .count = 6, .wanders = 26, .opacity = 1});
static const Land Toothache =
    sweets_land(roomLevel7_5_fixed, {&gums_stuff, &enamel_stuff}).letter<objSolidBlock>('T').behind<SourRain, Flies>();

// ---- Teeth to stand on: T in the map, and a picture by its upper left corner

// A crown on a neck, with a stain that creeps up from the gums.
static void crown(Figure& f, double wide, Figure::Curve edge, int seed) {
    constexpr Ramp enamel{0xfffce8, 0xece4b8, 0xc4b884, 0x908458}, tartar{0xe0cc80, 0xc8ac60, 0xa08448, 0x745c3c};
    // The neck is drawn in by a tenth of the width on each side, but by 5 pixels at most: 1.6 for
    // a tooth of 16, 5 for one of 128.
    const double waist = std::min(5.0, wide / 10);
    // The caller gives only the top edge, from left to right. Going on down the right side, along
    // the foot at 112 and up the left closes the shape; a top given from right to left would make
    // it cross itself.
    edge.insert(edge.end(), {{wide, 14},
                             {wide - 0.5, 36},
                             {wide - waist, 64},
                             {wide - waist, 112, cusp},
                             {waist, 112, cusp},
                             {waist, 64},
                             {0.5, 36},
                             {0, 14}});
    f.form(edge, enamel, {.puff = 0.6});
    // Each stain is 23 pixels wide at the foot and the next begins 11 further on, so they overlap
    // into one band with a jagged top. The seed goes into the height of each peak.
    for (double x = 0; x < wide; x += 11)
        f.patch({{x - 9, 114}, {x + 2, 42.0 + among(16, whole(x), seed, 1)}, {x + 14, 114}}, tartar);
    f.line({{4, 34}, {3.5, 16}, {6, 7}}, White, 2);
}

static void filling(Figure& f, Point at) {
    f.patch({{at.x - 11, at.y, cusp},
             {at.x + 12, at.y, cusp},
             {at.x + 8, at.y + 11},
             {at.x, at.y + 9},
             {at.x - 7, at.y + 14}},
            far(Steel));
    f.line({{at.x - 7, at.y + 4}, {at.x - 5, at.y + 9}}, White);
}

// Makes a drawing for SPRITE out of a width and one of the functions below. The lambda keeps
// copies of both, since it runs after tooth has returned. The shift by 1 matches the origin in
// tooth_shape, so that the tooth and not its margin lines up with the map.
static auto tooth(double wide, void (*draw)(Figure&, double wide, int variant)) {
    return [=](Figure& f, int variant) { f.group({.at = {1, 1}}, [&] { draw(f, wide, variant); }); };
}
// With tiles of 16 pixels, 2 of them make 34 with the margins, and the 112 pixels of a tooth are 7
// rows of the map.
static constexpr Sprite::Shape tooth_shape(int tiles) {
    return {.width = tiles * tile_size + 2, .height = 114, .origin = {1, 1}, .frames = 2};
}

static void incisor(Figure& f, double wide, int variant) {
    crown(f, wide, {{1, 4}, {5, 0, cusp}, {wide - 5, 0, cusp}, {wide - 1, 4}}, variant);
    f.fold({{wide * 0.4, 2}, {wide * 0.42, 16}}, 1).fold({{wide * 0.68, 2}, {wide * 0.66, 12}}, 1);
}

// filled is the frame number: it seeds the stains, and frame 1 gets a filling as well. The groove
// between the cusps is 16 deep, one tile, which is why the top row of such a tooth in the map has
// T only at its two ends.
static void molar(Figure& f, double wide, int filled) {
    crown(f, wide,
          {{2, 3},
           {8, 0},
           {15, 3},
           {18, 13},
           {24, 16, cusp},
           {wide - 24, 16, cusp},
           {wide - 18, 13},
           {wide - 15, 3},
           {wide - 8, 0},
           {wide - 2, 3}},
          filled);
    f.fold({{wide * 0.33, 17}, {wide * 0.35, 30}, {wide * 0.32, 44}}, 3)
        .fold({{wide * 0.67, 17}, {wide * 0.65, 40}}, 3);
    f.fold({{wide / 2, 38}, {wide / 2 + 2, 60}, {wide / 2, 100}}, 5);
    if (filled) filling(f, {wide / 2, 16});
}

// The back wall comes first, in two shades of rot, and the crown goes over its lower part. The
// crown's edge dips to 32, two tiles; the rot runs on to 52 behind it, so that no gap opens
// between them. The variant is not used, so both frames look the same.
static void hollow_molar(Figure& f, double wide, int) {
    f.flat({{12, 8},
            {30, 14},
            {42, 6},
            {60, 17},
            {84, 9},
            {104, 18},
            {124, 7},
            {wide - 12, 10},
            {wide - 12, 52},
            {12, 52}},
           rot[2]);
    f.flat({{12, 22}, {44, 18}, {62, 28}, {86, 20}, {106, 29}, {wide - 12, 19}, {wide - 12, 52}, {12, 52}}, rot[3]);
    f.part([&] {
        crown(f, wide,
              {{2, 3},
               {8, 0},
               {15, 3},
               {16, 14},
               {17, 26},
               {24, 32, cusp},
               {wide - 24, 32, cusp},
               {wide - 17, 26},
               {wide - 16, 14},
               {wide - 15, 3},
               {wide - 8, 0},
               {wide - 2, 3}},
              2);
        f.patch({{15, 14},
                 {11, 28},
                 {22, 40},
                 {50, 37},
                 {76, 43},
                 {108, 37},
                 {wide - 20, 41},
                 {wide - 11, 26},
                 {wide - 15, 14}},
                Wood);
    });
}

// The tiles of the shape and the width of the drawing are given apart and have to agree at 16
// pixels a tile, as 6 and 96 do, or the tooth would not fit its frame.
SPRITE(sprCanine, tooth_shape(1), tooth(16, incisor));
SPRITE(sprIncisor, tooth_shape(2), tooth(32, incisor));
SPRITE(sprMolar, tooth_shape(8), tooth(128, molar));
SPRITE(sprPremolar, tooth_shape(6), tooth(96, molar));
SPRITE(sprHollowMolar, tooth_shape(10), tooth(160, hollow_molar));

// By its lower left corner.
SPRITE(sprUpperIncisor, {.width = 34, .height = 114, .origin = {1, 113}, .frames = 2}, [](Figure& f, int variant) {
    // Turned about (33, 113), a point (x, y) of the tooth lands on (33 - x, 113 - y): the biting
    // edge at 0 comes to 113, where the origin is, and the foot at 112 comes to 1.
    f.group({.at = {33, 113}, .tilt = 180}, [&] { incisor(f, 32, variant); });
});

// ---- What stands behind them

// The far side of the jaw, four tiles of it.
SPRITE(sprBackTeeth, {.width = 64, .height = 26, .frames = 3}, [](Figure& f, int variant) {
    constexpr Ramp dim{0x98887c, 0x80706c, 0x68585c, 0x544450};
    // Frame 0 has all four teeth, since i + 1 is never 0. Frame 1 lacks the second and frame 2 the
    // fourth.
    for (int i = 0; i < 4; i++)
        if (i + 1 != 2 * variant) f.block({8.0 + 16 * i, 4}, {7.5, 15.0 + among(6, i, variant, 1)}, dim, 4);
    f.outline(Colour{});
});
SPRITE(sprUvula, {.width = 40, .height = 42, .origin = {20, 2}}, [](Figure& f, int) {
    f.form({{1, 0, cusp}, {39, 0, cusp}, {26, 9}, {24, 20}, {29, 33}, {20, 41}, {11, 33}, {16, 20}, {14, 9}}, gum);
    f.line({{16, 28}, {15, 33}}, gauze[2], 2).outline(Colour{});
});
MOVES(sprUvula, {.swings = 3});

// With its jaw tied up.
SPRITE(sprBadTooth, {.width = 176, .height = 228, .origin = {88, 220}}, [](Figure& f, int) {
    f.part([&] {
        f.form({{88, 46},
                {116, 32},
                {146, 42},
                {154, 80},
                {140, 124},
                {134, 170},
                {120, 204, cusp},
                {104, 170},
                {88, 146},
                {72, 170},
                {56, 204, cusp},
                {42, 170},
                {36, 124},
                {22, 80},
                {30, 42},
                {60, 32}},
               ivory, {.puff = 0.7});
        f.fold({{64, 44}, {86, 56}, {110, 44}}, 3).line({{33, 74}, {35, 54}, {46, 42}}, gauze[1], 4);
        f.patch({{104, 62}, {122, 50}, {144, 56}, {150, 80}, {140, 104}, {120, 110}, {102, 96}, {106, 80}}, far(lime));
        f.patch({{110, 66}, {124, 57}, {140, 62}, {144, 80}, {136, 98}, {121, 103}, {108, 93}, {112, 80}}, rot[2]);
        f.patch({{114, 68}, {126, 61}, {139, 66}, {139, 82}, {128, 92}, {116, 86}}, rot[4]);
        f.line({{110, 96}, {103, 108, cusp}, {108, 116, cusp}, {99, 132}}, rot[1], 2);
        f.line({{122, 56}, {119, 47, cusp}, {124, 42, cusp}, {121, 34}}, rot[1], 2);
    });
    f.ball({127, 86}, {7, 5}, Ramp{0xe8a8c0, 0xc880a8, 0xa06490, 0x785078});  // the sweet that did it
    f.flat({{121, 86}, {114, 81}, {114, 91}}, gum[1]).flat({{133, 86}, {140, 80}, {139, 91}}, gum[1]);
    f.strand({{124, 102}, {124, 118}, {123, 134}}, {4, 2}, lime).ball({123, 137}, {3, 4}, lime);
    // Comes after the drip of lime, so that the lower end of the drip disappears behind the
    // bandage.
    f.form({{60, 32, cusp},
            {80, 42, cusp},
            {52, 70},
            {44, 104},
            {62, 128},
            {100, 134},
            {139, 120, cusp},
            {136, 140, cusp},
            {98, 152},
            {50, 144},
            {26, 108},
            {32, 62}},
           gauze, {.puff = 0.4});
    f.fold({{62, 42}, {42, 66}, {35, 104}}, 1.5).fold({{48, 130}, {76, 142}, {116, 138}}, 1.5);
    for (Point spot : {Point{49, 52}, {36, 84}, {40, 118}, {66, 140}, {96, 144}, {124, 134}}) f.ball(spot, 2.5, gum[1]);
    f.eye({66, 86}, {8, 6},
          {.skin = ivory, .iris = rot, .look = {0.9, 0}, .lid = 0.35, .slant = -18, .brow = ivory[4]});
    f.eye({91, 84}, {7, 5}, {.skin = ivory, .lid = 1, .slant = 18, .brow = ivory[4]});
    f.line({{66, 114}, {72, 109}, {78, 113}, {84, 108}, {91, 113}}, rot[1], 2);
    f.form({{72, 34, cusp}, {50, 26}, {40, 8, cusp}, {64, 13}}, gauze)
        .form({{76, 34, cusp}, {84, 12}, {106, 3, cusp}, {98, 26}}, gauze);
    f.part([&] { f.ball({75, 35}, {9, 7}, gauze); });
    // Comes after the tooth, so that its roots, which end at 204, are sunk in a gum whose top lies
    // between 172 and 188.
    f.form({{0, 228, cusp},
            {12, 188},
            {42, 176},
            {62, 186},
            {88, 172},
            {114, 186},
            {136, 177},
            {164, 186},
            {176, 228, cusp}},
           gum, {.puff = 0.5});
    f.outline(Colour{});
});

// The dentist is on his way: mirror, probe, drill. By their upper ends.
SPRITE(sprDentistsTool, {.width = 48, .height = 108, .origin = {20, 0}, .frames = 3}, [](Figure& f, int variant) {
    // Begins 8 pixels above the picture, so that the handle is cut off at the top edge and seems
    // to come from further up.
    f.part([&] { f.limb({20, -8}, {20, 46}, variant == 2 ? 7 : 4.5, tin); });
    for (double grip = 14; grip < 42; grip += 4) f.line({{17, grip}, {23, grip + 1}}, tin[4]);
    if (variant == 0) {
        f.strand({{20, 48}, {20, 66}, {26, 78}}, 1.8, tin).part([&] { f.ball({29, 89}, {15, 14}, tin); });
        f.ball({29, 89}, {12, 11}, lime[1]).line({{21, 91}, {30, 81}}, White, 3).line({{27, 95}, {35, 86}}, White);
    } else if (variant == 1) {
        f.strand({{20, 48}, {20, 70}, {30, 80}, {31, 94}, {20, 100}, {10, 94}}, {2.4, 0.5}, tin);
    } else {
        f.strand({{20, 48}, {20, 62}, {24, 74}}, {5, 3.5}, tin).part([&] { f.block({25, 78}, {8, 7}, tin, 3); });
        f.limb({25, 86}, {25, 106}, {2.6, 0.5}, tin);
        for (double turn = 88; turn < 102; turn += 3) f.line({{23, turn + 1}, {26, turn}}, tin[4]);
    }
    f.outline(Colour{});
});
MOVES(sprDentistsTool, {.swings = 2});

// A wedge of lime, a lollipop that has grown fur, a toothbrush that came too late.
SPRITE(sprLeftovers, standing(32, 44), [](Figure& f, int variant) {
    if (variant == 0) {
        // All three discs have their centre on the bottom edge, so only the upper halves show and
        // make a half slice.
        f.ball({16, 44}, 15, far(lime), 0).ball({16, 44}, 12.5, gauze[1], 0).ball({16, 44}, 11, lime[2], 0);
        for (double way = 0; way <= 180; way += 45) f.line({{16, 43}, Point{16, 43} + polar(11, way)}, gauze[1]);
    } else if (variant == 1) {
        f.strand({{11, 44}, {11, 24}, {16, 14}, {22, 18}}, 1, gauze).ball({23, 24}, {7, 8}, gum);
        for (int tuft = 0; tuft < 6; tuft++) f.ball(Point{23, 24} + polar(6, tuft * 37 - 30), 2.4, tin);
    } else {
        f.limb({13, 44}, {16, 4}, {2.6, 2}, gum);
        for (int tuft = 0; tuft < 5; tuft++)
            f.line({{18, 5 + tuft * 2.5}, {27, 1 + tuft * 4.5}}, gauze[1 + tuft % 2], 2);
    }
    f.outline(Colour{});
});

ROOM(roomLevel7_5_fixed, Toothache) {
    about(plan).residents = 9;
    // The three hollow teeth are open in row 4, at columns 51 to 53, 68 to 76 and 112 to 114. The
    // right walls of the first two stop after row 8, so the way out of them is at the bottom
    // right.
    plan.map(R"(
                                                      7777                      7777                         7777777777777
                                                       TT                        TT                                    777
                                                       TT                        TT                                    777
                                     88888     m       TT                       lTT          888        l           888777
                                     88888888888888   888        888         888888          8888888888888888888   8888777
   P                                 88                88        88              88      ====888888                 888777
777777777   TT    T    T    T        88                88        88     m        88          888888                 888777
777777777   TT    T    TTTTTT        88        o       88        8888888888      88      ====888888     m           888777
777777777   TT    T    TTTTTT        88   888888888888888        88          888888          888888   88888888888888888777
777777777   TT    T    TTTTTT        88                          88                  ====    888888                 888777
777777777   TT    T    TTTTTT        88                         ^88      o                   8                      888777
777777777   TT    T    TTTTTT        88                  T      T888888888888888888T  ==    T8S*C* *          D     888777
777777777   TT    T    TTTTTT        8888888888 f 8888888TTTTTTTT888888888888888888T    f   T88888888888888888888888888777
777777777   77    7    777777        88888888888888888888TTTTTTTT888888888888888888TTTTTTTTTT88888888888888888888888888777
)")
        .like(sweets_level)
        .place<objEnemyActivation_PP>(0, 0);
    keep_in_view(plan);
    // The column is just 4 tiles from the premolar, which ends where column 29 begins, and 4 from
    // the wall at column 37. That is the least it needs, so neither can move closer.
    stale_macaroon(plan, 33, 7);
    // The thick wall in columns 93 to 98 ends with row 9, and under it only column 93 is solid.
    // Showing the rest as 8 makes the chamber look like more of the wall.
    conceal(plan, {94, 10, 98, 11}, '8');
    // The bounds include the last column and row: 39 to 54 is the inside between the walls at 37
    // and 38 and those at 55 and 56.
    for (const Tiles& pulp : {Tiles{39, 5, 54, 12}, {67, 5, 80, 10}, {99, 5, 115, 11}}) wall_behind(plan, pulp, '7');
    hang(plan, sprIncisor, 12, 6);
    hang(plan, sprCanine, 18, 6);
    hang(plan, sprPremolar, 23, 6);
    hang(plan, sprMolar, 57, 11);
    hang(plan, sprHollowMolar, 83, 11);
    // Placed by the lower left corner, so row 4 is the one below their blocks, which fill rows 1
    // to 3. The rest of the 112 pixels goes up out of the room.
    hang(plan, sprUpperIncisor, 55, 4);
    hang(plan, sprUpperIncisor, 81, 4, 1);
    hang(plan, sprBackTeeth, 111, 1);
    hang(plan, sprUvula, 116.5, 1);
    landmark(plan, sprBadTooth, 20, 13.9);
    // Point serves as a plain pair here, x for the column and y for the frame: 34 and 88 get the
    // probe, 61.5 the mirror and 72.5 the drill.
    for (auto [column, tool] : {Point{34, 1}, {61.5, 0}, {72.5, 2}, {88, 1}})
        landmark(plan, sprDentistsTool, column, 0, tool);
    decorate(plan,
             {{sprLeftovers, 6, 1}, {sprLeftovers, 71, 2, 9}, {sprLeftovers, 112.5, 2, 9}, {sprLeftovers, 104, 1, 9}});
}
