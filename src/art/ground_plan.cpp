/*
 * Reads a room's character map and works out what its picture needs besides the tiles: soil
 * depths, back walls, supports and pits. The constructor runs the steps once, and their order
 * matters: the masses that touch the room's edge are found first, wall_hollows uses them to fill
 * the backing, and prop_masses then reads both to see what still lacks support. The backing begins
 * with the caller's wishes, and where these have decided a tile the later steps leave it alone.
 * Runs of like tiles are visited by each_run from the bottom row up, and several steps lean on
 * that order.
 */
#include "art/ground_plan.h"

namespace {
constexpr int deepest = 100;                         // pixels: further from the air, soil is soil
constexpr int widest_dip = 4, widest_vault = 7;      // tiles: narrower ones have a back wall
constexpr int pillar_spacing = 6, post_spacing = 4;  // tiles
constexpr double local_light = 0.14;  // how much of the world's colour lies on stuffs that bring their own

Ramp ramp_of(const Colour (&tones)[4]) { return {tones[0], tones[1], tones[2], tones[3]}; }

// The lip comes from the stuff itself, else from the land's own stuff, else from the world's look.
// Material holds references, so the stuffs must outlive the plan.
Material material_in(const WorldLook& look, const Stuff& stuff) {
    auto lit = [&](const Ramp& own) {
        // A Ramp counts its tones from 1 and the soil array from 0, hence n - 1.
        auto tone = [&](int n) { return mix(own[n], look.soil[n - 1], local_light); };
        return Ramp{tone(1), tone(2), tone(3), tone(4)};
    };
    return {stuff, stuff.lip ? stuff : *look.stuff, stuff.soil ? lit(*stuff.soil) : ramp_of(look.soil),
            stuff.lip.value_or(look.stuff->lip.value_or(ramp_of(look.lip)))};
}
}

GroundPlan::GroundPlan(const TileMap& tiles, const WorldLook& look, const TileMap& wishes,
                       std::span<const Stuff* const> own)
    : look(look), columns(tiles.columns), rows(tiles.rows), tiles(tiles), backing(columns, rows) {
    // The order gives each material its number: 0 for the land's own, then hedge 1, brick 2,
    // planks 3, plaster 4. material_of uses a digit directly as this index, so a stuff put in
    // between would change what existing maps mean.
    for (const Stuff* stuff : {look.stuff, &hedge_stuff, &brick_stuff, &plank_stuff, &plaster_stuff})
        materials.push_back(material_in(look, *stuff));
    for (const Stuff* stuff : own) materials.push_back(material_in(look, *stuff));
    for (int row = 0; row < wishes.rows; row++)
        for (int column = 0; column < wishes.columns; column++) backing.set(column, row, wishes.at(column, row));

    measure_depths();
    std::vector<bool> anchored = find_anchored();
    wall_hollows(anchored);
    find_pits();
    // A land that floats still has its back walls and pits, but gets no supports.
    if (look.stuff->floats) return;
    prop_masses(anchored);
    each_run([&](int column, int row) { return is_board(at(column, row)) && !left_open(column, row); },
             [&](int row, int left, int right) { prop_board(row, left, right); });
}

// Outside the room a wall stays a wall, a slope below the last row counts as solid ground, and the
// rest is air. Thus wall() and full() can be asked about neighbours without a check of the
// borders.
char GroundPlan::at(int column, int row) const {
    char tile = tiles.at(column, row);
    if (is_wall(tile) || (row >= 0 && row < rows && column >= 0 && column < columns)) return tile;
    return is_slope(tile) && row >= rows ? '#' : ' ';
}

int GroundPlan::material_of(char sign) const {
    // A sign without a material falls back to 0: '#' gives 35 - 48 = -13.
    int number = sign == '-' ? 3 : sign - '0';
    return number > 0 && number < static_cast<int>(materials.size()) ? number : 0;
}

int GroundPlan::material(int column, int row) const {
    // A slope's sign names no stuff, so it takes that of the tile beneath it.
    return material_of(at(column, is_slope(at(column, row)) ? row + 1 : row));
}

char GroundPlan::back_wall(int column, int row) const {
    char sign = backing.at(column, row);
    return is_wall(sign) ? sign : 0;
}

// The search begins at the tile itself, so a wall gives its own row; floor_under does the same.
int GroundPlan::roof_over(int column, int row) const {
    while (row >= 0 && !wall(column, row)) row--;
    return row;
}

int GroundPlan::floor_under(int column, int row) const {
    while (row < rows && !wall(column, row)) row++;
    return row;
}

// Tiles that belong together side by side, from `left` up to but without `right`; the lowest row first.
template <class Belongs, class Visit>
void GroundPlan::each_run(Belongs belongs, Visit visit) const {
    // `belongs` is asked anew as the walk goes on, so whatever `visit` changes already counts for
    // the runs and rows that follow.
    for (int row = rows - 1; row >= 0; row--)
        for (int left = 0; left < columns; left++) {
            int right = left;
            while (right < columns && belongs(right, row)) right++;
            if (right > left) visit(row, left, right);
            // The tile at `right` has just failed or lies past the edge, so the loop's own step
            // may skip it.
            left = right;
        }
}

// ---- How deep the soil is: known at the corners of tiles, and blended between them

void GroundPlan::measure_depths() {
    // Buried corners start at `deepest` and the others at 0. Two sweeps then shorten the way to
    // the air: the first learns from the corners above and to the left, the second from those
    // below and to the right.
    corner_depths.resize(static_cast<std::size_t>(columns + 1) * (rows + 1));
    auto depth = [&](int column, int row) -> std::uint8_t& {
        // A neighbour beyond the edge is read as the nearest corner inside, which offers no
        // shorter way. The room's border therefore doesn't count as air.
        return corner_depths[std::clamp(row, 0, rows) * (columns + 1) + std::clamp(column, 0, columns)];
    };
    for (int row = 0; row <= rows; row++)
        for (int column = 0; column <= columns; column++) {
            // The four tiles round the corner must be solid: walls below, walls or slopes above.
            bool buried =
                wall(column, row) && wall(column - 1, row) && full(column, row - 1) && full(column - 1, row - 1);
            bool under_slope = is_slope(at(column, row - 1)) || is_slope(at(column - 1, row - 1));
            // 11 is about 16 / sqrt(2), the way from a tile's corner to its diagonal, where a
            // slope has its surface.
            depth(column, row) = !buried ? 0 : under_slope ? 11 : deepest;
        }
    auto learn = [&](int column, int row, int from) {
        int straight = std::min(depth(column + from, row), depth(column, row + from)) + tile_size;
        // A slanted step costs 23, as 16 * sqrt(2) is about 22.6. The result can't exceed the old
        // depth of at most 100, so it fits the byte.
        int slanted = std::min(depth(column - 1, row + from), depth(column + 1, row + from)) + 23;
        depth(column, row) = static_cast<std::uint8_t>(std::min<int>({depth(column, row), straight, slanted}));
    };
    for (int row = 0; row <= rows; row++)
        for (int column = 0; column <= columns; column++) learn(column, row, -1);
    for (int row = rows; row >= 0; row--)
        for (int column = columns; column >= 0; column--) learn(column, row, 1);
}

int GroundPlan::inside(int x, int y) const {
    // Clamping keeps the tile inside the room, so the corners to its right and below it exist.
    x = std::clamp(x, 0, columns * tile_size - 1);
    y = std::clamp(y, 0, rows * tile_size - 1);
    const std::uint8_t* upper = &corner_depths[tile_at(y) * (columns + 1) + tile_at(x)];
    const std::uint8_t* lower = upper + columns + 1;
    int u = x & 15, v = y & 15;
    // The weights of the four corners add up to 256. With 0 at both left corners, 16 at both right
    // ones and u = 8, this gives 8.
    return ((upper[0] * (16 - u) + upper[1] * u) * (16 - v) + (lower[0] * (16 - u) + lower[1] * u) * v) / 256;
}

// ---- Hollows

// Marks all of the mass that a wall belongs to.
void GroundPlan::spread(std::vector<bool>& marked, int column, int row) const {
    // Slopes join a mass, boards don't. A start on air or on a marked tile changes nothing, so
    // callers needn't check.
    std::vector<std::pair<int, int>> open{{column, row}};
    while (!open.empty()) {
        auto [c, r] = open.back();
        open.pop_back();
        if (c < 0 || r < 0 || c >= columns || r >= rows || marked[place(c, r)] || !full(c, r)) continue;
        marked[place(c, r)] = true;
        open.insert(open.end(), {{c - 1, r}, {c + 1, r}, {c, r - 1}, {c, r + 1}});
    }
}

// The walls that hold on to an edge of the room.
std::vector<bool> GroundPlan::find_anchored() const {
    std::vector<bool> anchored(place(0, rows));
    for (int column = 0; column < columns; column++)
        for (int row : {0, rows - 1}) spread(anchored, column, row);
    for (int row = 0; row < rows; row++)
        for (int column : {0, columns - 1}) spread(anchored, column, row);
    return anchored;
}

void GroundPlan::wall_hollows(const std::vector<bool>& anchored) {
    auto undecided = [&](int column, int row) { return !wall(column, row) && backing.at(column, row) == ' '; };
    auto closed = [&](int column, int row) { return wall(column, row) || back_wall(column, row); };

    // Under a low roof that is more than a slab in the air.
    auto roofed = [&](int column, int row) {
        if (!undecided(column, row)) return false;
        int roof = roof_over(column, row);
        if (roof < 0 || row - roof > look.stuff->tallest_hollow) return false;
        int floor = floor_under(column, row);
        // A roof counts if its mass reaches the room's edge or if it is at least two tiles thick.
        bool heavy = anchored[place(column, roof)] || wall(column, roof - 1);
        return heavy && floor < rows && floor - roof - 1 <= look.stuff->tallest_hollow;
    };
    each_run(roofed, [&](int row, int left, int right) {
        // One or two tiles with no wall at either end stay open.
        if (right - left < 3 && !(wall(left - 1, row) || wall(right, row))) return;
        // Each column takes the sign of its own roof, so the stuff may change within a run.
        for (int column = left; column < right; column++) backing.set(column, row, at(column, roof_over(column, row)));
    });

    // What is left between those under a higher roof, and narrow dips; but never the way into a pit.
    each_run(undecided, [&](int row, int left, int right) {
        if (row + 1 == rows || left == 0 || right == columns || !closed(left - 1, row) || !closed(right, row)) return;
        auto walled = [&](int at) { return wall(left - 1, at) && wall(right, at); };
        // In a dip two rows deep, the lower row passes by the walls above it, and the upper row by
        // the back wall just set below it. A dip one row deep on plain floor stays open.
        bool dip = right - left <= widest_dip && walled(row) && (walled(row - 1) || back_wall(left, row + 1));
        for (int column = left; column < right; column++) {
            int roof = roof_over(column, row);
            bool vault = right - left <= widest_vault && roof >= 0 && row - roof <= 2 * look.stuff->tallest_hollow;
            // One failing column leaves the whole run open. As rows come bottom up, the row below
            // is already settled.
            if (!closed(column, row + 1) || !(dip || vault)) return;
        }
        char sign = back_wall(left, row + 1) ? back_wall(left, row + 1) : at(left, row + 1);
        for (int column = left; column < right; column++) backing.set(column, row, sign);
    });
}

// ---- Nothing hangs from nothing

void GroundPlan::prop_masses(std::vector<bool> held) {
    // `held` starts as a copy of the anchored masses; those with a back wall right beneath them
    // join here.
    for (int row = 0; row < rows; row++)
        for (int column = 0; column < columns; column++)
            if (wall(column, row) && back_wall(column, row + 1)) spread(held, column, row);

    // The lowest underside of each mass comes first, and carries all of it.
    auto underside = [&](int column, int row) {
        return wall(column, row) && !held[place(column, row)] && !wall(column, row + 1) && !left_open(column, row + 1);
    };
    each_run(underside, [&](int row, int left, int right) {
        // Up to 6 tiles get one pillar, 7 to 12 get two, each in the middle of an equal share: 7
        // tiles are 112 pixels, with pillars at 28 and 84.
        int tiles_wide = right - left, count = 1 + (tiles_wide - 1) / pillar_spacing;
        for (int i = 0; i < count; i++) {
            int x = left * tile_size + tiles_wide * tile_size * (2 * i + 1) / (2 * count);
            int floor = floor_under(tile_at(x), row + 1), half = std::min(3 + 2 * tiles_wide, 11);
            // The foot goes 4 pixels into the floor, or four tiles below the room where there is
            // none.
            int bottom = floor < rows ? floor * tile_size + 4 : (rows + 4) * tile_size;
            supports.push_back(
                {Support::pillar, x, (row + 1) * tile_size - 5, bottom, half, material(tile_at(x), row)});
        }
        // Marking the mass at once makes `underside` turn down its other runs, in this row and
        // above.
        spread(held, left, row);
    });
}

void GroundPlan::prop_board(int row, int left, int right) {
    const int y = row * tile_size + 5, from = left * tile_size, to = right * tile_size, length = right - left;
    bool wall_left = wall(left - 1, row), wall_right = wall(right, row);
    int arm = std::min(length * tile_size - 8, 13);
    if (wall_left) supports.push_back({Support::bracket, from - 2, y, y + arm, arm});
    if (wall_right) supports.push_back({Support::bracket, to + 1, y, y + arm, -arm});
    // Each wall carries three tiles, so a board between two walls needs nothing more up to 6.
    // Without walls the limit is 0.
    if (length <= 3 * (wall_left + wall_right)) return;

    auto foot = [&](int x) {
        int below = row + 1;
        while (below < rows && !wall(tile_at(x), below) && !is_board(at(tile_at(x), below))) below++;
        return below < rows ? below * tile_size + 3 : (rows + 4) * tile_size;
    };
    auto hook = [&](int x) { return (roof_over(tile_at(x), row) + 1) * tile_size - 5; };
    // Without a roof the hook comes out at -5 and is refused. Otherwise a rope may be at most one
    // tile longer than a post in its place.
    auto hangs = [&](int x) { return hook(x) > 0 && y - hook(x) <= foot(x) - y + tile_size; };

    const int first = from + 6, last = to - 7, middle = (from + to) / 2;
    if (hangs(first) && hangs(last)) {
        for (int x : {first, last}) supports.push_back({Support::rope, x, hook(x), y - 3, 0});
    } else if (length <= 3) {
        supports.push_back({Support::forked_post, middle, y, foot(middle), std::min(length * 8 - 4, 14)});
    } else {
        // A bay spans up to 5 tiles. With 6 there are two bays: `first` and `last` lie 83 pixels
        // apart, `bay` is 41, and the last post ends up one pixel short of `last`.
        int bays = (length + post_spacing) / (post_spacing + 1), bay = (last - first) / bays;
        for (int i = 0; i <= bays; i++)
            supports.push_back({Support::post, first + i * bay, y, foot(first + i * bay), i < bays ? bay : 0});
    }
}

void GroundPlan::find_pits() {
    auto height_of = [&](int column) {
        // Beyond the sides the height is that of the whole room, so the minimum below picks the
        // neighbour that exists.
        if (column < 0 || column >= columns) return rows * tile_size;
        int row = rows - 1;
        while (row >= 0 && wall(column, row)) row--;
        return (rows - 1 - row) * tile_size;
    };
    each_run([&](int column, int row) { return row == rows - 1 && !full(column, row) && !left_open(column, row); },
             [&](int, int left, int right) {
                 // At a side of the room the pit goes on for 8 tiles outside. Between walls 3 and
                 // 5 tiles high the rim is 48.
                 pits.push_back({left > 0 ? left * tile_size : -8 * tile_size,
                                 (right < columns ? right : right + 8) * tile_size,
                                 std::min(height_of(left - 1), height_of(right))});
             });
}
