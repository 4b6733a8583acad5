/*
 * Draws one singer in many poses, each a short loop computed from numbers. A frame number becomes
 * a Beat, the Beat's waves fill in a Stance, and singer() turns that Stance into wings, legs,
 * body, head and arms, from back to front. The SINGER macro joins these steps for most of the
 * sprites, while the drifting shell takes them by hand to change the skin and add a rim. Nothing
 * is kept between frames, so a picture depends on its frame number alone.
 */
#include "worlds/clouds/song/singer.h"

#include "art/figure.h"

namespace {

// Places are pixels from the point between his soles, for a body that stands upright.
struct Stance {
    // Down is positive on the screen, so a positive sink lowers the hips. Hands are placed on the
    // upright body and then lean with it; feet do not, so they stay planted whatever the lean.
    double sink = 0, lean = 0, nod = 0;  // pixels; degrees to the right
    Point free_hand{-9, -12}, mike_hand{9, -17};
    Point left_foot{-3.5, 0}, right_foot{3.5, 0};
    double wings = 0, ears = 0;  // degrees raised; degrees that they hang
    double mouth = 0;            // 1 is wide open
    enum Eyes { open, upward, wide, shut, happy, sad } eyes = open;
    bool mike = true;
};

void microphone(Figure& f) {  // upright, held at (0, 0)
    f.limb({0, 4}, {0, -2}, {0.9, 1.3}, Steel[4]).ball({0, -4.5}, 2.9, {Steel[2], Steel[3], Steel[4], Ink});
    f.dot({-1, -6}, White);
}

void wing(Figure& f, double raised, bool left) {
    // Both wings are drawn as the right one and the left is mirrored, so one positive angle raises
    // both.
    f.group({.at = {left ? -3.0 : 3.0, -18}, .tilt = raised, .mirrored = left}, [&] {
        f.limb({2, 1}, {10, 2.5}, {1.8, 1.1}, far(Bone)).limb({2, 0}, {13.5, -1}, {2, 1.2}, Bone);
        f.limb({{1, -1}, {8, -5}, {16, -5.5}}, {2.4, 1.1}, {White, Bone[1], Bone[1], Bone[2]});
    });
}

void face(Figure& f, const Stance& s) {
    for (double x : {-4.0, 3.0}) switch (s.eyes) {
            case Stance::open: f.dot({x, -11}, White, 3, 4).dot({x + 1, -10}, Ink, 2, 3); break;
            case Stance::upward: f.dot({x, -12}, White, 3, 4).dot({x + 1, -12}, Ink, 2, 2); break;
            case Stance::wide: f.dot({x - 1, -12}, White, 5, 5).dot({x + 1, -10}, Ink); break;
            case Stance::shut: f.dot({x - 1, -10}, Ink).dot({x, -9}, Ink, 3, 1).dot({x + 3, -10}, Ink); break;
            case Stance::happy: f.dot({x - 1, -9}, Ink).dot({x, -10}, Ink, 3, 1).dot({x + 3, -9}, Ink); break;
            case Stance::sad:
                f.dot({x, -10}, White, 3, 3).dot({x + 1, -9}, Ink, 2, 2);
                f.stroke({{x, x < 0 ? -12.0 : -13.0}, {x + 2, x < 0 ? -13.0 : -12.0}}, Lilac[4]);
                break;
        }
    f.dot({-6, -6}, Pink[2], 2, 1).dot({6, -6}, Pink[2], 2, 1);
    // Below 0.15 a flat line stands for closed lips and the function ends, so anything that is to
    // show with the mouth shut has to be drawn above. At 1 the open mouth has radii of 2.6 and
    // 2.7.
    if (s.mouth < 0.15) {
        f.dot({0, -5}, Ink, 2, 1);
        return;
    }
    f.ball({1, -4.5}, {1.3 + 1.3 * s.mouth, 1 + 1.7 * s.mouth}, Ink);
    if (s.mouth > 0.5) f.dot({0, -4}, Blood[2], 2, 1);
}

void head(Figure& f, const Stance& s, const Ramp& skin) {
    // Each ear turns about its root, away from the head when the angle is positive. The head is
    // drawn over the roots, and the face over the head.
    for (double side : {-1, 1})
        f.group({.at = {side * 5.5, -12}, .tilt = -side * s.ears}, [&] {
            f.limb({0, 0}, {side * 2, -8}, {3.4, 0.8}, skin);
        });
    f.block({0, -8}, {9.5, 7.8}, {skin[1], skin[1], skin[2], skin[3]}, 2.6);
    face(f, s);
    f.group({.at = {-5, -20.5}, .tilt = 18}, [&] {
        f.ring({0, 0}, {5.5, 2}, Gold[1]).ring({0, 0}, {5.5, 2}, Gold[2], 200, 340);
    });
}

void singer(Figure& f, const Stance& s, double flutter, const Ramp& skin = Lilac) {
    // The body turns about the hips, 9 pixels above the soles. The group inside moves back down by
    // 9, so that places can still be given from the soles: with no sink and no lean the two shifts
    // cancel.
    const Figure::Place upper{.at = {0, s.sink - 9}, .tilt = -s.lean};
    auto above_the_hips = [&](auto draw) { f.group(upper, [&] { f.group({.at = {0, 9}}, draw); }); };
    auto arm = [&](Point shoulder, Point hand) {
        // The elbow is the middle of the arm pushed 1 sideways and 1.5 down. A shoulder at (4.5,
        // -16.5) and a hand at (9, -17) put it at (7.75, -15.25). The hand's side of the body
        // decides the direction, whichever arm it is.
        const Point elbow{(shoulder.x + hand.x) / 2 + (hand.x < 0 ? -1 : 1), (shoulder.y + hand.y) / 2 + 1.5};
        f.limb({shoulder, elbow, hand}, {1.9, 1.5}, skin).ball(hand, 2.1, skin);
    };

    above_the_hips([&] {
        for (bool left : {true, false}) wing(f, s.wings, left);
        f.limb({{-3, -19}, {-8, -16 + flutter}, {-11, -11 - flutter}, {-14 - flutter, -8}}, {1.3, 2}, Gold);
    });
    // The legs stay outside the leaning group. Their tops follow the sink and their feet do not,
    // so sinking shortens them.
    for (auto [hip, foot] : {std::pair{-2.2, s.left_foot}, {2.2, s.right_foot}}) {
        f.limb({hip, s.sink - 9}, foot + Point{0, -3}, {2.4, 1.8}, skin);
        f.ball(foot + Point{hip * 0.4, -2}, {3.6, 2.2}, Wood);
    }
    above_the_hips([&] {
        f.ball({0, -13.5}, {5.2, 6.5}, skin).ball({0.5, -13}, {3.3, 4.2}, Ember);
        f.group({.at = {0, -20}, .tilt = -s.nod}, [&] { head(f, s, skin); });
        f.limb({-4.5, -19}, {4.5, -19}, 1.5, Gold);
        f.part([&] { arm({-4.5, -16.5}, s.free_hand); }, {.shadow = 0, .root = {-4.5, -16.5}, .joint = 3});
        f.part(
            [&] {
                // A hand raised above -24 holds the microphone upright; a lower one tips it 25
                // degrees toward his face. The arm comes after, so the hand closes over the
                // handle.
                if (s.mike)
                    f.group({.at = s.mike_hand, .tilt = s.mike_hand.y < -24 ? 0.0 : 25.0}, [&] { microphone(f); });
                arm({4.5, -16.5}, s.mike_hand);
            },
            {.shadow = 0, .root = {4.5, -16.5}, .joint = 3});
    });
}

// Where he is in a round of two beats: `sway` swings once in it, `pulse` twice, and his mouth moves four times.
struct Beat {
    double sway, pulse, sung;
};
// sway and pulse run between -1 and 1, and sung between 0.2 and 1. sprVuntari_sing5 splits sway by
// its sign so that one leg kicks at a time: at -1, min() takes the left foot to (-13.5, -11) while
// max() leaves the right one on the floor.
Beat beat_at(int frame, int frames) {
    return {wave(frame, frames), wave(2 * frame, frames), 0.6 + 0.4 * wave(4 * frame, frames, -2)};
}

constexpr Sprite::Shape on_stage(int frames) {
    return {.width = 64, .height = 56, .origin = {32, 52}, .frames = frames, .body = {23, 12, 41, 52}};
}
// Two beats are 72 frames of the game, so a picture of a slow round lasts about 5 of them and one
// of a quick round just over 3. A different count needs a different animation speed to stay on the
// beat.
constexpr int slow = 14, quick = 22;  // frames that last two beats at the song's two speeds of animation

}

// The braces of a Stance, in which `b` is the Beat.
#define SINGER(name, frames, ...)                                                      \
    SPRITE(name, on_stage(frames), [](Figure& f, int frame) {                          \
        const Beat b = beat_at(frame, frames);                                         \
        f.group({.at = on_stage(1).origin}, [&] { singer(f, __VA_ARGS__, b.pulse); }); \
    })

// clang-format off
SINGER(spr_heaven_flapup, 4, {.free_hand = {-7, -9}, .mike_hand = {7, -9}, .left_foot = {-2, 1}, .right_foot = {2, 1},
                              .wings = 38 * b.sway - 5, .ears = 20, .eyes = Stance::upward, .mike = false});
SINGER(spr_heaven_flapdown, 4, {.free_hand = {-12, -18}, .mike_hand = {12, -18}, .left_foot = {-5, -1},
                                .right_foot = {5, -2}, .wings = 20 + 18 * b.sway, .ears = -8, .mike = false});
SINGER(sprVuntari_singUP, slow, {.sink = b.pulse * 0.7, .nod = -12, .mike_hand = {8, -11}, .wings = 18 * b.pulse,
                                 .eyes = Stance::upward, .mike = false});
SINGER(sprVuntari_singUP2, slow, {.sink = 1, .lean = 2 * b.pulse, .free_hand = {-2, -14}, .mike_hand = {2, -14},
                                  .left_foot = {-2, 0}, .right_foot = {2, 0}, .wings = 10 * b.pulse - 15, .ears = 45,
                                  .eyes = Stance::wide, .mike = false});
SINGER(sprVuntari_singUP3, slow, {.nod = 6, .mike_hand = {8, -11}, .wings = 18 * b.pulse, .ears = -10, .mouth = 0.3,
                                  .eyes = Stance::upward, .mike = false});
SINGER(sprVuntari_singUP4, slow, {.sink = -1, .lean = 7 * b.sway, .free_hand = {-13, -29}, .mike_hand = {13, -29},
                                  .wings = 22 * b.pulse, .mouth = 0.4, .eyes = Stance::upward, .mike = false});
SINGER(sprite1806, slow, {.lean = -8, .mike_hand = {14, -29}, .right_foot = {6, -3}, .wings = 20 + 10 * b.pulse,
                          .eyes = Stance::happy});

// Keeps time; begs pardon, hand on heart; tells the tale; takes a bow.
SINGER(sprVuntari_sing1, slow, {.sink = 1 + b.pulse, .lean = 6 * b.sway, .nod = 6 * b.sway, .mike_hand = {9, -14},
                                .right_foot = {4.5, -1.5 - 1.5 * b.pulse}, .wings = 20 * b.pulse});
SINGER(sprVuntari_sing2, slow, {.sink = b.pulse, .lean = 9 * b.sway, .nod = 5 * b.sway, .free_hand = {-1, -13},
                                .left_foot = {-3.5 - 2 * b.sway, 0}, .right_foot = {3.5 - 2 * b.sway, 0},
                                .wings = 20 * b.pulse, .ears = 10, .mouth = 0.8 * b.sung});
SINGER(sprVuntari_sing3, slow, {.sink = b.pulse, .lean = 5 * b.sway - 7, .nod = -8,
                                .free_hand = {-16, -17 - 4 * b.sway}, .right_foot = {7, -2}, .wings = 25 + 15 * b.pulse,
                                .mouth = b.sung, .eyes = Stance::shut});
SINGER(sprVuntari_sing4, slow, {.sink = 2, .lean = 24 + 3 * b.pulse, .nod = 10, .free_hand = {-14, -20},
                                .mike_hand = {3, -12}, .left_foot = {-7, -2}, .wings = 30 + 10 * b.pulse,
                                .eyes = Stance::happy});
// Kicks; slides on his knees; sinks, and thinks of her.
SINGER(sprVuntari_sing5, quick, {.sink = b.pulse - 1, .lean = -13 * b.sway, .free_hand = {-14, -25 + 5 * b.pulse},
                                 .left_foot = {-3.5 + 10 * std::min(b.sway, 0.0), 11 * std::min(b.sway, 0.0)},
                                 .right_foot = {3.5 + 10 * std::max(b.sway, 0.0), -11 * std::max(b.sway, 0.0)},
                                 .wings = 15 + 25 * b.pulse, .ears = 12 * b.pulse, .mouth = b.sung,
                                 .eyes = Stance::happy});
// With four frames the pulse meets its wave only at the zero crossings, so the pose moves by sway,
// which is 0, 1, 0, -1 and puts the wings at 35, 43, 35 and 27.
SINGER(sprVuntari_sing6, 4, {.sink = 4, .lean = 26, .free_hand = {-14, -26}, .left_foot = {-10, 0},
                             .right_foot = {-3, 1}, .wings = 35 + 8 * b.sway, .ears = 20, .eyes = Stance::happy});
// The mouth runs from about 0.11 to 0.55, so face() draws it shut at the bottom of the wave and
// shows the tongue only near the top.
SINGER(sprVuntari_sing7, quick, {.sink = 1, .lean = 4 * b.sway, .nod = 9, .free_hand = {5, -14}, .mike_hand = {8, -16},
                                 .left_foot = {-2, 0}, .right_foot = {2.5, -1}, .wings = 7 * b.pulse - 28, .ears = 65,
                                 .mouth = 0.55 * b.sung, .eyes = Stance::sad});
// Reaches after his skin; draws breath; gives it everything.
SINGER(sprVuntari_sing8, quick, {.sink = 1 + b.pulse, .lean = 12 + 5 * b.sway, .nod = -6, .free_hand = {-2, -13},
                                 .mike_hand = {16, -20 - 2 * b.sway}, .left_foot = {-7, 0}, .right_foot = {6, 0},
                                 .wings = 10 + 15 * b.pulse, .ears = 25, .mouth = b.sung, .eyes = Stance::sad});
SINGER(sprVuntari_sing9, 4, {.sink = 4, .free_hand = {-2, -13}, .mike_hand = {4, -13}, .left_foot = {-5, 0},
                             .right_foot = {5, 0}, .wings = 2 * b.sway - 35, .ears = 35, .eyes = Stance::shut});
SINGER(sprVuntari_sing10, quick, {.sink = b.pulse - 1, .lean = 6 * b.sway, .nod = -7, .free_hand = {-15, -28 - b.pulse},
                                  .mike_hand = {11, -19}, .left_foot = {-7, 0}, .right_foot = {7, 0},
                                  .wings = 32 + 10 * b.pulse, .ears = -8, .mouth = 0.3 + 0.8 * b.sung,
                                  .eyes = Stance::happy});
// clang-format on

SPRITE(sprVuntariShell, on_stage(slow), [](Figure& f, int frame) {
    const Beat b = beat_at(frame, slow);
    const Stance adrift{.lean = 8 * b.sway - 10,
                        .free_hand = {-15, -19 + 2 * b.sway},
                        .mike_hand = {12, -12},
                        .left_foot = {-7, -1},
                        .right_foot = {-1, -1},
                        .wings = 25 * b.pulse,
                        .ears = 50,
                        .mouth = b.sung,
                        .eyes = Stance::shut,
                        .mike = false};
    // The shift goes from -5 to -1, so he bobs but is always lifted off the floor.
    f.group({.at = on_stage(1).origin + Point{0, 2 * b.sway - 3}}, [&] { singer(f, adrift, b.pulse, Steel); });
    f.outline().outline(Sea[1]);
});

SPRITE(sprmikedrop, {.width = 18, .height = 18, .origin = {9, 9}, .frames = 8, .body = {6, 5, 12, 11}},
       [](Figure& f, int frame) {
           // Eight steps of 45 degrees make a full turn. The inner shift brings the middle of the
           // microphone near the point it spins about, which would otherwise be the grip at (0,
           // 0).
           f.group({.at = {9, 9}, .tilt = 45.0 * frame}, [&] { f.group({.at = {0, 2}}, [&] { microphone(f); }); });
           f.outline(Cream);
       });
