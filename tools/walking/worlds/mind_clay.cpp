#include "state/room_names.h"
#include "walking/road.h"

// Outside the clay head there is nobody to strike: he stays alive until she breathes him in. In the end she gives up
// her heart.
[[maybe_unused]] static const bool given = advise({
    {.room = roomPasFinale_phase1, .to = roomPasFinale_phase1_inside_new},
    {.room = roomPasFinale_phase2, .to = roomPasFinale_phase2_inside_new},
    {.room = roomPasFinale_phase3, .to = roomPasFinale_phase3_inside_new},
    {.room = roomPasFinale_phase4, .to = roomPasFinale_phase4_inside_new},
    {.room = roomPasFinale_phase5, .to = roomPasFinale_phase5_inside_new},
    {.room = roomPasFinale_phase6, .beat = "objclay_heartspit", .to = roomPrison_cell},
});
