/*
 * Draws a policeman from a pose and a look, holds the pose tables for standing, running and lying
 * dead, and builds the sprites from them. A table and a look go through OFFICER into a sprite that
 * keeps a reference to the table and calls officer::draw with the pose of the frame asked for.
 * Poses count y upwards from the soles while Figure counts it downwards, so draw negates it. Parts
 * are painted from back to front, so the order of the calls decides what covers what.
 */
#include "cast/officer_pictures.h"

#include "art/remains.h"

constexpr Ramp uniform{Sea[3], Sea[3], Sea[4], Sea[4]}, boots{Earth[3], Earth[4], Earth[4], Earth[4]};

void officer::draw_cap(Figure& f) {
    f.block({0, -2}, {5.5, 2.2}, uniform, 3).limb({-4.5, 0}, {4.5, 0}, 1, Sea[4]);
    f.limb({4, 0.5}, {7, 0.8}, {1, 0.6}, Ink).dot({1, -3}, Gold[1], 2, 2);
}

static void draw_hat(Figure& f) {  // round the middle of its brim
    f.block({-0.5, -2.5}, {4.5, 3}, Wood, 3).limb({-7.5, 0.5}, {7, 0}, 1.1, Wood);
    f.dot({-5, -2}, Earth[4], 9, 1).dot({-1, -6}, Wood[3], 2, 1);
}

// The legs stay outside the leaning groups: lift moves their hips but not their feet, while tilt
// turns all above them about the point between the soles. At tilt 8 the neck, 17 pixels up, moves
// about 2.4 pixels forward.
void officer::draw(Figure& f, const OfficerPose& pose, const OfficerLook& look) {
    const Ramp& dough = look.dough;
    const bool has_coat = look.rank != OfficerLook::constable;
    // The :: is needed: inside its own initialiser the local name already hides the global one and
    // would read itself.
    const Ramp uniform = has_coat ? Ramp{Earth[2], Earth[2], Earth[3], Earth[4]} : ::uniform;
    const Ramp trousers = has_coat ? Ramp{Steel[4]} : uniform;
    auto leg = [&](double hip, Point foot, const Ramp& cloth) {
        f.limb({hip, -8 - pose.lift}, {foot.x, -2.5 - foot.y}, {2, 1.7}, cloth);
        f.ball({foot.x + 0.8, -1.5 - foot.y}, {2.5, 1.5}, boots);
    };
    auto arm = [&](double shoulder, Point hand, const Ramp& cloth, const Ramp& skin) {
        f.limb({shoulder, -15}, {hand.x, -hand.y}, {1.9, 1.5}, cloth).ball({hand.x, -hand.y}, 1.6, skin);
    };
    leg(1.5, pose.far_foot, far(trousers));
    // The far arm repeats the body's shift and tilt in a group of its own, so that the near leg
    // and the body can be painted over it.
    f.group({.at = {0, -pose.lift}, .tilt = -pose.tilt}, [&] { arm(2.5, pose.far_hand, far(uniform), far(dough)); });
    leg(-1.5, pose.near_foot, trousers);
    f.group({.at = {0, -pose.lift}, .tilt = -pose.tilt}, [&] {
        f.block({0, -12}, {4.5, 5.5}, uniform, 2.6);
        if (has_coat) {  // its tails lag behind the legs
            // The tail's end moves back with the lean: x is -3 when upright and -6.2 at tilt 8.
            f.limb({0, -9.5}, {-0.5, -7}, 4, uniform).limb({-2, -9}, {-3 - 0.4 * pose.tilt, -5.5}, {2.5, 1.4}, uniform);
            f.dot({2, -13}, Gold[1], 3, 1).dot({3, -14}, Gold[1], 1, 3);
        } else {
            f.limb({-3.5, -8.5}, {3.5, -8.5}, 0.9, boots).dot({0, -9}, Gold[2], 2, 1).dot({2, -14}, Gold[1], 2, 2);
        }
        f.group({.at = {0.5, -17}, .tilt = -pose.nod}, [&] {
            f.ball({0, -4}, {6.5, 5}, dough);
            if (pose.bareheaded) {  // the pinched top, and what steams out of it
                f.ball({0, -9}, {1.8, 1.5}, dough).dot({-2, -7}, dough[3]).dot({2, -7}, dough[3]);
            }
            switch (pose.eye) {
                case OfficerPose::open:  // lids at half past four in the morning
                    f.dot({0, -5}, White, 2, 3)
                        .dot({4, -5}, White, 2, 3)
                        .dot({1, -4}, Ink, 1, 2)
                        .dot({5, -4}, Ink, 1, 2);
                    f.dot({0, -5}, dough[3], 2, 1).dot({4, -5}, dough[3], 2, 1);
                    break;
                case OfficerPose::wide:
                    f.dot({0, -6}, White, 2, 4).dot({4, -6}, White, 2, 4).dot({1, -4}, Ink).dot({4, -4}, Ink);
                    break;
                case OfficerPose::shut:
                case OfficerPose::dead: f.dot({0, -4}, Ink, 2, 1).dot({4, -4}, Ink, 2, 1); break;
            }
            if (pose.mouth_open)
                f.dot({2, -2}, Ink, 2, 2);
            else
                f.dot({2, -1}, dough[4], 2, 1);
            if (look.rank == OfficerLook::tom) f.dot({0, -2}, Steel[3], 7, 1).dot({-1, -1}, Steel[3], 2, 2);
            // Drawn inside the head's group, so that hat or cap follows nod as well as tilt.
            if (!pose.bareheaded) f.group({.at = {0, -7}}, [&] { has_coat ? draw_hat(f) : draw_cap(f); });
        });
        // Last, so that a raised hand lies over the brim. It is outside the head's group and does
        // not follow nod.
        arm(-3, pose.near_hand, uniform, dough);
    });
}

namespace officer {

const OfficerPose idle[] = {{}, {}, {.lift = -1}, {.lift = -1, .eye = OfficerPose::shut}};
// Frames 3 to 5 repeat 0 to 2 with the feet exchanged, and each hand swings against the foot on
// its side.
const OfficerPose run[] = {
    {.tilt = 8, .near_foot = {-5, 1}, .far_foot = {6, 0}, .near_hand = {4, 10}, .far_hand = {0, 10}},
    {.lift = -1, .tilt = 8, .near_foot = {-5, 3}, .far_foot = {2, 0}, .near_hand = {2, 9}, .far_hand = {3, 9}},
    {.lift = 1, .tilt = 6, .near_foot = {1, 4}, .far_foot = {-2, 0}, .near_hand = {-3, 9}, .far_hand = {6, 10}},
    {.tilt = 8, .near_foot = {6, 0}, .far_foot = {-5, 1}, .near_hand = {-6, 10}, .far_hand = {8, 12}},
    {.lift = -1, .tilt = 8, .near_foot = {2, 0}, .far_foot = {-5, 3}, .near_hand = {-5, 9}, .far_hand = {6, 10}},
    {.lift = 1, .tilt = 6, .near_foot = {-2, 0}, .far_foot = {1, 4}, .near_hand = {0, 9}, .far_hand = {2, 9}},
};
// The same as run but for the near hand, fixed at the back of the brim: the brim is 17 + 7 = 24
// pixels up, the hand 23. Feet, lift and tilt must stay in step with run.
const OfficerPose run_with_hat[] = {
    {.tilt = 8, .near_foot = {-5, 1}, .far_foot = {6, 0}, .near_hand = {-5, 23}, .far_hand = {0, 10}},
    {.lift = -1, .tilt = 8, .near_foot = {-5, 3}, .far_foot = {2, 0}, .near_hand = {-5, 23}, .far_hand = {3, 9}},
    {.lift = 1, .tilt = 6, .near_foot = {1, 4}, .far_foot = {-2, 0}, .near_hand = {-5, 23}, .far_hand = {6, 10}},
    {.tilt = 8, .near_foot = {6, 0}, .far_foot = {-5, 1}, .near_hand = {-5, 23}, .far_hand = {8, 12}},
    {.lift = -1, .tilt = 8, .near_foot = {2, 0}, .far_foot = {-5, 3}, .near_hand = {-5, 23}, .far_hand = {6, 10}},
    {.lift = 1, .tilt = 6, .near_foot = {-2, 0}, .far_foot = {1, 4}, .near_hand = {-5, 23}, .far_hand = {2, 9}},
};
const OfficerPose limp[] = {{.near_foot = {-4, 0},
                             .far_foot = {4, 1},
                             .near_hand = {-7, 12},
                             .far_hand = {7, 11},
                             .eye = OfficerPose::dead,
                             .bareheaded = true}};

}

using namespace officer;

OFFICER(sprOfficerIdle, idle);
OFFICER(sprOfficerRun, run);
OFFICER(sprSheriffRun, run, {.rank = OfficerLook::tom});
OFFICER(sprSheriffRun_hat, run_with_hat, {.rank = OfficerLook::tom});
// Drawn bareheaded, as the cap has a sprite of its own.
SPRITE(sprOfficer_Dead, {.width = 36, .height = 30, .origin = {18, 20}, .frames = 3, .body = {9, 15, 27, 29}},
       corpse([](Figure& f) { draw(f, limp[0]); }));
SPRITE(sprOfficer_Cap, {.width = 18, .height = 16, .origin = {9, 8}, .frames = 3, .body = {3, 8, 15, 15}},
       corpse([](Figure& f) { f.group({.tilt = -90}, [&] { draw_cap(f); }); }));
