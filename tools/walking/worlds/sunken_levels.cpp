/*
 * One room names an object under .breaks, the other a sender and what it sends.
 */
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomWater_3_fixed, .breaks = "objBlockWater_med"},
    {.room = roomWater_4_fixed, .sender = "objNecro", .sent = "objNecroShatterSkull"},
});
