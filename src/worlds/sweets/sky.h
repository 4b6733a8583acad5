#pragma once
// Ruzu Zadororo is served in seven courses, one a level, and each agrees with him less than the one before.
#include <string_view>

#include "art/worlds.h"
#include "runtime/sprite.h"

extern const Sprite sprStonersun;

constexpr int last_course = 6;
int course_of(std::string_view room);  // the first for a room that has none
int course_now();
const WorldLook& look_of_course(int course);

// Lets a backdrop sway and run as much as things do by then. What leaves it at one side comes back at the other.
void melt(Picture& picture, int course);
