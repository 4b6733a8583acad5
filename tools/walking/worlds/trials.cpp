#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomBossPrototype, .beat = "objYellowDevilBoss", .to = roomIllusion_finale_notchill},
    {.room = roomBossPrototype_finale,
     .beat = "objYellowDevilBoss",
     .toward = "obj_demoncube_door_bossend",
     .to = roomLevel_FBWB_endJumpOff},
});
