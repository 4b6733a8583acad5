#pragma once
// What the ground is made of, before a room's shape shades it. Each world has its own Stuff, in its soil.cpp.
#include <algorithm>
#include <array>
#include <cstdint>
#include <optional>
#include <vector>

#include "art/palette.h"
#include "runtime/sprite.h"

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
    const Speck& at(int x, int y) const { return const_cast<Grain&>(*this).at(x, y); }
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

// Slow hills and hollows between -1 and 1, repeating with the grain; their sizes are powers of two.
double swell(int x, int y, int across, int down, std::uint32_t seed);

struct Bricks {
    int height, shortest, longest;
    int face, spread;   // how light they are, and by how much they differ
    int seam, bevel;    // the joint's light; how much the upper edge is lighter and the lower one darker than the face
    bool worn = false;  // corners rubbed off
};
void lay_bricks(Grain& grain, const Bricks& bricks);

// A small drawing in the soil, rows of up to 12 signs: 1 to 4 are soil tones, # is ink, a space leaves what is there.
using Drawing = std::array<const char*, 10>;

struct Stuff {
    void (*weave)(Grain& grain);
    int bright, fade, darkest;  // light added to all; what 8 pixels away from the air take; the most that is taken

    // One digit a column, four tiles to choose from.
    static constexpr const char* none = "0000000000000000";
    const char* fringe[4] = {none, none, none, none};  // how much further than 5 pixels the lip hangs down
    const char* blades[4] = {none, none, none, none};  // what stands up on it
    const char* spots[4] = {none, none, none, none};   // how deep a spot of the world's accent lies in it; 0: none
    const char* bites[4] = {none, none, none, none};   // how much is missing from undersides
    const char* roots[4] = {none, none, none, none};   // what hangs from them
    bool roots_of_lip = false;                         // icicles and weed, not roots
    Drawing buried[8]{};                               // the first two are common

    // Its shape, in pixels: of corners (up to 7), of dents in walls, of the lip beyond an edge (both up to 3).
    int rounding = 5, rough = 2, overhang = 2;

    // What stands behind it.
    bool built = false;      // pillars are straight, and the mouths of hollows go by courses
    bool floats = false;     // needs neither pillars nor posts
    int tallest_hollow = 5;  // tiles between floor and roof; in higher halls the backdrop is seen
    Ramp timber = Wood;      // posts and ropes
    int trailing = 0;        // the longest root or icicle, up to 30

    const Sprite* sprigs = nullptr;  // what grows on it, a kind a frame
    int sown = 0;                    // on so many tiles of a hundred

    // Without colours it takes the world's; without those of a lip it wears the land's own grass, sand or snow.
    std::optional<Ramp> soil{}, lip{};
};
const Grain& grain_of(const Stuff& stuff);

// What people build with in every world.
extern const Stuff hedge_stuff, brick_stuff, plank_stuff, plaster_stuff;
