// The end of the road. Whoever has killed nobody runs on and dives into the sea. In anybody else the queen has too
// much to lose: she comes out, for the first time, and sees to the two officers herself.
#include "cast/corruption.h"
#include "cast/officer_pictures.h"
#include "cast/portraits.h"
#include "cast/queen_head.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/tumbler.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "scenes/led_vuntari.h"
#include "state/kills.h"
#include "state/room_entry.h"
#include "worlds/frost/leaving/runaway_pictures.h"
#include "worlds/picnic/escape/poses.h"

class objOfficerCorrupt;
class objOfficerCorrupt4;
class objShake;
class objTransition_2;
// Defined last, but the queen and the closing of her speech set its alarms before that, so the
// name has to be known here.
class obj_runaway;
class witefade;

constexpr double beat_of_the_police = 168;  // their y

static void restart_on_space() {
    if (key_pressed(key_space)) begin_anew();
}

// ---- The officers

// All that stays of one.
class CapInTheSnow : public Tumbler {
    void created() override {
        // The base goes first, so that the throw set below is what counts.
        Tumbler::created();
        hsp = 0.8;
        vsp = -3;
    }
};
OBJECT(CapInTheSnow, Tumbler).sprite(sprOfficer_Cap).depth(5);

// Alarm 0 ends his walk and starts alarm 1, on which the handcuffs come out. Alarm 2 is set from
// outside, by the queen, and runs the fright that ends in his destruction. The variants differ
// only in the fields, which they set in their constructors because created() already reads them.
class obj_runaway_officer : public Instance {
public:
    int walks = 130, hesitates = 50;  // frames
    bool spares_the_harmless = true;
    std::array<const Sprite*, 3> frights{&sprOfficerIdlesurprised3, &sprOfficerIdlesurprised4,
                                         &sprOfficerIdlesurprised6};
    const Type* remains = &info<objOfficerCorrupt>;

    // His walk keeps its own time: the queen may be out before he has arrived.
    void created() override {
        move(1, 0);
        animation_speed = 0.2;
        alarm[0] = walks;
    }
    void alarm0() override {
        halt();
        show(sprOfficerIdle, 0);
        // With no kills he waits 999 frames, far longer than the 105 that the dive takes, so the
        // handcuffs stay put away.
        alarm[1] = spares_the_harmless && kill_counter_get() == 0 ? 999 : hesitates;
    }
    void alarm1() override { show(sproff_fling2, 0.25); }
    void alarm2() override { act(take_fright()); }
    void destroyed() override {
        // Without remains there is nothing to leave behind, and no cap either.
        if (!remains) return;
        create(*remains, x, y);
        create<CapInTheSnow>(x, y - 18);
    }

private:
    // The waits add up to 250 frames, and the alarm that starts them takes one more. Her beam
    // comes after 253 frames of her own script, so he is gone just before it; change the two
    // scripts together.
    Script take_fright() {
        show(*frights[0], 0.07);
        co_await after(50);
        show(*frights[1], 0.3);
        co_await after(30);
        show(*frights[2], 0.3);
        co_await after(170);
        if (!remains) {
            show(sprite1700, 0.6);
            co_await after(100);
        }
        destroy();
    }
};
OBJECT(obj_runaway_officer, Instance).sprite(sprOfficerRun);

class obj_runaway_officer_1 : public obj_runaway_officer {
public:
    obj_runaway_officer_1() {
        walks = 110;
        hesitates = 80;
        frights = {&sprOfficerIdlesurprised7, &sprOfficerIdlesurprised8, &sprOfficerIdlesurprised4};
        remains = &info<objOfficerCorrupt4>;
    }
};
OBJECT(obj_runaway_officer_1, Instance).sprite(sprOfficerRun);

// This one gets out his handcuffs whatever the kill count, and has an extra picture of 100 frames
// in place of remains.
class obj_runaway_officer_blowup : public obj_runaway_officer {
public:
    obj_runaway_officer_blowup() {
        spares_the_harmless = false;
        remains = nullptr;
    }
    void keys() override { restart_on_space(); }
};
OBJECT(obj_runaway_officer_blowup, Instance).sprite(sprOfficerRun);

// Takes the x at which each one starts. At a pixel a frame the first walks 130 and the second 110,
// so 350 and 310 bring them to 480 and 420.
static void send_officers(double first, double second) {
    create<obj_runaway_officer>(first, beat_of_the_police);
    create<obj_runaway_officer_1>(second, beat_of_the_police);
}

// ---- The queen

KIND(obj_demoncorebeam, Instance, sprdemoncorebeam, {}).depth(-9999);

class obj_demoncore : public Instance {
public:
    void created() override {
        stop(snd_kaizo2level);
        play(snd_terror);
        play(snd_origindemonbust);
        // Both officers take fright one frame after she appears, wherever they are in their own
        // walk.
        set_alarm<obj_runaway_officer>(2, 1);
        set_alarm<obj_runaway_officer_1>(2, 1);
        act(dine_out());
    }
    void keys() override { restart_on_space(); }

private:
    // She rises for about 136 frames, nearly all at one pixel a frame, and at the end sinks for
    // 127, so she goes back almost to where she came from. The first frame is hidden and the next
    // five are faint.
    Script dine_out() {
        animation_speed = 0.3;
        visible = false;
        move(2, 90);
        co_await after(1);
        visible = true;
        opacity = 0.7;
        move(1, 90);
        co_await after(5);
        opacity = 1;
        co_await after(130);
        halt();
        co_await after(50);
        sprite = &passhead_middleclose2;
        co_await after(7);
        sprite = &passhead_middleclose3;
        co_await after(30);
        show(passhead_idlefrownfloat, 0.2);
        co_await after(30);
        // A fixed spot, not one reckoned from her: the prongs in the picture are drawn to meet the
        // officers where they stop, at 480 and 420.
        create<obj_demoncorebeam>(480, 111);
        play(snd_teamrainbow);
        show(passhead_rise, 0.7);
        co_await after(100);
        show(passhead_idlefrownfloat, 0.2);
        destroy_all<obj_demoncorebeam>();
        co_await after(150);
        move(1, 270);
        show(passhead_middleclose3, 0.3);
        co_await after(120);
        opacity = 0.5;
        play(snd_demonoriginspawn);
        co_await after(7);
        // He must be woken before she is destroyed, since nothing else sets his alarm 4.
        set_alarm<obj_runaway>(4, 1);
        destroy();
    }
};
OBJECT(obj_demoncore, Instance).sprite(passhead_middle).depth(10);

// One line if everybody in the frost is dead, otherwise eight. With no kills at all it is not
// asked, because obj_runaway is gone by then.
static Lines her_thoughts() {
    if (kill_counter_get() == frost_total)
        return {{"Filthy gnats. And just as I had cleared the table.", &passhead_right, &so_demonqueenchat}};
    Lines lines;
    for (const char* text :
         {"(Curse them. Curse their little hats.)",
          "(I have not marinated this body across three worlds#to lose it to the POLICE.)",
          "(The gnats must be exterminated.#And the tofu just stands there, being sorry.)",
          "(I shall have to step out and do it myself.)", "(Out. Into the world.#With its air, and its windows.)",
          "(Somebody might see me.#Somebody might learn what he keeps inside.)",
          "(Nobody who has seen me has ever stayed.)",
          "(No choice, then. Hold still, little tofu.#This is my ^1good^0 side.)"})
        lines.push_back({text, &passhead_pissed, &so_demonqueenchat});
    return lines;
}

// When the talk closes, alarm 2 of obj_runaway goes off a frame later and lets the queen out.
static const Closing scr_demoncore{{cue<obj_runaway>(2, 1)}};

// ---- Vuntari

class obj_runaway_jump : public LedVuntari {
public:
    void created() override {
        LedVuntari::created();
        act(dive());
    }

private:
    Script dive() {
        co_await after(30);
        show(sprvunt_ice_lookleft2);
        co_await after(5);
        show(sprvunt_ice_wait2);
        co_await after(10);
        show(sprvunt_ice_wait3, 0.3);
        co_await after(10);
        move(2, 45);
        play(snd_jump);
        co_await after(50);
        create<witefade>(0, 0);
    }
};
OBJECT(obj_runaway_jump, objEntity).sprite(sprvunt_ice_lookdown);

class obj_runaway_pass : public Instance {
    void created() override { act(run_through()); }
    Script run_through() {
        move(2, 0);
        animation_speed = 0.3;
        // 480 frames at 2 pixels are 960. The other way to the sea takes 648 before the talk and
        // 320 after it, 968 in all, so both end at nearly the same place.
        co_await after(480);
        halt();
        show(sprPlayerIdle);
        co_await after(10);
        create<obj_runaway_jump>(x, y);
        send_officers(600, 650);
        destroy();
    }
};
OBJECT(obj_runaway_pass, Instance).sprite(sprPlayerRun_dash_1);

// With kills it goes in three scripts: he is cornered and talks, the closing cue sets alarm 2 and
// she leaves him, and her end sets alarm 4 and he comes round and runs on. Each waits for the one
// before through those alarms.
class obj_runaway : public Instance {
public:
    void created() override {
        move(2, 0);
        animation_speed = 0.3;
        // Leaves before any script starts; destroyed() then puts the plain run-through in the same
        // spot.
        if (kill_counter_get() == 0) return destroy();
        act(be_cornered());
    }
    void alarm2() override { act(be_left()); }
    void alarm4() override { act(come_round()); }
    void destroyed() override { create<obj_runaway_pass>(x, y); }

private:
    Script be_cornered() {
        co_await after(324);
        halt();
        show(sprPlayerDoor, 0);
        send_officers(350, 310);
        co_await after(100);
        talk(her_thoughts(), scr_demoncore);
    }
    Script be_left() {
        show(reposs_1, 0.2);
        create<obj_demoncore>(x, y);
        create<objTransition_2>(x, y);
        create<objShake>(x, y);
        // Long enough for the picture to play; after that he is frozen until she sets alarm 4,
        // some 630 frames after she came out.
        co_await after(75);
        animation_speed = 0;
    }
    Script come_round() {
        dust_burst(*this, sprDustred);
        show(reposs_3, 0);
        play(snd_reddust);
        co_await after(50);
        show(sprPlayerIdle, 0);
        co_await after(30);
        show(sprPlayerRun_dash_1, 0.3);
        play(snd_dash);
        move(2, 0);
        dust_burst(*this);
        co_await after(160);
        halt();
        show(sprPlayerIdle);
        co_await after(10);
        create<obj_runaway_jump>(x, y);
        // Not destroy(), which would call destroyed() and send a second runner after the one that
        // has just jumped.
        put_away(*this);
    }
};
OBJECT(obj_runaway, Instance).sprite(sprPlayerRun_dash_1);
