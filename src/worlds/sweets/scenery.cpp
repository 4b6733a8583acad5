// Ruzu Zadororo: first light on whipped cream, cake and mushrooms. Too sweet to trust; when the sugar turns, it is
// green.
#include "art/figure.h"
#include "art/filters.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "effects/backdrops.h"
#include "effects/chrome.h"
#include "worlds/sweets/sky.h"

namespace {
// Paints the layers and figures of the sweet world's background and declares how they hang in a
// room. Painters such as cake or lollipop draw one thing, layer painters such as cake_hills set
// several of them out for a given course, and `served` turns a layer painter into a sprite painter
// with one frame per course. SugarLayer then picks the frame that suits the course when it is
// created. Order counts throughout: later shapes cover earlier ones, and s.ridge can be asked only
// after s.hills has laid a range.
const WorldLook& look = sweets_look;

Tones at(int near, int course = 0) { return tones(look_of_course(course), near); }

// Piped on in rings, each smaller than the one below, with a tip that leans.
void whipped(Scenery& s, double x, double top, double foot, double half, const Tones& t) {
    const int rings = 5;
    for (int i = 0; i < rings; ++i) {
        // The rings shrink from 0.94 of half at the foot to 0.2 at the top. With foot 48, top 12
        // and half 30, the lowest is about 28 wide to either side at y = 44 and the last 6 at y =
        // 19.
        double share = (i + 1.0) / rings, y = std::lerp(foot - 4, top + 7, i / (rings - 1.0)),
               wide = half * (1.12 - share * 0.92), high = (foot - top) / rings * 0.86;
        // Three ellipses to a ring, each smaller and higher than the one before, so the shade is
        // left showing at the lower right. The shift of 3 * share * share grows towards the top
        // and makes the whole heap lean.
        s.ball({x + 3 * share * share, y}, wide, high, t.shade)
            .ball({x + 3 * share * share - wide * 0.05, y - 1.5}, wide * 0.94, high * 0.86, t.hill);
        s.ball({x + 3 * share * share - wide * 0.2, y - high * 0.35}, wide * 0.68, high * 0.44, t.lit);
    }
    s.flat({{x + 1, top + 6}, {x + 6, top - 1}, {x + 7, top + 7}}, t.lit);
}

void mushroom(Scenery& s, int x, int foot, double size, const Tones& t) {
    // The stalk is painted first and reaches 0.2 of size up into the cap, which then covers its
    // end. At size 10 the stalk begins 13 above the foot, the brim is at 11 and the top of the cap
    // at 19.
    s.box(whole(x - size * 0.18), whole(foot - size * 1.3), std::max(2, whole(size * 0.36)), whole(size * 1.3), t.lit);
    double top = foot - size * 1.9, brim = foot - size * 1.1;
    for (int y = whole(top); y < brim; ++y) {
        double half = size * std::sqrt(1 - std::pow((brim - y) / (brim - top), 2));
        for (int i = whole(x - half); i < x + half; ++i) s.speck(i, y, i < x + half * 0.35 ? t.hill : t.shade);
    }
    for (Point p : {Point{-0.45, 0.35}, {0.1, 0.65}, {0.45, 0.25}})
        s.ball({x + p.x * size, brim - p.y * size * 0.8}, size * 0.16, size * 0.13, t.lit);
}

void lollipop(Scenery& s, int x, int foot, int height, double size, const Tones& t) {
    s.box(x, foot - height, 1, height, t.lit);
    for (int j = whole(-size); j <= size; ++j)
        for (int i = whole(-size); i <= size; ++i) {
            double d = std::hypot(i, j);
            if (d > size) continue;
            // Adds 1.6 turns from the middle to the rim to the angle, counted in turns. The
            // fractional part decides the colour, which gives a spiral with a light and a dark
            // arm. At size 4, the point {0, 2} gives 0.8 + 0.25 = 1.05, so 0.05 and light; {0, -2}
            // gives 0.55 and dark. std::floor is needed because the angle can be negative.
            double swirl = d / size * 1.6 + std::atan2(j, i) / (2 * std::numbers::pi);
            s.speck(x + i, foot - height + j, swirl - std::floor(swirl) < 0.5 ? t.lit : t.shade);
        }
}

void whipped_peaks(Scenery& s, int course) {
    const Tones t = at(0, course);
    s.hills({.top = 40, .swing = 4, .waves = 3}, t.hill, t.nearer);
    const double peaks[][3] = {{46, 12, 30}, {118, 2, 38}, {188, 16, 26}, {250, 6, 36}, {322, 14, 30}};
    for (auto& p : peaks) whipped(s, p[0], p[1], 48, p[2], t);
}

// A round cake seen from the side: icing that runs, sponge, cream, sponge.
void cake(Scenery& s, double x, double top, double foot, double half, const Tones& t) {
    for (int i = whole(-half); i < half; ++i) {
        // The fourth power keeps the top flat and drops it by 3 px just at the rim. The lower edge
        // of the icing wanders between 3 and 6 px, and adding x makes it differ from cake to cake.
        int begin = whole(top + 3 * std::pow(i / half, 4)), icing = 3 + whole(1.5 + 1.5 * std::sin(i * 0.7 + x));
        const bool shade = i > half * 0.55;
        for (int y = begin; y < foot; ++y) {
            // Counted from begin and not from top, so the layers of cream bend down at the rim
            // along with the icing.
            bool cream = (y - begin) % 9 == 8;
            s.speck(whole(x) + i, y,
                    y - begin < icing || cream ? (shade ? t.hill : t.lit)
                    : shade                    ? t.nearer
                                               : t.shade);
        }
    }
}

void cake_hills(Scenery& s, int course) {
    const Tones t = at(1, course);
    const double cakes[][3] = {{40, 34, 30}, {122, 38, 24}, {206, 32, 34}, {296, 36, 28}};
    for (auto& c : cakes) {
        // Painted from the top down: the upper cake covers the lower part of this ball, and the
        // lower cake covers the last 2 px of the upper one.
        s.ball({c[0] + 0.5, c[1] - 14}, 2.5, 2.5, mix(t.hill, Ember[2], 0.7));
        cake(s, c[0], c[1] - 12, c[1] + 2, c[2] * 0.5, t);
        cake(s, c[0], c[1], 70, c[2], t);
    }
    // Comes last, unlike in whipped_peaks, because the cakes go down to y = 70 and this range has
    // to hide their feet.
    s.hills({.top = 56, .swing = 4, .waves = 2, .phase = 0.4}, t.hill, t.nearer);
}

void mushroom_wood(Scenery& s, int course) {
    const Tones t = at(2, course), behind = at(1, course);
    // Seventeen at 21 px span the 352 px of the layer. The sines shift them by up to 5 px and vary
    // the size from 8 to 12, without chance, so the wood looks the same each time it is painted.
    for (int i = 0; i < 17; ++i)
        mushroom(s, i * 21 + whole(5 * std::sin(i * 2.1)), 62, 8 + 4 * std::abs(std::sin(i * 1.3)),
                 i % 2 ? t : Tones{behind.nearer, t.nearer, behind.hill, t.shade, t.lamp});
    s.hills({.top = 58, .swing = 3, .waves = 3, .phase = 0.1}, t.hill, t.nearer);
}

void lollipop_grass(Scenery& s, int course) {
    const Tones t = at(2, course), deep{t.nearer, mix(t.nearer, Ink, 0.2), t.hill, mix(t.nearer, Ink, 0.15), t.lamp};
    // Has to come before the sweets and the grass, since both ask for the ridge it leaves.
    s.hills({.top = 66, .swing = 3, .waves = 2, .phase = 0.6, .melt = 1}, deep.hill, deep.nearer);
    for (int i = 0; i < 12; ++i) {
        int x = i * 30 + whole(8 * std::sin(i * 2.7));
        // The height runs through 12 to 22 in a scattered order (12, 19, 15, 22 and so on), and
        // the radius goes round 3.5, 4.5 and 5.5.
        lollipop(s, x, s.ridge(x) + 1, 12 + i * 7 % 11, 3.5 + i % 3, deep);
    }
    for (int x = 0; x < 352; x += 3) s.box(x, s.ridge(x) - x * 7 % 4, 1, 4, deep.hill);
}

// A mountain of ice cream under sauce, with a wafer in it and a cherry on top.
void sundae(Scenery& s, double x, double top, double half, const Tones& t) {
    const double foot = 100;
    // The wafer is painted first, so the ice cream covers its lower end and it seems to be stuck
    // in.
    s.flat({{x + half * 0.1, top + 22},
            {x + half * 0.5, top - 6},
            {x + half * 0.5 + 7, top - 2},
            {x + half * 0.1 + 9, top + 26}},
           t.shade);
    for (int i = whole(-half); i < half; i++) {
        // The two weights add up to 1, so the outline begins at top in the middle and meets foot
        // exactly at the edge. For top 11 and half 76, a point 38 px out has fallen by 0.19 of 89,
        // about 17 px.
        const double out = std::abs(i / half),
                     begin = top + (foot - top) * (0.55 * out * out + 0.45 * std::pow(out, 3));
        // The root of a sine gives broad drips with sharp notches between them. The line is
        // measured from the top of the heap and not from begin, so the outer flanks, which start
        // below it, carry no sauce.
        const double sauce =
            top + 17 + 9 * std::sqrt(std::abs(std::sin(i * 0.23 + x))) * (1 + 0.7 * std::sin(i * 0.09 + x));
        for (int y = whole(begin); y < foot; y++) {
            const bool shade = dithers(whole(x) + i, y, (i - (y - top) * 0.3 - 2) / 8);
            s.speck(whole(x) + i, y, y < sauce ? (shade ? mix(t.lit, t.hill, 0.45) : t.lit) : shade ? t.shade : t.hill);
        }
    }
    s.ball({x, top - 2}, 4, 4, t.lamp)
        .speck(whole(x) - 2, whole(top) - 4, t.lit)
        .box(whole(x) + 1, whole(top) - 9, 1, 4, t.lamp);
}

void sundaes(Scenery& s, int course) {
    const WorldLook& then = look_of_course(course);
    // A larger share brings the colours nearer to the sky. The two sundaes in the back get 0.55
    // and are painted first, the nearer two get 0.25 and overlap them, and the bank closes off
    // their feet.
    auto in_haze = [&](double share) {
        const Colour hill = mix(then.hills[0], then.sky[2], share);
        return Tones{hill, hill, mix(then.sky[3], hill, share * 0.6), mix(hill, then.hills[1], 0.3),
                     mix(hill, Blood[2], 0.5)};
    };
    sundae(s, 150, 36, 56, in_haze(0.55));
    sundae(s, 330, 42, 50, in_haze(0.55));
    sundae(s, 58, 26, 66, in_haze(0.25));
    sundae(s, 240, 11, 76, in_haze(0.25));
    s.bank(82, 11, in_haze(0.5));
}

// Mown in stripes, like a humbug.
void striped_downs(Scenery& s, int course) {
    const Tones t = at(0, course);
    const Colour grass = mix(t.hill, t.nearer, 0.55), stripe = mix(t.hill, t.nearer, 0.2);
    s.hills({.top = 22, .swing = 10, .waves = 2, .phase = 0.2, .melt = 0}, grass, grass);
    for (int x = 0; x < 352; x++) {
        for (int down = 1; down < 60; down++)
            if ((x + whole(9 * std::sqrt(down))) % 22 < 9 && !dithers(x, down, down / 30.0 - 1))
                s.speck(x, s.ridge(x) + down, stripe);
        s.speck(x, s.ridge(x), t.lit);
    }
    for (int x : {30, 41, 128, 214, 223, 236, 310}) {
        const int top = s.ridge(x) - 6 - x % 5;
        s.box(x, top, 1, 12, grass).ball({x + 0.5, top + 0.5}, 3.5, 3.5, grass).speck(x - 1, top - 1, t.lit);
    }
}

// Mixed from the plain look and not from that of a course, so the puff clouds keep their colours
// whichever course is on.
const Tones white_cloud{mix(look.sky[2], look.sky[3], 0.5), look.sky[2], mix(look.sky[3], White, 0.3),
                        mix(look.sky[1], look.sky[2], 0.5), Cream};
}

// A layer has a frame for each course. Six are painted on entering a level, so each ends just below the view, with
// as much air under it as keeps its repeat out of the sky.
static constexpr int layer_foot = 128, layer_height = 304;
// One frame for each course from 0 to last_course, so a course can be used directly as a frame
// number.
static constexpr Sprite::Shape every_course{.width = 352, .height = layer_height, .frames = last_course + 1};
static constexpr Sprite::Shape one_course{.width = 352, .height = layer_height};
static auto served(void (*draw)(Scenery&, int), int from_course = 0) {
    // Captures by value, because the sprite paints long after this function has returned and its
    // parameters are gone. The foot has to be set before the painter runs, and melt works on the
    // finished picture.
    return [=](Scenery& s, int frame) {
        s.foot = layer_foot;
        draw(s, from_course + frame);
        melt(s.picture, from_course + frame);
    };
}
SPRITE(sprSundaes, every_course, served(sundaes));
SPRITE(sprStripedDowns, every_course, served(striped_downs));
SPRITE(backpp1_white, every_course, served(whipped_peaks));
SPRITE(backpp2_white, every_course, served(cake_hills));
SPRITE(backpp3_white, every_course, served(mushroom_wood));
SPRITE(backpp4_white, every_course, served(lollipop_grass));
// The same picture as the last frame of its white sister, as from_course adds last_course to the
// single frame 0.
SPRITE(backpp_green1, one_course, served(whipped_peaks, last_course));
SPRITE(backpp_green2, one_course, served(cake_hills, last_course));
SPRITE(backpp_green3, one_course, served(mushroom_wood, last_course));
SPRITE(backpp_green4, one_course, served(lollipop_grass, last_course));

SPRITE(sprPinkMountain, standing(150, 110),
       [](Scenery& s, int frame) { whipped(s, 72, 8 + 10 * frame, 108, 68, at(0)); });
SPRITE(sprMountVuntarimore_connect, standing(128, 40), [](Scenery& s, int frame) {
    std::vector<Scenery::Puff> puffs;
    // Puffs stand 15 px apart and are never smaller than 9 in radius, so neighbours overlap in
    // each frame. The box gives the ridge a flat base.
    for (int i = 0; i < 8; ++i)
        puffs.push_back({{12.0 + i * 15, 28 + 4 * std::sin(i * 1.9 + frame)}, 12 + 3 * std::sin(i * 2.3 + frame)});
    s.cumulus(puffs, at(0)).box(8, 34, 112, 6, at(0).hill);
});

// Water lilies made of sugar paste.
static void lily(Scenery& s, double size, int frame, const Tones& t) {
    const double middle = s.picture.width / 2.0, foot = s.picture.height;
    s.ball({middle, foot - 3}, size, 3, t.shade);
    // Outer petals first and the upright one last, so that it lies in front. Its height is 1.15 of
    // size, that of its neighbours 0.97 and of the outermost 0.79; a higher frame spreads them a
    // little wider.
    for (int side : {-2, 2, -1, 1, 0}) {
        double lean = side * size * (0.3 + 0.04 * frame), high = size * (1.15 - 0.18 * std::abs(side));
        s.flat({{middle + lean * 0.3 - size * 0.26, foot - 5},
                {middle + lean, foot - 4 - high},
                {middle + lean * 0.3 + size * 0.26, foot - 5}},
               side ? (side < 0 ? t.hill : t.shade) : t.lit);
    }
}
SPRITE(sprLily_1, standing(36, 26), [](Scenery& s, int frame) { lily(s, 15, frame, at(1)); });
SPRITE(sprLily_2, standing(26, 20), [](Scenery& s, int frame) { lily(s, 11, frame, at(0)); });

static void puff_cloud(Scenery& s, int heads, int frame) {
    std::vector<Scenery::Puff> puffs;
    const double w = s.picture.width, h = s.picture.height;
    for (int i = 0; i < heads; ++i) {
        // Needs at least two heads, as it divides by heads - 1. The puffs are small at the ends
        // and swell in the middle: for a height of 40 in frame 0 they go from 9.6 to 16.4. Later
        // frames shift the swelling along the cloud.
        double share = i / (heads - 1.0), size = h * (0.24 + 0.17 * std::sin(share * std::numbers::pi + 0.3 * frame));
        puffs.push_back({{h * 0.3 + share * (w - h * 0.6), h * 0.62 - size * 0.3}, size});
    }
    s.cumulus(puffs, white_cloud);
}
SPRITE(sprPuffCloud_1, {.width = 72, .height = 32, .origin = {36, 16}, .frames = 3},
       [](Scenery& s, int frame) { puff_cloud(s, 5, frame); });
SPRITE(sprPuffCloud_4, {.width = 48, .height = 24, .origin = {22, 12}, .frames = 3},
       [](Scenery& s, int frame) { puff_cloud(s, 4, frame); });
SPRITE(sprPPCloud, {.width = 120, .height = 40, .origin = {60, 20}, .frames = 3, .animation_speed = 0},
       [](Scenery& s, int frame) { puff_cloud(s, 7, frame); });

// Jelly that breathes: a square that swells and sinks, with a gleam that stays where the light is.
static void jelly(Scenery& s, int frame, const Tones& t) {
    // Eight frames make one full breath, which is the frame count both squares are given; another
    // count would make the loop jump. At 32 px the half width goes between 13 and 15 while the top
    // moves between 4 and 2, so it widens as it rises.
    const double w = s.picture.width, breath = std::sin(frame * std::numbers::pi / 4), half = w / 2 - 2 + breath,
                 top = 3 - breath;
    for (int y = whole(top); y < w; ++y)
        for (int x = whole(w / 2 - half); x < w / 2 + half; ++x) {
            bool rim = x < w / 2 - half + 2 || y < top + 2;
            s.speck(x, y, rim ? t.lit : dithers(x, y, (x + y) / w - 0.75) ? t.shade : t.hill);
        }
    s.box(whole(w * 0.25), whole(top + 4), whole(w * 0.2), 2, White).box(whole(w * 0.25), whole(top + 7), 2, 3, White);
}
SPRITE(sprWaterSquare_1, standing(32, 32, 8), [](Scenery& s, int frame) { jelly(s, frame, at(1)); });
SPRITE(sprWaterSquare_2, standing(22, 22, 8), [](Scenery& s, int frame) { jelly(s, frame, at(0)); });

// It has been up all night, and finds everything very funny.
SPRITE(sprStonersun, {.width = 72, .height = 72, .origin = {36, 36}}, [](Figure& f, int) {
    for (int i = 0; i < 10; ++i)
        f.limb(Point{36, 36} + polar(24, i * 36 + 9), Point{36, 36} + polar(32, i * 36 + 9), {3.5, 1.5},
               Ramp{Cream, Gold[1], Gold[1], Gold[2]});
    f.ball({36, 36}, 25, Ramp{Cream, Gold[1], mix(Gold[1], Gold[2], 0.5), Gold[2]});
    // The lid is painted after the white and the pupil and covers the eye down to y = 31, which
    // leaves it half shut.
    for (double x : {26.0, 45.0})
        f.ball({x, 31}, {5, 4}, Ramp(mix(Cream, White, 0.6)))
            .dot({x - 1, 32}, Ember[4], 3, 3)
            .flat({{x - 6, 26}, {x + 6, 26}, {x + 6, 31}, {x - 6, 31}}, Gold[2]);
    f.flat({{23, 41}, {48, 41}, {44, 48}, {36, 51}, {28, 48}}, Ember[3])
        .flat({{25, 41}, {46, 41}, {45, 44}, {26, 44}}, Cream);
    f.ball({20, 41}, {3, 2}, Ramp(Pink[2])).ball({52, 41}, {3, 2}, Ramp(Pink[2])).outline(Colour{});
});

// What he sees once the mushrooms work: sweets for stars.
static void sweet_stars(Scenery& s, int count, double size, int seed) {
    static const Colour colours[] = {Pink[1], Gold[1], Mint[1], Sea[1], Lilac[1]};
    for (int i = 0; i < count; ++i) {
        // Scattered without chance, so the sky is the same each time. 97 shares no factor with
        // 352, nor 151 with 500, so no two stars of a layer fall on the same column or row. With
        // seed 1, star 1 lands at {128, 174}.
        double x = (i * 97 + seed * 31) % 352, y = 6 + (i * 151 + seed * 17) % 500, reach = size + i % 3;
        const Colour colour = colours[(i + seed) % 5];
        for (int k = 0; k < 5; ++k)
            s.flat({Point{x, y} + polar(reach, 90 + 72 * k),
                    Point{x, y} + polar(reach * 0.5, 126 + 72 * k),
                    {x, y},
                    Point{x, y} + polar(reach * 0.5, 54 + 72 * k)},
                   colour);
    }
}
SPRITE(backtrip_stars, whole_layer, [](Scenery& s, int) { sweet_stars(s, 22, 3.5, 1); });
SPRITE(backtrip_stars2, whole_layer, [](Scenery& s, int) { sweet_stars(s, 34, 2, 2); });

MONOCHROME(sprLily_1_mono, sprLily_1);
MONOCHROME(sprLily_2_mono, sprLily_2);
MONOCHROME(sprMountVuntarimore_connect_mono, sprMountVuntarimore_connect);
MONOCHROME(sprPinkMountain_mono, sprPinkMountain);
MONOCHROME(sprPuffCloud_1_mono, sprPuffCloud_1);
MONOCHROME(sprPuffCloud_4_mono, sprPuffCloud_4);
MONOCHROME(sprWaterSquare_1_mono, sprWaterSquare_1);
MONOCHROME(sprWaterSquare_2_mono, sprWaterSquare_2);
MONOCHROME(sprStonersun_mono, sprStonersun);

// ---- How far away each stands

class SugarLayer : public BackdropLayer {
public:
    SugarLayer(const Sprite& picture, double share, double top) : BackdropLayer({picture, share, top}) {}
    // Set once on creation. The sprites used with this class have one frame per course, so the
    // number fits.
    void created() override { frame = course_now(); }
};
BACKDROP_LAYER_LIKE(SugarLayer, Sundaes, sprSundaes, 0.9, 56);
BACKDROP_LAYER_LIKE(SugarLayer, StripedDowns, sprStripedDowns, 0.8, 120);
BACKDROP_LAYER_LIKE(SugarLayer, objParallaxLayer_PP, backpp2_white, 0.6, 140);
BACKDROP_LAYER_LIKE(SugarLayer, objParallaxLayer_PP2, backpp3_white, 0.5, 140);
BACKDROP_LAYER_LIKE(SugarLayer, objParallaxLayer_PP3, backpp4_white, 0.4, 138);
BACKDROP_LAYER_LIKE(SugarLayer, objParallaxLayer_PP4, backpp1_white, 0.7, 140);
// These pictures have a single frame, so they are plain layers. As a SugarLayer they would ask for
// a frame they do not have as soon as the course is above 0.
BACKDROP_LAYER(objParallaxLayer_PP_green, backpp_green2, 0.6, 140);
BACKDROP_LAYER(objParallaxLayer_PP2_green, backpp_green3, 0.5, 140);
BACKDROP_LAYER(objParallaxLayer_PP3_green, backpp_green4, 0.4, 138);
BACKDROP_LAYER(objParallaxLayer_PP4_green, backpp_green1, 0.3, 140);
BACKDROP_LAYER(objParallaxLayer_trip, backtrip_stars, 0.4, 0);
BACKDROP_LAYER(objParallaxLayer_trip2, backtrip_stars2, 0.3, 1);

BACKDROP_FIGURE(objLayer_Lily1, sprLily_1, 0.3);
BACKDROP_FIGURE(objLayer_Lily2, sprLily_2, 0.2);
BACKDROP_FIGURE(objLayer_Mountconnect, sprMountVuntarimore_connect, 0.2);
BACKDROP_FIGURE(objLayer_Pinkmountain, sprPinkMountain, 0.2);
BACKDROP_FIGURE(objLayer_Puffcloud1, sprPuffCloud_1, 0.1);
BACKDROP_FIGURE(objLayer_Puffcloud4, sprPuffCloud_4, 0.1);
BACKDROP_FIGURE(objLayer_WaterSquare1, sprWaterSquare_1, 0.3, 0.2, 1, false);
BACKDROP_FIGURE(objLayer_WaterSquare2, sprWaterSquare_2, 0.2, 0.2);
// The clouds that dress_viaduct places over the skull's second ride.
BACKDROP_FIGURE(objPPCloud, sprPPCloud, 0.5, sprites_own, 0.7, false);

class objLayer_stonersun : public Instance {
public:
    // The choice is made once, on creation, from the sprite given in the declaration below.
    void created() override { sprite = as_the_room_has_it(sprite); }
};
OBJECT(objLayer_stonersun, Instance).sprite(sprStonersun).depth(900);
