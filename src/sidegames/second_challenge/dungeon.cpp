/*
 * Builds the land that the tomb's rooms stand on: two grounds, a painted nave behind them, and the
 * letters their maps are written in. The weave functions draw the grain of the stone and are
 * handed on as pointers inside the two stuffs. Jade reaches a room through the look, brass through
 * the list that dungeon_land puts together. A room calls dungeon_land with its name and any stuffs
 * of its own, and gets back a land with letters and backdrop already attached. Looks and lists
 * hold addresses of stuffs, so those must live as long as the lands do.
 */
#include "sidegames/second_challenge/dungeon.h"

#include "art/brush.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/decor.h"
#include "levels/specks.h"
#include "physics/ice.h"
#include "player/doors.h"

class objBGFire_boss;
class objBat_tomb;
class objChilly_tomb;
class objCrushingBrain_kaizo;
class objDybbukbox;
class objMrUpchuckBlue_tomb;
class objObserverBlue_tomb;
class objSpikes_water;
class objSpikesbottom_water;
class objSpikesleft_water;
class objSpikesright_water;

// ---- Its stone

// Long courses, and in every third stone the ring of a lid with its tab.
static void weave_jade(Grain& grain) {
    // The bricks go down first, because the lids are made by lightening and darkening what is
    // already there.
    lay_bricks(grain, {16, 24, 40, 112, 16, 40, 40, true});
    for (int course = 0; course < Grain::size / 16; course++)
        for (int along = 0; along < Grain::size / 64; along++) {
            // Any draw but 0 leaves the place bare. The draw depends on place and course, with a
            // last number that differs from the one used for the lid's position.
            if (among(3, along, course, 5)) continue;
            // The lid's centre lies 8 pixels into a course of 16. With a reach of 5 either way it
            // covers rows 3 to 13 of the course and so stays clear of the joints.
            const Point lid{along * 64 + 14.0 + among(30, along, course, 6), course * 16 + 8.0};
            for (int y = -5; y <= 5; y++)
                for (int x = -5; x <= 5; x++) {
                    // Distance from the centre decides what is cut. At (4, 0) it is 4, which is on
                    // the ring; at (5, 5) it is about 7.1, outside it; (0, 0) belongs to the tab.
                    const double out = std::hypot(x, y);
                    const bool ring = out > 3.6 && out < 5.2, tab = std::abs(x) < 1.5 && y > -2 && y < 3;
                    // The lower right half is lightened and the upper left darkened, as if light
                    // from the upper left fell into a groove. Pixels on the diagonal, where x + y
                    // is 0, count as dark.
                    if (ring || tab) grain.lighten(whole(lid.x) + x, whole(lid.y) + y, x + y > 0 ? 26 : -44);
                }
        }
}

static const Stuff jade_stuff{
    .weave = weave_jade,
    .bright = 14,
    .fade = 12,
    .darkest = 70,
    .fringe = {"0010020001100000", "0110000000012000", "0000011000000110", "0021000000001000"},
    .blades = {Stuff::none, "0000000001100000", Stuff::none, "0010000000000000"},
    .roots = {"0010000002000000", "0000000020100000", Stuff::none, "0000001002010000"},
    .rounding = 3,
    .rough = 1,
    .overhang = 1,
    .built = true,
    .tallest_hollow = 3,
    .timber = Steel,
    .trailing = 10};

static void weave_brass(Grain& grain) { lay_bricks(grain, {8, 16, 16, 128, 8, 36, 50}); }
static const Stuff brass_stuff{.weave = weave_brass,
                               .bright = 20,
                               .fade = 8,
                               .darkest = 44,
                               .rounding = 2,
                               .rough = 0,
                               .overhang = 1,
                               .built = true,
                               .soil = brass,
                               .lip = Ramp{0xfff0a8, 0xe0b458, 0x9c7438, 0x5c4830}};

// The look keeps the address of the jade, not a copy, which is why the jade is a static defined
// above.
static const WorldLook dungeon_look{.sky = {0x081018, 0x0c1c24, 0x14303a, 0x1c4448},
                                    .hills = {0x2c5c58, 0x1c4044, 0x102830},
                                    .lip = {0xd8f0b0, 0x94c48c, 0x4c8c74, 0x2c5c54},
                                    .soil = {0x88a48c, 0x547468, 0x34504c, 0x1c3034},
                                    .accent = 0xe8b32c,
                                    .stuff = &jade_stuff,
                                    .body = {}};

// ---- Behind it: the nave. Its pillars are bottles, its saints hold something up to the light.

SPRITE(sprFizzNave, whole_layer, [](Scenery& s, int) {
    constexpr Colour wall[] = {0x2c5854, 0x1f4446, 0x163438, 0x10262e, 0x0b1a24};
    constexpr Ramp relief{0x4c8474, 0x35665e, 0x244c4c, 0x10262e};
    constexpr int height = 240, bay = 176;
    for (int y = 0; y < height; y++)
        for (int x = 0; x < s.picture.width; x++) {
            // Stones are 44 wide and 20 high, and odd courses are shifted by half a stone. At x =
            // 22 the first course has no joint, while in the second (22 + 22) % 44 gives 0, which
            // is one.
            const int course = y / 20, along = (x + course % 2 * 22) % 44;
            // A larger depth picks a darker colour. It is least near row 118 and grows by about
            // 0.45 toward the top, so the middle of the wall seems lit.
            double depth = 0.25 + std::abs(y - 118) / 260.0 + 0.05 * among(4, x / 44, course, 3);
            // Joints are sunk by 0.22, and the pixel after each is raised by 0.1 to give the stone
            // a bright edge.
            if (y % 20 == 0 || along == 0) depth += 0.22;
            if (y % 20 == 1 || along == 1) depth -= 0.1;
            s.picture.at(x, y) = brush::shade(wall, depth, x, y);
        }
    // Two bays of 176 pixels fill a view 352 wide, with bottles at 44 and 220 and saints at 128
    // and 304.
    for (int i = 0; i < 2; i++) {
        const double x = i * bay + 44;  // a bottle
        for (int y = 0; y < height; y++) {
            // The neck is 13 to either side, and a quarter of a sine wave widens it to 26 between
            // rows 34 and 74. Halfway, at row 54, it is about 22, and both ends meet without a
            // step.
            const double half = y < 34 ? 13 : y < 74 ? 13 + 13 * std::sin((y - 34) / 40.0 * std::numbers::pi / 2) : 26;
            for (int across = whole(-half); across < half; across++) {
                // The brightest line lies left of the middle, where round is -0.7 and depth 0.2.
                // From there it darkens to about 0.74 at the right edge, which makes the bottle
                // look round.
                const double round = across / half, depth = 0.2 + 0.45 * (round + 0.7) * (round + 0.7) / 2.4;
                const bool label = y > 104 && y < 158;
                const Colour shades[] = {relief[1], relief[2], relief[3], 0x163438, relief[4]};
                s.speck(whole(x) + across, y, brush::shade(shades, label ? depth - 0.12 : depth, across, y));
            }
            if (y == 30 || y == 34 || y == 104 || y == 158)
                s.box(whole(x - half - 1), y, whole(2 * half + 2), 2, relief[1]);
        }
        // Five kites 72 degrees apart make one star. Each runs from a tip at radius 15 to notches
        // at radius 6, 36 degrees to either side, where it meets its neighbours. Row 131 is the
        // middle of the label.
        for (double star : {0.0, 72.0, 144.0, 216.0, 288.0})
            s.flat({Point{x, 131} + polar(15, star + 90),
                    Point{x, 131} + polar(6, star + 126),
                    {x, 131},
                    Point{x, 131} + polar(6, star + 54)},
                   relief[i ? 2 : 1]);
        const double saint = i * bay + 128;  // arms up, and between the hands a broken place in the wall
        s.ball({saint, 100}, 9, 9, relief[2])
            .flat({{saint - 14, 196}, {saint - 9, 110}, {saint + 9, 110}, {saint + 14, 196}}, relief[2]);
        s.flat({{saint - 14, 196}, {saint - 9, 110}, {saint - 4, 110}, {saint - 6, 196}}, relief[1]);
        // Multiplying by side mirrors one arm into two; the left one takes the lighter colour.
        for (double side : {-1, 1}) {
            s.flat({{saint + side * 8, 112},
                    {saint + side * 22, 92},
                    {saint + side * 17, 66},
                    {saint + side * 12, 66},
                    {saint + side * 16, 90},
                    {saint + side * 6, 104}},
                   relief[side < 0 ? 1 : 2]);
        }
        s.ball({saint - 3, 97}, 4, 4, relief[1]);
        s.flat({{saint - 10, 74},
                {saint - 11, 60},
                {saint - 5, 52},
                {saint + 1, 57},
                {saint + 8, 50},
                {saint + 11, 62},
                {saint + 9, 74},
                {saint, 70}},
               relief[4]);
        s.glow({saint, 62}, 24, 0xe8b32c)
            .box(whole(saint) - 30, 196, 60, 4, relief[2])
            .box(whole(saint) - 30, 196, 60, 1, relief[1]);
        for (int ray = 30; ray <= 150; ray += 20)
            for (double out = 20; out < 34; out += 2)
                s.speck(whole(saint + polar(out, ray).x), whole(62 + polar(out, ray).y), relief[2]);
    }
});
BACKDROP_LAYER(FizzNave, sprFizzNave, 0.35, 0);
SPECKS(TombFizz,
       {.colour = 0xb8e86a, .shape = Drifting::ring, .count = 14, .speed = {0, -0.22}, .wanders = 5, .opacity = 0.55});

// ---- What its maps are made of

Land dungeon_land(const char* name, std::vector<const Stuff*> own) {
    // Brass goes in ahead of whatever the room brings, so it has the same place in the list in
    // every tomb. The list came in by value, and the caller's own is unchanged.
    own.insert(own.begin(), &brass_stuff);
    // The block stays in the room as an object but is not drawn itself, since the brass ground
    // already shows it.
    auto painted_with_the_ground = [](Instance& block) { block.visible = false; };
    // The offset of 8 by 8 puts a thing in the middle of its tile; the crusher and the brass block
    // have none and start from the tile's corner.
    return land(name, dungeon_look, std::move(own))
        .letter<objIceBlock_2>('5', 0, 0, painted_with_the_ground)
        .letter<objSpikes_water>('x', 8, 8)
        .letter<objSpikesbottom_water>('v', 8, 8)
        .letter<objSpikesleft_water>('<', 8, 8)
        .letter<objSpikesright_water>('>', 8, 8)
        .letter<objObserverBlue_tomb>('o', 8, 8)
        .letter<objBat_tomb>('b', 8, 8)
        .letter<objMrUpchuckBlue_tomb>('u', 8, 8)
        .letter<objChilly_tomb>('c', 8, 8)
        .letter<objDybbukbox>('d', 8, 8)
        .letter<objCrushingBrain_kaizo>('K')
        .letter<objBGFire_boss>('F', 8, 8)
        .letter<obj_door>('D', 8, 8, exit_door(cellar_grille))
        .behind<FizzNave, TombFizz>();
}
