/*
 * Draws short effects frame by frame, in two ways: from text in which the frames stand side by
 * side, and from shapes worked out from the frame number. Functions such as dust() and burning()
 * take colours and return the painter that SPRITE gets, so that one drawing serves many sprites. A
 * painter keeps no state from frame to frame: everything in a picture follows from its number. The
 * frame counts in the shapes and the divisors in the painters therefore belong together.
 */
#include "art/effect_pictures.h"

#include "art/figure.h"
#include "art/lettering.h"
#include "art/pixels.h"

namespace {

// Each line holds one row of all six frames. Their number and size must agree with puff_shape.
constexpr const char* puff = R"(
...... ..11.. .112.. .1..2. .1.... ......
..11.. .1112. 1..12. 1....2 ....2. ...1..
.1112. 11122. 1...2. ...... ...... ......
.1122. 11223. 12..3. ...... ...... ......
..23.. .223.. .223.. .2..3. ..2... ......
...... ...... ...... ..2... ...... ......
)";

constexpr const char* fine_puff = R"(
...... ...... ..1... .1..1. 1....1 ......
...... ..11.. .1.2.. ...... ...... 1.....
..12.. .1122. 1...2. 1....2 ...... ......
..23.. .1223. .2.3.. ...... ...... .....2
...... ..23.. ..2... .2..2. 2....2 ......
...... ...... ...... ...... ...... ......
)";

constexpr Sprite::Shape puff_shape{.width = 6, .height = 6, .origin = {3, 3}, .frames = 6};

auto dust(const Ramp& ramp, const char* frames = puff) {
    // Captures by copy, because the ramp may be a temporary, as for sprDust_dot. Of the text only
    // the pointer is copied, so it has to be a literal or a constant.
    return [=](Pixels& p, int frame) { p.draw(frames, frame, ramp); };
}

auto glinting(const Ramp& ramp) {
    return [=](Pixels& p, int frame) {
        p.draw(puff, frame, ramp);
        // The glint shows in frames 1, 3 and 5: first at the upper left, then twice at the lower
        // right.
        if (frame % 2) p.picture.set(frame < 3 ? 2 : 4, frame < 3 ? 1 : 3, White);
    };
}

auto large_puff(const Ramp& ramp) {
    return [=](Figure& f, int frame) {
        // Runs from 0 in the first frame to 1 in the sixth, while the four balls move from 1 to
        // 3.5 pixels out and shrink from radius 2.6 to 0.8.
        double open = frame / 5.0;
        for (int i = 0; i < 4; i++) {
            Point way = polar(1 + 2.5 * open, 30 + 90 * i);
            f.ball({5 + way.x, 5 + way.y}, 2.6 - 1.8 * open, ramp);
        }
        // The empty colour draws no outline, but the call still counts as one, so the figure does
        // not add its usual outline when it is destroyed.
        f.outline({});
    };
}

}

SPRITE(sprDust, puff_shape, dust(Bone));
SPRITE(sprDust_grey, puff_shape, dust(Steel));
SPRITE(sprDustred, puff_shape, dust(Blood));
SPRITE(sprDustred_1, puff_shape, dust(Blood, fine_puff));
SPRITE(sprDustblue, puff_shape, dust(Sea));
SPRITE(sprDustgreen, puff_shape, dust(Mint));
SPRITE(sprDustgreen_1, puff_shape, dust(Mint, fine_puff));
SPRITE(sprDustPink, puff_shape, dust(Pink));
SPRITE(sprDustyellow, puff_shape, dust(Gold));
SPRITE(sprDustGold, puff_shape, glinting(Gold));
SPRITE(sprDustpurple, puff_shape, dust(Lilac));
SPRITE(sprPurpleDust, puff_shape, dust(Lilac));

SPRITE(sprDustred_2, {.width = 10, .height = 10, .origin = {5, 5}, .frames = 6}, large_puff(Blood));

// Six equal frames, as many as the other puffs have. A single colour serves as the whole ramp.
SPRITE(sprDust_dot, {.width = 1, .height = 1, .frames = 6}, dust(Bone[1], "1 1 1 1 1 1"));

namespace {

constexpr const char* bubble = R"(
..... .111. .111. .111. .1.1. 1...1
.11.. 1.w.1 1w..1 1...1 1...1 .....
1.w1. 1...1 1...1 1..w1 ..... .....
1..1. 1...1 1...1 1...1 1...1 .....
.11.. .111. .111. .111. .1.1. 1...1
)";

constexpr const char* sparkle = R"(
....... ....... ...1... ...2... ....... .......
....... ...1... ...1... ....... ....... .......
....... ...w... ...w... ...1... ...1... .......
...w... .1www1. 11www11 2.1w1.2 ..1w1.. ...1...
....... ...w... ...w... ...1... ...1... .......
....... ...1... ...1... ....... ....... .......
....... ....... ...1... ...2... ....... .......
)";

// Tones 1 and 2 are the fire, 6 to 8 the second ramp that burning() passes, which takes over from
// the upper right as the flame goes out.
constexpr const char* flame = R"(
........ ...1.... ....1... ..1..... ........ ........ ........
........ ...1.... ...11... ...1.... ....2... ........ ........
...1.... ..11.... ..11.... ...11... ...2.... ....7... ........
...11... ..111... ..1112.. ..1122.. ..22.2.. ...7..7. ....7...
..111... .11112.. .111122. .1.1122. .2.222.. ..7..... ........
..1111.. .1w112.. .1w1122. .112.22. ..22.27. .6..77.. ..7...8.
.1ww11.. .1ww122. .11w122. ..12226. .2226.7. ..6.7.8. ........
.1www1.. .11w122. ..111226 ..22266. ..6266.. ...67... ...8....
..1ww1.. ..11122. ..11226. ...226.. ...66... ....7... ........
...11... ...122.. ...226.. ....6... ........ ........ ........
)";

auto burning(const Ramp& fire, const Ramp& smoke) {
    return [=](Pixels& p, int frame) { p.draw(flame, frame, {fire, smoke}); };
}

auto glittering(const Ramp& ramp, const char* frames = sparkle) {
    return [=](Pixels& p, int frame) { p.draw(frames, frame, ramp); };
}

constexpr Sprite::Shape sparkle_shape{.width = 7, .height = 7, .origin = {3.5, 3.5}, .frames = 6};

// Distance from the middle of a square frame, as pixels there see it.
template <class Inside>
void paint(Picture& picture, Colour colour, Inside inside) {
    for (int y = 0; y < picture.height; y++) {
        for (int x = 0; x < picture.width; x++) {
            // Measured from pixel centres: in a frame 18 wide, x runs from -8.5 to 8.5 and never
            // is 0, so shapes come out symmetrical.
            if (inside(x + 0.5 - picture.width / 2.0, y + 0.5 - picture.height / 2.0)) picture.at(x, y) = colour;
        }
    }
}

}

SPRITE(sprBubble, {.width = 5, .height = 5, .origin = {2.5, 2.5}, .frames = 6},
       [](Pixels& p, int frame) { p.draw(bubble, frame, Sea); });
SPRITE(sprSparkle, sparkle_shape, glittering(Steel));
SPRITE(sprSparkle_gold, sparkle_shape, glittering(Gold));
SPRITE(sprSparkle_gold_1, sparkle_shape, glittering(Gold, fine_puff));

SPRITE(sprHellFirePart, {.width = 8, .height = 10, .origin = {4, 7}, .frames = 7}, burning(Ember, Blood));
SPRITE(sprGreenFire, {.width = 8, .height = 10, .origin = {4, 7}, .frames = 7}, burning(Mint, Mint));

// A four-pointed star, then a ring of eight dashes that opens.
SPRITE(sprHitEffect, {.width = 18, .height = 18, .origin = {9, 9}, .frames = 6}, [](Pixels& p, int frame) {
    constexpr double reach[] = {5, 9, 9};
    // Only left and right are used, as the inner and outer end of a dash in frames 3, 4 and 5.
    constexpr Box dashes[] = {{4, 0, 7, 0}, {6, 0, 8, 0}, {8, 0, 9, 0}};
    if (frame < 3) {
        paint(p.picture, White, [&](double x, double y) {
            // Adding roots pulls the sides in between four points. With reach 9 the limit is 3.55,
            // which lets pixels through as far as 7.5 along an axis but only 2.5 on the diagonal.
            // In frame 2 the middle is left out as well.
            double star = std::sqrt(std::abs(x)) + std::sqrt(std::abs(y));
            return star < std::sqrt(reach[frame]) + 0.55 && (frame < 2 || std::hypot(x, y) > 3.2);
        });
    } else {
        for (int i = 0; i < 8; i++) {
            // Half a pixel at a time, so that rounding down leaves no gaps in a slanting dash.
            for (double out = dashes[frame - 3].left; out < dashes[frame - 3].right; out += 0.5) {
                Point dash = polar(out, 45 * i + 22.5);
                p.picture.set(static_cast<int>(std::floor(9 + dash.x)), static_cast<int>(std::floor(9 + dash.y)),
                              White);
            }
        }
    }
});

SPRITE(sprExplosion, {.width = 64, .height = 64, .origin = {32, 32}, .frames = 16}, [](Figure& f, int frame) {
    constexpr Ramp smoke = far(Steel);  // pale smoke after fire would be a second flash
    struct Puff {
        double direction, out, size;
    };
    // Uneven directions, distances and sizes keep the cloud from looking like a wheel. All later
    // phases use the same eight, so each puff can be followed from fire to smoke.
    constexpr Puff puffs[] = {{80, 1, 1},    {35, 0.9, 0.8}, {-10, 1, 1},   {-50, 0.95, 0.7},
                              {-95, 1, 0.9}, {215, 1, 0.8},  {175, 0.9, 1}, {125, 1, 0.75}};
    // Three phases: a white flash of radius 12, 19 and 26 in frames 0 to 2, fire in frames 3 to 7,
    // and smoke in frames 8 to 15.
    if (frame < 3) {
        f.ball({32, 32}, 12 + 7 * frame, White);
    } else if (frame < 8) {
        double age = (frame - 3) / 4.0;
        for (const Puff& puff : puffs) {
            Point way = polar(puff.out * (13 + 6 * age), puff.direction);
            // Ages go up by 0.25 a frame, so frames 3 to 5 are bright and frames 6 and 7 have the
            // far colours.
            f.ball({32 + way.x, 32 + way.y}, puff.size * (11 - age), age < 0.6 ? Ember : far(Ember));
        }
        // Comes after the puffs to cover their inner sides. The white core over it lasts two
        // frames, with radius 11 and then 6.
        f.ball({32, 32}, 18 - 6 * age, Gold);
        if (frame < 5) f.ball({31, 31}, 11 - 5 * (frame - 3), White);
    } else {
        // Each puff turns to smoke and opens from its inner side, until only wisps are left.
        double age = (frame - 8) / 7.0;
        for (const Puff& puff : puffs) {
            Point way = polar(puff.out * (19 + 5 * age), puff.direction);
            f.ball({32 + way.x, 32 + way.y}, puff.size * (10 - 3 * age), frame == 8 ? far(Ember) : smoke);
        }
        // The empty colour erases. All the puffs have to be painted before this, or a later one
        // would fill the holes again.
        f.ball({32, 32}, 12 + 2 * age, Colour{});
        for (const Puff& puff : puffs) {
            // The hole starts 6 pixels inside the puff's middle and ends 2 inside it. In the last
            // frame hole and puff both have radius 7 times the puff's size, so just a thin
            // crescent remains on the outer side.
            Point way = polar(puff.out * (19 + 5 * age) - 6 + 4 * age, puff.direction);
            f.ball({32 + way.x, 32 + way.y}, puff.size * (3 + 4 * age), Colour{});
        }
    }
    f.outline({});
});
// Stays empty: the outline that a figure adds on its own finds no solid pixel to go around.
SPRITE(sprExplosionInvisible, {.width = 64, .height = 64, .origin = {32, 32}}, [](Figure&, int) {});

namespace {

constexpr const char* drop = R"(
........
.....33.
...32112
.3322122
3.222222
...32223
.....33.
........
)";

constexpr const char* stain = R"(
...33...
..3333..
.33333..
3333333.
.333333.
..33333.
...33..3
........
)";

constexpr Sprite::Shape drop_shape{.width = 8, .height = 8, .origin = {4, 4}};

}

SPRITE(sprBlood, drop_shape, [](Pixels& p, int) { p.draw(drop, 0, Blood); });
// Ramps run from light to deep. The drop uses tones 1 to 3, so the fourth colour does not show in
// it.
SPRITE(sprFruitJuice, drop_shape, [](Pixels& p, int) { p.draw(drop, 0, Ramp{Gold[1], Ember[1], Ember[2], Ember[3]}); });
SPRITE(sprCreamDrop, drop_shape, [](Pixels& p, int) { p.draw(drop, 0, Ramp{White, Cream, Gold[1], Gold[2]}); });
SPRITE(sprSlushDrop, drop_shape, [](Pixels& p, int) { p.draw(drop, 0, Ramp{White, Sea[1], Sea[2], Sea[3]}); });
// The stain is written in tone 3 alone, so one colour is enough.
SPRITE(sprGoldBlood, drop_shape, [](Pixels& p, int) { p.draw(stain, 0, Gold[2]); });

// ---- What breaks, what is said

namespace {

constexpr Sprite::Shape piece_shape{.width = 6, .height = 6, .origin = {3, 3}, .frames = 6};

auto shards(const Ramp& ramp) {
    return [=](Pixels& p, int frame) {
        p.draw(R"(
...... .####. ..##.. ...... .##... ......
.####. #1122# .#12#. .####. #12##. ..##..
#1122# #2233# #1223# #1123# #1222# .#12#.
#2233# .##33# .#23#. .#233# .##23# .#23#.
.####. ...##. ..##.. ..###. ...##. ..##..
...... ...... ...... ...... ...... ......
)",
               frame, ramp);
    };
}

// Letters that grow on their way up, each swaying a little after the one below.
auto snoring(const Ramp& ramp) {
    return [=](Pixels& p, int frame) {
        // The letters take up rows 20 to 24, 11 to 17 and 0 to 8, so they cannot touch, however
        // they sway sideways.
        constexpr int sizes[] = {5, 7, 9}, lefts[] = {2, 6, 10}, tops[] = {20, 11, 0};
        for (int i = 0; i < 3; i++) {
            int size = sizes[i], left = lefts[i] + whole(1.4 * wave(frame, 8, i));
            for (int n = 0; n < size; n++) {
                p.picture.set(left + n, tops[i], ramp[1]);
                // The slanting stroke, from the upper right to the lower left, joins the two bars.
                p.picture.set(left + size - 1 - n, tops[i] + n, ramp[1]);
                p.picture.set(left + n, tops[i] + size - 1, ramp[1]);
            }
        }
    };
}

constexpr Sprite::Shape snore_shape{.width = 22, .height = 26, .origin = {4, 26}, .frames = 8};

// Rises with a thing that was just taken, and names it.
auto shout(const char* word, const Ramp& ramp) {
    return [=](Pixels& p, int) {
        draw_tofu_word(p.picture, word, {52, 12}, {.height = 11, .width = 8, .stroke = 3, .ramp = ramp, .slope = 4});
    };
}

// The origin is the place that shout() gives to the word; change them together.
constexpr Sprite::Shape shout_shape{.width = 104, .height = 24, .origin = {52, 12}};

}

SPRITE(sprBoxPiece, piece_shape, shards(Leaf));
SPRITE(sprDeathPotionPieces, piece_shape, shards(Steel));
SPRITE(sprDeathPotionPiecesred, piece_shape, shards(Earth));

SPRITE(sprZzz, snore_shape, snoring(Bone));
SPRITE(sprZzz2, snore_shape, snoring(Sea));
SPRITE(sprZzz3, snore_shape, snoring(Gold));

SPRITE(sprPsychoSaw, shout_shape, shout("Psycho saw", Gold));
SPRITE(sprPsychoJuice, shout_shape, shout("Psycho juice", Ember));
SPRITE(sprPsychoStar, shout_shape, shout("Psycho star", Gold));

// Bursts open, stays to be read, closes.
SPRITE(sprYUM, {.width = 36, .height = 26, .origin = {18, 20}, .frames = 20, .animation_speed = 0.3},
       [](Pixels& p, int frame) {
           // Goes 0.4, 0.73, then 1 from frame 2 to frame 17, then 0.67 and 0.33. The divisor 20 -
           // frame must follow the number of frames.
           double size = std::min({frame / 3.0 + 0.4, 1.0, (20 - frame) / 3.0});
           std::vector<Point> corners;
           // Corners every 15 degrees, by turns at full size and at 0.74, make a star with twelve
           // points. Its 17 by 12 pixels leave one free at each side of the frame for the outline.
           for (int i = 0; i < 24; i++) {
               Point corner = polar(size * (i % 2 ? 0.74 : 1), 15 * i + 7);
               corners.push_back({18 + 17 * corner.x, 13 + 12 * corner.y});
           }
           // This figure is a temporary: it is destroyed at the end of the statement and outlines
           // the star then, before the word goes on top.
           Figure(p.picture).flat(corners, Cream);
           // An exact comparison is sound here, since min() returns the 1.0 itself or 3 / 3.0. The
           // word is there just while the star is fully open.
           if (size == 1)
               draw_tofu_word(p.picture, "yum", {18, 13}, {.height = 8, .width = 6, .stroke = 2, .ramp = Ember});
       });
