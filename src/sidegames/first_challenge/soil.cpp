// What the five courses are built of: papered hall, tiled kitchen, shingled roof, wine cellar, red velvet cake.
#include "sidegames/first_challenge/soil.h"

namespace {

// Fills a grain by asking a function for the brightness of each pixel. The function is a template
// argument, so weave<paper> is itself an ordinary function without state, and its address can
// stand in a constant.
template <int (*light)(int x, int y)>
void weave(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) grain.light(x, y, light(x, y));
}

// Wallpaper: a leaf with two curls, in rows that are set off from each other.
int paper(int x, int y) {
    // Odd rows are shifted by half a repeat. across and down then run from -16 to 15, with the
    // leaf around the middle.
    const int row = y / 32, across = (x + row % 2 * 16) % 32 - 16, down = y % 32 - 16;
    // The half makes both sides mirror each other: across -1 and 0 both give 0.5. Multiplying by
    // 1.9 squeezes the circle into an upright leaf.
    const double side = std::abs(across + 0.5), leaf = std::hypot(side * 1.9, down + 4.0);
    // Distance from a point beside the stem. Because side has no sign, one ring gives two curls.
    const double curl = std::hypot(side - 7.5, down - 5.5);
    if (leaf < 9) return side < 1 ? 60 : 190;
    if (std::abs(curl - 3.5) < 1 || (side < 1 && down > 4 && down < 13)) return 170;
    return x % 4 == 0 ? 96 : 84;
}

// The joint takes the last column and row of each tile of 16, and is tested first so that nothing
// paints over it. Then come the glint in the corner and the chequered body with a lighter top row.
int tiles(int x, int y) {
    const int across = x % 16, down = y % 16;
    if (across == 15 || down == 15) return 30;
    if (across < 2 && down < 2) return 200;
    return ((x / 16 + y / 16) % 2 ? 128 : 84) + (down < 1 ? 30 : 0);
}

int shingles(int x, int y) {
    const int row = y / 8, across = (x + row % 2 * 6) % 12, down = y % 8;
    // The lower edge is round: about 7 in the middle of a shingle, 4 at its side. What lies below
    // it is the dark gap.
    const double edge = 7 - std::abs(across - 5.5) * std::abs(across - 5.5) / 10;
    if (down > edge || across == 11) return 16;
    return 90 + 14 * (7 - down) + among(30, x / 12, row, 3);
}

// Sponge with cream between its layers.
int velvet(int x, int y) {
    // A layer is 24 rows: four of cream, a dark line, sponge, and a dark line again before the
    // next cream.
    const int down = y % 24;
    if (down < 4) return down == 0 ? 255 : 236;
    if (down == 4 || down == 23) return 40;
    // Dark pores are tried before light crumbs, so a pixel that qualifies for both is dark.
    return 104 + whole(16 * swell(x, y, 8, 8, 5)) + (among(9, x, y, 2) == 0 ? -50 : among(14, x, y, 4) == 0 ? 40 : 0);
}

constexpr const char* scallops[] = {"0123321001233210", "0123321001233210"};
constexpr Ramp lace{0xfff0e8, 0xffb0a0, 0xe04a4c, 0xa0243c};

}

// A const at this level would be private to the file, hence extern. constinit makes sure that the
// value is there before any code runs, so the looks and lands that other files build at the start
// can use it. The named members must keep the order in which Stuff declares them.
extern constinit const Stuff papered_stuff{.weave = weave<paper>,
                                           .bright = 8,
                                           .fade = 9,
                                           .darkest = 70,
                                           .fringe = {scallops[0], scallops[0], scallops[0], scallops[0]},
                                           .rounding = 2,
                                           .rough = 0,
                                           .overhang = 2,
                                           .built = true,
                                           .timber = Gold,
                                           .lip = lace};
extern constinit const Stuff kitchen_stuff{.weave = weave<tiles>,
                                           .bright = 6,
                                           .fade = 9,
                                           .darkest = 74,
                                           .rounding = 1,
                                           .rough = 0,
                                           .overhang = 2,
                                           .built = true,
                                           .timber = Steel,
                                           .soil = Ramp{0xd8707c, 0x8c2c40, 0x501830, 0x240c1c},
                                           .lip = Wood};
extern constinit const Stuff shingle_stuff{
    .weave = weave<shingles>,
    .bright = 10,
    .fade = 10,
    .darkest = 70,
    .fringe = {"0011001100110011", "0011001100110011", "0011001100110011", "0011001100110011"},
    .rounding = 1,
    .rough = 0,
    .overhang = 3,
    .built = true,
    .soil = Ramp{0xa0243c, 0x641430, 0x3a1026, 0x1c0816},
    .lip = Ember};
// The cake differs from the other three: it alone leaves built at its default, is rough and has
// spots. Its four fringe strings all differ, so the edge repeats less plainly.
extern constinit const Stuff velvet_stuff{
    .weave = weave<velvet>,
    .bright = 20,
    .fade = 7,
    .darkest = 60,
    .fringe = {"0022455420012200", "0123421000244210", "0002455422001210", "0122100024554200"},
    .spots = {"0003000000200000", "0000002000000300", "0200000030000000", "0000030000002000"},
    .rounding = 3,
    .rough = 1,
    .overhang = 3,
    .timber = Pink,
    .soil = Ramp{0xd06070, 0xb01c3a, 0x7c142c, 0x4a0c22},
    .lip = Ramp{0xffffff, 0xffe4e0, 0xffb0a0, 0xd8707c}};
