#pragma once
// Zid, in her hat.
#include "runtime/sprite.h"

extern const Sprite sprTwo_jump, sprTwo_Idle, sprTwo_idlesmile, sprTwo_idlebye, sprTwo_RUN;
extern const Sprite sprTwo_fall, sprTwo_idlesmilefall, sprTwo_idlebyefall;
constexpr int zid_lands = 30;  // in that frame of her fall
