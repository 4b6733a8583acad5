// Behind the tombs: the glacier with its own dim light, and before it the shelves of the dead or the works that keep
// them cold.
#include "art/brush.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "runtime/canvas.h"
#include "worlds/frost/tombs/furniture.h"

namespace {
constexpr int seen_rows = 240;

// Small pictures are painted alone and set in, since a figure's cost grows with its picture.
Picture figure(int width, int height, const std::function<void(Figure&)>& draw) {
    Picture picture(width, height);
    Figure f(picture);
    draw(f);
    f.outline(Colour{});
    return picture;
}

// Long slanting facets, each lighter along its upper edge, and a glow at the height `heart`.
void glacier(Scenery& s, brush::Shades shades, double heart) {
    for (int y = 0; y < seen_rows; y++)
        for (int x = 0; x < s.picture.width; x++) {
            const int along = x + y / 3 + 4 * std::abs(y % 96 - 48) / 16, shard = along / 44 % 8;
            const int down = y + along % 44 * (shard % 2 ? 1 : -1) / 2 + 23 * shard + 44;
            double depth = 0.12 + std::abs(y - heart) / 190 + 0.04 * among(6, shard, down / 70, 5) + down % 70 / 500.0;
            if (along % 44 == 0 || down % 70 == 0) depth -= 0.16;
            s.picture.at(x, y) = brush::shade(shades, depth, x, y);
        }
    for (int i = 0; i < 40; i++)
        s.box(among(352, i, 0, 1), 40 + among(140, i, 0, 2), 1 + i % 2, 1 + i % 2, shades[1 - i % 2]);
}

// What has fallen down the back and was never missed.
void lost_dinners(Scenery& s, Colour dark) {
    s.ball({70, 84}, 34, 13, dark).flat({{96, 84}, {122, 64}, {115, 84}, {122, 102}}, dark);
    s.flat({{58, 74}, {76, 61}, {84, 76}}, dark).flat({{62, 94}, {76, 104}, {74, 92}}, dark);
    s.ball({250, 132}, 22, 15, dark).flat({{262, 121}, {292, 110}, {295, 116}, {268, 138}}, dark);
    s.ball({295, 107}, 5, 5, dark).ball({299, 116}, 5, 5, dark);
    for (int pea = 0; pea < 6; pea++) s.ball({160.0 + 13 * pea + pea % 2 * 4, 58.0 + pea * 17 % 29}, 4, 4, dark);
}

void glacier_heart(Scenery& s) {
    constexpr Colour ice[] = {0x4c9c9c, 0x307c88, 0x245c78, 0x1c4264, 0x162c50, 0x101a38};
    glacier(s, ice, 110);
    lost_dinners(s, 0x1c4264);
}
}

SPRITE(sprGlacierHeart, whole_layer, [](Scenery& s, int) { glacier_heart(s); });
BACKDROP_LAYER(GlacierHeart, sprGlacierHeart, 0.55, 0);

// The devil is near, and it shines up from below.
SPRITE(sprGlacierEmbers, whole_layer, [](Scenery& s, int) {
    constexpr Colour ice[] = {0x9c4468, 0x743460, 0x502c5c, 0x342650, 0x201e44, 0x121430};
    glacier(s, ice, 185);
    for (int i = 0; i < 4; i++) {
        const Point hub{40.0 + 88 * i, i % 2 ? 128.0 : 70.0};
        const double size = i % 2 ? 54 : 44;
        const Colour dark = i % 2 ? 0x2a2048 : 0x1a183a;
        for (int turn = 0; turn < 360; turn += 15) {
            auto at = [&](double out, double further) { return hub + polar(size + out, turn + further); };
            s.flat({at(-9, -1), at(0, -1), at(0, 2), at(6, 4), at(6, 9), at(0, 11), at(0, 16), at(-9, 16)}, dark);
            if (turn % 60 == 0)
                s.flat({hub + polar(5, turn - 90), at(-6, -3), at(-6, 3), hub + polar(5, turn + 90)}, dark);
        }
        s.ball(hub, 11, 11, dark).ball(hub, 3, 3, ice[2]);
    }
});
BACKDROP_LAYER(GlacierEmbers, sprGlacierEmbers, 0.55, 0);

// Ice-cube trays stood on end, a sleeper to each hollow, with pointed arches from one to the next.
SPRITE(sprTomb, whole_layer, [](Scenery& s, int) {
    constexpr Ramp tray{0x40588c, 0x2c3e6c, 0x222e58, 0x161c3c};
    constexpr int span = 176, wide = 56, storey = 30, spring = 92;
    for (int y = 0; y < seen_rows; y++)
        for (int x = 0; x < s.picture.width; x++) {
            const int across = x % span;
            const double half = (span - wide) / 2.0, aside = std::abs(across - wide - half + 0.5);
            const double out = std::hypot(aside + 14, std::max(0, spring - y)) - half - 14;
            if (across < wide)
                s.speck(x, y, tray[across < 2 ? 1 : across >= wide - 2 ? 4 : 2]);
            else if (out > 0)
                s.speck(x, y, tray[out < 1.5 ? 1 : out < 6 ? 2 : out < 7.5 || y % 8 == 0 ? 4 : 3]);
        }
    for (int bed = 0; bed < 14; bed++) {
        const Picture hollow = figure(48, storey, [&](Figure& f) {
            f.block({24, 14}, {22, 12}, tray[1], 6).block({23.5, 13}, {22, 12}, tray[4], 6);
            if (bed % 6 != 4)
                f.group({.at = {24, 24}, .mirrored = bed % 3 == 0},
                        [&] { draw_sleeper(f, bed * 2 % kinds_of_sleepers, 0.6); });
            draw_icicles(f, {6, 1}, 34 + bed % 3, 5, tray);
        });
        Canvas(s.picture).picture(hollow, bed / 7 * span + 4, 8 + bed % 7 * storey, {.opacity = 0.62});
    }
});
BACKDROP_LAYER(objTomb, sprTomb, 0.2, 0);

// The pipes that the cold comes through. They are fixed to the glacier: one layer costs half as much as two.
SPRITE(sprCoolingCoils, whole_layer, [](Scenery& s, int) {
    constexpr Ramp pipe{0x54709c, 0x385080, 0x283864, 0x1a2246}, rime{0x78a8bc, 0x5484a4, 0x3c6488, 0x2c4870};
    glacier_heart(s);
    const Picture coil = figure(120, seen_rows, [&](Figure& f) {
        for (double x : {28, 88}) f.dot({x, 0}, pipe[4], 4, seen_rows);
        for (int run = 0; run < 9; run++) {
            const double y = 10 + 28 * run, side = run % 2 ? 1 : -1;
            auto at = [&](double x, double down) { return Point{60 + side * x, y + down}; };
            f.limb({at(-42, 0), at(42, 0), at(51, 5), at(54, 14), at(51, 23), at(42, 28)}, 4.5, pipe);
            for (double x : {27, 87}) f.dot({x, y - 5}, pipe[2], 6, 10).dot({x, y - 5}, pipe[1], 6);
            f.dot({38.0 + run % 3 * 4, y - 5}, rime[1], 30 + run % 4 * 3, 2);
            draw_icicles(f, {36, y + 4}, 44 + run, 11, rime);
        }
    });
    for (int x : {10, 186}) Canvas(s.picture).picture(coil, x, 0);
});
BACKDROP_LAYER(CoolingCoils, sprCoolingCoils, 0.35, 0);
