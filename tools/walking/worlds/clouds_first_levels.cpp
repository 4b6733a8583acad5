#include "state/kills.h"
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    // The cloud that plugs the way into the cellar looks like a wall until it has been stood on.
    {.room = roomCloudLevel_2, .via = {{155, 4}, {152, 11}}, .via_when_left = 2},
    {.room = roomCheckPoint_6, .total = everybody},
});
