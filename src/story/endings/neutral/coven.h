#pragma once
// Who lives on the island, and how they say hello.
#include "runtime/sprite.h"

extern const Sprite sprwarlockrun, sprwarlockrun_idle, sprobsdemon;  // all look left
extern const Sprite sprMouth_origin, sprMouth_origin_red;

// Rises from its place. Its first frame is empty.
extern const Sprite sprvunt_beam_island;
constexpr int beam_stands = 3;  // the frame that is left when it has flared
