#pragma once
// The dunes by night.
#include "levels/land.h"

extern const WorldLook night_look;
extern const Land NightDunes;
