// The water world, remembered the wrong way up: its town hangs from the surface, and the whale of the market hall has
// got half of its flesh back. Three lanes with a mite at each turn, whose spikes pass over whoever keeps behind a
// stump; one breath; then down and up between the walls to the clock. Only the ledge before the lanes has deadly
// spikes, since nobody there can push him.
#include "art/brush.h"
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "effects/backdrops.h"
#include "levels/furnishing.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "worlds/mind/land.h"
#include "worlds/mind/levels/greys.h"
#include "worlds/sunken/decor.h"
#include "worlds/sunken/land.h"
#include "worlds/sunken/water.h"

// Paints the backdrop, the whale and the clock of one room, then builds the room from a map of
// letters. The pictures only draw; look feeds Remembered, which supplies the letters and backdrops
// that the map is laid out with. Water, back walls, hiding place, landmarks and weeds are added
// after the map and address it by column and row, so whoever shifts a column of the map has to
// shift those numbers too.
class objActivation_Water;
class objBlockWater_med;
class objHouse_1;
class objHouse_2;
class objHouse_3;
class objJelly;
class objMite;
class objPoof;
class objPoofaloof_thirsty;
class objSpikes_water;
class objwatertoptiny2;

// Milky water, so that whatever stings stands dark or outlined against it.
SPRITE(sprHangingTown, {.width = 352, .height = 224}, [](Picture& picture, int) {
    // From the surface down, light to dark; the doubled greys[6] keeps the middle of the water
    // pale for longer.
    constexpr Colour water[] = {greys[7], greys[6], greys[6], greys[5], greys[4]};
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            // Half of y goes into x, so the shafts of light slant. Their lengths, 88 and 32, fit
            // into the width of 352 exactly 4 and 11 times, which lets the picture meet its next
            // copy without a seam.
            const double shaft = 0.11 * wave(x + y / 2.0, 88) + 0.05 * wave(x + y / 2.0, 32);
            picture.set(x, y, brush::shade(water, y / 250.0 + shaft, x, y));
        }
    // Eleven houses at 32 pixels each fill the 352. Houses 1, 5 and 9 are steeples: narrower, and
    // with their eaves 18 pixels further down.
    for (int house = 0; house < 11; house++) {
        const bool steeple = house % 4 == 1;
        const int half = steeple ? 8 : 14, eaves = whole(26 + 36 * brush::scatter(house, 4)) + 18 * steeple;
        for (int across = -half - 2; across <= half + 2; across++) {
            // The roof points downwards. In the middle an ordinary house, half 14, reaches 16
            // below its eaves; a steeple, half 8, drops three pixels for each column and reaches
            // 30.
            const int ridge = eaves + (half + 2 - std::abs(across)) * (steeple ? 3 : 1);
            // Columns within the walls begin at the top edge, from which the house hangs; those
            // outside begin at the eaves, so only the overhang shows there. Columns 6 to 9 run 9
            // pixels past the roof, as the chimney.
            for (int y = std::abs(across) > half ? eaves : 0; y < ridge + 9 * (across > 5 && across < 10); y++) {
                const bool window = y < eaves - 4 && y % 13 > 6 && std::abs(across) % 9 > 2 && std::abs(across) % 9 < 6;
                const Colour wall = y >= eaves ? greys[across < 0 ? 5 : 4] : greys[across > half - 4 ? 4 : 5];
                picture.set((16 + 32 * house + across + 352) % 352, y, window ? greys[6] : wall);
            }
        }
    }
});
BACKDROP_LAYER(HangingTown, sprHangingTown, 0.6, 0);
// y grows downwards, so the positive 0.3 makes these bubbles sink.
SPECKS(SinkingBubbles, {.colour = white, .shape = Drifting::ring, .speed = {0, 0.3}, .wanders = 4, .opacity = 1});

SPRITE(sprHalfWhale, {.width = 280, .height = 128, .origin = {140, 64}}, [](Figure& f, int) {
    constexpr Ramp hide = greys_from(4), throat = greys_from(6), bone{greys[7], greys[7], greys[5], greys[3]};
    // From the shoulder at 0 to the tail at 1. The sine makes the back sag and rise again: y is 42
    // at the start, about 62 near the middle and 32 at the tail.
    auto spine = [](double along) { return Point{120 + along * 122, 42 + 22 * std::sin(along * 3.4) - along * 4}; };
    // From the tail forwards, so that each joint is painted over the one behind it.
    for (int joint = 13; joint >= 0; joint--) {
        const Point at = spine(joint / 13.0);
        // Ribs shorten towards the tail. Joint 8 still has 8.8 pixels, but joint 10 would get -2,
        // so the ribs stop before joint 9.
        const double rib = 52 - 5.4 * joint;
        if (joint < 9) f.strand({at, at + Point{7, rib * 0.45}, at + Point{-1, rib}}, {2.8, 1.5}, bone, {.shadow = 0});
        f.limb(at, at + Point{4, -12 + joint * 0.5}, {2.2, 1}, bone).block(at, {4.4, 5 - joint * 0.15}, bone, 3);
    }
    // The rays of the fluke fan out around 20 degrees. Outer ones have longer tips, and the factor
    // 0.6 bends them back towards the middle.
    for (double spread : {-62, -38, -14, 14, 38, 62}) {
        const Point root = spine(1), knuckle = root + polar(16, 20 + spread);
        f.strand({root, knuckle, knuckle + polar(8 + std::abs(spread) / 7, 20 + spread * 0.6)}, {2.2, 1.2}, bone);
    }
    // The flesh comes after the skeleton, to cover its front end: the spine starts at x 120,
    // inside the hide. The cusps from x 140 to 118 and back are the torn edge where the bones come
    // out.
    f.part([&] {
        f.form({{6, 58},
                {18, 32},
                {62, 20},
                {110, 24},
                {140, 34, cusp},
                {128, 44, cusp},
                {138, 56, cusp},
                {122, 66, cusp},
                {132, 80, cusp},
                {118, 88, cusp},
                {124, 102, cusp},
                {76, 106},
                {26, 90}},
               hide);
        f.patch({{2, 62, cusp}, {40, 72}, {78, 68}, {104, 82}, {130, 94, cusp}, {124, 112}, {20, 104}}, throat);
        for (double pleat : {0, 7, 14})
            f.line({{18 + pleat * 1.6, 75 + pleat * 0.8}, {58, 80 + pleat}, {96 + pleat, 85 + pleat}}, greys[3]);
        f.line({{7, 62}, {40, 71}, {70, 68}, {80, 61}}, greys[1], 2);
        f.eye({86, 53}, {5, 3.5}, {.skin = hide, .lid = 1});
        for (int limpet = 0; limpet < 9; limpet++)
            f.ball({24 + 46 * brush::scatter(limpet, 1), 34 + 16 * brush::scatter(limpet, 2)}, 1.8, throat);
    });
    // The fin is a form of its own, painted after the body so that it lies on top.
    f.form({{90, 80}, {104, 80}, {114, 100}, {126, 122, cusp}, {102, 110}}, hide, {.root = {96, 80}});
    f.outline(greys[2]);
});

// The clock of the high street. Its hands have let go, and sink beside it.
SPRITE(sprHandlessClock, {.width = 150, .height = 190, .origin = {56, 0}}, [](Figure& f, int) {
    constexpr Ramp stone = greys_from(5), slate = greys_from(4);
    // The wall from which the clock hangs is 60 wide around x 56, the origin; the second strip
    // shades its right side.
    f.dot({26, 0}, stone[2], 60, 40).dot({72, 0}, stone[3], 14, 40);
    for (int course = 0; course < 5; course++) {
        f.dot({26, 8.0 * course}, stone[3], 60);
        // Odd courses shift their joints by 7, half a stone, so that no joint continues into the
        // next course.
        for (double joint = 32 + 7 * (course % 2); joint < 84; joint += 14)
            f.dot({joint, 8.0 * course}, stone[3], 1, 8);
    }
    f.flat({{14, 116}, {98, 116}, {72, 140}, {56, 180}, {40, 140}}, slate[2]);
    f.flat({{60, 116}, {98, 116}, {72, 140}, {56, 180}}, slate[3]).ball({56, 182}, 4, stone);
    // Rows of slates on the light half only. They shorten with the spire and end near x 54, short
    // of the edge at 56: the row at y 123 starts near 38 and is 16 wide.
    for (double y = 123; y < 160; y += 7) f.dot({50 - (160 - y) / 3, y}, slate[1], whole((160 - y) / 3) + 4);
    f.part([&] { f.block({56, 77}, {39, 39}, stone, 9); });
    // These bands cover the seams where the wall and the spire meet the clock case.
    for (double y : {39, 115}) f.part([&] { f.block({56, y}, {44, 3.5}, stone, 9); });
    f.ball({56, 77}, 32, greys[2]).ball({56, 77}, 29.5, greys[7]).ring({56, 77}, 19, greys[6]);
    for (int hour = 0; hour < 12; hour++)
        f.limb(Point{56, 77} + polar(22, 30 * hour), Point{56, 77} + polar(26, 30 * hour), hour % 3 ? 0.6 : 1.3,
               greys[2]);
    f.ball({56, 77}, 2.5, greys[2]);
    // The first pair spells out its type because the list takes its element type from it; the 34.0
    // makes both lengths doubles.
    for (auto [hand, length] : {std::pair{Figure::Place{{112, 104}, -58}, 34.0}, {{{126, 168}, 160}, 24}})
        f.group(hand, [&] {
            // Each hand is drawn along its own x axis, and the group moves and turns it. With
            // length 34 the shaft ends at 28, under a head that runs from 22 to 34.
            f.limb({0, 0}, {length - 6, 0}, 1.2, greys[2]).ball({0, 0}, 3.5, greys[2]).ball({0, 0}, 1.4, Colour{});
            f.flat({{length - 12, 0}, {length - 8, -4}, {length, 0}, {length - 8, 4}}, greys[2]);
        });
    f.outline({});
});

// Has to stand before Remembered, since statics of one file are initialised in the order in which
// they are written.
static const WorldLook look = chromed(sunken_look);

// v spikes, W a cube that has to be broken, w a puddle
static const Land Remembered = chrome_land(sunken_land("the water world, remembered", look))
                                   .letter<objSpikes_water>('v', 8, 8)
                                   .letter<objBlockWater_med>('W', 16, 16)
                                   .letter<objMite>('m', 8, 2)
                                   .letter<objwatertoptiny2>('w', 0, 11)
                                   .behind<HangingTown, SinkingBubbles>();

ROOM(roomChromeStage_4, Remembered) {
    // This list is kept by hand and is not derived from the map.
    in_grey<objJelly, objMite, objPoof, objPoofaloof_thirsty>(plan);
    plan.map(R"(
                            ################################################################################################################
                                 j                    ######                           ###              ##      j       ##            ######
                                                   m  ######                           ###              ##              ##            ######
                                      ##     ##       ######                           ###              ## f            ##            ######
                        #########################     ######                           ###      ##      ##              ##            ######
                        ##               j            ######                      t    ###      ##      ##      ##      ##            ######
                        ## m                          ######         ww t      w ###   ###  f   ##   m  ##      ##      ##            ######
                       v##          ##        ##      ######        #####     ######   ###      ##      ##      ##  f   ##            ######
                  ########    ##############################        #####     ######   ###      ##           j  ##      ##            ######
   P g            ########            ##  j          ###            #####     ######            ##              ##                    ######
#######           ########                           W              #####     ######            ##              ##                         #
####### g   g     ########       ##          g##g                   #####     ######       g    ## g            ## g              D * * *S #
############################################################################################################################################
############################################################################################################################################
)")
        .like(chrome_level)
        .place<objActivation_Water>(0, 0)
        .place<objHouse_1>(24, 196)
        .place<objHouse_2>(1480, 200)
        .place<objHouse_3>(240, 198);
    // Both ends of a range count, so 59 and 60, and 87 and 88, join without a gap. Only the middle
    // stretch has a surface, at row 8: its two stumps rise to row 7, and the air above them is the
    // breath.
    flood(plan, {0, 0, 59, 12}, Water::unseen);
    flood(plan, {60, 8, 87, 11});
    flood(plan, {88, 0, 139, 12}, Water::unseen);
    nothing_behind(plan, {0, 0, 58, 12});
    nothing_behind(plan, {89, 0, 139, 12});
    // The wall stops at row 7 because the water begins at row 8; the two numbers have to move
    // together.
    wall_behind(plan, {60, 1, 87, 7}, '4');
    // Covers the last star, in column 136, and the S beside it. The star in column 134 stays
    // outside.
    conceal(plan, {135, 10, 138, 11});
    landmark(plan, sprHalfWhale, 13, 5);
    landmark(plan, sprHandlessClock, 126, -0.5);
    // Each y is the row just below a ceiling: 1 under the top, 5 and 9 under the floors between
    // the lanes. The column picks the variant, so 30 gives 0, 34 gives 1 and 41 gives 2.
    for (Point at : {Point{30, 1}, {41, 1}, {34, 5}, {43, 9}, {65, 1}, {74, 1}, {83, 1}, {100, 1}, {116, 1}})
        hang(plan, sprHangingWeed, at.x, at.y, whole(at.x) % 3);
    decorate(plan, {{sprDrownedLamp, 1.5},
                    {sprKelp, 9, 0, 8},
                    {sprKelp, 11, 1, 8},
                    {sprCoral, 29, 0, 2},
                    {sprSeaFan, 42, 1, 6},
                    {sprDrownedBench, 64.5, 0, 8},
                    {sprPillarBox, 86.5, 0, 2},
                    {sprKelp, 91, 2, 8},
                    {sprDrownedLamp, 99.5, 0, 8},
                    {sprTubeSponges, 109, 1, 8},
                    {sprDrownedBicycle, 116.5, 0, 8}});
}
