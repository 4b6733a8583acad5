/*
 * Models her two hands and her nose out of clay and registers the pictures as sprites. One
 * generator, hand, serves both sides and each pose, taking colour and cracks from clay_ages; the
 * macros bind it to a name, a side and a phase. hand_pictures then gathers the resting, shooting
 * and recoiling sprite for the caller, borrowing from another phase where one has none of its own.
 */
#include "worlds/mind/clay/hand_pictures.h"

#include "worlds/mind/clay/head_pictures.h"

namespace {

enum Pose { waving, pointing, kicked_back };

constexpr Sprite::Shape hand_shape{.width = 96, .height = 96, .origin = {48, 48}, .frames = 14};
constexpr Sprite::Shape still{.width = 96, .height = 96, .origin = {48, 48}};

// The fingertip of the right one reaches farther: nobody had measured.
auto hand(int side, int phase, Pose pose) {
    // Captured by value, because the picture is made after hand has returned and its parameters
    // are gone.
    return [=](Picture& p, int frame) {
        const ClayAge& age = clay_ages[phase - 1];
        const ClayColour& skin = age.skin;
        // The 14 is also the number of frames in hand_shape; keep the two equal so that the waving
        // closes into a loop.
        const double wiggle = pose == waving ? wave(frame, 14) : 0, kick = pose == kicked_back ? 1 : 0;
        const double reach = side < 0 ? 27 : 35;
        auto in = [&](double inward, double down) {  // turned back by the recoil, round the wrist
            // Both hands are modelled in one set of coordinates, with inward pointing to her face.
            // Without recoil in(22, 9) lands on {70, 57} for the left hand and {26, 57} for the
            // right. The recoil turns everything by 24 degrees round in(0, 40) and shifts it 3
            // outward.
            const Point away{inward, down - 40}, back = polar(1, 24 * kick);
            return Point{48 - side * (away.x * back.x + away.y * -back.y - 3 * kick),
                         88 + away.x * back.y + away.y * back.x};
        };
        Sculpture s(96, 96);
        s.horn({in(-2, 38), in(-3, 18)}, {12, 16}, 8, skin).mass(in(-4, 12), {23, 21}, 26, skin);
        if (pose == waving) {
            for (int finger = 0; finger < 4; finger++) {
                // Down is positive, so the 7 makes fingers 0 and 3 shorter: their tips lie at -25,
                // those of the middle two at -32. The offset of 1.5 per finger keeps them from
                // bending in step.
                const double x = -20 + 10.5 * finger, bend = 3 * wave(frame, 14, 1.5 * finger),
                             tall = finger % 3 ? 0 : 7;
                s.horn({in(x + 3, 6), in(x, -14 + tall / 2), in(x - 2 + bend, -32 + tall)}, {7, 6}, 12, skin);
            }
            s.horn({in(8, 18), in(18, 15), in(reach - 5, 9 + 2 * wiggle)}, {8, 6}, 14, skin);
        } else {
            for (int finger = 0; finger < 3; finger++)
                s.horn({in(0, 20.0 + 6 * finger), in(11, 18.0 + 6 * finger)}, 5.5, 18, skin);
            s.horn({in(-8, 4), in(-6, -10), in(0, -24)}, {8, 6}, 14, skin);
            s.horn({in(0, 9), in(14, 10), in(reach - 5, 10)}, {8, 5.5}, 20, skin);
        }
        s.unevenness(3, 12, 3);
        s.thumb(in(-10, 12), 6, 30).thumb(in(2, 24), 5, 100);
        s.press_on(in(0, 39), {9, 5}, skin, 0.5).hollow({in(-8, 38), in(-1, 34), in(7, 38), in(-1, 43)}, 12, skin);
        // The cracks come last, so that they run over fingers, prints and cuff alike.
        s.dried(age.cracks);
        p = s.fired();
    };
}

}

#define HAND(name, side, phase) SPRITE(sprclay_arm##name, hand_shape, hand(side, phase, waving))
#define SHOOTING(rest, shot, recoil_, side, phase)                 \
    HAND(rest, side, phase);                                       \
    SPRITE(sprclay_arm##shot, still, hand(side, phase, pointing)); \
    SPRITE(sprclay_arm##recoil_, still, hand(side, phase, kicked_back))

SHOOTING(left, leftSHOOT, leftSHOOTrecoil, -1, 1);
SHOOTING(left_3, left_3_shoot, leftSHOOTrecoil_3, -1, 3);
HAND(left_4, -1, 4);
HAND(left_5, -1, 5);
HAND(left_6, -1, 6);
SHOOTING(right, rightSHOOT, rightSHOOTrecoil, 1, 1);
SHOOTING(right_3, right_3_shoot, rightSHOOTrecoil_3, 1, 3);
HAND(right_4, 1, 4);
HAND(right_5, 1, 5);
HAND(right_6, 1, 6);
SPRITE(sprColdLeftHand, still, hand(-1, burnt_out, waving));
SPRITE(sprColdRightHand, still, hand(1, burnt_out, waving));

HandPictures hand_pictures(int side, int phase) {
    // Indexed by phase - 1, so only 1 to 6 are allowed; burnt_out would read past the end. The
    // second phase shares the hands of the first.
    const Sprite* rest[][2] = {{&sprclay_armleft, &sprclay_armright},     {&sprclay_armleft, &sprclay_armright},
                               {&sprclay_armleft_3, &sprclay_armright_3}, {&sprclay_armleft_4, &sprclay_armright_4},
                               {&sprclay_armleft_5, &sprclay_armright_5}, {&sprclay_armleft_6, &sprclay_armright_6}};
    const Sprite& resting = *rest[phase - 1][side > 0];
    if (phase == 3)
        return side < 0 ? HandPictures{resting, sprclay_armleft_3_shoot, sprclay_armleftSHOOTrecoil_3}
                        : HandPictures{resting, sprclay_armright_3_shoot, sprclay_armrightSHOOTrecoil_3};
    // Phases other than the third shoot with the fresh hands of the first: phase 4 on the left
    // rests with sprclay_armleft_4 but fires with sprclay_armleftSHOOT.
    return side < 0 ? HandPictures{resting, sprclay_armleftSHOOT, sprclay_armleftSHOOTrecoil}
                    : HandPictures{resting, sprclay_armrightSHOOT, sprclay_armrightSHOOTrecoil};
}

// It hangs between her eyes, and its nostrils flare.
static auto nose(int phase) {
    return [phase](Picture& p, int frame) {
        const ClayColour& skin = clay_ages[phase - 1].skin;
        const double flare = 1.2 * wave(frame, 4);
        Sculpture s(76, 72);
        s.horn({{38, 5}, {36, 24}, {38, 42}}, {3.5, 17}, 10, skin).mass({38, 46}, {30 + flare, 15}, 32, skin);
        // The wings move apart by flare on either side, and the nostrils below shift by the same
        // amount to stay inside them.
        s.mass({16 - flare, 49}, {11, 10 + flare}, 22, skin).mass({60 + flare, 49}, {11, 10 + flare}, 22, skin);
        s.ridge({{28, 34}, {38, 29}, {48, 34}}, 3, 2).ridge({{30, 26}, {38, 22}, {46, 26}}, 2.5, 2);
        s.unevenness(3, 10, 5).thumb({34, 30}, 5, 20).dried(clay_ages[phase - 1].cracks);
        // Hollowed after the drying, so that no crack is drawn across the dark of the nostrils.
        for (double at : {23 - flare, 52 + flare})
            s.hollow({{at - 6, 54}, {at, 48 - flare}, {at + 6, 54}, {at, 59}}, 14, dark_clay);
        p = s.fired();
    };
}
constexpr Sprite::Shape nose_shape{.width = 76, .height = 72, .origin = {38, 38}, .frames = 4};
SPRITE(sprclaynose, nose_shape, nose(2));
SPRITE(sprclaynose_4, nose_shape, nose(4));
