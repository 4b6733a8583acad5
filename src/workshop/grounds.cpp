// One stretch of all that ground can do, in every land: build/sheet 'roomGround_*'. No door leads here.
#include "levels/furnishing.h"
#include "worlds/clouds/land.h"
#include "worlds/dunes/land.h"
#include "worlds/frost/land.h"
#include "worlds/mind/land.h"
#include "worlds/picnic/land.h"
#include "worlds/prison/land.h"
#include "worlds/sunken/land.h"
#include "worlds/sweets/land.h"
#include "worlds/trials/land.h"

// Lays out one sample map with two boards and shows it in eleven lands. Each room below only names
// its land and hands this function to like(), so the ground is the same everywhere and whatever
// differs between the rooms comes from the land. A change here therefore changes all eleven.
static void samples(RoomPlan& room) {
    // The empty third row counts as well: without it the two rows above would move one closer to
    // the ledges below.
    room.map(R"(
                         ######
                          ####

                                  ######
                          ====     ####     =====
                                                            444444
          /############                                     4
         /##############==     ===             11   ---     4
        /######                                11           4
    ===/#######                                11 222   33  4
###############  #########   ###   ####    #########22##33########
###########################  ###    ##     #######################
###########################  ###    ##     #######################
)");
    put_board(room, sprBoardDash, 2);
    put_board(room, sprBoardDrop, 20);
}

// A further land needs one more such line. Its name must begin with roomGround_, or the pattern
// given to build/sheet will pass it by.
ROOM(roomGround_picnic, Picnic) { plan.like(samples); }
ROOM(roomGround_dunes, Dunes) { plan.like(samples); }
ROOM(roomGround_cellars, Cellars) { plan.like(samples); }
ROOM(roomGround_frost, Frost) { plan.like(samples); }
ROOM(roomGround_tombs, Tombs) { plan.like(samples); }
ROOM(roomGround_trials, Trials) { plan.like(samples); }
ROOM(roomGround_sunken, Sunken) { plan.like(samples); }
ROOM(roomGround_sweets, Sweets) { plan.like(samples); }
ROOM(roomGround_clouds, Clouds) { plan.like(samples); }
ROOM(roomGround_prison, Prison) { plan.like(samples); }
ROOM(roomGround_mind, Mind) { plan.like(samples); }
