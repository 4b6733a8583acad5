// Where losers wait: the cube spits him out, and takes him back when he is ready.
#include "music/sounds.h"
#include "runtime/sound.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/trials/studio.h"

class CurtainUpOnLoser;
class LosersCornerSet;
class WaitingHallSet;
class objTransition_1;
class obj_demoncube_retry;
class obj_demontrans;
class obj_demontrans_bossfight;

static const WorldLook linoleum = stage_floor(Blood, {0x8c2c40, 0x5c1a32, 0x3a1026, 0x200a18}, chequered_stuff);
static const WorldLook canvas_floor = stage_floor(Bone, far(Wood), padded_stuff);
static const Land WaitingHall = land("the waiting hall", linoleum).behind<WaitingHallSet>();
static const Land LosersCorner = land("the loser's corner", canvas_floor).behind<LosersCornerSet>();

// Shared by both rooms below, so moving the floor or the cube here moves it in both. The cube's x
// of 176 is half of the 352 pixels that the backcloths are painted across.
static void hall(RoomPlan& room) {
    room.map(R"(
######################
######################
######################
)");
    room.place<obj_demoncube_retry>(176, 120);
}

ROOM(roomIllusion_retry, WaitingHall) {
    // like(hall) lays the floor and the cube first, and the rest is added to them. At x = -202 the
    // figure starts far to the left of the picture, whose left edge is 0.
    plan.like(hall).entry([] { stop(snd_genocide); }).place<obj_demontrans>(-202, 112).place<CurtainUpOnLoser>(0, 0);
}

ROOM(roomIllusion_retry_bossfight, LosersCorner) {
    plan.like(hall)
        .entry([] {
            stop(snd_yellowdevilfighttheme);
            global.bossIntroSeen = true;
            global.is_room_reset = false;
        })
        .place<obj_demontrans_bossfight>(-202, 112)
        .place<objTransition_1>(0, 0);
}
