// What beats inside the clay head, and the only thing in his last fight that Vuntari can strike. It runs its round in
// fear; once it is broken it hangs still, blue and bleeding, and is calm at last.
#include "art/figure.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "effects/wobble.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "physics/terrain.h"
#include "player/death.h"
#include "player/player1.h"
#include "runtime/chance.h"
#include "worlds/mind/clay/heart_pictures.h"
#include "worlds/mind/clay/hearts_round.h"
#include "worlds/mind/clay/inside.h"
#include "worlds/mind/clay/pieces.h"

class LastShot;
class Shot;
class objBloodbit_heart;
class objHandGrab;
class objMouthbulletspawn;
class objShake;
class objSushi_gold;
class objclay_heartblue;
class objclay_heartblue2;
class objclay_purered;
class objsub_clayend;

namespace {

// Counted from the blow, the hurt face shows from frame 1 to 31 and the wobble runs to 35, so the
// heart still quivers a little after its face has recovered.
constexpr int wobbles_for = 35, pain = 30;  // frames
constexpr int until_the_hand = 200, until_the_end = 100, until_it_bursts = 200;

// Each suffering heart switches the red overlay on and off through this; the overlay itself counts
// how long it has been visible and pales by that.
void blush(bool on) {
    for (Instance& red : all(info<objclay_purered>)) red.visible = on;
}

}

// Pushed by nobody, since its friction takes any push at once.
class ClayHeart : public objEntity {
public:
    ClayHeart() {
        stay_put();
        feel_every_fall();
        // One picture a frame, so the 50 pictures of the sprite last exactly one heartbeat.
        animation_speed = 1;
    }
    void step() override { wobble.step(xscale, yscale); }

protected:
    Wobble wobble;
};
OBJECT(ClayHeart, objEntity).sprite(sprHeadHeart_temp);

// ---- Beating

class BeatingHeart : public ClayHeart {
public:
    // Must be set by the constructor of each kind of beating heart, for destroyed() follows it
    // without a test.
    const Type* successor;

    void step() override {
        ClayHeart::step();
        if (take_damage > 0) hurt();
        if (take_damage >= hp) spare_the_winner();
    }
    virtual void hurt() {
        wobble.start(wobbles_for);
        act(suffer());
    }
    // The successor takes over place and depth, so the broken heart appears just where the beating
    // one was. The alarm starts the overlay's own flash one frame later. That flash ends by hiding
    // the overlay, even if suffer() had not yet come to blush(false).
    void destroyed() override {
        create(*successor, x, y).depth = depth;
        create<objShake>(x, y);
        set_alarm<objclay_purered>(0, 1);
    }

protected:
    // Called from suffer(), one frame after the blow. The heart that was spat out leaves this
    // empty and makes its sound in hurt() instead, at the blow itself.
    virtual void cry() {}

private:
    Script suffer() {
        co_await after(1);
        show(sprHeadHearthurt_temp);
        create<objShake>(x, y);
        blush(true);
        cry();
        co_await after(pain);
        show(sprHeadHeart_temp);
        blush(false);
    }
};
OBJECT(BeatingHeart, ClayHeart);

class objclay_heart : public BeatingHeart {
public:
    objclay_heart() {
        successor = &info<objclay_heartblue>;
        hp = 10;
    }
    void created() override {
        BeatingHeart::created();
        // The phase, 1 to 5, goes to follow as its second argument; outside the five rooms
        // phase_inside gives 0, which is raised to 1.
        follow(hearts_round.then(Path::go_on), std::max(1, phase_inside()));
    }
    void step() override {
        BeatingHeart::step();
        const bool digs = meets<objSolid>();
        // Compares with the frame before, so dust rises on going in and on coming out, but not all
        // the while it is buried. Since dug begins as false, a heart that starts in the ground
        // puffs at once.
        if (std::exchange(dug, digs) != digs) dust_puff(x, y);
    }
    void cry() override { play(snd_poofaloofdead); }

private:
    bool dug = false;
};
OBJECT(objclay_heart, BeatingHeart).depth(205);  // it digs through the ground

// The head spits it out when it can take no more.
class objclay_heartspit : public BeatingHeart {
public:
    objclay_heartspit() {
        successor = &info<objclay_heartblue2>;
        hp = 20;
        can_damage = false;
        grav = 0.5;
        fall_damage = 0;
    }
    void created() override {
        BeatingHeart::created();
        act(get_up());
    }
    void hurt() override {
        BeatingHeart::hurt();
        bleed(place(), 40);
        play(snd_poofaloofdead);
    }

private:
    // Gravity goes off before the first move, or it would work against the rise. The waits add up
    // to 210 frames; until then can_damage stays false, and only at their end does the heart begin
    // its round.
    Script get_up() {
        co_await after(70);
        grav = 0;
        move(2, 90);
        co_await after(20);
        move(0.5, 90);
        co_await after(30);
        halt();
        co_await after(30);
        move(2, 180);
        co_await after(60);
        halt();
        follow(hearts_round.then(Path::go_on), 1);
        can_damage = true;
    }
};
OBJECT(objclay_heartspit, BeatingHeart).depth(1);  // whoever strikes it stands before it

// ---- Broken

class CalmHeart : public ClayHeart {
public:
    CalmHeart() { can_damage = false; }  // nor does it flinch: what has been won needs no more blows
    void end_step() override {
        ClayHeart::end_step();
        // Counts 11 down to 0, so a drop falls every 11 frames. Its depth is one less or one more
        // than the heart's, which puts some drops before it and some behind. Nine in ten are slow,
        // the tenth spurts.
        if (--until_next_drop <= 0) {
            until_next_drop = 11;
            auto& drop = static_cast<objEntity&>(create(info<objBloodbit_heart>, x + random(-5, 5), y));
            drop.depth = depth + choose({-1, 1});
            drop.set_speed(percent_chance(90) ? random(1.5, 5) : random(6, 8), random(80, 100));
        }
        if (percent_chance(5))
            create_effect(x + random(-6, 6), y + random(-3, 3), sprDustred, random(0.15, 0.25))
                .move(random(percent_chance(70) ? 2 : 4), random(75, 105));
    }

private:
    int until_next_drop = 11;
};
OBJECT(CalmHeart, ClayHeart).sprite(sprclay_heartblue);

class objclay_heartblue : public CalmHeart {
public:
    void created() override {
        CalmHeart::created();
        // Lifted pixel by pixel until it touches no ground, so that the meal does not lie buried.
        Instance& meal = create(info<objSushi_gold>, x, y);
        while (meal.meets<objSolid>()) meal.y--;  // it was broken while it dug
        destroy_all<objMouthbulletspawn, ClayAttack>();
        play(snd_doodadleave);
        wobble.start();
        act(call_the_hand());
    }

private:
    Script call_the_hand() {
        // The player is looked up after the wait, not before: the hand comes to where he is by
        // then, and does not come if he is gone.
        co_await after(until_the_hand);
        if (const objPlayer1* player = first<objPlayer1>()) create<objHandGrab>(player->x, player->y);
    }
};
OBJECT(objclay_heartblue, CalmHeart);

// In the arena: with it ends the fight.
class objclay_heartblue2 : public CalmHeart {
public:
    void created() override {
        CalmHeart::created();
        stop(demonqueenfight);
        call_it_off();
        for (ClayPiece& piece : all<ClayPiece>()) piece.animation_speed = piece.frequency = 0;
        create<LastShot>(x, y);
        act(end());
    }
    // Once in created() is not enough, as attacks and shots may still be made during the 300
    // frames of the ending; clearing them again each step keeps them from lasting.
    void step() override {
        CalmHeart::step();
        call_it_off();
    }
    void destroyed() override {
        break_apart<objEnemyPiece>(*this, sprHeartpiece);
        dust_puff(x, y);
        play(snd_glassbreak);
        stop(snd_heartbeat);
        bleed(place(), 40);
        dust_burst(*this, sprDustred);
    }

private:
    // After 100 frames the player gives way to the closing scene, made at his place before he is
    // put away. Then the heart beats three times as fast, a beat in about 17 frames, and 200
    // frames later destroy() leads to destroyed(), where it bursts and its sound stops. The wobble
    // of 999 outlasts that wait.
    Script end() {
        co_await after(until_the_end);
        if (const objPlayer1* player = first<objPlayer1>()) {
            create<objsub_clayend>(player->x, player->y);
            put_away<objPlayer1>();
        }
        wobble.start(999);
        animation_speed = 3;
        co_await after(until_it_bursts);
        destroy();
    }
    // The head goes on, but nothing may harm him any more.
    static void call_it_off() { destroy_all<ClayAttack, Shot>(); }
};
OBJECT(objclay_heartblue2, CalmHeart);
