/*
 * Draws the devil with his corn dog or his guest, flying, sneaking, waiting and seated, by filling
 * in poses for the shared devil and corn_dog models. Painters work in coordinates relative to his
 * soles, with y downwards, while hands and lift in a pose count upwards, so the signs differ
 * between the two. Standing and flying pictures go through on_his_feet(). Seated ones go through
 * seated(), which asks a small function for a Seat at each beat and lets sit() add what they have
 * in common. Drawing order decides what he holds in front of him and what he covers.
 */
#include "worlds/trials/corn_dog/devil_pictures.h"

#include "art/effect_pictures.h"
#include "cast/corn_dog.h"
#include "cast/devil.h"
#include "runtime/canvas.h"

namespace {

// Where his feet meet the ground within the picture. The body in shape() ends on this row, and the
// origin lies 22 above it.
constexpr Point soles{40, 58};
constexpr Sprite::Shape shape(int frames) {
    return {
        .width = 84, .height = 72, .origin = {soles.x, soles.y - 22}, .frames = frames, .body = {24, 19, 56, soles.y}};
}

// Turns a point of a pose into one of the figure: a hand at {24, 9} is drawn at {24, -9}.
Point up(Point p) { return {p.x, -p.y}; }

template <class Paint>
auto on_his_feet(Paint paint) {
    // The painter is kept by copy, since the sprite calls it after this function has returned.
    return [paint](Figure& f, int frame) { f.group({.at = soles}, [&] { paint(f, frame); }); };
}

// His guest dangles, stiff with batter and with fright.
void passenger(Figure& f, Point feet, double tilt, int frame) {
    f.group({.at = feet, .tilt = tilt}, [&] {
        f.part([&] {
            // The feet swing against each other in a cycle of four, so callers slow their own
            // frame down to get it: frame / 4 for 16 frames, frame / 2 for 8.
            const double kick = 2 * wave(frame, 4);
            corn_dog::draw_alive(
                f, {.near_foot = {-3 + kick, 0}, .far_foot = {3 - kick, 1}, .ears = 25, .eye = Pose::wide});
        });
    });
}

// Meant for four frames: the wings go through one full beat, while the feet swap between two
// places twice.
DevilPose flying(int frame) {
    return {.lift = -4,
            .tilt = 14,
            .near_foot = {-20, 6.0 + frame % 2},
            .far_foot = {-16, 2.0 - frame % 2},
            .near_hand = {-9, 3},
            .far_hand = {28, 14},
            .lid = 0,
            .lowered = -20,
            .wings = 0.55 + 0.45 * wave(frame, 4)};
}

void carry(Figure& f, DevilPose pose, int frame) {
    // Replaces any far hand the caller gave, because the guest and the fist below are placed to
    // fit this one. Lift is added here and subtracted there: at lift 2 the hand is 19 up and the
    // guest's feet are at -11.
    pose.far_hand = {23, 17 + pose.lift};
    devil::draw(f, pose);
    passenger(f, {26, -9 - pose.lift}, -8, frame);
    // Last, so that the fist closes over the guest.
    f.ball({22, -16 - pose.lift}, {3, 2.2}, Gold);
}

// ---- Seated

struct Seat {
    DevilPose pose;
    double corn_dog_tilt = -10;
    bool smiles = false, frowns = false;
};

void sit(Figure& f, Seat seat, int frame) {
    // The seat came by value, so the changes below stay in this drawing and do not reach seated().
    DevilPose& pose = seat.pose;
    // Added to the lift of the seat, so a lift of 1 in a Seat means about -6.5 here.
    pose.lift += 0.6 * wave(frame, seated_poses) - 7.5;
    // Both feet are set for sitting, and those in a Seat have no effect.
    pose.near_foot = {17, 0};
    pose.far_foot = {25, 1 + wave(frame, seated_poses, 1)};
    devil::draw(f, pose);
    // The group follows his lift and tilt, so the mouth stays on the face. The tilt changes sign,
    // as a pose leans the other way from a group.
    if (seat.smiles || seat.frowns)  // over the small round mouth, which is all the model has but for a grin
        f.group({.at = {0, -24 - pose.lift}, .tilt = -pose.tilt}, [&] {
            // Moves only the middle of the line, and y grows downwards: 2.5 sags into a smile,
            // -1.5 arches into a frown. If both flags are set, the smile wins.
            const double bend = seat.smiles ? 2.5 : -1.5;
            f.ball({4, 7}, {3.4, 3.8}, Gold[2]).line({{-2, 6}, {4, 6 + bend}, {10, 6}}, Ink);
            if (seat.smiles) f.dot({-8, 3}, Ember[1], 4, 2).dot({12, 3}, Ember[1], 3, 2);
        });
    const Point fist = up(pose.far_hand) + Point{1, -1};
    // Whole sets of poses count the bites: with four poses, frame 9 is the second pose with two
    // bites taken. The fist is drawn after it, over the stick.
    f.group({.at = fist, .tilt = seat.corn_dog_tilt}, [&] { corn_dog::draw(f, frame / seated_poses); });
    f.part([&] { f.ball(fist + Point{0, 1}, {3, 2.4}, Gold); }, {.shadow = 0});
}

Sprite seated(const char* name, Seat (*seat)(double beat), const Sprite* in_his_hand = nullptr) {
    // One set of poses more than there are bites, for the corn dog still whole.
    return {name, shape(seated_poses * (corn_dog::bites_in_all + 1)), [=](Picture& picture, int frame) {
                const Seat now = seat(wave(frame, seated_poses));
                {
                    // The Figure ends with this block, before the Canvas below draws on the same
                    // picture.
                    Figure f(picture);
                    f.group({.at = soles}, [&] { sit(f, now, frame); });
                }
                // He is seen mirrored, and what he shows must not be.
                const Point hand = soles + up(now.pose.near_hand);
                // The near hand is turned into picture coordinates: {-25, 27} gives {15, 31}, and
                // the item goes 1 left and 9 up from there.
                if (in_his_hand) Canvas(picture).sprite(*in_his_hand, 0, hand.x - 1, hand.y - 9, {.xscale = -1});
            }};
}

}

SPRITE(sprQueueTicket, {.width = 13, .height = 9, .origin = {6, 4}}, [](Figure& f, int) {
    f.dot({1, 1}, Pink[1], 11, 7).dot({1, 4}, Colour{}).dot({11, 4}, Colour{});
    f.dot({3, 2}, Blood[4], 1, 3).dot({4, 4}, Blood[4]).dot({5, 2}, Blood[4], 1, 5);
    f.dot({7, 3}, Blood[4]).dot({8, 2}, Blood[4], 1, 5);
});

SPRITE(spr_demon_fly, shape(4), on_his_feet([](Figure& f, int frame) { devil::draw(f, flying(frame)); }));
SPRITE(spr_demon_fly_carry, shape(4), on_his_feet([](Figure& f, int frame) {
           DevilPose pose = flying(frame);
           pose.near_hand = {-1, 3};
           // Before the devil, so that he covers part of his guest; carry() does it the other way
           // round.
           passenger(f, {10, 9}, -35, frame);
           devil::draw(f, pose);
       }));

// On the tips of his boots, knees high. It is played fast, so each pose stands twice.
SPRITE(spr_demon_sneak_corndog, shape(16), on_his_feet([](Figure& f, int frame) {
           // The second wave is shifted by a quarter of the cycle. Its positive half lifts the
           // near foot and its negative half the far one, so one foot is on the ground at all
           // times.
           const double ahead = wave(frame, 16), raised = wave(frame, 16, -4);
           carry(f,
                 {.lift = 2 * std::abs(raised),
                  .tilt = 6,
                  .near_foot = {-2 + 8 * ahead, std::max(0.0, 7 * raised)},
                  .far_foot = {2 - 8 * ahead, std::max(0.0, -7 * raised)},
                  .near_hand = {-24, 26 + 3 * ahead},
                  .grin = 0.5,
                  .lid = 0.45,
                  .droop = 20},
                 frame / 4);
       }));
SPRITE(spr_demon_wait_corndog, shape(8), on_his_feet([](Figure& f, int frame) {
           carry(f,
                 {.tilt = -10,
                  .near_hand = {-23, 30},
                  .grin = 0,
                  .lid = 0,
                  .pupil = 0.3,
                  .droop = 35 + 4.0 * (frame / 2 % 2)},
                 frame / 2);
       }));
SPRITE(
    spr_demon_spit_corndog, shape(1), on_his_feet([](Figure& f, int frame) {
        // Drawn first, so that the devil lies over whatever part of the guest he overlaps.
        passenger(f, {-22, -24}, 20, frame);
        devil::draw(f, {.tilt = 10, .near_hand = {-25, 28}, .far_hand = {20, 8}, .lid = 1, .squash = 2, .gapes = true});
    }));

SPRITE(spr_demon_hold_corndog, shape(1), on_his_feet([](Figure& f, int) {
           devil::draw(f, {.tilt = -8,
                           .near_foot = {-9, 4},
                           .far_foot = {11, 6},
                           .near_hand = {-24, 36},
                           .far_hand = {23, 32},
                           .lid = 1});
           f.group({.at = {25, -35}, .tilt = -12}, [&] { corn_dog::draw(f); });
       }));

const Sprite spr_demon_sit_hug = seated("spr_demon_sit_hug", [](double beat) {
    // The minus before 3 * beat makes the corn dog sway with him and not against him, since his
    // tilt and a group's run opposite ways.
    return Seat{
        .pose = {.tilt = 8 + 3 * beat, .near_hand = {-20, 7}, .far_hand = {19, 8}, .grin = 0, .lid = 1, .droop = 14},
        .corn_dog_tilt = 6 - 3 * beat,
        .smiles = true};
});
const Sprite spr_demon_sit_host = seated("spr_demon_sit_host", [](double beat) {
    return Seat{.pose = {.lift = 1,
                         .tilt = -7,
                         .near_hand = {-26, 28 + 3 * beat},
                         .far_hand = {26, 24 - 2 * beat},
                         .lid = 0.05},
                .corn_dog_tilt = -20 - 8 * beat};
});
const Sprite spr_demon_sit_chew = seated("spr_demon_sit_chew", [](double beat) {
    // The smile is left out while beat is 0.5 or more, when squash is at least 1.8, and the round
    // mouth shows for that moment.
    return Seat{.pose = {.tilt = 3 * beat,
                         .near_hand = {-21, 6},
                         .far_hand = {23, 8},
                         .grin = 0,
                         .lid = 1,
                         .squash = 1.2 + 1.2 * beat},
                .corn_dog_tilt = 16,
                .smiles = beat < 0.5};
});
const Sprite spr_demon_sit_muse = seated("spr_demon_sit_muse", [](double) {
    return Seat{.pose = {.near_hand = {-22, 5}, .far_hand = {24, 10}, .grin = 0, .lid = 0.3, .droop = 18},
                .smiles = true};
});
const Sprite spr_demon_sit_sad = seated("spr_demon_sit_sad", [](double) {
    return Seat{
        .pose =
            {.tilt = 12, .near_hand = {-20, 4}, .far_hand = {24, 7}, .grin = 0, .lid = 0.55, .droop = 65, .squash = 1},
        .corn_dog_tilt = -48,
        .frowns = true};
});
const Sprite spr_demon_sit_ticket = seated(
    "spr_demon_sit_ticket",
    [](double) {
        return Seat{
            .pose = {.tilt = -6, .near_hand = {-25, 27}, .far_hand = {24, 9}, .grin = 0, .lid = 0.15, .droop = 10},
            .smiles = true};
    },
    &sprQueueTicket);
// The grin is the model's own here; with smiles and frowns both off, sit() paints no mouth over
// it.
const Sprite spr_demon_sit_offer = seated(
    "spr_demon_sit_offer",
    [](double beat) {
        return Seat{
            .pose = {.tilt = -3, .near_hand = {-26, 26 + beat}, .far_hand = {24, 9}, .grin = 0.35, .lid = 0.25}};
    },
    &sprorb2);
