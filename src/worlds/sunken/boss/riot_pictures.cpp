/*
 * Draws the officer in riot gear, together with what he throws and fires. Each frame is a
 * RiotPose, a small set of measurements, and draw_officer() turns it into limbs, body, head and
 * shield. Short functions supply the poses for each kind of movement, striding() makes a walk out
 * of one of them, and posed() wraps a list into a Sprite. At run time draw_in_riot_gear()
 * exchanges the plain officer sprites for these and leaves the object's own sprite as it was.
 */
#include "worlds/sunken/boss/riot_pictures.h"

#include "cast/officer_pictures.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "worlds/picnic/chase/pictures.h"

namespace {

constexpr Ramp uniform{Sea[2], Sea[3], Sea[4], Sea[4]}, boots{Earth[2], Earth[3], Earth[4], Earth[4]},
    dough{Bone[1], Bone[1], Bone[2], Bone[3]}, vest{Steel[2], Steel[3], Steel[4], Steel[4]};
constexpr PartRelief close_by{.shadow = 1};

// Pixels right and up from the point between his soles.
struct RiotPose {
    double lift = 0, tilt = 0, nod = 0;  // of all above the legs; degrees forward, the head on top of that
    Point near_foot{-5, 0}, far_foot{4, 0};
    Point near_hand{-10, 11}, far_hand{11, 12};
    enum Face { stern, blinking, shouting, aiming, puffing, dazed, braced } face = stern;
    // The choice also decides the layer: on_his_back lies behind everything, at_his_side over body
    // and head but under the near arm, and raised in front of all. With lost no shield is drawn,
    // and the head gets a plaster.
    enum Shield { on_his_back, at_his_side, raised, lost } shield = on_his_back;  // before him only while it counts
    // Keep pistol and firing last: draw_officer() draws the gun for everything from pistol
    // upwards.
    enum Holds { nothing, grenade, pistol, firing } holds = nothing;
    bool bareheaded = false;
};

void draw_pineapple_bun(Figure& f) {
    f.part(
        [&] {
            f.ball({0, 0}, {4.5, 4.2}, Gold);
            for (double at : {-2, 2})
                f.stroke({{at - 2, -3}, {at + 2, 2}}, Gold[3]).stroke({{at + 1, -3}, {at - 3, 2}}, Gold[3]);
        },
        close_by);
    // The leaves stay outside the part, so its shading does not touch them.
    f.dot({-1, -6}, Leaf[2], 2, 2).dot({-2, -7}, Leaf[1]).dot({1, -7}, Leaf[1]);
}

// The dent in it has ears.
void draw_shield(Figure& f) {
    f.part(
        [&] {
            f.form({{-6, -12, cusp},
                    {0, -14},
                    {6, -12, cusp},
                    {6.5, 0},
                    {6, 11, cusp},
                    {0, 13},
                    {-6, 11, cusp},
                    {-6.5, 0}},
                   {Steel[1], Steel[2], Steel[2], Steel[3]}, {.puff = 0.35});
            f.patch({{-3, -12, cusp}, {5, -12, cusp}, {5, 8, cusp}, {-4, 8, cusp}}, Steel[2]);
            f.patch({{-8, 7, cusp}, {8, 7, cusp}, {8, 10, cusp}, {-8, 10, cusp}}, Gold);
            f.dot({-4, -11}, Sea[4], 8, 2).dot({-3, -11}, Sea[1], 2, 1);
            // The dent is laid down dark first; lighter patches inside it then leave only a rim of
            // shadow.
            f.dot({-3, -7}, Steel[4], 2, 3).dot({1, -7}, Steel[4], 2, 3).dot({-3, -4}, Steel[4], 6, 4);
            f.dot({-2, 0}, Steel[4], 4, 3)
                .dot({-4, 1}, Steel[4], 8, 1)
                .dot({-2, 3}, Steel[4], 1, 2)
                .dot({1, 3}, Steel[4], 1, 2);
            f.dot({3, -6}, Steel[1], 1, 6).dot({-2, -3}, Steel[3], 5, 3).dot({-1, 0}, Steel[3], 3, 3);
        },
        close_by);
}

// The grip is at the origin and the barrel reaches 9 to the right, which is where the flash
// begins.
void draw_pistol(Figure& f, bool fires) {
    f.dot({0, -1}, Wood[2], 3, 4)
        .dot({0, -4}, Steel[2], 9, 3)
        .dot({0, -4}, Steel[1], 9, 1)
        .dot({2, -3}, Steel[4], 3, 2);
    if (!fires) return;
    f.flat({{9, -3}, {12, -8}, {12, -4}, {16, -2.5}, {12, -1}, {12, 3}}, Gold[1]).dot({9, -3}, White, 3, 2);
}

void draw_face(Figure& f, RiotPose::Face face) {
    // Draws one eye, x being its left edge. The pupil sits at the right, the way he faces. The
    // brow is 2 pixels lower at the end next to the nose, and inner_left says which end that is,
    // so both brows slope into a frown.
    auto eye = [&](double x, int width, bool shut, bool inner_left) {
        if (shut) return void(f.dot({x, -7}, Ink, width, 1));
        f.dot({x, -8}, White, width, 3).dot({x + width - 2, -8}, Ink, 2, 3).dot({x, -5}, Bone[3], width, 1);
        f.stroke({{x - !inner_left, inner_left ? -9.0 : -11.0}, {x + width - 1, inner_left ? -11.0 : -9.0}}, Ink);
    };
    const bool shut = face == RiotPose::blinking || face == RiotPose::puffing || face == RiotPose::braced;
    // Dazed eyes get a level lid over half the pupil and brows that droop outwards, so they do not
    // use eye().
    if (face == RiotPose::dazed) {
        for (double x : {-2, 4}) f.dot({x, -8}, White, 4, 3).dot({x + 1, -7}, Ink, 2, 2).dot({x, -8}, Bone[4], 4, 1);
        f.stroke({{-2, -10}, {1, -11}}, Ink).stroke({{4, -11}, {7, -10}}, Ink);
    } else {
        // While he aims only this eye closes; the other stays open.
        eye(-3, 4, shut || face == RiotPose::aiming, false);
        eye(4, 3, shut, true);
    }
    f.dot({-5, -4}, Pink[1], 3, 2);
    switch (face) {
        case RiotPose::shouting:
            f.dot({1, -4}, Ink, 6, 4).dot({2, -4}, White, 4, 1).dot({2, -1}, Blood[2], 3, 1);
            break;
        case RiotPose::puffing: f.dot({3, -4}, Ink, 3, 3).dot({-7, -10}, Sea[2], 2, 3).dot({-7, -10}, Sea[1]); break;
        case RiotPose::dazed: f.dot({2, -4}, Ink, 3, 2); break;
        // The tight mouth of all the other faces: stern, blinking, aiming and braced.
        default: f.dot({2, -3}, Ink, 4, 1).dot({1, -2}, Ink).dot({6, -2}, Ink);
    }
}

void draw_head(Figure& f, const RiotPose& pose) {  // from the neck
    f.form({{0, -16, cusp},
            {4, -13.5},
            {9, -10},
            {10.5, -4},
            {7, 0.5},
            {0, 1.5},
            {-7, 0.5},
            {-10.5, -4},
            {-9, -10},
            {-4, -13.5}},
           dough, {.puff = 0.9, .shadow = 1});
    f.line({{-3, -13}, {-6, -11}, {-7, -8}}, Bone[2]);
    draw_face(f, pose.face);
    // A lost shield means that he is beaten, and so the plaster needs no field of its own.
    if (pose.shield == RiotPose::lost)
        f.dot({-8, -6}, Earth[1], 5, 2).dot({-6.5, -8}, Earth[1], 2, 6).dot({-6.5, -6}, Cream, 2, 2);  // a plaster
    if (pose.bareheaded)
        f.ball({0, -15.5}, {2, 1.5}, dough).dot({1, -13}, Bone[3], 1, 2);
    else
        f.part([&] { f.group({.at = {0.5, -13}}, [&] { officer::draw_cap(f); }); }, close_by);
}

// Draws from back to front: shield on the back, far arm, legs, body, head, near arm, and last a
// raised shield. Poses count upwards from the soles and Figure counts downwards, which is why
// heights change sign here.
void draw_officer(Figure& f, const RiotPose& pose) {
    auto leg = [&](double hip, Point foot, const Ramp& cloth) {
        f.part(
            [&] {
                // Lift moves the hip but not the foot. At lift -3 the hip is 6 above the ground
                // instead of 9, and the leg is drawn shorter.
                f.limb({hip, -9 - pose.lift}, {foot.x, -3.5 - foot.y}, {3.2, 2.6}, cloth);
                f.block({foot.x + 1, -2 - foot.y}, {3.8, 2}, boots, 3);
            },
            {.shadow = 0});
    };
    auto arm = [&](double shoulder, Point hand, const Ramp& cloth) {
        f.part(
            [&] {
                f.limb({shoulder, -18}, {hand.x, -hand.y}, {3, 2.2}, cloth).ball({hand.x, -hand.y}, 2.5, dough);
            },
            close_by);
    };
    // Everything above the legs rises and leans as one, while the feet stay planted. The place is
    // used twice because the legs have to come between the far arm and the body. Tilt is negated,
    // since a pose counts degrees forwards.
    const Figure::Place above_the_legs{.at = {0, -pose.lift}, .tilt = -pose.tilt};
    f.group(above_the_legs, [&] {
        if (pose.shield == RiotPose::on_his_back) f.group({.at = {-9, -18}, .tilt = -8}, [&] { draw_shield(f); });
        arm(5, pose.far_hand, far(uniform));
    });
    leg(3, pose.far_foot, far(uniform));
    leg(-3, pose.near_foot, uniform);
    f.group(above_the_legs, [&] {
        f.part(
            [&] {
                f.form({{-7, -22}, {6, -22}, {10, -14}, {8, -7}, {0, -5.5}, {-8, -7}, {-9.5, -14}}, uniform);
                f.patch({{-3, -23, cusp}, {12, -23, cusp}, {12, -10, cusp}, {2, -9.5}, {-4, -11, cusp}}, vest);
                f.patch({{-11, -10, cusp}, {12, -10, cusp}, {12, -7.5, cusp}, {-11, -7.5, cusp}}, boots);
                f.dot({2, -10}, Gold[2], 3, 2)
                    .dot({4, -17}, Gold[1], 3, 2)
                    .dot({5, -15}, Gold[2])
                    .dot({-2, -13}, Steel[4], 11, 1);
            },
            close_by);
        f.group({.at = {1, -20}, .tilt = -pose.nod}, [&] { draw_head(f, pose); });
        // Adding the lift cancels that of the group, so the shield rests on the ground while he
        // breathes. At lift -1 the group sinks by 1 and this rises by 1.
        if (pose.shield == RiotPose::at_his_side) f.group({.at = {14, -13 + pose.lift}}, [&] { draw_shield(f); });
        const Point hand{pose.near_hand.x, -pose.near_hand.y};
        // The gun comes before the arm, so that the fist covers its grip. The bun comes after the
        // arm and 5 above the hand, to be seen whole.
        if (pose.holds >= RiotPose::pistol)
            f.group({.at = hand + Point{1, 0}}, [&] { draw_pistol(f, pose.holds == RiotPose::firing); });
        arm(-6, pose.near_hand, uniform);
        f.part([&] { f.ball({-6.5, -18}, {3.8, 3.5}, Steel, 0.5); }, close_by);
        if (pose.holds == RiotPose::grenade) f.group({.at = hand + Point{0, -5}}, [&] { draw_pineapple_bun(f); });
    });
    // Outside the leaning group, so the shield stays upright. It only slides with the lean: x 12.5
    // when he guards at tilt -2, and 15 when he charges at 8.
    if (pose.shield == RiotPose::raised) f.group({.at = {13 + pose.tilt / 4, -13.5}}, [&] { draw_shield(f); });
}

// Cap and shield lie outside his box: a jump that looks close does clear him.
Sprite posed(const char* name, std::vector<RiotPose> poses) {
    // The soles are at y 45, 8 below the origin, which is also where the introduction puts the
    // dust of his landing. The body box is 24 high, less than the 30 of a jump.
    const Sprite::Shape shape{.width = 56,
                              .height = 46,
                              .origin = {28, 37},
                              .frames = static_cast<int>(poses.size()),
                              .body = {21, 21, 35, 45}};  // Vuntari jumps 30 pixels high, and has to get over him
    // The poses are copied into the function, because it is kept in the sprite and outlives this
    // call. The frame count above comes from the same list, so the two agree.
    return {name, shape, [poses](Figure& f, int frame) {
                f.group({.at = {28, 45}}, [&] { draw_officer(f, poses[static_cast<std::size_t>(frame)]); });
            }};
}

// The same six steps, whatever he does above them.
std::vector<RiotPose> striding(RiotPose pose, double stride) {
    std::vector<RiotPose> poses;
    // The loop writes to the same pose again and again, so the height it came with is kept here.
    // Frames 0 and 3 then rise by 1 above it.
    const double lift = pose.lift;
    for (int frame = 0; frame < 6; frame++) {
        // The feet swing in opposite directions about the middle. One wave lifts both: its
        // positive half raises the near foot and its negative half the far one, so they are not
        // off the ground together.
        const double swing = wave(frame, 6), up = 3 * wave(frame, 6, -1.5);
        pose.near_foot = {stride * swing - 1, std::max(0.0, up)};
        pose.far_foot = {1 - stride * swing, std::max(0.0, -up)};
        pose.lift = lift + (frame % 3 == 0);
        poses.push_back(pose);
    }
    return poses;
}

using enum RiotPose::Face;
using enum RiotPose::Shield;
using enum RiotPose::Holds;

RiotPose at_ease(double lift) { return {.lift = lift, .shield = at_his_side}; }
RiotPose guarding(double lift) {
    return {.lift = lift, .tilt = -2, .near_foot = {-9, 0}, .far_foot = {6, 0}, .near_hand = {5, 13}, .shield = raised};
}
RiotPose tossing(double tilt, Point hand, RiotPose::Holds holds, RiotPose::Face face = stern) {
    return {.tilt = tilt,
            .near_foot = {-7, 0},
            .far_foot = {6, 0},
            .near_hand = hand,
            .far_hand = {14, 18},
            .face = face,
            .holds = holds};
}
// By regulation he aims at the feet, from one knee.
RiotPose kneeling(double kick, RiotPose::Holds holds, RiotPose::Face face) {
    return {.lift = -3,
            .tilt = -kick,
            .near_foot = {-10, 0},
            .far_foot = {7, 0},
            .near_hand = {10 - kick / 3, 9},
            .far_hand = {10, 10},
            .face = face,
            .holds = holds};
}
RiotPose winded(double lift) {
    return {.lift = lift,
            .tilt = 16,
            .nod = 8,
            .near_foot = {-6, 0},
            .near_hand = {-2, 8},
            .far_hand = {8, 9},
            .face = puffing};
}
// On the floor, with his legs out and his cap gone.
RiotPose felled(double tilt, RiotPose::Face face, Point near_hand, Point far_hand) {
    // With lift -5 the hips are only 4 above the floor, and both feet lie in front of him.
    return {.lift = -5,
            .tilt = tilt,
            .near_foot = {8, 0},
            .far_foot = {12, 1},
            .near_hand = near_hand,
            .far_hand = far_hand,
            .face = face,
            .shield = lost,
            .bareheaded = true};
}

}

// The name is written once and becomes both the variable and the sprite's text name. The variable
// arguments are needed because the commas inside the braces would otherwise split the list.
#define RIOT(name, ...) const Sprite name = posed(#name, __VA_ARGS__)

// Four frames upright and four sunk by 1 make him breathe. The introduction also uses this sprite
// as his collision shape.
RIOT(sprOfficerStand, {{}, {}, {}, {}, {.lift = -1}, {.lift = -1}, {.lift = -1}, {.lift = -1}});
RIOT(sprOfficer_idle_riot, {at_ease(0), at_ease(0), at_ease(-1), at_ease(-1)});
RIOT(sprOfficerRun_riot, striding({.tilt = 3, .near_hand = {-11, 12}}, 6));
RIOT(sprOfficerStand_winded,
     {winded(-1), winded(-1), winded(-2), winded(-3), winded(-3), winded(-3), winded(-2), winded(-1)});
RIOT(sprOfficerRun_riotstand, {guarding(-2), guarding(-3)});
RIOT(sprOfficerRun_riotrun,
     striding({.lift = -1, .tilt = 8, .nod = -8, .near_hand = {5, 13}, .face = shouting, .shield = raised}, 8));
// The hand goes back and up with the bun, and the last frame holds it there with one eye shut.
RIOT(sprOfficerThrow_1, {tossing(0, {-8, 9}, nothing), tossing(-2, {-13, 13}, grenade), tossing(-6, {-15, 22}, grenade),
                         tossing(-8, {-14, 28}, grenade, aiming)});
// Begins with an empty hand thrown forwards, as after a toss, then fetches the next bun. Frame 4
// is the last to show it in his hand; in frame 5 it is gone.
RIOT(sprOfficerThrow_2, {tossing(12, {10, 19}, nothing, shouting), tossing(2, {-6, 9}, nothing),
                         tossing(-8, {-14, 26}, grenade), tossing(-4, {-11, 30}, grenade),
                         tossing(6, {0, 30}, grenade, shouting), tossing(12, {9, 21}, nothing, shouting)});
RIOT(sprOfficerGun, {kneeling(0, pistol, aiming)});
RIOT(sprOfficerGun_shoot, {kneeling(0, firing, shouting), kneeling(6, pistol, shouting)});
// Only the feet change places. The hands must stay where they are, since the rope is drawn at a
// fixed distance from him.
RIOT(sprOfficer_abseil,
     {{.near_foot = {-4, 1}, .far_foot = {5, 3}, .near_hand = {-11, 13}, .far_hand = {12, 24}, .face = blinking},
      {.near_foot = {-3, 3}, .far_foot = {4, 1}, .near_hand = {-11, 13}, .far_hand = {12, 24}, .face = blinking}});
RIOT(sprOfficer_Dead_riot, {felled(-30, dazed, {-14, 22}, {13, 24}), felled(0, dazed, {-12, 9}, {12, 11}),
                            felled(-22, dazed, {-14, 26}, {12, 27})});
RIOT(sprOfficer_Dead_2, {felled(0, braced, {-13, 28}, {14, 28})});

// Compares addresses, so it is the sprite object itself that counts. Code can go on showing the
// plain sprOfficer_idle, for example, and the riot version appears; sprites without a counterpart,
// riot ones included, come back unchanged.
const Sprite& in_riot_gear(const Sprite& sprite) {
    if (&sprite == &sprOfficerRun) return sprOfficerRun_riot;
    if (&sprite == &sprOfficer_idle) return sprOfficer_idle_riot;
    if (&sprite == &sprOfficer_Dead) return sprOfficer_Dead_riot;
    return sprite;
}

void draw_in_riot_gear(Canvas& canvas, const objEntity& officer) {
    // The frame number was counted on his own sprite and is passed on as it is, so a counterpart's
    // frames should match those of the plain sprite. The pictures face right, and a facing of -1
    // mirrors them.
    canvas.sprite(in_riot_gear(*officer.sprite), officer.frame, officer.x, officer.y,
                  {.xscale = officer.xscale * officer.facing,
                   .yscale = officer.yscale,
                   .turn = officer.turn,
                   .opacity = officer.opacity,
                   .silhouette = officer.white > 0});
}

// ---- What he throws and fires

SPRITE(sprGren, {.width = 12, .height = 14, .origin = {6, 8}, .body = {2, 4, 10, 12}}, [](Figure& f, int) {
    // The bun's middle lies on the sprite's origin, so it turns about its own centre.
    f.group({.at = {6, 8}}, [&] { draw_pineapple_bun(f); });
});

// Shared by the shell and its fading picture, so that one can replace the other without a jump.
// The body box, 4 by 5, is smaller than the drawn shell.
constexpr Sprite::Shape shell_shape{.width = 12, .height = 12, .origin = {6, 6}, .body = {4, 4, 8, 9}};
SPRITE(sprGunBull, shell_shape, [](Figure& f, int) {
    f.dot({1, 3}, Gold[1], 4, 6).dot({1, 7}, Gold[2], 4, 2).flat({{5, 3}, {8, 3}, {11, 6}, {8, 9}, {5, 9}}, Blood[2]);
    f.dot({5, 4}, White, 3, 1);
});
SPRITE(sprGunBull_fade, shell_shape, [](Figure& f, int) {
    f.flat({{3, 5}, {7, 4}, {9, 6}, {7, 8}, {3, 7}}, Blood[1]).outline(Colour{});
});
