#pragma once
// What the portraits are drawn with.
#include "art/figure.h"
#include "art/pixels.h"
#include "runtime/sprite.h"

constexpr Sprite::Shape portrait_shape{.width = 32, .height = 32, .frames = 2};

// At this size the head is modelled, and the face is set pixel by pixel.
struct Bust : Figure {
    explicit Bust(Picture& picture) : Figure(picture), face(picture) {}
    Pixels face;
};

// A face must not lie in its own shade.
constexpr Ramp fair(const Ramp& ramp) { return {ramp[1], ramp[1], ramp[2], ramp[3]}; }

constexpr PartRelief close_by{.shadow = 1};

// Head and shoulders before one flat colour.
template <class Draw>
Sprite portrait(const char* name, Colour behind, Draw draw) {
    return {name, portrait_shape, [=](Picture& picture, int frame) {
                {
                    Bust f(picture);
                    draw(f, frame == 1);
                }
                for (Colour& pixel : picture.pixels)
                    if (pixel.opacity() == 0) pixel = behind;
            }};
}
#define PORTRAIT(name, ...) const Sprite name = portrait(#name, __VA_ARGS__)
