#pragma once
// What a room's map means for its picture, worked out tile by tile: where hollows lie, what needs holding up, where
// one falls for good. The painters in ground.h make pixels of it.
#include <span>

#include "art/soil.h"
#include "art/worlds.h"
#include "runtime/tilemap.h"

// A digit is a wall of another stuff than the land's own; a dash is a board of planks.
inline bool is_wall(char tile) { return tile == '#' || (tile >= '1' && tile <= '9'); }
inline bool is_slope(char tile) { return tile == '/' || tile == '\\'; }
inline bool is_board(char tile) { return tile == '=' || tile == '-'; }
inline bool is_ground(char tile) { return is_wall(tile) || is_slope(tile) || is_board(tile); }
inline int tile_at(int pixel) { return pixel >> 4; }  // also left of and above the room
static_assert(tile_size == 16);

constexpr char open_air = '!';  // in a backing: neither wall nor support. A wall's sign asks for a back wall of it

struct Material {
    const Stuff &stuff, &top;  // whose lip it wears
    Ramp soil, lip;
};

struct Support {
    enum Kind { pillar, post, forked_post, rope, bracket } kind;
    int x, top, bottom;
    int reach;  // half a pillar's width; from a post to the next; a bracket's length, negative to the left
    int material = 0;
};

struct Pit {
    int left, right;  // pixels
    int rim;          // how high its lower side stands
};

class GroundPlan {
public:
    // `own` are the stuffs of the digits from 5 on.
    GroundPlan(const TileMap& tiles, const WorldLook& look, const TileMap& wishes = {},
               std::span<const Stuff* const> own = {});

    const WorldLook look;
    const int columns, rows;
    std::vector<Material> materials;
    std::vector<Support> supports;
    std::vector<Pit> pits;

    char at(int column, int row) const;  // walls go on beyond the room
    bool wall(int column, int row) const { return is_wall(at(column, row)); }
    bool full(int column, int row) const { return wall(column, row) || is_slope(at(column, row)); }
    int material(int column, int row) const;
    int material_of(char sign) const;
    char back_wall(int column, int row) const;  // the sign of its stuff, or 0
    bool left_open(int column, int row) const { return backing.at(column, row) == open_air; }
    int inside(int x, int y) const;  // about how many pixels it is to the air

private:
    TileMap tiles, backing;
    std::vector<std::uint8_t> corner_depths;

    // The nearest row with a wall; -1 or `rows` where there is none.
    int roof_over(int column, int row) const;
    int floor_under(int column, int row) const;
    template <class Belongs, class Visit>
    void each_run(Belongs belongs, Visit visit) const;

    void measure_depths();
    std::vector<bool> find_anchored() const;
    void wall_hollows(const std::vector<bool>& anchored);
    void prop_masses(std::vector<bool> held);
    void prop_board(int row, int left, int right);
    void find_pits();
    std::size_t place(int column, int row) const { return static_cast<std::size_t>(row) * columns + column; }
    void spread(std::vector<bool>& marked, int column, int row) const;
};
