#pragma once
// The police boat: a bowl with a bun for a funnel. Her deck lies 25 below her place, her waterline 42.
#include "runtime/sprite.h"

extern const Sprite sprboat_police, sprboat_burnt;
constexpr Point boats_funnel{-24, -12}, boats_lamp{53, 6};
