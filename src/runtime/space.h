#pragma once
// Rooms with depth: textured triangles before a camera, nearer ones hiding those behind.
//
//   space.begin(canvas, night);                                     // once a frame, in draw_begin()
//   space.look({.from = {0, 100, 0}, .to = {80, 0, 80}});
//   space.draw(canvas, floor, sprStone.frame(0));                   // in draw()
//
// x runs to the right of a room's plan, z down it, and y is height.
#include <vector>

#include "runtime/canvas.h"

struct Place3 {
    double x = 0, y = 0, z = 0;
};

struct Corner {
    Place3 at;
    Point on_texture;  // 1 is its whole width or height; beyond that it repeats
};
using Mesh = std::vector<Corner>;  // three make a triangle

// Two triangles, from corner to corner round the edge.
void add_quad(Mesh& mesh, const Corner (&corners)[4]);

class Space {
public:
    struct Eye {
        Place3 from, to, up{0, 1, 0};
        double field = 60;  // degrees, from top to bottom
        double near = 1, far = 1000;
    };
    struct Air {
        Colour colour = black;
        double sight = 1e9;  // what is farther away has its colour
    };

    void begin(Canvas& canvas, const Air& air);
    void look(const Eye& eye);
    enum Sides { both, outside };  // outside: of a triangle whose corners then go round counter-clockwise
    void draw(Canvas& canvas, const Mesh& mesh, const Picture& texture, Sides seen_from = both, Place3 moved_by = {});

private:
    struct Seen {  // from the eye: to the right, up and away
        double x, y, away;
        Point on_texture;
    };
    struct Pixel {  // what runs evenly over the screen
        double x, y, nearness, u, v;
    };
    void draw_triangle(Canvas& canvas, const Pixel (&corners)[3], const Picture& texture, double light);

    Air air;
    Eye eye;
    Place3 right, up, forward;
    std::vector<float> nearest;  // 1 / distance of what each pixel shows
};
inline Space space;
