// Vuntari walks onto the platform. If he has killed anybody, the riot officer has been waiting under the roof.
#include "cast/portraits.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "effects/shake.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/picnic/chase/pictures.h"
#include "worlds/sunken/boss/fight.h"
#include "worlds/sunken/boss/riot_pictures.h"

class GOOEYJUMP;
class objroadclosed;
class objwaterbossini;

namespace {

Line officer_says(std::string_view text) { return {text, &wo_1, &so_officerchat}; }
Line queen_thinks(std::string_view text) { return {text, &passhead_right, &so_demonqueenchat}; }

// Four lines are common to all, and at most one of the endings is added. The full count has to be
// tested first, since it would also pass the test for 3. Two kills match no case and get the
// common lines alone.
Lines challenge(double kills) {
    Lines lines{
        officer_says("THUD! Stop right there."),
        officer_says("POLICE! Bang!#That one was a warning."),
        officer_says("I've been up that rope since breakfast,#and nobody came to relieve me."),
        officer_says("I am cleared to kill you. I have the form.#It's a bit wet."),
    };
    if (kills >= sunken_total) {
        lines.insert(
            lines.end(),
            {
                officer_says("A whole town. The form has a box for#psychotic killers. I ticked it twice."),
                queen_thinks("(Did you hear that? A review!)"),
                queen_thinks("(Four courses, and every plate wiped clean.#I have never been so well looked after.)"),
                queen_thinks("(And now they send out a bun.#It is still steaming.)"),
                queen_thinks("(Kill him, Vuntari.)"),
                queen_thinks("(You may leave the cap.)"),
            });
    } else if (kills >= 3) {
        lines.push_back(officer_says("We had to staple on an extra sheet.#That makes you a serial killer."));
    } else if (kills == 1) {
        lines.push_back(officer_says("It was only the one, I know.#The word is still murderer."));
    }
    return lines;
}

}

// Vuntari, on his way along the platform to the waterfall.
class OnThePlatform : public Instance {
public:
    void step_off() { go_to(roomWater_waterfall); }
};
OBJECT(OnThePlatform, Instance).touches<GOOEYJUMP>(&OnThePlatform::step_off);

// He runs from the moment he is created and stops only when objwaterbossini sets his alarm 0.
// Without a kill he puts the officer away, so that nobody stops him and he runs on until he
// touches GOOEYJUMP.
class obj_vuntwaterboss : public OnThePlatform {
public:
    void created() override {
        move(2, 0);
        animation_speed = 0.4;
        if (kill_counter_get() == 0) put_away<objwaterbossini>();
    }
    void alarm0() override {
        halt();
        show(sprPlayerIdle, 0.1);
    }
};
OBJECT(obj_vuntwaterboss, OnThePlatform).sprite(sprPlayerRun);

class obj_vuntwaterboss_bosscomplete : public OnThePlatform {
public:
    void created() override {
        animation_speed = 0.1;
        alarm[0] = 100;
    }
    void alarm0() override {
        show(sprPlayerRun_dash, 0.3);
        play(snd_dash);
        move(2, 0);
        dust_burst(*this);
    }
};
OBJECT(obj_vuntwaterboss_bosscomplete, OnThePlatform).sprite(sprPlayerIdle);

// The officer's entrance, from the rope to the start of the fight. The script decides when he
// drops, when he speaks and when he hands over; end_step() notices the landing in between. His own
// destruction brings objPoliceBoss.
class objwaterbossini : public objEntity {
public:
    void created() override {
        objEntity::created();
        hp = 6;
        // The long drop must not cost him any of his 6 hit points.
        fall_damage = 0;
        animation_speed = 0.2;
        // Holds him in the air until the script gives him weight after 130.
        grav = 0;
        facing = -1;
        // A fixed collision shape, so that the change of sprite on landing does not change what he
        // stands with.
        mask = &sprOfficerStand;
        act(drop_in());
    }
    void end_step() override {
        objEntity::end_step();
        // The sprite serves as the state. It is changed just below, so the crash happens once,
        // although he is on the ground in later steps too.
        if (sprite != &sprOfficer_abseil || !on_ground()) return;
        sprite = &sprOfficerRun_riotstand;
        play(snd_fallcrash);
        screen_shake();
        landing_puff(x, y + 8);
        destroy_all<objroadclosed>();  // its stripes would hide his shells
    }
    void draw(Canvas& canvas) override {
        // The rope runs from above the room to his raised hand. That hand is 12 in front and 24
        // above the soles; facing left and with soles 8 below his origin, this is x - 12, y - 16.
        // It is drawn before him, so the fist closes over it.
        if (sprite == &sprOfficer_abseil) canvas.box({x - 13, -8, x - 12, y - 14}, Wood[1]);
        draw_in_riot_gear(canvas, *this);
    }
    void destroyed() override { create<objPoliceBoss>(x, y).facing = facing; }

private:
    Script drop_in() {
        co_await after(130);
        grav = 0.2;
        co_await after(50);
        show(sprOfficer_idle, 0.1);
        stop(snd_underwatertrack);
        // Stops the runner before the talk begins.
        set_alarm<obj_vuntwaterboss>(0, 1);
        talk(challenge(kill_counter_get()), *this, 2);
        // The talk was given alarm 2 of this object, and the script sleeps until it rings.
        co_await on_alarm(2);
        if (auto* he = first<obj_vuntwaterboss>()) {
            // The player takes over at the actor's place, which must be read before the actor is
            // destroyed.
            begin_play(he->place());
            he->destroy();
        }
        destroy();
    }
};
OBJECT(objwaterbossini, objEntity).sprite(sprOfficer_abseil).depth(10);
