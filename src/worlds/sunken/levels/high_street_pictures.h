#pragma once
// The high street at sunrise: all but its roofs is under water.
#include "art/worlds.h"
#include "runtime/sprite.h"

constexpr int high_street_waterline = 68;
extern const WorldLook sunrise_look;
extern const Sprite sprFarStreets;
// They stand on the street, at y 192.
extern const Sprite sprHouseFront, sprClockTower, sprTram, sprFountain, sprArcadeBay;
extern const Sprite sprUmbrellaAdvert;
extern const Sprite sprBedstead, sprArmchair, sprBareLamp, sprBathtub, sprDresser, sprSeascape, sprParlourWindow,
    sprWindowBox;
