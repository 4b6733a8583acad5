// The resort, at noon: a lighthouse, a pier and a sandcastle, all waiting for the tide. Whoever lives here spits
// skulls in a high bow, and any roof is a shelter.
#include "art/scenery_kit.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "music/sounds.h"
#include "runtime/window.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"

// A seaside level made of painted scenery and one long map. On entry the room stops the menu's
// music and sets the flags for its own. Its plan then passes through three steps: the one shared
// by the dunes, then arrival, which swaps some placements, then a last one that dresses the map.
// The drawings take their colours from a few bleached ramps, kept together so that the noon light
// can be changed in one place.
class GOOEYJUMP;
class obj_mouthvunt_fallLevel2;
class objBox_intro;
class objdesolatelocation_norm;
class objLevel;
class objTalkingbutterfly_yellow_hot;

namespace {
constexpr Ramp whitewash = bleached(Bone, 0.25), red = bleached(Ember, 0.3), iron = bleached(far(Steel), 0.3),
               blue = bleached(Sea, 0.3), wood = bleached(Wood, 0.3);
}

// Its lamp still goes round.
SPRITE(sprLighthouse, standing(84, 164, 6), [](Figure& f, int pose) {
    // All is measured from the middle of the foot, so that the tower leans by its three degrees
    // without leaving the ground.
    f.group({.at = {42, 164}, .tilt = -3}, [&] {
        f.part([&] {
            f.form({{-12, -120, cusp}, {12, -120, cusp}, {16, -56}, {25, 4, cusp}, {-25, 4, cusp}, {-16, -56}},
                   whitewash);
            // Three bands, at -112, -72 and -32, each 22 pixels higher on the right than on the
            // left, as if wound round. They reach 30 pixels to either side, and the tower at its
            // foot only 25, so no white is left at the ends.
            for (double y = -112; y < 0; y += 40)
                f.patch({{-30, y + 12, cusp},
                         {0, y + 6},
                         {30, y - 10, cusp},
                         {30, y + 10, cusp},
                         {0, y + 26},
                         {-30, y + 32, cusp}},
                        red);
        });
        for (Point window : {Point{-3, -106}, {4, -70}, {-5, -34}})
            f.block(window, {3.5, 5}, far(whitewash), 3).block(window, {2, 3.6}, iron[4], 3);
        // The lamp shifts sideways and is broad in the first two poses, narrow in the other four,
        // which passes for turning. The bars come after it, so it shines from behind them.
        f.block({0, -134}, {9, 10}, blue, 8).ball({5 * wave(pose, 6), -136}, {pose < 2 ? 5.0 : 3.0, 5}, Cream);
        for (double bar : {-9, -3, 3, 9}) f.limb({bar, -144}, {bar, -124}, 0.6, iron);
        f.form({{0, -158, cusp}, {8, -151}, {14, -143, cusp}, {-14, -143, cusp}, {-8, -151}}, red)
            .ball({0, -160}, 2, iron);
        f.form({{-20, -124, cusp}, {20, -124, cusp}, {13, -116, cusp}, {-13, -116, cusp}}, iron, {.puff = 0.5});
        for (double bar = -19; bar < 20; bar += 4.75) f.limb({bar, -131}, {bar, -124}, 0.6, iron);
        f.limb({-19, -131}, {19, -131}, 0.7, iron);
        // The sway is multiplied by the stripe's own number: the top one, 0, stays fast on the
        // rail, and the lowest, 6, moves by up to 1.2 times the wave.
        for (int stripe = 0; stripe < 7; stripe++)  // the keeper's towel
            f.dot({8 + wave(pose, 6, stripe) * stripe / 5, -132.0 + 3 * stripe}, (stripe % 2 ? whitewash : blue)[1], 9,
                  3);
    });
    f.outline(Colour{});
});
MOVES(sprLighthouse, {.poses = 6, .pace = 12});

// The pier's great attraction. The wind turns it, and nobody rides.
SPRITE(sprBigWheel, standing(124, 150, 12), [](Figure& f, int pose) {
    const Point hub{62, 56};
    for (double foot : {32, 92}) f.limb(hub, {foot, 152}, {1.2, 2}, iron);
    f.limb({45, 112}, {79, 112}, 1, iron)
        .ring(hub, 50, red[2])
        .ring(hub, 49, red[3])
        .ring(hub, 48, red[3])
        .ring(hub, 30, red[3]);
    // Twelve poses of 5 degrees make 60, which is two gondolas and not one. As red and blue take
    // turns, a cycle of 30 degrees would end with every colour swapped.
    for (int spoke = 0; spoke < 12; spoke++) {
        const Point end = hub + polar(50, spoke * 30 + pose * 5);
        // What hangs from a spoke is added as a plain downward offset, outside the rotation, so
        // the gondolas stay upright wherever the wheel stands.
        f.stroke({hub, end}, iron[2]).stroke({end, end + Point{0, 8}}, iron[2]);
        const Ramp& paint = spoke % 2 ? red : blue;
        f.ball(end + Point{0, 3}, {6, 4}, paint, 0).block(end + Point{0, 10}, {5.5, 2.6}, paint, 3);
    }
    f.ball(hub, 5, bleached(Gold)).outline(Colour{});
});
MOVES(sprBigWheel, {.poses = 12, .pace = 10});

SPRITE(sprLifeguardChair, standing(30, 54, 1), [](Figure& f, int) {
    for (double side : {-1, 1}) f.limb({15 + 11 * side, 55}, {15 + 5 * side, 16}, 1.1, whitewash);
    // Four rungs that widen with the legs: 3 + y / 7 to each side gives about 6.6 at y 25 and 10
    // at y 49, which is where the legs are at those heights.
    for (double y = 25; y < 52; y += 8) f.limb({12 - y / 7, y}, {18 + y / 7, y}, 0.7, far(whitewash));
    f.block({15, 8}, {6, 7}, red, 6).block({15, 16}, {9, 1.6}, whitewash);
    // A lifebuoy of sixteen beads. Halving i in whole numbers first puts them in pairs, so there
    // are four red and four white pieces.
    for (int i = 0; i < 16; i++) f.ball(Point{21, 30} + polar(5, i * 22.5), 1.7, (i / 2 % 2 ? red : whitewash)[1]);
    f.outline(Colour{});
});

// Moored, to be on the safe side.
SPRITE(sprRowingBoat, standing(56, 24, 1), [](Figure& f, int) {
    f.limb({52, 25}, {52, 8}, 1.6, wood)
        .line({{42, 8}, {47, 15}, {52, 11}}, whitewash[2])
        .limb({20, 14}, {8, 2}, 0.9, wood);
    f.part([&] {
        f.form({{2, 12, cusp}, {24, 12}, {44, 6, cusp}, {37, 22}, {22, 26}, {6, 24, cusp}}, blue, {.puff = 0.5});
        f.patch({{0, 10, cusp}, {46, 3, cusp}, {44, 10, cusp}, {24, 15}, {0, 15, cusp}}, whitewash);
        f.line({{4, 19}, {24, 19}, {40, 15}}, blue[4]);
    });
    f.outline(Colour{});
});

// What the pier stands on: barnacles up to where the water never came.
SPRITE(sprPile, standing(10, 56, 1), [](Figure& f, int) {
    f.limb({5, 0}, {5, 58}, 3, far(wood));
    // The remainder scatters the barnacles without chance: x is 2, 5, 3, 6, 4, 2, 5 while y goes
    // down by threes. The picture therefore comes out the same each time it is drawn.
    for (int i = 0; i < 7; i++) f.dot({2.0 + i * 3 % 5, 34.0 + i * 3}, whitewash[3], 2, 1);
    f.dot({2, 14}, iron[2], 6, 2).outline(Colour{});
});

// Turned out of a very large bucket.
SPRITE(sprSandTower, standing(48, 88, 2), [](Figure& f, int tall) {
    constexpr Ramp sand = bleached({0xf0c068, 0xe0a464, 0xb87a50, 0x8a5446}, 0.35);
    // The flagpole adds 24 pixels, so the tall tower's flag is at y 2. There is no room for a
    // taller one without a taller picture.
    const double top = tall ? 26 : 46;
    f.limb({24, top}, {24, top - 24}, 0.7, wood)
        .flat({{24, top - 24}, {10, top - 20}, {24, top - 15}}, (tall ? red : blue)[2]);
    for (double x : {11, 20, 29, 37}) f.block({x, top - 2}, {3, 4}, sand);
    f.form({{8, top, cusp}, {40, top, cusp}, {46, 92, cusp}, {2, 92, cusp}}, sand);
    for (double y : {top + 7, top + 11}) f.fold({{8, y}, {24, y + 2}, {40, y}});
    f.block({23, top + 25}, {3, 6}, sand[4], 3).outline(Colour{});
});

// He brings the level with him when he has landed.
static void arrival(RoomPlan& room) {
    // Types are compared by the address of their info, so the forward declaration of objLevel is
    // enough. Only what is already in the list can be taken out, which is why this step comes
    // after dunes_level. Where there is no objLevel, nothing happens.
    std::erase_if(room.placements, [](const Placement& it) { return it.type == &info<objLevel>; });
    room.place<obj_mouthvunt_fallLevel2>(160, 16).place<objBox_intro>(80, 120).place<GOOEYJUMP>(72, 96).stretched(1, 2);
}

// clang-format off
ROOM(roomLevel_2_FIXED, Dunes)
    .entry([] {
        // The music is stopped by name, as it was started outside this room and the entry step
        // does not count on anyone else to end it.
        stop(snd_mainmenu);
        global.richestrack = false;
        global.desolatetrack = global.desolatedemiselocationdisplay = true;
        window.caption = "Vuntari the Quiet Ravari";
    })
    .map(R"(




                                                                                         *
                                                                                        ---                    5    5 u 5   5  o  5    5 5 5
                                                                                      3     3                  55555555555555555555    55555
                                             5  o  o 5                   3  o  o 3    3  o  3                  55555555555555555555    55555
################\             33333         /#########   ---    333333-- 333333333    3333333--            === 55                  ==  55555
#################\                         /###########       ##                                               55                      55555
##################\ 3  o   3        5 u 5 /############=      ##                   --            --##   #######55    5     5         ==    5
#######################################################   s   ## S p    3    o    3     o      3   ##   #######55 D  5     5  o  5  * ** CS5
#####################################################################################################   ##############  s  #################
#####################################################################################################   ####################################
)")
    .like(dunes_level)
    .like(arrival)
    .place<objdesolatelocation_norm>(0, 0)
    .place<objTalkingbutterfly_yellow_hot>(230, 98)
    .like([](RoomPlan& room) {
        // Begins at column 135 because the wall behind the house ends at 134. If one rectangle is
        // moved, the other has to follow.
        conceal(room, {135, 10, 138, 11}, '5');
        wall_behind(room, {113, 8, 134, 11}, '5');
        // The space under the small platform, whose five tiles are columns 30 to 34 of row 8.
        nothing_behind(room, {30, 9, 34, 10});
        nothing_behind(room, {64, 9, 95, 11});
        landmark(room, sprLighthouse, 19, 11.2);
        landmark(room, sprBigWheel, 77.5, 12);
        // Each pile stands under a solid '3' of the pier, not under a '-' or a gap. At 16 pixels
        // to a tile its 56 pixels reach from row 12 to the middle of row 8, so no daylight shows
        // under the boards.
        for (double pile : {64.5, 69.0, 73.5, 77.5, 81.5, 86.5, 92.5}) landmark(room, sprPile, pile, 12);
        // The same pile again, near either end of the small platform.
        for (double pole : {30.4, 34.6}) landmark(room, sprPile, pole, 12);
        // The middle tower is the tall one. Comparing doubles for equality works here because both
        // sides are the same literal, so whoever moves this tower must change both.
        for (double tower : {114.0, 122.5, 129.0}) landmark(room, sprSandTower, tower, 6.2, tower == 122.5);
        lamps(room, washing_line, 47, 2);
        put_board(room, sprBoardDrop, 68.4);
        // An entry with a row as its fourth number stands beneath something: the windbreak at 32.5
        // is under the small platform, the bones at 70.4 are under the pier. Entries without one
        // are on top or in the open.
        decorate(room, {{sprPalm, 1.6}, {sprPalm, 3.6, 2}, {sprTowel, 8}, {sprParasol, 10.5}, {sprDeckChair, 11.2},
                        {sprTowel, 13.4, 1}, {sprBeachFlag, 15.2}, {sprRowingBoat, 24.5}, {sprLifeguardChair, 28.9},
                        {sprWindbreak, 32.5, 1, 9}, {sprBeachFlag, 35.5, 1}, {sprCactus, 41.5, 1}, {sprPinwheel, 45.5},
                        {sprPalm, 53.4, 1}, {sprBones, 59.6, 0, 10}, {sprSurfboard, 62.5}, {sprSurfboard, 63.5, 1},
                        {sprBones, 70.4, 2, 9}, {sprAmphora, 79.6, 2, 9}, {sprDeckChair, 90.4, 2, 9}, {sprPinwheel, 86.5, 1},
                        {sprBeachFlag, 92.5, 2}, {sprBeachFlag, 100, 1}, {sprPalm, 105.4, 2}, {sprSandcastle, 108.5, 1, 9},
                        {sprPinwheel, 111.5, 2}, {sprSandcastle, 127, 0, 9}, {sprParasol, 136.5, 1}});
    });
// clang-format on
