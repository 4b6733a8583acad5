// The six places outside her, and the one where she rises.
#include "levels/level.h"
#include "music/sounds.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/mind/clay/sets.h"
#include "worlds/mind/land.h"

class ClayFoot;
class HotGrip;
class LollyStick;
class PressedFloor;
class ShortOfBreath;
class TrayOnCall;
class objLevel;
class objMouthbullet_spawner2;
class objPhase_1_Lightningspawner;
class objCrushingHand_intro;
class objCrushingHandPoint;
class objPlayer_sub_inhale_point;
class object1406;
class objclay_armleft;
class objclay_armleft6;
class objclay_armright;
class objclay_armright6;
class objclay_eyeL;
class objclay_eyeR;
class objclay_head;
class objclay_head2;
class objclay_head3;
class objclay_head4;
class objclay_head5;
class objclay_head6;
class objclay_purered;
class objclaynose;
class objclaynose_4;
class objsub_clayintro;

template <class Head, class Left = objclay_armleft, class Right = objclay_armright>
static void she(RoomPlan& room) {
    room.place<objLevel>(0, 0).place<objclay_eyeL>(112, 23).place<objclay_eyeR>(228, 30);
    room.place<Head>(176, 50);
    room.place<Left>(81, 130);
    room.place<Right>(280, 130);
    if (room.name != roomPasFinale_phase6) room.place<objPlayer_sub_inhale_point>(176, 112);
}

static void enter_the_fight() { global.cantpause = global.sub = true; }

ROOM(TEST_ROOM, WorkTable) {
    plan.map(R"(
.
.
.
.
.
.
.
.
.
.
.
######################
######################
######################
)")
        .place<objsub_clayintro>(176, 176)
        .place<object1406>(176, 272);
}

// Under her tray neither lightning nor knives reach him, as long as he keeps to the ground. The lump beside it is a
// step up to what lies on it.
ROOM(roomPasFinale_phase1, WorkTable) {
    retry_from_the_shore(plan);
    plan.entry(enter_the_fight)
        .map(R"(
.
.
.
.
.
.
.
.
         SSSS
         ####
.
      #
#########  P #########
######################
)")
        .like(she<objclay_head>)
        .place<ClayFoot>(144, 192)
        .place<ClayFoot>(200, 192)
        .place<objPhase_1_Lightningspawner>(0, 0);
}

// Her thorns come from both sides, and on each hangs a stick to rest on, though not for long.
ROOM(roomPasFinale_phase2, Shelf) {
    retry_from_the_shore(plan);
    plan.entry([] {
            enter_the_fight();
            stop(snd_heartbeat);
        })
        .map(R"(
.
.
.
.
.
.
.
.
.
.
.
   P
######################
######################
)")
        .like(she<objclay_head2>)
        .place<objclaynose>(176, 68)
        .place<LollyStick>(36, 160)
        .place<LollyStick>(252, 160);
}

// The press has cheeks, or one could wait in a corner until it is all over.
ROOM(roomPasFinale_phase3, Press) {
    retry_from_the_shore(plan);
    plan.map(R"(
.
.
.
.
.
.
.
##                  ##
##                  ##
##                  ##
##                  ##
##        P         ##
######################
######################
)")
        .like(she<objclay_head3>)
        .place<objCrushingHand_intro>(-48, 112)
        .place<objCrushingHandPoint>(104, 192)
        .place<objCrushingHandPoint>(272, 192)
        .place<PressedFloor>(0, 0);
}

// The only rest from her thorns hangs where the beams out of her nose come down.
ROOM(roomPasFinale_phase4, DryingRack) {
    retry_from_the_shore(plan);
    plan.map(R"(
.
.
.
.
.
.
.
.
.
.
.
                 P
######################
######################
)")
        .like(she<objclay_head4>)
        .place<objclaynose_4>(176, 68)
        .place<LollyStick>(126, 160)
        .place<TrayOnCall>(0, 0);
}

// Between the walls nothing is safe for long: he has to know when to jump, and where the next lumps will fall.
ROOM(roomPasFinale_phase5, Kiln) {
    retry_from_the_shore(plan);
    plan.map(R"(
.
.
.
.
.
.
.
     ##        ##
     ##        ##
     ##        ##
     ##        ##
     ##   P    ##
######################
######################
)")
        .like(she<objclay_head5>)
        .place<HotGrip>(96, 112)
        .place<HotGrip>(256, 112);
}

// Her slow knives miss the dips, but teeth go through the ground.
ROOM(roomPasFinale_phase6, Shards) {
    retry_from_the_shore(plan);
    plan.map(R"(
.
.
.
.
.
.
.
.
.
          ##
         ####
####  P ######    ####
######################
######################
)")
        .like(she<objclay_head6, objclay_armleft6, objclay_armright6>)
        .place<objMouthbullet_spawner2>(0, 0)
        .place<ShortOfBreath>(0, 0)
        .place<objclay_purered>(0, 0);
}
