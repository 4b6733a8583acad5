#pragma once
// Zevarure Dizovi: a beach holiday without a beach.
#include "levels/land.h"

extern const Land Dunes;
extern const Land Cellars;  // below it
