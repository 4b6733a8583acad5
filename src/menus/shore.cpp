// The first picture of all: the beach where his story is going to begin, the night before.
#include "art/brush.h"
#include "art/figure.h"
#include "art/meadow_kit.h"
#include "menus/menu_pictures.h"
#include "runtime/canvas.h"

using namespace brush;

namespace {

// One picture is painted from back to front: sky, clouds, island, sea, beach, and then the things
// on the sand. Each painter covers the lower edge of the one before, so their order cannot change.
// The horizon and the moon are shared by several of them: the moon's place decides the glow in the
// sky, the missing stars, the glitter on the water and the shine on wet sand.
constexpr int horizon = 134;
constexpr Point moon{268, 44};
constexpr double moon_size = 15;

// 1 at the moon, and less around it.
double moonlight(double x, double y, double reach) { return std::exp(-std::hypot(x - moon.x, y - moon.y) / reach); }

void night_sky(Picture& p) {
    constexpr Colour air[] = {0x8c78b8, 0x6a5a9e, 0x4c4384, 0x342f68, 0x221f4c, 0x161436, 0x0d0c24};
    for (int y = 0; y < horizon; y++)
        for (int x = 0; x < p.width; x++) {
            const double high = 1 - y / double(horizon);
            // Far from the moon the value falls from 1.07 in the top row to about 0.24 at the
            // horizon. At the moon's centre 0.55 comes off, which takes 0.84 down to 0.29 and so
            // into the lighter colours at the front of the list.
            p.at(x, y) = shade(air, 0.22 + 0.85 * std::pow(high, 0.8) - 0.55 * moonlight(x, y, 44), x, y);
        }
    Canvas c(p);
    for (int star = 0; star < 110; star++) {
        // The power crowds the stars towards the top: 0.5 becomes about 0.38, or row 39 of 104.
        const double x = whole(352 * scatter(star, 1)), y = whole(104 * std::pow(scatter(star, 2), 1.4));
        // With a reach of 44 this leaves out stars within about 53 pixels of the moon, where the
        // sky is too bright for them.
        if (moonlight(x, y, 44) > 0.3) continue;
        c.point(x, y, star % 9 ? Lilac[2] : Cream, 0.4 + 0.6 * scatter(star, 3));
    }
    c.circle(moon, moon_size, Cream);
    for (auto [at, size] : {std::pair{Point{-5, -4}, 4.0}, {{4, 3}, 3.0}, {{-3, 7}, 2.0}, {{7, -6}, 2.0}})
        c.circle(moon + at, size, 0xecdcb4);
}

void clouds(Picture& p) {
    constexpr Colour far[] = {0xb4a0d0, 0x8674b0, 0x62549a, 0x483f82},
                     near[] = {0xe4d4e8, 0xa890c8, 0x6c5ca0, 0x443a7c};
    auto bank = [&](double left, double right, double foot, double size, int seed, Shades shades) {
        std::vector<Puff> puffs;
        for (int i = 0; i < 34; i++) {
            // The swell is 0 at both ends of the bank and 1 in its middle, so puffs there sit
            // higher and are larger. The factor sinks from 1.9 for the first puff to 0.25 for the
            // last; with a size of 21 the first could stand 40 pixels above the foot.
            const double across = scatter(i, seed), swell = std::sin(across * std::numbers::pi);
            puffs.push_back({{std::lerp(left, right, across), foot - size * swell * (1.9 - 1.7 * i / 34.0)},
                             size * (0.35 + 0.5 * scatter(i, seed + 1)) * (0.4 + 0.6 * swell)});
        }
        heap(p, puffs, {.shades = shades, .flat = 0.62, .grain = 5, .rough = 0.2, .light = {0.35, -0.9}});
    };
    // The feet lie 2 below the horizon, where the sea paints over them. Each bank uses its seed
    // and the next one, so seeds have to differ by at least two to give different clouds.
    bank(150, 372, horizon + 2, 11, 21, far);
    bank(-30, 116, horizon + 2, 21, 31, near);
    bank(310, 380, horizon + 2, 17, 41, near);
}

// It looks harmless from here.
void island(Picture& p) {
    constexpr Colour rock[] = {0x6c5f9c, 0x483f7c, 0x2e2a5c};
    meadow::cape(p, 222, 40, 14, horizon + 1, rock);
    Canvas c(p);
    // The division is between whole numbers: the outer stones, 8 and 7 from the middle, start one
    // pixel lower than the inner two.
    for (int stone : {213, 217, 224, 228})
        c.box({stone + 0.0, 121.0 + std::abs(stone - 221) / 5, stone + 2.0, 127}, rock[2]);
    c.box({220, 124, 222, 126}, Mint[1]);
}

// Both waves together keep this between 174 and 188.
double waterline(double x) { return 181 + 5 * std::sin(x * 0.019 + 0.6) + 2 * std::sin(x * 0.061); }

void sea(Picture& p) {
    constexpr Colour water[] = {0xfff3c8, 0xc8b4dc, 0x8474b8, 0x544c94, 0x383674, 0x262658, 0x1a1a42};
    // Goes on to 200, past the lowest waterline, so no gap can open between sea and sand.
    for (int y = horizon; y < 200; y++)
        for (int x = 0; x < p.width; x++) {
            // Runs from 0 at the horizon to 1 at row 180, and widens the ripples from 5 to 17 on
            // the way.
            const double near = (y - horizon) / 46.0, ripple = lumps(x / (5 + 12 * near), y / 1.3, 2);
            const double glitter = std::exp(-std::abs(x - moon.x) / (9 + 22 * near));
            // Away from the moon a ripple must pass 0.86 to become a crest, straight below it only
            // 0.44, so the crests gather into a path of light that broadens towards the shore.
            const bool crest = ripple > 0.86 - 0.42 * glitter;
            p.at(x, y) = shade(water, 0.52 + 0.44 * near - (crest ? 0.12 + 0.5 * glitter : 0.1 * glitter), x, y);
        }
}

void beach(Picture& p) {
    constexpr Colour sand[] = {0xb8a4c4, 0x9484ac, 0x746690, 0x584c76, 0x40375c, 0x2c2644};
    for (int x = 0; x < p.width; x++) {
        const int edge = whole(waterline(x)), foam = 2 + whole(2.5 * lumps(x / 9.0, 0, 5));
        for (int y = edge; y < p.height; y++) {
            const int up = y - edge;
            const double glow = std::exp(-std::abs(x - moon.x) / 26.0) * std::exp(-up / 9.0);
            const double dunes = lumps(x / 26.0, y / 5.0, 6), grain = scatter(x * 7 + y * 613, 7) > 0.965 ? 0.14 : 0;
            // The wet strip is 7 to 15 rows deep. It darkens the sand by 0.26, but at the water's
            // edge below the moon the glow turns that into -0.24, and the sand shines.
            const double wet = up < 11 + 4 * std::sin(x * 0.05) ? 0.26 - 0.5 * glow : 0;
            p.at(x, y) = shade(sand, 0.16 + up / 58.0 + 0.2 * (dunes - 0.5) + wet - grain, x, y);
            // Painted over the shaded sand: one lilac row at the water, pale foam below it, and a
            // dark row to close it off.
            if (up < foam) p.at(x, y) = up == 0 ? Lilac[1] : Bone[1];
            if (up == foam) p.at(x, y) = sand[4];
        }
        // A breaking wave 6 to 12 rows out, still on the water. The second row needs a higher
        // value than the first, so the line is thin at its ends and thicker inside.
        const int wave = edge - 9 - whole(3 * std::sin(x * 0.033));
        if (lumps(x / 18.0, 1, 8) > 0.36) p.at(x, wave) = Bone[1];
        if (lumps(x / 18.0, 1, 8) > 0.5) p.at(x, wave + 1) = Lilac[1];
    }
}

// Somebody has tried it before.
void what_lies_about(Picture& p) {
    constexpr Ramp wood{0x8c7090, 0x64507a, 0x463a62, 0x2e2848}, board{0xe0d0d4, 0xb8a4bc, 0x8c7a9c, 0x5c5078};
    // Drawn on an empty picture first, so the outline follows the things themselves and not the
    // beach behind them.
    Picture things(p.width, p.height);
    Figure f(things);
    f.limb({127, 186}, {126, 212}, 1.3, wood);
    f.part([&] { f.block({126, 184}, {12, 10}, board, 7); });
    f.ball({129, 184}, {3.5, 3}, wood[4]).limb({127, 183}, {120, 183}, 1, wood[4]);  // a hand that pokes
    f.ring({126, 184}, 8.5, Blood[2]).ring({126, 184}, 7.5, Blood[2]).stroke({{120, 190}, {131, 178}}, Blood[2], 2);
    f.strand({{262, 212}, {286, 207}, {312, 209}, {334, 203}}, {4.5, 2.5}, wood)
        .strand({{300, 208}, {306, 199}, {316, 195}}, {2, 1}, wood, {.root = {300, 208}});
    f.ball({246, 213}, {4, 3}, board, 0).dot({243, 211}, board[3], 1, 2).dot({248, 211}, board[3], 1, 2);
    f.outline(Colour{});
    Canvas(p).picture(things, 0, 0);

    for (int i = 0; i < 96; i++) {
        const bool on_the_left = i % 2;
        // The power keeps most blades near the sides, odd ones left and even ones right. At the
        // very edge they are 17 to 37 high, and 58 further in just 4 to 9, which leaves the middle
        // open.
        const double inward = std::pow(scatter(i, 12), 1.6) * (on_the_left ? 58 : 44);
        const double x = on_the_left ? inward - 4 : 354 - inward,
                     high = (34 - inward * 0.45) * (0.5 + 0.6 * scatter(i, 13));
        meadow::blade(p, {x, 226}, high, (on_the_left ? 1 : -1) * (4 + 9 * scatter(i, 14)),
                      i % 5 ? Colour(i % 3 ? 0x1d1a3a : 0x2c2850) : Colour(0x51487c));
    }
}

}

SPRITE(sprBrandShore, view_sized(), [](Picture& p, int) {
    night_sky(p);
    clouds(p);
    island(p);
    sea(p);
    beach(p);
    what_lies_about(p);
});
