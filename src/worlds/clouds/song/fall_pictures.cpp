#include "worlds/clouds/song/fall_pictures.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "runtime/canvas.h"

using brush::scatter;

namespace {

constexpr int margin = 8, horizon = 590;
constexpr Colour rosy[] = {0xffd8b0, 0xf0a0a0, 0xb86c9c, 0x7c4c8c}, dusky[] = {0xa888c8, 0x7860ac, 0x544490, 0x383070},
                 nightly[] = {0x5c6cac, 0x404c8c, 0x2c3468, 0x20244c};

void paint_sky(Picture& picture, brush::Shades colours, int stars) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++)
            picture.at(x, y) = brush::shade(colours, 1.0 * y / picture.height, x, y);
    Scenery s(picture);
    for (int i = 0; i < stars; i++)
        s.shine(whole(scatter(i, 1) * picture.width), whole(scatter(i, 2) * picture.height), Cream,
                0.2 + 0.6 * scatter(i, 3));
}

// Heaped up in the middle, and flat below.
void cloud(Picture& picture, Point middle, double half, brush::Shades shades) {
    Picture heap(whole(2 * half) + 36, 56);
    const Point foot{heap.width / 2.0, 44};
    for (int row = 0; row < 2; row++) {
        std::vector<Scenery::Puff> puffs;
        for (double x = -half + 16 - 10 * row; x < half - 14 + 10 * row; x += 13 - 4 * row) {
            const double full = 1 - x * x / half / half, luck = scatter(whole(x + middle.y), row);
            puffs.push_back(
                {foot + Point{x, row ? 2 * luck : -full * (8 + 12 * luck)}, 6 + full * (8 - 4 * row + 6 * luck)});
        }
        Scenery(heap).cumulus(puffs, {shades[row + 1], shades[3], shades[row], shades[row + 2], Cream});
    }
    Canvas(picture).picture(heap, middle.x, middle.y, {}, foot);
}

void palm(Scenery& s, Point foot, Point crown, Colour colour) {
    for (double t = 0; t < 1; t += 0.02)
        s.ball({foot.x + (crown.x - foot.x) * t * t, foot.y + (crown.y - foot.y) * t}, 3 - 1.3 * t, 2, colour);
    for (int angle : {-5, 30, 70, 115, 150, 188})
        for (double t = 0; t < 1; t += 0.04) {
            const Point at = crown + polar(28 * t, angle) + Point{0, 17 * t * t};
            s.box(whole(at.x), whole(at.y), 2, 2 + whole(t * 25) % 2 * whole(5 * wave(t, 2)), colour);
        }
}

}

SPRITE(sprAfterTheShow, brush::whole_view(), [](Picture& picture, int) {
    constexpr Colour sky[] = {0x1c2464, 0x34449c, 0x6c64bc, 0xd088b4, 0xffc49c};
    paint_sky(picture, sky, 50);
    cloud(picture, {250, 196}, 90, rosy);
    cloud(picture, {40, 186}, 70, rosy);
    cloud(picture, {70, 232}, 100, dusky);
    cloud(picture, {320, 228}, 80, dusky);
    // The hole that the god's head has left in the stage, from below.
    Scenery s(picture);
    for (int y = 0; y < 150; y++)
        for (int x = 150 - y / 3; x < 218 + y / 3; x++) s.shine(x, y, Cream, 0.05 * (5 - y / 30));
    for (double side : {-1, 1}) {
        cloud(picture, {184 + side * 130, 22}, 86, dusky);
        Figure f(picture);
        f.group({.at = {184, 0}, .mirrored = side < 0}, [&] {
            f.flat({{40, 4}, {49, 6}, {39, 37}, {37, 30}, {33, 34}}, Wood[2]).stroke({{41, 8}, {36, 28}}, Wood[1]);
            f.flat({{52, 6}, {60, 6}, {58, 27}, {55, 22}, {51, 30}}, Wood[3]);
            f.form({{70, 0, cusp},
                    {104, 0, cusp},
                    {100, 38, cusp},
                    {93, 31, cusp},
                    {86, 52, cusp},
                    {81, 36, cusp},
                    {74, 43, cusp}},
                   far(Blood), {.puff = 0.5});
            f.fold({{80, 6}, {82, 20}, {81, 34}}).fold({{93, 6}, {94, 18}, {93, 29}});
        });
        f.outline(Colour{});
    }
});

SPRITE(sprShaft, {.width = 352 + 2 * margin, .height = shaft_height + 2 * margin, .origin = {margin, margin}},
       [](Picture& picture, int) {
           constexpr Colour sky[] = {0xd088b4, 0x8c68b4, 0x504898, 0x2c3070, 0x181c48, 0x141c44, 0x24407c, 0x2c5490};
           paint_sky(picture, sky, 150);
           Scenery s(picture);
           s.glow({306, 500}, 34, Cream).ball({306, 500}, 13, 13, Cream).ball({302, 497}, 3, 3, 0xe8dcb0);
           cloud(picture, {44, 90}, 76, rosy);
           cloud(picture, {330, 140}, 70, rosy);
           cloud(picture, {70, 250}, 64, dusky);
           cloud(picture, {310, 330}, 70, dusky);
           cloud(picture, {30, 400}, 60, nightly);
           cloud(picture, {340, 522}, 44, nightly);
           constexpr Colour sea[] = {0x1c3468, 0x14244c, 0x101838};
           for (int y = horizon; y < picture.height; y++)
               for (int x = 0; x < picture.width; x++) {
                   const double ripple = brush::lumps(x / 9.0, y, 3),
                                moonlit = 1 - std::abs(x - 306) / (8 + (y - horizon) * 0.5);
                   picture.at(x, y) = ripple < moonlit * 0.6 ? mix(Cream, Sea[2], 0.35)
                                      : ripple > 0.84        ? Sea[4]
                                                             : brush::shade(sea, (y - horizon) / 70.0, x, y);
               }
           palm(s, {34, 650}, {52, 548}, 0x0c1430);
           palm(s, {22, 650}, {10, 578}, 0x0c1430);
           palm(s, {352, 650}, {344, 576}, 0x0c1430);
       });

SPRITE(sprShaftCloud, {.width = 150, .height = 58, .origin = {75, 44}, .frames = 3}, [](Picture& picture, int frame) {
    cloud(picture, {75, 45}, 56, frame == 0 ? rosy : frame == 1 ? dusky : nightly);
});

// The sand that the head has ploughed up, and what is left of its ring.
SPRITE(sprIslandDune, {.width = 368, .height = 70, .origin = {margin, 34}}, [](Picture& picture, int) {
    constexpr Colour sand[] = {0xb8a8b0, 0x84749c, 0x585080, 0x342c58};
    Figure(picture)
        .strand({{276, 40}, {280, 16}, {296, 6}, {310, 14}}, 3, Gold)
        .strand({{70, 38}, {62, 24}, {50, 22}}, 3, Gold);
    for (int x = 0; x < picture.width; x++) {
        auto mound = [x](double at) { return std::exp(-(x - at) * (x - at) / 500); };
        const double top = 33 - 11 * mound(112) - 9 * mound(246) + 3 * brush::lumps(x / 14.0, 0, 2);
        for (int y = whole(top); y < picture.height; y++) {
            const double dark = (y - top) / 42 + 0.3 * brush::lumps(x / 16.0, y / 2.5, 5);
            picture.at(x, y) = brush::shade(sand, y < top + 1 ? 0 : std::min(dark, 1.0), x, y);
        }
    }
});

// It gets smaller from frame to frame.
SPRITE(sprLastCloud, {.width = 48, .height = 22, .origin = {24, 4}, .frames = 3}, [](Figure& f, int frame) {
    constexpr Ramp vapour{White, Pink[1], Lilac[1], Lilac[2]};
    f.group({.at = {24, 3}, .scale = 1 - 0.28 * frame}, [&] {
        f.ball({-14, 7}, {7, 5}, vapour).ball({14, 7}, {7, 5}, vapour);
        f.ball({-6, 7}, {9, 7}, vapour).ball({6, 8}, {9, 8}, vapour);
    });
});
