#include "state/kills.h"
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    // The cloud that plugs the way into the cellar looks like a wall until it has been stood on.
    {.room = roomCloudLevel_2, .via = {{75, 10}, {88, 3}, {108, 3}, {110, 11}, {146, 10}, {163, 3}}},
    {.room = roomCheckPoint_6, .total = everybody},
});
