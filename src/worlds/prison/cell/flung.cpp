/*
 * Draws a figure whose shell breaks away blow by blow to show the mint-coloured soul beneath it.
 * aloft() lays a sprite out in stages, one for the whole shell and one more for each blow, and in
 * a given stage has_come_off() decides pixel by pixel which of the two layers shows.
 * Flung::struck() counts the blows, and Flung::draw() turns that count and the running frame into
 * an index into the same layout, so these three must agree on most_blows and on the order of the
 * frames. The floating sleeper and the loose flake are plain sprites outside that layout.
 */
#include "worlds/prison/cell/flung.h"

#include "cast/vuntari.h"
#include "effects/effects.h"
#include "runtime/canvas.h"
#include "worlds/prison/cell/parting_pictures.h"

namespace {

// Raising this means adding as many middles to flakes, since entries left out would be filled with
// an empty Point.
constexpr int most_blows = 16;

// ---- The shell, and what it hides

constexpr Ramp dark_tofu{Lilac[2], Lilac[3], Lilac[4], Lilac[4]};
constexpr Outfit frightened{.skin = dark_tofu, .head = dark_tofu, .tool = Outfit::no_tool, .glow = Lilac[1]};
void grin(Figure& f, const Pose&) { f.dot({0, -3}, Blood[2], 5, 2).dot({1, -3}, White).dot({3, -3}, White); }
constexpr Outfit laughing = [] {  // with her laugh
    Outfit look = frightened;
    look.on_head = grin;
    look.eye = Outfit::white_slit;
    look.glow = Blood[2];
    return look;
}();

// Only the colours change. The tool, the eye and whatever is drawn on the head stay as they were,
// so the soul under a laughing shell laughs too.
Outfit soul_in(Outfit look) {
    look.skin = look.head = look.feet = Mint;
    look.bib = Mint[1];
    return look;
}

// The middles of its flakes, from the first that comes off to the last: his chest shows early, his face late.
constexpr Point flakes[most_blows] = {{1, 3},   {-5, -5}, {5, 10}, {-4, -13}, {-7, 3}, {0, -9}, {-4, 10}, {7, 3},
                                      {5, -13}, {-9, -3}, {9, -3}, {-8, 10},  {0, -1}, {9, 10}, {5, -8},  {4, -4}};
// A spot belongs to the flake whose middle is nearest, and is bare once that flake's index is
// below the number of blows. The spot {1, 3} is flake 0 and shows after the first blow; {4, -4} is
// flake 15 and waits for the sixteenth. With 0 blows nothing is bare.
bool has_come_off(Point on_body, int blows) {
    const auto its_own = std::ranges::min_element(flakes, {}, [&](Point flake) { return distance(flake, on_body); });
    return its_own - flakes < blows;
}

struct Aloft {
    Pose pose;
    double tilt = 0;  // degrees backward
};

// First all poses with the shell whole, then all of them after one blow, and so on.
Sprite aloft(const char* name, const Outfit& look, std::vector<Aloft> poses) {
    const int count = static_cast<int>(poses.size());
    const Sprite::Shape shape{
        .width = 40, .height = 40, .origin = {20, 20}, .frames = count * (most_blows + 1), .body = {12, 8, 28, 32}};
    // The poses are copied into the drawing function but the outfit is held by reference, so it
    // has to outlive the sprite. The two outfits passed in below are constants of this namespace.
    return {name, shape, [=, &look](Picture& picture, int frame) {
                const Aloft& now = poses[static_cast<std::size_t>(frame % count)];
                Pose pose = now.pose;
                pose.eye = Pose::wide;
                pose.scarf = {-10, 13};
                auto draw = [&](Picture& on, const Outfit& outfit) {
                    Figure f(on);
                    // The tilt turns about the sprite's origin and the figure is set 12 below it,
                    // so he tips about his middle and not about his feet.
                    f.group({.at = shape.origin, .tilt = now.tilt}, [&] {
                        f.group({.at = {0, 12}}, [&] {
                            vuntari::draw(f, pose, outfit, frame % count);
                            vuntari::finish(f, pose, outfit, frame % count);
                        });
                    });
                };
                Picture soul(picture.width, picture.height);
                draw(picture, look);
                draw(soul, soul_in(look));
                // The pixel's middle is turned by the pose's tilt before it is looked up, so that
                // a flake keeps its place on the body however he is tipped.
                auto is_bare = [&](int x, int y) {
                    const Point off = Point{x + 0.5, y + 0.5} - shape.origin;
                    return has_come_off(turned(off, now.tilt), frame / count);
                };
                for (int y = 0; y < picture.height; y++)
                    for (int x = 0; x < picture.width; x++) {
                        const Colour hidden = soul.at(x, y);
                        // Bare pixels take the soul's colour even where that is empty, so shell
                        // that sticks out past the soul vanishes with its flake. A shell pixel
                        // beside a bare one becomes ink, unless both layers have the same colour
                        // there. Neighbours are asked by position and not read from the picture,
                        // so changing it in place does no harm, nor does asking beyond its edge.
                        if (is_bare(x, y))
                            picture.at(x, y) = hidden;
                        else if (hidden.opacity() > 0 && hidden != picture.at(x, y) &&
                                 (is_bare(x - 1, y) || is_bare(x + 1, y) || is_bare(x, y - 1) || is_bare(x, y + 1)))
                            picture.at(x, y) = Ink;  // how thick it is
                    }
            }};
}
// The poses come in as variable arguments because a comma inside braces, as in {spread, 35}, would
// otherwise split one pose into two macro arguments.
#define ALOFT(name, outfit, ...) const Sprite name = aloft(#name, outfit, {__VA_ARGS__})

// ---- Poses

constexpr Pose hanging(double sway, double nod) {
    return {.nod = nod,
            .near_foot = {sway - 2, -1},
            .far_foot = {sway + 2, 0},
            .near_toe = -60,
            .far_toe = -60,
            .near_hand = {sway - 4, 5},
            .far_hand = {sway + 5, 5}};
}
constexpr Pose spread{.near_foot = {-7, 1},
                      .far_foot = {7, 1},
                      .near_toe = -40,
                      .far_toe = 30,
                      .near_hand = {-10, 17},
                      .far_hand = {11, 17},
                      .perk = 2};
constexpr Pose folded{.hips = {-4, 0},
                      .lean = 12,
                      .nod = -6,
                      .near_foot = {6, 3},
                      .far_foot = {8, 6},
                      .near_toe = 60,
                      .far_toe = 60,
                      .near_hand = {11, 9},
                      .far_hand = {13, 14},
                      .ears = -16,
                      .perk = 2};
constexpr Pose flattened{.hips = {-2, 0},
                         .lean = -6,
                         .nod = -14,
                         .near_foot = {-3, -1},
                         .far_foot = {4, 4},
                         .near_toe = -60,
                         .far_toe = 50,
                         .near_hand = {-5, 20},
                         .far_hand = {8, 19},
                         .ears = -25};
constexpr Pose crumpled{.hips = {-1, -1},
                        .lean = 38,
                        .nod = 30,
                        .near_foot = {3, 4},
                        .far_foot = {6, 5},
                        .near_hand = {-6, 12},
                        .far_hand = {11, 5},
                        .ears = 50};
// The heave runs from 0 to 1 and throws the whole body back together: at 0 the lean is -8 and the
// nod -14, at 1 they are -14 and -24.
constexpr Pose laughs(double heave) {
    return {.hips = {0, heave},
            .lean = -8 - 6 * heave,
            .nod = -14 - 10 * heave,
            .near_foot = {-3, 0},
            .far_foot = {4, 2 * heave},
            .near_toe = -50,
            .far_toe = -30,
            .near_hand = {-9, 10 + 5 * heave},
            .far_hand = {9, 11 + 5 * heave}};
}

}

ALOFT(sprRaising_1, frightened, {hanging(-1, 24)}, {hanging(0, 26)}, {hanging(1, 24)}, {hanging(0, 22)});
ALOFT(sprite1599, frightened, {hanging(2, -20), 14});
ALOFT(sprite1601, frightened, {spread});
ALOFT(sprite1602, frightened, {spread, 35});
ALOFT(sprRaising_3, frightened, {flattened, -25});
ALOFT(sprThrow_1, frightened, {folded});
ALOFT(sprThrow_2, frightened, {flattened});
ALOFT(sprThrow_3, frightened, {hanging(0, 34)}, {hanging(0, 40)}, {hanging(1, 34)}, {hanging(1, 26)});
ALOFT(sprThrow_4_laugh, laughing, {laughs(0)}, {laughs(1)});
ALOFT(sprThrow_5, frightened, {hanging(0, -20), 90});
ALOFT(sprThrow_6, frightened, {spread, 55});
ALOFT(sprThrow_7, frightened, {crumpled, 70});
ALOFT(sprThrow_8, laughing, {laughs(0), 8}, {laughs(1), 18}, {laughs(0.5), 4}, {laughs(1), -6});

// What she was shaking him for: he himself, asleep, in a ring of his own light.
SPRITE(sprfloat_h, {.width = 64, .height = 64, .origin = {32, 32}, .frames = 8, .animation_speed = 0.1},
       [](Picture& picture, int frame) {
           {
               Figure f(picture);
               Pose asleep = hanging(wave(frame, 8, 1), 16);
               asleep.eye = Pose::shut;
               asleep.scarf = {-9, 14};
               Outfit look = vuntari::subconscious;
               look.tool = Outfit::no_tool;
               f.group({.at = {32, 44.0 + whole(1.4 * wave(frame, 8))}}, [&] {
                   vuntari::draw(f, asleep, look, frame);
                   vuntari::finish(f, asleep, look, frame);
               });
           }
           // The light goes in after him and fills only empty pixels, so it stays behind him. With
           // the wave at 0 it has an opacity of 110 at the middle and 66 at 12 pixels out; the
           // test for ring > 0 keeps the corners from getting a negative one.
           for (int y = 0; y < picture.height; y++)
               for (int x = 0; x < picture.width; x++) {
                   const int ring = whole((30 + wave(frame, 8) - distance({x + 0.5, y + 0.5}, {32, 32})) / 6);
                   if (ring > 0 && picture.at(x, y).opacity() == 0)
                       picture.at(x, y) = Colour::with_opacity(Mint[1].argb, 22 * ring);
               }
       });

SPRITE(sprShellFlake, {.width = 6, .height = 6, .origin = {3, 3}, .frames = 4}, [](Figure& f, int frame) {
    f.group({.at = {3, 3}, .tilt = 80.0 * frame}, [&] {
        f.flat({{-2, -1}, {1, -2}, {2, 1}, {-1, 2}}, Lilac[frame % 2 ? 2 : 3]);
    });
});

OBJECT(Flung, Instance);

// The count stops at most_blows because a higher one would point past the last stage of the
// sprite.
void Flung::struck() {
    blows = std::min(blows + 1, most_blows);
    dust_burst(*this, sprShellFlake, 0.3, scattered);
}

// The frame is wrapped within one stage, and the blows choose the stage. With the two poses of
// sprThrow_4_laugh, 5 blows and frame 1 give 5 * 2 + 1 = 11, which aloft() splits back into pose 1
// and 5 blows. The sprite shown must come from aloft(): one with fewer than 17 frames would make
// poses 0 and the remainder meaningless.
void Flung::draw(Canvas& canvas) {
    const int poses = sprite->frames / (most_blows + 1);
    canvas.sprite(*sprite, blows * poses + std::fmod(frame, poses), x, y, {stretch.x, stretch.y, turn, opacity, tint});
}
