#pragma once
// What the sets of her rooms have in common: dark red air, her best crockery, and light that somebody brings.
#include "art/palette.h"
#include "runtime/geometry.h"

class Canvas;

constexpr Colour gloom[] = {0x05040c, 0x0a0816, 0x1c0e24, 0x381434, 0x6a1434, 0x9c2c40, 0xd86a70};

// A plate as large as the moon: how bright it is so far from its middle. Beside it that is 0.
double plate_light(Point off, double radius);

void shed_light(Canvas& canvas, Point middle, double radius, Colour colour);
