/*
 * Paints three pictures of one size, pixel by pixel and then with figures on top. Each sprite
 * fills its background first, with near_candle() giving the light, then has things() lay the
 * objects over it, and calls melt() last so that background and objects fade out together. The
 * candle's place is shared, so the light falls from about the same spot in all three.
 */
#include "story/opening/card_places.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/sky.h"
#include "runtime/canvas.h"

using brush::lumps;
using brush::scatter;

namespace {

constexpr Sprite::Shape upper_part{.width = 352, .height = 130};
// The middle of the picture's width. The mirrored shapes below count from the same 176.
constexpr Point candle_light{176, 82};

// The place melts into the dark round the words and at both edges.
void melt(Picture& p) {
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            // Both run from about 0 at the border to 1 further in, 46 pixels from the sides and 22
            // from the bottom, and the smaller one decides. At x 23 aside is 0.5, so the dark
            // shows through in part. The top edge is left whole.
            const double aside = std::min(x, p.width - 1 - x) / 46.0, below = (p.height - y) / 22.0;
            if (!dithers(x, y, std::min(aside, below))) p.at(x, y) = Ink;
        }
}

double near_candle(double x, double y) {
    // 1 at the flame, and about 0.37 at 100 pixels aside or 52 above or below: a wide, low pool of
    // light.
    return std::exp(-std::hypot((x - candle_light.x) / 100, (y - candle_light.y) / 52));
}

void things(Picture& p, const std::function<void(Figure&)>& draw) {
    Picture layer(p.width, p.height);
    {
        // The inner block ends the figure's life before its layer is copied onto the picture. The
        // callers' lambdas run inside this call, so what they capture by reference is still there.
        Figure f(layer);
        f.outline(Colour{});
        draw(f);
    }
    Canvas(p).picture(layer, 0, 0);
}

}

// A picnic above, a cave below, and in the rock two eyes that are shut.
SPRITE(sprUnderTheGrass, upper_part, [](Picture& p, int) {
    constexpr Colour evening[] = {0x2b2a5e, 0x54418a, 0x9b5a9c},
                     soil[] = {0x7c4c50, 0x5c3646, 0x432a40, 0x2c1c34, 0x20152a},
                     cave[] = {0x17102a, 0x221838, 0x33244e, 0x4a3468, 0x6a4a86};
    for (int x = 0; x < p.width; x++) {
        // The borders of the layers depend on x alone, so they are worked out once for a column;
        // the chain below then takes the first one that y has not yet reached.
        const double grass = 17 + 2.5 * std::sin(x / 37.0) + 1.5 * std::sin(x / 13.0);
        // Half an ellipse: the roof is at 40 in the middle and at 108 from 168 pixels out. The
        // bound of 0.0 keeps the root from a negative number beyond that, as at x 0.
        const double vault = 108 - 68 * std::sqrt(std::max(0.0, 1 - std::pow((x - 176) / 168.0, 2)));
        // One tooth in every 19 columns, seven pixels wide with its tip at the tenth. x / 19 is a
        // whole division, so the columns of a tooth share one length.
        const double tooth = std::max(0.0, 1 - std::abs(x % 19 - 9) / 3.5) * (4 + 12 * scatter(x / 19, 4));
        for (int y = 0; y < p.height; y++) {
            if (y < grass)
                p.at(x, y) = brush::shade(evening, y / grass, x, y);
            else if (y < grass + 3)
                p.at(x, y) = y < grass + 1 ? Leaf[1] : Leaf[3];
            else if (y < vault + tooth)
                p.at(x, y) = brush::shade(soil, (y - grass) / 40 + 0.4 * (lumps(x / 9.0, y / 4.0, 2) - 0.4), x, y);
            else
                p.at(x, y) =
                    brush::shade(cave, 0.85 * near_candle(x, y) + 0.25 * (lumps(x / 24.0, y / 10.0, 5) - 0.4), x, y);
        }
    }
    things(p, [](Figure& f) {
        f.ball({262, 8}, 5, Cream);
        // Nine lamps, 9 pixels apart, run from 128 to 200, between the poles at 126 and 204.
        for (int lamp = 0; lamp < 9; lamp++)
            f.dot({128.0 + 9 * lamp, 8 + 3 * std::sin(lamp * 0.78)}, lamp % 2 ? Gold[1] : Blood[1], 2, 2);
        f.limb({126, 17}, {126, 7}, 0.6, Wood).limb({204, 17}, {204, 7}, 0.6, Wood);
        f.dot({150, 14}, Bone[1], 14, 1)
            .dot({152, 15}, Blood[2], 10, 2)
            .ball({146, 13}, 2, Lilac)
            .ball({168, 13}, 2, Leaf);
        // Things that were dropped at earlier picnics
        f.limb({84, 34}, {96, 30}, 0.8, Steel).ball({99, 29}, {3, 2}, Steel).limb({250, 33}, {262, 37}, 0.8, Steel);
        f.ball({228, 30}, {4, 3}, Bone).dot({226, 30}, Ink).dot({229, 30}, Ink);
        constexpr Ramp skin{0x6c2038, 0x541838, 0x3c1432, 0x2a102a};
        // The face of the rock itself. Its lowest points are at 150, below the picture's 130, so
        // no lower edge of it comes into view.
        f.form({{34, 84},
                {58, 54},
                {112, 46},
                {176, 58},
                {240, 46},
                {294, 54},
                {318, 84},
                {300, 128},
                {240, 150},
                {112, 150},
                {52, 128}},
               skin, {.puff = 0.5});
        for (double side : {-1.0, 1.0}) {
            // Takes the distance from the middle line and mirrors it, so one set of numbers serves
            // both eyes: 62 becomes 114 on the left and 238 on the right.
            auto at = [side](double x, double y, bool sharp = false) { return CurvePoint{176 + side * x, y, sharp}; };
            constexpr Ramp lid{0xd09a24, 0x9c6818, 0x6c4414, 0x442818};
            f.form({at(62, 76, true), at(80, 62), at(104, 58), at(124, 66, true), at(112, 82), at(90, 89), at(72, 86)},
                   lid, {.puff = 0.7});
            f.line({at(62, 76), at(76, 87), at(94, 90), at(112, 83), at(124, 66)}, Ink, 5);
            // The roots rise with their distance from 92, following the curve of the lid: about 87
            // for the lash at 86, and 84 for the one at 74.
            for (double lash : {74.0, 86.0, 98.0, 110.0})
                f.line({at(lash, 88 - std::abs(lash - 92) / 5), at(lash + 3, 95 - std::abs(lash - 92) / 5)}, Ink, 2);
            f.line({at(58, 60), at(82, 46), at(108, 46), at(126, 54)}, Ink, 5);
        }
    });
    melt(p);
});

// Everything hangs ready, and a green light picks out the edges.
SPRITE(sprHerKitchen, upper_part, [](Picture& p, int) {
    constexpr Colour stone[] = {0x120e1c, 0x161a2a, 0x1a2c38, 0x1f4848, 0x2c6c60, 0x4ca888};
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            // Bricks of 26 by 11, with odd rows moved along by half a brick. At y 15 the row is 1,
            // so x 13 gives across 0 and is a joint.
            const int row = y / 11, across = (x + row % 2 * 13) % 26;
            const double joint = y % 11 == 0 || across == 0 ? -0.12 : y % 11 == 1 ? 0.05 : 0;
            // Each brick gets a shade of its own. There are at most 15 to a row, so a factor of 31
            // keeps two bricks from sharing a number. The light is moved 8 pixels to the left of
            // the candle.
            double light =
                0.75 * near_candle(x + 8, y) + joint + 0.12 * (scatter(row * 31 + (x + row % 2 * 13) / 26, 3) - 0.5);
            if (y > 98) {  // flagstones, and the light that falls out over them
                // The light is strongest where fan is 0.9, at x 203 or so at the top of the floor
                // and 230 at the bottom, so it spreads to the right. As y is over 98 here, neither
                // divisor comes near zero.
                const double fan = (x - 190) / (y - 84.0);
                // Replaces the brick light altogether. The last term darkens thin seams that run
                // together at (176, 76); at y 106 they are 5 pixels apart.
                light = 0.24 + 0.4 * std::exp(-std::pow(fan - 0.9, 2) * 2) -
                        ((x - 176) / (y - 76) * 6 - std::floor((x - 176) / (y - 76.0) * 6) < 0.04 ? 0.1 : 0);
            }
            p.at(x, y) = brush::shade(stone, light, x, y);
        }
    things(p, [](Figure& f) {
        constexpr Ramp iron{0x3c8c78, 0x1c3c44, 0x141c2c, 0x100e1a}, meat{0x6c7c68, 0x442c3c, 0x2c1c2c, 0x1c1220};
        f.dot({40, 14}, iron[2], 272, 2).dot({40, 13}, iron[1], 272, 1);
        auto hook = [&](double x) { f.limb({x, 14}, {x, 23}, 0.7, iron); };
        // These are the places of the six things hung below; move one and its hook must move too.
        for (double x : {64.0, 100.0, 132.0, 222.0, 252.0, 290.0}) hook(x);
        f.limb({64, 22}, {64, 44}, 1.6, iron).ball({64, 56}, {14, 13}, iron);   // a pan
        f.limb({100, 22}, {100, 50}, 1.2, iron).ball({100, 54}, {6, 5}, iron);  // a ladle
        f.flat({{125, 24}, {140, 24}, {141, 50}, {124, 46}}, iron[2])
            .flat({{139, 24}, {141, 24}, {142, 50}, {140, 50}}, iron[1]);
        f.limb({222, 22}, {222, 40}, 1.2, iron);
        for (double tine : {-4.0, 0.0, 4.0}) f.limb({222 + tine, 42}, {222 + tine, 56}, 0.9, iron);  // a fork for hay
        f.dot({217, 40}, iron[1], 11, 2);
        f.limb({252, 22}, {252, 30}, 1.2, meat)
            .ball({252, 46}, {10, 16}, meat)
            .dot({248, 38}, meat[1], 2, 12);  // a ham
        f.limb({290, 22}, {290, 38}, 1.6, iron).ball({290, 54}, {17, 16}, iron).ball({290, 54}, {12, 11}, far(iron));
        f.ball({74, 106}, {22, 15}, iron)
            .dot({50, 92}, iron[1], 48, 2)
            .ball({74, 91}, {22, 3}, iron);  // a kettle for one tofu
        f.dot({56, 118}, iron[3], 3, 8).dot({90, 118}, iron[3], 3, 8);
    });
    melt(p);
});

// She has no hands. Their shadows are on the wall already.
SPRITE(sprHerTable, upper_part, [](Picture& p, int) {
    constexpr Colour wall[] = {0x180a18, 0x2a0c1e, 0x4a1028, 0x7a1830, 0xb02c3c, 0xe0604c};
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            // Stripes 18 pixels wide. The 9 puts the candle's x in a lighter one: 185 % 36 is 5.
            const bool stripe = (x + 9) % 36 < 18;
            p.at(x, y) = brush::shade(wall, 0.95 * near_candle(x, y) + 0.08 + (stripe ? 0.05 : 0), x, y);
        }
    // Its last tone is the wall's darkest, so the shadows sink into the unlit parts and stand out
    // near the candle. They are drawn without shading or lines, to lie flat.
    constexpr Ramp shadow{0x2c0c20, 0x240a1c, 0x1c0a1a, 0x180a18};
    things(p, [&](Figure& f) {
        for (double side : {-1.0, 1.0}) {
            const double x = 176 + side * 92;
            f.strand({{x + side * 62, 140}, {x + side * 44, 104}, {x + side * 16, 82}}, {20, 10}, shadow,
                     {.shadow = 0, .lined = false});
            // The hand is drawn once, small and for the left side; scale and mirroring make both
            // from it.
            f.group({.at = {x, 72}, .scale = 2.6, .mirrored = side > 0}, [&] {
                f.form({{-9, -6}, {2, -9}, {8, -3}, {8, 5}, {0, 9}, {-9, 7}}, shadow, {.shadow = 0, .lined = false});
                for (double knuckle = -6; knuckle <= 6; knuckle += 4)
                    f.limb({2, knuckle}, {9, knuckle + 0.5}, 2.1, shadow);
            });
            f.limb({x + side * -10, 108}, {x + side * -16, 34}, {3, 2.4}, shadow);
            // The upper end of the handle just drawn. The left hand's gets four tines and the
            // right hand's a blade, both measured from here.
            const Point top{x - side * 16, 34};
            if (side < 0) {
                f.dot(top + Point{-9, 0}, shadow[1], 20, 4);
                for (double tine : {-8.0, -2.0, 4.0, 10.0})
                    f.limb(top + Point{tine, 2}, top + Point{tine + 1.5, -24}, {1.8, 1}, shadow);
            } else
                f.form({{top.x - 3, top.y + 4, cusp},
                        {top.x - 10, top.y - 4},
                        {top.x - 11, top.y - 18},
                        {top.x + 4, top.y - 30, cusp},
                        {top.x + 4, top.y + 4, cusp}},
                       shadow, {.shadow = 0, .lined = false});
        }
    });
    // Has to come last, or the arms, which reach down to 140, would be cut off hard at the bottom
    // edge.
    melt(p);
});
