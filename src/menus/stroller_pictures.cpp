// Tofu of every flavour, on its day off.
#include "menus/stroller_pictures.h"

#include "cast/observer_pictures.h"
#include "worlds/picnic/green_walker.h"

using green_walker::spinach, green_walker::stroll;

// ---- Strollers

static Sprite green(const char* name, std::vector<Pose> poses) {
    // The painter keeps its own copy of the poses, because it may be called after this function
    // has returned. Their number sets the number of frames, so an index always finds its pose.
    return {name, green_walker::shape(static_cast<int>(poses.size())), [poses](Figure& f, int frame) {
                f.group({.at = {11, 29}}, [&] { vuntari::draw(f, poses[static_cast<std::size_t>(frame)], spinach); });
            }};
}
// Turns the name into text as well, so the sprite and the constant cannot be named differently.
#define GREEN(name, ...) const Sprite name = green(#name, {__VA_ARGS__})

namespace {

constexpr Pose at_ease{.far_hand = {5, 6}}, breathed_out{.hips = {0, -1}, .far_hand = {5, 6}, .ears = 4};
// The parameter is how far out the raised hand is, which lets one pose serve a whole wave.
constexpr Pose waving(double x) { return {.nod = -6, .far_hand = {x, 16}, .eye = Pose::smile}; }
constexpr Pose poked(double ears) {
    return {.lean = -12, .near_hand = {-7, 11}, .far_hand = {8, 12}, .ears = ears, .perk = 1, .eye = Pose::wide};
}

// The eyes change after two frames and the points after each one, so the four frames are all
// different.
const ObserverPose smarting[] = {{.tilt = -12, .points = 70, .eye = ObserverPose::shut},
                                 {.tilt = -8, .points = 50, .eye = ObserverPose::shut},
                                 {.tilt = -8, .points = 70, .eye = ObserverPose::crossed},
                                 {.tilt = -12, .points = 50, .eye = ObserverPose::crossed}};

}

// Out from 8 to 11 and back by 10, so the loop closes without a jump.
GREEN(sprvunt_idleintro, waving(8), waving(10), waving(11), waving(10));
// A pose has no duration of its own; repeating it four times holds each half of the breath.
GREEN(sprvunt_stand, at_ease, at_ease, at_ease, at_ease, breathed_out, breathed_out, breathed_out, breathed_out);
GREEN(sprvunt_idletouch, poked(20), poked(8));
OBSERVER(sprvunt_idletouch_observer, smarting, observer::picnic);

// ---- The parade

namespace {

// Skin and head share one ramp and the rest is left off, so a stroller's flavour is its only
// colour.
constexpr Outfit flavour(const Ramp& skin) {
    return {.skin = skin, .head = skin, .neck = Outfit::no_scarf, .tool = Outfit::no_tool, .has_bib = false};
}
constexpr Outfit silken = flavour(Bone), fried = flavour(Gold), cherry = flavour(Pink), chilled = flavour(Sea),
                 smoked = flavour(Wood), chili = flavour(Ember);

enum Heading { rightward, leftward };

// Behind the first there is room for whoever follows.
template <class Draw>
Sprite parader(const char* name, Heading heading, Draw draw) {
    // The soles are also the origin. Facing right there are 54 of the 70 pixels behind them;
    // facing left they stand at 16, which is the same place mirrored.
    const Point soles{heading == rightward ? 54.0 : 16.0, 47};
    return {name, {.width = 70, .height = 48, .origin = soles, .frames = 6}, [=](Figure& f, int frame) {
                // The painters below all work as if he walked to the right, with the soles at 0,
                // 0; mirroring happens here alone.
                f.group({.at = soles, .mirrored = heading == leftward}, [&] { draw(f, frame); });
            }};
}
#define PARADER(name, heading, ...) const Sprite name = parader(#name, heading, __VA_ARGS__)

// Works on a copy, so the shared stroll and run poses stay as they are. The legs keep moving while
// the arms are replaced.
Pose with_arms_up(Pose pose) {
    pose.lean = 0;
    pose.near_hand = {-7, 19};
    pose.far_hand = {8, 19};
    return pose;
}

Pose happy(Pose pose) {
    pose.eye = Pose::smile;
    return pose;
}

}

// A mother, and two who are not quite set yet.
PARADER(sprvunt_group, rightward, [](Figure& f, int frame) {
    vuntari::draw(f, stroll[frame], silken);
    // Two frames ahead of the mother and wrapped round at six, so frame 5 takes pose 1 and they do
    // not walk in step.
    f.group({.at = {-19, 0}, .scale = 0.7}, [&] { vuntari::draw(f, stroll[(frame + 2) % 6], cherry); });
    f.group({.at = {-37, 0}, .scale = 0.6}, [&] { vuntari::draw(f, vuntari::run[frame], fried); });
    // Whole-number division: the balloon hangs at -26 for three frames and at -25 for the other
    // three.
    f.stroke({{-34, -6}, {-38, -22}}, Bone[2]).ball({-39, -26.0 + frame / 3}, {4, 4.5}, Blood);
});

PARADER(sprvunt_happyrun, leftward,
        [](Figure& f, int frame) { vuntari::draw(f, happy(with_arms_up(vuntari::run[frame])), fried); });

// Smoked, and not keen on more sun.
PARADER(sprvunt_walk4, rightward, [](Figure& f, int frame) {
    Pose pose = stroll[frame];
    pose.far_hand = {7, 10};
    pose.eye = Pose::half;
    // Subtracting the hips' height makes the parasol rise and sink with him. It is drawn before he
    // is, so his hand covers the stick.
    f.group({.at = {7, -10 - pose.hips.y}, .tilt = 14}, [&] {
        f.limb({0, 2}, {0, -28}, 0.6, Wood).ball({0, -20}, {13, 7}, Pink, 0);
        for (double x : {-7.0, 0.0, 7.0}) f.stroke({{x / 4, -26}, {x * 0.8, -24}, {x, -21}}, Pink[3]);
    });
    vuntari::draw(f, pose, smoked);
});

// It is larger than he is, and it is his.
PARADER(sprvunt_runapple, leftward, [](Figure& f, int frame) {
    const Pose pose = with_arms_up(vuntari::run[frame]);
    // The apple follows the hips too and rocks once in the six frames. Drawn first, it lies behind
    // the raised hands.
    f.group({.at = {0, -30 - pose.hips.y}, .tilt = 6 * wave(frame, 6)}, [&] {
        f.block({0, 0}, {10, 9}, Blood, 2.3).dot({4, -5}, White, 2, 2).stroke({{-2, -7}, {0, -6}, {2, -7}}, Blood[4]);
        f.limb({0, -7}, {1, -12}, 0.8, Wood).limb({2, -11}, {6, -12}, {0.8, 1.6}, Leaf);
    });
    vuntari::draw(f, pose, chilled);
});

// He has not been told what goes into the soup.
PARADER(sprvunt_walkramen, rightward, [](Figure& f, int frame) {
    Pose pose = happy(stroll[frame]);
    pose.near_hand = {5, 7};
    pose.far_hand = {9, 7};
    // The bowl reaches 16 ahead of the soles, and 54 + 16 is already the picture's full width;
    // moving everything back by 3 leaves room at the edge.
    f.group({.at = {-3, 0}}, [&] {
        vuntari::draw(f, pose, silken);
        // After the body this time, since the bowl is held in front of him.
        f.group({.at = {10, -11 - pose.hips.y}}, [&] {
            f.stroke({{1, -1}, {6, -7}}, Wood[1]).ball({0, -1}, {4.5, 2}, Gold).dot({-3, -3}, Pink[1], 2, 2);
            f.flat({{-6, -1}, {6, -1}, {4, 3}, {2, 4}, {-2, 4}, {-4, 3}}, Blood[3]).dot({-5, 0}, Cream, 10, 1);
            // The steam is put down after the outline, so it gets none. It climbs from -6 to -11
            // over the six frames and then starts again.
            f.outline().dot({wave(frame, 6), -6.0 - frame}, White, 1, 2);
        });
    });
});

// Somebody is waiting for this lily.
PARADER(sprvunt_runlily, rightward, [](Figure& f, int frame) {
    Pose pose = happy(vuntari::run[frame]);
    pose.far_hand = {9, 12};
    // The bloom sways and follows the hips, as does the foot of the stem, but the bend at -24
    // stays where it is, so the stalk gives a little with each step.
    const Point bloom{3 + wave(frame, 6), -33 - pose.hips.y};
    f.limb({{10, -9 - pose.hips.y}, {10, -24}, bloom}, 0.7, Leaf);
    // Four petals 45 degrees apart; the gold heart at 135 lies close to the middle of their fan.
    for (double turn : {70, 115, 160, 205}) f.limb(bloom, bloom + polar(7, turn), {2, 0.8}, Bone);
    f.ball(bloom + polar(2, 135), 1.4, Gold);
    vuntari::draw(f, pose, cherry);
});

// Some level is missing a piece of its ground.
PARADER(sprvunt_runblock, leftward, [](Figure& f, int frame) {
    const Pose pose = with_arms_up(vuntari::run[frame]);
    // Earth, turf and flower share one group, so they tilt together as a single piece.
    f.group({.at = {0, -29 - pose.hips.y}, .tilt = 5 * wave(frame, 6)}, [&] {
        f.block({0, 0}, {9, 8}, Earth, 9).block({0, -6.5}, {9.5, 2.5}, Leaf, 6);
        f.dot({-5, 1}, Earth[3], 2, 1)
            .dot({3, 3}, Earth[1], 2, 1)
            .dot({3, -12}, Leaf[3], 1, 3)
            .ball({3.5, -13}, 1.6, Cream);
    });
    vuntari::draw(f, pose, chili);
});
