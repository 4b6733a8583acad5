#pragma once
// Bubbles and stars that fill the view behind the fights, and know when the scenery of a fight changes.
#include "effects/backdrops.h"
#include "runtime/room.h"
#include "state/room_names.h"

class objsolidbg;      // the head's last backdrop: everything rushes past
class objBGFire_boss;  // while they burn, the head still lives
class obj_3d_floor_2;  // the devil's floor, which hides the stars

// How a kind of layer differs from the next.
struct DriftKind {
    const Sprite& picture;
    double opacity = 1, drift = 0.1, rush = 0;  // pixels a frame; a rush of 0 is none
    enum Leaving { stays, with_the_fires, under_the_floor } leaves = stays;
    double drift_in_finale = drift;
};

class DriftLayer : public BackdropLayer {
public:
    double fade_speed = 0.02;

    explicit DriftLayer(const DriftKind& kind)
        : BackdropLayer({.picture = kind.picture, .share = 0.4, .top = 0}), kind(kind) {
        opacity = kind.opacity;
    }
    void created() override { drift(); }
    void step() override {
        if (kind.rush > 0 && exists<objsolidbg>()) move(kind.rush, 180);  // end_step() slows it again
        if (kind.leaves == DriftKind::under_the_floor && exists<obj_3d_floor_2>()) fade();
    }
    void end_step() override {
        BackdropLayer::end_step();
        drift();
        bool fires_out = room.name == roomLevel_Head_Boss && !exists<objBGFire_boss>();
        if (kind.leaves == DriftKind::with_the_fires && fires_out) fade();
    }

private:
    const DriftKind kind;
    void drift() { move(room.name == roomIllusion_finale ? kind.drift_in_finale : kind.drift, 180); }
    void fade() {
        opacity -= fade_speed;
        if (opacity < 1e-9) destroy();
    }
};

#define DRIFT_LAYER(name, ...) BACKDROP(name, DriftLayer, DriftKind{__VA_ARGS__}).depth(400)
