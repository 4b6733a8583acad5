#pragma once
// The store's achievements. This edition belongs to no store: its layer reports itself inactive, and then nobody asks.
#include <string_view>

bool has_achievement(std::string_view name);
void grant_achievement(std::string_view name);  // nothing happens while the layer is inactive
