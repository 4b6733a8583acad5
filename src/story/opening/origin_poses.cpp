// The scene changes his picture and keeps its frame. So a gesture that is played once follows a picture of one or two
// frames, or has one frame fewer than the gesture held before it: either way it begins at its beginning.
#include "story/opening/origin_poses.h"

#include "cast/poses.h"

namespace {

// They are on his nose for as long as his eye is at ease.
void glasses_and_grass(Figure& f, const Pose& pose) {
    // At -7 the glasses cover the eye, where her_eye and saucer_eye put theirs; a wide eye sends
    // them 4 higher, to -11. The grass is drawn outside the group, so it stays put.
    f.group({.at = {0, pose.eye == Pose::wide ? -11.0 : -7.0}}, [&] {
        f.limb({-4, 0.5}, {5, 0.5}, 0.6, Ink).block({1, 1.5}, {1.8, 1.6}, Ink).block({5, 1.5}, {1.6, 1.6}, Ink);
        f.dot({1, 1}, Sea[1]);
    });
    f.stroke({{4, -2}, {8, -2}, {10, -3}}, Leaf[1]).dot({10, -4}, Gold[1], 2, 1);
}
void her_eye(Figure& f, const Pose&) {
    f.dot({1, -7}, Gold[1], 4, 2).dot({1, -5}, White, 4, 2).dot({3, -5}, Blood[2], 2, 2);
}

// White on white needs a rim.
void saucer_eye(Figure& f, const Pose& pose) {
    // Other eyes get nothing from here. The order matters: the two dark dots go down first, and
    // the white one, 3 by 4, leaves a pixel of them showing on all four sides.
    if (pose.eye == Pose::wide)
        f.dot({0, -7}, Ink, 5, 4).dot({1, -8}, Ink, 3, 6).dot({1, -7}, White, 3, 4).dot({3, -6}, Ink);
}

constexpr Ramp pale{mix(Lilac[1], White, 0.45), Lilac[1], Lilac[2], Lilac[3]},
    blanched{White, Bone[1], Bone[2], Bone[3]};
constexpr Outfit holiday{.tool = Outfit::no_tool, .on_head = glasses_and_grass},
    frightened{.skin = pale, .head = pale, .tool = Outfit::no_tool, .droop = -6, .on_head = saucer_eye},
    filled{.skin = pale, .head = pale, .tool = Outfit::no_tool, .glow = Blood[2], .on_head = saucer_eye},
    hers{.skin = Blood, .head = Blood, .tool = Outfit::no_tool, .glow = Gold[1], .on_head = her_eye},
    white_as_chalk{.skin = blanched, .head = blanched, .tool = Outfit::no_tool, .droop = -8, .on_head = saucer_eye},
    armed{.skin = pale, .head = pale, .on_head = saucer_eye}, led{.on_head = her_eye};

// On his back, from flat (0) to sitting (1), one foot in the air.
Pose lounging(double up, Pose::Eye eye, Point hand, double toe = 60) {
    // Hips and feet stay where they are while `up` raises the back, and the nod shrinks along with
    // the lean: at 0.4 the lean is -34.4 and the nod 25.6. The hand is not worked out from `up`,
    // so callers must move it along. std::lerp does not clamp.
    return {.hips = {0, -4},
            .lean = std::lerp(-52, -8, up),
            .nod = std::lerp(40, 4, up),
            .near_foot = {7, 5},
            .far_foot = {8, 0},
            .near_toe = toe,
            .far_toe = 50,
            .near_hand = hand,
            .far_hand = {2, 9},
            .ears = 10 - 10 * up,
            .perk = eye == Pose::wide ? 2.0 : 0,
            .scarf = {-10, 5},
            .eye = eye};
}

// Rooted to the spot; `by` is the pixel that he shakes by.
Pose trembling(double by, Point near_hand, Point far_hand, double nod = 0) {
    // `by` moves hips, ears and scarf but not the feet, so he shakes on the spot: -1 puts the hips
    // at -1, the ears at -6 and the scarf at 16.
    return {.hips = {by, -1},
            .lean = -8,
            .nod = nod,
            .near_foot = {-3, 0},
            .far_foot = {2, 0},
            .near_hand = near_hand,
            .far_hand = far_hand,
            .ears = 6 * by,
            .perk = 3,
            .scarf = {-10, 14 - 2 * by},
            .eye = Pose::wide};
}

// Off the ground, and hung up by the chest.
Pose lifted(double by, double arch, double nod = 0) {
    // Hips and feet rise together, the far foot 1 higher, and the toes drop as he climbs: at 6 the
    // feet are at 6 and 7, the toes at -48 and -36. `arch` is the lean with its sign turned, so a
    // larger one bends him further back.
    return {.hips = {0, by},
            .lean = -arch,
            .nod = nod,
            .near_foot = {-4, by},
            .far_foot = {1, by + 1},
            .near_toe = -8 * by,
            .far_toe = -6 * by,
            .near_hand = {-9, 7},
            .far_hand = {7, 13},
            .ears = nod,
            .perk = 2,
            .scarf = {-12, 15},
            .eye = Pose::wide};
}

// Folds him from standing (0) to collapsed (1): the hips sink by 4, the lean goes to 34 and the
// feet slide back, the far one by 5 against 4. A value past 1 overshoots; 1.1 leans him 37.4.
Pose slumped(double down, Pose::Eye eye) {
    return {.hips = {-down, -4 * down},
            .lean = 34 * down,
            .nod = 14 * down,
            .near_foot = {-2.5 - 4 * down, 0},
            .far_foot = {2.5 - 5 * down, 0},
            .near_hand = {4 * down, 5},
            .far_hand = {7, 6},
            .ears = -30 * down,
            .scarf = {-6, 9},
            .eye = eye};
}

}

// ---- At rest

POSES(sprvunt_rest_origin, holiday, lounging(0, Pose::shut, {-6, 4}), lounging(0.06, Pose::shut, {-6, 4}, 25));
POSES(sprvunt_rest_origin2, holiday,
      {.hips = {0, -4},
       .lean = -46,
       .nod = 36,
       .near_foot = {7, 9},
       .far_foot = {8, 2},
       .near_toe = 70,
       .far_toe = 60,
       .near_hand = {-9, 5},
       .far_hand = {3, 15},
       .perk = 4,
       .scarf = {-11, 8}});
// The back is up by the fourth pose, and from there the hand climbs on, from 17 to 22. The wide
// eye comes with the last pose, so glasses_and_grass raises the glasses just when the hand is
// highest.
POSES(sprvunt_rest_origin3, holiday, lounging(0.1, Pose::open, {-6, 10}), lounging(0.4, Pose::open, {-4, 10}),
      lounging(0.7, Pose::open, {-1, 13}), lounging(1, Pose::open, {-3, 17}), lounging(1, Pose::open, {-5, 19}),
      lounging(1, Pose::wide, {-5, 22}));
// Five poses against six: frame 5, held at the end of sprvunt_rest_origin3, lies past the end
// here, so this begins at 0. A sixth pose would break that. The last pose equals the first of
// sprvunt_rest_origin, which can follow without a jump.
POSES(sprvunt_rest_origin3_rev, holiday, lounging(1, Pose::open, {-5, 19}), lounging(1, Pose::open, {-3, 17}),
      lounging(0.7, Pose::open, {-1, 13}), lounging(0.3, Pose::open, {-5, 10}), lounging(0, Pose::shut, {-6, 4}));
POSES(sprvunt_rest_origin4, holiday,
      {.hips = {0, -4},
       .nod = -20,
       .near_foot = {6, 0},
       .far_foot = {8, 0},
       .near_toe = 60,
       .far_toe = 60,
       .near_hand = {-5, 5},
       .far_hand = {5, 8},
       .perk = 3,
       .scarf = {-9, 13}});
POSES(sprvunt_rest_origin5, holiday,
      {.hips = {-1, -1},
       .lean = -14,
       .near_foot = {2, 0},
       .far_foot = {5, 2},
       .near_toe = -30,
       .near_hand = {-8, 9},
       .far_hand = {7, 12},
       .ears = -10,
       .scarf = {-8, 15}});
POSES(sprPlayerIdle_origin, holiday, {.lean = -4, .nod = -18, .far_hand = {5, 6}, .scarf = {-10, 13}});
VUNTARI(sprPlayerRun_origin, vuntari::run, holiday, vuntari::wide);

// ---- In fright

// He jumps out from under his glasses.
SPRITE(sprvunt_shocked_origin, vuntari::shape(6, vuntari::wide), [](Figure& f, int frame) {
    // One height for each of the 6 frames in the shape; change both together. The first is a
    // crouch: the hips go to -2 while `feet` is held at 0. In the air they share the height, 5 at
    // frame 2.
    constexpr double heights[] = {-2, 3, 5, 4, 1, 0};
    const double up = heights[frame], feet = std::max(up, 0.0);
    const Pose pose{.hips = {0, up},
                    .lean = -10,
                    .nod = -12,
                    .near_foot = {-4, feet},
                    .far_foot = {4, feet},
                    .near_hand = {-10, 13},
                    .far_hand = {8, 16},
                    .perk = 3,
                    .scarf = {-9, 12 - up},
                    .eye = Pose::wide};
    // Frames 0 to 2 still wear the glasses, raised by the wide eye; from frame 3 on the outfit has
    // none.
    f.group({.at = vuntari::shape(1, vuntari::wide).origin},
            [&] { vuntari::draw(f, pose, frame < 3 ? holiday : frightened, frame); });
});
SPRITE(sprvunt_sunglasses, {.width = 24, .height = 9, .origin = {10, 6}, .frames = 3, .body = {0, 2, 20, 8}},
       [](Figure& f, int frame) {
           f.stroke({{11, 4}, {14, 1}, {16, 1}}, Ink).dot({15, 4}, Ink, 3, 1);
           for (double lens : {11.0, 17.0})
               f.dot({lens, 4}, Ink, 5, 3)
                   .dot({lens + 1, 7}, Ink, 3, 1)
                   .dot({lens + 1, 5}, Sea[3], 3, 2)
                   .dot({lens + 1, 5}, Sea[1]);
           f.stroke({{18.0 + frame, 4}, {20.0 - frame, 7}}, White).outline({});  // the crack
       });

static Pose backing(double stride) {
    Pose pose = trembling(0, {-2, 10}, {6, 11}, -14);
    // Replaces the standing feet of trembling(): stride 1 puts them at -4 and 3, stride -1 at 2
    // and -1, so the legs cross. In between the near foot is raised by 1, which makes a walk of
    // the strides 1, 0, -1, 0 in sprvunt_runblank.
    pose.near_foot = {-1 - 3 * stride, std::abs(stride) < 1 ? 1.0 : 0};
    pose.far_foot = {1 + 2 * stride, 0};
    return pose;
}
POSES(sprvunt_runblank, frightened, backing(1), backing(0), backing(-1), backing(0));
POSES(sprvunt_shocked_idle, frightened, trembling(0, {-4, 7}, {5, 7}, -20));
POSES(sprvunt_shocked_idle2, frightened, trembling(0, {1, 10}, {4, 11}), trembling(-1, {1, 10}, {4, 11}));
// The far hand goes 19, 18, 16, 15 and back over 16 and 18. A second 19 at the end would make the
// loop halt there.
POSES(sprvunt_shocked_idle3, frightened, trembling(0, {-4, 7}, {8, 19}), trembling(0, {-4, 7}, {9, 18}),
      trembling(0, {-4, 7}, {11, 16}), trembling(0, {-4, 7}, {11, 15}), trembling(0, {-4, 7}, {11, 16}),
      trembling(0, {-4, 7}, {9, 18}));
POSES(sprvunt_shocked_idle4, frightened,
      {.hips = {-1, -3},
       .lean = -20,
       .nod = 25,
       .near_hand = {3, 18},
       .far_hand = {6, 19},
       .ears = 50,
       .scarf = {-13, 15},
       .eye = Pose::shut});

// ---- Taken

POSES(sprvunt_shocked_idleno, filled, trembling(-2, {-11, 12}, {7, 18}, -20), trembling(0, {-10, 9}, {8, 14}, -8));
POSES(sprvunt_shocked_idle5, filled, lifted(0, 8), lifted(1, 12), lifted(2, 16), lifted(4, 22), lifted(5, 28),
      lifted(6, 32, -10));
POSES(sprvunt_shocked_idleno2, filled, lifted(6, 14, -18), lifted(6, 10, 16));
POSES(sprvunt_shocked_idleno3, hers, lifted(6, 0), lifted(5, 2));

// ---- Afterwards

POSES(sprvunt_shocked_white, white_as_chalk, lifted(5, 4), lifted(4, 4), lifted(2, 2), slumped(0.5, Pose::shut),
      slumped(0.2, Pose::wide), {.near_hand = {-5, 6}, .far_hand = {5, 6}, .perk = 5, .eye = Pose::wide});
POSES(sprvunt_shocked_white3, white_as_chalk, slumped(0.1, Pose::wide), slumped(0.3, Pose::half),
      slumped(0.7, Pose::half), slumped(1.1, Pose::shut), slumped(1, Pose::shut));
// His arm gets up first, and has brought something.
POSES(sprvunt_shocked_white4, armed,
      {.hips = {-1, -4},
       .lean = 30,
       .near_foot = {-6, 0},
       .far_hand = {10, 9},
       .ears = -30,
       .axe = 10,
       .eye = Pose::shut},
      {.hips = {0, -2}, .lean = 20, .nod = 15, .far_hand = {10, 16}, .ears = -25, .axe = 50, .eye = Pose::shut},
      {.hips = {0, 1}, .lean = 4, .far_hand = {9, 21}, .ears = -15, .axe = 85, .eye = Pose::half},
      {.lean = -8, .nod = -16, .far_hand = {9, 18}, .perk = 2, .axe = 80, .eye = Pose::wide});
POSES(sprvunt_shocked_white5, led,
      {.hips = {1, -1}, .lean = 12, .near_foot = {-4, 0}, .far_hand = {10, 12}, .ears = 14, .axe = 50});
