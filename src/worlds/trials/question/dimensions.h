#pragma once
// What the cube flies through: a glimpse of each world, 352 pixels wide and endless sideways.
#include <span>

#include "runtime/sprite.h"

std::span<const Sprite* const> glimpses();

// Where the two flights end; `risen` goes from 0 to 1 during the count.
Picture supper_gate(int time, double risen);
Picture looming_host(int time, double risen);
