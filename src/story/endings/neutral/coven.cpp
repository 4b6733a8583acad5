/*
 * Paints the island's creatures and its beam of light, frame by frame. The robed figure and the
 * mouth each have one painter that two sprites share: a flag tells walking from standing, and a
 * ramp of colours with a mirrored group tells one mouth from the other. The winged eye and the
 * beam are painted where their sprites are declared. Nothing is kept between frames; each picture
 * follows from its frame number, for the creatures through wave(), so that the cycle closes.
 */
#include "story/endings/neutral/coven.h"

#include "art/brush.h"
#include "art/figure.h"

namespace {

// A robe with a candle for a head.
void warlock(Figure& f, int frame, bool walks) {
    constexpr Ramp wax{Cream, Bone[1], Bone[2], Bone[3]};
    // Standing still means a stride of 0: feet and hem rest, and only the flame moves. It flickers
    // with a period of 3, twice in the six frames.
    const double stride = walks ? 3 * wave(frame, 6) : 0, flicker = wave(frame, 3);
    f.group({.at = {11, 37}}, [&] {
        f.ball({-2 - stride, -1}, {2.4, 1.3}, far(Earth)).ball({1 + stride, -1}, {2.4, 1.3}, far(Earth));
        f.form({{-4, -19, cusp},
                {4, -19, cusp},
                {5, -10},
                {8 + stride / 3, -2, cusp},
                {0, -1.5},
                {-6 + stride / 3, -2, cusp},
                {-5, -10}},
               far(Lilac), {.puff = 0.7});
        f.dot({-2, -17}, Gold[2], 1, 15).block({-0.5, -23}, {3.6, 5}, wax, 5).limb({3, -26}, {3.5, -20}, 1, wax);
        f.dot({-3, -24}, Ink, 1, 2).dot({0, -24}, Ink, 1, 2).dot({-2, -21}, Bone[4], 2, 1);
        f.limb({-4, -18}, {4, -18}, 1.3, far(Blood));
        const Point hand = walks ? Point{-5, -11} : Point{-7, -14};
        f.limb({1, -15}, hand, {1.6, 2.2}, Lilac);
        if (!walks) f.dot({-9, -19}, Steel[1], 1, 5).dot({-10, -22}, Steel[1], 1, 3).dot({-8, -22}, Steel[1], 1, 3);
        // The flame is added after the outline, so it has no dark edge.
        f.outline().limb({-0.5, -31}, {-0.5 + flicker, -35}, {2.2, 0.6}, Ember[1]).ball({-0.5, -31}, {1.2, 2}, Gold[1]);
    });
}

constexpr Sprite::Shape warlock_shape{.width = 22, .height = 38, .origin = {11, 29}, .frames = 6};

void grin(Figure& f, int frame, const Ramp& lips) {
    // Moves the lower lip, the tongue and the lower teeth together. The upper lip and its teeth
    // stay where they are.
    const double gape = 9 + 3 * wave(frame, 6);
    f.group({.at = {42, 24}}, [&] {
        f.form({{-39, -13, cusp},
                {-20, -11},
                {-7, -14},
                {0, -11, cusp},
                {7, -14},
                {20, -12},
                {39, -17, cusp},
                {26, gape},
                {0, gape + 11},
                {-25, gape + 1}},
               lips, {.puff = 0.6});
        f.patch({{-35, -11, cusp}, {0, -5}, {35, -14, cusp}, {22, gape - 3}, {0, gape + 4}, {-21, gape - 2}}, Ink);
        f.ball({2, gape}, {11, 3}, far(Blood));
        for (int tooth = -4; tooth <= 4; tooth++) {
            // Bends the row of teeth along the lip. The last term makes it lopsided, as the lip
            // is: the root is at -9.1 on the far left and at -11.5 on the far right.
            const double x = 6.4 * tooth, top = -5.5 - tooth * tooth * 0.3 - tooth * 0.3;
            const double bottom = gape + 4.5 - tooth * tooth * 0.62, fang = std::abs(tooth) == 3 ? 11 : 7;
            f.flat({{x - 3, top}, {x + 3, top}, {x, top + fang}}, Bone[1]);
            f.flat({{x + 1, top}, {x + 3, top}, {x, top + fang}}, Bone[2]);
            // The lower row leaves out the outermost tooth on either side, where the mouth
            // narrows.
            if (std::abs(tooth) < 4) f.flat({{x - 2.6, bottom}, {x + 2.6, bottom}, {x, bottom - 5}}, Bone[2]);
        }
    });
}

constexpr Sprite::Shape mouth_shape{
    .width = 84, .height = 52, .origin = {42, 26}, .frames = 6, .animation_speed = 0.12};

}

SPRITE(sprwarlockrun, warlock_shape, [](Figure& f, int frame) { warlock(f, frame, true); });
SPRITE(sprwarlockrun_idle, warlock_shape, [](Figure& f, int frame) { warlock(f, frame, false); });  // with his fork

SPRITE(
    sprobsdemon, {.width = 84, .height = 60, .origin = {42, 30}, .frames = 6, .animation_speed = 0.15},
    [](Figure& f, int frame) {
        // One side is described and drawn twice, the second time mirrored, so both wings beat
        // together. The ball comes afterwards and covers the roots of wings, legs and horns.
        for (bool left : {false, true})
            f.group({.at = {42, 30}, .mirrored = left}, [&] {
                f.group({.at = {9, 0}, .tilt = 16 * wave(frame, 6)}, [&] {
                    f.form({{0, -3, cusp},
                            {13, -17, cusp},
                            {24, -11},
                            {30, 2, cusp},
                            {23, -1},
                            {19, 8, cusp},
                            {13, 3},
                            {8, 10, cusp},
                            {0, 6, cusp}},
                           far(Blood), {.puff = 0.3});
                    f.fold({{13, -15}, {18, -5}, {19, 6}}, 1).fold({{12, -15}, {10, -4}, {8, 8}}, 1);
                    f.strand({{0, -2}, {13, -17}, {29, -1}}, {1.8, 0.6}, Blood, {.shadow = 1});
                });
                f.strand({{5, 10}, {8, 18}, {5 + wave(frame, 6, 1), 25}}, {2.8, 1.2}, far(Blood));
                f.strand({{7, -9}, {13, -16}, {10, -26}}, {3.8, 0.6}, far(Gold));
            });
        f.part([&] {
            f.ball({42, 30}, 14, Bone);
            f.eye({40, 31}, {10.5, 9}, {.skin = Bone, .iris = Blood, .look = {-0.4, 0.6}, .lid = 0.25, .slant = -10});
            f.line({{54, 34}, {51, 35}, {50, 39}}, Blood[2]).line({{44, 43}, {46, 41}, {49, 41}}, Blood[2]);
        });
    });

SPRITE(sprMouth_origin, mouth_shape, [](Figure& f, int frame) {
    // Mirroring from x = 84, the full width, turns x into 84 - x. The mouth stays centred and its
    // higher corner changes sides.
    f.group({.at = {84, 0}, .mirrored = true}, [&] { grin(f, frame, far(Bone)); });
});
SPRITE(sprMouth_origin_red, mouth_shape, [](Figure& f, int frame) { grin(f, frame, Blood); });

SPRITE(sprvunt_beam_island, {.width = 72, .height = 180, .origin = {36, 178}, .frames = 99}, [](Picture& p, int frame) {
    constexpr Colour heat[] = {White, Cream, Gold[1], Ember[1], Blood[2]};
    if (frame == 0) return;
    // Widens slowly at first: a half width of 2 to begin with, 8 at frame 49, 26 at frame 98. The
    // standing frame is set apart, with a fixed 8 and its full height.
    const double half = frame == beam_stands ? 8 : 2 + 24 * std::pow(frame / 98.0, 2);
    // The tip climbs 6 pixels a frame: row 120 at frame 10, the top of the picture from frame 30
    // on.
    const int top = frame == beam_stands ? 0 : std::max(0, 180 - 6 * frame);
    for (int y = top; y < p.height; y++) {
        // The lumps shift with the frame, so the edge boils. The last term spreads the foot, by
        // nearly 8 at the bottom row and by about 3 seven rows above the base line.
        const double wide = half * (0.85 + 0.3 * brush::lumps(0, y / 9.0 + frame, 2)) + 8 * std::exp((y - 180) / 7.0);
        for (int x = 0; x < p.width; x++) {
            const double off = std::abs(x - 35.5) / wide;
            // Squaring keeps the hot colours wide in the middle. Outside the core comes a red
            // haze, from an opacity of 112 at its edge down to 0 at 1.7 times the width.
            if (off < 1)
                p.at(x, y) = brush::shade(heat, off * off, x, y);
            else if (off < 1.7)
                p.at(x, y) = Colour::with_opacity(Blood[2].argb, whole(160 * (1.7 - off)));
        }
    }
});
