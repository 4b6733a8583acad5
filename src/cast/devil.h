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
    double droop = 0;    // degrees that his horns hang outward
    double squash = 0;   // the ball is so much lower, and half as much wider
    double lowered = 0;  // degrees that both horns point forward
    double wings = 0;    // 0 has none; from 0.1 at the foot of their beat to 1 at the top
    double chewing = 0;  // 0 is an empty mouth; about 1, the size of his cheeks, with somebody's ears between his lips
    double tongue = 0;   // pixels that it hangs out
    bool gapes = false;
};

namespace devil {

void draw(Figure& f, const DevilPose& pose);  // (0, 0) lies between the soles
// He touches with his ball and legs, as high as `tall`.
Sprite sprite(const char* name, std::vector<DevilPose> poses, double tall = 39);

}

#define DEVIL(name, ...) const Sprite name = devil::sprite(#name, {__VA_ARGS__})

extern const Sprite spr_demon_idle;
extern const Sprite spr_demon_run_mod;     // an amble
extern const Sprite spr_demon_idle_break;  // the grin is gone
extern const Sprite spr_demon_hold;        // arms up, under his cube
extern const Sprite spr_demon_wave;        // come and get me
extern const Sprite spr_demon_run;         // head down: low enough to be jumped over
extern const Sprite spr_demon_fly_battle;  // a dive, mouth first
extern const Sprite spr_demon_eat;
extern const Sprite spr_demon_tired;
