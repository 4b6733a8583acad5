/*
 * Initializing a static flag passes advise a timed key script for one room.
 */
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomMainMenu_clean, .keys = "wait 240, enter 8, wait 90, z 8"},
});
