#include "state/kills.h"
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    // The cloud that plugs the chimney looks like a wall until it has been stood on.
    {.room = roomCloudLevel_2, .via = {{108, 3}, {110, 11}}},
    // Down with the near pan of the scales, back up, and over the far one.
    {.room = roomCloudLevel_4, .via = {{82, 11}, {77, 3}, {105, 3}}},
    {.room = roomCheckPoint_6, .total = everybody},
});
