/*
 * Tests sight by sampling points along a line, and compares places with the room's size to hold
 * things at its edge, carry them across or tell that they are gone.
 */
#include "physics/senses.h"

#include "runtime/room.h"

class objSolid;

bool line_of_sight(Point from, Point to, double step) {
    double way = direction_to(from, to), length = distance(from, to);
    // With a length of 10 and a step of 4 it looks at 4 and 8, so neither end can block the view.
    for (double gone = step; gone < length; gone += step) {
        Point at = from + polar(gone, way);
        if (first_in<objSolid>(Point{double(whole(at.x)), double(whole(at.y))})) return false;
    }
    return true;
}

bool sees(const Instance& it, const Instance& other, double sight_distance) {
    const Point there = other.box().middle();
    return distance(it.place(), there) < sight_distance && line_of_sight(it.place(), there, 4);
}

void stay_in_room(Instance& it) {
    it.x = std::clamp(it.x, 0.0, room.width);
    it.y = std::clamp(it.y, 0.0, room.height);
}

static bool wrap(double& place, double size, double margin) {
    // In a room 320 wide with a margin of 8, -9 becomes 328, which is not past the far limit and
    // so stays there.
    if (place < -margin)
        place = size + margin;
    else if (place > size + margin)
        place = -margin;
    else
        return false;
    return true;
}

bool wrap(Instance& it, double margin) {
    // Both axes are done before the "or", which would skip the second.
    bool across = wrap(it.x, room.width, margin);
    bool down = wrap(it.y, room.height, margin);
    return across || down;
}

bool has_flown_off(const Instance& it, double margin) {
    const Box box = it.box();
    return (box.right <= -margin && it.speed_x <= 0) || (box.left >= room.width + margin && it.speed_x >= 0) ||
           (box.bottom <= -margin && it.speed_y <= 0) || (box.top >= room.height + margin && it.speed_y >= 0);
}
