/*
 * Draws Vuntari on the night of his arrest, from tables of poses given to vuntari::draw. The sway,
 * the knee and the getting up take their tables as they are; the other pictures add stars, tip the
 * whole figure over, or mirror it. Pictures of the sway and the fall share one roomy shape and its
 * origin, so that he does not jump when one replaces another. He holds his axe until he hits the
 * ground and lies there without it, and the pictures that look left wear vuntari::low.
 */
#include "cast/vuntari.h"
#include "worlds/prison/arrest/poses.h"

namespace {
// clang-format off
const Pose sway[] = {
    {.lean = 8, .nod = 10, .near_hand = {-3, 6}, .far_hand = {-3, 7}, .scarf = {-5, 6}, .axe = 222},
    {.hips = {-1, 0}, .lean = -6, .nod = -4, .near_hand = {-5, 8}, .far_hand = {-2, 7}, .axe = 222},
    {.hips = {-1, 0}, .lean = -16, .nod = -10, .far_foot = {4, 1}, .far_toe = 30, .near_hand = {-8, 11}, .far_hand = {-2, 7}, .axe = 222},
    {.hips = {-2, 0}, .lean = -22, .nod = -14, .far_foot = {5, 3}, .far_toe = 45, .near_hand = {-8, 14}, .far_hand = {-1, 7}, .axe = 222, .eye = Pose::shut},
    {.hips = {-2, 0}, .lean = -20, .nod = -18, .far_foot = {5, 3}, .far_toe = 45, .near_hand = {-9, 11}, .far_hand = {-1, 7}, .axe = 222, .eye = Pose::shut},
    {.hips = {-1, 0}, .lean = -10, .nod = -12, .far_foot = {4, 1}, .far_toe = 20, .near_hand = {-7, 8}, .far_hand = {0, 7}, .axe = 250},
    {.lean = 4, .nod = -4, .near_hand = {-4, 7}, .far_hand = {4, 7}, .axe = -20},
    {.hips = {1, 0}, .lean = 16, .nod = 6, .near_hand = {-5, 9}, .far_hand = {6, 7}, .axe = 0},
    {.hips = {1, -1}, .lean = 24, .nod = 10, .near_foot = {-4, 1}, .near_toe = -30, .near_hand = {-6, 12}, .far_hand = {7, 8}, .scarf = {-5, 9}, .axe = 10},
    {.hips = {1, -1}, .lean = 30, .nod = 12, .near_foot = {-6, 3}, .near_toe = -50, .near_hand = {-5, 14}, .far_hand = {8, 9}, .scarf = {-4, 12}, .axe = 20},
    {.hips = {1, -1}, .lean = 32, .nod = 12, .near_foot = {-6, 3}, .near_toe = -50, .near_hand = {-5, 14}, .far_hand = {8, 9}, .scarf = {-4, 12}, .axe = 20},
};
const Pose on_one_knee[] = {
    {.hips = {0, -4}, .lean = 24, .nod = 14, .near_foot = {-6, 0}, .far_foot = {4, 0}, .near_toe = -50, .near_hand = {3, 7}, .far_hand = {9, 10}, .scarf = {-5, 9}, .axe = -8, .eye = Pose::shut},
};
// Hips, feet and hands are the same in both, so that only his back, head and eyes move.
const Pose on_all_fours[] = {
    {.hips = {-2, -3}, .lean = 62, .nod = -34, .near_foot = {-8, 0}, .far_foot = {-5, 0}, .near_toe = -60, .far_toe = -60, .near_hand = {5, 4}, .far_hand = {10, 8}, .scarf = {0, 5}, .axe = 0},
    {.hips = {-2, -3}, .lean = 66, .nod = -30, .near_foot = {-8, 0}, .far_foot = {-5, 0}, .near_toe = -60, .far_toe = -60, .near_hand = {5, 4}, .far_hand = {10, 8}, .scarf = {0, 5}, .axe = 0, .eye = Pose::shut},
};
const Pose getting_up[] = {
    {.hips = {-1, -2}, .lean = 28, .nod = -6, .near_foot = {-5, 0}, .near_toe = -30, .near_hand = {3, 6}, .far_hand = {6, 7}, .scarf = {-4, 6}, .axe = 0},
};
// Stays the same through the whole fall; only the tilt around it changes.
const Pose stiff{.near_foot = {-1, 0}, .far_foot = {2, 0}, .near_hand = {-5, 8}, .far_hand = {5, 9}, .scarf = {-8, 12}, .axe = 60, .eye = Pose::shut};
const Pose sliding{.nod = -20, .near_foot = {-7, 0}, .far_foot = {-3, -2}, .near_hand = {-5, 6}, .far_hand = {4, 21}, .ears = 10, .scarf = {-10, 10}, .eye = Pose::dead};
const Pose asleep{.nod = 16, .near_foot = {-1, -1}, .far_foot = {1, -3}, .near_toe = -10, .near_hand = {3, 8}, .far_hand = {2, 8}, .scarf = {-3, 5}, .eye = Pose::shut};
// clang-format on

constexpr vuntari::Room all_round{24, 32, 28};

// The axe lies beside him as a picture of its own, spraxeprop. The droop of 15 is the one
// carry_sleeper gives him, so he looks alike on the ground and in the officer's arms.
Outfit empty_handed() {
    Outfit look = vuntari::hungover;
    look.tool = Outfit::no_tool;
    look.droop = 15;
    return look;
}

// Round a point between his soles, as a plank falls.
void draw_tipped(Figure& f, Point soles, double tilt, const Pose& pose, const Outfit& look) {
    // The group's zero point is put at the soles, so the tilt turns him about them and not about
    // his middle.
    f.group({.at = vuntari::shape(1, all_round).origin + soles, .tilt = -tilt}, [&] { vuntari::draw(f, pose, look); });
}

template <std::size_t count>
auto looking_left(const Pose (&poses)[count]) {
    // Holds the table by reference, so the table must live as long as the sprite. The frame is not
    // checked against count: a shape with more frames than poses would read past the end.
    return [&poses](Figure& f, int frame) {
        f.group({.at = vuntari::shape(1).origin, .mirrored = true},
                [&] { vuntari::draw(f, poses[frame], vuntari::low); });
    };
}
}

VUNTARI(sprVunt_hungover, sway, vuntari::hungover, all_round);
VUNTARI(sprPlayerFall_hungover1, on_one_knee, vuntari::hungover, all_round);
VUNTARI(sprPlayerFall_hungover3, getting_up, vuntari::hungover, all_round);

SPRITE(sprPlayerFall_hungover2, vuntari::shape(8, all_round), [](Figure& f, int frame) {
    f.group({.at = vuntari::shape(1, all_round).origin}, [&] {
        // Four frames for each of the two poses, while the stars move in every frame.
        vuntari::draw(f, on_all_fours[frame / 4], vuntari::hungover);
        // Called before the stars are drawn, and the order matters: they are meant to be bare
        // sparks.
        f.outline();
        for (int star = 0; star < 3; star++) {
            // Three stars stand 120 degrees apart and move on by 15 a frame. After 8 frames each
            // has come to where the next one began, so the loop closes without a jump. The ring is
            // 7 wide and 2 high to either side, as if seen from the edge.
            const Point round = polar(1, 120 * star + 15 * frame), at{6 + 7 * round.x, -20 + 2 * round.y};
            f.dot(at - Point{1, 0}, Gold[2], 3, 1).dot(at - Point{0, 1}, Gold[2], 1, 3).dot(at, White);
        }
    });
});

SPRITE(sprPlayerPass_1, vuntari::shape(4, all_round), [](Figure& f, int frame) {
    // Tilts of 32, 48, 64 and 80 while the soles slip from {0, 0} to {-9, -2.4}. sprPlayerPass_2
    // carries on from there with 92 and {-11, -4}, so these numbers belong together.
    draw_tipped(f, {-3.0 * frame, -0.8 * frame}, 32 + 16 * frame, stiff, vuntari::hungover);
});
SPRITE(sprPlayerPass_2, vuntari::shape(1, all_round), [](Figure& f, int) {
    draw_tipped(f, {-11, -4}, 92, sliding, empty_handed());
});
SPRITE(sprPlayerPass_3, vuntari::shape(16, all_round), [](Figure& f, int frame) {
    Pose breathing = asleep;
    // He breathes by moving the hips by 1, eight frames each way. The change goes into a copy, and
    // asleep itself stays as it is.
    breathing.hips.x = frame < 8 ? 0 : 1;
    f.group({.at = vuntari::shape(1, all_round).origin + Point{-11, -3}, .tilt = 90, .mirrored = true},
            [&] { vuntari::draw(f, breathing, empty_handed()); });
});

// looking_left passes the frame on as an index, so the 4 here has to match the length of the
// table.
SPRITE(sprPlayerIdle_low, vuntari::shape(4), looking_left(vuntari::slump));
SPRITE(sprPlayerRun_low, vuntari::shape(4), looking_left(vuntari::shuffle));
VUNTARI(sprPlayerDoor_low, vuntari::door, vuntari::low, vuntari::usual, 20);
