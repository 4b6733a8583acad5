/*
 * Paints four small props in the dusk ramp, lit with Cream, and makes a sprite out of a picture of
 * another one. Each prop is worked out from its variant number, which shifts reed tips, shrinks
 * and flips the shell, rocks the boat or lowers the lamp, so the three variants need no drawings
 * of their own.
 */
#include "worlds/mind/decor.h"

#include "art/figure.h"
#include "art/scenery_kit.h"
#include "runtime/canvas.h"

constexpr Ramp dusk{0xb09cdc, 0x7c68a8, 0x54447c, 0x382c58};

// Their heads are the stars that did not make it up.
SPRITE(sprDreamReeds, standing(26, 44), [](Figure& f, int variant) {
    for (int i = 0; i < 4; i++) {
        // The remainder scatters the tips between rows 5 and 24: variant 1 gives 11, 18, 5 and 12,
        // so the tips lie at rows 16, 23, 10 and 17.
        const Point foot{10.0 + 2 * i, 44}, tip{4.0 + 6 * i, 5.0 + (i * 7 + variant * 11) % 20};
        f.line({foot, {(2 * foot.x + tip.x) / 3, (foot.y + tip.y) / 2}, tip}, dusk[2 + i % 2]);
        f.dot(tip + Point{-2, 0}, dusk[1], 5).dot(tip + Point{0, -2}, dusk[1], 1, 5).dot(tip, Cream);
    }
    f.outline({});
});
MOVES(sprDreamReeds, {.leans = 2});

SPRITE(sprDreamShell, standing(26, 18), [](Figure& f, int variant) {
    f.group({.at = {13, 18}, .scale = 1 - 0.15 * variant, .mirrored = variant == 1}, [&] {
        f.limb({-10, -3}, {-3, -6}, {1.5, 5}, dusk).ball({3, -8}, 8, dusk).ball({7, -5}, {3.5, 4.5}, dusk[4]);
        f.ring({1, -9}, 4.5, dusk[3], 20, 290).ring({1, -9}, 1.8, dusk[3], 160, 400);
    });
    f.outline({});
});

SPRITE(sprPaperBoat, standing(34, 22), [](Figure& f, int variant) {
    f.group({.at = {17, 22}, .tilt = 7.0 * (variant - 1)}, [&] {
        f.flat({{-8, -7}, {0, -19}, {0, -7}}, dusk[1]).flat({{0, -19}, {8, -7}, {0, -7}}, dusk[2]);
        f.flat({{-15, -11}, {0, -6}, {9, 1}, {-9, 1}}, dusk[1]).flat({{15, -11}, {0, -6}, {9, 1}}, dusk[3]);
    });
    f.outline({});
});

// Somebody has left a light on.
SPRITE(sprNightLight, standing(44, 58), [](Picture& picture, int variant) {
    const double top = 10 + 4 * variant;
    Scenery(picture).glow({22, top + 10}, 20, Cream);
    Figure f(picture);
    f.limb({22, 57}, {22, top + 12}, 1, dusk).ball({22, 58}, {6, 3}, dusk, 0);
    f.form({{17, top, cusp}, {27, top, cusp}, {32, top + 13, cusp}, {12, top + 13, cusp}},
           {Cream, 0xf0dcb8, 0xc8a8b0, dusk[2]}, {.puff = 0.5});
    f.dot({27, top + 13}, dusk[1], 1, 7).outline({});
});

Sprite remembered(const char* name, const Sprite& original, int width, int height, double degrees) {
    const Point middle(width / 2, height / 2);
    // The original is captured by reference and must outlive this sprite; the rest is copied.
    // Halves are whole numbers, so a width of 45 turns round column 22.
    return {name, {.width = width, .height = height, .origin = middle}, [=, &original](Canvas& canvas, int) {
                canvas.picture(original.frame(0), middle.x, middle.y, {.turn = degrees},
                               Point(original.width / 2, original.height / 2));
            }};
}
