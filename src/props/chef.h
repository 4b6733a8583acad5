#pragma once
// Zid, for the scenes in which she only stands, runs by, or takes her leave.
#include "runtime/sprite.h"

extern const Sprite sprTwo_Idle, sprTwo_idlebye, sprTwo_RUN;
