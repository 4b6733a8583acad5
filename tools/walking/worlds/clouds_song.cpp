/*
 * Sends him by one place toward obj_warproom and on to roomCloudLevel_8.
 */
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomCloudLevel_7, .via = {{53, 9}}, .toward = "obj_warproom", .to = roomCloudLevel_8},
});
