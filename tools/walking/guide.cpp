/*
 * Turns the room into a grid of tiles and estimates how hard it is to get from one place to
 * another. The constructor marks walls, floors, holds and thorns, then measures how far tiles lie
 * from a foothold, and these distances set the price of a step. way() floods the grid backwards
 * from a goal at those prices and keeps the result by goal tile, so asking again about the same
 * goal is only a lookup.
 */
#include "walking/guide.h"

#include <queue>

#include "runtime/room.h"

class objSolid;
class objSemiSolid;
class objSolid_run;
class objSemiSolid_run;
class objLadder;
class objLiquid;
class Spikes;
class Spring;
class JellyMould;

namespace {

constexpr int sky = 3;  // rows above the room

// In tiles: how far he gets from a foothold, and what one tile costs where he cannot simply go.
constexpr int jump_up = 2, jump_across = 4, spring_up = 6, jelly_across = 5;
constexpr float flying_up = 40, flying_across = 6, through_thorns = 20, through_wall = 200;

}

Guide::Guide(std::span<const Box> lifts)
    : columns(whole(room.width) / tile_size + 1),
      rows(whole(room.height) / tile_size + sky + 1),
      tiles(columns * rows) {
    for (const Type* kind : {&info<objSolid>, &info<objSolid_run>}) mark(*kind, &Tile::wall);
    for (const Type* kind : {&info<objSolid>, &info<objSolid_run>, &info<objSemiSolid>, &info<objSemiSolid_run>})
        mark(*kind, &Tile::floor);
    // Comes after the walls, since it clears them: a tile that a lift passes through must stay
    // open to him.
    for (const Box& lift : lifts) {
        mark(lift, &Tile::floor);
        mark(lift, &Tile::wall, false);
    }
    for (const Type* kind : {&info<objLadder>, &info<objLiquid>}) mark(*kind, &Tile::hold);
    for (Instance& spring : all(info<Spring>)) {
        Box flight = spring.box();
        // The hold ends four tiles above the spring, because a jump of two from its top makes up
        // the full six.
        flight.top -= (spring_up - jump_up) * tile_size;
        mark(flight, &Tile::hold);
    }
    for (Instance& jelly : all(info<JellyMould>)) {
        const Box top = jelly.box();
        mark({top.left, top.top - spring_up * tile_size, top.right + jelly_across * tile_size, top.top}, &Tile::hold);
    }
    mark(info<Spikes>, &Tile::thorns);
    measure_jumps();
}

// Rows are shifted by the sky, so the tile just above the room is in row 2. Places beyond the grid
// count as its edge.
int Guide::tile_at(Point place) const {
    int column = std::clamp(whole(std::floor(place.x / tile_size)), 0, columns - 1);
    int row = std::clamp(whole(std::floor(place.y / tile_size)) + sky, 0, rows - 1);
    return row * columns + column;
}

void Guide::mark(const Type& kind, bool Tile::*what) {
    for (Instance& it : all(kind)) {
        // A slope fills only part of its box. It counts as floor but not as wall, or he would have
        // no room on it.
        bool is_slope = it.sprite && it.sprite->exact;
        if (!is_slope || what != &Tile::wall) mark(it.box(), what);
    }
}

void Guide::mark(const Box& box, bool Tile::*what, bool holds) {
    // Samples begin 8 pixels inside the box, or in its middle if it is smaller, so an edge that
    // barely reaches into a tile does not mark it.
    for (double y = box.top + std::min(box.height(), 16.0) / 2; y < box.bottom; y += tile_size)
        for (double x = box.left + std::min(box.width(), 16.0) / 2; x < box.right; x += tile_size)
            tiles[tile_at({x, y})].*what = holds;
}

// He is two tiles high.
bool Guide::has_room(int tile) const { return !tiles[tile].wall && (tile < columns || !tiles[tile - columns].wall); }

std::vector<int> Guide::around(int tile) const {
    std::vector<int> next;
    if (tile % columns > 0) next.push_back(tile - 1);
    if (tile % columns < columns - 1) next.push_back(tile + 1);
    if (tile >= columns) next.push_back(tile - columns);
    if (tile < columns * (rows - 1)) next.push_back(tile + columns);
    return next;
}

// He jumps from floors, and off any wall.
void Guide::measure_jumps() {
    std::queue<int> open;
    for (int tile = 0; tile < columns * rows; tile++) {
        bool foothold = tiles[tile].hold;
        // Below, only a floor counts; to the sides, only a wall; what is above gives no foothold.
        for (int next : around(tile))
            foothold |= next == tile + columns ? tiles[next].floor : next != tile - columns && tiles[next].wall;
        if (!foothold || !has_room(tile) || tiles[tile].thorns) continue;
        tiles[tile].from_foothold = 0;
        open.push(tile);
    }
    // Breadth first from all footholds at once, so a tile gets the distance to its nearest one,
    // counted sideways and upward.
    for (; !open.empty(); open.pop()) {
        int farther = tiles[open.front()].from_foothold + 1;
        for (int next : around(open.front())) {
            bool is_below = next == open.front() + columns;  // a floor over his head is no help
            if (is_below || !has_room(next) || tiles[next].from_foothold <= farther) continue;
            tiles[next].from_foothold = farther;
            open.push(next);
        }
    }
}

// Falling costs 1. Rising costs 1.5 from a tile less than two from a foothold and 40 beyond that,
// so four tiles straight up from a floor with no walls near come to 1.5 + 1.5 + 40 + 40 = 83.
float Guide::cost(int from, int to) const {
    if (!has_room(to)) return through_wall;
    if (tiles[to].thorns) return through_thorns;
    if (to == from + columns) return 1;
    if (to == from - columns) return tiles[from].from_foothold < jump_up ? 1.5f : flying_up;
    return tiles[to].from_foothold <= jump_across ? 1 : flying_across;
}

// Dijkstra's search from the goal outward. Steps are priced in the direction he would go, from
// next to tile, because up and down cost differently.
std::pmr::vector<float> Guide::flood(int goal) const {
    std::pmr::vector<float> ways(tiles.size(), 1e9);
    using Entry = std::pair<float, int>;
    std::priority_queue<Entry, std::pmr::vector<Entry>, std::greater<>> open;
    open.push({ways[goal] = 0, goal});
    while (!open.empty()) {
        auto [way, tile] = open.top();
        open.pop();
        if (way > ways[tile]) continue;
        for (int next : around(tile))
            if (float longer = way + cost(next, tile); longer < ways[next]) open.push({ways[next] = longer, next});
    }
    return ways;
}

double Guide::way(Point from, Point to) {
    int goal = tile_at(to);
    if (!has_room(goal) && goal < columns * (rows - 1) && has_room(goal + columns)) goal += columns;  // under a ceiling
    auto known = ways_to.find(goal);
    if (known == ways_to.end()) known = ways_to.emplace(goal, flood(goal)).first;

    // Feet that reach into a tile where he has no room stand beside it.
    double way = 1e9;
    for (Point off : {Point{0, 0}, {-6, 0}, {6, 0}, {0, 8}, {0, -8}})
        if (int tile = tile_at(from + off); way == 1e9 && has_room(tile)) way = known->second[tile];
    // Even walls have a price, so flood leaves no tile at 1e9; that value here means that none of
    // the five spots had room.
    return (way == 1e9 ? known->second[tile_at(from)] : way) * tile_size;
}
