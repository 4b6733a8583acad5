/*
 * Paints the throne hall in four stages, and the loose ice that hangs and breaks in it. hall()
 * picks the Hour for the stage and lays the layers over one another: wall, cracks, windows, the
 * hole in the middle, columns, roof, courtiers, rubble, throne and, last, the shafts of light.
 * Most helpers take their colours from that Hour, so one table sets the mood of a whole picture.
 * Broken edges and uneven blocks come from scatter and lumps, which are fed with places in the
 * picture. The smaller sprites at the end do without an Hour.
 */
#include "worlds/frost/boss/hall_pictures.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/sky.h"
#include "runtime/canvas.h"

using brush::scatter;

namespace {

// The floor lies sixteen courses of 11 rows down. Windows stand 80 pixels apart around the middle
// at 176, with the columns halfway between them.
constexpr int floor_row = 176, sill = 122;
constexpr double windows[] = {96, 176, 256}, columns[] = {56, 136, 216, 296};

// The night wears on while they fight.
struct Hour {
    Colour sky[4], stone[5];  // from the top down; from light to deep
    Colour light;
    double aurora, sun = 0;  // how strong; how far down
};
// Indexed by the stage, so the order must follow HallStage. Where the aurora is 0 the sun's row is
// used; where it is above 0 the sun is not looked at.
constexpr Hour hours[] = {
    {{0x141c44, 0x1c2e60, 0x24407c, 0x4a86b4}, {0x47709e, 0x35568a, 0x28406c, 0x1d2c56, 0x141c44}, 0x9cf0b0, 1},
    {{0x1c2458, 0x34407c, 0x5d5a9c, 0x9a86bc}, {0x546ea4, 0x3e528c, 0x2e3c6e, 0x222a58, 0x171a44}, 0xc3a6ee, 0.6},
    {{0x3b2a5c, 0x7a3f7c, 0xc4629a, 0xf29a8e}, {0x7468a8, 0x544c8c, 0x3c386e, 0x2c2656, 0x1e1840}, 0xffa0a0, 0, 124},
    {{0x5a86c4, 0xa8b4dc, 0xffd0b8, 0xfff0b0}, {0x9a8cb8, 0x70689c, 0x524e82, 0x3e3a6a, 0x2c2852}, 0xfff08a, 0, 92},
};

// How far a row of a pointed arch reaches to either side.
double arch(double y, double top, double half) {
    // 0 at the tip and 1 where the arch reaches full width, 1.7 times the half width lower: for a
    // top of 30 and a half of 21, about row 66. The square root alone would give a round arch; the
    // last factor pinches it towards a point. Halfway down, 21 becomes 15.8. Rows above the top
    // get 0.
    double down = std::clamp((y - top) / (1.7 * half), 0.0, 1.0);
    return half * std::sqrt(down * (2 - down)) * (0.55 + 0.45 * std::sqrt(down));
}

// Streaks of cloud, lit from below, and the sun on its way up.
Colour morning(const Hour& hour, Colour sky, int x, int y) {
    double from_sun = distance(Point(x, y), {172, hour.sun});
    // The disc and its dithered glow, which fades out between 12 and 24 pixels, come before the
    // clouds and so lie in front of them.
    if (from_sun < 12) return from_sun < 10.5 ? White : Cream;
    if (dithers(x, y, (24 - from_sun) / 12)) return mix(sky, Cream, 0.5);
    auto cloudy = [&](int row) { return row < 74 && brush::lumps(x / 34.0, row / 5.0, 3) > 0.68; };
    if (!cloudy(y)) return sky;
    // A cloud's pixel is bright only if the row below it is clear, which lights the lower edges.
    return cloudy(y + 1) ? mix(sky, hour.sky[2], 0.55) : mix(hour.sky[3], White, 0.25);
}

Colour outside(const Hour& hour, int x, int y) {
    double peaks = sill - 8 - 20 * std::abs(std::fmod(x / 37.0, 2) - 1) * (0.4 + brush::lumps(x / 50.0, 0));
    if (y > peaks) return mix(hour.sky[3], y < peaks + 2 ? Colour(White) : hour.stone[1], y < peaks + 2 ? 0.5 : 0.6);
    Colour sky = brush::shade(hour.sky, y / 108.0, x, y);
    if (hour.aurora == 0) sky = morning(hour, sky, x, y);
    // The aurora hangs above a wavy hem, strongest next to it and gone 36 rows higher. Halving x
    // makes its streaks two pixels wide.
    double hem = 70 + 13 * std::sin(x / 27.0) + 5 * std::sin(x / 9.0), above = hem - y;
    if (hour.aurora > 0 && above > 0 && above < 36) {
        const Colour veil[] = {sky, mix(sky, Mint[2], 0.45), mix(sky, Mint[1], 0.7)};
        sky = brush::shade(veil, hour.aurora * (1 - above / 36) * (0.6 + 0.4 * scatter(x / 2, 3)), x, y);
    }
    // The factor of 400 is more than the picture's width of 352, so no two pixels share a number
    // and the stars do not repeat from row to row.
    return hour.aurora > 0 && scatter(x + 400 * y, 5) > 0.992 ? Sea[1] : sky;
}

void wall(Picture& view, const Hour& hour) {
    for (int y = 0; y < view.height; y++)
        for (int x = 0; x < view.width; x++) {
            // Blocks are 24 by 11, and every other course is shifted by half a block. In course 1
            // the first upright joint therefore falls at x = 12, where along is 24.
            int course = y / 11, along = x + course % 2 * 12;
            // The wall darkens towards the roof, block by block: the border of the deepest tone
            // lies somewhere between rows 22 and 33. Below it some blocks are a step lighter.
            int tone = y < 22 + 11 * scatter(along / 24, course)     ? 4
                       : scatter(along / 24 + 31 * course, 1) > 0.75 ? 2
                                                                     : 3;
            Colour block = mix(hour.stone[tone], hour.stone[3], 0.4);
            view.at(x, y) = y % 11 == 10 || along % 24 == 0 ? hour.stone[4]
                            : y % 11 == 0                   ? mix(block, hour.stone[1], 0.3)
                                                            : block;
        }
}

void window(Picture& view, const Hour& hour, double middle, bool glazed) {
    constexpr double top = 30, half = 21;
    for (int y = top - 6; y < sill + 4; y++)
        for (int x = whole(middle - half - 5); x < middle + half + 5; x++) {
            // Measured from the middle of the pixel, so that both halves of the window match.
            double off = x + 0.5 - middle, wide = std::abs(off);
            // The frame is the same arch, begun 6 rows higher and 4 pixels wider; what lies
            // outside it keeps the wall painted before.
            if (wide > arch(y, top - 6, half + 4)) continue;
            bool open = y < sill && wide < arch(y, top, half);
            // Of a smashed pane only the corners are left.
            bool pane =
                glazed || wide > half - 9 * std::abs(std::sin(y / 7.0 + middle)) * scatter(y / 22, whole(middle));
            // Lead runs down the middle and along two sets of slanted lines, 22 rows apart. 220 is
            // ten times 22, so adding it keeps the remainder from turning negative and moves no
            // line.
            bool lead = wide < 1 || (y + whole(wide)) % 22 == 0 || (y - whole(wide) + 220) % 22 == 0;
            Colour seen = outside(hour, x, y);
            if (!open)
                view.at(x, y) = hour.stone[y == sill ? 0 : off < 0 ? 1 : 2];
            else
                view.at(x, y) = !pane ? seen : lead ? hour.stone[2] : mix(seen, hour.stone[0], glazed ? 0.1 : 0.5);
        }
}

void icicles(Canvas& c, double from, double to, double top, double longest, const Hour& hour) {
    for (double x = from; x < to; x += 5) {
        // Squaring makes long icicles rare: a scatter of 0.5 gives 0.44 of the longest, so 10.5
        // pixels out of 24. None is shorter than a quarter.
        double tip = top + longest * (0.25 + 0.75 * std::pow(scatter(whole(x), whole(top)), 2));
        c.triangle({x, top}, {x + 5, top}, {x + 2.5, tip}, hour.stone[2]);
        c.triangle({x, top}, {x + 2.5, top}, {x + 2.5, tip}, hour.stone[1]);
    }
}

// Snapped off at `top`, if that is below the roof.
void column(Canvas& c, double x, double top, const Hour& hour) {
    constexpr int flutes[] = {1, 0, 0, 1, 0, 1, 1, 2, 1, 2, 2, 3, 2, 4};
    for (int i = 0; i < 14; i++) {
        // A broken top slopes by half a pixel for each flute and is chipped in steps two pixels
        // wide. Starting from 34 it comes down to 45.5 at most, just above the capital at 46; a
        // larger value would leave that ring hanging in the air.
        const double jag = top > 0 ? top + 0.5 * i + 5 * scatter(i / 2, whole(x)) : 0;
        c.box({x - 7 + i, jag, x - 6 + i, floor_row}, hour.stone[flutes[i]]);
        if (top > 0) c.box({x - 7 + i, jag, x - 6 + i, jag + 2}, mix(hour.stone[0], hour.light, 0.5));
    }
    for (double y : {46, 164}) {
        c.box({x - 10, y, x + 10, y + (y > 100 ? 12 : 6)}, hour.stone[1]);
        c.box({x - 10, y, x + 10, y + 1}, hour.stone[0]);
        c.box({x + 5, y + 1, x + 10, y + (y > 100 ? 12 : 6)}, hour.stone[2]);
    }
    icicles(c, x - 10, x + 10, 52, 14, hour);
}

// The court: leftovers, each in a block of ice with its label.
void courtiers(Picture& view, const Hour& hour) {
    // Pulls each colour most of the way towards the stone, so that whatever is in the ice stays in
    // the background.
    auto dim = [&](const Ramp& r) {
        return Ramp{mix(r[1], hour.stone[2], 0.62), mix(r[2], hour.stone[2], 0.62), mix(r[3], hour.stone[3], 0.62),
                    mix(r[4], hour.stone[3], 0.62)};
    };
    Figure f(view);
    int which = 0;
    for (double x : {32, 82, 110, 162, 190, 320}) {
        // Must be read before the switch below moves `which` on. The second of each three gets the
        // taller block, 34 in place of 27: those at 82 and 190.
        double high = 27 + 7 * (which % 3 == 1);
        f.group({.at = {x, floor_row}}, [&] {
            f.dot({-11, -high}, hour.stone[1], 22, whole(high)).dot({-10, 1 - high}, hour.stone[2], 20, whole(high));
            switch (which++ % 3) {
                case 0: f.limb({-4, -5}, {1, -13}, 1.5, dim(Bone)).ball({2, -16}, {5.5, 6.5}, dim(Wood)); break;
                case 1:
                    f.limb({1, -22}, {-1, -4}, {4.5, 1}, dim(Ember));
                    for (double leaf : {-4, 1, 5}) f.limb({1, -25}, {leaf, -30}, 1.3, dim(Leaf));
                    break;
                default:
                    for (Point pea : {Point{-4, -6}, {4, -6}, {0, -12}, {0, -19}}) f.ball(pea, 3.8, dim(Leaf));
            }
            f.stroke({{-8, 8 - high}, {-3, 3 - high}}, hour.stone[0]).dot({3, -7}, hour.stone[0], 6, 4);
        });
    }
    f.outline(Colour{});
}

// Its back is a fan of frozen cutlery.
void throne(Picture& view, const Hour& hour) {
    const Ramp silver{mix(hour.stone[0], White, 0.3), hour.stone[0], hour.stone[1], hour.stone[2]};
    const Ramp seat{hour.stone[1], hour.stone[2], hour.stone[3], hour.stone[4]};
    Figure f(view);
    // From the outside in, so that the middle piece overlaps its neighbours. The fan spreads to 48
    // degrees, and the pieces shorten from 74 to 56. By distance from the middle they are fork,
    // spoon, knife and fork.
    for (int i : {-3, 3, -2, 2, -1, 1, 0})
        f.group({.at = {throne_x, 156}, .tilt = 16.0 * i}, [&] {
            double top = -74 + 6 * std::abs(i);
            f.part([&] {
                f.limb({0, 0}, {0, top + 16}, 1.7, silver);
                if (std::abs(i) == 1)
                    return void(f.ball({0, top + 10}, {5.5, 9}, silver).ball({0.5, top + 10}, {3, 6}, far(silver)));
                if (std::abs(i) == 2)
                    return void(f.form({{-2, top + 26, cusp}, {-2, top, cusp}, {4, top + 9}, {4, top + 24}}, silver,
                                       {.puff = 0.3}));
                f.ball({0, top + 15}, {5.5, 5}, silver);
                for (double tine : {-4, 0, 4}) f.limb({tine, top + 14}, {tine, top}, {1.4, 0.8}, silver);
            });
        });
    // Painted after the fan, because the seat has to cover the point where all the handles meet.
    f.group({.at = {throne_x, floor_row}}, [&] {
        f.form({{-21, -8, cusp}, {-22, -40}, {0, -54}, {22, -40}, {21, -8, cusp}}, seat, {.puff = 0.4});
        for (Point button : {Point{0, -42}, {-9, -33}, {9, -33}, {0, -25}}) f.dot(button, hour.stone[4], 2, 2);
        f.part([&] { f.block({0, -14}, {23, 5}, far(silver)); });
        for (double side : {-25, 25})
            f.part([&] { f.block({side, -16}, {4, 13}, far(silver)).ball({side, -30}, 5, silver); });
        f.dot({-34, -7}, hour.stone[1], 68, 7).dot({-34, -7}, hour.stone[0], 68, 1);
    });
    f.outline(Colour{});
}

// It runs down the joints, as cracks do, and thins out.
void crack(Canvas& c, int x, int courses, const Hour& hour) {
    // x moves along with the crack, but each bend is measured from this first place, so it wanders
    // about 7 pixels to either side and does not drift away.
    const int seed = x;
    for (int course = 1; course <= courses; course++) {
        // Row 10, 21 and so on: the dark joint under each course. The crack follows the joint
        // sideways, then drops to the next one. Its last four courses are thinner; with 7 courses,
        // the first three are wide.
        const double top = 11 * course - 1, wide = course < courses - 3 ? 2 : 1;
        const int next = seed + whole(14 * scatter(course, seed)) - 7;
        const Colour gleam = mix(hour.stone[1], hour.light, 0.25);
        c.line(Point(x, top + 1), Point(next + 1, top + 1), gleam);
        c.line(Point(next + wide, top), Point(next + wide + 2, top + 11), gleam);
        // After the gleam, which is offset by a pixel or so and would otherwise cover the dark
        // line.
        c.line(Point(x, top), Point(next, top), Ink);
        c.line(Point(next, top), Point(next + 2, top + 11), Ink, 1, wide);
        x = next + 2;
    }
}

// The middle bay has come down, block by block, and has taken the arch of its window along.
bool fallen(int x, int y) {
    // Works in half blocks of 12 pixels, with the same shift as the wall, so that the hole follows
    // its joints.
    const int course = y / 11, shift = course % 2 * 12, block = (x + shift) / 12;
    const double aside = std::abs(block * 12 + 6 - shift - 176);
    const double chipped = 5 * brush::lumps(x / 4.0, y / 4.0, 2) - 2.5;
    // The hole narrows on the way down, from at least 84 pixels a side at the top to no less than
    // 27, and ends after eight courses, at row 88. Both the block and the chipped pixel must lie
    // within reach.
    const double reach = std::max(27.0, 84 - 9.5 * course + 16 * scatter(course, x < 176 ? 2 : 4));
    return course < 8 && std::max(aside, std::abs(x - 176.0) + chipped) < reach;
}

void breach(Picture& view, const Hour& hour) {
    for (int y = 0; y < sill; y++)
        for (int x = 64; x < 288; x++) {
            if (!fallen(x, y)) continue;
            const int outward = x < 176 ? -1 : 1;
            // No edge is painted where the hole runs into the window, or a rim of stone would
            // cross the open arch.
            const bool over_window = y > 80 && std::abs(x - 176) < 21;
            if (!fallen(x, y + 2) && !over_window)
                view.at(x, y) = mix(hour.stone[0], hour.light, 0.45);
            else if (!fallen(x + 3 * outward, y) && !over_window)
                view.at(x, y) = hour.stone[outward < 0 ? 2 : 1];  // the wall's thickness
            else
                view.at(x, y) = outside(hour, x, y);
        }
}

void rubble(Picture& view, const Hour& hour) {
    const Ramp stone{hour.stone[0], hour.stone[1], hour.stone[2], hour.stone[3]};
    Figure f(view);
    for (int i = 0; i < 11; i++) {
        // Every third block from the second on lies 6 pixels higher, on top of the others.
        const double x = 122 + 10 * i + 4 * scatter(i, 1), high = i % 3 == 1 ? 9 : 3;
        f.group({.at = {x, floor_row - high}, .tilt = 70 * scatter(i, 6) - 35}, [&] {
            f.part([&] { f.block({0, 0}, {8, 4.5}, stone, 9); }, {.shadow = 1});
        });
    }
    f.outline(Colour{});
}

void hall(Picture& picture, int stage) {
    const Hour& hour = hours[stage];
    Picture view(352, 224);
    Canvas c(view);
    wall(view, hour);
    if (stage >= cracked_hall)
        for (int x : {32, 120, 232, 318}) crack(c, x, stage == cracked_hall ? 7 : 12, hour);
    // All panes are whole at first, the left one breaks with the cracks, and none survives the
    // breach.
    for (double x : windows) window(view, hour, x, stage == whole_hall || (stage == cracked_hall && x != 96));
    for (double x : windows) icicles(c, x - 25, x + 25, sill + 4, 12, hour);
    const bool breached = stage >= broken_hall;
    if (breached) breach(view, hour);
    // Only the columns at 136 and 216 stand within 50 of the middle; they snap at 20 and 34. The
    // others pass 0, which means whole.
    for (double x : columns) column(c, x, !breached || std::abs(x - 176) > 50 ? 0 : x < 176 ? 20 : 34, hour);
    // Two stretches of roof that meet at 175, until the breach leaves 85 to 270 open.
    for (auto [from, to] : {std::pair{0.0, breached ? 85.0 : 175.0}, {breached ? 270.0 : 175.0, 352.0}}) {
        c.box({from, 0, to, 5}, hour.stone[2]);
        icicles(c, from, to, 5, 24, hour);
    }
    courtiers(view, hour);
    if (breached) rubble(view, hour);
    throne(view, hour);
    // The light comes last and falls across everything. Each shaft is as wide as its window,
    // drifts 0.36 pixels to the right with each row and fades in over 40 rows. Later stages make
    // it stronger, from 0.05 up to 0.125.
    for (double x : windows)
        for (int y = 70; y < floor_row; y++) {
            double slant = (y - 70) * 0.36;
            c.box({x - 21 + slant, double(y), x + 21 + slant, y + 1.0}, hour.light,
                  (0.05 + 0.025 * stage) * std::min(1.0, (y - 70) / 40.0));
        }
    picture = brush::with_margin(view);
}

constexpr Ramp clear_ice{White, Sea[1], Sea[2], Sea[3]}, dim_ice{0x9cc8e4, 0x6a98c4, 0x47709e, 0x2c4878};

}

// The frame number is the stage, which is how the hall asks for it.
SPRITE(sprThroneHall, brush::whole_view(4), [](Picture& picture, int frame) { hall(picture, frame); });

// Ice lollies for candles.
SPRITE(sprIceChandelier, {.width = 60, .height = 62, .origin = {30, 0}}, [](Figure& f, int) {
    f.group({.at = {30, 0}}, [&] {
        // The chain keeps to the rows above the lamp's body, so the fallen chandelier can be shown
        // without it by cutting the picture. The origin at the top lets it swing from its hook.
        for (double y = 2; y < 28; y += 4) f.ball({0, y}, {1.5, 2.2}, far(dim_ice));
        for (double x : {-24, -12, 12, 24}) {
            double cup = 40 + (std::abs(x) < 20 ? 3 : 0);
            f.line({{0, 38}, {x * 0.6, cup + 7}, {x, cup}}, dim_ice[2], 2).ball({x, cup}, {4, 1.5}, dim_ice);
            f.dot({x - 1, cup - 4}, dim_ice[3], 2, 3)
                .block({x, cup - 8}, {2.5, 4.5}, {Mint[1], Mint[2], Mint[2], Mint[3]}, 3);
            f.flat({{x - 2, cup + 1}, {x + 2, cup + 1}, {x, cup + 12}}, dim_ice[2]);
        }
        f.limb({0, 28}, {0, 42}, {2, 4.5}, dim_ice).flat({{-3, 45}, {3, 45}, {0, 61}}, dim_ice[1]);
    });
    f.outline(Colour{});
});

SPRITE(sprIceGallery, {.width = 146, .height = 26, .origin = {1, 1}, .body = {1, 1, 145, 9}}, [](Figure& f, int) {
    // Icicles get shorter to the right as x / 190 grows. They hang below the body box, which ends
    // at 9, so they are no part of what one stands on.
    for (int x = 2; x < 140; x += 6)
        f.flat({{x + 0.0, 7}, {x + 5.0, 7}, {x + 2.5, 11 + 13 * scatter(x, 7) * (1 - x / 190.0)}}, Sea[x % 4 ? 1 : 2]);
    f.dot({1, 1}, Sea[2], 144, 7).dot({1, 1}, White, 144, 2).dot({1, 3}, Sea[1], 144, 2).dot({1, 7}, Sea[3], 144, 1);
    for (int x = 20; x < 140; x += 24) f.stroke({{x + 0.0, 3}, {x - 3.0, 7}}, Sea[3]);
});

SPRITE(sprIcicle, {.width = 11, .height = 22, .origin = {5, 21}, .body = {3, 4, 8, 20}}, [](Figure& f, int) {
    // The tip is at the origin, so the icicle's y tells where its point is: that is what meets the
    // floor.
    f.flat({{1, 1}, {10, 1}, {8, 9}, {5.5, 21}, {3, 10}}, Sea[2]).flat({{1, 1}, {6, 1}, {5.5, 21}, {3, 10}}, White);
    f.dot({6, 1}, Sea[1], 2, 8);
});

SPRITE(sprIceShards, {.width = 10, .height = 10, .origin = {5, 5}, .frames = 6}, [](Figure& f, int frame) {
    f.group({.at = {5, 5}, .tilt = 67.0 * frame}, [&] {
        f.flat({{-3, -2}, {4, -1}, {-1, 3}}, clear_ice[2 + frame % 2]).stroke({{-2, -2}, {2, -1}}, White);
    });
});
