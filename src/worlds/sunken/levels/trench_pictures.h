#pragma once
// What lies in the trench: a ferry, two divers, the plug, and somebody with a lamp.
#include "runtime/sprite.h"

extern const Sprite sprTrenchWall;
extern const Sprite sprAngler, sprOldDiver, sprSeaLanterns;
extern const Sprite sprDiversParlour;  // stands where there is air
extern const Sprite sprBowPlate;       // by its middle, on her bow
extern const Sprite sprSeaPlug;
extern const Sprite sprFerryFunnel, sprSaloonTable, sprLuggage;
extern const Sprite sprFerryWindow;  // by its middle; the second kind is still lit
extern const Sprite sprSaloonLight;  // hangs
