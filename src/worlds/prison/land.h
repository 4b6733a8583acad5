#pragma once
// The prison, on the night shift.
#include "levels/land.h"

extern const Land Prison;
