/*
 * Draws the sweets that stand about in the land, each as a painter that takes a variant or frame
 * number and builds its shape from the back to the front. Sticks, cream and floss come from three
 * shared helpers, which other files can call as well. The colours are mostly the paled ramps of
 * the header, and the painters end by setting an empty outline, save for the stalk. MOVES adds
 * motion to some of the finished sprites.
 */
#include "worlds/sweets/decor.h"

#include "art/scenery_kit.h"
#include "art/soil.h"

// The stripes keep their rhythm round corners, because next holds the distance still to go and is
// carried over each joint. With radius 2 they lie 7.8 apart: on a first piece 10 long they fall at
// 2 and 9.8, next stands at 17.6, and 7.6 of it is left for the second piece.
void draw_twist(Figure& f, const std::vector<Point>& joints, double radius, const Ramp& stripe) {
    f.part(
        [&] {
            f.limb(joints, radius, whipped_cream);
            double next = radius;
            for (std::size_t i = 1; i < joints.size(); i++) {
                const double length = distance(joints[i - 1], joints[i]), way = direction_to(joints[i - 1], joints[i]);
                for (; next < length; next += 3 + radius * 2.4) {
                    const Point at = joints[i - 1] + polar(next, way), slant = polar(radius * 1.6, way + 55);
                    // A stripe is 1.5 + radius wide along the stick. At radius 2 that is 3.5 of
                    // every 7.8, so a little more white than colour shows.
                    const Point end = at + polar(1.5 + radius, way);
                    f.patch({{at - slant, cusp}, {at + slant, cusp}, {end + slant, cusp}, {end - slant, cusp}}, stripe);
                }
                next -= length;
            }
        },
        {.shadow = 0, .lined = false});
}

// Stacks rings that narrow upwards and sets a bent tip on them. The cupcake's half 11 and height
// 17 give four rings, each 17 / 5.2 = 3.27 thick, whose half widths go from 8.7 down to 1. Taking
// 0.6 off the divisor keeps the top ring from shrinking to nothing.
void draw_swirl(Figure& f, Point foot, double half, double height, const Ramp& cream) {
    const int rings = height > 16 ? 4 : 3;
    const double thick = height / (rings + 1.2);
    for (int i = 0; i < rings; i++) {
        const double wide = (half - thick * 0.7) * (1 - i / (rings - 0.6)), y = foot.y - thick * (i + 0.7);
        f.limb({foot.x - wide, y + thick * 0.15}, {foot.x + wide, y - thick * 0.2}, thick * 0.7, cream);
    }
    f.limb({foot.x, foot.y - thick * rings}, {foot.x + thick * 0.6, foot.y - height}, {thick * 0.55, 0.5}, cream);
}

void draw_floss(Figure& f, Point middle, Radius size, const Ramp& sugar, int seed) {
    // Only the light and middle tones are taken; the darkest is left out, so that the floss looks
    // soft.
    const Ramp soft{sugar[1], mix(sugar[1], sugar[2], 0.55), sugar[2], mix(sugar[2], sugar[3], 0.6)};
    // The place of a tuft follows both radii, but its size only the second, so tufts stay round in
    // a crown that is wider than high.
    auto tuft = [&](double out, double degrees, double share) {
        const Point way = polar(out, degrees);
        f.ball(middle + Point{way.x * size.first, way.y * size.second}, size.second * share, soft);
    };
    // The rim is laid from 90 degrees to both sides in turn: 90, 123, 57, 156, 24 and so on to 255
    // and 285. This needs the whole-number division, which drops the half before the 33 is
    // applied.
    for (int i = 0; i < 11; i++)
        tuft(0.6, 90 + (i % 2 ? 1 : -1) * (i + 1) / 2 * 33, 0.33 + 0.02 * among(4, i, seed, 1));
    for (int i = 0; i < 4; i++) tuft(0.27, 60 + i * 95 + seed * 20, 0.42);
    for (int i = 0; i < 5; i++)
        f.ring(middle + polar(size.second * 0.45, i * 72 + seed * 31), {size.second * 0.25, size.second * 0.14},
               sugar[1], 20, 170);
}

SPRITE(sprBentStalk, {.width = 16, .height = 14, .origin = {14, 14}}, [](Figure& f, int) {
    f.strand({{4, 15}, {4, 8}, {8, 6}, {14, 6}}, {4, 3}, Bone).outline();
});

// Later variants are smaller and sit lower: radius 11 at height 12, 9 at 21, 7 at 30. The last one
// skips to flavour 3.
SPRITE(sprLollipop, standing(26, 46), [](Figure& f, int variant) {
    const double size = 11 - 2 * variant;
    const Point middle{13, 12.0 + 9 * variant};
    const Ramp& sugar = flavours[variant == 2 ? 3 : variant];
    f.limb({13, 46}, middle, 1.1, whipped_cream).block(middle, size, sugar, 2);
    std::vector<Point> spiral;
    // The angle grows with the size, so the windings keep a similar gap: 825 degrees at size 11,
    // 525 at size 7, about 4 pixels apart in both.
    for (double turn = 0; turn < 1; turn += 0.015)
        spiral.push_back(middle + polar(turn * (size - 1.8), turn * size * 75) - Point{0.5, 0.5});
    f.stroke(spiral, whipped_cream[1], 2);
    for (double side : {-1, 1})
        f.flat({{13, middle.y + size + 3}, {13 + side * 5, middle.y + size}, {13 + side * 5, middle.y + size + 6}},
               flavours[4][2]);
    f.outline(Colour{});
});
MOVES(sprLollipop, {.leans = 1.2});

SPRITE(sprCandyCane, standing(20, 40), [](Figure& f, int variant) {
    const double top = 9 + 6 * variant;
    std::vector<Point> joints{{9, 40}};
    // The crook goes 210 degrees round, 30 more than a half circle, so its end turns back towards
    // the stick.
    for (int degrees = 0; degrees <= 210; degrees += 30) joints.push_back(Point{12.5, top} + polar(4.5, 180 - degrees));
    draw_twist(f, joints, 2, flavours[variant == 1 ? 0 : 3]);
    f.outline(Colour{});
});

// The centres lie on the bottom edge at 15, so only the upper halves show, as domes. The flavours
// go on by two with each variant: 0 1 2, then 2 3 4, then 4 0 1.
SPRITE(sprGumdrops, standing(30, 15), [](Figure& f, int variant) {
    constexpr double drops[][3] = {{14, 7, 13}, {6, 5, 8}, {23, 5.5, 10}};
    for (int i = 0; i < 3; i++) {
        const auto [x, half, height] = drops[i];
        const Ramp& sugar = flavours[(variant * 2 + i) % 5];
        f.ball({x, 15}, {half, height}, sugar, 0);
        for (int grain = 0; grain < 5; grain++)
            f.dot({x - 3 + among(6, grain, i, 4), 14.0 - among(whole(height) - 3, grain, i, 5)}, whipped_cream[1]);
    }
    f.outline(Colour{});
});

SPRITE(sprCupcake, standing(28, 36), [](Figure& f, int variant) {
    const Ramp& paper = flavours[variant];
    f.flat({{3, 23}, {25, 23}, {22, 36}, {6, 36}}, paper[2]);
    for (double x = 0; x < 6; x++) f.stroke({{5 + x * 3.6, 24}, {7 + x * 2.7, 35}}, paper[x < 2 ? 1 : 3]);
    f.block({14, 22}, {12, 3}, sugared(Wood), 3);
    draw_swirl(f, {14, 22}, 11, 17, variant == 1 ? sugared(Pink) : whipped_cream);
    // The remainders scatter six crumbs without chance: the columns run 8, 15, 10, 17, 12, 19, and
    // no two share a row.
    for (int i = 0; i < 6; i++) f.dot({8.0 + i * 7 % 12, 13.0 + i * 5 % 7}, flavours[i % 5][2], 2, 1);
    f.outline(Colour{});
});

SPRITE(sprFlossTree, standing(56, 76), [](Figure& f, int variant) {
    const double crown = 23 + 7 * variant;
    draw_twist(f, {{28, 76}, {28, crown}}, 2.2, sugared(far(Pink)));
    draw_floss(f, {28, crown}, {27.0 - 2 * variant, 22.0 - variant},
               variant == 1 ? flavours[1]
               : variant    ? flavours[4]
                            : Pink,
               variant);
    f.outline(Colour{});
});
MOVES(sprFlossTree, {.leans = 1.5});

// Nine frames are three variants in three poses: the remainder by 3 picks height and flavour, the
// quotient bends the flame. Frame 7 is variant 1 with its flame to the right. The poses = 3 below
// relies on this order.
SPRITE(sprBirthdayCandle, standing(10, 36, 9), [](Figure& f, int frame) {
    const double top = 12 + 4 * (frame % 3), flicker = frame / 3 - 1;
    draw_twist(f, {{5, 36}, {5, top + 2}}, 2, flavours[frame % 3]);
    f.dot({5, top - 2}, Wood[3], 1, 3).limb({5, top - 4}, {5 + flicker, top - 10}, {2.2, 0.5}, Ramp(Gold[2]));
    f.dot({4, top - 6}, Cream, 2, 3).outline(Colour{});
});
MOVES(sprBirthdayCandle, {.poses = 3, .pace = 6, .flickers = true});

// It was planted point first, and took root.
SPRITE(sprSoftIce, standing(26, 54), [](Figure& f, int variant) {
    constexpr Ramp wafer = sugared(Gold, 0.35);
    f.flat({{4, 27}, {22, 27}, {14, 54}, {12, 54}}, wafer[2]).flat({{17, 27}, {22, 27}, {14, 54}}, wafer[3]);
    for (double y = 29; y < 47; y += 5) {
        const double half = (54 - y) * 0.3;
        f.stroke({{13 - half, y}, {11 + half, y + 5}}, wafer[3]).stroke({{12 + half, y}, {14 - half, y + 5}}, wafer[3]);
    }
    draw_swirl(f, {13, 29}, 12, 27, variant == 0 ? whipped_cream : variant == 1 ? flavours[0] : sugared(Pink));
    f.outline(Colour{});
});

SPRITE(sprLiquorice, standing(24, 22), [](Figure& f, int variant) {
    constexpr Ramp black = sugared(far(Earth), 0.12);
    auto allsort = [&](Point middle, const Ramp& paste) {
        f.block(middle, {5.5, 5}, paste, 8)
            .dot(middle + Point{-5, -2}, black[3], 11, 1)
            .dot(middle + Point{-5, 1}, black[3], 11, 2);
    };
    allsort({6.5, 17}, flavours[variant]);
    // The second flavour is two further on, so variant 2 reaches flavours[4], the last there is.
    f.ball({17.5, 16.5}, 5.5, flavours[variant + 2]).ball({17.5, 16.5}, 2.4, black);
    if (variant != 1) allsort({11.5, 7}, whipped_cream);
    f.outline(Colour{});
});

SPRITE(sprNecklacePost, standing(8, 46, 1), [](Figure& f, int) {
    draw_twist(f, {{4, 46}, {4, 5}}, 1.5, flavours[3]);
    f.ball({4, 3.5}, 3, flavours[2]).outline(Colour{});
});
SPRITE(sprCandyNecklace, {.width = 80, .height = 18}, [](Figure& f, int) {
    // Beads lie 5 apart from 2.5 to 77.5, so the next length of 80 goes on with the same gap.
    for (int i = 0; i < 16; i++) f.ball({2.5 + i * 5, 3 + 11 * wave(i, 30)}, 2.4, flavours[i % 5]);
    f.outline(Colour{});
});
MOVES(sprCandyNecklace, {.billows = 1.5});
constinit const Garland candy_necklace{sprNecklacePost, sprCandyNecklace, {0, -42}};
