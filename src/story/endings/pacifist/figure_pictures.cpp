/*
 * Paints the figures of the ending, frame by frame, from poses and a few loose shapes. The police,
 * the doctor and the devil are drawn by their own draw functions from a pose worked out for each
 * frame, and props such as hat, cup and tin are added afterwards so that they lie in front.
 * Vuntari and the observer come from lists of poses instead. Figures painted by hand here are
 * first moved so that the point between their soles is zero. A picture depends on nothing but its
 * frame number.
 */
#include "story/endings/pacifist/figure_pictures.h"

#include "cast/devil.h"
#include "cast/observer_pictures.h"
#include "cast/officer_pictures.h"
#include "cast/poses.h"
#include "worlds/prison/doctor_pictures.h"

namespace {

constexpr OfficerLook tom{.rank = OfficerLook::tom};
// Goes with the two poses that set bareheaded; the rank stays the same, so only the dough differs
// from the look above.
constexpr OfficerLook without_his_hat{.dough = {Bone[1], Bone[1], Bone[2], Bone[3]}, .rank = OfficerLook::tom};
// Shared by the walking, standing and looking pictures, so an instance can change from one to
// another without its feet jumping. The soles are on row 43, the last of 44 and eight below the
// origin.
constexpr Sprite::Shape walkers_shape(int frames) {
    return {.width = 40, .height = 44, .origin = {20, 35}, .frames = frames, .body = {15, 17, 25, 43}};
}

// Wraps a painter so that it can count from the soles. The painter is captured by value because
// the returned function outlives this call; the inner one runs within it and may use references.
template <class Paint>
auto on_his_feet(Paint paint) {
    return [paint](Figure& f, int frame) { f.group({.at = {20, 43}}, [&] { paint(f, frame); }); };
}

// Nobody is in a hurry any more.
OfficerPose strolling(int frame) {
    // Works on a copy, so the run itself is unchanged. A foot at (10, 4) comes to (7, 2): shorter
    // steps, and lower ones. Capping the lift at 0 takes out the leap but keeps any dip below it.
    // The callers have six frames, so the run must have at least that many.
    OfficerPose pose = officer::run[frame];
    pose.tilt = 2;
    pose.near_foot = {pose.near_foot.x * 0.7, pose.near_foot.y * 0.5};
    pose.far_foot = {pose.far_foot.x * 0.7, pose.far_foot.y * 0.5};
    pose.lift = std::min(pose.lift, 0.0);
    return pose;
}

// Meant for cycles of eight: four frames up, four frames a pixel lower.
double breath(int frame) { return frame < 4 ? 0.0 : -1.0; }

void hat_in_hand(Figure& f, double turned) {
    f.group({.at = {6, -9}, .tilt = -62 + turned}, [&] {
        f.block({-0.5, -2.5}, {4.5, 3}, Wood, 3).limb({-7, 0.5}, {6.5, 0}, 1.1, Wood).dot({-5, -2}, Earth[4], 9, 1);
    });
}

// The square goes down first; the side strip and the row lie on top of it and would vanish if
// painted earlier.
void cup(Figure& f, Point at) { f.dot(at, Bone[1], 3, 3).dot(at + Point{2, 0}, Bone[2], 1, 3).dot(at, Bone[3], 3, 1); }

}

// ---- The police

SPRITE(sprTom_ending_walk_mo, walkers_shape(6),
       on_his_feet([](Figure& f, int frame) { officer::draw(f, strolling(frame), tom); }));

SPRITE(sprSheriffIdle_1, walkers_shape(8), on_his_feet([](Figure& f, int frame) {
           officer::draw(f,
                         {.lift = breath(frame),
                          .near_hand = {4, 10},
                          .far_hand = {7, 11},
                          .eye = frame == 6 ? OfficerPose::shut : OfficerPose::open,
                          .bareheaded = true},
                         without_his_hat);
           // The hat turns by 5 in the same four frames in which the breath sinks, so both move
           // together.
           hat_in_hand(f, frame < 4 ? 0 : 5);
           // Painted after the hat, so that the hand closes over it.
           f.ball({4, -9.5}, 1.5, Bone);
       }));

SPRITE(sprOfficer_ending_runr_1, walkers_shape(6),
       on_his_feet([](Figure& f, int frame) { officer::draw(f, strolling(frame)); }));

// The same picture stands for the night shift in the table of neighbourhoods, so a change here
// shows there too.
SPRITE(sprite831, walkers_shape(8), on_his_feet([](Figure& f, int frame) {
           // He drinks in the last two frames: hand and cup rise by 5, the head goes from 3 to -8
           // and the eyes shut. The shut eyes in frame 2 are only a blink.
           const double sips = frame >= 6 ? 5 : 0;
           officer::draw(f, {.lift = breath(frame),
                             .nod = sips > 0 ? -8.0 : 3.0,
                             .near_hand = {-4, 9},
                             .far_hand = {8, 13 + sips},
                             .eye = frame == 2 || sips > 0 ? OfficerPose::shut : OfficerPose::open});
           // Hands count upwards and the figure counts downwards, hence the minus. With the hand
           // at 13 the cup is at -17, and with the hand at 18 it is at -22, so it keeps its place
           // in the hand.
           cup(f, {8, -17 - sips});
       }));

// The division is between whole numbers, so the nod holds for two frames at a time: -18, -18, -19,
// -19.
SPRITE(sprSheriffIdleLookup_1, walkers_shape(4), on_his_feet([](Figure& f, int frame) {
           officer::draw(
               f,
               {.tilt = -5, .nod = -18.0 - frame / 2, .near_foot = {-4, 0}, .near_hand = {-6, 10}, .far_hand = {5, 24}},
               tom);  // a hand at the brim
       }));
SPRITE(sprSheriffIdleLookup_2, walkers_shape(4), on_his_feet([](Figure& f, int frame) {
           officer::draw(f,
                         {.tilt = -4,
                          .nod = -16,
                          .near_foot = {-5, 0},
                          .far_foot = {4, 0},
                          .near_hand = {6, 14.0 + frame % 2},
                          .far_hand = {11, 15.0 + frame % 2},
                          .mouth_open = true,
                          .bareheaded = true},
                         without_his_hat);
           // Hat and both hands rise by one in the odd frames. Change one and the hat slips out of
           // his grip.
           f.group({.at = {10, -14.0 - frame % 2}}, [&] {  // it holds four
               f.block({0, 2}, {4, 2.6}, Wood, 3).limb({-6, 0}, {6, 0}, 1, Wood).dot({-4, -1}, Earth[4], 8, 1);
           });
       }));
SPRITE(sprite1514_lookup1, walkers_shape(4), on_his_feet([](Figure& f, int frame) {
           officer::draw(f, {.tilt = -7,
                             .nod = -20.0 - frame / 2,
                             .near_foot = {-4, 0},
                             .near_hand = {-6, 10},
                             .far_hand = {7, 11},
                             .eye = OfficerPose::wide});
       }));
// The hands take turns: 26 and 27 in even frames, 27 and 26 in odd ones, while he bobs between 1
// and 2.
SPRITE(sprite1514_lookup2, walkers_shape(4), on_his_feet([](Figure& f, int frame) {
           officer::draw(f, {.lift = 1.0 + frame % 2,
                             .tilt = -8,
                             .nod = -20,
                             .near_foot = {-5, 0},
                             .far_foot = {5, 0},
                             .near_hand = {-8, 26.0 + frame % 2},
                             .far_hand = {9, 27.0 - frame % 2},
                             .eye = OfficerPose::wide,
                             .mouth_open = true});
       }));

// ---- Vuntari

static void mouth(Figure& f, const Pose&) { f.dot({3, -4}, Ink, 3, 3).dot({4, -2}, Blood[2], 1, 1); }
static constinit const Outfit hungry{.tool = Outfit::no_tool, .on_head = mouth};

// As reach goes from 0 to 2, the near hand climbs from 18 to 20 and the far one sinks from 19 to
// 17, so he sways beneath his catch.
static Pose under_the_sushi(double reach) {
    return {.hips = {0, reach / 3},
            .lean = -8,
            .nod = -20,
            .near_foot = {-4, 0},
            .far_foot = {3.5, 0},
            .near_hand = {-5, 18 + reach},
            .far_hand = {9, 19 - reach},
            .perk = 1,
            .scarf = {-9, 8 + reach},
            .eye = Pose::wide};
}
// The 1 comes again on the way back, so the loop closes without a jerk.
POSES(vuntaricred1, hungry, under_the_sushi(0), under_the_sushi(1), under_the_sushi(2), under_the_sushi(1));

// ---- Zadave Vazu waves

static Pose greets(double waved) {
    // Takes -1 to 1. The waving hand stays at height 23 and swings from 6 to 12 across; the hips
    // rise only on the outward half.
    return {.hips = {0, waved > 0 ? 1.0 : 0},
            .nod = -4,
            .near_hand = {-5, 8},
            .far_hand = {9 + 3 * waved, 23},
            .perk = 1,
            .scarf = {-8, 6 + waved},
            .eye = Pose::smile};
}
static constinit const Outfit washed{.tool = Outfit::no_tool, .cheeks = Pink[2]};
POSES(sprvuntaricred1, washed, greets(0), greets(0.7), greets(1), greets(0.4), greets(-0.6), greets(-1), greets(-0.6));

static constinit const Outfit grass_green{
    .skin = Leaf, .head = Leaf, .feet = far(Leaf), .neck = Outfit::no_scarf, .tool = Outfit::no_tool, .has_bib = false};
POSES(sprGreenVuntari_waves, grass_green, greets(-1), greets(0), greets(1), greets(0));

// The soles are eight rows below the origin, as with the police. The shake is a double so that
// half of it is 0.5 and not 0. The hands go from 27 and 29 to 28 and 28.
SPRITE(sprdoctorcred1, {.width = 40, .height = 48, .origin = {20, 39}, .frames = 4}, [](Figure& f, int frame) {
    f.group({.at = {20, 47}}, [&] {  // they shake with joy
        const double shake = frame % 2;
        doctor::draw(
            f,
            {.lift = shake / 2, .near_hand = {-9, 27 + shake}, .far_hand = {11, 29 - shake}, .eye = OfficerPose::shut});
    });
});

SPRITE(sprhappycred1, {.width = 28, .height = 32, .origin = {14, 23}, .frames = 4}, [](Figure& f, int frame) {
    // Only the stalk sways. The features hang from the height in face, so moving that moves them
    // together.
    const double sway = wave(frame, 4), face = -10;
    f.group({.at = {14, 31}}, [&] {
        // The roots must be doubles: half of -3 is then -1.5, where whole numbers would give -1.
        // The outer pair comes first and the inner pair overlaps it.
        for (double root : {-7, 7, -3, 3}) f.limb({root / 2, -2}, {root, -0.8}, {1.5, 0.6}, far(Leaf));
        f.ball({0, -5.5}, {7, 5}, Leaf).limb({0, face - 6}, {2 + sway, face - 9}, {1.2, 0.8}, Wood);
        f.ball({0, face}, {7, 6.5}, Leaf).ball({0, face + 2}, {8.5, 4}, Leaf);
        f.flat({{-5, -5}, {5, -5}, {0, 0}}, White)
            .dot({-3, -4}, Blood[2])
            .dot({1, -4}, Blood[2])
            .dot({-1, -2}, Blood[2]);
        // Each eye is a small arch, its middle a pixel higher than its ends: the eyes of someone
        // laughing.
        for (double x : {-3, 2}) f.stroke({{x, face}, {x + 1, face - 1}, {x + 2, face}}, Ink);
        f.stroke({{-5, face + 3}, {-2, face + 5}, {3, face + 5}, {6, face + 3}}, Ink);
        f.dot({-6, face + 2}, Pink[2], 2, 1).dot({6, face + 2}, Pink[2], 2, 1);
    });
});

// One hop: lift goes 0, 2, 3, 1. The feet leave the ground only in the middle two frames;
// elsewhere they keep their default place.
static constexpr ObserverPose cheers[] = {
    {.points = 40},
    {.lift = 2, .near_foot = {-3, 1}, .far_foot = {4, 1}, .points = 75, .gaze = {0, 1}},
    {.lift = 3, .near_foot = {-3, 2}, .far_foot = {4, 2}, .points = 80, .gaze = {0, 1}},
    {.lift = 1, .points = 60}};
OBSERVER(sprObserver_cheers, cheers, observer::picnic);

// ---- The devil, when he does not grin

namespace {

constexpr Point soles{32, 51};
constexpr Sprite::Shape devils_shape{
    .width = 64, .height = 52, .origin = {32, 29}, .frames = 6, .body = {16, 12, 48, 51}};

// Both hands get the same breath as the body, so they ride along with it. At a breath of 0.5 the
// lift is -0.5 and a hand at 10 goes to 10.5. The period of 6 must match the frames in
// devils_shape, or the loop jumps.
DevilPose quietly(int frame, Point near_hand, Point far_hand) {
    const double breath = wave(frame, 6) / 2;
    return {.lift = breath - 1,
            .tilt = 4,
            .near_hand = near_hand + Point{0, breath},
            .far_hand = far_hand + Point{0, breath},
            .grin = 0,
            .lid = 0.3,
            .droop = 16};
}

}

SPRITE(spr_demon_earnest, devils_shape, [](Figure& f, int frame) {
    f.group({.at = soles}, [&] { devil::draw(f, quietly(frame, {-20, 10}, {20, 10})); });
});
SPRITE(spr_demon_tin, devils_shape, [](Figure& f, int frame) {
    f.group({.at = soles}, [&] {
        const DevilPose pose = quietly(frame, {-9, 9}, {17, 12});
        devil::draw(f, pose);
        // The tin follows the body: at a lift of -0.5 it sits at -12.5, at -1.5 at -11.5.
        f.group({.at = Point{6, -13 - pose.lift}}, [&] {
            f.part([&] {
                f.block({0, 0}, {9.5, 4.5}, far(Pink), 5).dot({-9, 0}, Bone[1], 18, 1);
                for (double x : {-6, -1, 4}) f.dot({x, 1}, Pink[1], 2, 2);
            });
            // The lid reaches down to -3 while the box begins at -4.5, so it has to come second to
            // cover the rim.
            f.part([&] { f.block({0, -5}, {10.5, 2}, Pink, 5).ball({0, -7.5}, 1.5, Gold); });
        });
        // The near hand, over the tin's lower left corner, which lies at (-3.5, -8.5) before the
        // lift. It comes last to show in front.
        f.ball({-3, -8 - pose.lift}, 2.4, Gold);
    });
});
