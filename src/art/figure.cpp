#include "art/figure.h"

#include <cmath>

namespace {

constexpr double light_x = -0.50, light_y = -0.62, light_z = 0.60;

// Fixed to the frame's corner, so that the grain does not swim while a figure moves.
constexpr double grain(int x, int y) {
    constexpr int order[4][4] = {{0, 8, 2, 10}, {12, 4, 14, 6}, {3, 11, 1, 9}, {15, 7, 13, 5}};
    return ((order[y & 3][x & 3] + 0.5) / 16 - 0.5) * 0.16;
}

int tone_of(double brightness) { return brightness > 0.56 ? 1 : brightness > 0.24 ? 2 : brightness > -0.06 ? 3 : 4; }

double power(double value, double exponent) {
    if (exponent == 1) return std::abs(value);  // a ball's, and many times as quick
    return exponent == 2 ? value * value : std::pow(std::abs(value), exponent);
}

}

Figure::~Figure() {
    if (!outlined) outline();
}

Point Figure::onto_picture(Point p) const {
    return {corner.x + p.x * right.x + p.y * down.x, corner.y + p.x * right.y + p.y * down.y};
}

Point Figure::into_group(Point p) const {
    double x = p.x - corner.x, y = p.y - corner.y, area = right.x * down.y - right.y * down.x;
    return {(x * down.y - y * down.x) / area, (y * right.x - x * right.y) / area};
}

Colour Figure::lit(const Ramp& ramp, Normal n, int x, int y, double dither) const {
    double length = std::sqrt(n.x * n.x + n.y * n.y + n.z * n.z);
    double brightness = (n.x * light_x + n.y * light_y + n.z * light_z) / std::max(length, 1e-9);
    return ramp[tone_of(brightness + dither * grain(x, y))];
}

// Asks `surface` at the middle of each pixel whether the shape is there, and which way it faces.
template <class Surface>
void Figure::solid(const Box& around, const Ramp& ramp, bool dithered, Surface surface) {
    remember(ramp);
    Box area{1e9, 1e9, -1e9, -1e9};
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
    double scale = std::hypot(right.x, right.y);
    const bool is_flat = ramp[1] == ramp[2] && ramp[1] == ramp[3] && ramp[1] == ramp[4];
    for (int y = top; y < picture.height && y < area.bottom; y++) {
        for (int x = left; x < picture.width && x < area.right; x++) {
            if (is_flat && picture.at(x, y) == ramp[1]) continue;
            Normal n{0, 0, 0};
            if (!surface(into_group({x + 0.5, y + 0.5}), n)) continue;
            double nx = (n.x * right.x + n.y * down.x) / scale, ny = (n.x * right.y + n.y * down.y) / scale;
            picture.at(x, y) = lit(ramp, {nx, ny, n.z}, x, y, dithered ? 1 : 0);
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
    solid({middle.x - rx, middle.y - ry, middle.x + rx, middle.y + ry}, ramp, std::min(rx, ry) * scale >= 4,
          [&](Point p, Normal& n) {
              double u = (p.x - middle.x) / rx, v = (p.y - middle.y) / ry;
              double rest = 1 - power(u, square) - power(v, square);
              if (rest < 0) return false;
              if (down_to < 1 && v > down_to + 0.2 * std::sqrt(1 - u * u)) return false;  // its rim hangs through
              n = {std::copysign(power(u, square - 1), u), std::copysign(power(v, square - 1), v),
                   square == 2 ? std::sqrt(rest) : std::pow(rest, (square - 1) / square)};
              return true;
          });
    return *this;
}

Figure& Figure::limb(Point from, Point to, Radius radius, const Ramp& ramp) { return limb({from, to}, radius, ramp); }

Figure& Figure::limb(const std::vector<Point>& joints, Radius radius, const Ramp& ramp) {
    double widest = std::max(radius.first, radius.second), whole_length = 0, longest = 1e-9;
    std::vector<double> lengths(joints.size()),
        so_far(joints.size());  // of the stretch that ends at each joint, and of all up to it
    Box around{1e9, 1e9, -1e9, -1e9};
    for (std::size_t i = 0; i < joints.size(); i++) {
        Point p = joints[i];
        around = {std::min(around.left, p.x), std::min(around.top, p.y), std::max(around.right, p.x),
                  std::max(around.bottom, p.y)};
        if (i > 0) lengths[i] = distance(joints[i - 1], p);
        so_far[i] = whole_length += lengths[i];
        longest = std::max(longest, lengths[i]);
    }
    double scale = std::hypot(right.x, right.y), reach = widest + longest;
    solid(around.grown(widest), ramp, widest * scale >= 4, [&](Point p, Normal& n) {
        double nearest = 1;  // in radii from the middle line
        bool inside = false;
        for (std::size_t i = 1; i < joints.size(); i++) {
            Point a = joints[i - 1], along = joints[i] - a, off = p - a;
            double length = lengths[i], away = off.x * off.x + off.y * off.y;
            if (away > reach * reach) {
                i += static_cast<std::size_t>((std::sqrt(away) - reach) / longest);  // nor can the next ones be near
                continue;
            }
            double share = length > 0 ? (off.x * along.x + off.y * along.y) / (length * length) : 0;
            share = std::clamp(share, 0.0, 1.0);
            double way = whole_length > 0 ? (so_far[i] - length + share * length) / whole_length : 0;
            double r = radius.first + (radius.second - radius.first) * way;
            double x = off.x - share * along.x, y = off.y - share * along.y;
            if (x * x + y * y > 1.001 * nearest * r * r) continue;  // most are, and dividing is slow
            double u = x / r, v = y / r, out = u * u + v * v;
            if (out <= nearest) {
                nearest = out;
                inside = true;
                n = {u, v, std::sqrt(1 - out)};
            }
        }
        return inside;
    });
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
            if ((a.y > p.y) != (b.y > p.y) && p.x < a.x + (p.y - a.y) / (b.y - a.y) * (b.x - a.x)) inside = !inside;
        }
        return inside;
    });
    return *this;
}

Figure& Figure::stroke(const std::vector<Point>& points, Colour colour, int width) {
    for (std::size_t i = 0; i < points.size(); i++) {
        Point a = points[i > 0 ? i - 1 : 0], way = points[i] - a;
        double scale = std::hypot(right.x, right.y);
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
    int steps = std::max(8, static_cast<int>(std::max(radius.first, radius.second) * scale * 8));
    for (int step = 0; step <= steps; step++) {
        Point p = polar(1, from + (to - from) * step / steps);
        points.push_back({middle.x - 0.5 + p.x * radius.first, middle.y - 0.5 + p.y * radius.second});
    }
    return stroke(points, colour);
}

// Stays upright in a tilted group, since a turned pixel is no pixel; only a quarter turn lays it down.
Figure& Figure::dot(Point pixel, Colour colour, int width, int height) {
    Point middle = onto_picture({pixel.x + width / 2.0, pixel.y + height / 2.0});
    double scale = std::hypot(right.x, right.y);
    int across = std::max(1, whole(width * scale)), high = std::max(1, whole(height * scale));
    if (std::abs(right.y) > std::abs(right.x)) std::swap(across, high);
    int left = whole(middle.x - across / 2.0), top = whole(middle.y - high / 2.0);
    for (int y = top; y < top + high; y++) {
        for (int x = left; x < left + across; x++) picture.set(x, y, colour);
    }
    return *this;
}

Figure& Figure::group(const Place& place, const std::function<void()>& draw) {
    Point old_right = right, old_down = down, old_corner = corner;
    corner = onto_picture(place.at);
    Point x = polar(place.scale, place.tilt), y = polar(place.scale, place.tilt - 90);
    if (place.mirrored) {
        x.x = -x.x;
        y.x = -y.x;
    }
    auto turned = [&](Point p) {
        return Point{p.x * old_right.x + p.y * old_down.x, p.x * old_right.y + p.y * old_down.y};
    };
    right = turned(x);
    down = turned(y);
    draw();
    right = old_right;
    down = old_down;
    corner = old_corner;
    return *this;
}

Figure& Figure::outline(Colour colour) {
    outlined = true;
    if (colour.opacity() == 0) return *this;
    // From the solid pixels outward, since most of a frame is empty. The outline itself must not be outlined.
    std::vector<Colour*> rim;
    auto look_at = [&](int x, int y) {
        if (picture.holds(x, y) && picture.at(x, y).opacity() == 0) rim.push_back(&picture.at(x, y));
    };
    for (int y = 0; y < picture.height; y++) {
        const Colour* row = picture.row(y);
        for (int x = 0; x < picture.width; x++) {
            if (row[x].opacity() < 255) continue;
            look_at(x - 1, y);
            look_at(x + 1, y);
            look_at(x, y - 1);
            look_at(x, y + 1);
        }
    }
    for (Colour* pixel : rim) *pixel = colour;
    return *this;
}
