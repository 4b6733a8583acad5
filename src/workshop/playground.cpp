// A room to run and jump about in; no door leads here.
#include "runtime/room.h"
#include "worlds/picnic/land.h"

class objLevel;
class objPlayerSpawnPoint;
class objBouncingCloud;
class objCircularPlatformHeaven;
class objSpringUp;
class objGreenBox;
class objLadder;
class objSoul;
class objSushi;

ROOM(roomWorkshop, Picnic) {
    plan.map(R"(
                                             ##   ####
                                             ##   ####
                ====                         ##   ####
                                             ##   ####===
          ====                               ##   ####                                 ##
    ===                                      ##   ####                                 ##
                      ########     #######   ##   ####  ===          ===               ##
             /###\    ########     #######        ####                          /########
      ###   /#####\   ########     #######        ####                         /#########
##############################==   ########################      ########################
##############################     ########################      ########################
#########################################################################################
)")
        .place<objPlayerSpawnPoint>(40, 176)
        .place<objLevel>(0, 0)
        // Over the hill and up the ladder to the boards
        .place<objLadder>(176, 96)
        .place<objLadder>(176, 112)
        .place<objLadder>(176, 128)
        .place<objLadder>(176, 144)
        .place<objLadder>(176, 160)
        .place<objSoul>(292, 56)
        .place<objGreenBox>(420, 120)
        // Up the shaft, kicking off its walls
        .place<objSushi>(840, 24)
        // A dash clears the gap; whoever falls short is thrown back out
        .place<objSpringUp>(992, 200)
        .place<objSoul>(992, 96)
        // Thrown up to the clouds, and over them to the last roof
        .place<objSpringUp>(1084, 168)
        .place<objBouncingCloud>(1180, 96)
        .place<objCircularPlatformHeaven>(1300, 64)
        .place<objSushi>(1408, 72);
}
