// The last chase: ground that races past.
#include "art/ground.h"
#include "art/scenery_kit.h"
#include "effects/backdrops.h"

namespace {
// A strip of a world's own ground, as long as a screen; the frames show it a few pixels further on.
void strip(Picture& picture, const WorldLook& look, int frame, std::string_view tiles) {
    Picture ground(picture.width, 32);
    draw_ground(ground, TileMap(tiles), look);
    for (int y = 0; y < 32; ++y)
        for (int x = 0; x < picture.width; ++x) picture.set(x, 188 + y, ground.at((x + frame * 4) % picture.width, y));
}
constexpr std::string_view flat_road = "                      \n######################";
}

SPRITE(sprrichesreef_para_floor, {.width = 352, .height = 512, .frames = 4, .animation_speed = 0.2},
       [](Picture& p, int frame) { strip(p, picnic_look, frame, flat_road); });
SPRITE(sprice_para_floor, {.width = 352, .height = 512, .frames = 4, .animation_speed = 0.2},
       [](Picture& p, int frame) { strip(p, frost_look, frame, flat_road); });
SPRITE(sprrichesreef_para_2, whole_layer, [](Scenery& s, int) {
    const Tones t = tones(picnic_look, 2);
    s.hills({.top = 178, .swing = 6, .waves = 3, .form = Scenery::round, .melt = 1}, t.hill, t.nearer);
});

BACKDROP_LAYER(objLayer_FinaleFloor1854, sprrichesreef_para_floor, 0.4, 0, -3, 0.2);
BACKDROP_LAYER(objLayer_FinaleFloorice, sprice_para_floor, 0.4, 0, -5, 0.2);
BACKDROP_LAYER(objLayer_FinaleFloor2, sprrichesreef_para_2, 0.4, 0, -3);
