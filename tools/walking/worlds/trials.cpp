/*
 * Links the trial rooms through their .to fields, so each .to should match the room that really
 * follows. The boss path runs from roomBossPrototype through roomIllusion_finale_notchill to
 * roomBossPrototype_finale, and ends in roomLevel_FBWB_endJumpOff, as does
 * roomIllusion_finale_chill_complete.
 */
#include "state/kills.h"
#include "state/room_names.h"
#include "walking/road.h"

// roomIllusion_giftthegame forks: the pacifist entry beats obj_demonyes, the other obj_demonno,
// each with its own door. Only the latter has keys, whose counts add up to 150 + 88 + 10 + 20 + 20
// = 288.
[[maybe_unused]] static const bool given = advise({
    {.room = roomDemonBoss_1, .toward = "obj_demoncube_door", .to = roomIllusion_whisper, .total = frost_total},
    {.room = roomIllusion_cranegame, .keys = "wait 100, z 176", .to = roomIllusion_space},
    {.room = roomIllusion_giftthegame,
     .on = pacifist,
     .beat = "obj_demonyes",
     .toward = "obj_demoncube_dooryes",
     .to = roomIllusion_answeryes},
    {.room = roomIllusion_giftthegame,
     .keys = "wait 150, right 88, z 10, z+x 20, wait 20",
     .beat = "obj_demonno",
     .toward = "obj_demoncube_doorno",
     .to = roomIllusion_answerno},
    {.room = roomIllusion_finale_chill, .toward = "objChuckerSwitch", .to = roomIllusion_finale_chill_escape},
    {.room = roomIllusion_finale_chill_complete, .to = roomLevel_FBWB_endJumpOff, .orb = 2},
    {.room = roomIllusion_finale_notchill, .toward = "obj_demoncube_doorbossreturn", .to = roomBossPrototype_finale},
    {.room = roomBossPrototype, .beat = "objYellowDevilBoss", .to = roomIllusion_finale_notchill},
    {.room = roomBossPrototype_finale,
     .beat = "objYellowDevilBoss",
     .toward = "obj_demoncube_door_bossend",
     .to = roomLevel_FBWB_endJumpOff},
});
