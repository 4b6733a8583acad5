#include "art/ground.h"

#include <array>

#include "art/palette.h"
#include "art/soil.h"

// The ground is first a shape: every pixel knows how deep it lies below the open sky and how far from any air.
// Soil, edge and lip are then painted by these two numbers, so slopes, ledges, caves and corners need no tiles
// of their own. What differs from world to world is the Style: a way to weave soil and some rows of digits.

namespace {
constexpr int far_inside = 100;  // beyond this many pixels from the air, soil is soil

// ---- Styles

// A small drawing in the soil, rows of up to 16 signs: 1 to 4 are soil tones, # is ink, a space leaves what is there.
using Drawing = std::array<const char*, 10>;

constexpr const char* none = "0000000000000000";

struct Style {
    Weave* weave;
    int bright, fade, darkest;  // light added to all; what 8 pixels away from the air take; the most that is taken

    // One digit a column, four tiles to choose from.
    const char* fringe[4] = {none, none, none, none};  // how much further than 5 pixels the lip hangs down
    const char* blades[4] = {none, none, none, none};  // what stands up on it
    const char* spots[4] = {none, none, none, none};   // how deep a spot of the world's accent lies in it; 0: none
    const char* bites[4] = {none, none, none, none};   // how much is missing from undersides
    const char* roots[4] = {none, none, none, none};   // what hangs from them
    bool roots_of_lip = false;                         // icicles and weed, not roots
    Drawing buried[8]{};                               // the first two are common
};

// In the order of Stuff.
constexpr Style styles[] = {
    // earth: pebbles, things from older picnics, and a burrow with somebody at home
    {.weave = weave_earth,
     .bright = 16,
     .fade = 20,
     .darkest = 118,
     .fringe = {"1021301203102130", "2130210312013021", "0213102130120312", "3102013021302102"},
     .blades = {"0000102000000000", "0201300000000010", "0000000000201000", "0010000001302000"},
     .bites = {"0000110000111000", "0100000110000000", "0011100000011000", "0000011100000110"},
     .roots = {"0000000200000000", "0003000000100000", none, "0000000001020000"},
     .buried = {{" 1122", "122233", "222334", " 3344"},
                {" 122", "12233", " 334"},
                {"2 2 2", "2 2 2", "22222", " 333", "  2", "  2", "  2", "  3", "  3"},
                {" 12", "1  2222222", " 22  3 3 3", "12  3333333", " 2"},
                {"   11", "  1  2", "11222233", "12222222 3", " 2222223 3", " 22222333", "  33333"},
                {"11     22", "122222223", " 2333333", "22     33"},
                {"  2333", " 2####3", "2######4", "2#1##1#4", "3######4", " 444444"},
                {"2", "22", " 23  2", "  2 23", "  322", "   2", "   23", "    3"}}},
    // sand: ice cream, lollies, a comb, a shell
    {.weave = weave_sand,
     .bright = 34,
     .fade = 12,
     .darkest = 66,
     .fringe = {"0011110001111000", "1100011110000111", "0111100001111100", "0000111110001111"},
     .bites = {"0001111000011000", "0000111000000110", "0011000001110000", "0111000000111000"},
     .buried = {{" 121", "12121", "12121", " 131"},
                {"  1", "  2", "11211", " 222", " 3 3"},
                {" 1111", "111112", "113112", "131312", " 11122", "  112", "  112", "  122", "   2"},
                {"     111", "   11222", "1111223", " 222333"},
                {" 111", "12221", "12221", "12221", " 111", "  3", "  3", "  3"},
                {"1 1 1 1", "2222222", "1 1 1 1"}}},
    // snow: a fish, a boot, a letter
    {.weave = weave_ice,
     .bright = 22,
     .fade = 12,
     .darkest = 70,
     .fringe = {"3444301344443013", "4443013555431034", "4301344430135554", "4301344443101344"},
     .blades = {none, "0001111100000000", none, "0000000011111000"},
     .bites = {"0001100000110000", "0000011000000000", "0000000001100000", "0011000000001100"},
     .roots = {"0010300002000000", "0000000030100000", "0003010000000000", "0000002003010000"},
     .roots_of_lip = true,
     .buried = {{" 12", "1223", " 33"},
                {"  1", " 122", "12233", " 33"},
                {"   1111", " 11222211 1", "1 322222211", "1122222211 1", "  111111"},
                {"111", "122", "122", "12211", "122221", "333333"},
                {"11111111", "12222221", "11222211", "1 1111 1", "11111111"},
                {" 1 1 1", "  111", "1111111", "  111", " 1 1 1"}}},
    // masonry: drains
    {.weave = weave_masonry,
     .bright = 22,
     .fade = 14,
     .darkest = 84,
     .fringe = {"0120001310000210", "1200013200001000", "0001210000230100", "2100001001320001"},
     .blades = {"0000203000000000", "0020000000030200", none, "0302000000002000"},
     .bites = {none, "0000000000000110", "0111000000000000", none},
     .roots = {"0000040000200000", "0300000000000000", "0000000050300000", none},
     .roots_of_lip = true,
     .buried = {{" 11", "1221", "1221", " 33"},
                {"1 1", " 2", "1 1"},
                {" 1111", "1####1", "1#  #1", "1####1", " 1221"},
                {"  11", " 1##1", "1####1", "1#11#1", "1####1", "111111"}}},
    // biscuit: crumbs are missing, and one smiles
    {.weave = weave_biscuit,
     .bright = 22,
     .fade = 8,
     .darkest = 56,
     .fringe = {"0022202455420022", "0244420002220000", "2220245665420022", "0022200244420000"},
     .spots = {"0003000000200000", "0000002000000300", "0200000030000000", "0000030000002000"},
     .bites = {"0001000000110000", "0110000001000000", "0000010000000100", "0000001100000010"},
     .buried = {{"33", "34"}, {" 34", "334"}, {"4  4", "", "4  4", " 44"}}},
    // cloud
    {.weave = weave_cloud,
     .bright = 40,
     .fade = 8,
     .darkest = 50,
     .fringe = {"0233332033333320", "3333202333320233", "2333333202333202", "0233320233333202"},
     .blades = {none, "0001111110000000", "0000000011111000", none},
     .bites = {"4210001242100124", "4210012421000124", "4210000012421024", "4200124210000124"}},
    // concrete: cracks, and days counted in fives
    {.weave = weave_concrete,
     .bright = 22,
     .fade = 8,
     .darkest = 56,
     .bites = {none, none, none, "0000011000000000"},
     .buried = {{"4", " 4", " 44", "   4", "   44"},
                {"  4", " 4", " 4", "4"},
                {"4 4 4 4", "4 4 4 4", "4 4 4 4", "4444444", "4 4 4 4"}}},
    // dream
    {.weave = weave_dream,
     .bright = 20,
     .fade = 8,
     .darkest = 44,
     .fringe = {"0010010100100101", "0100101001010010", "1001001010010100", "0010100100101001"},
     .bites = {"3210012321001232", "3210001232100123", "3210012321001232", "3200123210001232"}},
    // hell: bulbs along the stage's edge
    {.weave = weave_hell,
     .bright = 20,
     .fade = 12,
     .darkest = 80,
     .fringe = {"0000111100001111", "0000111100001111", "0000111100001111", "0000111100001111"},
     .spots = {"0040000000400000", "0040000000400000", "0040000000400000", "0040000000400000"},
     .bites = {none, "0000110000000000", none, "0000000001100000"}},
};

class Ground {
public:
    Ground(Picture& into, const TileMap& map, const WorldLook& look)
        : into(into),
          map(map),
          look(look),
          style(styles[static_cast<int>(look.stuff)]),
          width(map.columns * tile_size),
          height(map.rows * tile_size),
          depth(static_cast<std::size_t>(width) * static_cast<std::size_t>(height)),
          inside(depth.size()) {}

    void draw() {
        style.weave(grain);
        shape();
        measure_depth();
        measure_inside();
        paint_soil();
        bury_things();
        paint_lip();
        hang_roots();
    }

private:
    Picture& into;
    const TileMap& map;
    const WorldLook& look;
    const Style& style;
    const int width, height;
    std::vector<std::uint8_t> depth;   // pixels below the open top: 1 is the walkable edge, 0 is air
    std::vector<std::uint8_t> inside;  // pixels from the nearest air
    Grain grain;

    std::size_t place(int x, int y) const { return static_cast<std::size_t>(y) * width + x; }
    static bool full(char tile) { return tile == '#' || tile == '/' || tile == '\\'; }
    static int digit(const char* const (&rows)[4], int x, int row, std::uint32_t seed) {
        return rows[among(4, x / tile_size, row, seed)][x % tile_size] - '0';
    }

    void shape() {
        for (int row = 0; row * tile_size < height; ++row)
            for (int column = 0; column * tile_size < width; ++column) {
                char tile = map.at(column, row);
                if (!full(tile) && tile != '=') continue;
                for (int i = 0; i < tile_size; ++i) {
                    int x = column * tile_size + i;
                    int top = 0, bottom = tile == '=' ? 6 : tile_size;
                    if (tile == '/') top = tile_size - 1 - i;
                    if (tile == '\\') top = i;
                    // Worn undersides, but never so far that the edge on which one walks breaks through.
                    if (tile != '=' && !full(map.at(column, row + 1)))
                        bottom = std::max(bottom - digit(style.bites, x, row, 11), std::min(top + 6, bottom));
                    for (int j = top; j < bottom; ++j) depth[place(x, row * tile_size + j)] = 1;
                }
            }
    }

    void measure_depth() {
        for (int x = 0; x < width; ++x)
            if (depth[place(x, 0)] && full(map.at(x / tile_size, -1))) depth[place(x, 0)] = 255;
        for (int y = 1; y < height; ++y)
            for (int x = 0; x < width; ++x) {
                std::uint8_t& here = depth[place(x, y)];
                if (here) here = static_cast<std::uint8_t>(std::min(depth[place(x, y - 1)] + 1, 255));
            }
    }

    // Two sweeps, in each of which the distance grows by one a pixel. Beyond the room the ground goes on.
    void measure_inside() {
        for (std::size_t i = 0; i < inside.size(); ++i) inside[i] = depth[i] ? far_inside : 0;
        auto step = [&](int x, int y, bool edge_x, int dx, bool edge_y, int dy) {
            std::uint8_t& here = inside[place(x, y)];
            if (!here) return;
            int beside = edge_x ? far_inside : inside[place(x + dx, y)],
                over = edge_y ? far_inside : inside[place(x, y + dy)];
            here = static_cast<std::uint8_t>(std::min<int>(here, std::min(beside, over) + 1));
        };
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x) step(x, y, x == 0, -1, y == 0, -1);
        for (int y = height - 1; y >= 0; --y)
            for (int x = width - 1; x >= 0; --x) step(x, y, x == width - 1, 1, y == height - 1, 1);
    }

    int away(int x, int y) const { return inside[place(std::clamp(x, 0, width - 1), std::clamp(y, 0, height - 1))]; }
    bool edge(int x, int y) const { return inside[place(x, y)] == 1 && depth[place(x, y)] > 1; }

    // Walls that look to the left catch the light, those that look right or down lie in shade.
    int rim(int x, int y) const {
        if (away(x, y) > 3) return 0;
        return 34 * sign(away(x + 1, y) - away(x - 1, y)) + 24 * std::min(0, sign(away(x, y + 1) - away(x, y - 1)));
    }

    void paint_soil() {
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x) {
                if (!inside[place(x, y)]) continue;
                const Grain::Speck& speck = grain.at(x, y);
                int dark = std::min(away(x + speck.right, y + speck.down) * style.fade / 8, style.darkest);
                int light = speck.light + style.bright - dark + rim(x, y);
                into.set(x, y, edge(x, y) ? Ink : look.soil[3 - std::clamp(light / 52, 0, 3)]);
            }
    }

    // Stones, and now and then something that somebody lost; only where there is soil all round.
    void bury_things() {
        for (int row = 0; row * tile_size < height; ++row)
            for (int column = 0; column * tile_size < width; ++column) {
                int kind = among(72, column, row, 21);
                const Drawing& drawing = style.buried[kind < 10 ? kind % 2 : kind < 16 ? kind - 8 : 0];
                if (kind > 15 || !drawing[0]) continue;
                int left = column * tile_size + among(6, column, row, 22),
                    top = row * tile_size + among(6, column, row, 23);
                if (away(left, top) > 9 && away(left + 10, top + 9) > 3)
                    inlay(drawing, left, top, away(left, top) > 34);
            }
    }

    void inlay(const Drawing& drawing, int left, int top, bool deep) {
        for (int j = 0; j < static_cast<int>(drawing.size()) && drawing[j]; ++j)
            for (int i = 0; drawing[j][i]; ++i)
                if (char sign = drawing[j][i]; sign != ' ')
                    into.set(left + i, top + j, sign == '#' ? Ink : look.soil[std::min(sign - '1' + deep, 3)]);
    }

    void paint_lip() {
        for (int x = 0; x < width; ++x) {
            int hang = 5 + digit(style.fringe, x, 0, 5), blade = digit(style.blades, x, 0, 7),
                spot = digit(style.spots, x, 0, 8);
            for (int y = 0; y < height; ++y) {
                int below = depth[place(x, y)];
                if (below == 0 || below > hang + 2 || edge(x, y)) continue;
                if (below > hang)
                    into.set(x, y, look.soil[3]);
                else
                    into.set(x, y, look.lip[below == 1 ? 0 : below <= 3 ? 1 : below < hang ? 2 : 3]);
                if (below == spot) into.set(x, y, look.accent);
                for (int up = below == 1 ? blade : 0; up > 0; --up) into.set(x, y - up, look.lip[up > 1 ? 0 : 1]);
            }
        }
    }

    void hang_roots() {
        for (int y = 1; y < height; ++y)
            for (int x = 0; x < width; ++x) {
                if (depth[place(x, y)] || !depth[place(x, y - 1)]) continue;
                int length = digit(style.roots, x, y / tile_size, 9);
                for (int j = 0; j < length; ++j)
                    into.set(x, y + j, style.roots_of_lip ? look.lip[j + 1 < length ? 2 : 1] : look.soil[j ? 2 : 3]);
            }
    }
};
}

void draw_ground(Picture& into, const TileMap& map, const WorldLook& look) { Ground(into, map, look).draw(); }
