/*
 * On the neutral route he hammers in the final room and comes to its second part; the entry
 * without a route leads to a room that is played by fixed keys.
 */
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomShadowLevel_neutralfinalboss_Final,
     .on = neutral,
     .hammers = "BUTTONMASHCONTROLLER",
     .to = roomShadowLevel_neutralfinalboss_Final2},
    {.room = roomShadowLevel_neutralfinalboss_Final, .to = roomPrison_cell_pass_fail},
    {.room = roomPrison_cell_pass_fail, .keys = "wait 420, down 8, wait 8, z 8"},
});
