#pragma once
// What grows and lies on the island where his story begins, and where he is arrested. All by morning light.
#include "art/brush.h"
#include "art/palette.h"

namespace meadow {

constexpr Colour grass[] = {0xe2f08c, 0xb8e06a, 0x8ccc5c, 0x62b256, 0x3f9454, 0x2a7452, 0x1d5a4a, 0x16403e};
constexpr Colour blossom[] = {0xfff4f4, 0xffd6e4, 0xf8b0d0, 0xe088bc, 0xb064a4, 0x7c4a8c};
constexpr Colour bark[] = {0xb8805e, 0x8a5650, 0x5c3646, 0x3a2338};
constexpr Colour dusk[] = {0x14122c, 0x2a2450, 0x544078, 0xa86484, 0xffc89c};

// Lit where it rises to the right, and lost in haze at its foot.
void cape(Picture& p, double middle, double across, double high, int foot, brush::Shades rock);

// A flat stone with a cloth on it, and his lunch: from 94 to 156 across, on a path at 160.
void bed(Picture& p);

void bare_tree(Picture& p, Point foot);  // his cherry tree after the crash; 170 high, 110 to the left of its foot

void blade(Picture& p, Point foot, double high, double lean, Colour colour);
void lupin(Picture& p, Point foot, double high, double lean, const Ramp& petal);
void daisy(Picture& p, Point foot, double high, double lean);

// By its brightness in five tones from dark to light, with a share of its own colour left.
Picture in_other_light(Picture picture, const Colour (&tones)[5], double own);

}
