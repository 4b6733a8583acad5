#pragma once
// What stands in the red rooms. All of it is black, and none of it has been sat on since the staff lost its head.
#include "runtime/sprite.h"

extern const Sprite sprButlersPortrait, sprLongClock, sprOrgan, sprChandelier, sprBlackFurniture, sprLaidTable,
    sprCameo;
