/*
 * roomMAINCREDITS has two entries: one sets a flag on the failed_pacifist route, the other names
 * the room that follows.
 */
#include "state/globals.h"
#include "state/room_names.h"
#include "walking/road.h"

[[maybe_unused]] static const bool given = advise({
    {.room = roomMAINCREDITS, .on = failed_pacifist, .by_now = [] { global.failedpacifist = true; }},
    {.room = roomMAINCREDITS, .to = roomCredits_conclusion},
    {.room = roomCOMPLETEGAME, .keys = "wait 200, enter 8"},
});
