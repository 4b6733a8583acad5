#pragma once
// Decor takes on the colour of the hills behind it, so that nobody takes it for something to jump on.
#include "art/figure.h"
#include "art/scenery_kit.h"

constexpr Colour haze = 0x4e4c8c;

constexpr Ramp hazy(const Ramp& r, double share) {
    return {mix(r[1], haze, share), mix(r[2], haze, share), mix(r[3], haze, share), mix(r[4], haze, share)};
}
constexpr Ramp leaves = hazy({mix(Leaf[2], Leaf[3], 0.5), Leaf[3], Leaf[4], mix(Leaf[4], Ink, 0.3)}, 0.15);
constexpr Ramp crown = hazy({Leaf[3], mix(Leaf[3], Leaf[4], 0.5), Leaf[4], mix(Leaf[4], Ink, 0.2)}, 0.3);
constexpr Ramp wood = hazy(Wood, 0.2), cloth = hazy(Bone, 0.15), jam = hazy(Ember, 0.1), brass = hazy(Gold, 0.1);

// From its pole to the right, in one of four poses.
void pennant(Figure& f, Point top, int length, const Ramp& cloth, int pose);

// An arch with lamplight in it, by the middle of its sill.
void lit_window(Figure& f, Point sill, Radius size, Colour frame);
