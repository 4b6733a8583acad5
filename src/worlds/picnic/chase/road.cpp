// The flight from Zadave Vazu: six stretches of about eight seconds, and at the end a high road and a low one.
#include "levels/land.h"
#include "state/about_room.h"
#include "worlds/picnic/chase/followers.h"
#include "worlds/picnic/chase/road_pictures.h"
#include "worlds/picnic/chase/road_props.h"
#include "worlds/picnic/chase/terrain.h"
#include "worlds/picnic/decor.h"

class Fireflies;
class objSky_RR;
class objParallaxLayer_RRRClouds;
class objParallaxLayer_RRRClouds3;
class objParallaxChangeRR;
class objParallaxChangeRR_2;
class objLevel_run_fixed;
class objChangespeed_run;
class obj_desync;
class obj_desync_nojump;
class obj_desync_player;
class obj_desync_crash;
class objClear_1;
class objSpikes_run;

namespace {

constexpr int rows = 18, columns = 560;

// Jump: crabs, and steps that stop whoever is late. Then a wall that one kick back onto a board gets over.
constexpr RoadStretch lawn{0, R"(
                                                                                   ####\
                                                                           --------#####\
                                                                                   ######\
                                c   ############               c  #######          #######\
############################################################################################
############################################################################################
############################################################################################
############################################################################################
############################################################################################
############################################################################################
############################################################################################
############################################################################################
############################################################################################
############################################################################################
)"};

// Gaps, at last so close that each landing is the next run-up.
constexpr RoadStretch crags{92, R"(
                                       #########
##########   ##########    #########   #########
##########   ##########    #########   #########     ########    #####    #####    #########
##########   ##########    #########   #########     ########    #####    #####    #########
##########x  ##########x   #########x  #########     ########    #####    #####    #########
################################################x    ########x   #####x   #####x   #########
############################################################################################
############################################################################################
############################################################################################
############################################################################################
############################################################################################
)"};

// Drop through the tables before the hampers; but not while forks lie below.
constexpr RoadStretch marquee{184, R"(
                     HHH
                     HHH
                     HHH                                HHH
                     HHH                                HHH                         HHH
                     HHH                                HHH                         HHH
333333------------------                                HHH                         HHH
######                                                  HHH                         HHH
######                           --------------------------                         HHH
######3333333333333333333333333333                                 --------------------
##################################x          33333333333333333333333
##################################33333333333#######################       33333333333333333
####################################################################x      #################
####################################################################3333333#################
############################################################################################
)"};

// Three shafts, each climbed with two kicks.
constexpr RoadStretch keep{276, R"(
                                  S
                                  S                                 S
                                  S                                 S
              S                   S                                 S
              S                   S   SSSSSSSSS                     S
              S                       SSSSSSSSS                     S
              S                       SSSSSSSSSSSS                  S   SSSSSSSSSS
              S                       SSSSSSSSSSSS                      SSSSSSSSSS
              S   SSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSS                   SSSSSSSSSS
                  SSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSS                   SSSSSSSSSS
                  SSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSS
                  SSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSSS
2222222222222222222222222222222222222222222222222222222222222222222222222222222222
2222222222222222222222222222222222222222222222222222222222222222222222222222222222
2222222222222222222222222222222222222222222222222222222222222222222222222222222222
2222222222222222222222222222222222222222222222222222222222222222222222222222222222
)"};

// The planks that rattle fall before he is there.
constexpr RoadStretch bridge{358, R"(
######___________~~~_________SSS______~~~~______~~~~______SSS_____~~~~~______~~~~~____######
######                       SSS                          SSS                         ######
######                       SSS                          SSS                         ######
######                       SSS                          SSS                         ######
######                       SSS                          SSS                         ######
######                       SSS                          SSS                         ######
######                       SSS                          SSS                         ######
######                       SSS                          SSS                         ######
######                       SSS                          SSS                         ######
######                       SSS                          SSS                         ######
)"};

// Whoever takes the last shaft, which nothing forces him to, gets away, and the police land in the forks that the low
// road hops over. It ends, and a cloud goes on.
constexpr RoadStretch cliff{450, R"(
                      S
                      S
                      S
                      S
                      S   S##########    ##SSS######      ###########
                      S   S##########    ##SSS######      ###########
####\                 S   S
#####\                S   S
######\                   S
#######\
########\
########################################################x   ##########################oooooooooooooooooooooooo
######################################################################################
######################################################################################
######################################################################################
######################################################################################
)"};

void lay_road(RoomPlan& room) {
    lay_stretches(room, columns, rows, {lawn, crags, marquee, keep, bridge, cliff});
    run_up(room, 8, -48);
}

// A line across all roads, which no jump misses.
template <class Marker>
void line(RoomPlan& room, double x, int from_row = 0, int to_row = rows) {
    room.place<Marker>(x, from_row * tile_size).stretched(1, to_row - from_row);
}

void mark_road(RoomPlan& room) {
    // Before each wall that has to be kicked off, whoever is late has time for a second try.
    auto clue = [&](double x, int row, int number) {
        room.place<Clue>(x, row * tile_size, [number](Clue& it) { it.frame = number - 1; });
    };
    clue(lawn.x(77), 8, 1);
    clue(keep.x(11), 14, 1);
    clue(keep.x(30), 10, 2);
    clue(keep.x(64), 12, 1);

    // The sea of cloud jumps where canvas and walls hide it.
    line<objParallaxChangeRR>(room, marquee.x(28));
    line<objParallaxChangeRR_2>(room, keep.x(60));

    // Above, the police trip over three sugar lumps and sail into the last gap.
    room.place<obj_desync>(cliff.x(42), 0).stretched(4, 6);
    line<objClear_1>(room, cliff.x(68), 0, 6);
    for (int column = 56; column < 60; column++) room.place<objSpikes_run>(cliff.x(column), 13 * tile_size);

    // Below, they all but have him when he sees his own face. They stop in time; he does not.
    line<objChangespeed_run>(room, cliff.x(63), 8);
    line<obj_desync_nojump>(room, cliff.x(70));
    line<obj_desync_player>(room, cliff.x(71));
    line<EndOfBreath>(room, cliff.x(83));
    room.place<obj_desync_crash>(cliff.x(85), 13 * tile_size);
}

void far_off(RoomPlan& room, const Sprite& picture, double x, double pace, double foot, double depth) {
    room.place<PassingSight>(x, foot, [&picture, pace, depth](PassingSight& it) {
        it.sprite = &picture;
        it.pace = pace;
        it.depth = depth;
    });
}

void stand(RoomPlan& room, const Sprite& picture, double x, int row, double depth = 230) {
    room.place<Decor>(x, row * tile_size, [&picture, depth](Decor& it) {
        it.sprite = &picture;
        it.depth = depth;
    });
}

void paint_horizon(RoomPlan& room) {
    room.place<objSky_RR>(0, 0).place<objParallaxLayer_RRRClouds>(0, 0).on("BG");
    room.place<ChaseHorizon>(0, 0).place<objParallaxLayer_RRRClouds3>(0, 0).place<Sirens>(0, 0).place<Fireflies>(0, 0);
    constexpr double landmark = 0.3, on_the_horizon = 112, behind_the_clouds = 550;
    far_off(room, sprTeacupWheel, lawn.x(40), landmark, on_the_horizon, behind_the_clouds);
    far_off(room, sprSpoonMill, crags.x(44), landmark, on_the_horizon, behind_the_clouds);
    far_off(room, sprTeapotKeep, keep.x(40), landmark, on_the_horizon, behind_the_clouds);
    far_off(room, sprSaltLighthouse, bridge.x(46), landmark, on_the_horizon, behind_the_clouds);
    far_off(room, sprOnionBalloon, cliff.x(48), landmark, 92, behind_the_clouds);
    for (double column = 4; column < 96; column += 7.5) far_off(room, sprWeeds, lawn.x(column), 1.5, 226, -200);
}

void dress_road(RoomPlan& room) {
    decorate(room, {{sprDecorTree, 3},      {sprDecorChair, 7, 1},  {sprDecorPicnic, 9},      {sprDecorLantern, 21},
                    {sprDecorBush, 26, 1},  {sprDecorTree, 40, 1},  {sprDecorPicnic, 44},     {sprDecorLantern, 52},
                    {sprDecorBush, 58, 2},  {sprDecorTree, 69, 2},  {sprDecorChair, 76},      {sprDecorLantern, 84},
                    {sprDecorBush, 97},     {sprDecorBush, 109, 3}, {sprDecorLantern, 123},   {sprDecorTree, 135, 1},
                    {sprDecorBush, 148, 1}, {sprDecorLantern, 178}, {sprDecorLantern, 362.5}, {sprDecorLantern, 449.5},
                    {sprDecorBush, 463, 2}, {sprDecorBush, 481, 1}, {sprDecorLantern, 499},   {sprDecorLantern, 512}});
    along(room, sprParkRailings, lawn.x(0), lawn.x(100), 8 * tile_size, 300);
    stand(room, sprParkGatepost, lawn.x(100), 8, 299);
    signpost(room, sprSign_jump, lawn.x(15), 8);
    signpost(room, sprSign_kick, lawn.x(72), 8);

    nothing_behind(room, {crags.first, 0, marquee.first - 1, rows - 1});  // gaps are seen sooner against the sky

    along(room, sprMarqueeWall, marquee.x(0), marquee.x(90), 0, 300);
    for (double column : {0, 90}) stand(room, sprMarqueePole, marquee.x(column), rows, 290);
    stand(room, sprTieredCake, marquee.x(42), 11);
    signpost(room, sprSign_drop, marquee.x(12), 9);
    signpost(room, sprSign_drop, marquee.x(49), 11);
    signpost(room, sprSign_drop, marquee.x(78), 12);

    along(room, sprKeepWall, keep.x(-2), keep.x(82), 72, 300);
    for (double x : {keep.x(14.5), keep.x(34.5), keep.x(68.5), cliff.x(22.5), cliff.x(26.5)})
        stand(room, sprSugarColumn, x, 14);
    signpost(room, sprSign_kick, keep.x(9), 14);

    along(room, sprBridgeRopes, bridge.x(1.5), bridge.x(88.5), 8 * tile_size, 230);
    for (double column : {1.5, 30.5, 59.5, 88.5}) stand(room, sprChopstickPylon, bridge.x(column), 8, 225);

    nothing_behind(room, {cliff.first + 20, 0, columns - 1, rows - 1});
    signpost(room, sprSign_kick, cliff.x(17), 13);
    for (double column : {31, 35, 43, 50, 60, 67}) stand(room, sprViaductPier, cliff.x(column), 13);
    stand(room, sprWayOut, cliff.x(66), 6);
    stand(room, sprWantedHoarding, cliff.x(78), 13);
    along(room, sprCloudShelf, cliff.x(86), cliff.x(110), 13 * tile_size, 205);
}

const Land Chase = chase_land("The road out of Zadave Vazu", picnic_look)
                       .letter<Hamper>('H')
                       .letter<LoosePlank>('~')
                       .letter<CloudUnderfoot>('o');

}

ROOM(roomRichesReef_run, Chase) {
    about(plan).banner = AboutRoom::chase_banner;
    plan.like(lay_road).like(paint_horizon).like(dress_road).like(mark_road).place<objLevel_run_fixed>(0, 0);
}
