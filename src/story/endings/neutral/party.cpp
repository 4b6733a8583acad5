/*
 * Turns small pose functions into the sprites of the police officers and Vuntari, and lists the
 * cues of the closing. A pose function maps a frame number to an OfficerPose; posed() joins it to
 * a look and a direction, and POSED names the sprite after its variable. Some poses start from
 * another pose or from a shared running cycle, so a change there shows in several sprites. Apart
 * from these, sway() nudges an instance's position by the clock.
 */
#include "story/endings/neutral/party.h"

#include "cast/officer_pictures.h"
#include "cast/portraits.h"
#include "cast/poses.h"
#include "music/sounds.h"
#include "runtime/clock.h"

class objlilly_burn;
class objoff1_flee;
class objoff2_flee;
class objoff2_island;
class objsheriff_flee;
class objvunt_flee;

OBJECT(Excursionist, Instance);

const Closing spr_islandflee_1{{
    cue<objoff2_island>(5, 1),  // on the hill he is the first to run
    cue<objlilly_burn>(0, 1),   // at the boat she takes her leave
    cue<objsheriff_flee>(2, 50),
    cue<objoff2_flee>(1, 1),
    cue<objoff1_flee>(1, 1),
    cue<objvunt_flee>(1, 1),
}};

// Adds a small step to the position instead of setting it, so the drift starts from wherever the
// instance is and mixes with other movement. It relies on steady calls: at 60 a second the
// vertical speed peaks at 4 pixels a second and, as the phase turns 2 radians a second, the swing
// is about 4 pixels from top to bottom.
void sway(Instance& afloat) {
    constexpr double sway_vertical_amplitude = 4, sway_horizontal_amplitude = 1;
    constexpr double sway_frequency = 0.002, sway_offset = 0;
    const double phase = milliseconds() * sway_frequency + sway_offset;
    afloat.y += std::sin(phase) * sway_vertical_amplitude / 60;
    // The factor 1.3 and the shift of 90, in radians, keep the sideways motion out of step with
    // the vertical one, so the path is not a straight slant.
    afloat.x += std::sin(phase * 1.3 + 90) * sway_horizontal_amplitude / 60;
}

Line tom_says(std::string_view text) { return {text, &wo_3, &so_officerchat}; }
Line zid_says(std::string_view text) { return {text, &pink1, &so_revedarachat}; }

// ---- The police

namespace {

constexpr OfficerLook tom{.rank = OfficerLook::tom}, pale{.dough = {White, Sea[1], Steel[2], Steel[3]}};
enum Looks { to_the_right, to_the_left };

// The drawing closure copies its arguments because it outlives this call. The figure stands at x
// 20, the middle of the 40-wide picture, so mirroring turns it round without shifting it. The
// frame count must suit the pose function: those that index a running cycle are given 6.
Sprite posed(const char* name, int frames, Looks looks, OfficerLook look, OfficerPose (*pose)(int frame)) {
    return {
        name, {.width = 40, .height = 42, .origin = {20, 33}, .frames = frames}, [=](Figure& f, int frame) {
            f.group({.at = {20, 41}, .mirrored = looks == to_the_left}, [&] { officer::draw(f, pose(frame), look); });
        }};
}
// These constants get external linkage because party.h, included above, declares them extern.
#define POSED(name, ...) const Sprite name = posed(#name, __VA_ARGS__)

OfficerPose waiting(int frame) {
    // Of the 16 frames, 4 to 7 and 12 to 15 have a lift of -1, and the eye is shut on frame 13
    // alone: two breaths to one blink.
    return {.lift = frame % 8 < 4 ? 0.0 : -1.0, .eye = frame == 13 ? OfficerPose::shut : OfficerPose::open};
}
OfficerPose dumbstruck(int) { return {.lift = 1, .tilt = -6, .eye = OfficerPose::wide, .mouth_open = true}; }
OfficerPose staring_up(int frame) {
    return {.tilt = -11,
            .nod = -24.0 - 2 * frame,
            .near_foot = {-5, 0},
            .far_foot = {4, 0},
            .near_hand = {-7, 23},
            .far_hand = {8, 12},
            .eye = OfficerPose::wide,
            .mouth_open = true};
}
OfficerPose pleading(int frame) {
    // Integer division: frames 0 to 2 give 0 and 3 to 5 give 1, so the hands jump from 12 and 17
    // to 13 and 16.
    const double shaken = frame / 3;
    return {.tilt = 6,
            .near_foot = {-5, 0},
            .far_foot = {5, 0},
            .near_hand = {7, 12 + shaken},
            .far_hand = {11, 17 - shaken},
            .eye = OfficerPose::wide,
            .mouth_open = true};
}
OfficerPose bereft(int) {
    return {.lift = -1, .tilt = 7, .nod = 12, .near_hand = {-1, 7}, .far_hand = {5, 7}, .mouth_open = true};
}
OfficerPose trudging(int frame) {
    // A copy, so the cycle shared with the other runners stays as it is.
    OfficerPose pose = officer::run[frame];
    pose.near_foot = {pose.near_foot.x * 0.6, pose.near_foot.y * 0.3};
    pose.far_foot = {pose.far_foot.x * 0.6, pose.far_foot.y * 0.3};
    // Cuts off any upward bounce but keeps the dips, so the feet never leave the ground in a leap.
    pose.lift = std::min(pose.lift, 0.0);
    pose.near_hand = {-2, 8};
    pose.far_hand = {11, 16};
    return pose;
}
OfficerPose holding_his_hat(int frame) {
    OfficerPose pose = officer::run_with_hat[frame];
    pose.eye = OfficerPose::wide;
    return pose;
}
OfficerPose bolting(int frame) {
    OfficerPose pose = officer::run[frame];
    pose.eye = OfficerPose::wide;
    pose.mouth_open = true;
    return pose;
}
OfficerPose flailing(int frame) {
    // Keeps the wide eye and open mouth of bolting() and replaces the hands, whose heights mirror
    // each other about 22: with one at 24 the other is at 20.
    OfficerPose pose = bolting(frame);
    pose.near_hand = {-8, 22 + 2 * wave(frame, 6)};
    pose.far_hand = {9, 22 - 2 * wave(frame, 6)};
    return pose;
}
OfficerPose shrinking_back(int) {
    return {.tilt = -14,
            .near_foot = {-5, 0},
            .far_foot = {5, 3},
            .near_hand = {3, 16},
            .far_hand = {9, 18},
            .eye = OfficerPose::wide,
            .mouth_open = true};
}
OfficerPose sagging(int frame) {
    // Whole-number division again: over the sprite's 4 frames the lift runs -2, -2, -3, -3.
    return {.lift = -2.0 - frame / 2,
            .tilt = 12,
            .nod = 16,
            .near_hand = {0, 6},
            .far_hand = {5, 6},
            .eye = OfficerPose::shut};
}
OfficerPose saluting(int) {  // she was a police boat, after all
    return {.lift = 1, .near_foot = {-1.5, 0}, .far_foot = {1.5, 0}, .far_hand = {8, 22}, .eye = OfficerPose::shut};
}

}

POSED(sprSheriffIdleBlink, 16, to_the_right, tom, waiting);
POSED(sprFlashBackOff_3mouthopen_island, 1, to_the_right, tom, dumbstruck);
POSED(sprFlashBackOff_3mouthopen_island_2, 2, to_the_right, tom, staring_up);
POSED(sprFlashBackOff_3mouthopen_island_3, 6, to_the_left, tom, pleading);
POSED(sprFlashBackOff_3mouthopen_island_5, 1, to_the_left, tom, bereft);
POSED(sprFlashBackOff_running_island, 6, to_the_left, tom, holding_his_hat);
POSED(sprFlashBackOff_running_island_1, 6, to_the_left, tom, trudging);
POSED(sprOfficer_ending_runl, 6, to_the_left, pale, bolting);
POSED(sprWalk_142303, 6, to_the_left, pale, flailing);
POSED(sprWalk3_edit, 1, to_the_left, pale, shrinking_back);
POSED(sprite1516, 4, to_the_left, {}, sagging);
POSED(sprOfficerIdlesurprised2, 1, to_the_right, {}, saluting);

// ---- Vuntari

static Pose startled(double shiver) {
    return {.lean = -10,
            .nod = -14,
            .near_foot = {-4, 0},
            .far_foot = {3.5, 0},
            .near_hand = {-7, 10 + shiver},
            .perk = 3,
            .scarf = {-9, 10 + 2 * shiver},
            .axe = 76 + 4 * shiver,
            .eye = Pose::wide};
}
// The shiver takes the near hand from 10 to 11, the scarf from 10 to 12 and the axe from 76 to 80,
// then halfway back before the loop begins again.
POSES(sprite1629, vuntari::plain, startled(0), startled(0), startled(1), startled(1), startled(0.5));
VUNTARI(sprVuntariPas_sitwalk, vuntari::run, vuntari::low);
