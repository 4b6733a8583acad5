#pragma once
// Places, boxes and angles. y grows downward; directions are degrees, counter-clockwise, 0 to the right.
#include <algorithm>
#include <cmath>
#include <numbers>

struct Point {
    double x = 0, y = 0;
    bool operator==(const Point&) const = default;
    Point operator+(Point other) const { return {x + other.x, y + other.y}; }
    Point operator-(Point other) const { return {x - other.x, y - other.y}; }
};

// From left and top up to, but without, right and bottom: boxes that share an edge do not meet.
struct Box {
    double left = 0, top = 0, right = 0, bottom = 0;
    bool operator==(const Box&) const = default;

    double width() const { return right - left; }
    double height() const { return bottom - top; }
    Point middle() const { return {(left + right) / 2, (top + bottom) / 2}; }
    bool empty() const { return right <= left || bottom <= top; }
    bool meets(const Box& other) const {
        return left < other.right && other.left < right && top < other.bottom && other.top < bottom;
    }
    bool contains(Point p) const { return p.x >= left && p.x < right && p.y >= top && p.y < bottom; }
    Box moved(double dx, double dy) const { return {left + dx, top + dy, right + dx, bottom + dy}; }
    Box grown(double by) const { return {left - by, top - by, right + by, bottom + by}; }
};

inline double radians(double degrees) { return degrees * std::numbers::pi / 180; }

// The point at that distance and direction from (0, 0). Right angles are exact.
inline Point polar(double length, double direction) {
    double quarter = std::fmod(direction, 360) / 90;
    if (quarter == std::floor(quarter)) {
        constexpr Point right_angles[] = {{1, 0}, {0, -1}, {-1, 0}, {0, 1}};
        Point p = right_angles[(static_cast<int>(quarter) + 4) % 4];
        return {length * p.x, length * p.y};
    }
    return {length * std::cos(radians(direction)), -length * std::sin(radians(direction))};
}

// Clockwise around (0, 0).
inline Point turned(Point at, double degrees) {
    const double angle = radians(degrees);
    return {at.x * std::cos(angle) - at.y * std::sin(angle), at.x * std::sin(angle) + at.y * std::cos(angle)};
}

inline double distance(Point a, Point b) { return std::hypot(b.x - a.x, b.y - a.y); }

// 0 up to 360.
inline double direction_to(Point from, Point to) {
    if (from == to) return 0;
    double degrees = std::atan2(from.y - to.y, to.x - from.x) * 180 / std::numbers::pi;
    return degrees < 0 ? degrees + 360 : degrees;
}

// The shorter way round from one direction to another: -180 to 180.
inline double turn_between(double from, double to) {
    double turn = std::fmod(to - from, 360);
    return turn > 180 ? turn - 360 : turn <= -180 ? turn + 360 : turn;
}

// How far two boxes stand apart; 0 when they meet.
inline double gap(const Box& a, const Box& b) {
    return std::hypot(std::max({0.0, a.left - b.right, b.left - a.right}),
                      std::max({0.0, a.top - b.bottom, b.top - a.bottom}));
}

template <class Number>
int sign(Number value) {
    return (value > 0) - (value < 0);
}

// One step toward the target, never past it.
inline double approach(double value, double target, double step) {
    return value < target ? std::min(value + step, target) : std::max(value - step, target);
}

// A share of the way to the target; the last bit at once.
inline double smooth_approach(double value, double target, double share) {
    return std::abs(target - value) < 0.0005 ? target : value + (target - value) * share;
}

// The nearest whole number; halves go up, on both sides of 0.
inline int whole(double value) { return static_cast<int>(std::floor(value + 0.5)); }
