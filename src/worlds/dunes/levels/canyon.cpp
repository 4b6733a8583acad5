// The canyon, in the evening wind. With the balloon he floats from rock to rock, over thorns and over squids that shoot
// straight up where he wants to land; under the overhang a full leap ends in the roof's thorns. From then on a missed
// landing costs time or a heart: the wind has hollowed each rock on one side, so from down there only the ladder leads
// up again, back to where he jumped. Last come the piers of a fallen bridge, three glides in a row.
#include "art/brush.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/secrets.h"
#include "state/about_room.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"

// Paints the scenery of one room and then lays the room out. Canyon is the dunes' land with four
// more letters for spikes, which the text map may use because the room is declared on it. The
// sprites take a variant number, and the landmark and hang calls at the end say where each one
// goes. The map is laid first; the steps after it speak of its columns and rows, counted from zero
// at the top left.
class objIdleBird;
class objParaback;
class objPlane;
class objSpikes_water;
class objSpikesbottom_water;
class objSpikesleft_water;
class objSpikesright_water;
class objTalkingbutterfly_yellow_fly;
class objTwo_fall;
class obj_dead_balloon;

namespace {
// A copy of the dunes' own stuff with two things changed, so the rest stays as dunes_look has it.
// It is a named object because Canyon takes its address, and it stands above Canyon because
// objects of one file are built from top to bottom.
const Stuff red_rock = [] {
    Stuff stuff = *dunes_look.stuff;
    // Four colours from light to dark. The drawing code counts a Ramp from 1 to 4, not from 0.
    stuff.soil = Ramp{0xdc7c54, 0xb45844, 0x84383c, 0x542434};
    stuff.rough = 3;
    return stuff;
}();
const Land Canyon = dunes_land("the canyon", dunes_look, {&sandstone_stuff, &red_rock})
                        .letter<objSpikes_water>('v', 8, 8)
                        .letter<objSpikesbottom_water>('n', 8, 8)
                        .letter<objSpikesleft_water>('<', 8, 8)
                        .letter<objSpikesright_water>('>', 8, 8);
}

// A beach ball that got above itself, with a pail for a basket: so far off that nobody tries to land there.
SPRITE(sprBeachBalloon, standing(50, 68, 2), [](Figure& f, int variant) {
    const Ramp white = bleached(Bone, 0.5),
               gores[] = {bleached(variant ? Mint : Ember, 0.6), bleached(Gold, 0.6), bleached(Sea, 0.6)};
    // The ropes come before the envelope, which then covers their upper ends. They run from x 14
    // and 36 down to 22 and 28, just inside the rim of the pail.
    for (double side : {-1, 1}) f.stroke({{25 + 11 * side, 42}, {25 + 3 * side, 60}}, white[4]);
    f.part([&] {
        f.form({{25, 1}, {42, 8}, {48, 24}, {40, 40}, {30, 49, cusp}, {20, 49, cusp}, {10, 40}, {2, 24}, {8, 8}},
               white);
        // Stripes 9.5 wide start every 18, so 8.5 of white shows between them. The first runs from
        // -23 to -13.5 off the middle. Those offsets are stretched by 1.05 at the widest point,
        // cut to a quarter at the mouth and to nothing at the crown, which makes the stripes
        // follow the round.
        for (int gore = 0; gore < 3; gore++) {
            const double from = -23 + 18 * gore, to = from + 9.5;
            f.patch({{25, 0.5, cusp},
                     {25 + 0.75 * from, 8},
                     {25 + from * 1.05, 24},
                     {25 + from / 4, 49.5, cusp},
                     {25 + to / 4, 49.5, cusp},
                     {25 + to * 1.05, 24},
                     {25 + 0.75 * to, 8}},
                    gores[gore]);
        }
    });
    f.flat({{21, 60}, {29, 60}, {28, 67}, {22, 67}}, gores[0][3]).dot({21, 60}, gores[0][1], 8).outline(Colour{});
});
MOVES(sprBeachBalloon, {.leans = 2});

SPRITE(sprKite, standing(40, 96), [](Figure& f, int variant) {
    const Ramp cloth = bleached(variant == 0 ? Pink : variant == 1 ? Mint : Gold);
    f.line({{20, 96}, {24, 60}, {16, 16}}, Bone[3]).line({{13, 28}, {8, 36}, {11, 44}, {5, 52}}, cloth[3]);
    // The whole cloth in the middle tone first, then two opposite quarters over it, one lighter
    // and one darker. They meet at (16, 12), where the spars would cross.
    f.flat({{18, 1}, {27, 14}, {13, 28}, {7, 10}}, cloth[2])
        .flat({{18, 1}, {16, 12}, {7, 10}}, cloth[1])
        .flat({{16, 12}, {27, 14}, {13, 28}}, cloth[3]);
    // One bow by each bend of the tail, a pixel or two up and left of it. Move the tail and these
    // must move too.
    for (Point bow : {Point{7, 35}, {9, 43}, {4, 50}}) f.dot(bow, Bone[1], 4, 2);
    f.dot({19, 91}, Wood[2], 2, 5).outline(Colour{});
});
MOVES(sprKite, {.leans = 9});

// What the arches of the stone bridge have left on its piers.
SPRITE(sprBridgePier, {.width = 80, .height = 116, .origin = {40, 0}}, [](Picture& picture, int) {
    constexpr Colour rock[] = {0xc87c6c, 0xb06460, 0x98545c, 0x7c4458, 0x643854};
    constexpr int middle = 40, span = 36;
    for (int y = 0; y < picture.height; y++) {
        // Beds of rock seven rows high. The unevenness below is picked by bed and not by row, so
        // the outline goes in steps.
        const int bed = y / 7;
        // Half the width of the shaft: 11 at row 66, widening to about 27 at the top and 20 at the
        // foot, before the unevenness is added.
        const double waist = 11 + 9 * std::pow((y - 66) / 50.0, 2) + among(4, bed, 0, 5);
        for (int x = 0; x < picture.width; x++) {
            const bool sunward = x < middle;
            // Measured from the centre of the pixel, so columns 39 and 40 are both half a pixel
            // out and the two sides match. Each side breaks off by its own amount.
            const double out = std::abs(x + 0.5 - middle), broken = span - among(7, bed, sunward, 6);
            // Underside of the arch stumps: row 61 at the axis, rising to about row 19 at 36 out.
            // The base of the power stays positive, since out never reaches 88.
            const double soffit = 9 + 52 * std::pow(1 - out / 88, 3.2) + 5 * brush::lumps(x / 9.0, 0);
            // Depth inside the stone, negative for air. The min keeps what is both above the
            // soffit and within the break, and the max joins that to the shaft. Leaving out the
            // unevenness, pixel (60, 20) is 1.9 outside the shaft but 11.3 inside the arch, so it
            // is stone; at (60, 60) both are negative and it stays empty.
            const double inside = std::max(waist - out, std::min(soffit - y, broken - out));
            if (inside < 0) continue;
            // The 8 keeps the sum above zero in the top rows as long as the wave stays within one
            // either way; below zero the division would round towards zero and make one stratum
            // too thick.
            const int stratum = whole(y + 2 * wave(x, 88) + 8) / 4;
            // A rim of 2.5 pixels, light on the sun side and dark on the other, where a softer
            // shadow reaches 7 pixels in.
            const double edge = inside < 2.5 ? (sunward ? -0.35 : 0.4) : inside < 7 && !sunward ? 0.2 : 0;
            picture.at(x, y) =
                brush::shade(rock, 0.25 + 0.12 * among(3, stratum, 0, 6) + y / 420.0 + edge + 0.3 * (y < 8), x, y);
        }
    }
});

// Left by those who got as far as the bridge: a pail, a swim ring, a wind sock.
SPRITE(sprBridgeLitter, {.width = 24, .height = 44, .origin = {12, 0}, .frames = 3}, [](Figure& f, int variant) {
    const Ramp white = bleached(Bone, 0.25), red = bleached(Ember, 0.25), rope = bleached(Wood, 0.3);
    f.dot({12, 0}, rope[2], 1, 16);
    if (variant == 0)
        f.stroke({{7, 23}, {9, 17}, {15, 17}, {17, 23}}, white[3])
            .flat({{6, 23}, {18, 23}, {16, 34}, {8, 34}}, red[2])
            .dot({6, 23}, red[1], 12, 2);
    // Twelve balls 30 degrees apart, every third one white. The variant is tested in the loop's
    // condition, so the other two variants make no turn at all.
    for (int part = 0; part < 12 && variant == 1; part++)
        f.ball(Point{12, 23} + polar(6, 30 * part), 2.4, part % 3 ? red : white);
    // Whole-number division in band / 2 gives widths of 11, 9, 8, 6 and 5, so the sock tapers
    // while its bands stay nearly centred.
    for (int band = 0; band < 5 && variant == 2; band++)
        f.dot({7.0 + band, 16.0 + 5 * band}, (band % 2 ? white : red)[2], 11 - 2 * band + band / 2, 5);
    f.outline(Colour{});
});
MOVES(sprBridgeLitter, {.swings = 4});

ROOM(room176_FIXED, Canyon) {
    about(plan).he_drops = &info<obj_dead_balloon>;
    about(plan).residents = 11;
    plan.map(R"(
                                                      <66666666666666666666>          <6666666666666
                                                      <66666666666666666666>             666666666
                                                       66666666666666666666               666666
                                                       66666666666666666666                6666
 P                                                        66666666666666                    66
66666666              L          p                         b  nnnnnn  b                     66            L           6t6  L           L               L                D
66666666      6  a   6L       666666                                              6         66       66666L       666666666L       6666L      66  a  66L       666666666666666
66666666      66666666L          666           6t6                           6666666666-----66       66666L          666666L         66L       6666666 L           66666666666
66666666--    66666666L          666        666666666                        666    6       66       66666L          666666L         66L             66L           66666666666
66666666      66666666L          666        666666666                      --666    6             66666666L          666666L         66L             66L           66666666666
66666666      66666666L          666        666666666                        666                6666666666L          666666L         66L             66L           66666666666
66666666######66666666L          666        666666666     6666      6666     666CS * *6  a      6666666666L          666666L         66L             66L           66666666666
66666666######66666666L      q   666vvvvvv  666666666vvvv 6666vvvv  6666vvv  66666666###########6666666666L      q   666666L      q  66L             66L      q    66666666666
##############################################################################################################################################################################
)")
        .like(dunes_level)
        .place<objTwo_fall>(84, -16)
        .place<objParaback>(108, 68)
        .place<objTalkingbutterfly_yellow_fly>(88, 42)
        .place<objPlane>(520, 26)
        .place<objPlane>(2560, 20);
    // The corners are counted in, left, top, right, bottom: row 11 belongs to the pocket and holds
    // its C and S. The letter is that of the rock around it.
    conceal(plan, {80, 8, 84, 11}, '6');
    // The two spans leave out columns 75 to 93, where the concealed pocket and the drop board are.
    for (Tiles open : {Tiles{10, 0, 74, 12}, {94, 0, 162, 12}}) nothing_behind(plan, open);
    landmark(plan, sprBeachBalloon, 39.5, 4.6);
    landmark(plan, sprBeachBalloon, 109, 4.6, 1);
    // The second number is the row whose top the peg stands on. The column also picks the cloth:
    // 11 leaves 2 over three and is gold, 51 leaves none and is pink.
    for (Point peg : {Point{11, 11}, {20, 7}, {51, 8}, {95.4, 12}, {121, 6}, {165.5, 6}})
        landmark(plan, sprKite, peg.x, peg.y, whole(peg.x) % 3);
    // The origin is the middle of the top edge, so a pier is placed by its top and reaches down.
    // Both line up with the map's two-wide columns of 6, at 133 and 149.
    landmark(plan, sprBridgePier, 134, 6.7);
    landmark(plan, sprBridgePier, 149.4, 6.7);
    hang(plan, sprBridgeLitter, 132, 6.9, 1);
    hang(plan, sprBridgeLitter, 145, 7.8, 2);
    hang(plan, sprBridgeLitter, 160.5, 6.9);
    // Gulls show where there is safe footing.
    for (Point perch : {Point{31, 6}, {59.4, 11}, {60.6, 11}, {70, 11}, {95, 12}, {102.4, 6}, {133, 6}, {161, 6}})
        plan.place<objIdleBird>(perch.x * tile_size, perch.y * tile_size);
    put_board(plan, sprBoardDrop, 89);
    decorate(plan, {{sprCactus, 32},
                    {sprBeachFlag, 34.6, 1},
                    {sprBones, 45.4},
                    {sprCactus, 78, 2},
                    {sprWindbreak, 127, 0, 9},
                    {sprBones, 139, 2, 9},
                    {sprDeckChair, 147, 0, 9},
                    {sprCactus, 163, 1},
                    {sprBeachFlag, 171, 0}});
}
