#pragma once
// The way into a chase: an alert, then a start room, which is never seen and leads to the room after it.
//
//   ROOM(roomAlert_1, Nowhere) { plan.place<objAlertSystem>(0, 0); }
//   ROOM(roomStart_run, Nowhere) { plan.like(start_room); }
#include "runtime/room.h"

void start_room(RoomPlan& room);  // its name must begin with "roomStart_run"
