#pragma once
// The road from the prison to the sea, at the end of the night.
#include "runtime/room.h"

constexpr double causeway_floor = 192, end_of_the_quay = 1104;

void prison_yard(RoomPlan& room);  // the broken wall, the fence, and far off somebody who waits
void quay(RoomPlan& room);         // where he waits
