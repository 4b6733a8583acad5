#pragma once
// The prison's sets are painted in their own colours, and then lit.
#include "art/sky.h"
#include "runtime/geometry.h"
#include "runtime/sprite.h"

extern const Sprite sprPrisonGateByDay;  // on the morning when he is let out; the sea begins at 264

// `light` tells how much of the lamp reaches a pixel, from 0 to 1. It falls off in dithered steps.
template <class Light>
void light_up(Picture& picture, Colour gloom, Colour lamp, Light light) {
    constexpr int steps = 6;
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            Colour& pixel = picture.at(x, y);
            if (pixel.opacity() == 0) continue;
            const double exact = std::clamp<double>(light(x, y), 0, 1) * steps, step = std::floor(exact);
            const Colour by = mix(gloom, lamp, (step + dithers(x, y, (exact - step) * 2 - 0.6)) / steps);
            pixel = rgb(pixel.red() * by.red() / 255, pixel.green() * by.green() / 255, pixel.blue() * by.blue() / 255);
        }
}

// Courses of dressed stone, each block in a tone of its own.
void masonry(Picture& picture, const Box& area, int long_side, int high);

// From `top` down, growing toward us.
void flagstones(Picture& picture, int top);
