#pragma once
// What only the chase down the glacier has.
#include "art/worlds.h"
#include "runtime/instance.h"

class Runner;
class IceTeeth;     // stand on the road
class IceFangs;     // hang from a roof
class GlacierView;  // all that lies behind
class SnowSpray;
class TunnelDark;  // from its x on

extern const WorldLook glacier_look;
extern const Sprite sprMammothInIce, sprIceArch, sprSpoonSign, sprFangsSign, sprSlowSign;

// Throws whoever steps into it. Wherever he came in he lands on the same spot, so one spoon can feed the next.
class Spoon : public Instance {
public:
    Point aim{};

    Spoon() { animation_speed = 0; }
    void step() override;
    void fling(Runner& runner);

private:
    struct Flight {
        Ref<Runner> runner;
        double vy;
    };
    std::vector<Flight> rising;
};
