// The Zurodi Vozaz: a beach inside his head.
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "effects/backdrops.h"

// A black sea with three lines of surf. The six worlds stand on its far shore, cut out of paper.
SPRITE(sprSubSea, whole_layer, [](Scenery& s, int) {
    const WorldLook& look = mind_look;
    const Tones t = tones(look, 0);
    const int shore = 138;
    auto paper = [&](const WorldLook& world) { return mix(world.hills[1], look.sky[2], 0.55); };
    auto cut = [&](int x, const WorldLook& world, const std::vector<Point>& corners) {
        std::vector<Point> placed;
        for (Point c : corners) placed.push_back({x + c.x, shore - c.y});
        s.flat(placed, paper(world));
        for (Point& p : placed) p.x += 1.5;
        s.box(x + 22, shore - 5, 1, 5, mix(paper(world), Ink, 0.4));  // the stick that holds it up
    };
    cut(8, picnic_look, {{0, 0}, {4, 12}, {14, 20}, {26, 20}, {38, 11}, {44, 0}});
    cut(66, dunes_look, {{0, 0}, {22, 30}, {44, 0}});
    cut(124, frost_look, {{0, 0}, {10, 24}, {17, 12}, {26, 34}, {34, 14}, {44, 0}});
    cut(182, sunken_look, {{4, 0}, {4, 16}, {0, 16}, {16, 32}, {30, 18}, {30, 10}, {44, 10}, {44, 0}});
    cut(240, sweets_look, {{18, 0}, {18, 12}, {2, 12}, {8, 25}, {22, 31}, {36, 25}, {42, 12}, {26, 12}, {26, 0}});
    cut(298, clouds_look, {{2, 0}, {2, 14}, {8, 14}, {14, 26}, {22, 30}, {30, 26}, {36, 14}, {42, 14}, {42, 0}});
    for (int y = shore; y < 300; ++y)
        for (int x = 0; x < 352; ++x) s.speck(x, y, dithers(x, y, (y - shore) / 40.0) ? look.sky[0] : look.sky[1]);
    s.box(0, shore, 352, 1, t.lit);
    for (int line = 0; line < 3; ++line)
        for (int x = 0; x < 352; ++x) {
            double turn = x * 2 * std::numbers::pi / 352;
            int y = whole(146 + 11 * line + 1.5 * std::sin((3 - line) * turn + line) + std::sin(7 * turn + 2 * line));
            if (std::sin((9 - 2 * line) * turn + 2 * line) > -0.5)
                s.box(x, y, 1, 1 + line / 2, line == 2 ? mix(t.lit, Lilac[1], 0.4) : t.lit).speck(x, y + 2, t.hill);
        }
});

// ---- How far away each stands

SKY(objSky_Sub, mind_look);

BACKDROP_LAYER(objSubSea, sprSubSea, 0.7, 0);
