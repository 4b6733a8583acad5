#pragma once
// Vuntari as he was meant to be: gold and white, six feathers a wing, and a scarf of light.
#include "runtime/canvas.h"
#include "runtime/instance.h"

extern const Sprite sprVuntarisuper, sprVuntarisuper_lookup, sprVuntarisuper_lookup_wingdown;
extern const Sprite sprVuntarisuper_dive, sprVuntarisuper_shout;  // from close by, and that far below their place
constexpr Point close_by{0, 30};
extern const Sprite sprVuntarisuper_fly, sprVuntarisuper_fly_2;  // and from afar, before the blow and after it,
constexpr Point past_her{-52, 52};                               // when he is that far beyond his place

void draw_radiance(Canvas& canvas, Point middle, double size, int age);  // behind him
// Both tails, from his neck to where they are blown; the older he is the further they have waved.
void draw_scarf_of_light(Canvas& canvas, Point neck, Point blown, double width, int age);

extern const Sprite sprRedStroke;  // her blast, for somebody who flies through it
