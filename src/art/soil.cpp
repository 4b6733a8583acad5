#include "art/soil.h"

#include <cmath>
#include <map>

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

double swell(int x, int y, int across, int down, std::uint32_t seed) {
    auto corner = [&](int i, int j) {
        return among(2001, i & (Grain::size / across - 1), j & (Grain::size / down - 1), seed) / 1000.0 - 1;
    };
    int i = x / across, j = y / down;
    double u = static_cast<double>(x % across) / across, v = static_cast<double>(y % down) / down;
    u = u * u * (3 - 2 * u);
    v = v * v * (3 - 2 * v);
    return std::lerp(std::lerp(corner(i, j), corner(i + 1, j), u), std::lerp(corner(i, j + 1), corner(i + 1, j + 1), u),
                     v);
}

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
            if (b.worn) {
                grain.light(left, y, b.seam);
                grain.light(right - 1, y, b.seam);
                grain.light(left, low - 1, b.seam);
            }
            x += length;
        }
}

const Grain& grain_of(const Stuff& stuff) {
    static std::map<const Stuff*, Grain> woven;
    auto [place, is_new] = woven.try_emplace(&stuff);
    if (is_new) stuff.weave(place->second);
    return place->second;
}
