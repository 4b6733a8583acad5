/*
 * The first room needs only its goal; the second gets z after 160 frames.
 */
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomGenoVuntEndTalk2, .to = roomNewsPaper},
    {.room = roomNewsPaper, .keys = "wait 160, z 2", .to = roomPrison_conclusion2},
});
