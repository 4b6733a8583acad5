#include "art/sky.h"

bool dithers(int x, int y, double share) {
    // From how many eighths on: fewer, calmer patterns than sixteenths.
    constexpr int eighths[4][4] = {{1, 5, 2, 6}, {7, 3, 8, 4}, {2, 6, 1, 5}, {8, 4, 7, 3}};
    return share * 8 + 0.5 >= eighths[y & 3][x & 3];
}

static void draw_bands(Picture& sky, const WorldLook& look) {
    constexpr double band = 46;
    for (int y = 0; y < sky.height; ++y) {
        double place = y * 224.0 / sky.height / band;
        int upper = std::min(static_cast<int>(place), 3), lower = std::min(upper + 1, 3);
        double share = (place - upper - 0.5) * 2;  // the upper half of a band is plain
        for (int x = 0; x < sky.width; ++x) sky.at(x, y) = look.sky[dithers(x, y, share) ? lower : upper];
    }
}

// Pin pricks in the colour of the next lighter band, thinning out toward the horizon.
static void draw_stars(Picture& sky, const WorldLook& look) {
    unsigned place = 12345;
    auto next = [&place](int below) {
        place = place * 1103515245u + 12345u;
        return static_cast<int>((place >> 16) % static_cast<unsigned>(below));
    };
    for (int i = 0; i < look.stars; ++i) {
        int x = next(sky.width), y = next(104) * next(104) / 104;
        sky.set(x, y, i % 5 ? look.sky[2] : look.sky[3]);
    }
}

// Two curtains that hang in folds, bright at the hem.
static void draw_aurora(Picture& sky, const WorldLook& look) {
    for (int x = 0; x < sky.width; ++x)
        for (int fold = 0; fold < 2; ++fold) {
            double hem = 58 + 26 * fold + 8 * std::sin(x * 0.021 + fold * 2) + 4 * std::sin(x * 0.067 + fold);
            double height = 26 + 10 * std::sin(x * 0.035 + 3 * fold) + 5 * std::sin(x * 0.19);
            for (int y = whole(hem - height); y < hem; ++y) {
                double share = 1 - (hem - y) / height;
                if (dithers(x, y, share * 0.75))
                    sky.set(x, y, mix(look.sky[1], look.accent, 0.12 + 0.4 * std::floor(share * 4) / 4));
            }
        }
}

// A disc, a little deeper in tone where it turns away from the light.
static void draw_body(Picture& sky, const SkyBody& body, Colour shade) {
    double reach = body.radius + 1;
    for (int y = whole(body.middle.y - reach); y <= body.middle.y + reach; ++y)
        for (int x = whole(body.middle.x - reach); x <= body.middle.x + reach; ++x) {
            Point p{x + 0.5, y + 0.5};
            if (distance(p, body.middle) > body.radius) continue;
            double turned =
                distance(p, body.middle - Point{0.2 * body.radius, 0.25 * body.radius}) - body.radius * 1.02;
            sky.set(x, y, dithers(x, y, turned / 6) ? shade : body.colour);
        }
}

Picture draw_sky(const WorldLook& look, int width, int height) {
    Picture sky(width, height);
    draw_bands(sky, look);
    draw_stars(sky, look);
    if (look.aurora) draw_aurora(sky, look);
    if (look.body.radius > 0) draw_body(sky, look.body, mix(look.body.colour, look.sky[3], 0.35));
    return sky;
}
