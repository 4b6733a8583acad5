#pragma once
#include "runtime/sprite.h"

extern const Sprite sprPuniPuniDead;  // what is left of a joker, and of other small hoppers
extern const Sprite sprPuniPuni_idle, sprPuniPuni_walk, sprPuniPuniDead_clean;
