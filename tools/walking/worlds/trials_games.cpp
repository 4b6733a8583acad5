/*
 * Three rooms are given waypoints, with x rising from 28 to 74 in roomIllusion_runaway;
 * roomIllusion_blocktimer has only something to beat.
 */
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomIllusion_catchtheball, .via = {{8, 5}}},
    {.room = roomIllusion_runaway, .via = {{28, 6}, {52, 6}, {74, 8}}},
    {.room = roomIllusion_blocktimer, .beat = "obj_demonblock_timer"},
    {.room = roomIllusion_hugthem, .via = {{3, 10}}},
});
