/*
 * Draws him as the mushrooms leave him, hung over, drunk, tripping and walking in his sleep, and
 * the two mushrooms themselves. Most sprites pair a table of poses with an outfit; the outfit
 * carries a function that adds a mouth to the head or a mushroom to the hand, and that function
 * reads the current pose. The tables are shared, so the sober and the drunk scenes differ only in
 * the outfit. Falls and somersaults go through tilted(), which turns the whole figure.
 */
#include "worlds/sweets/scenes/poses.h"

#include "cast/poses.h"
#include "worlds/sweets/scenes/confections.h"

using namespace confections;

namespace {

// ---- What happens to his head

// The mouth that he did not know he had.
void gape(Figure& f, const Pose& pose) {
    // Perk opens the jaws: the tips are 14.5 apart at 0 and 16.5 at 1. Teeth and throat are placed
    // by the same two points and move along.
    const Point hinge{2, -3}, upper{12, -9.5 - pose.perk}, lower{11.5, 5 + pose.perk};
    f.flat({hinge, upper, {9.5, -2}, lower}, Blood[4]).ball({6.5, -0.5}, {2.6, 1.8}, Blood[2]);
    f.limb({2, -6.5}, upper, {2.6, 1.6}, Lilac).limb({1.5, 0.5}, lower, {2.2, 1.5}, Lilac);
    f.dot(upper + Point{-1, 2}, White, 2, 1).dot(lower + Point{-1, -3}, White, 2, 1);
    // The eye comes after the jaws, as the upper one passes over this spot.
    f.dot({1, -8}, White, 3, 3).dot({1.5, -7}, Ink, 1, 2);
}

// It has gone in whole, and crosswise.
void mouthful(Figure& f, const Pose& pose) {
    // A nod of 8 makes one cheek 5.0 and the other 3.4, and a nod of -8 swaps them. The table
    // chews alternates between the two, which is what moves the food from side to side.
    for (double side : {-1, 1})
        f.ball({1 + side * 5, -2.5}, 4.2 + side * pose.nod / 10, {Lilac[1], Lilac[1], Lilac[2], Lilac[3]});
    f.dot({-6, -3}, Pink[2], 2, 1).dot({6, -3}, Pink[2], 2, 1).dot({0, -2}, Ink, 2, 1);
}

void grin(Figure& f, const Pose&) {
    // The row of white goes on last and covers the upper half of the dark mouth.
    f.dot({0, -3}, Blood[4], 5, 2).dot({1, -1}, Blood[2], 3, 1).dot({0, -3}, White, 5, 1);
}

// A hand counts its height upwards and a figure downwards, hence the minus: a hand at {12, 11}
// puts the foot of the mushroom at {13, -4}. It is held still, with a breath of 0.
void mushroom_in_hand(Figure& f, const Pose& pose, const Ramp& cap) {
    f.group({.at = {pose.far_hand.x + 1, 7 - pose.far_hand.y}, .scale = 0.75}, [&] { sleeping_mushroom(f, cap, 0); });
}
// An outfit takes a plain function with these two parameters and has no room for a ramp, so each
// colour needs a function of its own.
void red_one(Figure& f, const Pose& pose) { mushroom_in_hand(f, pose, Ember); }
void golden_one(Figure& f, const Pose& pose) { mushroom_in_hand(f, pose, Gold); }

constexpr Outfit sober{.tool = Outfit::no_tool},
    drunk{.bib = Pink, .tool = Outfit::no_tool, .eye = Outfit::dizzy, .cheeks = Pink[2]};
// Works on a copy, so the look that is passed in stays as it was. There is one place for the head:
// whatever function was there is replaced.
constexpr Outfit with(Outfit look, void (*on_head)(Figure&, const Pose&)) {
    look.on_head = on_head;
    return look;
}
constexpr Outfit holding(Outfit look, void (*thing)(Figure&, const Pose&)) {
    look.on_body = thing;
    return look;
}
constexpr Outfit sad{.tool = Outfit::no_tool, .eye = Outfit::tired, .droop = 115},
    beaming{.bib = Pink, .tool = Outfit::no_tool, .cheeks = Pink[2], .on_head = grin};
// The tool is off in all of these, and the golden mushroom goes only with the drunk look.
constexpr Outfit sober_holding = holding(sober, red_one), drunk_holding = holding(drunk, golden_one),
                 sober_gaping = with(sober, gape), drunk_gaping = with(drunk, gape),
                 sober_chewing = with(sober, mouthful), drunk_chewing = with(drunk, mouthful),
                 drunk_grinning = with(drunk, grin);

// ---- Poses that both mushrooms bring about

const Pose inspects[] = {{.nod = 10, .far_hand = {9, 6}},
                         {.lean = -4, .far_hand = {11, 9}, .perk = 1},
                         {.lean = -6, .far_hand = {12, 11}, .perk = 2, .eye = Pose::wide},
                         {.lean = -6, .far_hand = {12, 11}, .perk = 2, .eye = Pose::wide}};
// Two frames of reaching back with the hand low, then one with the head back and the hand at 21.
const Pose tosses[] = {{.hips = {0, -1}, .lean = 10, .far_hand = {10, 7}},
                       {.hips = {0, -2}, .lean = 18, .far_hand = {9, 5}},
                       {.lean = -8, .nod = -20, .far_hand = {8, 21}}};
// With the head turned back this far, the mouth that gape() draws to the front points upwards. The
// perk of the second pose opens it wider.
const Pose gapes[] = {{.lean = -10, .nod = -70, .near_hand = {-8, 9}, .far_hand = {8, 9}},
                      {.lean = -10, .nod = -74, .near_hand = {-8, 11}, .far_hand = {8, 11}, .perk = 1}};
// The change of sign in nod matters to mouthful(), which sizes the cheeks by it.
const Pose chews[] = {{.hips = {0, -2}, .nod = 8, .eye = Pose::wide}, {.hips = {0, -1}, .nod = -8, .eye = Pose::wide}};
const Pose cheers[] = {
    {.lean = -6, .nod = -10, .near_hand = {-9, 17}, .far_hand = {10, 17}, .perk = 3, .eye = Pose::smile}};

// With all of him tilted round his hips.
void tilted(Figure& f, Point hips, double tilt, const Pose& pose, const Outfit& look, int frame = 0) {
    // Two groups, because vuntari::draw() works from the soles: the inner one moves him down by 8
    // so that his hips are at the point that the outer one turns. In a single group he would turn
    // round his feet.
    f.group({.at = hips, .tilt = tilt}, [&] { f.group({.at = {0, 8}}, [&] { vuntari::draw(f, pose, look, frame); }); });
}
constexpr vuntari::Room all_round{26, 40, 28};
// Repeats the first two numbers of all_round; keep them together.
constexpr Point soles{26, 40};
const Pose spread{
    .near_foot = {-6, 1}, .far_foot = {6, 2}, .near_hand = {-9, 14}, .far_hand = {10, 14}, .scarf = {-10, 12}};

}

// ---- On the beach

// He sways, falls like a plank, and gets up with nothing gained.
SPRITE(sprVunt_hungover_fall_pre, vuntari::shape(11, all_round), [](Figure& f, int frame) {
    // One tilt for each of the 11 frames: he sways one way and the other, drops in frames 2 and 3,
    // bounces once at -80, lies flat for three frames and is nearly up at the end. His eyes come
    // back in frame 8, with the first move to rise.
    const double tilts[] = {10, -12, -40, -88, -80, -90, -90, -90, -55, -20, -20}, tilt = tilts[frame];
    // The hips travel on a circle of 8 round the soles, by the same tilt that turns the body, so
    // the feet stay planted as he goes over. Flat on the ground that would put his hips at the
    // height of his soles, so below -70 they are raised by 4.5.
    const Point hips = soles + polar(8, 90 + tilt) - Point{0, tilt < -70 ? 4.5 : 0.0};
    tilted(f, hips, tilt, {.near_hand = {-3, 5}, .far_hand = {3, 5}, .eye = frame < 8 ? Pose::dead : Pose::half}, sad);
});
VUNTARI(sprSadRun, vuntari::stagger, sad);
POSES(sprite611, sad, {.lean = 12, .nod = 16, .near_hand = {0, 4}, .far_hand = {5, 4}});
// Two poses are entered twice in a row, which holds them longer: the look up and the final slump.
POSES(sprSadPause, sad, {.lean = 6}, {.hips = {0, 1}, .lean = -4, .nod = -14}, {.hips = {0, 1}, .lean = -8, .nod = -22},
      {.hips = {0, 1}, .lean = -8, .nod = -22}, {.lean = 6, .eye = Pose::shut},
      {.hips = {0, -1}, .lean = 20, .nod = 18, .near_hand = {2, 4}, .far_hand = {6, 4}, .eye = Pose::shut},
      {.hips = {0, -2}, .lean = 28, .nod = 24, .near_hand = {3, 3}, .far_hand = {7, 3}, .eye = Pose::shut},
      {.hips = {0, -2}, .lean = 28, .nod = 24, .near_hand = {3, 3}, .far_hand = {7, 3}, .eye = Pose::shut});
// These four tables return further down with the golden mushroom and the drunk look. A change to a
// pose shows in both scenes.
VUNTARI(sprite612, inspects, sober_holding, vuntari::wide, 12);
VUNTARI(sprMushThrow, tosses, sober_holding, vuntari::wide);
VUNTARI(sprOpenm, gapes, sober_gaping, vuntari::wide);
VUNTARI(sprClosedm, chews, sober_chewing, vuntari::wide, 4);
POSES(sprHappy, sober, {.near_hand = {-3, 5}, .far_hand = {4, 5}, .perk = 4, .eye = Pose::wide});
VUNTARI(sprHappy_2, cheers, beaming, vuntari::wide);
POSES(sprHappy_3, drunk_grinning,
      {.lean = -12, .far_foot = {6, 4}, .near_hand = {-9, 9}, .far_hand = {8, 19}, .ears = 20, .scarf = {-10, 10}},
      {.hips = {0, -2}, .near_hand = {-9, 14}, .far_hand = {10, 14}},
      {.lean = 12, .near_foot = {-6, 4}, .near_hand = {-6, 19}, .far_hand = {11, 9}, .ears = -20, .scarf = {-10, 13}},
      {.hips = {0, -2}, .near_hand = {-9, 14}, .far_hand = {10, 14}});
POSES(sprHappy_4, drunk_grinning,
      {.hips = {0, 2},
       .nod = -25,
       .near_foot = {-1, 0},
       .far_foot = {2, 1},
       .near_toe = -60,
       .far_toe = -60,
       .near_hand = {-9, 18},
       .far_hand = {9, 19},
       .perk = 3,
       .scarf = {-5, 1}});

// Rising, on his back, falling.
SPRITE(sprBaked, {.width = 44, .height = 44, .origin = {22, 22}, .frames = 3, .body = {16, 16, 28, 27}},
       [](Figure& f, int frame) {
           // The tilts are 25, 90 and 155 degrees. He turns round the middle of the square
           // picture, which is also its origin, so he stays in place from frame to frame.
           tilted(f, {22, 22}, 25 + 65.0 * frame, spread, drunk_grinning);
       });

// One sway takes four frames, the length of the sprite, so it repeats without a jump. The feet
// drift together while the hands go up and down against each other. The outfit is filled in by
// position, so it depends on the order of the fields in Outfit.
SPRITE(sprBaked_dead, vuntari::shape(4), [](Figure& f, int frame) {
    static constexpr Ramp pale{Pink[1], Lilac[1], Lilac[1], Lilac[2]};
    static constexpr Outfit ghost{pale, pale, Pink, pale, Outfit::thread, Outfit::no_tool, Outfit::dizzy};
    const double sway = 2 * wave(frame, 4);
    f.group({.at = vuntari::shape(1).origin}, [&] {
        vuntari::draw(f,
                      {.near_foot = {sway - 1, 0},
                       .far_foot = {sway, 0},
                       .near_hand = {-8, 11 + sway},
                       .far_hand = {9, 11 - sway}},
                      ghost);
    });
    f.outline(Lilac[3]);
});

// ---- One too many

POSES(sprOD_pause3, drunk, {.lean = -14, .near_foot = {-3, 0}, .far_foot = {6, 0}, .far_toe = 35, .ears = -25});
// Lean and hips take turns, first to one side and then to the other, so that the last pose leads
// back to the first.
POSES(sprOD_pause, drunk, {.lean = -6, .nod = -8}, {.hips = {1, 0}}, {.lean = 8, .nod = 10}, {.hips = {-1, 0}});
VUNTARI(sprite1169, inspects, drunk_holding, vuntari::wide, 12);
VUNTARI(sprOD_mushthrow, tosses, drunk_holding, vuntari::wide);
VUNTARI(sprOD_openm, gapes, drunk_gaping, vuntari::wide);
VUNTARI(sprOD_closem, chews, drunk_chewing, vuntari::wide, 4);
VUNTARI(sprOD_happy, cheers, drunk_grinning, vuntari::wide);

// He chews, it arrives, and he leaves the ground in a slow somersault.
SPRITE(sprVunt_TRIP, vuntari::shape(21, {26, 62, 28}), [](Figure& f, int frame) {
    // Hips 8 above the soles at 62, as tilted() expects. Frames 0 to 4 chew, 5 to 7 raise the perk
    // from 3 to 5, and 8 to 20 turn by 30 degrees each, from upright through one full circle. Each
    // of those also rises by 2.3, a pace that the rings in the glade are matched to.
    const Point hips{26, 54};
    if (frame < 5)
        tilted(f, hips, 0, chews[frame % 2], drunk_chewing);
    else if (frame < 8)
        tilted(f, hips, 0, {.near_hand = {-3, 5}, .far_hand = {4, 5}, .perk = frame - 2.0, .eye = Pose::wide}, sober);
    else
        tilted(f, hips - Point{0, 2.3 * (frame - 7)}, 30 * (frame - 8), spread, drunk_grinning, frame);
});

// ---- Walking in his sleep

SPRITE(sprPlayer_auto, vuntari::shape(12), [](Figure& f, int frame) {
    // Each of six running poses is held for two frames. It is a copy: the legs stay those of the
    // run, while the lean and both hands are replaced, so that the arms stay stretched out ahead.
    Pose pose = vuntari::run[frame / 2];
    pose.lean = -8;
    pose.near_hand = {8, 11};
    pose.far_hand = {11, 13};
    f.group({.at = vuntari::shape(1).origin}, [&] { vuntari::draw(f, pose, drunk_grinning, frame / 2); });
});
POSES(sprPlayer_auto2, drunk, {.lean = -8, .nod = -25}, {.hips = {1, 0}, .lean = -4, .nod = -25},
      {.nod = -30, .ears = -10}, {.hips = {-1, 0}, .lean = -4, .nod = -25});
VUNTARI(sprPlayer_auto3, gapes, drunk_gaping, vuntari::wide);
POSES(sprPlayer_auto_riding, drunk_grinning,
      {.hips = {0, -5},
       .lean = -12,
       .near_foot = {5, 0},
       .far_foot = {8, 1},
       .near_toe = 60,
       .far_toe = 60,
       .near_hand = {-8, 17},
       .far_hand = {8, 19},
       .scarf = {-11, 12}},
      {.hips = {0, -5},
       .lean = -16,
       .near_foot = {5, 1},
       .far_foot = {8, 0},
       .near_toe = 60,
       .far_toe = 60,
       .near_hand = {-10, 15},
       .far_hand = {6, 20},
       .scarf = {-11, 14}});

// He feeds himself as one feeds ducks, and looks back to see whether it is eaten.
static void on_cloud(Figure& f, int frame, Point hand, double lean) {
    // The bob takes eight frames, as long as both cloud sprites, so the loop closes.
    const double bob = wave(frame, 8);
    f.group({.at = {28, 32 + bob}, .mirrored = true}, [&] {
        f.ball({-13, -2}, {6, 5}, Whipped).ball({13, -1}, {6, 4}, Whipped);
        f.block({-12, -8}, {4.5, 5}, Sponge, 6).ball({-14, -14}, 2, Mint).ball({-10, -14}, 2, Blood);
        vuntari::draw(f, {.hips = {0, -4}, .lean = lean, .near_hand = {-7, 9}, .far_hand = hand, .eye = Pose::smile},
                      beaming, frame);
        // These puffs come last and hide his feet in the cloud. Their x also shifts the time:
        // those at 10 and 18 heave together, and those at -10 and -18 do so half a turn later.
        for (auto [x, size] : {std::pair{-18.0, 5.0}, {18, 5}, {-10, 7}, {10, 6.5}, {0, 7.5}})
            f.ball({x, 5 + 0.6 * wave(frame + x, 8)}, {size + 1, size}, Whipped);
    });
}
static constexpr Sprite::Shape cloud_shape{.width = 56, .height = 48, .origin = {28, 14}, .frames = 8};
// The hand goes up and down twice in the eight frames, as its wave is only four long.
SPRITE(sprVuntari_cloud1, cloud_shape, [](Figure& f, int frame) {
    on_cloud(f, frame, {9, 12 + 2 * wave(frame, 4)}, 6);
});
SPRITE(sprVuntari_cloud2, cloud_shape, [](Figure& f, int frame) { on_cloud(f, frame, {8, 22}, -12); });

// ---- The mushrooms. Five frames at their pace last two beats of the tune.

static auto asleep(Ramp cap) {
    // The ramp is captured by value, because the parameter is gone by the time that the sprite is
    // drawn. One breath takes five frames, the whole of the sprite.
    return [cap](Figure& f, int frame) {
        f.group({.at = {11, 18}}, [&] { sleeping_mushroom(f, cap, wave(frame, 5)); });
    };
}
// The foot is placed at y 18, the bottom of the body box, and the 16 pixels of the mushroom fit
// above it with room for the cap to rise.
static constexpr Sprite::Shape small{
    .width = 22, .height = 19, .origin = {11, 10}, .frames = 5, .body = {5, 4, 17, 18}};
SPRITE(sprMushSleep, small, asleep(Ember));
SPRITE(sprgoldenmushsleep, small, asleep(Gold));
