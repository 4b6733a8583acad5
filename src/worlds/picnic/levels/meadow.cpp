// The mill meadow: first steps. Those who live here show how it is done.
#include "levels/secrets.h"
#include "state/about_room.h"
#include "state/globals.h"
#include "worlds/picnic/decor.h"
#include "worlds/picnic/haze.h"
#include "worlds/picnic/land.h"

// Paints a mill with turning sails, a clump of wheat and a wall post, then builds the room
// roomLevel_1_fixed from a text map with scenery and residents laid over it. Each picture is a
// function of a frame number: the mill uses it to turn, the wheat to vary its ears, the post to
// tell left from right. Positions after the map are read off it by hand. The helpers such as hang
// and decorate count in columns and rows, while place counts in pixels, hence the factors of
// tile_size. A row or column inserted in the map means shifting those numbers too.
class objObserver;
class objPlatformReverse;
class objTalkingbutterfly_blue;
class objTalkingbutterfly_red_hi;
class objrichesreeflocation_norm;

// The number of pictures, the cycle in MOVES and the step of the sails all hang on this: 90 / 30
// gives 3 degrees a frame. A quarter turn is enough because the four sails are alike and 90
// degrees apart, so frame 0 follows frame 29, at 87 degrees, without a jump.
constexpr int mill_poses = 30;  // in a quarter turn

// Its sails are tablecloths.
SPRITE(sprDecorMill, standing(132, 164, mill_poses), [](Figure& f, int frame) {
    constexpr Ramp wall = hazy(Bone, 0.3), roof = hazy(Ember, 0.28), beam = hazy(Wood, 0.3);
    f.form({{50, 70, cusp}, {82, 70, cusp}, {86, 120}, {94, 166, cusp}, {38, 166, cusp}, {46, 120}}, wall,
           {.puff = 0.8});
    // Nothing here depends on the frame, so the flecks on the wall keep still while the sails
    // turn.
    for (int i = 0; i < 14; i++) f.dot({51.0 + among(26, i, 0, 1), 84.0 + i * 5}, wall[3], 4, 1);
    f.form({{45, 74, cusp}, {51, 56}, {66, 44, cusp}, {81, 56}, {87, 74, cusp}, {66, 76}}, roof);
    f.dot({64, 94}, beam[4], 4, 11).dot({63, 105}, wall[1], 6, 1);
    f.dot({36, 126}, beam[2], 60, 2).dot({38, 128}, beam[4], 56, 1).dot({36, 119}, beam[2], 60, 1);
    // The rails start at 36 and are 60 wide, so their last pixel is 95. The last post would fall
    // on 96 and is pulled in by one.
    for (double x = 36; x < 97; x += 6) f.dot({x - (x > 90), 119}, beam[3], 1, 7);
    // The group turns about the hub at {66, 66}, so a sail is drawn once, lying along the x axis
    // from 0, and its tilt does the rest: at frame 10 the sails stand at -30, 60, 150 and 240
    // degrees.
    for (int sail = 0; sail < 4; sail++)
        f.group({.at = {66, 66}, .tilt = 90.0 * sail - 90.0 * frame / mill_poses}, [&] {
            f.part([&] {
                // Eight columns of three squares. Because three is odd, the parity of check flips
                // from one column to the next as well as down a column, which gives a chequered
                // cloth; with an even number of rows it would come out striped.
                for (int check = 0; check < 24; check++) {
                    double x = 14 + check / 3 * 6, y = 1 + check % 3 * 5;
                    f.flat({{x, y}, {x + 6, y}, {x + 6, y + 5}, {x, y + 5}}, check % 2 ? roof[1] : wall[1]);
                }
                f.limb({0, 0}, {63, 0}, 1.4, beam);
            });
        });
    // The hub comes after the sails so that it covers the spot where the four spars meet.
    f.ball({66, 66}, 4.5, brass).outline({});
});
MOVES(sprDecorMill, {.poses = mill_poses, .pace = 4});

SPRITE(sprDecorWheat, standing(26, 22), [](Figure& f, int frame) {
    constexpr Ramp straw = hazy(Gold, 0.3);
    // The feet of the stalks are the same in each frame and only the ears take the frame into
    // account, so another frame gives another clump on the same ground.
    for (int i = 0; i < 8; i++) {
        Point ear{2.0 + 3 * i + among(2, i, frame, 1), 3.0 + among(7, i, frame, 2)};
        f.stroke({{3.0 + 2.7 * i, 21}, ear}, straw[3]).ball(ear + Point{0.5, 1}, {1.4, 3.5}, straw);
    }
    f.outline({});
});
MOVES(sprDecorWheat, {.leans = 3});

// Carries a wall that ends above a passage: a left one, a right one.
SPRITE(sprHousePost, {.width = 16, .height = 48, .frames = 2}, [](Figure& f, int frame) {
    // The two frames mirror each other in the 16 pixels: the left post covers 2 to 10 and its
    // brace reaches right to 16, the right post covers 6 to 14 and its brace reaches left to 0.
    const double x = frame ? 6 : 2;
    f.flat({{x, 0}, {x + 8, 0}, {frame ? 0.0 : 16.0, 0}, {x + 4, 12}}, wood[4]);
    f.dot({x, 0}, wood[2], 2, 48).dot({x + 2, 0}, wood[3], 4, 48).dot({x + 6, 0}, wood[4], 2, 48);
    f.dot({0, 0}, wood[2], 16).dot({0, 1}, wood[3], 16, 2).dot({x - 1, 44}, wood[3], 10, 4).outline({});
});

// The blank first line of the map counts as row 0. That puts P in row 10 and the ground under it
// in row 11, and the rows given further down rely on it.
ROOM(roomLevel_1_fixed, Picnic) {
    about(plan).residents = 10;
    plan.entry([] { global.richesreeflocationdisplay = true; })
        .map(R"(

                                                                           /555555555555555\
                                                                          /55555555555555555\
                                                                          5555555555555555555
                                                                            4             4
                                              *                                           4                                * S *
                                            ====                                          4                               ======
                                     =====                                        o       4
                                                                        55555553333333----4                   /#####-                 #######\
                  ####\     ^                                         555555555                     ===      /######               ===########\       5 o  o 5
   P          #########\   ===              C                   o   55555                      ===          /#######            ===   #########\     /###############            D
########################\       ##   ###########  o    o /##############5 C S   *  *            o    o     /########   *  *   C       ##########\   /################      ###########
################################## ^ ###################################5555555######################################################################################  s   ###########
######################################################################################################################################################################################
)")
        .like(picnic_level);
    landmark(plan, sprDecorMill, 63, 11.1);
    wall_behind(plan, {76, 4, 90, 11}, '3');
    // The letter is the one that stands beside C and S in the map.
    conceal(plan, {73, 10, 78, 11}, '5');
    // Each post hangs right under the end of its wall. The left 4 stands in row 4 alone, so its
    // post starts at row 5; the right one runs down to row 8, so its post starts at row 9. With 48
    // pixels a post fills three rows and ends on the floor.
    hang(plan, sprHousePost, 76, 5);
    hang(plan, sprHousePost, 90, 9, 1);
    put_board(plan, sprBoardJump, 12);
    put_board(plan, sprBoardLedge, 33);
    put_board(plan, sprBoardStrike, 41, 9);
    put_board(plan, sprBoardDrop, 87.8, 6);
    put_board(plan, sprBoardDash, 160.5);
    put_board(plan, sprBoardDoor, 174.5);
    decorate(plan, {{sprDecorTree, 1.5},           {sprDecorPicnic, 5.5},         {sprDecorChair, 7},
                    {sprDecorBush, 9, 1},          {sprDecorFence, 14.6},         {sprDecorFence, 15.6, 1},
                    {sprDecorFence, 16.6, 3},      {sprDecorTree, 19.6, 1},       {sprDecorBush, 26.4, 0, 11},
                    {sprDecorPicnic, 30.5, 3, 11}, {sprDecorLantern, 57},         {sprDecorTree, 49.5, 2},
                    {sprDecorPicnic, 84.5, 4, 10}, {sprDecorChair, 80, 1, 6},     {sprDecorLantern, 92.6, 0, 9},
                    {sprDecorTree, 96.5, 2, 11},   {sprDecorTree, 101.4, 0, 11},  {sprDecorFence, 152},
                    {sprDecorFence, 153, 2},       {sprDecorFence, 154, 3},       {sprDecorBush, 163.4, 1},
                    {sprDecorTree, 180},           {sprDecorLantern, 172, 1},     {sprDecorTree, 113, 1},
                    {sprDecorPicnic, 114.8, 2},    {sprDecorFlower, 117.4, 2},    {sprDecorBush, 120, 0, 10},
                    {sprDecorPicnic, 124, 1, 10},  {sprDecorStump, 132.4, 0, 11}, {sprDecorLantern, 136},
                    {sprDecorChair, 138, 1},       {sprDecorTree, 140.6, 2}});
    // The frame comes from the column, cut to a whole number: 52, 53.5 and 55 give 1, 2 and 1, so
    // close neighbours differ and the field looks the same on every visit.
    for (double column : {38.0, 46.5, 52.0, 53.5, 55.0, 59.0, 60.3, 66.0, 67.2, 94.0, 99.0, 156.0})
        decorate(plan, {{sprDecorWheat, column, double(int(column) % 3), 10}});
    hang(plan, sprDecorLampString, 77.5, 4);
    hang(plan, sprDecorLampString, 82.5, 4, 1);
    hang(plan, sprDecorLampString, 79.5, 9, 1);
    // The height 7.6 is repeated for the two turning points below, and the start at 118 lies
    // between them, at 116 and 129. Whoever moves the ferry must move all three.
    ferry(plan, 118, 7.6);
    // It turns at a board, where a wall would hold whoever hangs from it, and short of whoever climbs the steps below.
    for (double column : {116, 129}) plan.place<objPlatformReverse>(column * tile_size, 7.6 * tile_size);

    plan.place<objrichesreeflocation_norm>(0, 0)
        .place<objTalkingbutterfly_blue>(150, 146)
        .place<objTalkingbutterfly_red_hi>(950, 146)
        // He has found out what the mushrooms are for, and will never stop.
        .place<objObserver>(28 * tile_size + 8, 110);
}
