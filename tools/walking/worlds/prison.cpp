#include "state/kills.h"
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomPrisonLevel_cap6, .beat = "Guard", .total = everybody},  // gate and barrier stand while one lives
});
