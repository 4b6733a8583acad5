// The trench under the town, against the clock. He sinks between spikes, where every stroke is one too many, and goes
// through the hold of a ferry, over which somebody has air, and keeps it to himself. From there it is upward, toward
// the one light; the short way passes an eye that can close it. It would be rude to ask whose the light is.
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

// Named here only as template arguments, so a declaration is enough. They have to stay outside the
// unnamed namespace, or they would be different types from those defined elsewhere.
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
// Holds a pointer to basalt and not a copy, so basalt must live as long as the look does.
const WorldLook trench_look{.hills = {0x1c3858, 0x142844, 0x0c1830},
                            .lip = {0xb8fce8, 0x48b8b0, 0x28687c, 0x1c3858},
                            .soil = {0x68789c, 0x445078, 0x2c3254, 0x181a34},
                            .accent = Mint[1],
                            .stuff = &basalt};

// Riveted plates, and the rust that runs from them.
void weave_hull(Grain& grain) {
    // The plates go down first, since the rivets and the rust are worked into them.
    lay_bricks(grain, {16, 32, 32, 120, 14, 40, 26});
    for (int y = 0; y < Grain::size; y++)
        for (int x = 0; x < Grain::size; x++) {
            // A rivet is a bright dot with a dark one right below it, repeated every 6 across and
            // 16 down.
            if (x % 6 == 2 && y % 16 == 3) grain.light(x, y, 230);
            if (x % 6 == 2 && y % 16 == 4) grain.light(x, y, 60);
            // The draw depends on the column and the plate, not on the row, so a chosen column is
            // dark all the way down and reads as a streak. It starts nine rows into the plate.
            if (among(9, x, y / 32, 6) == 0 && y % 32 > 8) grain.lighten(x, y, -26);
        }
}
// Brings its own soil and lip colours, where basalt names none.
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
// Up is negative, so these rise.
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
        // The order is column, frame, row. The frame comes from the column, so neighbours differ
        // without anybody choosing: column 13 gets 1, column 20 gets 2.
        decorate(room, {{sprSeaLanterns, tile.x, double(whole(tile.x) % 3), tile.y}});
        // Decorations are placed in tiles, but lights in pixels.
        glimmer(room, {tile.x * tile_size, tile.y * tile_size}, {4, 0.8});
    }
}

ROOM(roomWater_5_fixed, Trench) {
    about(plan).residents = 2;
    // Rows count from 0 at the first line of the drawing. Where something stands, its y is the row
    // whose top it stands on: the lantern at 13, 6 is on row 6, which begins with fifteen #. Move
    // a ledge, and the numbers below have to move with it.
    plan.map(R"(
                          ####           5555                            #####           #######                        #
                          ####           5555                            #####                                          #
                 ####     ####           5555                            #####                                          #
  P              ####     ####           55555555555555555555555555555   #####                                          #
#########        ####     ####           5555                       55                   #######                        #
#########                 ####           5555                       55                   #######                        #
###############           wwww           5555                       55                   #######                        #
###############                          5555                       55                   #######                        #
######################                   55555555555555555555555555555   ######                                         #
######################          vv                 55            55      ######                         D               #
###################################                55            55      ######                   E    ###              #
###################################  e                                   #           ###############   ###              #
#########################################       5             5          #S * * *    ###############   ##################
#########################################55555555555555555555555555555###################################################
)")
        .like(water_level);
    keep_in_view(plan);
    // Four rectangles in tiles, with both ends included, laid around a hole: columns 45 to 67,
    // rows 3 to 7, which is the hold of the ferry. That is where the air is, so a change to the
    // hull in the map needs a change here.
    flood(plan, {0, 0, 44, 12}, Water::unseen);
    flood(plan, {45, 0, 67, 2}, Water::unseen);
    flood(plan, {45, 8, 67, 12}, Water::unseen);
    flood(plan, {68, 0, 119, 12}, Water::unseen);
    conceal(plan, {74, 11, 78, 12});
    plan.place<objdrowningtimer>(0, 0).place<obj_lightcontrol>(0, 0);
    // These lights go by type and not by place. All three types get the same one.
    for (std::string_view he : {name_of<objPlayer>(), name_of<objVunt_drown>(), name_of<obj_deadnew>()})
        glimmer(plan, type_named(he), {7, 1});
    glimmer(plan, type_named(name_of<FloorEye>()), {3, 0.8});
    // Light for the narrow places: the foot of the first pillar, the hanging spikes in row 6, and
    // the standing ones in row 9.
    for (Point hard : {Point{19, 4.5}, {28, 6.5}, {33.5, 9}})
        glimmer(plan, {hard.x * tile_size, hard.y * tile_size}, {4.5, 0.8});
    // Two pairs, 35 apart. Unlike the other lists, this one is in pixels already, so nothing is
    // multiplied by tile_size.
    for (Point eye : {Point{576, 60}, {611, 60}, {1112, 28}, {1147, 28}}) {  // the dark looks back
        plan.place<objBlueEye>(eye.x, eye.y);
        glimmer(plan, eye, {1.6, 0.7});
    }
    // Follows the floor from the start, under the ferry and up to the far side. Fractions are
    // allowed across, but the rows are whole, because lanterns stand on something.
    light_the_way(plan, {{7, 4},
                         {13, 6},
                         {20, 8},
                         {30.8, 10},
                         {40, 12},
                         {46.5, 13},
                         {65, 13},
                         {71, 13},
                         {75, 8},
                         {86.5, 11},
                         {97.5, 11},
                         {101, 13}});

    // With '5' the wall matches the ferry, which is drawn in that letter: first the part below the
    // hold, then the hold itself. The two walls after these take the default.
    wall_behind(plan, {41, 9, 69, 12}, '5');
    wall_behind(plan, {45, 4, 67, 8}, '5');
    wall_behind(plan, {89, 1, 95, 3});
    wall_behind(plan, {17, 0, 20, 1});
    on_the_wall(plan, sprBowPlate, 43, 4.4);
    // The comparison gives the frame: 1, which is lit, for the middle window, and 0 for the
    // others. The glimmer at 54, 10.5 further down belongs to that window.
    for (double column : {46.0, 54.5, 62.5}) hang(plan, sprFerryWindow, column, 10.5, column == 54.5);
    // Both lit, as they are up in the hold with the air.
    for (double column : {47.5, 51.5}) hang(plan, sprFerryWindow, column, 5.8, 1);
    hang(plan, sprSaloonLight, 56.5, 4);
    hang(plan, sprDiversParlour, 63.7, 8);
    // Again column, frame, row. The two lots of luggage use different frames.
    decorate(plan, {{sprOldDiver, 5.5, 0, 2},
                    {sprTubeSponges, 11, 0, 2},
                    {sprTubeSponges, 23, 1, 9},
                    {sprFerryFunnel, 37.7, 0, 9},
                    {sprLuggage, 45, 0, 9},
                    {sprLuggage, 59, 1, 9},
                    {sprSaloonTable, 49.5, 0, 5},
                    {sprTubeSponges, 85.8, 1, 8},
                    {sprTubeSponges, 98.5, 2, 8}});
    landmark(plan, sprSeaPlug, 81.7, 13);
    landmark(plan, sprAngler, 110.9, 12);
    // In tiles, and turned into pixels in the loop. Several go with things placed above: 43, 4
    // with the bow plate, 37, 9 with the funnel, 82, 11 with the plug. Whoever moves one of those
    // should move its light. The list type is spelled out because bare braces would not tell the
    // compiler what the pairs are.
    for (auto [at, light] : std::initializer_list<std::pair<Point, Light>>{{{104.5, 5}, {8, 1}},
                                                                           {{110, 7.3}, {9, 1}},
                                                                           {{62, 6}, {9, 1}},
                                                                           {{50, 6}, {8, 1}},
                                                                           {{54, 10.5}, {4, 0.9}},
                                                                           {{43, 4}, {6, 0.7}},
                                                                           {{37, 9}, {6, 0.6}},
                                                                           {{75, 5}, {6, 0.6}},
                                                                           {{82, 11}, {6, 0.9}},
                                                                           {{92, 2.5}, {5, 0.6}}})
        glimmer(plan, {at.x * tile_size, at.y * tile_size}, light);
}
