// The two places where losers are put: a waiting room that nobody has left, and the corner of a boxing ring.
#include "art/lettering.h"
#include "cast/devil.h"
#include "runtime/game.h"
#include "worlds/trials/showbiz.h"
#include "worlds/trials/studio.h"

namespace {

constexpr int floor_row = 176;
// The painted board and the running lights of MarqueeSet both take this box, so they move
// together. The words do not: notice() and the two sprites write them at fixed places round x =
// 176, the middle of 104 and 248, and these have to be moved by hand.
constexpr Box marquee{104, 26, 248, 84};
constexpr Colour plum = 0x3a1026, smoke = 0x24161c;

void notice(Scenery& s, const Ramp& paint, std::string_view words, std::string_view small_print) {
    for (int x : {120, 230}) s.box(x, 10, 2, 16, Steel[4]);
    light_cone(s, {176, marquee.bottom}, {176, floor_row}, 36, paint[1], 0.3);
    Canvas canvas(s.picture);
    showbiz::board(canvas, marquee, far(paint), 0x12060e, 7);
    draw_tofu_word(s.picture, words, {176, 46}, {.height = 14, .ramp = paint, .tilted = 0});
    caption(s, small_print, {176, 61}, paint[1]);
}

// ---- The waiting room

void wallpaper(Scenery& s) {
    wash(s, {0x1c0816, 0x3a1026, 0x4c1429}, 0, 132);
    for (int x = 0; x < 352; x += 32) {
        for (int y = 0; y < 132; y++)
            for (int stripe : {0, 2, 3, 5}) s.shine(x + stripe, y, Blood[3], 0.14);
        // Every second strip starts half a step lower, which sets the pattern in a zigzag. At x =
        // 0 the first stamp is at 36, at x = 32 it is at 36 + 32 * 3 / 8 = 48, and the step
        // between stamps is 24.
        for (int y = 36 + x % 64 * 3 / 8; y < 130; y += 24)
            s.stamp("a.a.a\na.a.a\naaaaa\n..a..\n..a..\n..a..", x + 19, y, {0x5c1a32});
    }
    s.box(0, 132, 352, 100, 0x2a0c1e).box(0, 131, 352, 3, 0x641c34).box(0, 131, 352, 1, 0x8c2c40);
    // Three boxes, each smaller by one pixel, leave thin edges: a dark one on the left and at the
    // top, a lighter one on the right and at the bottom. This makes the panel look sunk into the
    // wall.
    for (int x = 3; x < 352; x += 32)
        s.box(x, 139, 26, 29, 0x441428).box(x, 139, 25, 28, 0x1c0816).box(x + 1, 140, 24, 27, 0x320e22);
}

void seats(Figure& f) {
    f.dot({4, 56}, Steel[4], 88, 3);
    for (double x : {12, 82}) f.limb({x, 58}, {x, 66}, 1.5, Steel).limb({x - 5, 67}, {x + 5, 67}, 1, Steel);
    for (double x : {17, 48, 79}) {
        f.part([&] { f.block({x, 39}, {12, 12}, far(Ember), 3.5); }, {.puff = 0.5});
        f.part([&] { f.block({x, 53}, {14, 3}, Ember, 4); });
    }
}

// He has number 2.
void patient_customer(Figure& f) {
    for (double side : {-1, 1})
        f.limb({{17 + 3 * side, 49}, {17 + 7 * side, 53}, {17 + 5 * side, 66}, {17 + 9 * side, 67}}, 1.2, Bone);
    f.ball({17, 39}, {6, 8}, Ink).limb({17, 30}, {17, 48}, 1, Bone).ball({17, 48}, {5, 2}, Bone);
    // rib / 2 is a division of whole numbers, so the ribs narrow in pairs, by 0, 0, 1 and 1 pixels
    // on either side.
    for (int rib = 0; rib < 4; rib++)
        f.line({{11.0 + rib / 2, 34.0 + 3 * rib}, {17, 32.0 + 3 * rib}, {23.0 - rib / 2, 34.0 + 3 * rib}}, Bone[1]);
    f.limb({{10, 32}, {6, 42}, {11, 49}}, 1.1, Bone).limb({{24, 32}, {30, 38}, {33, 28}}, 1.1, Bone);
    f.dot({30, 18}, Cream, 8, 10).stroke({{32, 20}, {35, 20}, {35, 22}, {32, 24}, {32, 25}, {35, 25}}, Blood[4]);
    f.group({.at = {16, 22}, .tilt = 14}, [&] {
        for (double side : {-1, 1}) f.limb({{4 * side, -4}, {8 * side, -8}, {7 * side, -13}}, {2, 0.6}, far(Bone));
        f.block({0, 6}, {4, 3}, Bone).ball({0, 0}, {7, 6.5}, Bone);
        f.ball({-2.5, 0.5}, 2, Ink).ball({3, 0.5}, 2, Ink).dot({0, 3}, Ink);
        for (double x : {-2, 0, 2}) f.dot({x, 6}, Bone[4], 1, 2);
    });
    f.group({.at = {79, 48}, .tilt = -6}, [&] { f.dot({-8, 0}, Sea[2], 15, 2).dot({-6, -2}, Bone[2], 15, 2); });
}

void cobweb(Scenery& s, Point corner, double reach) {
    Canvas canvas(s.picture);
    // Four spokes, at 0, 30, 60 and 90 degrees, but only three gaps between them. The test for 90
    // keeps threads from being spun beyond the last spoke. With a reach of 34 they hang about 12,
    // 20 and 29 pixels from the corner.
    for (int angle = 0; angle <= 90; angle += 30) {
        canvas.line(corner, corner + polar(reach, -angle), Bone[3], 0.4);
        for (double share : {0.35, 0.6, 0.85})
            if (angle < 90)
                canvas.line(corner + polar(reach * share, -angle), corner + polar(reach * share, -angle - 30), Bone[3],
                            0.3);
    }
}

void host_of_the_month(Scenery& s, Point corner, const DevilPose& pose) {
    Canvas canvas(s.picture);
    const Box frame{corner.x, corner.y, corner.x + 36, corner.y + 38};
    showbiz::board(canvas, frame, far(far(Gold)), 0x28284c, 3);
    // The figure's box is the frame less 3 pixels all round, the same 3 that board() takes for its
    // rim, so he lands on the face of the picture.
    set_piece(s, frame.grown(-3), plum, 0.4, [&](Figure& f) {
        f.group({.at = {14, 37}, .scale = 0.75}, [&] { devil::draw(f, pose); });
    });
}

void ticket_machine(Figure& f) {
    f.limb({14, 22}, {14, 58}, 1.5, Steel).ball({14, 60}, {8, 4}, Steel, 0);
    f.form({{4, 12}, {8, 3}, {18, 2}, {25, 10}, {27, 21, cusp}, {16, 22}, {7, 20}}, Blood).ball({14, 11}, 4, Bone);
    f.line({{26, 21}, {31, 28}, {28, 40}, {32, 52}, {27, 58}, {34, 59}, {42, 55}, {39, 52}, {37, 57}, {50, 59}}, Cream,
           3);
}

// The way out is painted on, and the painter has gone to lunch.
void way_out(Scenery& s) {
    const Colour paint = mix(Sea[2], plum, 0.5);
    s.box(296, 116, 34, 60, mix(Bone[1], plum, 0.5)).box(297, 117, 32, 59, 0x320e22);
    // The coat of paint gets shorter to the right: its length without the drips falls by 3 rows
    // every 4 columns, from 46 to 25. x / 2 gives two neighbouring columns the same drip.
    for (int x = 0; x < 32; x++) s.box(297 + x, 117, 1, 46 - x / 4 * 3 + among(7, x / 2, 0, 4), paint);
    s.box(302, 122, 22, 14, mix(Sea[3], plum, 0.5)).box(303, 123, 21, 13, mix(Sea[1], plum, 0.55));
    s.ball({302, 147}, 2, 2, Gold[2])
        .glow({313, 106}, 24, Mint[3])
        .box(299, 100, 28, 12, Ink)
        .box(300, 101, 26, 10, Mint[4]);
    caption(s, "EXIT", {313, 106}, Mint[1]);
    set_piece(s, {322, 148, 350, 177}, plum, 0.3, [](Figure& f) {
        f.limb({14, 16}, {21, 3}, 1.3, Wood).block({12, 21}, {7, 7}, Steel, 8).ball({12, 15}, {6, 1.5}, Sea[2]);
        f.limb({8, 16}, {8, 22}, 1, Sea[2]).limb({13, 16}, {13, 19}, 1, Sea[2]);
    });
}

SPRITE(sprWaitingHall, backcloth, [](Scenery& s, int) {
    wallpaper(s);
    host_of_the_month(s, {12, 48}, {});
    host_of_the_month(s, {56, 48}, {.tilt = -12, .lid = 0.55});
    s.box(10, 90, 84, 11, Gold[4]);
    caption(s, "HOST OF THE MONTH", {52, 96}, Gold[2]);
    cobweb(s, {0, 11}, 34);
    // The seats come before the customer, in the same box: his middle at x = 17 is that of the
    // first seat, and he has to cover it.
    set_piece(s, {14, 108, 112, 177}, plum, 0.5, seats);
    set_piece(s, {14, 108, 112, 177}, plum, 0.35, patient_customer);
    set_piece(s, {232, 116, 286, 177}, plum, 0.4, ticket_machine);
    way_out(s);
    lighting_rig(s, Blood[2]);
    notice(s, Blood, "TRY AGAIN", "NOW SERVING NUMBER 1");
    // Nine lamps, 12 apart, run from 128 to 224 and so stay centred on 176. Only the first is
    // gold.
    for (int trial = 0; trial < 9; trial++) s.ball({128.0 + 12 * trial, 71}, 3, 3, trial == 0 ? Gold[1] : Blood[4]);
});

// ---- The ring

// He waits behind the ropes, and has brought cutlery.
void hungry_champion(Figure& f) {
    f.group({.at = {66, 108}, .scale = 2, .mirrored = true}, [&] {
        devil::draw(f, {.tilt = 8, .near_hand = {-23, 19}, .far_hand = {24, 19}, .lid = 0.45});
        f.limb({25, -10}, {25, -28}, 1, Steel).limb({22, -28}, {28, -28}, 1, Steel);
        for (double x : {22, 25, 28}) f.limb({x, -28}, {x, -36}, {0.8, 0.4}, Steel);
        f.limb({-24, -10}, {-24, -22}, 1.2, Wood);
        f.form({{-26, -21, cusp}, {-26, -40, cusp}, {-22, -33}, {-22, -21, cusp}}, Steel);
        for (double x : {-24, 25})
            for (double y : {-13.5, -16.5, -19.5}) f.part([&] { f.block({x, y}, {4, 1.7}, Gold, 3); }, {.shadow = 0});
    });
}

void ropes(Figure& f) {
    const Ramp colours[] = {Blood, Bone, Sea};
    for (int i = 0; i < 3; i++) {
        // The ropes hang 16 pixels apart, at 14, 30 and 46. They run on to 360 and to -6, past
        // both edges of a box 352 wide, so no loose end shows. The post is drawn after them and
        // hides the place at x = 26 where the two halves meet.
        const double y = 14 + 16 * i;
        f.strand({{26, y}, {190, y + 6}, {360, y + 2}}, 1.6, colours[i])
            .strand({{26, y}, {10, y + 3}, {-6, y + 8}}, 1.6, colours[i]);
    }
    for (double x : {132, 250}) f.dot({x, 17}, Bone[3], 2, 37);
    f.limb({26, 3}, {26, 66}, 3, Steel).part([&] { f.block({26, 31}, {7, 24}, Lilac, 5); });
    for (double y : {22, 38}) f.fold({{20, y}, {26, y + 2}, {32, y}});
}

void corner_kit(Figure& f) {
    f.limb({12, 44}, {8, 62}, 1.5, Wood).limb({26, 44}, {30, 62}, 1.5, Wood).limb({10, 55}, {28, 55}, 1, far(Wood));
    f.part([&] { f.block({19, 42}, {12, 3}, Wood, 4); });
    f.form({{42, 14, cusp}, {58, 15, cusp}, {59, 28}, {57, 40, cusp}, {50, 38}, {43, 41, cusp}, {41, 27}}, Bone,
           {.puff = 0.4});
    f.fold({{47, 18}, {46, 28}, {48, 36}}).fold({{54, 18}, {55, 30}}).stroke({{43, 35}, {57, 34}}, Blood[2]);
    f.group({.at = {94, 48}}, [&] {
        f.form({{-9, 0, cusp}, {9, 0, cusp}, {6, 15, cusp}, {-6, 15, cusp}}, Steel).ball({0, 0}, {8, 1.8}, Sea[2]);
        f.ring({0, 1}, {9, 8}, Steel[2], 0, 180).block({13, 12}, {4, 2.5}, Gold, 4);
    });
}

SPRITE(sprLosersCorner, backcloth, [](Scenery& s, int) {
    wash(s, {0x12060e, smoke, 0x4c2c1c, 0x7a4a20}, 0, 150);
    s.box(0, 150, 352, 82, smoke);
    for (int row = 0; row < 5; row++)
        for (int seat = 0; seat < 22; seat++) {
            // Odd rows sit half a seat to the right, 8 of 16 pixels, so heads show in the gaps of
            // the row behind. Rows are painted from back to front, each over the bodies of the one
            // before it, and the second colour's share rises from 0 to 4 / 4.5, about 0.89.
            const Point at{16.0 * seat + row % 2 * 8, 96.0 + 15 * row + among(5, seat, row, 1)};
            const Colour shadow = mix(0x40261c, 0x12060e, row / 4.5);
            s.ball(at, 5, 5, shadow).ball(at + Point{0, 15}, 9, 11, shadow);
            for (double side : {-1, 1})
                s.flat({at + Point{side, -3}, at + Point{6 * side, -10}, at + Point{5 * side, 0}}, shadow);
            if (among(3, seat, row, 2) == 0) s.speck(at.x - 2, at.y, Gold[3]).speck(at.x + 1, at.y, Gold[3]);
        }
    // Far things first: the champion, then the box over his feet, then the ropes across both, then
    // the stool and bucket in front.
    set_piece(s, {224, 46, 356, 160}, smoke, 0.45, hungry_champion);
    s.box(246, 152, 92, 24, 0x40261c).box(242, 152, 100, 3, Wood[3]);  // he stands on a box
    set_piece(s, {0, 112, 352, 177}, smoke, 0.5, ropes);
    set_piece(s, {32, 113, 146, 177}, smoke, 0.3, corner_kit);
    lighting_rig(s, Gold[2]);
    notice(s, Gold, "REMATCH?", "HE IS STILL HUNGRY");
    caption(s, "HOST 1   GUEST 0", {176, 71}, Gold[3]);
});

}

// Adds the moving part to a painted backcloth. The bulbs are drawn after the picture, which would
// otherwise cover them, and 3 pixels inside the marquee, along the middle of the 7 pixel rim that
// notice() paints.
class MarqueeSet : public BackdropLayer {
public:
    using BackdropLayer::BackdropLayer;
    void draw(Canvas& canvas) override {
        BackdropLayer::draw(canvas);
        showbiz::running_lights(canvas, marquee.grown(-3), game::frames_played());
    }
};
BACKDROP_LAYER_LIKE(MarqueeSet, WaitingHallSet, Kind{sprWaitingHall, 0, 0});
BACKDROP_LAYER_LIKE(MarqueeSet, LosersCornerSet, Kind{sprLosersCorner, 0, 0});
