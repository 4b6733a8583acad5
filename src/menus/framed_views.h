#pragma once
// Little pictures in golden frames: the cast at home, and the worlds.
#include "art/brush.h"

class Canvas;

void paint_sky(Picture& view, brush::Shades shades, double horizon);
// All below a wavy line, one pixel of its edge in the light.
void paint_land(Picture& view, double top, double waves, Colour colour, Colour lip, int seed = 0);

constexpr int frame_width = 5;
void hang(Canvas& wall, const Picture& view, Point corner);  // of the view; the frame lies around it
