// The resort, at noon: a diving tower, a pier and a sandcastle, all waiting for the tide. Whoever lives here spits
// skulls in a high bow, and any roof is a shelter.
#include "art/scenery_kit.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "music/sounds.h"
#include "runtime/window.h"
#include "state/globals.h"
#include "worlds/dunes/baggage.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"

// Draws the large scenery of a beach level and then lays out the level itself. The sprites share
// one set of bleached colours and paint from back to front, since later strokes cover earlier
// ones, with the outline last. The room takes the common dunes set-up, then lets arrival exchange
// some of its placements, and finally sets the sprites by tile position. Those positions follow
// the boards, roofs and floors of the map and have to move with them.
class GOOEYJUMP;
class obj_mouthvunt_fallLevel2;
class objBox_intro;
class objdesolatelocation_norm;
class objLevel;
class objTalkingbutterfly_yellow_hot;

namespace {
// Shared by the sprites below, so that one change here fades or deepens them together.
constexpr Ramp whitewash = bleached(Bone, 0.25), red = bleached(Ember, 0.3), iron = bleached(far(Steel), 0.3),
               blue = bleached(Sea, 0.3), wood = bleached(Wood, 0.3);
}

// Somebody went first, and his legs still stand in the sand below. The tower is much further off than they are: thin,
// pale, and its only board higher than anybody jumps.
SPRITE(sprDivingTower, standing(112, 164, 1), [](Figure& f, int) {
    // Paler still than the shared colours, which are kept for the legs in front, so the tower
    // falls back into the distance.
    constexpr Ramp concrete = bleached(Bone, 0.7), board = bleached(Sea, 0.75), rail = bleached(far(Steel), 0.75);
    // The foot runs to 168, four pixels past the sprite's height of 164, so that the shaft does
    // not close above the ground.
    f.form({{36, 168, cusp}, {40, 100}, {42, 36, cusp}, {48, 36, cusp}, {49, 100}, {53, 168, cusp}}, concrete,
           {.puff = 0.4});
    // Twenty-four rungs, from 46 to 161.
    for (double rung = 46; rung < 164; rung += 5) f.dot({43, rung}, rail[2], 4);
    f.dot({37, 34}, board[1], 20, 2).dot({38, 36}, board[3], 16).dot({40, 37}, board[3], 10, 2);
    for (double post : {39, 52}) f.dot({post, 28}, rail[2], 1, 6);
    f.dot({39, 28}, rail[2], 14).dot({54, 33}, board[2], 18);
    // The side mirrors each leg about x = 96. They leave the sand at 94 and 98 and spread upwards
    // to 88 and 104, so he is head down and the red ends are his feet.
    for (double side : {-1, 1})
        f.strand({{96 + 2 * side, 164}, {96 + 4 * side, 152}, {96 + 8 * side, 144}}, {2.6, 1.6}, whitewash)
            .form({{96 + 6 * side, 145, cusp},
                   {96 + 8 * side, 132, cusp},
                   {96 + 15 * side, 136, cusp},
                   {96 + 10 * side, 145, cusp}},
                  red, {.puff = 0.3});
    f.outline(Colour{});
});

// The pier's great attraction. Sand is all that it has to run with.
SPRITE(sprDrySlide, standing(124, 150, 1), [](Figure& f, int) {
    // One half turn of the spiral, sixteen pixels lower at its end than at its start. Front halves
    // run left to right and back halves right to left. Front 0 goes from (26, 34) to (90, 50),
    // back 0 from (90, 50) to (26, 66), and front 1 starts at (20, 66), six pixels further out
    // because each turn is wider.
    auto turn = [&](int number, bool in_front) {
        const double top = 34 + 32 * number + (in_front ? 0 : 16), wide = 32 + 6 * number, side = in_front ? 1 : -1;
        // The middle points are shifted by 6 * side: front halves sag towards the viewer and back
        // halves arch away, which makes the flat curve read as a ring.
        const Figure::Curve chute{{58 - side * wide, top},
                                  {58 - side * wide * 0.6, top + 4 + 6 * side},
                                  {58 + side * wide * 0.6, top + 12 + 6 * side},
                                  {58 + side * wide, top + 16}};
        f.strand(chute, 6, in_front ? (number % 2 ? blue : red) : far(number % 2 ? blue : red));
        // Sand shows on the front halves alone, lifted four pixels to lie in the chute and not on
        // its edge.
        if (in_front) f.group({.at = {0, -4}}, [&] { f.line(chute, dunes_look.lip[1], 3); });
    };
    // Back halves first, then the tower, then the front halves: this order winds the slide around
    // the tower. There is one front half more, so that the slide ends in front, on the right.
    for (int number = 0; number < 2; number++) turn(number, false);
    f.part([&] {
        f.form({{50, 22, cusp}, {66, 22, cusp}, {70, 152, cusp}, {46, 152, cusp}}, whitewash, {.puff = 0.7});
        for (double y : {60, 94, 128}) f.block({58, y + 4}, {3, 5}, iron[4], 3);
    });
    f.block({44, 31}, {24, 2.5}, wood, 8)
        .form({{58, 2, cusp}, {68, 14}, {80, 22, cusp}, {36, 22, cusp}, {48, 14}}, red);
    for (int number = 0; number < 3; number++) turn(number, true);
    // The mouth and the heap of sand belong to the end of the last front half, at x = 58 + 44 =
    // 102 and y = 98 + 16 = 114. They are fixed numbers and stay behind if the spiral is changed.
    f.ball({104, 115}, {4, 6}, iron[4])
        .form({{104, 118, cusp}, {108, 134}, {122, 151, cusp}, {88, 151, cusp}, {102, 134}}, bleached(Gold, 0.3));
    f.outline(Colour{});
});

SPRITE(sprLifeguardChair, standing(30, 54, 1), [](Figure& f, int) {
    for (double side : {-1, 1}) f.limb({15 + 11 * side, 55}, {15 + 5 * side, 16}, 1.1, whitewash);
    // The signs differ at the two ends, so these struts cross: from 24 at the foot to 9 above, and
    // from 6 to 21.
    for (double side : {-1, 1}) f.limb({15 + 9 * side, 50}, {15 - 6 * side, 24}, 0.7, far(whitewash));
    f.block({15, 8}, {6, 7}, red, 6).block({15, 16}, {9, 1.6}, whitewash);
    // A lifebelt of sixteen balls, one every 22.5 degrees. Halving the index pairs them: 0 and 1
    // are white, 2 and 3 red, which makes four bands of each colour.
    for (int i = 0; i < 16; i++) f.ball(Point{21, 30} + polar(5, i * 22.5), 1.7, (i / 2 % 2 ? red : whitewash)[1]);
    f.outline(Colour{});
});

// Moored, to be on the safe side.
SPRITE(sprRowingBoat, standing(56, 24, 1), [](Figure& f, int) {
    // Post, rope and oar come before the hull, which then covers the oar's lower end and the place
    // where the rope is tied.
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
    // The remainder scatters them without chance: x runs 2, 5, 3, 6, 4, 2, 5 while y goes down
    // from 34 to 52 in steps of three.
    for (int i = 0; i < 7; i++) f.dot({2.0 + i * 3 % 5, 34.0 + i * 3}, whitewash[3], 2, 1);
    f.dot({2, 14}, iron[2], 6, 2).outline(Colour{});
});

// Turned out of a very large bucket.
SPRITE(sprSandTower, standing(48, 88, 2), [](Figure& f, int tall) {
    constexpr Ramp sand = bleached({0xf0c068, 0xe0a464, 0xb87a50, 0x8a5446}, 0.35);
    // Both frames keep their foot at 92 and differ in the height of the top. The flagpole rises 24
    // above it, to y = 2 in the tall frame, so there is hardly any room for a taller one.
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
    // This removes what has been placed by now and nothing that comes later, so arrival has to run
    // after the set-up that puts an objLevel into the room. The type is compared by the address of
    // its info, not by name.
    std::erase_if(room.placements, [](const Placement& it) { return it.type == &info<objLevel>; });
    // The stretching belongs to the last object of the chain, GOOEYJUMP, and not to the two before
    // it.
    room.place<obj_mouthvunt_fallLevel2>(160, 24).place<objBox_intro>(80, 120).place<GOOEYJUMP>(72, 96).stretched(1, 2);
}

// The empty lines at the top of the map are rows too: they put the main floor at row 12, which the
// landmarks below rely on. The entry code stops the menu's sound and switches the two track flags
// together, one off and one on.
ROOM(roomLevel_2_FIXED, Dunes) {
    about(plan).has_empty_crates = true;
    about(plan).residents = 14;
    plan.entry([] {
            stop(snd_mainmenu);
            global.richestrack = false;
            global.desolatetrack = global.desolatedemiselocationdisplay = true;
            window.caption = title_of_the_game;
        })
        .map(R"(




                                                                                         *
                                                                                        ---                    5      u     5      o   5 5 5
                                                                                                               55555555555555555555    55555
                                                                            o   o        o                     55555555555555555555    55555
################\             33333         /# o    o#   ---    333333-- 333333333    3333333--            === 55                  ==  55555
#################\                         /###########       ##                                               55                      55555
##################\                       /############=      ##                   --            --##   #######55    5     5         ==    5
#####################  o   ########## u ###############   s   ## S p      o             o          ##   #######55 D  5     5     o  * ** CS5
#####################################################################################################   ##############  s  #################
#####################################################################################################   ####################################
)")
        .like(dunes_level)
        .like(arrival)
        .place<objdesolatelocation_norm>(0, 0)
        .place<objTalkingbutterfly_yellow_hot>(230, 98);
    baggage(plan, sprBeachBaggage);
    // The hidden part begins in column 135, right where the visible back wall of the next line
    // ends, and it reaches to the wall in column 139. If the house is moved, both rectangles must
    // still meet.
    conceal(plan, {135, 10, 138, 11}, '5');
    wall_behind(plan, {113, 8, 134, 11}, '5');
    nothing_behind(plan, {19, 9, 41, 11});
    nothing_behind(plan, {46, 7, 52, 8});
    // The space under the pier, from row 9, just below its boards in row 8.
    for (Tiles open : {Tiles{64, 9, 82, 11}, {85, 9, 95, 11}}) nothing_behind(plan, open);
    landmark(plan, sprDivingTower, 21, 12.2);
    landmark(plan, sprDrySlide, 77.5, 12);
    // A pile is 56 pixels high, three and a half tiles, so from row 12 it reaches up to 8.5 and
    // ends behind the boards of row 8. The columns lie under the boards, mostly near the ends of a
    // stretch.
    for (double pile : {64.5, 69.0, 73.5, 77.5, 81.5, 86.5, 92.5}) landmark(plan, sprPile, pile, 12);
    for (double pole : {30.4, 34.6}) landmark(plan, sprPile, pole, 12);
    // The comparison yields frame 1 for the middle tower, the tall one. It is exact because both
    // sides are the same literal, so whoever moves that tower has to change both numbers. Row 6.2
    // sinks the towers a little into the roof of row 6.
    for (double tower : {114.0, 122.5, 129.0}) landmark(plan, sprSandTower, tower, 6.2, tower == 122.5);
    lamps(plan, washing_line, 47, 2);
    put_board(plan, sprBoardDrop, 71);
    decorate(plan, {{sprPalm, 1.6},
                    {sprPalm, 3.6, 2},
                    {sprTowel, 8},
                    {sprParasol, 10.5},
                    {sprDeckChair, 11.2},
                    {sprTowel, 13.4, 1},
                    {sprBeachFlag, 15.2},
                    {sprRowingBoat, 85.5, 0, 9},
                    {sprLifeguardChair, 28.7},
                    {sprWindbreak, 32.5, 1, 9},
                    {sprBeachFlag, 35.5, 1},
                    {sprCactus, 41.5, 1},
                    {sprPinwheel, 45.5},
                    {sprPalm, 53.4, 1},
                    {sprBones, 59.6, 0, 10},
                    {sprSurfboard, 62.5},
                    {sprSurfboard, 63.5, 1},
                    {sprBones, 70.4, 2, 9},
                    {sprAmphora, 79.6, 2, 9},
                    {sprDeckChair, 90.4, 2, 9},
                    {sprPinwheel, 86.5, 1},
                    {sprBeachFlag, 92.5, 2},
                    {sprBeachFlag, 100, 1},
                    {sprPalm, 105.4, 2},
                    {sprSandcastle, 108.5, 1, 9},
                    {sprPinwheel, 111.5, 2},
                    {sprSandcastle, 127, 0, 9},
                    {sprParasol, 136.5, 1}});
}
