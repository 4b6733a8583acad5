/*
 * Names objBlockWater_med as what he breaks in roomChromeStage_4.
 */
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomChromeStage_4, .breaks = "objBlockWater_med"},
});
