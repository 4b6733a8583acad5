/*
 * In both rooms he is sent toward a named object, and `to` says which room must come next.
 */
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomLevel_FBWB_endJumpOff, .toward = "objicefall", .to = roomLevel_FBWB_end},
    {.room = roomLevel_FBWB_end4, .toward = "objClear_2", .to = roomwater_black},
});
