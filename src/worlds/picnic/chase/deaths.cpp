// The two bad ends of a chase: a death and a capture. Both begin the room anew after 151 frames.
#include "art/interface_pictures.h"
#include "cast/officer_pictures.h"
#include "cast/vuntari.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "enemies/corpse.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "physics/tumbler.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "worlds/picnic/chase/physics.h"
#include "worlds/picnic/chase/pictures.h"

class objShake;
class objSoul;
class objOfficer_Cap;
class objPlayer_Dead_Poison;
class objChest_caught;
class objCaught;
class objWasted;
class objdead_new_run;

constexpr int frames_to_restart = 150;  // from the knock, which comes a frame after his end

// ---- Who restarts the room

class RunnersEnd : public Felled {
public:
    void created() override {
        Felled::created();
        act(run_again());
    }
    void outside_room() override { show(sprite678, 1); }
    void destroyed() override { dust_burst(*this); }

private:
    Script run_again() {
        co_await after(1 + frames_to_restart);
        begin_anew(after_death);
        stop(snd_runningcut);
        stop(theme());
        loop(theme());
    }
    virtual const Sound& theme() const { return snd_runningcut; }
};
OBJECT(RunnersEnd, Tumbler).sprite(sprPlayerDamage).touches<objPlayer_Dead_Poison, Instance>(&Instance::destroy);

class objdead_new_run : public RunnersEnd {
public:
    void created() override {
        RunnersEnd::created();
        create<objShake>(x, y);
    }
    void alarm0() override {
        RunnersEnd::alarm0();
        if (exists<objChest_caught>()) return;
        visible = false;
        break_apart<objEnemyPiece>(*this, sprVuntari_DeadExplo);
        dust_puff(x, y);
        create<objShake>(x, y);
        bleed(place(), 30);
    }
    void leave_it_to_the_police() { destroy_all<objdead_new_run>(); }

private:
    const Sound& theme() const override { return room.name == roomPink_run ? snd_happydemonpartycut : snd_runningcut; }
};
OBJECT(objdead_new_run, RunnersEnd).touches<objChest_caught>(&objdead_new_run::leave_it_to_the_police);

// Waits outside the room, where no grab can take it away.
class objdeadcaught_new_run : public RunnersEnd {
public:
    void clear_up() { destroy_all<objWasted, objdead_new_run>(); }
};
OBJECT(objdeadcaught_new_run, RunnersEnd).touches<objChest_caught>(&objdeadcaught_new_run::clear_up);

// ---- Notices

// Stands above what it tells of, and within the view even when that happened below it.
class ChaseNotice : public Instance {
public:
    ChaseNotice() { animation_speed = 0.2; }
    void draw(Canvas& canvas) override {
        const Box seen = canvas.view();
        canvas.sprite(*sprite, frame, std::clamp(x, seen.left + 70, seen.right - 70),
                      std::clamp(y - 64, seen.top + 20, seen.bottom - 100));
    }
};
OBJECT(ChaseNotice, Instance).depth(-1e8);

class objWasted : public ChaseNotice {
    void created() override {
        play(snd_fallcrash);
        visible = !exists<objCaught>();  // which takes it away only in the next frame
    }
};
OBJECT(objWasted, ChaseNotice).sprite(sprWasted).touches<objCaught, Instance>(&Instance::destroy);

class objCaught : public ChaseNotice {
    void created() override { create<objdeadcaught_new_run>(-325, -25); }
};
OBJECT(objCaught, ChaseNotice).sprite(sprCaught);

// ---- The scuffle

// Dust, what sticks out of it, and what flies above it; wide enough to meet whomever the officer touched.
VARIANT(Scuffle, Instance, { animation_speed = 0.2; }).box(-16, -32, 16, 8);
KIND(objsheriffattack_run, Scuffle, sprScuffle_limbs, {});
KIND(objsheriffattack2_run, Scuffle, sprScuffle_dust, {});
KIND(objsheriffattack3_run, Scuffle, sprScuffle_hat, {});

// Vuntari in the grip of the law.
class objChest_caught : public Scuffle {
    void created() override { destroy_all<objWasted>(); }
};
OBJECT(objChest_caught, Scuffle).sprite(sprChest_caught);

class objGrabTimer_run : public Instance {
    void created() override { alarm[0] = 30; }
    void alarm0() override { destroy(); }
};
OBJECT(objGrabTimer_run, Instance).no_sprite();

// ---- Other ways to go

// He stands for a second, hops, and drops out of the picture.
class obj_dead_run : public Instance {
public:
    static constexpr double fastest_fall = 4;

    void created() override { act(drop_out()); }
    Script drop_out() {
        co_await after(60);
        gravity = 0.2;
        speed_y = -6;
        play(snd_death);
        show(sprPlayerDead2, 0.2);
        co_await after(160);
        begin_anew(after_death);
        play(snd_runningcut);
    }
    void step() override {
        if (speed_y <= fastest_fall) return;
        speed_y = fastest_fall;
        gravity = 0;
    }
};
OBJECT(obj_dead_run, Instance).sprite(sprPlayerDamage);

// A corpse that rolls along the road.
class objDeadEntity_run : public objObject_run {
public:
    double grav = 0.15, frict = 0.025;
    int hp = 300;  // frames left

    void created() override {
        vx = choose({-1.5, 1.5});
        vy = -2;
    }
    void end_step() override {
        objObject_run::end_step();
        const double s = runner_control().game_speed;
        vy += grav * s;
        vx = approach(vx, 0, frict * s);
        turn += vx * 4 * s;
        if (--hp < 0) destroy();
    }
};
OBJECT(objDeadEntity_run, objObject_run).sprite(sprOfficer_Dead);

class objOfficer_dead_run : public Instance {
    void created() override { destroy(); }
    void destroyed() override {
        objDead& corpse = create<objDead>(x, y);
        corpse.sprite = &sprOfficer_Dead;
        corpse.facing = choose({-1, 1});
        create<objOfficer_Cap>(x, y - 11);
        bleed(place(), 40);
        create<objSoul>(x, y);
        create<objShake>(x, y);
        play(snd_fallcrash);
    }
};
OBJECT(objOfficer_dead_run, Instance).no_sprite();
