// The road ends, the curses close in, and the devil comes for his order.
#include "cast/corn_dog.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "worlds/trials/corn_dog/curses.h"
#include "worlds/trials/corn_dog/devil_pictures.h"
#include "worlds/trials/cube.h"

class demonbossrescue;
class objCurse_3;
class objCurseMagic_1;

constexpr Point rescuer_sets_out{1056, 96};
constexpr double flight_speed = 8, slow_mo_within = 180, slow_mo_speed = 20;
// At 8 a step, 350 steps carry him 2800 to the right of where he set out before alarm 0 changes
// the room.
constexpr int flight_time = 350, slow_mo_time = 50;

// ---- Surrounded

class objCurse_blank : public Instance {
public:
    int orbit_index = 0;
    Ref<CurseRing> orbit_parent;

    void step() override {
        // The Ref is empty once the ring is destroyed, which snatch() does. The curse then stays
        // where it was and looks baffled.
        if (!orbit_parent) {
            sprite = &sprCurse_baffled;
            // Each index has its own pace, 0.06 for the first and 0.08 for index 4, so the
            // leaderless curses drift out of time with one another.
            animation_speed = 0.06 + 0.005 * orbit_index;
            return;
        }
        // Slots are spaced for the full number from the start: in a ring of twelve, index 3 sits
        // 90 degrees on. Latecomers fill gaps and nobody has to shift.
        const double angle = orbit_parent->rotation_angle + orbit_index * 360.0 / orbit_parent->number_of_curses;
        const Point out = polar(orbit_parent->radius, angle);
        x = orbit_parent->x + out.x;
        y = orbit_parent->y + out.y;
        stretch.x = out.x < 0 ? -1 : 1;
    }
};
OBJECT(objCurse_blank, Instance).sprite(sprCurse);

class objcorndogescape_end : public CurseRing {
public:
    void created() override {
        CurseRing::created();
        facing = -1;
        create<demonbossrescue>(rescuer_sets_out.x, rescuer_sets_out.y);
        destroy_all<objCurse_3, objCurseMagic_1>();
        act(be_surrounded());
    }
    void step() override {
        rotation_angle += rotation_speed;
        // A glance changes every 15 steps. From -1 he turns to 1, back to -1, then to 1, where he
        // stays from stage 3 on; stage 4 ends the looking about.
        if (++look_timer < 15 || look_stage == 4) return;
        look_timer = 0;
        facing = ++look_stage == 2 ? -1 : 1;
    }

private:
    int look_timer = 0, look_stage = 0;

    Script be_surrounded() {
        for (int spawn_index = 0; spawn_index < number_of_curses; spawn_index++) {
            co_await after(10);
            objCurse_blank& curse = create<objCurse_blank>(x, y);
            curse.orbit_index = spawn_index;
            curse.orbit_parent = this;
            play(snd_reddust);
        }
    }
};
OBJECT(objcorndogescape_end, CurseRing).sprite(sprPlayerStartled_corndog);

class demonbossrescue : public Instance {
public:
    double original_fps = game_speed;
    // Doubles as a delay: these first 120 steps must run out before slow motion can start. When
    // they do, game_speed is set to original_fps, which is still the speed it began with.
    int slow_mo_duration = 120;

    void created() override {
        animation_speed = 0.5;
        move(flight_speed, 0);
        alarm[0] = flight_time;
    }
    void keys() override {
        if (key_pressed(key_space)) begin_anew();
    }
    void step() override {
        const auto* order = first<objcorndogescape_end>();
        if (order && distance(place(), order->place()) <= slow_mo_within && slow_mo_duration <= 0) {
            // The old speed is saved in the same stroke as the slow one is set. This is reached
            // only with the countdown at 0, so the slow speed is never saved as the original.
            original_fps = std::exchange(game_speed, slow_mo_speed);
            slow_mo_duration = slow_mo_time;
        }
        if (slow_mo_duration > 0 && --slow_mo_duration == 0) game_speed = original_fps;
        trail.follow(*this);
    }
    // Destroying the ring does three things at once: the curses lose their leader, step() finds no
    // order to slow down for, and a slow motion already running simply counts out.
    void snatch() {
        dust_burst(*this);
        sprite = &spr_demon_fly_carry;
        destroy_all<objcorndogescape_end>();
        play(snd_tosssnowball);
    }
    void alarm0() override { go_to(roomIllusion_finale_chill_escape); }
    void draw(Canvas& canvas) override {
        trail.draw(canvas, 0.4);
        draw_self(canvas);
    }

private:
    PoseTrail trail{5};
};
OBJECT(demonbossrescue, Instance)
    .sprite(spr_demon_fly)
    .depth(-80)
    .touches<objcorndogescape_end>(&demonbossrescue::snatch);

// ---- The getaway

class demonbossrescue2;

// The cube and demonbossrescue2 prompt each other by alarms. The cube slides 100 to the right,
// then sets his alarm 2; he dives in, and his end sets its alarm 1, on which it gulps and
// vanishes.
class objdemoncuberescue : public Instance {
public:
    Jiggle jiggle;

    void created() override {
        animation_speed = 0.2;
        dust_burst(*this, sprDustblue);
        act(slide_out());
    }
    void step() override { jiggle.step(*this); }
    void alarm1() override { act(swallow()); }

private:
    Script slide_out() {
        move(2, 0);
        co_await after(50);
        halt();
        set_alarm<demonbossrescue2>(2, 50);
    }
    Script swallow() {
        dust_burst(*this, sprDustblue);
        frame = 0;
        jiggle.start(*this);
        co_await after(50);
        dust_burst(*this, sprDustblue);
        destroy();
    }
};
OBJECT(objdemoncuberescue, Instance).sprite(spr_demoncube_idle_blue).depth(-9e6);

class demonbossrescue2 : public Instance {
public:
    static constexpr int arc_time = 120;
    static constexpr double run_up = 70, arc_height = 50;

    void created() override { act(sneak_away()); }
    void step() override { jiggle.step(*this); }
    void alarm2() override {
        // With no cube in the room there is no dive, and he stays.
        if (auto* cube = nearest<objdemoncuberescue>(x, y)) act(dive(place(), cube->place()));
    }
    void destroyed() override {
        dust_burst(*this, sprDustblue);
        set_alarm<objdemoncuberescue>(1, 1);
    }

private:
    Jiggle jiggle;

    Script sneak_away() {
        animation_speed = 0.5;
        move(1, 0);
        co_await after(300);
        halt();
        sprite = &spr_demon_wait_corndog;
        co_await after(50);
        sprite = &spr_demon_spit_corndog;
        objdemoncuberescue& cube = create<objdemoncuberescue>(x, y);
        play(snd_spitup);
        cube.jiggle.start(cube);
        jiggle.start(*this);
        co_await after(30);
        sprite = &spr_demon_wait_corndog;
    }
    // Both points are taken by value, since the script sleeps between steps and must keep its own
    // copies.
    Script dive(Point from, Point target) {
        // The control point lies 70 behind him, on the side away from the cube, so he backs off
        // before he leaps. With the cube 100 to the right, he is still 10 to the left of his start
        // when e is 0.5.
        const Point control = from + polar(run_up, direction_to(target, from));
        sprite = &spr_demon_fly_carry;
        for (int progress = 1; progress < arc_time; progress++) {
            // Eases in and out: at t of 0.25, e is only about 0.16, and at 0.5 it is 0.5.
            const double t = static_cast<double>(progress) / arc_time, e = t * t * (3 - 2 * t);
            auto along = [e](double a, double b, double c) {
                return std::lerp(std::lerp(a, b, e), std::lerp(b, c, e), e);
            };
            x = along(from.x, control.x, target.x);
            y = along(from.y, control.y, target.y) - arc_height * std::sin(e * std::numbers::pi);
            // Full size until he is 28 away, then 0.55 at a distance of 10.
            stretch.x = stretch.y = std::min(1.0, 0.3 + distance(place(), target) / 40);  // or he would never fit in
            co_await after(1);
        }
        // The loop stops at progress 119, just short of the end, so the last position is set
        // exactly here.
        x = target.x;
        y = target.y;
        play(snd_entercannon);
        destroy();
    }
};
OBJECT(demonbossrescue2, Instance).sprite(spr_demon_sneak_corndog);
