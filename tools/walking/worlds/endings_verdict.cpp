#include "state/room_names.h"
#include "walking/road.h"

// The pilot answers the question as his route demands; `to` proves that he did.
[[maybe_unused]] static const bool given = advise({
    {.room = room390, .on = genocide, .toward = "sherifffinalegeno", .to = room184},
    {.room = room390, .on = suicide, .toward = "sherifffinalegeno", .to = room413},
});
