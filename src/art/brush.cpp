/*
 * Turns positions into repeatable noise, and noise into dithered bands of colour. at_corner()
 * gives fixed values on a grid, lumps() blends the four around a point, and heap() uses that both
 * to roughen the outline of each puff and to vary its light before shade() picks a colour.
 * with_margin() stands apart and widens a finished picture. The state kept between calls is a
 * cache of corners for each thread in lumps().
 */
#include "art/brush.h"

#include <ranges>

#include "art/sky.h"
#include "art/soil.h"

namespace brush {

Picture with_margin(const Picture& view) {
    Picture wider(view.width + 16, view.height + 16);
    // The outer 8 pixels on each side repeat the nearest edge pixel of the view, which must not be
    // empty: clamp needs an upper bound of at least 0.
    for (int y = 0; y < wider.height; y++)
        for (int x = 0; x < wider.width; x++)
            wider.at(x, y) = view.at(std::clamp(x - 8, 0, view.width - 1), std::clamp(y - 8, 0, view.height - 1));
    return wider;
}

static double at_corner(int x, int y, int seed) { return among(1024, x, y, static_cast<unsigned>(seed)) / 1024.0; }

double scatter(int number, int seed) { return at_corner(number, 7 * seed, seed); }

double lumps(double x, double y, int seed) {
    const int left = static_cast<int>(std::floor(x)), top = static_cast<int>(std::floor(y));
    // Neighbouring pixels lie between the same four corners.
    struct Corners {
        int left = 0, top = 0, seed = -1;
        double upper_left = 0, upper_right = 0, lower_left = 0, lower_right = 0;
    };
    static thread_local Corners last[16];
    // Seeds 1 and 17 share a slot, so the whole seed is compared below before the corners are
    // used.
    Corners& at = last[seed & 15];
    if (at.left != left || at.top != top || at.seed != seed) {
        // The old right corners become the new left ones. The new value is built completely before
        // it overwrites `at`, so reading the old corners in it is sound.
        const bool steps_right = at.left + 1 == left && at.top == top && at.seed == seed;  // and knows half of them
        at = {left,
              top,
              seed,
              steps_right ? at.upper_right : at_corner(left, top, seed),
              at_corner(left + 1, top, seed),
              steps_right ? at.lower_right : at_corner(left, top + 1, seed),
              at_corner(left + 1, top + 1, seed)};
    }
    // Level at 0 and 1, so no crease shows between cells; 0.25 becomes about 0.16.
    auto eased = [](double share) { return share * share * (3 - 2 * share); };
    auto between = [](double from, double to, double share) { return from + share * (to - from); };
    const double across = eased(x - left);
    return between(between(at.upper_left, at.upper_right, across), between(at.lower_left, at.lower_right, across),
                   eased(y - top));
}

Colour shade(Shades shades, double share, int x, int y) {
    // Stopping at 0.999 keeps the next shade a valid index. With 5 shades, 0.6 gives place 2.4, so
    // shade 2 or 3, and dithers() gets 0.3. Only the middle half of each step is mixed.
    const double place = std::clamp(share, 0.0, 0.999) * static_cast<double>(shades.size() - 1);
    const double band = std::floor(place);
    return shades[static_cast<std::size_t>(band) + dithers(x, y, (place - band - 0.5) * 2 + 0.5)];
}

void heap(Picture& picture, const std::vector<Puff>& puffs, const Heap& look) {
    // From front to back, since most of each puff lies behind others.
    std::vector<bool> covered(picture.pixels.size());
    for (const auto& [middle, size] : std::views::reverse(puffs)) {
        const double reach = size * (1 + look.rough);
        for (int y = whole(middle.y - reach * look.flat); y <= middle.y + reach * look.flat; y++)
            for (int x = whole(middle.x - reach); x <= middle.x + reach; x++) {
                // Meaningless outside the picture, so holds() must be asked before it is used.
                const std::size_t pixel = static_cast<std::size_t>(y) * picture.width + x;
                if (!picture.holds(x, y) || covered[pixel]) continue;
                const Point off{(x - middle.x) / size, (y - middle.y) / size / look.flat};
                const double squared = off.x * off.x + off.y * off.y;
                // Spares the noise for far pixels, and caps the lumps: with rough 0.25, at about
                // 1.22 sizes.
                if (squared > 1 + 2 * look.rough) continue;
                const double lump = (lumps(x / look.grain, y / look.grain / look.flat) - 0.5) * 2 * look.rough;
                if (std::sqrt(squared) > 1 + lump) continue;
                covered[pixel] = true;
                const double lit = off.x * look.light.x + off.y * look.light.y;
                // Toward the light `lit` nears 1 and the share 0, the lightest shade; lumps that
                // stand out are lighter too.
                picture.at(x, y) = shade(look.shades, 0.55 - 0.55 * lit - 0.7 * lump, x, y);
            }
    }
}

}
