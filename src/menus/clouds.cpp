// The title screens' clouds.
#include "menus/clouds.h"

#include "art/scenery_kit.h"
#include "effects/backdrops.h"

namespace {
// Long soft clouds, each a few rags on top of each other.
void long_clouds(Scenery& s, int count, double top, double spread, Colour light, Colour deep, int seed) {
    // Sines of the number and the seed replace chance, so a seed gives the same sky each time.
    // Clouds stand 352 / count apart, shifted by up to 20, and the absolute value keeps their
    // middle between top and top + spread. With count 5, top 20, spread 80 and seed 1 the first
    // lies at about x 17, y 87, and is 53 wide.
    for (int i = 0; i < count; ++i) {
        double x = i * 352.0 / count + 20 * std::sin(i * 2.0 + seed),
               y = top + spread * std::abs(std::sin(i * 1.7 + seed)), wide = 40 + 16 * std::sin(i * 2.9 + seed);
        // The deep rag comes first, lower and to the right, so that the light ones cover it but
        // for a shaded rim.
        s.cloud({x + 6, y + 4}, wide * 0.9, 4.5, deep)
            .cloud({x, y}, wide, 4.5, light)
            .cloud({x - 8, y - 4}, wide * 0.55, 3.5, light);
    }
}
constexpr Colour day = 0xb8e4f4, noon = 0xfff0d8;

}

SPRITE(backgroundtitle, whole_layer, [](Scenery& s, int) { long_clouds(s, 5, 20, 80, noon, day, 1); });
SPRITE(backgroundtitle_kaizo, whole_layer,
       [](Scenery& s, int) { long_clouds(s, 5, 20, 80, trials_look.hills[0], trials_look.hills[1], 2); });
SPRITE(backgroundtitle_kaizo2, whole_layer,
       [](Scenery& s, int) { long_clouds(s, 6, 14, 90, trials_yes_look.hills[0], trials_yes_look.hills[1], 3); });
SPRITE(sprwindowcloud, whole_layer, [](Scenery& s, int) { long_clouds(s, 4, 30, 60, noon, day, 4); });
// The light colour comes before the deep one: from hills that is the lower index, from sky the
// higher.
SPRITE(background1332391, whole_layer,
       [](Scenery& s, int) { long_clouds(s, 6, 24, 110, picnic_look.sky[3], picnic_look.sky[2], 5); });
SPRITE(Sprite2215, whole_layer, [](Scenery& s, int) { long_clouds(s, 4, 12, 30, noon, day, 6); });
SPRITE(sprIceClouds10, whole_layer,
       [](Scenery& s, int) { long_clouds(s, 5, 16, 46, frost_look.sky[3], frost_look.sky[2], 7); });
SPRITE(background331_top, whole_layer,
       [](Scenery& s, int) { long_clouds(s, 7, 20, 260, picnic_look.sky[2], picnic_look.sky[1], 8); });

BACKDROP_LAYER(objLayer_titlecloud, backgroundtitle, 0.4, 0, -0.1);
BACKDROP_LAYER(objLayer_titlecloud_kaizo, backgroundtitle_kaizo, 0.4, 0, -0.1);
BACKDROP_LAYER(objLayer_titlecloud_kaizo2, backgroundtitle_kaizo2, 0.4, 0, -0.1);
BACKDROP_LAYER(objLayer_windowcloud, sprwindowcloud, 0.4, 0, -0.1);
BACKDROP_LAYER(objLayer_welcloud, background1332391, 0.4, 0, -1);
BACKDROP_LAYER(objLayer_highclouds, Sprite2215, 0.4, 0, -0.1);
BACKDROP_LAYER(objLayer_highclouds2, sprIceClouds10, 0.4, 0, -0.1);
