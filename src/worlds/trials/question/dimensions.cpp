#include "worlds/trials/question/dimensions.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "cast/devil.h"
#include "runtime/canvas.h"

namespace {

constexpr Sprite::Shape view_sized{.width = 352, .height = 224};

// What grows or stands in a world, `high` pixels above its foot.
using Landmark = void (*)(Scenery& s, Point foot, double high, const Tones& t);

void pole(Scenery& s, Point foot, double high, double thick, Colour colour) {
    s.box(whole(foot.x - thick / 2), whole(foot.y - high), whole(thick), whole(high), colour);
}

void tree(Scenery& s, Point foot, double high, const Tones& t) {
    pole(s, foot, high * 0.6, high / 9, t.shade);
    const Point crown = foot - Point{0, high * 0.7};
    s.cumulus({{crown, high * 0.3},
               {crown + Point{-high / 4, high / 8}, high / 5},
               {crown + Point{high / 4, high / 7}, high / 5}},
              t);
}

void peak(Scenery& s, Point foot, double high, double half, const Tones& t) {
    const Point top = foot - Point{0, high};
    s.flat({top, foot + Point{half, 0}, foot - Point{half, 0}}, t.lit);
    s.flat({top, foot + Point{half, 0}, foot + Point{half / 5, 0}}, t.shade);
}

void pyramid(Scenery& s, Point foot, double high, const Tones& t) { peak(s, foot, high * 0.65, high * 0.7, t); }

void ice_teeth(Scenery& s, Point foot, double high, const Tones& t) {
    for (double aside : {-0.25, 0.2, 0.0})
        peak(s, foot + Point{aside * high, 0}, high * (1 - 2 * std::abs(aside)), high / 6, t);
}

void drowned_house(Scenery& s, Point foot, double high, const Tones& t) {
    pole(s, foot, high * 0.7, high * 0.4, t.hill);
    peak(s, foot - Point{0, high * 0.7}, high * 0.3, high * 0.28, t);
    for (double up : {0.3, 0.55}) s.ball(foot - Point{0, high * up}, high / 16, high / 14, Ember[1]);
    for (double up : {1.1, 1.3, 1.6}) s.ball(foot - Point{5 * std::sin(up * 9), high * up}, 1.5, 1.5, t.lit);
}

void lollipop(Scenery& s, Point foot, double high, const Tones& t) {
    pole(s, foot, high * 0.6, 2, Cream);
    for (int ring = 4; ring > 0; ring--)
        s.ball(foot - Point{0, high * 0.75}, high * ring / 16, high * ring / 16, ring % 2 ? Pink[1] : t.shade);
}

void column(Scenery& s, Point foot, double high, const Tones& t) {
    pole(s, foot, high, high / 5, Bone[1]);
    pole(s, foot + Point{high / 14, 0}, high, high / 14, t.lit);
    pole(s, foot - Point{0, high}, 3, high / 3, Gold[2]);
    s.cumulus({{foot - Point{high / 5, 4}, high / 5}, {foot + Point{high / 6, -3}, high / 4}}, t);
}

void glimpse(Picture& picture, const WorldLook& look, Landmark landmark) {
    picture = draw_sky(look);
    Scenery s(picture);
    s.foot = picture.height;
    for (int near = 0; near < 3; near++) {
        const Tones t = tones(look, near);
        const Scenery::Hills hills{.top = 124.0 + 30 * near, .swing = 7, .waves = 2 + near % 2, .phase = 0.3 * near};
        for (int i = 0, count = 8 - 2 * near; i < count; i++)
            landmark(s, {(i + 0.6 * brush::scatter(i, near)) * 352 / count, hills.top + hills.swing},
                     (26 + 20 * near) * (0.8 + 0.5 * brush::scatter(i, 5 + near)), t);
        s.hills(hills, t.hill, t.nearer);
    }
    s.hills({.top = 206, .swing = 3, .waves = 4}, look.lip[1], look.lip[3]);
}

constexpr Point glare{176, 150};

void glow(Picture& picture, const WorldLook& look) {
    const Colour shades[] = {look.lip[1], look.sky[3], look.sky[2], look.sky[1], look.sky[0]};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++)
            picture.at(x, y) = brush::shade(shades, distance(glare, {x + 0.0, y + 0.0}) / 240, x, y);
}

void rays(Canvas& canvas, double turn, Colour colour) {
    for (double aim = turn; aim < turn + 360; aim += 24)
        canvas.triangle(glare, glare + polar(250, aim), glare + polar(250, aim + 8), colour, 0.2);
}

}

#define GLIMPSE(world, landmark) \
    SPRITE(sprDimension_##world, view_sized, [](Picture& picture, int) { glimpse(picture, world##_look, landmark); })

GLIMPSE(picnic, tree);
GLIMPSE(dunes, pyramid);
GLIMPSE(frost, ice_teeth);
GLIMPSE(sunken, drowned_house);
GLIMPSE(sweets, lollipop);
GLIMPSE(clouds, column);

std::span<const Sprite* const> glimpses() {
    static const Sprite* const all[] = {&sprDimension_picnic, &sprDimension_dunes,  &sprDimension_frost,
                                        &sprDimension_sunken, &sprDimension_sweets, &sprDimension_clouds};
    return all;
}

// ---- After YES: a gate of two corn dogs, standing in cloud

SPRITE(sprSupperGlow, view_sized, [](Picture& picture, int) { glow(picture, trials_yes_look); });

SPRITE(sprSupperPillar, {.width = 38, .height = 156, .origin = {19, 125}}, [](Figure& f, int) {
    f.group({.at = {19, 125}}, [&] {
        f.limb({0, 26}, {0, -50}, 3, {Cream, Bone[2], Wood[1], Wood[2]});
        f.part([&] { f.limb({0, -48}, {0, -106}, 17, {Gold[2], Gold[3], Wood[2], Wood[3]}); });
        f.strand({{-3, -114}, {8, -104}, {-8, -91}, {8, -78}, {-8, -65}, {7, -53}, {-2, -42}}, 2.6, Gold);
    });
});

SPRITE(sprSupperCloud, {.width = 376, .height = 70, .origin = {12, 66}}, [](Picture& picture, int) {
    constexpr Colour cloud[] = {0xe4f6fc, Sea[1], Sea[2], Sea[3], Sea[4]};
    std::vector<brush::Puff> puffs;
    for (int row = 0; row < 2; row++)
        for (int i = 0; i < 19; i++) {
            const double x = i * 21 + row * 10, y = 48 + row * 20 - std::abs(x - 188) / 9 + 8 * brush::scatter(i, row);
            puffs.push_back({{x, y}, 17 + 9 * brush::scatter(i, 4 + row)});
        }
    brush::heap(picture, puffs, {.shades = cloud, .rough = 0.14});
});

Picture supper_gate(int time, double risen) {
    Picture picture = sprSupperGlow.frame(0);
    Canvas canvas(picture);
    rays(canvas, time * 0.06, Sea[1]);
    for (int side : {-1, 1})
        canvas.sprite(sprSupperPillar, 0, 176 + side * 62, 190 + 2 * side * wave(time, 170),
                      {.turn = side * (14 - 40 * risen)});
    canvas.sprite(sprSupperCloud, 0, 10 * wave(time, 600), 224);
    return picture;
}

// ---- After NO: he has taken it badly

SPRITE(sprHostGlow, view_sized, [](Picture& picture, int) { glow(picture, trials_look); });

SPRITE(sprLoomingHost, {.width = 336, .height = 220, .origin = {160, 220}}, [](Figure& f, int) {
    f.group({.at = {160, 220}, .scale = 4.2}, [&] {
        devil::draw(f, {.near_hand = {-27, 29}, .far_hand = {29, 30}, .grin = 1.3, .lid = 0.35, .pupil = 0.3});
    });
});

Picture looming_host(int time, double risen) {
    constexpr Colour fire[] = {Gold[1], Ember[1], Blood[2], Blood[3], Blood[4]};
    Picture picture = sprHostGlow.frame(0);
    Canvas canvas(picture);
    rays(canvas, time * -0.4, Blood[2]);
    canvas.sprite(sprLoomingHost, 0, 164, 300 - 58 * risen + 1.5 * wave(time, 14) * risen);
    for (int x = 0; x < picture.width; x++) {
        const double flicker = std::pow(brush::lumps(x / 7.0, time / 11.0, 4), 2);
        const double tongue = (16 + std::abs(x - 176) / 5.0) * (0.6 + 1.1 * flicker);
        for (int y = whole(224 - tongue); y < 224; y++) picture.set(x, y, brush::shade(fire, (224 - y) / tongue, x, y));
    }
    return picture;
}
