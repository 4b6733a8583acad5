#pragma once
// How those who live in the levels get about, to begin their tuning with.
#include "physics/body.h"

constexpr double sluggish = 0.09;  // how slowly they start and stop on the ground

// Walks at its leisure, and cannot steer in the air.
inline void amble(objEntity& it) {
    it.move_speed = 0.5;
    it.grav = 0.18;
    it.ground_frict = it.ground_acc = sluggish;
    it.air_acc = 0;
    it.y_bounce = 0.25;
}

// Does not walk: it hops, or built-in motion carries it, and only pushes go through the body.
inline void lumber(objEntity& it) {
    it.move_speed = 0;
    it.grav = 0.22;
    it.ground_frict = it.ground_acc = sluggish;
    it.air_acc = 0;
}
