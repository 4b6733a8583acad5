// The trench under the town, against the clock. One light shows the way out, and it would be rude to ask whose it is.
#include "art/brush.h"
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "effects/darkness.h"
#include "levels/furnishing.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "worlds/sunken/decor.h"
#include "worlds/sunken/land.h"
#include "worlds/sunken/water.h"

class FloorEye;
class objDemonicEye;
class objDemonicEye_idle;
class objPlayer;
class objSpikes_water;
class objVunt_drown;
class obj_deadnew;
class objdrowningtimer;
class obj_lightcontrol;

namespace {

constexpr Ramp hide{0x54648c, 0x38446c, 0x262c50, 0x181c38}, fang{0xd0dce0, 0x98acc0, 0x64749c, 0x404870},
    old_brass{0xb8a060, 0x887044, 0x584838, 0x342c30}, shine{0xe0fff0, Mint[1], Mint[2], Mint[3]};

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

}

// The other side of the trench, and its smoking chimneys.
SPRITE(sprTrenchWall, {.width = 352, .height = 224}, [](Picture& picture, int) {
    constexpr Colour water[] = {0x080c1c, 0x0c1830, 0x102844, 0x143c54};
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            const double crag = 128 + 26 * wave(x / 4, 44) + 14 * wave(x / 4, 11) - 60 * (x % 88 < 8 + y / 24);
            picture.set(x, y, brush::shade(water, y > crag ? 0.3 : y / 150.0, x, y));
        }
});
BACKDROP_LAYER(TrenchWall, sprTrenchWall, 0.4, 0);
SPECKS(LastBubbles, {.colour = Sea[1], .shape = Drifting::ring, .count = 22, .speed = {0, -0.7}, .wanders = 3});

// She looks to the left, and holds her lamp over the door.
SPRITE(sprAngler, standing(236, 176, 1), [](Figure& f, int) {
    auto fin = [&](Point root, double from, double to, double length) {
        Figure::Curve edge{{root, cusp}};
        for (int ray = 0; ray <= 8; ray++)
            edge.push_back({root + polar(length - ray % 2 * 8, from + (to - from) * ray / 8), cusp});
        f.form(edge, hide, {.puff = 0.3});
        for (int ray = 2; ray < 8; ray += 2) f.fold({root, root + polar(length - 2, from + (to - from) * ray / 8)});
    };
    auto teeth = [&](Point from, Point to, int count, double way) {
        for (int tooth = 0; tooth < count; tooth++) {
            const Point root = from + polar(distance(from, to) * tooth / (count - 1), direction_to(from, to));
            const double length = 25 - 14.0 * tooth / count - 7 * (tooth % 2);
            f.strand({root, root + polar(length / 2, way + 8), root + polar(length, way)}, {2.8, 0.5}, fang,
                     {.shadow = 0});
        }
    };
    fin({196, 112}, -48, 48, 40);
    fin({158, 70}, 20, 100, 40);
    f.form({{70, 78}, {120, 84}, {140, 128}, {110, 156}, {58, 138}}, Colour{0x2c1430});
    teeth({68, 80}, {122, 108}, 7, 255);
    f.form({{60, 76, cusp},
            {84, 52},
            {126, 44},
            {172, 64},
            {204, 104},
            {202, 124},
            {172, 156},
            {124, 170},
            {118, 150},
            {134, 120, cusp},
            {100, 92}},
           hide);
    for (int wart = 0; wart < 9; wart++) f.ball({140.0 + 7 * wart, 92 + 2.2 * wart + 3 * wave(wart, 5)}, 1.5, shine[3]);
    f.fold({{148, 100}, {154, 120}, {147, 142}}, 3).fold({{92, 56}, {112, 56}, {128, 68}}, 3);
    teeth({50, 134}, {120, 132}, 8, 82);
    f.form({{42, 128, cusp}, {80, 136}, {116, 131}, {138, 118, cusp}, {142, 146}, {120, 171}, {70, 164}}, hide,
           {.root = {140, 140}, .joint = 20});
    f.fold({{54, 140}, {84, 146}, {122, 140}}, 3);
    fin({160, 134}, -70, -5, 32);
    f.eye({110, 73}, {11, 9}, {.skin = hide, .iris = Mint, .look = {-0.8, 0.4}, .pupil = 0.45, .lid = 0.4});
    f.strand({{92, 52}, {78, 18}, {46, 5}, {22, 16}, {16, 38}}, {3.5, 1.2}, hide, {.root = {92, 52}});
    f.ball({16, 48}, {9, 10}, Ramp{White, Cream, Gold[1], Gold[1]}).ball({16, 42}, {7, 5}, hide, 0).outline({});
});

// He had forty seconds too.
SPRITE(sprOldDiver, standing(50, 40, 1), [](Figure& f, int) {
    f.line({{12, 10}, {4, 16}, {5, 30}, {1, 39}}, hide[1], 2);
    f.form({{9, 20}, {24, 19}, {27, 38}, {9, 40}}, far(fang))
        .strand({{18, 35}, {31, 30}, {41, 36}}, {5, 3.5}, far(fang));
    f.form({{38, 33, cusp}, {42, 32}, {43, 26}, {47, 26}, {47, 40, cusp}, {38, 40, cusp}}, hide)
        .strand({{15, 23}, {20, 31}, {30, 26}}, 3, far(fang));
    f.part([&] { f.block({17, 20}, {9, 2.5}, old_brass).ball({19, 11}, 9, old_brass); });
    f.ball({22, 12}, 5.5, old_brass[1])
        .ball({22, 12}, 4, hide[4])
        .dot({22, 8}, old_brass[2], 1, 8)
        .dot({18, 12}, old_brass[2], 8);
    f.outline({});
});

SPRITE(sprSeaLanterns, standing(24, 32), [](Figure& f, int variant) {
    for (int stem = 0; stem < 3; stem++) {
        const Point top{5.0 + 7 * stem, 5.0 + 7 * ((stem + variant) % 3)};
        f.line({{9.0 + 3 * stem, 32}, {top.x + 1, (top.y + 32) / 2}, top}, shine[4]).ball(top, {2.6, 3.4}, shine);
    }
    f.outline({});
});
MOVES(sprSeaLanterns, {.leans = 2});

// e creeps, E dozes; v are spikes.
static const Land Trench = sunken_land("the trench", trench_look)
                               .letter<objDemonicEye>('e', 8, 8)
                               .letter<objDemonicEye_idle>('E', 8, 8)
                               .letter<objSpikes_water>('v', 8, 8)
                               .behind<TrenchWall, LastBubbles>();

// They grow along the shortest way, which he has no time to look for.
static void light_the_way(RoomPlan& room, std::initializer_list<Point> tiles) {
    for (Point tile : tiles) {
        decorate(room, {{sprSeaLanterns, tile.x, double(whole(tile.x) % 3), tile.y}});
        glimmer(room, {tile.x * tile_size, tile.y * tile_size}, {4, 0.8});
    }
}

// clang-format off
ROOM(roomWater_5_fixed, Trench)
    .map(R"(
                          #######################################################                  #
                          ######       ##                        ##      ######                    #
                          ######                                 ##      ######                    #
                          ######                                 ##      ######                    #
                          ######              vvv                ##      ######                    #
                            ####    #####################                ######                    #
                            ####        ##           ####                ######                    #
  P                         ####                     ####vvvvv           ######                    #
#########                   ####                     #########                        D            #
#########                   #####################    #########                       ###           #
#############                                        ####              E             ###           #
#############     ####                               #### S *  *  ##############  vvv###           #
######################vvv#       #       e     #     ###############################################
####################################################################################################
)")
    .like(water_level)
    .like([](RoomPlan& room) {
        keep_in_view(room);
        flood(room, {0, 0, 99, 12}, Water::unseen);
        conceal(room, {57, 10, 61, 11});
        room.place<objdrowningtimer>(0, 0).place<obj_lightcontrol>(0, 0);
        for (std::string_view he : {name_of<objPlayer>(), name_of<objVunt_drown>(), name_of<obj_deadnew>()})
            glimmer(room, type_named(he), {7, 1});
        glimmer(room, type_named(name_of<FloorEye>()), {3, 0.8});
        glimmer(room, type_named(name_of<objSpikes_water>()), {2, 0.4});
        light_the_way(room, {{10, 9}, {19.5, 10}, {27, 12}, {37, 12}, {50, 12}, {44, 8}, {34, 8}, {42, 4}, {54, 4}, {64, 11}, {68, 10}, {78, 10}});
        decorate(room, {{sprOldDiver, 6.5, 0, 2}, {sprTubeSponges, 14.5, 0, 2}, {sprTubeSponges, 16, 1, 2}, {sprDrownedBicycle, 51, 0, 2},
                        {sprTubeSponges, 45, 2, 10}, {sprTubeSponges, 75, 1, 9}});
        landmark(room, sprAngler, 92.9, 12);
        glimmer(room, {86.5 * tile_size, 80}, {8, 1});
        glimmer(room, {92 * tile_size, 116}, {9, 1});
    });
// clang-format on
