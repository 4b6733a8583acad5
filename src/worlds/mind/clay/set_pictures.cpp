// What stands behind the clay head: fog, and in it what a child needs who works with clay. The story of a figure: it is
// made, put aside, pressed, dried, fired, and broken.
#include "worlds/mind/clay/set_pictures.h"

#include <span>

#include "art/brush.h"
#include "art/figure.h"

namespace {

struct Fog {
    Colour tone[6];  // deep to light
    Point light;
    double reach = 170;
    Ramp far() const { return {tone[3], tone[2], mix(tone[2], tone[0], 0.5), tone[0]}; }
    Ramp near() const { return {tone[2], tone[1], mix(tone[1], tone[0], 0.5), tone[0]}; }
};

void shelf(Figure& f, double y, const Ramp& ramp) {
    f.flat({{0, y}, {352, y}, {352, y + 7}, {0, y + 7}}, ramp[2]).stroke({{0, y}, {352, y}}, ramp[1]);
}

void brushes(Figure& f, double x, double foot, const Ramp& ramp) {
    for (int i = 0; i < 4; i++) {
        const Point top{x - 19 + 12 * i, foot - 108 + 17 * (i * 2 % 3)};
        f.limb({x - 4 + 3 * i, foot - 30}, top, 2, ramp).ball(top - Point{0, 6}, {4, 10}, ramp);
    }
    f.block({x, foot - 22}, {17, 24}, ramp, 6).ring({x, foot - 42}, {15, 4}, ramp[1]);
}

// The one window of the nursery: his fight lasts a night.
void window(Figure& f, const Fog& fog, bool by_day) {
    constexpr Colour dawn[] = {0xb8789c, 0xe09898, 0xf8c098, 0xfff0c0},
                     midnight[] = {0x1c1c48, 0x24305c, 0x304878, 0x44689c};
    constexpr Colour near_hill[] = {0x1c2444, 0x7c4c7c}, far_hill[] = {0x283858, 0x94608c};
    const Ramp near = fog.near();
    for (int band = 0; band < 4; band++)
        f.flat({{210, 20.0 + 30 * band}, {342, 28.0 + 30 * band}, {342, 164}, {210, 160}},
               (by_day ? dawn : midnight)[band]);
    if (by_day) {
        f.ball({306, 132}, 15, Cream);
    } else {
        f.ball({320, 62}, 12, Cream).ball({325, 58}, 10.5, midnight[1]);
        for (int star = 0; star < 16; star++)
            f.dot({214 + 124 * brush::scatter(star, 1), 30 + 92 * brush::scatter(star, 2)}, Bone[2 - star % 2]);
    }
    f.ball({228, 160}, {40, 24}, far_hill[by_day], 0).ball({296, 166}, {44, 20}, near_hill[by_day], 0);
    f.flat({{206, 158}, {346, 162}, {346, 190}, {206, 190}}, mix(fog.tone[2], fog.tone[3], 0.4));
    for (int bar = 0; bar < 3; bar++) {
        f.limb({210.0 + 66 * bar, 20.0 + 4 * bar}, {210.0 + 66 * bar, 160.0 + 2 * bar}, 3, near);
        f.limb({210, 20.0 + 70 * bar}, {342, 28.0 + 68 * bar}, 3, near);
    }
}

void made(Figure& f, const Fog& fog) {
    const Ramp far = fog.far(), near = fog.near();
    window(f, fog, false);
    f.flat({{0, 164}, {352, 158}, {352, 224}, {0, 224}}, far[2]).stroke({{0, 164}, {352, 158}}, far[1]);
    brushes(f, 28, 178, near);
    f.group({.at = {338, 188}, .tilt = 62}, [&] {
        f.limb({0, 0}, {0, -104}, 4, near).block({0, -52}, {11, 34}, near, 5);
    });  // a rolling pin
    for (double x : {120, 150, 230}) f.ball({x, 168}, {9, 6}, far);
}

// Paint of every colour, which fog has got into.
void put_aside(Figure& f, const Fog& fog) {
    const Ramp far = fog.far(), near = fog.near();
    auto misty = [&](const Ramp& ramp) {
        Ramp result = ramp;
        for (int tone = 0; tone < 4; tone++) result.tone[tone] = mix(ramp.tone[tone], fog.tone[tone < 2 ? 3 : 1], 0.62);
        return result;
    };
    const Ramp paints[] = {misty(Ember), misty(Gold), misty(Leaf), misty(Sea), misty(Lilac), misty(Pink)};
    for (double y : {52, 118}) shelf(f, y, near);
    for (int book = 0; book < 6; book++) {
        const double shorter = 3 * (book % 3);
        f.block({8.0 + 9 * book, 92 - shorter}, {4, 26 + shorter}, paints[book * 5 % 6], 9)
            .dot({5.0 + 9 * book, 74}, far[1], 6, 2);
    }
    for (int block = 0; block < 3; block++)  // bricks with which nobody plays now
        f.group({.at = {22.0 + 17 * (block % 2), 42.0 - 17 * (block / 2)}, .tilt = 4.0 * block}, [&] {
            f.block({0, 0}, {8, 8}, paints[block + 2], 9).ring({0, 0}, 4, far[1]);
        });
    for (int jar = 0; jar < 8; jar++) {
        const double x = 20 + 45 * jar;
        f.block({x, 176}, {13, 16}, far, 5)
            .block({x, 180}, {10, 9}, paints[jar % 6], 5)
            .ball({x, 161}, {12, 4}, paints[jar % 6]);
    }
    constexpr Point tip{326, 112};
    for (double side : {-1, 1}) {  // scissors, hung up
        const Point bow = tip + Point{14 * side, -84};
        f.limb(tip, tip + Point{10 * side, -70}, {2, 5}, near)
            .ring(bow, {10, 13}, paints[0][2])
            .ring(bow, {9, 12}, paints[0][3]);
    }
}

// She has been patted all over the wall, too.
void pressed(Figure& f, const Fog& fog) {
    const Ramp far = fog.far();
    for (int i = 0; i < 16; i++) {
        const Point palm{12.0 + 46 * (i % 8) + 20 * (i / 8), 40.0 + 112 * (i / 8)};
        f.ball(palm, {9, 10}, far).limb(palm + Point{7, 2}, palm + Point{15, -4}, 2.6, far);
        for (int finger = 0; finger < 4; finger++)
            f.limb(palm + Point{-7.0 + 5 * finger, -6}, palm + Point{-10.0 + 7 * finger, -19}, 2.4, far);
    }
}

// Her elder sisters. They were not good enough.
void dried(Figure& f, const Fog& fog) {
    const Ramp far = fog.far();
    auto sister = [&](Point middle, double size, int kind) {
        f.group({.at = middle, .tilt = 9.0 * (kind % 3 - 1), .scale = size}, [&] {
            f.ball({0, 0}, {18, 16}, far);
            for (int horn = -2; horn <= 2; horn++)
                f.limb({6.0 * horn, -11}, {7.5 * horn, -24.0 - kind % 2 * 3}, {2.5, 0.6}, far);
            f.ball({-7, -2}, {4, 3}, far[4]).ball({7.0 - kind % 2, -3}, {3, 4}, far[4]);
            f.ball({0, 9}, {5.0 + kind % 3, 2.0 + kind % 2 * 2}, far[4]);
        });
    };
    for (double y : {84, 172}) shelf(f, y, fog.near());
    for (int i = 0; i < 9; i++) sister({16.0 + 40 * i, 158}, 0.8, i);
    sister({26, 68}, 1, 4);
    sister({326, 68}, 1, 2);
}

void fired(Figure& f, const Fog& fog) {
    for (int row = 0; row < 14; row++)
        for (int brick = 0; brick < 13; brick++) {
            const Point middle{14 + brick * 30.0 - row % 2 * 15, 7 + row * 16.0};
            const bool is_mouth = std::hypot((middle.x - 176) / 150, (middle.y - 197) / 180) < 1;
            if (!is_mouth) f.block(middle, {14, 7}, fog.near(), 9);
        }
}

// Outside, meanwhile, it has become day.
void broken(Figure& f, const Fog& fog) {
    window(f, fog, true);
    brushes(f, 24, 190, fog.near());
}

const struct {
    Fog fog;
    void (*furnish)(Figure&, const Fog&);
} sets[] = {{{{0x2c2840, 0x443c56, 0x60546a, 0x80707c, 0xa88f8a, 0xd8b898}, {30, 60}}, made},
            {{{0x202c44, 0x2e4058, 0x42586c, 0x5c7680, 0x809894, 0xb0bca4}, {300, 30}}, put_aside},
            {{{0x2a2034, 0x3c3048, 0x54445e, 0x6e5a74, 0x8a728a, 0xa88ea0}, {176, 150}}, pressed},
            {{{0x12101c, 0x1c1a2a, 0x282638, 0x383648, 0x4c4a5c, 0x646072}, {40, 10}}, dried},
            {{{0x12060e, 0x2a0a1c, 0x4a0e24, 0x7a1a2c, 0xb83c34, 0xec7c4c}, {176, 190}, 130}, fired},
            {{{0x17112c, 0x2c2048, 0x4c3660, 0x825078, 0xc47c88, 0xf4bc9c}, {250, 110}}, broken}};

}

SPRITE(sprClaySets, brush::whole_view(6), [](Picture& whole_picture, int number) {
    const auto& [fog, furnish] = sets[number];
    Picture picture(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            const Point off{(x - fog.light.x) / fog.reach, (y - fog.light.y) / fog.reach / 0.7};
            const double cloud = brush::lumps(x / 60.0, y / 22.0, 4) + 0.5 * brush::lumps(x / 25.0, y / 11.0, 5);
            const double light = 0.05 + 0.75 * std::exp(-std::hypot(off.x, off.y)) + 0.18 * cloud;
            picture.at(x, y) = brush::shade(fog.tone, light, x, y);
        }
    Figure f(picture);
    f.outline({});
    furnish(f, fog);
    whole_picture = brush::with_margin(picture);
});
