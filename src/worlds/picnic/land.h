#pragma once
// Zadave Vazu: a picnic that goes on too late.
#include "levels/land.h"

extern const Land Picnic;

void picnic_level(RoomPlan& room);  // what each of its levels holds
void picnic_theme(RoomPlan& room);  // for its other rooms with a save point
