#pragma once
// What he can take that makes somebody else of him for a while. The pickups start it.
#include "player/player.h"

extern const Looks drunk;  // with the can in his hand

void take_chainsaw(objPlayer& him);
void drink_juice(objPlayer& him);
