#pragma once
// Rules for the two hard fights: once, when he is weak, Zid jumps in on the far side and leaves something to eat.
class Instance;
void zid_helps_against_head(Instance& him);
void zid_helps_against_devil(Instance& him);
