#include "worlds/sunken/land.h"

#include "framework/empty_world.h"
#include "levels/specks.h"
#include "music/sounds.h"

class objSky_Water;
class objTown_far;
class objTown_near;
class objLightShafts;
SPECKS(RisingBubbles, {.colour = 0xa4e6f4, .shape = Drifting::ring, .speed = {0, -0.35}, .wanders = 4});
const Land Sunken = land("the water world", sunken_look)
                        .behind<objSky_Water, objTown_far, objLightShafts, objTown_near, RisingBubbles>();

class objTwoTrigger;
class objTwo_jump;
VARIANT(objGeno_Water, GenocideMarker, {
    total = sunken_total;
    themes = {&snd_underwatertrack};
    visits = {&info<objTwoTrigger>, &info<objTwo_jump>};
});
