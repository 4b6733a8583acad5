#pragma once
// Built-in motion. Speed with direction, and horizontal with vertical speed, are two views of one vector:
// whichever field is set, the others follow. A direction outlasts speed 0; a negative speed runs backwards.
#include "runtime/geometry.h"

class Velocity {
public:
    double x = 0, y = 0;

    void set(double new_x, double new_y) {
        if (new_x == 0 && new_y == 0) refresh();  // the direction outlasts the speed
        x = new_x;
        y = new_y;
        stale = true;
    }
    void set_polar(double new_length, double new_angle) {
        Point p = polar(new_length, new_angle);
        x = p.x;
        y = p.y;
        known_length = new_length;
        known_angle = new_angle;
        stale = false;
    }
    double length() const {
        refresh();
        return known_length;
    }
    double angle() const {
        refresh();
        return known_angle;
    }

private:
    // Thousands of drops fall without anybody asking for their direction: it is worked out when asked for.
    void refresh() const {
        if (!stale) return;
        stale = false;
        known_length = std::hypot(x, y);
        if (known_length > 0) known_angle = direction_to({}, {x, y});
    }
    mutable double known_length = 0, known_angle = 0;
    mutable bool stale = false;
};

enum class View_of { x, y, length, angle };

// One number of the vector, used like a plain double. All four lie over the same Velocity.
template <View_of what>
class VelocityPart {
public:
    operator double() const {
        if constexpr (what == View_of::x) return all.x;
        if constexpr (what == View_of::y) return all.y;
        if constexpr (what == View_of::length) return all.length();
        return all.angle();
    }
    double operator=(double value) {
        if constexpr (what == View_of::x) all.set(value, all.y);
        if constexpr (what == View_of::y) all.set(all.x, value);
        if constexpr (what == View_of::length) all.set_polar(value, all.angle());
        if constexpr (what == View_of::angle) all.set_polar(all.length(), value);
        return value;
    }
    double operator=(const VelocityPart& other) { return *this = static_cast<double>(other); }
    double operator+=(double by) { return *this = *this + by; }
    double operator-=(double by) { return *this = *this - by; }
    double operator*=(double by) { return *this = *this * by; }
    double operator/=(double by) { return *this = *this / by; }

private:
    Velocity all;
};
