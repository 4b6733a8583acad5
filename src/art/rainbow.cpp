/*
 * Paints a ray along a bent path, and the arches where it lands. First each pixel learns how far
 * along the path it lies and how far to its side; colour, glow and moving light are then worked
 * out from those two numbers and the time. All painting goes through one helper that keeps the
 * more opaque colour, so overlapping parts do not add up.
 */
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
        const Point ahead{leg.x / length, leg.y / length};
        const auto [left, right] = std::minmax(from.x, to.x);
        const auto [top, bottom] = std::minmax(from.y, to.y);
        for (int y = std::max(0, whole(top - reach)); y < std::min<double>(picture.height, bottom + reach); y++) {
            for (int x = std::max(0, whole(left - reach)); x < std::min<double>(picture.width, right + reach); x++) {
                const Point there{x + 0.5 - from.x, y + 0.5 - from.y};
                const double along = there.x * ahead.x + there.y * ahead.y;
                double aside = there.y * ahead.x - there.x * ahead.y;
                if (along < 0 || along > length) {  // round a bend
                    // Past the open ends of the way nothing is drawn; at an inner bend the
                    // distance to the corner counts instead, which rounds the outer side.
                    if ((along < 0 && i == 0) || (along > length && i + 2 == way.size())) continue;
                    const double off = along < 0 ? along : along - length;
                    aside = std::copysign(std::sqrt(aside * aside + off * off), aside);
                }
                Spot& spot = spots[static_cast<std::size_t>(y) * picture.width + x];
                // The nearest leg wins, and on a tie the earlier one; the infinite start lets the
                // first leg in.
                if (std::abs(aside) < std::abs(spot.aside)) spot = {gone + std::clamp(along, 0.0, length), aside};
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

// How white it is where its light runs: `crest` is 1 there, and -1 between two of them.
double whiteness(double crest) { return crest > 0.92 ? 0.75 : crest > 0.7 ? 0.4 : crest > 0.3 ? 0.15 : 0; }

double wave(double rounds) { return std::sin(rounds * 2 * std::numbers::pi); }

}

void draw_rainbow(Picture& picture, const RainbowRay& ray) {
    // With the default width this is 9 + 1.3 + 1 + 7 = 18.3 pixels: half the ray at its widest,
    // its white rim and its glow.
    const double reach = ray.width / 2 + swell + 1 + glow;
    const std::vector<Spot> spots = spots_near(ray.way, reach, picture);
    for (int y = 0; y < picture.height; y++) {
        for (int x = 0; x < picture.width; x++) {
            const auto [along, aside] = spots[static_cast<std::size_t>(y) * picture.width + x];
            if (std::abs(aside) > reach) continue;
            const double rounds = along / swell_length - ray.time;
            // The mouth is 0.4 of the full width at the start and fully open after 0.6 * 16 = 9.6
            // pixels.
            const double opens = std::min(1.0, 0.4 + along / mouth_length);
            const double half = (ray.width / 2 + swell * wave(rounds)) * opens;
            const double across = aside / half, beyond = std::abs(aside) - half;
            // Halfway to the right edge, across is 0.5 and band 4.5, so colour 4; 5.99 keeps the
            // right edge and its glow on colour 5.
            const double band = std::clamp((across + 1) * 3, 0.0, 5.99);
            const Colour colour = rainbow_colours[static_cast<int>(band)];
            if (ray.grown < 1) {
                // Dashes repeat every 12 pixels and move on by four of them per unit of time, so
                // whole times look alike; 0.4 staggers neighbouring bands.
                const double dash = along / 12 - 4 * ray.time + 0.4 * std::floor(band);
                const bool on_thread = std::abs(fraction(band) - 0.5) < 0.2 + 0.3 * ray.grown;
                if (beyond < 0 && on_thread && fraction(dash) < 0.3 + 0.7 * ray.grown)
                    lay(picture, x, y, colour, faint);
            } else if (beyond > 1) {
                lay(picture, x, y, mix(colour, White, 0.3), faint * (1 - (beyond - 1) / glow));
            } else if (beyond > 0) {
                lay(picture, x, y, White, 1);
            } else {
                // Squaring across puts the light 0.12 * 48 = 5.76 pixels further along at both
                // edges than in the middle.
                lay(picture, x, y, mix(colour, White, whiteness(wave(rounds - 0.12 * across * across))), 1);
            }
        }
    }
}

void draw_rainbow_splash(Picture& picture, Point at, double time, double reach) {
    constexpr int arches = 2;
    for (int arch = 0; arch < 2 * arches; arch++) {
        // arch / 2 is a whole division: arches 0 and 1 share an age, 2 and 3 are half a cycle on.
        const double age = fraction(time + arch / 2 / double(arches)), radius = 4 + (reach / 2 - 4) * std::sqrt(age);
        // Shifted by its own radius, each arch keeps one foot at the striking point while it
        // grows.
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
