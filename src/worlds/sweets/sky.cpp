/*
 * Gives each of the seven courses its colours, its sun and its degree of melting, all read from
 * one table whose row number is the course. A room's name is looked up there, and the number found
 * then picks the palette for the scenery, the frame of the sun, the rays painted into the sky and
 * the sway of a backdrop. A room outside the table gets the first course. Within the chrome rooms
 * the palette still applies, but the sun is another and the rays are left out. Course numbers are
 * used as indices without a check, so they must lie between 0 and last_course.
 */
#include "worlds/sweets/sky.h"

#include <array>

#include "art/figure.h"
#include "art/sky.h"
#include "effects/backdrops.h"
#include "effects/chrome.h"
#include "runtime/room.h"
#include "state/room_names.h"

namespace {

// One row of the table. The level is the room's name to be matched, and the position of the row is
// the course itself, so rows can't be reordered without changing which look a level gets.
struct Course {
    std::string_view level;
    Colour sky[4], hills[3], icing[4];
    Point sun;
    double twist;  // turns of the sun's rays, from there to the edge of the sky
    double glare;  // how much they stand out
    double sway;   // pixels by which the hills lose their shape
};

// clang-format off
constexpr Course courses[last_course + 1] = {
    {roomLevel_5_fixed,  {0xf07cb4, 0xff9cc0, 0xffc8c8, 0xfff0d8}, {0xf4a0c4, 0xd878a8, 0xa8548c},
                         {0xfff4f8, 0xffc0dc, 0xf08cbc, 0xc4609c}, {120, 46},  0,    0.14, 0},
    {roomLevel2_5_fixed, {0xf0708c, 0xff9890, 0xffc498, 0xfff0b8}, {0xf49c9c, 0xd47090, 0x9c4c80},
                         {0xfff8f0, 0xffd0d0, 0xf498a8, 0xc4608c}, {262, 48}, 0.08, 0.18, 0.8},
    {roomLevel3_5_fixed, {0x9c68cc, 0xc888dc, 0xf0acdc, 0xffdce0}, {0xc890d4, 0xa06cbc, 0x744c98},
                         {0xfff4f8, 0xffc0dc, 0xf08cbc, 0xb45ca4}, {226, 42}, 0.2,  0.2,  1.8},
    {roomLevel4_5_fixed, {0x6c5cc4, 0xb070d0, 0xf098b8, 0xffe090}, {0xb880c4, 0x8860b0, 0x584488},
                         {0xfffce8, 0xfff0a0, 0xf0b870, 0xc07868}, {110, 56}, 0.4,  0.22, 3},
    {roomLevel5_5_fixed, {0x5878c4, 0x70b0d0, 0xc8c0e0, 0xffd0e0}, {0x90acd0, 0x6c84b8, 0x4c5890},
                         {0xfff4fc, 0xf4c8f0, 0xc898e0, 0x8c68b8}, {240, 60}, 0.65, 0.24, 4.2},
    {roomLevel6_5_fixed, {0xc8509c, 0xc890a0, 0xa8d8a0, 0xf0f8b0}, {0x88c0a4, 0x589890, 0x406078},
                         {0xf8fff0, 0xd0f4c8, 0x88d0a8, 0x589090}, {176, 260}, 0.95, 0.27, 5.5},
    {roomLevel7_5_fixed, {0x28584c, 0x488c54, 0x98c454, 0xe0ec80}, {0x68ac6c, 0x3c8460, 0x24544c},
                         {0xf8ffc8, 0xd0ec70, 0x90bc48, 0x548440}, {150, 50}, 1.4,  0.3,  7.5},
};
// clang-format on

void draw_rays(Picture& sky, const Course& course) {
    constexpr int rays = 9;
    for (int y = 0; y < sky.height; y++)
        for (int x = 0; x < sky.width; x++) {
            const double right = x - course.sun.x, down = y - course.sun.y;
            // The angle is counted in turns, from -0.5 to 0.5, and the twist is added by the
            // square root of the distance: in full at 600 pixels, by half at 150. The rays
            // therefore bend most near the sun and straighten further out.
            const double turn = std::atan2(down, right) / (2 * std::numbers::pi) +
                                course.twist * std::sqrt(std::sqrt(right * right + down * down) / 600);
            // Eighteen wedges of 20 degrees, every other one lightened. As their number is even,
            // light and dark still alternate where the angle jumps from half a turn to minus half.
            if (whole(std::floor(turn * rays * 2)) & 1) sky.at(x, y) = mix(sky.at(x, y), course.sky[3], course.glare);
        }
}

}

int course_of(std::string_view room) {
    const Course* found = std::ranges::find(courses, room, &Course::level);
    return found == std::end(courses) ? 0 : int(found - courses);
}

int course_now() { return course_of(room.name); }

// The looks are built once, at the first call, and live as long as the program, so the reference
// may be kept.
const WorldLook& look_of_course(int course) {
    static const auto looks = [] {
        std::array<WorldLook, last_course + 1> all;
        for (int i = 0; i <= last_course; i++) {
            // The shared look comes first and fills whatever a course does not set; its sky, hills
            // and lip are then overwritten.
            all[i] = sweets_look;
            std::ranges::copy(courses[i].sky, all[i].sky);
            std::ranges::copy(courses[i].hills, all[i].hills);
            std::ranges::copy(courses[i].icing, all[i].lip);
        }
        return all;
    }();
    return looks[course];
}

void melt(Picture& picture, int course) {
    const double sway = courses[course].sway;
    if (sway == 0) return;
    constexpr int shaped_rows = 130;  // below them a layer is plain
    const int width = picture.width, rows = std::min(shaped_rows, picture.height);
    // A copy to read from, because the rows are overwritten from the top while lower ones still
    // need what stood there.
    Picture firm(width, rows);
    std::copy_n(picture.row(0), width * rows, firm.row(0));
    std::vector<int> sag(width);
    // Both waves fit a whole number of times into the width, 3 and 13, so the sag is the same at
    // both sides and the backdrop still joins. It runs from 0 to twice the sway, at most 15 pixels
    // in the last course.
    for (int x = 0; x < width; x++)
        sag[x] = whole(sway * (1 + 0.7 * wave(x, width / 3.0) + 0.3 * wave(x, width / 13.0)));
    for (int y = 0; y < rows; y++) {
        // The width is added before the remainder so that a shift to the left does not give a
        // negative column.
        int from = (width + whole(sway * wave(y, 38))) % width;
        for (int x = 0; x < width; x++) {
            // What sinks leaves emptiness above it, and what sinks past the last shaped row is
            // lost: the picture wraps sideways but not downwards.
            picture.at(x, y) = y < sag[x] ? Colour{} : firm.at(from, y - sag[x]);
            if (++from == width) from = 0;
        }
    }
}

// It is high from the start. By the sixth course it has three eyes, and has begun to run.
static void draw_sun(Figure& f, int course) {
    const WorldLook& look = look_of_course(course);
    // Gold up to course 3, then a third of the way to green with each further course.
    const Colour ripe = mix(Gold[1], Leaf[1], std::max(0, course - 3) / 3.0), deep = mix(Ember[3], look.sky[0], 0.35);
    const Ramp skin{mix(ripe, look.sky[3], 0.5), mix(ripe, look.sky[2], 0.3), mix(ripe, look.sky[1], 0.55),
                    mix(deep, ripe, 0.3)};
    for (int i = 0; i < 12; i++) {
        // The curl grows by 3.5 degrees a course, and the middle of a ray takes 0.3 of it, so the
        // rays bend instead of merely turning.
        const double way = i * 30 + 9, curl = course * 3.5;
        f.strand({polar(22, way), polar(29, way + curl * 0.3), polar(34 + i % 2 * 3, way + curl)}, {4, 1}, skin,
                 {.shadow = 0, .lined = false});
    }
    f.ball({0, 0}, 25, skin);
    // No drips before course 3, then one more with each course. The remainders scatter them: x is
    // -10, 9 and -4 for the first three.
    for (int i = 0; i < course - 2; i++) {
        const double x = (i * 19 + 6) % 32 - 16, end = 25 + course * 2 + i * 5 % 9;
        f.limb({x, 18}, {x, end}, {2, 3}, skin);
    }
    // An eye that spins is a pale disc with a spiral of 800 degrees, a little over two turns.
    // Otherwise it is an ordinary eye whose lid lifts as the courses go by.
    auto eye = [&](Point at, double size, bool spins) {
        if (!spins) {
            f.eye(at, {size, size * 0.8}, {.skin = skin, .iris = deep, .pupil = 0.5, .lid = 0.55 - 0.14 * course});
            return;
        }
        std::vector<Point> spiral;
        for (double turn = 0; turn < 1; turn += 0.02)
            spiral.push_back(at + polar(turn * size, turn * 800) - Point{0.5, 0.5});
        f.block(at, size + 1.5, Ramp(Cream), 2).stroke(spiral, deep);
    };
    // The left eye goes first, at course 3, and the right one follows at course 4.
    eye({-10, -4}, course < 2 ? 5.5 : 7, course >= 3);
    eye({10, -4.0 + course / 3}, 5.5, course >= 4);
    if (course >= 5) eye({1, -17}, 4.5, false);
    const double grin = 11 + course * 1.2;
    f.block({-17, 6}, {3.5, 2}, Ramp(Pink[2]), 2).block({17, 6}, {3.5, 2}, Ramp(Pink[2]), 2);
    f.part(
        [&] {
            f.form({{-grin, 7, cusp},
                    {0, 9},
                    {grin, 7, cusp},
                    {grin * 0.6, 15.0 + course * 0.5},
                    {-grin * 0.6, 15.0 + course * 0.5}},
                   Ramp(deep));
            f.patch({{-20, 4, cusp}, {20, 4, cusp}, {20, 9, cusp}, {0, 12}, {-20, 9, cusp}}, Ramp(Cream));
        },
        {.shadow = 0, .lined = false});
    if (course >= 2) f.limb({3, 16}, {4, 15.0 + course * 2}, 3.2, Pink);
}

// There is no frame for the last course, since sun_of() gives that one sprSourSun.
SPRITE(sprRipeningSun, {.width = 80, .height = 92, .origin = {40, 40}, .frames = last_course},
       [](Figure& f, int course) {
           f.group({.at = {40, 40}, .tilt = course % 2 ? -2.0 * course : 2.0 * course}, [&] { draw_sun(f, course); });
           f.outline(Colour{});
       });

// By the last course it has bitten into something.
SPRITE(sprSourSun, {.width = 80, .height = 80, .origin = {40, 40}}, [](Figure& f, int) {
    constexpr Ramp peel{0xf8fca8, 0xe0ec6c, 0xb8d050, 0x88ac48};
    for (int ray = 0; ray < 14; ray++) {
        const Point middle{40, 38};
        const double way = ray * 360 / 14.0;
        f.flat({middle + polar(22, way - 13), middle + polar(ray % 2 ? 32 : 37, way + 6), middle + polar(22, way + 13)},
               peel[2 + ray % 2]);
    }
    f.form({{40, 13}, {60, 22}, {66, 38}, {58, 57}, {40, 63}, {22, 57}, {14, 38}, {20, 22}}, peel);
    for (double side : {-1, 1}) {
        f.line({{40 + 17 * side, 27}, {40 + 6 * side, 33, cusp}, {40 + 18 * side, 36}}, Leaf[4], 2);
        f.fold({{40 + 15 * side, 42}, {40 + 11 * side, 48}, {40 + 14 * side, 55}})
            .fold({{40 + 2 * side, 20}, {40 + 3 * side, 28}});
    }
    // Four lines straight through the middle of the mouth make eight creases round it.
    for (int pucker = 0; pucker < 4; pucker++)
        f.line({Point{40, 49} + polar(6, pucker * 45 + 20), Point{40, 49} + polar(6, pucker * 45 + 200)}, Leaf[3]);
    f.ball({40, 49}, 2.5, Leaf[4]).outline(Colour{});
});

static const Sprite* sun_of(int course) {
    if (in_chrome()) return &sprStonersun;
    return course == last_course ? &sprSourSun : &sprRipeningSun;
}

class objSky_PP : public Sky {
public:
    objSky_PP() : Sky(look_of_course(course_now()), sun_of(course_now()), courses[course_now()].sun) {
        // The course serves as the frame, so the animation has to stand still or the sun would
        // ripen while one watches.
        frame = course_now();
        animation_speed = 0;
        if (!in_chrome()) draw_rays(picture, courses[course_now()]);
    }
};
OBJECT(objSky_PP, Instance).depth(1000);
