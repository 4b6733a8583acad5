// The canyon, in the evening wind. With the balloon he floats from rock to rock, over thorns and over squids that
// shoot straight up; under the overhang a full leap ends in the roof's thorns. The door stands on the
// stone bridge: under it to the far wall, and back over it.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/secrets.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"

// Makes the canyon from the dunes' land, with a red rock and four kinds of thorn added, and draws
// the balloon and the kites that stand about in it. The map fixes ground, thorns and creatures;
// the plan after it adds what letters don't cover, such as the hidden pocket, landmarks, gulls and
// small decor. Those additions are tied to the map only by their column and row numbers, so a
// change to the map has to be carried over to them by hand.
class objIdleBird;
class objParaback;
class objPlane;
class objSpikes_water;
class objSpikesbottom_water;
class objSpikesleft_water;
class objSpikesright_water;
class objTalkingbutterfly_yellow_fly;
class objTwo_fall;

namespace {
// A changed copy of the stuff that dunes_look points to; writing through that pointer instead
// would recolour the other dunes as well. The land is handed its address, so it must last as long
// as Canyon and stand above it.
const Stuff red_rock = [] {
    Stuff stuff = *dunes_look.stuff;
    stuff.soil = Ramp{0xdc7c54, 0xb45844, 0x84383c, 0x542434};
    stuff.rough = 3;
    return stuff;
}();
// The letters tell which way the thorns sit: 'v' on the floor of a gap, 'n' under a roof, '<' on
// the left face of a rock and '>' on the right.
const Land Canyon = dunes_land("the canyon", dunes_look, {&sandstone_stuff, &red_rock})
                        .letter<objSpikes_water>('v', 8, 8)
                        .letter<objSpikesbottom_water>('n', 8, 8)
                        .letter<objSpikesleft_water>('<', 8, 8)
                        .letter<objSpikesright_water>('>', 8, 8);
}

// A beach ball that got above itself, with a deck chair for a basket.
SPRITE(sprBeachBalloon, standing(100, 190, 2), [](Figure& f, int variant) {
    // Bleached by 0.3 instead of the usual 0.2, so something this large stays well back. Only the
    // first gore changes with the variant: Ember for 0, Mint for 1.
    const Ramp white = bleached(Bone, 0.3),
               gores[] = {bleached(variant ? Mint : Ember, 0.3), bleached(Gold, 0.3), bleached(Sea, 0.3)};
    f.line({{50, 128}, {44, 150}, {52, 172}, {50, 190}}, Wood[3]);
    for (double side : {-1, 1}) f.stroke({{50 + 24 * side, 84}, {50 + 9 * side, 118}}, Wood[3]);
    f.part([&] {
        f.form({{50, 2}, {84, 16}, {96, 48}, {80, 80}, {60, 98, cusp}, {40, 98, cusp}, {20, 80}, {4, 48}, {16, 16}},
               white);
        for (int gore = 0; gore < 3; gore++) {
            // Offsets from the middle line, x = 50: the gores run from -46 to -27, -10 to 9 and 26
            // to 45, with 17 of white between them. The same offsets are scaled at each height, by
            // 0.75 near the top, 1.05 at the widest and a quarter at the mouth, so the stripes
            // follow the bulge and close in below.
            const double from = -46 + 36 * gore, to = from + 19;
            f.patch({{50, 1, cusp},
                     {50 + 0.75 * from, 16},
                     {50 + from * 1.05, 48},
                     {50 + from / 4, 99, cusp},
                     {50 + to / 4, 99, cusp},
                     {50 + to * 1.05, 48},
                     {50 + 0.75 * to, 16}},
                    gores[gore]);
        }
    });
    f.limb({50, 108}, {50, 101}, {2.5, 0.5}, Gold[1]).strand({{40, 112}, {47, 124}, {61, 122}}, 2, gores[2]);
    f.limb({39, 111}, {57, 129}, 0.9, Wood).limb({62, 120}, {43, 129}, 0.9, Wood).outline(Colour{});
});
MOVES(sprBeachBalloon, {.leans = 6});

SPRITE(sprKite, standing(40, 96), [](Figure& f, int variant) {
    const Ramp cloth = bleached(variant == 0 ? Pink : variant == 1 ? Mint : Gold);
    f.line({{20, 96}, {24, 60}, {16, 16}}, Bone[3]).line({{13, 28}, {8, 36}, {11, 44}, {5, 52}}, cloth[3]);
    // The whole diamond goes down in the middle tone, then a lighter and a darker triangle over
    // two opposite quarters. All of them meet at {16, 12}, where the spars would cross; move that
    // point in both triangles or a gap opens.
    f.flat({{18, 1}, {27, 14}, {13, 28}, {7, 10}}, cloth[2])
        .flat({{18, 1}, {16, 12}, {7, 10}}, cloth[1])
        .flat({{16, 12}, {27, 14}, {13, 28}}, cloth[3]);
    // The bows sit on the two bends and the end of the tail drawn above, so they have to move with
    // it.
    for (Point bow : {Point{7, 35}, {9, 43}, {4, 50}}) f.dot(bow, Bone[1], 4, 2);
    f.dot({19, 91}, Wood[2], 2, 5).outline(Colour{});
});
MOVES(sprKite, {.leans = 9});

// clang-format off
ROOM(room176_FIXED, Canyon)
    .map(R"(
                                                      <66666666666666666666>              <6666666666666>                               6666666                                         666666
                                                      <66666666666666666666>                 666666666                                   <66                                            666666
                                                       66666666666666666666                   666666                                     <66                                            666666
                                                       66666666666666666666                    6666                                      <66                                            666666
 P                                                        66666666666666                        66                                       <66  D  6vvvvv666vvvvvvv6  a  6vvvvvvv6        666666
66666666                                                   b  nnnnnn  b                         66                                       <666666666666666666666666666666666666666666----666666
66666666       6  a   6          p                                              6   a   6       66                          6t6                 nnn                   nnn               666666
66666666       66666666        66666           6t6                           66666666666666-----66                          666666666                                                   666666
66666666--     66666666        66666        666666666                        666    6           66             66666       <666666666>                                                --666666
66666666       66666666        66666        666666666                      --666    6                         <66666       <666666666>                                                  666666
66666666       66666666        66666        666666666                        666                    666       <66666       <666666666>                                                  666666
66666666#######66666666  6q6   66666        666666666     6666      6666     666CS *  *             666  6q6  <66666  6q6  <666666666>    6666       6666 6q6   6666       6666     6666666666
66666666#######66666666vv666vvv66666vvvvvvvv666666666vvvvv6666vvvvvv6666vvvvv666####################666vv666vvv66666vv666vvv666666666vvvvv6666vvvvvvv6666v666vvv6666vvvvvvv6666vvvvv6666666666
##############################################################################################################################################################################################
)")
    .like(dunes_level)
    .place<objTwo_fall>(84, -16)
    .place<objParaback>(108, 68)
    .place<objTalkingbutterfly_yellow_fly>(132, 52)
    .place<objPlane>(520, 26)
    .place<objPlane>(2560, 20)
    .like([](RoomPlan& room) {
        // Columns and rows count from 0 at the map's top left. The pocket lies between the wall at
        // columns 77 to 79 and the single 6 at column 84, and is given the letter of the rock
        // around it.
        conceal(room, {80, 8, 84, 11}, '6');
        // The two stretches leave out the part between them, where the overhang and the pocket
        // are.
        for (Tiles open : {Tiles{8, 0, 76, 12}, {98, 0, 179, 12}}) nothing_behind(room, open);
        // Landmarks are placed in tiles, and fractions are allowed. place() takes pixels, which is
        // why the gulls further down are multiplied by tile_size.
        landmark(room, sprBeachBalloon, 39.5, 13);
        landmark(room, sprBeachBalloon, 115, 12.4, 1);
        // The column picks the colour: 12 % 3 = 0 is pink, 130 % 3 = 1 is mint. Moving a kite can
        // therefore change its cloth.
        for (Point peg : {Point{12, 11}, {21, 7}, {51, 8}, {101.5, 10}, {130, 7}}) landmark(room, sprKite, peg.x, peg.y, whole(peg.x) % 3);
        // Gulls show where there is safe footing.
        for (Point perch : {Point{33.6, 7}, {59.4, 11}, {60.6, 11}, {70, 11}, {101.2, 10}, {112.4, 8}, {139.6, 11}, {150.4, 11}, {173, 11}, {152, 4}})
            room.place<objIdleBird>(perch.x * tile_size, perch.y * tile_size);
        // Column 93 is on the planks at columns 91 to 95 of row 7, the way down into the chamber
        // under the overhang.
        put_board(room, sprBoardDrop, 93);
        decorate(room, {{sprCactus, 31.8}, {sprBeachFlag, 35.4, 1}, {sprBones, 45.4}, {sprCactus, 78, 2}, {sprBones, 92, 1, 9}, {sprWindbreak, 113}});
    });
// clang-format on
