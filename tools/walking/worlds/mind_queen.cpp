/*
 * Tells whom to beat in this room and how to measure the progress of the fight.
 */
#include "state/room_names.h"
#include "walking/road.h"
#include "worlds/mind/queen/queen.h"

// Broken flanks bring him on, and nothing else.
static int courses() {
    // Puts both values into one number, so that a change in either shows: phase 3 with
    // thefinaltest at 1 gives 13. Without a queen it is 0.
    const auto* queen = first<objdemonqueenboss>();
    return queen ? queen->phase_current + 10 * queen->thefinaltest : 0;
}

[[maybe_unused]] static const bool given = advise({
    {.room = roomShadowLevel_neutralfinalboss,
     .beat = "objdemonqueenboss",
     .stage = courses,
     .to = roomShadowLevel_neutralfinalboss_Final},
});
