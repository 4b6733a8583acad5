// What stands on the table of the dream. It is all larger than he is, and most of it has been used.
#include "art/brush.h"
#include "art/figure.h"
#include "art/soil.h"
#include "levels/decor.h"
#include "sidegames/second_challenge/dream.h"

// The names are enough here: both blocks are only handed to place<>, and nothing in them is
// touched.
class objSemiSolidBlock;
class objSolidBlock;

namespace {
constexpr Ramp china{0xfffafa, 0xe0d0e4, 0xa894bc, 0x6c5890}, blue{0x9cb0e8, 0x6c7cc8, 0x4c549c, 0x343470},
    crumb{0xffe8b4, 0xf0c488, 0xc88c54, 0x8c5434}, butter{0xfff8b0, 0xffe070, 0xe4a83c, 0xb87a18};
constexpr PartRelief flush{.shadow = 0, .lined = false};

// Thrown on a wheel, in bands of glaze from the top down: `half` is its half width in each row.
struct Band {
    int down_to;
    const Ramp& glaze;
};
// The bands must run downward: y carries on from one to the next and each paints the rows before
// its `down_to`, so a band that ends no lower than the last paints nothing. `half` is asked once
// for each row and must give a real number. At 0 the row is empty, and the division by `width` is
// never reached.
template <class HalfWidth>
void throw_pot(Picture& picture, double axis, int top, const std::vector<Band>& bands, HalfWidth half) {
    int y = top;
    for (const Band& band : bands) {
        const Colour tones[] = {band.glaze[1], band.glaze[1], band.glaze[2], band.glaze[3], band.glaze[4]};
        for (; y < band.down_to; y++) {
            const double width = half(y);
            for (int x = whole(axis - width); x < whole(axis + width); x++) {
                // -1 at the left edge, 1 at the right. The light falls on -0.4, where the shade is
                // 0; it grows to 0.4 at the left edge and to about 0.93 at the right. With an axis
                // of 44 and a half width of 40, the white streak covers x 14 to 19.
                const double round = (x + 0.5 - axis) / width;
                const bool shines = round > -0.74 && round < -0.6;
                picture.set(x, y, shines ? White : brush::shade(tones, std::abs(round + 0.4) / 1.5, x, y));
            }
        }
    }
}
}

SPRITE(sprTeaCup, {.width = 112, .height = 76, .origin = {44, 75}}, [](Picture& picture, int) {
    {
        // The handle comes before the bowl, which then hides both its ends: they lie at x 78 and x
        // 72, where the bowl reaches to about 84 and 78.
        Figure f(picture);
        f.outline(Colour{}).strand({{78, 19}, {92, 15}, {103, 25}, {102, 39}, {90, 50}, {72, 52}}, {3.5, 2.8}, china,
                                   flush);
    }
    constexpr int rim = 11, foot = 68;
    // A quarter of an ellipse, 41 to each side at the rim and 22 just above the foot, then a foot
    // that flares from 17 to 25. The test on `down` keeps the root from going negative below row
    // 68.
    auto bowl = [](int y) {
        const double down = (y - rim) / double(foot - rim);
        return down < 1 ? 18 + 23 * std::sqrt(1 - down * down) : 17 + 1.4 * (y - foot);
    };
    throw_pot(picture, 44, rim,
              {{16, china}, {18, blue}, {30, china}, {31, blue}, {71, china}, {72, blue}, {75, china}}, bowl);
    Figure f(picture);
    for (double turn : {-58, -30, 0, 30, 58}) {  // forget-me-nots, further apart where they face us
        const Point flower{44 + 38 * std::sin(turn * std::numbers::pi / 180), 24};
        // Flowers near the edge are seen from the side, so they are 3 pixels wide and not 5.
        const double seen = std::abs(turn) > 50 ? 1 : 2;
        f.dot(flower - Point{seen, 0}, blue[2], whole(2 * seen + 1))
            .dot(flower - Point{0, 2}, blue[2], 1, 5)
            .dot(flower, Gold[1]);
    }
    f.stroke({{62, 11}, {59, 19}, {61, 26}, {57, 33}}, china[4]);  // a crack, and a chip where it begins
    // The tea lies inside the rim: 2 pixels of china stay at either side, and one row below it.
    f.dot({6, 11}, china[1], 76, 3).dot({8, 11}, Wood[2], 72, 2).dot({12, 11}, Wood[1], 30);  // there is a skin on it
});

SPRITE(sprSugarLump, {.width = 34, .height = 34, .origin = {17, 33}}, [](Figure& f, int) {
    f.dot({1, 2}, china[1], 32, 31).dot({2, 1}, White, 30, 6).dot({1, 2}, White, 4, 30);
    f.dot({27, 7}, china[2], 6, 26)
        .dot({4, 28}, china[2], 29, 5)
        .dot({30, 5}, china[3], 3, 27)
        .dot({5, 31}, china[3], 27, 2);
    for (int grain = 0; grain < 80; grain++) {
        const Point at(2 + among(30, grain, 0, 1), 2 + among(30, grain, 0, 2));
        // Right side, underside and a chance of the grain's own each count 1. A grain at (28, 30)
        // has 2 already and is darkest whatever the chance; one in the middle is white or
        // china[3].
        const int deep = (at.x > 26) + (at.y > 27) + (among(4, grain, 0, 3) == 0);
        f.dot(at, deep > 1 ? china[4] : deep ? china[3] : White);
    }
});

// A soldier: crust at his back, butter on his chest.
SPRITE(sprToast, {.width = 18, .height = 66, .origin = {9, 65}}, [](Figure& f, int) {
    f.dot({2, 1}, Wood[1], 14, 64).dot({1, 2}, Wood[1], 16, 62);
    f.dot({3, 3}, crumb[2], 11, 60)
        .dot({3, 3}, crumb[1], 3, 60)
        .dot({13, 4}, crumb[3], 2, 59)
        .dot({15, 3}, Wood[3], 2, 61);
    for (int hole = 0; hole < 26; hole++)
        f.dot(Point(4 + among(9, hole, 0, 1), 24 + among(37, hole, 0, 2)), crumb[among(3, hole, 0, 3) ? 3 : 1],
              1 + among(2, hole, 0, 4));
    // `drop` is the last row of the run, which is then painted over darker: the first covers rows
    // 1 to 20, with its dark end on 20. The `+ 0.0` is needed because braces refuse to narrow an
    // int variable to the double in a Point.
    for (auto [x, drop] : {std::pair{3, 20}, {5, 27}, {7, 23}, {9, 21}, {11, 31}, {13, 18}})
        f.dot({x + 0.0, 1}, butter[2], 2, drop).dot({x + 0.0, drop + 0.0}, butter[3], 2);
    f.dot({2, 1}, butter[1], 14, 2).dot({4, 4}, butter[1], 2, 13);
});

SPRITE(sprEgg, {.width = 38, .height = 66, .origin = {19, 65}}, [](Picture& picture, int) {
    constexpr Ramp shell{0xfff4e4, 0xf4d8c0, 0xd0a498, 0x9c7080};
    // The whole ellipse would begin at row -20. Thrown from row 2, where it is already 16 to each
    // side, it stands open at the top.
    auto egg = [](int y) { return 17 * std::sqrt(1 - std::pow((y - 14) / 34.0, 2)); };
    // Three pieces: a bowl left at row 47, before its ellipse closes at 49; a stem, thinnest at
    // row 51 with 4 to each side; and a foot that widens from 7 to almost 15.
    auto cup = [](int y) {
        if (y < 47) return 17.5 * std::sqrt(1 - std::pow((y - 26) / 23.0, 2));
        return y < 57 ? 4 + 0.02 * (y - 51) * (y - 51) : 7 + 1.1 * (y - 57);
    };
    throw_pot(picture, 19, 2, {{27, shell}}, egg);
    throw_pot(picture, 19, 26, {{29, china}, {32, blue}, {43, china}, {44, blue}, {62, china}, {65, blue}}, cup);
    Figure f(picture);
    f.dot({3, 1}, White, 32, 2).dot({9, 1}, butter[2], 20, 2).dot({12, 1}, butter[1], 9);  // somebody has begun
    // Here the dark end is added below the run: 9 rows from row 3 fill 3 to 11, and the end is on
    // 12.
    for (auto [x, run] : {std::pair{11, 9}, {13, 13}, {24, 6}})
        f.dot({x + 0.0, 3}, butter[2], 2, run).dot({x + 0.0, 3.0 + run}, butter[3], 2);
    for (int freckle = 0; freckle < 9; freckle++)
        f.dot(Point(7 + among(24, freckle, 0, 1), 8 + among(16, freckle, 0, 2)), shell[3]);
});

SPRITE(sprPlates, {.width = 100, .height = 34, .origin = {50, 33}}, [](Picture& picture, int) {
    throw_pot(picture, 50, 2, {{32, china[4]}}, [](int) { return 36.0; });  // the dark between them
    for (int plate = 3; plate >= 0; plate--) {
        // Each plate takes 8 rows, so the four rims lie at 1, 9, 17 and 25. In the two rows of its
        // foot it is only 24 to each side, and the dark column, 36 to each side, shows past it.
        const int rim = 1 + 8 * plate;
        throw_pot(picture, 50 + (plate == 1) - (plate == 2), rim,
                  {{rim + 1, china}, {rim + 2, blue}, {rim + 6, china}, {rim + 8, far(china)}}, [rim](int y) {
                      return y < rim + 3 ? 48.0 : y < rim + 6 ? 47 - 4.0 * (y - rim - 2) : 24.0;
                  });
    }
    Figure outlined(picture);
});

SPRITE(sprTeaSpoon, {.width = 132, .height = 18, .origin = {66, 2}}, [](Figure& f, int) {
    f.limb({{6, 4}, {88, 4}, {96, 5}}, {3, 2}, Steel)
        .ball({112, 7}, {18, 7}, Steel)
        .ball({111, 5}, {14, 3.5}, Steel[4]);
    f.dot({2, 1}, White, 92, 1);
});

// A body may be smaller than its picture. The cup's ends at x 44 + 40 = 84, which leaves the
// handle out, and its top at y 75 - 64 = 11 is the rim. The spoon's lies below its foot.
constinit const Crockery tea_cup{sprTeaCup, {-40, -64, 40, 0}}, sugar_lump{sprSugarLump, {-16, -32, 16, 0}},
    toast{sprToast, {-8, -64, 8, 0}}, egg{sprEgg, {-16, -64, 16, 0}}, pile_of_plates{sprPlates, {-48, -32, 48, 0}},
    spoon{sprTeaSpoon, {-64, 0, 62, 8}, true};

// Only the picture; what he stands on is the block that serve() places with it.
class Served : public Instance {};
OBJECT(Served, Instance).depth(behind_the_ground - 5);

void serve(RoomPlan& room, const Crockery& thing, double column, double row, bool upside_down) {
    const Point foot{column * tile_size, row * tile_size};
    const Box& body = thing.body;
    // The lambda keeps the address of the sprite and no reference to `thing`, so the sprite is
    // what must last.
    room.place<Served>(foot.x, foot.y, [picture = &thing.picture](Served& it) { it.sprite = picture; })
        .stretched(1, upside_down ? -1 : 1);
    // Turned over about its foot, a body from -64 to 0 lies from 0 to 64, so its new top is the
    // old bottom with the sign changed. With the foot at y 320 the block starts at 256 upright and
    // at 320 upside down.
    const double top = foot.y + (upside_down ? -body.bottom : body.top);
    if (thing.from_above_alone)
        room.place<objSemiSolidBlock>(foot.x + body.left, top);
    else
        room.place<objSolidBlock>(foot.x + body.left, top);
    // This stretches whichever block was placed last, so nothing may be placed in between.
    room.stretched(body.width() / tile_size, body.height() / tile_size);
}
