/*
 * Paints the five houses, the street lamp with its separate glow, the lifebuoy and the two sea
 * layers. Each house model draws itself upwards from the middle of its foot, so its heights are
 * negative, and puts windows and door on after the body. house() turns such a model into a sprite
 * painter: it moves the foot to its place in the picture, hands the frame number on as a
 * HouseLight, and adds snow and outline. The frames must therefore keep the order of that enum,
 * because StreetLight picks them by the same numbers.
 */
#include "worlds/frost/leaving/last_houses_pictures.h"

#include "art/scenery_kit.h"
#include "art/sky.h"
#include "art/soil.h"
#include "worlds/frost/decor.h"
#include "worlds/frost/scenery.h"

namespace {

constexpr Ramp china{0xa4b0d8, 0x8490c0, 0x6470a8, 0x464c84}, cobalt{0x5068b0, 0x3c509c, 0x2c3c80, 0x202c60};
constexpr Ramp celadon{0x80b4b8, 0x6094a4, 0x487490, 0x345070}, rose{0xc094b0, 0x9c749c, 0x745888, 0x504070};
constexpr Ramp gilt = frosted(Gold, 0.45), timber = frosted(far(Wood), 0.3);

// These are measured from the middle of their foot.
void window_at(Figure& f, Point at, HouseLight light, int half = 6) {
    // Whole-number division: a half width of 6 gives a height of 10, 9 gives 15, and 5 gives 8.
    // The round top comes on top of that, so the pane is tall + half high in all.
    const int tall = half * 5 / 3;
    const double top = -tall;
    f.group({.at = at}, [&] {
        const Colour pane = light == lit ? Gold[1] : light == out ? Colour(0x1c2044) : Wood[3];
        // A ball for the arch and a box below it, first one pixel larger for the frame and then
        // again for the pane. The pane must come second or the frame would cover it.
        f.ball({0, top}, half + 1.5, timber[3], 0).dot({-half - 1.0, top}, timber[3], 2 * half + 2, tall + 1);
        // Multiplying by -1.0 makes the whole number a double; a plain -half inside the braces
        // would be a narrowing conversion.
        f.ball({0, top}, half, pane, 0).dot({-1.0 * half, top}, pane, 2 * half, tall);
        // The face takes the place of the glazing bars, which would otherwise run straight across
        // it.
        if (light == watched) {  // by somebody in a chef's hat, who is not surprised
            f.ball({0, 0}, {7, 3}, Bone, 0).flat({{-3, -9}, {3, -9}, {4.5, -19}, {-4.5, -19}}, Bone[1]);
            f.ball({0, -19.5}, {5.4, 2.8}, Bone[1]).dot({1, -17}, Bone[2], 1, 7).ball({0, -6}, {4.8, 3.8}, Pink[1]);
            f.dot({-4, -10}, Bone[3], 8, 1).dot({-4, -6}, Ink, 2, 1).dot({0, -6}, Ink, 2, 1);
        } else {
            if (light == lit) f.dot({-1.0 * half, -4}, Gold[2], 2 * half, 4);
            // The upright bar starts at the very top of the arch, at top - half, and is tall +
            // half long, so it ends exactly on the sill.
            f.dot({0, top - half}, timber[3], 1, tall + half).dot({-1.0 * half, top + 2}, timber[3], 2 * half, 1);
        }
        f.limb({-half - 1.0, 1}, {half + 1.0, 1}, 1.4, old_snow);
    });
}
void door_at(Figure& f, double x) {
    f.ball({x, -20}, 10, cobalt[4], 0).dot({x - 10, -20}, cobalt[4], 20, 20);
    f.ball({x, -20}, 8, timber[1], 0).dot({x - 8, -20}, timber[1], 16, 20);
    f.dot({x - 3, -27}, timber[2], 1, 27).dot({x + 2, -27}, timber[2], 1, 27).dot({x + 4, -13}, gilt[1], 2, 2);
}
// A stripe that sags four pixels from its ends to its middle, for a round body. It is 120 wide and
// the widest body here is 82, so call it inside the part of that body, after its form, as the
// models do.
void band(Figure& f, double top, double height, const Ramp& ramp) {
    f.patch({{-60, top - 2, cusp},
             {0, top + 2},
             {60, top - 2, cusp},
             {60, top + height - 2, cusp},
             {0, top + height + 2},
             {-60, top + height - 2, cusp}},
            ramp);
}
// top is the height of the rim and half its half width, the same numbers as the upper corners of
// the body. Call it after the body, so that the gilt rim covers the seam.
void snowy_lid(Figure& f, double top, double half, const Ramp& ramp) {
    f.part([&] {
        f.ball({0, top}, {half, 14}, ramp, 0).limb({-half, top}, {half, top}, 2, gilt);
        f.patch({{-half, top - 18, cusp},
                 {half, top - 18, cusp},
                 {half, top - 7},
                 {half / 2, top - 5},
                 {2, top - 8},
                 {-half / 2, top - 4},
                 {-half, top - 6}},
                old_snow);
    });
    f.ball({0, top - 17}, 4, gilt).ball({0, top - 19}, {4, 3}, old_snow, 0);
    draw_icicles(f, {-half, top + 2}, 2 * half, 10, whole(top));
}

// Handle and spout come before the body, which then hides the ends where they join it.
void coffee_pot(Figure& f, HouseLight light) {
    f.strand({{20, -92}, {42, -94}, {48, -66}, {28, -34}}, 3, gilt);
    f.strand({{-26, -34}, {-42, -52}, {-43, -82}, {-53, -98}}, {8, 3}, china);
    f.part([&] {
        f.form({{-20, -104, cusp},
                {20, -104, cusp},
                {25, -70},
                {34, -24},
                {29, 2, cusp},
                {-29, 2, cusp},
                {-34, -24},
                {-25, -70}},
               china);
        band(f, -62, 7, cobalt);
        // Seven studs, from -21 to 21. The square lifts the outer ones along with the sag of the
        // band: at 0 the stud sits at -56.5, the middle of the band, and at 21 it sits 1.47
        // higher.
        for (double x = -21; x < 22; x += 7) f.ball({x, -56.5 - x * x / 300}, 1.3, china[1]);
    });
    snowy_lid(f, -104, 22, china);
    // Half width 9 instead of the usual 6, for this is the window that gets the face when the
    // light is watched.
    window_at(f, {0, -66}, light, 9);
    // Turns watched into out, so that only the large window has somebody in it.
    window_at(f, {15, -24}, light == lit ? lit : out);
    // Off the middle to leave room: the door frame ends at 0 and the frame of the small window
    // begins about 7 pixels further right.
    door_at(f, -10);
}
void teapot(Figure& f, HouseLight light) {
    f.strand({{-30, -56}, {-52, -58}, {-55, -34}, {-36, -16}}, 3.4, gilt);
    f.strand({{32, -20}, {48, -30}, {51, -50}, {59, -60}}, {9, 3.4}, celadon);
    f.part([&] {
        f.form({{-22, -66, cusp},
                {22, -66, cusp},
                {40, -46},
                {41, -20},
                {28, 2, cusp},
                {-28, 2, cusp},
                {-41, -20},
                {-40, -46}},
               celadon);
        band(f, -24, 4, china);
    });
    snowy_lid(f, -66, 24, celadon);
    for (double x : {-13, 13}) window_at(f, {x, -36}, light);
    door_at(f, 0);
    draw_icicles(f, {56, -57}, 8, 14);
}
void milk_jug(Figure& f, HouseLight light) {
    f.strand({{16, -62}, {36, -62}, {39, -40}, {24, -22}}, 2.8, gilt);
    f.part([&] {
        f.form({{-31, -78, cusp},
                {-8, -73},
                {20, -74, cusp},
                {17, -56},
                {27, -24},
                {21, 2, cusp},
                {-21, 2, cusp},
                {-27, -24},
                {-18, -56}},
               rose);
        // The remainder scatters the spots without chance: spot 1 lands at x 5, spot 2 at -10. 23
        // and 38 share no factor, so no two of the fifteen get the same x, while each sits 4.3
        // lower than the last.
        for (int spot = 0; spot < 15; spot++) f.ball({-18.0 + spot * 23 % 38, -66.0 + spot * 4.3}, 1.8, china[1]);
    });
    draw_snow_cap(f, {-29, -78}, {19, -75}, 3.5);
    window_at(f, {0, -40}, light);
    door_at(f, 2);
}

void sugar_bowl(Figure& f, HouseLight light) {
    for (double side : {-1, 1})
        f.strand({{30 * side, -44}, {47 * side, -48}, {47 * side, -30}, {32 * side, -20}}, 2.6, gilt);
    // Drawn before the lumps and the bowl, which hide its lower end.
    f.strand({{12, -56}, {24, -80}, {34, -96}}, {1.6, 3}, frosted(Steel));
    // Naming std::array once settles the type for the other entries. They are whole numbers, hence
    // the 1.0 * tilt below, since braces take no int variable for a double.
    for (auto [x, y, tilt] : {std::array{-6, -72, 30}, {-22, -57, 12}, {20, -57, -20}, {-8, -59, -6}, {7, -61, 15}})
        f.group({.at = Point(x, y), .tilt = 1.0 * tilt}, [&] { f.part([&] { f.block({0, 0}, 7, old_snow, 9); }); });
    f.part([&] {
        f.form({{-34, -52, cusp}, {34, -52, cusp}, {38, -30}, {26, 2, cusp}, {-26, 2, cusp}, {-38, -30}}, cobalt);
        band(f, -47, 3, gilt);
    });
    draw_icicles(f, {-33, -52}, 66, 9, 3);
    for (double x : {-21, 21}) window_at(f, {x, -17}, light, 5);
    door_at(f, 0);
}
// A family to each cup.
void stack_of_cups(Figure& f, HouseLight light) {
    // side is where the handle goes, 1 for right and -1 for left; the icicles hang from the other
    // end of the saucer.
    auto cup = [&](Point foot, double tilt, double side, const Ramp& ramp) {
        f.group({.at = foot, .tilt = tilt}, [&] {
            f.strand({{24 * side, -29}, {39 * side, -29}, {37 * side, -15}, {21 * side, -10}}, 2.4, gilt);
            f.part([&] {
                f.form({{-29, -35, cusp}, {29, -35, cusp}, {26, -14}, {17, 0, cusp}, {-17, 0, cusp}, {-26, -14}}, ramp);
                band(f, -33, 2, gilt);
            });
            f.part([&] { f.form({{-38, -4, cusp}, {38, -4, cusp}, {22, 2}, {-22, 2}}, china, {.puff = 0.4}); });
            draw_icicles(f, {side > 0 ? -37.0 : 23.0, -2}, 14, 9, whole(tilt) + 9);
        });
    };
    cup({0, 0}, 0, 1, china);
    // Each cup stands on the one below: a rim is 35 above its foot and a saucer reaches 2 below
    // its own, so the next foot is 37 higher. Draw them from the bottom up, so that each saucer
    // lies over the rim beneath it.
    cup({-3, -37}, 4, -1, celadon);
    cup({1, -74}, -5, 1, rose);
    draw_snow_cap(f, {-24, -112}, {32, -107}, 3.5);
    // Placed outside the tilted groups, so the windows stay upright however the cups lean.
    window_at(f, {-5, -46}, light);
    window_at(f, {3, -83}, light);
    door_at(f, 0);
}

auto house(void (*model)(Figure&, HouseLight)) {
    return [model](Figure& f, int light) {
        f.group({.at = {64, 132}}, [&] {
            model(f, static_cast<HouseLight>(light));
            // Two drifts, drawn after the model so that they bury the corners of its foot.
            for (double x : {-30, 30}) f.ball({x, 2}, {16, 7}, frosted(old_snow, 0.3));
        });
        f.outline(Colour{});
    };
}

}

// The only house here without a frame count of its own. The others ask for 2, lit and out; this
// one is sent to watched by the street, so it needs that third frame.
SPRITE(sprCoffeePotHouse, standing(128, 132), house(coffee_pot));
SPRITE(sprTeapotHouse, standing(128, 132, 2), house(teapot));
SPRITE(sprSugarBowlHouse, standing(128, 132, 2), house(sugar_bowl));
SPRITE(sprCupHouse, standing(128, 132, 2), house(stack_of_cups));
SPRITE(sprMilkJugHouse, standing(128, 132, 2), house(milk_jug));

// The origin is the foot of the post, at the right, and the lantern hangs 33 pixels to the left of
// it.
SPRITE(sprLastLamp, {.width = 52, .height = 92, .origin = {42, 92}, .frames = 2}, [](Figure& f, int light) {
    constexpr Ramp iron{0x4c5c88, 0x343c68, 0x242850, 0x1c1c3c};
    f.limb({42, 92}, {42, 72}, {4, 2.4}, iron).ball({42, 71}, {3.6, 2}, iron);
    f.strand({{42, 72}, {42, 40}, {41, 16}, {28, 5}, {13, 9}, {9, 16}}, 1.6, iron).ring({35, 18}, 4.5, iron[2]);
    f.flat({{3, 21}, {15, 21}, {13, 32}, {5, 32}}, light == lit ? Cream : iron[1]).dot({9, 21}, iron[2], 1, 11);
    f.ball({9, 21}, {8, 6}, iron, 0).ball({9, 18}, {6, 4}, old_snow, 0).dot({5, 32}, iron[3], 8, 2);
    draw_snow_cap(f, {19, 3.5}, {33, 4.5}, 1.5);
    f.outline(Colour{});
});
// Drawn at the same spot as the lamp, so the two origins must agree: the light starts at 48 - 81 =
// -33, as the lantern does at 9 - 42 = -33. Move one and the other has to follow.
SPRITE(sprLastLampLight, {.width = 96, .height = 76, .origin = {81, 76}}, [](Picture& picture, int) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            // The cone is 1 on its axis and 0 at its edge, and widens by 0.58 a row to each side.
            // Rows above 12 get none, which also keeps y = 0 out of the division.
            const double cone = y < 12 ? 0 : 1 - std::abs(x - 48) / (y * 0.58),
                         halo = 1.6 - distance(Point(x, y), {48, 12}) / 8;
            // Times 3 and capped, the cone is full over its inner two thirds and fades over the
            // rest. At (48, 65) it is 1 * 0.5 * 3 = 1.5, so dithering mixes tones 1 and 2, opacity
            // 28 and 56.
            const double bright = std::clamp(std::max(std::min(cone * 3, 1.0) * (1 - y / 130.0), halo), 0.0, 1.0) * 3;
            const int tone = static_cast<int>(bright) + dithers(x, y, bright - std::floor(bright));
            if (tone > 0) picture.at(x, y) = Colour::with_opacity(0xffe8a0, 28 * tone);
        }
});

SPRITE(sprLifebuoy, standing(26, 44, 1), [](Figure& f, int) {
    f.limb({13, 44}, {13, 6}, 1.6, frosted(Wood)).ball({13, 5}, {3.4, 3}, old_snow);
    // 32 steps of 11.25 degrees close the ring, and every four steps the colour changes, which
    // makes eight stripes. The first 18 balls take the lighter tone.
    for (int step = 0; step < 32; step++) {
        const Ramp& stripe = step / 4 % 2 ? Bone : far(Blood);
        f.ball(Point{13, 20} + polar(7.5, step * 11.25 + 22), 2.6, stripe[step < 18 ? 1 : 2]);
    }
    f.outline(Colour{});
});

// ---- The sea

SPRITE(sprCoastRange, whole_layer, [](Scenery& s, int) {
    s.foot = 108;
    draw_range(s, {{84, 44}, {130, 70}, {52, 72}}, {0x5c609c, 0x5c609c, 0x9c88b0, 0x484c88, White});
});
// The town down there has left its lamps on.
SPRITE(sprDrownedBay, whole_layer, [](Scenery& s, int) {
    constexpr Colour water[] = {0xa888a4, 0x6470a4, 0x3c5890, 0x284878, 0x183860, 0x102c4c};
    for (int y = 0; y < 100; y++)
        for (int x = 0; x < 352; x++) {
            // The root lets the pale tones pass quickly near the horizon: row 7 is already at
            // 1.58, between tones 1 and 2. The cap of 4.99 keeps the dithered index at 5, the last
            // colour.
            const double deep = std::min(std::sqrt(y / 70.0) * 5, 4.99);
            s.speck(x, y, water[static_cast<int>(deep) + dithers(x, y, deep - std::floor(deep))]);
        }
    for (int i = 0; i < 150; i++) {
        // A product of two draws is small more often than large, so the glints crowd towards the
        // horizon. They also grow longer as they come nearer.
        const int y = 1 + among(80, i, 0, 1) * among(80, i, 1, 1) / 76;
        // Lighter than the water around it: at row 48 the glint takes tone 2, where the sea is
        // already past 4.
        s.box(among(352, i, 2, 1), y, 3 + y / 5 + among(5, i, 3, 1), 1, y < 10 ? Colour(0xe8b8a4) : water[y / 24]);
    }
    // x, the waterline and the height above it; towers further down the picture are nearer, hence
    // mostly taller. With 32 the half width is 6, the walls are 16 high and the roof ends 36 above
    // the water.
    for (auto [x, y, tall] : {std::array{296, 22, 20}, {328, 44, 32}, {8, 50, 18}, {24, 24, 13}}) {
        constexpr Colour slate = 0x1c2c54;
        const int half = 2 + tall / 8;
        s.glow(Point(x, y + 9), 4 + tall / 3, 0x5cb8a8).box(x - half, y - tall / 2, 2 * half, tall / 2, slate);
        s.flat({Point(x, y - tall - 4), Point(x + half + 2, y - tall / 2), Point(x - half - 2, y - tall / 2)}, slate);
        s.box(x - 1, y - tall / 2 + 2, 2, 3, Ember[1]).box(x - half - 2, y, 2 * half + 4, 1, water[1]);
        // The reflection of the window: each streak lies three rows lower, shifts a pixel to and
        // fro, and takes a fifth more of the water's colour.
        for (int ripple = 1; ripple < 5; ripple++)
            s.box(x - 1 - ripple % 2, y + 3 * ripple, 3, 1, mix(Ember[1], water[3], ripple / 5.0));
    }
});
