#include "state/kills.h"
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomCloudLevel_4, .on = pacifist | failed_pacifist, .via = {{152, 9}, {158, 7}, {162, 7}, {153, 3}}},
    {.room = roomCheckPoint_6, .total = everybody},
});
