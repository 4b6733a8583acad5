#pragma once
// Vuntari where a scene leads him and the keys do not: weaker than the player's, but as nimble.
#include "physics/body.h"

class LedVuntari : public objEntity {
public:
    LedVuntari() {
        air_frict = grav_slide = 0.08;
        ground_frict = grav = 0.2;
        slide_speed = 1;
        air_acc = 0.15;
        ground_acc = 0.3;
        jump_height = 3.6;
        wall_jump = can_grab = true;
        hp = 6;
    }
};
