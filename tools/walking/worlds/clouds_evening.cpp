/*
 * Gives the total for roomCheckPoint_6 as everybody when the program starts.
 */
#include "state/kills.h"
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomCheckPoint_6, .total = everybody},
});
