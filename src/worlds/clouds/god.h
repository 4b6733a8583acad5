#pragma once
// The god's head, for the scenes in which he has left the rest behind.
#include "art/figure.h"

namespace god {

constexpr Ramp marble{0xf4e8e0, 0xd8c4d4, 0xa898c4, 0x6c64a4};
constexpr Colour groove = 0x403870;

void draw_head(Figure& f, bool awake, double breath);  // (0, 0) lies between the eyes
void draw_ring(Figure& f, double from, double to);     // degrees of it, round (0, 0)

}
