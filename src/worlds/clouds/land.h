#pragma once
// Vadiro da Rovire: heaven as an office.
#include "levels/land.h"

extern const Land Clouds;
