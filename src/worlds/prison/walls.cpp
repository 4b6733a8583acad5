// The two leaves of the outer wall, for a demon who does not fit through the door.
#include "art/figure.h"
#include "art/remains.h"
#include "art/soil.h"
#include "music/sounds.h"
#include "props/breakable_wall.h"

class objdemoncred;
class objShake_demon_end;

constexpr Ramp masonry{0xa4a8a8, 0x84888c, 0x62666e, 0x464a56};
// The body leaves a margin of one pixel all round, and the 16 by 80 stones fill it exactly.
constexpr Sprite::Shape leaf_of_wall{.width = 18, .height = 82, .origin = {9, 73}, .body = {1, 1, 17, 81}};

static void lay_courses(Figure& f, int bond) {
    f.dot({1, 1}, masonry[4], 16, 80);
    for (int course = 0; course < 10; course++) {
        // The joint alternates from course to course, and bond swaps the order, so the two leaves
        // do not repeat each other. With bond 0 the top course splits at 12, into stones 11 and 4
        // pixels wide.
        const int joint = (course + bond) % 2 ? 6 : 12;
        for (auto [left, right] : {std::pair{1, joint}, {joint + 1, 17}}) {
            // Seven of the eight rows are stone; the eighth and the joint column let the dark
            // ground show as mortar.
            f.dot(Point(left, 1 + 8 * course), masonry[among(3, left, course, bond) ? 2 : 3], right - left, 7);
            f.dot(Point(left, 1 + 8 * course), masonry[1], right - left, 1);
        }
    }
}

SPRITE(sprwall_prison1, leaf_of_wall, [](Figure& f, int) {
    lay_courses(f, 0);
    for (double x : {4, 6, 8, 10}) f.dot({x, 51}, Bone[2], 1, 5);  // somebody's days
    f.stroke({{3, 55}, {11, 51}}, Bone[1]);
});
SPRITE(sprwall_prison2, leaf_of_wall, [](Figure& f, int) {
    lay_courses(f, 1);
    f.stroke({{16, 26}, {11, 33}, {13, 39}, {7, 47}, {8, 53}}, Ink);
    for (double x : {3, 8, 12}) f.ball({x + 1, 79}, {3, 2}, far(Leaf));
});
SPRITE(sprwall_prisonpieces, fragment_shape, [](Figure& f, int frame) {
    // Later frames are turned further, and the width cycles through 4, 3.4 and 2.8, so the pieces
    // look different.
    f.group({.at = {6, 6}, .tilt = 35.0 * frame}, [&] { f.block({0, 0}, {4.0 - frame % 3 * 0.6, 2.5}, masonry, 7); });
});

class PrisonWall : public BreakableWall {
public:
    PrisonWall() { pieces = &sprwall_prisonpieces; }
};
OBJECT(PrisonWall, BreakableWall).depth(1).touches<objdemoncred>(&Instance::destroy);

VARIANT(objwall_prison1, PrisonWall, {}).sprite(sprwall_prison1);

class objwall_prison2 : public PrisonWall {
public:
    objwall_prison2() { crash = &snd_boxbreak; }
    void destroyed() override {
        PrisonWall::destroyed();
        // Only this leaf adds the shake, so it comes once when both fall.
        create<objShake_demon_end>(x, y);
    }
};
OBJECT(objwall_prison2, PrisonWall).sprite(sprwall_prison2);
