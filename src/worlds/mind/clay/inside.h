#pragma once
// The phase that has just ended, in the five rooms inside the clay head: 1 to 5. 0 elsewhere.
#include <string_view>

#include "runtime/room.h"

int phase_inside(std::string_view room_name = room.name);
