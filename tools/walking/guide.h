#pragma once
// A rough idea of how far it is from one place of the room to another, for somebody who has to jump. It only says
// where to look first: nothing is impossible to it, since powers and the axe open ways that it cannot see.
#include <map>
#include <memory_resource>
#include <span>
#include <vector>

#include "runtime/geometry.h"

class Type;

class Guide {
public:
    explicit Guide(std::span<const Box> lifts);  // of the room as it stands, and wherever its lifts come to
    double way(Point from, Point to);            // in pixels, or what they are worth

private:
    struct Tile {
        bool wall = false, floor = false, hold = false, thorns = false;
        int from_foothold = 99;  // in tiles
    };
    int columns, rows;
    std::vector<Tile> tiles;
    std::pmr::map<int, std::pmr::vector<float>> ways_to;  // by the tile they lead to; they outlast a rewind

    int tile_at(Point place) const;
    void mark(const Type& kind, bool Tile::*what);
    void mark(const Box& box, bool Tile::*what, bool holds = true);
    void measure_jumps();
    bool has_room(int tile) const;
    std::vector<int> around(int tile) const;
    float cost(int from, int to) const;
    std::pmr::vector<float> flood(int goal) const;
};
