/*
 * Paints the still pictures of the station: the sea behind it, the hall, lamps and their glow,
 * signs and a passing whale. The hall is built up from back to front, wall and columns, then
 * clock, carriage and engine, with the platform after them because it has to cover the lower part
 * of what stands on the track. Window panes are left transparent so that the separately drawn sea
 * shows through. The hall's frame number is the stage of damage, which decides the tint and the
 * cracks.
 */
#include "worlds/sunken/boss/station_pictures.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/fonts.h"
#include "art/sky.h"
#include "runtime/canvas.h"

using brush::lumps;
using brush::scatter;

namespace {

constexpr int floor_row = 176;
constexpr double arches[] = {60, 176, 292}, arch_radius = 50, arch_spring = 72;
// These ramps are indexed from 1, the lightest, to 4, whereas weed is a plain array counted from
// 0.
constexpr Ramp iron{0x3a6470, 0x264858, 0x182f42, 0x101c30}, livery{0x7a4a54, 0x5c3646, 0x452a40, 0x2c1c32},
    trim{0xa88c62, 0x84694e, 0x5e4a44, 0x40323a}, slab{0xd4e4d0, 0x8cb0a4, 0x587c80, 0x30525e};
constexpr Colour weed[] = {0x4c8c6c, 0x2f6a5c, 0x1f4c4c}, ember = 0xf2a468;

void hanging_weed(Canvas& c, double from, double to, double top, double longest) {
    for (int x = whole(from); x < to; x++) {
        const double length = longest * std::pow(scatter(x, whole(top)), 2) * lumps(x / 6.0, top);
        for (int y = 0; y < length + 1; y++)
            c.point(x + whole(std::sin(y / 4.0 + x)), top + y, weed[y < 2 ? 0 : 1 + x % 2]);
    }
}

// Brick, wherever the three windows leave any.
void wall(Picture& view) {
    for (int y = 0; y < floor_row; y++)
        for (int x = 0; x < view.width; x++) {
            // Picks the nearest window: x = 118, halfway between 60 and 176, is the first to give
            // (118 - 2) / 116 = 1. The columns stand on these borders. Below the spring up is 0,
            // so the arch goes on as straight sides.
            const double middle = arches[std::clamp((x - 2) / 116, 0, 2)], across = x + 0.5 - middle,
                         up = std::max(0.0, arch_spring - y);
            // Negative inside the window. The angle is counted in eighths of the half circle, 0 at
            // the right and 8 at the left.
            const double out = std::hypot(across, up) - arch_radius,
                         angle = std::atan2(up, across) * 8 / std::numbers::pi;
            const int course = y / 5, along = x + course % 2 * 6;
            // One random value per brick, as along is divided down to the brick's number. 40 per
            // course is more than the bricks in a row, so the courses do not share keys.
            Colour colour =
                mix(iron[3], livery[3], 0.7 * scatter(along / 12 + 40 * course, 2) * std::min(1.0, y / 30.0));
            if (y % 5 == 4 || along % 12 == 0) colour = iron[4];
            if (out < 7) colour = out > 6 ? iron[4] : out < 1.5 || out > 5 ? iron[across > 0 ? 1 : 2] : iron[3];
            if (std::abs(out - 3.3) < 0.7 && whole(up > 0 ? angle * 20 : y) % 7 == 0) colour = iron[1];  // rivets
            if (out < 0 && y < 146) {
                // Distance in pixels to the nearest spoke: how far the angle is from a whole
                // number, times the radius, times the eighth of a half circle that one unit stands
                // for.
                const double spoke =
                    std::abs(angle - std::round(angle)) * std::hypot(across, up) * std::numbers::pi / 8;
                // In the arch the spokes stop at the ring 33 pixels in. Below it, bars come every
                // 17 columns and 24 rows; adding 51 keeps the left side of % from going negative.
                const bool bar =
                    up > 0 ? (spoke < 0.6 && out > -33) || std::abs(out + 33) < 0.8 || std::abs(out + 14) < 0.5
                           : (whole(across + 0.5) + 51) % 17 == 0 || (y - whole(arch_spring)) % 24 < 1 + (y < 80);
                // The empty colour is a hole for the sea sprite, which StationHall draws first.
                colour = bar ? iron[2] : Colour{};
            }
            view.at(x, y) = colour;
        }
}

void column(Canvas& c, double x) {
    constexpr int flutes[] = {4, 2, 1, 2, 1, 2, 3, 2, 3, 4};
    for (int i = 0; i < 10; i++) c.box({x - 5 + i, 66, x - 4 + i, floor_row}, iron[flutes[i]]);
    for (int step = 0; step < 3; step++) {
        c.box({x - 10 + 2 * step, 62.0 + 3 * step, x + 10 - 2 * step, 65.0 + 3 * step}, trim[3]);
        c.box({x - 10 + 2 * step, 62.0 + 3 * step, x + 6 - 2 * step, 63.0 + 3 * step}, trim[2]);
    }
    c.ring({x, 26}, 8, iron[2]);
    c.ring({x, 26}, 4, iron[2]);
    c.ring({x, 39}, 4, iron[2]);
    hanging_weed(c, x - 10, x + 10, 61, 22);
}

// It stopped at twenty to six.
void clock(Canvas& c, Point at) {
    c.box({at.x - 1, 0, at.x + 1, at.y}, iron[4]);
    c.circle(at, 17, iron[4]);
    c.circle(at, 16, trim[3]);
    c.circle(at - Point{0.5, 0.5}, 15, trim[1]);
    c.circle(at, 13, 0x9aa890);
    c.circle(at + Point{1, 1}, 12, 0xd0d4ac);
    for (int hour = 0; hour < 12; hour++)
        c.line(at + polar(hour % 3 ? 10.5 : 9, 30 * hour), at + polar(11.5, 30 * hour), iron[3]);
    // Degrees run anticlockwise from the right: minute 40 is 90 - 240 = -150, or 210, and the hour
    // hand, two thirds of the way from five to six, is 90 - 170 = -80, or 280.
    c.line(at, at + polar(10, 210), iron[4]);
    c.line(at, at + polar(6, 280), iron[4], 1, 2);
    hanging_weed(c, at.x + 1, at.x + 13, at.y - 15, 14);
}

// The train is full of water, and so the fish have seats.
void commuter(Canvas& c, Point at, int number) {
    constexpr Colour fish = 0x2a4a58;
    c.circle(at + Point{0, 1}, 4, fish);
    c.box({at.x - 4, at.y + 1, at.x + 2, at.y + 8}, fish);
    c.triangle(at + Point{2, -2}, at + Point{7, 1}, at + Point{2, 4}, fish);
    c.point(at.x + 2, at.y, 0xd0d4ac);
    if (number % 2) c.box({at.x + 4, at.y + 3, at.x + 9, at.y + 8}, 0xa8bca0);  // the evening paper
    c.box({at.x - 5, at.y - 3, at.x + 4, at.y - 2}, iron[4]);
    c.box({at.x - 3, at.y - 6, at.x + 2, at.y - 3}, iron[4]);
}

void carriage(Canvas& c) {
    constexpr double right = 196, roof = 112;
    c.box({0, roof, right - 6, roof + 2}, iron[1]);
    c.box({0, roof + 2, right - 1, roof + 5}, iron[2]);
    c.box({0, roof + 5, right + 2, roof + 8}, iron[3]);
    c.box({0, roof + 8, right, 169}, livery[3]);
    c.box({0, roof + 8, right, roof + 10}, livery[4]);
    c.box({0, 145, right, 146}, trim[3]);
    c.box({0, 169, right + 14, floor_row}, iron[4]);
    for (int seat = 0; seat < 7; seat++) {
        const double x = 4 + 27 * seat;
        c.box({x + 5, roof - 3, x + 12, roof}, iron[2]);
        c.box({x, 124, x + 22, 143}, trim[3]);
        c.box({x + 1, 125, x + 21, 142}, 0xa08858);
        // Covers the panel from row 128 down and leaves three rows of air at the top; the water's
        // surface is the bright line drawn next.
        c.box({x + 1, 128, x + 21, 142}, 0x4c8478);
        c.box({x + 1, 128, x + 21, 129}, 0x8cb898);
        if (seat % 3 != 2) commuter(c, {x + 9, 134}, seat);
        c.frame({x, 149, x + 22, 166}, livery[4]);
        c.box({x + 1, 165, x + 22, 166}, livery[2]);
    }
    hanging_weed(c, 0, right, roof + 3, 13);
}

void engine(Canvas& c) {
    // Brightest in the third of nine steps, so light seems to fall from above on a round body.
    constexpr Colour boiler[] = {iron[2], iron[1], mix(iron[1], slab[2], 0.4), iron[1], iron[2], iron[2], iron[3],
                                 iron[3], iron[4]};
    c.box({310, 100, 320, 126}, iron[3]);
    c.triangle({304, 98}, {326, 98}, {315, 116}, iron[3]);
    c.box({303, 94, 327, 98}, trim[3]);
    c.box({303, 94, 321, 95}, trim[1]);
    c.box({311, 100, 313, 126}, iron[1]);
    c.circle({278, 120}, 8, trim[3]);
    c.circle({277, 119}, 6, trim[2]);
    c.circle({275, 116}, 2, trim[1]);
    // The front edge bulges by up to 8 pixels at half height, giving the boiler a rounded nose.
    for (int y = 122; y < 158; y++)
        for (int x = 246; x < 328 + 8 * std::sin((y - 121) / 37.0 * std::numbers::pi); x++) {
            const Colour plate = brush::shade(boiler, (y - 122) / 36.0, x, y);
            c.point(x, y,
                    x % 22 < 2                          ? mix(plate, trim[2], 0.6)
                    : lumps(x / 7.0, y / 9.0, 4) > 0.68 ? mix(plate, Ember[3], 0.3)
                                                        : plate);
        }
    c.box({208, 110, 248, 160}, livery[3]);
    c.box({204, 106, 253, 110}, iron[2]);
    c.box({207, 105, 249, 107}, iron[1]);
    c.box({208, 110, 248, 113}, livery[4]);
    c.box({216, 118, 240, 137}, trim[3]);
    c.box({217, 119, 239, 136}, 0x4c8478);
    commuter(c, {227, 128}, 0);
    c.box({206, 158, 338, floor_row}, iron[4]);
    c.box({206, 158, 340, 160}, livery[2]);
    for (double x : {228, 264, 300}) {
        // The wheels reach row 186, ten below the platform's edge at floor_row. The platform is
        // painted afterwards and hides that part.
        c.circle({x, 170}, 16, livery[2]);
        c.circle({x, 170}, 13, iron[4]);
        for (int spoke = 0; spoke < 12; spoke++)
            c.line({x, 170}, Point{x, 170} + polar(14, 30 * spoke + 10), livery[3]);
    }
    c.box({232, 165, 308, 167}, iron[1]);
    for (double x = 326; x < 342; x += 4) c.line({x, 160}, {x + (x - 322) * 0.6, 176}, livery[2], 1, 2);
    c.box({328, 116, 338, 126}, trim[3]);
    c.circle({336, 121}, 3, ember);
    hanging_weed(c, 303, 327, 97, 16);
    hanging_weed(c, 204, 252, 108, 14);
    hanging_weed(c, 286, 306, 122, 20);
}

void platform(Picture& view) {
    for (int y = floor_row; y < view.height; y++)
        for (int x = 0; x < view.width; x++) {
            const int down = y - floor_row, course = (down - 10) / 5, along = x + course % 2 * 7;
            // Distance from an arch of radius 14 that repeats every 44 pixels. From row 210 down
            // only the sideways part counts, so the sides are straight.
            const double vault = std::hypot((x + 22) % 44 - 21.5, std::max(0, 210 - y)) - 14;
            Colour colour = mix(slab[4], iron[3], 0.7 * scatter(along / 14 + 30 * course, 6));
            if (down % 5 == 4 || along % 14 == 0 || down < 12) colour = iron[4];
            if (vault < 4) colour = vault < 0 ? Ink : vault < 1 || (x + y) % 6 == 0 ? iron[3] : slab[4];
            // Comes after bricks and vaults so that the top nine rows are paving whatever was
            // chosen before, with a seam every 32 columns.
            if (down < 9) colour = slab[down == 0 ? 1 : x % 32 == 0 || down == 8 ? 4 : down < 3 ? 2 : 3];
            if (down == 1 && lumps(x / 9.0, 0) > 0.55) colour = Sea[1];  // puddles
            if ((down == 4 || down == 5) && x % 8 < 5 && x % 32) colour = mix(Gold[2], slab[3], 0.35);
            view.at(x, y) = colour;
        }
    Canvas c(view);
    hanging_weed(c, 0, view.width, floor_row + 9, 12);
}

void crack(Canvas& c, Point at, double reach) {
    for (int ray = 0; ray < 7; ray++) {
        // Seven rays 51 degrees apart nearly close the circle, 357 of 360. The crack's x seeds the
        // jitter, so cracks in different columns differ in shape.
        const double angle = 51 * ray + 30 * scatter(ray, whole(at.x)), length = reach * (0.5 + 0.5 * scatter(ray, 9));
        const Point knee = at + polar(length / 2, angle);
        c.line(at, knee, 0xc8f0f0);
        c.line(knee, at + polar(length, angle + 14), 0x7cc4c8);
        c.line(at + polar(reach / 4, angle), at + polar(reach / 4, angle + 51), 0x7cc4c8);
    }
}

}

SPRITE(sprStationSea, brush::whole_view(), [](Picture& picture, int) {
    constexpr Colour sea[] = {0x12405c, 0x14587a, 0x1f7c8a, 0x3c9c9c, 0x5cb8a8};
    Picture view(352, 224);
    // Row 150 is far enough, as the hall's panes end at row 146 and its wall hides the rest.
    for (int y = 0; y < 150; y++)
        for (int x = 0; x < view.width; x++)
            view.at(x, y) = brush::shade(sea, y / 150.0 + 0.2 * (lumps((x + 0.4 * y) / 16, 0) > 0.58), x, y);
    Canvas c(view);
    for (int house = 0; house < 17; house++) {
        const double x = 21.0 * house, eaves = 88 + 22 * scatter(house, 1), lean = 6 * scatter(house, 2) - 3;
        const Colour colour = house % 2 ? 0x26788a : 0x2f8892;
        c.box({x, eaves, x + 18, 150}, colour);
        c.triangle({x - 3, eaves}, {x + 21, eaves}, {x + 9 + lean, eaves - 12 - 10 * scatter(house, 3)}, colour);
        c.box({x + 5 + 5 * (house % 2), eaves + 3, x + 8 + 5 * (house % 2), eaves + 7},
              house % 3 ? 0x1c6076 : 0xd8a878);
    }
    picture = brush::with_margin(view);
});

SPRITE(sprStationHall, brush::whole_view(3), [](Picture& picture, int frame) {
    const auto stage = StationStage(frame);
    Picture view(352, 224);
    Canvas c(view);
    wall(view);
    for (double x : {2, 118, 234, 350}) column(c, x);
    clock(c, {176, 40});
    carriage(c);
    engine(c);
    // Done before the platform is painted, so the paving keeps its colours. Pixels with no opacity
    // are passed over, or the panes would turn solid and hide the sea.
    if (stage == station_leaking)  // the emergency lamps
        for (Colour& pixel : view.pixels)
            if (pixel.opacity())
                pixel = rgb(std::min(255, pixel.red() + 16), pixel.green() * 7 / 10, pixel.blue() * 8 / 10);
    platform(view);
    // The first two cracks grow from a reach of 22 to 32 between the stages; any further ones have
    // 18.
    for (int i = 0; i < cracks_at(stage); i++) crack(c, glass_cracks[i], i < 2 ? 12 + 10 * stage : 18);
    picture = brush::with_margin(view);
});

SPRITE(sprStationLamp, {.width = 14, .height = 22, .origin = {7, 11}, .frames = 3}, [](Figure& f, int frame) {
    // Frame 0 is lit, 1 red and 2 dark, the order in which draw_lamp picks them.
    constexpr Ramp lights[] = {{White, Cream, Gold[1], ember}, Blood, far(iron)};
    f.ball({7, 11}, 5, lights[frame]).ball({7, 7}, {6, 3}, trim, 0).dot({6, 1}, trim[2], 2, 3);
    f.dot({4, 16}, trim[3], 6, 2).dot({6, 18}, trim[3], 2, 3).outline(Colour{});
});

SPRITE(sprStationGlow, {.width = 72, .height = 72, .origin = {36, 36}, .frames = 2}, [](Picture& picture, int frame) {
    for (int y = 0; y < 72; y++)
        for (int x = 0; x < 72; x++) {
            const double near = 4 * (1 - std::hypot(x - 35.5, y - 35.5) / 36);
            // Dithering between whole steps hides the rings: 2.5 comes out as 2 in some pixels and
            // 3 in others. The steps have opacities of 14, 42, 84 and 140.
            const int step = static_cast<int>(near) + dithers(x, y, near - std::floor(near));
            if (near > 0 && step > 0)
                picture.at(x, y) = Colour::with_opacity((frame ? Blood[2] : ember).argb, 7 * step * (step + 1));
        }
});

SPRITE(sprStationSign, {.width = 50, .height = 13, .origin = {1, 1}, .frames = 5}, [](Picture& picture, int frame) {
    // The frame chooses the words. The boss room sets it for its signs, and the river scenes use
    // 1, WAY OUT, as his raft.
    constexpr const char* wordings[] = {"TICKETS", "WAY OUT", "NO DIVING", "MIND HEAD", "LIFT"};
    Canvas c(picture);
    // The board proper is 48 wide inside a one-pixel outline, and the origin at 1, 1 puts an
    // instance's x and y on the board's own corner.
    c.box({0, 0, 50, 5}, Ink);
    c.box({2, 4, 48, 13}, Ink);
    c.box({1, 1, 49, 2}, Steel[1]);
    c.box({1, 2, 49, 4}, Steel[2]);
    c.box({3, 4, 47, 12}, Mint[4]);
    c.text(wordings[frame], 25, 8, {.font = &fontButtons, .colour = Cream, .across = 0.5, .down = 0.5});
});

SPRITE(sprPassingWhale, {.width = 124, .height = 44, .origin = {62, 22}}, [](Figure& f, int) {
    constexpr Colour shadow = 0x164c68;
    f.form({{122, 20},
            {114, 7},
            {84, 4},
            {50, 12},
            {22, 19},
            {12, 8},
            {2, 5, cusp},
            {8, 21, cusp},
            {3, 34, cusp},
            {18, 25},
            {50, 31},
            {86, 35},
            {114, 31}},
           shadow);
    f.flat({{84, 32}, {70, 43}, {72, 31}}, shadow)
        .line({{121, 23}, {108, 25}, {98, 22}}, 0x1f6c84)
        .dot({98, 17}, 0x5cb8a8, 2, 1);
    f.outline(Colour{});
});
