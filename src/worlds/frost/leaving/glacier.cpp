// The flight from Vuzezerid: down the glacier, where somebody has left out the spoons. They throw further than he can
// jump, which is a help under the open sky and none under a roof.
#include "levels/land.h"
#include "music/sounds.h"
#include "state/room_names.h"
#include "worlds/frost/decor.h"
#include "worlds/frost/leaving/glacier_props.h"
#include "worlds/picnic/chase/road_pictures.h"
#include "worlds/picnic/chase/road_props.h"
#include "worlds/picnic/chase/terrain.h"

class objClear_2;
class objChangespeed_run3;
class objLevel_run_fixed_ice;
class objpolice_ice_fall;

namespace {

constexpr int rows = 41, columns = 300;

struct Stretch {
    int column, row;  // of its map's upper left corner; the last line goes on to the foot of the room
    const char* map;
};

// The first spoon is for fun, the second is the only way.
constexpr Stretch crest{0, 10, R"(
####################\
#####################\
######################\
################################################\
#################################################\
#########################################################
#########################################################    ###########
)"};

// Two jumps, and from there on the spoons hand him along.
constexpr Stretch bridges{82, 18, R"(
###########
###########    ########
###########                #######
###########                #######          ###
)"};

// Here they must be jumped over.
constexpr Stretch cave{138, 11, R"(
                  ######################
            #################################
          ######################################
         ########################################
        #########################################
        #########################################
                 VVVVVVV       VVVVVVV
.
.
.
.
########################################    ########
)"};

constexpr Stretch icefall{190, 22, R"(
\
#\
##\
###\
####\
#####\      AA
#####################
#####################    ########\
#####################    #########\
#####################    ##########\       AA
#####################    ############################
)"};

constexpr Stretch tunnel{257, 22, R"(
                             ##############
                          #################
                        ###################
                       ####################
                      #####################
                     ######################
                    #######################
                    #######################
                   ########################
                   ########################
.
.
.
###########################################
)"};

void lay_road(RoomPlan& room) {
    TileMap road(columns, rows);
    for (const Stretch& stretch : {crest, bridges, cave, icefall, tunnel}) {
        const TileMap piece(stretch.map);
        for (int row = stretch.row; row < rows; row++)
            for (int column = 0; column < piece.columns; column++)
                road.set(stretch.column + column, row, piece.at(column, std::min(row - stretch.row, piece.rows - 1)));
    }
    room.lay_over(road);
    run_up(room, 10, -48);
    room.place<objClear_2>(290 * tile_size, 32 * tile_size).stretched(1, 3);
    room.place<objChangespeed_run3>(265 * tile_size, 0).stretched(1, 35);
}

void lay_spoons(RoomPlan& room) {
    constexpr Point throws[][2] = {{{28, 13}, {39, 13}},    {{70, 16}, {84.5, 18}}, {{114, 20}, {127, 21}},
                                   {{127, 21}, {141, 22}},  {{154, 22}, {166, 22}}, {{168, 22}, {180, 22}},
                                   {{241, 32}, {259.5, 35}}};
    auto in_pixels = [](Point tile) { return Point{tile.x * tile_size, tile.y * tile_size}; };
    for (const auto& [from, to] : throws)
        room.place<Spoon>(in_pixels(from).x, in_pixels(from).y, [aim = in_pixels(to)](Spoon& it) { it.aim = aim; });
}

void dress_road(RoomPlan& room) {
    nothing_behind(room, {0, 0, 145, rows - 1});
    nothing_behind(room, {187, 0, 275, rows - 1});
    wall_behind(room, {147, 16, 185, 21});
    wall_behind(room, {177, 22, 182, rows - 1});
    wall_behind(room, {277, 31, columns - 1, 34});
    room.place<ChaseSign>(52.5 * tile_size, 15 * tile_size, [](ChaseSign& it) { it.sprite = &sprSign_jump; });
    hang(room, sprSpoonSign, 25, 13);
    hang(room, sprSpoonSign, 66, 16);
    hang(room, sprFangsSign, 150, 22);
    hang(room, sprSpoonSign, 238, 32);
    hang(room, sprSlowSign, 265, 35);
    hang(room, sprMammothInIce, 162, 22);
    landmark(room, sprIceArch, 101, 20);
    decorate(room, {{sprFir, 3},
                    {sprYoungFir, 6},
                    {sprPennant, 12},
                    {sprFir, 17, 1},
                    {sprSnowFence, 34},
                    {sprFir, 42, 2},
                    {sprSnowman, 45},
                    {sprPennant, 56, 1},
                    {sprFir, 87, 1},
                    {sprPennant, 92, 2},
                    {sprPennant, 104},
                    {sprYoungFir, 110.5},
                    {sprFir, 142, 2},
                    {sprFir, 160, 0},
                    {sprIceCrystals, 174, 0, 18},
                    {sprIceCrystals, 184, 1, 18},
                    {sprFir, 199},
                    {sprPennant, 210},
                    {sprYoungFir, 218},
                    {sprFir, 228, 1},
                    {sprSledge, 263},
                    {sprFir, 267},
                    {sprFir, 270, 2},
                    {sprSnowLantern, 274, 1}});
}

const Land Glacier = chase_land("the glacier", glacier_look).letter<IceTeeth>('A').letter<IceFangs>('V');

}

ROOM(roomLevel_FBWB_end4, Glacier) {
    plan.like(lay_road)
        .like(lay_spoons)
        .like(dress_road)
        .place<GlacierView>(0, 0)
        .place<Sirens>(0, 0)
        .place<SnowSpray>(0, 0)
        .place<TunnelDark>(277 * tile_size, 0)
        .place<objLevel_run_fixed_ice>(0, 0)
        .entry([] {
            destroy_all<objpolice_ice_fall>();
            stop(snd_runningcut);  // which every lost chase starts; this one has a theme of its own
            loop(snd_kaizo2level);
        });
}
