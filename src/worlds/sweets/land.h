#pragma once
// Ruzu Zadororo: too sweet to trust.
#include "levels/land.h"

extern const Land Sweets;
extern const Land Turned;  // the same, when the sugar has turned
