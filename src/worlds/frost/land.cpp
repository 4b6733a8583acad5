#include "worlds/frost/land.h"

#include "framework/empty_world.h"
#include "music/sounds.h"

class objSky_Ice;
class objParallax_Ice_1;
class objParallax_Ice_2;
class objParallax_Ice_3;
class objParallax_Ice_4_miniice;
class objParallax_Ice_5_clouds;
class objParallax_Ice_5_clouds2;
class objParallax_Ice_5_clouds3;
const Land Frost =
    land("Vuzezerid", frost_look)
        .behind<objSky_Ice, objParallax_Ice_5_clouds, objParallax_Ice_5_clouds2, objParallax_Ice_5_clouds3,
                objParallax_Ice_1, objParallax_Ice_2, objParallax_Ice_3, objParallax_Ice_4_miniice>();

class objTomb;
const Land Tombs = land("the tombs", frost_look).behind<objTomb>();

class objTwoTrigger;
class objTwo_jump;
VARIANT(objGeno_Frost, GenocideMarker, {
    total = frost_total;
    themes = {&snd_storyintro};
    visits = {&info<objTwoTrigger>, &info<objTwo_jump>};
});
