/*
 * Computes the stage set pixel by pixel and binds the results to sprites. The paint functions take
 * view coordinates and return a colour, or an empty one where they leave the pixel to another
 * layer, and all_over carries them across a picture. Outward and depth_at turn a pixel into a
 * place on the walls, ceiling or floor of a box in perspective, so that patterns can be laid out
 * flat. Damage comes last: wrecked recolours what a paint function returned, along the net of
 * cracks that Crazing keeps.
 */
#include "worlds/trials/boss/set_pictures.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/lettering.h"
#include "runtime/canvas.h"

using namespace devils_set;

namespace {

// All of it is dim, so that a red cube and a gold devil stand out.
constexpr Colour glass[] = {0xa82c3c, 0x7a1c34, 0x5a1028, 0x400c24, 0x2a0a1c, 0x12060e};
constexpr Colour plum[] = {0x5c2450, 0x461a42, 0x321234, 0x220c28, 0x14081a};
constexpr Colour brass[] = {0xd8a448, 0x9c6c30, 0x684024, 0x40241c};
// Night and furnace run from dark to light, the ramps above from light to dark, so a higher index
// means the opposite here.
constexpr Colour night[] = {0x06030c, 0x100820, 0x20103c, 0x381850};
constexpr Colour furnace[] = {0x06030c, 0x1c0612, 0x400a1c, 0x7a1428, 0xc03430, 0xf28a5e};

// Paints the view and its margin, pixel by pixel.
template <class Paint>
void all_over(Picture& picture, Paint paint) {
    // View coordinates start 8 pixels into the picture, so paint is called with x and y from -8 on
    // and has to cope with negative values.
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) picture.at(x, y) = paint(x - 8, y - 8);
}

double fraction(double number) { return number - std::floor(number); }

// How far out a pixel lies from the vanishing point: 1 at the front of the stage.
struct Outward {
    // Sideways reaches 1 at the view's left and right edges, upward equals far_wall at the top of
    // the far wall, and downward is 1 where the boards begin. Upward turns negative below the
    // horizon and downward above it, so neither can win a comparison on the wrong side.
    double sideways, upward, downward;
    Outward(int x, int y)
        : sideways(std::abs(x + 0.5 - vanishing.x) / vanishing.x),
          upward((vanishing.y - y - 0.5) / (vanishing.y - back.top) * far_wall),
          downward((y + 0.5 - vanishing.y) / (boards - vanishing.y)) {}
    // (176 - 67) / 176, about 0.62, which depth_at turns into exactly 1.
    static constexpr double far_wall = (vanishing.x - back.left) / vanishing.x;
};

// 0 at the front, 1 at the far wall, in even steps for whoever walks it.
double depth_at(double outward) { return (1 / outward - 1) / (1 / Outward::far_wall - 1); }

// Cracks run between cells: how far a pixel is from the nearest one, and what its cell has drawn.
struct Crazing {
    double from_crack = 0, lot = 0;

    Crazing(int x, int y) {
        // Sown on the first call and shared from then on, so that wrecked and broken_shell agree
        // about the cell a pixel is in.
        static const std::vector<Cell> cells = sow();
        double nearest = 1e9, second = 1e9;  // squared
        // Home is the cell up and left of the pixel's own, so the nine offsets cover that cell and
        // its neighbours. For x = 100 it is column 3, which starts at 34, while the pixel's own
        // column 4 starts at 68. Adding size keeps the division from rounding towards zero in the
        // margin. The index stays in the grid for x from -34 to 407 and y from -34 to 271.
        const int home = (y + size) / size * columns + (x + size) / size;
        for (int next : {0, 1, 2, columns, columns + 1, columns + 2, 2 * columns, 2 * columns + 1, 2 * columns + 2}) {
            const Cell& cell = cells[home + next];
            const double away = (cell.at.x - x) * (cell.at.x - x) + (cell.at.y - y) * (cell.at.y - y);
            // This has to come before nearest changes, because a new nearest pushes the old one
            // into second place. With 9 and 25 held, 4 makes them 4 and 9, and 16 makes them 9 and
            // 16.
            second = std::min(second, std::max(away, nearest));
            if (away > nearest) continue;
            nearest = away;
            lot = cell.lot;
        }
        // Zero where two cells are equally near, and growing away from that line. Squares are
        // enough for the comparisons, but the widths tested in wrecked need real distances.
        from_crack = std::sqrt(second) - std::sqrt(nearest);
    }

private:
    static constexpr int size = 34, columns = 15, rows = 11;  // two more on each side than the view has
    struct Cell {
        Point at;
        double lot;
    };
    static std::vector<Cell> sow() {
        std::vector<Cell> cells;
        for (int i = 0; i < columns * rows; i++) {
            const Point at{(i % columns - 2 + brush::scatter(i, 1)) * size,
                           (i / columns - 2 + brush::scatter(i, 2)) * size};
            cells.push_back({at, brush::scatter(i, 3)});
        }
        return cells;
    }
};

// Dark above, and lit by the fire below, which also shows in the cracks.
Colour wrecked(Colour colour, int x, int y) {
    if (!colour.opacity()) return colour;
    const double heat = std::clamp(y / 190.0, 0.0, 1.0);
    const Crazing crazing(x, y);
    // The narrow test comes first, so the wider one leaves a dark rim on either side of the glow.
    // Cells with a low lot show no cracks on their own side of the line.
    if (crazing.from_crack < 1.1 && crazing.lot > 0.25) return mix(0x400a1c, Ember[1], heat * heat);
    if (crazing.from_crack < 2.4 && crazing.lot > 0.25) return glass[5];
    return mix(mix(colour, glass[5], 0.55 - 0.45 * heat), 0xc03430, 0.25 * heat * heat);
}

// ---- Walls of glass panes, with a question or an eye on each. `across` and `down` run from -1 to 1 over one.

bool in_question_mark(double across, double down) {
    // A ring round (0, -0.28), flattened by 1.35. The next line leaves out its lower left part,
    // which opens it into a hook; then come the stem, which starts inside the ring's lower edge,
    // and the dot.
    const double hook = std::hypot(across, (down + 0.28) * 1.35);
    if (hook > 0.22 && hook < 0.48 && (down < -0.26 || across > -0.05)) return true;
    return std::abs(across) < 0.14 && ((down > -0.08 && down < 0.26) || (down > 0.42 && down < 0.62));
}

Colour pane(double across, double down, bool asks, double dark, int x, int y) {
    if (std::abs(across) > 0.9 || std::abs(down) > 0.94) return glass[5];
    // A bevel: the upper left edges get a lower shade than the lower right ones, as if lit from
    // above.
    if (std::abs(across) > 0.78 || std::abs(down) > 0.86)
        return brush::shade(glass, dark + (across + down < 0 ? -0.2 : 0.3), x, y);
    if (asks && in_question_mark(across, down)) return brush::shade(brass, dark + 0.1, x, y);
    // The lids are two parabolas, 0.3 high in the middle and meeting at about 0.65 on either side.
    // Beyond that the bound is negative and the test fails by itself.
    if (!asks && std::abs(down) < 0.3 * (1 - across * across / 0.42))
        return std::abs(across) < 0.17 ? glass[5] : mix(0xb06870, glass[3], dark);
    const bool gleam = std::abs(across + down + 0.95) < 0.12;
    return brush::shade(glass, dark + 0.12 * down + (gleam ? -0.15 : 0.08), x, y);
}

Colour shell(int x, int y) {
    const Outward out(x, y);
    // The larger measure tells which surface is seen: ceiling if upward wins, side wall if
    // sideways does. Below far_wall the pixel belongs to the far wall, and where downward wins, to
    // the floor; both stay empty for sprDevilsWall.
    const double most = std::max(out.sideways, out.upward);
    if (most < Outward::far_wall || out.downward > most) return {};
    const double depth = depth_at(most);
    if (depth > 0.9) return brass[depth > 0.97 ? 3 : depth > 0.93 ? 1 : 2];
    if (std::abs(out.sideways - out.upward) < 0.016) return brass[2];
    if (out.upward > out.sideways) {
        // Dividing by most undoes the perspective and gives the width as it would be at the front,
        // here in tiles of 44 pixels.
        const double across = (x + 0.5 - vanishing.x) / most / 44;
        const bool joint = fraction(across) < 0.05 || fraction(depth / 0.3) < 0.1;
        return joint ? glass[5] : brush::shade(glass, 0.62 + 0.25 * depth, x, y);
    }
    // Height above the floor in panes of 44 pixels, less a skirting of 0.15. Pixel (20, 100) has
    // most 0.88 and depth 0.21, so up is 1.22 and along 0.71: first pane inwards, second row, an
    // odd sum, and so an eye.
    const double up = (boards - vanishing.y - (y + 0.5 - vanishing.y) / most) / 44 - 0.15;
    if (up < 0) return brass[up > -0.04 ? 1 : 3];
    const double along = depth / 0.3;
    // Depth grows to the right on the left wall and to the left on the right one. The change of
    // sign keeps question marks readable and the bevels lit from the same side on both.
    const double across = (2 * fraction(along) - 1) * (x < vanishing.x ? 1 : -1);
    const bool asks = whole(std::floor(along) + std::floor(up)) % 2 == 0;
    return pane(across, 1 - 2 * fraction(up), asks, 0.25 + 0.3 * depth + 0.04 * up, x, y);
}

// Teeth of the far wall are left in its frame, and some panes are gone.
Colour broken_shell(int x, int y) {
    if (Colour colour = shell(x, y); colour.opacity())
        return y < 110 && Crazing(x, y).lot < 0.1 ? Colour{} : wrecked(colour, x, y);
    // Distance in from the frame at the left, right and top. The factor 1.4 makes the teeth at the
    // top shorter, and none grow from the floor.
    const double inside = std::min({x - back.left, back.right - x, 1.4 * (y - back.top)});
    if (y >= back.bottom || inside < 0 || inside > 24) return {};
    // A slanting coordinate advances along upright and level edges alike, so one formula serves
    // all three sides. Each 23 units make a tooth, longest in its middle, with a length drawn from
    // its number.
    const double along = x * 0.9 + y, tooth = std::abs(2 * fraction(along / 23) - 1);
    const double left_over = (1 - tooth) * 24 * brush::scatter(static_cast<int>(along / 23), 5) - inside;
    if (left_over < 0) return {};
    return left_over < 2 ? glass[1] : plum[2];
}

// ---- The far wall: rays round the cube's own eye, looking in for once

Colour far_wall(int x, int y) {
    const double dx = x + 0.5 - eye.x, dy = y + 0.5 - eye.y;
    // Negative inside the eye, whose outline is 23 high at the middle and closes 50 to either
    // side. The tests below go outwards from it in bands, and the seam comes after them so that it
    // doesn't cut through the eye.
    const double lids = std::abs(dy) - 23 * (1 - dx * dx / (50 * 50));
    if (lids < 0) return mix(0x9c6c80, 0x4c2448, std::clamp(1 + lids / (dy < 0 ? 12 : 5), 0.0, 1.0));
    if (lids < 2) return plum[4];
    if (lids < 5.5) return brass[lids < 3.2 ? 1 : 2];
    if (lids < 7) return plum[4];
    if (std::abs(dx) < 1) return plum[4];  // where it will part
    // A ray and a gap together take 20, and the 0.25 centres one ray on direction 0, from -5 to 5.
    const bool ray = fraction(direction_to({}, {dx, dy}) / 20 + 0.25) < 0.5;
    return brush::shade(plum, std::hypot(dx, 1.5 * dy) / 230 + (ray ? -0.1 : 0.28), x, y);
}

Colour dance_floor(int x, int y) {
    const Outward out(x, y);
    // Only for rows below the horizon, since downward is a divisor. The brass strip is a single
    // row: 140 lies at depth 0.98, 141 already at 0.90.
    const double across = (x + 0.5 - vanishing.x) / out.downward / 32, depth = depth_at(out.downward);
    if (depth > 0.93) return brass[2];
    // Compared with 0 and not with 1, because left of the vanishing point the sum can be negative
    // and its remainder -1.
    const bool light = whole(std::floor(across) + std::floor(depth * 3)) % 2 != 0;
    return brush::shade(glass, (light ? 0.3 : 0.7) + 0.25 * depth + 0.15 * out.sideways, x, y);
}

// ---- The front of the stage

Colour fascia(int x, int y) {
    constexpr Colour lip[] = {0xffb0a0, 0xe04a4c, 0xa0243c, 0x641430, 0x200a18};
    const int down = y - static_cast<int>(boards);
    if (down < 0) return {};
    if (down < 5) return lip[down];
    if (down >= 32) {  // girders, and the void between them
        // Distance from the middle of a bay of 44 pixels, at most 22. Posts stand where it passes
        // 19, and the braces spread from the middle by 0.7 a row until they meet them.
        const double along = std::abs(fraction(x / 44.0) - 0.5) * 44;
        if (along > 19) return along > 21 ? glass[3] : glass[5];
        return std::abs(along - (down - 32) * 0.7) < 1.6 ? glass[5] : Colour{};
    }
    // Rows 28 to 30 take brass 1 to 3. Row 31 has to be caught first, as it would index past the
    // end of the ramp.
    if (down >= 28) return down == 31 ? glass[5] : brass[down - 27];
    const Point place{1.0 * x, 1.0 * y};
    // The smaller box is tested first, so the larger one leaves just a frame 2 pixels wide.
    if (scoreboard.grown(2).contains(place)) return glass[5];
    if (scoreboard.grown(4).contains(place)) return brass[y < scoreboard.top ? 1 : 2];
    const double flute = std::abs(fraction(x / 11.0) - 0.5);
    return brush::shade(glass, 0.3 + 0.6 * flute + down / 110.0, x, y);
}

}

SPRITE(sprDevilsNight, brush::whole_view(2), [](Picture& picture, int broken) {
    all_over(picture, [broken](int x, int y) {
        if (broken) return brush::shade(furnace, y / 250.0 + 0.16 * brush::lumps(x / 26.0, y / 44.0) - 0.05, x, y);
        return brush::shade(night, 0.1 + 0.9 * brush::lumps(x / 70.0 + y / 60.0, y / 26.0) * (1 - y / 150.0), x, y);
    });
    // Placed by star number alone, so both frames have the same stars. Unlike the paint above,
    // these are picture coordinates, without the shift of 8.
    for (int star = 0; star < 150; star++) {
        const int x = whole(brush::scatter(star, 7) * picture.width), y = whole(brush::scatter(star, 8) * 110);
        picture.set(x, y, (star % 2 ? Gold : Lilac)[star % 5 == 0 ? 1 : 3]);
    }
});

SPRITE(sprDevilsWall, brush::whole_view(), [](Picture& picture, int) {
    all_over(picture, [](int x, int y) {
        if (y >= back.bottom) return y < boards ? dance_floor(x, y) : Colour{};
        return back.contains({1.0 * x, 1.0 * y}) ? far_wall(x, y) : Colour{};
    });
});

SPRITE(sprDevilsIris, {.width = 32, .height = 32, .origin = {16, 16}}, [](Figure& f, int) {
    f.outline({}).ball({16, 16}, 15, plum[4]).ball({16, 16}, 13.5, {brass[2], brass[2], brass[1], brass[1]});
    for (int way = 0; way < 360; way += 24)
        f.stroke({Point{15.5, 15.5} + polar(8, way), Point{15.5, 15.5} + polar(12, way)}, brass[3]);
    f.block({16, 16}, 6, plum[4], 9).dot({9, 8}, 0xe0b8b8, 4, 3);
});

SPRITE(sprDevilsShell, brush::whole_view(2),
       [](Picture& picture, int broken) { all_over(picture, broken ? broken_shell : shell); });

SPRITE(sprDevilsSign, {.width = 160, .height = 48, .origin = {80, 8}, .frames = 2}, [](Picture& picture, int broken) {
    const double slope = broken ? -5 : 0;
    const Point middle{80, broken ? 25.0 : 24.0};
    {
        // The braces end this Figure before the word goes into the same picture. The rods start
        // above the picture's top edge, even when tilted, so they seem to hang from something out
        // of view.
        Figure f(picture);
        f.group({.at = middle, .tilt = slope}, [&] {
            for (double x : {-56, 56}) f.stroke({{x, -32}, {x, -8}}, brass[2]);
            f.block({0, 0}, {75, 12}, {brass[0], brass[1], brass[2], brass[2]}, 14)
                .block({0, 0}, {72.5, 9}, glass[4], 14);
        });
    }
    draw_tofu_word(picture, broken ? "SUDDEN DEATH" : "BONUS ROUND", middle,
                   {.height = 11, .ramp = broken ? Blood : Ember, .slope = slope});
});

SPRITE(sprDevilsBoards, brush::whole_view(2), [](Picture& picture, int broken) {
    // Only rows 161 to 191 are damaged; the top row of the lip and the girders are the same in
    // both frames.
    all_over(picture, [broken](int x, int y) {
        return broken && y > boards && y < boards + 32 ? wrecked(fascia(x, y), x, y) : fascia(x, y);
    });
});

// He has cut his audience out himself. From here one sees the props and the tape.
SPRITE(sprDevilsFan, {.width = 36, .height = 40, .origin = {18, 36}, .frames = 6}, [](Figure& f, int frame) {
    constexpr Colour card = 0x2c1420;
    // Frames 0 to 2 are the three kinds, and 3 to 5 are the same kinds with their arms up.
    const int kind = frame % 3;
    const double head = 17 + 2 * kind;
    for (bool left : {false, true}) {
        f.group({.at = {18, head}, .mirrored = left}, [&] {
            f.flat({{2, -5}, {6.0 + 2 * kind, -14.0 + 2 * kind}, {7, -2}}, card);
            if (frame >= 3) f.limb({9, 14}, {14, -2}, 1.8, card).ball({14, -4}, 2.6, card);
        });
    }
    f.ball({18, head}, {7.0 + kind % 2, 7}, card).ball({18, 37}, {13, 13.0 - kind}, card).outline(0x8c2c40);
    f.dot({17, head}, Wood[3], 2, 24).dot({15, head + 1}, Bone[4], 6, 2);
});
