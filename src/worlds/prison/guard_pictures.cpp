/*
 * Builds the guards' sprites from lists of poses. Each GUARD line hands guard() one or more poses,
 * written out or made by running() or trembling(), and sometimes a prop function that paints what
 * he holds or what flies off him. guard() draws the officer first and the prop over him, and
 * passes the frame number on, so a prop's cycle has to suit the number of poses it is paired with.
 * The box on boots and the piece he breaks into are drawn without guard().
 */
#include "worlds/prison/guard_pictures.h"

#include "art/remains.h"
#include "cast/officer_pictures.h"

namespace {
using Act = OfficerPose;
using Prop = void (*)(Figure&, const Act&, int frame);  // drawn in the measures of his upper body

constexpr Sprite::Shape shape(int frames) {
    return {.width = 52, .height = 42, .origin = {26, 33}, .frames = frames, .body = {21, 15, 31, 41}};
}

Sprite guard(const char* name, std::vector<Act> poses, Prop prop = nullptr, bool turned_away = false) {
    return {name, shape(static_cast<int>(poses.size())), [=](Figure& f, int frame) {
                const Act& pose = poses[static_cast<std::size_t>(frame)];
                // The soles stand 8 pixels below the origin, at {26, 41}, the lower edge of the
                // body. Mirroring wraps officer and prop alike, so a thing stays in his hand when
                // he is turned round.
                f.group({.at = shape(1).origin + Point{0, 8}, .mirrored = turned_away}, [&] {
                    officer::draw(f, pose);
                    // Carries the prop along with the pose's lift and tilt, so that prop functions
                    // can use the position of the hand as the pose gives it.
                    if (prop) f.group({.at = {0, -pose.lift}, .tilt = -pose.tilt}, [&] { prop(f, pose, frame); });
                });
            }};
}

// The legs of a run, with other things to do for the rest of him.
std::vector<Act> running(const Act& above, double stride = 1) {
    // Copies everything from above, then overwrites lift and feet with those of officer::run, so
    // values for these in above are lost. The size of stride scales them: at -0.7 a foot 10 pixels
    // out comes to 7.
    std::vector<Act> poses;
    for (const Act& step : officer::run) {
        Act& pose = poses.emplace_back(above);
        pose.lift = step.lift * std::abs(stride);
        pose.near_foot = {step.near_foot.x * std::abs(stride), step.near_foot.y * std::abs(stride)};
        pose.far_foot = {step.far_foot.x * std::abs(stride), step.far_foot.y * std::abs(stride)};
        // The near hand bobs by the full lift of the step, whatever the stride; the far hand keeps
        // still.
        pose.near_hand.y += step.lift;
    }
    // Steps in reverse order make him walk backwards while he still faces forwards.
    if (stride < 0) std::ranges::reverse(poses);
    return poses;
}

std::vector<Act> trembling(const Act& pose) {
    // Two pictures would do for the shaking, but sweat(), mug() and pistol_smoking() need four
    // frames to go through their cycle.
    std::vector<Act> poses(4, pose);
    for (std::size_t i : {1, 3}) {
        poses[i].tilt -= 3;
        poses[i].near_hand.y += 1;
        poses[i].far_hand.y += 1;
        poses[i].near_foot.x += 1;
    }
    return poses;
}

Point in(Point hand) { return {hand.x, -hand.y}; }

void draw_pistol(Figure& f, Point hand, double tilt) {
    f.group({.at = in(hand), .tilt = tilt}, [&] {
        f.limb({0.5, 1}, {1, -1.5}, 1.1, Wood).limb({0.5, -2}, {6, -2}, 1.1, Steel).ball({0, 0}, 1.6, Bone);
    });
}

void sweat(Figure& f, const Act&, int frame) {
    // Over four frames the drop flies back a pixel at a time and falls ever faster: its y goes
    // -25, -25, -23, -19.
    f.outline().dot({-9.0 - frame % 4, -25.0 + frame % 4 * (frame % 4 - 1)}, Sea[1], 1, 2);
}

void pistol(Figure& f, const Act& pose, int frame) {
    draw_pistol(f, pose.near_hand, 0);
    sweat(f, pose, frame);
}

void pistol_firing(Figure& f, const Act& pose, int frame) {
    draw_pistol(f, pose.near_hand, 14);
    // The pistol is tilted by 14 here, so the muzzle is taken at {7, -4} from the hand and not at
    // {6, -2}, where the level barrel ends.
    const Point muzzle = in(pose.near_hand) + Point{7, -4};
    std::vector<Point> flash;
    // Long and short points take turns, 36 degrees apart, which gives a star of five rays. They
    // reach 6 pixels in frame 0 and 4 in frame 1; a third frame would bring them below the 2.2 of
    // the notches.
    for (int i = 0; i < 10; i++) flash.push_back(muzzle + Point{4, 0} + polar(i % 2 ? 2.2 : 6 - 2 * frame, i * 36));
    f.outline().flat(flash, Gold[1]).ball(muzzle + Point{3, 0}, 2, White);
}

void pistol_smoking(Figure& f, const Act& pose, int frame) {
    draw_pistol(f, pose.near_hand, 70);
    f.outline();
    // Each puff is one frame ahead of the one below it, so the column winds as it rises.
    for (int i = 0; i < 4; i++)
        f.dot(in(pose.near_hand) + Point{1 + 1.5 * wave(frame + i, 4), -9.0 - 2 * i}, Steel[2], 1, 2);
}

void baton(Figure& f, const Act& pose, int) {
    const Point hand = in(pose.near_hand);
    // The hand decides the angle: in front of him the baton points at 10 degrees, otherwise at
    // 120. In sprPrisonOfficer_attack the hand goes from x -7 to 6 between frames 1 and 2, and
    // that is the blow.
    f.limb(hand, hand + polar(11, pose.near_hand.x > 0 ? 10 : 120), {1, 1.5}, far(Wood)).ball(hand, 1.6, Bone);
}

void startled(Figure& f, const Act&, int) { f.dot({11, -32}, Gold[1], 2, 6).dot({11, -24}, Gold[1], 2, 2); }

void telephone_then_whistle(Figure& f, const Act&, int frame) {
    // Frame 0 has the receiver and its cord, a later one the whistle, so the poses of
    // sprPrisonOfficer_Alarm must keep their order.
    if (frame == 0) {
        f.limb({{-4, -22}, {-6, -19}, {-3, -16}}, 1.3, far(Blood)).ball({-6, -18}, 1.6, Bone);
        f.outline().line({{-2, -15}, {4, -9}, {12, -8}, {18, -12}}, Blood[3]);
        return;
    }
    f.limb({5, -19}, {9, -19}, {1, 1.7}, Gold).outline();
    for (double turn : {-30, 5, 40}) f.stroke({Point{9, -20} + polar(5, turn), Point{9, -20} + polar(9, turn)}, White);
}

void mug(Figure& f, const Act& pose, int frame) {
    const Point hand = in(pose.near_hand);
    f.block(hand + Point{3, -1}, {2.2, 2.5}, Ember, 6).outline();
    // A drop hops out of the mug: its height over the hand goes 6, 7, 6, 3 while it drifts forward
    // a pixel a frame.
    f.dot(hand + Point{3.0 + frame, -6.0 + frame * (frame - 2)}, Wood[1], 1, 2);
}
}

// Takes any number of arguments, because the preprocessor splits a pose at the commas inside its
// braces. The name is written once and serves both the variable and the sprite.
#define GUARD(name, ...) const Sprite name = guard(#name, __VA_ARGS__)

// clang-format off
GUARD(sprPrisonOfficer_Wait, {{.near_hand = {-5, 10}, .far_hand = {-3, 10}}});
GUARD(sprPrisonOfficer_Wait2, {{.tilt = -8, .near_foot = {-5, 0}, .far_foot = {4, 0}, .near_hand = {-9, 16},
                                .far_hand = {9, 16}, .eye = Act::wide, .mouth_open = true}}, startled);
GUARD(sprPrisonOfficer_run, running({.tilt = 12, .nod = -8, .near_hand = {7, 14}, .far_hand = {11, 17},
                                     .eye = Act::wide, .mouth_open = true}));
GUARD(sprPrisonOfficer_jump, {{.tilt = 4, .nod = -12, .near_foot = {-4, 0}, .far_foot = {5, 5}, .near_hand = {-7, 11},
                               .far_hand = {9, 21}, .eye = Act::shut}});
GUARD(sprPrisonOfficer_jump2, {{.tilt = -4, .nod = 10, .near_foot = {-4, 3}, .far_foot = {5, 1}, .near_hand = {-9, 20},
                                .far_hand = {10, 19}, .eye = Act::wide, .mouth_open = true}});
GUARD(sprPrisonOfficer_run_baton, running({.tilt = 10, .near_hand = {-8, 19}, .far_hand = {9, 14},
                                           .mouth_open = true}), baton);
GUARD(sprPrisonOfficer_attack,
      {{.tilt = -10, .near_foot = {-5, 0}, .far_foot = {5, 0}, .near_hand = {-8, 21}, .far_hand = {8, 14}, .eye = Act::shut},
       {.tilt = -14, .near_foot = {-5, 0}, .far_foot = {5, 1}, .near_hand = {-7, 22}, .far_hand = {8, 15}, .eye = Act::shut},
       {.lift = -1, .tilt = 18, .near_foot = {-6, 0}, .far_foot = {5, 0}, .near_hand = {6, 17}, .eye = Act::shut, .mouth_open = true},
       {.lift = -1, .tilt = 22, .near_foot = {-6, 1}, .far_foot = {5, 0}, .near_hand = {6, 14}, .eye = Act::wide}}, baton);
GUARD(sprPrisonOfficer_Alarm, {{.near_hand = {-6, 18}},
                               {.tilt = 8, .near_foot = {-5, 0}, .far_foot = {4, 0}, .near_hand = {4, 16},
                                .far_hand = {-8, 18}, .eye = Act::shut}}, telephone_then_whistle);
GUARD(sprPrisonOfficer_Hide3, trembling({.near_foot = {-2, 0}, .far_foot = {2, 0}, .near_hand = {5, 12},
                                         .far_hand = {4, 10}, .eye = Act::wide}), mug);

GUARD(sprPrisonOfficer_shoot, trembling({.near_foot = {-5, 0}, .far_foot = {5, 0}, .near_hand = {9, 13},
                                         .far_hand = {9, 12}, .eye = Act::wide}), pistol);
GUARD(sprPrisonOfficer_shoot2,
      {{.tilt = -8, .near_foot = {-5, 0}, .far_foot = {5, 1}, .near_hand = {9, 12}, .far_hand = {9, 11}, .eye = Act::shut},
       {.tilt = -4, .near_foot = {-5, 0}, .far_foot = {5, 0}, .near_hand = {9, 13}, .far_hand = {9, 12}, .eye = Act::shut}},
      pistol_firing);
GUARD(sprPrisonOfficer_shoot3, trembling({.nod = 8, .near_hand = {10, 13}, .far_hand = {6, 9}, .eye = Act::wide,
                                          .mouth_open = true}), pistol_smoking);
// The last argument mirrors him, so in this picture he runs to the left.
GUARD(sprPrisonOfficer_shoot4, running({.tilt = 14, .near_hand = {-10, 19}, .far_hand = {11, 19}, .eye = Act::wide,
                                        .mouth_open = true}), sweat, true);
GUARD(sprPrisonOfficer_shoot5, trembling({.lift = -2, .tilt = -5, .near_foot = {-3, 0}, .far_foot = {3, 0},
                                          .near_hand = {-9, 22}, .far_hand = {10, 22}, .eye = Act::wide}), sweat);
GUARD(sprPrisonOfficer_shoot6, trembling({.lift = -1, .tilt = -16, .nod = -8, .near_foot = {-5, 0}, .far_foot = {5, 3},
                                          .near_hand = {7, 14}, .far_hand = {11, 17}, .eye = Act::shut,
                                          .mouth_open = true}), sweat);
GUARD(sprPrisonOfficer_shootback, running({.tilt = -7, .near_hand = {9, 12}, .far_hand = {-9, 12}, .eye = Act::wide,
                                           .mouth_open = true}, -0.7), pistol);
GUARD(sprPrisonOfficer_shootbackidle, trembling({.lift = -2, .tilt = -8, .near_foot = {-4, 0}, .far_foot = {4, 0},
                                                 .near_hand = {8, 11}, .far_hand = {-9, 13}, .eye = Act::wide}), pistol);
GUARD(sprPrisonOfficer_shootbacktouch, trembling({.lift = -1, .tilt = -18, .nod = -10, .near_foot = {-5, 0},
                                                  .far_foot = {5, 3}, .near_hand = {6, 10}, .far_hand = {11, 18},
                                                  .eye = Act::shut, .mouth_open = true}), pistol);
// clang-format on

// Filed under B: a box from the archive, with boots.
SPRITE(sprPrisonOfficer_Hide, shape(4), [](Figure& f, int frame) {
    f.group({.at = shape(1).origin + Point{0, 8}}, [&] {
        f.ball({-3, -1.5}, {2.5, 1.5}, far(Earth)).ball({4, -1.5}, {2.5, 1.5}, far(Earth));
        // The boots stay put while the box and the cap on it jerk a pixel sideways. Subtracting
        // 0.0 makes the number a double, as braces do not let an int narrow into one.
        f.group({.at = {frame % 2 - 0.0, -3}}, [&] {
            f.block({0, -8}, {9.5, 8}, Wood, 12).dot({-10, -16}, Wood[1], 20, 3).dot({-9, -13}, Wood[3], 18, 1);
            f.dot({-2, -11}, Ink, 10, 4).dot({-1, -10}, White, 3, 2).dot({4, -10}, White, 3, 2);
            f.dot({1, -10}, Ink).dot({6, -10}, Ink).dot({-7, -6}, Cream, 6, 4).dot({-6, -5}, Wood[3], 4, 1);
            f.group({.at = {0, -17}}, [&] { officer::draw_cap(f); });
        });
    });
});

SPRITE(spr_officer_piece, fragment_shape, fragments([](Figure& f) { officer::draw(f, officer::limp[0]); }));
