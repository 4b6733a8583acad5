// The water world: a town that forgot to surface. One window is lit in every house; nobody knows by whom.
#include "worlds/sunken/scenery.h"
#include "art/filters.h"
#include "art/scenery_kit.h"
#include "effects/backdrops.h"
#include "effects/moving_backdrops.h"

namespace {
// Stands ahead of the tones, which are built from it: within a file such objects are set up in the
// order they are written.
const WorldLook& look = sunken_look;
const Tones far_away = tones(look, 0), midway = tones(look, 1), close_by = tones(look, 2);

// A crooked house: `lean` is how far its roof has drifted to the right.
void house(Scenery& s, double x, double foot, double wide, double high, double lean, const Tones& t, int lit_window) {
    // Turns house measures into pixels. `across` runs from -1 to 1 between the walls, `up` from 0
    // at the foot to 1 at the roof's ridge, and `lean` grows with `up`, so the foot never moves.
    // With x 36, foot 92, wide 50, high 84 and lean 6, at(1, 0.62) is 36 + 25 + 3.72 = 64.72
    // across and 92 - 52.08 = 39.92 down.
    auto at = [&](double across, double up) { return Point{x + across * wide / 2 + lean * up, foot - up * high}; };
    s.flat({at(-1, 0), at(-1, 0.62), at(1, 0.62), at(1, 0)}, t.hill);
    s.flat({at(0.5, 0), at(0.5, 0.62), at(1, 0.62), at(1, 0)}, t.shade);
    // Starts at 0.6 although the wall ends at 0.62, so that no gap shows between them, and juts
    // out by a quarter of the half width on both sides.
    s.flat({at(-1.25, 0.6), at(-0.1, 1), at(0.2, 1), at(1.25, 0.6)}, t.lit);
    s.flat({at(0.1, 1), at(0.2, 1), at(1.25, 0.6), at(0.6, 0.6)}, t.hill);
    // Its foot slopes with the roof and lies inside it, so it has to come after the roof and
    // leaves no sky beneath.
    s.flat({at(0.5, 0.78), at(0.5, 1.04), at(0.75, 1.04), at(0.75, 0.7)}, t.shade);  // chimney
    // Windows count from the lower left: 0 and 1 below, 2 and 3 above, the odd ones on the right.
    // A `lit_window` outside 0 to 3 leaves the house dark.
    for (int i = 0; i < 4; ++i) {
        Point corner = at(i % 2 ? 0.12 : -0.68, i / 2 ? 0.5 : 0.27);
        // An eighth of the width, 6 pixels for a house 50 wide; the floor of 2 keeps windows
        // visible in the narrowest ones.
        int size = std::max(2, whole(wide / 8));
        s.box(whole(corner.x), whole(corner.y), size, size + 1, i == lit_window ? t.lamp : t.nearer);
    }
    s.flat({at(-0.2, 0), at(-0.2, 0.17), at(0.1, 0.17), at(0.1, 0)}, t.nearer);
}

void street_lamp(Scenery& s, int x, int foot, int height, const Tones& t) {
    s.box(x, foot - height, 1, height, t.shade)
        .box(x - 1, foot - height - 1, 3, 1, t.shade)
        .box(x - 1, foot - height - 4, 3, 3, t.lamp);
    // The middle of the lamp: its three pixels run from x - 1 to x + 2, and from height + 4 down
    // to height + 1 above the foot.
    s.glow({x + 0.5, foot - height - 2.5}, 11, t.lamp);
}

void weed(Scenery& s, int x, int foot, int height, double sway, const Tones& t) {
    for (int j = 0; j < height; ++j) {
        // The factor j / height holds the root still and lets the tip swing furthest, up to 1.6 *
        // 1.6 = 2.56 pixels. `sway` only shifts the wave. Multiplying by the sine first keeps the
        // division out of whole numbers, where it would give 0.
        int bend = whole(1.6 * std::sin(j * 0.22 + sway) * j / height * 1.6);
        s.speck(x + bend, foot - j, t.hill);
        // A leaf at every fifth pixel, on alternating sides: j = 2 to the left, 7 to the right, 12
        // to the left again.
        if (j % 5 == 2) s.speck(x + bend + (j % 2 ? 1 : -1), foot - j - 1, t.lit);
    }
}
}

SPRITE(sprTown_far, whole_layer, [](Scenery& s, int) {
    // Per house: x, width, height and lean. All of them share the foot at 166.
    const double roofs[][4] = {{20, 30, 54, 2},   {52, 24, 74, -3}, {84, 34, 46, 3},   {124, 26, 66, 4},
                               {158, 34, 50, -4}, {196, 22, 84, 2}, {226, 32, 52, -2}, {262, 28, 62, 5},
                               {296, 30, 44, -3}, {330, 24, 70, 3}};
    // Every third house has a light, and i % 4 moves it about: houses 0, 3, 6 and 9 light windows
    // 0, 3, 2 and 1. The 9 given to the others matches no window.
    for (int i = 0; i < 10; ++i)
        house(s, roofs[i][0], 166, roofs[i][1], roofs[i][2], roofs[i][3], far_away, i % 3 ? 9 : i % 4);
    // Comes last so that the ground, whose top lies round 162, covers the feet at 166.
    s.hills({.top = 162, .swing = 3, .waves = 2}, far_away.nearer, midway.nearer);
});

SPRITE(sprTown_near, whole_layer, [](Scenery& s, int) {
    // The ground has to be laid first, because the lamps and weeds below ask for its ridge to
    // stand on.
    s.hills({.top = 174, .swing = 6, .waves = 2, .phase = 0.3, .melt = 1}, close_by.hill, close_by.nearer);
    for (int x : {34, 150, 282}) street_lamp(s, x, s.ridge(x) + 1, 34, close_by);
    // x also serves for variety: it sets the height, 14 + 60 % 13 = 22 for the first and 15 for
    // the one at 66, and the phase of the bend, so neighbours don't sway alike.
    for (int x : {60, 66, 70, 118, 190, 196, 240, 246, 318, 325}) weed(s, x, s.ridge(x) + 1, 14 + x % 13, x, close_by);
});

SPRITE(sprHouse_1, standing(76, 92),
       [](Scenery& s, int frame) { house(s, 36, 92, 50, 84 - 6 * frame, 6 - 5 * frame, midway, frame); });
SPRITE(sprHouse_2, standing(56, 120),
       [](Scenery& s, int frame) { house(s, 27, 120, 34, 112 - 8 * frame, 5 * frame - 5, midway, 3 - frame); });
SPRITE(sprHouse_3, standing(104, 74),
       [](Scenery& s, int frame) { house(s, 50, 74, 74, 68 - 5 * frame, 4 * frame - 4, midway, 1 + frame); });

// Light that falls in from a surface far above and wanders two pixels to and fro.
SPRITE(sprLightShafts, view_sized(8), [](Scenery& s, int frame) {
    // Left edge and width of each shaft. The width is scaled further down, from 0.7 of it at the
    // top to nearly 1.2 at the last row.
    const double shafts[][2] = {{30, 26}, {96, 12}, {170, 34}, {236, 16}, {300, 22}};
    for (auto& shaft : shafts)
        for (int y = 0; y < 200; ++y) {
            // The shaft slants to the left, 70 pixels over 200 rows. An eighth of a turn a frame
            // closes the loop after eight frames, and the shaft's own x as phase keeps the five
            // from wandering in step.
            double left = shaft[0] - y * 0.35 + 2 * std::sin(frame * std::numbers::pi / 4 + shaft[0]),
                   wide = shaft[1] * (0.7 + y / 400.0);
            // Three pixels at either edge get half the strength, for a soft border. Downward the
            // light fades in eight steps of 25 rows: at y = 100 the 0.16 has become 0.08, and in
            // the last step 0.02.
            for (int x = whole(left); x < left + wide; ++x)
                s.shine(x, y, look.sky[3],
                        (std::min(x - left, left + wide - x) < 3 ? 0.08 : 0.16) * (1 - std::floor(y / 25.0) / 8));
        }
});

MONOCHROME(sprHouse_1_mono, sprHouse_1);
MONOCHROME(sprHouse_2_mono, sprHouse_2);
MONOCHROME(sprHouse_3_mono, sprHouse_3);

// ---- How far away each stands

SKY(objSky_Water, sunken_look);

// The first number goes with the distance: 0.5 for the far town, 0.2 for the near one, 0.1 for the
// single houses below.
BACKDROP_LAYER(objTown_far, sprTown_far, 0.5, 0);
BACKDROP_LAYER(objTown_near, sprTown_near, 0.2, 0);
BACKDROP_LAYER(objLightShafts, sprLightShafts, 0.7, 0, 0, 0.05);

BACKDROP_FIGURE(objHouse_1, sprHouse_1, 0.1);
BACKDROP_FIGURE(objHouse_2, sprHouse_2, 0.1);
BACKDROP_FIGURE(objHouse_3, sprHouse_3, 0.1);

// ---- Ripples on the sea's floor

// Each stretch is as long as the way to the next.
static constexpr int drift = 2, between = 101;  // pixels a frame, frames
SPRITE(sprWaterFlooranim, {.width = drift * between, .height = 14, .frames = 8}, [](Picture& picture, int frame) {
    for (int x = 0; x < picture.width; x++) {
        // One full turn over the width. The waves below multiply it by whole numbers only, so the
        // right edge meets the left edge of the next stretch; a fraction there would show as a
        // seam.
        double around = x * 2 * std::numbers::pi / picture.width, time = frame * std::numbers::pi / 4;
        for (int line = 0; line < 3; line++) {
            // The lines lie round 3, 7 and 11 and stray by at most 2.6, from 0.4 to 13.6 in a
            // picture 14 high. The two waves take `time` with opposite signs and so run against
            // each other.
            double height =
                3 + 4 * line + 1.6 * std::sin(around * (9 - 2 * line) + time) + std::sin(around * 4 - time + line);
            // Above 0.5 a pixel is strong, down to -0.2 it is faint, and below that it is left
            // out, which makes the gaps.
            double bright = std::sin(around * (5 + line) + line * 2 - time);  // broken light, not a line
            if (bright > -0.2)
                picture.set(x, whole(height), Colour::with_opacity(Sea[1].argb, bright > 0.5 ? 150 : 80));
        }
    }
});

KIND(objWaterFlooranim, DriftingBy, sprWaterFlooranim, { pace = drift, plays = 0.2; }).depth(300);

// Names the kind to send rather than one instance, so a new stretch can follow after each period.
VARIANT(objWaterFloor, DriftSource, { sends = &info<objWaterFlooranim>, period = between; });
