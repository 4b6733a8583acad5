#pragma once
#include "runtime/sprite.h"

// On its ear, with its origin where it meets the ground: as it fell, and after he has fallen on it.
extern const Sprite sprGodHead_dead;
