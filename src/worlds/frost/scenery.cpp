// Vuzezerid: before dawn, breath hanging in the air. Somebody left the cutlery out and it froze into a palace.
#include "worlds/frost/scenery.h"

#include "art/filters.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "effects/backdrops.h"
#include "runtime/room.h"
#include "state/room_names.h"

namespace {
const WorldLook& look = frost_look;
const Tones far_away = tones(look, 0), midway = tones(look, 1), close_by = tones(look, 2);

// The devil is near: the same shapes in jam.
Tones reddened(Tones t) {
    // The mean of the three channels picks the red: a mean of 150 goes 0.75 of the way from
    // Blood[4] to Blood[3]. Light and dark parts of a shape thus stay apart.
    auto red = [](Colour c) { return mix(Blood[4], Blood[3], (c.red() + c.green() + c.blue()) / 3.0 / 200); };
    return {red(t.hill), red(t.nearer), mix(red(t.lit), Blood[2], 0.25), mix(red(t.shade), Ink, 0.3), Blood[2]};
}

// A mountain with its left flank in the light and a cap of snow that runs down in tongues.
void peak(Scenery& s, double x, double top, double foot, double half, const Tones& t) {
    for (int y = whole(top); y < foot; ++y) {
        // The power below 1 makes the flanks bulge: halfway down, a peak with half = 40 is already
        // about 22 wide to each side, not 20.
        double down = (y - top) / (foot - top), wide = half * std::pow(down, 0.85);
        double ridge = x + 3 * std::sin(y * 0.31 + x) * down;
        for (int i = whole(x - wide); i <= x + wide; ++i) {
            // Snow covers about a third of the height, give or take 4 rows by column, which makes
            // the tongues. From 6 to 62 that is some 19 rows.
            bool lit = i < ridge, snow = y - top < (foot - top) * 0.34 + 4 * std::sin(i * 0.9 + x);
            s.speck(i, y,
                    snow                              ? (lit ? mix(t.lit, White, 0.4) : t.lit)
                    : lit                             ? t.hill
                    : dithers(i, y, down * 1.2 - 0.3) ? t.nearer
                                                      : t.shade);
        }
    }
}

// Each length lies between 0.1 and 1 of longest. Upward, the roots stand on top + longest and the
// tips rise from there; otherwise they hang from top. The second, narrower triangle lights the
// left side.
void icicles(Scenery& s, int top, int longest, const Tones& t, double seed, bool upward) {
    for (int x = 0, i = 0; x < 352; x += 11, ++i) {
        double reach = longest * (0.55 + 0.45 * std::sin(i * 2.3 + seed)), half = 6 + 2 * std::sin(i * 1.3);
        double base = top + longest, tip = upward ? base - reach : top + reach, root = upward ? base : top;
        s.flat({{x + 5.0, tip}, {x + 5 + half, root}, {x + 5 - half, root}}, t.hill);
        s.flat({{x + 5.0, tip}, {x + 5 - half * 0.2, root}, {x + 5 - half, root}}, t.lit);
    }
}
}

SPRITE(background173, whole_layer, [](Scenery& s, int) {
    const double peaks[][3] = {{30, 6, 40},  {300, 3, 46},  {92, 14, 34}, {232, 10, 36},
                               {150, 0, 52}, {340, 18, 30}, {196, 22, 26}};
    // Later peaks cover earlier ones, so the order of the table is the order of depth. The hills
    // come last and hide the feet.
    for (auto& p : peaks) peak(s, p[0], p[1], 62, p[2], far_away);
    s.hills({.top = 50, .swing = 4, .waves = 3}, far_away.nearer, midway.nearer);
});

// One side of a crag catches the light; gullies of snow run down both.
void draw_range(Scenery& s, std::initializer_list<Summit> summits, const Tones& t) {
    const Colour snow = mix(t.lit, White, 0.45), shaded_snow = mix(t.hill, t.lit, 0.8);
    // Summits listed later are painted over earlier ones. The caller lists them from the highest
    // down, which leaves the low ones in front.
    for (auto [x, top] : summits)
        for (int y = top; y < 130; ++y) {
            const double down = y - top;
            // The arcsine of a sine is a zigzag with straight sides. Its reach grows with the
            // distance from the summit and stops at about 4 after 20 rows, so the tip stays sharp.
            // Each seed shifts the zigzag, so that ridge, flanks and snow line do not run
            // parallel.
            auto jag = [&](double seed) {
                return std::min(down / 5, 4.0) * std::asin(std::sin(down * 0.19 + seed + x)) / 1.6;
            };
            const double ridge = x + down * 0.12 + 1.6 * jag(0);
            for (int i = whole(x - down * 0.95 + jag(2)); i <= x + down * 0.9 + jag(4); ++i) {
                // Dividing by the distance from the summit spreads the gullies like a fan as the
                // crag widens, instead of letting them run straight down.
                const double gully = std::asin(std::sin((i - x) / (down + 14) * 17 + x));
                // A smaller top means deeper snow: before the jags, a summit at 2 has about 33
                // rows of it and one at 36 has 22.
                const bool lit = i < ridge, white_there = down < 34 - top / 3.0 + 7 * gully + jag(1);
                s.speck(i, y,
                        dithers(i, y, (y - 72) / 36.0) ? t.hill
                        : white_there                  ? (lit ? snow : shaded_snow)
                        : lit                          ? t.hill
                                                       : t.shade);
            }
        }
    s.box(0, 108, s.picture.width, s.foot - 108, t.hill);
}

SPRITE(sprHighPeaks, whole_layer, [](Scenery& s, int) {
    // draw_range reads the hill, lit and shaded tones; the second and the last are here to fill up
    // the Tones.
    draw_range(s, {{206, 2}, {40, 16}, {290, 30}, {128, 36}}, {0x6498c4, 0x6498c4, 0x88b8d8, 0x3c6c9c, look.accent});
});

// Waterfalls that stopped on their way down.
SPRITE(background177, whole_layer, [](Scenery& s, int) {
    const Tones& t = midway;
    s.hills({.top = 26, .swing = 9, .waves = 2, .phase = 0.4, .form = Scenery::round}, t.hill, t.nearer);
    for (int x : {52, 168, 262})
        for (int i = -9; i < 10; ++i) {
            // Every column of ice starts at the ridge under its own x, and the outermost ones 3
            // lower than the middle, so the top of the fall is rounded. The lengths run from about
            // 27 to 41.
            int top = s.ridge(x + i) + std::abs(i) / 3, length = 34 + whole(7 * std::sin(i * 1.9 + x));
            s.box(x + i, top, 1, length, i % 4 == 0 ? t.shade : i % 4 == 1 ? mix(t.lit, White, 0.35) : t.lit);
        }
});

SPRITE(background174, whole_layer, [](Scenery& s, int) {
    // The roots stand at 22 + 34 = 56, and the hills drawn afterwards close over them.
    icicles(s, 22, 34, close_by, 1, true);
    s.hills({.top = 54, .swing = 3, .waves = 3, .melt = 1}, close_by.hill, close_by.nearer);
});

SPRITE(background178, whole_layer, [](Scenery& s, int) {
    for (int i = 0; i < 9; ++i) {
        double x = i * 39 + 9 * std::sin(i * 2.0), y = 58 + 9 * std::sin(i * 1.7), half = 10 + 5 * std::sin(i * 2.9);
        s.flat({{x - half, y},
                {x - half * 0.4, y - 3},
                {x + half * 0.8, y - 2},
                {x + half, y},
                {x + half * 0.5, y + 4},
                {x - half * 0.6, y + 5}},
               close_by.hill);
        // The lit top shares the upper four corners of the floe but leaves out the lower two, so a
        // darker rim stays visible as its thickness.
        s.flat({{x - half, y}, {x - half * 0.4, y - 3}, {x + half * 0.8, y - 2}, {x + half, y}},
               mix(close_by.lit, White, 0.25));
    }
});

// Clouds like breath: thin, and a little warmer than the air.
static void breath(Scenery& s, double seed, double size) {
    const Colour colour = mix(look.sky[1], look.sky[2], 1 - 0.22 * seed);
    for (int i = 0; i < 3; ++i)
        s.cloud({60 + i * 118 + 20 * std::sin(seed + i), 8.0 + 5 * i}, size + 9 * std::sin(seed * 2 + i), 3.5, colour);
}
SPRITE(background179, whole_layer, [](Scenery& s, int) { breath(s, 0, 40); });
SPRITE(background180, whole_layer, [](Scenery& s, int) { breath(s, 1, 32); });
SPRITE(background182, whole_layer, [](Scenery& s, int) { breath(s, 2, 48); });
SPRITE(background183, whole_layer, [](Scenery& s, int) { breath(s, 3, 26); });

// A palace of frozen cutlery: fork towers, spoon domes, knife spires.
SPRITE(background186, whole_layer, [](Scenery& s, int) {
    const Tones t = midway;
    const Colour gleam = mix(t.lit, White, 0.35);
    // Every pole runs down to row 76. The wall and the hills are drawn after the towers and hide
    // their lower ends, so the towers must come first.
    auto pole = [&](int x, int top, int width) {
        s.box(x - width / 2, top, width, 76 - top, t.lit).box(x + width / 2 - 1, top, 1, 76 - top, t.shade);
    };
    // Five prongs 4 apart, the left three gleaming. The head begins 2 above their ends and the
    // pole 2 above the end of the head, so no gap shows at the joints.
    auto fork = [&](int x, int top) {
        for (int i = -2; i < 3; ++i) s.box(x + i * 4 - 1, top, 2, 16, i < 1 ? gleam : t.lit);
        s.flat({{x - 9.0, top + 14.0}, {x + 9.0, top + 14.0}, {x + 3.0, top + 26.0}, {x - 3.0, top + 26.0}}, t.lit);
        pole(x, top + 24, 6);
    };
    auto spoon = [&](int x, int top, double size) {
        // The bowl is 2.8 sizes high with its tip at top, and the pole starts at 2.6, still inside
        // it. At size 13 that is 33.8 of 36.4.
        s.ball({x + 0.0, top + size * 1.4}, size, size * 1.4, t.lit)
            .ball({x - size * 0.2, top + size * 1.25}, size * 0.55, size * 0.9, gleam);
        pole(x, whole(top + size * 2.6), 5);
    };
    auto knife = [&](int x, int top) {
        s.flat({{x - 1.0, top + 0.0},
                {x + 4.0, top + 12.0},
                {x + 4.0, top + 44.0},
                {x - 4.0, top + 44.0},
                {x - 4.0, top + 6.0}},
               t.lit)
            .box(x - 3, top + 8, 1, 34, gleam);
        pole(x, top + 44, 5);
    };
    knife(110, 14);
    knife(238, 18);
    fork(140, 8);
    fork(210, 12);
    spoon(175, 0, 13);
    spoon(92, 34, 7);
    spoon(258, 36, 7);
    s.box(84, 56, 182, 20, t.hill).box(84, 56, 182, 1, gleam);
    // x % 5 is zero at 140, 200 and 260, so three of the fifteen windows have the lamp on.
    for (int x = 92; x < 262; x += 12) s.box(x, 62, 4, 7, x % 5 ? t.shade : t.lamp);
    s.hills({.top = 74, .swing = 5, .waves = 2, .phase = 0.75}, t.hill, t.nearer);
});

SPRITE(background130, whole_layer, [](Scenery& s, int) {
    s.hills({.top = 8, .swing = 4, .waves = 4, .phase = 0.2}, mix(midway.lit, White, 0.2), midway.hill);
    // Multiples and remainders scatter the streaks the same way on every drawing. They fall on
    // rows 16 to 55: number 5 lies at 335, 41 and is 11 wide.
    for (int i = 0; i < 26; ++i) s.box((i * 67) % 352, 16 + i * 29 % 40, 6 + i % 9, 1, midway.lit);
});

static void pillar(Scenery& s, int frame, double wide, const Tones& t) {
    const double w = s.picture.width, h = s.picture.height, middle = w / 2;
    for (int y = 0; y < h; ++y) {
        // The cube keeps the full width near both ends and narrows the middle to 0.55 of it: 14
        // becomes 7.7. The sine roughens the edge, shifted by frame so that the variants differ.
        double half =
            wide * (0.55 + 0.45 * std::pow(std::abs(2 * y / h - 1), 3)) + 1.3 * std::sin(y * 0.23 + frame * 2);
        for (int x = whole(middle - half); x < middle + half; ++x) {
            // -1 is the left edge and 1 the right, so the bands of light keep their proportions
            // where the pillar narrows.
            double across = (x - middle) / half;
            s.speck(x, y,
                    across < -0.72  ? t.hill
                    : across < -0.3 ? mix(t.lit, White, 0.3)
                    : across < 0.15 ? t.lit
                    : across < 0.62 ? t.hill
                                    : t.shade);
        }
    }
    // The cracks wrap within h - 20 rows and so end at least 6 above the foot. The picture must be
    // more than 20 high, or the remainder has nothing to divide by.
    for (int i = 0; i < 4; ++i)
        s.box(whole(middle - wide * 0.4), 14 + (i * 37 + frame * 11) % whole(h - 20), whole(wide * 0.8), 1, t.shade);
}
SPRITE(sprIcePillar, standing(32, 160), [](Scenery& s, int frame) { pillar(s, frame, 14, midway); });
SPRITE(sprIcePillar2, standing(24, 160), [](Scenery& s, int frame) { pillar(s, frame, 9, midway); });
SPRITE(sprIcePillar4, standing(48, 160), [](Scenery& s, int frame) { pillar(s, frame, 22, close_by); });
SPRITE(sprIcePillar5, standing(40, 200), [](Scenery& s, int frame) { pillar(s, frame, 17, far_away); });
SPRITE(sprLayer_FPillar5_red, standing(40, 200),
       [](Scenery& s, int frame) { pillar(s, frame, 17, reddened(far_away)); });

// The centres lie below the picture, so just the caps show. The last ball covers the lit one from
// the lower right and leaves a bright crest on the left. Each further frame is 6 lower: at height
// 44 the top goes from 4 to 10.
static void ice_hill(Scenery& s, int frame, const Tones& t) {
    const double w = s.picture.width, h = s.picture.height;
    s.ball({w / 2, h + 4}, w / 2 - 1, h - 6.0 * frame, t.hill)
        .ball({w / 2 - 3, h + 4}, w / 2 - 9, h - 4 - 6.0 * frame, t.lit);
    s.ball({w / 2 + 5, h + 10}, w / 2 - 9, h - 4 - 6.0 * frame, t.hill);
}
SPRITE(sprIceHill, standing(112, 44), [](Scenery& s, int frame) { ice_hill(s, frame, midway); });
SPRITE(sprIceHill_red, standing(112, 44), [](Scenery& s, int frame) { ice_hill(s, frame, reddened(midway)); });
// The tallest peak is drawn last and stands in front of the other two. Frames differ by the left
// one alone, which moves 6 to the right each time.
SPRITE(sprIceMountain_red, standing(176, 110), [](Scenery& s, int frame) {
    const Tones t = reddened(far_away);
    peak(s, 52 + 6 * frame, 34, 110, 50, t);
    peak(s, 128, 42, 110, 46, t);
    peak(s, 88, 2, 110, 64, t);
});

MONOCHROME(background173_mono, background173);
MONOCHROME(background174_mono, background174);
MONOCHROME(background177_mono, background177);
MONOCHROME(background178_mono, background178);
MONOCHROME(background179_mono, background179);
MONOCHROME(background180_mono, background180);
MONOCHROME(background182_mono, background182);
MONOCHROME(sprIcePillar_mono, sprIcePillar);
MONOCHROME(sprIcePillar2_mono, sprIcePillar2);
MONOCHROME(sprIcePillar4_mono, sprIcePillar4);
MONOCHROME(sprIcePillar5_mono, sprIcePillar5);

// ---- How far away each stands

SKY(objSky_Ice, frost_look);

BACKDROP_LAYER(HighPeaks, sprHighPeaks, 0.85, 78);
// Along the four numbered layers of ice the factor falls from 0.3 to 0.05 while their tones go
// from far_away to close_by. A new layer between them should keep to that order.
BACKDROP_LAYER(objParallax_Ice_1, background173, 0.3, 140);
BACKDROP_LAYER(objParallax_Ice_2, background177, 0.2, 140);
BACKDROP_LAYER(objParallax_Ice_3, background174, 0.1, 125);
BACKDROP_LAYER(objParallax_Ice_4_miniice, background178, 0.05, 120);
BACKDROP_LAYER(objParallax_Ice_5_clouds, background179, 0.4, 55, 0.3);
BACKDROP_LAYER(objParallax_Ice_5_clouds2, background180, 0.4, 85, 0.2);
BACKDROP_LAYER(objParallax_Ice_5_clouds3, background182, 0.4, 105, 0.1);
BACKDROP_LAYER(objParallax_Ice_5_clouds4, background183, 0.4, 10, 0.4);
BACKDROP_LAYER(objParallax_Ice_Palace, background186, 0.4, 125);
BACKDROP_LAYER(objParallaxLayer_IceBed, background130, 0.3, 161);
BACKDROP_LAYER(objParallaxLayer_IceBed_2, background130, 0.2, 138);

BACKDROP_FIGURE(objLayer_FPillar, sprIcePillar, 0.2);
BACKDROP_FIGURE(objLayer_FPillar2, sprIcePillar2, 0.2);
BACKDROP_FIGURE(objLayer_FPillar4, sprIcePillar4, 0.2);
BACKDROP_FIGURE(objLayer_FPillar5, sprIcePillar5, 0.2);
BACKDROP_FIGURE(objIceHill, sprIceHill, 0.2);

// ---- What turns red when the devil is near; his floor sweeps some of it away

class objIceHill_red : public BackdropFigure {
public:
    // The room's name is read once, at construction, so the room must be known before the hill is
    // made.
    objIceHill_red() : BackdropFigure({0.2, 0, room.name == roomFrostLevel_4 ? 1 : 0.3}) {}
};
OBJECT(objIceHill_red, Instance).sprite(sprIceHill_red).depth(400);

class obj_3d_floor_2;
// Stands like any backdrop figure until the floor exists, then loses 0.02 of its opacity a step:
// 50 steps from 1, 15 from 0.3. If the floor goes away midway, the fading stops where it is.
class SweptAway : public BackdropFigure {
public:
    using BackdropFigure::BackdropFigure;
    void step() override {
        BackdropFigure::step();
        if (!exists<obj_3d_floor_2>()) return;
        opacity -= 0.02;
        // Repeated subtraction of 0.02 is not exact and may end a hair above zero, so the test is
        // against a tiny number instead of 0.
        if (opacity < 1e-9) destroy();
    }
};

class objIceMountain_red : public SweptAway {
public:
    objIceMountain_red() : SweptAway({0.1, 0, room.name == roomFrostLevel_4 ? 1 : 0.3, false}) {}
};
OBJECT(objIceMountain_red, Instance).sprite(sprIceMountain_red).depth(400);

class objLayer_FPillar5_red : public SweptAway {
public:
    objLayer_FPillar5_red() : SweptAway({0.2, 0, 0.3, false}) {}
    void step() override {
        // This must come before the base step. Opacity is then back at 1 every time and drops to
        // 0.98 at the lowest, so the pillar never gets near the point where it is destroyed.
        if (room.name == roomIllusion_finale_notchill) opacity = 1;  // there they stand for good
        SweptAway::step();
    }
};
OBJECT(objLayer_FPillar5_red, Instance).sprite(sprLayer_FPillar5_red).depth(400);
