#pragma once
// What the sets of the mushroom scenes are made of.
#include "art/brush.h"
#include "art/figure.h"
#include "runtime/canvas.h"
#include "worlds/sweets/decor.h"

namespace confections {

constexpr Colour rainbow[] = {Pink[2], Ember[1], Gold[1], Mint[1], Sea[1], Lilac[1]};
constexpr Ramp Whipped = whipped_cream, Stalk{0xfff3dc, 0xf4d4b8, 0xd09c98, 0x94607c},
               Sponge{0xffe0a0, 0xf0c08a, 0xcc8e60, 0x9a6050};

constexpr Ramp hazy(const Ramp& ramp, Colour air, double share) {
    return {mix(ramp[1], air, share), mix(ramp[2], air, share), mix(ramp[3], air, share), mix(ramp[4], air, share)};
}

// ---- Painting a set

void wash(Picture& picture, int top, int bottom, brush::Shades shades);

// Figures that neither shade nor line what lies behind them. Without ink they are scenery.
void lay_on(Picture& picture, const std::function<void(Figure&)>& draw, Colour outline = {});

// ---- Things

Figure::Curve oval(Point middle, Radius radius);

struct Toadstool {
    Point foot, top;  // of its stalk
    double reach;     // half the width of its cap
    double tilt = 0;
    Ramp cap = Pink, stalk = Stalk;
    double stout = 0.2;  // half the width of its stalk, as a share of the reach
    Ramp spots = Stalk;
};
void toadstool(Figure& f, const Toadstool& it);  // seen from below, gills and all

void cherry(Figure& f, Point middle, double radius);
void wrapped_sweet(Figure& f, const Figure::Place& place, const Ramp& ramp);  // 16 long
void spiral(Figure& f, Point middle, double radius, double turn, Colour colour, double rounds = 2.5);

// The small ones, 16 high, from the middle of their foot.
void sleeping_mushroom(Figure& f, const Ramp& cap, double breath);

// ---- Lights

void star(Canvas& canvas, Point middle, int reach, Colour colour);

// Rainbow rings that run outward, scalloped like a tart, as far as `reach`.
void rings_of_joy(Canvas& canvas, Point middle, double reach, int time);

}
