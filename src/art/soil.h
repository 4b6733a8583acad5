#pragma once
// What the ground is woven of, before a room's shape shades it.
#include <algorithm>
#include <cstdint>
#include <vector>

// One of so many, always the same one at a place.
int among(int count, int x, int y, std::uint32_t seed);

// Repeats both ways.
struct Grain {
    static constexpr int size = 256;
    struct Speck {
        std::uint8_t light = 0;           // 0 to 255
        std::int8_t right = 0, down = 0;  // to the middle of its lump, since a stone darkens as one
    };
    std::vector<Speck> specks = std::vector<Speck>(size * size);

    Speck& at(int x, int y) { return specks[static_cast<std::size_t>((y & (size - 1)) * size + (x & (size - 1)))]; }
    void light(int x, int y, int value) { at(x, y).light = static_cast<std::uint8_t>(std::clamp(value, 0, 255)); }
    void lighten(int x, int y, int by) { light(x, y, at(x, y).light + by); }
    void line(int x, int y, int length, int value) {
        for (int i = 0; i < length; ++i) light(x + i, y, value);
    }
    void lump(int x, int y, int width, int height, int value) {
        for (int j = 0; j < height; ++j)
            for (int i = 0; i < width; ++i) {
                at(x + i, y + j) = {0, static_cast<std::int8_t>(width / 2 - i),
                                    static_cast<std::int8_t>(height / 2 - j)};
                light(x + i, y + j, value);
            }
    }
};

using Weave = void(Grain& grain);
Weave weave_earth, weave_sand, weave_ice, weave_masonry, weave_biscuit, weave_cloud, weave_concrete, weave_dream,
    weave_hell;
