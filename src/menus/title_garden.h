#pragma once
// The meadow of the title, which two editions of it share.
#include "runtime/room.h"

extern const Land Shore;  // painted by the backdrop; there is only something to stand on
void title_garden(RoomPlan& room);
