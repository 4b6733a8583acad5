/*
 * Draws furniture and ornaments for the clouds out of simple shapes. draw_column, draw_cloud_heap
 * and draw_wing add a part to any figure, placed by its foot or shoulder; the old column and the
 * lamp below use the first and the last. Each sprite's function gets a frame number and reads it
 * as a variant, a pose or both, and a MOVES line after some of them sets how they stir. Shapes
 * cover what was drawn before them, and the soft_ink outline goes round what is there when it is
 * called, so the order of calls matters throughout.
 */
#include "worlds/clouds/decor.h"

#include "art/scenery_kit.h"
#include "art/soil.h"

void draw_column(Figure& f, Point foot, double height, double radius, const Ramp& stone) {
    const int half = whole(radius), tall = whole(height);
    const Point top = foot - Point{0, height};
    for (int x = -half; x < half; x++) {
        // With a radius of 6, x from -6 to -3 takes tone 1, -2 to 2 takes tone 2 and 3 to 5 takes
        // tone 3. Every third line, at -4, -1, 2 and 5, goes one tone further, which makes the
        // grooves. The ramp is thus read up to index 4.
        const int tone = x < -half / 3 ? 1 : x < half / 2 ? 2 : 3;
        f.dot(top + Point{double(x), 0}, stone[tone + ((x + half) % 3 == 2)], 1, tall);
    }
    f.dot(top + Point{-radius, 5}, stone[4], 2 * half, 1).block(top + Point{0, 2.5}, {radius + 2, 2.5}, brass, 6);
    for (double side : {-1, 1})
        f.ball(top + Point{side * (radius + 1), 4}, 2.6, brass)
            .dot(top + Point{side * (radius + 1) - 0.5, 3.5}, brass[4]);
    f.block(foot - Point{0, 4}, {radius + 1, 1.5}, brass, 6).block(foot - Point{0, 1.5}, {radius + 3, 1.5}, stone, 9);
}

void draw_cloud_heap(Figure& f, Point foot, double width, const Ramp& ramp) {
    // At least 2, so that the division below is never by zero and the front row has a puff. A
    // width of 52 gives 4: five puffs in the back row, i from 0 to 4, and three in the front row,
    // i from 1 to 3.
    const int puffs = std::max(2, whole(width / 13));
    for (int row = 0; row < 2; row++)
        for (int i = row; i <= puffs - row; i++) {
            const double size = 6.5 + among(4, i, whole(width), row);
            const double x = (i / double(puffs) - 0.5) * (width - 20) + 4 * row;
            f.ball(foot + Point{x, row ? -3.0 : -7.0}, {size + 1, size - row}, row ? far(ramp) : ramp);
        }
}

void draw_wing(Figure& f, const Figure::Place& shoulder, const Ramp& ramp) {
    f.group(shoulder, [&] {
        // Counts down so that the longest feather, number 0, is drawn last and lies over the
        // others. Its tip is at (19, -9); that of number 3 is at (10.6, 3.6).
        for (int feather = 3; feather >= 0; feather--)
            f.strand({{1, 0}, {7 - feather * 0.5, -4 + feather * 2.0}, {19 - feather * 2.8, -9 + feather * 4.2}},
                     {2.6, 1.4}, ramp, {.shadow = 1});
    });
}

SPRITE(sprFilingCabinet, standing(26, 48), [](Figure& f, int variant) {
    const int drawers = 2 + variant;
    const double top = 47 - drawers * 9;
    f.dot({4, top}, lapis[3], 18, 48).dot({4, top}, lapis[1], 15, 1).dot({19, top}, lapis[4], 3, 48);
    for (int drawer = 0; drawer < drawers; drawer++) {
        // One drawer stands open: the first for an even variant, the second for an odd one. open
        // also counts as a number below, so that front sits 1 lower as well as 3 further left.
        const bool open = drawer == variant % 2;
        const Point at{open ? 2.0 : 5.0, top + 2 + drawer * 9 + open};
        if (open)
            f.flat({at + Point{1, 0}, at + Point{2, -5}, at + Point{8, -3}, at + Point{11, -4}, at + Point{12, 0}},
                   Cream);
        f.dot(at, lapis[2], 13, 7)
            .dot(at, lapis[1], 13, 1)
            .dot(at + Point{4, 2}, Cream, 5, 1)
            .dot(at + Point{4, 4}, brass[2], 5, 1);
    }
    f.outline(soft_ink);
});

SPRITE(sprPaperwork, standing(22, 40), [](Figure& f, int variant) {
    // Variant 2 makes ten files, stacked upwards from y = 37 by 3 each, so the top one lies at 10.
    for (int file = 0; file < 4 + 3 * variant; file++) {
        const Point at{3 + among(3, file, variant, 1) + 1.6 * wave(file, 9), 37.0 - 3 * file};
        const Ramp& cover = file % 4 == 1 ? velvet : file % 4 == 3 ? lapis : brass;
        f.dot(at, cover[2], 13, 3).dot(at + Point{2, 1}, Cream, 11, 1).dot(at + Point{0, 2}, cover[3], 13, 1);
    }
    f.outline(soft_ink);
});
MOVES(sprPaperwork, {.leans = 1});

SPRITE(sprOfficeCypress, standing(22, 58), [](Figure& f, int variant) {
    constexpr Ramp leaves{0x8cdcb0, 0x48a894, 0x2c747c, 0x28486c};
    f.limb({11, 50}, {11, 26}, 1, far(brass));
    if (variant == 2) {
        f.ball({11, 38}, {8, 6}, leaves).ball({11, 26}, {6, 5}, leaves);
    } else {
        const double top = 3 + 14 * variant;
        f.form({{11, top, cusp}, {16, top + 15}, {18, 38}, {11, 46}, {4, 38}, {6, top + 15}}, leaves);
        // The folds start 12 below the tip and stop before 42: five on the tall tree, from 15 to
        // 39, and three on the one whose tip is at 17.
        for (double y = top + 12; y < 42; y += 6) f.fold({{7, y + 2}, {11, y + 1}, {15, y - 3}}, 1.4);
    }
    f.block({11, 53}, {5, 5}, brass, 3)
        .block({11, 49}, {7, 1.5}, brass, 6)
        .dot({6, 57}, brass[3], 10, 1)
        .outline(soft_ink);
});
MOVES(sprOfficeCypress, {.leans = 1.5});

// The third needs a new bulb.
SPRITE(sprHaloLamp, standing(36, 60, 6), [](Figure& f, int frame) {
    // Six frames are three lamps in two poses: frame 4 is lamp 1 in pose 1. The poses = 2 in MOVES
    // has to agree with this split.
    const int variant = frame % 3, pose = frame / 3;
    const double top = 11 + 8 * (variant == 1);
    f.limb({18, 58}, {18, top + 4}, 1, lapis).block({18, 56}, {3.5, 4}, lapis, 3).ball({18, 44}, 2, brass);
    for (bool left : {true, false})
        draw_wing(f, {.at = {left ? 15.0 : 21.0, top + 4}, .tilt = 12.0 * pose, .scale = 0.66, .mirrored = left});
    // Lamps 0 and 1 are lit in both poses, lamp 2 only in pose 1, so it flickers as the poses
    // change.
    const bool lit = variant < 2 || pose;
    f.ball({18, top}, 5.5, lit ? Ramp{White, Cream, Gold[1], Gold[2]} : far(lapis));
    f.ring({18, top}, {2.2, 5}, brass[2]);
    f.block({18, top + 6}, {3.5, 1.5}, brass, 4).ball({18, top - 6}, {2.5, 2}, brass).outline(soft_ink);
});
MOVES(sprHaloLamp, {.poses = 2, .pace = 34});

SPRITE(sprOldColumn, standing(24, 66), [](Figure& f, int variant) {
    draw_column(f, {12, 66}, variant == 0 ? 50 : 44, 6);
    if (variant == 0) {
        f.ball({12, 10}, {6, 5.5}, lapis).block({12, 4}, {4, 1.4}, brass, 5).dot({7, 9}, brass[2], 10, 1);
    } else {
        // The column is drawn whole, and then all above a ragged line is covered with Colour{},
        // near y = 38 for variant 1 and y = 50 for variant 2. The outline has to wait until after
        // this to follow the break.
        const double stump = 26 + 12 * variant;
        f.flat({{0, 0}, {24, 0}, {24, stump + 4}, {15, stump - 1}, {11, stump + 2}, {7, stump - 5}, {0, stump - 5}},
               Colour{});
    }
    f.outline(soft_ink);
});

SPRITE(sprWaitingSeats, standing(46, 24), [](Figure& f, int variant) {
    f.dot({3, 17}, brass[3], 40, 2).dot({7, 17}, brass[3], 2, 7).dot({37, 17}, brass[3], 2, 7);
    for (double x : {9, 23, 37}) f.block({x, 9}, {5.5, 6}, far(velvet), 3).block({x, 15}, {6.5, 2}, velvet, 4);
    if (variant == 1) f.dot({19, 10}, Cream, 8, 3).dot({20, 11}, lapis[2], 5, 1);  // a ticket keeps the seat
    if (variant == 2) f.block({37, 10}, {5, 3.5}, Wood, 6).ring({37, 6}, 2, Wood[3], 0, 180);
    f.outline(soft_ink);
});

SPRITE(sprStandingHarp, standing(30, 42, 1), [](Figure& f, int) {
    f.strand({{9, 39}, {18, 28}, {26, 12}}, {3, 1.6}, far(brass)).limb({6, 39}, {5, 5}, 1.6, brass);
    f.strand({{5, 5}, {11, 4}, {17, 11}, {22, 12}, {26, 10}}, 1.9, brass)
        .ball({5, 4}, 2.8, brass)
        .block({9, 40}, {7, 2}, brass, 5);
    f.outline(soft_ink);
    // The strings come after the outline, so they stay thin lines without a dark edge.
    for (auto [x, top, length] : {std::array{9, 7, 28}, {12, 8, 23}, {15, 12, 15}, {18, 14, 9}})
        f.dot({double(x), double(top)}, Cream, 1, length);
});

SPRITE(sprHolyWaterCooler, standing(18, 36, 4), [](Figure& f, int pose) {
    f.block({9, 27}, {6, 9}, alabaster, 9)
        .dot({6, 22}, alabaster[4], 6, 6)
        .dot({7, 22}, brass[1], 4, 1)
        .dot({6, 28}, brass[2], 6, 1);
    f.limb({9, 14}, {9, 17}, 2, Sea).block({9, 9}, {6, 7}, Sea, 3.5).dot({4, 7}, Sea[1], 10, 1);
    // The bubble climbs 2 a pose, from y = 14 to 8, and wavers between x = 9 and 10.
    f.dot({9.0 + pose % 2, 14.0 - 2 * pose}, White).outline(soft_ink);
});
MOVES(sprHolyWaterCooler, {.poses = 4, .pace = 12});

SPRITE(sprQueuePost, standing(10, 19, 1), [](Figure& f, int) {
    f.limb({5, 18}, {5, 5}, 1, brass).ball({5, 3.5}, 2.4, brass).ball({5, 19}, {4, 2.5}, brass).outline(soft_ink);
});
SPRITE(sprQueueRope, {.width = 32, .height = 11}, [](Figure& f, int) {
    f.strand({{2, 2}, {8, 6}, {16, 7.5}, {24, 6}, {30, 2}}, 1.2, velvet).outline(soft_ink);
});
// constinit makes the compiler insist on a constant initialiser, so the garland is ready before
// any code runs that sets up objects at start.
constinit const Garland queue_ropes{sprQueuePost, sprQueueRope, {0, -14}, 2};
