/*
 * Draws what happens to a body when the queen leaves it or her presence spoils it. Vuntari's scene
 * blends one pose into another by a single share, while the officers all go through draw_stricken,
 * which turns a Stricken and a frame number into a swollen head on a shaking body. The going_
 * functions supply the colour, swelling and cracks for each frame, and the lilac and red sprites
 * are tuned to follow on from each other.
 */
#include "cast/corruption.h"

#include "cast/officer_pictures.h"
#include "cast/poses.h"

// Blends tones 1 to 4 of both ramps; a share of 0 gives the first ramp, 1 the second.
static Ramp between(const Ramp& from, const Ramp& to, double share) {
    return {mix(from[1], to[1], share), mix(from[2], to[2], share), mix(from[3], to[3], share),
            mix(from[4], to[4], share)};
}

// ---- Vuntari

static void gaping(Figure& f, const Pose&) { f.dot({1, -3}, Ink, 4, 3).dot({2, -2}, Blood[2], 2, 1); }

// She pulls him up on his toes as she goes; what is left sinks to its knees, plain tofu.
SPRITE(reposs_1, vuntari::shape(18, vuntari::wide), [](Figure& f, int frame) {
    // Frames 0 to 9 hold him up and trembling. Then he sinks by a quarter each frame, reaching the
    // ground at 13, and the last four frames hold still. The shaking stops as soon as he starts to
    // sink.
    const double sunk = std::clamp((frame - 9) / 4.0, 0.0, 1.0), shake = sunk > 0 ? 0 : frame % 2;
    auto by = [sunk](double from, double to) { return from + (to - from) * sunk; };
    // The skin stops three quarters of the way to Bone, at frame 13.
    const Ramp skin = between(Lilac, Bone, std::min(frame / 13.0, 1.0) * 0.75);
    const Pose pose{.hips = {by(1, -1), by(3 + shake, -3)},
                    .lean = by(-20, 8),
                    .nod = by(-38 - 8 * shake, 8),
                    .near_foot = {by(-3, -6), by(2, 0)},
                    .far_foot = {by(2, -3), by(3, 0)},
                    .near_toe = -50,
                    .far_toe = -50,
                    .near_hand = {by(-10, 2), by(10 + 2 * shake, 5)},
                    .far_hand = {by(9, 6), by(14 - 2 * shake, 5)},
                    .perk = by(3, 0),
                    .scarf = {by(-8, -5), by(22 + shake, 6)},
                    .axe = by(40, 8),
                    .eye = sunk > 0 ? Pose::shut : Pose::wide};
    // Everything that cannot be blended switches at frame 10, the first with sunk above 0: the
    // eyes, the glow and the gaping mouth.
    const Outfit outfit{.skin = skin,
                        .head = skin,
                        .eye = sunk > 0 ? Outfit::as_posed : Outfit::all_white,
                        .droop = by(-6, 105),
                        .glow = sunk > 0 ? Colour{} : Blood[1 + frame % 2],
                        .on_head = sunk > 0 ? nullptr : gaping};
    f.group({.at = vuntari::shape(1, vuntari::wide).origin}, [&] {
        vuntari::draw(f, pose, outfit, frame);
        vuntari::finish(f, pose, outfit, frame);
    });
});

static constinit const Outfit occupied{.eye = Outfit::white_slit, .droop = -6, .glow = Blood[2]};
POSES(reposs_3, occupied,
      {.hips = {0, 1}, .lean = -6, .nod = 14, .near_hand = {-7, 7}, .far_hand = {8, 7}, .perk = 2, .scarf = {-11, 14}});

// ---- The police

namespace {

constexpr Sprite::Shape swelling(int frames) {
    return {.width = 38, .height = 46, .origin = {19, 37}, .frames = frames, .body = {14, 19, 24, 45}};
}

struct Stricken {
    Ramp dough;
    double risen;  // 0 to 1
    int cracks = 0;
    bool hangs = false;
};

void draw_stricken(Figure& f, const Stricken& he, int frame) {
    // The head grows from 6.5 to 10.5. Its centre rises by 0.8 of that size and its half height is
    // 0.82 of it, so the chin stays near -15 and the swelling goes upwards.
    const double shake = frame % 2, size = 6.5 + 4 * he.risen;
    f.group({.at = {19, 45}}, [&] {
        OfficerPose pose{.lift = -1,
                         .near_foot = {-4, 0},
                         .far_foot = {4, 0},
                         .near_hand = {-9, 15 + 2 * shake},
                         .far_hand = {10, 17 - 2 * shake},
                         .bareheaded = true};
        if (he.hangs) {
            pose.near_foot = {-3 - 2 * shake, 3};
            pose.far_foot = {2 + 2 * shake, 1};
            pose.near_hand.y = 9;
        }
        officer::draw(f, pose, {.dough = he.dough});
        f.group({.at = {shake, -15 - 0.8 * size}}, [&] {
            f.ball({0, -0.82 * size}, {2, 1.8}, he.dough).ball({0, 0}, {size, 0.82 * size}, he.dough);
            for (double x : {-0.1 * size, 0.5 * size}) {
                f.dot({x - 1, -3}, White, 3, 4);
                // The pupils go at half risen, which is frame 30 of the lilac sprites; the red
                // ones never show them.
                if (he.risen < 0.5) f.dot({x, -2}, Ink);
            }
            f.dot({1, 2}, Ink, 3, 2 + whole(2 * he.risen));
            for (int crack = 0; crack < he.cracks; crack++) {
                // Steps of 137 degrees spread the cracks round the head. The two newest are Ink
                // and the older ones Cream: of four, the first two are Cream.
                const double way = 100 + 137 * crack;
                f.stroke({polar(0.85 * size, way), polar(0.65 * size, way + 16), polar(0.45 * size, way - 6)},
                         crack < he.cracks - 2 ? Cream : Ink);
            }
        });
    });
}

auto going_lilac(bool hangs) {
    return [hangs](Figure& f, int frame) {
        // The colour is fully lilac by frame 24, but the head swells on to 40 / 60 = 0.67 at the
        // last frame. The red sprites take over at 0.68, so the head does not jump between them.
        draw_stricken(f, {between(Bone, Lilac, std::min(frame / 24.0, 1.0)), frame / 60.0, 0, hangs}, frame);
    };
}
auto going_red(bool hangs) {
    return [hangs](Figure& f, int frame) {
        draw_stricken(f, {between(Lilac, Blood, std::min(frame / 4.0, 1.0)), 0.68 + frame * 0.04, frame, hangs}, frame);
    };
}

}

SPRITE(sprOfficerDeath, swelling(41), going_lilac(false));
SPRITE(sprOfficerDeathRed, swelling(9), going_red(false));
SPRITE(sprOfficerDeath2, swelling(41), going_lilac(true));
SPRITE(sprOfficerDeath2Red, swelling(9), going_red(true));
SPRITE(sprite1700, swelling(4), [](Figure& f, int frame) {
    draw_stricken(f, {frame < 2 ? Blood : Lilac, 0.7 + 0.1 * frame, 4}, frame);
});
