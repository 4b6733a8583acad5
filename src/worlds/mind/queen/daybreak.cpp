// It has never been day in his head. On the far shore stood six worlds of paper; with light on them they are places.
#include "art/brush.h"
#include "art/figure.h"
#include "art/sky.h"
#include "runtime/canvas.h"
#include "runtime/instance.h"
#include "worlds/mind/queen/sets.h"

class headretreat;

constexpr int shore = 138, beach = 190;
constexpr double sun_across = 176, sun_radius = 15, full_day = 320;  // frames

namespace {

using brush::lumps;

// 0 in the sun, 1 where it is still night.
double away_from_sun(double x, double y) { return std::hypot((x - sun_across) / 230, (y - shore + 8) / 150); }

// Each pixel takes its colour from how far it lies from the sun; streaks of cloud pull that
// distance down and so look lit.
void air(Picture& p) {
    constexpr Colour morning[] = {0xfff6d0, 0xffdc9c, 0xffb488, 0xf08898, 0xb868a4, 0x7454a0, 0x443c80, 0x2a2a5e};
    for (int y = 0; y < shore; y++)
        for (int x = 0; x < p.width; x++) {
            // The square of low makes row grow faster towards the horizon, from about 0.08 a pixel
            // at the top to 0.19 at the shore, so the streaks get thinner with distance.
            const double low = y / double(shore), row = y / 13.0 + low * low * 8 + 0.5 * lumps(x / 15.0, y / 6.0, 3);
            const double streak = std::clamp((lumps(x / 70.0, row, 1) - 0.56) * 7, 0.0, 1.0);
            p.at(x, y) = brush::shade(morning, away_from_sun(x, y) - 0.13 * streak, x, y);
        }
}

// far_shore must be finished before this is called, as its pixels are read for the reflection.
void water(Picture& p, const Picture& far_shore) {
    constexpr Colour swell[] = {0xfff0c0, 0xffc898, 0xf094a0, 0xa878b4, 0x5c78b8, 0x3a5ca0, 0x2c4488};
    for (int y = shore; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            // near is 0 at the shore and 1 at beach, 52 rows on. aside is 1 at the edge of the
            // sun's path, which widens from 26 pixels on either side to 86.
            const double near = (y - shore) / 52.0, aside = std::abs(x - sun_across) / (26 + 60 * near);
            const double wave = lumps(x / (7 + 22 * near), y / (0.9 + near), 5);
            const double dark = std::min(0.92, 0.18 + 0.5 * std::min(aside, 1.3) + 0.2 * near);
            p.at(x, y) = brush::shade(swell, dark + (wave > 0.7 ? -0.2 : wave < 0.25 ? 0.14 : 0), x, y);
            // Stepping 2.2 rows up for each row down squeezes the reflection to less than half its
            // height: row 148 shows row 115. From row 201 on the result is negative, so get has to
            // accept places outside the picture.
            const Colour mirrored = far_shore.get(x + whole(3 * wave - 1.5), whole(shore - 1 - 2.2 * (y - shore)));
            if (mirrored.opacity() > 0 && wave > 0.35) p.at(x, y) = mix(p.at(x, y), mirrored, 0.45);
        }
}

// Each where its cut-out stood, and lit from behind.
void picnic(Figure& f) {
    constexpr Ramp grass{0xa8cc78, 0x6a9c78, 0x4c7480, 0x40587c}, wall{0xfff0d8, 0xd8a8a8, 0xa07898, 0x705c88};
    f.form({{4, 0, cusp}, {10, -12}, {24, -19}, {40, -12}, {54, 0, cusp}}, grass, {.puff = 0.5});
    f.form({{25, -15, cusp}, {27, -30}, {32, -30}, {34, -15, cusp}}, wall);
    for (int sail = 0; sail < 4; sail++)
        f.limb({29.5, -30}, Point{29.5, -30} + polar(11, 24 + 90 * sail), 0.9, wall[1]);
    for (double x : {11.0, 43.0}) f.limb({x, -7}, {x, -13}, 0.8, wall[4]).ball({x, -16}, {4.5, 5}, grass);
}
// The cut-outs are drawn with y = 0 on the shore and negative upwards. The sun at 176 is to the
// right of these, so the right face of each dune is the bright one.
void dunes(Figure& f) {
    f.flat({{64, 0}, {88, -33}, {94, 0}}, 0xb87888).flat({{88, -33}, {94, 0}, {114, 0}}, 0xffcc90);
    f.flat({{106, 0}, {116, -13}, {119, 0}}, 0xa87090).flat({{116, -13}, {119, 0}, {126, 0}}, 0xf8b488);
}
void frost(Figure& f) {
    constexpr double peaks[][3] = {{133, 24, 13}, {160, 25, 14}, {146, 40, 17}};
    for (const auto& [x, high, wide] : peaks) {
        f.flat({{x - wide, 0}, {x, -high}, {x + 4, 0}}, 0x7c84b8)
            .flat({{x, -high}, {x + 4, 0}, {x + wide, 0}}, 0xc8a8c8);
        // The snow ends exactly on the slopes: 0.45 of the half width out from the peak, the side
        // has come down to 0.55 of the height.
        f.flat({{x - wide * 0.45, -high * 0.55}, {x, -high}, {x + 1, -high * 0.6}}, 0xd0d4f0)
            .flat({{x, -high}, {x + 1, -high * 0.6}, {x + wide * 0.45, -high * 0.55}}, 0xfff4e4);
    }
}
void sunken(Figure& f) {
    // These stand to the right of the sun, so the tower has its lit edge on the left.
    constexpr Colour stone = 0x58789c, lit = 0xf0b898, lamp = 0xfff0b0;
    f.dot({196, -16}, stone, 26, 16)
        .dot({196, -17}, lit, 26, 1)
        .ball({209, -17}, {10, 9}, {lit, 0x88a0a8, stone, stone}, 0);
    f.dot({222, -34}, stone, 9, 34).dot({222, -34}, lit, 1, 34).flat({{220, -34}, {226.5, -46}, {233, -34}}, 0x6c5c8c);
    f.ball({226.5, -28}, 3, lamp).dot({226, -30}, Ink, 1, 3).dot({226, -28}, Ink, 2, 1);
    for (double x : {200, 207, 214}) f.dot({x, -9}, lamp, 3, 5);
}
void sweets(Figure& f) {
    constexpr Ramp icing{0xffe8e8, 0xffb0c8, 0xd880b0, 0x9c6098}, sponge{0xffd098, 0xd89080, 0xa06880, 0x785478};
    f.form({{248, 0, cusp}, {244, -12, cusp}, {278, -12, cusp}, {274, 0, cusp}}, sponge);
    f.ball({261, -14}, {18, 7}, icing).ball({261, -21}, {12, 6}, icing).ball({262, -27}, {7, 5}, icing);
    f.ball({263, -33}, 3, Blood).limb({284, 0}, {284, -20}, 0.8, icing).ball({284, -24}, 7, icing);
    f.ring({284, -24}, 4.5, Pink[3], 20, 300).ring({284.5, -24}, 2, Pink[3], 200, 480);
}
void clouds(Figure& f) {
    constexpr Ramp vapour{0xfff4e0, 0xf8d0cc, 0xc8a4cc, 0x8c80b8};
    // The tuples hold whole numbers; adding 0.0 makes doubles of them, since braces refuse to turn
    // an int variable into a double.
    for (auto [x, y, size] : {std::tuple{308, -12, 9}, {324, -16, 12}, {342, -12, 9}, {316, -9, 9}, {333, -9, 10}})
        f.ball({x + 0.0, y + 0.0}, {size + 0.0, size * 0.75}, vapour);
    for (double x : {317, 322, 327, 332}) f.dot({x, -37}, vapour[1], 2, 12);
    f.dot({315, -39}, Gold[1], 21, 2)
        .flat({{315, -39}, {325.5, -46}, {336, -39}}, Gold[1])
        .dot({315, -26}, vapour[2], 21, 2);
}

// What the tide has brought in. It was a small crown, when all is said.
void sand(Picture& p) {
    constexpr Colour grains[] = {0xffe4b8, 0xf4bc9c, 0xc88c94, 0x8c6490, 0x584478};
    for (int x = 0; x < p.width; x++) {
        const double edge = beach + 9 * std::sin(x / 57.0 + 0.6) + 3 * std::sin(x / 19.0);
        for (int y = whole(edge) - 3; y < p.height; y++) {
            // Above the edge lies foam, about three rows of it. The next six rows are wet and
            // darken from 0.5 to 0.8; then the dry sand starts light again, near 6 / 46 = 0.13,
            // and darkens downwards.
            const double in = y - edge;
            p.at(x, y) = in < 0   ? Colour(0xfffaf0)
                         : in < 6 ? brush::shade(grains, 0.5 + 0.05 * in, x, y)
                                  : brush::shade(grains, in / 46 + 0.2 * lumps(x / 12.0, y / 2.0, 7), x, y);
        }
    }
    Figure f(p);
    f.ball({243, 212}, {17, 2}, grains[3]);
    f.group({.at = {242, 206}, .tilt = 17}, [&] {
        f.form({{-11, 5, cusp},
                {-13, -9, cusp},
                {-6, -2, cusp},
                {0, -12, cusp},
                {6, -2, cusp},
                {13, -9, cusp},
                {11, 5, cusp},
                {0, 7}},
               Gold, {.puff = 0.6});
        for (double x : {-7.0, 0.0, 7.0}) f.ball({x, 2.5}, 1.6, Blood);
    });
    f.line({{254, 208}, {270, 213}, {284, 208}, {301, 214}, {318, 209}}, Bone[1]);  // a loose thread
    f.outline(Colour{});
}

}

SPRITE(sprFirstDay, brush::whole_view(), [](Picture& whole_picture, int) {
    Picture p(352, 224);
    air(p);
    // Of the radius of 15, six rows reach below the shore; water paints over them, so it has to
    // come later.
    Canvas(p).circle({sun_across, shore - 9}, sun_radius, White);
    Picture far_shore(p.width, p.height);
    {
        Figure f(far_shore);
        f.outline(Colour{});
        f.group({.at = {0, shore}}, [&] {
            for (auto place : {picnic, dunes, frost, sunken, sweets, clouds}) place(f);
        });
    }
    Canvas(p).picture(far_shore, 0, 0);
    water(p, far_shore);
    sand(p);
    whole_picture = brush::with_margin(p);
});

// Stands before the paper and the black sea, and behind the torn hall.
class Daybreak : public Instance {
public:
    void created() override { sprite->frame(0); }  // takes a moment, which is better taken before the blow
    void step() override { age += exists<headretreat>(); }
    void draw(Canvas& canvas) override {
        if (age == 0) return;
        const double risen = std::min(1.0, age / full_day);
        // Starts a full radius below the shore, just out of sight, and ends 9 above it, where
        // sprFirstDay has its painted sun.
        const Point sun{sun_across, shore + sun_radius - 24 * risen};
        shed_light(canvas, sun, 120 + 190 * risen, Pink[4]);
        shed_light(canvas, sun, 60 + 110 * risen, Ember[2]);
        // Full at risen = 0.625, which is frame 200 of 320; until then the two glows show through
        // it.
        canvas.sprite(*sprite, 0, x, y, {.opacity = std::min(1.0, 1.6 * risen)});
        for (int glint = 0; glint < 26; glint++) {
            const double row = shore + 2 + 2 * glint, wide = (3 + glint / 2.0) * risen;
            // half is below zero for part of each turn of about 140 frames, and the glint is then
            // left out; 2.1 per glint keeps them from blinking together. off has no age in its
            // sine, so glints spread as the sun rises but do not wander.
            const double half = wide * std::sin(age * 0.045 + 2.1 * glint), off = wide * std::sin(1.7 * glint);
            // Stops above row 182, about where the foam begins under the sun.
            if (half > 0.5 && row < beach - 8)
                canvas.box({sun_across + off - half, row, sun_across + off + half, row + 1}, White);
        }
    }

private:
    int age = 0;  // since the cut
};
OBJECT(Daybreak, Instance).sprite(sprFirstDay).depth(500);
