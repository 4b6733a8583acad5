/*
 * Paints the pictures of the arena, partly pixel by pixel from formulas and partly from shapes
 * drawn with Figure. The queen and the tablecloth each have two frames of identical geometry in
 * different colours, because the arena lays the second over the first with varying opacity to make
 * them glow. The frames of eye and grin are stages of opening, picked by number. Sizes, origins
 * and some points inside the pictures are therefore relied on by the drawing code of the arena.
 */
#include "worlds/mind/queen/arena_pictures.h"

#include "art/brush.h"
#include "art/figure.h"

using namespace her_table;

namespace {

constexpr Colour by_candles[] = {0x05040c, 0x0a0616, 0x160a20, 0x2a0f2e, 0x4a1640};
constexpr Colour in_her_light[] = {0x05040c, 0x1a0818, 0x4a0c2c, 0x8c1838, 0xc43a5c};
constexpr Colour damask[] = {0x0a0614, 0x1a0a1e, 0x300f2a, 0x4c1434, 0x701c40};
constexpr Colour glowing[] = {0x12060e, 0x30091c, 0x58102c, 0x8a1a3c, 0xb83050};
constexpr Ramp silver{0x8c5878, 0x5c3a60, 0x3a2448, 0x221634};
constexpr Ramp brass{0x9c5c40, 0x643838, 0x40222c, 0x28141f};

// Takes the distance from the middle line, so one side describes both. The body is an ellipse;
// above y = 62 rise a middle spike and two horns a side, narrowing to nothing at y = -14. At y =
// 24, up is 0.5: the outer horn is centred at 74 + 42 x sin(1.1), about 111, and reaches 8.5 to
// either side.
bool in_her_shape(double out, double y) {
    const double up = (62 - y) / 76;  // along her horns
    if (std::hypot(out / 104, (y - 104) / 80) < 1) return true;
    if (up < 0 || up > 1) return false;
    return std::abs(out - 74 - 42 * std::sin(up * 2.2)) < 17 * (1 - up) ||
           std::abs(out - 36 - 12 * up) < 14 * (1 - up) || out < 13 * (1 - up);
}

// Draws squares in perspective by dividing by the height below eye level, so y must be greater
// than 84. Squares are 26 pixels wide at the near edge and 13 where depth is 2. A pool of light,
// at most 0.25, is added around the plate on dark and light squares alike.
Colour checks(double out, int y, bool glows, int x) {
    constexpr double eye_level = 84;
    const double depth = (near_edge - eye_level) / (y - eye_level);  // 1 at the near edge
    const bool is_dark = (whole(out * depth / 26 + 0.5) + whole(depth * 5)) % 2;
    const double light =
        (is_dark ? 0.35 : 0.62) * std::exp(-out / 260) + 0.25 * std::exp(-std::hypot(out / 90, (y - 158) / 26.0));
    return brush::shade(glows ? std::span(glowing) : std::span(damask), light, x, y);
}

}

SPRITE(sprLoomingQueen, brush::whole_view(2), [](Picture& whole_picture, int frame) {
    Picture picture(352, 224, Ink);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            // The middle lies between columns 175 and 176, which both get 0.5, so the halves
            // mirror exactly.
            const double out = std::abs(x - 175.5);
            const double halo = 1.05 * std::exp(-std::hypot(out / 190, (y - 70) / 100.0));
            // Both palettes begin with the same colour, so her silhouette stays equally black in
            // either frame and only the halo behind it changes.
            const double light = in_her_shape(out, y) ? 0 : halo;
            picture.set(x, y, brush::shade(frame ? in_her_light : by_candles, light, x, y));
        }
    whole_picture = brush::with_margin(picture);
});

SPRITE(sprLoomingEye, {.width = 72, .height = 44, .origin = {36, 22}, .frames = 8}, [](Figure& f, int frame) {
    // Frame 0 is a slit and frame 7 wide open. Only the lids depend on this; iris and pupil keep
    // their place, so the opening uncovers them.
    const double open = frame / 7.0;
    constexpr Ramp red{0x9c2438, 0x7a1830, 0x561026, 0x380a1c};
    f.part([&] {
        f.form({{6, 30, cusp}, {28, 29 - 17 * open}, {67, 11, cusp}, {46, 22 + 14 * open}, {24, 33 + 2 * open}}, red,
               {.puff = 0.4});
        f.patch({{37, 4}, {48, 20}, {38, 40}, {27, 24}}, {0xb87a18, 0x7a4a10, 0x7a4a10, 0x4a2c10});
        f.patch({{38, 6, cusp}, {41, 21}, {37, 38, cusp}, {34, 22}}, Ramp(0x05040c));
    });
    f.outline({});
});

SPRITE(sprLoomingWince, {.width = 72, .height = 44, .origin = {36, 22}}, [](Figure& f, int) {
    constexpr Ramp red{0xf04858, 0xc01c3c, 0x8c1830, 0x4a0c20};
    // Two tapering strokes that meet at the inner corner. Size and origin equal those of the eye,
    // so one can replace the other in place.
    f.strand({{10, 21, cusp}, {34, 15}, {64, 4}}, {5, 1.5}, red)
        .strand({{10, 22, cusp}, {34, 29}, {62, 38}}, {5, 1.5}, red);
    f.outline({});
});

SPRITE(sprLoomingGrin, {.width = 140, .height = 40, .origin = {70, 12}, .frames = 3}, [](Figure& f, int frame) {
    for (double x = -60; x <= 60; x += 10) {
        // The lip is a tilted arc: 14 in the middle, about 7.4 at the left end and 3.4 at the
        // right, which makes the grin crooked. Teeth are longest in the middle, and each frame
        // adds to their length.
        const double at = 70 + x, lip = 14 - x * x / 420 - x / 30, deep = (3 + 3 * frame) * (1.3 - std::abs(x) / 75);
        f.flat({{at - 5, lip + 0.5}, {at + 5, lip - 0.5}, {at, lip + 2 * deep}}, 0xb88a98);
        f.flat({{at, lip + 3 * deep}, {at + 10, lip + 3 * deep - 1}, {at + 5, lip + deep + 1}}, 0x7a5068);
    }
    f.outline({});
});

SPRITE(sprTablecloth, brush::whole_view(2), [](Picture& whole_picture, int frame) {
    Picture picture(352, 224);
    for (int y = whole(far_edge); y < 224; y++)
        for (int x = 0; x < 352; x++) picture.set(x, y, checks(std::abs(x - 175.5), y, frame, x));
    {
        // The inner block ends the Figure before the finished picture is copied out with its
        // margin.
        Figure f(picture);
        f.ball({176, 161}, {86, 21}, silver)
            .ball({176, 160}, {62, 13}, silver[3])
            .ring({176, 160}, {63, 14}, silver[1]);
        f.limb({48, 184}, {70, 152}, {3, 2}, silver).limb({64, 151}, {78, 150}, 2.2, silver);
        for (double tine : {64, 71, 78}) f.limb({tine, 150}, {tine + 8, 134}, {1.4, 0.8}, silver);
        f.limb({304, 184}, {292, 162}, 3, far(silver));
        f.form({{288, 164, cusp}, {270, 132, cusp}, {288, 142}, {298, 160, cusp}}, silver, {.puff = 0.3});
        f.outline({});
    }
    whole_picture = brush::with_margin(picture);
});

// Three arms, of which the left one is the nearest to the middle.
SPRITE(sprCandelabra, {.width = 64, .height = 124, .origin = {32, 16}}, [](Figure& f, int) {
    f.ball({32, 116}, {15, 5}, brass).limb({32, 114}, {32, 52}, {3, 2}, brass);
    for (double knot : {104, 84, 62}) f.ball({32, knot}, {4.5, 3}, brass);
    for (double side : {-1, 1})
        f.limb({{32, 66}, {32 + 12 * side, 70}, {32 + 20 * side, 62}, {32 + 20 * side, 52}}, {2, 1.4}, brass);
    for (double at : {12, 32, 52}) {
        // Side candles stand 10 lower than the middle one. The arena places its flames by the same
        // numbers, 20 to each side and 10 down from the origin, so moving a candle here means
        // moving its flame there.
        const double top = at == 32 ? 18 : 28;
        f.block({at, (top + 50) / 2}, {3, (50 - top) / 2}, Ramp(0x9c6c80, 0x6a4660, 0x442c48, 0x2a1a34), 9);
        f.ball({at, 51}, {5.5, 2}, brass);
    }
    f.outline({});
});

SPRITE(sprTableHem, brush::whole_view(2), [](Picture& whole_picture, int frame) {
    Picture picture(352, 224);
    for (int y = whole(near_edge); y < 224; y++)
        for (int x = 0; x < 352; x++) {
            const double deep = y - near_edge;
            if (frame) {
                const double grain = brush::lumps(x / 38.0, y / 2.5);
                // Runs from light to dark, as silk does below, so a growing value darkens the wood
                // towards the bottom.
                constexpr Colour wood[] = {0x8c4438, 0x5a2430, 0x3a1626, 0x240e1c};
                picture.set(x, y,
                            deep < 1 ? Colour(0xd88068) : brush::shade(wood, 0.15 + deep / 50 + 0.4 * grain, x, y));
                continue;
            }
            constexpr Colour silk[] = {0xc01c3c, 0x8c1834, 0x5c1029, 0x380a20, 0x200818};
            const double fold = 0.5 + 0.5 * std::sin(x / 5.1 + 0.8 * std::sin(x / 23.0) + deep / 40);
            // Scallops 22 pixels wide, 16 across the picture: the edge is at depth 22 where they
            // meet and 27 in their middle.
            const double lace = 22 + 5 * std::abs(std::sin(x * std::numbers::pi / 22));
            Colour colour = brush::shade(silk, 0.12 + 0.45 * fold + deep / 60, x, y);
            // The order counts: the dark below the edge is filled first, then the seam is drawn
            // over it. The other way round, the lower half of the seam would vanish.
            if (deep > lace) colour = 0x10060e;
            if (std::abs(deep - lace) < 1) colour = 0x7a4a10;
            if (deep < 2) colour = deep < 1 ? Blood[1] : Blood[2];
            picture.set(x, y, colour);
        }
    whole_picture = brush::with_margin(picture);
});

// Her fingers, and the cross of wood that they hold.
SPRITE(sprLoomingHand, {.width = 92, .height = 56, .origin = {46, 42}}, [](Figure& f, int) {
    constexpr Ramp skin{0x8c2038, 0x64142c, 0x440c22, 0x2a0818}, nail{0x9c7030, 0x6a4420, 0x442818, 0x2a1814};
    f.strand({{40, -8}, {26, 20}, {22, 38}}, {8, 4}, skin);  // the thumb, behind
    f.form({{4, 34, cusp}, {46, 36}, {88, 34, cusp}, {88, 39, cusp}, {46, 42}, {4, 39, cusp}}, brass, {.puff = 0.6});
    // Painted after the wooden bar, so the fingers close over it while the thumb stays behind.
    // They start above the picture, which lets the hand reach in from outside.
    for (int finger = 3; finger >= 0; finger--) {
        const double root = 40 + 9.0 * finger, tip = 36 + 11.0 * finger, low = 46 - 2.0 * std::abs(finger - 1);
        f.strand({{root, -10}, {root + 3, 14}, {tip + 4, 30}, {tip, low}}, {7, 3}, skin);
        f.flat({{tip - 2.5, low - 3}, {tip + 2.5, low - 3}, {tip - 1, low + 6}}, nail[1]);
    }
});
