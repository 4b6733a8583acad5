/*
 * Paints the pictures of the cell scene in code: her head in several states, her burning hand, and
 * him from sleep to the fall. A SPRITE joins a shape, which fixes canvas, origin and number of
 * frames, to a function that paints one frame from its number. Heads go through head_at, both hand
 * pictures through burning_hand, and he through vuntari::draw, which lying and sit first put on
 * the bed. Nothing carries over from one frame to the next; the outfits are constants copied from
 * vuntari::low with a change or two.
 */
#include "story/endings/neutral/cell/pictures.h"

#include "art/remains.h"
#include "cast/queen_head.h"
#include "cast/vuntari.h"
#include "worlds/prison/decor.h"

// ---- The queen

namespace {

// The four strips that use this shape share canvas and origin, so a change between them leaves her
// head where it was.
constexpr Sprite::Shape head_shape(int frames) {
    return {.width = 58, .height = 50, .origin = {24, 26}, .frames = frames, .body = {12, 13, 36, 39}};
}

// The origin does not depend on the number of frames, so head_shape(1) serves for each strip. off
// moves the head away from that origin in canvas pixels.
void head_at(Figure& f, const QueenFace& face, int frame, double tilt, Point off = {}) {
    f.group({.at = head_shape(1).origin + off, .tilt = tilt, .mirrored = true},
            [&] { queen::draw_head(f, face, frame); });
}

// Jam, out on the far side of whoever was hit from the right.
void splash(Figure& f, double far_out) {
    for (int drop = 0; drop < 7; drop++) {
        // The seven drops fan out from 125 to 239 degrees, which is to the left, at 1, 1.4 and 1.8
        // times far_out in turn. With far_out 5 that makes 5, 7 and 9 pixels.
        const Point at = Point{13, 24} + polar(far_out * (1 + drop % 3 * 0.4), 125 + 19.0 * drop);
        f.ball(at, drop % 2 ? 1.6 : 1, Blood);
    }
}

}

SPRITE(passhead_idlefrown, head_shape(4), [](Figure& f, int frame) {
    head_at(f, {.lid = 0.6, .anger = 26, .smile = -1, .look = {1, 1}}, frame, 9);
});

SPRITE(passhead_pants, head_shape(8), [](Figure& f, int frame) {
    // Brings the wave from -1..1 to 0..1. A full breath opens the jaw from 0.15 to 0.65 and lifts
    // the lid from 0.35 to 0.25.
    const double breath = (1 + wave(frame, 8)) / 2;
    head_at(f, {.lid = 0.35 - 0.1 * breath, .anger = 30, .jaw = 0.15 + 0.5 * breath, .look = {0.6, 0.5}}, frame,
            4 * breath);
});

// The first frames are the first shot; from the third on she hangs there, and the second one comes.
SPRITE(passhead_riseshot, head_shape(6), [](Figure& f, int frame) {
    // One row for each frame, read without a bounds check: the six rows have to match
    // head_shape(6).
    constexpr struct {
        double tilt, jaw, lid;
        Point off;
    } jerks[] = {{24, 1, 0, {-5, 1}}, {16, 0.8, 0, {-3, 0}},   {9, 0.5, 0.1, {-1, 0}},
                 {30, 1, 0, {-6, 2}}, {20, 0.9, 0.2, {-3, 2}}, {14, 0.6, 0.3, {-2, 2}}};
    const auto& jerk = jerks[frame];
    head_at(f, {.lid = jerk.lid, .anger = -12, .smile = -1, .jaw = jerk.jaw, .look = {-1, -1}, .pallor = 0.12}, frame,
            jerk.tilt, jerk.off);
    // Splashes fall on frames 0 and 1 and again on 3 and 4, at 5 and then 10 pixels; frames 2 and
    // 5 have none.
    if (frame % 3 < 2) splash(f, 5 + 5 * (frame % 3));
});

// And then she goes out like a candle. Or so it looks.
SPRITE(passhead_riseshot2, head_shape(36), [](Figure& f, int frame) {
    // kick is 1 at frame 4 and gone at frame 9; sunk then climbs from 0 to 1 at frame 23. Before
    // frame 4 kick exceeds 1 (1.8 at frame 0), which is why the tilt caps it while the offset does
    // not.
    const double kick = std::max(0.0, 1 - (frame - 4) / 5.0), sunk = std::clamp((frame - 9) / 14.0, 0.0, 1.0);
    // The tilt holds at 36 up to frame 4, falls to 14 by frame 9 and to -20 by frame 23; from
    // frame 25 on she trembles around that.
    const double tilt = 14 + 22 * std::min(1.0, kick) - 34 * sunk + (frame > 24 ? wave(frame, 6) : 0);
    head_at(f,
            {.lid = std::min(1.0, 0.2 + 0.9 * sunk),
             .anger = -16,
             .smile = -1,
             .jaw = 0.9 - 0.7 * sunk,
             .look = {0, 1},
             .pallor = 0.12 + 0.3 * sunk},
            frame / 2, tilt, {-3 * kick, 2 + 3 * sunk});
    if (frame >= 4 && frame < 7) splash(f, 5 + 4 * (frame - 4));
});

// ---- Her hand

namespace {

constexpr Sprite::Shape hand_shape{.width = 46, .height = 34, .origin = {18, 17}, .frames = 4, .body = {6, 8, 28, 27}};

// It burns where an arm would be. (0, 0) is the palm; the fingers point left.
void burning_hand(Figure& f, int frame, Figure::Gesture gesture) {
    // Five tongues, the middle one reaching to 23 and the outer ones to 18. The phase of 1.3 a
    // tongue keeps them from flickering in step. In C++ -1 % 2 is -1, which still counts as true,
    // so both odd tongues get the same ember.
    for (int tongue = -2; tongue <= 2; tongue++) {
        const double flicker = wave(frame + 1.3 * tongue, 4);
        f.strand(
            {{8, tongue * 1.6}, {15, tongue * 2.6 + flicker}, {23 - 2.5 * std::abs(tongue) + flicker, tongue * 3.2}},
            {3, 0.4}, tongue % 2 ? Ember[2] : Ember[1], {.shadow = 0, .lined = false});
    }
    for (int root : {-1, 1}) f.line({{9, 3.0 * root}, {16, 5 * root + wave(frame, 4)}, {21, 4.0 * root}}, Blood[4]);
    f.group({.mirrored = true}, [&] {
        f.hand({.at = {-9, 0}, .scale = 1.5}, {Blood[2], Blood[2], Blood[3], Blood[4]}, gesture);
    });
}

}

SPRITE(sprDemonorbHand, hand_shape, [](Figure& f, int frame) {
    f.group({.at = hand_shape.origin, .tilt = 3 * wave(frame, 4)}, [&] { burning_hand(f, frame, Figure::clawing); });
});

constexpr double by_the_ears = -14;
// A copy, so that the droop of the ears changes for this picture and not for vuntari::low.
static const Outfit held = [] {
    Outfit look = vuntari::low;
    look.droop = by_the_ears;
    return look;
}();

// He has not woken up. He swings a little.
SPRITE(passhead_handgrip, {.width = 50, .height = 66, .origin = {25, 26}, .frames = 32, .body = {14, 15, 36, 34}},
       [](Figure& f, int frame) {
           // late has the same period as swing but is offset by 4, so feet and hands trail the
           // body instead of moving with it.
           const double swing = 9 * wave(frame, 32), late = 6 * wave(frame, 32, 4);
           f.group({.at = {25, 27}, .tilt = swing}, [&] {
               f.group({.at = {0, 28}}, [&] {
                   vuntari::draw(f,
                                 {.nod = late,
                                  .near_foot = {-2 - late / 4, 0},
                                  .far_foot = {2 - late / 4, 1},
                                  .near_toe = -50,
                                  .far_toe = -50,
                                  .near_hand = {-4 - late / 4, 5},
                                  .far_hand = {5 - late / 4, 5},
                                  .perk = 2,
                                  .eye = Pose::shut},
                                 held, frame);
               });
           });
           // Painted outside the swinging group, so the hand stays still while he swings below it.
           // Half pace gives the flames 16 steps, four whole rounds of 4, and the loop closes
           // without a jump.
           f.group({.at = {25, 22}, .tilt = 90}, [&] { burning_hand(f, frame / 2, Figure::clenched); });
       });

// ---- What she leaves: a hand of the puppet that she liked to be, and its thread

SPRITE(sprHELPME, {.width = 20, .height = 166, .origin = {10, 152}, .frames = 8, .animation_speed = 0.12},
       [](Figure& f, int frame) {
           const double greeting = 18 * wave(frame, 8);
           f.group({.at = {10, 158}, .tilt = 90 + greeting}, [&] {
               f.ball({-1, 0}, 1.8, far(Bone)).hand({.at = {0, 0}, .scale = 0.85}, Bone, Figure::spread_hand);
           });
           f.outline();
           // The end of the thread uses the same angle as the hand, 7 pixels from its pivot, so it
           // stays tied on while she waves. Being painted after the outline, it gets none of its
           // own.
           f.stroke({{10, 0}, Point{10, 158} + polar(7, 90 + greeting)}, Blood[3]);
       });

// ---- He

namespace {

// Shared by his five pictures on the bed, so that he does not jump from one to the next.
// on_the_bed lies 3 pixels below this origin: placed at y 186, he rests on 189.
constexpr Sprite::Shape body_shape(int frames, double pace = 1) {
    return {.width = 44,
            .height = 46,
            .origin = {20, 38},
            .frames = frames,
            .body = {11, 24, 29, 44},
            .animation_speed = pace};
}
constexpr Point on_the_bed{20, 41};

// The new face replaces on_head, so each face function first calls the one of vuntari::low and
// paints over it. Without that call he would lose what low paints there.
Outfit with_face(void (*face)(Figure&, const Pose&)) {
    Outfit look = vuntari::low;
    look.on_head = face;
    return look;
}
void full_cheeks(Figure& f, const Pose& pose) {
    vuntari::low.on_head(f, pose);
    f.ball({4.5, -2.5}, {3.4, 2.8}, Mint);
}
void wide_open(Figure& f, const Pose& pose) {
    vuntari::low.on_head(f, pose);
    f.ball({3.2, -2.6}, {2.9, 3.2}, Ink).dot({2, -1}, Blood[2], 3, 1);
}
void wet_cloth(Figure& f, const Pose& pose) {
    vuntari::low.on_head(f, pose);
    f.limb({2.6, -8.6}, {5.6, -5.6}, 1.7, Sea);
}
const Outfit queasy = with_face(full_cheeks), retching = with_face(wide_open), nursed = with_face(wet_cloth);

// The pose is written as if he stood and then turned by 82 degrees, so its x runs mostly up and
// down on the canvas.
void lying(Figure& f, const Pose& pose, const Outfit& look) {
    f.group({.at = on_the_bed + Point{9, 0}, .tilt = 82}, [&] { vuntari::draw(f, pose, look); });
}
constexpr Pose flat_out{
    .near_foot = {-1, 0}, .far_foot = {2, 1}, .near_hand = {-2, 6}, .far_hand = {5, 8}, .eye = Pose::shut};

// Legs ahead of him.
Pose sitting(double lean, double nod, Pose::Eye eye) {
    return {.hips = {-3, -5},
            .lean = lean,
            .nod = nod,
            .near_foot = {6, 0},
            .far_foot = {8, 1},
            .near_toe = 55,
            .far_toe = 55,
            .near_hand = {3, 8},
            .far_hand = {5, 9},
            .eye = eye};
}
void sit(Figure& f, const Pose& pose, const Outfit& look) {
    f.group({.at = on_the_bed + Point{0, 1}}, [&] { vuntari::draw(f, pose, look); });
}

}

SPRITE(sprVuntariPas_end2, body_shape(8, 0.12), [](Figure& f, int frame) {
    Pose pose = flat_out;
    // Because he is turned, this sway in x shows as a hand that rises and falls with his breath.
    pose.near_hand.x += 0.8 * wave(frame, 8);
    lying(f, pose, nursed);
});
SPRITE(sprVuntariPas_end3, body_shape(4, 0.3), [](Figure& f, int frame) {  // hic
    // The hiccup is frame 0 alone: lean and nod both go to -18, then rest at -10 and -8 for three
    // frames.
    const double jolt = frame == 0 ? 1 : 0;
    sit(f, sitting(-10 - 8 * jolt, -8 - 10 * jolt, Pose::wide), queasy);
});
SPRITE(sprVuntariPas_end4, body_shape(2, 0.3),
       [](Figure& f, int frame) { sit(f, sitting(26.0 + frame, 14.0 + 3 * frame, Pose::shut), queasy); });
SPRITE(sprVuntariPas_end5, body_shape(2, 0.3), [](Figure& f, int frame) {
    Pose pose = sitting(-12, -40.0 - 3 * frame, Pose::wide);
    pose.near_hand = {-5, 6};
    // 10.0 and not 10: an int variable inside braces would be a narrowing conversion to double,
    // which does not compile.
    pose.far_hand = {8, 10.0 + frame};
    sit(f, pose, retching);
});
SPRITE(sprVuntariPas_end1, body_shape(1), [](Figure& f, int) {
    // Built at the first painting and kept from then on.
    static const Outfit emptied = [] {
        Outfit look = vuntari::low;
        look.droop = 75;
        return look;
    }();
    Pose pose = flat_out;
    pose.nod = -20;
    pose.far_hand = {10, 12};
    pose.far_foot = {5, 2};
    lying(f, pose, emptied);
});
// The painter is given no frame number and uses the first limp pose throughout; whatever differs
// between the three frames comes from corpse.
SPRITE(sprVuntariPas_dropped, vuntari::shape(3),
       corpse([](Figure& f) { vuntari::draw(f, vuntari::limp[0], vuntari::low); }));

// The origin is on the bottom row, so the y at which the pallet is placed is the floor it lies on.
SPRITE(sprPallet, {.width = 52, .height = 14, .origin = {26, 13}}, [](Figure& f, int) {
    f.block({27, 10}, {23, 3}, dimmed(Bone, 0.55), 6).block({10, 7}, {7, 3}, dimmed(Bone), 3);
    for (double x : {20, 28, 36, 44}) f.dot({x, 8}, Sea[4], 2, 4);
    f.outline(gloom_line);
});
