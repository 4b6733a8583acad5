#pragma once
// The drawing kit for everything that lives, and for most things that it carries.
//
// A figure is built from solid shapes, far ones first, near ones last. The light (always from the upper left) gives
// them their tones, and when the figure is done an ink outline lies round the whole. So a new pose is a few numbers:
//
//   // A snail that creeps: the shell rocks, the head nods one frame later.
//   SPRITE(sprSnail, {.width = 20, .height = 14, .origin = {10, 5}, .frames = 4}, [](Figure& f, int frame) {
//       double creep = wave(frame, 4);                                     // -1 to 1 and back
//       f.limb({4, 11.5}, {16 + creep, 11.5}, 1.5, Leaf)                   // foot, 3 thick
//           .limb({15 + creep, 11}, {16.5 + creep, 4}, {1.5, 1.2}, Leaf)   // neck, thinner toward the head
//           .ball({8, 7}, {5, 5.5}, Wood)                                  // shell, 10 x 11
//           .dot({16 + creep, 3}, Ink);                                    // eye, one pixel
//       f.group({.at = {8, 7}, .tilt = 6 * creep}, [&] { f.ring({0, 0}, {3, 2.5}, Wood[3]); });
//   });
//
// Measures are in pixels of the frame, from its upper left corner; radii are half widths. The middle of pixel 6 is
// 6.5: a shape of odd width wants its middle there, one of even width on a whole number. Leave 1 px for the outline.
// Colours are ramps (Leaf), the same further back (far(Leaf)), one tone (Leaf[2]), or Colour{}, which cuts a hole.
#include <functional>
#include <numbers>
#include <vector>

#include "art/palette.h"
#include "runtime/geometry.h"

// One number, or two in braces: across and down, or at the two ends of a limb.
struct Radius {
    double first, second;
    constexpr Radius(double both) : first(both), second(both) {}
    constexpr Radius(double first, double second) : first(first), second(second) {}
};

// A swing over one round of `frames`: 0, up to 1, back through 0 to -1. `late` lets ears and scarves follow after.
inline double wave(double frame, double frames, double late = 0) {
    return std::sin((frame - late) / frames * 2 * std::numbers::pi);
}

class Figure {
public:
    explicit Figure(Picture& picture) : picture(picture) {}
    ~Figure();
    Figure(const Figure&) = delete;

    // Solid shapes, with light and shade.
    Figure& ball(Point middle, Radius radius, const Ramp& ramp, double down_to = 1);  // 0: a cap, its upper half
    Figure& block(Point middle, Radius radius, const Ramp& ramp, double square = 5);  // 2 is a ball, 3 tofu, 9 a crate
    Figure& limb(Point from, Point to, Radius radius, const Ramp& ramp);              // a stick with round ends
    Figure& limb(const std::vector<Point>& joints, Radius radius, const Ramp& ramp);  // the same, bent

    // Flat ones: blades, cloth, hats, lines, faces.
    Figure& flat(const std::vector<Point>& corners, Colour colour);
    Figure& stroke(const std::vector<Point>& points, Colour colour, int width = 1);              // from pixel to pixel
    Figure& ring(Point middle, Radius radius, Colour colour, double from = 0, double to = 360);  // degrees of an arc
    Figure& dot(Point pixel, Colour colour, int width = 1, int height = 1);

    // What `draw` adds is measured from the point `at`, and tilted (counter-clockwise), enlarged and mirrored round it.
    // So a head leans with its ears and face. Single pixels stay square, and the light stays where it is.
    struct Place {
        Point at{};
        double tilt = 0, scale = 1;
        bool mirrored = false;
    };
    Figure& group(const Place& place, const std::function<void()>& draw);

    // Lies round the whole by itself at the end. Called earlier, what follows gets none; Colour{} leaves it out.
    Figure& outline(Colour colour = Ink);

private:
    struct Normal {
        double x, y, z;  // z looks at us
    };
    Figure& bulge(Point middle, Radius radius, const Ramp& ramp, double square, double down_to);
    template <class Surface>
    void solid(const Box& around, const Ramp& ramp, bool dithered, Surface surface);
    Point onto_picture(Point p) const;
    Point into_group(Point p) const;

    Picture& picture;
    Point right{1, 0}, down{0, 1}, corner{0, 0};  // where the group's axes and its (0, 0) lie on the picture
    bool outlined = false;
};
