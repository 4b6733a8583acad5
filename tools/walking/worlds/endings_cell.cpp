/*
 * From roomPrison_cell the two pacifist routes lead to different rooms, and each brings a function
 * for its own flag. The flag is set twice, in global for the running game and in saved for the
 * save files.
 */
#include "state/globals.h"
#include "state/room_names.h"
#include "state/save_files.h"
#include "walking/road.h"

static void has_kept_no_ball() {
    global.failedpacifist = true;
    saved::failedpacifist.set(true);
}

static void has_kept_both_balls() {
    global.postpacifist = true;
    saved::postpacifist.set(true);
}

// What becomes of her in his cell hangs on the demon balls.
[[maybe_unused]] static const bool given = advise({
    {.room = roomPrison_cell_pass, .to = roomGenoVuntEndTalk2},
    {.room = roomPrison_cell, .on = pacifist, .to = roomIllusion_space_pacboss, .by_now = has_kept_both_balls},
    {.room = roomPrison_cell, .on = failed_pacifist, .to = roomGOODNIGHT, .by_now = has_kept_no_ball},
});
