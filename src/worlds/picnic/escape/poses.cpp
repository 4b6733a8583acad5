/*
 * Paints sprites in code, each frame worked out from its number alone, with nothing kept between
 * frames. The player's come from a Pose and an Outfit, through vuntari::draw or a list of poses;
 * the police come from an OfficerPose and a look handed to officer::draw, mostly inside standing,
 * which puts (0, 0) between the soles and can turn the figure round. Extras such as loose caps, a
 * whistle or big round eyes are separate drawings added after the body, so they lie over it and
 * can move on their own.
 */
#include "worlds/picnic/escape/poses.h"

#include "cast/officer_pictures.h"
#include "cast/poses.h"

// ---- Vuntari

namespace {

// The mouth opens to a height of 3 when the nod passes -20. laughing gives -14, -21 and -28 for
// shakes of 0, 0.5 and 1, so it is only small at rest.
void laughing_mouth(Figure& f, const Pose& pose) {
    f.dot({1, -3}, Ink, 5, pose.nod < -20 ? 3 : 2).dot({2, -3}, White).dot({4, -3}, White);
}
void sweat(Figure& f, const Pose&) { f.dot({-4, -7}, Sea[1], 1, 2).dot({-5, -5}, Sea[1], 2, 2); }

constinit const Outfit empty_handed{.tool = Outfit::no_tool}, caught_out{.droop = -8, .on_head = sweat},
    not_himself{.eye = Outfit::white_slit, .glow = Blood[2], .on_head = laughing_mouth};

// One pose, turned to the left, with a scarf that stirs slowly enough for any animation speed.
Sprite looking_back(const char* name, const Outfit& outfit, Pose pose) {
    constexpr int frames = 20;
    // The pose is copied into the sprite, the outfit only referred to, so the outfit has to
    // outlive the sprite; a temporary would leave it dangling.
    return {name, vuntari::shape(frames, vuntari::wide), [=, &outfit](Figure& f, int frame) {
                Pose stirred = pose;
                stirred.scarf.y += wave(frame, frames);
                f.group({.at = vuntari::shape(1, vuntari::wide).origin, .mirrored = true},
                        [&] { vuntari::draw(f, stirred, outfit); });
            }};
}

Pose panting(double low) {
    return {.hips = {0, -low},
            .lean = 12 + 8 * low,
            .near_hand = {1, 5},
            .far_hand = {5, 5},
            .ears = -10 * low,
            .eye = Pose::half,
            .slung = true};
}
Pose laughing(double shake) {
    return {.hips = {1, -shake},
            .lean = -16,
            .nod = -14 - 14 * shake,
            .near_foot = {-4, 0},
            .far_foot = {4, 0},
            .near_hand = {-8, 13 + shake},
            .far_hand = {7, 14 + shake},
            .perk = 2,
            .scarf = {-10, 13 + 2 * shake},
            .axe = 80};
}

}

VUNTARI(sprPlayerRunIntro_old, vuntari::run, empty_handed, vuntari::wide);
SPRITE(sprSlungAxe, {.width = 18, .height = 26, .origin = {16, 25}}, [](Figure& f, int) {
    f.limb({14, 19}, {8, 6}, 0.7, Wood).flat({{9, 5}, {11, 9}, {8, 10}, {5, 14}, {2, 10}, {2, 5}, {6, 6.5}}, Steel[2]);
    f.stroke({{2, 6}, {2, 9}, {4, 12}}, White);
});
// Down, held for two frames, then up again by half, so the step back to the first frame is no
// bigger than the others.
POSES(sprHIdle, vuntari::plain, panting(0), panting(0.5), panting(1), panting(1), panting(0.5));
const Sprite sprHIdleLeft = looking_back("sprHIdleLeft", vuntari::plain, {.far_hand = {5, 6}, .slung = true});
const Sprite sprHIdleLeftS = looking_back("sprHIdleLeftS", caught_out,
                                          {.lean = -12,
                                           .far_foot = {4, 2},
                                           .near_hand = {-7, 11},
                                           .far_hand = {7, 12},
                                           .perk = 3,
                                           .scarf = {-9, 12},
                                           .eye = Pose::wide,
                                           .slung = true});
// Unlike the panting, this drops from 1 to 0 at once; the last frame and the first are alike, so
// the rest lasts two frames and the laugh comes in jerks.
POSES(sprPlayerScare_geno_blue, not_himself, laughing(0), laughing(0.5), laughing(1), laughing(1), laughing(0));

// ---- The police

namespace {

constexpr OfficerLook tom{.rank = OfficerLook::tom}, pale{.dough = {White, Sea[1], Steel[2], Steel[3]}};
constexpr Sprite::Shape roomy(int frames) {
    return {.width = 56, .height = 46, .origin = {28, 37}, .frames = frames, .body = {23, 19, 33, 45}};
}
// Eight below the origin and level with the bottom of the body box, so a figure drawn from here
// stands where its box ends.
constexpr Point soles{28, 45};

// `model` draws from between the soles.
template <class Model>
auto standing(Model model, bool looks_left = false) {
    // Model and direction are copied, so the result stands on its own. Models are drawn facing
    // right; with looks_left the whole group is flipped, props included.
    return [=](Figure& f, int frame) { f.group({.at = soles, .mirrored = looks_left}, [&] { model(f, frame); }); };
}

// Each pose lasts three frames, so the twelve frames of the two sprites below use idle[0] to
// idle[3]; more frames would need more poses.
void tom_waits(Figure& f, int frame) { officer::draw(f, officer::idle[frame / 3], tom); }

void whistle(Figure& f, Point at) { f.dot(at, Gold[1], 4, 2).dot(at + Point{2, 1}, Gold[2], 2, 2); }

// at is the centre of the left eye. The spacing grows with the size, so the rims overlap by 1.5 at
// any size: at 3 the eyes lie 6.5 apart with rims of radius 4.
void saucer_eyes(Figure& f, Point at, double size) {
    for (double x : {0.0, 2 * size + 0.5})
        f.ball(at + Point{x, 0}, size + 1, Ink).ball(at + Point{x, 0}, size, White).dot(at + Point{x, -0.5}, Ink);
}

}

SPRITE(sprSheriffIdle, roomy(12), standing(tom_waits));
SPRITE(sprSheriffIdleLeft, roomy(12), standing(tom_waits, true));
SPRITE(
    sprSheriffAlarm, roomy(1),
    standing(
        [](Figure& f, int) {  // draws breath
            officer::draw(f, {.lift = 1, .tilt = -9, .nod = -10, .near_hand = {4, 15}, .eye = OfficerPose::shut}, tom);
            whistle(f, {3, -20});
        },
        true));
SPRITE(
    sprSheriffAlarm_2, roomy(3),
    standing(
        [](Figure& f, int frame) {
            officer::draw(
                f, {.tilt = 9, .near_hand = {6, 16}, .far_hand = {-7, 23.0 + frame % 2}, .eye = OfficerPose::wide},
                tom);
            f.ball({4, -18}, 2.4, Pink);
            whistle(f, {9, -19});
            f.outline().ring({12, -18}, 4 + 2 * frame, White, -45, 45).ring({12, -18}, 9 + 2 * frame, Cream, -35, 35);
        },
        true));
SPRITE(
    sprSheriffHold, roomy(1), standing([](Figure& f, int) {  // holds out the form
        officer::draw(f, {.near_foot = {-4, 0}, .far_foot = {4, 0}, .near_hand = {-6, 11}, .far_hand = {11, 17}}, tom);
        f.flat({{11, -21}, {18, -21}, {18, -6}, {20, -3}, {13, -3}, {11, -6}}, Cream).ball({11, -17}, 1.6, Bone);
        for (double y : {-19, -16, -13, -10, -7}) f.dot({13, y}, Bone[3], y == -13 ? 2 : 4, 1);
    }));
SPRITE(sprSheriffIdle_genoscared, roomy(2), standing([](Figure& f, int frame) {
           officer::draw(f,
                         {.tilt = -12.0 - 2 * frame,
                          .far_foot = {6, 0},
                          .near_hand = {-8, 12},
                          .far_hand = {9, 19},
                          .eye = OfficerPose::wide,
                          .mouth_open = true},
                         tom);
       }));
SPRITE(
    sprSheriffIdle_genoscared_1, roomy(2), standing([](Figure& f, int frame) {  // his hat before his heart
        // Bareheaded, because the hat is painted below as a thing he holds; otherwise he would
        // have two.
        officer::draw(f, {.lift = -1, .nod = 12, .near_hand = {1, 12}, .eye = OfficerPose::shut, .bareheaded = true},
                      tom);
        f.ball({4.0 + 0.4 * frame, -10}, {4, 5.5}, far(Wood)).ball({5, -10}, {2.5, 3}, Wood).ball({1, -12}, 1.6, Bone);
    }));

SPRITE(sprOfficerIdlesurprised3, roomy(2), standing([](Figure& f, int frame) {  // gives himself up
           officer::draw(f,
                         {.near_foot = {-2.0 - frame, 0},
                          .far_foot = {2.0 + frame, 0},
                          .near_hand = {-8, 25.0 + frame},
                          .far_hand = {10, 26.0 - frame},
                          .eye = OfficerPose::wide,
                          .mouth_open = true},
                         pale);
       }));
SPRITE(sprOfficerIdlesurprised4, roomy(2), standing([](Figure& f, int frame) {  // points at it
           officer::draw(f,
                         {.lift = -1,
                          .tilt = -12,
                          .nod = -14,
                          .near_foot = {-5, 0},
                          .far_foot = {3.0 + frame, 0},
                          .near_hand = {-7, 11},
                          .far_hand = {12, 20.0 + frame},
                          .eye = OfficerPose::wide,
                          .mouth_open = true},
                         pale);
       }));
// The cap climbs 3 a frame, from -29 to -38, and tips 8 degrees more each time.
// sprOfficerIdlesurprised8 keeps it at -38, so change the two together.
SPRITE(sprOfficerIdlesurprised7, roomy(4), standing([](Figure& f, int frame) {  // jumps out of his cap
           officer::draw(
               f, {.lift = 2, .near_hand = {-8, 15}, .far_hand = {9, 15}, .eye = OfficerPose::wide, .bareheaded = true},
               pale);
           f.group({.at = {0, -29.0 - 3 * frame}, .tilt = 8.0 * frame}, [&] { officer::draw_cap(f); });
       }));
SPRITE(sprOfficerIdlesurprised8, roomy(4), standing([](Figure& f, int frame) {  // it stays up there
           officer::draw(
               f, {.lift = 1, .near_hand = {-8, 17}, .far_hand = {9, 17}, .mouth_open = true, .bareheaded = true},
               pale);
           saucer_eyes(f, {0.5, -23}, 2.2);
           f.group({.at = {0, -38}, .tilt = 14 * wave(frame, 4)}, [&] { officer::draw_cap(f); });
       }));
SPRITE(sprOfficerIdlesurprised6, roomy(2), standing([](Figure& f, int frame) {  // and comes down over his eyes
           officer::draw(f,
                         {.lift = -3,
                          .near_foot = {-4.0 - frame, 0},
                          .near_hand = {-6, 20},
                          .far_hand = {8, 20},
                          .mouth_open = true,
                          .bareheaded = true},
                         pale);
           f.group({.at = {0.5 + 0.5 * frame, -18}, .scale = 1.2}, [&] { officer::draw_cap(f); });
       }));
SPRITE(sprite833, roomy(17), standing([](Figure& f, int frame) {  // it dawns on him
           // He turns pale at frame 8, and the big eyes come at frame 4 with a size of 1.6. By
           // frame 16 they have a size of 2.8 at x -1.5 and he leans by -6.4, close to where
           // sprOfficerIdlesurprised starts: 3, -1.5 and -7.
           officer::draw(f, {.tilt = -0.4 * frame, .eye = OfficerPose::wide}, frame < 8 ? OfficerLook{} : pale);
           if (frame > 3) saucer_eyes(f, {0.5 - frame / 8.0, -21}, 1.2 + frame / 10.0);
       }));
SPRITE(
    sprOfficerIdlesurprised, roomy(2), standing([](Figure& f, int frame) {
        officer::draw(
            f,
            {.tilt = -7, .near_foot = {-3.0 + frame, 0}, .near_hand = {0, 16}, .far_hand = {7, 17}, .mouth_open = true},
            pale);
        saucer_eyes(f, {-1.5 + 0.6 * frame, -22}, 3);
    }));
// Falls on his back like a plank.
SPRITE(sprOfficer_Dead_geno, roomy(6), [](Figure& f, int frame) {
    // The square makes the fall gather speed: 0.06, 0.25 and 0.56, then 1 for the last three
    // frames, which lie still. Without the min he would turn on past flat.
    const double down = std::min(1.0, std::pow((frame + 1) / 4.0, 2));
    f.group({.at = soles + Point{8 * down, -5 * down}, .tilt = 88 * down},
            [&] { officer::draw(f, officer::limp[0], pale); });
    // Outside the body's group, so it does not turn with him: it drops from about -29 to -10 and
    // slides from 1.5 to -6, against the way he falls.
    f.group({.at = soles + Point{2 - 8 * down, -30 + 20 * down}}, [&] { officer::draw_cap(f); });
});

// The alarm comes on foot, like everybody else.
SPRITE(sprAlarmRun, roomy(6), standing([](Figure& f, int frame) {
           const OfficerPose& pose = officer::run[frame];
           // The far leg first, so the near one covers it. Heights in a pose count upwards while
           // the picture counts downwards, hence the minus before foot.y.
           for (auto [foot, cloth] : {std::pair{pose.far_foot, Sea[4]}, {pose.near_foot, Sea[3]}})
               f.limb({0, -9}, {foot.x, -2.5 - foot.y}, 1.3, cloth)
                   .ball({foot.x + 0.8, -1.5 - foot.y}, {2.5, 1.5}, Earth[3]);
           const double turned = wave(frame, 6, 0.5), top = -15 - pose.lift;
           f.block({1, top}, {5, 6}, Blood, 2.6).block({1, top + 5}, {6, 1.8}, Steel);
           f.ball({1 + 2.5 * turned, top - 1}, {1.6, 2.6}, Cream).outline();
           for (double ray : {-22, 0, 22}) {
               // The sign of turned picks the side the beams point to, with 0 counting as left;
               // its size sets their length, so they are shortest as the lamp swings through the
               // middle.
               const double way = ray + (turned > 0 ? 0 : 180);
               f.stroke({Point{1, top - 1} + polar(9, way), Point{1, top - 1} + polar(10 + 9 * std::abs(turned), way)},
                        Blood[1]);
           }
       }));

// Hops, lands, is startled, waits.
SPRITE(sprOfficer_caprr, {.width = 14, .height = 14, .origin = {7, 5}, .frames = 4, .body = {3, 5, 11, 13}},
       [](Figure& f, int frame) {
           // Sinking makes it wider: a sag of 1 gives a half height of 3 and a half width of 5.5,
           // against 4 and 4.5 at rest. The centre sits at 13 - high, so the underside stays at 13
           // in each frame.
           constexpr double sags[] = {-0.4, 0.4, 1, 0};
           const double high = 4 - sags[frame];
           f.ball({7, 13 - high}, {4.5 + sags[frame], high}, Bone).ball({7, 12.5 - 2 * high}, 1.4, Bone);
           f.dot({6, 8}, Ink, 1, frame == 3 ? 1 : 2)
               .dot({9, 8}, Ink, 1, frame == 3 ? 1 : 2)
               .dot({4, 10}, Pink[2])
               .dot({10, 10}, Pink[2]);
           if (frame == 2) f.dot({7, 11}, Ink, 2, 1);
       });
