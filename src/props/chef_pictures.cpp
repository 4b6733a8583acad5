/*
 * Draws Zid from a handful of poses and turns them into her sprites. draw_zid() builds one figure
 * around the point between her soles, and zid() spreads a table of poses evenly over the frames of
 * a sprite. The fall has a drawing function of its own, which moves and tilts that same figure
 * through a tall picture and borrows poses from the jump and idle tables, so a change to those
 * shows there too. Its timing hangs on zid_lands, which the code that moves her also reads.
 */
#include "props/chef_pictures.h"

#include "art/figure.h"

// Pixels right and up from the point between her soles.

namespace {

// Lift raises hips, body, arms and hat but not the feet, so -1 bends her knees and 1 stretches her
// legs. To take a foot off the ground, give it a height of its own.
struct ZidPose {
    double lift = 0, lean = 0, hat = 0;  // the hat nods after her, degrees
    Point near_foot{-2, 0}, far_foot{2.5, 0};
    Point near_hand{-4.5, 7}, far_hand{5, 7};
    enum Eye { calm, smile } eye = calm;
};

constexpr Ramp face{Pink[1], Pink[1], Pink[1], Pink[2]};

void draw_zid(Figure& f, const ZidPose& pose) {
    // The minus signs turn heights into canvas rows, which count downwards. With a lift of -1 the
    // hip sits at -4 instead of -5, while the boot stays at the sole.
    auto leg = [&](double hip, Point sole, const Ramp& cloth) {
        f.limb({hip, -5 - pose.lift}, {sole.x, -2 - sole.y}, 1.3, cloth);
        f.limb({sole.x - 0.5, -0.9 - sole.y}, {sole.x + 1.5, -0.9 - sole.y}, 0.9, Wood);
    };
    auto arm = [&](double shoulder, Point hand, const Ramp& sleeve, const Ramp& skin) {
        f.limb({shoulder, -10.5}, {hand.x, -hand.y}, {1.5, 1.3}, sleeve).ball({hand.x, -hand.y}, 1.3, skin);
    };
    leg(1.5, pose.far_foot, far(Earth));
    // The far arm gets a group of its own because it must be drawn before the near leg and the
    // body, which cover it. Its lift and tilt have to match those of the group below.
    f.group({.at = {0, -pose.lift}, .tilt = -pose.lean}, [&] { arm(3, pose.far_hand, far(Bone), Pink[2]); });
    leg(-1.5, pose.near_foot, Earth);
    f.group({.at = {0, -pose.lift}, .tilt = -pose.lean}, [&] {
        f.block({0, -8}, {4, 4}, Bone, 2.8).stroke({{1, -12}, {-1, -9}}, Bone[3]);
        f.dot({-4, -7}, Blood[3], 8, 1).dot({-4, -6}, Blood[4], 8, 1).dot({1, -7}, Blood[2], 2, 3);
        // The hat turns about its brim, on top of the lean. In the run a lean of 12 and a hat of
        // -10 leave it just 2 degrees off upright.
        f.group({.at = {0, -16}, .tilt = -pose.hat}, [&] {
            f.block({0, -5}, {3.5, 5.5}, Bone, 4).ball({0, -10}, {5, 3.2}, Bone);
            for (double fold : {-2.0, 1.0}) f.dot({fold, -10}, Bone[2], 1, 3).dot({fold, -7}, Bone[3], 1, 5);
            f.dot({-4, -1}, Bone[1], 8, 1).dot({2, -1}, Bone[2], 2, 1);
        });
        arm(-3.5, pose.near_hand, Bone, face);
        f.ball({0.5, -12.5}, {5.5, 4.4}, face);
        // The eyes sit at -1 and 3, to the right of her middle, which makes her look that way.
        for (double x : {-1.0, 3.0}) {
            if (pose.eye == ZidPose::smile)
                f.dot({x - 1, -13}, Ink).dot({x, -14}, Ink).dot({x + 1, -13}, Ink);
            else
                f.dot({x - 0.5, -14}, Pink[3], 2, 1).dot({x - 0.5, -13}, Ink, 2, 1);
        }
        f.dot({0, -10}, Pink[4], pose.eye == ZidPose::smile ? 3 : 2, 1);
        f.dot({-4, -11}, Pink[2], 2, 1).dot({4, -11}, Pink[2], 2, 1);
    });
}

constexpr Sprite::Shape zid_shape(int frames) {
    return {.width = 22, .height = 34, .origin = {11, 33}, .frames = frames, .body = {6, 9, 16, 33}};
}

// Without a frame count each pose gets one frame. With 60 frames for 6 poses, frame 25 shows pose
// 25 * 6 / 60 = 2. The table is captured by reference, so it must last as long as the sprite, as
// the tables below do.
template <std::size_t count>
Sprite zid(const char* name, const ZidPose (&poses)[count], int frames = count) {
    return {name, zid_shape(frames), [&poses, frames](Figure& f, int frame) {
                f.group({.at = zid_shape(1).origin}, [&] { draw_zid(f, poses[frame * int(count) / frames]); });
            }};
}

const ZidPose jump[] = {
    {.hat = -6, .near_foot = {-3, 2}, .far_foot = {3, 3}, .near_hand = {-6, 12}, .far_hand = {6, 13}},
    {.lift = -1, .near_foot = {-3, 0}, .far_foot = {3, 0}, .near_hand = {-5, 7}, .far_hand = {5, 7}},
    {},
};
const ZidPose idle[] = {{}, {.hat = 1}, {.lift = -1}, {.lift = -1, .hat = -1}};
const ZidPose smile[] = {{.hat = 3, .eye = ZidPose::smile},
                         {.hat = 5, .eye = ZidPose::smile},
                         {.lift = -1, .hat = 3, .eye = ZidPose::smile},
                         {.lift = -1, .hat = 1, .eye = ZidPose::smile}};
// One wave, unhurried, in sixty frames; then she is gone.
const ZidPose bye[] = {
    {.far_hand = {6, 13}, .eye = ZidPose::smile},
    {.lean = -3, .hat = 4, .far_hand = {7, 19}, .eye = ZidPose::smile},
    {.lean = 2, .hat = -3, .far_hand = {7, 17}, .eye = ZidPose::smile},
    {.lean = -3, .hat = 4, .far_hand = {6, 19}, .eye = ZidPose::smile},
    {.lean = 2, .hat = -3, .far_hand = {7, 17}, .eye = ZidPose::smile},
    {.lift = -1, .far_hand = {6, 12}, .eye = ZidPose::smile},
};
// The last three poses repeat the first three with the feet exchanged; keep the pairs alike or she
// will limp.
const ZidPose run[] = {
    {.lean = 12, .hat = -10, .near_foot = {5, 0}, .far_foot = {-5, 1}, .near_hand = {-6, 10}, .far_hand = {5, 10}},
    {.lift = -1,
     .lean = 13,
     .hat = -14,
     .near_foot = {0, 0},
     .far_foot = {-5, 3},
     .near_hand = {-4, 9},
     .far_hand = {4, 9}},
    {.lift = 1,
     .lean = 12,
     .hat = -8,
     .near_foot = {-5, 2},
     .far_foot = {4, 3},
     .near_hand = {0, 9},
     .far_hand = {1, 9}},
    {.lean = 12, .hat = -10, .near_foot = {-5, 1}, .far_foot = {5, 0}, .near_hand = {3, 10}, .far_hand = {-3, 9}},
    {.lift = -1,
     .lean = 13,
     .hat = -14,
     .near_foot = {-5, 3},
     .far_foot = {0, 0},
     .near_hand = {2, 9},
     .far_hand = {0, 9}},
    {.lift = 1,
     .lean = 12,
     .hat = -8,
     .near_foot = {4, 3},
     .far_foot = {-5, 2},
     .near_hand = {-3, 9},
     .far_hand = {4, 9}},
};

// She comes down the picture like a dropped pencil, hat first, sticks for a moment, and stands up as if nothing were.
constexpr int falls_from = 190, lands = zid_lands, fall_frames = 56;
// The body is just the 10 by 24 pixels at the foot of the picture, where she ends up standing. It
// does not follow her down.
constexpr Sprite::Shape fall_shape{.width = 64,
                                   .height = falls_from,
                                   .origin = {32, falls_from - 1.0},
                                   .frames = fall_frames,
                                   .body = {27, falls_from - 25.0, 37, falls_from - 1.0}};
// Up to frame 29 she falls, from 30 to 43 she sticks, from 44 to 49 she turns over, from 50 to 52
// she crouches, and then she stands.
auto falling = [](Figure& f, int frame) {
    if (frame == 0) return;  // nobody there yet
    // Here up is the height of her soles above the ground, also when she is upside down. Her hat
    // reaches about 29 pixels from the soles, so at 30 it just clears the ground and at 26 it is
    // some three pixels in.
    auto at = [&](double up, double tilt, const ZidPose& pose) {
        f.group({.at = {32, falls_from - 1 - up}, .tilt = tilt}, [&] { draw_zid(f, pose); });
    };
    ZidPose straight{.near_foot = {-1.5, 0}, .far_foot = {1.5, 0}, .near_hand = {-4, 7}, .far_hand = {4, 7}};
    if (frame < lands) {
        // The square makes her gather speed: at frame 15 half the time has gone but a quarter of
        // the way, and her soles are still at 30 + 160 * 0.75 = 150.
        double way = double(frame) / lands;
        at(30 + (falls_from - 30) * (1 - way * way), 180, straight);
    } else if (frame < lands + 14) {
        // The side changes with each frame and the swing dies away: -5 degrees at frame 30, 4.375
        // at 31, 0.625 at 37, then none.
        double shiver = frame < lands + 8 ? (frame % 2 ? 5 : -5) * (1 - (frame - lands) / 8.0) : 0;
        at(26, 180 + shiver, straight);
    } else if (frame < lands + 20) {
        // It runs from 1/7 at frame 44 to 6/7 at frame 49. The sine adds a small hop that is
        // highest halfway round, and the tilt goes from 180 towards 0.
        double turn = (frame - lands - 13) / 7.0;
        at(30 * (1 - turn) + 8 * std::sin(turn * std::numbers::pi), 180 * (1 - turn), jump[0]);
    } else {
        at(0, 0, frame < lands + 23 ? jump[1] : idle[0]);
    }
};

}

// The sprite takes its name from the identifier. A const at this level would stay private to the
// file, but the extern declarations in the header make these visible elsewhere.
#define ZID(name, ...) const Sprite name = zid(#name, __VA_ARGS__)
ZID(sprTwo_jump, jump);
ZID(sprTwo_Idle, idle);
ZID(sprTwo_idlesmile, smile);
ZID(sprTwo_idlesmilefall, smile);
// Ten frames for each pose.
ZID(sprTwo_idlebye, bye, 60);
ZID(sprTwo_idlebyefall, bye, 60);
ZID(sprTwo_RUN, run, 24);
SPRITE(sprTwo_fall, fall_shape, falling);
