/*
 * Gives each of the six places of the fight its ground, its background and what drifts in its air.
 * The weaving functions fill a grain with light and dark, a `Stuff` joins such a grain to the
 * shape of its edges, and `look_of` adds the colours. `set` then makes a `Land` of the look and
 * hangs a `ClaySet` and some specks behind it. The number given to `set` chooses both the
 * background frame and the kind of specks, so it has to follow the order of the pictures in
 * set_pictures.cpp.
 */
#include "worlds/mind/clay/sets.h"

#include "art/soil.h"
#include "levels/land.h"
#include "levels/specks.h"
#include "runtime/canvas.h"
#include "worlds/mind/clay/set_pictures.h"

class ClaySet : public Instance {
public:
    // The frames are six different places, not a movement. With any speed here the background
    // would run on from the one that `set` has chosen.
    ClaySet() { animation_speed = 0; }
    void draw(Canvas& canvas) override { canvas.sprite(*sprite, frame, 0, 0); }
};
OBJECT(ClaySet, Instance).sprite(sprClaySets).depth(900);

// ---- What he stands on

namespace {

// Rolls of clay laid on each other, slack as they were rolled, with a thumb pressed into them now and then.
void weave_rolls(Grain& grain) {
    constexpr int roll = 16;
    for (int y = 0; y < Grain::size; y++)
        for (int x = 0; x < Grain::size; x++) {
            // `y` is left out of both swells, so all rolls sag alike in a column and stay equally
            // thick.
            const int sag = whole(3 * swell(x, 0, 64, 256, 1) + 1.6 * swell(x, 0, 16, 256, 2));
            // How far down its roll a pixel lies, from 0 to 15/16. Adding `roll` keeps the
            // remainder from turning negative in the top rows when the sag is negative.
            const double down = (y + sag + roll) % roll / double(roll);
            // Only the last of the 16 rows is above 0.93 and becomes the black seam. Before the
            // swell is added, the light falls from 252 at the top over about 198 in the middle to
            // 87 just above the seam.
            grain.light(x, y, down > 0.93 ? 0 : whole(252 - 215 * down * down + 8 * swell(x, y, 32, 8, 3)));
        }
    for (int print = 0; print < 44; print++) {
        const int left = print * 71 % Grain::size, top = among(Grain::size, print, 0, 6);
        for (int y = 0; y < 13; y++)
            for (int x = 0; x < 11; x++) {
                // An oval within 11 by 13 pixels; what lies outside it keeps the clay as it was.
                const double out = std::hypot((x - 5) / 5.5, (y - 6) / 6.5);
                // The ridges are rings round (5, 9), below the middle of the oval at (5, 6), so
                // they appear as arches. Odd rings are darkened strongly, even ones lightened a
                // little.
                if (out < 1) grain.lighten(left + x, top + y, whole(std::hypot(x - 5, y - 9) * 0.8) % 2 ? -52 : 4);
            }
    }
}

// Flakes with a dark gap round each, curled up at their edges; `tilt` makes them lie unevenly.
void weave_flakes(Grain& grain, int size, int tilt, int gap) {
    // `size` has to divide Grain::size, or the cells would not fill the grain and the index below
    // would run past the seeds.
    const int cells = Grain::size / size;
    struct Seed {
        int x, y, light;
    };
    std::vector<Seed> seeds;
    for (int row = 0; row < cells; row++)
        for (int column = 0; column < cells; column++)
            seeds.push_back({among(size, column, row, 1), among(size, column, row, 2),
                             128 + among(2 * tilt, column, row, 3) - tilt});
    for (int y = 0; y < Grain::size; y++)
        for (int x = 0; x < Grain::size; x++) {
            int nearest = 1 << 30, second = nearest, light = 0, right = 0, down = 0;  // squared; to the nearest
            // The eight neighbouring cells are searched too, since a seed near a border can be
            // closer than the pixel's own.
            for (int j = y / size - 1; j <= y / size + 1; j++)
                for (int i = x / size - 1; i <= x / size + 1; i++) {
                    // The index wraps round, so that the grain joins up with itself at its edges.
                    // The distance below uses the unwrapped `i` and `j`, or a seed from the other
                    // side would seem a whole grain away.
                    const Seed& seed = seeds[(j + cells) % cells * cells + (i + cells) % cells];
                    const int across = i * size + seed.x - x, along = j * size + seed.y - y;
                    const int away = across * across + along * along;
                    // Has to come before `nearest` changes: if this seed is closer, the old
                    // nearest becomes the second. Squared distances of 25, 9 and 16 in turn leave
                    // 9 as nearest and 16 as second.
                    second = std::min(second, std::max(away, nearest));
                    if (away > nearest) continue;
                    nearest = away;
                    right = across;
                    down = along;
                    light = seed.light;
                }
            const double away = std::sqrt(nearest), to_gap = std::sqrt(second) - away;
            // Near its border a flake is lighter towards the upper left and darker towards the
            // lower right, as if lit from there. Six pixels straight left of the seed this adds
            // about 50.
            const int edge = to_gap < 4 ? whole(58.0 * (right + down) / (away + 1)) : 0;
            // Where both seeds are almost equally far there is the gap, which overrides the edge.
            // With distances of 3 and 4 the difference is 1, so the pixel is gap.
            grain.light(x, y, to_gap < 1.4 ? gap : light + edge);
        }
}

constexpr const char* rolled_edge = "1111222211112222";

constinit const Stuff slab{.weave = weave_rolls,
                           .bright = 16,
                           .fade = 8,
                           .darkest = 50,
                           .fringe = {rolled_edge, rolled_edge, rolled_edge, rolled_edge},
                           .rounding = 7,
                           .rough = 1,
                           .overhang = 3,
                           .tallest_hollow = 0,
                           .timber = Wood};
// `weave` is given nothing but the grain, so a lambda without captures fills in size, tilt and
// gap.
constinit const Stuff cracked_slab{.weave = [](Grain& grain) { weave_flakes(grain, 16, 16, 0); },
                                   .bright = 12,
                                   .fade = 8,
                                   .darkest = 50,
                                   .rounding = 5,
                                   .rough = 2,
                                   .overhang = 2,
                                   .tallest_hollow = 0};
// Flakes half as wide as on the cracked slab, lying more unevenly, and with gaps that are not
// quite black.
constinit const Stuff dry_clay{.weave = [](Grain& grain) { weave_flakes(grain, 8, 26, 10); },
                               .bright = 12,
                               .fade = 8,
                               .darkest = 50,
                               .rounding = 3,
                               .rough = 2,
                               .overhang = 1,
                               .tallest_hollow = 0};
constinit const Stuff kiln_bricks{.weave =
                                      [](Grain& grain) {
                                          lay_bricks(grain, {8, 14, 20, 92, 18, 255, 20, true});
                                      },
                                  .bright = 14,
                                  .fade = 12,
                                  .darkest = 70,
                                  .rounding = 2,
                                  .rough = 0,
                                  .built = true,
                                  .tallest_hollow = 0,
                                  .timber = Steel};
// The same flakes as on the cracked slab, but their light strays up to 60 from 128 instead of 16,
// so neighbours stand out as separate pieces.
constinit const Stuff shards{.weave = [](Grain& grain) { weave_flakes(grain, 16, 60, 0); },
                             .bright = 10,
                             .fade = 8,
                             .darkest = 60,
                             .rounding = 4,
                             .rough = 3,
                             .overhang = 2,
                             .tallest_hollow = 0};

WorldLook look_of(const Stuff& stuff, const Ramp& lip, const Ramp& soil) {
    // Whatever is not replaced here stays as it is in the rest of her land.
    WorldLook look = mind_look;
    // The copy does not check for room: `lip` and `soil` have to be at least as long as the tones
    // of a ramp.
    std::ranges::copy(lip.tone, look.lip);
    std::ranges::copy(soil.tone, look.soil);
    return look.made_of(stuff);
}

}

// Fine dust hangs in the light, and later ash.
SPECKS(ClayDust, {.colour = 0xf0dcc8, .count = 24, .speed = {0.05, 0.05}, .wanders = 12, .opacity = 0.5});
// Sparks rise, since y grows downwards, and ten times as fast as the dust sinks.
SPECKS(KilnSparks,
       {.colour = Gold[1], .shape = Drifting::glow, .count = 26, .speed = {0.05, -0.5}, .wanders = 8, .blinks = true});

namespace {

Land set(int number, const char* name, const WorldLook& look) {
    Land place = land(name, look);
    // `back()` is the ClaySet just added, so this has to come before the specks are put behind.
    // The number is captured by value because the setup runs after this function has returned.
    place.behind<ClaySet>().backdrops.back().setup = [number](Instance& it) { it.frame = number; };
    return number == 4 ? place.behind<KilnSparks>() : place.behind<ClayDust>();
}

const WorldLook table_look = look_of(slab, {0xf0cca8, 0xc89070, 0x8a5650, 0x5c3646}, Earth);
const WorldLook shelf_look = look_of(plank_stuff, {0xe6b878, 0xb98245, 0x8d5a2e, 0x3e2518}, Wood);
const WorldLook press_look =
    look_of(cracked_slab, {0xe8c0a8, 0xb07868, 0x704858, 0x3a2338}, {0x9a6c60, 0x74504e, 0x4c3240, 0x2c1c2c});
const WorldLook rack_look =
    look_of(dry_clay, {0xe4dcd4, 0xa8a09c, 0x6c6670, 0x3c3844}, {0x8c8480, 0x686068, 0x484250, 0x28242f});
const WorldLook kiln_look =
    look_of(kiln_bricks, {0xfff08a, 0xf28a5e, 0xa02c34, 0x4c1020}, {0xd14b40, 0x6a2430, 0x401624, 0x200a18});
const WorldLook shards_look =
    look_of(shards, {0xffe0c8, 0xd89888, 0x8c5068, 0x4c2c50}, {0xa87074, 0x7c4c60, 0x50304c, 0x2c1c38});

}

// The declarations in sets.h make these constants visible to the rooms; without them `const` would
// keep them in here. They also have to stay below the looks, which are initialised in the order
// they are written.
const Land WorkTable = set(0, "the work table", table_look);
const Land Shelf = set(1, "the shelf", shelf_look);
const Land Press = set(2, "the press", press_look);
const Land DryingRack = set(3, "the drying rack", rack_look);
const Land Kiln = set(4, "the kiln", kiln_look);
const Land Shards = set(5, "among the shards", shards_look);
