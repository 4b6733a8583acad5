#pragma once
// A skull as large as a bull, with a slab of salmon for hair and two strong legs.
#include "art/figure.h"
#include "runtime/sprite.h"

// Pixels right and up from the point between its soles.
struct SkullPose {
    double lift = 0, tilt = 0;  // of all above the legs; degrees forward
    Point near_foot{-6, 0}, far_foot{6, 0};
    double jaw = 0;   // degrees open
    double flap = 0;  // how far the salmon's tail is lifted
    bool ridden = true;
    double whip = 70;  // the direction of the rider's axe
    double rear = 0;   // degrees that the head alone is thrown back
    bool asleep = false;
    double mouthful = 0;  // how far its cheek bulges, with two ears between its teeth
};

namespace skull_ride {

void draw(Figure& f, const SkullPose& pose);  // (0, 0) of the figure's present group lies between the soles

constexpr Sprite::Shape shape(int frames) {
    return {.width = 60, .height = 70, .origin = {31, 69}, .frames = frames, .body = {19, 39, 43, 69}};
}

}

// With Vuntari on it: running, standing, braking on a wall behind, jumping.
extern const Sprite sprRunningSushi_Vunt2, sprRunningSushi_Idle4, sprRunningSushi_VuntSlide, sprRunningSushi_VuntJump;

// In scenes, with the origin 8 pixels above the soles: dozing alone; just mounted; pawing the ground; at a gallop;
// pulled up; swallowing him; taking aim; firing.
extern const Sprite sprRunningSushi_Idle, sprRunningSushi_Idle2, sprRunningSushi_Idle2_Mod, sprRunningSushi_Vunt,
    sprRunningSushi_Idle3, sprRunningSushi_low, sprRunningSushi_lowhold, sprRunningSushi_blast2;
