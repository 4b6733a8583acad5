#include "cast/devil.h"

namespace {

Point up(Point p) { return {p.x, -p.y}; }

void leg(Figure& f, Point hip, Point sole, const Ramp& skin, const Ramp& boot) {
    f.limb(hip, sole + Point{0, -3}, 1.7, skin);
    f.group({.at = sole}, [&] {
        f.form({{-3, 0, cusp}, {-3, -4}, {1, -4.5}, {5, -3}, {8, -4.5, cusp}, {6, 0}}, boot, {.shadow = 0});
    });
}

void arm(Figure& f, Point shoulder, Point hand, const Ramp& skin) {
    Point elbow{std::lerp(shoulder.x, hand.x, 0.8), std::lerp(shoulder.y, hand.y, 0.3)};
    f.strand({shoulder, elbow, hand}, 1.7, skin, {.shadow = 1, .root = shoulder});
    f.hand({.at = hand, .tilt = direction_to(elbow, hand), .scale = 0.65}, skin, Figure::spread_hand);
}

// Measured from the middle of the ball.
void ball(Figure& f, const DevilPose& pose) {
    for (bool left : {false, true})
        f.group({.at = {left ? -8.0 : 9.0, -11}, .tilt = left ? pose.droop : -pose.droop, .mirrored = left}, [&] {
            f.strand({{0, 0}, {5, -4}, {5, -11}}, {3.6, 0.7}, Bone);
        });
    f.part([&] {
        f.ball({0, 0}, {17, 15.5}, Gold);
        if (pose.grin > 0) {
            double deep = 5 + 6 * pose.grin;
            f.patch({{-9, 1, cusp}, {3, 4}, {15, 0, cusp}, {11, deep - 3}, {3, deep}, {-5, deep - 3}}, Blood[4]);
            f.patch({{-8, 1.5, cusp}, {3, 4}, {14, 0.5, cusp}, {12, 4.5}, {3, 7.5}, {-6, 5}}, White);
            f.line({{-10, 0}, {-4, 3}, {3, 4}, {10, 3}, {15, 0}}, Ink);
            for (double x : {-3.0, 1.0, 5.0, 9.0}) f.dot({x, 4}, Bone[3], 1, 3);
        } else {
            f.ball({4, 7}, {2.5, 3}, Blood[4]);
        }
        LiddedEye eye{.skin = Gold, .iris = far(Ember), .pupil = pose.pupil, .lid = pose.lid, .brow = Gold[4]};
        eye.slant = 18 * pose.grin - 8;
        f.eye({-2, -4}, {4, 4.5}, eye);
        eye.slant = -eye.slant;
        f.eye({9, -4}, {3.4, 4.2}, eye);
    });
}

DevilPose breathing(int frame) {
    double breath = wave(frame, 6), late = wave(frame, 6, 1);
    return {.lift = breath, .near_hand = {-22, 14 + late}, .far_hand = {22, 15 + late}, .droop = -4 * late};
}

DevilPose ambling(int frame) {
    double ahead = wave(frame, 6), raised = wave(frame, 6, -1.5);
    return {.lift = std::abs(raised),
            .tilt = 4 + 3 * ahead,
            .near_foot = {-3 + 6 * ahead, std::max(0.0, 3 * raised)},
            .far_foot = {3 - 6 * ahead, std::max(0.0, -3 * raised)},
            .near_hand = {-20 - 2 * ahead, 14 + 2 * ahead},
            .far_hand = {21 + ahead, 16 + 3 * ahead}};
}

}

void devil::draw(Figure& f, const DevilPose& pose) {
    const Point middle{0, -24 - pose.lift};
    f.strand({middle + Point{-10, 8}, {-17, -7}, {-23, -5}}, {1.4, 0.8}, far(Gold));
    f.flat({{-22, -9}, {-28, -5}, {-22, -2}}, Ember[2]);
    arm(f, middle + Point{13, 0}, up(pose.far_hand), far(Gold));
    leg(f, middle + Point{5, 12}, up(pose.far_foot), far(Gold), far(Ember));
    leg(f, middle + Point{-5, 12}, up(pose.near_foot), Gold, Ember);
    f.group({.at = middle, .tilt = -pose.tilt}, [&] { ball(f, pose); });
    arm(f, middle + Point{-14, 0}, up(pose.near_hand), Gold);
}

Sprite devil::sprite(const char* name, std::vector<DevilPose> poses) {
    constexpr Point soles{32, 51};
    return {name,
            {.width = 64,
             .height = 52,
             .origin = soles - Point{0, 22},
             .frames = static_cast<int>(poses.size()),
             .body = {16, 12, 48, soles.y}},
            [poses, soles](Figure& f, int frame) {
                f.group({.at = soles}, [&] { draw(f, poses[static_cast<std::size_t>(frame)]); });
            }};
}

DEVIL(spr_demon_idle, breathing(0), breathing(1), breathing(2), breathing(3), breathing(4), breathing(5));
DEVIL(spr_demon_run_mod, ambling(0), ambling(1), ambling(2), ambling(3), ambling(4), ambling(5));
DEVIL(spr_demon_idle_break,
      {.tilt = -8, .near_hand = {-23, 29}, .far_hand = {23, 30}, .grin = 0, .lid = 0, .pupil = 0.3, .droop = 35});
