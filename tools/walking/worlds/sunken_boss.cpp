/*
 * Both entries lead from roomWater_6 to the same room; the one for killers adds objPoliceBoss to
 * beat.
 */
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomWater_6, .on = killers, .beat = "objPoliceBoss", .to = roomWater_waterfall},
    {.room = roomWater_6, .to = roomWater_waterfall},
});
