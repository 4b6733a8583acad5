#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    // The last crusher has to be baited, and then ridden up to the three on the roof.
    {.room = roomLevel3_5_fixed, .on = genocide | suicide, .via = {{196, 11}, {193, 7}, {190, 3}}, .via_when_left = 3},
    // Who is not on a hunt has to be told that the second one is a step, too.
    {.room = roomLevel3_5_fixed, .via = {{81, 10}, {79, 10}, {81, 8}, {84, 6}, {196, 11}, {193, 7}, {190, 3}}},
});
