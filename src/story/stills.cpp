// Figures that stand or walk about in pictures for which no room has been made.
#include "cast/devil.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "runtime/input.h"
#include "worlds/trials/cube.h"

// Holds one frame of its picture.
class Still : public Instance {
public:
    Still() { animation_speed = 0; }
};
OBJECT(Still, Instance);
KIND(DEM3, Still, spr_demon_idle, {});
KIND(DMHI, Still, spr_demon_wave, { frame = 3; });
KIND(VUNTDEADD, Still, sprPlayerDead_New, { frame = 1; });
KIND(VUNTRUN, Still, sprPlayerRun, { frame = 1; });

// The demon cube, which puffs at the space bar.
class DACUBE : public Still {
public:
    void keys() override {
        if (key_pressed(' ')) dust_burst(*this, sprDustgreen_1);
    }
};
OBJECT(DACUBE, Still).sprite(spr_demoncube_idle);

// Walks on from the left, and stops.
class WalkOn : public Instance {
public:
    int steps = 0;
    void created() override {
        animation_speed = 0.4;
        move(1, 0);
        alarm[0] = steps;
    }
    void alarm0() override { halt(); }
};
OBJECT(WalkOn, Instance);
KIND(DEM1, WalkOn, spr_demon_run_mod, { steps = 225; });
KIND(DEM2, WalkOn, spr_demon_run, { steps = 200; });
