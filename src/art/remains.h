#pragma once
// What is left of a figure, made from its own model. Draw it as it stands, limp, anywhere round (0, 0):
//
//   auto limp = [](Figure& f) { draw_snail(f, {.eye = shut}); };
//   SPRITE(sprSnailDead, {.width = 20, .height = 18, .origin = {10, 9}, .frames = 3}, corpse(limp));
//   SPRITE(sprSnailDead2, fragment_shape, fragments(limp));
#include <functional>

#include "art/figure.h"
#include "runtime/sprite.h"

using Frames = std::function<void(Picture&, int frame)>;
using Model = std::function<void(Figure&)>;

// Three frames: rising, level, falling. It lies on the lower edge of the frame, in the middle.
Frames corpse(Model limp);

// Six pieces, one a frame; what was cut shows jelly.
Frames fragments(Model whole, Ramp jelly = Blood);
constexpr Sprite::Shape fragment_shape{.width = 12, .height = 12, .origin = {6, 6}, .frames = 6};
