// A voice complains about its order. Then its owner appears, coughs up the cube, explains the trials and leaves it.
#include "cast/devil.h"
#include "cast/portraits.h"
#include "cast/vuntari.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "worlds/trials/encounter/encounter.h"

// Runs the meeting as a chain in which each actor brings on the next. The voice talks until its
// closing line destroys it, and its destruction creates one of the devils. His script in appear
// brings up the cube, starts the speech through speak and waits on alarm 9, which the closing line
// of that speech sets. At the end he rings alarm 0 of the listening Vuntari, who gives way to the
// spawn point and the level. During the speech the textbox calls back at its lines, to change the
// devil's pose and to send the cube's deliveries off.
class objDemonBoss_Intro;
class objDemonBoss_Intro2;
class objDemonBoss_Intro2_genocide;
class objDemonBoss_Intro3_geno;
class objPlayerSpawnPoint;
class obj_demoncube_dropvunt;
class obj_demoncube_dropvuntred;
class obj_demoncube_idle;
class vuntcorndogroom;

// ---- Closing lines

static void make_room_for_the_fight() {
    // Destroying the voice is what brings the devil in, through its destroyed(). The rest concerns
    // roomBossPrototype, where this closing line is used again.
    destroy_all<objDemonBoss_Intro>();
    if (room.name != roomBossPrototype) return;
    set_alarm<vuntcorndogroom>(5, 1);
    destroy_all<obj_demoncube_dropvuntred>();
}
const Closing scr_firstencounter{{cue<obj_demoncube_dropvunt>(2, 1), cue<obj_demoncube_dropvunt>(5, 1)},
                                 make_room_for_the_fight};
static const Closing scr_firstencounter_2{{cue<objDemonBoss_Intro2>(9, 70), cue<objDemonBoss_Intro2_genocide>(9, 70)}};
static const Closing scr_firstencounter_3geno{{cue<objDemonBoss_Intro3_geno>(9, 70)}};

// ---- Poses

// Something with corners is on its way up. Four heaves fill the hundred frames that it takes.
static std::vector<DevilPose> heaving() {
    constexpr int frames = 25;
    std::vector<DevilPose> poses{{}};
    // The resting pose is already in the list, so 24 more make 25 frames. At one frame per step
    // the hundred frames in appear are four full rounds, ending on rest again; change the two
    // together.
    for (int frame = 1; frame < frames; frame++) {
        const double heave = wave(frame, frames);
        poses.push_back({.lift = -1.5 * heave,
                         .tilt = 6 + 14 * heave,
                         .near_hand = {-14 + 5 * heave, 14 - heave},
                         .far_hand = {22, 20 - 7 * heave},
                         .grin = 0,
                         .lid = heave > 0.3 ? 1.0 : 0.0,
                         .pupil = 0.3,
                         .droop = 12 + 14 * heave});
    }
    return poses;
}
const Sprite sprDemonBoss_Intro2 = devil::sprite("sprDemonBoss_Intro2", heaving());

// Two frames for each manner of speaking. The far hand stays under the cube.
constexpr Point palm{24, 35};
// The pairs stand in the order of Patter::Manner, because draw takes 2 * manner and adds 1 for a
// gesture: sly, the third, uses frames 4 and 5.
DEVIL(
    sprDevilPatter,  //
    {.lift = 1, .tilt = -10, .near_hand = {-24, 36}, .far_hand = palm, .lid = 0},
    {.lift = 1.5, .tilt = -12, .near_hand = {-25, 33}, .far_hand = palm, .grin = 0.5, .lid = 0},
    {.lift = -1, .tilt = 14, .far_foot = {11, 0}, .near_hand = {-19, 37}, .far_hand = palm, .grin = 1.3, .lid = 0.4},
    {.lift = -2, .tilt = 16, .far_foot = {11, 0}, .near_hand = {-22, 35}, .far_hand = palm, .grin = 0.8, .lid = 0.4},
    {.tilt = 4, .near_foot = {-2, 0}, .near_hand = {-21, 22}, .far_hand = palm, .grin = 0.7, .lid = 0.5},
    {.tilt = 2, .near_foot = {-2, 0}, .near_hand = {-22, 24}, .far_hand = palm, .grin = 0.3, .lid = 0.5},
    {.lift = -2, .tilt = 9, .near_hand = {-18, 9}, .far_hand = palm, .grin = 0, .lid = 0.5, .pupil = 0.7, .droop = 50},
    {.lift = -2, .tilt = 7, .near_hand = {-18, 9}, .far_hand = palm, .grin = 0, .lid = 0.5, .pupil = 0.7, .droop = 46},
    {.lift = 1, .tilt = -8, .near_hand = {-24, 26}, .far_hand = palm, .grin = 0, .lid = 0, .pupil = 0.3, .droop = 20},
    {.lift = 1, .tilt = -6, .near_hand = {-24, 27}, .far_hand = palm, .grin = 0, .lid = 0, .pupil = 0.3, .droop = 26});

// ---- Actors

// Vuntari, for as long as he only listens.
class objIceBoss_first_actor : public objEntity {
public:
    double knockback = 13;

    void created() override {
        objEntity::created();
        animation_speed = 0.2;
        x_bounce = y_bounce = 0.5;
        hp = 100;
        grav = 0.2;
        // These are not exclusive: if several costumes are set, the last one tested wins.
        if (global.costume1) sprite = &sprPlayerIdle_pac;
        if (global.costume2) sprite = &sprObserver_Idle_cos;
        if (global.costume3) sprite = &sprPlayerIdle_geno;
    }
    void keys() override {
        if (key_pressed('R')) begin_anew();
    }
    void alarm0() override { act(hand_over()); }

private:
    Script hand_over() {
        // The spawn point takes over his place and is there a frame before objLevel is created.
        create<objPlayerSpawnPoint>(x, y);
        co_await after(1);
        create<objLevel>(-50, -50);
        destroy();
    }
};
OBJECT(objIceBoss_first_actor, objEntity).sprite(sprPlayerIdle);

// Only a voice.
class objDemonBoss_Intro : public Instance {
public:
    void created() override {
        animation_speed = 0.3;
        alarm[0] = 150;
    }
    void alarm0() override { talk(complaint(), scr_firstencounter); }
    void destroyed() override {
        create(kill_counter_get() == frost_total ? info<objDemonBoss_Intro2_genocide> : info<objDemonBoss_Intro2>, x,
               y);
    }
};
OBJECT(objDemonBoss_Intro, Instance).no_sprite().hidden();

class RevealedDevil : public Instance {
public:
    void created() override {
        stretch.x = -1;
        animation_speed = 0;
        act(appear());
    }
    void step() override {
        // Sends off the last order when no speaker is left in the textbox. The first step after a
        // line begins is let through without the test.
        if (++since_line > 1 && !textbox_speaker()) hand_over();
    }
    void draw(Canvas& canvas) override {
        if (!manner) return draw_self(canvas);
        // He moves in spells of 7 frames, from frame 7 to 13, 21 to 27 and so on up to 69, and
        // then holds the first pose of the pair.
        const bool gestures = since_line < 70 && since_line / 7 % 2;
        canvas.sprite(sprDevilPatter, 2 * *manner + gestures, x, y, {.xscale = stretch.x, .opacity = opacity});
    }

protected:
    // A subclass changes these in its constructor, before created() starts the script that reads
    // them.
    bool heard = true;        // as he comes
    bool is_showman = false;  // has a tune of his own, and makes an exit
    Point cube{241, 165};

    virtual void speak() = 0;
    void deliver(const Speech& speech) {
        textbox_set_alignment(0, -1);
        for (const Patter& line : speech) {
            // The callback holds a Ref, since he may be gone when the textbox calls. The order of
            // the previous line must go out before this line's is stored over it; at closing, its
            // own order goes out and the pose stays.
            auto strike_pose = [he = Ref<RevealedDevil>(this), line](int, bool closing) {
                if (!he) return;
                he->hand_over();
                if (closing) return;
                he->manner = line.manner;
                he->since_line = 0;
                he->on_its_way = line.fetched;
            };
            textbox_queue_dialog(line.text, &spryellowdevilport, strike_pose,
                                 line.text == "..." ? nullptr : &so_yellowdevil);
        }
        talk({}, scr_firstencounter_2);
    }

private:
    std::optional<Patter::Manner> manner;
    int since_line = 0;
    WrongOrder on_its_way = no_order;

    void hand_over() {
        // The exchange empties on_its_way as it reads it, so step can call this again and again
        // and the thing is fetched once.
        if (on_its_way != no_order) fetch(std::exchange(on_its_way, no_order));
    }
    Script appear() {
        co_await after(50);
        if (heard) play(snd_demonoriginspawn);
        visible = true;
        opacity = 0.5;
        co_await after(7);
        opacity = 1;
        co_await after(100);

        if (heard) loop(snd_bloodclot);
        animation_speed = 1;
        co_await after(100);
        if (heard) {
            stop(snd_bloodclot);
            play(snd_reddust);
        }
        animation_speed = 0;
        // The cube has to exist before the speech, because fetch does nothing without it.
        create<obj_demoncube_idle>(cube.x, cube.y);
        co_await after(80);

        // CaveStudio looks for this very sprite, and starts its bulbs when it sees it.
        show(spr_demon_hold, 0);
        if (is_showman) {
            stop(snd_heartbeat);
            loop(snd_kaizo2intro);
        }
        co_await after(100);
        speak();

        co_await on_alarm(9);
        if (is_showman) play(snd_demonoriginspawn);
        opacity = 0.5;
        co_await after(7);
        visible = false;
        // Wakes Vuntari as soon as the devil is out of sight; the cube stays for 50 frames more.
        set_alarm<objIceBoss_first_actor>(0, 1);
        co_await after(50);
        destroy_all<obj_demoncube_idle>();
        destroy();
    }
};

class objDemonBoss_Intro2 : public RevealedDevil {
public:
    objDemonBoss_Intro2() { is_showman = true; }
    void speak() override { deliver(welcome_speech()); }
};

// Nobody is left in the three worlds behind his guest.
class objDemonBoss_Intro2_genocide : public RevealedDevil {
public:
    void speak() override { deliver(speech_to_the_queen()); }
    void step() override {
        // The base step sends off the deliveries, so it has to run as well as the trembling.
        RevealedDevil::step();
        if (Instance* cube = first(info<obj_demoncube_idle>)) cube->turn = 5 * wave(++trembling, 7);
    }

private:
    int trembling = 0;
};

// The short version.
class objDemonBoss_Intro3_geno : public RevealedDevil {
public:
    objDemonBoss_Intro3_geno() {
        heard = false;
        cube.x = 243;
    }
    void speak() override {
        // Goes straight to talk and not through deliver, so no manner is set and he keeps the
        // sprite with the cube.
        talk({{"I am YAWNING LORD YELLOW DEVIL!", nullptr, &so_chat}, {"(...)", nullptr, &so_chat}},
             scr_firstencounter_3geno);
    }
};

OBJECT(objDemonBoss_Intro2, Instance).sprite(sprDemonBoss_Intro2).hidden();
OBJECT(objDemonBoss_Intro2_genocide, Instance).sprite(sprDemonBoss_Intro2).hidden();
OBJECT(objDemonBoss_Intro3_geno, Instance).sprite(sprDemonBoss_Intro2).hidden();
