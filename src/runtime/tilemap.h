#pragma once
// A room's map as characters, one a tile.
#include <string>
#include <string_view>
#include <vector>

constexpr int tile_size = 16;

class TileMap {
public:
    int columns = 0, rows = 0;

    TileMap() = default;
    TileMap(int columns, int rows)
        : columns(columns), rows(rows), tiles(static_cast<std::size_t>(columns) * rows, ' ') {}
    explicit TileMap(std::string_view text);  // lines of text; a first empty line does not count

    // Beyond the edges the nearest tile goes on, so ground does not end at the screen's rim.
    char at(int column, int row) const {
        column = column < 0 ? 0 : column >= columns ? columns - 1 : column;
        row = row < 0 ? 0 : row >= rows ? rows - 1 : row;
        return tiles.empty() ? ' ' : tiles[static_cast<std::size_t>(row) * columns + column];
    }
    void set(int column, int row, char tile) {
        if (column >= 0 && row >= 0 && column < columns && row < rows)
            tiles[static_cast<std::size_t>(row) * columns + column] = tile;
    }

private:
    std::vector<char> tiles;
};
