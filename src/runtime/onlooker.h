#pragma once
// For tools that play the game. The game itself sets none of this.
#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace onlooker {
// A room is about to be furnished.
inline std::function<void(std::string_view room)> entering;
// Gets what would go to the disk, so that copies of a game do not write over each other. No content means deleted.
inline std::function<void(const std::string& path, const std::optional<std::string>& content)> takes_file;
}
