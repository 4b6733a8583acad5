/*
 * Gives one room a single waypoint, {20, 9}, and no exit.
 */
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomPrisonLevel_cap9, .via = {{20, 9}}},
});
