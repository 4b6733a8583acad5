/*
 * Two of these rooms are played by fixed keys; the other two hold for one route each and bring a
 * function that records what must be remembered by now.
 */
#include "state/room_names.h"
#include "story/endings/ending_files.h"
#include "walking/road.h"

static void walked_away() {
    remember_suicide();
    unlock_third_costume();
}

[[maybe_unused]] static const bool given = advise({
    {.room = room184, .on = genocide, .to = room185, .by_now = remember_genocide},
    {.room = roomGenoVuntEnd2, .keys = "wait 360, z 8"},
    {.room = room413, .on = suicide, .to = room184su, .by_now = walked_away},
    {.room = room189, .keys = "wait 360, z 8"},
});
