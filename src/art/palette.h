#pragma once
// The colours of the game. Every figure, prop and effect takes its own from these twelve ramps and three singles.
#include "runtime/picture.h"

// Four tones of one material: Sea[1] is its light, Sea[4] its deep one.
struct Ramp {
    Colour tone[4];

    constexpr Ramp(Colour light, Colour second, Colour third, Colour deep) : tone{light, second, third, deep} {}
    constexpr Ramp(Colour flat) : tone{flat, flat, flat, flat} {}  // the same colour in light and shade
    constexpr Colour operator[](int number) const { return tone[number - 1]; }
};

// What lies behind starts one tone deeper, so that near and far arms and legs can be told apart.
constexpr Ramp far(const Ramp& ramp) { return {ramp[2], ramp[3], ramp[4], ramp[4]}; }

constexpr Ramp Bone{0xf7f3ec, 0xd0c9cc, 0x9d95a0, 0x6b6470};   // eyeballs, buns, teeth, horns, cloth
constexpr Ramp Lilac{0xc3a6ee, 0x8a6cc4, 0x5d4490, 0x3b2a5c};  // Vuntari, magic, night
constexpr Ramp Gold{0xfff08a, 0xe8b32c, 0xb87a18, 0x7a4a10};   // his scarf, treasure, custard
constexpr Ramp Ember{0xf28a5e, 0xd14b40, 0x9c2f36, 0x6a1f2c};  // his bib, fire, lamps
constexpr Ramp Blood{0xffa0a0, 0xf04858, 0xc01c3c, 0x7a1030};  // hearts, jam, alarm
constexpr Ramp Pink{0xffd0e4, 0xf58ac0, 0xc4529a, 0x7a2f74};   // Zid, gum, sweets
constexpr Ramp Wood{0xb98245, 0x8d5a2e, 0x61391f, 0x3e2518};   // handles, crates, caramel, his feet
constexpr Ramp Earth{0xb8805e, 0x8a5650, 0x5c3646, 0x3a2338};  // soil, clay, boots, leather
constexpr Ramp Leaf{0xb8e86a, 0x66bd52, 0x2f8a52, 0x1d5a4a};   // grass, observers, plants
constexpr Ramp Mint{0x9cf0b0, 0x3fb58a, 0x1f7a6d, 0x174b4f};   // spirits, poison, matcha
constexpr Ramp Steel{0xe4eef8, 0x9aaac0, 0x66738c, 0x3c4658};  // metal, stone, smoke
constexpr Ramp Sea{0xa4e6f4, 0x4aa8dc, 0x2f6ab4, 0x24407c};    // water, ice, uniforms, irises

constexpr Colour Ink = 0x1a1226;    // the outline round every figure, and pupils
constexpr Colour White = white;     // eyes, flashes, sparks
constexpr Colour Cream = 0xfff3c8;  // moon, lamps, paper
