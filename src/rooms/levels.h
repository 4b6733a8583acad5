#pragma once
// What every level of a world holds beside its own: ROOM(roomLevel_1_fixed, Reef).like(reef_level).map(...)
#include "runtime/room.h"

void reef_level(RoomPlan& room);
