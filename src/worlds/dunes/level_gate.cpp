// The silent gate. Nobody to fight: only stone mouths, niches to duck into, two lifts, and the sun in his face.
#include "art/scenery_kit.h"
#include "levels/secrets.h"
#include "state/globals.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"

// Two drawings and one room. Each drawing is a function that paints one pose or variant into a
// Figure, and the room at the end says where the pictures stand. The room starts from a map of
// characters and the shared dunes_level step; a step of its own then adds the hidden corner,
// lifts, scenery and birds. Those places are given in columns and rows of the map, so whoever
// shifts the map must go through that list too.
class objIdleBird;

constexpr Ramp against_the_sun{0xb86c74, 0x844c6c, 0x60385c, 0x402448};

// Two observers in stone have held up the gate for ages. One has dozed off, and let his half go.
SPRITE(sprGateKeepers, standing(200, 164, 4), [](Figure& f, int pose) {
    const Ramp& stone = against_the_sun;
    for (int asleep = 0; asleep < 2; asleep++)
        f.group({.at = {asleep ? 160.0 : 40.0, 164}, .mirrored = asleep == 1}, [&] {
            f.block({0, -12}, {36, 14}, stone, 9).dot({-30, -20}, stone[4], 60, 1);
            for (double leg : {-12, 12})
                f.strand({{leg * 0.7, -62}, {leg, -44}, {leg, -29}}, {8, 6}, stone)
                    .ball({leg + 4, -28}, {11, 4.5}, stone);
            f.form({{-17, -84}, {17, -84}, {20, -62}, {0, -52}, {-20, -62}}, stone);
            // The head is a group of its own so that it can sink in one piece: the sleeper's sits
            // six pixels lower and five to the side, with its lid at 1 instead of 0.45.
            f.group({.at = {asleep ? 5.0 : 0, asleep ? -102.0 : -108.0}}, [&] {
                f.part([&] {
                    f.ball({0, 0}, 31, stone);
                    f.eye({8, 1}, {15, 12},
                          {.skin = stone,
                           .iris = far(Sea),
                           .look = {0.5, 0},
                           .lid = asleep ? 1 : 0.45,
                           .slant = asleep ? -10.0 : 12});
                });
                f.fold({{-14, -24}, {-18, -10}, {-13, 0}, {-19, 12}});
            });
        });
    f.part([&] {
        f.flat({{2, 8}, {104, 8}, {98, 14}, {108, 19}, {101, 26}, {2, 26}}, stone[2])
            .dot({2, 8}, stone[1], 102, 2)
            .dot({2, 23}, stone[3], 99, 3);
    });
    // Eight notches, from x 8 to x 92. The last one ends at 98, just where the broken edge bites
    // deepest, so none hangs in the air.
    for (double notch = 8; notch < 94; notch += 12) f.dot({notch, 14}, stone[4], 6, 5);
    f.group({.at = {104, 150}, .tilt = 24}, [&] { f.block({0, 0}, {30, 9}, stone, 9); });
    // The sides move by +flap at y 52 and by -flap at the hem, while the two upper corners stay
    // put: the cloth ripples and does not slide.
    const double flap = 3 * wave(pose, 4);
    f.form({{78, 26, cusp},
            {96, 26, cusp},
            {96 + flap, 52},
            {97 - flap, 78, cusp},
            {88, 70, cusp},
            {79 - flap, 80, cusp},
            {78 + flap, 52}},
           bleached(far(Sea)), {.puff = 0.3});
    f.outline(Colour{});
});
MOVES(sprGateKeepers, {.poses = 4, .pace = 12});

SPRITE(sprBrokenColumn, standing(22, 64), [](Figure& f, int left) {
    // With left at 0, 1 or 2 the break lies at y 44, 24 or 4. The heights below subtract top
    // again, so flutes and lit edge end at y 60 for each stump.
    const double top = 44 - 20 * left;
    f.flat({{4, top + 5}, {9, top}, {13, top + 6}, {18, top + 3}, {18, 60}, {4, 60}}, against_the_sun[2]);
    for (double flute : {7, 11, 15}) f.dot({flute, top + 7}, against_the_sun[3], 1, whole(53 - top));
    f.dot({17, top + 4}, against_the_sun[1], 1, whole(56 - top))
        .block({11, 62}, {10, 3}, against_the_sun, 8)
        .outline(Colour{});
});

// clang-format off
ROOM(room97_FIXED, EveningDunes)
    .entry([] { global.para = false; })
    .map(R"(
                                                                  55
                                                                  55
                                                                  55
                                                                  55
              p *                 p                              T55             D
            555555555555555555555555555      5555555555555555----555         5555555
            555555555555555555555555555      55    5                         5555555
                                             55    5                        T5555555
                                             55    5                        55555555
                                             55                              5555555
  P                                 T5       55CS *  *                      T5555555
###############  #####  #####  #####################################################
############### -##### -##### -#####################################################
####################################################################################
)")
    .like(dunes_level)
    .like([](RoomPlan& room) {
        // Columns 47 to 51, rows 6 to 10: the hollow that holds the C and the S. '5' is the tile
        // of the walls round it.
        conceal(room, {47, 6, 51, 10}, '5');
        nothing_behind(room, {12, 7, 38, 10});
        nothing_behind(room, {52, 6, 67, 10});
        // Column 42 is the middle of the gap in the upper floor, which runs from 39 to 44.
        lift(room, 42, 5);
        lift(room, 72, 5);
        landmark(room, sprGateKeepers, 7, 11.1);
        landmark(room, sprGateKeepers, 59.6, 11.1);
        for (double column : {13.0, 19.5, 26.5, 33.5, 38.0}) landmark(room, sprBrokenColumn, column, 11, 2);
        put_board(room, sprBoardDrop, 59.6);
        decorate(room, {{sprBrokenColumn, 21, 0}, {sprBrokenColumn, 28, 1}, {sprBrokenColumn, 49, 1}, {sprCactus, 78.4}, {sprAmphora, 69, 1, 7}});
        // The first perch has to name its type; from bare braces alone the compiler could not tell
        // what the list is made of.
        for (Point perch : {Point{7, 11}, {8.2, 11}, {9, 11}, {23, 5}, {24.2, 5}, {31, 5}, {52, 5}, {53.3, 5}, {54.2, 5}, {79.6, 5}})
            room.place<objIdleBird>(perch.x * tile_size, perch.y * tile_size);
    });
// clang-format on
