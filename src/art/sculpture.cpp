/*
 * Works a relief as a grid of spots, each with a height and a pointer to its clay, null on the
 * bare table, and turns it into a shaded picture. The shaping calls go through helpers that pick
 * the pixels by box, curve, closed rim or oval and hand each spot to a small function that changes
 * it. Calls build on what earlier ones left, so order matters: clay must lie there before anything
 * can be pressed on or swelled. Firing only reads the grid, taking light and shadow from the
 * heights and the tones from the clay.
 */
#include "art/sculpture.h"

#include <utility>

#include "art/brush.h"
#include "art/sky.h"

namespace {

// The smooth curve through the points, with a point every `stride` pixels or so.
std::vector<Point> drawn_through(const std::vector<Point>& points, double stride = 2.5) {
    // A Catmull-Rom spline: each stretch runs from b to c and takes its direction from a and d as
    // well. At the ends at() repeats the outermost point for the missing neighbour. There must be
    // at least one point, for back() is read below.
    std::vector<Point> path;
    const int count = static_cast<int>(points.size());
    auto at = [&](int i) { return points[std::clamp(i, 0, count - 1)]; };
    for (int i = 0; i + 1 < count; i++) {
        const Point a = at(i - 1), b = at(i), c = at(i + 1), d = at(i + 2);
        // 10 pixels at a stride of 2.5 make 5 steps. t never reaches 1, since the next stretch
        // starts at c, so the last point is added after the loop.
        const int steps = 1 + static_cast<int>(distance(b, c) / stride);
        for (int step = 0; step < steps; step++) {
            const double t = 1.0 * step / steps, t2 = t * t, t3 = t2 * t;
            auto blend = [&](double p, double q, double r, double s) {
                return 0.5 * (2 * q + (r - p) * t + (2 * p - 5 * q + 4 * r - s) * t2 + (3 * q - p - 3 * r + s) * t3);
            };
            path.push_back({blend(a.x, b.x, c.x, d.x), blend(a.y, b.y, c.y, d.y)});
        }
    }
    path.push_back(points.back());
    return path;
}

// Turns a pixel's offset into the shape's own axes. With y running down, a positive tilt therefore
// lifts the shape's right end: at 30 degrees its x axis points along (0.87, -0.5).
struct Turned {
    double cosine, sine;
    explicit Turned(double degrees) : cosine(std::cos(radians(degrees))), sine(std::sin(radians(degrees))) {}
    Point operator()(Point p) const { return {p.x * cosine - p.y * sine, p.x * sine + p.y * cosine}; }
};

}

Sculpture::Sculpture(int width, int height)
    : width(width), height(height), spots(static_cast<std::size_t>(width) * height) {}

// Each of these calls `change(spot, x, y, ...)` for the pixels concerned.
template <class Change>
void Sculpture::around(const Box& box, Change change) {
    for (int y = std::max(0, whole(box.top)); y < std::min<double>(height, box.bottom); y++)
        for (int x = std::max(0, whole(box.left)); x < std::min<double>(width, box.right); x++) change(at(x, y), x, y);
}

template <class Change>
void Sculpture::along(const Curve& spine, Radius radius, Change change) {
    const double widest = std::max(radius.first, radius.second);
    const std::vector<Point> path = drawn_through(spine, std::max(2.5, widest / 4));
    auto [left, right] = std::ranges::minmax(path, {}, &Point::x);
    auto [top, bottom] = std::ranges::minmax(path, {}, &Point::y);
    const int first = std::max(0, whole(left.x - widest - 1)), end = std::min(width, whole(right.x + widest + 2));
    struct Nearest {
        double squared = 1, radius_there = 1;  // how far the spine is; both squared
        bool inside = false;
    };
    std::vector<Nearest> nearest;
    for (int y = std::max(0, whole(top.y - widest - 1)); y < std::min<double>(height, bottom.y + widest + 1); y++) {
        nearest.assign(std::max(0, end - first), {});
        for (std::size_t i = 1; i < path.size(); i++) {
            const Point from = path[i - 1], way = path[i] - from;
            // A circle of this reach round the piece's middle holds all of it with its thickness,
            // and where the row cuts that circle are the columns to try. A piece 6 long with
            // radius 4 has a reach of 7.
            const double squared_length = way.x * way.x + way.y * way.y, reach = widest + std::sqrt(squared_length) / 2;
            const double off_row = y + 0.5 - from.y - way.y / 2, room = reach * reach - off_row * off_row;
            if (room < 0) continue;
            const double middle = from.x + way.x / 2, half = std::sqrt(room), steps = double(path.size() - 1);
            // Two equal points give a piece without length; 0 keeps t at 0 instead of dividing by
            // zero.
            const double per_length = squared_length > 0 ? 1 / squared_length : 0;
            const int last = std::min(end - 1, static_cast<int>(middle + half));
            for (int x = std::max(first, static_cast<int>(middle - half)); x <= last; x++) {
                const Point off{x + 0.5 - from.x, y + 0.5 - from.y};
                const double t = std::clamp((off.x * way.x + off.y * way.y) * per_length, 0.0, 1.0);
                const double share = (static_cast<double>(i - 1) + t) / steps;
                const double r = radius.first + share * (radius.second - radius.first);
                const double dx = off.x - t * way.x, dy = off.y - t * way.y, squared = dx * dx + dy * dy;
                Nearest& known = nearest[x - first];
                // Nearness is measured against the radius there, multiplied out to spare a
                // division: 3 away at radius 6 (9/36) beats 2 away at radius 3 (4/9). The starting
                // ratio of 1 shuts out whatever lies on the edge or beyond.
                if (squared * known.radius_there < known.squared * r * r) known = {squared, r * r, true};
            }
        }
        // Each spot is changed once, after all pieces are known; otherwise a press or cut would
        // add up where pieces overlap. It gets squared distance over squared radius: 0 on the
        // spine, below 1 at the edge.
        for (int x = first; x < end; x++)
            if (const Nearest& it = nearest[x - first]; it.inside)
                change(at(x, y), it.squared / it.radius_there, std::sqrt(it.radius_there));
    }
}

template <class Change>
void Sculpture::within(const Curve& rim, Change change) {
    Curve closed = rim;
    closed.push_back(rim.front());
    const std::vector<Point> path = drawn_through(closed);
    for (int y = 0; y < height; y++) {
        std::vector<double> crossings;
        for (std::size_t i = 1; i < path.size(); i++) {
            const Point a = path[i - 1], b = path[i];
            // Only one end may lie below the row's middle, so a point shared by two pieces is not
            // counted twice and a level piece never divides by zero.
            if ((a.y > y + 0.5) != (b.y > y + 0.5))
                crossings.push_back(std::lerp(a.x, b.x, (y + 0.5 - a.y) / (b.y - a.y)));
        }
        std::ranges::sort(crossings);
        // The path ends where it began, so the crossings of a row are even in number and pair up
        // as in and out. The half taken off keeps pixels whose centre lies before the crossing: at
        // 20.3 the last is 19.
        for (std::size_t i = 1; i < crossings.size(); i += 2)
            around({crossings[i - 1], double(y), crossings[i] - 0.5, y + 1.0},
                   [&](Spot& spot, int, int) { change(spot); });
    }
}

template <class Change>
void Sculpture::across(Point middle, Radius radius, double tilt, Change change) {
    const Turned turned(tilt);
    const double reach = std::max(radius.first, radius.second);
    around({middle.x - reach, middle.y - reach, middle.x + reach, middle.y + reach}, [&](Spot& spot, int x, int y) {
        const Point p = turned({x + 0.5 - middle.x, y + 0.5 - middle.y});
        const double u = p.x / radius.first, v = p.y / radius.second, out = u * u + v * v;
        if (out < 1) change(spot, out);
    });
}

Sculpture& Sculpture::mass(Point middle, Radius radius, double top, const ClayColour& colour, double tilt) {
    // Spots hold bare pointers, so kept() stores a copy in a deque, which leaves its older
    // elements in place as it grows at the end.
    const ClayColour* clay = kept(colour);
    across(middle, radius, tilt, [&](Spot& spot, double out) {
        const double dome = top * std::sqrt(1 - out);
        const double soft = 7,
                     apart = std::abs(dome - spot.height);  // pixels of height over which the two run together
        // Surfaces less than 7 apart in height melt into a fillet. A dome of 10 on clay 7 high is
        // 3 apart and gains 16 / 28, about 0.57; equal heights gain the most, 1.75. The colour
        // below must be chosen before the height changes, as it goes to the higher of the two.
        const double over = apart < soft ? (soft - apart) * (soft - apart) / (4 * soft) : 0;
        if (!spot.colour || dome > spot.height) spot.colour = clay;
        spot.height = float(std::max<double>(dome, spot.height) + (spot.height > 0 ? over : 0));
    });
    return *this;
}

Sculpture& Sculpture::horn(const Curve& spine, Radius radius, double level, const ClayColour& colour) {
    const ClayColour* clay = kept(colour);
    along(spine, radius, [&](Spot& spot, double out, double r) {
        const double surface = level + r * std::sqrt(1 - out);
        // Nothing melts here: the higher surface wins outright, and bare table takes the roll at
        // whatever level.
        if (spot.colour && surface < spot.height) return;
        spot = {float(surface), clay};
    });
    return *this;
}

Sculpture& Sculpture::press_on(const Curve& spine, Radius radius, const ClayColour& colour, double flat) {
    const ClayColour* clay = kept(colour);
    along(spine, radius, [&](Spot& spot, double out, double r) {
        if (!spot.colour) return;
        // The root falls steeply at the rim, which leaves a visible edge. A radius of 3 with flat
        // -0.5 sinks 1.5 at the spine.
        spot.height += float(flat * r * std::sqrt(1 - out));
        spot.colour = clay;
    });
    return *this;
}

Sculpture& Sculpture::press_on(Point middle, Radius radius, const ClayColour& colour, double flat, double tilt) {
    const ClayColour* clay = kept(colour);
    across(middle, radius, tilt, [&](Spot& spot, double out) {
        if (!spot.colour) return;
        spot.height += float(flat * std::min(radius.first, radius.second) * std::sqrt(1 - out));
        spot.colour = clay;
    });
    return *this;
}

Sculpture& Sculpture::swell(Point middle, Radius radius, double top, double tilt) {
    across(middle, radius, tilt, [&](Spot& spot, double out) {
        // Squared like this the slope runs out to nothing at the rim, so no edge shows. Half way
        // out, out is 0.25 and 0.56 of top is left.
        if (spot.colour) spot.height += float(top * (1 - out) * (1 - out));
    });
    return *this;
}

Sculpture& Sculpture::ridge(const Curve& spine, Radius radius, double top) {
    along(spine, radius, [&](Spot& spot, double out, double) {
        if (spot.colour) spot.height += float(top * (1 - out) * (1 - out));
    });
    return *this;
}

Sculpture& Sculpture::thumb(Point middle, double size, double tilt) {
    const Turned turned(tilt);
    around(Box{middle.x, middle.y, middle.x, middle.y}.grown(1.4 * size), [&](Spot& spot, int x, int y) {
        const Point p = turned({x + 0.5 - middle.x, y + 0.5 - middle.y});
        const double out = std::hypot(p.x / size, p.y / size / 1.3);
        if (out >= 1 || !spot.colour) return;
        // The lines are rings about 3 pixels apart (2 pi / 2.1), centred off the middle of the
        // dent. They stop at 0.85 to leave its rim smooth.
        const double line = std::sin(std::hypot(p.x, 0.8 * p.y + 0.35 * size) * 2.1);
        spot.height -= float(0.3 * size * (1 - out * out) + (out < 0.85 ? 0.35 * line : 0));
    });
    return *this;
}

Sculpture& Sculpture::cut(const Curve& line, Radius breadth, double depth) {
    // out is squared already, so this is the fourth power of the distance: a flat floor with steep
    // walls. Half way out the cut still has 0.94 of its depth.
    along(line, breadth, [&](Spot& spot, double out, double) { spot.height -= float(depth * (1 - out * out)); });
    return *this;
}

Sculpture& Sculpture::colour(const Curve& line, Radius breadth, const ClayColour& colour) {
    const ClayColour* clay = kept(colour);
    along(line, breadth, [&](Spot& spot, double, double) {
        if (spot.colour) spot.colour = clay;
    });
    return *this;
}

Sculpture& Sculpture::unevenness(double top, double grain, int seed) {
    around({0, 0, 1.0 * width, 1.0 * height}, [&](Spot& spot, int x, int y) {
        if (spot.colour) spot.height += float(top * (brush::lumps(x / grain, y / grain, seed) - 0.5));
    });
    return *this;
}

Flakes::Flakes(int width, int height) : columns(static_cast<int>(width / size) + 4) {
    const int rows = static_cast<int>(height / size) + 4;
    for (int j = -1; j < rows - 1; j++)
        for (int i = -1; i < columns - 1; i++) {
            const int cell = i + 100 * j + 300;
            seeds.push_back({{(i + brush::scatter(cell, 11)) * size, (j + brush::scatter(cell, 12)) * size},
                             brush::scatter(cell, 13)});
        }
}

Flakes::Place Flakes::at(int x, int y) const {
    const Point at{x + 7 * brush::lumps(x / 11.0, y / 11.0, 16), y + 7 * brush::lumps(x / 11.0, y / 11.0, 17)};
    const int column = static_cast<int>(at.x / size), row = static_cast<int>(at.y / size);
    double nearest = 1e9, second = 1e9;  // squared
    const Seed *own = nullptr, *other = nullptr;
    // The grid is stored from cell -1 on, so indices row to row + 2 are the cells from one above
    // to one below the pixel's own, and likewise for columns.
    for (int j = row; j <= row + 2; j++)
        for (int i = column; i <= column + 2; i++) {
            const Seed& seed = seeds[j * columns + i];
            const Point way = seed.at - at;
            const double away = way.x * way.x + way.y * way.y;
            if (away < nearest) {
                second = std::exchange(nearest, away);
                other = std::exchange(own, &seed);
            } else if (away < second) {
                second = away;
                other = &seed;
            }
        }
    // The crack is the line midway between the two nearest seeds, and this is the distance to it.
    // With seeds 40 apart and the pixel 10 from its own on the line between them: (900 - 100) / 40
    // / 2 = 10.
    const Point apart = other->at - own->at;
    return {static_cast<int>(own - seeds.data()), own->lot,
            (second - nearest) / std::sqrt(apart.x * apart.x + apart.y * apart.y) / 2};
}

Sculpture& Sculpture::dried(const Cracks& cracks) {
    constexpr double depth = 9;
    const ClayColour *inside = kept(*cracks.inside), *beside = cracks.beside ? kept(*cracks.beside) : nullptr;
    const Flakes flakes(width, height);
    around({0, 0, 1.0 * width, 1.0 * height}, [&](Spot& spot, int x, int y) {
        if (!spot.colour) return;
        const Flakes::Place place = flakes.at(x, y);
        if (place.lot > cracks.share) return;
        // With a width of 3.2 the groove reaches 2 pixels into the flake, the inside colour 1.2
        // and the beside colour 6. Each flake's own lot decides for its side, so a crack may open
        // on one side only.
        const double off = 1.6 * place.from_crack / cracks.width;
        if (off > 3) return;
        if (off < 1) spot.height -= float(depth * (1 - off * off));
        if (off < 0.6)
            spot.colour = inside;
        else if (beside)
            spot.colour = beside;
    });
    return *this;
}

Sculpture& Sculpture::hole(const Curve& rim) {
    within(rim, [](Spot& spot) { spot = {}; });
    return *this;
}

Sculpture& Sculpture::hollow(const Curve& rim, double depth, const ClayColour& inside) {
    const ClayColour* clay = kept(inside);
    within(rim, [&](Spot& spot) {
        if (spot.colour) spot = {float(0.5 * spot.height - depth), clay};
    });
    return *this;
}

Picture Sculpture::fired() const {
    Picture picture(width, height);
    // The heights, with a rim wide enough for all that a pixel looks at.
    constexpr int rim = 8;
    const int across = width + 2 * rim;
    std::vector<float> heights;
    for (int y = -rim; y < height + rim; y++)
        for (int x = -rim; x < width + rim; x++)
            heights.push_back(at(std::clamp(x, 0, width - 1), std::clamp(y, 0, height - 1)).height);
    for (int y = 0; y < height; y++)
        for (int x = 0; x < width; x++) {
            const Spot& spot = at(x, y);
            if (!spot.colour) continue;
            const float* here = &heights[(y + rim) * across + x + rim];
            auto level = [&](int right, int down) { return double(here[down * across + right]); };
            const double slope_x = (level(1, 0) - level(-1, 0)) / 2, slope_y = (level(0, 1) - level(0, -1)) / 2;
            // The surface's direction against a light from the upper left: ground rising to the
            // right or downward turns toward it and brightens. Flat clay gets 0.60.
            double light =
                (0.50 * slope_x + 0.62 * slope_y + 0.60) / std::sqrt(slope_x * slope_x + slope_y * slope_y + 1);
            // Deep places see little of the sky, and what stands toward the light throws a shadow.
            double around = 0;
            // Higher neighbours darken a spot and lower ones brighten it; the limits keep one tall
            // cliff from deciding alone.
            for (auto [dx, dy] : {std::pair{-6, 0}, {6, 0}, {0, -6}, {0, 6}, {-4, -4}, {4, -4}, {-4, 4}, {4, 4}})
                around += std::clamp(level(dx, dy) - spot.height, -6.0, 10.0);
            light -= 0.02 * around;
            // Walks up and left, toward the light. At step 4 something must stand more than 6.2
            // higher to throw a shadow, and the break lets it count once. Step 8 is the farthest
            // look, which the rim of 8 just covers.
            for (int step = 2; step <= 8; step += 2)
                if (level(-whole(0.8 * step), -step) > spot.height + 1.3 * step + 1) {
                    light -= 0.3;
                    break;
                }
            constexpr double at_least[] = {0.88, 0.66, 0.38, 0.10, -0.22};
            // Takes the first tone whose limit the light passes, dithered over 0.07 round each
            // limit. Flat clay at 0.60 misses 0.88 and 0.66, passes 0.38 and gets tone 2; light
            // below all limits ends at 5.
            int tone = 0;
            while (tone < 5 && !dithers(x, y, (light - at_least[tone]) / 0.07 + 0.5)) tone++;
            picture.at(x, y) = spot.colour->tone[tone];
        }
    Figure(picture).outline();
    return picture;
}
