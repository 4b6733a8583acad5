// The ruined chapel. The door is shut, so he comes in through a grave; up through crypt and gallery, one breath in the
// belfry, and down the nave to where the priest has never stopped preaching. The passages are too low to get past
// anybody, except under their niches; and one niche has a lamp in it, the next a mite.
#include "art/brush.h"
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/furnishing.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "worlds/sunken/decor.h"
#include "worlds/sunken/land.h"
#include "worlds/sunken/water.h"

// Paints the chapel's scenery in code and lays out its one room. The sprites come first, most of
// them shapes in a figure, the backdrop, niche and coloured light pixel by pixel from one arch
// formula or simple slopes. The room then takes its map, is flooded in three parts that leave a
// pocket of air, and is hung and furnished at tile positions read off that map. Map, water and
// furniture therefore have to be moved together.
class RisingBubbles;
class objNecro;
class objNecroOverseer;
class objSad_ob;
class objVoidRunner;
class objWatchfulEye;

namespace {

// Ramps run from light to dark and are counted from 1, so stone[4] is the darkest. The plain
// Colour arrays further down count from 0.
constexpr Ramp stone{0x9c98b4, 0x74709a, 0x524c78, 0x383058}, bronze{0xa8c49c, 0x6c9478, 0x44685c, 0x2c4048},
    pewter{0x8c90b8, 0x646890, 0x44446c, 0x2c2a4c}, oak{0x8c6870, 0x684858, 0x483048, 0x302038};
constexpr Colour lead = 0x201838;

void weave_ashlar(Grain& grain) { lay_bricks(grain, {8, 14, 26, 130, 26, 44, 24, true}); }
const Stuff ashlar{.weave = weave_ashlar,
                   .bright = 22,
                   .fade = 14,
                   .darkest = 80,
                   .fringe = {"0120001310000210", "1200013200001000", "0001210000230100", "2100001001320001"},
                   .bites = {Stuff::none, "0000000000012210", "0111000000000000", Stuff::none},
                   .roots = {"0000040000200000", Stuff::none, "0000000050300000", Stuff::none},
                   .roots_of_lip = true,
                   .buried = {{"1   1", "21112", "1   1"}, {" 111", "1#1#1", "11111", " 121"}},
                   .rounding = 3,
                   .rough = 1,
                   .built = true,
                   .tallest_hollow = 4,
                   .trailing = 10};
// The look holds only the address of ashlar, which has to live as long as the look does.
const WorldLook chapel_look{.hills = {0x303464, 0x242850, 0x1c2048},
                            .lip = {0xd8c4f0, 0x9c7cc4, 0x645098, 0x3c3470},
                            .soil = {0x9894b8, 0x686894, 0x464470, 0x28284c},
                            .accent = Mint[2],
                            .stuff = &ashlar};

// How far inside a pointed arch a pixel is, from the middle of where its curve begins.
double inside_arch(double x, double y, double half) {
    // Positive inside, zero on the edge, negative outside. Below the springing line the sides are
    // straight. Above it each side is an arc of radius 2 * half about the foot of the opposite
    // side, and the two formulas agree at y = 0. With half = 31 the point is 53.7 pixels up, where
    // hypot(31, 53.7) reaches 62.
    return y >= 0 ? half - std::abs(x) : 2 * half - std::hypot(std::abs(x) + half, y);
}

}

// Far spires in violet water.
static void paint_distance(Picture& picture) {
    constexpr Colour water[] = {0x141c44, 0x202458, 0x342c70, 0x503c88, 0x6c58a0};
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            // The ripple's period of 88 goes four times into the width of 352, and eight spires 44
            // apart fill it exactly, so the left and right edges match. Keep those divisions if
            // the sizes change.
            double light = y / 190.0 + 0.07 * wave(x + y / 3.0, 88);
            for (int spire = 0; spire < 8; spire++) {
                const double off = std::abs(x - 22 - 44 * spire), top = 56 + 70 * brush::scatter(spire, 3);
                // A spire widens by a pixel a side every four rows until it is 9 to a side, 36
                // rows below its tip. Past row 62 it steps out to 15, which the slope has already
                // passed by then. Above the tip the limit is negative, so nothing is drawn. Below
                // y = 172 all is flat ground.
                if (off < std::min(9.0 + 6 * (y > top + 62), (y - top) / 4) || y > 172) light = 0.42;
            }
            picture.set(x, y, brush::shade(water, light, x, y));
        }
}

// Before them, an arcade whose roof has gone.
SPRITE(sprChapelArcade, view_sized(), [](Picture& picture, int) {
    paint_distance(picture);
    constexpr Colour face = 0x1c2048, lit = 0x303464, joint = 0x161a3c;
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            const double across = x % 88 - 43.5, opening = inside_arch(across, y - 108, 31);
            // The broken top changes every 11 columns and is brought to a multiple of 8, so that
            // it breaks along the courses: 41 becomes 40. The wave's 32 steps of 11 pixels also
            // make up the full width.
            const double ruin = 38 + 22 * wave(x / 11, 32) + 16 * brush::scatter(x / 11, 5);
            // Every second bay keeps its tracery: two small arches side by side, each half as wide
            // as the opening, and a ring of radius 12 above them. Testing the distance from an
            // edge against 1.5 makes a bar about three pixels thick.
            const bool tracery = x / 88 % 2 && opening > 0 && y < 190 &&
                                 (std::abs(inside_arch(std::abs(across) - 15.5, y - 122, 15.5)) < 1.5 ||
                                  std::abs(std::hypot(across, y - 84) - 12) < 1.5);
            // Skipped pixels keep the distance painted beforehand, so that has to come first.
            if (y < whole(ruin / 8) * 8 || (opening > 0 && y < 184 && !tracery)) continue;
            const bool course = opening < -5 && (y % 8 == 0 || (x + y / 8 % 2 * 11) % 22 == 0);
            picture.set(x, y, course ? joint : opening > -3 && opening <= 0 && across > 0 && y < 184 ? lit : face);
        }
});
BACKDROP_LAYER(ChapelArcade, sprChapelArcade, 0.35, 0);
SPECKS(Incense, {.colour = Lilac[1], .shape = Drifting::glow, .speed = {-0.15, -0.2}, .wanders = 12, .opacity = 0.6});

// The rose window: twelve fish who have all come to hear about the same hook.
SPRITE(sprFishWindow, {.width = 148, .height = 148, .origin = {74, 74}}, [](Figure& f, int) {
    constexpr Ramp glass[] = {Pink, Sea, Gold};
    f.group({.at = {74, 74}}, [&] {
        f.ball({0, 0}, 73, stone).ball({0, 0}, 66, stone[4]).ball({0, 0}, 64, lead);
        for (int joint = 0; joint < 24; joint++) f.stroke({polar(66, joint * 15), polar(72, joint * 15)}, stone[4]);
        for (int pane = 0; pane < 12; pane++)
            f.group({.tilt = 30.0 * pane}, [&] {
                f.flat({polar(22, 2), polar(62, 2), polar(63, 15), polar(62, 28), polar(22, 28)}, Lilac[3 + pane % 2]);
                f.ball(polar(56, 15), 4.5, lead).ball(polar(56, 15), 3.5, Mint[1]);
            });
        // A second loop, because each fish lies along the joint between two panes, and a pane laid
        // after it would cover half of it. Each piece is drawn in lead and then a little smaller
        // in colour, which leaves the leading round it.
        for (int pane = 0; pane < 12; pane++)
            f.group({.tilt = 30.0 * pane}, [&] {
                if (pane == 7) return;  // one has left early
                const Ramp& scales = glass[pane % 3];
                f.flat({{47, 0}, {62, -8}, {59, 0}, {62, 8}}, lead)
                    .flat({{49, 0}, {60, -6}, {57, 0}, {60, 6}}, scales[2]);
                f.ball({38, 0}, {15, 7.5}, lead).ball({38, 0}, {13.5, 6}, scales[2]).ball({37, -2}, {10, 3}, scales[1]);
                f.stroke({{34, -6}, {36, 0}, {34, 6}}, lead)
                    .stroke({{43, -5}, {45, 0}, {43, 5}}, lead)
                    .ball({30, -1}, 1.5, lead);
            });
        f.ball({0, 0}, 21, stone).ball({0, 0}, 18, lead).ball({0, 0}, 16.5, Gold[1]).ball({0, 0}, 12, Cream);
        f.stroke({{4, -17}, {4, -10}}, lead).ring({4.5, -8}, 2, lead);
        f.limb({{4.5, -6}, {4.5, 6}, {2, 10}, {-3, 10}, {-6, 6}, {-6, 0}}, 1.2, lead)
            .flat({{-7, -4}, {-2, 3}, {-7, 2}}, lead);
    });
    f.outline({});
});

// What the priest stands before, so that he is seen from the last pew.
SPRITE(sprLitNiche, standing(64, 84, 1), [](Picture& picture, int) {
    constexpr Colour light[] = {0xfff0b0, 0xf8c878, 0xd88868, 0x985070};
    for (int y = 0; y < 84; y++)
        for (int x = 0; x < 64; x++) {
            // Stretching y by 1.35 squashes the arch: its rise of 53.7 becomes 39.8 pixels, which
            // just fits above the springing line at y = 40. The tests below paint over one another
            // from rim to glass to bars, and the sill goes last to cut off the panes.
            const double inside = inside_arch(x - 31.5, (y - 40) * 1.35, 31);
            const double ray = 0.1 * wave(direction_to({32, 48}, Point(x, y)), 24);
            if (inside > 0) picture.set(x, y, inside < 2 ? stone[2] : stone[4]);
            if (inside > 5) picture.set(x, y, brush::shade(light, distance({32, 48}, Point(x, y)) / 44 + ray, x, y));
            // No doorway: it has panes, and a sill.
            if (inside > 5 && ((x + y) % 16 == 0 || (x - y + 96) % 16 == 0)) picture.set(x, y, light[3]);
            if (inside > 0 && y >= 72) picture.set(x, y, stone[y < 74 ? 1 : 3 + (y == 74)]);
        }
});

SPRITE(sprChapelBell, {.width = 76, .height = 56, .origin = {38, 0}, .frames = 8}, [](Figure& f, int pose) {
    f.group({.at = {38, 3}, .tilt = 6 * wave(pose, 8)}, [&] {
        // It moves against the tilt, 4 pixels one way while the bell leans 6 degrees the other,
        // and is drawn first so that the bell hides all but its lower end.
        f.ball({-4 * wave(pose, 8), 46}, 4, far(bronze));
        f.form({{0, 4},
                {12, 8},
                {16, 24},
                {19, 35},
                {26, 43, cusp},
                {0, 45},
                {-26, 43, cusp},
                {-19, 35},
                {-16, 24},
                {-12, 8}},
               bronze);
        f.fold({{-14, 15}, {0, 17}, {14, 15}}).fold({{-20, 36}, {0, 38}, {20, 36}});
        f.stroke({{9, 44}, {7, 37}, {10, 32}, {7, 25}}, lead).part([&] { f.block({0, 2}, {22, 4}, oak); });
    });
    f.outline({});
});
MOVES(sprChapelBell, {.poses = 8, .pace = 14});

SPRITE(sprChapelOrgan, standing(104, 132, 1), [](Figure& f, int) {
    for (int rank = -5; rank <= 5; rank++) {
        // The middle pipe is the tallest and each rank outwards starts 11 pixels lower. Rank 2 is
        // broken off: its top is at 62 instead of 28. The case is drawn later and covers the feet
        // of them all.
        const double x = 52 + 9 * rank, top = 6 + 11 * std::abs(rank) + (rank == 2 ? 34 : 0);
        f.part([&] { f.limb({x, top}, {x, 98}, 4, pewter); }, {.shadow = 0});
        f.ball({x, top - 1}, {3, 1.5}, lead).flat({{x - 2.5, 86}, {x, 79}, {x + 2.5, 86}}, lead);
    }
    f.strand({{70, 40}, {71, 30}, {77, 24}, {83, 27}}, {2.5, 3}, bronze).dot({82, 25}, lead);  // an eel has moved in
    f.part([&] { f.block({52, 116}, {51, 20}, oak, 9); }).dot({22, 108}, stone[1], 60, 5);
    for (double x = 24; x < 80; x += 4) f.dot({x, 108}, lead, 2, 3);
    f.outline({});
});

SPRITE(sprHeadstone, standing(26, 32), [](Figure& f, int variant) {
    // Variants 0 and 2 lean 9 degrees opposite ways and 1 stands straight. The pivot is just below
    // the picture, so a stone tips from the ground. The return for the anchor leaves only this
    // group, and the outline is still drawn.
    f.group({.at = {13, 33}, .tilt = 9.0 * (variant - 1)}, [&] {
        if (variant == 1) {  // an anchor will do
            f.limb({0, 0}, {0, -24}, 2, stone).limb({-6, -20}, {6, -20}, 1.5, stone).ring({0, -27}, 3, stone[1]);
            f.limb({{-10, -11}, {-6, -5}, {0, -3}, {6, -5}, {10, -11}}, 1.8, stone);
            return;
        }
        f.block({0, -8}, {8, 14.0 + variant * 2}, stone, 3 + variant);
        for (double y : {-16, -12, -8}) f.dot({-4, y}, stone[4], y < -9 ? 8 : 5);
    });
    f.outline({});
});

SPRITE(sprPew, standing(40, 22, 1), [](Figure& f, int) {
    f.dot({3, 4}, oak[3], 34, 10).dot({3, 4}, oak[1], 34).dot({3, 9}, oak[4], 34).dot({2, 14}, oak[2], 36, 3);
    for (double x : {3, 37}) f.limb({x, 4}, {x, 22}, 2, oak).ball({x, 3}, 2.8, oak);
    f.outline({});
});

// They burn under water, which nobody finds odd.
SPRITE(sprVotiveCandles, standing(26, 38, 4), [](Figure& f, int pose) {
    f.limb({13, 20}, {13, 36}, 1.2, bronze)
        .ball({13, 38}, {6, 3}, bronze)
        .limb({{4, 18}, {7, 23}, {19, 23}, {22, 18}}, 1, bronze);
    for (int candle = 0; candle < 3; candle++) {
        // The middle candle stands 4 pixels higher, and its wax is 11 long against 7, so that all
        // three end at y = 20. The candle's number shifts the wave, and the flames do not lean in
        // step.
        const double x = 4 + 9 * candle, top = 13 - 4 * (candle == 1), lean = wave(pose, 4, candle);
        f.dot({x - 1, top}, Bone[2], 3, whole(20 - top))
            .limb({x + 0.5, top - 2}, {x + 0.5 + lean, top - 7}, {2, 0.5}, Pink[2]);
        f.dot({x, top - 3}, Cream, 1, 2);
    }
    f.outline({});
});
MOVES(sprVotiveCandles, {.poses = 4, .pace = 7, .flickers = true});

// What the fish let through, all the way to the floor.
SPRITE(sprFishLight, {.width = 208, .height = 112, .origin = {60, 0}}, [](Picture& picture, int) {
    constexpr Colour panes[] = {Pink[2], Sea[1], Gold[1], Pink[1], Sea[2], Gold[2]};
    for (int y = 0; y < 112; y++)
        for (int x = 0; x < 208; x++) {
            // The beam slants right and spreads: it covers 0 to 100 at the top and about 69 to 208
            // at the bottom, which is why the picture is 208 wide. The position across it is
            // counted in panes, from 0 to 6.
            const double wide = 100 + y * 0.35, along = (x - y * 0.62) / wide * 6;
            // The range test also guards the index into the six panes. The first 0.12 of each is
            // left clear as the shadow of the leading.
            if (along < 0 || along >= 6 || along - int(along) < 0.12) continue;
            picture.set(x, y, Colour::with_opacity(panes[int(along)].argb, whole(62 - y * 0.25)));
        }
});

// N is the priest, s the only mourner. Of the family, who are harmless, V runs, W watches, and nobody is in O.
static const Land Chapel = sunken_land("the ruined chapel", chapel_look)
                               .letter<objNecro>('N', 8, -9)
                               .letter<objNecroOverseer>('O', 8, 0)
                               .letter<objVoidRunner>('V', 8, 8)
                               .letter<objWatchfulEye>('W', 8, 8)
                               .letter<objSad_ob>('s', 8, 8)
                               .behind<ChapelArcade, Incense, RisingBubbles>();

ROOM(roomWater_4_fixed, Chapel) {
    about(plan).residents = 10;
    // The map is 140 columns by 14 rows, counted from 0, and the positions below are in its tiles.
    // A column put in or taken out shifts everything to the right of it.
    plan.map(R"(
                              ##############################################################################################################
                              ###     ##                 #########         #######     ####          ####     ##          #########        #
                              ###                   j          ###         ####        ####          ####     ##          #########        #
                             ####                              #             ##         ##            ##      ##           ########        #
                             ####                #             #             ##         ##            ##      ##           ########        #
                              ###   #########m##############   #             ##         ##            ##      ##            #######        #
                              ###      ####     ####       #   #      s      ##                               ##                ###        #
   P       ##    O  ####   ######                          #   #     ####    ##                m              ##                           #
########################   ######   #    o            #  W # * #     ####    ##                                         =======  j         #
########################   ############################    #   #     ####    ##         ##            ##                                   #
############                     ###   ###   ##  j  #      #         ####               ##     *      ##             ==                    #
############                                               # *       ####               ##            ##                     N           D #
############ S * * *  *        #    V      #    o      #   #         ####      #############################################################
############################################################################################################################################
)")
        .like(water_level);
    keep_in_view(plan);
    // The rectangles include their last column and row. Together they leave out columns 64 to 76
    // above row 7, which is the air in the belfry; widening any of them into that corner takes
    // away the only breath.
    flood(plan, {0, 0, 63, 12}, Water::unseen);
    flood(plan, {64, 7, 76, 12}, Water::unseen);
    flood(plan, {77, 0, 139, 12}, Water::unseen);
    wall_behind(plan, {64, 1, 76, 6}, '2');
    // This covers the west end of the crypt with the S and three of the stars; the fourth, in
    // column 22, lies just outside.
    conceal(plan, {12, 10, 21, 12});
    hang(plan, sprChapelBell, 70.5, 1);
    wall_behind(plan, {112, 1, 138, 11});
    hang(plan, sprFishWindow, 117, 6.1);
    hang(plan, sprFishLight, 116.2, 5);
    // Each flame has a votive stand at the same x in the list below, and sits two rows above the
    // floor there: row 11 over floor 13 in the crypt, row 10 over floor 12 in the nave. Move both
    // together.
    for (Point flame : {Point{29.3, 11}, {37.5, 11}, {57, 11}, {35, 7}, {40, 3}, {95.5, 10}, {113.5, 10}, {121, 10}})
        hang(plan, sprCandlelight, flame.x, flame.y - 0.5);
    // Centred on the priest, whose N is in column 125 and set half a tile in.
    hang(plan, sprLitNiche, 125.5, 12);
    hang(plan, sprChapelOrgan, 133.2, 12);
    for (Point at : {Point{34, 1}, {47, 1}, {61, 2}, {83, 1}, {98, 1}, {107, 1}})
        hang(plan, sprHangingWeed, at.x, at.y, whole(at.x) % 3);
    decorate(plan, {{sprKelp, 12, 0},
                    {sprKelp, 66.5, 1, 8},
                    {sprKelp, 74.5, 2, 8},
                    {sprSeaFan, 90.7, 0, 10},
                    {sprKelp, 104.7, 0, 10}});
    // The last number is a row above the floor that is meant, and is what tells the storeys apart:
    // the pew at 50 with row 6 belongs to the gallery, the headstone at 49 with row 10 to the
    // crypt beneath it. Those without one stand in the open churchyard.
    decorate(plan, {{sprHeadstone, 1.5, 0},
                    {sprHeadstone, 6, 1},
                    {sprHeadstone, 9, 2},
                    {sprHeadstone, 15, 0},
                    {sprHeadstone, 18, 2},
                    {sprHeadstone, 21.5, 1},
                    {sprHeadstone, 28, 0},
                    {sprVotiveCandles, 29.3, 0, 10},
                    {sprHeadstone, 34, 2, 10},
                    {sprVotiveCandles, 37.5, 0, 10},
                    {sprHeadstone, 49, 0, 10},
                    {sprVotiveCandles, 57, 0, 10},
                    {sprPew, 40, 0, 6},
                    {sprPew, 50, 0, 6},
                    {sprVotiveCandles, 35, 0, 6},
                    {sprVotiveCandles, 40, 0, 2},
                    {sprPew, 53.5, 0, 2},
                    {sprPew, 81, 0, 10},
                    {sprPew, 84.5, 0, 10},
                    {sprPew, 92, 0, 10},
                    {sprVotiveCandles, 95.5, 0, 10},
                    {sprPew, 99, 0, 10},
                    {sprPew, 106, 0, 10},
                    {sprVotiveCandles, 113.5, 0, 10},
                    {sprVotiveCandles, 121, 0, 10}});
}
