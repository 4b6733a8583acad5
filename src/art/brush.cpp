#include "art/brush.h"

#include "art/sky.h"
#include "art/soil.h"

namespace brush {

Picture with_margin(const Picture& view) {
    Picture wider(view.width + 16, view.height + 16);
    for (int y = 0; y < wider.height; y++)
        for (int x = 0; x < wider.width; x++)
            wider.at(x, y) = view.at(std::clamp(x - 8, 0, view.width - 1), std::clamp(y - 8, 0, view.height - 1));
    return wider;
}

static double at_corner(int x, int y, int seed) { return among(1024, x, y, static_cast<unsigned>(seed)) / 1024.0; }

double scatter(int number, int seed) { return at_corner(number, 7 * seed, seed); }

double lumps(double x, double y, int seed) {
    const int left = static_cast<int>(std::floor(x)), top = static_cast<int>(std::floor(y));
    auto eased = [](double share) { return share * share * (3 - 2 * share); };
    auto row = [&](int j) {
        return std::lerp(at_corner(left, j, seed), at_corner(left + 1, j, seed), eased(x - left));
    };
    return std::lerp(row(top), row(top + 1), eased(y - top));
}

Colour shade(Shades shades, double share, int x, int y) {
    const double place = std::clamp(share, 0.0, 0.999) * static_cast<double>(shades.size() - 1);
    const double band = std::floor(place);
    return shades[static_cast<std::size_t>(band) + dithers(x, y, (place - band - 0.5) * 2 + 0.5)];
}

void heap(Picture& picture, const std::vector<Puff>& puffs, const Heap& look) {
    for (const auto& [middle, size] : puffs) {
        const double reach = size * (1 + look.rough);
        for (int y = whole(middle.y - reach * look.flat); y <= middle.y + reach * look.flat; y++)
            for (int x = whole(middle.x - reach); x <= middle.x + reach; x++) {
                const Point off{(x - middle.x) / size, (y - middle.y) / size / look.flat};
                const double squared = off.x * off.x + off.y * off.y;
                if (!picture.holds(x, y) || squared > 1 + 2 * look.rough) continue;
                const double lump = (lumps(x / look.grain, y / look.grain / look.flat) - 0.5) * 2 * look.rough;
                if (std::sqrt(squared) > 1 + lump) continue;
                const double lit = off.x * look.light.x + off.y * look.light.y;
                picture.at(x, y) = shade(look.shades, 0.55 - 0.55 * lit - 0.7 * lump, x, y);
            }
    }
}

}
