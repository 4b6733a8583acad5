#pragma once
// The skull that can be ridden. It dozes until he sits on it; what comes then is its kind's affair.
#include "runtime/instance.h"

class SkullRide : public Instance {
public:
    SkullRide() { animation_speed = 0.2; }

protected:
    void take_him_up(const Sprite& startled);  // for good, and no death may follow any more
    void set_off();
    void pull_up();
    Script catch_breath();  // at the switch, before the chase
};
