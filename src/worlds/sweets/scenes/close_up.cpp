/*
 * Draws one large face in seven stages, from a drooping, glum one to one that grins, spins its
 * eyes and melts. A CloseUp holds what differs, such as the droop, the eyes and the grin, and the
 * drawing functions read it without keeping any state. draw_close_up() lays the parts from back to
 * front, so the order of its calls decides what covers what. All coordinates are taken from the
 * middle of the face, and the sprite at the end moves and scales them into its frame.
 */
#include "worlds/sweets/scenes/close_up.h"

#include "cast/bust.h"
#include "worlds/sweets/scenes/confections.h"

using namespace confections;

namespace {

constexpr Ramp tofu = fair(Lilac);

void scarf(Figure& f, const CloseUp& face) {
    if (face.grin > 0.5)
        f.strand({{28, 38}, {46, 44}, {58, 36}, {70, 42}}, {4, 6}, Gold).fold({{42, 43}, {57, 37}, {68, 42}}, 1);
    else
        f.strand({{26, 38}, {31, 48}, {29, 60}}, {4, 6}, Gold);
    // The band and then the knot go over the tail, hiding where it is fastened.
    f.strand({{-27, 34}, {-12, 40}, {10, 40}, {27, 34}}, 6.5, Gold).fold({{-22, 39}, {0, 43}, {20, 39}}, 1.5);
    f.part([&] { f.ball({28, 38}, 6, Gold); }, {.shadow = 1});
}

void ear(Figure& f, double side, double droop) {
    // side is -1 or 1 and mirrors both the shape and the tilt, so one droop lowers the two ears
    // alike; a negative one raises them.
    f.group({.at = {side * 27, -22}, .tilt = -side * droop}, [&] {
        f.part([&] {
            f.form({{-side * 15, 0}, {-side * 5, -18}, {side * 9, -32, cusp}, {side * 13, -14}, {side * 11, 6}}, tofu);
            f.shade({{-side * 5, -6, cusp}, {side * 7, -23, cusp}, {side * 8, -4, cusp}});
        });
    });
}

void eye(Figure& f, double side, CloseUp::Eyes kind) {
    const Point at{side * 18, -7};
    switch (kind) {
        case CloseUp::glum:
            f.eye(at, {10, 9}, {.skin = Lilac, .look = {0, 0.4}, .pupil = 0.45, .lid = 0.55, .slant = side * 12});
            f.line({at + Point{-7, 11}, at + Point{0, 14}, at + Point{7, 11}}, Lilac[2], 2);
            break;
        case CloseUp::startled:
            f.eye(at, {10, 11}, {.skin = Lilac, .look = {0, 0}, .pupil = 0.25, .lid = 0, .brow = Lilac[4]});
            break;
        case CloseUp::shining:
            f.ball(at, {13, 14}, Ink).ball(at, {12, 13}, White).ball(at, {9.5, 10.5}, Ink);
            f.ball(at + Point{0, 6}, {6, 3}, Pink[3]).ball(at + Point{-3, -4}, 3.5, White);
            f.ball(at + Point{4, 3}, 1.6, White);
            break;
        case CloseUp::spinning: {
            // Unequal on purpose of the formula: 11.5 on the left and 15.5 on the right. The
            // braces of this case are needed because size is initialised inside the switch.
            const double size = 13.5 + 2 * side;
            f.ball(at, size + 1, Ink).ball(at, size, White);
            spiral(f, at, size - 2, 90 * side, side < 0 ? Mint[3] : Pink[3]);
            break;
        }
        case CloseUp::asleep: f.line({at + Point{-10, 1}, at + Point{0, 7}, at + Point{10, 1}}, Ink, 3.5); break;
    }
}

void mouth(Figure& f, const CloseUp& face) {
    // Without any grin the mouth is a small downward curve, and the return means that a tongue is
    // not drawn either.
    if (face.grin == 0) {
        f.line({{-8, 23}, {0, 19}, {8, 23}}, Lilac[4], 2);
        return;
    }
    // Width and depth grow with the grin: 0.3 gives a half width of 12 and a lower edge at 22.3, 1
    // gives 26 and 30. The teeth need more than 0.5.
    const double half = 6 + 20 * face.grin, low = 19 + 11 * face.grin;
    f.part(
        [&] {
            f.form(
                {{-half, 11, cusp}, {0, 14}, {half, 11, cusp}, {half * 0.6, low - 3}, {0, low}, {-half * 0.6, low - 3}},
                Blood[4]);
            f.patch(oval({2, low}, {half * 0.5, 6}), Blood[2]);
            if (face.grin > 0.5) f.patch({{-half, 8, cusp}, {half, 8, cusp}, {half, 14}, {0, 18}, {-half, 14}}, White);
        },
        {.shadow = 0});
    if (!face.tongue) return;
    f.form({{-3, 24}, {7, 22}, {16, 24}, {19, 38}, {15, 49}, {7, 50}, {1, 40}}, Pink, {.puff = 0.6});
    f.fold({{7, 25}, {10, 34}, {10, 43}}, 1.5);
}

}

void draw_close_up(Figure& f, const CloseUp& face) {
    scarf(f, face);
    for (double side : {-1, 1}) ear(f, side, face.droop + (face.melts && side > 0 ? 45 : 0));
    // Before the head, whose top edge then covers the foot of the stem.
    if (face.melts) toadstool(f, {.foot = {-3, -28}, .top = {1, -47}, .reach = 17, .tilt = -12, .cap = Gold});
    f.part([&] {
        f.form({{-35, -28}, {0, -33}, {35, -28}, {42, 0}, {38, 28}, {0, 35}, {-38, 28}, {-42, 0}}, tofu, {.puff = 0.5});
        f.line({{-30, -24}, {-20, -28}, {-8, -29}}, White);
    });
    if (face.melts)
        for (Point drip : {Point{-35, 52}, {-22, 42}, {34, 60}})
            f.strand({{drip.x * 0.96, 24}, {drip.x, 34}, drip}, {3, 4.2}, tofu,
                     {.shadow = 1, .root = {drip.x, 22}, .joint = 10});
    for (double side : {-1, 1}) {
        if (face.eyes != CloseUp::glum) f.ball({side * 32, 12}, {6, 3.5}, Pink[2]);
        eye(f, side, face.eyes);
    }
    mouth(f, face);
}

// The index is the frame of sprRandoVunt, so its frame count must match the seven entries. Fields
// left out keep their defaults, and those named must follow the order of their declaration.
static constexpr CloseUp stages[] = {
    {.droop = 70},
    {.eyes = CloseUp::startled, .droop = 30},
    {.eyes = CloseUp::shining, .grin = 0.3},
    {.eyes = CloseUp::shining, .droop = -6, .grin = 1},
    {.eyes = CloseUp::spinning, .grin = 1},
    {.eyes = CloseUp::spinning, .grin = 1, .tongue = true},
    {.eyes = CloseUp::spinning, .grin = 1, .tongue = true, .melts = true},
};
SPRITE(sprRandoVunt, {.width = 180, .height = 164, .origin = {84, 80}, .frames = 7}, [](Figure& f, int frame) {
    f.group({.at = {84, 80}, .scale = 1.2}, [&] { draw_close_up(f, stages[frame]); });
});
