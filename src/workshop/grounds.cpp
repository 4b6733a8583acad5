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

static void samples(RoomPlan& room) {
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

ROOM(roomGround_picnic, Picnic).like(samples);
ROOM(roomGround_dunes, Dunes).like(samples);
ROOM(roomGround_cellars, Cellars).like(samples);
ROOM(roomGround_frost, Frost).like(samples);
ROOM(roomGround_tombs, Tombs).like(samples);
ROOM(roomGround_trials, Trials).like(samples);
ROOM(roomGround_sunken, Sunken).like(samples);
ROOM(roomGround_sweets, Sweets).like(samples);
ROOM(roomGround_clouds, Clouds).like(samples);
ROOM(roomGround_prison, Prison).like(samples);
ROOM(roomGround_mind, Mind).like(samples);
