/*
 * Paints the bowling alley in code: the two stuffs its map is built of, its landmarks, its neon
 * and its smaller furniture. A stuff carries a function that weaves its grain, while a sprite
 * carries one that draws a single frame into a Figure. That frame number may mean a pose, a
 * variant or both at once, and where MOVES follows, it says how many poses there are. Pins and
 * bowls come from two shared helpers, which scale from landmark down to rack.
 */
#include "worlds/clouds/levels/bowling_alley_pictures.h"

#include "art/scenery_kit.h"
#include "worlds/clouds/decor.h"

namespace {
constexpr Ramp ivory{0xc0dcf0, 0x88acd4, 0x5874a8, 0x384474}, marbled{0x60d8d0, 0x2c9cb4, 0x246494, 0x243868};
constexpr Colour neon_pink = 0xff70b8, neon_mint = 0x70f0d8, unlit = 0x24183c;
}

// ---- What it is built of

static void weave_lane(Grain& grain) { lay_bricks(grain, {4, 48, 96, 140, 34, 70, 8}); }
const Stuff lane_stuff{.weave = weave_lane,
                       .bright = 26,
                       .fade = 14,
                       .darkest = 70,
                       .rounding = 1,
                       .rough = 0,
                       .overhang = 0,
                       .built = true,
                       .soil = Ramp{0xf8c878, 0xd8904c, 0x9c5844, 0x54304c},
                       .lip = Ramp{White, 0xffe8a8, 0xf8c878, 0xd8904c}};

// The carpet that all bowling alleys have: rings and zigzags.
static void weave_carpet(Grain& grain) {
    for (int y = 0; y < Grain::size; y += 16)
        for (int x = 0; x < Grain::size; x += 16) {
            grain.lump(x, y, 16, 16, 78);
            // The motif is shifted within its cell of 16 by numbers drawn from the cell's own x
            // and y, so the pattern looks scattered yet comes out the same when woven again.
            const int left = x + 2 + among(4, x, y, 1), top = y + 3 + among(6, x, y, 2);
            // A chequerboard: the cell at (16, 0) gives 1 and gets a zigzag, the one at (16, 16)
            // gives 2 and gets a ring. The zigzag's height runs 2, 1, 0, 1 and repeats.
            if ((x + y) / 16 % 2)
                for (int i = 0; i < 10; i++) grain.line(left + i, top + std::abs(i % 4 - 2), 1, 190);
            else
                for (int turn = 0; turn < 360; turn += 20)
                    grain.light(left + 4 + whole(polar(2.8, turn).x), top + 2 + whole(polar(2.8, turn).y), 130);
            grain.light(x + among(16, x, y, 3), y + 14, 130);
        }
}
const Stuff carpet_stuff{.weave = weave_carpet,
                         .bright = 0,
                         .fade = 0,
                         .darkest = 0,
                         .rounding = 4,
                         .rough = 0,
                         .overhang = 1,
                         .built = true,
                         .tallest_hollow = 3,
                         .timber = Gold,
                         .soil = Ramp{0x48c0c0, 0xc0509c, 0x302460, 0x1c1440},
                         .lip = Ramp{White, 0xb8fff0, neon_mint, 0x2c9cb4}};

// ---- Pins and bowls

// 100 high, from the middle of its foot.
static void draw_pin(Figure& f, const Figure::Place& foot, const Ramp& ramp) {
    // Heights are negative, counted up from the foot. The halo lies above the 100, up to 110, so
    // at scale 0.47 a pin needs some 52 pixels over its foot.
    f.group(foot, [&] {
        f.part([&] {
            f.form({{-8, 0, cusp},
                    {-15, -20},
                    {-15, -38},
                    {-7, -60},
                    {-6, -72},
                    {-9, -88},
                    {0, -100},
                    {9, -88},
                    {6, -72},
                    {7, -60},
                    {15, -38},
                    {15, -20},
                    {8, 0, cusp}},
                   ramp);
            for (double y : {-74, -66})
                f.patch(
                    {{-12, y, cusp}, {0, y + 1.5}, {12, y, cusp}, {12, y + 4, cusp}, {0, y + 5.5}, {-12, y + 4, cusp}},
                    velvet);
            f.patch({{-6, -42, cusp},
                     {-3, -38, cusp},
                     {0, -44, cusp},
                     {3, -38, cusp},
                     {6, -42, cusp},
                     {5, -33, cusp},
                     {-5, -33, cusp}},
                    brass);
        });
        f.strand({{0, -110}, {11, -107}, {0, -104}, {-11, -107}, {0, -110}}, 1.2, brass, {.shadow = 0});
    });
}

static void draw_bowl(Figure& f, Point middle, double radius, const Ramp& ramp) {
    f.ball(middle, radius, ramp);
    // Holes shrink with the bowl, but not below 0.7: at radius 5.3 a ninth would be 0.59, so the
    // limit holds.
    for (Point hole : {Point{-0.1, -0.5}, {0.3, -0.4}, {0.05, 0}})
        f.ball(middle + Point{hole.x * radius, hole.y * radius}, std::max(0.7, radius / 9), unlit);
}

// ---- Landmarks

// A planet has been borrowed for the evening.
SPRITE(sprGreatStrike, standing(270, 180, 1), [](Figure& f, int) {
    // Nine rays fan from 165 down to 13 degrees, long ones in velvet and short ones in brass by
    // turns. A ray is 44 degrees wide at its root and 19 from the next, so the roots close up
    // without gaps.
    for (int ray = 0; ray < 9; ray++) {
        const double way = 165 - ray * 19, reach = ray % 2 ? 78 : 104;
        f.flat({Point{140, 122} + polar(26, way + 22), Point{140, 122} + polar(reach, way),
                Point{140, 122} + polar(26, way - 22)},
               ray % 2 ? brass[2] : velvet[1]);
    }
    draw_pin(f, {.at = {206, 84}, .tilt = -48, .scale = 0.7}, far(ivory));
    draw_pin(f, {.at = {140, 88}, .tilt = 24, .scale = 0.72}, far(ivory));
    draw_pin(f, {.at = {208, 172}, .tilt = -24, .scale = 1.05}, ivory);
    draw_pin(f, {.at = {160, 168}, .tilt = -9, .scale = 1.3}, ivory);
    f.group({.at = {88, 124}, .tilt = 16}, [&] {
        auto rings = [&](double from) {
            // Twenty-four half ellipses, half a pixel apart, make one flat band. The first 4
            // pixels are light, the next 2 dark and the rest in between, so it reads as two rings.
            for (double out = 0; out < 12; out += 0.5)
                f.ring({0, 0}, {64 + out, 12 + out / 2}, brass[out < 4 ? 1 : out < 6 ? 4 : 2], from, from + 180);
        };
        // Upper half before the bowl, lower half after it: that order is what puts the bowl inside
        // its rings.
        rings(0);
        f.part([&] {
            f.ball({0, 0}, 46, marbled);
            f.shade({{-48, 18}, {-20, 26}, {14, 22}, {48, 26}, {20, 33}, {-24, 32}});
            f.shade({{-48, -14}, {-28, -22}, {-8, -14}, {-24, -10}, {-36, -4}}, -1);
            for (Point hole : {Point{4, -30}, {22, -24}, {8, -9}})
                f.ball(hole + Point{1, 1}, 6, marbled[1]).ball(hole, 6, unlit);
        });
        rings(180);
    });
    draw_cloud_heap(f, {150, 180}, 220, far(ivory));
    f.outline(Colour{});
});

// It would hold everybody who lives here.
SPRITE(sprLeagueCup, standing(150, 160, 1), [](Figure& f, int) {
    for (bool left : {false, true}) {
        f.group({.at = {75, 0}, .mirrored = left}, [&] {
            f.strand({{32, 60}, {54, 54}, {58, 74}, {42, 92}, {22, 98}}, {4.5, 3}, brass);
        });
        draw_wing(f, {.at = {left ? 68.0 : 82.0, 26}, .scale = 1.6, .mirrored = left}, ivory);
    }
    // Drawn before the cup, whose rim at 52 then hides the foot at 54.
    draw_pin(f, {.at = {75, 54}, .scale = 0.47}, ivory);
    f.form({{69, 104, cusp}, {81, 104, cusp}, {81, 122}, {98, 134, cusp}, {52, 134, cusp}, {69, 122}}, brass);
    f.part([&] {
        f.form({{36, 52, cusp}, {114, 52, cusp}, {108, 84}, {92, 104}, {75, 110}, {58, 104}, {42, 84}}, brass);
        f.patch({{80, 60, cusp}, {64, 82, cusp}, {74, 82, cusp}, {69, 100, cusp}, {88, 75, cusp}, {77, 75, cusp}},
                velvet);
    });
    f.strand({{34, 52}, {75, 55}, {116, 52}}, 3, brass).part([&] { f.block({75, 147}, {34, 13}, far(lapis), 9); });
    f.block({75, 144}, {18, 5}, brass, 9)
        .dot({62, 142}, brass[4], 26, 1)
        .dot({66, 145}, brass[4], 18, 1)
        .outline(Colour{});
});

// The house sign, in bent glass: a cloud, and what comes of bowling on it.
SPRITE(sprThunderSign, standing(130, 96, 2), [](Figure& f, int flash) {
    // A broad dim line for the glow, then a thin bright one for the glass. Lit, the core is half
    // white; unlit, it keeps two fifths of its gas colour and can still be made out.
    auto tube = [&](const Figure::Curve& bent, Colour gas, bool lit) {
        f.line(bent, mix(unlit, gas, lit ? 0.55 : 0.2), 5)
            .line(bent, lit ? mix(gas, white, 0.5) : mix(unlit, gas, 0.4), 2);
    };
    for (double x : {38, 92}) f.dot({x, 0}, brass[3], 2, 20);
    for (Point puff : {Point{24, 46}, {48, 29}, {80, 25}, {106, 46}, {52, 46}, {78, 46}}) f.ball(puff, {23, 21}, unlit);
    tube({{50, 60},
          {22, 60},
          {9, 46},
          {16, 34},
          {31, 32, cusp},
          {40, 16},
          {61, 17, cusp},
          {80, 10},
          {96, 20},
          {98, 32, cusp},
          {114, 34},
          {121, 47},
          {108, 60},
          {86, 60}},
         neon_mint, true);
    f.flat({{62, 30}, {48, 70}, {58, 70}, {52, 95}, {88, 52}, {76, 52}, {86, 30}}, unlit);
    tube({{65, 32, cusp},
          {54, 65, cusp},
          {64, 65, cusp},
          {57, 88, cusp},
          {81, 55, cusp},
          {70, 55, cusp},
          {80, 32, cusp},
          {65, 32}},
         Gold[1], flash);
    // Lit in frame 0 and dark in frame 1, the reverse of the bolt.
    for (double x : {28, 100}) tube({{x - 6, 46}, {x, 43}, {x + 6, 46}}, neon_pink, !flash);
    f.outline(velvet[3]);
});
MOVES(sprThunderSign, {.poses = 2, .pace = 40});

// ---- Decor

SPRITE(sprScoreboard, {.width = 144, .height = 72, .origin = {-2, 0}}, [](Figure& f, int) {
    for (double x : {20, 123}) f.dot({x, 0}, brass[3], 2, 26);
    // The dark panel runs from 29 to 65 and holds two rows of marks, which Scoreboard sets at 32
    // and 48, 14 high. A third row would fall outside.
    f.block({72, 47}, {71, 23}, velvet, 12).dot({6, 29}, unlit, 132, 36);
    for (double x = 8; x < 138; x += 6) f.dot({x, 26}, Cream, 2, 1).dot({x, 67}, Cream, 2, 1);
    f.outline(soft_ink);
});
// Scoreboard passes its comparison as the frame: 0 is a standing pin, 1 the cross.
SPRITE(sprScoreMark, {.width = 9, .height = 14, .frames = 2}, [](Figure& f, int down) {
    if (down)
        f.stroke({{1, 3}, {6, 10}}, neon_pink, 2).stroke({{6, 3}, {1, 10}}, neon_pink, 2);
    else
        f.ball({4.5, 2}, 1.6, neon_mint).limb({4.5, 4}, {4.5, 10}, {0.7, 2.6}, neon_mint).dot({3, 5}, neon_pink, 3, 1);
    f.outline(Colour{});
});

SPRITE(sprBowlRack, standing(40, 20), [](Figure& f, int variant) {
    constexpr const Ramp* colours[] = {&marbled, &velvet, &lapis};
    // Variant 0 holds two bowls, 1 and 2 hold three. The variant also shifts the colours: 1 starts
    // with velvet, then lapis, then marbled.
    for (int bowl = 0; bowl <= std::min(variant + 1, 2); bowl++)
        draw_bowl(f, {9 + bowl * 11.0, 7}, 5.3, *colours[(bowl + variant) % 3]);
    f.limb({3, 13}, {37, 13}, 1.3, brass).limb({7, 14}, {5, 19}, 1, far(brass)).limb({33, 14}, {35, 19}, 1, far(brass));
    f.outline(soft_ink);
});
SPRITE(sprSparePins, standing(34, 32), [](Figure& f, int variant) {
    // The middle pin comes last to stand in front. In variant 2 the outer ones lean apart, since
    // 17 - x gives 8 and -8 for them and 0 for the middle.
    for (double x : {9, 25, 17})
        draw_pin(f, {.at = {x, 31}, .tilt = variant == 2 ? 17 - x : 0, .scale = 0.26}, far(ivory));
    f.outline(soft_ink);
});
SPRITE(sprLaneLamp, {.width = 44, .height = 40, .origin = {22, 0}, .frames = 2}, [](Figure& f, int variant) {
    const Colour light = variant ? neon_mint : neon_pink;
    // The light thins out in dots instead of fading: half the pixels down to row 21, an eighth
    // below. The cone widens by 0.55 a row to 21.45 at row 39, just inside the picture's half
    // width of 22.
    for (int y = 10; y < 40; y++)
        for (int x = 0; x < 44; x++)
            if (std::abs(x - 21.5) < y * 0.55 && (y < 22 ? (x + y) % 2 == 0 : y % 2 == 0 && (x + y) % 4 == 0))
                f.dot({double(x), double(y)}, mix(unlit, light, 0.5));
    f.dot({21, 0}, brass[3], 2, 5).ball({22, 10}, 3, Cream).ball({22, 10}, {8, 6}, brass, 0).outline(Colour{});
});
SPRITE(sprNeonArrows, {.width = 44, .height = 18, .origin = {22, 9}, .frames = 8}, [](Figure& f, int frame) {
    f.block({22, 9}, {21, 8}, unlit, 8);
    // Even frames point right and odd ones left, and half the frame number is the arrow that is
    // lit: frame 5 points left with arrow 2 bright.
    f.group({.at = {22, 8}, .mirrored = frame % 2 == 1}, [&] {
        for (int arrow = 0; arrow < 4; arrow++) {
            const double x = 9.0 * arrow - 16;
            f.stroke({{x, -4}, {x + 4, 0}, {x, 4}}, arrow == frame / 2 ? Cream : neon_pink, 2);
        }
    });
    f.outline(velvet[3]);
});
// Four poses out of eight frames leave two variants, the directions; TurningArrows chooses between
// them with 0 and 1.
MOVES(sprNeonArrows, {.poses = 4});

// Where a cloud does its rounds, in lamps that run ahead of it.
constexpr int orbit_lamps = 18, orbit = 32;  // as far out as the cloud is
SPRITE(sprNeonOrbit, {.width = 72, .height = 72, .origin = {36, 36}, .frames = 3}, [](Figure& f, int pose) {
    // One lamp in three is lit, and the next pose moves the pattern on by one lamp, 20 degrees.
    // The number of lamps must divide by three, or the pattern would break where the circle
    // closes.
    for (int lamp = 0; lamp < orbit_lamps; lamp++) {
        const Point at = Point{35, 35} + polar(orbit, lamp * 360.0 / orbit_lamps);
        f.dot(at, lamp % 3 == pose ? neon_mint : mix(unlit, neon_mint, 0.55), 2, 2);
    }
});
MOVES(sprNeonOrbit, {.poses = 3, .pace = 10});

// Pose and bright arrow share a number, so the light runs to the right, the way the arrows point.
SPRITE(sprLaneArrows, {.width = 32, .height = 8, .frames = 4}, [](Figure& f, int pose) {
    for (int arrow = 0; arrow < 4; arrow++) {
        const double x = 2 + 8.0 * arrow;
        f.stroke({{x, 1}, {x + 3, 4}, {x, 7}}, arrow == pose ? Cream : mix(unlit, neon_pink, 0.7), 2);
    }
});
MOVES(sprLaneArrows, {.poses = 4});
