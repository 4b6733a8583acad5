#pragma once
// The police are steamed buns in uniform. Tired, not cruel. Sheriffs wear a hat, a long coat and a star.
#include "art/figure.h"
#include "runtime/sprite.h"

// Pixels right and up from the point between the soles.
struct OfficerPose {
    double lift = 0, tilt = 0, nod = 0;  // of all above the legs; degrees forward, the head on top of that
    Point near_foot{-3, 0}, far_foot{3, 0};
    Point near_hand{-5, 9}, far_hand{6, 9};
    enum Eye { open, wide, shut, dead } eye = open;
    bool mouth_open = false, bareheaded = false;
};

struct OfficerLook {
    Ramp dough = Bone;
    enum Rank { constable, sheriff, tom } rank = constable;  // Tom is the one with the moustache
};

namespace officer {

void draw(Figure& f, const OfficerPose& pose, const OfficerLook& look = {});
void draw_cap(Figure& f);  // round the middle of its brim

extern const OfficerPose idle[4], run[6], run_with_hat[6], limp[1];

constexpr Sprite::Shape shape(int frames) {
    return {.width = 26, .height = 35, .origin = {13, 26}, .frames = frames, .body = {8, 8, 18, 34}};
}

template <std::size_t count>
Sprite sprite(const char* name, const OfficerPose (&poses)[count], const OfficerLook& look = {}) {
    return {name, shape(count), [&poses, look](Figure& f, int frame) {
                f.group({.at = shape(1).origin + Point{0, 8}}, [&] { draw(f, poses[frame], look); });
            }};
}

}

#define OFFICER(name, ...) const Sprite name = officer::sprite(#name, __VA_ARGS__)

extern const Sprite sprOfficerIdle, sprOfficerRun, sprOfficer_Dead, sprOfficer_Cap;
extern const Sprite sprSheriffRun, sprSheriffRun_hat;  // the second holds on to his hat
