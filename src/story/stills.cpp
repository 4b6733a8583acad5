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

// One of an audience, from behind. He claps.
SPRITE(spr_aud1, {.width = 26, .height = 26, .origin = {13, 17}, .frames = 4}, [](Figure& f, int frame) {
    const double bob = frame % 2, apart = 4.5 + 3.5 * wave(frame, 4);
    for (double side : {-1, 1})
        f.limb({{13 + 7 * side, 20}, {13 + 10 * side, 12}, {13 + apart * side, 3}}, 1.4, far(Ember));
    f.ball({13, 25}, {9, 7}, Ember, 0).ball({13, 14 + bob}, 5.5, Ember);
    for (double side : {-1, 1}) f.limb({13 + 3 * side, 10 + bob}, {13 + 5 * side, 6 + bob}, {1.4, 0.5}, Bone);
});
KIND(obj_aud1, Instance, spr_aud1, { animation_speed = 0.2; });
