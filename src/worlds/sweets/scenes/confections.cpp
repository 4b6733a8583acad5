/*
 * Paints the scenery, props and lights that the sweet scenes are put together from. Backgrounds go
 * straight onto a Picture or through a layer of their own, so that the figures of one layer cannot
 * affect those of another. Props draw into a Figure that the caller supplies, and lights onto a
 * Canvas. Nothing is kept between calls: movement comes from the breath, turn or time that is
 * passed in.
 */
#include "worlds/sweets/scenes/confections.h"

namespace confections {

// Fills the rows from top up to, but not including, bottom, so the share of the way down runs from
// 0 to just under 1. With top equal to bottom the loop does not run and the division is not
// reached.
void wash(Picture& picture, int top, int bottom, brush::Shades shades) {
    for (int y = top; y < bottom; y++)
        for (int x = 0; x < picture.width; x++)  // the dither repeats after four pixels
            picture.at(x, y) =
                x < 4 ? brush::shade(shades, (y - top) / double(bottom - top), x, y) : picture.at(x - 4, y);
}

void lay_on(Picture& picture, const std::function<void(Figure&)>& draw, Colour outline) {
    Picture layer(picture.width, picture.height);
    {
        // The figure ends with this block, before the layer that it draws on is read and copied
        // over the picture.
        Figure f(layer);
        draw(f);
        f.outline(outline);
    }
    Canvas(picture).picture(layer, 0, 0);
}

Figure::Curve oval(Point middle, Radius radius) {
    Figure::Curve curve;
    for (int degrees = 0; degrees < 360; degrees += 45)
        curve.push_back(middle + Point{polar(radius.first, degrees).x, polar(radius.second, degrees).y});
    return curve;
}

// Painted from back to front: gills, stalk, cap. Gills and cap use the same place, at the top of
// the stalk, so they tilt together while the foot stays where it is. The reach must be above zero,
// because the spacing of the gills divides by it.
void toadstool(Figure& f, const Toadstool& it) {
    const double r = it.reach, half = r * it.stout;
    const Figure::Place head{.at = it.top, .tilt = it.tilt};
    f.group(head, [&] {
        f.ball({0, 0}, {r * 0.96, r * 0.24}, mix(it.stalk[4], it.cap[4], 0.4));
        // Small caps get fewer gills. A reach of 42 gives one every 10 degrees, 36 in all; from 60
        // upwards the spacing stays at 7 degrees.
        for (double way = 0; way < 360; way += std::max(7.0, 420 / r))
            f.stroke({{0, 0}, {polar(r * 0.92, way).x, polar(r * 0.22, way).y}}, it.stalk[3]);
    });
    // The stalk bends because this point is halfway up but only a quarter of the way across: from
    // foot x 268 to top x 228 it lies at 258.
    const Point waist{std::lerp(it.foot.x, it.top.x, 0.25), (it.foot.y + it.top.y) / 2};
    f.form({{it.top.x - half * 0.8, it.top.y - r * 0.1, cusp},
            {it.top.x + half * 0.8, it.top.y - r * 0.1, cusp},
            {waist.x + half, waist.y},
            {it.foot.x + half * 1.4, it.foot.y - half * 0.6},
            {it.foot.x, it.foot.y + half * 0.2},
            {it.foot.x - half * 1.4, it.foot.y - half * 0.6},
            {waist.x - half, waist.y}},
           it.stalk, {.shadow = 0});
    f.group(head, [&] {
        f.part(
            [&] {
                f.form({{-r, 0},
                        {-r * 0.84, -r * 0.36},
                        {-r * 0.45, -r * 0.64},
                        {0, -r * 0.72},
                        {r * 0.45, -r * 0.64},
                        {r * 0.84, -r * 0.36},
                        {r, 0},
                        {r * 0.55, -r * 0.04},
                        {0, -r * 0.07},
                        {-r * 0.55, -r * 0.04}},
                       it.cap);
                const double spots[][3] = {{-0.66, -0.28, 0.13}, {-0.26, -0.5, 0.17}, {0.06, -0.24, 0.11},
                                           {0.36, -0.52, 0.13},  {0.68, -0.22, 0.14}, {-0.34, -0.19, 0.06}};
                for (auto [x, y, size] : spots) f.patch(oval({x * r, y * r}, {size * r, size * r * 0.7}), it.spots);
            },
            {.shadow = whole(r / 14)});
    });
}

void cherry(Figure& f, Point middle, double radius) {
    f.line({middle, middle + Point{radius * 0.3, -radius * 1.7}, middle + Point{radius, -radius * 2.3}}, Leaf[3]);
    f.ball(middle, radius, Blood).dot(middle - Point{radius * 0.5, radius * 0.5}, White);
}

void wrapped_sweet(Figure& f, const Figure::Place& place, const Ramp& ramp) {
    f.group(place, [&] {
        for (double side : {-1, 1})
            f.flat({{side * 2, 0}, {side * 8, -3.5}, {side * 7, 0}, {side * 8, 3.5}}, ramp[side < 0 ? 1 : 2]);
        f.ball({0, 0}, {4.5, 3.6}, ramp).stroke({{-2, 2}, {0, -3}}, White).stroke({{1, 2}, {2.5, -2}}, White);
    });
}

// The distance from the middle grows evenly with the angle, and the line is a quarter as thick as
// the gap between two coils, but at least 0.6. A radius of 4.5 in 1.7 rounds gives about 0.66.
// Zero rounds would divide by zero.
void spiral(Figure& f, Point middle, double radius, double turn, Colour colour, double rounds) {
    std::vector<Point> coil;
    for (double way = 0; way <= rounds * 360; way += 15)
        coil.push_back(middle + polar(radius * way / (rounds * 360), way + turn));
    f.limb(coil, std::max(0.6, radius / rounds / 4), colour);
}

void sleeping_mushroom(Figure& f, const Ramp& cap, double breath) {
    f.block({0, -4}, {5 + 0.4 * breath, 4.2}, {Stalk[1], Stalk[1], Stalk[2], Stalk[3]}, 3);
    f.group({.at = {0, -7.5 - 0.6 * breath}, .tilt = 6 + 4 * breath}, [&] {
        f.ball({0, 0}, {8, 7}, cap, 0.05)
            .dot({-5, -4}, Cream, 3, 2)
            .dot({0, -6}, Cream, 2, 2)
            .dot({4, -3}, Cream, 2, 2);
    });
    f.dot({-4, -4}, Ink, 2, 1).dot({1, -4}, Ink, 2, 1).dot({-1, -2}, Blood[4], 1 + (breath > 0), 1);
}

// The middle is rounded first so that both arms cross on the same pixel. A reach of 2 makes arms
// of five pixels; from 3 on there is a solid core as well.
void star(Canvas& canvas, Point middle, int reach, Colour colour) {
    const double x = whole(middle.x), y = whole(middle.y);
    canvas.box({x - reach, y, x + reach + 1, y + 1}, colour);
    canvas.box({x, y - reach, x + 1, y + reach + 1}, colour);
    if (reach > 2) canvas.box({x - 1, y - 1, x + 2, y + 2}, colour);
}

void rings_of_joy(Canvas& canvas, Point middle, double reach, int time) {
    constexpr int band = 7, scallops = 12;
    const int run = time / 2;
    auto ring = [&](double radius, Colour colour) {
        canvas.circle(middle, radius * 0.9, colour);
        for (int i = 0; i < scallops; i++)
            canvas.circle(middle + polar(radius * 0.78, i * 360 / scallops + time), radius * 0.24, colour);
    };
    if (reach < 2) return;
    ring(reach + 2, White);
    // The largest ring comes first, and each smaller one leaves a band of it in sight. Colours
    // travel with their rings: at run 6 ring i is 7i + 6 wide, and at run 7 ring i + 1 is 7i + 7
    // wide with the same colour. Adding 600, a multiple of six, keeps the index from going
    // negative.
    for (int i = whole(reach) / band + 1; i >= 0; i--)
        ring(std::min<double>(reach, i * band + run % band), rainbow[(600 + i - run / band % 6) % 6]);
}

}
