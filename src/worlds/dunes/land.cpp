#include "worlds/dunes/land.h"

#include "framework/empty_world.h"
#include "music/sounds.h"

class objSky_DD;
class objParallaxLayer_DD1;
class objParallaxLayer_DD2;
class objParallaxLayer_DD3;
class objParallaxLayer_DD4;
const Land Dunes =
    land("Zevarure Dizovi", dunes_look)
        .behind<objSky_DD, objParallaxLayer_DD4, objParallaxLayer_DD1, objParallaxLayer_DD2, objParallaxLayer_DD3>();

class objCellar;
const Land Cellars = land("the cellars", dunes_look).behind<objCellar>();

class objTwo_fall;
class objTwo_jump2;
class objTwoTrigger_2;
VARIANT(objGeno_DD, GenocideMarker, {
    total = dunes_total;
    themes = {&snd_desolatedemise, &snd_storyintro};
    visits = {&info<objTwo_fall>, &info<objTwo_jump2>, &info<objTwoTrigger_2>};
});
