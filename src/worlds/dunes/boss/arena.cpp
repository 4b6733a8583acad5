// The stage on which the head is fought, and the same stage afterwards.
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/dunes/land.h"

class objBloodController;
class objChuckerSwitch;
class objChuckerSwitch_2;
class objHead;
class objHead_dead;
class objLevel;
class objPlayerSpawnPoint;
class objSkipBoss;
class obj_head_follow_1;
class obj_hhead_collect;

// Bare boards: shots and blasts need the open.
static void stage(RoomPlan& room) {
    room.map(R"(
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
.
######################
######################
)");
    room.place<objBloodController>(0, 0);
}

ROOM(roomLevel_Head_Boss, Cellars)
    .like(stage)
    .entry([] {
        stop(snd_desolatedemise);
        stop(snd_heartbeat);
        loop(snd_jesterstart);
        textbox_put_away();
        destroy_all<objSkipBoss>();
    })
    .place<objPlayerSpawnPoint>(40, 192)
    .place<objLevel>(0, 0)
    .place<objHead>(176, 124)
    .place<obj_head_follow_1>(176, 140);

ROOM(roomLevel_Head_Boss_phase3, Cellars)
    .like(stage)
    .entry([] {
        stop(snd_jesterbattle);
        stop(snd_jesterstart);
        global.fixtext = true;
        global.is_room_reset = global.head_boss_helper_spawned = false;
    })
    .place<objHead_dead>(176, 80)
    .place<obj_hhead_collect>(80, 192)
    .place<objChuckerSwitch_2>(200, 176)
    .place<objChuckerSwitch>(324, 176);
