#include "state/kills.h"
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    // The cloud that plugs the chimney looks like a wall until it has been stood on.
    {.room = roomCloudLevel_2, .via = {{108, 3}, {110, 11}}},
    {.room = roomCheckPoint_6, .total = everybody},
});
