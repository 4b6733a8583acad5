/*
 * Keeps the announced rooms by name and works out what they hold. add_room stores only a land and
 * a function; plan_of runs that function the first time find_room or all_rooms reaches the room,
 * and later calls get the same plan. map and lay_over fill the plan's grid of tiles, and
 * everything() turns that grid into placements by the land's legend.
 */
#include "runtime/room.h"

#include <cstdio>
#include <map>
#include <optional>

#include "runtime/game.h"

namespace {

struct Announced {
    const Land* land;
    void (*describe)(RoomPlan&);
    std::optional<RoomPlan> plan{};  // from the first time that somebody asks for it
};
std::map<std::string_view, Announced>& announced() {
    static std::map<std::string_view, Announced> rooms;
    return rooms;
}

RoomPlan& plan_of(std::string_view name, Announced& room) {
    // The plan is in place before describe runs, so a describe that looks up its own room gets the
    // half-filled plan instead of running again.
    if (!room.plan) room.describe(room.plan.emplace(name, *room.land));
    return *room.plan;
}

// constinit makes it before any code runs, so no later construction can empty names already set.
constinit std::vector<std::string_view> order;  // set while the program's constants are still being made

}

const Sprite* Land::picture_of(char sign) const {
    for (auto& picture : pictures)
        if (picture.sign == sign) return picture.tile;
    return nullptr;
}

const Placement* Land::meaning(char sign) const {
    // letter() inserts at the front, so the first match is the meaning given last.
    for (auto& letter : legend)
        if (letter.sign == sign) return &letter.placement;
    return nullptr;
}

// Only the address of the land is taken here, so it may be constructed later but must last. A name
// already there keeps its first room and gives false.
bool add_room(std::string_view name, const Land& land, void (*describe)(RoomPlan&)) {
    return announced().emplace(name, Announced{&land, describe}).second;
}

RoomPlan* find_room(std::string_view name) {
    auto found = announced().find(name);
    return found == announced().end() ? nullptr : &plan_of(found->first, found->second);
}

std::vector<const RoomPlan*> all_rooms() {
    std::vector<const RoomPlan*> all;
    for (auto& [name, room] : announced()) all.push_back(&plan_of(name, room));
    return all;
}

RoomPlan& RoomPlan::map(std::string_view text) {
    // The text stands on the room's floor: rows of empty sky above it need not be written.
    TileMap written(text);
    int screen_rows = height / tile_size;
    tiles = TileMap(written.columns, std::max(written.rows, screen_rows));
    // With 4 rows written and 14 in the grid, written row 0 goes to row 0 + 14 - 4 = 10.
    for (int row = 0; row < written.rows; row++)
        for (int column = 0; column < written.columns; column++)
            tiles.set(column, row + tiles.rows - written.rows, written.at(column, row));
    return size(std::max(width, tiles.columns * tile_size), tiles.rows * tile_size);
}

RoomPlan& RoomPlan::lay_over(const TileMap& map) {
    // Unlike map, this lines the two up at the top left, and the grid takes the larger of each
    // dimension.
    TileMap both(std::max(map.columns, width / tile_size), std::max(map.rows, height / tile_size));
    for (int row = 0; row < both.rows; row++)
        for (int column = 0; column < both.columns; column++) {
            char above = column < map.columns && row < map.rows ? map.at(column, row) : ' ';
            char below = column < tiles.columns && row < tiles.rows ? tiles.at(column, row) : ' ';
            both.set(column, row, above == ' ' || above == '.' ? below : above);
        }
    tiles = both;
    return size(both.columns * tile_size, both.rows * tile_size);
}

std::vector<Placement> RoomPlan::everything() const {
    std::vector<Placement> all;
    if (has_backdrops) all = land->backdrops;
    for (int row = 0; row < tiles.rows; row++)
        for (int column = 0; column < tiles.columns; column++) {
            char sign = tiles.at(column, row);
            if (sign == ' ' || sign == '.') continue;
            if (land->picture_of(sign)) continue;
            const Placement* meaning = land->meaning(sign);
            if (!meaning) {
                say_once(std::string("The map of ") + std::string(name) + " holds a '" + sign + "' that " + land->name +
                         " does not know.");
                continue;
            }
            // A copy, so that the letter's own offset in the legend stays: an x of 8 in column 2
            // becomes 8 + 2 * tile_size.
            all.push_back(*meaning);
            all.back().x += column * tile_size;
            all.back().y += row * tile_size;
        }
    all.insert(all.end(), placements.begin(), placements.end());
    return all;
}

// Only views are kept, so the names' characters must last, as those of literals do.
void set_room_order(std::vector<std::string_view> names) { order = std::move(names); }
const std::vector<std::string_view>& room_order() { return order; }

double layer(std::string_view name) {
    for (const Layer& layer : room_layers)
        if (layer.name == name) return layer.depth;
    say_once("There is no layer \"" + std::string(name) + "\".");
    return 0;
}
