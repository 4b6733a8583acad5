// Four red rooms, and ladders on which he cannot dodge. In the salon the shots come from above, in the clock room from
// below, in the music room from both sides, and at dinner from everywhere: there the last floors are boards.
#include "art/soil.h"
#include "effects/darkness.h"
#include "levels/furnishing.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "state/about_room.h"
#include "worlds/dunes/land.h"
#include "worlds/dunes/red_furniture.h"

// Builds the look and the map of a red indoor level on top of the shared cellar land. The look
// goes from a panel grain to a material, to a copy of the dunes' look with new colours, and then
// to the land with wallpaper and sparks behind it. The room draws its map on that land, takes the
// common cellar set-up and then adds lights, pictures and furniture by tile position. Those
// positions are numbers that repeat what the map shows, so a change to the map has to be followed
// in the lists below it.
class objPlayer;
class objTwoTrigger_2;
class RedWallpaper;
// Rows count downwards here, so a negative vertical speed makes the sparks rise.
SPECKS(CandleSparks, {.colour = 0xffa070, .count = 12, .speed = {0, -0.15}, .opacity = 0.6, .blinks = true});

// Coffered, a panel to a tile.
static void weave_panels(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // The distance to the nearest edge of the sixteen-pixel panel, from 0 at the border to
            // 7 in the middle, so equal values form square rings.
            const int across = x % 16, down = y % 16, inside = std::min({across, down, 15 - across, 15 - down});
            const bool lower_right = across + down > 15;
            // Ring 2 is the bevel: dark on the upper left, light on the lower right. At (2, 5) the
            // sum is 7 and gives 20; at (13, 10) it is 23 and gives 190. The corners where the sum
            // is exactly 15 fall on the dark side.
            grain.lump(x, y, 1, 1, inside < 2 ? 124 : inside == 2 ? (lower_right ? 190 : 20) : inside < 6 ? 80 : 124);
        }
}

// Designated initialisers have to stay in the order in which Stuff declares its members.
static const Stuff ebony_stuff{.weave = weave_panels,
                               .bright = 8,
                               .fade = 8,
                               .darkest = 30,
                               .rounding = 1,
                               .rough = 0,
                               .overhang = 2,
                               .built = true,
                               .tallest_hollow = 0,
                               .timber = Ramp{0x54405c, 0x30223c, 0x20162c, 0x140e1e}};

static const WorldLook red_rooms_look = [] {
    WorldLook look = dunes_look.made_of(ebony_stuff);
    // The copy does not check the space at its destination, so soil and lip must each hold at
    // least four colours.
    std::ranges::copy(std::array<Colour, 4>{0x6c587c, 0x463858, 0x30243e, 0x1c1428}, look.soil);
    std::ranges::copy(std::array<Colour, 4>{0xffe9a8, 0xe8b32c, 0xb87a18, 0x50282a}, look.lip);
    std::ranges::fill(look.hills, Colour{0x480e24});
    return look;
}();
static const Land RedRooms = cellar_land("the red rooms", red_rooms_look, {}).behind<RedWallpaper, CandleSparks>();

// The two calls measure differently: hang takes the column in tiles, glimmer takes pixels. The
// column is therefore multiplied for the light, or it would shine near the left edge of the map.
static void chandelier(RoomPlan& room, double column) {
    hang(room, sprChandelier, column, 1);
    glimmer(room, {column * tile_size, 64}, {6, 1});
}

// The trigger stands in column 114, just right of the ladder in column 113. It is stretched over
// all fourteen rows of the map, so nobody gets into the last room above or below it.
ROOM(roomLevel6_2_FIXED, RedRooms) {
    about(plan).residents = 7;
    plan.map(R"(
#################################################################################################################################################
#            ##                                                      ######                                ##                                   #
#            ##                              F                       ######             F          F       ##                                   #
#            ##                                     #      #         ######                                ## D                                 #
#            ##                     ##L#########################=====###### ==L==== ====== =====#######====######L#                             #
#                                     L  ##                               #   L                      ##    ##    L                              #
#          F          F               L  ##  F             F      F       #   L  F            F      ##    ##  F L                              #
#             p                 G     L F##        #        #       * * CS#l  L                     l##    ##    L                             p#
#        #L####               ####    L  ##====#################################   ===   ===  ###L#####    ########   ========   ====   ====L####
#         L                           L  ##                                                      L   ##  F                                  L   #
#         L     F          ==  F      L  ##        F        F           F                        L F ##                  F         F        L F #
#   P     L            #   #          L  ##                                                      L   ##                                     L   #
###########################################             R                                        L   ##              G          R      G    L   #
#################################################################################################################################################
)")
        .like(cellar_level)
        .place<objTwoTrigger_2>(114 * tile_size, 0)
        .stretched(1, 14);
    // Left, top, right, bottom in tiles: the niche with the roof in row 4 above it and the wall in
    // column 74 behind it.
    conceal(plan, {69, 5, 73, 7});
    glimmer(plan, info<objPlayer>, {18, 0.5});  // the candles reach every corner a little
    put_board(plan, sprBoardDrop, 66.5, 2);
    landmark(plan, sprButlersPortrait, 26, 2);
    // Clock and organ stand on row 13 because the floor drops by one row from column 43 on; in the
    // rooms before that it is row 12.
    landmark(plan, sprLongClock, 55.5, 13);
    landmark(plan, sprOrgan, 87.5, 13);
    for (double column : {5.5, 32.5, 119.0, 128.0, 137.0}) chandelier(plan, column);
    // The column also picks the frame: 3 gives 0, 49 gives 1 and 62 gives 2. A picture moved
    // sideways may therefore change its subject.
    for (Point nail :
         {Point{3, 8}, {8, 7.5}, {17.5, 3.5}, {49, 6.4}, {62, 2.4}, {63.8, 2.6}, {47, 10.6}, {104, 6}, {116, 6.3}})
        hang(plan, sprCameo, nail.x, nail.y, whole(nail.x) % 3);
    decorate(plan, {{sprBlackFurniture, 2, 3, 9},
                    {sprBlackFurniture, 7.5, 0, 9},
                    {sprBlackFurniture, 18, 2, 9},
                    {sprBlackFurniture, 26, 1, 9},
                    {sprBlackFurniture, 35, 0, 9},
                    {sprBlackFurniture, 48, 1, 2},
                    {sprBlackFurniture, 63, 0, 5},
                    {sprBlackFurniture, 64, 3, 9},
                    {sprBlackFurniture, 79, 2, 9},
                    {sprBlackFurniture, 104, 3, 9},
                    {sprLaidTable, 111, 0, 9},
                    {sprLaidTable, 123, 0, 9},
                    {sprBlackFurniture, 125.5, 0, 6},
                    {sprBlackFurniture, 142, 2, 9}});
}
