#include "art/effect_pictures.h"
#include "art/figure.h"
#include "art/pixels.h"

namespace {

constexpr Sprite::Shape item(int width, int height, int frames = 1) {
    return {.width = width,
            .height = height,
            .origin = {width / 2.0, height / 2.0},
            .frames = frames,
            .body = {1, 1, width - 1.0, height - 1.0},
            .animation_speed = 0.1};
}

constexpr const char* sushi = R"(
...########... ...#######.##.
.##11511511##. .##5511552#12#
#115112511522# #551155115512#
#151125112522# #511551155112#
#222222222233# #622662266222#
.############. .############.
#555655556556# #555655556556#
#555555655567# #555555655567#
#566656666677# #566656666677#
.############. .############.
)";

auto sushi_of(const Ramp& fish, const Ramp& rice) {
    return [=](Pixels& p, int frame) { p.draw(sushi, frame, {fish, rice}); };
}

void draw_star(Figure& f, Point middle, double radius, double turn, Colour colour) {
    std::vector<Point> corners;
    for (int i = 0; i < 10; i++) {
        Point corner = polar(i % 2 ? radius * 0.45 : radius, 90 + turn + 36 * i);
        corners.push_back(middle + corner);
    }
    f.flat(corners, colour);
}

auto chainsaw = [](Pixels& p, int) {
    p.draw(R"(
..666...........
.6...6..........
.6...6.a.a.a.a..
555555511111111.
5w55556111111112
5555566222222223
.6666662222222..
..777..b.b.b.b..
)",
           0, {Gold, Blood, Steel}, {1, 1});
    Figure(p.picture).outline();
};

// A spinning star with a face that enjoys it.
auto star = [](Figure& f, int frame) {
    draw_star(f, {8, 8.5}, 7.5, 18 * frame, Gold[2]);
    draw_star(f, {7.7, 8}, 6, 18 * frame, Gold[1]);
    f.dot({6, 7}, Ink, 1, 2).dot({9, 7}, Ink, 1, 2);
};

}

SPRITE(sprSoul, item(10, 12, 4), [](Pixels& p, int frame) {
    p.draw(R"(
....##.... ...##..... ....##.... .....##...
...#11#... ...#1#.... ...#11#... ....#1#...
...#111#.. ..#111#... ..#111#... ...#111#..
..#1111#.. ..#1111#.. ..#1111#.. ..#1111#..
.#111111#. .#111111#. .#111111#. .#111111#.
#11111111# #11111111# #11111111# #11111111#
#11#11#11# #11#11#11# #11#11#11# #11#11#11#
#11#11#12# #11#11#12# #11#11#12# #11#11#12#
#11111122# #11111122# #11111122# #11111122#
#21111222# #21111222# #21111222# #21111222#
.#222233#. .#222233#. .#222233#. .#222233#.
..######.. ..######.. ..######.. ..######..
)",
           frame, Mint);
});

SPRITE(sprSushi, item(14, 10, 2), sushi_of(Ember, Bone));  // salmon, shrimp
SPRITE(sprSushi2, item(14, 10, 2), sushi_of(Ember, Bone));
SPRITE(sprSushi_gold, item(14, 10, 2), sushi_of(Gold, {Cream, Gold[1], Gold[2], Gold[3]}));

SPRITE(sprExtraHeart_1, item(11, 11, 4), [](Pixels& p, int frame) {
    p.draw(R"(
..###.###..
.#122#223#.
#1w1222223#
#112222223#
#122222233#
.#2222233#.
..#22233#..
...#233#...
....#3#....
.....#.....
)",
           0, Blood, {0, frame < 2 ? 1.0 : 0.0});
});

// Folded mushroom canopy on top; the second one is packed in a hurry.
SPRITE(sprParaback, item(12, 13, 2), [](Figure& f, int frame) {
    f.limb({3.5, 3.5}, {8.5, frame ? 2.5 : 3.5}, 2, Bone).dot({4, 2}, Blood[2], 1, 3).dot({7, 2}, Blood[2], 1, 3);
    f.block({6, 8}, {4.7, 4}, Wood, 4).dot({3, 7}, Wood[4], 6, 1).dot({5, 8}, Gold[2], 2, 2);
});

SPRITE(sprPowerup, item(18, 10), chainsaw);
SPRITE(sprPowerup_1, item(18, 10), chainsaw);
SPRITE(sprPowerup_star, item(16, 16, 4), star);
SPRITE(sprPowerupedit_star, item(16, 16, 4), star);

SPRITE(sprPowerup2, item(9, 13), [](Figure& f, int) {
    f.block({4.5, 6.5}, {3.5, 5.2}, Ember, 6).dot({2, 1}, Steel[1], 5).dot({2, 11}, Steel[3], 5);
    draw_star(f, {4.5, 6.7}, 3, 0, Gold[1]);
});

SPRITE(sprHealthPotion, item(12, 14, 3), [](Figure& f, int frame) {
    f.ball({6, 8.5}, 4.5, Blood).limb({6, 2}, {6, 5}, 1.4, Steel).dot({5, 1}, Wood[1], 2, 2);
    f.dot({3, 6}, White, 1, 2).dot({4.0 + 2 * frame, 8.0 + frame % 2}, Blood[1]).dot({8.0 - frame, 10}, Blood[1]);
});

SPRITE(sprhaloitem, item(16, 8, 4), [](Pixels& p, int frame) {
    p.draw(R"(
...11111111...
.111......112.
11..........22
11..........22
.122......222.
...22222222...
)",
           0, Gold, {1, 1});
    constexpr Point glints[] = {{4, 1}, {12, 1}, {14, 4}, {3, 5}};
    p.picture.set(whole(glints[frame].x), whole(glints[frame].y), White);
    Figure(p.picture).outline();
});

// Someone small with horns sleeps in the glass, and a light wanders over it.
static auto orb(const Ramp& ramp) {
    return [=](Figure& f, int frame) {
        f.ball({8, 8}, 7, ramp);
        f.dot({4, 4}, Cream).dot({4, 5}, Cream, 2).dot({5, 6}, Cream, 2);
        f.dot({11, 4}, Cream).dot({10, 5}, Cream, 2).dot({9, 6}, Cream, 2);
        f.dot({4, 8}, Ink, 3).dot({9, 8}, Ink, 3).dot({7, 11}, Ink, 2);
        if (frame < 6) {
            for (int i = 0; i < 3 + frame % 3; i++) f.dot({2.0 + 2 * frame - i * 0.5, 3.0 + i + frame * 0.7}, White);
        }
    };
}
SPRITE(sprorb1, item(16, 16, 8), orb(Blood));
SPRITE(sprorb2, item(16, 16, 8), orb(Sea));

SPRITE(sprGreenBox, item(16, 16, 4), [](Pixels& p, int frame) {
    p.draw(R"(
################
#11111111111112#
#1#2222222222#3#
#12222222222223#
#12222222222223#
#12222222222223#
#12222222222223#
#13333333333334#
#11111111111112#
#12222222222223#
#12222222222223#
#12222222222223#
#12222222222223#
#1#2222222222#3#
#23333333333334#
################
)",
           0, Ramp{Leaf[2], Leaf[3], Leaf[4], Leaf[4]});
    Figure f(p.picture);
    draw_star(f, {8, 8.5}, 5, 0, frame % 4 ? Gold[2] : Gold[1]);
    f.outline({});
});
