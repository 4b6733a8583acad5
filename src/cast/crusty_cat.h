#pragma once
// The cat that is a loaf, wherever it shows its face.
#include "art/palette.h"

constexpr Ramp crust{0xf0b868, Wood[1], Wood[2], Wood[3]};
