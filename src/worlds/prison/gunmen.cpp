// The officers who stand their ground, for a while.
#include "art/figure.h"
#include "cast/officer_pictures.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "physics/gaits.h"
#include "player/death.h"
#include "player/player1.h"
#include "state/kills.h"
#include "state/pause.h"
#include "worlds/prison/guard_pictures.h"
#include "worlds/prison/guards.h"

class objSolidBlock;
class objTouchofDeath;
class objOfficer_Cap;

namespace {
constexpr int touches_to_detain = 10, frames_of_a_flinch = 10;
constexpr double bullet_speed = 13;
}

// Its place is the gunman's, well below his pistol.
SPRITE(sprbullet, {.width = 20, .height = 5, .origin = {10, 9}, .body = {1, 1, 19, 4}}, [](Figure& f, int) {
    f.limb({2.5, 2.5}, {5, 2.5}, 1.5, Gold).outline().dot({7, 2}, Cream, 7, 1).dot({16, 2}, Gold[2], 3, 1);
});

class objbullet : public Instance {
public:
    void created() override {
        dust_burst(*this, sprDust, 0.2);
        speed_x = -bullet_speed;
    }
    void outside_room() override { remove(); }
    void destroyed() override { dust_burst(*this, sprDust, 0.2); }
};
OBJECT(objbullet, Instance)
    .sprite(sprbullet)
    .touches<objPlayer1>(&Instance::destroy)
    .touches<objSolidBlock>(&Instance::destroy);
STANDS_STILL(objbullet);

class StandingGuard : public Guard {
public:
    int touch_count = 0;

    StandingGuard() {
        hp = 2;
        amble(*this);
        facing = -1;  // the way that bullets fly
    }
    void touch(objPlayer& player) override {
        shove(player, 1);
        sprite = flinching;
        // Every new touch sets the alarm back, so he goes on flinching until 10 frames have passed
        // without one; then alarm1() takes over.
        alarm[1] = frames_of_a_flinch;
        if (struggle) hold_on();
    }
    void alarm1() override { sprite = &sprPrisonOfficer_shoot5; }
    void sawn() override {
        // Keeps a guard who is already dead from being counted a second time.
        if (is_dead()) return;
        kill_counter_increment();
        destroy();
    }
    void destroyed() override {
        lose_cap();
        raise_alarm(silent);
        fall_apart();
    }
    using Guard::vanish;

protected:
    const Sprite* flinching = &sprPrisonOfficer_shoot6;

    void lose_cap() {
        create<objOfficer_Cap>(x, y - 11);
        give_up_the_ghost();
        bleed(place(), 40);
    }
    void fire() {
        show(sprPrisonOfficer_shoot2, animation_speed);
        create<objbullet>(x, y);
    }

private:
    void hold_on() {
        const objPlayer1* player = meets<objPlayer1>();
        // The order matters: a touch is counted only when an objPlayer1 is there and the guard is
        // alive. Touches 1 to 9 end here and the tenth goes on.
        if (!player || is_dead() || ++touch_count < touches_to_detain) return;
        // The struggle is placed where the player stands, so it has to be made before he is taken
        // away.
        create(*struggle, player->x, player->y);
        take_player_away();
        vanish();
        touch_count = 0;

        // Were he to slide or back out of the struggle, he would outlive it unseen.
        stop_acting();
        halt();
        hsp = vsp = 0;
    }
};
OBJECT(StandingGuard, Guard).touches<objTouchofDeath>(&Instance::destroy);

// Out of his box, with his hands up.
class objPrisonOfficer_Hide2 : public StandingGuard {
public:
    objPrisonOfficer_Hide2() { knockback = 1, struggle = &info<objVuntDetain>; }
    // Replaces the ending of StandingGuard: no cap is left, the siren wails, and the pieces bleed
    // if fall_apart() finds no struggle.
    void destroyed() override {
        give_up_the_ghost();
        raise_alarm(wailing);
        fall_apart(40);
    }
};
// The using line in StandingGuard makes vanish public, so that it can be named here. Touching a
// struggle hides him even if he did not begin it.
OBJECT(objPrisonOfficer_Hide2, StandingGuard)
    .sprite(sprPrisonOfficer_shoot5)
    .depth(209)
    .touches<objVuntDetain>(&StandingGuard::vanish);

class objPrisonOfficer_Hide : public Post {
public:
    objPrisonOfficer_Hide() { officer = &info<objPrisonOfficer_Hide2>, animation_speed = 0.25; }
    // After 80 steps the box goes, and Post::destroyed() puts objPrisonOfficer_Hide2 in its place.
    void created() override { alarm[0] = 80; }
    void alarm0() override { destroy(); }
};
OBJECT(objPrisonOfficer_Hide, Post).sprite(sprPrisonOfficer_Hide);

// On his break.
class objPrisonOfficer_Hide3 : public StandingGuard {
public:
    void touch(objPlayer&) override {}
};
OBJECT(objPrisonOfficer_Hide3, StandingGuard).sprite(sprPrisonOfficer_Hide3);

// Fires once, sees what that does, and runs.
class objPrisonOfficerGun : public StandingGuard {
public:
    void created() override {
        StandingGuard::created();
        act(try_it());
    }
    // Leaves a corpse in place of the pieces and raises no alarm.
    void destroyed() override {
        leave_corpse(*this, sprOfficer_Dead);
        lose_cap();
    }

private:
    // Counted from his creation, he fires at 50, aims again at 60, stares at the pistol at 100,
    // runs at 130 and stops at 230. The sprites are set without regard to a flinch, so a step of
    // the script can cut one short.
    Script try_it() {
        co_await after(50);
        fire();
        co_await after(10);
        sprite = &sprPrisonOfficer_shoot;
        co_await after(40);
        sprite = &sprPrisonOfficer_shoot3;
        co_await after(30);
        show(sprPrisonOfficer_shoot4, 0.2);
        speed_x = 1;
        co_await after(100);
        halt();
        sprite = &sprPrisonOfficer_shoot5;
    }
};
OBJECT(objPrisonOfficerGun, StandingGuard).sprite(sprPrisonOfficer_shoot);

// Fires twice, and backs off without taking his eyes from him.
class objPrisonOfficerGunStand : public StandingGuard {
public:
    objPrisonOfficerGunStand() {
        flinching = &sprPrisonOfficer_shootbacktouch, struggle = &info<objVuntDetain>, stretch.x = -1;
    }
    void created() override {
        StandingGuard::created();
        act(hold_the_line());
    }
    void step() override {
        // With both at the same x, sign() would give 0 and squash him to no width, so he keeps the
        // way he faced.
        if (const objPlayer1* player = first<objPlayer1>(); player && player->x != x) stretch.x = sign(player->x - x);
    }
    // Ends the flinch in his standing pose, and stops him too if he was backing off when touched.
    void alarm1() override { stand(); }
    void draw(Canvas& canvas) override { draw_self(canvas); }

private:
    void stand() {
        halt();
        show(sprPrisonOfficer_shootbackidle, 0.1);
    }
    // The shots fall at 100 and 130 after his creation, the stare at 140. He backs off from 230 to
    // 330 at 0.4 a step, about 40 pixels, unless a touch stops him sooner.
    Script hold_the_line() {
        co_await after(100);
        play(snd_gunshot);
        fire();
        co_await after(10);
        sprite = &sprPrisonOfficer_shoot;
        co_await after(20);
        play(snd_gunshot);
        fire();
        co_await after(10);
        sprite = &sprPrisonOfficer_shoot3;
        co_await after(90);
        show(sprPrisonOfficer_shootback, 0.2);
        speed_x = 0.4;
        co_await after(100);
        stand();
    }
};
OBJECT(objPrisonOfficerGunStand, StandingGuard).sprite(sprPrisonOfficer_shoot);

// ---- A gunman's time runs from his creation, so he is made only when there is somebody to shoot at

class Ambush : public Post {
public:
    Ambush() { animation_speed = 0.1; }
};
// Wears the sprite both gunmen begin with, so the change from post to officer hardly shows.
OBJECT(Ambush, Post).sprite(sprPrisonOfficer_shoot);
// When the gap to the player is 215 or less, Post::step() destroys the post, destroyed() creates
// the gunman and created() starts his script, so the shot comes 50 steps later.
VARIANT(GunAmbush, Ambush, { officer = &info<objPrisonOfficerGun>, sets_out = 215; });
VARIANT(GunStandAmbush, Ambush, { officer = &info<objPrisonOfficerGunStand>, sets_out = 300; });
