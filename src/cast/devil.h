#pragma once
// The yellow devil: a ball with horns, rubber limbs and a grin. He wants a corn dog, and company.
//
//   A new picture is its poses and one line:   DEVIL(spr_demon_bow, {.tilt = 10}, {.tilt = 30, .lid = 1});
#include <vector>

#include "art/figure.h"
#include "runtime/sprite.h"

// Pixels right and up from the point between his soles.
struct DevilPose {
    double lift = 0, tilt = 0;  // of the ball; degrees forward
    Point near_foot{-7, 0}, far_foot{7, 0};
    Point near_hand{-22, 13}, far_hand{22, 14};
    double grin = 1;  // 0 is a small round mouth
    double lid = 0.2, pupil = 0.55;
    double droop = 0;  // degrees that his horns hang outward
};

namespace devil {

void draw(Figure& f, const DevilPose& pose);  // (0, 0) lies between the soles
Sprite sprite(const char* name, std::vector<DevilPose> poses);

}

#define DEVIL(name, ...) const Sprite name = devil::sprite(#name, {__VA_ARGS__})

extern const Sprite spr_demon_idle;
extern const Sprite spr_demon_run_mod;     // an amble
extern const Sprite spr_demon_idle_break;  // the grin is gone
