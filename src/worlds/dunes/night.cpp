/*
 * Gives the dunes a second look for the night, with its own colours, sky and two layers of hills,
 * and offers it as a land for rooms to use. One painter makes both layers from sums of sines, told
 * apart by nearness, height and number of waves. The land then stacks sky, far dunes, near dunes
 * and glow worms behind the level.
 */
#include "worlds/dunes/night.h"

#include "art/scenery_kit.h"
#include "art/sky.h"
#include "effects/backdrops.h"
#include "levels/specks.h"
#include "player/doors.h"

// The materials are those of the day; only colours and sky differ.
const WorldLook night_look{.sky = {0x10163c, 0x1c2c60, 0x34508c, 0x7c84ac},
                           .hills = {0x585c94, 0x464680, 0x343060},
                           .lip = {0xe4d8c8, 0xb8a4a4, 0x8c7490, 0x5c4c74},
                           .soil = {0x94789c, 0x705c84, 0x504068, 0x342a4c},
                           .accent = 0x4aa8dc,
                           .stuff = dunes_look.stuff,
                           .body = {{250, 46}, 15, Cream},
                           .stars = 110};

// Dunes with a sharp crest and one side in the moonlight.
static void moonlit_dunes(Picture& picture, int near, double top, double high, int waves) {
    const Tones t = tones(night_look, near);
    for (int x = 0; x < picture.width; x++) {
        const double along = 2 * std::numbers::pi * x / picture.width;
        const double crest = top - high * std::sin(waves * along + near) - high / 2 * std::sin(along + 2 * near);
        for (int y = whole(crest); y < 260; y++) {
            // The light falls on slopes that go down to the right. It cannot reach deeper than 26
            // pixels below the crest, because the cosine gives at most 1 and below / 26 is taken
            // off.
            const double below = y - crest, lit = -std::cos(waves * along + near - below / 14) - below / 26;
            picture.at(x, y) = below < 1 || lit > 0        ? mix(t.hill, Cream, 0.13)
                               : dithers(x, y, below / 60) ? t.nearer
                                                           : t.hill;
        }
    }
}
SPRITE(sprNightFarDunes, whole_layer, [](Picture& picture, int) {
    Scenery s(picture);
    // The pyramids come first, so that the dunes cover their feet. The lighter face is on the
    // right, like the lit side of the dunes.
    for (auto [x, size] : {Point{92, 40}, {140, 24}}) {
        s.flat({{x, 134 - size}, {x + size, 134}, {x - size, 134}}, 0x4a5490);
        s.flat({{x, 134 - size}, {x + size, 134}, {x + size / 4, 134}}, 0x8088b4);
    }
    moonlit_dunes(picture, 0, 128, 5, 3);
});
SPRITE(sprNightNearDunes, whole_layer, [](Picture& picture, int) { moonlit_dunes(picture, 1, 152, 8, 2); });

SKY(NightSky, night_look);
BACKDROP_LAYER(NightFarDunes, sprNightFarDunes, 0.7, 0);
BACKDROP_LAYER(NightNearDunes, sprNightNearDunes, 0.4, 0);
SPECKS(GlowWorms,
       {.colour = Gold[1], .shape = Drifting::glow, .count = 10, .wanders = 14, .blinks = true, .highest = 90});

// The door is set 8 pixels into its tile both ways, which is the middle of a tile of sixteen.
const Land NightDunes = land("the dunes by night", night_look)
                            .letter<obj_door>('D', 8, 8, exit_door(inn_door))
                            .behind<NightSky, NightFarDunes, NightNearDunes, GlowWorms>();
