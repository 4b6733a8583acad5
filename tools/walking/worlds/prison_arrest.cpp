/*
 * Points one room at an object, with roomPrisonLevel_1 as the way on.
 */
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomTakeIn2, .toward = "objhungovershock4", .to = roomPrisonLevel_1},
});
