#pragma once
// An actor who is let go in mid-air, and bounces a little.
#include "scenes/actors.h"

class DroppedActor : public SceneActor {
public:
    DroppedActor() {
        slide_on();
        animation_speed = 0.1;
    }
};
