#include "art/soil.h"

#include <cmath>
#include <numbers>

#include "runtime/geometry.h"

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

// Slow hills and hollows between -1 and 1, repeating with the grain.
static double swell(int x, int y, int across, int down, std::uint32_t seed) {
    auto corner = [&](int i, int j) {
        return among(2001, i & (Grain::size / across - 1), j & (Grain::size / down - 1), seed) / 1000.0 - 1;
    };
    int i = x / across, j = y / down;
    double u = static_cast<double>(x % across) / across, v = static_cast<double>(y % down) / down;
    u = u * u * (3 - 2 * u), v = v * v * (3 - 2 * v);
    return std::lerp(std::lerp(corner(i, j), corner(i + 1, j), u), std::lerp(corner(i, j + 1), corner(i + 1, j + 1), u),
                     v);
}

// Courses of pebbles that lie together in lighter and darker beds.
void weave_earth(Grain& grain) {
    for (int y = 0; y < Grain::size; y += 3)
        for (int x = 0; x < Grain::size;) {
            int length = std::min(2 + among(5, x, y, 1), Grain::size - x);
            grain.lump(x, y, length, 3, 128 + static_cast<int>(20 * swell(x, y, 32, 16, 2)) + among(46, x, y, 3) - 23);
            if (length > 3 && among(10, x, y, 4) == 0)
                for (int i = 0; i < length - 1; ++i) grain.lighten(x + i, y, 48);
            x += length;
        }
}

// Blown layers, each with its own tone, here and there a coarse grain.
void weave_sand(Grain& grain) {
    for (int x = 0; x < Grain::size; ++x) {
        double turn = x * 2 * std::numbers::pi / Grain::size;
        int wave = whole(3 * std::sin(2 * turn) + 1.6 * std::sin(5 * turn + 1));
        for (int y = 0; y < Grain::size; ++y) {
            int layer = (y + wave) & (Grain::size - 1), bed = layer / 4 - (among(3, layer / 4, 0, 1) == 0);
            grain.lump(x, y, 1, 1, 104 + among(56, bed, 0, 2) + (layer % 4 == 0 ? 16 : 0));
            if (among(80, x, y, 3) == 0) grain.lighten(x, y, among(2, x, y, 4) ? 50 : -50);
        }
    }
}

namespace {
struct Bricks {
    int height, shortest, longest;
    int face, spread;   // how light they are, and by how much they differ
    int seam, bevel;    // the joint's light; how much the upper edge is lighter and the lower one darker than the face
    bool worn = false;  // corners rubbed off
};

void lay_bricks(Grain& grain, const Bricks& b) {
    for (int y = 0, course = 0; y < Grain::size; y += b.height, ++course)
        for (int x = 0; x < Grain::size;) {
            int length = b.shortest + among(b.longest - b.shortest + 1, x, y, 1);
            if (Grain::size - x - length < b.shortest) length = Grain::size - x;
            int left = x + course * 13, light = b.face + among(2 * b.spread + 1, x, y, 2) - b.spread;
            int right = left + length - 1, low = y + b.height - 1;
            grain.lump(left, y, length, b.height, light);
            grain.line(left, y, length, light + b.bevel);
            grain.line(left, low - 1, length, light - b.bevel);
            grain.line(left, low, length, b.seam);
            for (int j = y; j < low; ++j) grain.light(right, j, b.seam);
            if (b.worn)
                grain.light(left, y, b.seam), grain.light(right - 1, y, b.seam), grain.light(left, low - 1, b.seam);
            x += length;
        }
}
}

// Clear ice in blocks, with slanting gleams.
void weave_ice(Grain& grain) {
    lay_bricks(grain, {16, 18, 30, 118, 12, 76, 26});
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            int slant = (x + y) & 63;
            if ((slant < 4 || slant == 6) && grain.at(x, y).light > 90) grain.lighten(x, y, 44);
        }
}

void weave_masonry(Grain& grain) {
    lay_bricks(grain, {8, 11, 19, 124, 22, 40, 30, true});
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x)
            if (among(90, x, y, 5) == 0) grain.lighten(x, y, -40);
}

// Wafers with cream between them, pricked with rows of holes.
void weave_biscuit(Grain& grain) {
    lay_bricks(grain, {16, 28, 46, 128, 10, 44, 0});
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            int layer = y & 15;
            if (layer == 0)
                grain.light(x, y, 205);
            else if (layer == 1 || layer == 13)
                grain.light(x, y, layer == 1 ? 180 : 74);
            else if (layer >= 14)
                grain.light(x, y, layer == 14 ? 236 : 214);
            else if (layer % 4 == 0 && (x + layer) % 8 == 0)
                grain.light(x, y, 60);
        }
}

// Rows of round heads, each bright on top and lost in the shade of the next row.
void weave_cloud(Grain& grain) {
    for (int row = 0; row < 20; ++row)  // the last four close the pattern at the top
        for (int n = 0; n < 12; ++n) {
            int nth = row % 16, radius = 13 + among(5, n, nth, 1);
            int x = n * 64 / 3 + nth % 2 * 11 + among(5, n, nth, 2), y = row * 16 + among(5, n, nth, 3);
            for (int j = -radius; j <= radius; ++j)
                for (int i = -radius; i <= radius; ++i) {
                    double u = static_cast<double>(i) / radius, v = static_cast<double>(j) / radius;
                    if (u * u + v * v > 1 || (row > 15 && v > 0.2)) continue;
                    grain.at(x + i, y + j) = {0, static_cast<std::int8_t>(-i), static_cast<std::int8_t>(-j)};
                    grain.light(x + i, y + j, 190 - static_cast<int>(72 * (v + 1) + 26 * u));
                }
        }
}

// Poured slabs with thin joints, bolt holes and streaks where water ran.
void weave_concrete(Grain& grain) {
    lay_bricks(grain, {32, 32, 32, 124, 14, 40, 0});
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            int u = (x - (y >> 5) * 13) & 31, v = y & 31;
            if (u == 31 || v == 31) continue;
            if (v == 0)
                grain.light(x, y, 184);
            else if ((u == 4 || u == 26) && (v == 4 || v == 26))
                grain.light(x, y, 30);
            else if (among(130, x, y, 3) == 0)
                grain.lighten(x, y, -45);
            else if (swell(x, 0, 4, 32, 2) * 18 > v + 4)
                grain.lighten(x, y, -26);
        }
}

// Thoughts go round in lines, like the print of a thumb.
void weave_dream(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            double height = 4 * swell(x, y, 64, 32, 1) + 1.2 * swell(x, y, 32, 32, 2);
            double line = height - std::floor(height);
            grain.light(x, y, line < 0.14 ? 180 : line < 0.5 ? 118 : 84);
            if (among(700, x, y, 3) == 0) grain.light(x, y, 255);
        }
}

// Dark bricks, and something warm behind them that shows in the joints.
void weave_hell(Grain& grain) { lay_bricks(grain, {10, 14, 22, 96, 16, 150, 24, true}); }
