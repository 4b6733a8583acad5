/*
 * Enter is pressed after 120 frames, and roomPACCREDIT1_temp has to follow.
 */
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomPACCREDIT_7, .keys = "wait 120, enter 8", .to = roomPACCREDIT1_temp},
});
