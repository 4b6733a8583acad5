/*
 * Paints the plants and street furniture of the drowned town as sprites, with the variant number
 * changing size, tilt or colour. Shared helpers do the repeated work: branch() grows coral by
 * recursion, lantern() serves both the standing lamp and the hanging one, and draw_hanging_weed()
 * trails strands from whatever has an edge. Colours are mostly mixed towards the haze by
 * drowned(), and positions that look random come from fixed seeds.
 */
#include "worlds/sunken/decor.h"

#include "art/scenery_kit.h"
#include "art/sky.h"
#include "art/soil.h"

namespace {
constexpr Ramp reef[] = {drowned(Pink), drowned(Ember, 0.2), drowned(Lilac, 0.15)}, wood = drowned(Wood);

// Draws one limb, then two shorter ones from its end, until forks reaches 0 and a ball closes the
// tip. Starting with 3 gives 1 + 2 + 4 + 8 = 15 limbs, the thickness falling from 1.95 to 0.9.
void branch(Figure& f, Point from, double way, double length, int forks, const Ramp& ramp) {
    const Point to = from + polar(length, way);
    f.limb(from, to, 0.9 + 0.35 * forks, ramp);
    if (forks == 0) {
        f.ball(to, 1.3, ramp[1]);
        return;
    }
    for (double side : {-1, 1}) {
        const double spread = 22 + 6 * among(4, whole(to.x + side), whole(to.y), 1);
        // 0.8 * way + 18 leaves 90, straight up, where it is and draws other angles towards it: 96
        // becomes 94.8 before the spread. Without it the outer twigs would curl over and down.
        branch(f, to, 0.8 * way + 18 + side * spread, length * 0.85, forks - 1, ramp);
    }
}

// From the top of its cap.
void lantern(Figure& f, Point top) {
    f.group({.at = top}, [&] {
        f.flat({{-5, 5}, {5, 5}, {3.4, 15}, {-3.4, 15}}, Ember[1]).ball({0, 10}, {2.6, 3.6}, Gold[1]);
        f.dot({-1, 9}, Cream, 2, 3).stroke({{-5, 5}, {-4, 14}}, verdigris[3]).stroke({{4, 5}, {3, 14}}, verdigris[4]);
        // The cap is drawn after the glass and its bars, to cover their upper ends.
        f.flat({{0, 0}, {7, 6}, {-7, 6}}, verdigris[3]).flat({{0, 0}, {-1, 6}, {-7, 6}}, verdigris[2]);
        f.dot({-4, 15}, verdigris[3], 8, 2);
    });
}
}

void draw_hanging_weed(Figure& f, Point from, double width, double longest, int seed) {
    for (int x = 1; x < width; x += 2 + among(3, x, seed, 2)) {
        // A strand has between 0.2 and 1.0 of longest: among(6, ...) gives 0 to 5, and 0.2 + 0.16
        // * 5 = 1. The seed alone varies strands of the same width and length.
        const int length = whole(longest * (0.2 + 0.16 * among(6, x, seed, 4)));
        for (int y = 0; y < length; y++)
            f.dot(from + Point{x + std::round(wave(y + 3 * x, 14) * y / 9), double(y)}, seaweed[y < 2 ? 2 : 3 - x % 2],
                  y < length / 2 ? 2 : 1);
    }
}

SPRITE(sprKelp, standing(26, 84), [](Figure& f, int variant) {
    const double high = 76 - 20 * variant;
    // Leaves, stalk and bladders take their places from this one curve, so they stay joined when
    // it changes. up counts from the ground, at row 84.
    auto stem = [&](double up) { return Point{13 + 2.2 * wave(up + 9 * variant, 44), 84 - up}; };
    int side = 1;
    for (double up = 3; up < high - 4; up += 6, side = -side) {
        const Point at = stem(up);
        const double out = side * (9 - up / 22);
        f.form({{at, cusp}, at + Point{out * 0.8, -4}, {at + Point{out, -15}, cusp}, at + Point{out * 0.35, -8}},
               side > 0 ? far(seaweed) : seaweed, {.puff = 0.6, .shadow = 0, .lined = false});
    }
    for (double up = 0; up < high; up++) f.dot(stem(up), seaweed[2]);
    for (double up = 9; up < high; up += 12) f.ball(stem(up) + Point{1, 0}, 1.4, drowned(Gold, 0.4));
    f.outline(Colour{});
});
MOVES(sprKelp, {.leans = 4});

SPRITE(sprCoral, standing(36, 30), [](Figure& f, int variant) {
    // The variant indexes reef directly, so a variant beyond the three ramps would read past the
    // end.
    branch(f, {18, 31}, 96 - 6 * variant, 8.5 - variant, 3, reef[variant]);
    f.ball({11, 29}, {5, 4}, reef[(variant + 1) % 3]).ball({24, 30}, {4, 3}, drowned(Gold, 0.35)).outline(Colour{});
});

SPRITE(sprSeaFan, standing(34, 30), [](Figure& f, int variant) {
    const Ramp& ramp = reef[(variant + 2) % 3];
    const double size = 22 - 3 * variant;
    for (double reach = 7; reach < size; reach += 3) f.ring({17, 26}, {reach * 0.85, reach}, ramp[3], 35, 145);
    for (double way = 38; way < 150; way += 13) {
        // The 0.85 squeezes x as it does for the rings, so ribs and rings share one oval.
        // whole(way) % 3 adds 2, 0, 1 in turn, which makes the rim uneven.
        const Point tip = Point{17, 26} + Point{polar(size * 0.85, way).x, polar(size + whole(way) % 3, way).y};
        f.stroke({{17, 26}, tip}, ramp[2]).dot(tip, ramp[1]);
    }
    f.limb({17, 30}, {17, 23}, 1.3, far(ramp)).outline(Colour{});
});
MOVES(sprSeaFan, {.leans = 2});

SPRITE(sprTubeSponges, standing(24, 26), [](Figure& f, int variant) {
    const Ramp ramp = variant == 1 ? reef[2] : drowned(variant ? Ember : Gold, 0.35);
    // The tallest tube comes first, so that the shorter ones stand in front of it.
    for (Point top : {Point{11, 4}, {18, 10}, {5, 13}, {14, 18}}) {
        top.y += variant;
        f.part([&] { f.limb({12 + (top.x - 12) * 0.5, 27}, top + Point{0, 2}, {2, 3.2}, ramp); }, {.shadow = 1});
        f.ball(top, {3.2, 1.8}, ramp[1]).ball(top, {2, 1}, ramp[4]);
    }
    f.outline(Colour{});
});

// Still lit. Nobody has come to say otherwise.
SPRITE(sprDrownedLamp, standing(40, 76), [](Picture& picture, int variant) {
    const double tilt = variant == 0 ? 0 : variant == 1 ? 5 : -7;
    // The glow must find the flame by itself, because it is painted before the tilted group. The
    // 56 matches the lantern: its top is at -66 and its flame 10 lower. Change the tilt or height
    // in both places.
    const Point flame = Point{20, 76} + polar(56, 90 + tilt);
    for (int y = 0; y < 40; y++)
        for (int x = 0; x < 40; x++)
            if (const int ring = whole(distance({x + 0.5, y + 0.5}, flame) / 5); ring < 3)
                picture.set(x, y, Colour::with_opacity(Ember[1].argb, 96 - 32 * ring));
    Figure f(picture);
    f.group({.at = {20, 76}, .tilt = tilt}, [&] {
        f.limb({0, 0}, {0, -50}, {1.8, 1}, verdigris).block({0, -5}, {3, 7}, verdigris).ball({0, -14}, 2.6, verdigris);
        f.limb({-6, -44}, {6, -44}, 0.8, verdigris);
        lantern(f, {0, -66});
        draw_hanging_weed(f, {-7, -44}, 7 + 3 * variant, 16, variant);
    });
    f.outline(Colour{});
});

SPRITE(sprDrownedBench, standing(38, 22, 1), [](Figure& f, int) {
    for (double x : {6, 32}) f.limb({{x, 3}, {x, 15}, {x + (x < 19 ? -2 : 2), 22}}, 1.2, far(verdigris));
    for (double y : {4, 9, 15}) f.dot({3, y}, wood[2], 32, 3).dot({3, y}, wood[1], 32, 1);
    draw_hanging_weed(f, {20, 3}, 12, 11);
    for (double way = 20; way < 360; way += 72) f.limb({10, 8}, Point{10, 8} + polar(4, way), {1.4, 0.6}, reef[1]);
    f.outline(Colour{});
});

// The post is late.
SPRITE(sprPillarBox, standing(18, 34, 1), [](Figure& f, int) {
    const Ramp red = drowned(Ember);
    f.block({9, 21}, {6, 14}, red, 8).ball({9, 8}, {7.5, 5}, red, 0.3).dot({2, 31}, verdigris[4], 14, 3);
    f.dot({5, 13}, red[4], 8, 2).dot({6, 19}, drowned(Bone)[2], 5, 6);
    draw_hanging_weed(f, {7, 14}, 6, 14, 3);
    for (Point at : {Point{4, 28}, {6, 29}, {13, 26}, {12, 5}}) f.dot(at, drowned(Bone)[1], 2, 1);
    f.outline(Colour{});
});

SPRITE(sprDrownedBicycle, standing(40, 25, 1), [](Figure& f, int) {
    const Ramp steel = drowned(Steel, 0.4);
    for (double x : {9, 31}) {
        // Half a turn is enough, since a stroke passes through the hub: four strokes make eight
        // spokes.
        for (double way = 0; way < 180; way += 45)
            f.stroke({Point{x, 17} + polar(6, way), Point{x, 17} - polar(6, way)}, steel[3]);
        f.ring({x, 17}, 8, steel[4]).ring({x, 17}, 7, steel[2]);
    }
    f.stroke({{9, 17}, {15, 7}, {27, 7}, {19, 17}, {9, 17}}, reef[1][1]).stroke({{19, 17}, {14, 4}}, reef[1][2]);
    f.stroke({{31, 17}, {26, 2}, {22, 1}}, steel[1]).dot({11, 3}, wood[2], 6, 2);
    draw_hanging_weed(f, {17, 7}, 9, 9);
    f.outline(Colour{});
});

SPRITE(sprHangingWeed, {.width = 36, .height = 28, .origin = {18, 1}, .frames = 3}, [](Figure& f, int variant) {
    draw_hanging_weed(f, {4, 0}, 27, 26 - 6 * variant, variant);
    f.outline(Colour{});
});
MOVES(sprHangingWeed, {.swings = 2});

SPRITE(sprHangingLantern, {.width = 16, .height = 52, .origin = {8, 0}, .frames = 3}, [](Figure& f, int variant) {
    // Chains of 4, 18 and 32. The lantern takes 17 rows more, so the longest ends at 49 of the
    // sprite's 52.
    const int chain = 4 + 14 * variant;
    for (int y = 0; y < chain + 1; y++) f.dot({7.0 + y / 2 % 2, double(y)}, verdigris[2 + y / 2 % 2]);
    lantern(f, {8, double(chain)});
    f.outline(Colour{});
});
MOVES(sprHangingLantern, {.swings = 1.5});

SPRITE(sprCandlelight, {.width = 128, .height = 128, .origin = {64, 64}}, [](Picture& picture, int) {
    constexpr int rings = 5;
    for (int y = 0; y < 128; y++)
        for (int x = 0; x < 128; x++) {
            const double near = rings * (1 - distance({63.5, 63.5}, Point(x, y)) / 62);
            // The fraction of near is dithered between two steps of opacity. At distance 31 near
            // is 2.5, so pixels get 13 * 2 or 13 * 3, which hides the edges of the rings.
            if (near > 0)
                picture.set(x, y, Colour::with_opacity(0xf0a090, 13 * (int(near) + dithers(x, y, near - int(near)))));
        }
});
