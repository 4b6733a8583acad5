#pragma once
// Where the narrator's small tables stand: as much of each place as one candle shows.
#include "runtime/sprite.h"

extern const Sprite sprUnderTheGrass, sprHerKitchen, sprHerTable;
