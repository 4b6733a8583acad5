// Three lakes of quicksand, and the statue of the first bather. Whoever stands still sinks; at the third lake that
// is the only way on.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/secrets.h"
#include "state/about_room.h"
#include "worlds/dunes/baggage.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"
#include "worlds/dunes/quicksand.h"

namespace {
// stone runs from light to dark, and the sprites index a ramp from 1 to 4, with stone[4] for
// cracks and other dark lines. bronze is worked out from Mint, so changing that shared colour also
// changes the goggles, the snorkel and the sand on the tablets.
constexpr Ramp stone{0xe4d8bc, 0xbcb0a4, 0x94848c, 0x6c5c74}, bronze = bleached(Mint, 0.4);

const Stuff bath_tiles{.weave =
                           [](Grain& grain) {
                               lay_bricks(grain, {8, 8, 8, 150, 30, 60, 24});
                           },
                       .bright = 10,
                       .fade = 6,
                       .darkest = 30,
                       .rounding = 2,
                       .rough = 0,
                       .overhang = 1,
                       .built = true,
                       .soil = Ramp{0xb8e8dc, 0x74c0c0, 0x4890a4, 0x30587c},
                       .lip = Bone};
const Land Lakes = dunes_land("the lakes", dunes_look, {&sandstone_stuff, &bath_tiles});
}

// The Bather, in cap and goggles. He is in it up to the lip, and breathes through his snorkel.
SPRITE(sprBatherHead, standing(140, 136, 1), [](Figure& f, int) {
    // Points in the group are measured from (66, 122), with y growing downwards. Before the tilt,
    // the chin at y 26 comes to 148, below the sprite's 136 rows, so the lower face is cut off by
    // the edge and looks sunk.
    f.group({.at = {66, 122}, .tilt = 7}, [&] {
        for (double side : {-1, 1})
            f.form({{side * 40, -56}, {side * 53, -58}, {side * 53, -38}, {side * 42, -26}}, far(stone));
        f.part([&] {
            f.form(
                {{0, -110}, {34, -97}, {46, -60}, {43, -10}, {28, 26}, {-28, 26}, {-43, -10}, {-46, -60}, {-34, -97}},
                stone);
            f.fold({{-17, -22}, {-24, -10}, {-23, 4}}).fold({{17, -22}, {24, -10}, {23, 4}});
            f.line({{-34, -34, cusp}, {-30, -26, cusp}, {-35, -18, cusp}, {-31, -8}}, stone[4]);
        });
        f.part([&] {
            f.form({{0, -113}, {36, -100}, {48, -66, cusp}, {0, -78}, {-48, -66, cusp}, {-36, -100}}, stone);
            for (double x : {-26, -9, 9, 26}) f.fold({{x * 0.4, -110}, {x, -96}, {x * 1.25, -77}});
        });
        f.strand({{-48, -54}, {0, -55}, {48, -54}}, 3, far(bronze));
        f.form({{-4, -52}, {4, -52}, {8, -34}, {14, -24}, {0, -18}, {-14, -24}, {-8, -34}}, stone, {.root = {0, -52}});
        for (double side : {-1, 1}) {
            f.part([&] {
                // The rim is what the smaller block leaves of the larger one: 17 - 13 = 4 at the
                // sides, 13 - 9.5 = 3.5 above and below.
                f.block({side * 20, -52}, {17, 13}, bronze, 2.6).block({side * 20, -52}, {13, 9.5}, stone[2], 2.6);
            });
            // The slant takes its sign from the side, so the eyes mirror each other, but the look
            // does not, so both turn the same way.
            f.eye({side * 20, -51}, {9, 5.5},
                  {.skin = stone, .iris = far(stone), .look = {0.4, 0.3}, .lid = 0.5, .slant = side * 8});
        }
        f.form({{-17, -2, cusp}, {-6, -10}, {0, -8, cusp}, {6, -10}, {17, -2, cusp}, {0, 5}}, stone);
        f.line({{-16, -2}, {0, -3}, {16, -2}}, stone[4]);
        f.strand({{10, -2}, {40, 4}, {60, -14}, {62, -60}, {66, -100}}, 4.5, bronze);
        f.part([&] { f.block({66, -100}, {6.5, 4}, bronze); });
    });
    f.outline(Colour{});
});

// He has kept his ice cream dry for three thousand years.
SPRITE(sprBatherArm, standing(70, 156, 1), [](Figure& f, int) {
    f.form({{22, 92}, {46, 92}, {46, 112}, {56, 158, cusp}, {16, 158, cusp}, {24, 114}}, stone)
        .fold({{38, 112}, {39, 132}, {44, 150}});
    f.part([&] { f.block({35, 112}, {14, 4}, bronze, 4); });
    // The hand is drawn in three layers: this palm, then the cone over it, then the fingers and
    // thumb over the cone. In another order he would not be holding it.
    f.form({{16, 72}, {36, 64}, {54, 74}, {52, 96}, {34, 104}, {18, 94}}, far(stone));
    f.part([&] {
        f.form({{17, 40, cusp}, {53, 40, cusp}, {35, 104, cusp}}, far(stone), {.puff = 0.6});
        for (double y = 44; y < 70; y += 8)
            for (double side : {-1, 1}) {
                // Half the cone's width at a given height, shrinking to 0 at its point, y 104. The
                // line that starts at y 44 is 60 * 0.27 = 16.2 from the middle and ends 16 lower
                // on the other side, 11.9 from it; the two sides together make the lattice.
                auto edge = [&](double at) { return (104 - at) * 0.27 * side; };
                f.line({{35 + edge(y), y}, {35 - edge(y + 16), y + 16}}, stone[4]);
            }
    });
    f.part([&] { f.ball({36, 16}, {14, 13}, stone); });
    f.form({{35, 18}, {52, 25}, {56, 41}, {48, 44}, {45, 53}, {39, 44}, {28, 46}, {14, 42}, {18, 25}}, bronze);
    for (double y : {94, 86, 78, 70}) f.strand({{54, y + 1}, {44, y - 1}, {28 + (y - 70) / 4, y + 1}}, 4.2, stone);
    f.strand({{20, 94}, {15, 78}, {23, 62}}, {6, 4.2}, stone, {.root = {20, 94}}).outline(Colour{});
});

// The other end of him, seen from the soles.
SPRITE(sprBatherFoot, standing(84, 116, 2), [](Figure& f, int other) {
    f.group({.at = {42, 120}, .tilt = -7, .mirrored = other == 0}, [&] {
        // Counting down leaves the big toe, number 0, on top, and the sole drawn afterwards hides
        // the roots. The tips fall away with the square of the number: toe 1 ends at y -99.9, toe
        // 4 at -83.4.
        for (int toe = 4; toe >= 0; toe--) {
            const Point tip{toe ? -9.0 + toe * 8.6 : -14, -101 + toe * toe * 1.1};
            f.strand({{tip.x * 0.85, tip.y + 18}, tip}, toe ? 5.4 - toe * 0.35 : 9, stone);
        }
        f.part([&] {
            f.form({{-22, -84},
                    {0, -88},
                    {26, -72},
                    {25, -46},
                    {19, -14},
                    {14, 10},
                    {-14, 10},
                    {-15, -16},
                    {-11, -42},
                    {-23, -62}},
                   stone, {.puff = 0.7});
            f.fold({{-19, -58}, {-4, -56}, {2, -72}})
                .fold({{-8, -48}, {-1, -38}, {-8, -24}})
                .fold({{4, -52}, {13, -50}, {21, -54}});
        });
        if (other)
            f.part([&] { f.limb({2, -24}, {15, -33}, 3.4, bronze).dot({6, -31}, bronze[1], 5, 5); });  // a plaster
    });
    f.outline(Colour{});
});

// Two broken to a point, and one going under head and all: nothing that looks like a step.
SPRITE(sprSunkenColumn, standing(40, 76), [](Figure& f, int variant) {
    // Variants 0, 1 and 2 stand 68, 51 and 34 high. The last also leans the other way, by 16
    // degrees.
    const double high = 68 - 17 * variant;
    f.group({.at = {20, 79}, .tilt = variant == 2 ? 16.0 : -4.0 * variant}, [&] {
        f.form({{-6, -high, cusp}, {0, -high - 5, cusp}, {6, -high + 3, cusp}, {8, 2, cusp}, {-8, 2, cusp}}, stone);
        for (double x : {-3, 1, 4}) f.line({{x, 5 - high}, {x * 1.2, 0}}, stone[3]);
        // This leaves only the group's lambda, so the outline below is still drawn for the two
        // broken columns.
        if (variant < 2) return;
        f.part([&] {
            f.block({0, -high - 4}, {11, 3}, stone).ball({-9, -high}, 3.5, stone).ball({9, -high}, 3.5, stone);
        });
    });
    f.outline(Colour{});
});

// Cut into the baths' wall: a diver, and where he goes.
SPRITE(sprDiverRelief, standing(24, 50, 1), [](Figure& f, int) {
    f.block({12, 25}, {11, 24}, far(stone), 9).block({12, 25}, {9, 22}, stone[4], 9);
    // He dives head first: the legs start at y 6, the head is at 25 and the hands reach 31, just
    // above the first wave at 34.
    f.limb({{9, 6}, {12, 14}, {15, 6}}, 1.2, stone).limb({12, 14}, {12, 20}, 2.2, stone).ball({12, 25}, 2.4, stone);
    for (double side : {-1, 1}) f.limb({{12 + 2 * side, 20}, {12 + 5 * side, 25}, {12 + side, 31}}, 0.9, stone);
    for (double y : {34, 39}) f.stroke({{7, y}, {11, y + 4}, {15, y}}, bronze[1], 2);
    f.outline(Colour{});
});

// High in the baths' wall, with the afternoon slanting in.
SPRITE(sprBathWindow, {.width = 72, .height = 100, .origin = {14, 0}}, [](Picture& picture, int) {
    Figure(picture)
        .block({14, 18}, {12, 17}, far(stone), 3)
        .block({14, 18}, {9, 14}, Colour(0xecdca0), 3)
        .dot({13, 4}, stone[3], 2, 28)
        .dot({5, 16}, stone[3], 18, 2)
        .outline(Colour{});
    // The beam is painted after the outline, so it gets none, and only on empty pixels, so it
    // leaves the window as it is. It is 23 wide and moves one pixel right every two rows, while
    // its opacity falls from 50 at row 20 to 11 at row 99. With more than 110 rows it would run
    // past the 72 columns.
    for (int y = 20; y < picture.height; y++)
        for (int x = y / 2 - 5; x < y / 2 + 18; x++)
            if (!picture.at(x, y).opacity()) picture.at(x, y) = Colour::with_opacity(Cream.argb, 60 - y / 2);
});

// The baths' rules, in four tablets: stand, sink, keep calm, and go on below.
SPRITE(sprBathRules, {.width = 40, .height = 44, .origin = {20, 0}, .frames = 4}, [](Figure& f, int rule) {
    constexpr double shore = 22;
    f.block({20, 22}, {19, 21}, far(stone), 4).dot({4, 4}, 0x2c5068, 32, 36).dot({4, shore}, bronze[3], 32, 18);
    f.dot({4, shore}, bronze[1], 32, 1);
    // The feet are at 22, 30, 37 and 38, which puts the middle of the head at 8, 16, 23 and 24: in
    // the last two tablets it is below the shore line. A fifth frame would need a fifth entry
    // here.
    const double foot = shore + std::array{0, 8, 15, 16}[static_cast<std::size_t>(rule)];
    f.ball({20, foot - 14}, 2.8, stone).limb({20, foot - 10}, {20, foot - 5}, 1.9, stone);
    for (double side : {-1, 1}) {
        // Hands hang below the shoulders on the first tablet and are raised above them on the
        // others.
        f.limb({20 + 2 * side, foot - 10}, {20 + 6 * side, foot - (rule ? 15.0 : 6.0)}, 0.8, stone);
        f.limb({20 + side, foot - 4}, {20 + (rule == 3 ? 4 : 2) * side, foot}, 0.9, stone);
    }
    if (rule == 1 || rule == 2) f.stroke({{31, 29}, {31, 35}, {28, 32}, {31, 35}, {34, 32}}, Ember[2]);
    if (rule == 3) f.stroke({{27, 33}, {34, 33}, {31, 30}, {34, 33}, {31, 36}}, Ember[2]);
    f.outline(Colour{});
});

ROOM(roomLevel3_2_FIXED, Lakes) {
    about(plan).residents = 9;
    // Rows and columns count from 0, starting after the line break that follows the bracket, so P
    // is at column 2, row 8. The calls below use the same grid: a column inserted here shifts
    // everything to its right, and their numbers must follow.
    plan.map(R"(
                                                                                       55555555555555555555555555555555555555555555555555555
                                                                                       55555555555555555555555555555555555555555555555555555
                                                                                              5555    b      55
                                                                  * * S                       5555           55
                                                               55555555555                    5555           55
                                                                5555555555                    5555           55
                                                         /### = 5555555555                    6666           66
                                                        /####      b                          6666     p     66
  P              X  o   X              5 u 5           /#####==                 5 u 5         6666     66    66    6 u 6     X   o   X   D
#########      #############           55555        #########    o  o   ###     55555       * 6666     66    66    66666    5555555555555555
#########      #############           55555        #######################     55555         6666     66    66    66666 *  5555555555555555
############################           55555        #######################     55555        *         66          66666  *       5555555555
############################           55555        #######################     55555           *      66          66666   *  S C 5555555555
#######################################55555####################################55555##################66##########66666####5555555555555555
)")
        .like(dunes_level);
    baggage(plan, sprFallenStones);
    // Left, top, right and bottom, both ends included: the first lake fills the gap at columns 9
    // to 14. The lake from 85 to 102 runs through the wall at 94 to 97, which stops at row 10 and
    // leaves rows 11 and 12 open beneath. The next lake passes under the wall at 109 and 110 in
    // the same way.
    for (Tiles lake : {Tiles{9, 9, 14, 10},
                       {28, 9, 38, 12},
                       {44, 9, 51, 12},
                       {75, 9, 79, 12},
                       {85, 9, 102, 12},
                       {105, 9, 114, 12},
                       {120, 9, 123, 12}})
        quicksand(plan, lake);
    nothing_behind(plan, {87, 2, 93, 8});
    // The two backings meet at row 6, where the walls in the map change from 5 to 6 too.
    wall_behind(plan, {98, 2, 134, 5}, '5');
    wall_behind(plan, {98, 6, 134, 8}, '6');
    for (double column : {101.5, 105.7, 114.9, 119.0, 125.0, 131.0}) hang(plan, sprBathWindow, column, 2.8);
    // Covers the hollow that opens off the bottom right of the last lake, with the S and the C in
    // it, using the same glyph as the blocks around it.
    conceal(plan, {124, 11, 129, 12}, '5');
    // The number picks both the tablet's frame and its column, so the rules read from left to
    // right.
    for (int rule = 0; rule < 4; rule++)
        hang(plan, sprBathRules, std::array{99.5, 103.6, 107.7, 112.5}[rule], 4.1, rule);
    lamps(plan, washing_line, 126.5, 2, 8);
    landmark(plan, sprBatherArm, 12.5, 10);
    landmark(plan, sprBatherHead, 33.6, 9.05);
    landmark(plan, sprBatherFoot, 78, 9.2);
    landmark(plan, sprBatherFoot, 83.6, 9.2, 1);
    // These points are not positions: x is the column and y the variant, while the row is 9 for
    // all four. The column that goes under whole is the one at 49.6.
    for (Point column : {Point{25.8, 0}, {49.6, 2}, {53.5, 1}, {91.6, 0}})
        landmark(plan, sprSunkenColumn, column.x, 9, column.y);
    // Both divers are on the walls that end above the lake bed, the ones to be passed from below.
    for (double wall : {95.2, 110.0}) on_the_wall(plan, sprDiverRelief, wall, 8.4);
    hang(plan, sprParasol, 10.4, 10.3, 1);
    hang(plan, sprBeachFlag, 45.6, 10.4, 1);
    decorate(plan, {{sprCactus, 0.9, 2},
                    {sprTowel, 5.5, 2},
                    {sprBeachFlag, 8, 2},
                    {sprBones, 22, 1},
                    {sprAmphora, 16, 1},
                    {sprCactus, 59},
                    {sprAmphora, 70.6, 0, 8},
                    {sprBeachFlag, 73, 1},
                    {sprAmphora, 127.4, 2, 4},
                    {sprTowel, 135, 1, 4}});
}
