/*
 * Draws the demon and the butterfly, and gives the moving demon its physics. draw_demon builds one
 * figure from a pose, painting from the far side to the near one; spr_demon works out that pose
 * from the frame number, and butterfly1 does the same with draw_butterfly. The two sprites share
 * size, origin and body, so one can stand in for the other without a shift. steer_toward and
 * keep_in_room are protected steps for derived classes to call.
 */
#include "sidegames/second_challenge/demon.h"

#include "runtime/canvas.h"
#include "runtime/room.h"

namespace {
constexpr Ramp ink{0x38284e, 0x241838, Ink, 0x120c1c}, web{0x54386c, 0x3a264e, 0x281a38, 0x1a1228};
constexpr PartRelief smooth{.shadow = 0, .lined = false};
}

void draw_demon(Figure& f, const DemonPose& pose) {
    const double swing = 9 * pose.stride;
    // The wings, and later the trunk, lean about a point at the hips, while the legs stay outside
    // both groups. The legs start from (-3, -15) as well, so they stay joined at any lean.
    f.group({.at = {-3, -15}, .tilt = -pose.lean}, [&] {
        const double up = 5 * pose.wings;
        f.form({{0, -11, cusp},
                {-9, -20 - up},
                {-18, -17 - up, cusp},
                {-15, -10},
                {-19, -5, cusp},
                {-12, -4},
                {-11, 2, cusp},
                {-4, -3}},
               web, smooth);
    });
    for (double side : {-1, 1}) {
        // The legs swing against each other, and only the one in front is lifted. At a stride of
        // 0.5 one foot is 4.5 ahead and 1.5 up, the other 4.5 behind and on the ground.
        const double step = side * swing, lift = std::max(0.0, side * pose.stride) * 3;
        f.strand({{-3, -15}, {-1 + step * 0.7, -8 - lift}, {step - 1, -1 - lift}}, {2.2, 1.5},
                 side < 0 ? far(ink) : ink, smooth);
        f.limb({step - 1, -1 - lift}, {step + 3, -1 - lift}, {1.5, 0.8}, side < 0 ? far(ink) : ink);
    }
    f.group({.at = {-3, -14}, .tilt = -pose.lean}, [&] {
        // At a reach of 0 the hand hangs at (5, 4), at 1 it is out at (20, -9), and the claws turn
        // 60 degrees on the way. The far arm goes in before the trunk, the near one after the
        // face.
        auto arm = [&](double further, const Ramp& ramp) {
            const Point elbow{5 + 5 * pose.reach + further, -6 + 1 * pose.reach},
                hand{5 + 15 * pose.reach + further, 4 - 13 * pose.reach};
            f.strand({{2, -13}, elbow, hand}, {2, 1.2}, ramp, smooth);
            for (double claw : {-45, 0, 45})
                f.limb(hand, hand + polar(4, claw - 40 + 60 * pose.reach), {1.1, 0.4}, ramp);
        };
        arm(3, far(ink));
        f.form({{-5, 1}, {-5, -10}, {0, -16}, {6, -13}, {5, -3}, {2, 3}}, ink, smooth);
        for (double side : {0, 6})
            f.line({{1 + side, -26}, {-2 + side, -32}, {2 + side, -37}, {6 + side, -36}}, ink[2], 1.8)
                .ball({6.5 + side, -35.5}, 1.5, ink);
        f.form({{-8, -20},
                {-6, -28},
                {3, -32},
                {13, -29},
                {17, -21},
                {14, -12 + 4 * pose.jaw},
                {5, -9 + 5 * pose.jaw},
                {-4, -12}},
               ink, smooth);
        f.ball({2, -24}, {3.6, 3.2}, White).ball({11.5, -24}, {3, 3}, White);
        f.flat({{-3, -29}, {7, -25.5}, {-3, -25}}, ink[2]).flat({{17, -29}, {8, -25.5}, {17, -25}}, ink[2]);
        // The chin drops by 5 for a full jaw and the lip by 4, so the mouth stays inside the head
        // however wide it opens.
        const double open = 3 + 4 * pose.jaw;
        f.form({{-5, -20, cusp}, {5, -17.5}, {16, -20.5, cusp}, {13, -17 + open}, {5, -15.5 + open}, {-2, -17 + open}},
               White, smooth);
        for (double x : {-1, 2, 5, 8, 11, 14}) f.stroke({{x, -19}, {x, -15 + open}}, ink[3]);
        arm(0, ink);
    });
}

SPRITE(spr_demon,
       {.width = 58, .height = 56, .origin = {24, 47}, .frames = 6, .body = {16, 23, 32, 55}, .animation_speed = 0.25},
       [](Figure& f, int frame) {
           // The absolute value makes it rise twice in a run, once for each step. All the waves
           // fit a whole number of times into 6 frames, so the last leads into the first.
           f.group({.at = {24, 55 - std::abs(wave(frame, 6))}}, [&] {
               draw_demon(f, {.stride = wave(frame, 6),
                              .lean = 20,
                              .reach = 0.75 + 0.2 * wave(frame, 6, 1),
                              .jaw = 0.4,
                              .wings = wave(2 * frame, 6)});
           });
           f.outline(Lilac[2]);
       });

// The same, when nobody looks.
void draw_butterfly(Figure& f, double open) {
    for (double side : {-1, 1}) {
        f.form({{0, 0, cusp}, {side * 8 * open, -11}, {side * 15 * open, -9, cusp}, {side * 11 * open, -1}}, web,
               smooth);
        f.form({{0, 0, cusp}, {side * 10 * open, 1}, {side * 11 * open, 9, cusp}, {side * 4 * open, 7}}, web, smooth);
        f.dot({side * 9 * open - 0.5, -7}, White, 2, 2);
        f.line({{0, -4}, {side * 3, -9}, {side * 6, -9}}, ink[2]);
    }
    f.limb({0, -3}, {0, 6}, 1.3, ink);
}
SPRITE(
    butterfly1, {.width = 58, .height = 56, .origin = {24, 47}, .frames = 4, .body = {16, 23, 32, 55}},
    [](Figure& f, int frame) {
        // Without its sign a wave of 8 repeats after 4, which is the number of frames. The wings
        // never close further than 0.45.
        f.group({.at = {24, 30 + wave(frame, 4)}}, [&] { draw_butterfly(f, 0.45 + 0.55 * std::abs(wave(frame, 8))); });
        f.outline(Lilac[2]);
    });

OBJECT(DreamDemon, objEntity).sprite(spr_demon);

DreamDemon::DreamDemon() {
    grav = 0.22;
    air_frict = 0.04;
    fall_damage = 0;
    fall_damage_min_speed = 8;
    x_bounce = 0.5;
    animation_speed = 0.25;
}

void DreamDemon::created() {
    objEntity::created();
    // Set after the base class has done its part, so that this value is the one that stays.
    frame = 0;
}

// It is the origin that is held, so part of the picture can still hang over the edge. The speed is
// left as it is.
void DreamDemon::keep_in_room() {
    x = std::clamp(x, 0.0, room.width);
    y = std::clamp(y, 0.0, room.height);
}

// It turns its face at once but its speed only by 0.05 a call: from -2 to 2 takes 80 calls, and it
// slides backward for the first half. `fastest` must not be negative, or the clamp has no valid
// range.
void DreamDemon::steer_toward(const Instance& prey, double fastest) {
    constexpr double eagerness = 0.05;
    direct = prey.x > x ? 1 : -1;
    speed_x = std::clamp(speed_x + eagerness * direct, -fastest, fastest);
}

void DreamDemon::draw(Canvas& canvas) { canvas.sprite(*sprite, frame, std::round(x), y, {.xscale = double(direct)}); }
