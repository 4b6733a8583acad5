// Each blow is a bead, and the abacus is the only thing that he believes.
#include "art/figure.h"
#include "effects/effects.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "player/death.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "worlds/trials/older_arena/brother.h"
#include "worlds/trials/older_arena/counting_house.h"
#include "worlds/trials/older_arena/fight.h"

class objDemonBoss;
class objDemonBossHealthpool;
class objDemonBoss_Defeat;
class objDemonBoss_Defeat_Timer;

EFFECT(snd_bead, 90, hard, mix(tick(30, 1500), tick(60, 900), 25));

// ---- The beads

// It jumps off him and onto its wire. His voice sinks as the sum rises.
class objDemonBossHealthpool : public Instance {
public:
    void created() override {
        const Sound* voices[] = {&snd_demonhurt2, &snd_demonhurt3, &snd_demonhurt4, &snd_demonhurt5,
                                 &snd_demonhurt6, &snd_demonhurt7, &snd_demonhurt8, &snd_demonhurt9};
        animation_speed = 0;
        number = count<objDemonBossHealthpool>() - 1;
        play(*voices[std::min<std::size_t>(7, static_cast<std::size_t>(number) / 5)]);
    }
    void step() override {
        if (exists<objDemonBoss_Defeat>()) {  // the wires have let go
            gravity = 0.2;
            return;
        }
        if (in_place) return;
        in_place = ease_toward(*this, abacus::bead(number, true), 0.12);
        if (!in_place) return;
        x = abacus::bead(number, true).x;
        y = abacus::bead(number, true).y;
        play(snd_bead);
    }

private:
    int number = 0;
    bool in_place = false;
};
OBJECT(objDemonBossHealthpool, Instance).sprite(sprAbacusBead).depth(190);

class objCheckBossHealth : public Instance {
public:
    void step() override {
        const int beads = count<objDemonBossHealthpool>();
        int blows = beads;
        for (const Brother& he : all<Brother>()) blows += he.take_damage > 0;  // counted at the end of this frame
        if (blows >= blows_he_can_take) spare_the_winner();
        if (beads < blows_he_can_take) return;
        destroy_all<objDemonBoss>();
        create<objDemonBoss_Defeat_Timer>(x, y);
        destroy_all<objCheckBossHealth>();
    }
};
OBJECT(objCheckBossHealth, Instance).no_sprite();

// ---- The account is closed, and so is the house

class objDemonBoss_Defeat_Timer : public Instance {
public:
    void created() override {
        create<objDemonBoss_Defeat>(160, 80);
        destroy();
    }
};
OBJECT(objDemonBoss_Defeat_Timer, Instance).no_sprite();

class objDemonBoss_Defeat : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        step();
        act(leave());
    }
    void step() override { dust_burst(*this, sprHellFirePart, 0.1); }

private:
    Script leave() {
        co_await after(1);
        move(0.1, 0);
        loop(snd_demonbossfightstart);
        co_await after(50);
        halt();
        co_await after(1);
        move(3, 90);
        co_await after(60);
        stop(snd_demonbossfightstart);
        stop(snd_demonboss);
        co_await after(100);
        restart_game();
    }
};
OBJECT(objDemonBoss_Defeat, Instance).sprite(sprDemonBoss_Defeat).depth(-221);  // before his own fire
