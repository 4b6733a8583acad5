// Loose pieces of road, forks, crabs and workers.
#include "art/figure.h"
#include "art/worlds.h"
#include "worlds/picnic/chase/pictures.h"

namespace {

constexpr Sprite::Shape tile(int frames) { return {.width = 16, .height = 16, .frames = frames}; }

// The grain comes from arithmetic on the place, not from chance, so a picture comes out alike each
// time. Dividing x by 3 and y by 2 first gives clumps of 3 by 2 pixels. Of the eleven results, 0
// takes soil[0], 1 to 7 soil[1] and 8 to 10 soil[2]: at (3, 2) in frame 0 the sum is 7 + 13 + 0 +
// 1 = 21, which leaves 10, so soil[2].
Colour soil(int x, int y, int frame) {
    const int grain = (x / 3 * 7 + y / 2 * 13 + frame * 5 + x / 3 * (y / 2)) % 11;
    return picnic_look.soil[grain == 0 ? 0 : grain < 8 ? 1 : 2];
}

// A column of it from `top` down.
void turf_column(Picture& picture, int x, int top, int frame, bool grass, bool floats) {
    // Three or four pixels of grass: column 0 of frame 0 gets 3, column 2 gets 3 + 10 % 4 / 2 = 4.
    // The lip is therefore indexed from 0 to 3 at most.
    const int lip = grass ? 3 + (x * 5 + frame * 3) % 4 / 2 : 0;
    // A floating piece loses up to two pixels below, so its last row is 15, 14 or 13, and that
    // pixel is then painted over with soil[3].
    const int bottom = floats ? 16 - (x * 3 + frame) % 5 / 2 : 16;
    for (int y = top; y < bottom; y++) picture.set(x, y, y - top < lip ? picnic_look.lip[y - top] : soil(x, y, frame));
    if (floats) picture.set(x, bottom - 1, picnic_look.soil[3]);
}

auto turf(bool grass, bool floats) {
    // Captured by value, because the painter runs after turf has returned.
    return [=](Picture& picture, int frame) {
        for (int x = 0; x < 16; x++) turf_column(picture, x, 0, frame, grass, floats);
    };
}

auto slope(bool rises_to_the_right) {
    return [=](Picture& picture, int frame) {
        // Rows count downwards. Rising to the right, column 0 starts in row 15 and is one pixel
        // high, while column 15 starts in row 0 and is full.
        for (int x = 0; x < 16; x++) turf_column(picture, x, rises_to_the_right ? 15 - x : x, frame, true, false);
    };
}

}

SPRITE(sprBlockMask_run, tile(1), turf(false, false));
SPRITE(sprGrassBlock_run, tile(3), turf(true, false));
SPRITE(sprGrassBlockFloat_run, tile(3), turf(true, true));
SPRITE(sprDirtBlock_run, tile(3), turf(false, false));
SPRITE(sprDirtBlockFloat_run, tile(3), turf(false, true));
SPRITE(sprSlopeLeft_run, {.width = 16, .height = 16, .frames = 3, .exact = true}, slope(false));
SPRITE(sprSlopeRight_run, {.width = 16, .height = 16, .frames = 3, .exact = true}, slope(true));

// Somebody lives in this one, and watches the chase go by.
SPRITE(sprDirtBlockEyes_run, tile(12), [](Picture& picture, int frame) {
    // Frame 0 of the soil for all twelve pictures, so that the earth keeps still while the eyes
    // move.
    turf(false, false)(picture, 0);
    Figure f(picture);
    f.ball({8, 8}, {6, 4}, Ink).outline(Colour{});
    // The last frame keeps the hole and leaves out the eyes: a blink.
    if (frame == 11) return;
    // Whole division shifts the pupils by 0, 1 and 2 pixels, a step every four frames, which keeps
    // them inside whites that are three wide.
    for (double eye : {4, 9}) f.dot({eye, 6}, White, 3, 3).dot({eye + frame / 4, 7}, Ink, 1, 2);
});

// Sugar lumps, some of them nibbled.
SPRITE(sprStoneBlock_run, tile(4), [](Picture& picture, int frame) {
    for (int y = 0; y < 16; y++)
        for (int x = 0; x < 16; x++) {
            const int grain = (x * x * 3 + y * 7 + x * y + frame * 11) % 23;
            Colour colour = grain == 0 ? Bone[1] : grain == 9 ? Bone[3] : Bone[2];
            // The later tests win: light edge, then shaded edge, then the outermost one, so corner
            // (0, 15) ends as Bone[4]. In frame 3 the nibbled corner begins at x + y = 26.
            if (x == 0 || y < 2) colour = Bone[1];
            if (x == 14 || y == 14) colour = Bone[3];
            if (x == 15 || y == 15 || (frame == 3 && x + y > 25)) colour = Bone[4];
            picture.set(x, y, colour);
        }
});

// Slats, lashed to a rope.
SPRITE(sprPlatform_run, {.width = 16, .height = 8, .frames = 3, .body = {0, 0, 16, 6}}, [](Figure& f, int frame) {
    f.dot({0, 0}, Ink, 16, 6).outline(Colour{});
    for (double left : {0, 8}) {
        // Four or five thick: both slats 4 in frame 0, the right one 5 in frame 1, the left one 5
        // in frame 2.
        const int thick = 4 + (frame + whole(left / 8)) % 3 / 2;
        f.dot({left, 1}, Ink, 8, thick + 1).dot({left, 0}, Wood[2], 7, thick).dot({left, 0}, Gold[1], 7, 1);
        f.dot({left, 1}, Wood[1], 7, 1).dot({left, double(thick)}, Wood[3], 7, 1).dot({left + 3, 1}, Bone[2], 1, thick);
    }
});

// A glint runs along the tines.
SPRITE(sprForks_run, {.width = 16, .height = 16, .frames = 12, .body = {0, 6, 16, 16}}, [](Figure& f, int frame) {
    for (int fork = 0; fork < 2; fork++) {
        const double left = 1 + 8 * fork, top = 1 + 2 * fork;
        // The glint is on the first fork in frame 0 and on the second in frame 1; the other ten
        // frames are plain steel.
        for (double tine : {0, 2, 4}) f.dot({left + tine, top}, frame == fork ? White : Steel[1], 1, 5);
        f.dot({left, top + 5}, Steel[2], 5, 2).dot({left + 1, top + 7}, Steel[3], 3, 1);
        f.dot({left + 2, top + 8}, Steel[2], 1, 8).dot({left, top + 5}, Steel[1]);
    }
});

// One huge claw, held up like a tray.
SPRITE(
    sprCrab_run, {.width = 24, .height = 19, .origin = {11, 10}, .frames = 4, .body = {5, 8, 17, 18}},
    [](Figure& f, int frame) {
        const double step = wave(frame, 4), bob = frame % 2;
        // Inner and outer legs take the step with opposite signs, so neighbours walk against each
        // other.
        for (double side : {-1, 1})
            for (double leg : {0, 1})
                f.limb({11 + side * (2 + 2 * leg), 14}, {11 + side * (4 + 3.5 * leg) + (leg ? step : -step), 17.5}, 0.7,
                       far(Ember));
        f.limb({{15, 12}, {18, 10}, {17.5, 6}}, 1, far(Ember)).ball({3.5, 10.5 + bob}, 1.7, Ember);
        f.ball({11, 12 + bob / 2}, {6.5, 3.6}, Ember).dot({10, 13}, Ember[4], 3, 1);
        f.ball({17.5, 4.5 + bob}, {5, 2.6}, Ember).dot({19, 4 + bob}, Colour{}, 4, 1).dot({14, 3 + bob}, Cream, 3, 1);
        for (double eye : {7, 10}) f.dot({eye, 6}, White, 2, 3).dot({eye + 1, 7}, Ink, 1, 2);
    });

// ---- Workers in hard hats

static void worker(Figure& f, double step, Point near_hand, Point far_hand) {
    // At step 0 the feet are at 8.5 and 5.5; a step of 3 swaps them, and a step of -3 spreads them
    // to 11.5 and 2.5.
    f.limb({7, 11}, {8.5 - step, 14.5}, 0.9, far(Lilac)).limb({7, 11}, {5.5 + step, 14.5}, 0.9, Lilac);
    f.limb({8, 9}, far_hand, 0.8, far(Bone)).block({7, 9}, {3, 3.5}, Bone, 3).limb({5, 9}, near_hand, 0.8, Bone);
    f.ball({7, 6}, {3.6, 3.6}, Pink, 0).dot({3, 5}, Pink[3], 9, 1).dot({7, 7}, Ink).dot({9, 7}, Ink);
}
constexpr Sprite::Shape worker_shape{.width = 15, .height = 16, .origin = {7, 7}, .frames = 4, .animation_speed = 0.2};
SPRITE(sprWorker_wave, worker_shape, [](Figure& f, int frame) { worker(f, 0, {3, 11}, {12 + wave(frame, 4), 4}); });
SPRITE(sprWorker_run, worker_shape, [](Figure& f, int frame) {
    worker(f, 3 * wave(frame, 4), {2, 4 + wave(frame, 4)}, {12.5, 4 - wave(frame, 4)});
});
