/*
 * Draws a skull on two legs, with or without its rider, from a SkullPose, and turns tables of such
 * poses into animations. skull_ride::draw puts down the far leg, then body and rider in one tilted
 * group, then the near leg over them. Both macros take the number of frames from the length of the
 * table, so another row makes a longer sprite. The scenes use a taller picture; swallowing,
 * holding and firing reckon their poses frame by frame through squat(), which leaves the rider
 * out.
 */
#include "cast/skull_ride.h"

#include "cast/vuntari.h"

static void draw_leg(Figure& f, Point hip, Point foot, const Ramp& bone) {
    // Feet are given upward from the ground, so y changes sign here. The ankle stands 3 above the
    // sole; for a foot at height 0 the ball below covers -4 to 0 and just meets the ground.
    const Point ankle{foot.x, -foot.y - 3}, knee{(hip.x + ankle.x) / 2 + 3, (hip.y + ankle.y) / 2};
    f.limb({hip, knee, ankle}, {3.4, 1.8}, bone).ball(ankle + Point{1.5, 1}, {4, 2}, bone);
}

static void draw_head(Figure& f, const SkullPose& pose) {
    // The gullet goes in first, so that jaw and skull cover its edges. Up to 12 degrees there is
    // none.
    if (pose.jaw > 12) f.flat({{-1, -17}, {16, -17}, Point{-2, -13} + polar(16, -pose.jaw)}, Blood[4]);
    if (pose.mouthful > 0)
        for (double ear : {-17, -12}) f.limb({15, -14.5}, {24, ear}, {2, 1.2}, Lilac);
    // The jaw turns about (-2, -15), a hinge that the skull, drawn next, hides. A positive tilt
    // leans backward, so opening downward takes a negative one.
    f.group({.at = {-2, -15}, .tilt = -pose.jaw}, [&] {
        for (double tooth : {9, 12, 15}) f.dot({tooth, -1}, Bone[1], 2, 3);
        f.form({{0, -1}, {10, 1}, {19, 0, cusp}, {17, 5}, {6, 6}, {-1, 3}}, Bone, {.puff = 0.5});
    });
    f.form({{-15, -24}, {-9, -32}, {6, -33}, {16, -28}, {18, -21}, {19, -15, cusp}, {4, -15}, {-3, -12}, {-12, -15}},
           Bone);
    for (double tooth : {7, 10, 13, 16}) f.dot({tooth, -17}, Bone[4], 1, 3);
    f.ball({5, -24}, {4, 3.8}, Ink)
        .ball({14.5, -24}, {2.2, 3.2}, Ink)
        .flat({{11, -22}, {12.5, -18.5}, {9.5, -18.5}}, Ink);
    if (pose.asleep)
        f.dot({3, -23}, Ember[2], 4, 1).dot({14, -23}, Ember[2], 2, 1);
    else
        f.dot({6, -25}, Ember[1], 2, 2).dot({15, -25}, Ember[1], 1, 2);
    if (pose.mouthful > 0) f.part([&] { f.ball({5, -13}, {pose.mouthful + 2, pose.mouthful}, Bone); });
    f.part([&] {
        // Only the tail end moves: its tip by the full flap and the point before it by half.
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
    // The legs stay outside the tilted group, so the feet keep the places the pose gives them
    // while lift moves just the hips.
    draw_leg(f, {1, -14 - pose.lift}, pose.far_foot, far(Bone));
    f.group({.at = {0, -pose.lift}, .tilt = -pose.tilt}, [&] {
        // The two shifts cancel out, which makes the head turn about (0, -22) instead of the
        // soles. The rider is outside this group and does not rear with it.
        f.group({.at = {0, -22}, .tilt = pose.rear}, [&] { f.group({.at = {0, 22}}, [&] { draw_head(f, pose); }); });
        // This leaves the lambda only; the near leg is still drawn.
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
// Fields left out keep their defaults, so the feet stay at -6 and 6 while the body sinks by a
// pixel and comes back.
constexpr SkullPose rest[] = {{}, {.jaw = 4}, {.lift = -1, .jaw = 8, .flap = 1}, {.lift = -1, .jaw = 3}};
constexpr SkullPose brake[] = {
    {.tilt = 8, .near_foot = {-11, 6}, .far_foot = {-3, 0}, .jaw = 18, .flap = 14, .whip = 95},
    {.tilt = 8, .near_foot = {-11, 7}, .far_foot = {-3, 1}, .jaw = 20, .flap = 12, .whip = 100},
};
// Nose up by 10 degrees, then down by 8 with the tail flung high.
constexpr SkullPose leap[] = {
    {.lift = 1, .tilt = -10, .near_foot = {-13, 0}, .far_foot = {10, 7}, .jaw = 20, .whip = 100},
    {.lift = 1, .tilt = 8, .near_foot = {-10, 6}, .far_foot = {9, 1}, .jaw = 8, .flap = 13, .whip = 60},
};
// The first and last rows are the same, so when the round repeats, the lowest pose holds for two
// frames.
constexpr SkullPose doze[] = {
    {.lift = -3, .tilt = 5, .ridden = false, .asleep = true},
    {.lift = -3, .tilt = 4, .jaw = 4, .ridden = false, .asleep = true},
    {.lift = -2, .tilt = 2, .jaw = 10, .flap = 1, .ridden = false, .asleep = true},
    {.lift = -1, .jaw = 16, .flap = 3, .ridden = false, .asleep = true},
    {.lift = -1, .jaw = 18, .flap = 5, .ridden = false, .asleep = true},
    {.lift = -2, .tilt = 2, .jaw = 10, .flap = 3, .ridden = false, .asleep = true},
    {.lift = -3, .tilt = 4, .jaw = 3, .flap = 1, .ridden = false, .asleep = true},
    {.lift = -3, .tilt = 5, .ridden = false, .asleep = true},
};
constexpr SkullPose startle[] = {{.lift = -4, .jaw = 22, .flap = 10, .whip = 110}, {.lift = 1, .tilt = -6, .jaw = 26, .flap = 4}};
// The near foot comes down at 2, scrapes back to -9 and lifts off behind, while the far foot keeps
// its default place. The body is lowest in the middle of the scrape.
constexpr SkullPose paw[] = {
    {.lift = -1, .tilt = 6, .near_foot = {4, 5}, .jaw = 4, .flap = 2, .whip = 60},
    {.lift = -2, .tilt = 9, .near_foot = {2, 0}, .flap = 5, .whip = 75},
    {.lift = -3, .tilt = 11, .near_foot = {-9, 0}, .jaw = 8, .flap = 9, .whip = 90},
    {.lift = -2, .tilt = 9, .near_foot = {-17, 5}, .jaw = 16, .flap = 6, .whip = 100},
};
constexpr SkullPose pant[] = {
    {.tilt = -6, .near_foot = {-3, 0}, .far_foot = {11, 0}, .jaw = 18, .flap = 2, .whip = 30},
    {.tilt = -6, .near_foot = {-3, 0}, .far_foot = {11, 0}, .jaw = 22, .flap = 3, .whip = 30},
    {.lift = -1, .tilt = -4, .near_foot = {-3, 0}, .far_foot = {11, 0}, .jaw = 14, .flap = 1, .whip = 25},
    {.lift = -1, .tilt = -4, .near_foot = {-3, 0}, .far_foot = {11, 0}, .jaw = 8, .whip = 25},
};
// clang-format on

#define SKULL_RIDE(name, poses)                                                                   \
    SPRITE(name, skull_ride::shape(std::size(poses)), [](Figure& f, int frame) {                  \
        f.group({.at = skull_ride::shape(1).origin}, [&] { skull_ride::draw(f, poses[frame]); }); \
    })
// The tables are constants at namespace scope, so the macro's lambda can use them without a
// capture.
SKULL_RIDE(sprRunningSushi_Vunt2, gallop);
SKULL_RIDE(sprRunningSushi_Idle4, rest);
SKULL_RIDE(sprRunningSushi_VuntSlide, brake);
SKULL_RIDE(sprRunningSushi_VuntJump, leap);

// ---- In scenes

static constexpr Sprite::Shape scene_shape(int frames) {
    return {.width = 64, .height = 92, .origin = {33, 83}, .frames = frames, .body = {21, 61, 45, 91}};
}
// Eight below the origin in scene_shape, and on the last row of the picture; change them together.
constexpr Point scene_soles{33, 91};

#define SKULL_SCENE(name, poses)                \
    SPRITE(name, scene_shape(std::size(poses)), \
           [](Figure& f, int frame) { f.group({.at = scene_soles}, [&] { skull_ride::draw(f, poses[frame]); }); })
SKULL_SCENE(sprRunningSushi_Idle, doze);
SKULL_SCENE(sprRunningSushi_Idle2, startle);
SKULL_SCENE(sprRunningSushi_Idle2_Mod, paw);
SKULL_SCENE(sprRunningSushi_Vunt, gallop);
SKULL_SCENE(sprRunningSushi_Idle3, pant);

static SkullPose squat(double lift, double rear, double jaw, double mouthful = 0) {
    // A lift below 0 lowers the hips over planted feet. The rider is off because
    // sprRunningSushi_low places him itself.
    return {.lift = lift,
            .near_foot = {-12, 0},
            .far_foot = {9, 0},
            .jaw = jaw,
            .flap = rear / 6,
            .ridden = false,
            .rear = rear,
            .mouthful = mouthful};
}

// It tosses him like a peanut.
SPRITE(sprRunningSushi_low, scene_shape(8), [](Figure& f, int frame) {
    constexpr struct {
        double lift, rear, jaw;
        Point rider;
        double spin;
    } toss[] = {{-5, 0, 0, {-3, -39}, 0},     {1, 20, 10, {-2, -56}, -25},  {0, 45, 30, {1, -68}, -70},
                {-2, 62, 50, {5, -73}, -130}, {-3, 70, 60, {9, -69}, -200}, {-4, 72, 62, {12, -56}, -290},
                {-5, 72, 50, {12, -38}, -355}};
    f.group({.at = scene_soles}, [&] {
        // This has to come before the lookup: toss has seven rows, for frames 0 to 6, and by now
        // he is a bulge in the cheek.
        if (frame == 7) return skull_ride::draw(f, squat(-7, 72, 8, 7));
        const auto& now = toss[frame];
        const Pose flailing{
            .near_hand = {-8, 15}, .far_hand = {8, 15}, .perk = 2, .scarf = {-11, 9}, .eye = Pose::wide};
        f.group({.at = now.rider, .tilt = now.spin}, [&] {
            // Drawn 12 below the pivot, so he spins about a point above his own origin. The skull
            // follows and covers whatever of him has sunk into it.
            f.group({.at = {0, 12}}, [&] { vuntari::draw(f, flailing, vuntari::pink); });
        });
        skull_ride::draw(f, squat(now.lift, now.rear, now.jaw));
    });
});

SPRITE(sprRunningSushi_lowhold, scene_shape(2), [](Figure& f, int frame) {
    // Between the two frames it shifts by a pixel and the cheek grows from 7 to 8, so it quivers
    // as it holds him.
    f.group({.at = scene_soles + Point{double(frame), 0}}, [&] { skull_ride::draw(f, squat(-7, 74, 8, 7 + frame)); });
});

// The shot, and then it watches him go: the last four frames are a round of their own.
SPRITE(sprRunningSushi_blast2, scene_shape(10), [](Figure& f, int frame) {
    constexpr double lift[] = {2, -8, -7, -5, -3, -1, 0, 0, -1, -1}, jaw[] = {60, 66, 60, 50, 40, 30, 22, 20, 16, 18};
    f.group({.at = scene_soles}, [&] {
        // The head comes down by 8 degrees a frame and stops at 34 in frame 6, where 78 - 48 would
        // give 30. From there only lift and jaw change, which makes the closing round.
        skull_ride::draw(f, squat(lift[frame], std::max(34, 78 - 8 * frame), jaw[frame]));
        f.outline();
        // Frames 0 and 1 have five rays, the upright one 34 long and the rest 20 and then 24. In
        // frames 2 to 5 three puffs rise and part while their radius falls from 5.5 to 2.5. Both
        // come after the outline, which is meant for the skull.
        if (frame < 2)
            for (double way : {50, 70, 90, 110, 130})
                f.limb({10, -40}, Point{10, -40} + polar(way == 90 ? 34 : 20 + 4 * frame, way), {4.0 - frame, 0.5},
                       frame ? Gold[1] : White);
        else if (frame < 6)
            for (double side : {-1, 0, 1})
                f.ball({10 + side * (3 + 2 * frame), -42.0 - 4 * frame + 3 * side * side}, 7.5 - frame, Pink);
    });
});
