#pragma once
// A way that instances can follow at a speed of their own.
//
//   const Path heaven_up{"heaven_up", {{0, 0}, {20, -40}, {0, -120}}};
//   follow(heaven_up, 2);                       // from where it stands, stopping at the end
//   follow(heaven_up.in_room().then(Path::again), 4);
#include <string_view>
#include <vector>

#include "runtime/geometry.h"

class Path {
public:
    enum End { stop, again, go_on, back };  // at the end: stay; jump to the start; start anew from here; turn round

    Path(const char* name, std::vector<Point> points, bool closed = false);

    const char* name;
    std::vector<Point> points;
    double length = 0;
    End end = stop;
    bool room_coordinates = false;

    Path then(End what) const {
        Path path = *this;
        path.end = what;
        return path;
    }
    Path in_room() const {
        Path path = *this;
        path.room_coordinates = true;
        return path;
    }
    Point at(double distance) const;

private:
    std::vector<double> reached;  // the length up to each point
};
