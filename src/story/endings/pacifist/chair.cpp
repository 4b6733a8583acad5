/*
 * Builds the sprites of a figure on a chair, from wakeful and swollen to asleep, and one of the
 * chair with nobody on it. Small functions turn a frame number or an amount into a Seated, which
 * holds his pose, his lift off the seat, his belly and his mouth. The SEATED macro gathers such
 * values with an Outfit into a named Sprite through seated(). When a frame is painted, draw_seated
 * lays the back of the chair, then him, then the front, outlines them, and adds light and drops
 * last if his mouth is open.
 */
#include "story/endings/pacifist/chair.h"

#include <vector>

#include "cast/vuntari.h"

namespace {

// Seated and empty pictures share this size and origin, so one can take the place of another
// without the chair jumping. The origin lies at floor level, and the parts of the chair are
// measured from there, with negative y going up.
constexpr Sprite::Shape shape(int frames) {
    return {.width = 50, .height = 76, .origin = {23, 74}, .frames = frames, .body = {14, 26, 36, 74}};
}

// ---- The chair, in two layers with him between them

void back_of_the_chair(Figure& f) {
    f.limb({-9, -1}, {-9, -14}, 1.6, far(Wood)).limb({13, -1}, {13, -14}, 1.6, far(Wood));
    f.block({-10, -27}, {3, 17}, Wood, 7).dot({-11, -41}, Wood[4], 2, 26);
    f.ball({-10, -45}, 2.4, Wood);
    f.block({1, -14}, {13, 2.2}, Wood, 9);
    f.limb({-8, -24}, {11, -24}, 1.2, far(Wood)).limb({11, -24}, {11, -15}, 1.1, far(Wood));
}
void front_of_the_chair(Figure& f) {
    f.limb({-11, -1}, {-11, -13}, 1.7, Wood).limb({9, -1}, {9, -13}, 1.7, Wood).limb({-10, -6}, {9, -6}, 0.9, Wood);
    f.dot({-12, -13}, Wood[1], 22, 1);
}

// ---- He

struct Seated {
    Pose he;
    double high = 0;  // off the seat
    // At 0 no belly is painted. Above 0.7 it turns from Ember to Blood, so 0.7 itself is still
    // Ember and 0.85 is not.
    double belly = 0;
    // The order counts: draw_seated compares with open, so whatever stands before it gives no
    // light, and whatever stands after it does.
    enum Mouth { closed, full, open, pouring } mouth = closed;
};

void cheeks(Figure& f, const Pose&) { f.ball({4.5, -2.5}, {3.4, 2.8}, Pink); }
void open_wide(Figure& f, const Pose&) { f.ball({3.2, -3}, {2.9, 3.2}, Ink).dot({2, -1}, Blood[2], 3, 1); }

// Works on a copy of vuntari::low. With a null face the head keeps what that outfit already had in
// on_head.
Outfit dressed(double droop, void (*face)(Figure&, const Pose&)) {
    Outfit look = vuntari::low;
    look.droop = droop;
    look.eye = Outfit::as_posed;
    if (face) look.on_head = face;
    return look;
}
const Outfit awake = dressed(0, nullptr), holding = dressed(-8, cheeks), gaping = dressed(-8, open_wide),
             limp = dressed(75, nullptr);

constexpr Point seat{0, -9};  // where the soles would be if he stood with his hips there

void draw_seated(Figure& f, const Seated& now, const Outfit& look, int frame) {
    f.group({.at = shape(1).origin}, [&] {
        back_of_the_chair(f);
        f.group({.at = seat - Point{0, now.high}}, [&] {
            vuntari::draw(f, now.he, look, frame);
            // The ball grows with the belly: 0.3 gives radii of 3.4 and 3.75, and 1 gives 5.5 both
            // ways. It hangs on his hips, so it moves with the pose.
            if (now.belly > 0)
                f.ball({now.he.hips.x + 3, -9 - now.he.hips.y}, {2.5 + 3 * now.belly, 3 + 2.5 * now.belly},
                       now.belly > 0.7 ? Blood : Ember);
        });
        front_of_the_chair(f);
    });
    // Outlined before the light is added, so the rays and drops get no dark rim.
    f.outline();
    if (now.mouth < Seated::open) return;
    // From his mouth straight up: light, and what comes with it.
    const Point mouth = shape(1).origin + Point{3, -mouth_height - 2};
    // Five rays. The remainder of -1 is -1, which counts as true, so rays -1 and 1 are Gold and
    // the other three Blood. The middle one rises 34 pixels, the outer ones 26.
    for (int ray = -2; ray <= 2; ray++)
        f.stroke({mouth, mouth + Point{4.0 * ray + wave(frame + ray, 4), -34 + 4.0 * std::abs(ray)}},
                 ray % 2 ? Gold[1] : Blood[1]);
    if (now.mouth == Seated::pouring)
        for (int drop = 0; drop < 8; drop++) {
            // Eight pixels a frame, wrapped at 40, brings each drop back to its place after five
            // frames: drop 0 goes 0, 8, 16, 24, 32 and starts over. The pouring sprite has five
            // frames for that reason, so its jam loops without a jump.
            const double up = std::fmod(8.0 * frame + 11 * drop, 40);
            f.ball(mouth + Point{3 * wave(drop * 2.3 + up / 9, 4), -up}, drop % 3 ? 1.3 : 2, Blood);
        }
}

// The frames are copied into the painter, but the outfit is held by reference. It must outlive the
// sprite, so pass one of the named constants and no temporary.
Sprite seated(const char* name, const Outfit& look, std::vector<Seated> frames) {
    return {name, shape(static_cast<int>(frames.size())),
            [=, &look](Figure& f, int frame) { draw_seated(f, frames[static_cast<std::size_t>(frame)], look, frame); }};
}
#define SEATED(name, look, ...) const Sprite name = seated(#name, look, {__VA_ARGS__})

// His feet do not reach the floor.
Pose sits(double near_swing, double far_swing) {
    return {.hips = {-3, 0},
            .near_foot = {6 + near_swing, 0},
            .far_foot = {8 + far_swing, 1},
            .near_toe = 15 + 5 * near_swing,
            .far_toe = 15 + 5 * far_swing,
            .near_hand = {3, 6},
            .far_hand = {6, 7}};
}
Seated swings(int frame) {
    // The legs get opposite swings, so one goes forward as the other goes back. He bounces one
    // pixel on frames 1 and 5.
    const double swing = 2 * wave(frame, 8);
    Seated now{sits(swing, -swing), frame % 4 == 1 ? 1.0 : 0.0};
    now.he.nod = 3 * wave(frame, 8);
    now.he.eye = Pose::smile;
    return now;
}
Seated rumbles(double belly, double lean) {
    Seated now{sits(0, 0), 0, belly};
    now.he.lean = lean;
    now.he.nod = 24;
    now.he.near_hand = {1, 8};
    return now;
}
Seated swells(double belly) {
    Seated now{sits(1, 1), 0, belly};
    now.he.lean = -8 - 6 * belly;
    now.he.nod = -6;
    now.he.near_hand = {-5, 7};
    now.he.far_hand = {10, 8};
    now.he.perk = 2 * belly;
    now.he.eye = Pose::wide;
    return now;
}
// Starts from the full swelling, whose lean is -14, and throws it to -18 on even frames and -8 on
// odd ones.
Seated shakes(int frame) {
    Seated now = swells(1);
    now.he.lean += frame % 2 ? 6 : -4;
    now.he.nod = frame % 2 ? -14 : 8;
    now.he.near_foot.y = frame % 2 ? 3 : 0;
    now.he.far_foot.y = frame % 2 ? 0 : 4;
    now.high = frame % 2;
    now.he.eye = Pose::shut;
    return now;
}
// The belly flips between 0.6 and 0.8, on either side of the 0.7 where its colour changes, so it
// flickers as he lets go.
Seated lets_go(int frame, Seated::Mouth mouth) {
    Seated now = swells(0.6 + 0.2 * (frame % 2));
    now.he.lean = -14;
    now.he.nod = -38.0 - 2 * (frame % 2);
    now.mouth = mouth;
    return now;
}
Seated slumped(double breath) {
    Seated now{sits(-1, -1)};
    now.he.lean = 10 + 2 * breath;
    now.he.nod = 24 + 4 * breath;
    now.he.near_hand = {-1, 3};
    now.he.far_hand = {4, 4};
    now.he.eye = Pose::shut;
    return now;
}
// He straightens over seven frames, nod going from 24 to -2, and then holds. The eyes open halfway
// at frame 5 and blink once at 12.
Seated comes_to(int frame) {
    Seated now = slumped(0);
    const double up = std::min(1.0, frame / 7.0);
    now.he.lean -= 10 * up;
    now.he.nod -= 26 * up;
    now.he.eye = frame < 5 || frame == 12 ? Pose::shut : Pose::half;
    return now;
}
Seated looks_up() {
    Seated now{sits(0, 0)};
    now.he.lean = -10;
    now.he.nod = -28;
    now.he.perk = 2;
    now.he.eye = Pose::wide;
    return now;
}
Seated makes_himself_small() {
    // Both feet are set again below, so the swing of -3 matters for the toes alone: 15 - 15 leaves
    // them at 0.
    Seated now{sits(-3, -3)};
    now.he.hips = {-4, 0};
    now.he.lean = 16;
    now.he.nod = 8;
    now.he.near_foot = {3, 6};
    now.he.far_foot = {5, 7};
    now.he.near_hand = {5, 9};
    now.he.far_hand = {7, 9};
    now.he.ears = 40;
    now.he.eye = Pose::wide;
    return now;
}
Seated prays() {
    Seated now{sits(0, 0)};
    now.he.lean = 6;
    now.he.nod = 14;
    now.he.near_hand = {6, 12};
    now.he.far_hand = {7, 13};
    now.he.eye = Pose::shut;
    return now;
}
Seated calls() {  // on his feet, on the seat
    // Lifting him 5 from the seat point at -9 puts his soles at -14, the height at which the seat
    // of the chair is painted.
    return {.he = {.lean = -8, .nod = -24, .near_hand = {-8, 21}, .far_hand = {10, 22}, .perk = 2, .eye = Pose::wide},
            .high = 5};
}

}

SEATED(sprVuntarichair_2bounce_new, awake, swings(0), swings(1), swings(2), swings(3), swings(4), swings(5), swings(6),
       swings(7));
SEATED(sprVuntarichair_3_new, awake, rumbles(0, 4));
SEATED(sprVuntarichair_4, awake, rumbles(0.1, 4), rumbles(0.35, 6), rumbles(0.2, 5), rumbles(0.45, 8));
SEATED(sprVuntarichair_5, awake, [] {
    Seated now = swells(0.3);
    now.he.near_hand = {1, 8};
    now.he.far_hand = {5, 8};
    return now;
}());
SEATED(sprVuntarichair_release, awake, swells(0.4), swells(0.55), swells(0.7), swells(0.85));
SEATED(sprVuntarichair_releasewait, holding, swells(1));
SEATED(sprVuntarichair_release2, holding, shakes(0), shakes(1), shakes(2), shakes(3));
SEATED(sprVuntarichair_releasenoblood, gaping, lets_go(0, Seated::open), lets_go(1, Seated::open),
       lets_go(2, Seated::open), lets_go(3, Seated::open));
SEATED(sprVuntarichair_release3, gaping, lets_go(0, Seated::pouring), lets_go(1, Seated::pouring),
       lets_go(2, Seated::pouring), lets_go(3, Seated::pouring), lets_go(4, Seated::pouring));

SEATED(sprVuntarichair_restneut, limp, slumped(0));
// Poses are repeated to hold them: three frames out, three halfway, four full, two halfway back.
SEATED(sprVuntarichair_rest, limp, slumped(0), slumped(0), slumped(0), slumped(0.5), slumped(0.5), slumped(0.5),
       slumped(1), slumped(1), slumped(1), slumped(1), slumped(0.5), slumped(0.5));
SEATED(sprVuntarichair_rest1, awake, comes_to(0), comes_to(1), comes_to(2), comes_to(3), comes_to(4), comes_to(5),
       comes_to(6), comes_to(7), comes_to(8), comes_to(9), comes_to(10), comes_to(11), comes_to(12), comes_to(13));
SEATED(sprVuntarichair_rest2, awake, looks_up());
SEATED(sprVuntarichair_rest3, awake, makes_himself_small());
SEATED(sprVuntarichair_rest4, awake, prays());
SEATED(sprVuntarichair_rest5, awake, calls());

SPRITE(sprEmptyChair, shape(1), [](Figure& f, int) {
    f.group({.at = shape(1).origin}, [&] {
        back_of_the_chair(f);
        front_of_the_chair(f);
    });
});
