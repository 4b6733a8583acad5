#pragma once
#include "runtime/room.h"

// A toothed rail for each ram that the map has under this letter. It is as long as the run, so that he sees where the
// ram will turn.
void lay_rails(RoomPlan& room, char ram);
