/*
 * Draws the winter scenery, from firs and snowmen to lanterns, fences and strings of lights, out
 * of strokes, balls and flat shapes on a Figure. The frame number given to a picture picks its
 * variant, and in the lantern and the pennant it holds variant and pose together. Uneven sizes
 * come from among(), fed with places and variant numbers. Later shapes cover earlier ones, which
 * fixes the order of the calls, and outline() closes each picture because it has to go round
 * everything.
 */
#include "worlds/frost/decor.h"

#include "art/scenery_kit.h"
#include "art/soil.h"

namespace {
constexpr Ramp wood = frosted(Wood), needles = frosted({Mint[2], Mint[3], Mint[4], 0x14344c}, 0.15),
               iron = frosted(far(Steel)), glass = frosted(Sea, 0.15), flame{Cream, Gold[1], Gold[2], Ember[1]};
constexpr Ramp wools[] = {frosted(Ember, 0.15), frosted(Gold, 0.15), frosted(Mint, 0.15)};
}

// Bumps hang below the line every 5 pixels, and the ridge goes over their tops. A cap of 16 pixels
// gets them at 2, 7 and 12; one of 3 or less gets the ridge alone.
void draw_snow_cap(Figure& f, Point from, Point to, double thick) {
    const double length = distance(from, to);
    for (double along = 2; along < length - 1; along += 5) {
        const Point at = from + polar(along, direction_to(from, to));
        f.ball(at + Point{0, thick * 0.6}, {2.6, thick * (0.7 + 0.25 * among(3, whole(at.x), whole(at.y), 1))},
               old_snow[2]);
    }
    f.limb(from, to, thick, old_snow);
}

// One icicle every 4 pixels, each 4 wide at the root, so that they join into a fringe: a width of
// 32 gives eight. Lengths run from 0.3 of longest up to 0.3 + 0.14 * 5 = 1, so longest is never
// exceeded.
void draw_icicles(Figure& f, Point from, double width, double longest, int seed) {
    for (int x = 2; x < width - 1; x += 4) {
        const double length = longest * (0.3 + 0.14 * among(6, x, seed, 4));
        const Point root = from + Point{double(x), 0};
        f.flat({root + Point{-2, 0}, root + Point{2, 0}, root + Point{0.2, length}}, old_snow[3]);
        f.dot(root + Point{-1, 0}, old_snow[1], 1, whole(length * 0.6));
    }
}

void draw_fir(Figure& f, Point foot, double height) {
    const int tiers = 2 + whole(height / 22);
    f.limb(foot, foot - Point{0, height / 2}, 1 + height / 45, far(wood));
    // From the bottom up, so each tier hangs over the one below. A height of 94 gives 2 + 4 = 6
    // tiers, and half their width falls from 25.4 to 7.4.
    for (int tier = 0; tier < tiers; tier++) {
        const double up = double(tier) / tiers, half = height * 0.27 * (1 - up * 0.85);
        const double hem = foot.y - height * (0.1 + 0.82 * up);
        // y grows downward, so max() picks the lower point and keeps the tip within height: at 94
        // the sixth tier would reach 97.9 and stops at 94.
        const double top = std::max(hem - height * 1.55 / tiers, foot.y - height), tall = hem - top;
        // across runs from -1 to 1, and down from 0 at the tip to 1 at the hem; values beyond 1
        // make the drooping points.
        auto at = [&](double across, double down) { return Point{foot.x + half * across, top + tall * down}; };
        f.part(
            [&] {
                f.form({{at(0, 0), cusp},
                        at(0.4, 0.55),
                        {at(1, 0.95), cusp},
                        {at(0.6, 0.9), cusp},
                        {at(0.42, 1.06), cusp},
                        {at(0.15, 0.93), cusp},
                        {at(-0.1, 1.1), cusp},
                        {at(-0.35, 0.93), cusp},
                        {at(-0.6, 1.05), cusp},
                        {at(-0.7, 0.9), cusp},
                        {at(-1, 0.93), cusp},
                        at(-0.4, 0.55)},
                       needles, {.puff = 0.6});
                f.patch({{at(0, -0.2), cusp},
                         {at(1.1, 0.7), cusp},
                         at(0.55, 0.74),
                         at(0.3, 0.6),
                         at(0, 0.76),
                         at(-0.25, 0.64),
                         at(-0.55, 0.84),
                         {at(-1.1, 0.8), cusp}},
                        old_snow);
            },
            {.shadow = 1, .lined = false});
    }
}

SPRITE(sprFir, standing(56, 96), [](Figure& f, int variant) {
    f.group({.at = {28, 96}, .tilt = variant == 1 ? 3.0 : 0.0, .mirrored = variant == 1}, [&] {
        draw_fir(f, {0, 0}, 94 - 17 * variant);
    });
    f.outline(Colour{});
});
MOVES(sprFir, {.leans = 1.5});

SPRITE(sprYoungFir, standing(24, 38), [](Figure& f, int variant) {
    draw_fir(f, {12, 39}, 37 - 7 * variant);
    f.outline(Colour{});
});

// Nobody here has the heart to give one a face: with a bucket, with a scarf, and one that has lost its head.
SPRITE(sprSnowman, standing(30, 34), [](Figure& f, int variant) {
    // The arms come first, so the body covers their roots.
    f.stroke({{10, 19}, {4, 14}, {2, 14}}, wood[3]).stroke({{4, 14}, {4, 11}}, wood[3]);
    f.stroke({{18, 19}, {24, 16}, {26, 12}}, wood[3]).stroke({{24, 16}, {27, 17}}, wood[3]);
    f.ball({14, 28}, {8.5, 7}, old_snow).part([&] { f.ball({14, 19}, {6, 5}, old_snow); }, {.lined = false});
    f.part([&] { f.ball(variant == 2 ? Point{24, 30} : Point{14.5, 11}, 4.2, old_snow); }, {.lined = false});
    if (variant == 0) f.form({{11, 1, cusp}, {17, 2, cusp}, {20, 10, cusp}, {9, 9, cusp}}, iron);
    // Variant 0 has to stay out, as its index into wools would be -1.
    if (variant > 0)
        f.limb({10, 15}, {18, 15}, 1.4, wools[variant - 1]).limb({11, 16}, {9, 23}, 1.3, wools[variant - 1]);
    f.outline(Colour{});
});

static void lantern(Figure& f, Point top, int flicker) {
    f.dot(top + Point{-3, 3}, iron[3], 7, 9).dot(top + Point{-2, 4}, flame[3 - flicker % 2], 5, 7);
    f.ball(top + Point{0.5, 8}, {1.4, 2.0 + flicker % 2}, flame[1]);
    f.flat({top + Point{0.5, 0}, top + Point{6, 4}, top + Point{-5, 4}}, iron[3]);
    draw_snow_cap(f, top + Point{-2, 1.5}, top + Point{3, 1.5}, 1.2);
}

// On a post, on a crook, and set down in the snow.
SPRITE(sprSnowLantern, standing(22, 46, 6), [](Figure& f, int frame) {
    // Six frames hold three variants in two poses: frame 4 is variant 1, pose 1. The number of
    // poses in MOVES has to match.
    const int variant = frame % 3;
    if (variant == 0) f.limb({11.5, 46}, {11.5, 14}, {1.5, 1}, iron);
    if (variant == 1) f.limb({{6, 46}, {6, 8}, {9, 4}, {14, 5}, {15, 9}}, 1, wood);
    constexpr Point tops[] = {{11, 3}, {15, 9}, {11, 34}};
    lantern(f, tops[variant], frame / 3);
    f.outline(Colour{});
});
MOVES(sprSnowLantern, {.poses = 2, .pace = 11, .flickers = true});

// Onward; both ways; and straight down, since the nail gave.
SPRITE(sprSnowSignpost, standing(32, 34), [](Figure& f, int variant) {
    auto arm = [&](const Figure::Place& place) {
        f.group(place, [&] {
            f.form({{-9, -4, cusp}, {9, -4, cusp}, {14, 0, cusp}, {9, 4, cusp}, {-9, 4, cusp}}, wood, {.puff = 0.2});
            f.stroke({{-6, 0}, {-2, 0}}, wood[4]).stroke({{1, 0}, {7, 0}}, wood[4]);
            // The board that hangs at -70 degrees holds no snow.
            if (variant < 2) draw_snow_cap(f, {-8, -5}, {8, -5}, 1.3);
        });
    };
    f.limb({16, 34}, {16, 4}, 1.5, far(wood));
    if (variant == 1) arm({.at = {16, 20}, .tilt = 5, .mirrored = true});
    arm({.at = {16, variant == 2 ? 13.0 : 9.0}, .tilt = variant == 2 ? -70.0 : 3.0});
    f.ball({16, 34}, {6, 3}, old_snow).outline(Colour{});
});

SPRITE(sprPennant, standing(44, 48, 12), [](Figure& f, int frame) {
    const Ramp& cloth = wools[frame % 3];
    // Drawn column by column. The flap is scaled by x / 9, so the cloth is still at the pole and
    // moves by twice the flap at the tip, and the lag of x / 4 lets the wave run along it.
    for (int x = 0; x < 19; x++) {
        const double flap = wave(frame / 3 - x / 4.0, 4), half = 5 - x / 4.2;
        f.dot({23.0 + x, 9 - half + flap * x / 9}, x / 3 == 1 ? old_snow[1] : cloth[flap > 0 ? 1 : 2], 1,
              whole(2 * half));
    }
    f.limb({22, 48}, {22, 3}, 0.9, wood).ball({22, 2.5}, 1.8, old_snow).ball({22, 48}, {5, 2.5}, old_snow);
    f.outline(Colour{});
});
MOVES(sprPennant, {.poses = 4, .pace = 7});

SPRITE(sprIceCrystals, standing(28, 28), [](Figure& f, int variant) {
    // Outer crystals first, so the tall middle one covers their feet. A negative i still counts as
    // odd below, since -1 % 2 is -1 and not 0.
    for (int i : {-2, 2, -1, 1, 0}) {
        const double high = (25 - 5 * variant) * (1 - 0.22 * std::abs(i)) - among(4, i, variant, 2);
        f.group({.at = {14.0 + 2 * i, 29}, .tilt = -17.0 * i + 5 * variant - 5}, [&] {
            f.flat({{-2, 0}, {-3, 4 - high}, {0, -high}, {3, 4 - high}, {2, 0}}, glass[i % 2 ? 3 : 2]);
            f.flat({{-2, 0}, {-3, 4 - high}, {0, -high}, {0, 0}}, glass[i % 2 ? 2 : 1]);
        });
    }
    f.outline(Colour{});
});

// Empty, with parcels, with a snowball that was going to be somebody.
SPRITE(sprSledge, standing(32, 22), [](Figure& f, int variant) {
    // The load goes first, so the deck covers its lower edge.
    if (variant == 1) {
        f.block({11, 9}, {5, 5}, wools[0], 9).dot({10, 4}, old_snow[1], 2, 10);
        f.block({20, 11}, {4, 3}, wools[2], 9).dot({16, 10}, old_snow[1], 8, 1);
    }
    if (variant == 2) f.ball({14, 8}, 6.5, old_snow);
    f.limb({8, 15}, {7, 21}, 0.9, far(wood))
        .limb({21, 15}, {22, 21}, 0.9, far(wood))
        .limb({3, 15}, {25, 15}, 1.3, wood);
    f.limb({{2, 21}, {25, 21}, {29, 18}, {29, 14}, {27, 12}}, 0.9, wools[0]).outline(Colour{});
});

SPRITE(sprSnowFence, standing(44, 18), [](Figure& f, int variant) {
    f.limb({1, 8}, {43, 9}, 0.8, far(wood)).limb({1, 14}, {43, 13}, 0.8, far(wood));
    for (int x = 4; x < 44; x += 7) {
        const int whim = among(5, x, variant, 7);
        const Point top{x + whim / 2.0 - 1, 3.0 + whim};
        f.limb({double(x), 18}, top, 1.5, wood).ball(top, {2.4, 1.7}, old_snow);
    }
    f.ball({12.0 + 9 * variant, 19}, {12, 4}, old_snow).outline(Colour{});
});

SPRITE(sprWoodpile, standing(32, 22), [](Figure& f, int variant) {
    // Variants 0 and 1 have three rows, variant 2 has two. Each row holds one log less than the
    // one below and moves 3 pixels, half the spacing, so it lies in the gaps: 4 + 3 + 2 = 9 logs.
    const int rows = 3 - variant / 2;
    for (int row = 0; row < rows; row++)
        for (int log = 0; log < 4 - row; log++) {
            const Point end{7.0 + 6 * log + 3 * row, 19.0 - 5 * row};
            f.ball(end, 3.3, wood[4]).ball(end, 2.3, wood[1 + (log + row + variant) % 2]).dot(end, wood[3]);
        }
    draw_snow_cap(f, {2.0 + 3 * rows, 20.0 - 5 * rows}, {30.0 - 3 * rows, 20.0 - 5 * rows});
    f.outline(Colour{});
});

SPRITE(sprFrozenReeds, standing(22, 30), [](Figure& f, int variant) {
    // The middle reed and the outer two carry heads; the two between are bare and snowy.
    for (int i = -2; i <= 2; i++) {
        const Point tip{11.0 + 4 * i, 5.0 + 2 * among(6, i, variant, 3)};
        f.line({{11.0 + 1.5 * i, 30}, {11.0 + 2 * i, 20}, tip}, i % 2 ? old_snow[3] : wood[1]);
        if (i % 2 == 0) f.limb(tip, tip + Point{-0.3 * i, 4}, 1.2, wood).dot(tip - Point{1, 2}, old_snow[1], 2, 1);
    }
    f.outline(Colour{});
});
MOVES(sprFrozenReeds, {.leans = 1.5});

SPRITE(sprIcicles, {.width = 32, .height = 24, .origin = {16, 0}, .frames = 3}, [](Figure& f, int variant) {
    draw_icicles(f, {0, 0}, 32, 23 - 6 * variant, variant);
    f.outline(Colour{});
});

SPRITE(sprWinterLightsPost, standing(10, 46, 1), [](Figure& f, int) {
    f.limb({5, 46}, {5, 3}, 1.3, wood).ball({5, 2.5}, {3, 2.2}, old_snow).ball({5, 46}, {4.5, 2.5}, old_snow);
    f.outline(Colour{});
});

SPRITE(sprWinterLights, {.width = 80, .height = 18, .frames = 3}, [](Figure& f, int variant) {
    constexpr Ramp bulbs[] = {flame, Blood, Mint, Pink};
    for (int x = 0; x < 80; x++) {
        // A parabola: 0 at x = 0, 11 at x = 40 and back towards 0 at 80, so pieces laid side by
        // side join up. Bulbs hang at 4, 13 and so on to 76, nine in all, and the variant shifts
        // their colours.
        const Point wire{double(x), 11 * (1 - std::pow(x / 40.0 - 1, 2))};
        f.dot(wire, iron[3]);
        if (x % 9 == 4) f.ball(wire + Point{0.5, 3}, {1.5, 2}, bulbs[(x / 9 + variant) % 4][1]);
    }
    f.outline(Colour{});
});
MOVES(sprWinterLights, {.billows = 1});
constinit const Garland winter_lights{sprWinterLightsPost, sprWinterLights, {0, -41}};
