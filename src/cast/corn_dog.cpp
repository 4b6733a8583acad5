/*
 * Draws the corn dog in two ways: as food on a stick that shrinks bite by bite, and as a living
 * figure that takes its poses from Vuntari. The living one reuses his pose tables and sprite
 * shape, so its frames match his in number and size, and only the startled poses are its own.
 * Poses measure height upwards while the figure's y grows downwards, hence the minus signs in
 * draw_alive.
 */
#include "cast/corn_dog.h"

namespace {

// Browner than the devil, or it would vanish in his arms.
constexpr Ramp fried{Gold[2], Gold[3], Wood[2], Wood[3]};

// The drawing keeps a reference to the array, not a copy, so the poses must live as long as the
// sprite. The tables' length becomes the number of frames.
template <std::size_t count>
Sprite alive(const char* name, const Pose (&poses)[count]) {
    return {name, vuntari::shape(count, {16, 29, 14}), [&poses](Figure& f, int frame) {
                f.group({.at = vuntari::shape(1, {16, 29, 14}).origin}, [&] { corn_dog::draw_alive(f, poses[frame]); });
            }};
}

const Pose startled[] = {{.lean = -8, .ears = -6, .perk = 2, .eye = Pose::wide},
                         {.hips = {0, -1}, .lean = -5, .ears = 10, .perk = 1, .eye = Pose::wide}};

}

void corn_dog::draw(Figure& f, int bites, const Ramp& batter) {
    f.limb({0, 3}, {0, -13}, 0.8, {Bone[1], Bone[1], Wood[1], Wood[1]});
    if (bites >= bites_in_all) return;
    // Each bite lowers the top by 3: from -16 when whole to -7 after the third. The fourth leaves
    // the bare stick.
    const double top = -16.0 + 3 * bites;
    f.part(
        [&] {
            // The default batter is swapped for the browner ramp, told by its second tone; the
            // zigzag still uses the batter's own.
            f.limb({0, -6}, {0, top}, 3.4, batter[1] == Gold[1] ? fried : batter);
            for (double y = -4.5; y > top; y -= 4) f.stroke({{-1.5, y}, {1.5, y - 2}, {-1.5, y - 4}}, batter[1]);
            if (bites > 0) f.ball({0, top - 2}, {2.8, 1.5}, Cream).ball({0, top - 2}, {1.6, 1}, Ember[2]);
        },
        {.shadow = 1});
}

void corn_dog::draw_alive(Figure& f, const Pose& pose) {
    const Point hips{pose.hips.x * 0.5, -5 - pose.hips.y * 0.7};
    const Figure::Place body{.at = hips, .tilt = -0.7 * pose.lean};
    auto leg = [&](double side, Point foot, const Ramp& skin, const Ramp& shoe) {
        const Point ankle{foot.x, -foot.y - 1.6};
        f.limb(hips + Point{side, 0}, ankle, 1.2, skin).ball(ankle + Point{0.5, 0}, {2.6, 1.6}, shoe);
    };
    f.group(body, [&] { f.limb({-3, -2}, {-11, 0.5 - pose.ears / 8}, 0.9, {Bone[1], Bone[1], Wood[1], Wood[1]}); });
    leg(1.5, pose.far_foot, far(Lilac), far(Wood));
    leg(-1.5, pose.near_foot, Lilac, Wood);
    f.group(body, [&] {
        for (int side : {-1, 1})
            f.group({.at = {side * 2.6, -15}, .tilt = pose.ears}, [&] {
                f.limb({0, 0}, {side * 1.2, -5 - pose.perk}, {2, 0.6}, Lilac);
            });
        f.limb({0, -4}, {0, -11.5}, 5.3, {Gold[2], Gold[2], Gold[3], Wood[2]});
        f.stroke({{-3, -14}, {-1, -12}, {-4, -10}, {-1, -8}, {-3, -6}, {2, -4}, {-2, -2}}, Gold[1]);
        if (pose.eye == Pose::wide)
            f.dot({1, -13}, White, 4, 4).dot({3, -12}, Ink, 1, 2);
        else
            f.dot({0, -12}, White, 2, 3).dot({2, -12}, Ink, 1, 3);
    });
    // Drawn last, so the arm lies over the body.
    if (const Point hand = pose.far_hand; hand.y > 18)
        f.limb(hips + Point{1, -7}, {hand.x, -hand.y - pose.hips.y}, 1.2, Lilac);
}

const Sprite sprPlayerIdle_corndog = alive("sprPlayerIdle_corndog", vuntari::idle);
const Sprite sprPlayerRun_corndog = alive("sprPlayerRun_corndog", vuntari::run);
const Sprite sprPlayerJump_corndog = alive("sprPlayerJump_corndog", vuntari::jump);
const Sprite sprPlayerSlide_corndog = alive("sprPlayerSlide_corndog", vuntari::slide);
const Sprite sprPlayerLedgeGrab_corndog = alive("sprPlayerLedgeGrab_corndog", vuntari::ledge);
const Sprite sprPlayerStartled_corndog = alive("sprPlayerStartled_corndog", startled);
