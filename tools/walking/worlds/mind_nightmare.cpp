#include "state/room_names.h"
#include "walking/road.h"

// The last steps end before their door if nobody has died, and in the nightmare he only has to wait.
[[maybe_unused]] static const bool given = advise({
    {.room = roomShadowLevel_3, .on = pacifist | failed_pacifist, .to = roomNightmare},
    {.room = roomShadowLevel_3, .to = roomShadowLevel_4},
    {.room = roomNightmare, .to = roomEscape_pass},
});
