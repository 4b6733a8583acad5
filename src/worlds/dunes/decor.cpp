/*
 * Paints the ornaments of the dunes in bleached colours, so that they stay behind the action. Two
 * of the painters, the palm and the canopy, take their colours as parameters and can be used by
 * other scenery; the rest are sprites. For most of these the frame number is not a moment but a
 * variant, which chooses dye, tilt or shape. The flag and the pinwheel pack both into it: the
 * remainder by 3 is the variant, the quotient the pose. What sways as a whole gets its movement
 * from MOVES instead of from more frames.
 */
#include "worlds/dunes/decor.h"

#include "art/scenery_kit.h"

namespace {
constexpr Ramp wood = bleached(Wood), linen = bleached(Bone, 0.12), clay = bleached(Earth, 0.1),
               green = bleached(Mint, 0.15), sand{0xffe9a8, 0xf0c068, 0xc8864a, 0xa86c48};
// Indexed by variant from 0 to 2. The fourth is for the cactus flower and the washing, which reach
// it in their own way.
constexpr Ramp dyes[] = {bleached(Sea), bleached(Ember), bleached(Mint), bleached(Pink)};
}

// The origin is the foot of the trunk, and y is negative upward. Callers scale the result, so all
// sizes here are those of the full palm.
void draw_palm(Figure& f, const Ramp& frond, const Ramp& bark) {
    const Point crown{6, -112};
    for (int ring = 0; ring < 19; ring++) {
        const double up = ring / 18.0;
        f.part(
            [&] {
                // The sine bends the trunk to the left and brings it back: x is 0 at the foot,
                // about -10 halfway and 5.9 at the top, which meets the crown at (6, -112). Change
                // the curve, and the crown must move too.
                f.block({-12 * std::sin(up * 3.3) + 4 * up, -112 * up}, {7 - 3 * up, 4.5}, bark, 3);
            },
            {.shadow = 1});
    }
    for (double way : {75, 110, 45, 140, 15, 168, -18, 200}) {
        // Fronds that point nearly straight up are shorter, 44 against 54. The order of the angles
        // puts them first, so the spreading ones fall over them.
        const double length = way > 60 && way < 120 ? 44 : 54;
        // The droop grows with the square of the way out: 5 pixels at the middle, 20 at the tip.
        auto spine = [&](double out) { return crown + polar(length * out, way) + Point{0, 20 * out * out}; };
        f.part([&] {
            for (double out = 0.15; out <= 1; out += 0.065)
                for (double side : {-48, 48}) {
                    // Leaflets are about 9 long near the crown, 13 at the middle and 4.5 at the
                    // tip, which gives the frond its outline.
                    const Point tip = polar(13 * std::sin(out * 2.4 + 0.4), way + side) + Point{0, 5 * out};
                    f.limb(spine(out), spine(out) + tip, {1.8, 0.5}, frond);
                }
            f.line({spine(0), spine(0.5), spine(1)}, frond[1]);
        });
    }
    for (Point nut : {Point{-4, 6}, {4, 7}, {0, 10}}) f.part([&] { f.ball(crown + nut, 3.8, far(Wood)); });
}

SPRITE(sprPalm, standing(88, 100), [](Figure& f, int variant) {
    // At 0.66 the crown stands 74 pixels up, which leaves 26 of the picture's 100 for the fronds
    // above it.
    constexpr double sizes[] = {0.66, 0.56, 0.44};
    f.group({.at = {44, 100}, .scale = sizes[variant], .mirrored = variant == 1}, [&] {
        draw_palm(f, bleached({Leaf[2], Mint[2], Mint[3], Mint[4]}, 0.12), wood);
    });
    f.outline(Colour{});
});
MOVES(sprPalm, {.leans = 3});

void draw_canopy(Figure& f, double half, const Ramp& cloth, const Ramp& stripe) {
    // The origin is the top of the canopy. Five gores of 0.4 times half span it exactly: for 16
    // they are 6.4 wide, and the scallops on the rim run from -16 to 16. Both numbers belong
    // together.
    const double drop = half * 0.55, gore = half * 0.4;
    f.part([&] {
        f.ball({0, drop}, {half, drop}, cloth, 0);
        for (int i = -2; i <= 2; i++) f.ball({i * gore, drop}, {gore / 2, 1.8}, cloth);
        // Stripes go on every other gore, the outer two and the middle one, and narrow toward the
        // top.
        for (int i : {-2, 0, 2})
            f.patch({{0, -1, cusp},
                     {(i + 0.5) * gore * 0.8, drop / 2},
                     {(i + 0.55) * gore, drop + 3, cusp},
                     {(i - 0.55) * gore, drop + 3, cusp},
                     {(i - 0.5) * gore * 0.8, drop / 2}},
                    stripe);
    });
}

SPRITE(sprParasol, standing(52, 44), [](Figure& f, int variant) {
    constexpr double tilts[] = {10, -14, 2};
    f.group({.at = {26, 45}, .tilt = tilts[variant]}, [&] {
        f.limb({0, 0}, {0, -42}, 0.8, far(linen));
        f.group({.at = {0, -40}}, [&] { draw_canopy(f, 16, linen, dyes[variant]); });
    });
    f.outline(Colour{});
});
MOVES(sprParasol, {.leans = 1.5});

// Laid out at dawn, to keep the place.
SPRITE(sprTowel, standing(26, 6), [](Figure& f, int variant) {
    // Stripes of 4 pixels. The same test picks first the ramp and then the shade within it.
    for (int x = 0; x < 20; x++) f.dot({x + 1.0, 3}, (x / 4 % 2 ? linen : dyes[variant])[x / 4 % 2 ? 1 : 2], 1, 3);
    f.ball({22, 3.5}, 2.6, dyes[variant]).dot({22, 3}, linen[1]).outline(Colour{});
});

// Upright, flat out, and sunk to the arms.
SPRITE(sprDeckChair, standing(28, 20), [](Figure& f, int variant) {
    // The third variant stands 4 pixels below the picture's bottom edge, which cuts it off as if
    // it had sunk in.
    f.group({.at = {14, variant == 2 ? 24.0 : 20.0}, .tilt = variant == 2 ? -18.0 : 0.0}, [&] {
        const Point head{variant == 1 ? -12.0 : -9.0, variant == 1 ? -11.0 : -17.0};
        f.limb({-10, 0}, {10, -7}, 0.8, far(wood)).limb({-8, 0}, {-6, -10}, 0.7, far(wood));
        f.part([&] {
            f.strand({head, {-3, -7}, {2, -5}, {10, -7}}, 1.8, linen);
            for (double x = -12; x < 12; x += 6)
                f.patch({{x, -20, cusp}, {x + 3, -20, cusp}, {x + 3, 0, cusp}, {x, 0, cusp}}, dyes[variant]);
        });
        f.limb(head + Point{-1, 1}, {6, 0}, 0.8, wood);
    });
    f.outline(Colour{});
});

// Plain, in a swimming ring that it has punctured, and in a sun hat.
SPRITE(sprCactus, standing(30, 44), [](Figure& f, int variant) {
    // Each variant is 5 pixels shorter than the one before. Arms, ribs, flower and hat are all
    // placed from top, so they come down with it.
    const double top = 7 + 5 * variant;
    f.limb({{14, top + 20}, {7, top + 19}, {6, top + 9}}, 2.6, far(green));
    f.limb({{16, top + 15}, {23, top + 14}, {24, top + 5}}, 2.6, green).limb({15, 46}, {15, top}, 4.4, green);
    for (double rib : {13, 16}) f.stroke({{rib, top}, {rib, 43}}, green[3]);
    for (int i = 0; i < 9; i++) f.dot({i % 2 ? 19.0 : 10.0, top + 1 + i * 3.4}, linen[1]);
    if (variant == 0) f.ball({24, top + 1.5}, {2.2, 1.5}, dyes[3]);
    if (variant == 1) {
        f.limb({{8, 35}, {13, 38}, {19, 38}, {23, 40}}, {2.4, 1.2}, dyes[1]);
        f.dot({11, 35}, linen[1], 2, 4).dot({18, 37}, linen[1], 2, 3);
    }
    if (variant == 2) f.ball({15, top - 2}, {4.5, 4.5}, sand, 0).limb({6, top - 1}, {23, top - 3}, 1, sand);
    f.outline(Colour{});
});

// Tall and pointed, so that nobody takes them for pots that hold something.
SPRITE(sprAmphora, standing(30, 30), [](Figure& f, int variant) {
    constexpr double tilts[] = {-8, 32, -58};
    // The more it lies over, the lower it is set. In all three positions the point, 15 below the
    // middle, ends beneath row 30 and so in the ground.
    f.group({.at = {15, 19.0 + 3 * variant}, .tilt = tilts[variant]}, [&] {
        for (double side : {-1, 1}) f.limb({{side * 2, -14}, {side * 5.5, -13}, {side * 5, -7}}, 0.8, far(clay));
        f.part([&] {
            f.form({{-2, -16, cusp}, {2, -16, cusp}, {2, -10}, {6, -5}, {4, 6}, {0, 15}, {-4, 6}, {-6, -5}, {-2, -10}},
                   clay);
            f.patch({{-7, -4, cusp}, {7, -4, cusp}, {7, -1, cusp}, {-7, -1, cusp}}, dyes[0]);
        });
        f.limb({-2.5, -16}, {2.5, -16}, 1, clay);
    });
    f.outline(Colour{});
});

// Bathing allowed, bathing forbidden, bathing at one's own risk.
SPRITE(sprBeachFlag, standing(40, 52, 3 * 4), [](Figure& f, int frame) {
    // Indexed by frame % 3, while frame / 3 is the pose.
    const Ramp cloths[] = {dyes[2], dyes[1], bleached(Gold)};
    f.limb({20.5, 52}, {20.5, 3}, 0.9, linen).ball({20.5, 2}, 1.6, bleached(Gold));
    for (int out = 0; out < 18; out++) {
        // A pennant: its half height shrinks from 5 at the pole to 0.75 at the tip. The flapping
        // is multiplied by out / 9, so the cloth stays fixed at the pole and swings most at the
        // free end.
        const double flap = wave(frame / 3, 4, out / 3.5), half = 5 - out / 4.0;
        f.dot({19.0 - out, 10 - half + flap * out / 9}, cloths[frame % 3][flap > 0.3 ? 1 : 2], 1, whole(2 * half));
    }
    f.outline(Colour{});
});
MOVES(sprBeachFlag, {.poses = 4, .pace = 7});

// What the sea left when it went: a fish, the ribs of a bigger one, an anchor.
SPRITE(sprBones, standing(44, 26), [](Figure& f, int variant) {
    if (variant == 0) {
        f.limb({10, 21}, {30, 21}, 0.8, linen).flat({{11, 21}, {5, 16}, {7, 21}, {5, 26}}, linen[2]);
        for (double x = 15; x < 29; x += 3.5) f.limb({{x - 1, 24 - x / 4}, {x, 21}, {x - 1, 25}}, 0.6, linen);
        f.form({{29, 16, cusp}, {35, 18}, {39, 23, cusp}, {29, 26, cusp}}, linen);
    } else if (variant == 1) {
        for (int i = 0; i < 5; i++) {
            // Makes the middle ribs the tallest: about 18, 22, 23, 20 and 15. Their feet at row 28
            // are below the picture's 26, so they seem to stick in the sand.
            const double x = 4 + i * 7.5, high = 13 + 10 * std::sin(i * 0.62 + 0.5);
            f.strand({{x, 28}, {x, 26 - high * 0.6}, {x + 6, 26 - high}}, {1.9, 0.7}, linen);
        }
    } else {
        const Ramp iron = bleached(far(Steel));
        f.group({.at = {22, 24}, .tilt = -20}, [&] {
            f.limb({0, 0}, {0, -17}, 1.4, iron).limb({-5, -14}, {5, -14}, 1.1, iron).ring({0, -20}, 2.6, iron[1]);
            f.strand({{-10, -7}, {-6, -1}, {0, 1}, {6, -1}, {10, -7}}, 1.5, iron);
        });
    }
    f.outline(Colour{});
});

SPRITE(sprSandcastle, standing(34, 28), [](Figure& f, int variant) {
    // Sets a tower on the bottom edge with its middle at x. The merlons begin 2 pixels above its
    // top, the last of the three in shade.
    auto tower = [&](double x, double high) {
        f.form({{x - 3.5, 28 - high, cusp}, {x + 3.5, 28 - high, cusp}, {x + 5, 29, cusp}, {x - 5, 29, cusp}}, sand,
               {.puff = 0.8, .shadow = 1});
        for (double tooth : {-4, -1, 2}) f.dot({x + tooth, 26 - high}, sand[tooth < 2 ? 1 : 2], 2, 2);
    };
    tower(17, 18 - 3 * variant);
    tower(8, 10 + variant);
    // This variant has a heap and a spade in place of the right tower, and no flag.
    if (variant == 1)
        f.ball({26, 28}, {7, 4}, sand).limb({27, 25}, {31, 15}, 0.7, dyes[1]).block({31, 15}, {2, 1}, dyes[1]);
    else
        tower(26, 12 - 2 * variant);
    f.dot({16, 23}, sand[4], 3, 5).dot({17, 22}, sand[4]);
    if (variant != 1)
        f.dot({17, 2.0 + 3 * variant}, wood[3], 1, 7).dot({13, 2.0 + 3 * variant}, dyes[variant][2], 4, 3);
    f.outline(Colour{});
});

SPRITE(sprPinwheel, standing(16, 26, 3 * 3), [](Figure& f, int frame) {
    f.dot({8, 8}, linen[2], 1, 18);
    for (int vane = 0; vane < 4; vane++) {
        // The whole division has to come first: frame 4 is pose 1 and turns by 30, not by 40.
        // Three poses of 30 make a quarter turn, after which the four vanes stand where they
        // began.
        const double way = vane * 90 + frame / 3 * 30;
        const Point hub{8.5, 8};
        f.flat({hub, hub + polar(7.5, way), hub + polar(4.5, way + 55)}, dyes[frame % 3][1 + vane % 2]);
    }
    f.dot({8, 7}, linen[1]).outline(Colour{});
});
MOVES(sprPinwheel, {.poses = 3, .pace = 4});

// Waiting for a wave.
SPRITE(sprSurfboard, standing(22, 36), [](Figure& f, int variant) {
    f.group({.at = {11, 37}, .tilt = 9.0 - 9 * variant}, [&] {
        f.part([&] {
            f.form({{0, -36}, {5, -29}, {7, -16}, {4, 1}, {-4, 1}, {-7, -16}, {-5, -29}}, linen, {.puff = 0.2});
            for (double x : {-4, 2})
                f.patch({{x, -38, cusp}, {x + 2, -38, cusp}, {x + 2, 2, cusp}, {x, 2, cusp}}, far(dyes[variant]));
            f.flat({{-0.5, -14}, {5, -6}, {-0.5, -6}}, wood[3]);
        });
    });
    f.outline(Colour{});
});

SPRITE(sprWindbreak, standing(44, 20), [](Figure& f, int variant) {
    for (int x = 2; x < 42; x++) {
        // The cloth hangs from the poles: the sag is nearly nothing at each of them, 13 pixels
        // apart, and 1.5 pixels halfway between.
        const double sag = std::abs(std::sin((x - 2) * std::numbers::pi / 13.3));
        // Bands are 4 high but only 3.5 apart, so no gap opens between them where the sag is
        // rounded.
        for (int band = 0; band < 4; band++)
            f.dot({double(x), 3 + 1.5 * sag + 3.5 * band}, (band % 2 ? linen : dyes[variant])[(x - 2) % 13 < 8 ? 2 : 3],
                  1, 4);
    }
    for (double x : {2, 15, 28, 41}) f.dot({x, 1}, wood[2], 1, 19);
    f.outline(Colour{});
});
MOVES(sprWindbreak, {.leans = 1});

// Bathing things that have never been wet.
SPRITE(sprWashingPost, standing(8, 42, 1), [](Figure& f, int) {
    f.limb({4, 43}, {4, 2}, 1.2, wood).limb({1, 4}, {7, 4}, 0.7, wood).outline(Colour{});
});
SPRITE(sprWashing, {.width = 80, .height = 26, .frames = 3}, [](Figure& f, int variant) {
    // The rope is at row 1 at both ends and at row 7 in the middle, so that neighbouring lengths
    // meet at the same height. The washing hangs from it by the same function and follows the
    // curve.
    auto rope = [](double x) { return 1 + 6 * std::sin(x * std::numbers::pi / 80); };
    for (double x = 0; x < 80; x++) f.dot({x, rope(x)}, linen[2]);
    for (int piece = 0; piece < 4; piece++) {
        // Towels and trunks take turns, and the variant decides which comes first.
        const bool trunks = (piece + variant) % 2;
        for (int i = 0; i < 11; i++) {
            const double x = 9 + piece * 17 + i;
            // A towel is 15 long and trunks are 8, but their middle column stops at 4, which parts
            // the legs.
            for (int down = 0; down < (!trunks ? 15 : i == 5 ? 4 : 8); down++) {
                // Trunks have one linen row as a waistband; a towel has linen stripes at rows 4
                // and 5 and at rows 10 and 11.
                const Ramp& cloth = (trunks ? down == 0 : down / 2 % 3 == 2) ? linen : dyes[(piece + variant) % 4];
                f.dot({x, rope(x) + 1 + down}, cloth[i < 8 ? 2 : 3]);
            }
        }
    }
    f.outline(Colour{});
});
MOVES(sprWashing, {.billows = 1.5});
// With 39 up from the foot of a 42-pixel post, the rope's end at row 1 comes to the post's row 4,
// where the crosspiece is. As it is constinit, the garland is ready before any initialiser that
// runs at start-up.
constinit const Garland washing_line{sprWashingPost, sprWashing, {0, -39}};
