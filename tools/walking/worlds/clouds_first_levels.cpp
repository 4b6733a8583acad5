#include "state/kills.h"
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    // The cloud that plugs the chimney looks like a wall until it has been stood on.
    {.room = roomCloudLevel_2, .via = {{108, 3}, {110, 11}}},
    // Down with the near pan of the scales, back up, and over the far one.
    {.room = roomCloudLevel_4, .via = {{82, 11}, {77, 3}, {105, 3}}},
    // Out, down with the milk, back below, up, and over all of it.
    {.room = roomCloudLevel_5,
     .via = {{84, 11}, {64, 11}, {45, 11}, {5, 11}, {12, 3}, {84, 3}, {98, 3}},
     .via_when_left = 2},
    {.room = roomCheckPoint_6, .total = everybody},
});
