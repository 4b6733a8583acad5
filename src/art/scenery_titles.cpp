// The title screens' clouds, and ground that rushes by in the finale.
#include "art/ground.h"
#include "art/scenery.h"
#include "art/scenery_kit.h"

namespace {
// Long soft clouds, each a few rags on top of each other.
void long_clouds(Scenery& s, int count, double top, double spread, Colour light, Colour deep, int seed) {
    // The clouds stand 352 / count pixels apart, each pushed up to 20 to either side. The seed
    // only shifts the sines, so the same seed gives the same sky.
    for (int i = 0; i < count; ++i) {
        // y stays between top and top + spread, as the sine loses its sign; wide runs from 24 to
        // 56.
        double x = i * 352.0 / count + 20 * std::sin(i * 2.0 + seed),
               y = top + spread * std::abs(std::sin(i * 1.7 + seed)), wide = 40 + 16 * std::sin(i * 2.9 + seed);
        // The deep rag goes first, lower and to the right, so that it shows as shade under the
        // light ones.
        s.cloud({x + 6, y + 4}, wide * 0.9, 4.5, deep)
            .cloud({x, y}, wide, 4.5, light)
            .cloud({x - 8, y - 4}, wide * 0.55, 3.5, light);
    }
}
constexpr Colour day = 0xb8e4f4, noon = 0xfff0d8;

// A strip of a world's own ground, as long as a screen; the frames show it a few pixels further on.
void strip(Picture& picture, const WorldLook& look, int frame, std::string_view tiles) {
    Picture ground(picture.width, 32);
    draw_ground(ground, TileMap(tiles), look);
    // Frames 0 to 3 read the ground 0, 4, 8 and 12 pixels further right, so it slides left, and
    // the remainder wraps it round at the edge. Going back to frame 0 stands for a shift of 16,
    // the height of one of the road's two rows.
    for (int y = 0; y < 32; ++y)
        for (int x = 0; x < picture.width; ++x) picture.set(x, 188 + y, ground.at((x + frame * 4) % picture.width, y));
}
constexpr std::string_view flat_road = "                      \n######################";
}

SPRITE(backgroundtitle, whole_layer, [](Scenery& s, int) { long_clouds(s, 5, 20, 80, noon, day, 1); });
SPRITE(backgroundtitle_kaizo, whole_layer,
       [](Scenery& s, int) { long_clouds(s, 5, 20, 80, trial.hills[0], trial.hills[1], 2); });
SPRITE(backgroundtitle_kaizo2, whole_layer,
       [](Scenery& s, int) { long_clouds(s, 6, 14, 90, trial_yes.hills[0], trial_yes.hills[1], 3); });
SPRITE(sprwindowcloud, whole_layer, [](Scenery& s, int) { long_clouds(s, 4, 30, 60, noon, day, 4); });
SPRITE(background1332391, whole_layer,
       [](Scenery& s, int) { long_clouds(s, 6, 24, 110, zadave_vazu.sky[3], zadave_vazu.sky[2], 5); });
SPRITE(Sprite2215, whole_layer, [](Scenery& s, int) { long_clouds(s, 4, 12, 30, noon, day, 6); });
SPRITE(sprIceClouds10, whole_layer,
       [](Scenery& s, int) { long_clouds(s, 5, 16, 46, vuzezerid.sky[3], vuzezerid.sky[2], 7); });
// These may lie as deep as 280, where the title's stop at 100, and they take their tones one sky
// band higher than the clouds of background1332391.
SPRITE(background331_top, whole_layer,
       [](Scenery& s, int) { long_clouds(s, 7, 20, 260, zadave_vazu.sky[2], zadave_vazu.sky[1], 8); });

SPRITE(sprrichesreef_para_floor, {.width = 352, .height = 512, .frames = 4, .animation_speed = 0.2},
       [](Picture& p, int frame) { strip(p, zadave_vazu, frame, flat_road); });
SPRITE(sprice_para_floor, {.width = 352, .height = 512, .frames = 4, .animation_speed = 0.2},
       [](Picture& p, int frame) { strip(p, vuzezerid, frame, flat_road); });
SPRITE(sprrichesreef_para_2, whole_layer, [](Scenery& s, int) {
    const Tones t = tones(zadave_vazu, 2);
    s.hills({.top = 178, .swing = 6, .waves = 3, .form = Scenery::round, .melt = 1}, t.hill, t.nearer);
});
