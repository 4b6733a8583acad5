#include "state/globals.h"
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    // Three times he has to lure a brain down, wait beside it, and ride up on its back.
    {.room = roomkaizo_1,
     .via = {{61, 23},
             {86, 23},
             {98, 23},
             {95.5, 20},
             {95.5, 14},
             {116, 12},
             {113.5, 9},
             {116, 5},
             {166, 5},
             {173, 23},
             {220, 23},
             {217.5, 18},
             {217.5, 11},
             {222, 7},
             {275, 14},
             {230, 14},
             {230, 21}},
     .toward = "objSkullRide_idletorunner_1",
     .to = Room127,
     .by_now = [] { global.kaizo1intro = true; }},  // the spits turn during the warning, too
});
