// The first half of Zadave Vazu, from the first step to the first temptation.
#include "art/figure.h"
#include "art/panels.h"
#include "art/scenery_kit.h"
#include "framework/globals.h"
#include "music/sounds.h"
#include "rooms/decor.h"
#include "rooms/lands.h"
#include "rooms/levels.h"
#include "runtime/input.h"

class objBox;
class objJoker;
class objObserver;
class objPlayer1;
class objPowerup;
class objTalkingbutterfly_blue;
class objTalkingbutterfly_blue_shock;
class objTalkingbutterfly_red_hello;
class objTalkingbutterfly_red_hi;
class objrichesreeflocation_norm;

// ---- Boards beside the way that show what a key does: the second picture is for pads

namespace {

constexpr Ramp plank{Wood[1], Wood[2], Wood[3], Wood[4]};

template <class Show>
auto board(Show show, const char* key, FaceButton button) {
    return [=](Picture& picture, int pad) {
        {
            Figure f(picture);
            f.limb({18, 20}, {18, 35}, 1.2, plank).block({18, 12}, {16.5, 10}, plank, 8);
            for (double nail : {4.0, 31.0}) f.dot({nail, 4}, plank[4]).dot({nail, 19}, plank[4]);
            show(f);
        }
        if (button == FaceButton::start) {  // up, on every device
            draw_key(picture, 20, 7, " ");
            Figure(picture).stroke({{25, 9}, {25, 13}}, Ink).stroke({{23, 11}, {25, 9}, {27, 11}}, Ink).outline(Colour{});
        } else {
            pad ? draw_button(picture, 20, 7, button) : draw_key(picture, 20, 7, key);
        }
    };
}
constexpr Sprite::Shape board_shape = standing(36, 34, 2);

void leap(Figure& f) {  // over a stone
    f.stroke({{5, 16}, {6, 11}, {9, 8}, {12, 8}, {15, 11}, {16, 14}}, Cream).dot({14, 14}, Cream, 4, 1);
    f.dot({15, 15}, Cream, 2, 1).dot({9, 14}, plank[4], 4, 4);
}
void blow(Figure& f) {
    f.stroke({{6, 17}, {12, 9}}, Cream).dot({10, 6}, Cream, 5, 2).dot({13, 8}, Cream, 3, 3);
    f.stroke({{7, 7}, {5, 10}}, plank[4]);
}
void wall_to_wall(Figure& f) {
    f.dot({5, 4}, plank[4], 2, 15).dot({15, 4}, plank[4], 2, 15);
    f.stroke({{8, 17}, {13, 13}, {8, 9}, {13, 5}}, Cream);
}
void doorway(Figure& f) { f.dot({7, 7}, Cream, 8, 11).dot({9, 9}, plank[4], 4, 9); }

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
OBJECT(Board, Instance).depth(behind_the_ground);

static void put_board(RoomPlan& room, const Sprite& lesson, double column) {
    double x = column * tile_size;
    room.place<Board>(x, ground_at(room.tiles, x), [&lesson](Board& board) { board.sprite = &lesson; });
}

// ---- Grass grows by itself

// Sprigs on every lip under the open sky, some of them in front of who walks there.
static void sow(RoomPlan& room) {
    auto chance = [](int column, int row, int of) {
        unsigned h = static_cast<unsigned>(column * 7919 + row * 104729 + of * 31);
        h = (h ^ h >> 13) * 0x5bd1e995u;
        return static_cast<int>((h ^ h >> 15) % static_cast<unsigned>(of));
    };
    auto plant = [&](const Sprite& picture, double x, double y, int frame, double depth) {
        room.place<Decor>(x, y, [&picture, frame, depth](Decor& decor) {
            decor.sprite = &picture;
            decor.frame = frame;
            decor.animation_speed = 0;
            decor.depth = depth;
        });
    };
    const TileMap& map = room.tiles;
    auto lip = [&](int column, int row) { return map.at(column, row) == '#' && map.at(column, row - 1) != '#'; };
    for (int row = 1; row < map.rows; row++)
        for (int column = 0; column < map.columns; column++) {
            if (!lip(column, row)) continue;
            double x = column * tile_size + 8, y = row * tile_size;
            if (chance(column, row, 4) == 0) plant(sprDecorTuft, x, y + 1, column % 4, behind_the_ground);
            if (chance(column, row, 7) == 0) plant(sprDecorFlower, x + 4, y + 1, (column / 5) % 6, behind_the_ground);
            if (chance(column, row, 9) == 0 && lip(column - 1, row) && lip(column + 1, row))
                plant(sprDecorGrassFront, x, y + 6, column % 4, before_the_players);
        }
}

// ---- First steps

ROOM(roomLevel_1_fixed, Reef)
    .entry([] { global.richesreeflocationdisplay = true; })
    .map(R"(




                                                *
                                           S   ===                                                      ===
                                ======   ====                                                      ===      ===
                                                                       ##   o #
                  ####\                                                ######## ======  ======  ##   o   o   o #\
                  #####\                                       ##   o ##                        #################\                 D
   P          ##########\   ^            C                     #########                      ########################  ==  == #########
#################################   ##########      o   ################ C S  #     o    o    ########################         #########
################################# ^ ##################################################################################    s   ##########
########################################################################################################################################
)")
    .like(reef_level)
    .like(sow)
    .like([](RoomPlan& room) {
        put_board(room, sprBoardJump, 12);
        put_board(room, sprBoardStrike, 40);
    })
    .place<objrichesreeflocation_norm>(0, 0)
    .place<objTalkingbutterfly_blue>(150, 146)
    .place<objTalkingbutterfly_red_hi>(950, 146)
    // He has found out what the mushrooms are for, and will never stop.
    .place<objObserver>(28 * 16 + 8, 120)
    .on("enemies");

// ---- Hands

ROOM(roomLevel2_1_fixed, Reef)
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
   P      ######\          #################     ###########                        #############\
############################################     ###########                        ##############\        D
############################################     ###########         ==             ############################
############################################   s ###########      s             s   ############################
################################################################################################################
)")
    .like(reef_level)
    .like(sow)
    .place<objTalkingbutterfly_red_hello>(300, 130);

// ---- The jokers' stairs

ROOM(roomLevel3_1_fixed, Reef)
    .map(R"(




                                                                                                 j    o
                                                                                         #################
                             j                                                           #################
                          #######\                                                    ==     b       b
                        j ########\              *           ####  ####  ####  ######                        #####\
                     ##############\      ====  ====                           ######                        ######\
   P          j      ###############\                      ###               ########       ====   ====    ==#######\          D
#########################################              #######   ## o  ##  o ########      o            o    #######################
#########################################    o     o   #############################################################################
####################################################################################################################################
)")
    .like(reef_level)
    .like(sow)
    .place<objJoker>(66 * 16, 168)
    .place<objJoker>(72 * 16, 168);

// ---- The temptation

ROOM(roomLevel4_1_fixed, Reef)
    .map(R"(





                                 ======   =====               ======   ====              =====
                                                  ====                       ==   ====           ====    ====
                            ====                         ===
                                               ==                                                      #   o  #\
                        ####                                              #####                        #########\
   P         #    g     ####                       ####                  ######                     #############\             D
############################       BBB   o    o    ####   o     o    g   ######    o     o     o    ################################
####################################################################################################################################
####################################################################################################################################
)")
    .like(reef_level)
    .like(sow);
