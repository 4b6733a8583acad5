/*
 * Defines the sprites of things lying about in the game, each with a function that paints a given
 * frame. What goes through PICKUP is painted at its bare size with Pixels or Figure; pickup then
 * lays it into a wider picture, rings it with the rim and adds the glint. What is declared with
 * SPRITE gets neither. Some shapes and paint functions serve several sprites, so a change to one
 * shows in all of those.
 */
#include "art/effect_pictures.h"
#include "art/figure.h"
#include "art/pixels.h"
#include "runtime/canvas.h"

namespace {

// The origin is the middle, and the body stays a pixel inside the picture: 14 by 10 gives the
// origin 7, 5 and a body from 1, 1 to 13, 9.
constexpr Sprite::Shape item(int width, int height, int frames = 1) {
    return {.width = width,
            .height = height,
            .origin = {width / 2.0, height / 2.0},
            .frames = frames,
            .body = {1, 1, width - 1.0, height - 1.0},
            .animation_speed = 0.1};
}

// What can be picked up has a pale rim and a glint, and nothing else has. Both lie outside of its body.
constexpr int margin = 3;
constexpr Colour rim = Colour::with_opacity(0xfff3c8, 215);

void glint(Picture& picture, Point at, int size) {
    Pixels(picture).draw(R"(
..... ..... ..1..
..... ..w.. ..w..
..w.. .www. 1www1
..... ..w.. ..w..
..... ..... ..1..
)",
                         size, Gold, at - Point{2, 2});
}

template <class Paint>
Sprite pickup(const char* name, Sprite::Shape bare, Point glint_at, Paint paint) {
    // Origin and body move along with the margin, so the wider picture does not shift the thing or
    // enlarge what can be touched. Sushi of 14 by 10 becomes 20 by 16, with its origin at 10, 8.
    Sprite::Shape shape = bare;
    shape.width += 2 * margin;
    shape.height += 2 * margin;
    shape.origin = bare.origin + Point{margin, margin};
    shape.body = bare.body.moved(margin, margin);
    return {name, shape, [=](Picture& picture, int frame) {
                Picture thing(bare.width, bare.height);
                // A paint function that accepts a Figure gets one, any other is taken to want
                // Pixels; this is settled when compiling.
                if constexpr (std::is_invocable_v<Paint, Figure&, int>) {
                    Figure f(thing);
                    paint(f, frame);
                } else {
                    Pixels p(thing);
                    paint(p, frame);
                }
                Canvas(picture).picture(thing, margin, margin);
                // The rim comes before the glint, which would otherwise be ringed as well.
                Figure(picture).outline(rim);
                // The glint shrinks from 2 to 0 and grows again over four frames; a sprite with a
                // single frame keeps the largest.
                constexpr int twinkle[] = {2, 1, 0, 1};
                glint(picture, glint_at + Point{margin, margin}, twinkle[frame % 4]);
            }};
}
// The variable arguments let commas inside braces and lambdas through. A const at namespace scope
// is private to its file unless declared extern before, so a new sprite needs such a declaration
// in an included header to be used elsewhere.
#define PICKUP(name, ...) const Sprite name = pickup(#name, __VA_ARGS__)

constexpr const char* sushi = R"(
....#######... ...######...##
..##1151151##. .##151151###1#
.#11511511522# #115115115121#
#115115225223# #1522522522##.
#12222######3# #22#######33#.
#23###555556#. .##5555555##..
.##5556555566# #555655556566#
#555555565667# #555555655667#
.#6656666677#. .#6656666677#.
..##########.. ..##########..
)";

auto sushi_of(const Ramp& fish, const Ramp& rice) {
    // [=] copies both ramps although they come in as references, so the temporary one for the
    // golden rice may vanish before the first frame is painted.
    return [=](Pixels& p, int frame) { p.draw(sushi, frame, {fish, rice}); };
}

void draw_star(Figure& f, Point middle, double radius, double turn, Colour colour) {
    std::vector<Point> corners;
    for (int i = 0; i < 10; i++) {
        // Even corners are the tips, 72 degrees apart; odd ones lie between them at 0.45 of the
        // radius.
        Point corner = polar(i % 2 ? radius * 0.45 : radius, 90 + turn + 36 * i);
        corners.push_back(middle + corner);
    }
    f.flat(corners, colour);
}

// Far larger than the body that it falls and is found with.
constexpr Sprite::Shape saw_shape{
    .width = 34, .height = 18, .origin = {17, 13}, .body = {9, 9, 25, 17}, .animation_speed = 0.1};

auto chainsaw = [](Pixels& p, int) {
    // The drawing is 32 by 15; placed at 1, 2 in a picture of 34 by 18, it leaves a free pixel on
    // each side for the outline.
    p.draw(R"(
......555556....................
.....56....67...................
.....6......7...................
.....6......7...................
....11111111112.................
.556111w11111122.a..a..a..a.....
56.11111222222238aa.aa.aa.aa.a..
6..112####222223cccccccccccccca.
6..1222222256223aaaaaaaaaaaaabc.
6..122####267223abbbbbbbbbbbbbca
67.1222222222233bbccccccccc#bbc.
.77222####222333bbbbbbbbbbbbbcc.
...2222222223334cccccccccccccca.
....33333333344..bb.bb.bb.bb.b..
....dd......dd....b..b..b..b....
)",
           0, {Gold, Blood, Steel}, {1, 2});
    Figure(p.picture).outline();
};

// A spinning star with a face that enjoys it.
auto star = [](Figure& f, int frame) {
    // Four steps of 18 degrees make 72, the angle between two tips, so the spin repeats without a
    // jump. The eyes below are not turned with it.
    draw_star(f, {8, 8.5}, 7.5, 18 * frame, Gold[2]);
    draw_star(f, {7.7, 8}, 6, 18 * frame, Gold[1]);
    f.dot({6, 7}, Ink, 1, 2).dot({9, 7}, Ink, 1, 2);
};
// It bobs at the height of his ears, which are above his body: so its own reaches down below the rim.
constexpr Sprite::Shape halo_shape{
    .width = 16, .height = 8, .origin = {8, 4}, .frames = 4, .body = {-1, -1, 17, 10}, .animation_speed = 0.1};

}

// White hot, with a tail of flame: nothing that grows or is made of clay looks like it.
PICKUP(sprSoul, item(10, 12, 4), {10, 2}, [](Pixels& p, int frame) {
    p.draw(R"(
.....##... ....#..... ..##...... .....#....
....#2#... ...#2#.... ..#2#..#.. ....#2#...
.#.#21#... ...#22#.#. ..#12##2#. .#..#22#..
#2##112#.. ..#211##2# .#2112#2#. #2##112#..
#221w112#. .#21w1122# .#21w112#. #221w112#.
#21www112# #21www112# #21www112# #21www112#
#1wwwwww1# #1wwwwww1# #1wwwwww1# #1wwwwww1#
#1w8ww8w1# #1w8ww8w1# #1w8ww8w1# #1w8ww8w1#
#1w8ww8w1# #1w8ww8w1# #1w8ww8w1# #1w8ww8w1#
#21wwww12# #21wwww12# #21wwww12# #21wwww12#
.#211112#. .#211112#. .#211112#. .#211112#.
..######.. ..######.. ..######.. ..######..
)",
           frame, {Mint, Mint});
});

PICKUP(sprSushi, item(14, 10, 2), {12, 0}, sushi_of(Ember, Bone));  // salmon, shrimp
PICKUP(sprSushi2, item(14, 10, 2), {1, 0}, sushi_of(Ember, Bone));
PICKUP(sprSushi_gold, item(14, 10, 2), {12, 0}, sushi_of(Gold, {Cream, Gold[1], Gold[2], Gold[3]}));

PICKUP(sprExtraHeart_1, item(11, 11, 4), {9, 1}, [](Pixels& p, int frame) {
    // Two frames a pixel lower, two higher: the heart bobs. It has 10 rows, and the shape's 11th
    // gives it the room.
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
PICKUP(sprParaback, item(12, 13, 2), {10, 1}, [](Figure& f, int frame) {
    f.limb({3.5, 3.5}, {8.5, frame ? 2.5 : 3.5}, 2, Bone).dot({4, 2}, Blood[2], 1, 3).dot({7, 2}, Blood[2], 1, 3);
    f.block({6, 8}, {4.7, 4}, Wood, 4).dot({3, 7}, Wood[4], 6, 1).dot({5, 8}, Gold[2], 2, 2);
});

PICKUP(sprPowerup, saw_shape, {27, 6}, chainsaw);
PICKUP(sprPowerup_1, saw_shape, {27, 6}, chainsaw);
PICKUP(sprPowerup_star, item(16, 16, 4), {13, 2}, star);

// Burnt out, it sleeps where it fell, and nobody can take it.
SPRITE(sprPowerupedit_star, {.width = 16, .height = 16, .origin = {8, 16}, .body = {1, 1, 15, 15}}, [](Figure& f, int) {
    draw_star(f, {8, 9.5}, 7.5, 0, Steel[4]);
    draw_star(f, {7.7, 9}, 6, 0, Steel[2]);
    // Eyes 2 wide and 1 high are shut; those of the spinning star are 1 by 2.
    f.dot({5, 8}, Ink, 2).dot({9, 8}, Ink, 2);
});

PICKUP(sprPowerup2, item(9, 13), {8, 1}, [](Figure& f, int) {
    f.block({4.5, 6.5}, {3.5, 5.2}, Ember, 6).dot({2, 1}, Steel[1], 5).dot({2, 11}, Steel[3], 5);
    draw_star(f, {4.5, 6.7}, 3, 0, Gold[1]);
});

SPRITE(sprHealthPotion, item(12, 14, 3), [](Figure& f, int frame) {  // nobody can take it: no red, no shine
    f.ball({6, 8.5}, 4.5, Earth).limb({6, 2}, {6, 5}, 1.4, Earth).dot({4, 1}, Earth[1], 4);
    // A zigzag between rows 8 and 9 that flips with each odd frame. With three frames the last
    // equals the first, so it rests for two.
    for (int x = 3; x < 9; x++) f.dot({x + 0.0, 8.0 + (x + frame) % 2}, Earth[4]);
});

PICKUP(sprhaloitem, halo_shape, {14, 1}, [](Pixels& p, int frame) {
    p.draw(R"(
...11111111...
.111......112.
11..........22
11..........22
.122......222.
...22222222...
)",
           0, Gold, {1, 1});
    // One point for each of the 4 frames in halo_shape; more frames would need more points.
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
        // The light moves 2 right and 0.7 down with each frame, for six frames, and stays away for
        // the last two of the eight.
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
    // The star lights up in one frame of four.
    draw_star(f, {8, 8.5}, 5, 0, frame % 4 ? Gold[2] : Gold[1]);
    f.outline({});
});
