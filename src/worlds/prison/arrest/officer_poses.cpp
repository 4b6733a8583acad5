/*
 * Draws the officers' pictures for the arrest from a body pose plus whatever the man is holding. A
 * sprite of an officer wraps its drawing function in facing, which puts the zero point between the
 * soles and mirrors the whole for those who look left. The function takes a pose, often from
 * walking, changes hands or nod, and gives it to officer::draw. Things held in the far hand go
 * through in_hand, which needs the same pose as officer::draw, or hand and thing part. Poses are
 * copied or built afresh, so no frame leaves anything behind for the next.
 */
#include "cast/officer_pictures.h"
#include "cast/vuntari.h"
#include "worlds/prison/arrest/poses.h"

namespace {
constexpr bool left = true, right = false;
constexpr OfficerLook tom{.rank = OfficerLook::tom};

// Size and origin do not depend on the number of frames, so an officer keeps his place when one
// picture follows another. The origin's 36 lies 8 above the body's lower edge at 44, and facing
// adds that 8 to reach the soles.
constexpr Sprite::Shape shape(int frames) {
    return {.width = 60, .height = 45, .origin = {30, 36}, .frames = frames, .body = {25, 18, 35, 44}};
}

// `draw` measures from between the soles, as if he looked right.
auto facing(bool mirrored, std::function<void(Figure&, int)> draw) {
    // Captured by copy, because the sprite keeps this function after facing has returned. A
    // drawing's {0, 0} lands on {30, 44}, and mirroring keeps that point, so a hand at x 11 comes
    // out at 41, or at 19 when he looks left.
    return [=](Figure& f, int frame) {
        f.group({.at = shape(1).origin + Point{0, 8}, .mirrored = mirrored}, [&] { draw(f, frame); });
    };
}

// Turns the run into a walk: the feet reach four fifths as far and rise half as high. The table
// entry is copied, not changed, and the remainder lets a caller count past six, as sprLedAway
// does.
OfficerPose walking(int frame) {
    OfficerPose pose = officer::run[frame % 6];
    pose.tilt = 2;
    pose.near_foot = {pose.near_foot.x * 0.8, pose.near_foot.y / 2};
    pose.far_foot = {pose.far_foot.x * 0.8, pose.far_foot.y / 2};
    return pose;
}

// Measured from his far hand, upright.
void in_hand(Figure& f, const OfficerPose& pose, const std::function<void()>& draw) {
    // The outer group repeats the body's lift and lean to find the hand, and the inner one turns
    // back by the same angle: with tilt 20 they are -20 and 20, so the thing stays upright. Hand
    // heights count upwards but drawing counts downwards, hence the minus signs.
    f.group({.at = {0, -pose.lift}, .tilt = -pose.tilt}, [&] {
        f.group({.at = {pose.far_hand.x, -pose.far_hand.y}, .tilt = pose.tilt}, draw);
    });
}

// The blade is to the right, its edge up.
void draw_axe(Figure& f) {
    f.limb({-4, 0}, {10, 0}, 0.8, Wood);
    f.flat({{6, 2}, {9, 2}, {9, -1.5}, {11.5, -5}, {7.5, -6}, {3, -5}, {6, -2}}, Steel[2]);
    f.flat({{6, 2}, {9, 2}, {9, -1}, {6, -1}}, Steel[3]).stroke({{4, -5}, {7, -6}, {10, -5}}, White);
}

// At arm's length, as evidence is held.
void carry_axe(Figure& f, OfficerPose pose, double swing) {
    // Hand and nod replace what the caller gave, so the arm swing that comes with walking never
    // reaches the axe.
    pose.far_hand = {11, 18};
    pose.nod = -6;
    in_hand(f, pose, [&] {
        // The shaft is drawn along x, and the quarter turn stands it on end. A swing of 9 makes
        // that -81.
        f.group({.at = {0.5, 2}, .tilt = swing - 90}, [&] { draw_axe(f); });
        f.stroke({{1, -1}, {4, 0}}, Bone[3]).dot({4, 0}, Cream, 4, 3).dot({5, 1}, Blood[2], 2, 1);
    });
    officer::draw(f, pose);
}

// In both arms, like a child from the back seat.
void carry_sleeper(Figure& f, OfficerPose pose, double nod, Outfit::Scarf neck) {
    // Changed in a copy, so the shared outfit stays as it is. He has no axe here because another
    // officer carries it.
    Outfit look = vuntari::hungover;
    look.tool = Outfit::no_tool;
    look.neck = neck;
    look.droop = 15;
    // Tilt and both hands are fixed here whatever the caller set; lift, feet, nod and eye get
    // through.
    pose.tilt = -7;
    pose.near_hand = {5, 9};
    pose.far_hand = {11, 11};
    officer::draw(f, pose);
    f.part(
        [&] {
            // He rises and sinks with his bearer through pose.lift. The place itself is a fixed
            // one that suits the lean and the arms set above, so change them together.
            f.group({.at = {-3, -10 - pose.lift}, .tilt = 80, .mirrored = true}, [&] {
                // A nod of 14 from the caller comes out as 0 here. For sprofficer_prepick 10
                // becomes -4, and the scarf's height is 12 + 10 / 5 = 14.
                vuntari::draw(f,
                              {.nod = nod - 14,
                               .near_foot = {-4, 1},
                               .far_foot = {-1, -1},
                               .near_hand = {-8, 10},
                               .far_hand = {3, 8},
                               .scarf = {-10, 12 + nod / 5},
                               .eye = Pose::shut},
                              look);
            });
        },
        {.shadow = 0});
    // Drawn after the sleeper, close to the near hand at {5, 9}, so that something of the bearer
    // shows in front of him.
    f.ball({6, -8 - pose.lift}, 1.6, Bone);
}

void draw_mug(Figure& f, int frame) {
    f.dot({0, -4}, Ember[2], 4, 5).dot({0, -4}, Cream, 4, 1).outline();
    // Each wisp is 2 frames ahead of the one below it, so the steam winds instead of shifting as
    // one piece.
    for (int wisp = 0; wisp < 3; wisp++) f.dot({2 + wave(frame + 2 * wisp, 8), -7.0 - 2 * wisp}, Bone[1 + wisp]);
}
}

SPRITE(spraxeprop, {.width = 18, .height = 10, .origin = {9, 9}}, [](Figure& f, int) {
    // The offset makes the axe fit its small picture: its corners run from x 1 to 16.5 of 18 and
    // from y 1 to 9 of 10.
    f.group({.at = {5, 7}}, [&] { draw_axe(f); });
});

SPRITE(sprofficer_turn, shape(1), facing(left, [](Figure& f, int) { officer::draw(f, {}); }));
SPRITE(sprofficer_turn2, shape(4), facing(left, [](Figure& f, int frame) {
           // The remainder goes 0, 1, 0, 1, and he bobs with it. Multiplying by 1.0 makes it a
           // double, since the braces refuse a narrowing from int.
           officer::draw(f, {.lift = frame % 2 * 1.0,
                             .tilt = 4,
                             .nod = -10,
                             .near_hand = {-12, 15},
                             .far_hand = {9 + 2 * wave(frame, 4), 23},
                             .eye = OfficerPose::wide,
                             .mouth_open = frame < 3});
       }));
SPRITE(sprofficer_prepick, shape(1), facing(right, [](Figure& f, int) {
           carry_sleeper(f, {.lift = -3, .near_foot = {-5, 0}, .far_foot = {5, 0}, .eye = OfficerPose::shut}, 10,
                         Outfit::scarf);
       }));
SPRITE(sprofficer_prewalk, shape(12), facing(left, [](Figure& f, int frame) {
           // Twelve frames hold each of the six steps twice, so the head can move more finely than
           // the feet. Two nods go with one round of steps, and the six-frame picture without the
           // scarf keeps that with a 3 in place of the 6.
           carry_sleeper(f, walking(frame / 2), 14 + 6 * wave(frame, 6), Outfit::scarf);
       }));
SPRITE(sprofficer_prewalk_2, shape(6), facing(left, [](Figure& f, int frame) {
           carry_sleeper(f, walking(frame), 14 + 6 * wave(frame, 3), Outfit::no_scarf);
       }));

SPRITE(sprSheriffPick_Intro, shape(1), facing(right, [](Figure& f, int) {
           officer::draw(f, {.lift = -1, .tilt = 14, .nod = 14, .near_hand = {4, 16}, .eye = OfficerPose::wide});
       }));
SPRITE(sprSheriffPick_Intro_2, shape(1), facing(right, [](Figure& f, int) {
           const OfficerPose pose{.lift = -2,
                                  .tilt = 20,
                                  .nod = 8,
                                  .near_foot = {-5, 0},
                                  .far_foot = {5, 0},
                                  .near_hand = {3, 9},
                                  .far_hand = {9, 10}};
           officer::draw(f, pose);
           // The same label that carry_axe shows afterwards, cream with a red spot one to the
           // right and one down. Change both or neither.
           in_hand(f, pose, [&] { f.dot({2, -4}, Cream, 4, 3).dot({3, -3}, Blood[2], 2, 1); });
       }));
SPRITE(sprOfficerAxe_Right, shape(1),
       facing(right, [](Figure& f, int) { carry_axe(f, {.eye = OfficerPose::wide}, 0); }));
SPRITE(sprOfficerAxe_Left, shape(1), facing(left, [](Figure& f, int) { carry_axe(f, {}, 0); }));
SPRITE(sprOfficerAxe_Take, shape(12),
       facing(left, [](Figure& f, int frame) { carry_axe(f, walking(frame / 2), 9 * wave(frame, 12)); }));

SPRITE(sprite1187, shape(6), facing(left, [](Figure& f, int frame) {
           OfficerPose pose = walking(frame);
           pose.far_hand = {10, 17};
           officer::draw(f, pose);
           in_hand(f, pose, [&] {
               // The zero point is the hand here, so the lantern swings from his grip.
               f.group({.tilt = 10 * wave(frame, 6)}, [&] {
                   f.dot({-2, 4}, Gold[2], 5, 5).dot({-1, 4}, Gold[1], 3, 5).dot({0, 5}, White, 1, 3);
                   f.dot({-1, 2}, Ember[3], 3, 1).dot({-2, 3}, Ember[2], 5, 1).dot({-2, 9}, Ember[3], 5, 1);
               });
           });
       }));
SPRITE(sprOfficerEscort, shape(6), facing(left, [](Figure& f, int frame) { officer::draw(f, walking(frame)); }));

// From behind: a cap, a bun and a belt.
SPRITE(
    sprOfficerDoor, shape(16), facing(right, [](Figure& f, int frame) {
        const Ramp cloth{Sea[3], Sea[3], Sea[4], Sea[4]};
        for (double side : {-1, 1}) {
            // The sign of the wave picks the leg: at 1 the right side gets 2 and the left gets
            // max(0, -2) = 0, so one foot is always down. The foot goes up by the step and the
            // hand down by half of it.
            const double step = std::max(0.0, 2 * side * wave(frame, 16));
            f.limb({2 * side, -8}, {2.5 * side, -2.5 - step}, 1.9, cloth)
                .ball({2.5 * side, -1.5 - step}, {2, 1.5}, Earth[4]);
            f.limb({4 * side, -15}, {6 * side, -9 + step / 2}, 1.6, far(cloth))
                .ball({6 * side, -8 + step / 2}, 1.5, Bone);
        }
        f.block({0, -12}, {4.5, 5.5}, cloth, 2.6).dot({-4, -9}, Earth[4], 8, 2);
        f.ball({0, -21}, {6.5, 5}, Bone).block({0, -26}, {5.5, 2.2}, cloth, 3).limb({-4.5, -24}, {4.5, -24}, 1, Sea[4]);
    }));

SPRITE(sprLedAway, shape(12), facing(left, [](Figure& f, int frame) {
           // Twelve is the smallest count that holds whole rounds of both walks, two of the
           // officer's six steps and three of Vuntari's four.
           OfficerPose pose = walking(frame);
           pose.far_hand = {12, 13};
           f.group({.at = {-16, 0}}, [&] { officer::draw(f, pose); });
           vuntari::draw(f, vuntari::shuffle[frame % 4], vuntari::low);
       }));

// A sip every few seconds, with his eyes shut.
SPRITE(sprSheriff_Intro, shape(32), facing(right, [](Figure& f, int frame) {
           // Eight frames of 32, from 22 to 29. The breathing below has a round of 16 and runs on
           // through the sip.
           const bool sips = frame >= 22 && frame < 30;
           const OfficerPose pose{.lift = frame % 16 < 8 ? 0.0 : -1.0,
                                  .nod = sips ? -12.0 : 0.0,
                                  .far_hand = sips ? Point{7, 17} : Point{8, 11},
                                  .eye = sips ? OfficerPose::shut : OfficerPose::open};
           officer::draw(f, pose, tom);
           in_hand(f, pose, [&] { draw_mug(f, frame); });
       }));
SPRITE(sprSheriff_Intro1Re, shape(6), facing(right, [](Figure& f, int frame) {
           OfficerPose pose = walking(frame);
           pose.far_hand = {10, 14};
           pose.near_hand = {1, 10};
           officer::draw(f, pose, tom);
           // The mug is at his body and not in the far hand, so in_hand does not serve and the
           // lift is taken off directly.
           f.dot({1, -14 - pose.lift}, Ember[2], 4, 5).dot({1, -14 - pose.lift}, Cream, 4, 1);
       }));
SPRITE(sprSheriff_Intro1, shape(6), facing(left, [](Figure& f, int frame) {
           OfficerPose pose = walking(frame);
           pose.far_hand = {8, 11};
           pose.near_hand = {1, 9};
           pose.nod = 8;
           officer::draw(f, pose, tom);
           // The last two points take the same wave with opposite signs, -14 and -17 when it is 1,
           // so the loose end flutters while the first three points stay.
           f.limb({{2, -10}, {0, -15}, {-4, -16}, {-8, -15 + wave(frame, 6)}, {-12, -16 - wave(frame, 6)}}, 1.2, Gold);
           in_hand(f, pose, [&] { draw_mug(f, frame); });
       }));
