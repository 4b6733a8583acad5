/*
 * Paints the scenery of the market hall, one drawing function to a SPRITE, which is handed a
 * surface and a frame number. Those that take a Picture work out colours pixel by pixel, as the
 * wall and the guild window do; those that take a Figure pile up shapes, and what comes later
 * covers what came before, so the order of calls is part of the drawing. The ramps, the lead
 * colour and the width of a bay are shared from the top, and the two glass animals are drawn for
 * the guild window alone.
 */
#include "worlds/sunken/levels/market_hall_pictures.h"

#include "art/scenery_kit.h"
#include "art/soil.h"
#include "worlds/sunken/decor.h"

namespace {
constexpr Ramp wood = drowned(Wood, 0.15), brass = drowned(Gold, 0.15), linen = drowned(Bone, 0.15);
// Four colours from light to dark, and the code counts them from 1: brick[4] is the last of them.
constexpr Ramp brick{0x2c2c48, 0x262642, 0x22223c, 0x1c1e36};
// More than a colour: the guild window compares pixels with it to find where lead already lies.
constexpr Colour leading = 0x1c3448;
// One window and its pier. The columns are written as 176 wide, which is two bays, and will not
// follow a change here.
constexpr int bay = 88;

// Evening green above, deep blue below; each pane has its own idea of it.
Colour glass_at(int column, int row) {
    if (among(23, column, row, 3) == 0) return 0x6c6848;
    // The weight runs from 0 to 1 over nine rows, and a pane may stray from it by 0.07 either way.
    // The clamp is for the ends: row 9 could otherwise reach 1.07, and row 0 could fall to -0.07.
    return mix(0x347070, 0x183450, std::clamp(row / 9.0 + (among(3, column, row, 1) - 1) * 0.07, 0.0, 1.0));
}
}

// Opaque, so that nothing has to be drawn behind it.
SPRITE(sprHallWall, {.width = 4 * bay, .height = 224}, [](Picture& picture, int) {
    // The arch is a half circle above y 70; below that the sides run straight down to the sill at
    // 150.
    constexpr int spring = 70, radius = 29, sill = 150;
    for (int y = 0; y < picture.height; y++) {
        for (int x = 0; x < picture.width; x++) {
            // Measured from the middle of the arch in this bay. The half puts the centre between
            // two pixels, so that 43 and 44 lie equally far from it.
            const Point from{x % bay - bay / 2 + 0.5, y - spring + 0.5};
            // One number for both shapes: distance from the centre in the arch, distance from the
            // middle line below it. The frame and the glass can then share the same limits.
            const double out = y < spring ? std::hypot(from.x, from.y) : std::abs(from.x);
            // Bricks are 11 by 5, and odd courses are shifted by 5. The full width of 352 divides
            // by 11 and by 8, so the joints of bricks and floor tiles still meet where the picture
            // repeats.
            const int way = whole(direction_to({}, from)), course = y / 5, along = x + course % 2 * 5;
            Colour colour = y % 5 == 0 || along % 11 == 0 ? brick[3] : brick[among(6, along / 11, course, 2) ? 2 : 1];
            if (y >= sill + 14)
                colour = y % 8 == 4 || x % 8 == 0 ? 0x182434 : (x / 8 + (y - 4) / 8) % 2 ? 0x1c2c40 : 0x243848;
            // Painted after the tiles, because its last row, 164, is also their first.
            if (y >= sill + 12 && y < sill + 15) colour = 0x344850;
            // Reaches four rows below the glass to make a sill. In the arch, two degrees out of 15
            // are dark, which cuts the surround into stones.
            if (y < sill + 4 && out < radius + 5)
                colour = out < radius + 1 || (y < spring && way % 15 < 2) ? brick[4] : 0x443c50;
            if (y < sill && out < radius) {
                // Adding 30 keeps the number above zero across the opening, which gives columns 0
                // to 4.
                const int column = whole(from.x + 30) / 12, row = whole(y - spring) / 10;
                // The spokes test degrees times distance, so they stay equally thick from hub to
                // rim: within 3 degrees at distance 15, but only about 1.6 at 28. The six wedges
                // take row 1 of glass_at, and the panes below go on from 2 to 9. Adding 6 for each
                // bay gives the next window other panes.
                if (y < spring)
                    colour = whole(out) == 11 || whole(out) == 21 || std::abs(way % 30 - 15) * out > 15 * out - 45
                                 ? leading
                             : out < 11 ? Colour(0x8c7448)
                                        : glass_at(way / 30 + x / bay * 6, whole(out + 9) / 20);
                else
                    colour = whole(from.x + 30) % 12 == 0 || whole(y - spring) % 10 == 0
                                 ? leading
                                 : glass_at(column + x / bay * 6, row + 2);
            }
            // Pale light on the wall and floor, 50 wide, starting at 18 in the bay and moving left
            // one pixel for every two down. It says bay - 18 because a plain -18 could make the
            // remainder negative, and that would pass the test.
            if (y > sill && (x % bay + (y - sill) / 2 + bay - 18) % bay < 50) colour = mix(colour, 0x78b490, 0.05);
            picture.at(x, y) = colour;
        }
    }
});

SPRITE(sprHallColumns, {.width = 176, .height = 224}, [](Figure& f, int) {
    constexpr Ramp iron{0x305058, 0x142030, 0x101828, 0x101828};
    // The centres lie on the two edges, so one picture holds two half arches, and its neighbour
    // completes them.
    for (double x : {0, 176}) {
        // Not radii but depths inwards from the outer curve: two lines for the outer flange, two
        // for the inner.
        for (double radius : {0, 1, 8, 9})
            f.ring({x, 70}, {86 - radius, 62 - radius}, iron[radius == 0 ? 1 : 2], 0, 180);
        for (int way = 0; way < 180; way += 8) {
            // The arch is wider than it is high, so x and y are taken from circles of different
            // size.
            auto at = [&](double turn, double in) {
                return Point{x + polar(86 - in, turn).x, 70 + polar(62 - in, turn).y};
            };
            // Ends where the next one begins, eight degrees on, and so the lattice is unbroken.
            f.stroke({at(way, 1), at(way + 4, 8), at(way + 8, 1)}, iron[2]);
        }
    }
    for (double side : {-1, 1})
        for (Point curl : {Point{13, 20}, {31, 13}}) f.ring({88 + side * curl.x, curl.y}, curl.y / 2 + 1, iron[2]);
    // The shaft comes after the arches and hides where they meet it.
    f.dot({85, 0}, iron[2], 6, 224).dot({85, 0}, iron[1], 1, 224).dot({89, 0}, iron[3], 2, 224);
    f.flat({{77, 70}, {99, 70}, {92, 82}, {84, 82}}, iron[2]).dot({76, 68}, iron[1], 24, 2);
    for (double y : {84, 166}) f.dot({83, y}, iron[1], 10, 2);
    f.dot({82, 172}, iron[2], 12, 52).dot({82, 172}, iron[1], 2, 52).outline(Colour{});
});

// Lemons, cheeses, and bottles of water.
SPRITE(sprStall, standing(64, 58), [](Figure& f, int variant) {
    const Ramp cloth = drowned(variant == 0 ? Ember : variant == 1 ? Lilac : Gold, 0.15);
    for (double x : {8, 56}) f.limb({x, 58}, {x, 10}, 1.2, far(wood));
    // Seven places at the front, and five above them, moved in by 6 to lie on the heap. Place 7 is
    // at 20, 32.
    for (int i = 0; i < 12; i++) {
        const int row = i < 7 ? 0 : 1;
        const Point at{row ? 20.0 + (i - 7) * 6 : 14.0 + i * 6, 37.0 - 5 * row};
        if (variant == 0) f.ball(at, {3.2, 2.7}, i % 5 == 3 ? drowned(Leaf) : brass);
        // Even places only, which makes six cheeses: 0, 4 and 8 are red, the others yellow.
        if (variant == 1 && i % 2 == 0)
            f.part([&] { f.block(at, {5.6, 3}, i % 4 ? brass : drowned(Ember), 4); }, {.shadow = 1});
        if (variant == 2 && !row)
            f.limb(at + Point{0, 2}, at - Point{0, 4}, 2, drowned(Sea)).dot(at - Point{1, 10}, linen[1], 2, 5);
    }
    // The counter is drawn over the goods, so that they stand behind its edge.
    f.dot({7, 41}, wood[3], 50, 17).dot({5, 39}, wood[1], 54, 3);
    for (double x = 9; x < 54; x += 8) f.dot({x, 43}, wood[2], 6, 15);
    f.dot({24, 44}, linen[2], 16, 10)
        .dot({25, 45}, leading, 14, 8)
        .dot({27, 47}, linen[1], 6, 1)
        .dot({30, 50}, linen[1], 7, 1);
    // A stripe is 6 wide at the top and 8 at the hem, so the awning spreads from 11..53 to 4..60.
    // The ball goes first, and only its lower half is left to show as a scallop.
    for (int stripe = 0; stripe < 7; stripe++) {
        const Ramp& ramp = stripe % 2 ? linen : cloth;
        const double top = 11 + 6 * stripe, hem = 4 + 8 * stripe;
        f.ball({hem + 4, 16}, {4, 4.5}, ramp[2]).flat({{top, 3}, {top + 6, 3}, {hem + 8, 15}, {hem, 15}}, ramp[1]);
    }
    draw_hanging_weed(f, {5.0 + 16 * variant, 17}, 14, 13, variant);
    f.outline(Colour{});
});

SPRITE(sprScales, standing(34, 30, 1), [](Figure& f, int) {
    f.limb({17, 28}, {17, 4}, 1.2, brass).ball({17, 30}, {7, 3.5}, brass).limb({6, 8}, {28, 4}, 0.9, brass);
    // The left end hangs four pixels lower, since that is the pan with the weight in it.
    for (Point hook : {Point{6, 8}, {28, 4}}) {
        f.stroke({hook + Point{-5, 12}, hook, hook + Point{4, 12}}, brass[3]);
        f.flat({hook + Point{-6, 12}, hook + Point{6, 12}, hook + Point{3, 15}, hook + Point{-3, 15}}, brass[2]);
    }
    f.block({6, 17.5}, 2.6, drowned(Steel)).outline(Colour{});
});

// The catch of the day, some time ago.
SPRITE(sprWhaleBones, {.width = 256, .height = 140, .origin = {128, 0}}, [](Figure& f, int) {
    constexpr Ramp bone{0xf0e8d0, 0xc4c4b4, 0x8c9ca0, 0x5c7080};
    // Rises from 66 at x 60 to 54 near 117, and sinks to about 78 at the tail. Whatever is fixed
    // to the backbone asks here for its height.
    auto spine = [](double x) { return Point{x, 66 - 12 * wave(x - 60, 230)}; };
    // Chains from the ceiling, down to the skull or to the spine at that place. Links are wide and
    // narrow by turns, and the bones drawn later cover the ends.
    for (double x : {40, 118, 200})
        for (double y = 0; y < (x < 80 ? 50 : spine(x).y); y += 4)
            f.ring({x, y}, {whole(y) % 8 ? 0.8 : 1.8, 2.6}, verdigris[2 + whole(y) / 4 % 2]);
    // The far ribs come first, shorter, darker and four pixels along, so that the near ones pass
    // in front.
    for (bool near : {false, true}) {
        for (int rib = 0; rib < 8; rib++) {
            const Point root = spine(90 + 9 * rib + (near ? 0 : 4));
            // Near ribs are longest at the fourth, about 54, and shrink to about 35 at the last.
            const double length = (near ? 34 : 27) + 20 * wave(rib + 1.4, 17);
            f.strand({root, root + Point{-6, length * 0.4}, root + Point{-2, length * 0.8}, root + Point{7, length}},
                     {2.2, 1}, near ? bone : Ramp{bone[3], bone[4], bone[4], bone[4]}, {.shadow = 0, .lined = false});
        }
    }
    for (double x = 226; x > 80; x -= 7) {
        // From 4.5 behind the skull down to about 2.2 at the tail.
        const double size = 4.6 - (x - 80) / 62;
        f.limb(spine(x), spine(x) + Point{4, -3 * size}, {1.5, 0.7}, far(bone));
        f.part([&] { f.block(spine(x), {3.2, size}, bone, 3); }, {.shadow = 0});
    }
    for (double side : {-1, 1})
        for (double ray : {0.35, 0.7, 1.0})
            f.strand({spine(229), spine(229) + Point{10, side * 12 * ray},
                      spine(229) + Point{16 + 8 * ray, side * 22 * ray}},
                     {1.8, 0.7}, bone, {.shadow = 0, .lined = false});
    f.strand({{78, 82}, {60, 98}, {30, 102}, {8, 96}}, {4.5, 2}, bone);
    for (double x = 12; x < 54; x += 6)
        f.limb({x, 94 + 4 * wave(x - 4, 120)}, {x + 1, 89 + 4 * wave(x - 4, 120)}, {1.6, 0.5}, bone[1]);
    f.part([&] {
        f.form({{8, 79}, {3, 64}, {11, 50}, {40, 46}, {68, 48}, {83, 57}, {85, 74}, {76, 85}, {62, 81}, {34, 81}}, bone,
               {.puff = 0.7});
        f.ball({68, 68}, {6, 5}, bone[4]).ball({69, 69}, {4.5, 3.5}, leading);
        f.fold({{9, 72}, {34, 73}, {58, 70}})
            .fold({{48, 48}, {52, 55}, {48, 59}, {51, 64}}, 1)
            .ball({22, 53}, {4, 1.6}, bone[4]);
    });
    f.form({{92, 70, cusp}, {106, 68}, {104, 80}, {98, 88, cusp}}, bone)
        .strand({{99, 87}, {104, 97}, {110, 104}}, 3, bone);
    for (int finger = 0; finger < 4; finger++)
        for (int joint = 0; joint < 3; joint++) {
            // Four fingers, 16 degrees apart, pointing down from the wrist at 111, 105. A joint is
            // 5 long with a gap of 3 after it.
            const double way = -15 - 16 * finger;
            f.limb(Point{111, 105} + polar(3 + 8 * joint, way), Point{111, 105} + polar(8 + 8 * joint, way),
                   1.5 - 0.25 * joint, bone);
        }
    draw_hanging_weed(f, {170, 72}, 30, 20, 1);
    draw_hanging_weed(f, {22, 103}, 26, 18, 2);
    f.stroke({{12, 96}, {12, 110}}, linen[2])
        .flat({{12, 108}, {18, 114}, {18, 128}, {6, 128}, {6, 114}}, Ember[1]);  // reduced
    // A slanting stroke between two dots: a percent sign.
    f.stroke({{15, 116}, {9, 125}}, Cream).dot({8, 116}, Cream, 2, 2).dot({14, 123}, Cream, 2, 2).outline(Colour{});
});

static constexpr Colour red_glass = 0xc85850, coral_glass = 0xe88c60, amber_glass = 0xf0c878;

static void draw_glass_crab(Figure& f) {
    // One half is described, and drawn twice about the middle.
    for (bool mirrored : {false, true})
        f.group({.at = {50, 54}, .mirrored = mirrored}, [&] {
            for (double leg : {0, 1, 2})
                f.limb({{12, leg * 3}, {30 - leg * 5, 1 + leg * 6}, {36 - leg * 7, 11 + leg * 5}}, 2.2, red_glass);
            f.limb({{14, -5}, {26, -10}, {26, -18}}, 3, red_glass).limb({6, -8}, {7, -17}, 1.8, red_glass);
            f.ball({25, -23}, {8.5, 10}, coral_glass).flat({{24, -22}, {16, -35}, {26, -36}}, Colour{});
            f.ball({7, -18}, 4, Cream).dot({6, -19}, leading, 2, 2);
        });
    // The shell comes last, over the roots of the legs.
    f.ball({50, 54}, {20, 13}, coral_glass).ball({50, 60}, {13, 7}, amber_glass);
}

static void draw_glass_lobster(Figure& f) {
    for (bool mirrored : {false, true})
        f.group({.at = {50, 42}, .mirrored = mirrored}, [&] {
            for (double leg : {0, 6, 12}) f.limb({{4, leg - 2}, {16, leg}, {22 - leg / 2, leg + 6}}, 2, coral_glass);
            f.limb({{5, -4}, {19, -7}, {23, -13}}, 3, coral_glass).line({{1, -16}, {4, -28}, {12, -33}}, leading);
            f.ball({24, -19}, {8, 11}, red_glass).flat({{23, -18}, {17, -32}, {26, -32}}, Colour{});
            f.ball({7, 32}, {7, 4}, amber_glass);
        });
    // From the tail upwards, so that a ring overlaps the one below it.
    for (int ring : {3, 2, 1, 0}) f.ball({50, 53.0 + ring * 5.5}, {9.0 - ring, 5}, ring % 2 ? red_glass : coral_glass);
    f.ball({50, 39}, {9, 14}, red_glass).ball({45, 29}, 3.2, Cream).ball({55, 29}, 3.2, Cream);
    f.dot({44, 28}, leading, 2, 2).dot({54, 28}, leading, 2, 2);
}

// Where the air is caught under the roof, the sun still gets in: through what the fishmongers had for sale.
SPRITE(sprGuildWindow, {.width = 100, .height = 90, .origin = {50, 50}, .frames = 2}, [](Picture& picture, int guild) {
    Picture glass(picture.width, picture.height);
    {
        Figure f(glass);
        (guild == 0 ? draw_glass_crab : draw_glass_lobster)(f);
        f.outline(leading);
    }
    // Kept from before the sea is filled in, because afterwards nothing else tells animal from
    // background.
    const Picture ware = glass;
    constexpr Colour sea[] = {0xa8d0a8, 0x88bca0, 0x6ca4a0, 0x548ca0};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            // Wavy bands 13 high. At x 0, y 40 the band is 3, so the colour is 1, plus 1 for the
            // shifted pane: sea[2]. The lowest bands could reach 4, hence the min.
            const int swell = whole(y + 3 * wave(x, 25)) / 13;
            if (ware.at(x, y).opacity() == 0) glass.at(x, y) = sea[std::min(swell / 2 + (x + swell * 12) / 25 % 2, 3)];
        }
    // Starts at 1 because it looks left and up. The skipped row and column lie outside the frame
    // anyway.
    for (int y = 1; y < picture.height; y++)
        for (int x = 1; x < picture.width; x++) {
            const Colour pane = glass.at(x, y), left = glass.at(x - 1, y), above = glass.at(x, y - 1);
            // A change of colour is a seam, unless the neighbour is lead already; that would
            // double the line. Seams in the sea are later drawn at half strength.
            const bool lead = (left != pane && left != leading) || (above != pane && above != leading);
            const double aside = std::abs(x - 49.5);
            // Glass below 42, stone up to 49.5. Above y 40 it is an arch, flattened by 1.25;
            // below, straight sides, and y - 38 closes the bottom.
            const double out = std::max(y - 38.0, std::hypot(aside, std::min(y - 40, 0) * 1.25));
            const bool joint = y < 40 ? whole(direction_to({49.5, 40}, Point(x, y))) % 15 == 0 : y % 11 == 0;
            if (out < 42 && (y == 44 || y == 66))  // the iron bars that it is tied to
                picture.set(x, y, leading);
            else if (out < 42)
                picture.set(x, y, !lead ? pane : ware.at(x, y).opacity() ? leading : mix(pane, leading, 0.5));
            else if (out < 49.5)
                picture.set(x, y, out < 43.5 || out > 48 || joint ? brick[4] : Colour(0x8c7880));
        }
});

// From the middle of such a window.
SPRITE(sprSunbeam, {.width = 130, .height = 76, .origin = {40, 0}}, [](Picture& picture, int) {
    for (int y = 0; y < picture.height; y++)
        for (int across = 0; across < 80; across++)
            if (across % 28 < 19 + y / 16)
                picture.set(across + y * 3 / 5, y, Colour::with_opacity(Gold[1].argb, std::min(y / 6 * 8, 48)));
});

SPRITE(sprFishingNet, {.width = 96, .height = 66, .origin = {48, 0}, .frames = 2}, [](Figure& f, int variant) {
    // The root needs a wave that is not negative, which holds while x stays between 0 and 96, half
    // of 192.
    auto hem = [variant](double x) { return (38 + 12 * variant) * std::pow(wave(x, 192), 0.7) + 4 * wave(x, 38); };
    for (int x = 1; x < 95; x++) {
        for (int y = 0; y < hem(x); y++) {
            // Taking the sag away from y bends the meshes downwards. The 96 keeps both sums
            // positive, and being a multiple of 8 it does not move the pattern.
            const int sagged = y - whole(12 * wave(x, 192)) + 96;
            if ((x + sagged) % 8 == 0 || (sagged - x + 96) % 8 == 0) f.dot({double(x), double(y)}, 0xa89470);
        }
        f.dot({double(x), hem(x)}, wood[1], 1, 2);
    }
    for (double x = 12; x < 90; x += 18)
        f.ball({x, hem(x) + 4}, 3.6, drowned(whole(x) % 4 ? Mint : Ember, 0.1)).dot({x - 2, hem(x) + 2}, Cream);
    // A starfish: five arms, 72 degrees apart.
    for (double way = 10; way < 360; way += 72)
        f.limb({38.0 + 20 * variant, 20}, Point{38.0 + 20 * variant, 20} + polar(6, way), {2, 0.7},
               drowned(Ember, 0.1));
    f.outline(Colour{});
});
