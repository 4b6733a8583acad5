// Vuzezerid, remembered: the harbour has thawed, and its ship has sailed into the sky. Bowls that sag under the
// throwers, three decks through a berg, and from its top three wheeling floes to the door. Open water is deadly, so
// there is only one stretch of it, under the ship, far from all residents; elsewhere the ice holds.
#include "art/soil.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "worlds/frost/decor.h"
#include "worlds/frost/land.h"
#include "worlds/frost/water.h"
#include "worlds/mind/decor.h"
#include "worlds/mind/land.h"

// Builds a room of ice from a map and turns three known pictures into its landmarks. The tilted
// pictures and the Land are set up first; the room then reads the map, adds the bowls in the gaps
// of the ice, and hangs the landmarks over it. The bowls and the hiding place repeat columns of
// the map, so they have to follow when it changes.
class HighPeaks;
class objActivation_FBWB;
class objChilly;
class objCircularPlatformIce;
class objFrostling;
class objObserver_fall;
class objParallax_Ice_1;
class objParallax_Ice_2;
class objParallax_Ice_3;
class objSkyPara;
class objSky_Ice;
class objicepatch3;
class objicepatch4;

// Width, height and tilt: the size has to hold the picture after it is turned. The belfry below is
// turned by 180 degrees and hangs upside down, the other two only lean.
REMEMBERED(sprSkyShip, sprThawedShip, 240, 220, 14);
REMEMBERED(sprHangingBelfry, sprNightcapTower, 104, 186, 180);
REMEMBERED(sprFlyingFish, sprFishInIce, 130, 110, 20);

// The negative y speed lets the flakes climb.
SPECKS(RisingSnow, {.colour = white, .shape = Drifting::flake, .count = 36, .speed = {0.15, -0.4}, .opacity = 1});
// Initialised before NightCrossing, which uses it.
static const WorldLook black_ice = chromed(frost_look);
// The two ice patches are set 16 pixels to the left of their letters, so ~ and + in the map do not
// mark where a patch begins.
static const Land NightCrossing =
    chrome_land(frost_land("Vuzezerid, remembered", black_ice, {&chrome_stuff}))
        .letter<objCircularPlatformIce>('O', 8, 8)
        .letter<objicepatch3>('~', -16, 0)
        .letter<objicepatch4>('+', -16, 0)
        .behind<objSky_Ice, HighPeaks, objParallax_Ice_1, objParallax_Ice_2, objParallax_Ice_3, RisingSnow>();

ROOM(roomChromeStage_3, NightCrossing) {
    in_grey<objObserver_fall, objSkyPara, objFrostling, objChilly>(plan);
    plan.map(R"(
                                                         ######
                                                         ######                 v             v                                 v
                                                         #
                        v                                # S   *                       f
                                                         ######   77777777755577777777777777777777777777
                                                         ######                                  #######
                                                         ######==                                #######     O
                                                         ######                                  #######            f
                                                         ############   555555555 c 555555555    #######          6666    O       O       ~ D
                                                                     555         555             #######           666                  #########
                              66                      +                                          #######        == 666                  #########
   P ~                        66                     ####                                     ===#######           666                  #########
############      f      c ###66#               55555####    c                             c     #######      ==   666                  #########
############55   5555   555###66#               55555#############555   55555555555   555###############555   555555555555   55555555555#########
)")
        .like(chrome_level)
        .like(cold_water)
        .place<objActivation_FBWB>(0, 0);
    // Each number is the left column of a bowl. Six of them fill gaps three columns wide in the
    // bottom row, such as 14 to 16 between the ice that ends at 13 and starts again at 17. The
    // bowls at 35 and 42 stand in the open water of columns 33 to 47 instead, with water on both
    // sides.
    for (int column : {14, 21, 35, 42, 69, 83, 107, 122}) soup_bowl(plan, column);
    // Column 42 keeps the ship above that open water.
    landmark(plan, sprSkyShip, 42, 3.4);
    landmark(plan, sprFlyingFish, 109, 2.2);
    landmark(plan, sprHangingBelfry, 126, 0.2);
    // The S is in column 59. The cover ends at 62, where the blocks above and below end too, so
    // the star in column 63 can be seen from outside.
    conceal(plan, {58, 2, 62, 3});
    // Where decks lie above one another, the last number is the row that tells which is meant: 12
    // puts the crystals at the bottom of the berg, 1 the pennant on its top.
    decorate(plan, {{sprFir, 1.5},
                    {sprSnowLantern, 7},
                    {sprSnowFence, 9.5},
                    {sprSnowman, 55},
                    {sprIceCrystals, 95, 0, 12},
                    {sprPennant, 101, 0, 1},
                    {sprSnowLantern, 137},
                    {sprFir, 142, 1}});
}
