#pragma once
// The colours and the crockery of the rooms in which she receives.
#include "art/palette.h"
#include "runtime/geometry.h"

constexpr Colour gloom[] = {0x05040c, 0x0a0816, 0x1c0e24, 0x381434, 0x6a1434, 0x9c2c40, 0xd86a70};

// A plate of her best service, as large as the moon: how bright it is so far from its middle. 0 is beside it.
double plate_light(Point off, double radius);
