#include "worlds/dunes/land.h"

#include "framework/empty_world.h"
#include "levels/specks.h"
#include "music/sounds.h"

class objSky_DD;
class objParallaxLayer_DD1;
class objParallaxLayer_DD2;
class objParallaxLayer_DD3;
class objParallaxLayer_DD4;
SPECKS(BlownSand, {.colour = 0xffe9a8, .shape = Drifting::streak, .count = 20, .speed = {-1.5, 0.08}});
const Land Dunes = land("Zevarure Dizovi", dunes_look)
                       .behind<objSky_DD, objParallaxLayer_DD4, objParallaxLayer_DD1, objParallaxLayer_DD2,
                               objParallaxLayer_DD3, BlownSand>();

class objCellar;
SPECKS(CellarDust, {.colour = 0xf0c068, .speed = {0.03, 0.06}, .opacity = 0.5, .blinks = true});
extern const Stuff sandstone_stuff;
static const WorldLook cellars_look = dunes_look.made_of(sandstone_stuff);
const Land Cellars = land("the cellars", cellars_look).behind<objCellar, CellarDust>();

class objTwo_fall;
class objTwo_jump2;
class objTwoTrigger_2;
VARIANT(objGeno_DD, GenocideMarker, {
    total = dunes_total;
    themes = {&snd_desolatedemise, &snd_storyintro};
    visits = {&info<objTwo_fall>, &info<objTwo_jump2>, &info<objTwoTrigger_2>};
});
