/*
 * Both entries lead to roomFrostLevel_11, but the one for pacifists names nobody to beat.
 */
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomFrostLevel_10, .on = pacifist, .to = roomFrostLevel_11},
    {.room = roomFrostLevel_10, .beat = "IceBossTemper", .to = roomFrostLevel_11},
});
