#pragma once
// Outcasts: thin people behind wooden masks two sizes too big. Without the mask they are only embarrassed.
#include "art/figure.h"
#include "runtime/sprite.h"

// Pixels right and up from the point between the soles.
struct OutcastPose {
    double lift = 0, tilt = 0;  // of all above the legs; degrees forward
    Point near_foot{-2, 0}, far_foot{2, 0};
    Point near_hand{-3, 7}, far_hand{4, 7};
    double hatchet = 70;  // its direction in the far hand; below 0 there is none
    bool unmasked = false;
};

// Who wears which mask: wood and a painted grin, and perhaps a feather.
struct OutcastLook {
    Ramp skin, mask;
    Colour paint;
    bool feather = false;
};

namespace outcast {

void draw(Figure& f, const OutcastPose& pose, const OutcastLook& look);
void draw_mask(Figure& f, const OutcastLook& look);  // round its middle
void draw_hatchet(Figure& f, double direction);      // round the hand that holds it

extern const OutcastPose walk[6], idle[4], toss[6], limp[1];
extern const OutcastLook desert, feathered;

constexpr Sprite::Shape shape(int frames) {
    return {.width = 26, .height = 31, .origin = {13, 22}, .frames = frames, .body = {8, 8, 18, 30}};
}

template <std::size_t count>
Sprite sprite(const char* name, const OutcastPose (&poses)[count], const OutcastLook& look) {
    return {name, shape(count), [&poses, &look](Figure& f, int frame) {
                f.group({.at = shape(1).origin + Point{0, 8}}, [&] { draw(f, poses[frame], look); });
            }};
}

}

#define OUTCAST(name, poses, look) const Sprite name = outcast::sprite(#name, poses, look)

extern const Sprite sprOutcast, sprOutcast_Idle, sprOutcast_throw, sprOutcast_2, sprOutcast_Idle_2, sprOutcast_throw_2,
    sprOutcastDead, sprOutcastMask, sprOutcastAxe;
