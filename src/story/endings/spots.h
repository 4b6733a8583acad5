#pragma once
// The spots that the queen would make the player see.
#include "runtime/room.h"

void spots(RoomPlan& room);  // thirteen, in two loose rings, unseen

void scr_spots1();  // they appear
void scr_spots2();  // they swirl
