/*
 * Makes the grain of building stuffs from numbers that look random but depend only on place and
 * seed, so that the same stuff comes out alike each time. A hash feeds both the smooth swell and
 * the choice of brick lengths and shades. Finished grains are kept in a short list and woven again
 * only after dropping out of it.
 */
#include "art/soil.h"

#include <cmath>
#include <list>

static std::uint32_t chance(int x, int y, std::uint32_t seed) {
    std::uint32_t h =
        static_cast<std::uint32_t>(x) * 0x9e3779b1u ^ static_cast<std::uint32_t>(y) * 0x85ebca77u ^ seed * 0xc2b2ae3du;
    h = (h ^ h >> 15) * 0x2c1b3c6du;
    h = (h ^ h >> 12) * 0x297a2d39u;
    return h ^ h >> 15;
}
int among(int count, int x, int y, std::uint32_t seed) {
    return static_cast<int>(chance(x, y, seed) % static_cast<std::uint32_t>(count));
}

// Smooth noise from -1 to 1, blended between hashed grid corners. The masks wrap the grid at
// Grain::size so that opposite edges meet, which needs Grain::size / across and Grain::size / down
// to be powers of two.
double swell(int x, int y, int across, int down, std::uint32_t seed) {
    // Neighbouring pixels lie between the same four corners, and those are most of the work.
    struct Field {
        int i = -1, j = -1, across = 0, down = 0;
        std::uint32_t seed = 0;
        double corners[4]{};
        bool operator==(const Field& other) const {
            return i == other.i && j == other.j && across == other.across && down == other.down && seed == other.seed;
        }
    };
    // Seeds 8 apart share a slot and push each other out; comparing the whole field keeps the
    // result right.
    static thread_local Field last[8];
    Field field{x / across, y / down, across, down, seed};
    Field& known = last[seed % std::size(last)];
    if (known != field) {
        for (int corner = 0; corner < 4; corner++)
            field.corners[corner] = among(2001, (field.i + corner % 2) & (Grain::size / across - 1),
                                          (field.j + corner / 2) & (Grain::size / down - 1), seed) /
                                        1000.0 -
                                    1;
        known = field;
    }
    const auto& [upper_left, upper_right, lower_left, lower_right] = known.corners;
    double u = static_cast<double>(x % across) / across, v = static_cast<double>(y % down) / down;
    u = u * u * (3 - 2 * u);
    v = v * v * (3 - 2 * v);
    return std::lerp(std::lerp(upper_left, upper_right, u), std::lerp(lower_left, lower_right, u), v);
}

void lay_bricks(Grain& grain, const Bricks& b) {
    for (int y = 0, course = 0; y < Grain::size; y += b.height, ++course)
        for (int x = 0; x < Grain::size;) {
            int length = b.shortest + among(b.longest - b.shortest + 1, x, y, 1);
            // A rest too short for a brick joins this one: with shortest 6 and 14 left, a length
            // of 10 becomes 14.
            if (Grain::size - x - length < b.shortest) length = Grain::size - x;
            // Without the shift every course would have a joint at 0, one above the other.
            int left = x + course * 13, light = b.face + among(2 * b.spread + 1, x, y, 2) - b.spread;
            int right = left + length - 1, low = y + b.height - 1;
            grain.lump(left, y, length, b.height, light);
            grain.line(left, y, length, light + b.bevel);
            grain.line(left, low - 1, length, light - b.bevel);
            grain.line(left, low, length, b.seam);
            for (int j = y; j < low; ++j) grain.light(right, j, b.seam);
            if (b.worn) {
                grain.light(left, y, b.seam);
                grain.light(right - 1, y, b.seam);
                grain.light(left, low - 1, b.seam);
            }
            x += length;
        }
}

// Stuffs are known by address, so one must stay where it is while its grain is in use. The
// reference returned holds until sixteen other stuffs have been asked for.
const Grain& grain_of(const Stuff& stuff) {
    constexpr std::size_t plenty = 16;                       // more than any room is made of
    static std::list<std::pair<const Stuff*, Grain>> woven;  // the last used first
    auto known = std::ranges::find(woven, &stuff, &std::pair<const Stuff*, Grain>::first);
    if (known == woven.end()) {
        if (woven.size() == plenty) woven.pop_back();
        known = woven.emplace(woven.begin(), &stuff, Grain{});
        stuff.weave(known->second);
    }
    woven.splice(woven.begin(), woven, known);
    return known->second;
}
