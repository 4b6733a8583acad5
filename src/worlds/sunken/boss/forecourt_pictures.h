#pragma once
// The station from outside, and what stands on the square before it.
#include "runtime/sprite.h"

extern const Sprite sprStationFront, sprForecourtLamp, sprSunkenTram, sprTramShelter;
