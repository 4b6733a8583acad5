#pragma once
// What he can take that makes somebody else of him for a while. The pickups start it.
#include "player/player.h"

extern const Looks drunk;  // with the can in his hand

void take_chainsaw(objPlayer& him);
void lose_chainsaw();  // however it ends: his looks and the world's theme come back
void drink_juice(objPlayer& him);
