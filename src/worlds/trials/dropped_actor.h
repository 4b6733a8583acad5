#pragma once
// An actor who is let go in mid-air, and bounces a little.
#include "physics/body.h"

class DroppedActor : public objEntity {
public:
    DroppedActor() {
        air_frict = 0.02;
        ground_frict = 0.1;
        grav = 0.2;
        x_bounce = y_bounce = 0.3;
        animation_speed = 0.1;
        fall_damage = 0;  // the scene could not go on without him
    }
};
