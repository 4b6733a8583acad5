// The first challenge: a dinner of five courses, one long road without a rest. Each course kills by one thing, and
// shows that once where it does no harm.
#include <sstream>

#include "levels/land.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "music/sounds.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/window.h"
#include "sidegames/first_challenge/table.h"
#include "state/about_room.h"
#include "state/room_names.h"

// Puts the first challenge together as one room. Each course is drawn as a map of letters;
// served() sets the maps side by side in one text of 31 rows, and the room's plan reads that text
// with the letters that Banquet adds. Then come the helpers for furniture, spits and sieves, and
// single objects at fixed places. These places hold only while the order and the widths of the
// courses stay as they are. The classes named here are needed just as template arguments, so a
// declaration is enough.
class BanquetSky;
class BanquetRoofs;
class BanquetHall;
class BanquetGuests;
class BanquetSparks;
class Filling;
class Sieve;
class YOUARENOTSAFE;
class giantkaizotrigger;
class kaizointro;
class lithiumkaizotrigger;
class sushikaizotrigger;
class objcursor_destroy;
class objBloodController;
class objCrossbar;
class objCrushingBrain_kaizo;
class objEnemyActivation_PP_2;
class objExtraHeart_1;
class objLithium_kaizo;
class objMrUpchuck_Green;
class objParaback;
class objPowerup;
class objSkullRide_idletorunner_1;
class objdemonboss_hover;

namespace {

// The courses are served side by side. Whatever a map leaves out above and below is solid.
struct Course {
    int top;  // its first row
    // Fills the rows above and below the map, over its full width.
    char stuff;
    // Begins with the line break that follows the opening bracket of the raw string. served()
    // drops that one character, so a map must not start without it.
    std::string_view map;
};

// Columns 0 to 56. The first row sets the width, and shorter rows count as open to the right. The
// lone fork on its post stands ahead of the pits that are full of them.
constexpr Course starter{13, '#', R"(
#########################################################
                                      ###
                                      ###
                                      ###
                                      ###
                                      ###
                                      nnn


                                                v
                                                #
                                  ##      ##    #    ##
#############        #####        ##      ##    #    ##
#############        #####        ##      ##    #    ##
##########################vvvvvvvv##vvvvvv##vvvv#vvvv##vv
)"};

// Columns 57 to 94. The way in is the gap in the left wall, rows 17 to 22 of the room, where
// nothing is drawn in the first column.
constexpr Course fish{13, '#', R"(
######################################
#
#
#
               t               t
              ===             ===




#                   ########
########     ###    ########    ######
########     ###    ########    ######
########     ###    ########    ######
########vvvvv###vvvv########vvvv######
)"};

// Columns 95 to 117. This map starts at row 1, twelve rows higher than the one before, so the
// climb happens inside it.
constexpr Course offal{1, '5', R"(
55555555555555555555555
555555555555555555nn
555555555555555555
555555555555555555b
555555555555555555
555555555555555555  555
5555b 55b 55555555  555
5555  55  55b 5555




b 555555555555555555555
  555555555555555555555
  555555555555555555555
  555555555555555555555
  555555555555555555555
    5555555555555555555
    5555555555555555555
    5555555555555555555
    5555555555555555555
    5555555555555555555
    5555555555555555555
)"};

// Columns 118 to 170. The hollow on the left, beside the ladder, is the larder: its columns 119 to
// 121 are covered again by conceal() at the end of the plan. If the map changes there, the cover
// must change with it.
constexpr Course roast{0, '2', R"(



                                                ====


77777L   77777    77777     77777    77777     777777
77777L   77777    77777     77777    77777     777777
22222L                                           2222
2   2L                                           2222
2    L                                           2222
2    L                                           2222
2   *L                                           2222
22222L                                           2222
22222L                                           2222
222222                                           2222
22222222222222222222222222222222222222222222222222222
22222222222222222222222222222222222222222222222222222
)"};

// Columns 171 to 223: down a shaft on the left, along the bottom, up a shaft on the right. The
// rows that end early near the top leave the way out open, at rows 4 to 7 of the room.
constexpr Course cellar{0, '8', R"(
8nn88888888888888888888888888888888888888888888888888
8b 88888888888888888888888888888888888888888888888888
   88888888888888888888888888888888888888888888888888
   88888888888888888888888888888888888888888888888888
   8888888888888888888888888888888888888888888
   8888888888888888888888888888888888888888888
8  8888888888888888888888888888888888888888888
8  8888888888888888888888888888888888888888888
8  8888888888888888888888888888888888888888888b 88888
8  8888888888888888888888888888888888888888888  88888
8  8888888888888888888888888888888888888888888  88888
8  8888888888888888888888888888888888888888888  88888
8  8888888888888888888888888888888888888888888  88888
8  8888888888888888888888888888888888888888888  88888
8  8888888888888888888888888888888888888888888  88888
8  8888888888888888888888888888888888888888888  88888
8  8888888888888888888888888888888888888888888  88888
8  8888888888888888888888888888888888888888888  88888
8  8888888888888888888888888888888888888888888     88
8  88888888888888b 888888888888888888888888888     88
8                    888888                        88
8                                                  88
8                                                  88
8                           u                      88
888888888888    888888    888888     8888888888888888
888888888888vvvv888888vvvv888888vvvvv8888888888888888
88888888888888888888888888888888888888888888888888888
)"};

// Columns 224 to 299. Its rows 2 to 5 are open on the left, and with a top of 2 they become rows 4
// to 7 and meet the cellar's exit. The road runs right, drops, runs back left, drops again and
// runs right along the bottom.
constexpr Course dessert{2, '6', R"(
6666666666666666666666666666666666666666666666666666666666666666666666666666
6                                                    66666666666666666666666
                                                     66666666666666666666666
                                                     66666666666666666666666
                                                     66666666666666666666666
                 t         t          t              66666666666666666666666
66666666666vvvvvv6666vvvvvv66666vvvvvv6666vvvvvv6    6                   666
6666666666666666666666666666666666666666666666666    6                   666
6666                      6666666                    6                   666
6666                      6666666                    6                   666
6666                                                 6                   666
6666                                                 6                   666
6666          t                   t                  6                   666
6666    666666666vvvvvv6666vvvvv66666vvvvvv66666666666                   666
6666    6666666666666666666666666666666666666666666666                   666
6666                                                                     666
6666                                                                     666
6666                                                                     666
6666                                                                     666
6666                 t         t            t                            666
66666666666666vvvvvv6666vvvvvv66666vvvvvvv6666666666666666666666666666666666
)"};

// Joins the courses row by row, in the order given, into one map of 31 rows. A map that reaches
// below the last row is cut off there without a word.
std::string served(std::initializer_list<Course> courses) {
    std::string table[31];
    for (const Course& course : courses) {
        std::vector<std::string> rows;
        std::istringstream map{std::string(course.map.substr(1))};
        // An empty line stays as an empty row. The line break at the end of the map adds none,
        // since getline finds nothing after it.
        for (std::string row; std::getline(map, row);) rows.push_back(row);
        // The widest row decides, as the rows are not padded. There must be at least one row, for
        // max has no answer for an empty range.
        const std::size_t width = std::ranges::max(rows, {}, &std::string::size).size();
        for (int row = 0; row < std::ssize(table); row++) {
            // The row within this course's own map, negative above it. For the dessert, with top
            // 2, row 7 of the room is row 5 of the map.
            const int own = row - course.top;
            const bool is_left_out = own < 0 || own >= std::ssize(rows);
            // Rows are looked up only where the map has them. Elsewhere a full row of the course's
            // own stuff stands in.
            std::string tiles = is_left_out ? std::string(width, course.stuff) : rows[own];
            // Pads short rows with air. Without it the next course would slide to the left in just
            // those rows.
            tiles.resize(width, ' ');
            table[row] += tiles;
        }
    }
    // The leading line break gives the result the same shape as a map written by hand as a raw
    // string.
    std::string all = "\n";
    for (const std::string& row : table) all += row + '\n';
    return all;
}

}

// They turn together, and each opens for whoever has run without a stop from the one before.
static void turn_the_spits(RoomPlan& room) {
    // The start angles are 0, -72, -152 and -224 degrees. From the first spit to the second it is
    // 9 tiles, or 72 frames at a run, and in that time the second has turned by the 72 degrees it
    // was behind. So a runner finds each at the same angle.
    constexpr double height = 56, frames_a_tile = 8;  // at a run; a spit turns by a degree a frame
    constexpr double first = 129.5;
    for (double column : {first, 138.5, 148.5, 157.5})
        room.place<objCrossbar>(column * tile_size, height).turned(-frames_a_tile * (column - first));
}

// The halls in which gum is thrown
static void hang_the_sieves(RoomPlan& room) {
    // Columns 57 and 93 enclose the fish course, and 223 is the cellar's last. A height of 31 is
    // the full height of the map that served() makes.
    for (int column : {57, 93, 223}) room.place<Sieve>(column * tile_size, 0).stretched(1, 31);
}

static const WorldLook banquet_look = trials_look.made_of(papered_stuff);
// The letters here are those the courses add to the ones for walls and ladders. With 8, 8 an
// object is set off from the corner of its tile; the brain has no such offset.
static const Land Banquet =
    land("the banquet", banquet_look, {&kitchen_stuff, &velvet_stuff, &shingle_stuff, trials_look.stuff})
        .behind<BanquetSky, BanquetRoofs, BanquetHall, BanquetGuests, BanquetSparks>()
        .letter<Fork>('v', 8, 8)
        .letter<HangingFork>('n', 8, 8)
        .letter<objCrushingBrain_kaizo>('b')
        .letter<objLithium_kaizo>('t', 8, 8)
        .letter<objMrUpchuck_Green>('u', 8, 8);

// The map comes first and the rest is laid into it by position. Widening a course moves the later
// ones, but not the triggers, the spits, the sieves or the furniture, so all of those have to be
// moved along.
ROOM(roomkaizo_1, Banquet) {
    about(plan).saw_tune = &snd_jesterbattle;
    about(plan).is_deep = true;
    about(plan).banner = AboutRoom::no_banner;
    // Runs on entering the room, not while the plan is laid, since it needs the mouse, the window
    // and the view as they are then.
    plan.entry([] {
            create<objcursor_destroy>(mouse_in_room().x, mouse_in_room().y);
            if (window.full_screen) window.cursor = false;
            view.y = room.height - view.height;  // the talk shows where it will begin
        })
        .map(served({starter, fish, offal, roast, cellar, dessert}))
        .like(sharpen)
        .like(furnish)
        .like(turn_the_spits)
        .like(hang_the_sieves)
        .place<objParaback>(104, 392)
        .place<lithiumkaizotrigger>(912, 272)  // the hatch is full of needles
        .stretched(1, 6)
        .place<sushikaizotrigger>(2592, 0)
        .stretched(1, 6)
        .place<giantkaizotrigger>(1888, 0)
        .stretched(1, 6)
        .place<YOUARENOTSAFE>(1932, 208)  // in the larder beside the ladder
        .place<objExtraHeart_1>(1912, 200)
        .place<objPowerup>(3600, 120)
        .place<objdemonboss_hover>(3982, 176)  // behind a lump of cake, until he has been passed
        .place<Filling>(3728, 172)
        .stretched(42, 3.25)
        .place<objSkullRide_idletorunner_1>(4600, 344)
        .place<objEnemyActivation_PP_2>(0, 0)
        .place<objBloodController>(0, 0)
        .place<kaizointro>(0, 0);
    keep_in_view(plan);
    // Covers the larder's open tiles, rows 9 to 12, with the same 2 as the wall around them.
    // Column 122, beside the ladder, is left out.
    conceal(plan, {119, 9, 121, 12}, '2');
}
