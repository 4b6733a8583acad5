#include "worlds/mind/clay/hearts_round.h"

// From the tip up to the cleft; the other side mirrors it.
constexpr Point side[] = {{0, 0},     {14, -22},  {30, -46},  {50, -70},  {68, -92}, {78, -113},
                          {74, -131}, {58, -141}, {36, -141}, {14, -131}, {0, -114}};
constexpr int last = std::size(side) - 1, steps = 8;  // from one of these to the next

// Smoothly through all of them, but for the corners at both ends.
static Point on_side(int step) {
    auto point = [](int i) { return side[std::clamp(i, 0, last)]; };
    const int i = step / steps;
    const double share = step % steps / double(steps);
    const Point a = point(i - 1), b = point(i), c = point(i + 1), d = point(i + 2);
    auto between = [share](double a, double b, double c, double d) {
        return b + share / 2 * (c - a + share * (2 * a - 5 * b + 4 * c - d + share * (3 * (b - c) + d - a)));
    };
    return {between(a.x, b.x, c.x, d.x), between(a.y, b.y, c.y, d.y)};
}

static std::vector<Point> round_both_sides() {
    constexpr int half = last * steps, first = -2 * steps;
    std::vector<Point> way;
    for (int step = first; step < first + 2 * half; step++) {
        const bool left = step < 0 || step > half;
        const Point place = on_side(step > half ? 2 * half - step : std::abs(step));
        way.push_back(Point{left ? -place.x : place.x, place.y} + hearts_lowest);
    }
    return way;
}

const Path hearts_round{"hearts_round", round_both_sides(), true};
