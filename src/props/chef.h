#pragma once
// Zid, for the scenes in which she only stands, runs by, or takes her leave.
#include "runtime/sprite.h"

extern const Sprite sprTwo_Idle, sprTwo_idlebye, sprTwo_RUN;

// Rules for the two hard fights: once, when he is weak, she jumps in on the far side and leaves something to eat.
class Instance;
void zid_helps_against_head(Instance& him);
void zid_helps_against_devil(Instance& him);
