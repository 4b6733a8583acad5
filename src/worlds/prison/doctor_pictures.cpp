/*
 * Paints the prison doctor, both deaths, the flask and the poison cloud. The living doctor comes
 * from lists of poses: poses() turns a list into a Sprite whose frame function calls doctor::draw
 * and, in the first frames, adds the flask at the near hand. A pose counts heights upwards from
 * the soles while a Figure counts y downwards, so heights change sign on the way into a drawing.
 * The deaths skip the poses and go through draw_stricken, which shares the coat and the head with
 * doctor::draw.
 */
#include "worlds/prison/doctor_pictures.h"

#include "art/soil.h"

namespace {

constexpr Ramp coat{Mint[1], Mint[2], Mint[2], Mint[3]}, venom{Leaf[1], Leaf[1], Leaf[2], Leaf[3]};
constexpr Sprite::Shape shape(int frames) {
    // The origin lies 16 pixels above the soles, which are drawn at {20, 47}, the lower edge of
    // the body. Change one and the others must follow.
    return {.width = 40, .height = 48, .origin = {20, 31}, .frames = frames, .body = {15, 17, 25, 47}};
}

void draw_flask(Figure& f) {  // round the middle of its belly
    f.limb({0, -6}, {0, -2}, 1.5, Steel).ball({0, 0}, 4.5, far(Blood)).dot({-1, -8}, Wood[1], 2, 2);
    f.dot({-2, -2}, Bone[1], 5, 3).dot({-1, 1}, Bone[1], 3, 2).dot({-1, -1}, Ink).dot({1, -1}, Ink);
}

void draw_coat(Figure& f, double sway) {
    f.form({{-3, -21}, {3, -21}, {5, -14}, {6 + sway, -5, cusp}, {sway, -4}, {-6 + sway, -5, cusp}, {-5, -14}}, coat,
           {.puff = 0.7, .lined = false});
    f.flat({{0, -21}, {4, -21}, {2, -16}}, Bone[1]).stroke({{2, -16}, {2 + sway, -6}}, Mint[4]);
    f.stroke({{-1, -20}, {-1, -15}}, Ink).dot({-1, -14}, Steel[1], 2, 2).dot({-4, -9}, Mint[3], 3, 1);
}

void draw_head(Figure& f, const OfficerPose& pose, const Ramp& dough) {  // from the neck
    f.ball({0, -13}, {1.8, 1.6}, dough).block({0, -6}, {5.5, 6.5}, dough, 2.4);
    f.dot({-5, -10}, Earth[4], 10, 1).ball({3.5, -10.5}, 2.6, Steel).dot({3, -11}, Steel[4]);
    for (double x : {-1, 3}) {
        // Any eye that is not shut is drawn open, so OfficerPose::wide would change nothing here.
        if (pose.eye == OfficerPose::shut)
            f.dot({x, -5}, Ink, 2, 1);
        else
            f.dot({x - 1, -7}, Steel[3], 4, 4).dot({x, -7}, White, 2, 3).dot({x + 1, -6}, Ink, 1, 2);
    }
    f.dot({1, -2}, pose.mouth_open ? Ink : dough[4], 2, pose.mouth_open ? 2 : 1);
}

Sprite poses(const char* name, std::vector<OfficerPose> list, int frames_with_flask = 0) {
    return {name, shape(static_cast<int>(list.size())), [=](Figure& f, int frame) {
                const OfficerPose& pose = list[static_cast<std::size_t>(frame)];
                f.group({.at = {20, 47}, .mirrored = true}, [&] {
                    doctor::draw(f, pose);
                    if (frame >= frames_with_flask) return;
                    // Repeats the lift and tilt of doctor::draw, so that the flask leans with the
                    // hand that holds it. For a near hand at {10, 14} its middle comes to {11,
                    // -18}.
                    f.group({.at = {0, -pose.lift}, .tilt = -pose.tilt}, [&] {
                        f.group({.at = {pose.near_hand.x + 1, -pose.near_hand.y - 4}}, [&] { draw_flask(f); });
                    });
                });
            }};
}

// Takes the steps of officer::run and gives them all the same arms, which swing with the lift.
// With hands at {10, 14} and {-7, 13}, a lift of 1 puts them at x 11 and -8.
std::vector<OfficerPose> running(Point near_hand, Point far_hand, bool screams) {
    std::vector<OfficerPose> list(std::begin(officer::run), std::end(officer::run));
    for (OfficerPose& pose : list) {
        pose.near_hand = near_hand + Point{pose.lift, 0};
        pose.far_hand = far_hand - Point{pose.lift, 0};
        pose.mouth_open = screams;
    }
    return list;
}

// The coat hangs empty, and what wore it rises out of the collar.
void draw_stricken(Figure& f, const Ramp& from, const Ramp& to, double turned, double risen, int frame) {
    // The share stops at 1, so the colour stays at its end while the head goes on rising; in
    // sprDoctorDeath that is from frame 24 on.
    auto tone = [&](int number) { return mix(from[number], to[number], std::min(turned, 1.0)); };
    const double sway = 1.5 * wave(frame, 8);
    f.group({.at = {20, 47}}, [&] {
        f.limb({{3, -19}, {7, -15}, {8 + sway, -9}}, 1.7, far(coat));
        draw_coat(f, sway);
        f.ball({0, -21}, {3, 1.2}, Mint[4]).limb({{-3, -19}, {-7, -15}, {-8 + sway, -9}}, 1.7, coat);
        // Shakes by a pixel from frame to frame. Risen by 1, the head stands 3 pixels higher at
        // 1.45 times its size.
        f.group({.at = Point(frame % 2, -21 - 3 * risen), .scale = 1 + 0.45 * risen}, [&] {
            draw_head(f, {.mouth_open = true}, {tone(1), tone(2), tone(3), tone(4)});
        });
    });
}

}

void doctor::draw(Figure& f, const OfficerPose& pose) {
    auto leg = [&](double hip, Point foot, const Ramp& cloth) {
        f.limb({hip, -8 - pose.lift}, {foot.x, -2.5 - foot.y}, 1.4, cloth);
        f.ball({foot.x + 0.8, -1.5 - foot.y}, {2.5, 1.5}, Wood);
    };
    auto arm = [&](double shoulder, Point hand, const Ramp& cloth, const Ramp& skin) {
        f.part(
            [&] {
                f.limb({shoulder, -18}, {hand.x, -hand.y}, 1.7, cloth).ball({hand.x, -hand.y}, 1.7, skin);
            },
            {.shadow = 1, .root = {shoulder, -18}, .joint = 2});
    };
    // Painted from back to front, with the near arm last, over coat and head. The legs stay
    // outside the tilted group, so a lean does not drag the feet along.
    leg(1.5, pose.far_foot, Steel[4]);
    leg(-1.5, pose.near_foot, Steel[3]);
    f.group({.at = {0, -pose.lift}, .tilt = -pose.tilt}, [&] {
        arm(2.5, pose.far_hand, far(coat), far(Bone));
        // The hem swings against the lean: a tilt of 16 moves it by -4, one of -10 by 2.5.
        draw_coat(f, -0.25 * pose.tilt);
        f.group({.at = {0.5, -20}, .tilt = -pose.nod}, [&] { draw_head(f, pose, Bone); });
        arm(-2.5, pose.near_hand, coat, Bone);
    });
}

const Sprite sprPrisonDoctorRun = poses("sprPrisonDoctorRun", running({10, 14}, {-7, 13}, false), 6);
const Sprite sprPrisonDoctorCinema = poses("sprPrisonDoctorCinema",
                                           {{.tilt = -4, .near_hand = {10, 14}, .far_hand = {11, 12}},
                                            {.tilt = -4, .near_hand = {10, 15}, .far_hand = {12, 12}}},
                                           2);
const Sprite sprPrisonDoctor_WaitThrow =
    poses("sprPrisonDoctor_WaitThrow",
          {{.tilt = -10, .near_foot = {-5, 0}, .far_foot = {5, 2}, .near_hand = {-8, 28}, .far_hand = {11, 20}},
           {.tilt = 16,
            .near_foot = {-6, 2},
            .far_foot = {5, 0},
            .near_hand = {11, 21},
            .far_hand = {-8, 13},
            .eye = OfficerPose::shut,
            .mouth_open = true}},
          1);
const Sprite sprPrisonDoctor_Wait =
    poses("sprPrisonDoctor_Wait", {{.tilt = -6, .near_hand = {5, 18}, .far_hand = {8, 19}, .mouth_open = true}});
const Sprite sprPrisonDoctor_WaitRun = poses("sprPrisonDoctor_WaitRun", running({-8, 28}, {9, 28}, true));

SPRITE(sprDoctorDeath, shape(41),
       [](Figure& f, int frame) { draw_stricken(f, Bone, Lilac, frame / 24.0, frame / 60.0, frame); });
// Carries on where sprDoctorDeath ends: that one has risen 40 / 60, about 0.67, in its last frame,
// and this one goes from 0.68 to 1, starting in the Lilac the other turned to.
SPRITE(sprDoctorDeathRed, shape(9), [](Figure& f, int frame) {
    draw_stricken(f, Lilac, Blood, frame / 4.0, 0.68 + frame * 0.04, frame);
    for (int crack = 0; crack < frame; crack++) {
        // The angle depends on the number of the crack alone, so earlier cracks stay in place
        // while each frame adds one.
        const double way = 100 + 137 * crack;
        f.stroke({Point{20, 14} + polar(7, way), Point{20, 14} + polar(4, way + 20)}, Cream);
    }
});

SPRITE(sprDeathPotion, {.width = 20, .height = 20, .origin = {10, 10}, .frames = 8, .body = {6, 6, 14, 14}},
       [](Figure& f, int frame) {
           f.group({.at = {10, 10}, .tilt = 45.0 * frame}, [&] { draw_flask(f); });
       });

// It boils round a skull, and is just thin enough to show that somebody still stands in it.
SPRITE(sprPoisonCloud, {.width = 76, .height = 64, .origin = {44, 40}, .frames = 8}, [](Picture& picture, int frame) {
    {
        Figure f(picture);
        for (int puff = 0; puff < 11; puff++) {
            const Point way = polar(1, puff * 360 / 11.0);
            const double swell = wave(frame, 8, among(8, puff, 0, 1));
            // The factor with way.y makes the ring narrower above and wider below: 0.9 at -0.5,
            // 1.1 at 0.5.
            f.ball({38 + way.x * (22 + swell) * (1 + 0.2 * way.y), 40 + way.y * 13}, 9.5 + 1.5 * swell, far(venom));
        }
        f.ball({27, 44}, 11 + wave(frame, 8), venom).ball({48, 45}, 11 - wave(frame, 8), venom);
        f.group({.at = {38, 18 + wave(frame, 8)}}, [&] {
            f.block({0, 10}, {7, 6}, venom).ball({0, 0}, {13, 11}, venom);
            f.ball({-5, 1}, {3.5, 4}, Leaf[4]).ball({5, 1}, {3.5, 4}, Leaf[4]).flat({{-2, 9}, {0, 5}, {2, 9}}, Leaf[4]);
            for (double x : {-4, -1, 2}) f.dot({x, 11}, Leaf[4], 1, 4);
        });
        f.outline({});
    }
    // One opacity for every painted pixel keeps overlapping puffs from looking denser. Empty
    // pixels are left out, or the whole rectangle would be filled.
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++)
            if (Colour& speck = picture.at(x, y); speck.opacity()) speck = Colour::with_opacity(speck.argb, 215);
});
