#pragma once
// Which pixels of its target a canvas covers.
#include <span>

#include "runtime/canvas.h"

namespace painting {

// The nearest edge between two pixels of the target. What is far away stays far away.
inline int edge(double place) {
    constexpr double far = 1 << 29;
    return whole(place > -far ? std::min(place, far) : -far);
}

// Where a place of the world stands on the target. Unzoomed it is rounded at once, so that a scaled thing keeps its
// shape while it moves by fractions.
inline Point placed(const Canvas& canvas, Point p) {
    Point on{(p.x - canvas.left) * canvas.zoom, (p.y - canvas.top) * canvas.zoom};
    if (canvas.zoom != 1) return on;
    return {std::floor(on.x + 0.5), std::floor(on.y + 0.5)};
}

struct Area {
    int left, top, right, bottom;
    Area within(const Area& other) const {
        return {std::max(left, other.left), std::max(top, other.top), std::min(right, other.right),
                std::min(bottom, other.bottom)};
    }
    bool empty() const { return right <= left || bottom <= top; }
};

inline Area all_of(const Picture& picture) { return {0, 0, picture.width, picture.height}; }

inline Area pixels(const Canvas& canvas, const Box& box) {
    Point from = placed(canvas, {box.left, box.top}), to = placed(canvas, {box.right, box.bottom});
    return {edge(from.x), edge(from.y), edge(to.x), edge(to.y)};
}

// From where to where something covers a row.
struct Reach {
    int from, to;
};

// A shape without dents, of up to four corners.
class Outline {
public:
    Area around;

    explicit Outline(std::span<const Point> corners) {
        auto [left, right] = std::ranges::minmax(corners, {}, &Point::x);
        auto [top, bottom] = std::ranges::minmax(corners, {}, &Point::y);
        around = {edge(left.x), edge(top.y), edge(right.x), edge(bottom.y)};
        for (std::size_t i = 0; i < corners.size(); ++i) {
            Point upper = corners[i], lower = corners[(i + 1) % corners.size()];
            if (upper.y > lower.y) std::swap(upper, lower);  // so that neighbours share their edge to the last digit
            if (upper.y < lower.y) sides[count++] = {upper, lower.y, (lower.x - upper.x) / (lower.y - upper.y)};
        }
    }

    Reach at(int y) const {
        double from = INFINITY, to = -INFINITY, middle = y + 0.5;
        for (int i = 0; i < count; ++i) {
            const Side& side = sides[i];
            if (middle <= side.upper.y || middle > side.bottom) continue;
            double x = side.upper.x + (middle - side.upper.y) * side.slope;
            from = std::min(from, x);
            to = std::max(to, x);
        }
        return {edge(from), edge(to)};
    }

private:
    struct Side {
        Point upper;
        double bottom, slope;
    };
    Side sides[4];
    int count = 0;
};

}
