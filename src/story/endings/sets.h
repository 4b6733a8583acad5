#pragma once
// What the last pictures are made of: a still painting, and a little life drawn over it in each frame.
//
//   SPRITE(sprDawn, ending::view, [](Picture& p, int) { ending::sky(p, {.shades = dawn, .horizon = 140}); });
//   KIND(Dawn, EndingSet, sprDawn, { life = [](Canvas& canvas, int age) { ending::drift(canvas, age, snow); }; });
#include "art/brush.h"
#include "art/figure.h"
#include "runtime/canvas.h"
#include "runtime/instance.h"

// Stands at (176, 112). Below full opacity it dims to ink, with all that lives in it.
class EndingSet : public Instance {
public:
    void (*life)(Canvas& canvas, int age) = nullptr;
    int age = 0;    // frames
    int dusk = -1;  // the age at which it begins to go dark, if it does

    void created() override { animation_speed = 0; }
    void end_step() override;
    void draw(Canvas& canvas) override;
};

namespace ending {

constexpr Sprite::Shape view{.width = 352, .height = 224, .origin = {176, 112}};

// ---- Still

struct Sky {
    brush::Shades shades;  // from the top down
    int horizon;
    double clouds = 0;  // how much lighter and darker their streaks are
    Point light{};
    double glow = 0;  // round that light
};
void sky(Picture& picture, const Sky& sky);
void sea(Picture& picture, brush::Shades shades, int horizon);  // from far to near
void space(Picture& picture);                                   // where no horizon is

// Filled down from a line that runs softly through these heights, evenly spread from edge to edge.
struct Slope {
    std::vector<double> heights;
    brush::Shades shades;  // from the crest down
    double deep = 40;      // pixels to the last shade
    double tufts = 0;      // how high grass stands on it
};
void slope(Picture& picture, const Slope& slope);

// A close view, as films have them: 112 x 64, framed. What `draw` adds has its outline.
constexpr Sprite::Shape close_view(int frames) { return {112, 64, {56, 32}, frames}; }
void close_view(Picture& picture, brush::Shades behind, const std::function<void(Figure&)>& draw);

// A figure with an outline of its own, drawn in the picture's measures, and only within that box.
void lay(Picture& picture, const Box& within, const std::function<void(Figure&)>& draw, Colour tint = white);
void recolour(Picture& picture, brush::Shades from_dark_to_light);
void glow(Canvas& canvas, Point middle, double radius, Colour colour);

// ---- Alive. The wind always blows to the right.

struct Drift {
    Colour bright, dim;
    Point speed;  // of the nearest specks
    int count = 36;
};
void drift(Canvas& canvas, int age, const Drift& drift);
void grass(Canvas& canvas, int age, brush::Shades from_far_to_near, double height);  // along the lower edge
void glints(Canvas& canvas, int age, const Box& on_the_water, Colour colour, int count);
void scarf(Canvas& canvas, int age, Point knot);  // its two loose ends

}
