/*
 * Draws a masked outcast with a hatchet, and the mask and hatchet also as separate things, then
 * builds sprites for walking, idling, throwing and what remains after death. Pose tables choose
 * the limbs and a look chooses colours and feather; OUTCAST joins the two, and its sprite refers
 * to both without copying them. The body is painted from back to front, with y counted upwards in
 * poses and downwards in Figure. The dead pose has neither mask nor hatchet, because those lie
 * about as sprites of their own.
 */
#include "cast/outcast_pictures.h"

#include "art/remains.h"

// The hatchet is drawn upright, which is direction 90, and turned by the difference: 70 gives a
// tilt of -20, leaning forward, and 112 gives 22, leaning back.
void outcast::draw_hatchet(Figure& f, double direction) {
    f.group({.tilt = direction - 90}, [&] {
        f.limb({0, 2}, {0, -6}, 0.8, Wood);
        f.flat({{0, -7}, {4, -8}, {4, -2}, {0, -4}}, Steel[2]).stroke({{3, -7}, {3, -3}}, Steel[1]);
    });
}

void outcast::draw_mask(Figure& f, const OutcastLook& look) {
    // Before the mask, which then covers the roots of both feathers.
    if (look.feather) f.limb({-2, -6}, {-5, -9}, {1.2, 0.6}, Ember).limb({-1, -6}, {-2, -10}, {1.2, 0.6}, Gold);
    f.block({0, 0}, {5.5, 6.5}, look.mask, 3.5);
    f.stroke({{-3, -5}, {2, -5}}, look.paint);
    // Two holes, and a grin that means nothing by it.
    f.dot({-2, -3}, Ink, 2, 3).dot({2, -3}, Ink, 2, 3).dot({-2, -2}, White).dot({2, -2}, White);
    // Teeth alternate between the two rows, three above and two below, so the dark gaps form a
    // chequered grin.
    f.dot({-3, 2}, Ink, 7, 2)
        .dot({-2, 2}, White)
        .dot({0, 2}, White)
        .dot({2, 2}, White)
        .dot({-1, 3}, White)
        .dot({1, 3}, White);
    f.dot({-4, 1}, look.paint).dot({4, 1}, look.paint);
}

void outcast::draw(Figure& f, const OutcastPose& pose, const OutcastLook& look) {
    auto leg = [&](double hip, Point foot, const Ramp& skin) {
        f.limb({hip, -7 - pose.lift}, {foot.x, -1.2 - foot.y}, {1.3, 1}, skin);
        f.ball({foot.x + 0.8, -1 - foot.y}, {1.8, 1}, skin);
    };
    auto arm = [&](double shoulder, Point hand, const Ramp& skin) {
        f.limb({shoulder, -11}, {hand.x, -hand.y}, {1.2, 1}, skin);
    };
    leg(1, pose.far_foot, far(look.skin));
    f.group({.at = {0, -pose.lift}, .tilt = -pose.tilt}, [&] {
        // The hatchet comes before the arm, so the hand closes over its handle. It also turns with
        // the body: direction 112 at tilt -12 shows as 124.
        if (pose.hatchet >= 0)
            f.group({.at = {pose.far_hand.x, -pose.far_hand.y}}, [&] { draw_hatchet(f, pose.hatchet); });
        arm(1.5, pose.far_hand, far(look.skin));
    });
    leg(-1, pose.near_foot, look.skin);
    f.group({.at = {0, -pose.lift}, .tilt = -pose.tilt}, [&] {
        f.limb({0, -7}, {0, -11}, {2.2, 2}, look.skin).limb({-2, -6.5}, {2, -6.5}, 1.2, look.mask);
        // The mask reaches down to 10.5 above the soles and covers the neck; the bare head is a
        // smaller ball set lower, so that it still meets the body.
        f.group({.at = {1, -17}}, [&] {
            if (pose.unmasked)
                f.ball({-1, 1.5}, 3.5, look.skin).dot({0, 1}, Ink, 1, 1).dot({-2, 1}, Ink, 1, 1).dot({-1, 3}, Blood[1]);
            else
                draw_mask(f, look);
        });
        arm(-2, pose.near_hand, look.skin);
    });
}

namespace outcast {

// Frames 3 to 5 repeat 0 to 2 with the feet exchanged. The far hand carries the hatchet and stays
// in front throughout.
const OutcastPose walk[] = {
    {.tilt = 5, .near_foot = {-4, 0}, .far_foot = {4, 0}, .near_hand = {1, 7}, .far_hand = {3, 6}},
    {.lift = -1, .tilt = 5, .near_foot = {-3, 2}, .far_foot = {2, 0}, .near_hand = {0, 7}, .far_hand = {4, 6}},
    {.lift = 0.5, .tilt = 3, .near_foot = {1, 2}, .far_foot = {0, 0}, .near_hand = {-2, 7}, .far_hand = {5, 7}},
    {.tilt = 5, .near_foot = {4, 0}, .far_foot = {-4, 0}, .near_hand = {-4, 7}, .far_hand = {6, 8}},
    {.lift = -1, .tilt = 5, .near_foot = {2, 0}, .far_foot = {-3, 2}, .near_hand = {-3, 7}, .far_hand = {5, 7}},
    {.lift = 0.5, .tilt = 3, .near_foot = {0, 0}, .far_foot = {1, 2}, .near_hand = {-1, 7}, .far_hand = {4, 6}},
};
const OutcastPose idle[] = {{}, {}, {.lift = -1}, {.lift = -1}};
// The hatchet leaves his hand on frame 1.
const OutcastPose toss[] = {
    {.tilt = -12, .near_foot = {-3, 0}, .near_hand = {4, 9}, .far_hand = {-7, 15}, .hatchet = 112},
    {.tilt = 16, .near_foot = {-4, 0}, .far_foot = {4, 0}, .near_hand = {-4, 8}, .far_hand = {8, 11}, .hatchet = -1},
    {.tilt = 20, .near_foot = {-4, 1}, .far_foot = {4, 0}, .near_hand = {-5, 9}, .far_hand = {7, 7}, .hatchet = -1},
    {.lift = -1, .tilt = 14, .near_foot = {-4, 0}, .far_foot = {3, 0}, .far_hand = {6, 6}, .hatchet = -1},
    {.tilt = 6, .near_foot = {-3, 0}, .far_hand = {5, 6}, .hatchet = -1},
    {.far_hand = {4, 6}, .hatchet = -1},
};
const OutcastPose limp[] = {{.near_foot = {-3, 0},
                             .far_foot = {3, 1},
                             .near_hand = {-5, 9},
                             .far_hand = {5, 8},
                             .hatchet = -1,
                             .unmasked = true}};

constexpr Ramp dark{Earth[2], Earth[3], Earth[4], Earth[4]};
// Sprites keep a reference to the look, so it must be a lasting object and not a temporary.
// constinit has it ready before anything initialised at run time.
constinit const OutcastLook desert{.skin = dark, .mask = Wood, .paint = Ember[2]};
constinit const OutcastLook feathered{.skin = dark, .mask = Wood, .paint = Ember[2], .feather = true};

}

using namespace outcast;

OUTCAST(sprOutcast, walk, desert);
OUTCAST(sprOutcast_Idle, idle, desert);
OUTCAST(sprOutcast_throw, toss, desert);
OUTCAST(sprOutcast_2, walk, feathered);
OUTCAST(sprOutcast_Idle_2, idle, feathered);
OUTCAST(sprOutcast_throw_2, toss, feathered);

// Unmasked, so the feather would not show.
SPRITE(sprOutcastDead, {.width = 26, .height = 24, .origin = {13, 14}, .frames = 3, .body = {7, 10, 19, 23}},
       corpse([](Figure& f) { draw(f, limp[0], desert); }));
// Lies where it fell: upright, on its edge, on its back.
SPRITE(sprOutcastMask, {.width = 18, .height = 18, .origin = {9, 9}, .frames = 3, .body = {4, 4, 14, 17}},
       corpse([](Figure& f) { draw_mask(f, desert); }));
SPRITE(
    sprOutcastAxe, {.width = 18, .height = 18, .origin = {9, 9}, .frames = 4, .body = {4, 4, 14, 14}},
    [](Figure& f, int frame) {
        // Four quarter turns close the circle. The inner shift brings the middle of the hatchet,
        // rather than the grip, near the centre of the picture.
        f.group({.at = {9, 9}, .tilt = -90.0 * frame}, [&] { f.group({.at = {-1, 2}}, [&] { draw_hatchet(f, 90); }); });
    });
