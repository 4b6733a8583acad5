// The way out of the cube's kitchen: through the yard of wrong orders, over the fryer and up the flue.
#include "music/sounds.h"
#include "state/about_room.h"
#include "state/room_names.h"
#include "worlds/trials/corn_dog/backstage.h"

// Names are enough here, as these types are used only as template arguments of place.
class objTransition_1;
class obj_demoncube_doorbossreturn;
class obj_demoncube_dropvunt;
class obj_demoncube_dropvunt_rednochill;
class objChuckerSwitch;
class objCurse_greendemon;

// The values are frame numbers of sprUnclaimed and sprUnclaimed_charred, so the order must stay
// that of the pictures.
enum Order { trombone, anvil, duck, umbrella, cone, cactus, tall_clock, boot, teapot, piano };
// Frames of sprYardSign, in the order of its list of words.
enum Sign { returns, not_it, also_not_it, hot };

// ---- As a corn dog. A bolt misses whoever runs, so the road turns back on itself and makes him wait.

static void furnish_the_yard(RoomPlan& room) {
    // The columns and rows below belong to the map of roomIllusion_finale_chill; move something
    // there and these have to follow.
    const Sprite& order = sprUnclaimed;
    // The number after the order tells floors apart that lie one above another: at column 70 the
    // piano has 9 and the umbrella 5, with a deck between them.
    decorate(room, {{order, 24, trombone},
                    {order, 36.5, duck},
                    {order, 39.5, cone, 6},
                    {order, 45, cactus, 8},
                    {order, 59, anvil, 9},
                    {order, 70, piano, 9},
                    {order, 79, boot, 9},
                    {order, 55, teapot, 5},
                    {order, 70, umbrella, 5},
                    {order, 59, piano, 0, true},
                    {order, 80, trombone},
                    {order, 82, tall_clock},
                    {order, 131, cone}});
    wall_behind(room, {51, 0, 82, 11}, '5');
    // The same tiles as the wall, but whole bays reach one column and one row further.
    shelving(room, {51, 0, 82, 11});
    wall_behind(room, {120, 0, 123, 9}, '5');
    hang(room, sprYardSign, 53, 9, returns);
    hang(room, sprYardSign, 80.5, 5, not_it);
    hang(room, sprYardSign, 61, 0, also_not_it);
    // Row 4.2 is about 67 pixels down, where the lower rim of the hood is, so the sign seems to
    // hang from it.
    hang(room, sprYardSign, 95.5, 4.2, hot);
    // Each hood is centred on a pit of oil. The pits fill columns 90 to 100 and 104 to 116, and a
    // hood is 11 tiles wide, just the width of the first.
    for (double column : {95.5, 110.5}) landmark(room, sprFryerHood, column, 0);
    // The two rectangles take in the columns of the two pits over all 14 rows of the map.
    nothing_behind(room, {90, 0, 100, 13});
    nothing_behind(room, {104, 0, 116, 13});
    // One basket for each pit, in row 11, right above the oil in row 12.
    ferry(room, 90, 11, &sprFryBasket);
    ferry(room, 110, 11, &sprFryBasket);
    hang(room, sprStageExit, 139.5, 8);
}

// The map comes first, because kitchen() needs it to be there and the furnishing refers to its
// tiles. stretched() comes straight after the switch it is meant for, at column 137.5, just before
// the exit sign at 139.5.
ROOM(roomIllusion_finale_chill, Backstage) {
    // The test leaves the tune alone if it is still playing, so that coming in again does not
    // start it over.
    plan.entry([] {
            if (!playing(snd_wait)) play(snd_wait);  // he has died, and waits once more
        })
        .map(R"(
5555    555555  555555                           55                                                                     5
5555    555555  555555                           55                                                                     5
55                  55                           55                                                                     5
55                  55                           55                         Y                                           5
55                  55                           55    55555555   55   55555555555555                                   5   555
55                  55             ###  ===      55                                55                                   5   555
55                  55             ###           5533                              55                                   5   555##
5                                  ###       ==  5533    3                         5555                                     555##
5                                  ###           55555555555   555555555  55555    5555                  c   c   c          555##############
5                            33    ###                                             5555              555                    555##############
5                          3333  ^ ###   YY                                      335555555           555             5555555555###########
5555555555555555555555###########################      Y         33         Y    335555555           555             5555555555###########
5555555555555555555555###############################################################55555~~~~~~~~~~~555~~~~~~~~~~~~~5555555555#########            ##
5555555555555555555555###############################################################55555           555             5555555555#########            ##
)")
        .like(kitchen)
        .like(furnish_the_yard)
        .place<objTransition_1>(0, 0)
        .place<obj_demoncube_dropvunt>(80, 120)
        .place<objChuckerSwitch>(2200, 0)  // so far out that the devil's flight has time to slow down
        .stretched(1, 8);
}

// ---- With his axe, and with the red magic catching up wherever he has to wait.

static void furnish_the_ruins(RoomPlan& room) {
    // The charred sprite has the same frames in the same order, so the names of Order hold here
    // too.
    const Sprite& order = sprUnclaimed_charred;
    // As in the yard, a row is given where floors lie one above another: the umbrella and the
    // teapot with 5 belong to the upper deck, and the cactus with 8 stands below the platform in
    // row 7.
    decorate(room, {{order, 24, trombone},
                    {order, 29, duck},
                    {order, 43, cactus, 8},
                    {order, 54, piano},
                    {order, 64, tall_clock},
                    {order, 73, boot},
                    {order, 68, umbrella, 5},
                    {order, 78, teapot, 5},
                    {order, 111, anvil},
                    {order, 129, cone},
                    {order, 155.5, piano, 0, true},
                    {order, 174.5, trombone}});
    wall_behind(room, {51, 0, 82, 12}, '5');
    // Narrower than the wall behind it. Bays start at columns 54 to 78 and rows 0 and 4, so they
    // end at row 8, where the steel deck of the map begins.
    shelving(room, {54, 0, 81, 7});
    wall_behind(room, {117, 0, 120, 10}, '5');
    hang(room, sprYardSign, 75.5, 5, not_it);
    hang(room, sprYardSign, 99.5, 4.2, hot);
    // Centred on the middle one of three small pits, columns 98 to 100; the sign above uses the
    // same column.
    landmark(room, sprFryerHood, 99.5, 0);
    // From the first column of the first pit to the last column of the third, the steel between
    // them included.
    nothing_behind(room, {92, 0, 107, 13});
    // The same column as obj_demoncube_doorbossreturn, placed at x = 2720, which is 170 tiles of
    // 16. Move one and the other has to go with it.
    hang(room, sprStageExit, 170, 7);
}

ROOM(roomIllusion_finale_notchill, Backstage_ruined) {
    // Both hooks get the same function, so a death leads to roomIllusion_retry_bossfight whether
    // or not it leaves a corpse.
    about(plan).after_death = about(plan).after_death_without_corpse = [] { go_to(roomIllusion_retry_bossfight); };
    // The floor has three gaps, each two tiles wide and two deep, in rows 11 and 12; the last row
    // closes them from below. As before, the map has to come ahead of kitchen() and the
    // furnishing.
    plan.map(R"(
5555    555555  555555                                                            555                                5                                                           ##
5555    555555  555555                                                            555                                5                                                           ##
55                  55                                     3                      555                                5                                                           ##
55                  55                                    33        3             555                                5                                                           ##
55                  55                           55555555555555555555555555555    555                                5   555                                                     ##
55                  55                           55            55                 555                                5   555                                                     ##
55                  55                 S         55                               555                                5   555###                                                  ##
5                                     ===        55        3            33        555                                5   555###                                    ################
5                                                55    555555555555555555555555555555                                    555#######         R            #####     ################
5                                 33             55   %               R              %               5555                555#######                      #####     ################
5                         /####\  33          ^  55                                     5555   555   5555   555555       555#######  ##################  #####   ^ ################
5555555555555555555555###########################55##########  #####  #####  ###########5555   555   5555   555555#######555#######  ##################  ##########################
5555555555555555555555###########################55##########  #####  #####  ###########5555~~~555~~~5555~~~555555#######555#######################################################
5555555555555555555555###########################55#####################################5555   555   5555   555555#######555#######################################################
)")
        .like(kitchen)
        .like(furnish_the_ruins)
        .place<obj_demoncube_dropvunt_rednochill>(80, 120)
        .place<objCurse_greendemon>(0, 0)
        .place<obj_demoncube_doorbossreturn>(2720, 88);
}
