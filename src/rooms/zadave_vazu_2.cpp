// Zadave Vazu, the second half: cliffs, a bull ring, the royal garden, and a picnic. It is getting late.
#include "framework/banners.h"
#include "physics/terrain.h"
#include "rooms/decor.h"
#include "rooms/lands.h"
#include "rooms/levels.h"

// Builds one level and one near-empty room as chains of calls on a RoomPlan. The level takes a
// shared setup first, then a picture made of characters, then two objects at fixed pixel
// positions, and last a function that adds trays and decorations. Two helpers put the trays in:
// lift gives its tray two objects to turn at, while ferry gives its tray a sideways speed and no
// such objects. None of these later steps reads the picture, so their columns and pixels have to
// be kept in step with it by hand.
class objAlertSystem_2;
class objGameSaved;
class objLevel;
class objMovingPlatform;
class objPlatformReverse;
class objTransfer_2;
class objTransition_1;
class objTwoTrigger;

// A tray that goes up and down between two heights, in rows.
static void lift(RoomPlan& room, double column, double lowest, double highest) {
    // The tray starts at the lowest row. One turning place lies 8 pixels below that start, the
    // other a whole row above the highest, so a lift from 11 to 6 turns at row 11 plus 8 pixels
    // and at row 5. Rows count downwards: lowest is the larger number.
    room.place<objMovingPlatform>(column * tile_size, lowest * tile_size)
        .place<objPlatformReverse>(column * tile_size, lowest * tile_size + 8)
        .place<objPlatformReverse>(column * tile_size, (highest - 1) * tile_size);
}

// One that goes from wall to wall.
static void ferry(RoomPlan& room, double column, double row) {
    // The setup is hung on placements.back(), the tray just added, so nothing may be placed
    // between the two steps. The casts are not checked at run time: what is placed here must
    // derive from objBlock.
    room.place<objMovingPlatform>(column * tile_size, row * tile_size).placements.back().setup = [](Instance& tray) {
        // Both speeds are set, so the tray sets out level and to the right, whatever it had
        // before.
        static_cast<objBlock&>(tray).hsp = 1;
        static_cast<objBlock&>(tray).vsp = 0;
    };
}


// Blanks in the raw string count as characters like the rest, so indenting a row or trimming its
// front would shift everything in it sideways against the other rows.
ROOM(roomLevel5_1_fixed, Reef)
    .like(reef_level)
    .map(R"(
                            ######                                               #######              #######
                             ####                                                 #####                ####
                             b                                                     b                    b

#                                                                                                                       *p
##                  *p                        o                            ################         ##########         #####         =======
###              #######   ######    ==========                             ###  ######               #######           ###                        #########
####              #####     ####                        o      w     o                                                                         ===  #######
####                                                  /#################                                                                             #####
####\                               /##   ##\        /##################                      ==                            ##   ##                          ===
#####\  P                          /###   ###\      /############          ####   ==   ####        ####   ######      o     ##   ##                               o        D
##############   ##########   ######### s ######################           ####        ####        ####   ######   #######  ## s ##   ###### ######    ==    ##################
###########################   ##################################   * C     ####  c     ####     c  ####   ######    #####   #######    ####  ######  r       ##################
###########################   #########################################################################   ######     ###     #####      ##   ##################################
)")
    .place<objPlatformReverse>(2128, 80)
    .place<objTwoTrigger>(2320, 64).stretched(1, 3)
    .like([](RoomPlan& room) {
        lift(room, 14, 11, 6);
        // Rows may be fractions: this tray starts at 12.5 and turns 8 pixels below that and at row
        // 4.
        lift(room, 72, 12.5, 5);
        // The three trays share row 5 and set out in the same direction at the same speed.
        ferry(room, 92, 5);
        ferry(room, 112, 5);
        ferry(room, 126, 5);
        decorate(room, {
            {sprDecorTree, 7.5, 1}, {sprDecorSign, 11.5, 2}, {sprDecorTuft, 9.5, 1}, {sprDecorBush, 12.6},
            {sprDecorFlower, 10.3, 2}, {sprDecorFence, 18.5, 0, 8}, {sprDecorFence, 19.5, 1, 8},
            {sprDecorFence, 20.5, 2, 8}, {sprDecorFlower, 19, 4}, {sprDecorGrassFront, 8, 1, 0, true},
            {sprDecorTuft, 22, 0, 8, true}, {sprDecorBush, 2.3, 1}, {sprDecorTuft, 25, 2, 8},
            {sprDecorPicnic, 31.5, 0, 8}, {sprDecorChair, 29.5, 2}, {sprDecorTuft, 31, 1}, {sprDecorSign, 37.7, 1, 8},
            {sprDecorBush, 43.6, 3, 8}, {sprDecorFlower, 48}, {sprDecorFlower, 48.6, 3}, {sprDecorLantern, 49.3},
            {sprDecorGrassFront, 33, 2, 8, true}, {sprDecorBush, 31.5, 2}, {sprDecorTree, 57},
            {sprDecorTree, 65.7, 1}, {sprDecorPicnic, 59.8, 1}, {sprDecorPicnic, 61, 2}, {sprDecorChair, 62},
            {sprDecorBush, 68.5, 1}, {sprDecorBush, 51.7}, {sprDecorFlower, 55}, {sprDecorGrassFront, 60, 0, 0, true},
            {sprDecorGrassFront, 67, 3, 0, true}, {sprDecorTuft, 55.5, 2}, {sprDecorLantern, 70.8, 1},
            {sprDecorBush, 77}, {sprDecorFlower, 79}, {sprDecorTuft, 81, 1}, {sprDecorBush, 85.5, 2},
            {sprDecorTuft, 104}, {sprDecorFlower, 105, 5}, {sprDecorBush, 108.5, 3}, {sprDecorLantern, 77.2, 0, 8},
            {sprDecorTuft, 88.8, 2, 8}, {sprDecorBush, 101, 0, 8}, {sprDecorGrassFront, 109, 1, 8, true},
            {sprDecorSign, 108, 0, 8}, {sprDecorTree, 117, 2, 8}, {sprDecorBush, 136.5, 0, 8},
            {sprDecorPicnic, 138, 4, 8}, {sprDecorFlower, 120, 1, 8}, {sprDecorTuft, 124.8, 0, 8},
            {sprDecorTree, 171.5}, {sprDecorBush, 168, 1}, {sprDecorFlower, 165}, {sprDecorLantern, 159.5, 0, 8},
            {sprDecorPicnic, 151, 1}, {sprDecorChair, 149.6}, {sprDecorPicnic, 153.5, 2},
            {sprDecorGrassFront, 173, 0, 0, true}, {sprDecorSign, 164, 2},
        });
        hang(room, sprDecorLampString, 39.5, 6.4);
    });

// Nobody ever sees it.
ROOM(roomTransfer_DD2, Nowhere).place<objAlertSystem_2>(0, 0);
