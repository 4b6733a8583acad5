/*
 * Advises two rooms, one of them twice: in roomRichesReef_run lost_neutral and suicide lead to
 * roomAlert_2, while the entry without .on names roomRunFalling.
 */
#include "state/kills.h"
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomCheckPoint_1, .total = picnic_total},
    {.room = roomRichesReef_run, .on = lost_neutral | suicide, .toward = "objClear_1", .to = roomAlert_2},
    {.room = roomRichesReef_run, .toward = "obj_desync_crash", .to = roomRunFalling},
});
