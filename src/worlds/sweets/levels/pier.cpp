// Where the waterfall has washed him up: a grey pier on a grey sea. One petal has blown in under the door.
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/level.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "worlds/sweets/decor.h"
#include "worlds/sweets/land.h"

namespace {

// Paints a dull seaside and sets a room one screen wide in front of it. pier_stuff goes into
// grey_look, which then lends its sky to the clouds and to the land, so the three must be defined
// in that order. draw_sea and draw_cliff fill in the still backdrop, while the waterfall, the lamp
// and the petal are sprites that the room places on the planks.
constexpr Ramp driftwood{0xb0acb0, 0x888490, 0x626074, 0x424258}, rock{0x8890a4, 0x6c748c, 0x565c78, 0x444864};
constexpr Ramp water{0xd4dce0, 0x98a8b8, 0x74849c, 0x546480};
constexpr int horizon = 128;

const Stuff pier_stuff = [] {
    Stuff stuff = plank_stuff;
    stuff.soil = far(driftwood);
    stuff.lip = driftwood;
    return stuff;
}();

const WorldLook grey_look = [] {
    WorldLook look = sweets_look.made_of(pier_stuff);
    std::ranges::copy(std::array<Colour, 4>{0x687088, 0x9098a8, 0xc0c0c8, 0xdcd8d8}, look.sky);
    return look;
}();

// The shade comes from the distance below the horizon, and dithering blends each pair of
// neighbouring tones. At y = 188, near is 1.5 and tone is 1, so the water is half water[3] and
// half water[4]. A crest is one step lighter.
void draw_sea(Scenery& s) {
    for (int y = horizon; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            const double near = (y - horizon) / 40.0;
            const int tone = std::min(whole(std::floor(near)), 1);
            // Crests lie on every third row, in dashes that lengthen towards the viewer: 4 pixels
            // at the horizon, 19 at the bottom.
            const bool crest = y % 3 == 0 && among(9, (x + y * 7) / (4 + (y - horizon) / 6), y, 2) == 0;
            // The pink reflection is centred on x = 300, as is the glow in sprGreyBay, so the two
            // must move together.
            const bool blushes = crest && std::abs(x - 300) < 14 + (y - horizon) / 2;
            s.speck(x, y, blushes ? Colour(0xe4c0d0) : water[2 + tone + dithers(x, y, near - tone) - crest]);
        }
}

void draw_cliff(Scenery& s) {
    for (int y = 0; y < 150; y++) {
        const int edge = whole(76 + y * 0.22 + 9 * swell(0, y, 16, 32, 4) + 3 * swell(0, y, 8, 8, 1));
        for (int x = 0; x < edge; x++) {
            // Adding x / 4 to the row tilts the ledges: they rise one pixel for every four to the
            // right.
            const double ledge = swell(x, y + x / 4, 32, 8, 6);
            s.speck(x, y, rock[x > edge - 4 && ledge > -0.3 ? 1 : ledge > 0.35 ? 2 : ledge > -0.35 ? 3 : 4]);
        }
    }
}

}

SPRITE(sprGreyBay, view_sized(), [](Scenery& s, int) {
    s.cloud({190, 40}, 70, 6, grey_look.sky[1])
        .cloud({270, 72}, 60, 5, grey_look.sky[2])
        .cloud({150, 96}, 50, 3, grey_look.sky[3]);
    s.glow({300, horizon}, 52, 0xf4ccd8);
    for (auto [x, size] : {std::pair{278.0, 7.0}, {322, 9}, {298, 14}})
        s.ball({x, horizon}, size * 1.3, size, 0xd0acc4);
    // The sea repaints each pixel from the horizon down, which cuts the glow and the islands off
    // at the waterline. It has to follow them.
    draw_sea(s);
    draw_cliff(s);
    for (int x = 12; x < 352; x += 55) {
        // A brace runs from this post to the next, 55 pixels on. The posts are drawn over its
        // ends.
        s.flat({{x + 3.0, 186}, {x + 58.0, 208}, {x + 58.0, 211}, {x + 3.0, 189}}, driftwood[4]);
        s.ball({x + 4.0, 217}, 10, 2, water[2]).box(x, 160, 8, 57, driftwood[3]).box(x, 160, 2, 57, driftwood[2]);
        s.box(x, 159, 8, 2, driftwood[1]).box(x - 1, 165, 10, 1, Bone[2]).box(x - 1, 167, 10, 1, Bone[2]);
    }
});

SPRITE(sprLastOfTheFall, {.width = 84, .height = 160, .origin = {42, 0}, .frames = 4}, [](Scenery& s, int pose) {
    for (int y = 0; y < 146; y++)
        for (int x = 24 - y / 30; x < 58 + y / 24; x++) {
            // The pattern repeats after 32 rows and slips down 8 with each pose, so four poses
            // close the loop. The added 32 keeps the remainder from going negative at pose 3,
            // where 24 is taken away.
            const int streak = (y + 32 - pose * 8 + among(32, x / 2, 0, 3)) % 32;
            s.speck(x, y, streak < 11 ? water[1] : streak < 25 ? mix(water[1], water[2], 0.55) : water[2]);
        }
    for (int i = 0; i < 9; i++) {
        const double size = 5 + 4 * wave(i, 16) + wave(pose + i, 4);
        s.ball({9.0 + i * 8, 148}, size + 1, size, water[2]).ball({8.0 + i * 8, 146}, size, size - 1, water[1]);
    }
});
MOVES(sprLastOfTheFall, {.poses = 4, .pace = 5});

SPRITE(sprPierLamp, standing(30, 78, 1), [](Figure& f, int) {
    f.limb({{12, 78}, {12, 10}, {15, 4}, {21, 4}, {23, 9}}, 1.3, far(driftwood))
        .block({12, 74}, {4, 4}, far(driftwood));
    f.flat({{17, 14}, {23, 8}, {29, 14}}, driftwood[4]).dot({19, 14}, Cream, 8, 8).dot({19, 22}, driftwood[4], 8, 2);
    f.ball({12, 48}, 9, Bone).block({12, 48}, 4.5, Ramp(Colour{}), 2).dot({11, 43}, driftwood[3], 2, 10);  // a lifebelt
    f.dot({3, 46}, driftwood[2], 4, 4).dot({17, 46}, driftwood[2], 4, 4).outline(Colour{});
});

SPRITE(sprFirstPetal, standing(14, 9, 1), [](Figure& f, int) {
    f.form({{1, 8, cusp}, {5, 3}, {12, 1, cusp}, {10, 4, cusp}, {13, 5, cusp}, {8, 8.5}}, Pink).outline(Colour{});
});
MOVES(sprFirstPetal, {.leans = 1.5});

SKY(GreyMorning, grey_look);
BACKDROP_LAYER(GreyBay, sprGreyBay, 0, 0);
SPECKS(Spray, {.colour = water[1], .count = 26, .speed = {0.5, 0.15}});
static const Land Pier = sweets_letters("the pier", grey_look).behind<GreyMorning, GreyBay, Spray>();

ROOM(roomRestarea_Pink, Pier) {
    plan.entry([] { loop(snd_windblow); })  // until the thunder
        .map(R"(
   P      S        D
######################
.
.
)");
    after_a_continue(plan, [] { global.world4locationdisplay = true; });
    plan.like(any_level);
    // These are the two rows under the planks, marked by dots on the map, over the full 22
    // columns. Left open, they show the sea.
    nothing_behind(plan, {0, 12, 21, 13});
    landmark(plan, sprLastOfTheFall, 2.7, 0);
    decorate(plan, {{sprPierLamp, 13}, {sprFirstPetal, 17.8}});
}
