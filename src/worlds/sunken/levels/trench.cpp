// The trench under the town, against the clock. The way leads through all three decks of a ferry to the last air there
// is, and from there toward the one light. It would be rude to ask whose it is.
#include "art/soil.h"
#include "effects/backdrops.h"
#include "effects/darkness.h"
#include "levels/furnishing.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "worlds/sunken/decor.h"
#include "worlds/sunken/land.h"
#include "worlds/sunken/levels/trench_pictures.h"
#include "worlds/sunken/water.h"

class AirPocket;
class FloorEye;
class objBlueEye;
class objDemonicEye;
class objDemonicEye_idle;
class objPlayer;
class objSpikes_water;
class objSpikesbottom_water;
class objVunt_drown;
class obj_deadnew;
class objdrowningtimer;
class obj_lightcontrol;

namespace {

void weave_basalt(Grain& grain) { lay_bricks(grain, {32, 7, 13, 120, 34, 40, 40, true}); }
const Stuff basalt{.weave = weave_basalt,
                   .bright = 24,
                   .fade = 16,
                   .darkest = 90,
                   .fringe = {"0100001100000010", "1000002100001000", Stuff::none, "0000001001200000"},
                   .bites = {"0012100000000000", "0000000000012210", "0111000002100000", Stuff::none},
                   .rounding = 6,
                   .rough = 3,
                   .tallest_hollow = 3};
const WorldLook trench_look{.lip = {0xb8fce8, 0x48b8b0, 0x28687c, 0x1c3858},
                            .soil = {0x68789c, 0x445078, 0x2c3254, 0x181a34},
                            .accent = Mint[1],
                            .stuff = &basalt};

// Riveted plates, and the rust that runs from them.
void weave_hull(Grain& grain) {
    lay_bricks(grain, {16, 32, 32, 120, 14, 40, 26});
    for (int y = 0; y < Grain::size; y++)
        for (int x = 0; x < Grain::size; x++) {
            if (x % 6 == 2 && y % 16 == 3) grain.light(x, y, 230);
            if (x % 6 == 2 && y % 16 == 4) grain.light(x, y, 60);
            if (among(9, x, y / 32, 6) == 0 && y % 32 > 8) grain.lighten(x, y, -26);
        }
}
const Stuff hull{.weave = weave_hull,
                 .bright = 20,
                 .fade = 14,
                 .darkest = 70,
                 .rounding = 3,
                 .rough = 0,
                 .overhang = 1,
                 .built = true,
                 .tallest_hollow = 4,
                 .trailing = 8,
                 .soil = Ramp{0xb07470, 0x80505c, 0x543c50, 0x302840},
                 .lip = Ramp{0xf4dcb0, 0xb88c70, 0x785854, 0x483844}};

}

BACKDROP_LAYER(TrenchWall, sprTrenchWall, 0.4, 0);
SPECKS(LastBubbles, {.colour = Sea[1], .shape = Drifting::ring, .count = 22, .speed = {0, -0.7}, .wanders = 3});

// e creeps, E dozes; v and w are spikes, which stand and hang.
static const Land Trench = sunken_land("the trench", trench_look, {&hull})
                               .letter<objDemonicEye>('e', 8, 8)
                               .letter<objDemonicEye_idle>('E', 8, 8)
                               .letter<objSpikes_water>('v', 8, 8)
                               .letter<objSpikesbottom_water>('w', 8, 8)
                               .behind<TrenchWall, LastBubbles>();

// They grow along the shortest way, which he has no time to look for.
static void light_the_way(RoomPlan& room, std::initializer_list<Point> tiles) {
    for (Point tile : tiles) {
        decorate(room, {{sprSeaLanterns, tile.x, double(whole(tile.x) % 3), tile.y}});
        glimmer(room, {tile.x * tile_size, tile.y * tile_size}, {4, 0.8});
    }
}

ROOM(roomWater_5_fixed, Trench) {
    about(plan).residents = 2;
    plan.map(R"(
                           5555                                  ################################################      ######                        #
                           5555                                  ##          ###           ####                        ######                        #
                           5555                                  ##          ###           ####                        ######                        #
                           5555            vvv     vvv           ##          ###           ####                        ######                        #
                           5555           555555555555555        ##          ###           ####                        ######                        #
                           5555               5        55        ##   5555555###           ####                        ######                        #
                           5555                        55                    ###           ####   vvv                  ######                        #
  P                        5555       5                55                    ###   vvvv    ####   ######               ######                        #
#########                  55555555555555555555        55                          ####    wwww   ######                                             #
#########                                              55                          ####           ######                                D            #
#############                                          55                          ####           ######                 E             ###           #
#############     ####                                 55                          ####           #           ##################       ###           #
######################vvvv#       5      e      5      55vvvvvv##                  ####vvvv       #S * * *    ####################     ###############
###########################555555555555555555555555555555#############################################################################################
)")
        .like(water_level);
    keep_in_view(plan);
    flood(plan, {0, 0, 64, 12}, Water::unseen);
    flood(plan, {65, 5, 79, 12}, Water::unseen);
    flood(plan, {80, 0, 149, 12}, Water::unseen);
    conceal(plan, {99, 11, 103, 12});
    plan.place<objdrowningtimer>(0, 0).place<obj_lightcontrol>(0, 0);
    plan.place<AirPocket>(67 * tile_size, tile_size).stretched(10, 4);
    for (std::string_view he : {name_of<objPlayer>(), name_of<objVunt_drown>(), name_of<obj_deadnew>()})
        glimmer(plan, type_named(he), {7, 1});
    glimmer(plan, type_named(name_of<FloorEye>()), {3, 0.8});
    for (Point spikes : {Point{24, 12}, {44.5, 3}, {52.5, 3}, {60, 12}, {85, 7}, {89, 12}, {93, 9}, {99.5, 6}})
        glimmer(plan, {spikes.x * tile_size, spikes.y * tile_size}, {3.5, 0.6});
    for (Point eye : {Point{231, 92}, {266, 92}, {968, 128}, {1003, 128}}) {  // the dark looks back
        plan.place<objBlueEye>(eye.x, eye.y);
        glimmer(plan, eye, {1.6, 0.7});
    }
    light_the_way(plan, {{10, 9},
                         {19.5, 10},
                         {27.5, 12},
                         {36, 12},
                         {53, 12},
                         {42.9, 7},
                         {36.5, 7},
                         {42.3, 3},
                         {64, 11},
                         {81, 12},
                         {96, 12},
                         {107, 12},
                         {112, 10},
                         {127, 10},
                         {132.5, 13}});

    wall_behind(plan, {27, 9, 54, 12}, '5');
    wall_behind(plan, {47, 8, 54, 8}, '5');
    wall_behind(plan, {31, 5, 54, 7}, '5');
    wall_behind(plan, {67, 1, 76, 4});
    on_the_wall(plan, sprBowPlate, 29, 4.4);
    for (int column : {39, 43, 51}) hang(plan, sprFerryWindow, column, 10.5, column == 43);
    for (double column : {34.5, 45.2, 54.0}) hang(plan, sprFerryWindow, column, 6.3, column == 45.2);
    hang(plan, sprSaloonLight, 50.3, 5);
    for (double column : {71.0, 72.5}) hang(plan, sprCandlelight, column, 2.8);
    hang(plan, sprDiversParlour, 73.4, 5);
    decorate(plan, {{sprOldDiver, 6.5, 0, 2},
                    {sprTubeSponges, 14.5, 0, 2},
                    {sprTubeSponges, 24, 1, 2},
                    {sprLuggage, 31, 0, 9},
                    {sprLuggage, 45, 1, 9},
                    {sprSaloonTable, 40.8, 0, 5},
                    {sprSaloonTable, 45, 0, 5},
                    {sprFerryFunnel, 47.5, 0, 0},
                    {sprTubeSponges, 117, 1, 8},
                    {sprTubeSponges, 125, 2, 8}});
    landmark(plan, sprSeaPlug, 106.7, 13);
    landmark(plan, sprAngler, 142.9, 12);
    for (auto [at, light] : std::initializer_list<std::pair<Point, Light>>{{{136.5, 5}, {8, 1}},
                                                                           {{142, 7.3}, {9, 1}},
                                                                           {{72, 3}, {9, 1}},
                                                                           {{43, 10.5}, {4, 0.9}},
                                                                           {{45.2, 6.3}, {5, 0.9}},
                                                                           {{55, 8}, {6, 0.7}},
                                                                           {{104, 6}, {7, 0.6}},
                                                                           {{93, 4}, {6, 0.6}},
                                                                           {{84, 10}, {5, 0.6}},
                                                                           {{121, 5}, {6, 0.6}},
                                                                           {{107, 11}, {6, 0.9}},
                                                                           {{29, 4}, {6, 0.7}},
                                                                           {{47.5, 1.5}, {6, 0.6}}})
        glimmer(plan, {at.x * tile_size, at.y * tile_size}, light);
}
