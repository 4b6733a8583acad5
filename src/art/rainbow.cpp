#include "art/rainbow.h"

#include <limits>

namespace {

constexpr double swell_length = 48, swell = 1.3, glow = 7, mouth_length = 16;  // pixels
constexpr double faint = 0.49;  // what is as faint as this touches nobody

// A pixel, as the way sees it.
struct Spot {
    double along = 0, aside = std::numeric_limits<double>::infinity();  // from its start, and to the right of it
};

// All that lie within `reach` of it. What is before the start or behind the end stays infinitely far aside.
std::vector<Spot> spots_near(const std::vector<Point>& way, double reach, const Picture& picture) {
    std::vector<Spot> spots(picture.pixels.size());
    double gone = 0;
    for (std::size_t i = 0; i + 1 < way.size(); i++) {
        const Point from = way[i], to = way[i + 1], leg = to - from;
        const double length = distance(from, to);
        const auto [left, right] = std::minmax(from.x, to.x);
        const auto [top, bottom] = std::minmax(from.y, to.y);
        for (int y = std::max(0, whole(top - reach)); y < std::min<double>(picture.height, bottom + reach); y++) {
            for (int x = std::max(0, whole(left - reach)); x < std::min<double>(picture.width, right + reach); x++) {
                const Point there = Point{x + 0.5, y + 0.5} - from;
                const double along = (there.x * leg.x + there.y * leg.y) / length;
                if ((i == 0 && along < 0) || (i + 2 == way.size() && along > length)) continue;
                const double on_leg = std::clamp(along, 0.0, length);
                const double off = distance(there, {leg.x * on_leg / length, leg.y * on_leg / length});
                Spot& spot = spots[static_cast<std::size_t>(y) * picture.width + x];
                if (off >= std::abs(spot.aside)) continue;
                const bool to_the_left = there.y * leg.x < there.x * leg.y;
                spot = {gone + on_leg, to_the_left ? -off : off};
            }
        }
        gone += length;
    }
    return spots;
}

double fraction(double value) { return value - std::floor(value); }

void lay(Picture& picture, int x, int y, Colour colour, double opacity) {
    Colour& below = picture.at(x, y);
    const int own = whole(255 * opacity);
    if (own > below.opacity()) below = Colour::with_opacity(colour.argb, own);
}

}

void draw_rainbow(Picture& picture, const RainbowRay& ray) {
    const double reach = ray.width / 2 + swell + 1 + glow;
    const std::vector<Spot> spots = spots_near(ray.way, reach, picture);
    for (int y = 0; y < picture.height; y++) {
        for (int x = 0; x < picture.width; x++) {
            const auto [along, aside] = spots[static_cast<std::size_t>(y) * picture.width + x];
            if (std::abs(aside) > reach) continue;
            const double runs = along / swell_length - ray.time;
            const double half = (ray.width / 2 + swell * std::sin(runs * 2 * std::numbers::pi)) *
                                std::min(1.0, 0.4 + along / mouth_length);
            const double across = aside / half, beyond = std::abs(aside) - half;
            const double band = std::clamp((across + 1) * 3, 0.0, 5.99);
            const Colour colour = rainbow_colours[static_cast<int>(band)];
            if (ray.grown < 1) {
                const bool on_thread = std::abs(fraction(band) - 0.5) < 0.2 + 0.3 * ray.grown;
                const bool on_dash =
                    fraction(along / 12 - 4 * ray.time + 0.4 * std::floor(band)) < 0.3 + 0.7 * ray.grown;
                if (beyond < 0 && on_thread && on_dash) lay(picture, x, y, colour, faint);
            } else if (beyond > 1) {
                lay(picture, x, y, mix(colour, White, 0.3), faint * (1 - (beyond - 1) / glow));
            } else if (beyond > 0) {
                lay(picture, x, y, White, 1);
            } else {
                const double light = std::sin((runs - 0.12 * across * across) * 2 * std::numbers::pi);
                lay(picture, x, y,
                    mix(colour, White,
                        light > 0.92  ? 0.75
                        : light > 0.7 ? 0.4
                        : light > 0.3 ? 0.15
                                      : 0),
                    1);
            }
        }
    }
}

void draw_rainbow_splash(Picture& picture, Point at, double time, double reach) {
    constexpr int arches = 2;
    for (int arch = 0; arch < 2 * arches; arch++) {
        const double age = fraction(time + arch / 2 / double(arches)), radius = 4 + (reach / 2 - 4) * std::sqrt(age);
        const Point middle = at + Point{(arch % 2 ? 1 : -1) * radius, 0};
        for (int y = 0; y < std::min(whole(at.y), picture.height); y++) {
            for (int x = 0; x < picture.width; x++) {
                const double within = radius - distance(middle, {x + 0.5, y + 0.5});
                if (within >= 0 && within < 6)
                    lay(picture, x, y, rainbow_colours[static_cast<int>(within)], faint * (1 - age * age));
            }
        }
    }
}
