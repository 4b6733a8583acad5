// The high street, where he wakes up in somebody's bed and learns to swim: over a wall, under a gate, out onto a roof,
// down through a house storey by storey, and between the jellies of the arcade.
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "worlds/sunken/animated_tiles.h"
#include "worlds/sunken/decor.h"
#include "worlds/sunken/land.h"
#include "worlds/sunken/levels/high_street_pictures.h"
#include "worlds/sunken/water.h"

// Builds one room in two stages. Four materials with their weaves go by address into the land
// HighStreet, together with the backdrops that scroll behind it. The ROOM body then lays out a map
// of 200 by 14 tiles and passes the same plan through bedroom, house, street and weather. They add
// to its placements, and bedroom also takes some away, so the order of those calls matters. The
// waterline constant shared with the pictures keeps the painted water and the sea in the backdrop
// at one height.
class obj_awake;
class objJelly_fallendown;
class objLevel;
class objSemiSolidBlock;
class objsmallwalleye;
class objTalkingbutterfly_red_donttouch;
class objTearingEye;
class objWaterFloor;
class objwaterlocation_norm;

// Stripes, and a small flower between them.
static void weave_wallpaper(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // The two distances add up to a diamond reaching two pixels out from column 10, row 8
            // of a 16 pixel cell, clear of the stripe in columns 0 to 3. x / 16 * 8 moves every
            // other column of flowers by half a cell: at x 26 the shift is 8, so the flower sits
            // at y 0 and 16 instead of 8.
            const bool flower = std::abs(x % 16 - 10) + std::abs((y + x / 16 * 8) % 16 - 8) < 3;
            grain.light(x, y, flower ? 215 : x % 16 < 4 ? 110 : 165);
        }
}

static void weave_roof_tiles(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // Tiles are 8 wide and 4 high, and odd courses move by 4, so a joint falls on the
            // middle of the tile below.
            const int across = (x + y / 4 % 2 * 4) % 8, down = y % 4;
            const bool edge = down == 3 || (across == 0 && down > 0);
            // among gets the tile's column and course, not the pixel's, so one tint covers the
            // whole tile. Rows 0 to 2 fall from 180 to 160 and 140 before the tint is added, while
            // joints stay at 60.
            grain.light(x, y, edge ? 60 : 180 - 20 * down + among(40, (x + y / 4 % 2 * 4) / 8, y / 4, 1));
        }
}

// constinit makes the build fail if a field here would need run time to compute, so these are
// ready before HighStreet takes their addresses. The lip puts one new colour ahead of Wood[1] to
// Wood[3], which ties the edge to the body below it.
static constinit const Stuff floorboard_stuff{.weave =
                                                  [](Grain&grain) {
                                                      lay_bricks(grain, {4, 22, 44, 130, 24, 60, 14});
                                                  },
                                              .bright = 10,
                                              .fade = 8,
                                              .darkest = 30,
                                              .rounding = 1,
                                              .rough = 0,
                                              .overhang = 1,
                                              .built = true,
                                              .soil = Wood,
                                              .lip = Ramp{0xe8b878, Wood[1], Wood[2], Wood[3]}},
    roof_tile_stuff{.weave = weave_roof_tiles,
                    .bright = 10,
                    .fade = 6,
                    .darkest = 30,
                    .rounding = 3,
                    .rough = 0,
                    .built = true,
                    .soil = Ember,
                    .lip = Ramp{0xffc090, Ember[1], Ember[2], Ember[3]}},
    stucco_stuff{.weave =
                     [](Grain&grain) {
                         lay_bricks(grain, {8, 14, 20, 170, 14, 120, 6});
                     },
                 .bright = 10,
                 .fade = 3,
                 .darkest = 24,
                 .rounding = 2,
                 .rough = 0,
                 .built = true,
                 .soil = Ramp{0xffe8c0, 0xe8c49c, 0xb8907c, 0x7c6068}},
    wallpaper_stuff{.weave = weave_wallpaper,
                    .bright = 0,
                    .fade = 0,
                    .darkest = 0,
                    .rough = 0,
                    .built = true,
                    .soil = Ramp{0xffe8c0, 0xe8b8a0, 0xc08c8c, 0x8c6478}};

// Between the horizon and the waterline.
class MorningSea : public Instance {
public:
    void draw(Canvas& canvas) override {
        // Taking the picture's height from the waterline leaves its lower edge at y 68. The factor
        // 0.85 lets it follow most of the view's movement: when the view goes 100 pixels right,
        // the sea goes 85 and seems to slip back by 15.
        canvas.tiled(backWater1_new.frame(0), whole(canvas.left * 0.85), high_street_waterline - backWater1_new.height,
                     {}, false);
    }
};
OBJECT(MorningSea, Instance).no_sprite().depth(600);

SKY(Sunrise, sunrise_look);
BACKDROP_LAYER(FarStreets, sprFarStreets, 0.65, 0);
SPECKS(StreetBubbles, {.colour = Sea[1], .shape = Drifting::ring, .speed = {0, -0.35}, .wanders = 4, .highest = 96});

// The order of the four materials matters: the map and wall_behind name them by digit, from '5'
// for the floorboards to '8' for the stucco. A new one belongs at the end, or the digits in the
// map change their meaning.
static const Land HighStreet =
    sunken_land("the high street", sunrise_look, {&floorboard_stuff, &roof_tile_stuff, &wallpaper_stuff, &stucco_stuff})
        .behind<Sunrise, MorningSea, FarStreets, StreetBubbles>();

static void enter() {
    loop(snd_underwatertrack);
    global.underwatertrack = true;
    global.frostbitelocationdisplay = false;
    global.world4locationdisplay = true;
    stop(snd_terror);
    stop(snd_windblow);
}

// Somebody cries over all that comes after the umbrellas. He sleeps until the player gets there.
static void weather(RoomPlan& room) {
    room.place<objTearingEye>(1112, 56).set_up([](Instance& eye) { freeze(eye); });
}

// The level begins when the sleeper wakes. A jelly is his bedside lamp, and out of reach of his first step.
static void bedroom(RoomPlan& room) {
    // This sees what is already in the list, so bedroom has to come after the map and water_level.
    // An objLevel placed later would stay, next to obj_awake.
    std::erase_if(room.placements, [](const Placement& it) { return it.type == &info<objLevel>; });
    hang(room, sprBedstead, 4.7, 12);
    hang(room, sprDresser, 2, 12);
    // These blocks carry whoever stands on the furniture. Three from x 52 to 100 lie along the
    // mattress, 16 pixels above the floor at y 192; two from 16 to 48 lie on the dresser top, 40
    // above it. Move a picture and its blocks have to follow.
    for (Point top : {Point{52, 176}, {68, 176}, {84, 176}, {16, 152}, {32, 152}})
        room.place<objSemiSolidBlock>(top.x, top.y);
    room.place<obj_awake>(72, 176).place<objJelly_fallendown>(33, 144);
}

static void house(RoomPlan& room) {
    wall_behind(room, {78, 2, 102, 12}, '7');
    for (Point at : {Point{87, 3.2}, {99, 3.2}, {88.5, 7.2}, {100, 7.2}, {83, 11.2}, {94, 11.2}})
        hang(room, sprParlourWindow, at.x, at.y);
    hang(room, sprSeascape, 92, 3);
    hang(room, sprSeascape, 94, 7, 1);
    hang(room, sprSeascape, 80, 7.2);
    // The last number is a row above the floor that is meant: 2, 6 and 10 go with the floors in
    // map rows 5, 9 and 12. The one before it picks the variant.
    decorate(room, {{sprBathtub, 80.5, 0, 2},
                    {sprArmchair, 91.5, 0, 6},
                    {sprBareLamp, 93, 0, 6},
                    {sprArmchair, 83.4, 1, 6},
                    {sprDresser, 90, 0, 10},
                    {sprBareLamp, 101.5, 0, 10},
                    {sprTubeSponges, 79.2, 1, 10}});
}

// clang-format off
static void street(RoomPlan& room) {
    // In these pairs y is no height but the variant, 0 to 3, which sprHouseFront reads as a Gable.
    // Neighbours in a terrace stand 3.9 tiles or 62.4 pixels apart, just clear of walls 60 wide.
    for (Point front : {Point{9.5, 0}, {13.4, 2}, {23, 1}, {39, 3}, {42.9, 0}, {56, 2}, {59.9, 1}, {107, 3}, {110.9, 2},
                        {114.8, 0}, {143, 1}, {146.9, 3}, {186, 0}, {193, 2}, {196.9, 1}})
        landmark(room, sprHouseFront, front.x, 12, front.y);
    // Nine tiles are 144 pixels, the distance between a bay's two outer piers. With any other
    // spacing the shared piers would come apart.
    for (double column : {157.4, 166.4, 175.4}) landmark(room, sprArcadeBay, column, 12);
    wall_behind(room, {46, 6, 52, 11}, '8');
    nothing_behind(room, {152, 5, 180, 11});
    // The last argument is the frame, lit when the remainder is 4: 154 and 159 are lit, 162.5 is
    // dark.
    for (double column : {47.5, 49.5, 51.5, 154.0, 156.5, 159.0, 162.5, 165.5, 168.5, 172.0, 174.5, 177.0, 179.5})
        on_the_wall(room, sprWindowBox, column, 2.8, whole(column) % 5 == 4);
    on_the_wall(room, sprUmbrellaAdvert, 72.8, 8.2);
    landmark(room, sprTram, 33.5, 12);
    landmark(room, sprClockTower, 124, 12);
    decorate(room, {{sprCoral, 7.8}, {sprDrownedLamp, 14.8, 1}, {sprSeaFan, 18.5, 1}, {sprKelp, 21.4, 1},
                    {sprPillarBox, 25.5}, {sprKelp, 28.6, 2}, {sprDrownedLamp, 40.4, 2}, {sprTubeSponges, 43},
                    {sprCoral, 45, 2, 8}, {sprDrownedBicycle, 56}, {sprKelp, 58.4}, {sprSeaFan, 60.5}, {sprKelp, 62, 1},
                    {sprKelp, 106.5, 1}, {sprCoral, 111, 1}, {sprDrownedLamp, 117}, {sprDrownedBench, 119.4},
                    {sprTubeSponges, 128, 2}, {sprFountain, 135.5}, {sprKelp, 131.8, 2}, {sprDrownedLamp, 142, 1},
                    {sprDrownedBench, 144.4}, {sprCoral, 147}, {sprKelp, 149}, {sprKelp, 150.4, 2},
                    {sprSeaFan, 153.5, 2, 6}, {sprCoral, 160, 1, 6}, {sprKelp, 162.5, 1, 6}, {sprTubeSponges, 168.5, 0, 7},
                    {sprKelp, 171.5, 2, 7}, {sprSeaFan, 177.5, 1, 6}, {sprKelp, 181.6, 0, 6}, {sprCoral, 185, 2},
                    {sprDrownedLamp, 191, 2}, {sprPillarBox, 188.6, 0, 9}, {sprKelp, 196, 0}});
    for (Point at : {Point{47, 6.5}, {51.5, 6.5}, {153.5, 5}, {160, 5}, {169, 5}, {179, 5}})
        hang(room, sprHangingWeed, at.x, at.y, whole(at.x) % 3);
    // place counts in pixels where hang counts in tiles, hence the factor: 64 and 7.5 become 1024
    // and 120.
    for (Point at : {Point{64, 7.5}, {67.5, 6.4}, {18.5, 10.2}}) room.place<objsmallwalleye>(at.x * tile_size, at.y * tile_size);
}
// clang-format on

ROOM(roomWater_1_fixed, HighStreet) {
    about(plan).residents = 20;
    plan.entry(enter)
        .map(R"(
                                             666666666                       666666666666666666666666666                                               6666666666666666666666666666666
                                              8888888                        666666666666666666666666666                                                88888888888888888888888888888
                                              8888888                               5          5       8                                                88888888888888888888888888888
                                              8888888            6        6                            8                                                88888888888888888888888888888
                                              8888888          66666666666666            o             8                                                88888888888888888888888888888                  #
                                              8888888          ###############555555555555555555555    8                                                   888      888      888                       #
                                              8     8          ###############       5    f      5     8                                                            888   f  888                       #
                                                 j             ###############                         8                                                             j                 ###########     #
                 ###                                           ###############             o           8                                          ##                                   ###########     #
                 ###                  f     ##                 ###############j   5555555555555555555558      ##      f                           ##        j                          #               #
                 ###    f                   ##                       #########        5        f   5   8      ##                       f          ##                          j        #               #
         g  g   #######   g g    o  g  #######         g g * *=  S C #########                             g  ##  g         g  g  #    o    #  g  ## g     ###  fg  ###  g   ### g     #  D   g   g  ###
##############################################################################              o            ###############################################################################################
########################################################################################################################################################################################################
)")
        .like(water_level)
        .like(bedroom)
        .like(house)
        .like(street)
        .like(weather)
        .place<objWaterFloor>(3200, 174)
        .place<objwaterlocation_norm>(0, 0)
        .place<objTalkingbutterfly_red_donttouch>(690, 112);
    keep_in_view(plan);
    // Row 4 starts at y 64, four pixels above high_street_waterline. The flooded rows and the
    // painted waterline are separate numbers, so a change to one needs a change to the other.
    flood(plan, {0, 4, 199, 13});
    // The range takes in the S and the C of map row 11.
    conceal(plan, {63, 10, 68, 11});
    put_board(plan, sprBoardJump, 11.5);
}
