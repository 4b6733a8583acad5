#include "worlds/frost/land.h"

#include "framework/empty_world.h"
#include "levels/specks.h"
#include "music/sounds.h"

class objSky_Ice;
class objParallax_Ice_1;
class objParallax_Ice_2;
class objParallax_Ice_3;
class objParallax_Ice_4_miniice;
class objParallax_Ice_5_clouds;
class objParallax_Ice_5_clouds2;
class objParallax_Ice_5_clouds3;
SPECKS(Snowfall, {.colour = white, .shape = Drifting::flake, .count = 40, .speed = {-0.2, 0.45}, .opacity = 1});
const Land Frost =
    land("Vuzezerid", frost_look)
        .behind<objSky_Ice, objParallax_Ice_5_clouds, objParallax_Ice_5_clouds2, objParallax_Ice_5_clouds3,
                objParallax_Ice_1, objParallax_Ice_2, objParallax_Ice_3, objParallax_Ice_4_miniice, Snowfall>();

class objTomb;
SPECKS(Rime, {.colour = 0xd4eef8, .shape = Drifting::flake, .speed = {0, 0.08}, .opacity = 0.7, .blinks = true});
extern const Stuff tombstone_stuff;
static const WorldLook tombs_look = frost_look.made_of(tombstone_stuff);
const Land Tombs = land("the tombs", tombs_look).behind<objTomb, Rime>();

class objTwoTrigger;
class objTwo_jump;
VARIANT(objGeno_Frost, GenocideMarker, {
    total = frost_total;
    themes = {&snd_storyintro};
    visits = {&info<objTwoTrigger>, &info<objTwo_jump>};
});
