/*
 * Paints the station front, the lamp, the tram and the shelter. The large pictures are built on a
 * Canvas from back to front, each step covering what lies beneath, so the order of the calls
 * decides what is seen. Masonry, arches and domes are worked out pixel by pixel from a few
 * measurements, with brush noise for wear and growth. Tram and shelter share one way of painting a
 * roof, and its place in the picture has to agree with the blocks that roomWater_Fight lays there.
 */
#include "worlds/sunken/boss/forecourt_pictures.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/fonts.h"
#include "runtime/canvas.h"

namespace {

// The ramps are read with subscripts 1 to 4, but lamplight below is a plain array and starts at 0.
constexpr Ramp stone{0x5c9490, 0x3f7478, 0x2c5664, 0x1c3c50}, copper{0x4ca08c, 0x2f8078, 0x206064, 0x174450};
constexpr Colour lamplight[] = {0xffdc98, 0xf2a468, 0xc0704c, 0x7a4a48};

void ashlar(Canvas& c, const Box& wall) {
    for (int y = whole(wall.top); y < wall.bottom; y++)
        for (int x = whole(wall.left); x < wall.right; x++) {
            // Courses are 6 pixels high and blocks 14 long, with every second course shifted by
            // half a block. Rows 0 to 5 have joints at x 0 and 14, rows 6 to 11 at 7 and 21.
            // Counting from the canvas and not from the wall keeps the courses of neighbouring
            // walls level.
            const int along = x + y / 6 % 2 * 7;
            const bool joint = y % 6 == 0 || along % 14 == 0, shaded = x > wall.right - 5 || y < wall.top + 3;
            // Each block gets one number and so one tint. The factor 50 keeps the courses apart as
            // long as a row has fewer than 50 blocks; this 224-pixel picture needs at most 17.
            const Colour block = mix(stone[2], stone[3], brush::scatter(along / 14 + 50 * (y / 6), 1) * 0.8);
            c.point(x, y, shaded ? mix(block, stone[4], 0.7) : joint ? stone[3] : block);
        }
    c.box({wall.left - 3, wall.top - 4, wall.right + 3, wall.top}, stone[2]);
    c.box({wall.left - 3, wall.top - 4, wall.right + 3, wall.top - 3}, stone[1]);
    // Streaks of copper green run down from the ledge, one pixel wide each. Squaring makes long
    // ones rare: a product of 0.5 gives 5.5 pixels, not 11.
    for (double x = wall.left - 2; x < wall.right + 2; x++)
        c.box({x, wall.top - 1, x + 1,
               wall.top + 22 * std::pow(brush::scatter(whole(x), 3) * brush::lumps(x / 8, wall.top), 2)},
              copper[1 + whole(x) % 3]);
}

void archway(Canvas& c, double middle, double spring, double radius, double foot, bool lit) {
    for (int y = whole(spring - radius - 4); y < foot; y++)
        for (int x = whole(middle - radius - 4); x < middle + radius + 4; x++) {
            // How far the pixel lies outside the opening. Above the spring line this is the
            // distance to a circle; below it the height counts as 0, so the same formula gives
            // straight sides. Up to 0 is the opening, then comes one pixel of dark edge and two of
            // stone rim.
            const double across = x + 0.5 - middle, out = std::hypot(across, std::max(0.0, spring - y)) - radius;
            // Upright bars stand 8 pixels apart, counted from the middle. They fill the round top
            // of each arch, but go down to the foot only where the radius is under 12, which
            // leaves the wide entrance open.
            const bool bar =
                std::abs(y - spring) < 1 || ((y < spring || radius < 12) && whole(std::abs(across) - 0.5) % 8 == 0);
            if (out < 3)
                c.point(x, y,
                        out > 1 ? stone[1]
                        : out > 0 || bar || !lit
                            ? stone[4]
                            : brush::shade(lamplight, (foot - y) / (foot - spring + radius), x, y));
        }
}

void dome(Canvas& c, Point foot, double half, double height) {
    for (int y = whole(foot.y - height); y < foot.y; y++) {
        // Half the width of an ellipse at this row. Measuring at the pixel's middle keeps the root
        // above 0 even in the top row, where height 20 and half 19 give about 4.2, so the division
        // below is sound.
        const double wide = half * std::sqrt(1 - std::pow((foot.y - y - 0.5) / height, 2));
        for (int x = whole(foot.x - wide); x < foot.x + wide; x++) {
            const double round = (x - foot.x) / wide;
            // The ribs are spaced by share of the row's width, 0.4 apart from edge to edge, and so
            // they draw together towards the top.
            c.point(x, y,
                    std::fmod(round + 1, 0.4) < 0.07 ? copper[4] : brush::shade(copper.tone, 0.45 + round / 2, x, y));
        }
    }
    c.box({foot.x - 1, foot.y - height - 8, foot.x + 1, foot.y - height}, copper[2]);
}

}

SPRITE(sprStationFront, {.width = 224, .height = 176, .origin = {112, 172}}, [](Picture& picture, int) {
    Canvas c(picture);
    // The dome goes first, because the ledge of the wall after next reaches up to y 62 and hides
    // its foot at 64.
    dome(c, {142, 64}, 50, 34);
    ashlar(c, {44, 96, 220, 176});
    ashlar(c, {92, 66, 192, 176});
    dome(c, {27, 30}, 19, 20);
    ashlar(c, {8, 34, 46, 176});
    c.circle({26, 54}, 13, stone[1]);
    c.circle({26, 54}, 11, lamplight[0]);
    c.line({26, 54}, Point{26, 54} + polar(9, 210), stone[4]);
    c.line({26, 54}, Point{26, 54} + polar(6, 280), stone[4], 1, 2);
    archway(c, 26, 92, 5, 110, false);
    for (double x : {26, 206}) archway(c, x, 128, 8, 156, false);
    archway(c, 68, 128, 8, 156, true);
    archway(c, 142, 130, 30, 176, true);
    for (double x : {124, 142, 160}) {  // turnstiles against the light
        c.box({x - 2, 156, x + 2, 176}, lamplight[3]);
        c.line({x, 159}, {x + 9, 157}, lamplight[3]);
        c.line({x, 160}, {x + 7, 166}, lamplight[2]);
    }
    c.box({112, 78, 172, 93}, stone[1]);
    c.box({113, 79, 171, 92}, stone[4]);
    c.text("STATION", 142, 86, {.font = &font_dialogue, .colour = lamplight[1], .across = 0.5, .down = 0.5});
});

SPRITE(sprForecourtLamp, {.width = 36, .height = 76, .origin = {18, 75}}, [](Figure& f, int) {
    f.limb({18, 74}, {18, 14}, {2, 1}, far(stone))
        .block({18, 69}, {3.5, 7}, far(stone), 4)
        .ball({18, 40}, {2.5, 1.5}, stone);
    f.line({{6, 22}, {10, 28}, {18, 25}, {26, 28}, {30, 22}}, stone[4]);
    for (Point at : {Point{6, 17}, Point{18, 9}, Point{30, 17}})
        f.ball(at, 4, {Cream, lamplight[0], lamplight[1], lamplight[2]})
            .ball(at - Point{0, 3}, {4.5, 2.5}, far(stone), 0);
    f.outline(Colour{});
});

// Roofs that he can stand on have ink round them and a light edge.
static void roof(Canvas& c, const Box& top) {
    // The ink lies one pixel outside the box; the box itself is the surface he stands on.
    c.box({top.left - 1, top.top - 1, top.right + 1, top.bottom + 1}, Ink);
    c.box(top, copper[2]);
    c.box({top.left, top.top, top.right, top.top + 3}, 0x6cb07c);
    c.box({top.left, top.top, top.right, top.top + 1}, 0xb4e08c);
    for (double x = top.left; x < top.right; x++)
        c.box(
            {x, top.bottom, x + 1, top.bottom + 16 * std::pow(brush::scatter(whole(x), 3) * brush::lumps(x / 6, 2), 2)},
            copper[1 + whole(x) % 2]);
}

SPRITE(sprSunkenTram, {.width = 136, .height = 100, .origin = {68, 100}}, [](Picture& picture, int) {
    constexpr Ramp paint{0xa8785c, 0x845850, 0x5c4048, 0x3a2c3c}, ivory{0xb4bc98, 0x8c9c84, 0x64786c, 0x40545c};
    Canvas c(picture);
    c.line({60, 36}, {96, 6}, stone[4], 1, 2);
    c.ring({98, 4}, 3, stone[4]);
    // Wheels before the body, so that its lower edge covers their tops.
    for (double x : {34, 102}) {
        c.circle({x, 94}, 9, paint[4]);
        c.ring({x, 94}, 6, stone[2]);
    }
    c.box({7, 40, 129, 68}, ivory[2]);
    c.box({7, 40, 129, 45}, ivory[4]);
    c.box({5, 68, 131, 89}, paint[2]);
    c.box({5, 68, 131, 70}, paint[1]);
    c.box({5, 84, 131, 89}, paint[3]);
    c.box({2, 89, 134, 92}, paint[4]);
    for (int pane = 0; pane < 7; pane++) {
        // The remainder is 0 only for panes 0 and 6, at x 10 and 112, and these two become the
        // doors.
        const double x = 10 + 17 * pane, foot = pane % 6 ? 65 : 88;  // doors at both ends
        c.box({x, 48, x + 14, foot}, pane == 4 ? lamplight[2] : stone[4]);
        c.box({x + 1, 50, x + 14, 65}, pane == 4 ? lamplight[1] : stone[3]);
        c.line({x + 3, 58}, {x + 9, 52}, pane == 4 ? lamplight[0] : stone[2]);
        if (pane % 6) {
            c.frame({x, 72, x + 14, 82}, paint[3]);
        } else {
            c.box({x + 1, 67, x + 14, 87}, paint[3]);
            c.box({x + 7, 50, x + 8, 87}, stone[4]);
        }
    }
    for (int barnacle = 0; barnacle < 26; barnacle++) {
        // Squaring crowds the barnacles towards the left end and the bottom edge: two values of
        // 0.5 give x 37 and y 85.5.
        const Point at{6 + 124 * std::pow(brush::scatter(barnacle, 1), 2),
                       89 - 14 * std::pow(brush::scatter(barnacle, 2), 2)};
        c.box({at.x, at.y, at.x + 2, at.y + 2}, ivory[2 + barnacle % 2]);
    }
    c.box({56, 26, 80, 36}, stone[4]);
    c.text("LAST", 68, 31, {.font = &fontButtons, .colour = lamplight[1], .across = 0.5, .down = 0.5});
    roof(c, {4, 36, 132, 41});
});

SPRITE(sprTramShelter, {.width = 52, .height = 42, .origin = {26, 42}}, [](Picture& picture, int) {
    Canvas c(picture);
    c.box({7, 6, 45, 30}, stone[3]);
    c.box({11, 12, 22, 26}, 0x8c9c84);  // the timetable
    // The remainder makes the printed lines uneven: those at 14, 16 and 18 end at x 18, 19 and 20.
    for (double line = 14; line < 25; line += 2) c.box({13, line, 20 - std::fmod(line, 3), line + 1}, stone[3]);
    c.box({7, 32, 45, 35}, 0x845850);
    for (double x : {5, 44}) {
        c.box({x, 6, x + 3, 42}, stone[2]);
        c.box({x, 6, x + 1, 42}, stone[1]);
    }
    roof(c, {2, 2, 50, 7});
});
