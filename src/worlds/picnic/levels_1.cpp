// The first half of Zadave Vazu, from the first step to the first temptation.
#include "art/figure.h"
#include "art/panels.h"
#include "art/scenery_kit.h"
#include "levels/decor.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/input.h"
#include "state/globals.h"
#include "worlds/picnic/decor.h"
#include "worlds/picnic/land.h"

class objJoker;
class objObserver;
class objPowerup;
class objTalkingbutterfly_blue;
class objTalkingbutterfly_blue_shock;
class objTalkingbutterfly_red_hello;
class objTalkingbutterfly_red_hi;
class objgenoblock;
class objgenoblock3_1;
class objrichesreeflocation_norm;

// ---- Boards beside the way that show what a key does: the second picture is for pads

namespace {

template <class Show>
auto board(Show show, const char* key, FaceButton button) {
    return [=](Picture& picture, int pad) {
        {
            Figure f(picture);
            f.limb({18, 20}, {18, 35}, 1.2, Wood).block({18, 12}, {16.5, 10}, Wood, 8);
            for (double nail : {4.0, 31.0}) f.dot({nail, 4}, Wood[4]).dot({nail, 19}, Wood[4]);
            show(f);
        }
        if (button == FaceButton::start) {  // up, on every device
            draw_key(picture, 20, 7, " ");
            Figure(picture).stroke({{25, 9}, {25, 13}}, Ink).stroke({{23, 11}, {25, 9}, {27, 11}}, Ink).outline({});
        } else {
            pad ? draw_button(picture, 20, 7, button) : draw_key(picture, 20, 7, key);
        }
    };
}
constexpr Sprite::Shape board_shape = standing(36, 34, 2);

void leap(Figure& f) {  // over a stone
    f.stroke({{5, 16}, {6, 11}, {9, 8}, {12, 8}, {15, 11}, {16, 14}}, Cream).dot({14, 14}, Cream, 4, 1);
    f.dot({15, 15}, Cream, 2, 1).dot({9, 14}, Wood[4], 4, 4);
}
void blow(Figure& f) {
    f.stroke({{6, 17}, {12, 9}}, Cream).dot({10, 6}, Cream, 5, 2).dot({13, 8}, Cream, 3, 3);
    f.stroke({{7, 7}, {5, 10}}, Wood[4]);
}
void wall_to_wall(Figure& f) {
    f.dot({5, 4}, Wood[4], 2, 15).dot({15, 4}, Wood[4], 2, 15);
    f.stroke({{8, 17}, {13, 13}, {8, 9}, {13, 5}}, Cream);
}
void doorway(Figure& f) { f.dot({7, 7}, Cream, 8, 11).dot({9, 9}, Wood[4], 4, 9); }

}  // namespace

SPRITE(sprBoardJump, board_shape, board(leap, "Z", FaceButton::bottom));
SPRITE(sprBoardStrike, board_shape, board(blow, "X", FaceButton::left));
SPRITE(sprBoardWall, board_shape, board(wall_to_wall, "Z", FaceButton::bottom));
SPRITE(sprBoardDoor, board_shape, board(doorway, " ", FaceButton::start));

class Board : public Instance {
public:
    void created() override { animation_speed = 0; }
    void step() override { frame = pad_connected(0); }
};
OBJECT(Board, Instance).depth(behind_the_ground - 2);

static void put_board(RoomPlan& room, const Sprite& lesson, double column, double under = 0) {
    double x = column * tile_size;
    room.place<Board>(x, ground_at(room.tiles, x, under), [&lesson](Board& board) { board.sprite = &lesson; });
}

// ---- More to dress the ground with

static constexpr Colour haze = 0x4e4c8c;
static constexpr Ramp hazy(const Ramp& r, double share) {
    return {mix(r[1], haze, share), mix(r[2], haze, share), mix(r[3], haze, share), mix(r[4], haze, share)};
}

// The back wall of whatever is dug into a hill.
SPRITE(sprDecorBurrow, {.width = 16, .height = 16, .frames = 4}, [](Picture& picture, int frame) {
    const Colour deep = mix(picnic_look.soil[3], Ink, 0.45), stone = mix(picnic_look.soil[3], Ink, 0.2);
    std::fill(picture.pixels.begin(), picture.pixels.end(), deep);
    for (int i = 0; i < 6; i++) {
        int x = (i * 5 + frame * 7) % 13, y = (i * 11 + frame * 5) % 15;
        for (int j = 0; j < 2 + (i + frame) % 3; j++) picture.set(x + j, y, stone);
    }
});

// Roots under an overhang: the origin is where they leave the soil.
SPRITE(sprDecorRoots, {.width = 24, .height = 26, .origin = {12, 0}, .frames = 3}, [](Figure& f, int frame) {
    for (int i = 0; i < 5; i++) {
        double x = 3 + i * 4.5, length = 8 + (i * 7 + frame * 5) % 15, bend = (i + frame) % 2 ? 2 : -2;
        f.stroke({{x, 0}, {x + bend, length * 0.5}, {x + bend * 0.4, length}}, picnic_look.soil[2 + i % 2]);
        if (i % 2) f.stroke({{x + bend, length * 0.5}, {x + 2 * bend, length * 0.8}}, picnic_look.soil[3]);
    }
    f.outline({});
});

// What is left of a tall broccoli: cut, cut with an axe still in it, cut a long time ago.
SPRITE(sprDecorStump, standing(34, 26), [](Figure& f, int frame) {
    constexpr Ramp stalk = hazy({mix(Leaf[2], Leaf[3], 0.6), Leaf[3], Leaf[4], Leaf[4]}, 0.45);
    constexpr Ramp heart = hazy({mix(Cream, Leaf[1], 0.4), Leaf[1], Leaf[2], Leaf[3]}, 0.3);
    f.limb({9, 25}, {5, 27}, 3, stalk).limb({22, 25}, {27, 27}, 3, stalk);
    f.block({15.5, 19}, {7.5, 9}, stalk, 6).ball({15.5, 11}, {7.5, 2.6}, heart).ring({15.5, 11}, {4, 1.2}, heart[4]);
    if (frame == 1) f.limb({20, 9}, {28, 2}, 1, hazy(Wood, 0.1)).block({18, 10}, {3, 3.5}, hazy(Steel, 0.1), 4);
    if (frame == 2)
        for (double x : {10.0, 15.0, 20.0}) f.limb({x, 10}, {x + 1, 6}, 0.7, stalk).ball({x + 1, 5}, {2.6, 2.2}, stalk);
    f.outline({});
});

// A mast to hang lamps from.
SPRITE(sprDecorMast, standing(12, 82, 2), [](Figure& f, int frame) {
    f.dot({5, 2}, hazy(Wood, 0.2)[2], 1, 80).dot({6, 2}, hazy(Wood, 0.2)[4], 1, 80);
    f.flat({{7, 2}, {12, 4}, {7, 7}}, hazy(frame ? Gold : Pink, 0.2)[2]).outline({});
});

// A striped tent, as fairs have them, with a lamp inside.
SPRITE(sprDecorTent, standing(76, 72, 2), [](Figure& f, int frame) {
    constexpr Ramp cloth = hazy(Bone, 0.25);
    const Ramp stripe = hazy(frame ? Sea : Ember, 0.25);
    constexpr int panels = 8;
    for (int i = 0; i < panels; i++) {
        const Ramp& c = i % 2 ? stripe : cloth;
        int tone = i < 3 ? 1 : i < 6 ? 2 : 3;
        double left = 6 + i * 8, right = left + 8, top_left = 34 + i, top_right = 35 + i;
        f.flat({{top_left, 10}, {top_right, 10}, {right, 34}, {left, 34}}, c[tone]);
        f.flat({{left + 1, 38}, {right + 1 - (i == panels - 1), 38}, {right, 72}, {left + (i == 0 ? 2 : 0), 72}},
               c[tone + 1]);
        f.ball({left + 4, 35}, {4.2, 4.5}, c[tone]);
    }
    f.flat({{31, 72}, {38, 42}, {45, 72}}, mix(Ink, haze, 0.2)).flat({{35, 72}, {38, 54}, {42, 72}}, Gold[3]);
    f.dot({37, 1}, Wood[3], 1, 10).flat({{38, 1}, {47, 3}, {38, 6}}, stripe[1]);
    f.outline({});
});

// Fills the air of these tiles with the hill's inside.
static void burrow(RoomPlan& room, int left, int right, int top, int bottom) {
    for (int row = top; row <= bottom; row++)
        for (int column = left; column <= right; column++) {
            if (room.tiles.at(column, row) == '#') continue;
            room.place<Decor>(column * tile_size, row * tile_size, [frame = (column * 3 + row * 5) % 4](Decor& wall) {
                wall.sprite = &sprDecorBurrow;
                wall.frame = frame;
                wall.animation_speed = 0;
                wall.depth = behind_the_ground + 1;
            });
        }
}

// Sprigs on every lip, some of them in front of who walks there.
static void sow(RoomPlan& room) {
    auto chance = [](int column, int row, int of) {
        unsigned h = static_cast<unsigned>(column * 7919 + row * 104729 + of * 31);
        h = (h ^ h >> 13) * 0x5bd1e995u;
        return static_cast<int>((h ^ h >> 15) % static_cast<unsigned>(of));
    };
    const TileMap& map = room.tiles;
    auto lip = [&](int column, int row) { return map.at(column, row) == '#' && map.at(column, row - 1) != '#'; };
    for (int row = 1; row < map.rows; row++)
        for (int column = 0; column < map.columns; column++) {
            if (!lip(column, row)) continue;
            double middle = column + 0.5, under = row;
            if (chance(column, row, 4) == 0) decorate(room, {{sprDecorTuft, middle, double(column % 4), under}});
            if (chance(column, row, 7) == 0)
                decorate(room, {{sprDecorFlower, middle + 0.3, double(column / 5 % 6), under}});
            if (chance(column, row, 11) == 0 && lip(column - 1, row) && lip(column + 1, row))
                decorate(room, {{sprDecorGrassFront, middle, double(column % 4), under, true}});
        }
}

// ---- First steps. Those who live here show how it is done.

ROOM(roomLevel_1_fixed, Picnic)
    .entry([] { global.richesreeflocationdisplay = true; })
    .map(R"(




                                                *
                                           S   ===                                                      ===
                                ======   ====                                                      ===      ===
                                                                       ##   o #
                  ####\     ^                                          ######## ======  ======  ##   o   o   o #\
                  #####\   ===                                 ##   o ##                        #################\                 D
   P          ##########\                C                     #########                      ########################  ==  == #########
#################################   ##########      o   ################ C S  #     o    o    ########################         #########
################################# ^ ##################################################################################    s   ##########
########################################################################################################################################
)")
    .like(picnic_level)
    .like(sow)
    .like([](RoomPlan& room) {
        put_board(room, sprBoardJump, 12);
        put_board(room, sprBoardStrike, 39);
        put_board(room, sprBoardDoor, 129);
        burrow(room, 72, 77, 9, 11);
        decorate(room, {{sprDecorTree, 1.5, 0},        {sprDecorPicnic, 5.5, 0},      {sprDecorChair, 7, 0},
                        {sprDecorBush, 9, 1},          {sprDecorFence, 14.6, 0},      {sprDecorFence, 15.6, 1},
                        {sprDecorFence, 16.6, 3},      {sprDecorTree, 19.6, 1},       {sprDecorBush, 25.8, 0, 9},
                        {sprDecorPicnic, 30.5, 3, 10}, {sprDecorLantern, 36.6, 0, 9}, {sprDecorBush, 44.4, 2, 9},
                        {sprDecorTree, 49, 2, 9},      {sprDecorBush, 53.5, 3, 9},    {sprDecorPicnic, 58.6, 2},
                        {sprDecorChair, 57, 0},        {sprDecorChair, 60, 2},        {sprDecorLantern, 61.6, 0},
                        {sprDecorBush, 66.2, 1},       {sprDecorFence, 63.6, 0},      {sprDecorFence, 64.4, 3},
                        {sprDecorLantern, 76.4, 1, 9}, {sprDecorTree, 82.5, 0, 9},    {sprDecorTree, 90.5, 2, 9},
                        {sprDecorBush, 86.5, 0, 9},    {sprDecorLantern, 96.6, 0},    {sprDecorTree, 102.4, 1, 7},
                        {sprDecorFence, 105, 0, 7},    {sprDecorFence, 106, 2, 7},    {sprDecorFence, 107, 3, 7},
                        {sprDecorBush, 109.3, 1, 7},   {sprDecorPicnic, 115.5, 4},    {sprDecorChair, 116.8, 1},
                        {sprDecorBush, 122.5, 2, 11},  {sprDecorTree, 133.8, 0},      {sprDecorBush, 127.7, 0}});
        hang(room, sprDecorLampString, 80.4, 8.4);
        hang(room, sprDecorLampString, 88.4, 8.4, 1);
    })
    .place<objrichesreeflocation_norm>(0, 0)
    .place<objTalkingbutterfly_blue>(150, 146)
    .place<objTalkingbutterfly_red_hi>(950, 146)
    .like([](RoomPlan& room) {
        // He has found out what the mushrooms are for, and will never stop.
        room.place<objObserver>(28 * 16 + 8, 100).placements.back().setup = [](Instance& it) {
            static_cast<objEntity&>(it).fall_damage = 0;
        };
    });

// ---- Hands. Walls are there to be climbed; puddings wait for those who let go.

ROOM(roomLevel2_1_fixed, Picnic)
    .map(R"(
                      ##                   ##
                      ##                   ##
                      ##                   ##        ====
                      ##                   ##                    #  o   o  #   ##   #######\
                      ##                   ##    ##   o  o #   ##############  ##   ########\
                      ##   ##   o  #\      ##    ###########   ##############  ##   #########\
                      ##   ##########\           ###########   ######     ###  ##   ##########\
          ####\            ###########\          ###########   ######   SC###  ##   ###########\
          #####\           ############\         ###########   ######  ######  ##   ############\
   P      ######\          #################     #######                            #############\
############################################     #######                            ##############\        D
############################################     #######             ==             ############################
############################################   s ####### *        s             s   ############################
################################################################################################################
)")
    .like(picnic_level)
    .like(sow)
    .like([](RoomPlan& room) {
        put_board(room, sprBoardWall, 24.7);
        burrow(room, 69, 73, 6, 8);
        decorate(room, {{sprDecorTree, 1.6, 1},        {sprDecorBush, 5.8, 2},     {sprDecorSign, 8.4, 2},
                        {sprDecorBush, 11.8, 0},       {sprDecorPicnic, 18.4, 5},  {sprDecorLantern, 20.4, 0},
                        {sprDecorTree, 31.6, 2},       {sprDecorBush, 34, 1},      {sprDecorLantern, 41, 1, 7},
                        {sprDecorBush, 46.3, 3, 9},    {sprDecorTree, 55.4, 0, 3}, {sprDecorFence, 57, 2, 3},
                        {sprDecorFence, 58, 3, 3},     {sprDecorBush, 70.5, 1},    {sprDecorPicnic, 73.6, 2},
                        {sprDecorLantern, 86, 0},      {sprDecorPicnic, 87.6, 4},  {sprDecorChair, 89, 2},
                        {sprDecorTree, 102.6, 0},      {sprDecorBush, 105, 1},     {sprDecorTree, 110.5, 2},
                        {sprDecorLantern, 82.4, 1, 9}, {sprDecorBush, 78, 2, 9}});
        for (double column : {64.3, 66.5, 68.2, 75.4}) hang(room, sprDecorRoots, column, 8.8, int(column) % 3);
        for (double column : {23.0, 44.0}) hang(room, sprDecorRoots, column, column < 30 ? 6.8 : 5.8, 1);
        hang(room, sprDecorRoots, 80, 8.8, 2);
    })
    .place<objTalkingbutterfly_red_hello>(300, 130);

// ---- The jokers' stairs: whoever keeps time walks through

ROOM(roomLevel3_1_fixed, Picnic)
    .map(R"(




                                                                                                 j    o
                                                                                         #################
                             j                                                         ==#################
                          #######\                                                   ==      b       b
                        j ########\              *           ####  ####  ####  ######                        #####\
                     ##############\       ===  ====                           ######                        ######\
   P          j      ####################                  ###                #######       ====   ====    ==#######\          D
####################################                   #######   ## o  ##  o ########      o            o    #######################
####################################C S   #  o     o   #############################################################################
####################################################################################################################################
)")
    .like(picnic_level)
    .like(sow)
    .like([](RoomPlan& room) {
        decorate(room, {{sprDecorTent, 8.5, 0},      {sprDecorFence, 12.2, 0},    {sprDecorFence, 13.2, 1},
                        {sprDecorFence, 14.2, 0},    {sprDecorFence, 15.2, 3},    {sprDecorTent, 19, 1},
                        {sprDecorLantern, 22.3, 0},  {sprDecorLantern, 31.6, 0},  {sprDecorTree, 38.6, 2},
                        {sprDecorTent, 46.4, 0, 11}, {sprDecorPicnic, 53, 1, 11}, {sprDecorLantern, 56.6, 0},
                        {sprDecorTent, 81.6, 1},     {sprDecorLantern, 79.6, 0},  {sprDecorTree, 97, 0, 11},
                        {sprDecorTree, 88, 2, 11},   {sprDecorLantern, 111.6, 0}, {sprDecorTent, 121.6, 0},
                        {sprDecorPicnic, 125, 0},    {sprDecorLantern, 118, 0},   {sprDecorTree, 130.4, 1}});
        auto lamps = [&](double column, int strings) {
            for (int i = 0; i <= strings; i++, column += 5) {
                decorate(room, {{sprDecorMast, column, double(i % 2)}});
                double top = ground_at(room.tiles, column * tile_size) / tile_size - 4.8;
                if (i < strings) hang(room, sprDecorLampString, column, top, i % 2);
            }
        };
        lamps(6, 2);
        lamps(118.5, 2);
        for (double column : {89.5, 94.5, 99.5}) hang(room, sprDecorLampString, column, 7, int(column) % 2);
        burrow(room, 36, 40, 11, 12);
        // The six beds round the gate
        decorate(room, {{sprDecorFlower, 122.8},
                        {sprDecorFlower, 123.6},
                        {sprDecorFlower, 124.4},
                        {sprDecorFlower, 129},
                        {sprDecorFlower, 129.8},
                        {sprDecorFlower, 130.6}});
    })
    .place<objJoker>(66 * 16, 168)
    .place<objJoker>(72 * 16, 168);

// ---- The temptation: a saw below, and a way over everybody's heads

ROOM(roomLevel4_1_fixed, Picnic)
    .map(R"(


                                                                                            C
                                                                                           ===
                                                                 *
                                 ======   =====               ======   ====              =====
                                                  ====                       ==   ====           ====    ====
                            ====                         ===
                                               ==                                                      #   o  #\
                        ####                                              #####                        #########\
   P         #    g     ####                       ####                  ######                     #############\             D
############################     #  BBB    o  o    ####   o     o    g   ######    o     o     o    ################################
####################################################################################################################################
####################################################################################################################################
)")
    .like(picnic_level)
    .like(sow)
    .like([](RoomPlan& room) {
        decorate(room, {{sprDecorStump, 1.6, 0},
                        {sprDecorTree, 6, 2},
                        {sprDecorStump, 9.6, 2},
                        {sprDecorStump, 16, 0},
                        {sprDecorStump, 21.3, 1},
                        {sprDecorSign, 25.5, 2},
                        {sprDecorStump, 44, 2, 9},
                        {sprDecorStump, 49, 0, 9},
                        {sprDecorLantern, 52.5, 2, 8},
                        {sprDecorStump, 60.5, 0, 9},
                        {sprDecorStump, 67, 2, 9},
                        {sprDecorStump, 76, 1, 8},
                        {sprDecorStump, 85.4, 0, 9},
                        {sprDecorStump, 92.6, 2, 9},
                        {sprDecorTree, 107, 2, 7},
                        {sprDecorTree, 117, 0},
                        {sprDecorTree, 123.4, 1},
                        {sprDecorTree, 130.3, 0},
                        {sprDecorLantern, 125.3, 0}});
        // The upper way is lit; below, the last lamp has gone out.
        for (double column : {33.5, 42.0, 62.5, 89.0}) hang(room, sprDecorLampString, column, 5.4, int(column) % 2);
    })
    .place<objPowerup>(33 * 16 + 8, 168)
    .place<objTalkingbutterfly_blue_shock>(40 * 16, 130)
    .place<objgenoblock>(0, -100)
    .place<objgenoblock3_1>(29 * 16, 3 * 16)
    .stretched(2, 4);
