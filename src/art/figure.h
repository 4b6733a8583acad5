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
//
// Above 32 px balls and limbs look like sausages. There, draw contours: a curve runs smoothly through its points, and
// has a corner at each `cusp`. Every form swells like a cushion, and lays a line and a shadow on what is behind it.
//
//   f.form({{24, 30}, {40, 30}, {47, 48}, {52, 70, cusp}, {32, 73}, {12, 70, cusp}, {17, 48}}, Blood)  // a gown
//       .fold({{27, 44}, {24, 58}, {23, 70}})
//       .strand({{39, 35}, {48, 44}, {56, 38}}, {4, 3}, Blood, {.root = {39, 35}})  // an arm, grown on at the shoulder
//       .hand({.at = {57, 37}, .tilt = 50}, Bone, Figure::pointing);
//   f.part([&] {                                                                    // paint stays on its own part
//       f.form({{32, 6}, {44, 14}, {43, 27}, {34, 35, cusp}, {22, 27}, {21, 13}}, Bone)
//           .patch({{18, 4}, {46, 4}, {46, 15}, {34, 11}, {18, 17}}, Wood)          // hair, in the light of the head
//           .eye({29, 21}, {3.5, 2.5}, {.skin = Bone, .lid = 0.4, .slant = 15, .brow = Ink})
//           .eye({39, 21}, {3, 2.5}, {.skin = Bone, .lid = 0.4, .slant = -15, .brow = Ink})
//           .line({{30, 29}, {34, 30}, {38, 28}}, Ink);
//   });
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

constexpr bool cusp = true;

// A point that a curve runs through.
struct CurvePoint {
    Point at;
    bool is_cusp = false;
    constexpr CurvePoint(double x, double y, bool is_cusp = false) : at{x, y}, is_cusp(is_cusp) {}
    constexpr CurvePoint(Point at, bool is_cusp = false) : at(at), is_cusp(is_cusp) {}
};

// How a part stands out from what is behind it. Shadow and joint are in pixels of the frame, in any group.
struct PartRelief {
    double puff = 1;         // of a form: 1 is round as a ball, 0.5 a cushion, 0.2 a slab with a bevel
    int shadow = 2;          // how far it falls, down and to the right
    bool lined = true;       // a dark line where it lies over something
    Point root{-1e9, -1e9};  // where it grows out of what is behind it: neither line nor shadow there,
    double joint = 6;        // as far as this
};

struct LiddedEye {
    Ramp skin = Bone;  // of the lids
    Ramp iris = Ink;
    Point look{0.3, 0};    // -1 to 1, right and down
    double pupil = 0.6;    // the iris's share of the eye; 0.25 is fright
    double lid = 0.15;     // 0 stares, 0.5 is bored, 1 shut
    double lower_lid = 0;  // 0.3 smiles or squints
    double slant = 0;      // degrees that lid and brow fall to the right: toward the nose is anger, away from it grief
    Colour brow{};         // none unless given
    double brow_lift = 1.5;  // above the eye
};

class Figure {
public:
    using Curve = std::vector<CurvePoint>;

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

    // Large figures. Each of these is a part of its own; `part` makes one of whatever `draw` adds, balls and limbs too.
    Figure& form(const Curve& contour, const Ramp& ramp, const PartRelief& relief = {});
    Figure& strand(const Curve& spine, Radius radius, const Ramp& ramp, const PartRelief& relief = {});  // arm, horn
    Figure& part(const std::function<void()>& draw, const PartRelief& relief = {});
    // From the wrist to the right, thumb up, 11 long at scale 1. Below scale 0.8 the fingers run together.
    enum Gesture { open_hand, spread_hand, clawing, pointing, clenched };
    Figure& hand(const Place& wrist, const Ramp& ramp, Gesture gesture = open_hand);

    // Paint on what is there already (inside a `part`, on that alone).
    Figure& patch(const Curve& contour, const Ramp& ramp);  // another material under the same light: bib, stripe, mouth
    Figure& shade(const Curve& contour, int tones = 1);     // deeper; lighter below 0
    Figure& fold(const Curve& crease, double width = 2);    // a deep crease, pointed at both ends, and its lit ridge

    // Faces.
    Figure& line(const Curve& curve, Colour colour, double width = 1);  // clean at 1; a wider one tapers to its ends
    Figure& eye(Point middle, Radius radius, const LiddedEye& eye = {});

    // Lies round the whole by itself at the end. Called earlier, what follows gets none; Colour{} leaves it out.
    Figure& outline(Colour colour = Ink);

private:
    struct Normal {
        double x, y, z;  // z looks at us
    };
    Figure& bulge(Point middle, Radius radius, const Ramp& ramp, double square, double down_to);
    template <class Surface>
    void solid(const Box& around, const Ramp& ramp, bool dithered, Surface surface);
    Colour lit(const Ramp& ramp, Normal on_picture, int x, int y, double dither) const;
    void remember(const Ramp& ramp);
    Ramp ramp_of(Colour colour) const;
    Colour deeper(Colour colour, int tones) const;
    std::vector<Point> traced(const Curve& curve, bool closed) const;  // on the picture
    Point onto_picture(Point p) const;
    Point into_group(Point p) const;

    Picture& picture;
    Point right{1, 0}, down{0, 1}, corner{0, 0};  // where the group's axes and its (0, 0) lie on the picture
    std::vector<Ramp> ramps;                      // all that were used, to find the next tone of a pixel
    bool outlined = false;
};
