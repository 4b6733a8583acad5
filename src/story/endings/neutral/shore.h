#pragma once
// What the island is made of, seen from the water and from its path.
#include "story/endings/sets.h"

namespace island {

// A view with a margin for the shakes, round its middle.
constexpr Sprite::Shape shaken_view{.width = 368, .height = 240, .origin = {184, 120}};

void palm(Picture& p, Point foot, double high, double lean, Colour colour);
void standing_stone(Picture& p, Point foot, double high, const Ramp& rock, bool lit = false);  // a candlestick

// Pairs of them open and shut in the dark.
void eyes(Canvas& canvas, int age, const Box& thicket, int pairs, Colour colour);

}
