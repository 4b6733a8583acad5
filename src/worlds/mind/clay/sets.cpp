#include "worlds/mind/clay/sets.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/soil.h"
#include "levels/land.h"
#include "levels/specks.h"
#include "runtime/canvas.h"

namespace {

// ---- Behind her: fog, and in it what a child needs who works with clay

using Fog = std::array<Colour, 6>;  // deep to light

Picture fogged(const Fog& fog, Point light, double reach) {
    Picture picture(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            const double near = std::exp(-std::hypot((x - light.x) / reach, (y - light.y) / reach / 0.7));
            const double cloud = brush::lumps(x / 60.0, y / 22.0, 4) + 0.5 * brush::lumps(x / 25.0, y / 11.0, 5);
            picture.at(x, y) = brush::shade(fog, 0.05 + 0.75 * near + 0.18 * cloud, x, y);
        }
    return picture;
}

// What stands in it, the nearer the darker.
Ramp in_fog(const Fog& fog, int depth) {
    return {fog[3 - depth], fog[2 - depth], mix(fog[2 - depth], fog[0], 0.5), fog[0]};
}

void brush_jar(Figure& f, double x, double foot, const Ramp& ramp) {
    for (int i = 0; i < 4; i++) {
        const Point top{x - 19 + 12 * i, foot - 108 + 17 * (i * 2 % 3)};
        f.limb({x - 4 + 3 * i, foot - 30}, top, 2, ramp).ball(top - Point{0, 6}, {4, 10}, ramp);
    }
    f.block({x, foot - 22}, {17, 24}, ramp, 6).ring({x, foot - 42}, {15, 4}, ramp[1]);
}
void rolling_pin(Figure& f, Point foot, double tilt, const Ramp& ramp) {
    f.group({.at = foot, .tilt = tilt}, [&] { f.limb({0, 0}, {0, -132}, 4, ramp).block({0, -66}, {14, 46}, ramp, 5); });
}
void scissors(Figure& f, Point tip, const Ramp& ramp) {
    for (double side : {-1, 1}) {
        f.limb(tip, tip + Point{12 * side, -92}, {2, 5}, ramp);
        f.ring(tip + Point{17 * side, -108}, {11, 15}, ramp[1]).ring(tip + Point{17 * side, -108}, {10, 14}, ramp[2]);
    }
}
// Her elder sisters. They were not good enough.
void first_attempt(Figure& f, Point middle, double size, const Ramp& ramp, int kind) {
    f.group({.at = middle, .tilt = 9.0 * (kind % 3 - 1), .scale = size}, [&] {
        f.ball({0, 0}, {18, 16}, ramp);
        for (int i = 0; i < 5; i++)
            f.limb({-12.0 + 6 * i, -11}, {-15 + 7.5 * i, -24.0 - kind % 2 * 3}, {2.5, 0.6}, ramp);
        f.ball({-7, -2}, {4, 3}, ramp[4]).ball({7.0 - kind % 2, -3}, {3, 4}, ramp[4]);
        f.ball({0, 9}, {5.0 + kind % 3, 2.0 + kind % 2 * 2}, ramp[4]);
    });
}

}

constexpr Fog morning{0x3c3644, 0x544c5c, 0x6b6470, 0x857d89, 0x9d95a0, 0xb9b0b6};
constexpr Fog shelf_light{0x2c3440, 0x3c4654, 0x54606c, 0x6e7c86, 0x8a98a0, 0xa8b4b8};
constexpr Fog plum{0x2a2034, 0x3c3048, 0x54445e, 0x6e5a74, 0x8a728a, 0xa88ea0};
constexpr Fog dusk{0x12101c, 0x1c1a2a, 0x282638, 0x383648, 0x4c4a5c, 0x646072};
constexpr Fog fire_light{0x12060e, 0x2a0a1c, 0x4a0e24, 0x7a1a2c, 0xb83c34, 0xec7c4c};
constexpr Fog dawn{0x17112c, 0x2c2048, 0x4c3660, 0x825078, 0xc47c88, 0xf4bc9c};

SPRITE(sprClaySets, brush::whole_view(6), [](Picture& whole_picture, int set) {
    constexpr Fog fogs[] = {morning, shelf_light, plum, dusk, fire_light, dawn};
    constexpr Point lights[] = {{60, 40}, {300, 30}, {176, 150}, {40, 10}, {176, 190}, {250, 110}};
    const Fog& fog = fogs[set];
    Picture picture = fogged(fog, lights[set], set == 4 ? 130 : 170);
    const Ramp far = in_fog(fog, 0), near = in_fog(fog, 1);
    {
        Figure f(picture);
        f.outline({});
        if (set == 0) {
            f.flat({{0, 164}, {352, 158}, {352, 224}, {0, 224}}, far[2]).stroke({{0, 164}, {352, 158}}, far[1]);
            brush_jar(f, 28, 178, near);
            rolling_pin(f, {322, 186}, 8, near);
            for (double x : {120, 150, 230}) f.ball({x, 168}, {9, 6}, far);
        }
        if (set == 1) {
            for (double y : {52, 118})
                f.flat({{0, y}, {352, y}, {352, y + 7}, {0, y + 7}}, far[2]).stroke({{0, y}, {352, y}}, far[1]);
            scissors(f, {326, 190}, near);
            for (int i = 0; i < 6; i++)
                f.block({8.0 + 9 * i, 92.0 - 3 * (i % 3)}, {4, 26.0 + 3 * (i % 3)}, i % 2 ? near : far, 9);
            for (double x : {90, 134, 210, 262}) f.block({x, 176}, {13, 16}, far, 5).ring({x, 163}, {11, 3}, far[1]);
        }
        if (set == 2)
            for (int i = 0; i < 16; i++) {
                const Point palm{12.0 + 46 * (i % 8) + 20 * (i / 8), 40.0 + 112 * (i / 8)};
                f.ball(palm, {9, 10}, far);
                for (int finger = 0; finger < 4; finger++)
                    f.limb(palm + Point{-7.0 + 5 * finger, -6}, palm + Point{-10.0 + 7 * finger, -19}, 2.4, far);
                f.limb(palm + Point{7, 2}, palm + Point{15, -4}, 2.6, far);
            }
        if (set == 3) {
            for (double y : {84, 172})
                f.flat({{0, y}, {352, y}, {352, y + 6}, {0, y + 6}}, near[2]).stroke({{0, y}, {352, y}}, far[1]);
            for (int i = 0; i < 9; i++) first_attempt(f, {16.0 + 40 * i, 158}, 0.8, far, i);
            first_attempt(f, {26, 68}, 1, far, 4);
            first_attempt(f, {326, 68}, 1, far, 2);
        }
        if (set == 4) {
            for (int row = 0; row < 14; row++)
                for (int brick = 0; brick < 13; brick++) {
                    const Point at{brick * 30.0 - row % 2 * 15, row * 16.0};
                    if (std::hypot((at.x + 14 - 176) / 150, (at.y - 190) / 180) < 1) continue;
                    f.block(at + Point{14, 7}, {14, 7}, near, 9);
                }
        }
        if (set == 5) {
            f.flat({{210, 20}, {342, 28}, {342, 164}, {210, 160}}, fog[5]);
            for (int i = 0; i < 3; i++)
                f.limb({210.0 + 66 * i, 20.0 + 4 * i}, {210.0 + 66 * i, 160.0 + 2 * i}, 3, near);
            for (int i = 0; i < 3; i++) f.limb({210, 20.0 + 70 * i}, {342, 28.0 + 68 * i}, 3, near);
            brush_jar(f, 24, 190, near);
        }
    }
    whole_picture = brush::with_margin(picture);
});

class ClaySet : public Instance {
public:
    ClaySet() { animation_speed = 0; }
    void draw(Canvas& canvas) override { canvas.sprite(*sprite, frame, 0, 0); }
};
OBJECT(ClaySet, Instance).sprite(sprClaySets).depth(900);

// ---- What he stands on

namespace {

void weave_slab(Grain& grain) {
    for (int y = 0; y < Grain::size; y++)
        for (int x = 0; x < Grain::size; x++) grain.light(x, y, 140 + whole(9 * swell(x, y, 32, 8, 1)));
    for (int print = 0; print < 26; print++) {
        const int left = among(Grain::size, print, 0, 2), top = among(Grain::size, print, 0, 3);
        for (int y = 0; y < 11; y++)
            for (int x = 0; x < 9; x++) {
                const double out = std::hypot((x - 4) / 4.5, (y - 5) / 5.5);
                if (out < 1) grain.lighten(left + x, top + y, whole(std::hypot(x - 4, y - 8)) % 2 ? -34 : 10);
            }
    }
}

// Flakes with a dark gap round each; `tilt` makes them lie unevenly.
void weave_flakes(Grain& grain, int size, int tilt, int gap) {
    const int cells = Grain::size / size;
    for (int y = 0; y < Grain::size; y++)
        for (int x = 0; x < Grain::size; x++) {
            double nearest = 1e9, second = 1e9;
            int light = 0;
            for (int j = y / size - 1; j <= y / size + 1; j++)
                for (int i = x / size - 1; i <= x / size + 1; i++) {
                    const int column = (i + cells) % cells, row = (j + cells) % cells;
                    const double away = std::hypot(i * size + among(size, column, row, 1) - x,
                                                   j * size + among(size, column, row, 2) - y);
                    second = std::min(second, std::max(away, nearest));
                    if (away > nearest) continue;
                    nearest = away;
                    light = 128 + among(2 * tilt, column, row, 3) - tilt;
                }
            grain.light(x, y, second - nearest < 1.4 ? gap : light);
        }
}

constexpr const char* rolled_edge = "1111222211112222";

constinit const Stuff slab{.weave = weave_slab,
                           .bright = 16,
                           .fade = 8,
                           .darkest = 50,
                           .fringe = {rolled_edge, rolled_edge, rolled_edge, rolled_edge},
                           .rounding = 7,
                           .rough = 1,
                           .overhang = 3,
                           .tallest_hollow = 0,
                           .timber = Wood};
constinit const Stuff cracked_slab{.weave = [](Grain& grain) { weave_flakes(grain, 16, 16, 0); },
                                   .bright = 12,
                                   .fade = 8,
                                   .darkest = 50,
                                   .rounding = 5,
                                   .rough = 2,
                                   .overhang = 2,
                                   .tallest_hollow = 0};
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
constinit const Stuff shards{.weave = [](Grain& grain) { weave_flakes(grain, 16, 60, 0); },
                             .bright = 10,
                             .fade = 8,
                             .darkest = 60,
                             .rounding = 4,
                             .rough = 3,
                             .overhang = 2,
                             .tallest_hollow = 0};

WorldLook look_of(const Stuff& stuff, const Ramp& lip, const Ramp& soil) {
    WorldLook look = mind_look;
    std::ranges::copy(lip.tone, look.lip);
    std::ranges::copy(soil.tone, look.soil);
    return look.made_of(stuff);
}

}

// Fine dust hangs in the light, and later ash.
SPECKS(ClayDust, {.colour = 0xf0dcc8, .count = 24, .speed = {0.05, 0.05}, .wanders = 12, .opacity = 0.5});
SPECKS(KilnSparks,
       {.colour = Gold[1], .shape = Drifting::glow, .count = 26, .speed = {0.05, -0.5}, .wanders = 8, .blinks = true});

namespace {

Land set(int number, const char* name, const WorldLook& look) {
    Land place = land(name, look);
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

const Land WorkTable = set(0, "the work table", table_look);
const Land Shelf = set(1, "the shelf", shelf_look);
const Land Press = set(2, "the press", press_look);
const Land DryingRack = set(3, "the drying rack", rack_look);
const Land Kiln = set(4, "the kiln", kiln_look);
const Land Shards = set(5, "among the shards", shards_look);
