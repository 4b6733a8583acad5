#pragma once
// The clay head: the queen's face as a child would model it, 230 x 190 with its origin in the middle. From one phase of
// the fight to the next she dries, cracks and falls apart. Frame 0 keeps her mouth shut, frame 1 shows her teeth; in
// the first and third phase the two only tremble.
//
// Her eyes lie behind her lids: pictures of their own, at these places from her middle. sprclay_remnant has them in.
#include "art/sculpture.h"
#include "runtime/sprite.h"

extern const Sprite sprclay_head, sprclay_head2, sprclay_head3, sprclay_head4, sprclay_head5, sprclay_head6;
extern const Sprite sprclay_remnant;  // of the fifth phase, whole, for whoever shows her small

extern const Sprite sprclay_inhale;  // her mouth alone, wide open; a frame for each phase

constexpr Point left_eye{-64, -24}, right_eye{52, -20};
extern const Sprite sprclay_eyeL, sprclay_eyeLFlash, sprClayIris;  // the iris is smaller in frame 1, with fright

// What has become of the clay, by phase (1 to 6), and in the end.
struct ClayAge {
    ClayColour skin, paint;  // paint is on lips and hair
    double lids, grief;      // 1 is shut; above 0 her brows fall outward, below 0 toward the nose
    Sculpture::Cracks cracks;
};
extern const ClayAge clay_ages[7];
constexpr int burnt_out = 7;
