// The ride on the skull: through the edge of the sky, through the works behind it, and out over the drawing board.
// Nobody gives chase, so a wall only holds him up. Whoever eats the bonbons jumps at the right time.
//
//   j jam, x splinters: both up to the next wall   J jelly (its left tile of six)   w worker   A to E what he runs
//   through o jump here   v drop here   t tired board   5 chocolate   6 peppermint rock   7 only drawn so far
#include "art/soil.h"
#include "levels/land.h"
#include "state/about_room.h"
#include "state/kills.h"
#include "worlds/picnic/chase/road_pictures.h"
#include "worlds/picnic/chase/road_props.h"
#include "worlds/picnic/chase/terrain.h"
#include "worlds/sweets/decor.h"
#include "worlds/sweets/land.h"
#include "worlds/sweets/ride/backstage.h"
#include "worlds/sweets/ride/props.h"

class ChaseWall;
class objWorker_run;
class workerflip;
class objnext_runner;
class objLevel_run_fixed_pink;

namespace {

constexpr int rows = 14, columns = 528;

// Hops, while everybody still waves.
constexpr RoadStretch lane{0, R"(
                                         w w  o
        w w      w    o       w   o   ##########      w   o         o        w w                   A
########################   #####################    ########    ######    ##########J         ##########
########################   #####################    ########    ######    ################    ##########
########################j  #####################j   ########j   ######j   ################j   ##########
)"};

// Up by jelly, down through the boards before the press; but not through those that lie on the jam.
constexpr RoadStretch presses{104, R"(
                                        666                                           666
                                        666                                           666
                                        666                                           666
                                        666                                           666
                                        666                                           666
                                        666                                           666
                                        666                                           666
                           w w   v      666                          w  C   v       x 666
                   =================tttt==                     =========================


55\  w B  w                                   o       w                           w w     o
55555555555555J               555555555555555555    555555J                 5555555555555555   =======55
55555555555555555555j         555555555555555555j   555555555555j           5555555555555555j         55
)"};

// One kick back onto a board, then two shafts.
constexpr RoadStretch scaffold{208, R"(
                                     6                                   6
                                     6                                   6
                                     6                                   6
                                     6                                   6
                                     6                                   6
                                     6                                   6
                                     6          o                        6
                  w D                6    ########       w B             6    ######\   w w
              ##########\                 ########    ########\               ##############
       =======###########\                ########    #########\              ##############
              ############\               ########    ##########\             ##############
  w           #############\   w          ########    ###########\  w         ##############
55555555555555##############55555555555555########    ############555555555555##############
55555555555555##############55555555555555########j   ############555555555555##############
)"};

// Hop from board to board, or do nothing and let the crabs carry him. Then three jellies.
constexpr RoadStretch river{300, R"(
  o         o         o
####    ======    ======
####
####
####     c      c       c         w   o  c        o  c     w                                        w  C
####     =      =       =   555555555555 =  55555555 =  55555555J         J          J          555555555555
####j                       555555555555j   55555555j   55555555555555j   555555j    555555j    555555555555
)"};

// All of it once more.
constexpr RoadStretch drawing_board{408, R"(
                                                      77               7
                                                      77               7
                                                      77               7
                                                      77               7
                                                      77               7
                                                      77               7
                                                      77               7          o
                                w   o        v      x 77               7    77777777
                           ===========    ==============                    77777777
                                                                            77777777
                                                                            77777777
   w  D   o       w                                       o  c              77777777                     w w   E  w
777777777777    777777J                      777777777777777 =  77777777777777777777      J         77777777777777777777
777777777777j   777777777777j                777777777777777j   77777777777777777777j     777777j   77777777777777777777
)"};

// Along the flight of whoever leaves that place so fast upward, at the height of the skull's mouth.
void string_bonbons(RoomPlan& room, Point from, double upward, std::initializer_list<double> frames, int flavour) {
    for (double t : frames)
        room.place<Bonbon>(from.x + 3 * t + 10, from.y - 18 - upward * t + 0.1 * t * t,
                           [flavour](Bonbon& it) { it.frame = flavour; });
}

void lay_road(RoomPlan& room) {
    lay_stretches(room, columns, rows, {lane, presses, scaffold, river, drawing_board});
    run_up(room, 11, -144);

    for (int row = 0; row < rows; row++)
        for (int column = 0; column < columns; column++) {
            const Point foot(column * tile_size + 8, (row + 1) * tile_size);
            const char sign = room.tiles.at(column, row);
            if (sign == 'o') string_bonbons(room, foot, 3.6, {7, 18, 29}, 0);
            if (sign == 'J') string_bonbons(room, foot - Point{18, 16}, jelly_throw, {12, 20, 30, 40}, 1);
            if (sign == 'v') string_bonbons(room, foot, 0, {13, 19, 24}, 2);
        }
}

void hang_cloth(RoomPlan& room, const Sprite& picture, double from, double to, double depth, int roll) {
    room.place<Cloth>(from, 0, [&picture, to, depth](Cloth& it) {
        it.sprite = &picture;
        it.end = to;
        it.depth = depth;
    });
    landmark(room, sprClothRoll, from / tile_size, 0, roll);
}

void dress_road(RoomPlan& room) {
    hang_cloth(room, sprWorksHall, presses.x(0), drawing_board.x(0), 450, 0);
    hang_cloth(room, sprDrawingBoard, drawing_board.x(0), room.width + 32, 440, 1);

    // Nothing may seem to stand under a press, and the jam is warning enough of a pit.
    for (int column : {presses.first + 40, presses.first + 86, drawing_board.first + 53})
        nothing_behind(room, {column, 8, column + 2, 11});
    nothing_behind(room, {0, rows - 1, columns - 1, rows - 1});

    decorate(room, {{sprFlossTree, 2},
                    {sprCupcake, 19, 1},
                    {sprLollipop, 29},
                    {sprGumdrops, 32, 1},
                    {sprFlossTree, 44, 1},
                    {sprSoftIce, 56},
                    {sprCandyCane, 66},
                    {sprLollipop, 75, 1},
                    {sprFlossTree, 81, 2},
                    {sprLiquorice, 96}});
    lamps(room, candy_necklace, 5, 3);
    for (double column = presses.first + 8; column < drawing_board.first - 4; column += 18) {
        hang(room, sprWorkLamp, column, -0.25);
        hang(room, sprSandbag, column + 7, whole(column) % 4 ? -0.25 : -1.5);
    }

    signpost(room, sprSign_jump, lane.x(13), 11);
    signpost(room, sprSign_drop, presses.x(31), 8);
    signpost(room, sprSign_kick, scaffold.x(4), 12);
    signpost(room, sprSign_kick, scaffold.x(33), 12);
}

// Hatched, as a draughtsman shows what is solid.
void weave_hatching(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) grain.light(x, y, (x + y) % 8 == 0 ? 10 : 240);
}
constexpr Stuff drawn_stuff{.weave = weave_hatching,
                            .bright = 0,
                            .fade = 0,
                            .darkest = 0,
                            .rounding = 0,
                            .rough = 0,
                            .overhang = 0,
                            .built = true,
                            .timber = Steel,
                            .soil = Ramp{0xe4eef8, 0xc4dcf4, 0xa4c4ec, 0x6c9cdc},
                            .lip = Ramp{0xffffff, 0xffffff, 0x6c9cdc, 0x24407c}};

Land works() {
    Land land = sweets_land({}, {&drawn_stuff});
    land.legend = chase_land("", sweets_look).legend;
    for (char wall : {'5', '6', '7'}) land.letter<ChaseWall>(wall);
    for (int wreck = 0; wreck < wrecks; wreck++)
        land.letter<Breakable>(char('A' + wreck), 8, 16, [wreck](Breakable& it) { it.frame = wreck; });

    // Both are as deadly as forks, and spread as they do.
    const Placement forks = *land.meaning('x');
    for (const auto& [sign, picture] : {std::pair{'j', &sprJam}, {'x', &sprSugarSplinters}}) {
        Placement peril = forks;
        peril.setup = [spread = forks.setup, picture = picture](Instance& it) {
            it.sprite = picture;
            it.depth = -2;
            static_cast<objEnemy_run&>(it).grav_slide = 0;  // jam has no floor to lie on
            spread(it);
        };
        land.legend.insert(land.legend.begin(), {sign, peril});
    }
    land.letter<Bonbon>('o', 18, -2).letter<Bonbon>('v', 18, -2, [](Bonbon& it) {
        it.frame = 2;
    });  // the first of each string
    return land.letter<JellyMould>('J').letter<TiredBoard>('t').letter<objWorker_run>('w', 8, 8);
}

const Land Works = works();

}

ROOM(roomPink_run, Works) {
    about(plan).banner = AboutRoom::ride_banner;
    plan.like(lay_road)
        .like(dress_road)
        .place<workerflip>(lane.x(97), 0)
        .stretched(1, rows)
        .place<Foreman>(0, 0)
        .place<Prompter>(0, 0)
        .place<objnext_runner>(drawing_board.x(117), 0)
        .stretched(1, rows)
        .place<objLevel_run_fixed_pink>(0, 0)
        .entry([] {
            if (kill_counter_get() >= sweets_total) destroy_all<workerflip>();  // they have heard of him
        });
}
