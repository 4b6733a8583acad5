/*
 * Paints the scenery of the high street in code. Most of the large street pictures go through
 * on_the_street, which draws with the origin at the foot, y negative upwards, and then lets
 * submerge tint the result by its height in the room. Furniture is drawn from the top left corner
 * instead and gets its underwater tint from drowned ramps. water_at supplies the shades of water
 * both to submerge and to the far backdrop, so near and distant things sink into the same colours.
 * All of this rests on two heights, the street at y 192 and the waterline at 68.
 */
#include "worlds/sunken/levels/high_street_pictures.h"

#include "art/fonts.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "runtime/canvas.h"
#include "worlds/sunken/decor.h"

const WorldLook sunrise_look = [] {
    WorldLook look = sunken_look;
    // The sky and the body in it are replaced; the rest, such as the soil colours, stays as in
    // sunken_look.
    std::ranges::copy(std::array<Colour, 4>{0xf0b4a8, 0xffdcb0, Cream, Cream}, look.sky);
    look.body = {{250, 44}, 15, White};
    return look;
}();

namespace {

// Map row 12 at 16 pixels a tile. It turns a picture's rows into room rows, so a picture stood at
// another height would show its waterline in the wrong place.
constexpr int street = 192;
// The drowned ramps serve pictures that skip submerge: their tint is mixed in beforehand.
constexpr Ramp wood = drowned(Wood), linen = drowned(Bone), brass = drowned(Gold),
               slate{0x8c88b0, 0x68688c, 0x4c5074, 0x383c5c};
constexpr Colour dark_pane = 0x24485c;

// The water at that height of the room, in bands with dithered borders.
Colour water_at(int x, int y) {
    constexpr Colour depths[] = {0x7cd4bc, 0x58bcb0, 0x3ca0a4, 0x2c8494, 0x206884, 0x185070};
    // A band is 23 rows deep. The remainders add 0, 4, 4 or 2 within a block of 2 by 2 pixels, so
    // a border frays over a few rows: at y 88, 20 rows down, even columns give 20 / 23 = 0 and odd
    // ones 24 / 23 = 1.
    const int band = (y - high_street_waterline + (x + y) % 2 * 4 + x % 2 * (y % 2) * 2) / 23;
    // Rows above the waterline come out at zero or less and take the first shade; from 115 rows
    // down the last one holds.
    return depths[std::clamp(band, 0, 5)];
}

// Morning haze above the waterline, and more and more water below it. Lamps shine through.
void submerge(Picture& picture, int top, double distance) {
    for (int y = 0; y < picture.height; y++) {
        for (int x = 0; x < picture.width; x++) {
            Colour& it = picture.at(x, y);
            // The match is exact, so whatever is painted in Gold[1] or Gold[2] keeps its glow, the
            // hour marks of the clock as much as a lit window. A shaded or blended gold is tinted
            // like the rest.
            if (it.opacity() == 0 || it == Gold[1] || it == Gold[2]) continue;
            // At the house fronts' distance of 0.42 this makes 0.34 of haze above the surface and
            // 0.57 of water below it. Even at distance 0 a quarter of water remains, so things
            // under the surface still look wet.
            it = top + y < high_street_waterline ? mix(it, 0xe8b4b0, distance * 0.8)
                                                 : mix(it, water_at(x, top + y), 0.25 + distance * 0.75);
        }
    }
}

template <class Draw>
auto on_the_street(double distance, Draw draw) {
    // Distance and draw are captured by value because the returned function outlives this call.
    return [=](Picture& picture, int variant) {
        {
            // The inner block ends the Figure before submerge reads the pixels, so whatever it
            // does on its way out is tinted too.
            Figure f(picture);
            f.group({.at = {picture.width / 2.0, double(picture.height)}}, [&] { draw(f, variant); });
            f.outline(Colour{});
        }
        // A house 180 high starts at room row 12, so the waterline crosses its row 56. The tram,
        // 104 high, starts at 88 and is under water altogether.
        submerge(picture, street - picture.height, distance);
    };
}

void panel(Figure& f, double left, double top, double wide, double high, Colour colour) {
    f.flat({{left, top}, {left + wide, top}, {left + wide, top + high}, {left, top + high}}, colour);
}

void arch(Figure& f, Point foot, double half, double high, Colour colour) {
    // foot is the middle of the base and high includes the round top, so high must not be less
    // than half. With half 32 and high 104 the straight part is 72 tall and the circle is centred
    // on its upper edge.
    panel(f, foot.x - half, foot.y - high + half, 2 * half, high - half, colour);
    f.ball({foot.x, foot.y - high + half}, half, colour);
}

void window(Figure& f, Point at, bool lit, Colour shutter) {
    panel(f, at.x - 9, at.y + 1, 18, 13, shutter);
    panel(f, at.x - 5, at.y, 10, 15, Bone[2]);
    // Panes 0 and 1 are the upper pair, 2 and 3 the lower. Lit ones use the two golds that
    // submerge leaves alone; another colour would dim with the wall.
    for (int pane = 0; pane < 4; pane++)
        panel(f, at.x - 4 + pane % 2 * 4.5, at.y + 1 + pane / 2 * 7, 3.5, 6, lit ? Gold[1 + pane / 2] : dark_pane);
    panel(f, at.x - 7, at.y + 15, 14, 2, Bone[1]);
}

// Keep the order: the values index walls, eaves and leans, and the room passes them as plain
// variants 0 to 3.
enum Gable { timbered, stepped, bell, mansard };
void house(Figure& f, Gable gable) {
    constexpr Ramp walls[] = {{Cream, 0xf0dcb0, 0xc8ac8c, 0x947c70}, Ember, Pink, Sea};
    constexpr double eaves[] = {-122, -128, -116, -132};
    const Ramp& wall = walls[gable];
    const double top = eaves[gable];
    const Colour face = gable == timbered ? wall[2] : wall[1], shade = gable == timbered ? wall[3] : wall[2];

    // The chimney comes first so that the roof painted after it hides its foot.
    panel(f, 14, top - 40, 8, 40, Earth[2]);
    panel(f, 13, top - 42, 10, 3, Earth[3]);
    // The wall runs 6 pixels below the ground, since the house is tilted by up to 2 degrees and a
    // corner 30 from the middle would rise by about one.
    panel(f, -30, top, 60, 6 - top, face);
    panel(f, 24, top, 6, 6 - top, shade);
    // The last argument of among tells the draw for across from the one for height. With the first
    // draw below 48, a mark starts at 19 at most and ends at 24, where the shaded strip begins.
    for (int i = 0; i < 26; i++) panel(f, among(48, i, gable, 1) - 28, top + among(100, i, gable, 2), 5, 2, shade);
    if (gable == timbered) {
        f.flat({{-30, top}, {0, top - 44}, {30, top}}, face);
        for (double y : {top, top + 38, top + 74}) panel(f, -32, y, 64, 3, Wood[3]);
        for (double x : {-30, -1, 28}) panel(f, x, top, 2, 76, Wood[3]);
        for (double side : {-1, 1}) f.stroke({{side * 20, top}, {side * 9, top - 28}}, Wood[3], 2);
        f.limb({{-35, top + 4}, {0, top - 46}, {35, top + 4}}, 3, Ember);
    } else if (gable == stepped) {
        // Each step is 9 higher and 6 narrower on either side, and 10 tall so that it overlaps the
        // one under it. On the fifth, half is 6 and the two caps of 7 meet in the middle.
        for (int step = 0; step < 5; step++) {
            const double half = 30 - 6 * step, y = top - 9 * (step + 1);
            panel(f, -half, y, 2 * half, 10, face);
            for (double x : {-half - 1, half - 6}) panel(f, x, y - 1, 7, 2, Bone[1]);
        }
    } else if (gable == bell) {
        const Figure::Curve rim{{-31, top + 1, cusp}, {-17, top - 12}, {-13, top - 33},    {0, top - 42},
                                {13, top - 33},       {17, top - 12},  {31, top + 1, cusp}};
        f.form(rim, face, {.shadow = 0, .lined = false}).line(rim, Bone[1], 3).ball({0, top - 46}, 3, Bone);
    } else {
        f.flat({{-33, top + 1}, {-24, top - 30}, {24, top - 30}, {33, top + 1}}, slate[2]);
        // The courses follow the roof's slope, 0.3 in from either side for every row up: at y 20
        // the line starts at -26 and is 52 wide.
        for (double y = 5; y < 30; y += 5) panel(f, -32 + y * 0.3, top - y, 64 - y * 0.6, 1, slate[3]);
        panel(f, -26, top - 32, 52, 3, slate[1]);
    }
    arch(f, {0, top - 7}, 6, 19, Bone[2]);
    arch(f, {0, top - 9}, 4, 15, dark_pane);

    // Two by two: i % 2 gives -15 or 13, and i / 2 the storey, 36 apart. i == gable lights one
    // window, a different one on each kind of house.
    for (int i = 0; i < 4; i++)
        window(f, {i % 2 * 28 - 15.0, top + 12 + i / 2 * 36}, i == gable, gable % 2 ? Mint[3] : Sea[3]);
    arch(f, {-17, 4}, 9, 38, Bone[2]);
    arch(f, {-17, 4}, 7, 36, Wood[3]);
    for (double x : {-21, -17, -13}) panel(f, x, -27, 1, 31, Wood[4]);
    panel(f, -4, -31, 28, 22, Wood[3]);
    for (double x : {-2, 11}) panel(f, x, -29, 11, 18, dark_pane);
    // The stripes spread from 5.2 apart at the top to 5.6 at the hem, which gives the awning its
    // flare.
    for (int stripe = 0; stripe < 6; stripe++)
        f.limb({-3.0 + 5.2 * stripe, -37}, {-4.0 + 5.6 * stripe, -29}, 2.8, stripe % 2 ? Bone[1] : Ember[2]);
    // 68 - 192 + 2 is -122 from the foot, two pixels under the surface whatever the height of the
    // eaves.
    draw_hanging_weed(f, {-29, high_street_waterline - street + 2.0}, 58, 12, gable);
}

}

SPRITE(sprHouseFront, standing(92, 180, 4), on_the_street(0.42, [](Figure& f, int variant) {
           constexpr double leans[] = {-2, 1.5, 0, -1};
           f.group({.tilt = leans[variant]}, [&] { house(f, Gable(variant)); });
       }));

// It stopped when the water reached a quarter past.
SPRITE(sprClockTower, standing(120, 192, 1), on_the_street(0.14, [](Figure& f, int) {
           constexpr Ramp stone{0xf0dcc0, 0xd0b8a4, 0xa08c8c, 0x6c6478};
           // This is -124, which puts the middle of the dial on the waterline, so submerge tints
           // its two halves differently.
           constexpr double dial = high_street_waterline - street;
           for (double side : {-1, 1})
               f.flat({{side * 28, -78}, {side * 42, -44}, {side * 42, -30}, {side * 50, -20}, {side * 50, 0}, {0, 0}},
                      stone[side < 0 ? 2 : 3]);
           panel(f, -28, -100, 56, 100, stone[2]);
           panel(f, 19, -100, 9, 100, stone[3]);
           for (int y = -94; y < 0; y += 7) {
               // y is negative, so y % 2 is 0 or -1 and the corner stones alternate in width: -94
               // gives 5, -87 gives 9.
               panel(f, -28, y, 5 + y % 2 * -4, 6, stone[1]);
               for (int i = 0; i < 3; i++) panel(f, among(42, y, i, 1) - 22, y + 6, 8, 1, stone[3]);
           }
           for (double x : {-8, 6}) {
               arch(f, {x, -62}, 5, 22, stone[4]);
               arch(f, {x, -63}, 3, 19, x < 0 ? Gold[1] : dark_pane);
           }
           panel(f, -33, dial - 30, 66, 58, stone[1]);
           panel(f, 26, dial - 30, 7, 58, stone[2]);
           for (double y : {dial - 32, dial + 28, -56.0}) {
               const double half = y < -60 ? 37 : 31;
               panel(f, -half, y, 2 * half, 3, stone[1]);
               panel(f, 2 - half, y + 3, 2 * half - 4, 2, stone[4]);
           }
           f.form({{-36, dial - 32, cusp},
                   {-26, dial - 39},
                   {-19, dial - 51},
                   {-6, dial - 56},
                   {0, dial - 66, cusp},
                   {6, dial - 56},
                   {19, dial - 51},
                   {26, dial - 39},
                   {36, dial - 32, cusp}},
                  verdigris, {.shadow = 0});
           for (double x : {-1.0, -0.35, 0.35, 1.0})
               f.fold({{x * 6, dial - 54}, {x * 14, dial - 46}, {x * 20, dial - 34}}, 1);
           // The discs leave a dark band between 16 and 22 from the centre, and the twelve marks
           // at 18 to 20 fit inside it.
           f.ball({-2, dial}, 25, far(Gold)).ball({-2, dial}, 22, Sea[4]).ball({-2, dial}, 16, Cream);
           for (double hour = 0; hour < 360; hour += 30)
               f.limb(Point{-2, dial} + polar(18, hour), Point{-2, dial} + polar(20, hour), 0.9, Gold[2]);
           // The long hand points right, along the surface, and the short one up and to the left,
           // between ten and eleven.
           f.limb({-2, dial}, {16, dial - 1}, {1.6, 0.6}, Ink).limb({-2, dial}, {-10, dial - 10}, {2, 0.8}, Ink);
           f.ball({-2, dial}, 2.5, Gold);
           draw_hanging_weed(f, {-36, dial + 31}, 72, 22, 1);
           draw_hanging_weed(f, {-30, -53}, 16, 16, 2);
       }));

// The seven, to the baths.
SPRITE(sprTram, standing(148, 104, 1), on_the_street(0.12, [](Figure& f, int) {
           f.group({.at = {0, 3}, .tilt = 4}, [&] {
               f.stroke({{4, -66}, {-12, -80}, {4, -94}, {20, -80}, {4, -66}}, Steel[3], 2)
                   .limb({-6, -95}, {14, -95}, 1, Steel);
               // Wheels come before the body, which then covers their upper part.
               for (double x : {-36, 36}) f.ball({x, -8}, 9, far(Steel)).ball({x, -8}, 4, Steel[4]);
               f.block({0, -62}, {44, 5}, far(Bone), 6).block({0, -35}, {64, 23}, Ember, 9);
               panel(f, -62, -55, 124, 23, Cream);
               panel(f, -63, -32, 126, 2, Gold[3]);
               // 17 is left out because that window is the lit one, painted below in a gold that
               // submerge spares.
               for (double x : {-34, -17, 0, 34}) {
                   arch(f, {x, -34}, 6.5, 19, dark_pane);
                   f.stroke({{x - 3, -40}, {x + 2, -48}}, Sea[2]);
               }
               arch(f, {17, -34}, 6.5, 19, Gold[1]);
               for (double x : {-53, 53}) {
                   panel(f, x - 7, -53, 14, 39, Wood[4]);
                   f.stroke({{x, -53}, {x, -15}}, Gold[3]).limb({x - 9, -12}, {x + 9, -12}, 1.2, Steel);
               }
               f.limb({-68, -57}, {68, -57}, 2.6, Bone).ball({66, -26}, {3, 4}, Gold[1]);
               f.stroke({{-41, -27}, {-12, -27}, {-12, -18}, {-41, -18}, {-41, -27}}, Ember[4]);
               f.stroke({{41, -27}, {12, -27}, {12, -18}, {41, -18}, {41, -27}}, Ember[4]);
               f.ball({0, -22}, 7, Cream).stroke({{-3, -26}, {2, -26}, {-1, -20}}, Ink, 2);
               draw_hanging_weed(f, {-66, -55}, 34, 20, 4);
               draw_hanging_weed(f, {36, -55}, 26, 13, 5);
           });
       }));

// Two arches; in a row, the outer piers of neighbours are one.
SPRITE(sprArcadeBay, standing(164, 116, 1), on_the_street(0.3, [](Figure& f, int) {
           constexpr Ramp stone{0xd0b8a4, 0xa08c8c, 0x7c7080, 0x585068};
           panel(f, -84, -116, 168, 116, stone[2]);
           for (int i = 0; i < 70; i++) panel(f, among(160, i, 0, 1) - 84, among(18, i, 0, 2) * -6 - 8, 8, 1, stone[3]);
           for (double x : {-36, 36}) {
               arch(f, {x, 0}, 32, 104, stone[1]);
               // The joints fan out from the centre of the curve across the opening; the smaller
               // arch painted next hides all but their outermost 5 pixels.
               for (double way = 0; way <= 180; way += 15)
                   f.stroke({{x, -72}, Point{x, -72} + polar(31, way)}, stone[3]);
               arch(f, {x, 0}, 26, 98, stone[4]);
               // Two pixels to the left and two narrower, the opening meets the inner arch on the
               // left and leaves 4 of stone[4] on the right as the thickness of the wall.
               arch(f, {x - 2, 1}, 24, 96, Colour{});
           }
           for (double x : {-72, 0, 72}) {
               panel(f, x - 12, -70, 24, 3, stone[1]);
               panel(f, x - 10, -67, 20, 2, stone[4]);
               draw_hanging_weed(f, {x - 11, -67}, 20, 18, whole(x));
           }
       }));

SPRITE(sprWindowBox, {.width = 22, .height = 24, .origin = {11, 12}, .frames = 2}, [](Figure& f, int lit) {
    window(f, {11, 2}, lit, Mint[3]);
    // x goes up by 3, an odd step, so leaf and flower take turns.
    for (double x = 5; x < 18; x += 3) f.ball({x + 0.5, 17}, 1.6, whole(x) % 2 ? Leaf[3] : Ember[2]);
    f.dot({4, 18}, Wood[3], 14, 3).outline(Colour{});
});

// Painted on a wall, and flaking.
SPRITE(sprUmbrellaAdvert, {.width = 92, .height = 76, .origin = {46, 38}}, [](Picture& picture, int) {
    {
        Figure f(picture);
        f.dot({0, 0}, Ember[3], 92, 76).dot({2, 2}, Cream, 88, 72).dot({4, 56}, Ember[2], 84, 16);
        for (int drop = 0; drop < 34; drop++) {
            const Point at{8.0 + among(78, drop, 0, 1), 5.0 + among(42, drop, 0, 2)};
            // From row 14 down, drops are kept out of the columns within 26 of the middle, where
            // the umbrella gives shelter.
            if (at.y < 14 || std::abs(at.x - 46) > 26) f.stroke({at, at + Point{-2, 5}}, Sea[2]);
        }
        f.group({.at = {45, 30}, .tilt = 12}, [&] {
            f.limb({{0, -24}, {0, 19}, {-2, 22}, {-6, 22}, {-7, 18}}, 1.2, Wood[3]);
            f.form({{-27, 1, cusp},
                    {-19, -14},
                    {0, -20},
                    {19, -14},
                    {27, 1, cusp},
                    {18, -3},
                    {9, 1, cusp},
                    {0, -3},
                    {-9, 1, cusp},
                    {-18, -3}},
                   Ember, {.shadow = 0, .lined = false});
            for (double side : {-1, 1}) f.line({{0, -20}, {side * 7, -11}, {side * 9, 0}}, Ember[4]);
        });
        f.outline(Colour{});
    }
    // The lettering waits until the Figure is finished, and comes before the flaking so that it
    // wears off with the paint.
    Canvas(picture).text("STAY DRY!", 46, 64, {.font = &font_dialogue, .colour = Cream, .across = 0.5, .down = 0.5});
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            // The last term grows from 0 in the middle to about 0.42 at the edges, so paint is
            // lost more readily at the sides.
            const bool flaked = swell(x, y, 16, 8, 4) + 0.5 * swell(x, y, 4, 4, 2) + std::abs(x - 46) / 110.0 > 1;
            // Every eighth row takes more of the wall's colour, so courses seem to show through
            // the paint.
            picture.at(x, y) = flaked ? Colour{} : mix(picture.at(x, y), sunken_look.soil[2], y % 8 == 7 ? 0.5 : 0.3);
        }
});

// It is doing its best.
SPRITE(sprFountain, standing(64, 84, 8), [](Figure& f, int pose) {
    const Ramp marble = drowned(Bone, 0.5);
    f.limb({32, 84}, {32, 36}, {5, 2.5}, marble).ball({32, 72}, {7, 5}, marble).ball({32, 34}, {3.5, 5}, marble);
    // Each Point holds half the bowl's width and the height of its rim, not a position.
    for (Point bowl : {Point{26, 60}, {14, 43}}) {
        const double half = bowl.x, y = bowl.y;
        f.form({{32 - half, y, cusp},
                {32 + half, y, cusp},
                {32 + half * 0.6, y + half / 4},
                {32, y + half / 3},
                {32 - half * 0.6, y + half / 4}},
               marble);
        f.limb({32 - half, y}, {32 + half, y}, 1.4, marble);
        draw_hanging_weed(f, {32 - half, y + 1}, 9, 12, whole(y));
    }
    for (int bubble = 0; bubble < 3; bubble++) {
        // The bubbles are 8 apart and rise by 1 a pose, so after eight poses each has reached the
        // place where the next one began and the loop closes. Another number of poses would need
        // the same spacing here.
        const double up = bubble * 8 + pose;
        f.ring({32 + 2 * wave(up, 16), 27 - up}, 1.4 + up / 14, Sea[1]);
    }
    f.outline(Colour{});
});
MOVES(sprFountain, {.poses = 8, .pace = 4});

// From the horizon down it is opaque, shafts of light and all.
SPRITE(sprFarStreets, {.width = 528, .height = 224}, [](Scenery& s, int) {
    for (int y = high_street_waterline; y < 224; y++)
        for (int x = 0; x < 528; x++) s.speck(x, y, water_at(x, y));
    for (int i = 0; i < 22; i++) {
        const int x = 24 * i + among(9, i, 0, 1), half = 8 + among(7, i, 0, 2);
        const bool steeple = i % 7 == 2;
        // Steeples, at i 2, 9 and 16, have their eaves at 46 and rise well out of the water. Of
        // the rest, every third house has its eaves near the surface, and the others lie wholly
        // below it.
        const int eaves = steeple ? 46 : i % 3 == 0 ? 66 + among(10, i, 0, 3) : 104 + among(36, i, 0, 3);
        const int ridge = eaves - (steeple ? 34 : half + 6);
        for (int y = ridge; y < 224; y++) {
            // The roof widens from nothing at the ridge towards half + 2 at the eaves, then the
            // wall falls back to half, which leaves an overhang.
            const int wide = y < eaves ? (half + 2) * (y - ridge) / (eaves - ridge) : half;
            for (int across = -wide; across <= wide; across++) {
                // Adding 22 keeps the remainder from going negative left of the middle.
                const bool pane =
                    y > eaves && (y - eaves) % 16 > 9 && (across + 22) % 8 < 3 && std::abs(across) < half - 1;
                const double dark = (pane ? 0.2 : 0.1) + (across > wide / 2 ? 0.05 : 0) + (y < eaves ? 0.05 : 0);
                s.speck(x + across, y,
                        y < high_street_waterline ? mix(0xf0c0b0, 0x684c8c, dark * 1.6)
                                                  : mix(water_at(x + across, y), 0x10305c, dark));
            }
        }
    }
    s.foot = 224;
    s.hills({.top = 172, .swing = 6, .waves = 3, .melt = 1}, 0x184c6c, 0x123f58);
    for (int weed = 0; weed < 40; weed++) {
        const int x = among(528, weed, 0, 5);
        for (int up = 0; up < 8 + weed % 5 * 6; up++)
            s.box(x + whole(1.5 * wave(up + weed, 18)), s.ridge(x) - up, up % 6 < 4 ? 2 : 1, 1, 0x184c6c);
    }
    // Shafts lean 2 pixels left for every 5 down and widen by 1 every 10. down / 20 is a whole
    // division, so the light falls in six levels, from 0.2 to 0.035.
    for (int shaft = 0; shaft < 8; shaft++)
        for (int down = 0; down < 120; down++)
            for (int across = 0; across < 6 + shaft * 7 % 16 + down / 10; across++)
                s.shine(shaft * 66 + shaft * shaft % 23 + across - down * 2 / 5, high_street_waterline + down, Cream,
                        0.2 - down / 20 * 0.033);
});

// ---- Indoors, and what has drifted out

SPRITE(sprBedstead, standing(56, 44, 1), [](Figure& f, int) {
    for (Point post : {Point{4, 6}, {52, 16}})
        f.limb({post.x, 44}, post, 1.5, brass).ball(post - Point{0, 2}, 2.8, brass);
    f.ring({4, 22}, {9, 11}, brass[2], 0, 90).limb({4, 37}, {52, 37}, 1.2, far(brass));
    // The mattress top, at 27.6 of 44, comes out near y 176 in the room, where bedroom puts its
    // blocks.
    f.block({28, 32}, {22.5, 4.4}, linen, 7).block({12, 26}, {7, 3}, linen, 3);
    // Seven columns of two; adding square / 2 flips the order in every other column, which makes
    // the checks.
    for (int square = 0; square < 14; square++)
        f.dot({22.0 + square / 2 * 4, 29.0 + square % 2 * 5}, (square + square / 2) % 2 ? linen[1] : drowned(Ember)[2],
              4, 5);
    f.outline(Colour{});
});

SPRITE(sprArmchair, standing(32, 32, 2), [](Figure& f, int variant) {
    const Ramp plush = drowned(variant ? Gold : Ember, 0.35);
    for (double x : {7, 25}) f.limb({x, 26}, {x, 32}, 1.3, wood);
    f.block({16, 13}, {10.5, 12}, far(plush), 3).dot({12, 2}, linen[2], 8, 3);
    for (Point button : {Point{12, 9}, {19, 9}, {15, 14}}) f.dot(button, plush[4]);
    f.part([&] { f.block({16, 24}, {11, 4.5}, plush, 4); });
    // The arms come last, over the ends of the seat.
    for (double x : {5, 27}) f.part([&] { f.limb({x, 18}, {x, 26}, {4, 2.6}, plush); });
    f.outline(Colour{});
});

// A jelly has gone off with its shade.
SPRITE(sprBareLamp, standing(14, 40, 1), [](Figure& f, int) {
    f.limb({7, 38}, {7, 10}, 0.9, brass).ball({7, 40}, {6, 3}, brass).ball({7, 24}, 2, brass);
    f.ball({7, 6}, {2.6, 3.4}, linen).stroke({{1, 10}, {3, 1}, {10, 1}, {12, 10}, {1, 10}}, brass[3]).outline(Colour{});
});

// Full.
SPRITE(sprBathtub, standing(48, 36, 1), [](Figure& f, int) {
    f.limb({{6, 20}, {6, 4}, {10, 2}, {14, 5}}, 1, brass).ball({15, 8}, {4, 3}, brass, 0);
    for (double x : {12, 36}) f.limb({x, 31}, {x + (x < 20 ? -3 : 3), 35}, 1.6, brass);
    f.form({{3, 19, cusp}, {45, 19, cusp}, {41, 29}, {34, 33}, {14, 33}, {7, 29}}, linen, {.puff = 0.6});
    f.limb({2, 19}, {46, 19}, 1.6, linen).dot({28, 17}, drowned(Pink)[2], 9, 11).dot({28, 25}, linen[1], 9, 1);
    f.outline(Colour{});
});

SPRITE(sprDresser, standing(36, 42, 1), [](Figure& f, int) {
    f.dot({3, 2}, wood[3], 30, 40)
        .dot({5, 5}, wood[4], 26, 20)
        .dot({1, 1}, wood[1], 34, 2)
        .dot({1, 25}, wood[1], 34, 2);
    // Three plates stand in the upper row and two in the lower: plate 4 is at 18, 21.
    for (int plate = 0; plate < 5; plate++) {
        const Point at{9.5 + plate % 3 * 8.5, 10.0 + plate / 3 * 11};
        f.ball(at, 3.6, linen[1]).ring(at, 2, Sea[3]);
    }
    f.dot({5, 14}, wood[2], 26, 1).dot({5, 29}, wood[2], 12, 11).dot({19, 29}, wood[2], 12, 11);
    f.dot({15, 34}, brass[1]).dot({20, 34}, brass[1]).outline(Colour{});
});

// They used to long for it.
SPRITE(sprSeascape, {.width = 26, .height = 24, .origin = {13, 12}, .frames = 2}, [](Figure& f, int variant) {
    f.group({.at = {13, 12}, .tilt = variant ? 10.0 : -7.0}, [&] {
        panel(f, -11, -8, 22, 16, brass[2]);
        panel(f, -9, -6, 18, 12, drowned(variant ? Pink : Sea)[1]);
        panel(f, -9, 2, 18, 4, Sea[3]);
        if (variant)
            f.ball({2, 2}, 4, Gold[1], 0);
        else
            f.flat({{0, -5}, {4, 1}, {-3, 1}}, White).limb({-4, 2}, {4, 2}, 0.9, Wood[3]);
    });
    f.outline(Colour{});
});

SPRITE(sprParlourWindow, {.width = 34, .height = 32, .origin = {17, 16}}, [](Figure& f, int) {
    f.dot({7, 3}, linen[2], 20, 24).dot({5, 26}, linen[1], 24, 2);
    // These are the first two shades of water_at written out again, so change them together.
    for (int pane = 0; pane < 4; pane++)
        f.dot({8.0 + pane % 2 * 10, 4.0 + pane / 2 * 11}, pane < 2 ? 0x7cd4bc : 0x58bcb0, 8, 10);
    // One curtain is drawn twice, the second time mirrored about x 17, the middle of the window.
    for (bool right : {false, true})
        f.group({.at = {17, 0}, .mirrored = right}, [&] {
            f.form({{-15, 2, cusp}, {-3, 2, cusp}, {-7, 12}, {-12, 18, cusp}, {-9, 30, cusp}, {-16, 28, cusp}},
                   drowned(Ember, 0.35), {.puff = 0.6, .shadow = 1});
        });
    f.limb({1, 2}, {33, 2}, 0.9, brass).outline(Colour{});
});
