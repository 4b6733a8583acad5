// The laid table, twice: first he climbs over it, and after the chase it has been turned over, and he with it.
#include "art/scenery_kit.h"
#include "effects/backdrops.h"
#include "levels/specks.h"
#include "sidegames/second_challenge/dream.h"
#include "sidegames/second_challenge/start.h"
#include "state/room_names.h"

class objObserver_underground;

SPRITE(sprLateTea, whole_layer, [](Picture& picture, int) { lay_far_end(picture, late_tea); });
BACKDROP_LAYER(LateTea, sprLateTea, 0.5, 0);
static const WorldLook late_look = dream_look(late_tea);
SKY(LateSky, late_look);
// Both tables share these crumbs. A negative vertical speed points up the screen, so they rise in
// the turned room too.
SPECKS(Crumbs, {.colour = Gold[1], .shape = Drifting::dot, .speed = {0.05, -0.12}, .blinks = true});

// As it is now: the same hour, seen by whoever stands on his head.
constinit const DreamHour turned_tea{
    {0xd89094, 0x98608c, 0x5c4484, 0x342c64}, {0x9c70a0, 0x744c84, 0x503468}, {{98, 170}, 24, 0xf8d8b0}};
static const WorldLook turned_look = dream_look(turned_tea);
SKY(TurnedSky, turned_look);
// The scene is painted upright into a scratch picture and its rows are copied back in reverse: row
// 0 takes row 223, and row 223 takes row 0. Turning it in place would overwrite rows still to be
// read.
SPRITE(sprTurnedTea, whole_layer, [](Picture& picture, int) {
    constexpr int seen = 224;
    Picture upright(picture.width, picture.height);
    lay_far_end(upright, turned_tea);
    for (int y = 0; y < seen; y++) std::copy_n(upright.row(seen - 1 - y), picture.width, picture.row(y));
});
BACKDROP_LAYER(TurnedTea, sprTurnedTea, 0.5, 0);

// Both lands are built at start-up from the looks and layers above. Within one file such objects
// are set up in order of definition, so the looks must stay above this line.
static const Land LaidTable = dream_land("the laid table", late_look).behind<LateSky, LateTea, Crumbs>(),
                  TurnedTable =
                      dream_land("the table, turned over", turned_look).behind<TurnedSky, TurnedTea, Crumbs>();

// One list lays both rooms. Turning swaps the rows and keeps the columns: the sugar lump at column
// 9 stands on row 12 at first, and later hangs from row 2. The last argument of serve is true for
// whatever ends up at the roof.
static void lay_the_table(RoomPlan& room, bool turned) {
    constexpr struct {
        const Crockery& thing;
        double column;
    } standing[] = {{sugar_lump, 9}, {tea_cup, 14.5}, {toast, 20.5}, {egg, 25},
                    {egg, 30},       {tea_cup, 42},   {toast, 48.5}, {toast, 52.5}},
      hanging[] = {{pile_of_plates, 7}, {sugar_lump, 15},     {sugar_lump, 19}, {pile_of_plates, 26}, {sugar_lump, 34},
                   {sugar_lump, 37},    {pile_of_plates, 45}, {sugar_lump, 53}, {sugar_lump, 56}};
    constexpr int floor = 12, roof = 2;
    for (auto& [thing, column] : standing) serve(room, thing, column, turned ? roof : floor, turned);
    for (auto& [thing, column] : hanging) serve(room, thing, column, turned ? floor : roof, !turned);
    // Column 35 is the middle of the widest gap in the first room's floor, columns 31 to 38. The
    // turned room has no spoon.
    if (!turned) serve(room, spoon, 35, 7.5);
}

ROOM(roomLevel_Illusion1, LaidTable) {
    plan.map(R"(
##########    ##  ##   ######    ## ##    ######    ## ##    #####
##########    ##  ##   ######    ## ##    ######    ## ##    #####









  P                                                            D
#################  ##  ###  ###        #####   ##  ##  ###########
#################  ##  ###  ###        #####   ##  ##  ###########
)")
        .like(begin_with_juice)
        .place<objObserver_underground>(920, 168);  // thirsty
    lay_the_table(plan, false);
}

// This map is the first one with its two slabs exchanged. The columns in lay_the_table serve both,
// so a gap moved in one map must move in the other.
ROOM(roomLevel_Illusion3, TurnedTable) {
    plan.map(R"(
#################  ##  ###  ###        #####   ##  ##  ###########
#################  ##  ###  ###        #####   ##  ##  ###########









 P                                                             D
##########    ##  ##   ######    ## ##    ######    ## ##    #####
##########    ##  ##   ######    ## ##    ######    ## ##    #####
)")
        .like(begin_with_juice)
        .place<objObserver_underground>(1030, 184);
    lay_the_table(plan, true);
}
