// What stands behind the clay head: fog, and in it what a child needs who works with clay. The story of a figure: it is
// made, put aside, pressed, dried, fired, and broken.
#include "worlds/mind/clay/set_pictures.h"

#include <span>

#include "art/brush.h"
#include "art/figure.h"

namespace {

// Six tones of haze and one light colour a whole place. The tones paint the air itself, and the
// ramps below draw the furniture out of the same tones, so that it sinks into the haze. `reach` is
// how far the light carries; in the table of sets only the kiln gives its own.
struct Fog {
    Colour tone[6];  // deep to light
    Point light;
    double reach = 170;
    // Both ramps run from light to dark, the reverse of `tone`. Far things begin one tone lighter
    // than near ones, as if more fog lay before them, and both end in the deepest tone.
    Ramp far() const { return {tone[3], tone[2], mix(tone[2], tone[0], 0.5), tone[0]}; }
    Ramp near() const { return {tone[2], tone[1], mix(tone[1], tone[0], 0.5), tone[0]}; }
    // A colour that it has got into.
    Ramp over(const Ramp& ramp, double share = 0.62) const {
        // Starts as a copy because only the first four tones are blended. The two light ones go
        // towards tone 3 of the fog and the two dark ones towards tone 1, so the ramp keeps a
        // light and a dark half with less between them.
        Ramp result = ramp;
        for (int i = 0; i < 4; i++) result.tone[i] = mix(ramp.tone[i], tone[i < 2 ? 3 : 1], share);
        return result;
    }
};

// `y` is the top of the board, the height at which things have to end to stand on it.
void shelf(Figure& f, double y, const Ramp& ramp) {
    f.flat({{0, y}, {352, y}, {352, y + 7}, {0, y + 7}}, ramp[2]).stroke({{0, y}, {352, y}}, ramp[1]);
}

void brushes(Figure& f, double x, double foot, const Ramp& ramp) {
    for (int i = 0; i < 4; i++) {
        // The handles start 3 apart and end 12 apart, so they fan out. The remainder mixes their
        // heights: for i = 0 to 3 it gives 0, 2, 1, 0, which lowers the tops by 0, 34, 17 and 0.
        const Point top{x - 19 + 12 * i, foot - 108 + 17 * (i * 2 % 3)};
        f.limb({x - 4 + 3 * i, foot - 30}, top, 2, ramp).ball(top - Point{0, 6}, {4, 10}, ramp);
    }
    // The pot comes after the handles, because it has to cover their lower ends.
    f.block({x, foot - 22}, {17, 24}, ramp, 6).ring({x, foot - 42}, {15, 4}, ramp[1]);
}

// The one window of the nursery: his fight lasts a night.
void window(Figure& f, const Fog& fog, bool by_day) {
    // `by_day` serves as an index further down: false takes the first hill colour, for the night,
    // and true the second.
    constexpr Colour dawn[] = {0xb8789c, 0xe09898, 0xf8c098, 0xfff0c0},
                     midnight[] = {0x1c1c48, 0x24305c, 0x304878, 0x44689c};
    constexpr Colour near_hill[] = {0x1c2444, 0x7c4c7c}, far_hill[] = {0x283858, 0x94608c};
    const Ramp near = fog.near();
    // Each band reaches down to the sill and the next is painted over its lower part, so no gap
    // can open between the slanting edges.
    for (int band = 0; band < 4; band++)
        f.flat({{210, 20.0 + 30 * band}, {342, 28.0 + 30 * band}, {342, 164}, {210, 160}},
               (by_day ? dawn : midnight)[band]);
    if (by_day) {
        // The place is shared with the_end.cpp, which turns him towards sun.x when there is no
        // heart to look at. A sun drawn elsewhere would leave him looking past it.
        f.ball({sun.x, sun.y}, 15, Cream);
    } else {
        // A second ball in a colour of the sky, moved by (5, -4), bites into the first and leaves
        // a crescent open to the lower left.
        f.ball({320, 62}, 12, Cream).ball({325, 58}, 10.5, midnight[1]);
        for (int star = 0; star < 16; star++)
            f.dot({214 + 124 * brush::scatter(star, 1), 30 + 92 * brush::scatter(star, 2)}, Bone[2 - star % 2]);
    }
    f.ball({228, 160}, {40, 24}, far_hill[by_day], 0).ball({296, 166}, {44, 20}, near_hill[by_day], 0);
    // The sill goes over the hills, which are whole ellipses, and hides their lower halves.
    f.flat({{206, 158}, {346, 162}, {346, 190}, {206, 190}}, mix(fog.tone[2], fog.tone[3], 0.4));
    for (int bar = 0; bar < 3; bar++) {
        f.limb({210.0 + 66 * bar, 20.0 + 4 * bar}, {210.0 + 66 * bar, 160.0 + 2 * bar}, 3, near);
        // The slant eases from 8 to 6 to 4 on the way down: bar 2 runs from y 160 to 164 and so
        // meets both lower corners of the sky.
        f.limb({210, 20.0 + 70 * bar}, {342, 28.0 + 68 * bar}, 3, near);
    }
}

void made(Figure& f, const Fog& fog) {
    const Ramp far = fog.far(), near = fog.near();
    window(f, fog, false);
    // The table is painted after the window and covers its sill; its edge falls towards the left.
    f.flat({{0, 164}, {352, 158}, {352, 224}, {0, 224}}, far[2]).stroke({{0, 164}, {352, 158}}, far[1]);
    brushes(f, 28, 178, near);
    f.group({.at = {338, 188}, .tilt = 62}, [&] {
        f.limb({0, 0}, {0, -104}, 4, near).block({0, -52}, {11, 34}, near, 5);
    });  // a rolling pin
    for (double x : {120, 150, 230}) f.ball({x, 168}, {9, 6}, far);
}

// Paint of every colour, which fog has got into.
void put_aside(Figure& f, const Fog& fog) {
    const Ramp far = fog.far(), near = fog.near();
    const Ramp paints[] = {fog.over(Ember), fog.over(Gold),  fog.over(Leaf),
                           fog.over(Sea),   fog.over(Lilac), fog.over(Pink)};
    for (double y : {52, 118}) shelf(f, y, near);
    for (int book = 0; book < 6; book++) {
        // What moves the middle up is also added to the half height, so the foot stays at 118, on
        // the lower shelf. For 0, 3 and 6 the tops lie at 66, 60 and 54.
        const double shorter = 3 * (book % 3);
        f.block({8.0 + 9 * book, 92 - shorter}, {4, 26 + shorter}, paints[book * 5 % 6], 9)
            .dot({5.0 + 9 * book, 74}, far[1], 6, 2);
    }
    // Two lie side by side and the third on the first: 17 apart is the width of 16 and a gap of 1.
    // Each is tilted 4 degrees more than the one before.
    for (int block = 0; block < 3; block++)  // bricks with which nobody plays now
        f.group({.at = {22.0 + 17 * (block % 2), 42.0 - 17 * (block / 2)}, .tilt = 4.0 * block}, [&] {
            f.block({0, 0}, {8, 8}, paints[block + 2], 9).ring({0, 0}, 4, far[1]);
        });
    for (int jar = 0; jar < 8; jar++) {
        // Glass, contents and lid are laid over each other in this order. The jars end at 192,
        // where the ground of the room begins.
        const double x = 20 + 45 * jar;
        f.block({x, 176}, {13, 16}, far, 5)
            .block({x, 180}, {10, 9}, paints[jar % 6], 5)
            .ball({x, 161}, {12, 4}, paints[jar % 6]);
    }
    constexpr Point tip{326, 112};
    // Both blades start from the same tip and part upwards, so the pair hangs open. Each bow is
    // two rings, one pixel apart, to give it thickness.
    for (double side : {-1, 1}) {  // scissors, hung up
        const Point bow = tip + Point{14 * side, -84};
        f.limb(tip, tip + Point{10 * side, -70}, {2, 5}, near)
            .ring(bow, {10, 13}, paints[0][2])
            .ring(bow, {9, 12}, paints[0][3]);
    }
}

// Whom the press has been through before hangs on the line, as flat as a biscuit.
void pressed(Figure& f, const Fog& fog) {
    const Ramp far = fog.far(), iron = fog.over(Sea, 0.6);
    for (int i = 0; i < 6; i++) {  // somebody has patted the wall, to try his hands
        // The finger roots are 5 apart and the tips 7, which spreads the hand. The thumb is on the
        // right in all six, as one hand would leave them.
        const Point palm{96.0 + 38 * i, 148.0 + 9 * (i % 2)};
        f.ball(palm, {9, 10}, far).limb(palm + Point{7, 2}, palm + Point{15, -4}, 2.6, far);
        for (int finger = 0; finger < 4; finger++)
            f.limb(palm + Point{-7.0 + 5 * finger, -6}, palm + Point{-10.0 + 7 * finger, -19}, 2.4, far);
    }
    f.block({18, 112}, {9, 112}, iron, 6).block({60, 4}, {70, 8}, iron, 6);  // the press, its wheel and its screw
    // The thread of the screw: bars 4 high at every 6 pixels, down to the plate at 168.
    for (double y = 84; y < 164; y += 6) f.block({52, y}, {5, 2}, iron, 6);
    f.block({52, 168}, {26, 5}, iron, 6);
    f.part([&] {
        // Three lines through the hub, 60 degrees apart, make six spokes.
        for (double spoke : {12, 72, 132})
            f.limb(Point{30, 58} + polar(27, spoke), Point{30, 58} - polar(27, spoke), 2, iron);
        for (double rim : {26, 27, 28, 29}) f.ring({30, 58}, rim, iron[rim < 28 ? 2 : 1]);
        f.ball({30, 58}, 6, iron);
    });
    f.stroke({{262, 86}, {300, 96}, {352, 88}}, far[4]);
    const Ramp clays[] = {fog.over(Leaf, 0.4), fog.over(Gold, 0.4), fog.over(Pink, 0.4)};
    // The pegs, 18 above each middle, come out close to the sagging line drawn before. Moving the
    // line means moving `at` too.
    for (int i = 0; i < 3; i++)
        f.group({.at = {286.0 + 26 * i, 112.0 - 3 * (i % 2)}, .tilt = 6.0 * (1 - i)}, [&] {
            f.limb({0, -3}, {0, 12}, {6, 8}, clays[i]).ball({0, -8}, {8, 7}, clays[i]);
            for (double side : {-1, 1})
                f.limb({5 * side, 2}, {12 * side, -4}, 3, clays[i]).limb({4 * side, 14}, {7 * side, 25}, 3.4, clays[i]);
            f.dot({-4, -9}, clays[i][4], 2, 2).dot({2, -9}, clays[i][4], 2, 2).dot({-2, -5}, clays[i][4], 4, 1);
            f.dot({-1, -18}, far[4], 2, 6);
        });
    f.limb({318, 0}, {318, 22}, 1, far).form({{304, 36, cusp}, {312, 22}, {324, 22}, {332, 36, cusp}}, iron);
    // The light of this set is at (318, 40), by this bulb, and has to move with it.
    f.ball({318, 37}, {9, 4}, Cream);
}

// Her elder sisters, in every glaze. They were not good enough.
void dried(Figure& f, const Fog& fog) {
    const Ramp glazes[] = {fog.over(Mint, 0.5), fog.over(Ember, 0.5), fog.over(Bone, 0.5), fog.over(Sea, 0.5),
                           fog.over(Gold, 0.5)};
    // `kind` is read by its remainders: glaze by 5, tilt and width of mouth by 3, horns and height
    // of mouth by 2. Kinds 0 and 5 share a glaze, yet differ in all the rest, so the nine in the
    // row are all different.
    auto sister = [&](Point middle, double size, int kind) {
        const Ramp& glaze = glazes[kind % 5];
        f.group({.at = middle, .tilt = 9.0 * (kind % 3 - 1), .scale = size}, [&] {
            for (int horn = -2; horn <= 2; horn++)
                f.limb({6.0 * horn, -11}, {7.5 * horn, -24.0 - kind % 2 * 3}, {2.5, 0.6}, glaze);
            f.ball({0, 0}, {18, 16}, glaze);
            f.ball({-7, -2}, {4, 3}, fog.tone[0]).ball({7.0 - kind % 2, -3}, {3, 4}, fog.tone[0]);
            f.ball({0, 9}, {5.0 + kind % 3, 2.0 + kind % 2 * 2}, fog.tone[0]);
        });
    };
    for (double y : {84, 172}) shelf(f, y, fog.near());
    // At a scale of 0.8 the head reaches 12.8 below its middle, to about 171, just above the shelf
    // at 172. The two on the upper shelf are full size: 68 + 16 = 84.
    for (int i = 0; i < 9; i++) sister({16.0 + 40 * i, 158}, 0.8, i);
    sister({26, 68}, 1, 4);
    sister({326, 68}, 1, 2);
    f.block({326, 25}, {24, 3}, fog.near(), 6);  // the fire that dries them
    // The coils take Ember as it is, without fog, because they glow.
    for (double coil : {30, 35}) f.stroke({{304, coil}, {348, coil}}, coil < 33 ? Ember[1] : Ember[2], 2);
}

void fired(Figure& f, const Fog& fog) {
    for (int row = 0; row < 14; row++)
        for (int brick = 0; brick < 13; brick++) {
            // Every other row is shifted by half a brick. The pitch of 30 by 16 leaves joints of 2
            // round bricks of 28 by 14, and the fog shows through them.
            const Point middle{14 + brick * 30.0 - row % 2 * 15, 7 + row * 16.0};
            // A brick is left out when its middle lies within the ellipse, so the mouth gets a
            // stepped edge. Row 0 is complete; in row 1, at y 23, those at x 149, 179 and 209 are
            // missing, and the glow of the fog fills the hole.
            const bool is_mouth = std::hypot((middle.x - 176) / 150, (middle.y - 197) / 180) < 1;
            if (!is_mouth) f.block(middle, {14, 7}, fog.near(), 9);
        }
}

// Outside, meanwhile, it has become day.
void broken(Figure& f, const Fog& fog) {
    window(f, fog, true);
    brushes(f, 24, 190, fog.near());
}

// The position counts: the frame number picks the entry, and sets.cpp hands out the same numbers,
// 0 to 5. Reordering one without the other puts a place before the wrong background.
const struct {
    Fog fog;
    void (*furnish)(Figure&, const Fog&);
} sets[] = {{{{0x2c2840, 0x443c56, 0x60546a, 0x80707c, 0xa88f8a, 0xd8b898}, {30, 60}}, made},
            {{{0x202c44, 0x2e4058, 0x42586c, 0x5c7680, 0x809894, 0xb0bca4}, {300, 30}}, put_aside},
            {{{0x281c38, 0x3e2c4c, 0x60445c, 0x8c6064, 0xc0886c, 0xecc090}, {318, 40}}, pressed},
            {{{0x10142a, 0x1a2442, 0x2a3a5c, 0x505070, 0x9c6460, 0xe89860}, {326, 14}}, dried},
            {{{0x12060e, 0x2a0a1c, 0x4a0e24, 0x7a1a2c, 0xb83c34, 0xec7c4c}, {176, 190}, 130}, fired},
            {{{0x17112c, 0x2c2048, 0x4c3660, 0x825078, 0xc47c88, 0xf4bc9c}, {250, 110}}, broken}};

}

SPRITE(sprClaySets, brush::whole_view(6), [](Picture& whole_picture, int number) {
    const auto& [fog, furnish] = sets[number];
    Picture picture(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            // Distances are measured in reaches, and a reach is shorter downwards: 170 across
            // makes 119 down, so the light spreads as a flat oval.
            const Point off{(x - fog.light.x) / fog.reach, (y - fog.light.y) / fog.reach / 0.7};
            const double cloud = brush::lumps(x / 60.0, y / 22.0, 4) + 0.5 * brush::lumps(x / 25.0, y / 11.0, 5);
            // Without cloud this gives 0.8 at the light itself and about 0.33 one reach away, and
            // it never falls below 0.05. The clouds are stretched sideways and only add
            // unevenness.
            const double light = 0.05 + 0.75 * std::exp(-std::hypot(off.x, off.y)) + 0.18 * cloud;
            picture.at(x, y) = brush::shade(fog.tone, light, x, y);
        }
    Figure f(picture);
    f.outline({});
    // The furniture is painted into the finished fog, without outlines, so that it stays behind
    // the fight.
    furnish(f, fog);
    whole_picture = brush::with_margin(picture);
});
