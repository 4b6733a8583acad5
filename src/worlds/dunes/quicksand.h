#pragma once
#include "levels/land.h"

// After the map: a lake in these tiles. It slows and swallows, and harms nobody.
void quicksand(RoomPlan& room, const Tiles& lake);
