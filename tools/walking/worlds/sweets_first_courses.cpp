#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    // Where the road is closed, a brain has to be baited, and then ridden up to where the pile can be stood on.
    {.room = roomLevel3_5_fixed,
     .via = {{100, 11}, {100, 7}, {109, 6}, {112, 10}, {158, 11}, {158, 7}, {168, 6}, {171, 10}},
     .via_when_left = 11},
});
