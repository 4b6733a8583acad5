#pragma once
// The inside of her face, and the ground in it, by the phase that has just ended: 1 is smooth, 2 dug out, 3 cracked,
// 4 dry, 5 red-hot.
#include "runtime/sprite.h"
#include "runtime/tilemap.h"

extern const Sprite sprClayInside;                     // frame 0 is the first phase
Picture clay_ground(const TileMap& tiles, int phase);  // as large as the view with its margin
extern const Sprite sprModellingTool, sprclay_purered;

constexpr Point inner_eyes[] = {{133, 74}, {219, 72}};
constexpr Point lowest_of_round{176, 172};  // the heart has worn a groove into the wall
