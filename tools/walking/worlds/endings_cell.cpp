#include "runtime/files.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "walking/road.h"

static void has_kept_no_ball() {
    global.failedpacifist = true;
    IniFile("failedpacifist.ini").set("savefailedpacifist", "currentfailedpacifist", 1.0);
}

static void has_kept_both_balls() {
    global.postpacifist = true;
    IniFile("postpacifist.ini").set("savepostpacifist", "currentpostpacifist", 1.0);
}

// What becomes of her in his cell hangs on the demon balls.
[[maybe_unused]] static const bool given = advise({
    {.room = roomPrison_cell_pass, .to = roomGenoVuntEndTalk2},
    {.room = roomPrison_cell, .on = pacifist, .to = roomIllusion_space_pacboss, .by_now = has_kept_both_balls},
    {.room = roomPrison_cell, .on = failed_pacifist, .to = roomGOODNIGHT, .by_now = has_kept_no_ball},
});
