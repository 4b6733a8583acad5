#pragma once
// The water world: a town that forgot to surface.
#include "levels/land.h"

extern const Land Sunken;
