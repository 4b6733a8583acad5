/*
 * Draws a huge foot from a few numbers and, in some pictures, seats a rider on its ankle. The
 * sprites at the end turn a frame number into a FootPose. draw_foot bends the foot to it, and
 * draw_both also works out where the ankle went and puts the rider there. y points down, and the
 * ground under the foot is at (36, 76), the origin that ridden() gives, so the two must change
 * together.
 */
#include "cast/foot.h"

#include "cast/vuntari.h"

namespace {

constexpr Ramp skin{0xf0c098, 0xd49c74, Earth[1], Earth[2]};

struct FootPose {
    double heel = 0;  // degrees that it is raised, round the ball of the foot
    double hop = 0;   // pixels over the ground
    double toes = 0;  // how far they drum, or spread
    double beat = 0;  // ... and where they are in it, 0 to 1
    bool laughs = false;
};

// The ankle is the middle of the top edge in draw_foot, which runs from x = -30 to -12 at y = -33.
// If that edge moves, this point has to follow, or the rider sits beside it.
constexpr Point ball{14, 0}, ankle{-21, -33};  // the top of the ankle is measured from the ball

void draw_foot(Figure& f, const FootPose& pose) {
    // All in this group turns round the ball of the foot. The toes are drawn outside it, so they
    // stay flat while the heel rises and take only the hop.
    f.group({.at = ball - Point{0, pose.hop}, .tilt = -pose.heel}, [&] {
        f.part([&] {
            f.form({{-30, -33, cusp},
                    {-12, -33, cusp},
                    {-12, -23},
                    {-5, -15},
                    {5, -10},
                    {7, -4},
                    {1, 0},
                    {-8, -1},
                    {-17, -4},
                    {-26, 0},
                    {-35, -1},
                    {-37, -9},
                    {-31, -20}},
                   skin, {.puff = 0.7});
            f.fold({{-12, -18}, {-15, -14}, {-19, -14}}, 1.5).fold({{-20, -7}, {-14, -8}, {-8, -5}}, 1.5);
            f.stroke({{-21, -28}, {-21, -20}}, Sea[4]).stroke({{-23, -26}, {-19, -26}}, Sea[4]);
            f.line({{-25, -23}, {-24, -20}, {-21, -19}, {-18, -20}, {-17, -23}}, Sea[4]);
            if (pose.laughs)
                f.patch({{-35, -11, cusp}, {-22, -10, cusp}, {-25, -4}, {-31, -4}}, {Blood[4], Blood[4], Ink, Ink});
            else
                f.patch({{-35, -10, cusp}, {-22, -10, cusp}, {-26, -6}, {-31, -6}}, Ink);
            f.line({{-33, -9}, {-28, -9}, {-24, -9}}, White).dot({-29, -9}, Gold[1], 2, 1);
        });
        f.part(
            [&] {
                f.block({-21, -32}, {10.5, 2.6}, Bone, 3).dot({-30, -32}, Ember[2], 18, 1);
            },
            {.shadow = 1});  // a sock's cuff
    });
    // The big toe is the farthest.
    for (int toe = 0; toe < 5; toe++) {
        // The negative half of the wave is cut to 0, so a toe doesn't sink below its resting
        // place. A fifth of a beat between neighbours makes them lift one after another.
        const double lift = pose.toes * std::max(0.0, wave(pose.beat + toe / 5.0, 1)), size = toe ? 2.9 - 0.2 * toe : 4;
        const Point root = ball + Point{2.0 - 2.2 * toe, -7 + 1.1 * toe - pose.hop};
        const Point tip = root + Point{9.5 - 1.1 * toe, 1.5 - 0.25 * toe - lift};
        f.strand({root, tip}, size, skin, {.shadow = 1, .root = root - Point{2, 0}, .joint = 5});
        f.dot(tip - Point{0, size - 1}, Pink[1], toe ? 2 : 3, toe ? 1 : 2);
    }
}

Pose riding(double gust, double lean) {
    return {.hips = {0, -1.5},
            .lean = lean,
            .near_foot = {-4, 0},
            .far_foot = {4, 0},
            .near_hand = {-8, 12 + gust},
            .far_hand = {7, 12},
            .ears = 25 + 5 * gust,
            .scarf = {-12, 13 + 2 * gust},
            .axe = 55,
            .eye = Pose::smile};
}

void draw_both(Figure& f, const FootPose& foot, const Pose& rider) {
    f.group({.at = {36, 76}}, [&] {
        draw_foot(f, foot);
        // The rider follows the ankle but isn't tilted with it, and he is kept on whole pixels.
        // With heel and hop at 0 the seat is (-7, -33), so he stands at (-7, -34), which is (29,
        // 42) in the picture.
        const Point seat = ball + turned(ankle, foot.heel);
        f.group({.at = {double(whole(seat.x)), double(whole(seat.y - foot.hop - 1))}},
                [&] { vuntari::draw(f, rider, vuntari::plain); });
    });
}

constexpr Sprite::Shape ridden(int frames) {
    return {.width = 70, .height = 78, .origin = {36, 76}, .frames = frames, .body = {22, 36, 50, 76}};
}

}

SPRITE(sprlegboat, ridden(1), [](Figure& f, int) { f.group({.at = {36, 76}}, [&] { draw_foot(f, {}); }); });
SPRITE(sprlegboat_land_frost, ridden(12), [](Figure& f, int frame) {
    const FootPose waving{.heel = -5 - 3 * wave(frame, 12), .hop = 4, .toes = 6, .beat = frame / 12.0, .laughs = true};
    f.group({.at = {36, 76}}, [&] { draw_foot(f, waving); });
});
SPRITE(sprlegboat_idle_vunt, ridden(4), [](Figure& f, int frame) {
    draw_both(f, {.toes = 2.5, .beat = frame / 4.0, .laughs = frame == 2}, vuntari::idle[frame]);
});
SPRITE(sprlegboat_run_vunt, ridden(8), [](Figure& f, int frame) {
    const double swing = wave(frame, 8);
    // The rider straightens as the heel comes up: a swing of 1 gives heel 21 and lean 0, a swing
    // of -1 gives 7 and 8.
    draw_both(
        f,
        {.heel = 14 + 7 * swing, .hop = 1.5 + 1.5 * wave(frame, 8, 1), .toes = 4, .beat = frame / 4.0, .laughs = true},
        riding(wave(frame, 4), 4 - 4 * swing));
});
SPRITE(sprlegboat_jump_vunt, ridden(2), [](Figure& f, int falls) {
    // Frame 0 pushes off, frame 1 comes down. At heel -6 a point 35 pixels behind the ball drops
    // by about 3.7, which the hop of 4 makes up for. The beat is fixed, so the toes stay spread.
    draw_both(f, {.heel = falls ? -6.0 : 26, .hop = falls ? 4.0 : 0, .toes = 5, .beat = 0.15, .laughs = true},
              vuntari::jump[falls]);
});
SPRITE(sprlegboat_slide_vunt, ridden(2), [](Figure& f, int frame) {
    Pose rider = riding(frame, -14);
    rider.eye = Pose::wide;
    draw_both(f, {.heel = 30, .toes = 3, .beat = frame / 2.0}, rider);
});
