/*
 * Paints rock, stones and plants into the caller's picture, and recolours finished pictures for
 * another light. lupin and daisy start with blade and set their flowers on the curve it draws;
 * bare_tree grows its thin ends through the recursive twigs and lays the wood over them. Nothing
 * is stored: irregular shapes come from lumps and scatter, fed with coordinates or seeds.
 */
#include "art/meadow_kit.h"

#include "art/figure.h"
#include "runtime/canvas.h"

using namespace brush;

namespace meadow {

void cape(Picture& p, double middle, double across, double high, int foot, Shades rock) {
    for (int x = std::max(0, whole(middle - across)); x < std::min(p.width + 0.0, middle + across); x++) {
        const double aside = (x - middle) / across;
        // Full height in the middle, none at either end: half-way out it is 0.75 * 0.75, some 56
        // percent, before lumps roughens it.
        const double top =
            foot - high * (1 - aside * aside) * (1 - std::abs(aside) / 2) * (0.8 + 0.3 * lumps(x / 8.0, 0, foot));
        for (int y = whole(top); y < foot; y++) {
            const bool in_shade = x - middle + 30 * (lumps(x / 6.0, (y - x / 2.0) / 7, 4) - 0.5) > 0;
            // The last five rows fade towards the foot, from 8/9 to 4/9 of their shade; from foot
            // - 6 upwards it is whole.
            p.at(x, y) = shade(rock, (0.5 + 0.5 * in_shade) * std::min(1.0, (foot + 3 - y) / 9.0), x, y);
        }
    }
}

void bed(Picture& p) {
    Picture things(p.width, p.height);
    Figure f(things);
    const Ramp stone{0xe0dcd8, 0xb4b0bc, 0x8884a0, 0x605c80};
    f.ball({125, 149}, {8, 8}, stone).block({135, 156}, {20, 5}, stone, 3).ball({113, 159}, {4, 2.5}, stone);
    for (int column = 0; column < 11; column++)
        for (int row = 0; row < 3 - (column % 5 == 0); row++)
            f.dot({128.0 + 2 * column, 151.0 + 2 * row}, (column + row) % 2 ? Cream : Blood[2], 2, 2);
    f.ring({100, 153}, {4, 5}, Wood[2], 0, 180).block({100, 157}, {5.5, 3.5}, Wood).dot({95, 154}, Cream, 6, 2);
    f.outline({});
    Canvas(p).picture(things, 0, 0);
}

void blade(Picture& p, Point foot, double high, double lean, Colour colour) {
    Canvas c(p);
    for (int up = 0; up < high; up++) {
        // The bend grows with the square of the height: a lean of 8 is only 2 half-way up.
        const double share = up / high, x = whole(foot.x + lean * share * share);
        c.box({x, foot.y - up - 1, x + (share < 0.6 ? 2 : 1), foot.y - up}, colour);
    }
}

void lupin(Picture& p, Point foot, double high, double lean, const Ramp& petal) {
    blade(p, foot, high, lean, grass[5]);
    Figure f(p);
    for (int whorl = 0; whorl < 9; whorl++) {
        // Nine whorls from 0.52 to 1.00 of the stem, narrowing from 4.2 to 0.6. Their middles
        // repeat the square curve of blade; change one alone and the flowers leave the stem.
        const double share = 0.52 + whorl * 0.06, wide = 4.2 - whorl * 0.45;
        const Point at{foot.x + lean * share * share + 0.5, foot.y - high * share};
        for (double side : {1.0, -1.0, 0.0})
            f.ball(at + Point{side * wide, side == 0 ? 1.5 : 0}, {1.2 + wide / 4, 1.7}, petal);
    }
    f.outline({});
}

void daisy(Picture& p, Point foot, double high, double lean) {
    blade(p, foot, high, lean, grass[4]);
    Figure f(p);
    f.group({.at = {foot.x + lean, foot.y - high}, .tilt = -2 * lean}, [&] {
        for (int petal = 0; petal < 10; petal++) {
            const Point tip = polar(6, petal * 36);
            f.limb({}, {tip.x, tip.y * 0.65}, {0.6, 1.2}, petal < 6 ? Bone[1] : Bone[2]);
        }
        f.ball({0, -0.5}, {2.6, 2}, Gold);
    });
    f.outline({});
}

static void twigs(Picture& p, Point from, double direction, double length, int seed) {
    const Point to = from + polar(length, direction);
    Canvas(p).line(from, to, bark[3], 1, length > 14 ? 2 : 1);
    if (length < 7) {
        if (scatter(seed, 5) < 0.3)
            heap(p, {{to, 2 + 2 * scatter(seed, 6)}}, {.shades = Shades(blossom).first(4), .grain = 2});
        return;
    }
    // While scatter stays between 0 and 1, a child has at most 0.8 of its parent's length, so the
    // recursion ends: 17, 13.6, 10.9, 8.7, then below 7. Siblings get different seeds: 9 passes on
    // 26 and 28.
    for (int side : {-1, 1})
        twigs(p, to, direction + side * (12 + 26 * scatter(seed + side, 3)),
              length * (0.55 + 0.25 * scatter(seed + side, 4)), seed * 3 + side);
}

void bare_tree(Picture& p, Point foot) {
    struct Twig {
        Point from;
        double direction, length;
    };
    int seed = 2;
    // Twigs start on the limbs drawn further down, {-62, -104} being the tip of the left one, so
    // they must move along with them. They come first, so that the wood covers their beginnings.
    for (Twig twig : {Twig{{-62, -104}, 160, 17},
                      {{-36, -84}, 110, 17},
                      {{-48, -93}, 195, 13},
                      {{-8, -122}, 118, 18},
                      {{-2, -100}, 60, 17},
                      {{-22, -72}, 190, 12},
                      {{26, -92}, 80, 16}})
        twigs(p, foot + twig.from, twig.direction, twig.length, seed += 7);
    const Ramp wood{bark[1], bark[2], bark[3], bark[3]};
    Figure f(p);
    f.group({.at = foot}, [&] {
        f.strand({{-2, -52}, {-18, -70}, {-40, -86}, {-62, -104}}, {4.5, 1}, wood);
        f.strand({{4, -48}, {18, -72}, {26, -92}}, {5, 1.2}, wood);
        f.form({{-24, 0, cusp},
                {-11, -12},
                {-7, -34},
                {-7, -60},
                {-5, -88},
                {-8, -124, cusp},
                {2, -90},
                {7, -60},
                {9, -34},
                {13, -12},
                {26, 0, cusp},
                {8, -2},
                {0, 2, cusp},
                {-9, -2}},
               wood, {.root = {0, -56}, .joint = 14});
        f.fold({{-4, -6}, {-1, -28}, {-3, -52}}).fold({{7, -6}, {4, -22}, {4, -42}});
    });
    f.outline({});
}

Picture in_other_light(Picture picture, const Colour (&tones)[5], double own) {
    for (Colour& pixel : picture.pixels) {
        if (pixel.opacity() == 0) continue;
        // The weights add up to 256, so even white stays below 1 and tone never passes 3, which
        // keeps tone + 1 inside the array. A grey of 128 gives 1.62, between tones 1 and 2.
        const double bright = std::pow((77 * pixel.red() + 150 * pixel.green() + 29 * pixel.blue()) / 65536.0, 1.3) * 4;
        const int tone = static_cast<int>(bright);
        pixel = mix(mix(tones[tone], tones[tone + 1], bright - tone), pixel, own);
    }
    return picture;
}

}
