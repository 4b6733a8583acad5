#include "state/room_names.h"
#include "walking/road.h"

// Inside the clay head nothing leads out but the end of its heart.
[[maybe_unused]] static const bool given = advise({
    {.room = roomPasFinale_phase1_inside_new, .beat = "objclay_heart", .to = roomPasFinale_phase2},
    {.room = roomPasFinale_phase2_inside_new, .beat = "objclay_heart", .to = roomPasFinale_phase3},
    {.room = roomPasFinale_phase3_inside_new, .beat = "objclay_heart", .to = roomPasFinale_phase4},
    {.room = roomPasFinale_phase4_inside_new, .beat = "objclay_heart", .to = roomPasFinale_phase5},
    {.room = roomPasFinale_phase5_inside_new, .beat = "objclay_heart", .to = roomPasFinale_phase6},
});
