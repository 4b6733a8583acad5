/*
 * Paints the part of a room's terrain that falls into one picture, using a grid of cells a little
 * larger than the picture. Tiles first fill cells with material, then depth is measured downward,
 * and soil, buried things, lip and roots are painted in that order, each over the one before.
 * Shaping and measuring write the grid; painting only reads it. Coordinates are those of the room
 * throughout, and left and top are taken off just where a cell or pixel is addressed.
 */
#include "art/ground.h"

// The ground is first a shape: every pixel knows what it is made of and how deep it lies below the open sky.
// Soil, edge and lip are then painted from that, so slopes, ledges, caves and corners need no tiles of their own.
// All chance comes from the place, so pictures of neighbouring parts meet without a seam.

int ragged(int along, int line, int most) {
    // Random heights eight pixels apart are joined by straight lines, and a finer jitter is added.
    // The sum can reach 504 + 72 = 576 against a divisor of 560, so with most = 4 the quotient may
    // be 5, and min brings it back to 4.
    constexpr int step = 8;
    int at = along >> 3, share = along & (step - 1);
    int stray = among(64, at, line, 31) * (step - share) + among(64, at + 1, line, 31) * share;
    return std::min(most, (stray + 24 * among(4, along >> 1, line, 32)) * (most + 1) / (64 * step + 48));
}

namespace {
constexpr int board_thickness = 6, lip_thickness = 5;
constexpr int margin_across = 4, margin_down = 16;  // what a pixel must know of its surroundings

// Each tile column picks one of four rows of digits, and the pixel's place in the tile picks the
// character, so a row needs tile_size of them.
int digit(const char* const (&rows)[4], int x, int row, std::uint32_t seed) {
    return rows[among(4, tile_at(x), row, seed)][x & (tile_size - 1)] - '0';
}

// What a round corner takes from the line that lies so far from its side.
int rounded_off(int radius, int from_side) {
    if (from_side >= radius) return 0;
    // Places before the side count as the side itself. Radius 4 at the side: out is 3.5, the root
    // of 16 - 12.25 is about 1.94, so about 2 pixels go.
    double out = radius - std::max(from_side, 0) - 0.5;
    return whole(radius - std::sqrt(radius * radius - out * out));
}

class Terrain {
public:
    Terrain(Picture& into, int left, int top, const GroundPlan& plan)
        : into(into),
          plan(plan),
          left(left),
          top(top),
          right(left + into.width),
          bottom(top + into.height),
          stride(into.width + 2 * margin_across) {}

    void draw() {
        each_tile([&](int column, int row) { shape(column, row); });
        // Without cells there is nothing to paint, and the later passes would index an empty
        // vector.
        if (cells.empty()) return;
        measure_depth();
        paint_soil();
        each_tile([&](int column, int row) { bury_something(column, row); });
        paint_lip_and_roots();
    }

private:
    // Solid, but without a lip. fill() gives this to every pixel, and measure_depth() lowers it
    // under an open top; it also caps the count at what a byte holds.
    static constexpr int no_lip = 255;
    struct Cell {
        std::uint8_t depth = 0;  // pixels below the open top: 1 is the walkable edge, 0 is air
        std::uint8_t material = 0;
    };
    Picture& into;
    const GroundPlan& plan;
    const int left, top, right, bottom, stride;
    std::vector<Cell> cells;  // none as long as all is air

    Cell& cell(int x, int y) { return cells[(y - top + margin_down) * stride + x - left + margin_across]; }
    void set(int x, int y, Colour colour) { into.set(x - left, y - top, colour); }

    template <class Visit>
    void each_tile(Visit visit) {
        // One more tile at each side, because overhangs, corners and buried drawings spill out of
        // their own tile.
        for (int row = tile_at(top - margin_down); row <= tile_at(bottom + margin_down - 1); row++)
            for (int column = tile_at(left) - 1; column <= tile_at(right - 1) + 1; column++) visit(column, row);
    }

    // ---- The shape

    void fill(int from, int to, int y, int material) {
        if (y < top - margin_down || y >= bottom + margin_down) return;
        // New cells are air, and fill() only adds ground, so a dent closed by a neighbouring tile
        // stays closed whichever is shaped first. Where fills overlap, the later one sets the
        // material.
        if (cells.empty()) cells.resize(static_cast<std::size_t>(stride) * (into.height + 2 * margin_down));
        for (int x = std::max(from, left - margin_across); x < std::min(to, right + margin_across); x++)
            cell(x, y) = {no_lip, static_cast<std::uint8_t>(material)};
    }

    void shape(int column, int row) {
        const char tile = plan.at(column, row);
        const int x = column * tile_size, y = row * tile_size, material = plan.material(column, row);
        if (is_wall(tile)) return shape_wall(column, row);
        if (is_slope(tile)) {
            // Row j is j + 1 pixels wide, measured from the right side for '/' and from the left
            // otherwise.
            for (int j = 0; j < tile_size; j++)
                fill(tile == '/' ? x + tile_size - 1 - j : x, tile == '/' ? x + tile_size : x + j + 1, y + j, material);
            return;
        }
        for (int across : {-1, 1})
            for (int down : {-1, 1}) fill_corner(column, row, across, down);
        if (!is_board(tile)) return;
        for (int j = 0; j < board_thickness; j++) {
            auto end = [&](int side) {
                if (plan.wall(column + side, row)) return -3;  // into its dents
                return !is_ground(plan.at(column + side, row)) && (j == 0 || j == board_thickness - 1) ? 1 : 0;
            };
            fill(x + end(-1), x + tile_size - end(1), y + j, material);
        }
    }

    void shape_wall(int column, int row) {
        const int x = column * tile_size, y = row * tile_size, number = plan.material(column, row);
        const Material& material = plan.materials[number];
        const Stuff& stuff = material.stuff;
        const bool open_above = !plan.full(column, row - 1), open_below = !plan.full(column, row + 1);
        const int overhang = material.top.overhang;

        // How much a side gives way in a row of pixels; less than nothing where the lip hangs over.
        auto inset = [&](int side, int j) {
            if (plan.full(column + side, row)) return 0;
            int lip_ends = lip_thickness + 2;
            // With rounding 4 and overhang 2, row 0 gives 2 - 2 = 0, row 4 gives -2, and row 6,
            // the last of the lip, gives -1, which rounds the overhang below as well.
            if (open_above && j < lip_ends)
                return rounded_off(std::min(stuff.rounding, 4), j) - overhang + (overhang > 0 && j == lip_ends - 1);
            // Two rows under the lip give way by the full roughness, so the lip stands out. Below
            // them the dent follows the room's y and runs on from tile to tile.
            int dent = open_above && j < lip_ends + 2 ? stuff.rough : ragged(y + j, 2 * column + side, stuff.rough);
            return dent + (open_below ? rounded_off(stuff.rounding * 3 / 2, tile_size - 1 - j) : 0);
        };
        for (int j = 0; j < tile_size; j++) {
            int from = x + inset(-1, j), to = x + tile_size - inset(1, j);
            if (!open_below || j < tile_size - 5) {
                fill(from, to, y + j, number);
                continue;
            }
            // Over open air the last five rows are cut column by column: a digit of 3 leaves out
            // three rows, and one above 5 still cuts five.
            for (int i = from; i < to; i++)
                if (j < tile_size - digit(stuff.bites, i, row, 11)) fill(i, i + 1, y + j, number);
        }
    }

    // Where a wall meets a floor or a roof. It reaches into both, to close their dents.
    void fill_corner(int column, int row, int across, int down) {
        if (!plan.wall(column + across, row) || !plan.wall(column, row + down)) return;
        if (!plan.wall(column + across, row + down)) return;
        const int material = plan.material(column, row + down);
        const Stuff &stuff = plan.materials[material].stuff,
                    &beside = plan.materials[plan.material(column + across, row)].stuff;
        if (stuff.built || beside.built) return;
        const int radius = down < 0 ? stuff.rounding * 2 : std::min(stuff.rounding, 5);
        const int x = column * tile_size + (across > 0 ? tile_size : 0);
        const int y = row * tile_size + (down > 0 ? tile_size - 1 : 0);
        // j counts away from the roof or floor. Under a roof it starts four rows inside, where
        // bites may have left gaps.
        for (int j = down < 0 ? -4 : 0; j < radius - 1; j++) {
            int width = rounded_off(radius, j);
            if (width == 0) break;
            fill(across > 0 ? x - width : x - 3, across > 0 ? x + 3 : x + width, y - down * j, material);
        }
    }

    // Grass grows on what looks up at the sky, but not in the dents of a wall.
    void measure_depth() {
        // Runs downward, since each pixel counts on from the one above. Solid pixels in the grid's
        // first row keep no_lip and pass it down; their top is too far above the picture for its
        // lip to show.
        for (int y = top - margin_down + 1; y < bottom + margin_down; y++)
            for (int x = left; x < right; x++) {
                Cell& here = cell(x, y);
                if (!here.depth) continue;
                int above = cell(x, y - 1).depth, column = tile_at(x), row = tile_at(y);
                if (above)
                    here.depth = static_cast<std::uint8_t>(std::min(above + 1, no_lip));
                else if (!plan.wall(column, row) || (!plan.full(column, row - 1) && (y & 15) < lip_thickness))
                    here.depth = 1;
            }
    }

    // ---- The colours

    bool edge(const Cell* here) const {
        return here->depth > 1 && !(here[-1].depth && here[1].depth && here[-stride].depth && here[stride].depth);
    }

    // Walls that look to the left catch the light, those that look right or down lie in shade.
    int rim(const Cell* here) const {
        // Looks two and three pixels away, because a pixel right beside air is usually ink. Open
        // to the right and below gives -34 - 24 = -58. margin_across has to cover these three
        // pixels.
        auto open = [&](int step) { return !here[2 * step].depth || !here[3 * step].depth; };
        return 34 * (open(-1) - open(1)) - 24 * open(stride);
    }

    void paint_soil() {
        // Holds each grain after its first use; there is room for material numbers 0 to 9.
        const Grain* grains[10]{};
        for (int y = top; y < bottom; y++)
            for (int x = left; x < right; x++) {
                const Cell* here = &cell(x, y);
                if (!here->depth) continue;
                Colour& pixel = into.at(x - left, y - top);
                if (edge(here)) {
                    pixel = Ink;
                    continue;
                }
                const Material& material = plan.materials[here->material];
                const Stuff& stuff = material.stuff;
                if (!grains[here->material]) grains[here->material] = &grain_of(stuff);
                const Grain::Speck& speck = grains[here->material]->at(x, y);
                // The speck shifts the place where the plan is asked, which breaks up the bands of
                // darkness.
                int dark = std::min((plan.inside(x + speck.right, y + speck.down) + 2) * stuff.fade / 8, stuff.darkest);
                int light = speck.light + stuff.bright - dark + rim(here);
                bool seam = here->material != here[1].material || here->material != here[stride].material;
                // Light from 156 up takes soil[1], below 52 soil[4]. Seams are sought only to the
                // right and below, so their line stays one pixel wide.
                pixel = material.soil[seam ? 4 : 4 - std::clamp(light / 52, 0, 3)];
            }
    }

    // Stones, and now and then something that somebody lost; only where there is soil all round.
    void bury_something(int column, int row) {
        int kind = among(72, column, row, 21);
        // 16 kinds of 72 bury something. Kinds 0 to 9 share drawings 0 and 1, while 10 to 15 take
        // drawings 2 to 7, so eight entries are needed.
        if (kind > 15 || !plan.wall(column, row)) return;
        const Material& material = plan.materials[plan.material(column, row)];
        const Drawing& drawing = material.stuff.buried[kind < 10 ? kind % 2 : kind - 8];
        int x = column * tile_size + among(5, column, row, 22), y = row * tile_size + among(6, column, row, 23);
        if (plan.inside(x, y) < 10 || plan.inside(x + 10, y + 9) < 5) return;
        bool deep = plan.inside(x, y) > 34;
        // A null row ends the drawing early. When deep, each digit moves one tone darker, '2' to
        // soil[3], with 4 as the limit.
        for (int j = 0; j < static_cast<int>(drawing.size()) && drawing[j]; j++)
            for (int i = 0; drawing[j][i]; i++)
                if (char sign = drawing[j][i]; sign != ' ')
                    set(x + i, y + j, sign == '#' ? Ink : material.soil[std::min(sign - '0' + deep, 4)]);
    }

    void paint_lip_and_roots() {
        // Begins above the picture for roots that hang into it and ends below it for blades that
        // stick up into it.
        for (int y = top - 10; y < bottom + 10; y++)
            for (int x = left; x < right; x++) {
                const Cell* here = &cell(x, y);
                if (!here->depth) continue;
                if (here->depth < margin_down && !edge(here))
                    paint_lip(x, y, here->depth, plan.materials[here->material]);
                if (!here[stride].depth) hang_root(x, y + 1, plan.materials[here->material]);
            }
    }

    void paint_lip(int x, int y, int depth, const Material& material) {
        // A fringe digit of 3 makes hang 8: depth 1 takes lip[1], 2 and 3 lip[2], 4 to 7 lip[3], 8
        // lip[4]. Depths 9 and 10 are shadow, and deeper soil stays as painted.
        int hang = lip_thickness + digit(material.top.fringe, x, 0, 5);
        if (depth > hang + 2) return;
        set(x, y,
            depth > hang ? material.soil[4]
                         : material.lip[depth == 1     ? 1
                                        : depth <= 3   ? 2
                                        : depth < hang ? 3
                                                       : 4]);
        if (depth == digit(material.top.spots, x, 0, 8)) set(x, y, plan.look.accent);
        if (depth > 1) return;
        for (int up = digit(material.top.blades, x, 0, 7); up > 0; up--)
            if (!cell(x, y - up).depth) set(x, y - up, material.lip[up > 1 ? 1 : 2]);
    }

    void hang_root(int x, int y, const Material& material) {
        int length = digit(material.stuff.roots, x, tile_at(y), 9);
        for (int j = 0; j < length && y + j < bottom && !cell(x, y + j).depth; j++)
            set(x, y + j,
                material.stuff.roots_of_lip ? material.lip[j + 1 < length ? 3 : 2] : material.soil[j ? 3 : 4]);
    }
};
}

void draw_terrain(Picture& into, int left, int top, const GroundPlan& plan) { Terrain(into, left, top, plan).draw(); }

// The temporary plan lives until draw_terrain() returns, which is as long as Terrain refers to it.
void draw_ground(Picture& into, const TileMap& map, const WorldLook& look) {
    draw_terrain(into, 0, 0, GroundPlan(map, look));
}
