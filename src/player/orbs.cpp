// The demon balls. A spared demon leaves one, the first kill loses it, and in the last hour each brings its demon back.
#include "effects/effects.h"
#include "physics/tumbler.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "state/globals.h"

class doomsday_pac;
class yellowdevil_pac;

// Glass: it bounces, and never rolls out of the room.
class DemonBall : public Tumbler {
public:
    void created() override {
        Tumbler::created();
        grav = 0.2;
        animation_speed = 0.2;
    }
    void step() override { x = std::clamp(x, 0.0, room.width - sprite->width); }
    void draw(Canvas& canvas) override { draw_self(canvas); }
};
OBJECT(DemonBall, Tumbler);

// ---- Waiting to be picked up

class LyingBall : public DemonBall {
public:
    bool forbids_pause = false;

    void created() override {
        DemonBall::created();
        hp = 1e34;
        if (forbids_pause) global.cantpause = true;
    }
    void step() override {
        DemonBall::step();
        glitter(*this, sprSparkle_gold);
    }
};
OBJECT(LyingBall, DemonBall);

KIND(objorb1, LyingBall, sprorb1, { forbids_pause = true; });
KIND(objorb2, LyingBall, sprorb2, {});

// ---- Lost: it jumps off him, and cannot be taken again

class LostBall : public DemonBall {
public:
    Named<bool>* held = &global.orb1;

    void created() override {
        DemonBall::created();
        *held = false;
        alarm[0] = 1;
    }
    void alarm0() override { tumble(); }
    void destroyed() override { dust_burst(*this, sprDustred); }
};
OBJECT(LostBall, DemonBall);

KIND(objorb1_drop, LostBall, sprorb1, { knockback = 5; });
KIND(objorb2_drop, LostBall, sprorb2, { held = &global.orb2; });

// ---- Summoned: it drifts up, hangs a moment, and hatches

class SummonedBall : public Instance {
public:
    double hsp = -0.1, vsp = -0.1;
    const Type* ally = &info<doomsday_pac>;

    void created() override {
        animation_speed = 0.2;
        act(hatch());
    }
    void step() override {
        x += hsp;
        y += vsp;
        glitter(*this, sprSparkle_gold);
    }
    void destroyed() override { create(*ally, x, y); }

private:
    Script hatch() {
        co_await after(200);
        hsp = vsp = 0;
        co_await after(50);
        destroy();
    }
};
OBJECT(SummonedBall, Instance);

KIND(objorb1_TRUE, SummonedBall, sprorb1, {});
KIND(objorb2_TRUE, SummonedBall, sprorb2, { hsp = 0.1, ally = &info<yellowdevil_pac>; });
