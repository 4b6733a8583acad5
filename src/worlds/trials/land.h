#pragma once
// The cube's trials and the devil's fights: a game show in hell.
#include "levels/land.h"

extern const Land Trials;
extern const Land Trials_blue;  // for those who said yes
