#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    // He could let himself be caught: that leads on, too. This is the other way.
    {.room = roomLevel_IllusionRUN, .via = {{106, 11}}},
    {.room = roomLevel_Illusionfinish, .keys = "wait 300, z 8, wait 200, z 8, wait 120, z 8, wait 200, z 8, wait 8"},
});
