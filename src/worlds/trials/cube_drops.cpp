// The cube delivers him: into the arena, into its kitchen, and out onto the hill.
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "player/contacts.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/pause.h"
#include "state/room_names.h"
#include "worlds/trials/cube.h"
#include "worlds/trials/dropped_actor.h"
#include "worlds/trials/encounter/encounter.h"

// Delivers the player, or a figure of him, out of a cube at the start of a scene. Each cube picks
// a script in created(), waits, and uses drop() or heave() to let something out with dust and a
// jiggle. In the arena and the kitchen that is a vuntcorndogroom, which is later replaced: by the
// spawn point, level and boss of the fight on alarm 5, or by a vuntwalkmicro on the cube's alarm
// 2. A corn dog picked up elsewhere leads back to the menu instead.
class corndog_ingame;
class objdemoncorndogend;
class objmicrowave;
class objPlayerSpawnPoint;
class objvuntcorndogend;
class objYellowDevilBoss;
class objYellowDevilBoss_intro;

// ---- What is said

static Lines spoken(const Sound& voice, std::initializer_list<std::string_view> texts) {
    Lines lines;
    for (std::string_view text : texts) lines.push_back({text, nullptr, &voice});
    return lines;
}

static Lines taunts() {
    return spoken(so_yellowdevil,
                  {"NO! The contestant says NO!#Let's give him a big hand, everybody!",
                   "One corn dog. It comes on a STICK.#You wouldn't even have had to wash up.",
                   "But nobody leaves my show with nothing!#Tell him what he's won, cube!", "He's won ME! At speed!",
                   "I was promised something on a stick tonight.#You'll do."});
}

static Lines second_thoughts() {
    return spoken(so_yellowdevil,
                  {"(Nine trials, and he still hasn't blinked.)",
                   "(That is not the tofu looking at me.#She's alive in there, and she has eaten.)",
                   "(No warm-up, then. No jokes.)", "(Everything you have, cube. First go.#We won't get a second.)"});
}

static Lines narration() {
    return spoken(so_generic, {"(Some time ago, the gentleman ordered a corn dog.)",
                               "(The cube, to its credit, did find one.#It is in the microwave. It is quite raw.)",
                               "(The cube has no fingers.#It has been looking at that button for years.)",
                               "(The guest, it is noticed, has very nearly a hand.)",
                               "(Perhaps he would care to microwave it.#A light touch is all that is needed.)"});
}

// ---- Vuntari, as he falls out

OBJECT(DroppedActor, SceneActor);

class vuntcorndogroom : public DroppedActor {
public:
    void alarm5() override { act(begin_the_fight()); }

private:
    Script begin_the_fight() {
        // The spawn point is laid a frame before objLevel is created, here as in spit_him_out().
        // Keep that order.
        create<objPlayerSpawnPoint>(x, y);
        co_await after(1);
        create<objLevel>(-50, -50);
        // The boss takes over the exact place of its intro figure, so the figure is destroyed only
        // after its position has been read. Without one in the room no boss is made.
        if (Instance* spot = first(info<objYellowDevilBoss_intro>)) {
            create<objYellowDevilBoss>(spot->x, spot->y);
            spot->destroy();
        }
        loop(yellowdevilfight);
        destroy();
    }
};
OBJECT(vuntcorndogroom, DroppedActor).sprite(sprPlayerIdle);

// So many frames that he is held with his fist drawn all the way back.
VUNTARI(sprPlayerPunch, vuntari::punch, vuntari::unarmed, vuntari::wide, 28);

class vuntwalkmicro : public Instance {
public:
    void created() override { act(press_the_button()); }

private:
    Script press_the_button() {
        show(sprPlayerIdle, 0.1);
        co_await after(50);
        // He walks 1 pixel a frame for 110 frames, so he stops 110 pixels right of where he fell.
        // The microwave is not looked up, so moving it means changing this count.
        move(1, 0);
        show(sprPlayerRun, 0.2);
        co_await after(110);
        halt();
        show(sprPlayerIdle, 0.1);
        co_await after(30);
        show(sprPlayerPunch, 0.4);
        // At 0.4 a frame, 30 frames reach picture 12 of the punch. He is frozen there for 10
        // frames, then the blow goes on and the microwave starts.
        co_await after(30);
        animation_speed = 0;
        co_await after(10);
        animation_speed = 0.4;
        play(snd_microstart);
        co_await after(12);
        show(sprPlayerIdle, 0);
        play(snd_microdone);
        set_alarm<objmicrowave>(0, 1);
    }
};
OBJECT(vuntwalkmicro, Instance).sprite(sprPlayerIdle);

// ---- The cubes

class DropCube : public Instance {
public:
    const Sprite* dust = &sprDustred;

    // Set in the constructor because the cubes below override created() without calling a base
    // version.
    DropCube() { animation_speed = 0.2; }
    void step() override { jiggle.step(*this); }
    void destroyed() override { dust_burst(*this, *dust); }

protected:
    // The dust and the jiggle alone, for a cube that creates its passengers itself.
    void heave() {
        dust_burst(*this, *dust);
        jiggle.start(*this);
    }
    void drop(const Type& kind) {
        heave();
        create(kind, x, y);
        play(snd_draweapon);
    }

private:
    Jiggle jiggle;
};
OBJECT(DropCube, Instance).sprite(spr_demoncube_idle);

class obj_demoncube_dropvuntred : public DropCube {  // in the arena
public:
    // The talk is for a first visit only. Afterwards the figure is sent straight into the fight.
    void created() override { act(global.bossIntroSeen ? once_more() : first_visit()); }

private:
    Script first_visit() {
        co_await after(50);
        drop(info<vuntcorndogroom>);
        co_await after(50);
        // The quiet lines need the kill counter to equal frost_total exactly. Any other count gets
        // the taunts.
        talk(kill_counter_get() == frost_total ? second_thoughts() : taunts(), scr_firstencounter);
    }
    Script once_more() {
        co_await after(50);
        drop(info<vuntcorndogroom>);
        // Leaves the figure a frame to settle in before its alarm 5 is set, which goes off a frame
        // later and begins the fight.
        co_await after(1);
        set_alarm<vuntcorndogroom>(5, 1);
        // Comes last because it destroys this cube too.
        destroy_all<obj_demoncube_dropvuntred>();
    }
};
OBJECT(obj_demoncube_dropvuntred, DropCube);
STANDS_STILL(obj_demoncube_dropvuntred);

class obj_demoncube_dropvunt : public DropCube {  // the blue one, for whoever said yes
public:
    obj_demoncube_dropvunt() { dust = &sprDustblue; }
    void created() override {
        act(room.name == roomIllusion_finale_chill_complete ? let_both_out() : show_the_kitchen());
    }
    void alarm2() override {
        // The walker starts where the figure stands, so the figure goes only afterwards. If there
        // is none, no walker appears.
        if (auto* figure = first<vuntcorndogroom>()) create<vuntwalkmicro>(figure->x, figure->y);
        destroy_all<vuntcorndogroom>();
    }
    void alarm5() override { destroy(); }

private:
    Script show_the_kitchen() {
        co_await after(50);
        drop(info<vuntcorndogroom>);
        co_await after(50);
        talk(narration(), scr_firstencounter);
    }
    Script let_both_out() {
        co_await after(100);
        // Two come out of one cube, so drop() is not used: it would heave twice and play its sound
        // twice.
        create<objvuntcorndogend>(x, y);
        create<objdemoncorndogend>(x, y);
        heave();
    }
};
OBJECT(obj_demoncube_dropvunt, DropCube).sprite(spr_demoncube_idle_blue).depth(-9e9);

class obj_demoncube_dropvunt_rednochill : public DropCube {  // in what is left of the kitchen
public:
    void created() override { act(spit_him_out()); }

private:
    Script spit_him_out() {
        co_await after(50);
        // Drops the spawn point itself and no figure, so there is no scene to play before objLevel
        // is created.
        drop(info<objPlayerSpawnPoint>);
        co_await after(1);
        create<objLevel>(-50, -50);
        co_await after(50);
        destroy();
    }
};
OBJECT(obj_demoncube_dropvunt_rednochill, DropCube).depth(-9e7);

// ---- Whoever picks up a corn dog that lies about is never seen again

class corndogencounter : public Instance {
public:
    void created() override {
        animation_speed = 0.1;
        // Clears away all corn dogs, so a second one cannot set this off again during the 50
        // frames before the room changes.
        destroy_all<corndog_ingame>();
        alarm[0] = 50;
    }
    void alarm0() override { go_to(rm_title); }
};
OBJECT(corndogencounter, Instance).sprite(sprPlayerIdle_smile);
HE_MEETS(corndog_ingame, him_alone, makes_way_for<corndogencounter>);

// Nothing is placed here. Entering the room passes straight on to the main menu.
ROOM(rm_title, Nowhere) {
    plan.entry([] { go_to(roomMainMenu_clean); });
}
