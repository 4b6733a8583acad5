#include "state/room_names.h"
#include "walking/road.h"

// Its door is passed long before it can be reached.
[[maybe_unused]] static const bool given = advise({
    {.room = roomLevel_5_fixed, .via = {{158, 7}, {130, 4}}},
});
