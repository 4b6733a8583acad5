#include "cast/skull_ride.h"

#include "cast/vuntari.h"

static void draw_leg(Figure& f, Point hip, Point foot, const Ramp& bone) {
    const Point ankle{foot.x, -foot.y - 3}, knee{(hip.x + ankle.x) / 2 + 3, (hip.y + ankle.y) / 2};
    f.limb({hip, knee, ankle}, {3.4, 1.8}, bone).ball(ankle + Point{1.5, 1}, {4, 2}, bone);
}

static void draw_head(Figure& f, const SkullPose& pose) {
    f.group({.at = {-2, -15}, .tilt = -pose.jaw}, [&] {
        f.form({{0, -1}, {10, 1}, {19, 0, cusp}, {17, 5}, {6, 6}, {-1, 3}}, Bone, {.puff = 0.5});
    });
    f.form({{-15, -24}, {-9, -32}, {6, -33}, {16, -28}, {18, -21}, {19, -15, cusp}, {4, -15}, {-3, -12}, {-12, -15}},
           Bone);
    for (double tooth : {7, 10, 13, 16}) f.dot({tooth, -17}, Bone[4], 1, 3);
    f.ball({5, -24}, {4, 3.8}, Ink)
        .ball({14.5, -24}, {2.2, 3.2}, Ink)
        .flat({{11, -22}, {12.5, -18.5}, {9.5, -18.5}}, Ink);
    f.dot({6, -25}, Ember[1], 2, 2).dot({15, -25}, Ember[1], 1, 2);
    f.part([&] {
        const double tail = pose.flap;
        f.form({{18, -30},
                {8, -37},
                {-7, -37},
                {-17, -32 - tail / 2},
                {-25, -24 - tail, cusp},
                {-13, -26},
                {-3, -30},
                {8, -30}},
               Ember, {.puff = 0.6});
        for (double stripe : {-14, -7, 0, 7})
            f.line({{stripe + 3, stripe < -10 ? -33.0 : -36.0}, {stripe, -33}, {stripe, stripe < -5 ? -29.0 : -31.0}},
                   Cream);
    });
}

void skull_ride::draw(Figure& f, const SkullPose& pose) {
    draw_leg(f, {1, -14 - pose.lift}, pose.far_foot, far(Bone));
    f.group({.at = {0, -pose.lift}, .tilt = -pose.tilt}, [&] {
        draw_head(f, pose);
        if (!pose.ridden) return;
        const Pose knees_up{.lean = 12,
                            .near_foot = {5, 1},
                            .far_foot = {7, 3},
                            .near_hand = {4, 7},
                            .far_hand = {7, 14},
                            .ears = 24,
                            .scarf = {-11, 12 + pose.flap / 2},
                            .axe = pose.whip};
        f.group({.at = {-3, -32}}, [&] { vuntari::draw(f, knees_up, vuntari::pink); });
    });
    draw_leg(f, {-6, -14 - pose.lift}, pose.near_foot, Bone);
}

// clang-format off
constexpr SkullPose gallop[] = {
    {.tilt = 5, .near_foot = {9, 0}, .far_foot = {-13, 1}, .jaw = 6, .flap = 4, .whip = 100},
    {.lift = -2, .tilt = 7, .near_foot = {-2, 0}, .far_foot = {-11, 6}, .flap = 8, .whip = 85},
    {.lift = 2, .tilt = 3, .near_foot = {-13, 3}, .far_foot = {6, 5}, .jaw = 14, .flap = 2, .whip = 30},
    {.tilt = 5, .near_foot = {-16, 1}, .far_foot = {12, 0}, .jaw = 6, .flap = 4, .whip = 10},
    {.lift = -2, .tilt = 7, .near_foot = {-14, 6}, .far_foot = {2, 0}, .flap = 8, .whip = 45},
    {.lift = 2, .tilt = 3, .near_foot = {3, 5}, .far_foot = {-10, 3}, .jaw = 14, .flap = 2, .whip = 80},
};
constexpr SkullPose rest[] = {{}, {.jaw = 4}, {.lift = -1, .jaw = 8, .flap = 1}, {.lift = -1, .jaw = 3}};
constexpr SkullPose brake[] = {
    {.tilt = 8, .near_foot = {-11, 6}, .far_foot = {-3, 0}, .jaw = 18, .flap = 14, .whip = 95},
    {.tilt = 8, .near_foot = {-11, 7}, .far_foot = {-3, 1}, .jaw = 20, .flap = 12, .whip = 100},
};
constexpr SkullPose leap[] = {
    {.lift = 1, .tilt = -10, .near_foot = {-13, 0}, .far_foot = {10, 7}, .jaw = 20, .whip = 100},
    {.lift = 1, .tilt = 8, .near_foot = {-10, 6}, .far_foot = {9, 1}, .jaw = 8, .flap = 13, .whip = 60},
};
// clang-format on

#define SKULL_RIDE(name, poses)                                                                   \
    SPRITE(name, skull_ride::shape(std::size(poses)), [](Figure& f, int frame) {                  \
        f.group({.at = skull_ride::shape(1).origin}, [&] { skull_ride::draw(f, poses[frame]); }); \
    })
SKULL_RIDE(sprRunningSushi_Vunt2, gallop);
SKULL_RIDE(sprRunningSushi_Idle4, rest);
SKULL_RIDE(sprRunningSushi_VuntSlide, brake);
SKULL_RIDE(sprRunningSushi_VuntJump, leap);
