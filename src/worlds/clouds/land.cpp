#include "worlds/clouds/land.h"

#include "framework/empty_world.h"
#include "levels/specks.h"
#include "music/sounds.h"

class objSky_CTH;
class objParallaxLayer_CTH_MainBG;
class objParallaxLayer_CTH_Clouds1;
class objParallaxLayer_CTH_Clouds2;
class objParallaxLayer_CTH_Clouds4;
class objParallaxLayer_CTH_Botclouds;
SPECKS(DriftingFeathers,
       {.colour = white, .shape = Drifting::feather, .count = 9, .speed = {-0.15, 0.2}, .wanders = 18, .opacity = 1});
const Land Clouds =
    land("Vadiro da Rovire", clouds_look)
        .behind<objSky_CTH, objParallaxLayer_CTH_Clouds2, objParallaxLayer_CTH_Clouds4, objParallaxLayer_CTH_Clouds1,
                objParallaxLayer_CTH_MainBG, objParallaxLayer_CTH_Botclouds, DriftingFeathers>();

VARIANT(objGeno_H, GenocideMarker, { total = everybody, themes = {&snd_pinkparadise, &cloudstrack}; });
