#include "worlds/sweets/land.h"

#include "framework/empty_world.h"
#include "levels/specks.h"
#include "music/sounds.h"

class objSky_PP;
class objParallaxLayer_PP;
class objParallaxLayer_PP2;
class objParallaxLayer_PP3;
class objParallaxLayer_PP4;
SPECKS(SugarDust,
       {.colour = white, .shape = Drifting::flake, .count = 24, .speed = {0.08, 0.18}, .opacity = 1, .blinks = true});
const Land Sweets = land("Ruzu Zadororo", sweets_look)
                        .behind<objSky_PP, objParallaxLayer_PP4, objParallaxLayer_PP, objParallaxLayer_PP2,
                                objParallaxLayer_PP3, SugarDust>();

class objParallaxLayer_PP_green;
class objParallaxLayer_PP2_green;
class objParallaxLayer_PP3_green;
class objParallaxLayer_PP4_green;
const Land Turned = land("Ruzu Zadororo, turned", sweets_look)
                        .behind<objSky_PP, objParallaxLayer_PP4_green, objParallaxLayer_PP_green,
                                objParallaxLayer_PP2_green, objParallaxLayer_PP3_green, SugarDust>();

VARIANT(objGeno_PP, GenocideMarker, { total = sweets_total, themes = {&snd_pinkparadise}; });
