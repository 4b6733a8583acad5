// The silent gate. Nobody to fight, only stone mouths: against their fire below, with niches to duck into; back
// before it on the gallery; and over the roof to the door, with the sun in his face.
#include "art/scenery_kit.h"
#include "levels/secrets.h"
#include "state/globals.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"

// Draws the ruins and then builds the room around them, on three levels: the ground on row 11, a
// gallery above it and the roof on row 3. Stone, bell, house rules and towels are scenery painted
// from code, and their variants are chosen where they are placed. The map has to be laid before
// the blocks for the stone faces, since these are found by going through what is already in the
// plan. The rest hides a pocket, opens or closes the background, hangs two lifts in the gaps and
// sets out the ornaments.
class objIdleBird;
class objSolidBlock;
class objStone;

// Shared by the keepers, the columns and the bell's hanger, so that they belong to one dark
// outline.
constexpr Ramp against_the_sun{0xb86c74, 0x844c6c, 0x60385c, 0x402448};

// Two observers in stone have held up the gate for ages. One has dozed off, and let his half go.
SPRITE(sprGateKeepers, standing(200, 164, 4), [](Figure& f, int pose) {
    const Ramp& stone = against_the_sun;
    // One drawing serves both, with its zero on the ground and everything else above it, hence the
    // negative heights. The second pass is mirrored at x 160, so the two face each other and only
    // head and eye differ.
    for (int asleep = 0; asleep < 2; asleep++)
        f.group({.at = {asleep ? 160.0 : 40.0, 164}, .mirrored = asleep == 1}, [&] {
            f.block({0, -12}, {36, 14}, stone, 9).dot({-30, -20}, stone[4], 60, 1);
            for (double leg : {-12, 12})
                f.strand({{leg * 0.7, -62}, {leg, -44}, {leg, -29}}, {8, 6}, stone)
                    .ball({leg + 4, -28}, {11, 4.5}, stone);
            f.form({{-17, -84}, {17, -84}, {20, -62}, {0, -52}, {-20, -62}}, stone);
            // The sleeper's head hangs 6 lower, and his lid is fully down where the other's is not
            // quite half shut.
            f.group({.at = {asleep ? 5.0 : 0, asleep ? -102.0 : -108.0}}, [&] {
                f.part([&] {
                    f.ball({0, 0}, 31, stone);
                    f.eye({8, 1}, {15, 12},
                          {.skin = stone,
                           .iris = far(Sea),
                           .look = {0.5, 0},
                           .lid = asleep ? 1 : 0.45,
                           .slant = asleep ? -10.0 : 12});
                });
                f.fold({{-14, -24}, {-18, -10}, {-13, 0}, {-19, 12}});
            });
        });
    f.part([&] {
        // Straight on the left and ragged on the right, where it broke. Its underside is at row
        // 26, and the waking keeper's head reaches up to about 25, so it rests on him.
        f.flat({{2, 8}, {104, 8}, {98, 14}, {108, 19}, {101, 26}, {2, 26}}, stone[2])
            .dot({2, 8}, stone[1], 102, 2)
            .dot({2, 23}, stone[3], 99, 3);
    });
    // Notches at 8, 20 and so on up to 92. The last ends at 98, which is where the break begins at
    // that height.
    for (double notch = 8; notch < 94; notch += 12) f.dot({notch, 14}, stone[4], 6, 5);
    // The missing half, lying tilted on the ground between them.
    f.group({.at = {104, 150}, .tilt = 24}, [&] { f.block({0, 0}, {30, 9}, stone, 9); });
    const double flap = 3 * wave(pose, 4);
    // The two upper corners are fixed to the lintel. The middle goes one way and the hem the
    // other: with flap at 3 the sides move right to 81 and 99 while the hem's corners move left to
    // 76 and 94.
    f.form({{78, 26, cusp},
            {96, 26, cusp},
            {96 + flap, 52},
            {97 - flap, 78, cusp},
            {88, 70, cusp},
            {79 - flap, 80, cusp},
            {78 + flap, 52}},
           bleached(far(Sea)), {.puff = 0.3});
    f.outline(Colour{});
});
MOVES(sprGateKeepers, {.poses = 4, .pace = 12});

SPRITE(sprBrokenColumn, standing(22, 64), [](Figure& f, int left) {
    // The variant is how much is left standing: 0 begins at row 44, 1 at row 24.
    const double top = 44 - 20 * left;
    f.flat({{4, top + 5}, {9, top}, {13, top + 6}, {18, top + 3}, {18, 60}, {4, 60}}, against_the_sun[2]);
    // Begins 7 below the break and is 53 - top long, so it ends at row 60 whatever the height. The
    // lit edge below is reckoned the same way.
    for (double flute : {7, 11, 15}) f.dot({flute, top + 7}, against_the_sun[3], 1, whole(53 - top));
    f.dot({17, top + 4}, against_the_sun[1], 1, whole(56 - top))
        .block({11, 62}, {10, 3}, against_the_sun, 8)
        .outline(Colour{});
});

SPRITE(sprWholeColumn, standing(26, 66, 1), [](Figure& f, int) {
    const Ramp& stone = against_the_sun;
    f.dot({6, 6}, stone[2], 14, 56).dot({19, 6}, stone[1], 1, 56);
    for (double flute : {9, 13, 17}) f.dot({flute, 10}, stone[3], 1, 50);
    for (double joint : {24, 43}) f.dot({6, joint}, stone[4], 14, 1);
    // Capital and foot come after the shaft and cover its ends.
    f.block({13, 8}, {9, 2.5}, stone, 3).block({13, 3}, {12, 3}, stone, 9).block({13, 64}, {10, 3}, stone, 8);
    f.outline(Colour{});
});

// Why the gate is silent: a guest who wanted to sleep has tied his towel round the clapper.
SPRITE(sprGaggedBell, {.width = 110, .height = 80, .origin = {55, 0}, .frames = 12}, [](Figure& f, int pose) {
    constexpr Ramp bronze{0xe0a060, 0xac7050, 0x7c4c50, 0x503048};
    // Everything inside swings about the hanger at the top.
    f.group({.at = {55, 2}, .tilt = 9 * wave(pose, 12)}, [&] {
        f.limb({0, 0}, {0, 12}, 2.5, against_the_sun).ball({0, 56}, {27, 5}, bronze[4]);
        // A group within a group, so the tilts add up. The clapper leans 10 against the bell's 9,
        // a step apart in phase, and so hangs nearly upright while the bell swings round it.
        f.group({.at = {0, 30}, .tilt = -10 * wave(pose, 12, 1)}, [&] {
            f.part([&] {
                f.ball({0, 33}, 8, bleached(Sea)).limb({4, 37}, {10, 44}, {3, 2}, bleached(Sea));
                for (double x : {-6, 0, 6})
                    f.patch({{x, 24, cusp}, {x + 3, 24, cusp}, {x + 3, 48, cusp}, {x, 48, cusp}}, bleached(Bone));
            });
        });
        // After the clapper, so the metal hides its upper part and only the knotted towel shows
        // below the rim.
        f.part([&] {
            f.form({{0, 8}, {14, 14}, {18, 36}, {28, 55, cusp}, {0, 54}, {-28, 55, cusp}, {-18, 36}, {-14, 14}},
                   bronze);
            f.fold({{-16, 22}, {0, 24}, {16, 22}}).fold({{-23, 47}, {0, 48}, {23, 47}});
            f.line({{9, 54}, {6, 44}, {10, 38}, {7, 31}}, bronze[4]);
        });
    });
    f.outline(Colour{});
});
MOVES(sprGaggedBell, {.poses = 12, .pace = 12});

// A piece of the lintel that has not quite made up its mind to fall.
SPRITE(sprFloatingLintel, {.width = 50, .height = 14, .origin = {1, 1}, .body = {1, 1, 49, 9}}, [](Figure& f, int) {
    constexpr Ramp stone{0xffe0a0, 0xd89460, 0xa86850, 0x784448};
    // The crumbling underside reaches down to row 13, but the body ends at 9: the loose bits hang
    // below what counts as the stone.
    f.flat({{3, 8}, {47, 8}, {40, 12}, {31, 10}, {22, 13}, {10, 11}}, stone[4]);
    f.dot({1, 1}, stone[2], 48, 8).dot({1, 1}, stone[1], 48, 2).dot({1, 8}, stone[3], 48, 1);
    for (double notch = 4; notch < 46; notch += 8) f.dot({notch, 4}, Sea[2], 3, 3).dot({notch, 4}, Sea[1]);
});

// The house rules, painted for those who cannot read: no trumpets, no drums, no bells; sleep.
SPRITE(sprHouseRule, {.width = 44, .height = 30, .origin = {22, 15}, .frames = 4}, [](Figure& f, int rule) {
    constexpr Ramp plaster{0x946068, 0x805060, 0x6c4054, 0x482838};
    constexpr Colour paint = 0xc8946c, ban = 0xa84450;
    f.dot({0, 0}, plaster[4], 44, 30).dot({1, 1}, plaster[1], 42, 28).dot({3, 3}, plaster[3], 38, 24);
    if (rule == 0) {
        f.dot({10, 13}, paint, 16, 2).flat({{23, 14}, {34, 7}, {34, 21}}, paint).ring({19, 17}, {5, 3}, paint);
        for (double valve : {16, 19, 22}) f.dot({valve, 10}, paint, 1, 3);
    }
    if (rule == 1) {
        f.dot({13, 13}, paint, 18, 11).stroke({{13, 15}, {17, 21}, {21, 15}, {26, 21}, {30, 15}}, plaster[3]);
        f.stroke({{12, 6}, {20, 11}}, paint).stroke({{32, 6}, {24, 11}}, paint);
    }
    if (rule == 2) f.flat({{19, 7}, {25, 7}, {28, 17}, {32, 21}, {12, 21}, {16, 17}}, paint).dot({21, 5}, paint, 2, 19);
    // Sleep is the one thing allowed. The else belongs to this test alone, so rules 0, 1 and 2 get
    // the stroke across and this one does not.
    if (rule == 3) {
        // The moon is a disc with a second one, in the colour of the plaster, laid over its upper
        // right.
        f.ball({15, 15}, 8, paint).ball({19, 13}, 7, plaster[3]);
        f.stroke({{24, 15}, {29, 15}, {24, 21}, {29, 21}}, paint).stroke({{31, 7}, {35, 7}, {31, 12}, {35, 12}}, paint);
    } else {
        f.stroke({{9, 25}, {34, 4}}, ban, 2);
    }
    // The lower right corner is broken off, less with each rule: the cut starts at row 18 for rule
    // 0 and at row 24 for rule 3. The outline is drawn afterwards, so it comes after the damage as
    // well.
    f.flat({{44, 18.0 + 2 * rule}, {39, 25}, {33.0 + rule, 30}, {44, 30}}, Colour{}).outline(Colour{});
});

// Four tiles of a border of waves, from when there were any; its glaze is coming off.
SPRITE(sprWaveBorder, {.width = 64, .height = 11, .frames = 3}, [](Figure& f, int variant) {
    constexpr Ramp glaze{0xe8c8a0, 0x5c8ca4, 0x446080, 0x5c3440};
    f.dot({0, 0}, glaze[4], 64, 11).dot({0, 1}, glaze[3], 64, 9).dot({0, 8}, glaze[2], 64, 2);
    // One wave to a tile of 16, four in all. Each ends a pixel short of the next, so the border
    // can go on without a seam.
    for (double x = 0; x < 64; x += 16)
        f.stroke({{x, 8}, {x + 4, 7}, {x + 7, 3}, {x + 11, 2}, {x + 13, 4}, {x + 10, 5}, {x + 11, 8}, {x + 15, 8}},
                 glaze[1]);
    // Variant 0 is whole. The chip begins at 27 for variant 1 and at 46 for variant 2, where it
    // still ends at 59, inside the 64.
    const double chip = 8 + 19 * variant;
    if (variant > 0)
        f.flat({{chip, 0}, {chip + 13, 0}, {chip + 9, 5}, {chip + 11, 11}, {chip + 4, 11}, {chip + 3, 6}}, Colour{});
    f.outline(Colour{});
});

// Carved into the gatehouse, as tall as a storey: a finger before a pair of lips.
SPRITE(sprHushRelief, {.width = 96, .height = 76, .origin = {48, 38}}, [](Figure& f, int) {
    constexpr Ramp stone{0xd0946c, 0xac7058, 0x884c48, 0x58303c};
    f.part([&] { f.block({48, 38}, {46, 36}, stone, 14).dot({7, 7}, stone[4], 82, 62).dot({9, 9}, 0x6c3c44, 80, 60); });
    // Lower lip first, then the upper one, which overlaps it by a few rows and so draws the line
    // of the mouth.
    f.form({{16, 36, cusp}, {30, 42}, {48, 48}, {66, 42}, {80, 36, cusp}, {48, 34}}, stone, {.puff = 0.7});
    f.form({{16, 36, cusp}, {30, 28}, {41, 23}, {48, 26, cusp}, {55, 23}, {66, 28}, {80, 36, cusp}, {48, 37}}, stone,
           {.puff = 0.7});
    // Laid over the lips and thinner towards the tip; the folds mark the joints.
    f.strand({{48, 58}, {47, 36}, {48, 17}}, {5.5, 4.2}, stone)
        .fold({{44, 33}, {47, 34}, {51, 33}}, 1.5)
        .fold({{44, 44}, {47, 45}, {52, 44}}, 1.5);
    f.block({48, 19}, {2.5, 3.5}, stone[1], 3);
    // From the farthest finger to the nearest, so each lies over the one before. The thumb comes
    // last, across them.
    for (double knuckle : {2, 1, 0})
        f.strand({{56 + 6.5 * knuckle, 54 + 2 * knuckle}, {55 + 6 * knuckle, 66}}, 3.8, stone);
    f.strand({{41, 65}, {44, 58}, {56, 61}}, {4.5, 3.5}, stone).outline(Colour{});
});

// Once a banner, now somebody's towel.
SPRITE(sprGateBanner, {.width = 20, .height = 36, .origin = {10, 0}, .frames = 2}, [](Figure& f, int variant) {
    const Ramp cloth = bleached(far(variant ? Ember : Sea));
    f.flat({{3, 0}, {17, 0}, {17, 34}, {10, 28}, {3, 34}}, cloth[2])
        .dot({14, 0}, cloth[3], 3, 31)
        .dot({3, 0}, cloth[4], 14, 3);
    for (double stripe : {7, 22}) f.dot({3, stripe}, bleached(Gold)[2], 14, 2);
    // The same trick as the moon on the house rules: a disc in the colour of the cloth eats into
    // the gold one.
    f.ball({9.5, 15.5}, 4, bleached(Gold)[2]).ball({11.5, 14.5}, 3, cloth[2]).outline(Colour{});
});
MOVES(sprGateBanner, {.swings = 3});

ROOM(room97_FIXED, EveningDunes) {
    // Only handed over here. It runs on entry, not while the plan is being built.
    plan.entry([] { global.para = false; })
        .map(R"(
                                         555555
                                           55
                                           55                     55                T5         D
                                           55     55555555555555555555555555555555555555555555555555
                                           55                                            55555555555
              p *                 p        55                                            55555555555
            555555555555555555555555555    55           55      55     55     T5         55555555555
            555555555555555555555555555==  555555555555555555555555555555555555555555    55555555555
                                                                                         55555555555
                                       ===                                                      5555
  P                                 T5                        55                  T5     *  * SC5555
###############  #####  #####  ##################  ####  #############  ####  ######################
############### -##### -##### -################## -#### -############# -#### -######################
####################################################################################################
)")
        .like(dunes_level);
    // No objStone is placed by hand, so the map and dunes_level must have had their turn before
    // this loop. Each gets a solid block 8 pixels up and to the left of its own position.
    for (const Placement& it : plan.everything())  // nobody stands within a stone face, where its fire begins
        if (it.type->name == name_of<objStone>()) plan.place<objSolidBlock>(it.x - 8, it.y - 8);
    // Rows 9 and 10 at the far right, with the stars, S and C; the 5 is the stone around them.
    conceal(plan, {89, 9, 95, 10}, '5');
    nothing_behind(plan, {12, 7, 38, 10});
    nothing_behind(plan, {39, 7, 40, 7});  // let into the end of the bridge
    nothing_behind(plan, {45, 4, 88, 6});
    // Under the gallery, rows 8 to 10 get a wall at the back, while the gallery itself, rows 4 to
    // 6, has just been left open.
    wall_behind(plan, {45, 8, 88, 10}, '5');
    // Each lift works in a gap of its level: columns 85 to 88 in the gallery floor on row 7, and
    // 45 to 49 beside the roof on row 3.
    lift(plan, 85.5, 7, &sprFloatingLintel);
    lift(plan, 45.5, 3, &sprFloatingLintel);
    landmark(plan, sprGateKeepers, 7, 11.1);
    // Hung by its top, which starts a fifth of a tile inside the stone of row 0.
    landmark(plan, sprGaggedBell, 41.2, 0.8);
    for (double column : {13.0, 19.5, 26.5, 33.5, 38.0}) landmark(plan, sprWholeColumn, column, 11);
    for (double column : {50.5, 60.0, 68.5, 75.5, 83.0}) landmark(plan, sprWholeColumn, column, 7.6);
    int rules = 0;
    // Four signs and four columns, so every rule appears once, in order, and sleep comes last.
    for (double column : {48.0, 55.5, 65.5, 77.5}) hang(plan, sprHouseRule, column, 9.3, rules++ % 4);
    // The squares reduce to 0, 1, 1, 1, 1, 0: the two ends are whole and the four pieces between
    // them chipped. At 3, for example, 9 leaves 4 over five, and 4 leaves 1 over three. The steps
    // of 4 set the pieces in one row.
    for (int length = 0; length < 6; length++)
        on_the_wall(plan, sprWaveBorder, 13.5 + 4 * length, 6.95, length * length % 5 % 3);
    on_the_wall(plan, sprHushRelief, 94.5, 5.8);
    // Even columns get the blue towel and odd ones the red: 54 is blue, 71 is red.
    for (double column : {54.0, 62.4, 71.0, 80.0, 86.5}) hang(plan, sprGateBanner, column, 3.9, whole(column) % 2);
    decorate(plan, {{sprBrokenColumn, 21, 0},
                    {sprBrokenColumn, 28, 1},
                    {sprBrokenColumn, 55, 0},
                    {sprBrokenColumn, 76, 0},
                    {sprTowel, 91.5},
                    {sprAmphora, 68, 1, 8},
                    {sprDeckChair, 53, 1, 4},
                    {sprBones, 59.5, 1, 8}});
    // Rows 11, 6 and 3 are the tops of the ground, the first bridge and the roof, so the birds
    // stand on stone. They are given in tiles and turned into pixels when placed.
    for (Point perch : {Point{7, 11},
                        {8.2, 11},
                        {9, 11},
                        {23, 6},
                        {24.2, 6},
                        {31, 6},
                        {59, 3},
                        {60.3, 3},
                        {61.2, 3},
                        {79.6, 3},
                        {97.5, 3}})
        plan.place<objIdleBird>(perch.x * tile_size, perch.y * tile_size);
}
