// Zadave Vazu, the second half: cliffs, a bull ring, the royal garden, and a picnic. It is getting late.
#include "framework/banners.h"
#include "levels/furnishing.h"
#include "worlds/picnic/decor.h"
#include "worlds/picnic/land.h"

// No member of these kinds is touched here: the rooms below only hand them to place as template
// arguments, so bare declarations are enough.
class objAlertSystem_2;
class objGameSaved;
class objLevel;
class objPlayerSpawnPoint;
class objPlatformReverse;
class objSemiSolidBlock;
class objSushi;
// The last room puts this at x 340 and stretches it 1 by 14. That map is 22 columns wide, which at
// 16 pixels a tile is 352, so the strip stands 12 pixels short of the right end. Widen the map and
// the strip has to move with it.
class objTransfer_2;
class objTransition_1;
class objTwoTrigger;

// Hangs one piece per column, from the given column rightward, 0.3 of a row below the given row.
// So awning(room, 73, 8, 3) fills columns 73, 74 and 75 at 8.3. With tiles at zero nothing is
// hung.
static void awning(RoomPlan& room, int column, int row, int tiles) {
    for (int i = 0; i < tiles; i++) hang(room, sprDecorAwning, column + i, row + 0.3);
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
        // The last gap, columns 124 to 132. The ledge beyond it begins at column 133, which is
        // also where objPlatformReverse is placed: 2128 / 16 = 133 and 80 / 16 = 5.
        ferry(room, 126, 5);
        decorate(room, {
            {sprDecorBush, 2.3, 1}, {sprDecorTree, 7.5, 1},
            {sprDecorFlower, 10.3, 2}, {sprDecorSign, 11.5, 2}, {sprDecorBush, 12.6},
            {sprDecorFence, 18.5, 0, 8}, {sprDecorFlower, 19, 4}, {sprDecorFence, 19.5, 1, 8},
            {sprDecorFence, 20.5, 2, 8},
            {sprDecorChair, 29.5, 2}, {sprDecorPicnic, 31.5, 0, 8}, {sprDecorBush, 31.5, 2},
            {sprDecorSign, 37.7, 1, 8}, {sprDecorBush, 43.6, 3, 8},
            {sprDecorFlower, 48}, {sprDecorFlower, 48.6, 3}, {sprDecorLantern, 49.3}, {sprDecorBush, 51.7},
            {sprDecorFlower, 55}, {sprDecorTree, 57}, {sprDecorPicnic, 59.8, 1},
            {sprDecorPicnic, 61, 2}, {sprDecorChair, 62},
            {sprDecorTree, 65.7, 1}, {sprDecorBush, 67.6, 1},
            {sprDecorLantern, 70.6, 1}, {sprDecorBush, 77}, {sprDecorLantern, 77.2, 0, 8}, {sprDecorFlower, 79},
            {sprDecorBush, 85.5, 2}, {sprDecorBush, 101, 0, 8},
            {sprDecorFlower, 105, 5}, {sprDecorSign, 108, 0, 8}, {sprDecorBush, 108.5, 3},
            {sprDecorTree, 117, 2, 8}, {sprDecorFlower, 120, 1, 8},
            {sprDecorBush, 136.5, 0, 8}, {sprDecorPicnic, 138, 4, 8},
            {sprDecorChair, 149.6}, {sprDecorPicnic, 151, 1}, {sprDecorPicnic, 153.5, 2},
            {sprDecorLantern, 159.5, 0, 8}, {sprDecorSign, 164, 2}, {sprDecorFlower, 165}, {sprDecorBush, 168, 1},
            {sprDecorTree, 171.5},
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
        // Three separate calls, because the ground is broken up. The first starts two columns
        // right of the P, which stands at column 8.
        lamps(room, garden_lamps, 10, 2);
        // Starts on the last stretch of the opening ground, which breaks off after column 21.
        lamps(room, garden_lamps, 19.5, 3);
        // Starts near the right end of the upper deck, which spans columns 35 to 44 after its
        // slope.
        lamps(room, garden_lamps, 43.5, 4);
        awning(room, 73, 8, 3);
        awning(room, 79, 7, 3);
        awning(room, 85, 8, 3);
        // Columns 37.4 and 38.4 lie under the upper deck, so the picnic and the chair there carry
        // a fourth number, 10. The flowers at 37 and 39 have none. Take care not to drop it when
        // shifting things sideways.
        decorate(room, {
            {sprDecorChair, 0.5}, {sprDecorChair, 1.7}, {sprDecorChair, 3.6},
            {sprDecorChair, 4.5, 1}, {sprDecorPicnic, 6, 3},
            {sprDecorBush, 7.3, 3}, {sprDecorFlower, 8.7, 2}, {sprDecorSign, 12, 1}, {sprDecorFence, 13.5},
            {sprDecorFence, 14.5, 2}, {sprDecorFence, 15.5, 1}, {sprDecorFence, 16.5, 3}, {sprDecorChair, 20.6},
            {sprDecorPicnic, 21, 2}, {sprDecorChair, 21.5}, {sprDecorChair, 30.6, 2},
            {sprDecorChair, 31.5, 2}, {sprDecorBush, 35.5}, {sprDecorFlower, 37, 1}, {sprDecorPicnic, 37.4, 1, 10},
            {sprDecorChair, 38.4, 0, 10}, {sprDecorFlower, 39, 3},
            {sprDecorSign, 42.3, 1}, {sprDecorChair, 43}, {sprDecorChair, 44},
            {sprDecorChair, 59, 2}, {sprDecorChair, 60, 2}, {sprDecorBush, 62.2, 1}, {sprDecorLantern, 63.2},
            {sprDecorFlower, 65.6, 4}, {sprDecorFlower, 66, 2},
            {sprDecorBush, 66.7, 2}, {sprDecorChair, 68.6}, {sprDecorChair, 69.4}, {sprDecorChair, 92, 2},
            {sprDecorSign, 94.6}, {sprDecorTree, 95, 2}, {sprDecorFlower, 95.4, 1}, {sprDecorPicnic, 102.5, 1},
            {sprDecorFlower, 104.3, 2}, {sprDecorLantern, 107, 1},
        });
    });

// The royal garden: steps, hands, jokers, a butler overhead, and mushrooms that throw you over hedges. The first of
// those could be climbed; the last stands behind an abyss.
ROOM(roomLevel7_1_fixed, Picnic)
    .like(picnic_level)
    .map(R"(
                              *p                                                j p                       1            1                           *
11                            ===                       111           j      #######     j     *          1            1                                       11
11                                                      111  ===   #######            #######  11         1     c      1                                       11
11                         11              1111         111                                    11         ##############                                       11
11                         11              1111      == 111                                    11                                                              11                        D
11            o            11              1111 w       111                o                   11                                                       ^      11     1  o       g  o   #####
11   P  w    #######     ^ 11     /###############   ########\          ###########      w    ^11                           ^   w      ^       ^      #####    ##############   #############
################################################## s ######################################################  ==  ==  ####################    #####     ###     ############## s #############
##################################################   ###################################################### r        ####################     ###       #      ##############   #############
#########################################################################################################################################      #        #      ##############################
)")
    .like([](RoomPlan& room) {
        // A three-tile pit, columns 173 to 175, splits the end of this garden. This call starts on
        // the bank before it and the next one on the bank behind it, where the D stands.
        lamps(room, garden_lamps, 167.6, 2);
        lamps(room, garden_lamps, 177, 2);
        decorate(room, {
            {sprDecorFlower, 3.5, 1}, {sprDecorFlower, 4.2, 2}, {sprDecorFlower, 6.4, 3},
            {sprDecorBush, 10.8, 1}, {sprDecorLantern, 12},
            {sprDecorPicnic, 15}, {sprDecorTree, 16.5}, {sprDecorChair, 18.2}, {sprDecorFlower, 21},
            {sprDecorFlower, 21.7, 4}, {sprDecorFlower, 22.4, 2},
            {sprDecorSign, 23.6, 2}, {sprDecorBush, 30.5, 2}, {sprDecorFlower, 32.5, 5}, {sprDecorFlower, 36, 1},
            {sprDecorFlower, 36.7, 1}, {sprDecorFlower, 37.4, 1},
            {sprDecorTree, 39, 2}, {sprDecorBush, 39.5}, {sprDecorFence, 53.6, 1},
            {sprDecorBush, 54, 3}, {sprDecorFence, 54.6}, {sprDecorFlower, 59.6, 5}, {sprDecorFlower, 60.3, 5},
            {sprDecorTree, 66, 1, 8}, {sprDecorFlower, 68.3, 4, 8},
            {sprDecorLantern, 70, 0, 8}, {sprDecorChair, 74, 0, 8}, {sprDecorPicnic, 77, 1, 8},
            {sprDecorPicnic, 79, 2, 8}, {sprDecorFlower, 79, 2}, {sprDecorChair, 81, 2, 8}, {sprDecorFlower, 82, 4},
            {sprDecorTree, 85, 2, 8}, {sprDecorFlower, 86.5, 0, 8},
            {sprDecorFlower, 87.2, 3, 8}, {sprDecorBush, 91.5, 1, 8}, {sprDecorBush, 99.5},
            {sprDecorBush, 102.2, 2}, {sprDecorFlower, 104, 1},
            {sprDecorFlower, 104.7, 2}, {sprDecorSign, 105.6, 0, 9}, {sprDecorChair, 109}, {sprDecorPicnic, 115.5, 3},
            {sprDecorFlower, 121, 5}, {sprDecorFlower, 121.7},
            {sprDecorSign, 122.9, 2, 0, true}, {sprDecorTree, 129.8},
            {sprDecorFlower, 133, 2}, {sprDecorSign, 133.7, 1}, {sprDecorBush, 161.6, 1}, {sprDecorTree, 163.5, 2},
            {sprDecorFlower, 168.4, 4}, {sprDecorFlower, 169.2, 2},
            {sprDecorBush, 171}, {sprDecorChair, 178}, {sprDecorPicnic, 179.4, 1},
            {sprDecorChair, 180.8, 2}, {sprDecorFlower, 182.3, 2},
            {sprDecorSign, 183, 1}, {sprDecorTree, 187.3, 1}, {sprDecorSign, 187.8, 1},
        });
    });

// Nobody ever sees it.
ROOM(roomTransfer_DD2, Nowhere).place<objAlertSystem_2>(0, 0);

// ---- The picnic place. The first quiet minute, and the last.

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
        // Starts one and a half columns to the right of the P at column 8, on the flat ground past
        // the slope.
        lamps(room, garden_lamps, 9.5, 3);
        // The bench has to stay with the objects placed above. Column 13.25 times 16 is 212, the x
        // of the second block and of the dish, and the first block begins 16 pixels to the left.
        // Move the bench alone and the seat that can be stood on is no longer where it is drawn.
        decorate(room, {
            {sprDecorTree, 4.6}, {sprDecorBench, 13.25}, {sprDecorPicnic, 16.6}, {sprDecorPicnic, 18.2, 1},
            {sprDecorChair, 15.2, 2}, {sprDecorFlower, 10.6, 2}, {sprDecorFlower, 11.3, 4}, {sprDecorBush, 20.5, 1},
            
        });
    });
