#pragma once
// An actor who is let go in mid-air, and bounces a little.
#include "physics/body.h"

class DroppedActor : public objEntity {
public:
    DroppedActor() {
        slide_on();
        animation_speed = 0.1;
        fall_damage = 0;  // the scene could not go on without him
    }
};
