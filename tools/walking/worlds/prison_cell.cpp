/*
 * Leads cap1 on to cap2, then forks at cap5: genocide or suicide goes to cap6, and the entry
 * without .on names roomShadowLevel_1.
 */
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomPrisonLevel_cap1, .toward = "objSolidBlock_Cauldron", .to = roomPrisonLevel_cap2},
    {.room = roomPrisonLevel_cap5, .on = genocide | suicide, .to = roomPrisonLevel_cap6},
    {.room = roomPrisonLevel_cap5, .to = roomShadowLevel_1},
});
