#pragma once
// A coffee service to live in, and the sea behind it.
#include "runtime/sprite.h"

enum HouseLight { lit, out, watched };  // the frames of the houses and the lamp
extern const Sprite sprCoffeePotHouse, sprTeapotHouse, sprSugarBowlHouse, sprCupHouse, sprMilkJugHouse;
extern const Sprite sprLastLamp, sprLastLampLight, sprLifebuoy;
extern const Sprite sprCoastRange, sprDrownedBay;
