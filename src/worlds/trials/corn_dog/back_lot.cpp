// What is seen behind the show: sound stages under a plywood moon, the backs of the sets, and heaps of wrong orders.
// For those who said no, all of it is on fire.
#include "art/brush.h"
#include "worlds/trials/showbiz.h"
#include "worlds/trials/studio.h"

namespace {

constexpr Sprite::Shape low_layer{.width = 352, .height = 256};

// All that differs between the two versions of the lot, so that one set of drawing functions
// serves both. The colours are plain data, while burns also changes shapes: what has fallen, leans
// or is missing.
struct Lot {
    bool burns;
    Colour distant, distant_lit, lamp;
    Ramp junk;
};
constexpr Lot by_night{false, 0x1a3c6c, 0x2c5c94, 0xc8b070, {0x2c5080, 0x1e3c68, 0x142a50, 0x0c1a38}};
constexpr Lot on_fire{true, 0x4c1026, 0x7a1c34, 0xe0683c, {0x642038, 0x48142c, 0x300c20, 0x1c0816}};

void night_sky(Scenery& s) {
    wash(s, {0x060a18, 0x0a1a34, 0x103a6a, 0x2c6ca4, 0x4c94b8}, 0, 170);
    // Fills the rows from 170 to 231, below the wash, with the colour of the distant buildings, so
    // that their feet melt into it.
    s.box(0, 170, 352, 62, by_night.distant);
    for (auto [foot, slant] : {std::pair{70, 0.5}, std::pair{290, -0.35}})  // searchlights
        for (int up = 0; up < 160; up++)
            for (int across = -1 - up / 11; across <= 1 + up / 11; across++)
                s.shine(whole(foot + slant * up) + across, 160 - up, Sea[1], 0.14 - up / 1600.0);
}

void burning_sky(Scenery& s) {
    wash(s, {0x12060e, 0x2a0a1c, 0x4c1026, 0x7a1c30, 0x9c3034}, 0, 170);
    s.box(0, 170, 352, 62, on_fire.distant);
    for (double foot : {40, 220})  // smoke, lit from below
        for (int i = 0; i < 18; i++) {
            // The column climbs 7.5 a puff while the square of i bends it further and further to
            // the right, 72 pixels by the last one. The sine makes it sway, more widely towards
            // the top.
            const Point at{foot + i * i / 4.0 + (3 + i * 0.7) * std::sin(i * 2.4), 124 - 7.5 * i};
            const double size = 7 + i;
            s.ball(at, size, 0.8 * size, mix(0x7a242c, 0x3a1026, i / 18.0));
            // The darker ball lies 3 higher and 1 to the right, which leaves a lit rim of the
            // first along the lower left.
            s.ball(at - Point{-1, 3}, size, 0.8 * size, mix(0x4c1428, 0x240a1a, i / 18.0));
        }
}

// Asleep on two ropes. When one has burnt through, it is wide awake.
void plywood_moon(Scenery& s, const Lot& lot) {
    // The ropes' lengths tell the story: the left one hangs down 48 by night and only 18 in the
    // fire, where it has burnt through, and the moon swings from a tilt of 12 to -38.
    s.box(170, 0, 1, lot.burns ? 44 : 34, lot.distant_lit).box(150, 0, 1, lot.burns ? 18 : 48, lot.distant_lit);
    set_piece(s, {128, 22, 208, 102}, lot.distant_lit, 0.45, [&](Figure& f) {
        const Ramp paint = lot.burns ? Ember : Ramp{Cream, Steel[1], Steel[2], Steel[3]};
        f.outline({}).group({.at = {40, 40}, .tilt = lot.burns ? -38.0 : 12.0}, [&] {
            f.form({{12, -28, cusp},
                    {-1, -19},
                    {-4, -7},
                    {4, 2, cusp},
                    {-3, 5, cusp},
                    {1, 16},
                    {20, 22, cusp},
                    {2, 29},
                    {-18, 21},
                    {-27, 0},
                    {-16, -23}},
                   paint, {.puff = 0.4});
            f.eye({-12, -7}, {4, 3.5}, {.skin = paint, .pupil = 0.35, .lid = lot.burns ? 0.0 : 1.0, .brow = paint[4]});
            f.ball({-18, 4}, 3, paint[3]).ball({-6, 23}, 2, paint[3]);
            if (lot.burns)
                f.ball({-7, 12}, {2.5, 3.5}, Ink);
            else
                f.line({{-11, 9}, {-7, 12}, {-2, 12}}, paint[4]);
        });
    });
}

void flames(Scenery& s, double left, double right, double foot) {
    for (int inner = 0; inner < 2; inner++)
        for (int x = whole(left) + 3 * inner; x < right - 3 * inner; x++) {
            // Zero at both ends and 1 in the middle, so the fire tapers off. The inner pass is set
            // in by 3 and half as high, which leaves the darker colour as a border.
            const double swell = std::sin((x - left) / (right - left) * std::numbers::pi);
            const int high = whole(swell * (8 + 30 * std::pow(brush::lumps(x / 3.5, foot), 2)) / (1 + inner));
            // Reaches 14 below the foot, so no gap shows where the roof in front is uneven. The
            // caller has to draw the building afterwards.
            s.box(x, foot - high, 1, high + 14, inner ? 0xc8603c : 0xb03c38);
        }
}

void sound_stage(Scenery& s, const Lot& lot, int left, int eaves, std::string_view name) {
    constexpr int wide = 76;
    // Before the walls, which then cover the lower part of the fire.
    if (lot.burns) flames(s, left + 10, left + wide, eaves - 4);
    for (int x = 0; x < wide; x++) {
        // Columns 31 to 61 lose their arched roof. The jagged edge there changes every 4 columns,
        // because x / 4 is a whole number.
        const bool fallen_in = lot.burns && x > 30 && x < 62;
        const int arch = eaves - whole(14 * std::sin(x * std::numbers::pi / wide));
        const int top = fallen_in ? eaves + among(9, x / 4, left, 1) : arch;
        s.box(left + x, top, 1, 70, lot.distant).box(left + x, top, 1, 2, lot.distant_lit);
        // Ribs start at the arch even where the roof has fallen in, so they stand bare above the
        // hole.
        if (x % 8 == 0) s.box(left + x, arch, 1, 70, mix(lot.distant, lot.distant_lit, lot.burns ? 0.2 : 0.4));
        if (x % 8 == 3 && among(3, x, left, 2) > 0) s.box(left + x, eaves + 20, 3, 3, mix(lot.lamp, lot.distant, 0.4));
    }
    if (!lot.burns) caption(s, name, {left + wide / 2.0, eaves - 2.0}, mix(lot.distant_lit, Sea[1], 0.1));
}

void water_tower(Scenery& s, const Lot& lot) {
    const double lean = lot.burns ? 16 : 0;
    set_piece(s, {236, 40, 340, 170}, lot.distant, 0.8, [&](Figure& f) {
        // Everything is placed from the tower's foot, so the lean turns legs, tank and ropes
        // together about that point.
        f.outline({}).group({.at = {62, 128}, .tilt = lean}, [&] {
            for (double side : {-1, 1}) {
                f.limb({10 * side, -70}, {18 * side, 4}, 1.3, far(Steel));
                // 18 + y / 9 follows the slope of a leg, and 20 + y / 9 is nearly the same leg 20
                // lower, with the sign turned to reach the other side. Done for both sides, the
                // strokes cross.
                for (double y = -66; y < 0; y += 20)
                    f.stroke({{(18 + y / 9) * side, y}, {(-20 - y / 9) * side, y + 20}}, Steel[3]);
                f.strand({{9 * side, -96}, {17 * side, -103}, {15 * side, -115}}, {3.5, 0.6}, Bone);
            }
            f.form({{-16, -93, cusp}, {0, -102}, {16, -93, cusp}, {16, -72, cusp}, {0, -65}, {-16, -72, cusp}}, Steel);
            f.limb({-19, -73}, {19, -73}, 1, far(Steel))
                .eye({0, -85}, {7, 4.5}, {.skin = Steel, .lid = lot.burns ? 0 : 0.5});
        });
    });
}

void skyline(Scenery& s, const Lot& lot) {
    // From here on the order is from back to front, with each piece covering the ones before it;
    // the hills come last and hide the feet.
    s.foot = 196;  // the heaps hide the rest
    plywood_moon(s, lot);
    water_tower(s, lot);
    sound_stage(s, lot, 8, 112, "STAGE 6");
    sound_stage(s, lot, 96, 128, "STAGE 66");
    sound_stage(s, lot, 190, 120, "CANTEEN");
    s.hills({.top = 156, .swing = 3, .waves = 4}, lot.distant, lot.junk[3]);
}

// A cardboard mountain from behind: battens, and what the carpenter wrote on it.
void back_of_a_flat(Scenery& s, const Lot& lot, double x, std::string_view stencil) {
    const Ramp& wood = lot.junk;
    const std::vector<Point> edge{{x - 46, 190}, {x - 26, 124}, {x - 16, 132}, {x + 2, 98},
                                  {x + 20, 126}, {x + 28, 120}, {x + 48, 190}};
    Canvas canvas(s.picture);
    if (!lot.burns) s.flat(edge, wood[3]);
    // Burnt, the flat has lost its board and only the frame is left. The fourth edge, from the
    // peak at x + 2 down to x + 20, is gone as well.
    for (std::size_t i = 1; i < edge.size(); i++)
        if (!lot.burns || i != 4) canvas.line(edge[i - 1], edge[i], wood[lot.burns ? 4 : 1], 1, 2);
    const Colour batten = wood[lot.burns ? 4 : 2];
    s.box(x, 102, 3, 90, batten).box(x - 28, 134, 59, 3, batten).box(x - 37, 162, 76, 3, batten);
    canvas.line({x + 2, 136}, {x + 36, 190}, batten, 1, 3);
    if (!lot.burns) caption(s, stencil, {x + 1, 149}, mix(wood[1], Sea[1], 0.12));
}

// In the four tones of the heap, so that it is known and yet stays behind.
Picture dimmed(const Picture& thing, const Ramp& tones) {
    // A copy, so the sprite that the thing came from keeps its own colours.
    Picture picture = thing;
    for (Colour& pixel : picture.pixels) {
        // Green counts double, and the sum is divided by 4 to stay between 0 and 255. Red 200,
        // green 100 and blue 40 give 110, which takes tone 2. Empty pixels are left as they are.
        const int light = (pixel.red() + 2 * pixel.green() + pixel.blue()) / 4;
        if (pixel.opacity() > 0) pixel = tones[light > 150 ? 1 : light > 80 ? 2 : light > 40 ? 3 : 4];
    }
    return picture;
}

void heaps(Scenery& s, const Lot& lot) {
    s.foot = 236;
    back_of_a_flat(s, lot, 170, "BACK OF ALP");
    s.hills({.top = 168, .swing = 14, .waves = 1, .phase = 0.25, .form = Scenery::round}, lot.junk[3], lot.junk[4]);
    Canvas canvas(s.picture);
    for (int i = 0; i < 20; i++) {
        // Ten things to a row, 35 apart. The second row is shifted by 17 to fill the gaps; it is
        // drawn later and 26 lower, so it lies in front, and in darker tones.
        const int row = i / 10, x = i % 10 * 35 + 17 * row;
        const Ramp tones = row ? Ramp{lot.junk[2], lot.junk[3], lot.junk[3], lot.junk[4]} : lot.junk;
        // As 7 and 10 share no factor, each row shows all ten frames once. The 3 makes the second
        // row start with another one.
        const Picture thing = dimmed(sprWrongOrders.frame((i * 7 + row * 3) % 10), tones);
        const Look look{.xscale = i % 2 ? 1.0 : -1.0, .turn = among(3, i, 2, 1) * 14 - 14.0};
        // Drawn again one layer width to either side, so what is cut off at one edge goes on at
        // the other and the layer can repeat without a seam. The height uses the unshifted x, so
        // the halves match.
        for (int wrap : {-352, 0, 352}) canvas.picture(thing, x + wrap, s.ridge(x) + 26 * row - 6, look, {19, 35});
    }
}

}

// The skies have a function each. The layers below them share theirs, and only the Lot passed in
// decides between night and fire.
SPRITE(sprBackLotSky, backcloth, [](Scenery& s, int) { night_sky(s); });
SPRITE(sprBackLotSky_burning, backcloth, [](Scenery& s, int) { burning_sky(s); });
SPRITE(sprBackLotSkyline, low_layer, [](Scenery& s, int) { skyline(s, by_night); });
SPRITE(sprBackLotSkyline_burning, low_layer, [](Scenery& s, int) { skyline(s, on_fire); });
SPRITE(sprBackLotHeaps, low_layer, [](Scenery& s, int) { heaps(s, by_night); });
SPRITE(sprBackLotHeaps_burnt, low_layer, [](Scenery& s, int) { heaps(s, on_fire); });
BACKDROP_LAYER(BackLotSky, sprBackLotSky, 0.92, 0);
BACKDROP_LAYER(BackLotSky_burning, sprBackLotSky_burning, 0.88, 0);
BACKDROP_LAYER(BackLotSkyline, sprBackLotSkyline, 0.88, 0);
BACKDROP_LAYER(BackLotSkyline_burning, sprBackLotSkyline_burning, 0.88, 0);
BACKDROP_LAYER(BackLotHeaps, sprBackLotHeaps, 0.5, 0);
BACKDROP_LAYER(BackLotHeaps_burnt, sprBackLotHeaps_burnt, 0.5, 0);
