// Zadave Vazu, the second half: cliffs, a bull ring, the royal garden, and a picnic. It is getting late.
#include "art/figure.h"
#include "framework/banners.h"
#include "levels/decor.h"
#include "physics/terrain.h"
#include "worlds/picnic/decor.h"
#include "worlds/picnic/land.h"

class objAlertSystem_2;
class objGameSaved;
class objLevel;
class objMovingPlatform;
class objPlayerSpawnPoint;
class objPlatformReverse;
class objSemiSolidBlock;
class objSushi;
class objTransfer_2;
class objTransition_1;
class objTwoTrigger;

// A tray that goes up and down between the ground and a row. Nothing is dug out below it: whoever is underneath must
// be able to walk away.
static void lift(RoomPlan& room, double column, double highest) {
    double x = column * tile_size;
    room.place<objMovingPlatform>(x, ground_at(room.tiles, x, highest) - 8)
        .place<objPlatformReverse>(x, (highest - 1) * tile_size);
}

// One that goes from wall to wall.
static void ferry(RoomPlan& room, double column, double row) {
    room.place<objMovingPlatform>(column * tile_size, row * tile_size).placements.back().setup = [](Instance& tray) {
        static_cast<objBlock&>(tray).hsp = 1;
        static_cast<objBlock&>(tray).vsp = 0;
    };
}

// Posts with a lamp, five tiles apart, and strings of small ones between them.
static void lamps(RoomPlan& room, double column, int posts, double under = 0) {
    for (int i = 0; i < posts; i++, column += 5) {
        decorate(room, {{sprDecorLantern, column, 0, under}});
        double top = ground_at(room.tiles, column * tile_size, under) / tile_size - 2.3;
        if (i + 1 < posts) hang(room, sprDecorLampString, column - 0.22, top, i % 2);
    }
}

// Striped cloth under a board, on two poles.
SPRITE(sprDecorAwning, {.width = 16, .height = 14}, [](Figure& f, int) {
    for (int x = 0; x < 16; x++) {
        const Ramp& cloth = x < 8 ? Blood : Bone;
        int length = 9 + (x % 8 > 0 && x % 8 < 7) + (x % 8 > 1 && x % 8 < 6);
        f.dot({double(x), 0}, cloth[3], 1, 3).dot({double(x), 3}, cloth[x % 8 == 7 ? 3 : 2], 1, length - 3);
    }
    f.outline({});
});
SPRITE(sprDecorPole, {.width = 3, .height = 16}, [](Figure& f, int) {
    f.dot({0, 0}, Wood[2], 1, 16).dot({1, 0}, Wood[3], 1, 16).dot({2, 0}, Wood[4], 1, 16).outline({});
});
static void awning(RoomPlan& room, int column, int row, int tiles) {
    double ground = ground_at(room.tiles, column * tile_size, row + 1) / tile_size;
    for (double y = row + 0.3; y < ground; y++)
        for (double x : {column + 0.1, column + tiles - 0.3}) hang(room, sprDecorPole, x, y);
    for (int i = 0; i < tiles; i++) hang(room, sprDecorAwning, column + i, row + 0.3);
}

// Clipped leaves over a wall, a tile of them. The higher frames have an edge on the left, the right, or both.
SPRITE(sprDecorHedge, {.width = 16, .height = 16, .frames = 16}, [](Figure& f, int frame) {
    int kind = frame % 4, edges = frame / 4;
    f.dot({0, 0}, Leaf[4], 16, 16);
    for (int i = 0; i < 12; i++) {
        Point leaf{2.0 + i % 4 * 4 + i / 4 % 2 * 2, 2.5 + i / 4 * 5 + (i + kind) % 2};
        f.ball(leaf, {2.6, 2.1}, i % 6 == kind ? far(Leaf) : far(far(Leaf)));
    }
    if (kind % 2) f.dot({3.0 + 2 * kind, 4.0 + 2 * kind}, Pink[1], 2, 2).dot({4.0 + 2 * kind, 5.0 + 2 * kind}, Gold[2]);
    if (edges & 1) f.dot({0, 0}, Ink, 1, 16);
    if (edges & 2) f.dot({15, 0}, Ink, 1, 16);
    f.outline({});
});
static void hedge(RoomPlan& room, int column, int row, int across, int down) {
    for (int i = 0; i < across * down; i++) {
        int x = i % across, y = i / across, edges = (x == 0 ? 1 : 0) + (x == across - 1 ? 2 : 0);
        int frame = 4 * edges + (3 * (column + x) + 5 * (row + y)) % 7 % 4;
        room.place<Decor>((column + x) * tile_size, (row + y) * tile_size + 6, [frame](Decor& leaves) {
            leaves.sprite = &sprDecorHedge;
            leaves.frame = frame;
            leaves.animation_speed = 0;
            leaves.depth = layer("Tiles_1") - 1;
        });
    }
}

// clang-format off

// High and low. Trays lead up to the cook, the ground leads to what she was going to cook, and both lead on.
ROOM(roomLevel5_1_fixed, Picnic)
    .like(picnic_level)
    .map(R"(
                            ######                                               #######              #######
                             ####                                                 #####                ####
                             b                                                     b                    b

#                                                                                                                       *p
##                  *p                        o                            ################         ##########         #####         =======
###              #######   ######    ==========                             ###  ######               #######           ###                        #########
####              #####     ####                        o      w  o                                                                            ===  #######
####                                                  /##############                                                                                #####
####\                               /##   ##\        /##################                      ==                            ##   ##                          ===
#####\  P                          /###   ###\      /############          ####   ==   ####        ####   ######      o     ##   ##                               o    w   D
###########################   ######### s ######################           ####        ####        ####   ######   #######  ## s ##   ###### ######    ==    ##################
###########################   ##################################   * C     ####  c     ####     c  ####    ####     #####   #######    ####  ######  r       ##################
###########################   ########################################################################     ####      ###     #####      ##   ##################################
)")
    .place<objPlatformReverse>(2128, 80)
    .place<objTwoTrigger>(2320, 64).stretched(1, 3)
    .like([](RoomPlan& room) {
        lift(room, 14, 6);
        lift(room, 72, 5);
        ferry(room, 92, 5);
        ferry(room, 112, 5);
        ferry(room, 126, 5);
        decorate(room, {
            {sprDecorBush, 2.3, 1}, {sprDecorTree, 7.5, 1}, {sprDecorGrassFront, 8, 1, 0, true},
            {sprDecorTuft, 9.5, 1}, {sprDecorFlower, 10.3, 2}, {sprDecorSign, 11.5, 2}, {sprDecorBush, 12.6},
            {sprDecorFence, 18.5, 0, 8}, {sprDecorFlower, 19, 4}, {sprDecorFence, 19.5, 1, 8},
            {sprDecorFence, 20.5, 2, 8}, {sprDecorTuft, 22, 0, 8, true}, {sprDecorTuft, 25, 2, 8},
            {sprDecorChair, 29.5, 2}, {sprDecorTuft, 31, 1}, {sprDecorPicnic, 31.5, 0, 8}, {sprDecorBush, 31.5, 2},
            {sprDecorGrassFront, 33, 2, 8, true}, {sprDecorSign, 37.7, 1, 8}, {sprDecorBush, 43.6, 3, 8},
            {sprDecorFlower, 48}, {sprDecorFlower, 48.6, 3}, {sprDecorLantern, 49.3}, {sprDecorBush, 51.7},
            {sprDecorFlower, 55}, {sprDecorTuft, 55.5, 2}, {sprDecorTree, 57}, {sprDecorPicnic, 59.8, 1},
            {sprDecorGrassFront, 60, 0, 0, true}, {sprDecorPicnic, 61, 2}, {sprDecorChair, 62},
            {sprDecorTree, 65.7, 1}, {sprDecorGrassFront, 67, 3, 0, true}, {sprDecorBush, 67.6, 1},
            {sprDecorLantern, 70.6, 1}, {sprDecorBush, 77}, {sprDecorLantern, 77.2, 0, 8}, {sprDecorFlower, 79},
            {sprDecorTuft, 81, 1}, {sprDecorBush, 85.5, 2}, {sprDecorTuft, 88.8, 2, 8}, {sprDecorBush, 101, 0, 8},
            {sprDecorTuft, 104}, {sprDecorFlower, 105, 5}, {sprDecorSign, 108, 0, 8}, {sprDecorBush, 108.5, 3},
            {sprDecorGrassFront, 109, 1, 8, true}, {sprDecorTree, 117, 2, 8}, {sprDecorFlower, 120, 1, 8},
            {sprDecorTuft, 124.8, 0, 8}, {sprDecorBush, 136.5, 0, 8}, {sprDecorPicnic, 138, 4, 8},
            {sprDecorChair, 149.6}, {sprDecorPicnic, 151, 1}, {sprDecorPicnic, 153.5, 2},
            {sprDecorLantern, 159.5, 0, 8}, {sprDecorSign, 164, 2}, {sprDecorFlower, 165}, {sprDecorBush, 168, 1},
            {sprDecorTree, 171.5}, {sprDecorGrassFront, 173, 0, 0, true},
        });
        hang(room, sprDecorLampString, 39.5, 6.4);
    });

// The bull ring. Three butlers, and over each of them less of a bridge.
ROOM(roomLevel6_1_fixed, Picnic)
    .like(picnic_level)
    .map(R"(
#
#
###                                                                             *                  C
###                                                                            ===                ###
#####                               p C p                       w        ===         ===        p ###p
#####   P                         /##########  ===   ===  ############                     ##   ######## D
######################===  ===######                      ############                     #################
######################        ###### * p                ==############==                 ==#################
######################   c    ###############     c       ############     C    c    C     #################
############################################################################################################
)")
    .like([](RoomPlan& room) {
        lamps(room, 10, 2);
        lamps(room, 19.5, 3);
        lamps(room, 43.5, 4);
        awning(room, 73, 8, 3);
        awning(room, 79, 7, 3);
        awning(room, 85, 8, 3);
        decorate(room, {
            {sprDecorChair, 0.5}, {sprDecorChair, 1.7}, {sprDecorTuft, 2.5, 1}, {sprDecorChair, 3.6},
            {sprDecorChair, 4.5, 1}, {sprDecorPicnic, 6, 3}, {sprDecorGrassFront, 6.5, 0, 0, true},
            {sprDecorBush, 7.3, 3}, {sprDecorFlower, 8.7, 2}, {sprDecorSign, 12, 1}, {sprDecorFence, 13.5},
            {sprDecorFence, 14.5, 2}, {sprDecorFence, 15.5, 1}, {sprDecorFence, 16.5, 3}, {sprDecorChair, 20.6},
            {sprDecorPicnic, 21, 2}, {sprDecorChair, 21.5}, {sprDecorTuft, 30.5}, {sprDecorChair, 30.6, 2},
            {sprDecorChair, 31.5, 2}, {sprDecorBush, 35.5}, {sprDecorFlower, 37, 1}, {sprDecorPicnic, 37.4, 1, 10},
            {sprDecorChair, 38.4, 0, 10}, {sprDecorFlower, 39, 3}, {sprDecorLantern, 41, 1, 10},
            {sprDecorTuft, 41, 1}, {sprDecorSign, 42.3, 1}, {sprDecorChair, 43}, {sprDecorChair, 44},
            {sprDecorChair, 59, 2}, {sprDecorChair, 60, 2}, {sprDecorBush, 62.2, 1}, {sprDecorLantern, 63.2},
            {sprDecorFlower, 65.6, 4}, {sprDecorFlower, 66, 2}, {sprDecorGrassFront, 66, 1, 0, true},
            {sprDecorBush, 66.7, 2}, {sprDecorChair, 68.6}, {sprDecorChair, 69.4}, {sprDecorChair, 92, 2},
            {sprDecorSign, 94.6}, {sprDecorTree, 95, 2}, {sprDecorFlower, 95.4, 1}, {sprDecorPicnic, 102.5, 1},
            {sprDecorFlower, 104.3, 2}, {sprDecorGrassFront, 106.5, 2, 0, true}, {sprDecorLantern, 107, 1},
        });
    });

// The royal garden: steps, hands, jokers, a butler overhead, and mushrooms that throw you over hedges. The first of
// those could be climbed; the last stands behind an abyss.
ROOM(roomLevel7_1_fixed, Picnic)
    .like(picnic_level)
    .map(R"(
                              *p                                                j p                       #            #                           *
##                            ===                       ###           j      #######     j     *          #            #                                       ##
##                                                      ###  ===   #######            #######  ##         #     c      #                                       ##
##                         ##              ####         ###                                    ##         ##############                                       ##
##                         ##              ####      == ###                                    ##                                                              ##                        D
##            o            ##              #### w       ###                o                   ##                                                       ^      ##     #  o       g  o   #####
##   P  w    #######     ^ ##     /###############   ########\          ###########      w    ^##                           ^   w      ^       ^      #####    ##############   #############
################################################## s ######################################################  ==  ==  ####################    #####     ###     ############## s #############
##################################################   ###################################################### r        ####################     ###       #      ##############   #############
#########################################################################################################################################      #        #      ##############################
)")
    .like([](RoomPlan& room) {
        hedge(room, 0, 5, 2, 6);
        hedge(room, 27, 7, 2, 4);
        hedge(room, 43, 7, 4, 3);
        hedge(room, 56, 5, 3, 5);
        hedge(room, 95, 6, 2, 5);
        hedge(room, 106, 4, 1, 3);
        hedge(room, 119, 4, 1, 3);
        hedge(room, 159, 5, 2, 5);
        hedge(room, 166, 9, 1, 1);
        lamps(room, 167.6, 2);
        lamps(room, 177, 2);
        decorate(room, {
            {sprDecorFlower, 3.5, 1}, {sprDecorFlower, 4.2, 2}, {sprDecorFlower, 6.4, 3},
            {sprDecorGrassFront, 10, 1, 0, true}, {sprDecorBush, 10.8, 1}, {sprDecorLantern, 12},
            {sprDecorPicnic, 15}, {sprDecorTree, 16.5}, {sprDecorChair, 18.2}, {sprDecorFlower, 21},
            {sprDecorFlower, 21.7, 4}, {sprDecorGrassFront, 22, 2, 0, true}, {sprDecorFlower, 22.4, 2},
            {sprDecorSign, 23.6, 2}, {sprDecorBush, 30.5, 2}, {sprDecorFlower, 32.5, 5}, {sprDecorFlower, 36, 1},
            {sprDecorFlower, 36.7, 1}, {sprDecorFlower, 37.4, 1}, {sprDecorGrassFront, 38, 0, 0, true},
            {sprDecorTree, 39, 2}, {sprDecorBush, 39.5}, {sprDecorTuft, 41.5}, {sprDecorFence, 53.6, 1},
            {sprDecorBush, 54, 3}, {sprDecorFence, 54.6}, {sprDecorFlower, 59.6, 5}, {sprDecorFlower, 60.3, 5},
            {sprDecorTree, 66, 1, 8}, {sprDecorTuft, 68, 1}, {sprDecorFlower, 68.3, 4, 8},
            {sprDecorLantern, 70, 0, 8}, {sprDecorChair, 74, 0, 8}, {sprDecorPicnic, 77, 1, 8},
            {sprDecorPicnic, 79, 2, 8}, {sprDecorFlower, 79, 2}, {sprDecorChair, 81, 2, 8}, {sprDecorFlower, 82, 4},
            {sprDecorTree, 85, 2, 8}, {sprDecorGrassFront, 85, 3, 8, true}, {sprDecorFlower, 86.5, 0, 8},
            {sprDecorFlower, 87.2, 3, 8}, {sprDecorTuft, 88, 2}, {sprDecorBush, 91.5, 1, 8}, {sprDecorBush, 99.5},
            {sprDecorGrassFront, 100, 2, 0, true}, {sprDecorBush, 102.2, 2}, {sprDecorFlower, 104, 1},
            {sprDecorFlower, 104.7, 2}, {sprDecorSign, 105.6, 0, 9}, {sprDecorChair, 109}, {sprDecorPicnic, 115.5, 3},
            {sprDecorLantern, 117.5, 1, 9}, {sprDecorFlower, 121, 5}, {sprDecorFlower, 121.7},
            {sprDecorSign, 122.9, 2, 0, false, true}, {sprDecorGrassFront, 126, 1, 0, true}, {sprDecorTree, 129.8},
            {sprDecorFlower, 133, 2}, {sprDecorSign, 133.7, 1}, {sprDecorBush, 161.6, 1}, {sprDecorTree, 163.5, 2},
            {sprDecorGrassFront, 164, 3, 0, true}, {sprDecorFlower, 168.4, 4}, {sprDecorFlower, 169.2, 2},
            {sprDecorBush, 171}, {sprDecorChair, 178}, {sprDecorPicnic, 179.4, 1},
            {sprDecorGrassFront, 180, 1, 0, true}, {sprDecorChair, 180.8, 2}, {sprDecorFlower, 182.3, 2},
            {sprDecorSign, 183, 1}, {sprDecorTree, 187.3, 1}, {sprDecorSign, 187.8, 1},
        });
    });

// Nobody ever sees it.
ROOM(roomTransfer_DD2, Nowhere).place<objAlertSystem_2>(0, 0);

// ---- The picnic place. The first quiet minute, and the last.

SPRITE(sprDecorBench, {.width = 40, .height = 18, .origin = {20, 18}}, [](Figure& f, int) {
    for (double x : {5, 32}) f.dot({x, 2}, Wood[4], 2, 16).dot({x, 2}, Wood[3], 1, 16);
    for (double y : {2, 6}) f.dot({2, y}, Wood[1], 36, 1).dot({2, y + 1}, Wood[2], 36, 1).dot({2, y + 2}, Wood[4], 36, 1);
    f.dot({0, 11}, Wood[1], 40, 1).dot({0, 12}, Wood[2], 40, 1).dot({0, 13}, Wood[4], 40, 1);
});

ROOM(roomCheckPoint_1, Picnic)
    .entry([] { world_is_over(WorldNumber::picnic); })
    .map(R"(
##
##\.
####\.
######\ P
######################
######################
######################
)")
    .like(picnic_theme)
    .place<objLevel>(0, 0)
    .place<objGameSaved>(0, 0)
    .place<objTransition_1>(0, 0)
    .place<objTransfer_2>(340, 0)
    .stretched(1, 14)
    // A seat that can be stood on, with somebody's dinner
    .place<objSemiSolidBlock>(196, 165)
    .place<objSemiSolidBlock>(212, 165)
    .place<objSushi>(212, 150)
    .like([](RoomPlan& room) {
        lamps(room, 9.5, 3);
        decorate(room, {
            {sprDecorTree, 4.6}, {sprDecorBench, 13.25}, {sprDecorPicnic, 16.6}, {sprDecorPicnic, 18.2, 1},
            {sprDecorChair, 15.2, 2}, {sprDecorFlower, 10.6, 2}, {sprDecorFlower, 11.3, 4}, {sprDecorBush, 20.5, 1},
            {sprDecorGrassFront, 11, 0, 0, true}, {sprDecorGrassFront, 19.5, 2, 0, true},
        });
    });
