// The cubes that are doors, what they turn into when they swallow, and the two that become doors.
#include "worlds/trials/cube.h"

#include "effects/effects.h"
#include "effects/fades.h"
#include "music/sounds.h"
#include "player/contacts.h"
#include "player/player1.h"
#include "runtime/path.h"
#include "runtime/room.h"
#include "state/pause.h"
#include "state/room_names.h"

// Runs the cubes that end a trial by swallowing the player. A DemonCube waits until he touches it,
// then puts him away and creates the type that its becomes points to, a Swallow, in its own place.
// The Swallow plays the gulp and either sets off the alarm of a cover or, for an answer, flies off
// and changes the room itself. Door cubes also take the player with them when they are destroyed
// in any other way, which is how a lost trial removes him. Two further cubes turn into doors when
// destroyed.
class objShake;
class objShake_demon;
class objIceBlock_2;
class obj_demoncube_door;
class obj_demoncube_timer;
class obj_runawaycam;
class obj_demontrans;
class obj_demontrans_bossend;
class obj_demontrans_bossfight;
class obj_mouthvunt_fall_ice;

constexpr double spin_speed = 0.2, cube_depth = -200;
constexpr int patience = 18000;  // five minutes, and the first cube comes to fetch him
constexpr int homing_leg = 100;

// Out of the devil's hand, and on to the middle of his stage.
const Path path_demoncube_move{"path_demoncube_move", {{0, 0}, {-2, -14}, {-7, -27}, {-15, -36}, {-25, -40}}};
// Both paths are offsets that begin at 0, 0. Run to their ends one after the other they carry the
// cube 65 pixels left and 23 up.
const Path path_demoncube_move2{"path_demoncube_move2", {{0, 0}, {-12, -2}, {-24, 2}, {-34, 9}, {-40, 17}}};

// A high ball to the left.
static std::vector<Point> high_ball() {
    constexpr double reach = 264, height = 64, rise = 28;
    std::vector<Point> points;
    for (int i = 0; i <= 24; i++) {
        double share = i / 24.0;
        // A parabola on top of a steady climb, with y growing downwards. Halfway it is at -132,
        // -78, which is 14 of the climb and 64 of the arc, and it ends at -264, -28.
        points.push_back({-reach * share, -rise * share - 4 * height * share * (1 - share)});
    }
    return points;
}
const Path demoncube_toss{"demoncube_toss", high_ball()};

void Jiggle::start(const Instance& it) {
    // Keeps the old width if a wobble is still running. Otherwise a second start would take a
    // squashed moment for the true width and leave the cube misshapen.
    if (!wobble.goes_on()) width = it.stretch.x;
    wobble.start();
}

void Jiggle::step(Instance& it) {
    if (!wobble.goes_on()) return;
    wobble.step(it.stretch.x, it.stretch.y);
    // The wobble writes a stretch as if the width were 1, and this gives the real one back: with a
    // width of -1, a mirrored cube, 1.2 becomes -1.2. The height gets no such care, so it is taken
    // to be 1.
    it.stretch.x *= width;
}

void snatch_player(const Instance& by) {
    // A door cube puts him away itself when it is destroyed, so with one about this would shake
    // the screen twice.
    if (exists<obj_demoncube_door>()) return;
    put_away<objPlayer1>();
    create<objShake>(by.x, by.y);
    play(snd_entercannon);
}

// ---- With him inside

class Swallow : public Instance {
public:
    const Sprite* dust = &sprDustred;
    const Type* cover = &info<obj_demontrans>;
    Jiggle jiggle;

    void created() override {
        animation_speed = 0.6;
        dust_burst(*this, *dust);
        jiggle.start(*this);
        act(carry_him_off());
    }
    void step() override { jiggle.step(*this); }
    void animation_end() override {
        // Holds the last of the 14 frames, or the gulp would start over while the cover is on its
        // way.
        frame = 13;
        animation_speed = 0;
    }

protected:
    virtual Script carry_him_off() {
        co_await after(10);
        draw_the_curtain();
    }
    // Sets alarm 0 of the cover to go off in one frame. It makes no cover, so one has to exist by
    // now.
    virtual void draw_the_curtain() { set_alarm(*cover, 0, 1); }
};
OBJECT(Swallow, Instance).sprite(spr_demoncube_enter).depth(cube_depth);
VARIANT(obj_demoncube_enter_bossend, Swallow, { cover = &info<obj_demontrans_bossend>; });
VARIANT(obj_demoncube_enter_bossfight, Swallow, { cover = &info<obj_demontrans_bossfight>; });

// The 0 for a room not in the table doubles as false in the caller's test, so an exit at x = 0
// could not be listed.
double cover_made_at(std::string_view room_name) {
    constexpr std::pair<std::string_view, double> exits[] = {{roomIllusion_bubblebounce, 981},
                                                             {roomIllusion_speed, 4959},
                                                             {roomIllusion_runaway, 912},
                                                             {roomIllusion_blocktimer, 1120}};
    for (auto [name, x] : exits)
        if (name == room_name) return x;
    return 0;
}

class obj_demoncube_enter : public Swallow {
protected:
    void draw_the_curtain() override {
        // The cover must be created before the base sets its alarm, or there would be nothing to
        // set it on.
        if (double exit = cover_made_at(room.name)) create<obj_demontrans>(exit, 112);
        Swallow::draw_the_curtain();
    }
};
OBJECT(obj_demoncube_enter, Swallow);

class obj_demoncube_enterbossreturn : public obj_demoncube_enter {
    void draw_the_curtain() override {
        // This room is not in the table of cover_made_at(), so the parent's method makes no second
        // cover here.
        if (room.name == roomIllusion_finale_notchill) create<obj_demontrans>(2300, 112);
        obj_demoncube_enter::draw_the_curtain();
    }
};
OBJECT(obj_demoncube_enterbossreturn, obj_demoncube_enter);

// An answer needs no cover: the cube flies off with him.
class AnswerSwallow : public Swallow {
public:
    std::string_view leads_to;

private:
    // Replaces the whole script, so draw_the_curtain() is not called. The cube rises 2 pixels a
    // frame for 150 frames, 300 in all, before the room changes.
    Script carry_him_off() override {
        co_await after(40);
        dust_burst(*this, *dust);
        play(snd_tosssnowball);
        move(2, 90);
        co_await after(150);
        go_to(leads_to);
    }
};
OBJECT(AnswerSwallow, Swallow);
VARIANT(obj_demoncube_enterno, AnswerSwallow, { leads_to = roomIllusion_answerno; });
KIND(obj_demoncube_enteryes, AnswerSwallow, spr_demoncube_enter_blue,
     { leads_to = roomIllusion_answeryes, dust = &sprDustblue; });

// ---- Waiting for him

class DemonCube : public Instance {
public:
    const Sprite* dust = &sprDustred;
    // Has to be set by each kind that can be touched, since swallow() follows it without a test.
    const Type* becomes = nullptr;
    const Type* shake = &info<objShake_demon>;

    void created() override {
        animation_speed = spin_speed;
        dust_burst(*this, *dust);
        if (room.name == roomIllusion_catchtheball) follow(demoncube_toss, 2);
        if (room.name == roomIllusion_space) move(1, 180);
    }
    void touched() {
        // He can touch the cube again in the frame in which it dies, and that must not swallow him
        // twice.
        if (!is_dead()) swallow();
    }

protected:
    virtual void swallow() {
        // His health is carried over while he still exists, so this comes before he is put away.
        for (objPlayer1& player : all<objPlayer1>()) player.carry_health();
        put_away<objPlayer1>();
        create(*becomes, x, y);
        create(*shake, x, y);
        // Takes every cube of this type, itself included, so what follows it is made first, while
        // its place still counts. For a door cube this also runs destroyed().
        destroy_all(type);
        play(snd_entercannon);
        destroy_all<obj_runawaycam>();
    }
};
OBJECT(DemonCube, Instance).sprite(spr_demoncube_idle).depth(cube_depth).touches<objPlayer1>(&DemonCube::touched);
VARIANT(obj_demoncube_doorno, DemonCube, { becomes = &info<obj_demoncube_enterno>; });
KIND(obj_demoncube_dooryes, DemonCube, spr_demoncube_idle_blue,
     { becomes = &info<obj_demoncube_enteryes>, dust = &sprDustblue; });

// However one of these goes, it takes the player with it.
class DoorCube : public DemonCube {
public:
    // When false, destroyed() makes no sound of its own, and a swallow is heard once, from
    // DemonCube::swallow().
    bool gulps_when_gone = true;

    void created() override {
        DemonCube::created();
        if (room.name != roomDemonBoss_1) return;
        follow(path_demoncube_move2, 1);
        act(lose_patience());
    }
    void land_on_ice() {
        // A cube that has just swallowed him would otherwise fail the trial as well.
        if (is_dead()) return;  // caught in the very same frame
        fail_trial();
        destroy_all<obj_demoncube_door>();
    }
    void destroyed() override {
        dust_burst(*this, *dust);
        put_away<objPlayer1>();
        create<objShake>(x, y);
        if (gulps_when_gone) play(snd_entercannon);
    }

protected:
    void swallow() override {
        DemonCube::swallow();
        destroy_all<obj_demoncube_timer>();
    }

private:
    Script lose_patience() {
        co_await after(patience);
        for (;;) {
            // Aims at where he is now and keeps that line for 100 frames, so it covers 100 pixels
            // and can be sidestepped. Then it rests as long before it aims again. With no player
            // about it just waits out the leg.
            if (Instance* player = first(info<objPlayer1>)) move_toward(player->place(), 1);
            co_await after(homing_leg);
            halt();
            co_await after(homing_leg);
        }
    }
};
OBJECT(DoorCube, DemonCube).touches<objIceBlock_2>(&DoorCube::land_on_ice);
VARIANT(obj_demoncube_door_bossend, DoorCube,
        { becomes = &info<obj_demoncube_enter_bossend>, shake = &info<objShake>; });
VARIANT(obj_demoncube_doorbossreturn, DoorCube,
        { becomes = &info<obj_demoncube_enterbossreturn>, shake = &info<objShake>; });

class obj_demoncube_door : public DoorCube {
public:
    obj_demoncube_door() {
        becomes = &info<obj_demoncube_enter>;
        gulps_when_gone = false;
    }
    void created() override {
        DoorCube::created();
        if (room.name == roomDemonBoss_1) play(snd_tosssnowball);
    }

private:
    void swallow() override {
        DoorCube::swallow();
        stop(snd_kaizo2intro);
        // The intro belongs to these two rooms, and starts only after the base has dealt with him
        // and the timer.
        if (room.is_one_of({roomDemonBoss_1, roomIllusion_retry})) play(yellowdevilbossbattleintro);
    }
};
OBJECT(obj_demoncube_door, DoorCube);
STANDS_STILL(obj_demoncube_door);

class obj_demoncube_door_bossfight : public DoorCube {
public:
    obj_demoncube_door_bossfight() { becomes = &info<obj_demoncube_enter_bossfight>; }

private:
    void swallow() override {
        DoorCube::swallow();
        // The plain door does not share this cube's type, so destroy_all(type) in the base may
        // leave it standing.
        destroy_all<obj_demoncube_door>();
    }
};
OBJECT(obj_demoncube_door_bossfight, DoorCube);

// ---- No doors yet

// In the devil's hand, when they first meet.
class obj_demoncube_idle : public Instance {
public:
    void created() override {
        animation_speed = spin_speed;
        dust_burst(*this, sprDustPink);
        act(rise());
    }
    Script rise() {
        co_await after(70);
        follow(path_demoncube_move, 1);
        co_await after(40);
        play(snd_axe_loss);
    }
    // Whatever destroys this cube opens a door on the spot. In roomDemonBoss_1 that door then sets
    // off along the second path.
    void destroyed() override { create<obj_demoncube_door>(x, y); }
};
OBJECT(obj_demoncube_idle, Instance).sprite(spr_demoncube_idle).depth(-9000);

// Spits out the loser, and waits for him to try again.
class obj_demoncube_retry : public Instance {
public:
    Jiggle jiggle;
    void created() override {
        animation_speed = spin_speed;
        act(spit());
    }
    // Fades in by steps, from hidden to 0.2 to full, spits him out as obj_mouthvunt_fall_ice, then
    // fades to half and destroys itself, which is what makes the new door.
    Script spit() {
        co_await after(70);
        visible = true;
        opacity = 0.2;
        co_await after(fade_frames);
        opacity = 1;
        co_await after(30);
        show(spr_demoncube_idleretry, 0.3);
        create<objShake>(x, y);
        create<obj_mouthvunt_fall_ice>(x, y);
        dust_burst(*this, sprDustgreen);
        jiggle.start(*this);
        co_await after(50);
        opacity = 0.5;
        co_await after(fade_frames);
        destroy();
    }
    void step() override { jiggle.step(*this); }
    void destroyed() override {
        // The door depends on the room, and in a room that is neither of these two the cube leaves
        // nothing behind.
        if (room.name == roomIllusion_retry) create<obj_demoncube_door>(x, y).depth = layer("Instances_2");
        if (room.name == roomIllusion_retry_bossfight)
            create<obj_demoncube_door_bossfight>(x, y).depth = layer("Instances_2");
    }
};
OBJECT(obj_demoncube_retry, Instance).sprite(spr_demoncube_idle).depth(cube_depth).hidden();

// Only to be looked at.
KIND(obj_demoncube_finale, Instance, spr_demoncube_idle, { animation_speed = spin_speed; }).depth(-900);

// ---- A trial is lost where others turn back

HE_MEETS(objChuckerSwitch, him_or_leg, [](objPlayer& him) {
    if (him.is<objPlayer1>()) stop(yellowdevilbossbattle);
    if (room.is_one_of({roomIllusion_space, roomIllusion_bubblebounce, roomIllusion_blocktimer, roomIllusion_hugthem}))
        fail_trial();
    // Done in every room, not only the four above: the doors go, and their destroyed() takes the
    // player along.
    destroy_all<obj_demoncube_door>();
});
