#include "state/kills.h"
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = room96_FIXED, .uncounted = 1},  // the one in the deck chair
    {.room = roomLevel_Head_intro, .total = dunes_total},
    {.room = roomLevel_Head_Boss, .on = pacifist, .to = roomLevel8_2, .orb = 1},
    {.room = roomLevel_Head_Boss, .beat = "Head", .to = roomLevel_Head_Boss_phase3},
    {.room = roomLegBoat, .keys = "right 120, wait 400", .toward = "GOOEYJUMP"},  // into the sea, and wait for the foot
});
