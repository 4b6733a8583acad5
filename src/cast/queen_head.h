#pragma once
// The Demon Queen Deity as she travels: a head with hair of flames, five horns for a crown, and roots below.
//
//   A new look is one line:   const Sprite passhead_sulk = queen::head("passhead_sulk", 4, {.lid = 0.7, .smile = -1});
#include "art/figure.h"
#include "runtime/sprite.h"

struct QueenFace {
    double lid = 0.42;  // 0 stares, 1 is shut
    double anger = 18;  // degrees that her brows fall toward the nose
    double smile = 1;   // on one side only; below 0 that corner hangs
    double jaw = 0;     // 1 is open as far as it goes
    Point look{0.6, 0.2};
    double rush = 0;    // 1: hair and roots stream behind her
    double pallor = 0;  // 1 is white
};

namespace queen {

// Round (0, 0), turned three quarters to the right, 32 x 34 without the flames' tips. They flicker over four frames.
// All is contours, so a group with a scale gives her in any size.
void draw_head(Figure& f, const QueenFace& face, int frame);

Sprite head(const char* name, int frames, QueenFace face);  // looks left, where her dinner usually stands

}

extern const Sprite passhead_idle, passhead_fail, passhead_TURNWHITE;  // waits; lunges; goes into somebody
extern const Sprite passhead_fail2;                                    // shouts as she flies
extern const Sprite passhead_middleclose3, passhead_middle;            // smiles at us; laughs at us
extern const Sprite passhead_middleclose2, passhead_idlefrownfloat;    // her jaw closes; she disapproves
extern const Sprite passhead_rise;                                     // screams, with her hair on end
