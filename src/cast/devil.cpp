/*
 * Draws the devil from a DevilPose and builds his sprites. Small functions turn a frame number
 * into a pose, round_of collects a cycle of them, and devil::sprite keeps the list and has
 * devil::draw paint the right one. Drawing goes from the far side to the near: far limbs in darker
 * ramps, then the round body with its face, then the near wing and arm. Hands and feet are
 * measured upwards from the soles, everything on the ball from its middle. The small warlock at
 * the end is drawn by hand and uses none of this.
 */
#include "cast/devil.h"

namespace {

// Poses count height upwards and the figure downwards; hands and feet pass through here on their
// way into draw.
Point up(Point p) { return {p.x, -p.y}; }

void leg(Figure& f, Point hip, Point sole, const Ramp& skin, const Ramp& boot) {
    f.limb(hip, sole + Point{0, -3}, 1.7, skin);
    f.group({.at = sole}, [&] {
        f.form({{-3, 0, cusp}, {-3, -4}, {1, -4.5}, {5, -3}, {8, -4.5, cusp}, {6, 0}}, boot, {.shadow = 0});
    });
}

void arm(Figure& f, Point shoulder, Point hand, const Ramp& skin) {
    // The elbow is most of the way across but less than a third of the way down, so the arm bows
    // outwards. From a shoulder at (-14, -24) to a hand at (-22, -14) it lies at (-20.4, -21).
    Point elbow{std::lerp(shoulder.x, hand.x, 0.8), std::lerp(shoulder.y, hand.y, 0.3)};
    f.strand({shoulder, elbow, hand}, 1.7, skin, {.shadow = 1, .root = shoulder});
    // Turned along the forearm, so the hand carries on its line.
    f.hand({.at = hand, .tilt = direction_to(elbow, hand), .scale = 0.65}, skin, Figure::spread_hand);
}

void wing(Figure& f, Point root, double beat, const Ramp& skin) {
    // A beat of 0 tilts the wing to 35 and a beat of 1 to -20.
    f.group({.at = root, .tilt = 35 - 55 * beat}, [&] {
        f.form({{2, 2, cusp},
                {-3, -9},
                {-9, -13, cusp},
                {-21, -8, cusp},
                {-16, -5},
                {-17, 0, cusp},
                {-11, -1},
                {-9, 4, cusp},
                {-5, 1}},
               skin, {.puff = 0.3});
        f.line({{-9, -12}, {-16, -1}}, Gold[4]).line({{-9, -12}, {-9, 2}}, Gold[4]);
    });
}

// Mouths are measured from the middle of the ball, like all of his head.
void grin(Figure& f, double width) {
    // Only the dark of the mouth deepens with the width, from 5 at 0 to 10.4 at 0.9. The row of
    // teeth and the line of the lip stay as they are.
    double deep = 5 + 6 * width;
    f.patch({{-9, 1, cusp}, {3, 4}, {15, 0, cusp}, {11, deep - 3}, {3, deep}, {-5, deep - 3}}, Blood[4]);
    f.patch({{-8, 1.5, cusp}, {3, 4}, {14, 0.5, cusp}, {12, 4.5}, {3, 7.5}, {-6, 5}}, White);
    f.line({{-10, 0}, {-4, 3}, {3, 4}, {10, 3}, {15, 0}}, Ink);
    for (double x : {-3.0, 1.0, 5.0, 9.0}) f.dot({x, 4}, Bone[3], 1, 3);
}

void gape(Figure& f) {
    f.patch({{-7, 3, cusp}, {6, 0}, {22, -3, cusp}, {20, 9, cusp}, {6, 10}}, Blood[4]);
    f.patch({{2, 9, cusp}, {8, 6}, {16, 8, cusp}, {8, 10}}, Blood[2]);
    // Each tooth starts x / 5 higher than one at 0 would, which follows the slope of the lip drawn
    // over them.
    for (double x : {-1.0, 4.0, 9.0, 14.0})
        f.flat({{x, 1.4 - x / 5}, {x + 5, 0.4 - x / 5}, {x + 3, 5.5 - x / 5}}, White);
    f.line({{-8, 3}, {6, 0}, {19, -3}}, Ink);
}

void mouthful(Figure& f, double size) {
    // The cheeks work against each other: at a size of 1.15 the far one shrinks to 4.7 and the
    // near one swells to 9.2, as if the bite were pushed across. The strips hanging from the mouth
    // swing by the same measure, 10.5 degrees here.
    f.part([&] { f.ball({15, 5}, 5.5 * (2 - size), Gold); }, {.shadow = 0, .root = {10, 0}});
    f.part([&] { f.ball({-7, 6}, 8 * size, Gold); }, {.shadow = 1, .root = {-13, 2}, .joint = 8});
    f.ball({5.5, 6}, {4.5, 2}, Blood[4]);
    f.group({.at = {5.5, 6}, .tilt = 70 * (size - 1)}, [&] {
        f.form({{-4, 0, cusp}, {0, 0, cusp}, {-2, 10, cusp}}, Lilac, {.shadow = 1});
        f.form({{0.5, 0, cusp}, {4.5, 0, cusp}, {5, 10, cusp}}, Lilac, {.shadow = 1});
    });
}

void ball(Figure& f, const DevilPose& pose) {
    // Horns go first, so the ball covers their roots. The left one is the same drawing mirrored.
    for (bool left : {false, true}) {
        const Point root{left ? -8 + pose.lowered / 6 : 9.0, pose.squash - 11 - std::abs(pose.lowered) / 30};
        f.group({.at = root, .tilt = (left ? pose.lowered : -pose.lowered) - pose.droop, .mirrored = left}, [&] {
            f.strand({{0, 0}, {5, -4}, {5, -11}}, {3.6, 0.7}, Bone);
        });
    }
    f.part([&] {
        // Squashing widens the ball by half of what it takes from the height: 4 gives 19 by 11.5
        // instead of 17 by 15.5.
        f.ball({0, 0}, {17 + pose.squash / 2, 15.5 - pose.squash}, Gold);
        // One mouth at a time: gaping wins over a grin, and the small round mouth is what remains.
        // While he chews none of these is drawn, as mouthful adds its own after the face.
        if (pose.gapes)
            gape(f);
        else if (pose.grin > 0 && pose.chewing == 0)
            grin(f, pose.grin);
        else if (pose.chewing == 0)
            f.ball({4, 7}, {2.5, 3}, Blood[4]);
        LiddedEye eye{.skin = Gold, .iris = far(Ember), .pupil = pose.pupil, .lid = pose.lid, .brow = Gold[4]};
        // No grin gives -8, a grin of 0.9 gives 8.2. The second eye takes the opposite sign, so
        // the two mirror each other.
        eye.slant = 18 * pose.grin - 8;
        f.eye({-2, -4}, {4, 4.5}, eye);
        eye.slant = -eye.slant;
        f.eye({9, -4}, {3.4, 4.2}, eye);
    });
    if (pose.chewing > 0) mouthful(f, pose.chewing);
    // Independent of the choice of mouth, so a tongue can hang out of any of them.
    if (pose.tongue > 0)
        f.strand({{4, 8}, {5, 8 + pose.tongue / 2}, {5, 8 + pose.tongue}}, {2, 2.6}, Blood, {.shadow = 1});
}

// The waves here repeat after 6 frames, so a sprite needs 6 poses, or a multiple, to loop without
// a jump. The hands follow the chest with a shift of one.
DevilPose breathing(int frame) {
    double breath = wave(frame, 6), late = wave(frame, 6, 1);
    return {.lift = breath, .near_hand = {-22, 14 + late}, .far_hand = {22, 15 + late}, .droop = -4 * late};
}

DevilPose ambling(int frame) {
    double ahead = wave(frame, 6), raised = wave(frame, 6, -1.5);
    // The feet swing in opposite directions and rise by turns: as raised changes sign, max keeps
    // the other sole at 0 instead of below the ground.
    return {.lift = std::abs(raised),
            .tilt = 4 + 3 * ahead,
            .near_foot = {-3 + 6 * ahead, std::max(0.0, 3 * raised)},
            .far_foot = {3 - 6 * ahead, std::max(0.0, -3 * raised)},
            .near_hand = {-20 - 2 * ahead, 14 + 2 * ahead},
            .far_hand = {21 + ahead, 16 + 3 * ahead}};
}

DevilPose conjuring(int frame) {
    double beat = wave(frame, 4);
    return {.lift = beat / 2,
            .tilt = -8,
            .near_foot = {-10, 0},
            .far_foot = {10, 0},
            .near_hand = {-23 - beat, 41 + beat},
            .far_hand = {23 + beat, 41 + beat},
            .lid = 0,
            .pupil = 0.35,
            .droop = 6};
}

DevilPose taunting(int frame) {
    // The hop takes 12 frames and the wag 6, so the round must have 12: two wags to one hop.
    double wag = wave(frame, 6), hop = wave(frame, 12);
    return {.lift = std::abs(hop) - 1,
            .tilt = -9 * hop,
            .near_foot = {-8, std::max(0.0, -5 * hop)},
            .far_foot = {8, std::max(0.0, 5 * hop)},
            .near_hand = {-21 - 3 * wag, 38 - 2 * wag},
            .far_hand = {24, 12},
            .lid = 0.45,
            .tongue = 6 + 1.5 * wag};
}

DevilPose bolting(int frame) {
    double ahead = wave(frame, 6), raised = wave(frame, 6, -1.5);
    // Lift is taken down by 8 and the ball squashed, to keep him low under the reduced height
    // given to spr_demon_run.
    return {.lift = std::abs(raised) - 8,
            .tilt = 8,
            .near_foot = {-5 + 14 * ahead, std::max(0.0, 5 * raised)},
            .far_foot = {-3 - 14 * ahead, std::max(0.0, -5 * raised)},
            .near_hand = {-24, 21 + 2 * ahead},
            .far_hand = {-20, 27 - 2 * ahead},
            .grin = 0.9,
            .lid = 0.35,
            .squash = 3.5,
            .lowered = 50};
}

DevilPose diving(int frame) {
    // With the middle at -24 + 12 = -12 and a half height of 15.5 - 4 = 11.5, his belly skims the
    // ground.
    return {.lift = -12,
            .near_foot = {-22, 2.0 + frame % 2},
            .far_foot = {-25, 6.0 - frame % 2},
            .near_hand = {-6, 5},
            .far_hand = {24, 6},
            .lid = 0,
            .pupil = 0.35,
            .squash = 4,
            .lowered = 25,
            .wings = 0.55 + 0.45 * wave(frame, 4),
            .gapes = true};
}

DevilPose munching(int frame) {
    double chew = wave(frame, 6);
    return {.lift = chew - 1,
            .tilt = 3 * chew,
            .near_foot = {-10, 0},
            .far_foot = {10, 0},
            .near_hand = {-22, 11 + 2 * chew},
            .far_hand = {24, 12 - 2 * chew},
            .grin = 0.2,
            .lid = 1,
            .squash = 1 - chew,
            .chewing = 1 + 0.15 * chew};
}

DevilPose panting(int frame) {
    double breath = wave(frame, 6);
    return {.lift = breath - 5,
            .tilt = 12,
            .near_foot = {-11, 0},
            .far_foot = {9, 0},
            .near_hand = {-22, 8},
            .far_hand = {22, 8},
            .grin = 0,
            .lid = 0.62,
            .droop = 62 + 6 * breath,
            .squash = 1 - breath / 2,
            .tongue = 5 - breath};
}

// The number of frames should be a whole number of the pose's periods, or the loop jumps at its
// end.
std::vector<DevilPose> round_of(int frames, DevilPose (*pose)(int frame)) {
    std::vector<DevilPose> poses;
    for (int frame = 0; frame < frames; frame++) poses.push_back(pose(frame));
    return poses;
}

}

void devil::draw(Figure& f, const DevilPose& pose) {
    const Point middle{0, -24 - pose.lift};
    if (pose.wings > 0) wing(f, middle + Point{1, -8}, pose.wings, far(far(Gold)));
    // The tail starts at the moving body but ends at a fixed place, so it stretches and bends as
    // he rises and sinks.
    f.strand({middle + Point{-10, 8}, {-17, -7}, {-23, -5}}, {1.4, 0.8}, far(Gold));
    f.flat({{-22, -9}, {-28, -5}, {-22, -2}}, Ember[2]);
    arm(f, middle + Point{13, 0}, up(pose.far_hand), far(Gold));
    // The hips move up by twice the squash, so the legs still begin inside the flattened ball.
    leg(f, middle + Point{5, 12 - 2 * pose.squash}, up(pose.far_foot), far(Gold), far(Ember));
    leg(f, middle + Point{-5, 12 - 2 * pose.squash}, up(pose.near_foot), Gold, Ember);
    f.group({.at = middle, .tilt = -pose.tilt}, [&] { ball(f, pose); });
    if (pose.wings > 0) wing(f, middle + Point{-9, -5}, pose.wings, far(Gold));
    arm(f, middle + Point{-14, 0}, up(pose.near_hand), Gold);
}

// The list is copied into the drawing, so the caller's may go. The body box reaches from the soles
// up by tall: 18 puts its top at y = 33, 12 at 39. The picture and origin stay the same for all
// poses, so changing sprites does not shift him.
Sprite devil::sprite(const char* name, std::vector<DevilPose> poses, double tall) {
    constexpr Point soles{32, 51};
    return {name,
            {.width = 64,
             .height = 52,
             .origin = soles - Point{0, 22},
             .frames = static_cast<int>(poses.size()),
             .body = {16, soles.y - tall, 48, soles.y}},
            [poses, soles](Figure& f, int frame) {
                f.group({.at = soles}, [&] { draw(f, poses[static_cast<std::size_t>(frame)]); });
            }};
}

DEVIL(spr_demon_idle, breathing(0), breathing(1), breathing(2), breathing(3), breathing(4), breathing(5));
DEVIL(spr_demon_run_mod, ambling(0), ambling(1), ambling(2), ambling(3), ambling(4), ambling(5));
DEVIL(spr_demon_idle_break,
      {.tilt = -8, .near_hand = {-23, 29}, .far_hand = {23, 30}, .grin = 0, .lid = 0, .pupil = 0.3, .droop = 35});

const Sprite spr_demon_hold = devil::sprite("spr_demon_hold", round_of(4, conjuring));
const Sprite spr_demon_wave = devil::sprite("spr_demon_wave", round_of(12, taunting));
const Sprite spr_demon_eat = devil::sprite("spr_demon_eat", round_of(6, munching));
const Sprite spr_demon_tired = devil::sprite("spr_demon_tired", round_of(6, panting));

// Vuntari jumps 30 pixels high, and the dive rises by 9.
const Sprite spr_demon_run = devil::sprite("spr_demon_run", round_of(6, bolting), 18);
const Sprite spr_demon_fly_battle = devil::sprite("spr_demon_fly_battle", round_of(4, diving), 12);

// As he drifts through dreams: small, in a conjuror's hat, with a thunderbolt of cardboard.
SPRITE(spr_demonwarlock_bolt, {.width = 26, .height = 28, .origin = {11, 17}, .frames = 4}, [](Figure& f, int frame) {
    // The legs swing against each other, and the same stride sways the tip of the hat.
    const double stride = 3 * wave(frame, 4);
    f.limb({12, 21}, {13 - stride, 25}, 1.3, far(Ember)).limb({10, 21}, {9 + stride, 25}, 1.3, Ember);
    f.group({.at = {11, 16.0 + frame % 2}}, [&] {
        f.limb({-5, -4}, {-8, -8}, {1.6, 0.6}, Bone)
            .limb({5, -4}, {7, -8}, {1.6, 0.6}, Bone)
            .ball({0, 0}, {7, 6.5}, Gold);
        f.flat({{-4, -5}, {-1 - stride / 2, -15}, {4, -5}}, Lilac[2])
            .dot({-5, -6}, Lilac[3], 10, 2)
            .dot({-1, -9}, Cream);
        f.dot({-1, -2}, Ink, 1, 2).dot({3, -2}, Ink, 1, 2).dot({-2, 2}, White, 7, 1).dot({-1, 3}, Blood[4], 5, 1);
        // The bolt turns white on odd frames. The hand comes after it, so it seems to hold it.
        f.flat({{14, -11}, {8, -2}, {10, -2}, {8, 6}, {14, -4}, {12, -4}}, frame % 2 ? White : Gold[1])
            .ball({8, 2}, 1.6, Gold);
    });
});
