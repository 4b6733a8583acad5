// The bull ring. The first butler has a bridge over him, the second a roof, the third a whole arena,
// and whoever wants to leave climbs to the royal box and goes back over the awnings.
#include "levels/secrets.h"
#include "state/about_room.h"
#include "worlds/picnic/decor.h"
#include "worlds/picnic/haze.h"
#include "worlds/picnic/land.h"

// One full swing of the bell. Cushions bob with the same period, so the last picture runs into the
// first without a jump.
constexpr int bell_poses = 16;

namespace {
// The walls take 0.45 of the haze where the cloth and wood of nearer things take 0.15 and 0.2, so
// the stands sink into the background.
constexpr Ramp wall = hazy({0xf0c8a0, 0xd8a080, 0xb07868, 0x70485c}, 0.45), roof = hazy(Ember, 0.35);
constexpr Colour dark = mix(haze, Ink, 0.5);
}

// top is the crown of the opening, and height counts from where the curve ends, so the whole is
// half + height tall. The paler ball is 1.5 pixels larger and leaves a rim around the dark one.
static void arch(Figure& f, Point top, double half, int height) {
    f.ball({top.x, top.y + half}, half + 1.5, wall[1], 0).ball({top.x, top.y + half}, half, dark, 0);
    f.dot({top.x - half, top.y + half}, dark, whole(2 * half), height);
}

// From their uppermost storey down, 200 wide. Whoever has a seat leans out with a cushion.
static void storeys(Figure& f, int frame, std::initializer_list<double> tops) {
    // The first entry must be the uppermost, as the wall is filled from there down to 176. An
    // empty list has no first entry to read.
    const double highest = *tops.begin();
    f.dot({2, highest}, wall[2], 196, whole(176 - highest)).dot({2, highest}, wall[1], 5, whole(176 - highest));
    f.dot({180, highest}, wall[3], 18, whole(176 - highest));
    for (double y : tops) {
        f.dot({0, y - 2}, wall[1], 200, 2).dot({2, y}, wall[4], 196, 2);
        for (int i = 0; i < 9; i++) {
            const double x = 16 + 21 * i;
            // Ends at y + 7 + 6 + 15 = y + 28 in the upper storeys, which is where the lit window
            // has its sill. The lowest, at 142, gets 22 and comes down to the ground.
            arch(f, {x, y + 7}, 6, y > 140 ? 22 : 15);
            for (double bar = -4; y > 140 && bar < 6; bar += 4) f.dot({x + bar, y + 9}, wall[4], 1, 26);
            // Nobody sits behind the bars of the lowest storey, nor where among answers 0. The
            // frame is no part of the question, so the same seats stay empty through all the
            // poses.
            if (y > 140 || among(3, i, whole(y), 1) == 0) continue;
            lit_window(f, {x, y + 28}, {5, 19}, dark);
            // Neighbours are three poses apart, so that the cushions do not rise and fall
            // together.
            f.ball({x, y + 27}, {7, 6 + wave(frame + 3 * i, bell_poses)}, roof).dot({x - 7, y + 21}, wall[1], 14, 2);
        }
    }
}

static void flagpoles(Figure& f, int frame, double foot, std::initializer_list<double> columns) {
    for (double x : columns) {
        f.dot({x, foot - 28}, wood[2], 1, 28);
        // Adding the column puts pennants out of step. The number runs far past the four poses, up
        // to 15 + 188 = 203, so pennant has to wrap it.
        pennant(f, {x + 1, foot - 28}, 10, hazy(x < 100 ? Gold : Ember, 0.2), frame + whole(x));
    }
}

// The stands, and over them the bell that calls to dinner.
SPRITE(sprDecorStands, standing(200, 176, bell_poses), [](Figure& f, int frame) {
    // The poles come first and reach down to 82, two pixels past the top of the wall at 80, so the
    // storeys painted over them hide their feet.
    flagpoles(f, frame, 82, {8, 40, 158, 188});
    storeys(f, frame, {80, 112, 142});
    f.dot({78, 30}, wall[2], 44, 49).dot({78, 30}, wall[1], 3, 49).dot({116, 30}, wall[3], 6, 49);
    arch(f, {100, 35}, 16, 24);
    f.form({{72, 32, cusp}, {90, 20}, {100, 4, cusp}, {110, 20}, {128, 32, cusp}}, roof).ball({100, 4}, 2.5, brass);
    f.group({.at = {100, 41}, .tilt = 20 * wave(frame, bell_poses)}, [&] {
        // The clapper swings against the bell and a little out of time with it. It is drawn first,
        // so the bell covers its upper part and the rest shows under the rim at 23.
        f.ball({-4 * wave(frame, bell_poses, 2), 25}, 3, far(brass));
        f.form({{0, 0}, {7, 5}, {8, 16}, {12, 23, cusp}, {-12, 23, cusp}, {-8, 16}, {-7, 5}}, brass);
    });
    f.outline({});
});
MOVES(sprDecorStands, {.poses = bell_poses, .pace = 6});

SPRITE(sprDecorWing, standing(200, 176, bell_poses), [](Figure& f, int frame) {
    flagpoles(f, frame, 114, {24, 76, 124, 176});
    // The same 112 and 142 as in the stands, so that the storeys run on in one line where the
    // pictures stand side by side. Change them in both.
    storeys(f, frame, {112, 142});
    f.outline({});
});
MOVES(sprDecorWing, {.poses = bell_poses, .pace = 6});

// What makes a butler see red.
SPRITE(sprDecorNapkin, {.width = 18, .height = 34, .origin = {9, 0}}, [](Figure& f, int) {
    f.flat({{2, 1}, {16, 1}, {16, 26}, {9, 33}, {2, 26}}, jam[2])
        .dot({2, 1}, jam[1], 2, 25)
        .dot({14, 1}, jam[3], 2, 25);
    f.dot({0, 0}, brass[2], 18, 2).dot({8, 13}, brass[1], 1, 11).dot({6, 12}, brass[1], 5, 2);
    for (double x : {6, 8, 10}) f.dot({x, 7}, brass[1], 1, 5);
    f.outline({});
});
MOVES(sprDecorNapkin, {.swings = 2});

// For the guest of honour. He is at table, and has been for a hundred years.
SPRITE(sprDecorThrone, standing(32, 48, 1), [](Figure& f, int) {
    f.dot({6, 10}, brass[2], 20, 36).dot({6, 10}, brass[1], 2, 36).dot({24, 10}, brass[3], 2, 36);
    f.dot({9, 14}, jam[2], 14, 16).dot({9, 14}, jam[1], 14, 2).dot({3, 30}, jam[2], 26, 6).dot({3, 30}, jam[1], 26, 2);
    f.dot({2, 24}, brass[2], 4, 22).dot({26, 24}, brass[3], 4, 22);
    for (double x : {7, 12, 19, 24}) f.dot({x, 2}, brass[1], 1, 8);
    f.ball({16, 5}, {3, 5}, brass).outline({});
});

// Where the butlers wait until somebody rings.
SPRITE(sprDecorStall, standing(36, 46, 1), [](Figure& f, int) {
    // The opening runs down past the foot of the picture; the pale strip at 44 closes it off, and
    // the bars end on that strip.
    arch(f, {18, 3}, 14, 30);
    f.dot({2, 44}, wall[1], 32, 2);
    for (double x : {8, 14, 21, 27}) f.dot({x, 6}, brass[3], 1, 38);
    f.dot({5, 24}, brass[2], 26, 2).ball({18, 25}, 2.5, brass);
});

static void awning(RoomPlan& room, int column, int row, int tiles) {
    for (int i = 0; i < tiles; i++) hang(room, sprDecorAwning, column + i, row + 0.3);
}

ROOM(roomLevel6_1_fixed, Picnic) {
    // As many as there are butlers, the small c, in the map below.
    about(plan).residents = 3;
    plan.map(R"(
                                  22222222222222222222222                                                                           222222222222222222
                                  22222222222222222222222                                                                                          222
                                  22222222222222222222222                                                                                          222
                                  22                 22                                                                   *                        222
                                                     22                      D          S            *             *                      S   C    222
                                                     22                    2222222   -----    *    ----   ----   ----   -----    222222222222222222222
                                            p C p  S 22                                     ----                               22222222222222222222222
                               22222222---2222222222222                                                     --               2222222222222222222222222
                               222222                                                                           22222222222222222222222222222222222222
    P    w      ---  ---   p 222                                                                              2222222222222222222222222222222222222222
##############            222222 C p  *                  p                              --         --       222222222222222222222222222222222222222222
##############      c     22222222222                  222  p          p  C                 c         C     222222222222222222222222222222222222222222
##############22222222222222222222222            c     22222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222
##############2222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222222
)")
        .like(picnic_level);
    // Both wings stand 12.2 columns from the middle of the stands at 95, and on the same row,
    // 12.6, or their storeys would not meet.
    for (double wing : {82.8, 107.2}) landmark(plan, sprDecorWing, wing, 12.6);
    landmark(plan, sprDecorStands, 95, 12.6);
    // The '2' is the digit that the map uses for the ground around these places; if it changes
    // there, it has to change here and in the calls below.
    wall_behind(plan, {35, 3, 54, 12}, '2');
    conceal(plan, {32, 9, 36, 10}, '2');
    wall_behind(plan, {132, 1, 146, 4}, '2');
    for (double column : {134.5, 144.5}) hang(plan, sprDecorNapkin, column, 1);
    for (double stall : {118.5, 124.0, 129.5, 135.0, 140.5, 146.0}) on_the_wall(plan, sprDecorStall, stall, 12);
    put_board(plan, sprBoardDrop, 40.5, 5);
    lamps(plan, garden_lamps, 7, 2);
    // The awnings follow the dashes in the map, with rows and columns counted from 0: row 9 has
    // three dashes from column 16 and three from 21. Move a platform there and its awning has to
    // be moved by hand. The pairs of dashes, and the bridge of three in row 7, have none.
    for (int column : {16, 21}) awning(plan, column, 9, 3);
    for (int column : {85, 120}) awning(plan, column, 5, 5);  // one comes from below
    for (int column : {99, 106, 113}) awning(plan, column, 5, 4);
    awning(plan, 92, 6, 4);
    for (double column : {37.5, 43.5, 47.5, 51.5}) hang(plan, sprDecorNapkin, column, 3);
    for (double column : {75.8, 81.2}) hang(plan, sprDecorNapkin, column, 5.8);
    for (double column : {43.0, 48.0}) hang(plan, sprDecorLampString, column, 8);
    decorate(plan, {{sprDecorTree, 1.4, 1},
                    {sprDecorChair, 10.6},
                    {sprDecorSign, 13, 1},
                    {sprDecorPicnic, 15.4, 2, 11},
                    {sprDecorChair, 24, 1, 11},
                    {sprDecorLantern, 32.4},
                    {sprDecorChair, 45, 1, 10},
                    {sprDecorLantern, 58.8, 1},
                    {sprDecorPicnic, 63, 5},
                    {sprDecorChair, 72.5, 1, 10},
                    {sprDecorLantern, 80, 1},
                    {sprDecorChair, 81},
                    {sprDecorSign, 62, 2, 10},
                    {sprDecorSign, 104.5, 2, 10},
                    {sprDecorSign, 114, 0, 7},
                    {sprDecorTree, 118.5, 2, 7},
                    {sprDecorThrone, 139.5, 0, 4}});
}
