#pragma once
// Heaven keeps office hours: each room has its own, from opening time until long after closing.
#include <string_view>

#include "art/worlds.h"

constexpr int office_hours = 8;

int hour_of(std::string_view room);  // the first, for rooms without one
int hour_now();
const WorldLook& look_of_hour(int hour);
