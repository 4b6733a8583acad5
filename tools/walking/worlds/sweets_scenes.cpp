/*
 * Two scenes each get an object to head toward and the room it leads to.
 */
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomIntroduction4_bad, .toward = "objhungovershock_pre", .to = roomIntroduction4_mid},
    {.room = roomLevel7_6, .toward = "objgoldmushsleep", .to = roomLevel7_7},
});
