// The end of the first challenge: the ride takes him up, a title falls from the sky, and all of it grows.
#include "art/interface_pictures.h"
#include "cast/skull_ride.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "sidegames/first_challenge/finish_pictures.h"
#include "state/achievements.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/sweets/ride/skulls.h"

// Plays the ending as a relay of objects timed by their own scripts. When the player touches the
// waiting ride, it takes him up, creates the titles, the logo and the transition, and after a
// pause of 70 puts the growing ride in its own place. That one swells, waits, gallops off to the
// right and finally changes the room through its alarm. The objects hold no references to each
// other, so a changed wait in one script shifts it against the rest.
class objChuckerSwitch;
class objPlayer1;
class objShake;
class objTitle_corrupt;
class objTransition_2;

// ---- What falls on him

KIND(objTitle_DropCorrupt, Instance, sprTitle_DropCorrupt, { animation_speed = 0; });
KIND(objcourseclear, Instance, sprcourseclear, { animation_speed = 0; }).depth(-10);

class objkaizocorrupt1 : public Instance {
public:
    void created() override { act(fall()); }
    void step() override { create<objShake>(x, y); }

private:
    Script fall() {
        animation_speed = 0.2;
        co_await after(60);
        // At 8 a step for 19 steps it falls about 152 pixels, from 256 to roughly 408. Changing
        // either number moves the place where it lands.
        move(8, 270);
        co_await after(19);
        halt();
        show(sprTitle_ENGshake, 1);
        co_await after(20);
        create<objTitle_corrupt>(x, y);
        destroy();
    }
};
OBJECT(objkaizocorrupt1, Instance).sprite(sprTitle_Main).depth(5);

// Turns round while it grows.
class vuntlogo_kaizowin : public Instance {
public:
    static constexpr double growth_rate = 0.01, max_scale = 9;

    void created() override {
        animation_speed = 0;
        stretch = {-1, 1};
    }
    void step() override {
        // x starts two behind y and stays so: after about 100 steps it passes 0, where the
        // mirrored logo turns the right way round. Growth ends when y reaches 9, with x near 7.
        if (stretch.x >= max_scale || stretch.y >= max_scale) return;
        stretch.x += growth_rate;
        stretch.y += growth_rate;
    }
};
OBJECT(vuntlogo_kaizowin, Instance).sprite(sprvuntlogo_kaizowin).depth(-5);

// ---- The ride

class objSkullRide_enlarge : public SkullRide {
public:
    void created() override { act(ride_off()); }
    void step() override {
        if (stretch.x < largest) stretch = {stretch.x + 1, stretch.y + 1};
    }
    // It grows round its face, or there would be nothing to see but feet.
    void draw(Canvas& canvas) override {
        constexpr double face_above = 16;
        // The point 16 above the origin stays put while the rest grows away from it. At a stretch
        // of 5 the origin is drawn at y - 16 + 80, which is 64 lower.
        const double middle = y - face_above;
        if (stretch.x < largest) {
            canvas.sprite(*sprite, frame, x, middle + face_above * stretch.y,
                          {.xscale = stretch.x, .yscale = stretch.y});
            return;
        }
        const double gallop = wave(frame, sprite->frames / 2.0), jaw = 12 + 8 * gallop;
        const Point face{x, std::round(middle + 8 + 5 * gallop)}, hinge = face + Point{-18, 81};
        canvas.sprite(sprVastJaw, 0, hinge.x, hinge.y, {.turn = -jaw});
        canvas.sprite(sprVastSkull, 0, face.x, face.y);
    }
    void alarm1() override { go_to(Room127); }
    void at_the_switch() {
        pull_up();
        // Replaces the 100 that ride_off() set, so the room changes 50 after the switch. Without a
        // switch the longer count still ends the scene.
        alarm[1] = 50;
    }

private:
    static constexpr double largest = 9;
    Script ride_off() {
        co_await after(100);
        move(3, 0);
        play(snd_tempconfirm);
        show(sprRunningSushi_Vunt, 0.3);
        create<objcourseclear>(4563, 270);
        alarm[1] = 100;
    }
};
OBJECT(objSkullRide_enlarge, SkullRide)
    .sprite(sprRunningSushi_Vunt)
    .depth(8)
    .touches<objChuckerSwitch>(&objSkullRide_enlarge::at_the_switch);

class objSkullRide_idletorunner_1 : public SkullRide {
public:
    void mounted() { act(finish()); }
    void at_the_switch() { act(catch_breath()); }

private:
    Script finish() {
        take_him_up(sprRunningSushi_Idle2);
        stop(snd_jesterbattle);
        create<objTitle_DropCorrupt>(4499, 233);
        create<objkaizocorrupt1>(4576, 256);
        create<vuntlogo_kaizowin>(4675, 292);
        create<objTransition_2>(x, y);
        if (global.store_active && !has_achievement("CHALLENGEMODE_ONE")) grant_achievement("CHALLENGEMODE_ONE");
        co_await after(70);
        play(snd_chainsawbreak);
        show(sprRunningSushi_Vunt, 0.4);
        dust_burst(*this, sprHitEffect);
        // The successor takes over x and y, so it has to be created before this ride destroys
        // itself.
        create<objSkullRide_enlarge>(x, y);
        destroy();
    }
};
OBJECT(objSkullRide_idletorunner_1, SkullRide)
    .touches<objPlayer1>(&objSkullRide_idletorunner_1::mounted)
    .touches<objChuckerSwitch>(&objSkullRide_idletorunner_1::at_the_switch);
