#pragma once
// Macaroons that circle on the cranks of giant lollipops, so that their way can be seen before they take it.
#include "runtime/room.h"

// Round that point, in tiles. It sweeps 3.25 tiles to either side and crushes: keep walls 4 away.
// Two that are 7.5 apart meet if the second begins at 180 degrees.
void macaroon(RoomPlan& room, double column, double row, double begins_at = 360);

// Somebody has had a tile's width of it, and that was a while ago.
void stale_macaroon(RoomPlan& room, double column, double row);
