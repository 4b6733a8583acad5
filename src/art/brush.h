#pragma once
// What the sets of scenes are painted with. They are one picture each, not layers that repeat, so they can have
// more tones than a level's scenery.
#include <span>
#include <vector>

#include "runtime/sprite.h"

namespace brush {

// The view, and a margin for the shakes. Painted at the size of the view, and then given to with_margin().
constexpr Sprite::Shape whole_view(int frames = 1) {
    return {.width = 368, .height = 240, .origin = {8, 8}, .frames = frames};
}
Picture with_margin(const Picture& view);

double scatter(int number, int seed);            // 0 to 1, always the same for these two
double lumps(double x, double y, int seed = 0);  // 0 to 1, softly up and down about once a unit

// From the first colour at 0 to the last at 1, in bands that are dithered where they meet.
using Shades = std::span<const Colour>;
Colour shade(Shades shades, double share, int x, int y);

// Clouds and crowns: later puffs lie before earlier ones, lit from `light`. Shades go from light to deep.
struct Puff {
    Point middle;
    double size;
};
struct Heap {
    Shades shades;
    double flat = 0.8;    // height to width
    double grain = 6;     // pixels from one lump of its surface to the next
    double rough = 0.25;  // how much they stand out
    Point light{-0.6, -0.8};
};
void heap(Picture& picture, const std::vector<Puff>& puffs, const Heap& look);

}
