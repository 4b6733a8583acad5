// Ruzu Zadororo, remembered as liquorice and icing. Sprouts that nothing stops, under crushers that only mind him:
// below the road he has room to hop over one; in the low passage up there he has none, so it has to be led out first,
// with a crusher on the way. Then back along the top, where nothing kills at once any more, to the door that he saw on
// the way in. Only the pit below the teapot is deep; whoever falls off the top walks, and meets them again.
#include "art/brush.h"
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/furnishing.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "worlds/mind/land.h"
#include "worlds/mind/levels/greys.h"
#include "worlds/sweets/decor.h"
#include "worlds/sweets/land.h"

// Defines a building material and a look made of greys, paints two backdrops and three landmarks,
// and builds a room in which the road is walked twice, below and along the top. The data goes one
// way: allsorts is woven into look, look goes into Remembered, and the room reads its map with the
// letters of that. Within each picture later strokes cover earlier ones, so cuts and cracks come
// after what they cut, and the outline comes last. Landmarks and hidden corners are placed by the
// columns of the map.
class objEnemyActivation_PP_3;
class objFetus;
class objLayer_stonersun;
class objMrUpchuckSkull_purple;
class objMrUpchuck_Purple;
class objMushruption;
class objPinkTwirl;

// Layers of liquorice and sugar paste, cut into blocks.
static void weave_allsorts(Grain& grain) {
    for (int y = 0; y < Grain::size; y++)
        for (int x = 0; x < Grain::size; x++) {
            // y / 32 counts the courses, and each one moves by 16, half a block, so that the
            // upright joints do not line up. At y 40, x 16 is therefore the start of a block.
            const int across = (x + y / 32 * 16) & 31, down = y & 31;
            // Bands of four rows, of which the third and the sixth are liquorice: rows 8 to 11 and
            // 20 to 23.
            const bool liquorice = down / 4 % 3 == 2;
            // The order of the tests decides what wins: joints run through everything, and
            // liquorice hides the shaded strip in columns 28 to 30.
            grain.light(x, y, across == 31 || down == 31 ? 84 : liquorice ? 10 : across > 27 ? 140 : 236);
        }
}
static const Stuff allsorts{.weave = weave_allsorts,
                            .bright = 10,
                            .fade = 4,
                            .darkest = 24,
                            .fringe = {"0022202455420022", "0244420002220000", "2220245665420022", Stuff::none},
                            .rounding = 4,
                            .rough = 0,
                            .built = true,
                            .timber = Bone};
// Built from the greys directly instead of by chromed(). It keeps a pointer to allsorts, which
// therefore has to be a static that lives as long as the look.
static const WorldLook look{.hills = {greys[3], greys[2], greys[1]},
                            .lip = {greys[7], greys[7], greys[6], greys[0]},
                            .soil = {greys[6], greys[5], greys[3], greys[1]},
                            .accent = greys[0],
                            .stuff = &allsorts};

// A wheel of liquorice as large as the sky, and the hills of icing before it.
SPRITE(sprLiquoriceSky, {.width = 352, .height = 224}, [](Picture& picture, int) {
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            // 175.5 is the middle of the columns 0 to 351, so both edges are equally far from the
            // hub.
            const Point from_hub{x - 175.5, y - 150.0};
            // A spiral: each 44 pixels outwards, or each full circle, adds one turn. Where the
            // angle jumps from 360 to 0 the sum changes by exactly one, and the next line drops
            // whole turns, so no seam shows.
            const double turns = distance({}, from_hub) / 44 + direction_to({}, from_hub) / 360;
            const double across = turns - std::floor(turns), edge = std::abs(from_hub.x) / 176;
            // In the middle only the first 8 percent of a turn are gap. The fifth power keeps it
            // so for long: halfway out it is 11 percent, at the edge almost 99.
            const bool strap =
                across > 0.08 + 0.92 * edge * edge * edge * edge * edge;  // thins out, to meet its next copy
            // The outer 8 percent of the strap get a checkerboard of a lighter grey, as a sheen.
            picture.set(x, y, greys[!strap ? 0 : across > 0.92 && (x + y) % 2 ? 2 : 1]);
        }
});
BACKDROP_LAYER(LiquoriceSky, sprLiquoriceSky, 0.9, 0).depth(950);

SPRITE(sprPipedHills, whole_layer, [](Scenery& s, int) {
    // Five peaks at 70.4 pixels fill the 352.
    for (int peak = 0; peak < 5; peak++) {
        const double x = 30 + 70.4 * peak, top = 112 + 30 * brush::scatter(peak, 8);
        s.flat({{x - 5, top + 4}, {x + 4, top - 12}, {x + 5, top + 4}}, greys[3]);
        // From the widest coil at the bottom up to the smallest, so that each one rests on the one
        // below. The radius goes from 45 down to 9.
        for (int coil = 6; coil >= 0; coil--) {
            const Point middle{x, top + 4 + 11 * coil};
            // A dark ball two pixels lower is the shadow. The middle tone on the next line is
            // smaller and shifted to the right, which leaves a light rim on the upper left.
            s.ball(middle + Point{0, 2}, 9 + 6 * coil, 8, greys[1]).ball(middle, 9 + 6 * coil, 8, greys[3]);
            s.ball(middle + Point{2, 1}, 8 + 6 * coil, 7, greys[2]);
        }
    }
    // Painted last, to hide the feet of the peaks.
    s.hills({.top = 180, .swing = 4, .waves = 3, .melt = 1}, greys[0], greys[0]);
});
BACKDROP_LAYER(PipedHills, sprPipedHills, 0.6, 0);
SPECKS(IcingSugar, {.colour = white, .shape = Drifting::flake, .speed = {0.08, -0.18}, .opacity = 1, .blinks = true});

// Dim, because one walks through it. Nobody stands on top, and the slice that was cut for him has never come down.
SPRITE(sprWeddingCake, standing(200, 164, 1), [](Figure& f, int) {
    constexpr Ramp icing{greys[2], greys[2], greys[1], greys[1]}, piping = greys_from(3);
    // The inside of the cake: of each nine rows, the last two are cream.
    auto layers = [&](Point corner, int width, int height) {
        for (int y = 0; y < height; y++) f.dot(corner + Point(0, y), greys[y % 9 > 6 ? 3 : 1], width);
    };
    for (int tier = 0; tier < 3; tier++) {
        // Tier 0 fills y 124 to 164, tier 1 80 to 112 and tier 2 36 to 68. That leaves 12 pixels
        // between tiers, which the pillars bridge.
        const double half = 72 - 20 * tier, top = 124 - 44 * tier, height = tier ? 32 : 40;
        if (tier > 0)
            for (double share : {-0.8, -0.27, 0.27, 0.8})
                f.limb({78 + share * half, top + height}, {78 + share * half, top + 43}, 2.5, icing);
        f.part([&] { f.block({78, top + height / 2}, {half, height / 2}, icing, 9); });
        // Garlands of radius 10, set 20 apart so that their ends meet. Angles from 180 to 360 are
        // the lower half of a ring, hence they sag.
        for (double x = 88 - half; x < 72 + half; x += 20) {
            f.ring({x, top + 5}, {10, 10}, piping[1], 180, 360).ring({x, top + 5}, {10, 14}, icing[3], 200, 340);
            f.ball({x, top + 24}, 1.6, piping);
        }
        for (double x = 81 - half; x < 77 + half; x += 6)
            f.ball({x, top + 1}, 3.2, piping).ball({x, top + height - 1}, 2.4, piping);
    }
    // Cuts the slice out of the middle tier, which is finished by now. The cut runs from 75 to
    // 116, a little beyond the tier's 80 to 112, to take the pearls along both rims with it. The
    // layers on the next line then fill the open face.
    f.dot({98, 75}, Colour{}, 18, 5).dot({116, 75}, Colour{}, 20, 41);
    layers({98, 80}, 18, 33);
    f.ring({78, 24}, {15, 20}, piping[1], 0, 180).ring({78, 24}, {14, 19}, piping[2], 0, 180);
    for (double side : {-14.5, 14.5}) f.limb({78 + side, 24}, {78 + side, 33}, 1, piping);
    for (double angle = 10; angle < 180; angle += 32) f.ball(Point{78, 21} + polar(16, angle), 2.6, piping);
    // The slice has its own coordinates, and the group tilts it. Its cream at 7, 16 and 25, two
    // rows each, matches the rows that layers() leaves light; a change there belongs here too.
    f.group({.at = {150, 46}, .tilt = 16}, [&] {
        f.flat({{0, 0}, {34, 0}, {34, 30}, {0, 30}}, greys[1]).flat({{0, 0}, {27, -9}, {37, 0}}, piping[2]);
        for (double y : {7, 16, 25}) f.flat({{0, y}, {34, y}, {34, y + 2}, {0, y + 2}}, greys[3]);
        f.limb({35, 1}, {35, 29}, 2.5, icing).ball({30, -7}, 3.5, piping);
    });
    // The crumbs climb from the cut to the slice, with some scatter in their height.
    for (int crumb = 0; crumb < 9; crumb++)
        f.dot({122 + 3.5 * crumb, 100 - 3 * crumb - 12 * brush::scatter(crumb, 2)}, greys[2 + crumb % 2], 2, 2);
    f.outline(greys[0]);
});

// The teapot of the tea table, in the moment after somebody let go of it.
SPRITE(sprBurstTeapot, {.width = 190, .height = 130, .origin = {95, 65}}, [](Figure& f, int) {
    constexpr Ramp china = greys_from(5);
    // Handle and spout come before the body, which covers their roots.
    f.strand({{128, 54}, {160, 46}, {166, 74}, {134, 98}}, 5, china);
    f.strand({{52, 92}, {30, 80}, {24, 56}, {10, 44}}, {11, 4}, china);
    f.part([&] {
        f.form({{72, 38, cusp},
                {114, 38, cusp},
                {138, 66},
                {134, 102},
                {114, 120, cusp},
                {72, 120, cusp},
                {52, 102},
                {48, 66}},
               china);
        f.patch({{40, 68, cusp}, {93, 76}, {146, 68, cusp}, {146, 86, cusp}, {93, 94}, {40, 86, cusp}}, greys_from(3));
        // The dots follow the curve of the band: y is 85 in the middle, at x 93, and about 81 at
        // the first one, at x 57.
        for (double x = 57; x < 135; x += 12) f.ball({x, 85 - std::pow(x - 93, 2) / 330}, 3, greys[6]);
    });
    f.group({.at = {104, 22}, .tilt = -20}, [&] { f.ball({0, 0}, {23, 11}, china, 0.2).ball({0, -13}, 4, china); });
    // The main crack starts above the body and ends below it, at 34 and 124 against 38 and 120, so
    // it splits the pot from top to bottom. The branches begin at or near its bends; the last
    // stroke breaks the spout.
    f.stroke({{90, 34}, {84, 56}, {98, 70}, {88, 92}, {100, 106}, {96, 124}}, Colour{}, 6);
    f.stroke({{98, 70}, {118, 64}, {142, 78}}, Colour{}, 4).stroke({{88, 92}, {68, 96}, {58, 114}}, Colour{}, 4);
    f.stroke({{84, 56}, {66, 60}, {52, 50}}, Colour{}, 3).stroke({{20, 70}, {38, 64}}, Colour{}, 4);
    // Seven shards on an arc of 62 around the pot, from 20 to 170 degrees, the upper half, so they
    // fly upwards. Each is turned by another 67 degrees, to keep them from looking alike.
    for (int shard = 0; shard < 7; shard++)
        f.group({.at = Point{93, 70} + polar(62, 20 + 25 * shard), .tilt = 67.0 * shard}, [&] {
            f.flat({{-4, -2}, {4, -3}, {0, 4}}, china[1 + shard % 2]);
        });
    f.outline({});
});

// The door is black, so it is served on one.
SPRITE(sprDoily, standing(80, 52, 1), [](Figure& f, int) {
    constexpr Point middle{40, 40};
    // Eighteen lobes of radius 6. At a distance of 33 their centres are about 11.5 apart, so they
    // just overlap and the edge has no gaps.
    for (double angle = 0; angle < 360; angle += 20) f.ball(middle + polar(33, angle), 6, greys[5]);
    f.ball(middle, 33, greys[5]).ring(middle, 23, greys[4]);
    // One hole in each lobe, and a smaller one further in, shifted by 10 degrees to sit between
    // two lobes.
    for (double angle = 0; angle < 360; angle += 20)
        f.ball(middle + polar(33, angle), 2.2, Colour{}).ball(middle + polar(27, angle + 10), 1.3, Colour{});
    f.outline({});
});

// T a twirl. Of the residents only u, f and m have a grey self.
static const Land Remembered = chrome_land(sweets_letters("Ruzu Zadororo, remembered", look))
                                   .letter<objPinkTwirl>('T', 8, 8)
                                   .behind<LiquoriceSky, PipedHills, IcingSugar>();

ROOM(roomChromeStage_5, Remembered) {
    in_grey<objFetus, objMushruption, objMrUpchuck_Purple, objMrUpchuckSkull_purple>(plan);
    plan.map(R"(
                                                          ##                                                                                       #########           #####
                                                          ##                                                                                       #########           #####
                                                          ##                         T                      T                        T             #### K        T         #
                                                          ##                                                                                       ####              * **S #
                                                          ##          ##                   ##                                                                          #####
                                                          ##    D     ##        f          ##    u                   ##      m         ##                f        ##   #####
                                                          ############################################   c     c     ####################   ########################   #####
                              ######                                 ########       K       K                                                          K               #####
                     ####      K  ##                                                                                                                                   #####
   P                              ##   c                                                                                                                               #####
##############            c       ##        c     c      ######                ##                      m                                                  ##           #####
##############           #      f ##                     ######          f     ##              ###  #######  ###    ###    ##    ###     ##  ##     m     ##         ^ #####
#################################### u    ##    ##    u  #########################################  #######  ###    ###    ##    ###     ##  ###############################
############################################    ############################################################################################################################
)")
        .like(chrome_level)
        .place<objEnemyActivation_PP_3>(0, 0)
        .place<objLayer_stonersun>(312, 48);
    nothing_behind(plan, {58, 0, 166, 11});
    // The door is in column 64, so 64.5 centres the doily behind it.
    landmark(plan, sprDoily, 64.5, 6.2);
    // Covers the inside of the niche up to the outer wall, with the S in it; the first star lies
    // before it, in sight.
    conceal(plan, {167, 2, 170, 3});
    landmark(plan, sprWeddingCake, 11, 10.3);
    // Hangs over the pit, whose gap in the bottom row starts at column 44.
    landmark(plan, sprBurstTeapot, 44, 4.3);
    // Columns 160 and 161 are neighbours on different floors: the cane stands on the top, while
    // row 8 sends the lollipop to the road below.
    decorate(plan, {{sprCandyCane, 1},
                    {sprLollipop, 32, 1},
                    {sprCandyCane, 58, 1},
                    {sprBirthdayCandle, 61},
                    {sprBirthdayCandle, 67, 1},
                    {sprLollipop, 94, 2},
                    {sprCandyCane, 160, 2},
                    {sprLollipop, 161, 0, 8}});
}
