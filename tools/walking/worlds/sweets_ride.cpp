/*
 * Pairs each of two rooms with an object to head toward and the room that follows.
 */
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomLevelSkullRideBegin, .toward = "objSkullRide_idletorunner", .to = roomAlert_3},
    {.room = roomPink_run, .toward = "objnext_runner", .to = roomLevelSkullRideEnd},
});
