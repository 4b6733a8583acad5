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

// A steady light that every darkness lets through: at its own place, or round each one of a kind, so that nobody is
// hurt by what he could not see.
class Glimmer : public Instance, public Light {
public:
    const Type* round = nullptr;
};
class RoomPlan;
void glimmer(RoomPlan& room, Point place, const Light& light);
void glimmer(RoomPlan& room, const Type& kind, const Light& light);

extern const Sprite sprColdTorch;  // what is left of an objBGFire that has gone out
