// Each set of the show stands on a floor of its own. The colours are the set's.
#include "worlds/trials/studio.h"

namespace {

// Turns small brightness formulas into floor materials. weave() asks its light function for each
// pixel of the grain; because that function is a template argument, each pattern becomes a plain
// function that joinery() can store by pointer. x and y start at 0, so a pattern can use / and %
// on them without meeting a negative number.
template <int (*light)(int x, int y)>
void weave(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) grain.light(x, y, light(x, y));
}

constexpr Stuff joinery(void (*pattern)(Grain&), int rounding = 1) {
    return {.weave = pattern,
            .bright = 10,
            .fade = 10,
            .darkest = 50,
            .rounding = rounding,
            .rough = 0,
            .overhang = 1,
            .built = true};
}

int bath_tiles(int x, int y) {
    const int across = x % 8, down = y % 8;
    if (across == 7 || down == 7) return 50;
    if (across + down == 2 && across * down < 2) return 240;
    return among(6, x / 8, y / 8, 1) == 0 ? 176 : 124;
}

int cheese(int x, int y) {
    const int column = x / 16, row = (y + column % 2 * 8) / 16;
    const double size = 2 + among(4, column, row, 1);
    const double across = x % 16 - 6 - among(4, column, row, 2), down = (y + column % 2 * 8) % 16 - 7.5;
    const double out = std::hypot(across, down) - size;
    // Light comes from the upper left. Inside a hole, the pixels that fall outside the same circle
    // moved by (1, 1.5) are the shaded upper-left wall; the next line lights the lip at the lower
    // right.
    if (out < 0) return std::hypot(across - 1, down - 1.5) > size ? 20 : 90;
    return out < 1 && across + down > 0 ? 230 : 150;
}

// Two sets of diagonal strips, 16 wide, cross to make diamonds. Adding 256 keeps x - y from going
// below zero, where / would round towards zero and make one strip too wide. (0, 0) gives 16 + 16,
// even and dark; (8, 8) gives 17 + 16, odd and light.
int chequers(int x, int y) { return ((x + y + 256) / 16 + (x - y + 256) / 16) % 2 ? 130 : 50; }

int chevrons(int x, int y) {
    const int down = y % 16;
    if (y / 16 % 4 != 0) return down == 15 || x % 64 == 0 ? 20 : x % 64 == 4 && down % 8 == 3 ? 220 : 110;
    return (x + std::abs(down - 8)) % 32 < 12 ? 230 : 60;
}

int girders(int x, int y) {
    const int across = x % 32, down = (y + 12) % 32,
              brace = std::min(std::abs(across - down), std::abs(across + down - 31));
    if (down < 4 || across < 3) return down == 1 && across % 4 == 1 ? 250 : down == 3 || across == 2 ? 100 : 170;
    return brace < 2 ? 130 : 10;
}

int panels(int x, int y) {
    const int across = x % 32, down = (y + 8) % 32, in = std::min({across, 31 - across, down, 31 - down});
    const bool faces_light = across + down > 31;
    if (in == 3) return faces_light ? 190 : 20;
    if (in == 6) return faces_light ? 30 : 180;
    return among(8, x, y / 7, 1) == 0 ? 84 : 120;
}

int padding(int x, int y) {
    const int rising = (x + y) % 16, falling = (x - y + 256) % 16;
    if (rising < 2 && falling < 2) return 250;
    if (rising == 0 || falling == 0) return 20;
    return rising < 5 ? 150 : rising > 12 ? 70 : 110;
}

}

// constinit has these filled in before any start-up code runs, so a look in another file that is
// built from one finds it ready. This needs joinery() to stay constexpr.
constinit const Stuff bath_tile_stuff = joinery(weave<bath_tiles>, 5), cheese_stuff = joinery(weave<cheese>, 7),
                      chequered_stuff = joinery(weave<chequers>), crash_barrier_stuff = joinery(weave<chevrons>),
                      girder_stuff = joinery(weave<girders>), panelled_stuff = joinery(weave<panels>),
                      padded_stuff = joinery(weave<padding>, 3);
