#pragma once
// The Zurodi Vozaz: a beach inside his head.
#include "levels/land.h"

extern const Land Mind;
