// Vuntari and the police as they run, cling, jump and collapse.
#include "cast/officer_pictures.h"
#include "cast/poses.h"
#include "worlds/picnic/chase/pictures.h"

// ---- Vuntari

// The same moves with one thing changed in each.
template <std::size_t count>
static Sprite changed(const char* name, const Pose (&poses)[count], void (*change)(Pose&)) {
    // The count of frames comes from the table's own length. The table is held by reference, so it
    // has to outlive the sprite, while `change` is a plain function pointer and is copied.
    return {name, vuntari::shape(count, vuntari::wide), [&poses, change](Figure& f, int frame) {
                // A copy for this frame alone, so the table shared with the unchanged moves stays
                // as it was.
                Pose pose = poses[frame];
                change(pose);
                f.group({.at = vuntari::shape(1, vuntari::wide).origin}, [&] {
                    vuntari::draw(f, pose, vuntari::plain, frame);
                    vuntari::finish(f, pose, vuntari::plain, frame);
                });
            }};
}
// The name serves both as the variable and, as text, as the sprite's name. A const at namespace
// scope stays private to its file unless an extern declaration is seen first, so a new picture
// that others use needs one in a header.
#define CHANGED(name, poses, change) const Sprite name = changed(#name, vuntari::poses, change)

// Feet and hands are left to the table, so the steps keep their rhythm.
static void staring_up(Pose& pose) {
    pose.lean = -6;
    pose.nod = -24;
    pose.eye = Pose::wide;
    pose.ears = 0;
    pose.perk = 2;
}

// The same hand and the same angle go into all the poses of a table, so this arm no longer swings
// with the run.
static void axe_held_high(Pose& pose) {
    pose.far_hand = {8, 17};
    pose.axe = 84;
}

VUNTARI(sprVuntariIdle, vuntari::idle, vuntari::plain);
VUNTARI(sprVuntariSlide, vuntari::slide, vuntari::plain);
CHANGED(sprPlayerRun_6, dash, staring_up);
CHANGED(sprPlayer3DLeft, idle, staring_up);
CHANGED(sprPlayerSlide_5, slide, staring_up);
CHANGED(sprPlayerJump_5, dash_jump, staring_up);
CHANGED(sprVuntariRun_axe, dash, axe_held_high);
CHANGED(sprVuntariIdle_axe, idle, axe_held_high);
CHANGED(sprVuntariSlide_axe, slide, axe_held_high);
CHANGED(sprVuntariJump_axe, dash_jump, axe_held_high);

// clang-format off
// Flying off backwards.
POSES(sprite678, vuntari::plain,
      {.lean = -50, .near_foot = {6, 5}, .far_foot = {9, 9}, .near_toe = 60, .far_toe = 70, .near_hand = {2, 16},
       .far_hand = {5, 18}, .ears = -30, .scarf = {4, 22}, .axe = 20, .eye = Pose::dead});
// Two kicks in turn: the near foot is 3 up in the first frame and the far one in the second, and
// the hands swap 18 and 15 against them.
POSES(sprPlayerDead2, vuntari::plain,
      {.nod = -20, .near_foot = {-6, 3}, .far_foot = {6, 0}, .near_hand = {-9, 18}, .far_hand = {9, 15}, .perk = 2,
       .scarf = {-7, 21}, .eye = Pose::dead},
      {.nod = -14, .near_foot = {-6, 0}, .far_foot = {6, 3}, .near_hand = {-9, 15}, .far_hand = {9, 18}, .perk = 1,
       .scarf = {-5, 22}, .eye = Pose::dead});
// clang-format on

// Held up by the scarf, and still running.
SPRITE(sprChest_caught, {.width = 44, .height = 48, .origin = {24, 44}, .frames = 6}, [](Figure& f, int frame) {
    // Indexed by this sprite's own frame, so `dash` must hold at least the six poses that
    // `.frames` promises.
    Pose pose = vuntari::dash[frame];
    pose.eye = Pose::wide;
    pose.scarf = {-9, 21};
    // The soles hang about 8 pixels clear of the ground, since the group stands at 36 and the
    // origin at 44.
    f.group({.at = {28, 36 + wave(frame, 6)}}, [&] {
        vuntari::draw(f, pose, vuntari::plain, frame);
        // The captor's arm, inside the group so that it bobs along. Its hand at {-9, -22} meets
        // the scarf at {-9, 21}: heights in a pose count upwards, those of a drawing downwards.
        f.limb({{-20, -8}, {-17, -19}, {-11, -22}}, {2.4, 1.9}, far(Earth)).ball({-9, -22}, 2.4, Bone);
    });
});

// ---- The police

namespace {

using Poses = std::vector<OfficerPose>;
constexpr OfficerLook constable{}, sheriff{.rank = OfficerLook::tom};

// `poses` is a function, called once here for the count and again for each frame that is drawn, so
// no table has to be kept alive. Look and shape are captured by value for the same reason.
Sprite police(const char* name, const OfficerLook& look, Poses (*poses)(), bool baton = false) {
    const int frames = static_cast<int>(poses().size());
    const Sprite::Shape shape{
        .width = 34, .height = 40, .origin = {15, 39}, .frames = frames, .body = {10, 15, 20, 39}};
    return {name, shape, [=](Figure& f, int frame) {
                const OfficerPose pose = poses()[static_cast<std::size_t>(frame)];
                f.group({.at = shape.origin}, [&] {
                    // Turned from the pose's upward heights to the drawing's downward ones: {8,
                    // 20} becomes {8, -20}.
                    const Point hand{pose.far_hand.x, -pose.far_hand.y};
                    // The baton is no part of the pose, so the officer's lift and tilt are
                    // repeated here with their signs turned. Without them it would slip out of his
                    // hand as he leans.
                    f.group({.at = {0, -pose.lift}, .tilt = -pose.tilt}, [&] {
                        // Ten pixels long, its tip swaying sideways. It is drawn before the
                        // officer, so he covers the grip.
                        if (baton) f.limb(hand, hand + Point{2 * wave(frame, 3), -10}, {1, 1.4}, Wood);
                    });
                    officer::draw(f, pose, look);
                });
            }};
}

// clang-format off
Poses standing() { return {{}, {}, {.lift = -1}, {.lift = -1, .eye = OfficerPose::shut}}; }

// The last three poses are the first three with the feet exchanged: near {-7, 1} and far {7, 0} in
// frame 0 become near {7, 0} and far {-7, 1} in frame 3. Lift and tilt repeat as well, so change
// both halves together.
Poses sprinting() {
    return {{.tilt = 12, .near_foot = {-7, 1}, .far_foot = {7, 0}, .near_hand = {5, 12}, .far_hand = {-3, 11}},
            {.lift = -1, .tilt = 13, .near_foot = {-6, 4}, .far_foot = {2, 0}, .near_hand = {2, 10}, .far_hand = {3, 10}},
            {.lift = 1, .tilt = 11, .near_foot = {4, 4}, .far_foot = {-5, 2}, .near_hand = {-4, 10}, .far_hand = {7, 11}},
            {.tilt = 12, .near_foot = {7, 0}, .far_foot = {-7, 1}, .near_hand = {-8, 12}, .far_hand = {8, 13},
             .mouth_open = true},
            {.lift = -1, .tilt = 13, .near_foot = {2, 0}, .far_foot = {-6, 4}, .near_hand = {-6, 10}, .far_hand = {6, 11},
             .mouth_open = true},
            {.lift = 1, .tilt = 11, .near_foot = {-5, 2}, .far_foot = {4, 4}, .near_hand = {1, 10}, .far_hand = {2, 10}}};
}

// This fits Runner::pose, which turns a clinging runner's face away from the wall.
Poses sliding() {  // the wall is at his back
    return {{.tilt = -4, .nod = 10, .near_foot = {-4, 4}, .far_foot = {2, 0}, .near_hand = {-5, 21}, .far_hand = {8, 15},
             .eye = OfficerPose::wide},
            {.tilt = -4, .nod = 10, .near_foot = {-4, 5}, .far_foot = {3, 0}, .near_hand = {-5, 22}, .far_hand = {8, 13},
             .eye = OfficerPose::wide}};
}

// Rising first, then falling: the order Runner::pose counts on when it sets the jump's frame to
// `vy > 0`.
Poses jumping() {
    return {{.lift = 1, .tilt = 8, .nod = -10, .near_foot = {-6, 1}, .far_foot = {6, 5}, .near_hand = {-8, 10},
             .far_hand = {9, 17}},
            {.lift = 1, .tilt = 2, .nod = 6, .near_foot = {-4, 4}, .far_foot = {6, 1}, .near_hand = {-6, 24},
             .far_hand = {9, 15}, .eye = OfficerPose::wide, .mouth_open = true}};
}

Poses cheering() {
    return {{.lift = 1, .tilt = -4, .nod = -10, .near_hand = {-9, 22}, .far_hand = {10, 22}, .eye = OfficerPose::shut,
             .mouth_open = true},
            {.tilt = -4, .nod = -6, .near_hand = {-9, 19}, .far_hand = {10, 19}, .eye = OfficerPose::shut,
             .mouth_open = true}};
}
// clang-format on

Poses charging() {
    // Built on the sprint, so feet and lifts stay in step with it and a change there carries over.
    Poses poses = sprinting();
    for (OfficerPose& pose : poses) {
        pose.tilt = 16;
        // Held still through the whole stride; police() takes the baton's grip from this hand.
        pose.far_hand = {8, 20};
        pose.eye = OfficerPose::wide;
        pose.mouth_open = true;
    }
    return poses;
}

// A breath goes 0, 1, 2, 1 and so closes its loop without a jerk. From 0 to 2 the lift goes from
// -3.5 to -2.5, the tilt from 16 to 12 and the nod from 22 to 6, so he straightens as he breathes
// in.
Poses panting() {  // hands on his knees
    Poses poses;
    for (double heave : {0.0, 1.0, 2.0, 1.0})
        poses.push_back({.lift = -3.5 + heave / 2,
                         .tilt = 16 - 2 * heave,
                         .nod = 22 - 8 * heave,
                         .near_foot = {-3, 0},
                         .far_foot = {6, 0},
                         .near_hand = {-2, 8},
                         .far_hand = {5, 9},
                         .eye = OfficerPose::shut,
                         .mouth_open = heave > 0});
    return poses;
}

// Here the tilt grows with `closer`, from 14 to 16, while the far hand sinks from 4 to 3.
Poses studying() {  // nose to the ground
    Poses poses;
    for (double closer : {0.0, 1.0, 2.0, 1.0})
        poses.push_back({.lift = -4,
                         .tilt = 14 + closer,
                         .nod = 28,
                         .near_foot = {-4, 0},
                         .far_foot = {5, 0},
                         .near_hand = {-3, 9},
                         .far_hand = {10, 4 - closer / 2},
                         .eye = OfficerPose::wide});
    return poses;
}

}

// Variadic, so that the baton can be left out.
#define POLICE(name, ...) const Sprite name = police(#name, __VA_ARGS__)
POLICE(sprOfficer_idle, constable, standing);
POLICE(sprOfficer_run, constable, sprinting);
POLICE(sprOfficer_run_charge, constable, charging, true);
POLICE(sprOfficer_slide, constable, sliding);
POLICE(sprOfficer_jump, constable, jumping);
POLICE(sprOfficer_victory, constable, cheering);
POLICE(sprOfficer_tired, constable, panting);
POLICE(sprSheriff_idle, sheriff, standing);
POLICE(sprSheriff_run, sheriff, sprinting);
POLICE(sprSheriff_run_charge, sheriff, charging, true);
POLICE(sprSheriff_slide, sheriff, sliding);
POLICE(sprSheriff_jump, sheriff, jumping);
POLICE(sprSheriff_tired, sheriff, panting);
// Clue::begin_step puts this on the detective while he studies what he found.
POLICE(sprSheriff_clue, sheriff, studying);

// ---- An arrest, as far as it can be seen

constexpr Sprite::Shape scuffle{.width = 64, .height = 64, .origin = {36, 52}, .frames = 6};
// In pixels of the picture: 6 left of the shared origin and 13 above it.
constexpr Point scuffle_middle{30, 39};

SPRITE(sprScuffle_limbs, scuffle, [](Figure& f, int frame) {
    for (int i = 0; i < 3; i++) {
        // The product is taken before the remainder, so the frames add 0, 7, 14, 21, 28 and 5
        // degrees: a jitter that looks random but is the same on each run. Limb 1 in frame 1
        // points to 95 + 38 + 7 = 140 and is 25 long.
        const double way = 95 + i * 38 + frame * 97 % 30;
        const Point end = scuffle_middle + polar(21 + (frame + i) % 3 * 2, way);
        // Hand and boot change places from frame to frame. Six frames being even, that also holds
        // where the loop starts again.
        const bool boot = (frame + i) % 2;
        f.limb(scuffle_middle, end, 2, boot ? Ramp{Steel[4]} : far(Earth));
        f.ball(end, boot ? Radius{3, 2.2} : Radius{2.3}, boot ? far(far(Earth)) : Bone);
    }
});

SPRITE(sprScuffle_dust, scuffle, [](Figure& f, int frame) {
    for (int i = 0; i < 7; i++) {
        // Six frames turn the ring by 360 / 7 degrees, one gap between balls, so at the loop's end
        // each ball has come to where its neighbour began.
        const Point out = polar(12, i * 360.0 / 7 + frame * 360.0 / 42);
        f.ball(scuffle_middle + Point{out.x, out.y * 0.7}, 7 + wave(frame + 2 * i, 6), Bone);
    }
    // Fills the hole that balls of radius 7 leave at a distance of 12.
    f.ball(scuffle_middle, {9, 7}, Bone).outline(Colour{});
});

SPRITE(sprScuffle_hat, scuffle, [](Figure& f, int frame) {
    f.group({.at = {24, 17 + 2 * wave(frame, 6)}, .tilt = 20 * wave(frame, 6, 1)}, [&] {
        f.block({-0.5, -2.5}, {4.5, 3}, Wood, 3).limb({-7.5, 0.5}, {7, 0}, 1.1, Wood).dot({-5, -2}, Earth[4], 9, 1);
    });
    for (int i = 0; i < 3; i++) {
        // Three stars, 120 degrees apart, turn 20 a frame. After six frames each stands in the
        // next one's place, and as they look alike the loop does not show. A quarter of the height
        // makes the circle a flat ring around the hat.
        const Point out = polar(15, i * 120 + frame * 20), star{24 + out.x, 22 + out.y / 4};
        // Two bars of 3 by 1 and 1 by 3, crossing in the star's middle.
        f.dot(star - Point{1, 0}, Gold[1], 3, 1).dot(star - Point{0, 1}, Gold[1], 1, 3);
    }
});
