/*
 * Turns text into a grid of tiles; the widest line sets the columns, and shorter ones keep blanks
 * at their right.
 */
#include "runtime/tilemap.h"

#include <algorithm>

TileMap::TileMap(std::string_view text) {
    if (text.starts_with('\n')) text.remove_prefix(1);
    std::vector<std::string_view> lines;
    while (!text.empty()) {
        std::string_view line = text.substr(0, text.find('\n'));
        // The last line may lack a newline, so no more is removed than is left.
        text.remove_prefix(std::min(line.size() + 1, text.size()));
        columns = std::max(columns, static_cast<int>(line.size()));
        lines.push_back(line);
    }
    rows = static_cast<int>(lines.size());
    tiles.assign(static_cast<std::size_t>(columns) * rows, ' ');
    for (int row = 0; row < rows; ++row) std::ranges::copy(lines[row], tiles.begin() + row * columns);
}
