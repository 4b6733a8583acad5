#pragma once
// For tools that play the game. The game itself sets none of this.
#include <functional>
#include <string_view>

namespace onlooker {
// A room is about to be furnished. It is not the one that was asked for if that is not built yet.
inline std::function<void(std::string_view room, std::string_view asked_for)> entering;
// Save files change in memory only, so that copies of a game do not write over each other.
inline bool spares_the_disk = false;
}
