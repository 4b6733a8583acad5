/*
 * Paints small lit solids and flat marks straight into a picture, then puts an outline around
 * whatever is solid. Callers give shapes in the axes of the current group; onto_picture() and
 * into_group() convert between these and pixels. ball(), block() and flat() go through solid(),
 * which asks a surface about each pixel, while limb() has a loop of its own, and stroke() and
 * ring() are made of dots. Later shapes cover earlier ones, so the order of calls is the order of
 * depth. The outline comes last, at the latest from the destructor.
 */
#include "art/figure.h"

#include <cmath>

namespace {

// From the upper left and the front, and nearly of length 1, so that the brightness in lit() is
// close to a cosine. A surface that faces the viewer gets 0.6, just within the lightest tone.
constexpr double light_x = -0.50, light_y = -0.62, light_z = 0.60;

// Fixed to the frame's corner, so that the grain does not swim while a figure moves.
constexpr double grain(int x, int y) {
    constexpr int order[4][4] = {{0, 8, 2, 10}, {12, 4, 14, 6}, {3, 11, 1, 9}, {15, 7, 13, 5}};
    // From -0.075 to 0.075 and even on average, so only the borders between tones fray. At
    // brightness 0.60, 4 of every 16 pixels fall below 0.56 and take tone 2.
    return ((order[y & 3][x & 3] + 0.5) / 16 - 0.5) * 0.16;
}

int tone_of(double brightness) { return brightness > 0.56 ? 1 : brightness > 0.24 ? 2 : brightness > -0.06 ? 3 : 4; }

// The sign is lost; bulge() puts it back with copysign where it needs a direction.
double power(double value, double exponent) {
    if (exponent == 1) return std::abs(value);  // a ball's, and many times as quick
    return exponent == 2 ? value * value : std::pow(std::abs(value), exponent);
}

// From a group's axes onto the picture, where right and down are the axes.
Point turned(Point p, Point right, Point down) {
    // Dividing by the scale keeps a normal's length in a shrunken group. It relies on both axes
    // being equally long, as group() makes them.
    const double scale = std::sqrt(right.x * right.x + right.y * right.y);
    return {(p.x * right.x + p.y * down.x) / scale, (p.x * right.y + p.y * down.y) / scale};
}

}

Figure::~Figure() {
    if (!outlined) outline();
}

Point Figure::onto_picture(Point p) const {
    return {corner.x + p.x * right.x + p.y * down.x, corner.y + p.x * right.y + p.y * down.y};
}

Point Figure::into_group(Point p) const {
    // The inverse of onto_picture(). `area` is negative in a mirrored group, which still comes out
    // right, but a group of scale 0 cannot be inverted.
    double x = p.x - corner.x, y = p.y - corner.y, area = right.x * down.y - right.y * down.x;
    return {(x * down.y - y * down.x) / area, (y * right.x - x * right.y) / area};
}

Colour Figure::lit(const Ramp& ramp, Normal n, int x, int y, double dither) const {
    double length = std::sqrt(n.x * n.x + n.y * n.y + n.z * n.z);
    // flat() leaves its normal at zero; the lower bound keeps that from dividing by zero.
    double brightness = (n.x * light_x + n.y * light_y + n.z * light_z) / std::max(length, 1e-9);
    return ramp[tone_of(brightness + dither * grain(x, y))];
}

// Asks `surface` at the middle of each pixel whether the shape is there, and which way it faces.
template <class Surface>
void Figure::solid(const Box& around, const Ramp& ramp, bool dithered, Surface surface) {
    remember(ramp);
    Box area{1e9, 1e9, -1e9, -1e9};
    // All four corners are needed, because in a tilted group any of them can be the outermost.
    for (Point p : {Point{around.left, around.top},
                    {around.right, around.top},
                    {around.left, around.bottom},
                    {around.right, around.bottom}}) {
        p = onto_picture(p);
        area = {std::min(area.left, p.x), std::min(area.top, p.y), std::max(area.right, p.x),
                std::max(area.bottom, p.y)};
    }
    int left = std::max(0, static_cast<int>(std::floor(area.left)));
    int top = std::max(0, static_cast<int>(std::floor(area.top)));
    const bool is_flat = ramp[1] == ramp[2] && ramp[1] == ramp[3] && ramp[1] == ramp[4];
    for (int y = top; y < picture.height && y < area.bottom; y++) {
        for (int x = left; x < picture.width && x < area.right; x++) {
            // The pixel would not change, so the surface need not be asked.
            if (is_flat && picture.at(x, y) == ramp[1]) continue;
            Normal n{0, 0, 0};
            if (!surface(into_group({x + 0.5, y + 0.5}), n)) continue;
            // Turned onto the picture before it is lit, so that light comes from the upper left
            // even on tilted or mirrored parts.
            const Point across = turned({n.x, n.y}, right, down);
            picture.at(x, y) = lit(ramp, {across.x, across.y, n.z}, x, y, dithered ? 1 : 0);
        }
    }
}

Figure& Figure::ball(Point middle, Radius radius, const Ramp& ramp, double down_to) {
    return bulge(middle, radius, ramp, 2, down_to);
}

Figure& Figure::block(Point middle, Radius radius, const Ramp& ramp, double square) {
    return bulge(middle, radius, ramp, square, 1);
}

Figure& Figure::bulge(Point middle, Radius radius, const Ramp& ramp, double square, double down_to) {
    auto [rx, ry] = radius;
    double scale = std::hypot(right.x, right.y);
    // Below a radius of 4 pixels on the picture the tones stay unmixed, as there is too little
    // room for a pattern.
    solid({middle.x - rx, middle.y - ry, middle.x + rx, middle.y + ry}, ramp, std::min(rx, ry) * scale >= 4,
          [&](Point p, Normal& n) {
              double u = (p.x - middle.x) / rx, v = (p.y - middle.y) / ry;
              // `square` 2 gives an ellipse, and higher values fill out its corners. What is left
              // of 1 is also the depth from which the normal toward the viewer is worked out.
              double rest = 1 - power(u, square) - power(v, square);
              if (rest < 0) return false;
              // With down_to 0 the upper half remains, with an edge that sinks from 0 at the sides
              // to 0.2 in the middle. The root is sound because the test before it has kept u
              // within -1 and 1.
              if (down_to < 1 && v > down_to + 0.2 * std::sqrt(1 - u * u)) return false;  // its rim hangs through
              n = {std::copysign(power(u, square - 1), u), std::copysign(power(v, square - 1), v),
                   square == 2 ? std::sqrt(rest) : std::pow(rest, (square - 1) / square)};
              return true;
          });
    return *this;
}

Figure& Figure::limb(Point from, Point to, Radius radius, const Ramp& ramp) { return limb({from, to}, radius, ramp); }

// Stretch by stretch, and from each only the pixels that it can reach: a curve has dozens of them.
Figure& Figure::limb(const std::vector<Point>& joints, Radius radius, const Ramp& ramp) {
    struct Stretch {
        Point from, along;
        double before, length;  // the way up to it, and its own
        Point middle;           // on the picture
        double reach;           // from there
    };
    const double scale = std::hypot(right.x, right.y), widest = std::max(radius.first, radius.second);
    std::vector<Stretch> stretches;
    double whole_length = 0;
    Box around{1e9, 1e9, -1e9, -1e9};
    for (std::size_t i = 1; i < joints.size(); i++) {
        const Point from = joints[i - 1], along = joints[i] - from;
        // A circle around the stretch's middle that holds all of it: length 6 and radius 2 at
        // scale 1 reach 5.01 pixels.
        const double length = std::hypot(along.x, along.y), reach = (widest + length / 2) * scale + 0.01;
        const Point middle = onto_picture({from.x + along.x / 2, from.y + along.y / 2});
        stretches.push_back({from, along, whole_length, length, middle, reach});
        whole_length += length;
        around = {std::min(around.left, middle.x - reach), std::min(around.top, middle.y - reach),
                  std::max(around.right, middle.x + reach), std::max(around.bottom, middle.y + reach)};
    }

    struct Pixel {
        Point at;                              // in the group
        Point off{};                           // from the nearest place of the middle line
        // A ratio of 1 to start with means that the first stretch to claim a pixel must have it
        // within its own radius.
        double squared = 1, radius_there = 1;  // how far that is; both squared
        bool inside = false;
    };
    const int left = std::max(0, static_cast<int>(around.left));
    const int end = std::min(picture.width, static_cast<int>(around.right) + 1);
    // With fewer than two joints `around` is still inside out, this stays empty and nothing is
    // painted.
    std::vector<Pixel> pixels(std::max(0, end - left));
    remember(ramp);
    for (int y = std::max(0, static_cast<int>(around.top)); y < picture.height && y < around.bottom; y++) {
        for (int x = left; x < end; x++) pixels[x - left] = {into_group({x + 0.5, y + 0.5})};
        for (const Stretch& it : stretches) {
            // How much of the circle this row cuts; below 0 the row misses it.
            const double off_row = y + 0.5 - it.middle.y, room = it.reach * it.reach - off_row * off_row;
            if (room < 0) continue;
            const double half = std::sqrt(room);
            const int last = std::min(end - 1, static_cast<int>(it.middle.x + half));
            // A stretch without length gets share 0 throughout and so becomes a ball at its joint.
            const double per_length = it.length > 0 ? 1 / (it.length * it.length) : 0;
            const double widening = whole_length > 0 ? (radius.second - radius.first) / whole_length : 0;
            for (int x = std::max(left, static_cast<int>(it.middle.x - half)); x <= last; x++) {
                Pixel& pixel = pixels[x - left];
                const Point off = pixel.at - it.from;
                const double share = std::clamp((off.x * it.along.x + off.y * it.along.y) * per_length, 0.0, 1.0);
                // The radius changes evenly over the whole limb, not over each stretch. From 4 to
                // 2 over lengths 6 and 2, the joint between them has 4 - 2 * 6 / 8 = 2.5.
                const double r = radius.first + widening * (it.before + share * it.length);
                const Point aside{off.x - share * it.along.x, off.y - share * it.along.y};
                const double squared = aside.x * aside.x + aside.y * aside.y;
                // Compares distance to radius without dividing. A distance of 1 at radius 2 beats
                // 2 at radius 3, since 1 * 9 is not more than 4 * 4. On a tie the later stretch
                // wins.
                if (squared * pixel.radius_there > pixel.squared * r * r) continue;
                pixel = {pixel.at, aside, squared, r * r, true};
            }
        }
        // Colours are chosen after all stretches have had their say, so bends show no seams.
        for (int x = left; x < end; x++) {
            const Pixel& pixel = pixels[x - left];
            if (!pixel.inside) continue;
            const double r = std::sqrt(pixel.radius_there);
            const Point across = turned({pixel.off.x / r, pixel.off.y / r}, right, down);
            const double toward_us = std::sqrt(1 - pixel.squared / pixel.radius_there);
            picture.at(x, y) = lit(ramp, {across.x, across.y, toward_us}, x, y, widest * scale >= 4);
        }
    }
    return *this;
}

Figure& Figure::flat(const std::vector<Point>& corners, Colour colour) {
    Box around{1e9, 1e9, -1e9, -1e9};
    for (Point p : corners) {
        around = {std::min(around.left, p.x), std::min(around.top, p.y), std::max(around.right, p.x),
                  std::max(around.bottom, p.y)};
    }
    solid(around, colour, false, [&](Point p, Normal&) {
        bool inside = false;
        for (std::size_t i = 0, j = corners.size() - 1; i < corners.size(); j = i++) {
            Point a = corners[i], b = corners[j];
            // Counts the edges to the right of the point; an odd number means inside, so where a
            // contour overlaps itself twice there is a hole. The first test also rules out level
            // edges, for which the division would fail.
            if ((a.y > p.y) != (b.y > p.y) && p.x < a.x + (p.y - a.y) / (b.y - a.y) * (b.x - a.x)) inside = !inside;
        }
        return inside;
    });
    return *this;
}

Figure& Figure::stroke(const std::vector<Point>& points, Colour colour, int width) {
    for (std::size_t i = 0; i < points.size(); i++) {
        // The first point is paired with itself, so even a single point leaves a dot.
        Point a = points[i > 0 ? i - 1 : 0], way = points[i] - a;
        double scale = std::hypot(right.x, right.y);
        // One step for each pixel along the longer axis leaves no gaps, and at least one step
        // keeps the share from dividing by zero.
        int steps = std::max(1, whole(std::max(std::abs(way.x), std::abs(way.y)) * scale));
        for (int step = 0; step <= steps; step++) {
            double share = static_cast<double>(step) / steps;
            dot({a.x + share * way.x, a.y + share * way.y}, colour, width, width);
        }
    }
    return *this;
}

Figure& Figure::ring(Point middle, Radius radius, Colour colour, double from, double to) {
    std::vector<Point> points;
    double scale = std::hypot(right.x, right.y);
    // A full turn is about 6.3 radii long, so 8 steps for each pixel of radius leave no gaps.
    int steps = std::max(8, static_cast<int>(std::max(radius.first, radius.second) * scale * 8));
    for (int step = 0; step <= steps; step++) {
        Point p = polar(1, from + (to - from) * step / steps);
        // dot() takes the upper left corner of a pixel, hence half a pixel back from its middle.
        points.push_back({middle.x - 0.5 + p.x * radius.first, middle.y - 0.5 + p.y * radius.second});
    }
    return stroke(points, colour);
}

// Stays upright in a tilted group, since a turned pixel is no pixel; only a quarter turn lays it down.
Figure& Figure::dot(Point pixel, Colour colour, int width, int height) {
    Point middle = onto_picture({pixel.x + width / 2.0, pixel.y + height / 2.0});
    double scale = std::hypot(right.x, right.y);
    // At least one pixel each way, so that details do not vanish in a shrunken group.
    int across = std::max(1, whole(width * scale)), high = std::max(1, whole(height * scale));
    // Beyond 45 degrees the group's right points more down or up than sideways, and width and
    // height change places.
    if (std::abs(right.y) > std::abs(right.x)) std::swap(across, high);
    int left = whole(middle.x - across / 2.0), top = whole(middle.y - high / 2.0);
    for (int y = top; y < top + high; y++) {
        for (int x = left; x < left + across; x++) picture.set(x, y, colour);
    }
    return *this;
}

Figure& Figure::group(const Place& place, const std::function<void()>& draw) {
    Point old_right = right, old_down = down, old_corner = corner;
    // `place.at` is meant in the outer group, so it has to be converted before the axes change.
    corner = onto_picture(place.at);
    Point x = polar(place.scale, place.tilt), y = polar(place.scale, place.tilt - 90);
    // Flips the axes after they are tilted, so the tilt is mirrored too.
    if (place.mirrored) {
        x.x = -x.x;
        y.x = -y.x;
    }
    // Unlike the function of this name above, it keeps the scale, so nested groups multiply: 0.5
    // within 0.5 draws at 0.25.
    auto turned = [&](Point p) {
        return Point{p.x * old_right.x + p.y * old_down.x, p.x * old_right.y + p.y * old_down.y};
    };
    right = turned(x);
    down = turned(y);
    draw();
    // Each call keeps the outer axes in its own variables, which is what lets `draw` open further
    // groups.
    right = old_right;
    down = old_down;
    corner = old_corner;
    return *this;
}

Figure& Figure::outline(Colour colour) {
    // Noted even for an empty colour, which is how a caller declines the outline.
    outlined = true;
    if (colour.opacity() == 0) return *this;
    // From the solid pixels outward, since most of a frame is empty. The outline itself must not be outlined.
    std::vector<Colour*> rim;
    auto look_at = [&](int x, int y) {
        // Only wholly empty pixels are taken, so half-transparent ones keep their colour. One
        // pixel may be listed several times, which does no harm.
        if (picture.holds(x, y) && picture.at(x, y).opacity() == 0) rim.push_back(&picture.at(x, y));
    };
    for (int y = 0; y < picture.height; y++) {
        // At the top and bottom edge a row stands in for its missing neighbour, so nothing outside
        // the picture is read.
        const Colour *row = picture.row(y), *above = picture.row(std::max(y - 1, 0)),
                     *below = picture.row(std::min(y + 1, picture.height - 1));
        for (int x = 0; x < picture.width; x++) {
            if (row[x].opacity() < 255) continue;
            const bool at_side = x == 0 || x == picture.width - 1;
            // The opacities survive the `&` as 255 only if all four neighbours are fully solid;
            // such a pixel has no empty one beside it. Pixels at the sides skip this test, since x
            // - 1 or x + 1 would leave the row.
            if (!at_side && (row[x - 1].argb & row[x + 1].argb & above[x].argb & below[x].argb) >> 24 == 255) continue;
            look_at(x - 1, y);
            look_at(x + 1, y);
            look_at(x, y - 1);
            look_at(x, y + 1);
        }
    }
    for (Colour* pixel : rim) *pixel = colour;
    return *this;
}
