#include "state/kills.h"
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    // Gate and barrier stand while a guard lives. The one on the tower comes down after him who turns back below.
    {.room = roomPrisonLevel_cap6, .via = {{95, 11}, {78, 11}}, .beat = "Guard", .total = everybody},
    // The ladder at the far end leads up; from afar, the wall beside the drain looks like a shorter way.
    {.room = roomPrisonLevel_cap7, .via = {{99, 9}}},
});
