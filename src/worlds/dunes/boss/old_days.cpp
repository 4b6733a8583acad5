/*
 * Shows small gaslit pictures in the air, one at a time, fading each in and out. Each drawing is
 * laid out around (0, 0), and the sprite's painter picks one by frame number. Other code asks for
 * a picture by setting picture; step() turns that into frame and opacity, and draw() puts the
 * result on the canvas over a glow. A new picture has to wait until the old one has faded out.
 */
#include "worlds/dunes/boss/old_days.h"

#include "art/figure.h"
#include "runtime/canvas.h"

namespace {

constexpr Ramp gas{0xd8fce8, 0x84d8a8, 0x3c9c80, 0x205c58}, dim{0x3c9c80, 0x2c7c70, 0x205c58, 0x184448};

void watch(Figure& f) {
    f.strand({{-2, -22}, {6, -28}, {16, -25}, {26, -29}}, 1, dim)
        .ball({0, 0}, 17, gas)
        .ball({0, 0}, 13, {White, gas[1], gas[2], gas[3]});
    f.block({0, -18}, {3, 3}, gas).line({{0, 0}, {0, -10}}, dim[4], 2).line({{0, 0}, {7, 4}}, dim[4], 2);
    for (int hour = 0; hour < 12; hour += 3) f.dot(polar(11, 30.0 * hour), dim[4]);
}
void gloves(Figure& f) {
    f.hand({.at = {-10, 16}, .tilt = 80, .scale = 2.2}, gas, Figure::spread_hand);
    f.hand({.at = {12, 16}, .tilt = 100, .scale = 2.2, .mirrored = true}, gas, Figure::spread_hand);
}
void tails(Figure& f, bool has_head) {
    if (has_head)
        f.ball({0, -21}, {6, 7}, gas)
            .dot({-3, -24}, dim[4], 2, 2)
            .dot({2, -24}, dim[4], 2, 2)
            .dot({-2, -18}, dim[4], 5, 1);
    f.form({{-12, -9, cusp},
            {0, -13},
            {12, -9, cusp},
            {11, 12, cusp},
            {5, 28, cusp},
            {0, 12},
            {-5, 28, cusp},
            {-11, 12, cusp}},
           dim);
    f.flat({{-4, -11}, {4, -11}, {0, 4}}, gas[1])
        .limb({-13, -7}, {-16, 12}, 2.6, dim)
        .limb({13, -7}, {16, 12}, 2.6, dim);
    f.ball({-16, 15}, 2.6, gas).ball({16, 15}, 2.6, gas);
}
void her_visit(Figure& f) {
    // The tips fan out wider than the roots and sink with the square of the distance: the middle
    // flame reaches y -24, the outermost -24 + 9 = -15.
    for (int flame = -3; flame <= 3; flame++)
        f.limb({flame * 5.0, -6}, {flame * 7.5, -24.0 + flame * flame}, {4, 0.6}, gas);
    f.ball({0, 0}, {16, 15}, dim).flat({{-11, -4}, {-2, 0}, {-10, 3}}, White).flat({{11, -4}, {2, 0}, {10, 3}}, White);
    f.flat({{-8, 7}, {9, 5}, {4, 11}}, White).ball({0, 17}, {27, 3.5}, gas);
}
void spoons(Figure& f) {
    for (int spoon = -3; spoon <= 3; spoon++) {
        // The middle spoon stands at 90 degrees and the last at 90 - 51 = 39. Its bowl is tilted
        // by the same -51, which keeps it in line with the handle.
        const Point bowl = Point{0, 24} + polar(42, 90 - 17.0 * spoon);
        f.limb({0, 24}, bowl, 1.1, dim).group({.at = bowl, .tilt = -17.0 * spoon}, [&] { f.ball({}, {4, 6}, gas); });
    }
}
// Lowering the body by 4 opens a gap at the neck: the head ends at y -15, the collar starts near
// -9, and the dashes run between them at -12.
void the_cut(Figure& f) {
    f.group({.at = {0, 4}}, [&] { tails(f, false); });
    f.ball({0, -22}, {6, 7}, gas)
        .dot({-3, -25}, dim[4], 2, 3)
        .dot({2, -25}, dim[4], 2, 3)
        .ball({0.5, -18}, {1.5, 2}, Ramp(dim[4]));
    for (double x = -26; x < 26; x += 7) f.dot({x, -12}, White, 4, 1);  // cut here
}
void bell_and_needle(Figure& f) {
    f.ball({-6, 4}, 13, gas)
        .line({{-18, 5}, {-6, 8}, {6, 5}}, dim[4], 2)
        .ball({-6, 11}, 2.5, dim)
        .block({-6, -11}, {3, 3}, gas);
    f.line({{-6, -12}, {2, -24}, {14, -14}, {24, -20}}, gas[2]).limb({14, 18}, {24, -20}, {0.6, 1.4}, gas);
}
void empty_seat(Figure& f) {
    f.form({{-15, -22}, {0, -26}, {15, -22}, {16, 4, cusp}, {-16, 4, cusp}}, dim).block({0, 8}, {18, 5}, gas, 4);
    f.limb({-19, -2}, {-19, 20}, 2, dim).limb({19, -2}, {19, 20}, 2, dim);
    for (double turn : {272, 300, 330, 358}) f.stroke({{-14, -20}, Point{-14, -20} + polar(17, turn)}, gas[1]);
    for (double out : {7, 13})  // nobody has sat here for a while
        f.stroke({Point{-14, -20} + polar(out, 272), Point{-14, -20} + polar(out - 1, 300),
                  Point{-14, -20} + polar(out - 1, 330), Point{-14, -20} + polar(out, 358)},
                 gas[1]);
}
void bow_tie(Figure& f) {
    f.form({{-2, 0}, {-24, -12, cusp}, {-22, 0}, {-24, 12, cusp}}, gas)
        .form({{2, 0}, {24, -12, cusp}, {22, 0}, {24, 12, cusp}}, gas);
    f.block({0, 0}, {4, 5}, dim);
}
void bill(Figure& f) {
    f.group({.tilt = 6}, [&] {
        f.flat({{-13, -24}, {13, -24}, {13, 20}, {8, 24}, {3, 20}, {-3, 24}, {-8, 20}, {-13, 24}}, gas[1]);
        for (double row : {-18, -12, -6, 0}) f.dot({-9, row}, dim[3], 11, 1).dot({5, row}, dim[3], 4, 1);
        f.line({{-9, 7}, {9, 7}}, dim[4], 2).dot({4, 11}, Blood[2], 6, 3);
    });
}

}

SPRITE(sprOldDays, {.width = 76, .height = 68, .origin = {38, 36}, .frames = 10}, [](Figure& f, int line) {
    // The index is the sprite's frame and is not checked, so this list and .frames have to keep
    // the same length, and its order is the numbering that picture uses.
    constexpr void (*memories[])(Figure&) = {
        watch,   gloves, [](Figure& f) { tails(f, true); }, her_visit, spoons, the_cut, bell_and_needle, empty_seat,
        bow_tie, bill};
    f.group({.at = {38, 36}}, [&] { memories[line](f); });
    f.outline(Colour{});
});

void OldDays::step() {
    age++;
    // The frame changes only at opacity 0, so one picture is not swapped for another in plain
    // sight. From 0.85 the old one takes ten steps of 0.09 to go, and the new one seventeen of
    // 0.05 to come. Asking again for the picture that is still fading brings it back from where it
    // is.
    if (picture != nothing && (opacity == 0 || frame == picture)) {
        frame = picture;
        opacity = approach(opacity, 0.85, 0.05);
    } else
        opacity = approach(opacity, 0, 0.09);
}

void OldDays::draw(Canvas& canvas) {
    if (opacity == 0) return;
    const double up = std::round(2 * wave(age, 150));
    // The discs overlap and add up: the middle gets three layers of light, the outer ring one.
    // Scaling by opacity lets the glow fade with the picture.
    for (double radius : {44, 34, 24}) canvas.circle({x, y + up}, radius, gas[4], 0.14 * opacity, Blend::add);
    canvas.sprite(*sprite, frame, x, y + up, {.opacity = opacity});
}
OBJECT(OldDays, Instance).sprite(sprOldDays).depth(20);
