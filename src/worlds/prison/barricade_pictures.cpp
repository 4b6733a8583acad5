// All that is left of the night shift, and a desk on castors.
#include "worlds/prison/barricade_pictures.h"

#include "worlds/prison/decor.h"
#include "worlds/prison/doctor_pictures.h"

namespace {

// The three barricade sprites share this size and origin, so swapping one for another leaves the
// desk where it was.
constexpr Sprite::Shape shape(int frames) { return {.width = 100, .height = 68, .origin = {58, 50}, .frames = frames}; }
constexpr double floor_line = 17;

void draw_desk(Figure& f) {
    for (double x : {-40, -22, -4}) f.ball({x, 14.5}, 2.5, far(Steel)).dot({x - 1, 14}, Steel[1]);
    draw_plate(f, -44, 8, 46, 4, far(Wood));
    draw_plate(f, -42, 0, 29, 9, Wood);
    draw_plate(f, -44, -2, 33, 3, Wood);
    for (double x : {-31, -22}) f.dot({x, 2}, Wood[4], 1, 6).dot({x + 3, 4}, Gold[1], 3, 1);
    // A pile of five files, 3 pixels apiece and shifted by one pixel in turn. Files 1 and 4 are
    // gold: file 4 lands at x -42, y -17.
    for (int file = 0; file < 5; file++)
        f.dot({-42.0 + file % 2, -5.0 - 3 * file}, file % 3 == 1 ? Gold[2] : Cream, 11, 2)
            .dot({-42.0 + file % 2, -3.0 - 3 * file}, Bone[3], 11, 1);
    for (double x : {-43, -49})
        f.part([&] {
            f.block({x, 1}, {5.5, 14}, far(Steel), 5).dot({x - 3, -9}, Sea[1], 6, 3).dot({x - 5, 0}, Gold[2], 10, 3);
            for (double stripe : {-4, 0}) f.stroke({{x + stripe, 2}, {x + stripe + 2, 0}}, Ink, 2);
        });
}

OfficerPose pose_in(int moment, int who) {
    using namespace barricade;
    // The height of 15 matters: draw_shift adds the steel piece in front when the near hand is at
    // 15 or higher. The dark and the startled poses, at 11 and 13, go without it.
    const Point aim{10, 15};
    switch (moment) {
        case standing: return {.near_foot = {-4, 0}, .far_foot = {4, 0}, .near_hand = aim, .far_hand = {9, 13}};
        case in_the_dark: return {.nod = -22, .near_hand = {6, 11}, .eye = OfficerPose::wide, .mouth_open = who == 1};
        // Shares the pose below. What sets one_has_heard apart is the man who has turned, and
        // draw_shift gives him a later pose.
        case searching:
        case one_has_heard: return {.tilt = 8, .near_hand = aim, .far_hand = {9, 12}, .eye = OfficerPose::wide};
        case all_have_seen:
            return {.tilt = -9, .nod = -6, .near_hand = {7, 13}, .eye = OfficerPose::wide, .mouth_open = true};
        // Takes too_late and whatever lies beyond it.
        default:
            return {.lift = -1,
                    .tilt = -12,
                    .near_foot = {-4, 0},
                    .far_foot = {4, 2},
                    .near_hand = {-8, 21},
                    .far_hand = {10, 22},
                    .eye = OfficerPose::shut,
                    .mouth_open = true,
                    .bareheaded = true};
    }
}

// Each stands where he will die. The two at the back push.
void draw_shift(Figure& f, int moment, int stride = -1) {
    // Measured from the sprite's origin. The x values are repeated, added to the barricade's
    // position, where its script creates the fallen men.
    constexpr Point places[] = {{-21, -2}, {-6, 8}, {6, floor_line}, {24, floor_line}};
    constexpr int the_doctor = 1, the_last = 3;
    f.group({.at = shape(1).origin}, [&] {
        draw_desk(f);
        for (int who = 0; who < 4; who++) {
            // One man turns before the rest. At one_has_heard, which is 3, the last man gets
            // max(3, 4), the pose of all_have_seen, while the others keep looking ahead. At
            // too_late the maximum stays 5 and they share the final pose.
            const bool has_turned =
                moment > barricade::one_has_heard || (moment == barricade::one_has_heard && who == the_last);
            OfficerPose pose = pose_in(has_turned ? std::max<int>(moment, barricade::all_have_seen) : moment, who);
            // A stride of -1 means a standing picture. Otherwise only the two at the back take
            // their feet from the run, one step apart: at stride 0 they use steps 2 and 3.
            if (stride >= 0 && who > the_doctor) {
                pose.near_foot = officer::run[(stride + who) % 6].near_foot;
                pose.far_foot = officer::run[(stride + who) % 6].far_foot;
            }
            f.group({.at = places[who], .mirrored = !has_turned}, [&] {
                f.part(
                    [&] {
                        if (who == the_doctor) return doctor::draw(f, pose);
                        officer::draw(f, pose);
                        // Tested before the hand's height, because the last pose has its hand at
                        // 21 and would otherwise get the steel piece as well.
                        if (pose.bareheaded)
                            f.group({.at = {-7, -35}, .tilt = 30}, [&] { officer::draw_cap(f); });
                        else if (pose.near_hand.y >= 15)
                            f.group({.tilt = -pose.tilt}, [&] {
                                f.dot({10, -18}, Steel[2], 6, 2).dot({10, -16}, Steel[4], 2, 2);
                            });
                    },
                    {.shadow = 1});
            });
        }
    });
}

}

// The frame number is itself the moment, so the six frames must match the enum in count and order.
SPRITE(sprPrisonBaracade, shape(6), [](Figure& f, int frame) { draw_shift(f, frame); });
// Here the frame is the stride, and the moment stays at searching.
SPRITE(sprBaracadeCreeping, shape(6), [](Figure& f, int frame) { draw_shift(f, barricade::searching, frame); });
SPRITE(sprOfficerBaracadeBlank, shape(1), [](Figure& f, int) {
    f.group({.at = shape(1).origin}, [&] {
        draw_desk(f);
        // Three caps for three officers; the doctor wears none.
        for (Point at : {Point{-36, -18}, {14, 15}, {33, 15}}) f.group({.at = at}, [&] { officer::draw_cap(f); });
    });
});
SPRITE(sprPocketTorch, {.width = 12, .height = 8, .origin = {10, 4}}, [](Figure& f, int) {
    f.limb({2, 4}, {7, 4}, 1.2, Ember).block({8.5, 4}, {1.5, 2.5}, Steel).dot({10, 2}, Cream, 1, 4);
});
