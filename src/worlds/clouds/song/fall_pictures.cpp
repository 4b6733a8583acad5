/*
 * Paints the scenery for the way down, from the sky under the broken stage to the ploughed turf
 * and the small sprites that go with it. The helpers paint_sky, cloud and broken_stage write
 * straight into the Picture they are given. The sprite painters call them from back to front,
 * because later paint covers earlier paint. Irregular detail comes from scatter and lumps, fed
 * with positions or counters, and the same arguments have to give the same value, or boards and
 * clouds would break up into noise.
 */
#include "worlds/clouds/song/fall_pictures.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/meadow_kit.h"
#include "art/scenery_kit.h"
#include "runtime/canvas.h"

using brush::scatter;

namespace {

constexpr int margin = 8, horizon = 590;
constexpr Point sun{306, 570};
constexpr Colour rosy[] = {0xffd8b0, 0xf0a0a0, 0xb86c9c, 0x7c4c8c}, dusky[] = {0xa888c8, 0x7860ac, 0x544490, 0x383070};

void paint_sky(Picture& picture, brush::Shades colours, int top, int foot, int stars) {
    const double height = foot - top;
    for (int y = top; y < foot; y++)
        for (int x = 0; x < picture.width; x++) picture.at(x, y) = brush::shade(colours, (y - top) / height, x, y);
    Scenery s(picture);
    // The stars follow the gradient, which would otherwise cover them. A count of 0 leaves the sky
    // bare, as in the sunset.
    for (int i = 0; i < stars; i++)
        s.shine(whole(scatter(i, 1) * picture.width), top + whole(scatter(i, 2) * height), Cream,
                0.2 + 0.6 * scatter(i, 3));
}

// Heaped up in the middle, and flat below.
void cloud(Picture& picture, Point middle, double half, brush::Shades shades) {
    // The cloud is heaped in a picture of its own, then laid down with foot on middle. A half of
    // 56 gives a width of 112 + 36 = 148, so 18 pixels are left over on either side for the outer
    // puffs.
    Picture heap(whole(2 * half) + 36, 56);
    const Point foot{heap.width / 2.0, 44};
    for (int row = 0; row < 2; row++) {
        std::vector<Scenery::Puff> puffs;
        // The back row comes first, and the front row covers it in closer steps and reaches 10
        // pixels further out. For a half of 56 they start at -40 and -50, so x stays within half
        // and full above 0.
        for (double x = -half + 16 - 10 * row; x < half - 14 + 10 * row; x += 13 - 4 * row) {
            // A parabola, 1 in the middle and 0 at half. It lifts the back puffs, while the front
            // ones keep near the foot line and make the flat base.
            const double full = 1 - x * x / half / half, luck = scatter(whole(x + middle.y), row);
            puffs.push_back(
                {foot + Point{x, row ? 2 * luck : -full * (8 + 12 * luck)}, 6 + full * (8 - 4 * row + 6 * luck)});
        }
        // The front row reads shades[3] through row + 2, so a cloud needs at least four shades.
        Scenery(heap).cumulus(puffs, {shades[row + 1], shades[3], shades[row], shades[row + 2], Cream});
    }
    Canvas(picture).picture(heap, middle.x, middle.y, {}, foot);
}

// The stage from below, with the hole that the god's head has left in it. The front row has come to look.
void broken_stage(Picture& picture) {
    constexpr Colour planks[] = {0x84543c, 0x5c3838, 0x3c2434, 0x24182c}, house[] = {0xffe8a0, 0xf0a060, 0xb04058};
    constexpr Point hole{184, 19};
    constexpr int edge = 46;
    for (int y = 0; y < edge + 3; y++)
        for (int x = 0; x < picture.width; x++) {
            // The boards get narrower further down: board k begins at y = 46 * (k / 10) ^ 0.8, so
            // the first is about 7 pixels high and the last under 4.
            const double row = std::pow(y / 46.0, 1.25) * 10, across = x - hole.x;
            const int plank = int(row);
            // Undoes the power above for the middle of the board. The whole board thus has one
            // height within the hole, and its end breaks off straight instead of following the
            // curve.
            const double rise = (46 * std::pow((plank + 0.5) / 10, 0.8) - hole.y) / 17.5;
            // Half the width of the hole, picked separately for the left and right end of each
            // board. Board 3 lies nearly level with the centre and gets 70 * 0.8 to 70 * 1.2, or
            // 56 to 84 pixels. From board 7 down rise passes 1, max makes the root 0, and the
            // boards stay whole.
            const double gap =
                70 * std::sqrt(std::max(0.0, 1 - rise * rise)) * (0.8 + 0.4 * scatter(plank, across > 0));
            // Distance from the broken end, below 0 inside the hole. On a whole board the -8 keeps
            // it at 8 or more; otherwise the middle would be painted as a broken edge.
            const double from_end = std::abs(across) - (gap > 0 ? gap + 3 * scatter(y, 3) : -8);
            const bool seam = row - plank < 0.2 || (x + plank * 37) % 83 == 0;
            picture.at(x, y) =
                y >= edge      ? (y == edge ? Gold[3] : Gold[4])
                : from_end < 0 ? brush::shade(house, std::min(1.0, std::hypot(across / 90, (y - 28) / 44.0)), x, y)
                : from_end < 2
                    ? Wood[1]
                    : brush::shade(planks, std::min(1.0, from_end / 170 + 0.4 * seam + 0.2 * scatter(plank, 9)), x, y);
        }
    Figure f(picture);
    for (auto [at, tilt] : {std::pair{Point{-50, 0}, -125.0}, {{-21, -6}, -165}, {{13, -7}, 172}, {{46, -1}, 130}})
        f.group({.at = hole + at, .tilt = tilt}, [&] {
            constexpr Colour shadow = 0x381430;
            for (double side : {-1, 1}) f.limb({{side * 4, -3}, {side * 7, -8}, {side * 6, -12}}, {2, 0.5}, shadow);
            f.ball({0, 13}, {10, 9}, shadow).ball({0, 0}, 6.5, shadow);
            for (double side : {-1, 1}) f.ball({side * 2.6, -1}, 1.8, Cream).ball({side * 2.4, -1.8}, 0.9, Ink);
        });
    f.flat({{246, 30}, {252, 28}, {240, 66}, {238, 59}, {234, 63}}, Wood[2]).stroke({{247, 31}, {237, 58}}, Wood[1]);
    // The microphone has stayed behind, on its lead.
    f.line({{122, 22}, {127, 40}, {126, 64}}, Ink)
        .limb({126, 63}, {126, 69}, {0.9, 1.3}, Steel[4])
        .ball({126, 72}, 3, Steel);
    f.outline(Colour{});
}

}

SPRITE(sprAfterTheShow, brush::whole_view(), [](Picture& picture, int) {
    constexpr Colour sky[] = {0x1c2464, 0x34449c, 0x6c64bc, 0xd088b4, 0xffc49c};
    paint_sky(picture, sky, 0, picture.height, 50);
    cloud(picture, {250, 196}, 90, rosy);
    cloud(picture, {40, 186}, 70, rosy);
    cloud(picture, {70, 232}, 100, dusky);
    cloud(picture, {320, 228}, 80, dusky);
    Scenery s(picture);
    // The beam is centred on 184, the x of the hole, and widens by a quarter of a pixel a row on
    // both sides. floor lets it fade in bands of 12 rows, from 0.28 at y = 20 to 0 from y = 159
    // on.
    for (int y = 20; y < 170; y++)
        for (int x = 128 - y / 4; x < 240 + y / 4; x++) s.shine(x, y, Cream, 0.28 * std::floor((170 - y) / 12.0) / 12);
    broken_stage(picture);
    for (double x : {22, 346}) cloud(picture, {x, 52}, 62, dusky);
});

SPRITE(sprShaft, {.width = 352 + 2 * margin, .height = shaft_height + 2 * margin, .origin = {margin, margin}},
       [](Picture& picture, int) {
           constexpr Colour sky[] = {0xd088b4, 0x8c68b4, 0x54418a, 0x3e3474, 0x2b2a5e},
                            sunset[] = {0x2b2a5e, 0x3e3474, 0x54418a, 0x784c94, 0x9b5a9c,
                                        0xc47094, 0xe08a8a, 0xf6b088, 0xffd8a0},
                            sea[] = {0xe89c94, 0xb06c98, 0x7c5494, 0x584480, 0x3c3468},
                            rock[] = {0xa86c98, 0x805490, 0x644880};
           // The last screenful starts here. sky ends with the colour that sunset begins with, so
           // no edge shows where the two gradients meet.
           constexpr int last_view = margin + shaft_height - screen_height;
           paint_sky(picture, sky, 0, last_view, 100);
           paint_sky(picture, sunset, last_view, horizon, 0);
           Scenery(picture).glow(sun, 24, Cream).ball(sun, 15, 15, Cream);
           cloud(picture, {44, 90}, 76, rosy);
           cloud(picture, {330, 140}, 70, rosy);
           cloud(picture, {70, 250}, 64, dusky);
           cloud(picture, {310, 330}, 70, dusky);
           cloud(picture, {30, 400}, 60, dusky);
           cloud(picture, {340, 522}, 44, dusky);
           meadow::cape(picture, 40, 84, 28, horizon, rock);
           // Sets every pixel from the horizon down outright, so it has to come after the sun, the
           // clouds and the cape.
           for (int y = horizon; y < picture.height; y++)
               for (int x = 0; x < picture.width; x++) {
                   // Dividing x by 9 stretches the ripples sideways. sunlit is 1 straight below
                   // the sun and falls to 0 at 8 pixels from it on the horizon, but at 28 pixels
                   // forty rows further down, so the bright path widens towards the viewer.
                   const double ripple = brush::lumps(x / 9.0, y, 3),
                                sunlit = 1 - std::abs(x - sun.x) / (8 + (y - horizon) * 0.5);
                   picture.at(x, y) = ripple < sunlit * 0.6
                                          ? Colour(0xffe0b0)
                                          : brush::shade(sea, (y - horizon) / 70.0 + (ripple > 0.84) * 0.2, x, y);
               }
       });

SPRITE(sprShaftCloud, {.width = 150, .height = 58, .origin = {75, 44}, .frames = 2}, [](Picture& picture, int frame) {
    // With a half of 56 the heap measures 148 by 56, which leaves one pixel free on each side of
    // the frame.
    cloud(picture, {75, 45}, 56, frame ? dusky : rosy);
});

// The turf that the head has ploughed up, and what is left of its ring.
SPRITE(sprIslandTurf, {.width = 368, .height = 70, .origin = {margin, 34}}, [](Picture& picture, int) {
    constexpr Ramp gold{White, Gold[1], Gold[1], Gold[2]};
    // Both pieces of the ring start below the surface of the turf, at y = 40 and 38, so the grass
    // painted next buries their ends.
    Figure(picture)
        .strand({{276, 40}, {280, 16}, {296, 6}, {310, 14}}, 3, gold)
        .strand({{70, 38}, {62, 24}, {50, 22}}, 3, gold);
    for (int x = 0; x < picture.width; x++) {
        auto mound = [x](double at) { return std::exp(-(x - at) * (x - at) / 500); };
        const double top = 33 - 11 * mound(112) - 9 * mound(246) + 3 * brush::lumps(x / 14.0, 0, 2);
        // Each column starts up to 2.6 pixels above top, which gives the turf a ragged fringe.
        for (int y = whole(top - 2.6 * scatter(x, 15)); y < picture.height; y++) {
            const double dark =
                (y - top) / 60 + 0.3 * brush::lumps(x / 16.0, y / 2.5, 5) + 0.16 * (scatter(x, y / 3 + x % 3) - 0.4);
            picture.at(x, y) = brush::shade(meadow::grass, dark, x, y);
        }
    }
    // Comes last, so that grass and gold are changed together.
    picture = meadow::in_other_light(picture, meadow::dusk, 0.22);
});

// It gets smaller from frame to frame.
SPRITE(sprLastCloud, {.width = 48, .height = 22, .origin = {24, 4}, .frames = 3}, [](Figure& f, int frame) {
    constexpr Ramp vapour{White, Pink[1], Lilac[1], Lilac[2]};
    // The scales are 1, 0.72 and 0.44. The group sits almost on the origin, so the cloud shrinks
    // towards the spot where it is placed.
    f.group({.at = {24, 3}, .scale = 1 - 0.28 * frame}, [&] {
        f.ball({-14, 7}, {7, 5}, vapour).ball({14, 7}, {7, 5}, vapour);
        f.ball({-6, 7}, {9, 7}, vapour).ball({6, 8}, {9, 8}, vapour);
    });
});

// Far out and against the sun. Its lamp is red in one frame and blue in the other.
SPRITE(sprFarPoliceBoat, {.width = 36, .height = 28, .origin = {18, 24}, .frames = 2}, [](Picture& picture, int frame) {
    const Colour lamp = frame ? Blood[2] : Sea[2];
    // The halo goes down first, so that the hull stands dark in front of it.
    Canvas(picture).circle({17, 9}, 8, lamp, 0.35);
    Figure(picture)
        .flat({{2, 18}, {33, 20}, {31, 25}, {8, 25}}, Ink)
        .dot({12, 13}, Ink, 12, 7)
        .ball({27, 16}, {3, 4}, Ink)
        .dot({13, 15}, Cream, 3, 2)
        .dot({18, 15}, Cream, 2, 2)
        .ball({17, 10.5}, 2.5, lamp)
        .dot({5, 24}, Sea[1], 6, 1)
        .dot({28, 25}, Sea[1], 7, 1)
        .outline(Colour{});
});
