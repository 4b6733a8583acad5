#pragma once
// What the prison's scene rooms are painted with: a room in daylight colours first, and then the night falls on it.
#include <functional>
#include <vector>

#include "art/brush.h"
#include "art/figure.h"
#include "runtime/room.h"

namespace sets {

constexpr double depth = 500, front_depth = -60;

// A room seen from its open side. The numbers are those of the back wall.
struct Shell {
    int left, right, ceiling, floor;
    int dado;  // the paint reaches up to here
    Colour stone, paint, tiles;

    double horizon() const { return floor - 70; }
    double nearness(int y) const { return (y - horizon()) / (floor - horizon()); }  // of the floor; 1 at the wall
};
Picture empty_room(const Shell& shell);

// A thing with an outline of its own, in the picture's measures; it must fit into `area`.
void prop(Picture& picture, const Box& area, const std::function<void(Figure&)>& draw);
void furnish(Picture& picture, const Sprite& decor, int variant, Point place);
void sign(Picture& picture, const char* text, Point middle, Colour plate, Colour letters);

struct Lamp {
    Colour colour;
    double power;
    std::function<double(int x, int y)> reach;  // 0 to 1
};
void light(Picture& picture, Colour gloom, const std::vector<Lamp>& lamps);
double pool(int x, int y, Point middle, Radius radius);                    // 1 in the middle, 0 from the rim on
double cone(int x, int y, Point bulb, double spread, const Shell& shell);  // with its pool on the floor

// Unseen walls: the floor, and both ends.
void box_in(RoomPlan& room, double floor, double left, double right);

}
