// Breakfast in the candy floss orchard. The steam over the tea has set, and bears him: across the dip, across the
// table's edge, and back along the plates to the door that he passed under.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "state/room_names.h"
#include "worlds/sweets/decor.h"
#include "worlds/sweets/land.h"

// Sets a giant breakfast table across a level, with blocks made of china and of sugar lumps. Each
// weave gives the grain and its stuff the colours, while draw_bloom and draw_cup are the pieces
// from which the pots and cups are assembled. The plates on the map are plain blocks; the stems
// that seem to carry them are pictures hung beneath. For that reason, the positions in the last
// part of the room depend on the map above them.
class objEnemyActivation_PP_2;
class objpinklocation_norm;

namespace {

constexpr Ramp china{0xfff4f4, 0xf4dce8, 0xd8b4d4, 0xac88b8}, cobalt = sugared(Sea, 0.3), gilt = sugared(Gold, 0.15);

// White, with a blue border of dots.
void weave_china(Grain& grain) {
    // The pattern repeats every 16 rows: a solid line at row 7, then dots two pixels wide with
    // gaps of two in rows 10 and 11. With x = 5 and y = 26 the row is 10 and x % 4 is 1, so the
    // pixel is painted. The last three rows are shaded as the lower edge of the plate.
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            const int down = y & 15;
            const bool painted = down == 7 || ((down == 10 || down == 11) && x % 4 < 2);
            grain.light(x, y, painted ? 30 : down > 12 ? 150 : 230);
        }
}
constexpr Stuff china_stuff{.weave = weave_china,
                            .bright = 10,
                            .fade = 4,
                            .darkest = 20,
                            .rounding = 5,
                            .rough = 0,
                            .overhang = 1,
                            .built = true,
                            .soil = Ramp{0xf8f8ff, 0xc8d4f0, 0x88a0d8, 0x4870bc},
                            .lip = Ramp{0xffffff, 0xfff08a, 0xe8b32c, 0xc8d4f0}};

void weave_sugar_lumps(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // The last column and row of each 16 are the crack between two lumps, and the two
            // before them are its shadow. Light therefore seems to come from the upper left.
            const bool edge = (x & 15) == 15 || (y & 15) == 15, shaded = (x & 15) > 12 || (y & 15) > 12;
            // The brackets let the sparkle fall on both the lit and the shaded face, while the
            // crack stays even. The sparkle adds 0 to 56, so the brightest grain is 246.
            grain.light(x, y, edge ? 40 : (shaded ? 110 : 190) + 14 * among(5, x, y, 8));
        }
}
constexpr Stuff sugar_lump_stuff{.weave = weave_sugar_lumps,
                                 .bright = 10,
                                 .fade = 4,
                                 .darkest = 20,
                                 .rounding = 2,
                                 .rough = 0,
                                 .overhang = 0,
                                 .built = true,
                                 .soil = Ramp{0xffffff, 0xe4dcf0, 0xb8acd0, 0x8478a8},
                                 .lip = Ramp{0xffffff, 0xffffff, 0xf4f0fc, 0xe4dcf0}};

// The stuffs are handed over by address, which works because they last as long as the program
// does.
const Land Orchard = sweets_land(roomLevel_5_fixed, {&china_stuff, &sugar_lump_stuff});

void draw_bloom(Figure& f, Point middle, double size) {
    // Two blues take turns around the flower. That needs an even number of petals, or two of the
    // same blue would meet.
    for (int petal = 0; petal < 6; petal++)
        f.block(middle + polar(size, petal * 60), size * 0.55, Ramp(cobalt[2 + petal % 2]), 2);
    f.ball(middle, size * 0.5, gilt);
}

// The cup is drawn upwards from {0, 0}, the middle of its foot, which is the point that a group
// moves and turns it about. The handle comes first, so that the wall of the cup covers its ends.
void draw_cup(Figure& f, const Ramp& band) {
    f.strand({{17, -23}, {28, -24}, {28, -14}, {13, -8}}, 2, china);
    f.part([&] {
        f.form({{-21, -29, cusp}, {21, -29, cusp}, {18, -12}, {9, -2, cusp}, {-9, -2, cusp}, {-18, -12}}, china);
        f.patch({{-24, -23, cusp}, {24, -23, cusp}, {24, -16, cusp}, {-24, -16, cusp}}, band);
    });
    // Six dots from -16 to 14, each 2 wide, so the row is centred on the cup. They must follow the
    // band, on which they lie.
    for (double x = -16; x < 17; x += 6) f.dot({x, -20}, china[1], 2, 2);
    f.limb({-21, -29}, {21, -29}, 1.1, gilt).limb({{-28, -5}, {-16, -1.5}, {16, -1.5}, {28, -5}}, 1.6, china);
}

}

SPRITE(sprGreatTeapot, standing(196, 140, 1), [](Figure& f, int) {
    f.strand({{140, 58}, {172, 44}, {188, 68}, {174, 102}, {142, 116}}, {6, 5}, china);
    f.strand({{60, 108}, {34, 98}, {26, 66}, {10, 46}}, {15, 5}, china).limb({5, 49}, {15, 41}, 2, gilt);
    f.block({102, 134}, {38, 6}, china, 5).limb({64, 138}, {140, 138}, 2, gilt);
    f.part([&] {
        f.form({{74, 38}, {130, 38}, {158, 70}, {156, 108}, {130, 131}, {74, 131}, {48, 108}, {46, 70}}, china);
        // The bands run from 40 to 164 although the body spans 46 to 158. They need the part
        // around them, which holds them to its curved sides.
        f.patch({{40, 44, cusp}, {102, 50}, {164, 44, cusp}, {164, 53, cusp}, {102, 60}, {40, 53, cusp}}, cobalt);
        f.patch({{40, 110, cusp}, {102, 119}, {164, 110, cusp}, {164, 115, cusp}, {102, 124}, {40, 115, cusp}}, cobalt);
    });
    f.line({{58, 88}, {72, 80}, {86, 94}, {102, 88}, {118, 80}, {132, 94}, {148, 84}}, cobalt[3], 2);
    draw_bloom(f, {100, 88}, 10);
    draw_bloom(f, {68, 84}, 5);
    draw_bloom(f, {135, 89}, 5);
    // The froth is drawn after the pot and before the lid, so it spills over the rim and the lid
    // rides on top of it.
    draw_floss(f, {92, 30}, {32, 15}, Pink);  // it is boiling over
    f.group({.at = {108, 28}, .tilt = -14}, [&] {
        f.form({{-30, 2, cusp}, {-18, -11}, {18, -11}, {30, 2, cusp}}, china).limb({-30, 3}, {30, 3}, 2, gilt);
        f.ball({0, -18}, 6, gilt);
    });
    // These two puffs sit above the end of the spout, which is at {10, 46}. If the spout moves,
    // they have to follow.
    draw_floss(f, {13, 32}, {12, 9}, Pink, 1);
    draw_floss(f, {26, 14}, {17, 12}, Pink, 2);
    f.outline(Colour{});
});

SPRITE(sprTeacup, standing(66, 34), [](Figure& f, int variant) {
    // The variant picks the flavour of the band, and variant 1 is turned round as well, so that
    // its handle is on the left.
    f.group({.at = {33, 34}, .mirrored = variant == 1}, [&] { draw_cup(f, flavours[variant]); }).outline(Colour{});
});

// Nobody has washed up for a long time.
SPRITE(sprTeacupTower, standing(90, 124, 1), [](Figure& f, int) {
    // The values are place, tilt, scale and mirroring; the scale of 1 is written just to get to
    // the last. The steps of 28, 28 and 27 are slightly less than the height of a cup, which sets
    // each foot into the rim below. The tilts alternate so that the pile sways but stays over its
    // base.
    constexpr Figure::Place cups[] = {{{45, 124}}, {{49, 96}, -8, 1, true}, {{46, 68}, 7}, {{47, 41}, -13, 1, true}};
    for (int i = 0; i < 4; i++) f.group(cups[i], [&] { draw_cup(f, flavours[i]); });
    f.outline(Colour{});
});

SPRITE(sprTeaspoon, standing(24, 60, 1), [](Figure& f, int) {
    constexpr Ramp silver = sugared(Steel, 0.3);
    f.limb({10, 60}, {13, 22}, {2.4, 1.4}, silver)
        .ball({14, 13}, {8, 12}, silver)
        .ball({15, 14}, {5, 8.5}, Ramp(silver[3]));
    f.ring({14, 14}, {4, 7}, silver[1], 270, 360).outline(Colour{});
});

SPRITE(sprPlateStem, {.width = 30, .height = 130, .origin = {15, 0}}, [](Figure& f, int) {
    f.limb({15, 130}, {15, 4}, 2.5, far(gilt)).flat({{1, 0}, {29, 0}, {18, 12}, {12, 12}}, gilt[3]);
    // Three identical knops, 34 apart: a gold ring, a china ball 8 lower and another ring 8 below
    // that. The last ends near y = 100, leaving the bare rod to run on down.
    for (double y : {16, 50, 84})
        f.ball({15, y}, {5, 2}, far(gilt)).ball({15, y + 8}, 6, far(china)).ball({15, y + 16}, {5, 2}, far(gilt));
    f.outline(Colour{});
});

// clang-format off
ROOM(roomLevel_5_fixed, Orchard)
    .entry([] {
        global.pinksprite = true;
        global.pinkparadiselocationdisplay = true;
    })
    .map(R"(
                                                                          *
                                                                     55555555555
                                                                  55555555555555555               D       c           7   u    7    o    7  c
                                                                  55555555555555555             7777777         c     77777777777777777777       c
                                                                                                                                                       c
                              #########              c                                                                                                            S
                              #########  c     c          c                                                                                                 ##########
                         c    #########                        555555      o    55555                                                                       ##########
   P                          ###                             85555555555555555555555  c                           8                                   c    ##########
##############     o   ########## C S   *       8   u  8     885555555555555555555555       c       7     o   7   888  8        c          8    88 p        ##########
###############################################################5555555555555555555555            #######################  c           c    ###########################
###############################################################5555555555555555555555            #######################                   ###########################
)")
    .like(sweets_level)
    .place<objEnemyActivation_PP_2>(0, 0)
    .place<objpinklocation_norm>(0, 0)
    .like([](RoomPlan& room) {
        conceal(room, {33, 10, 38, 11});
        // Rows count to 13 at the bottom, so the twelve lines of the map are rows 2 to 13. The
        // plates lie in row 5, and the open space starts just below them.
        nothing_behind(room, {96, 6, 137, 10});  // the plates stand on the stems below
        // Row 5.9 hides the top of the stem behind its plate. From there its 130 pixels reach the
        // bottom of the map, at 224, so the lower end is not seen.
        for (double column : {99.5, 119.5, 136.5}) landmark(room, sprPlateStem, column, 5.9);
        // The pot stands on the floor at row 12, sunk by a tenth of a row so that no light shows
        // under it. It is over 12 columns wide, from about 44 to 57.
        landmark(room, sprGreatTeapot, 50.5, 12.1);
        landmark(room, sprTeacupTower, 147.5, 12.1);
        lamps(room, candy_necklace, 103, 3, 7);
        // The third value is the frame. The teaspoon has a single one, so its 0 is there to make
        // room for the fourth value.
        decorate(room, {{sprFlossTree, 1.5}, {sprLollipop, 6, 1}, {sprFlossTree, 9.5, 1}, {sprGumdrops, 12}, {sprTeacup, 16.5},
                        {sprFlossTree, 21, 2}, {sprLollipop, 28.6, 2}, {sprFlossTree, 32.5}, {sprTeaspoon, 35}, {sprFlossTree, 37, 1},
                        {sprCupcake, 43}, {sprGumdrops, 59, 1}, {sprBirthdayCandle, 67.5}, {sprBirthdayCandle, 70.5, 2},
                        {sprBirthdayCandle, 72.5, 1}, {sprBirthdayCandle, 76.5, 2}, {sprBirthdayCandle, 78.5, 1}, {sprBirthdayCandle, 81.5},
                        {sprCupcake, 71, 1, 7}, {sprGumdrops, 77, 2, 7}, {sprTeacup, 105.5, 1, 7}, {sprSoftIce, 112, 2, 7},
                        {sprTeaspoon, 118, 0, 7}, {sprCupcake, 101, 2}, {sprCupcake, 125}, {sprTeaspoon, 131}, {sprCupcake, 135.5, 1},
                        {sprLollipop, 142, 0, 7}, {sprFlossTree, 159, 2}, {sprFlossTree, 164}});
    });
// clang-format on
