#pragma once
// Dark rooms. One controller covers all that lies behind it, and the kinds of light that it names cut holes.
//
//   .place<obj_lightcontrol>(0, 0).place<objBGFire>(120, 140).place<objBGFire>(340, 100)
//
// A fire's place is the foot of its flame. Its light is good for 60 pixels, and gives out at 96 to 144.
#include "runtime/instance.h"

// The second base of whatever a controller names.
struct Light {
    static constexpr double smallest = 4, largest = 6;
    double lightSize = largest;  // times the light's picture
    double lightStrength = 1;
};
