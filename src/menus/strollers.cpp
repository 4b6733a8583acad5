// Who is out for a walk on the title: strollers with no place to go, and a parade that has one.
#include "cast/devil.h"
#include "cast/observer_pictures.h"
#include "cast/officer_pictures.h"
#include "cast/steward.h"
#include "enemies/chests.h"
#include "enemies/corpse.h"
#include "menus/stroller_pictures.h"
#include "menus/teased.h"
#include "props/treasure.h"
#include "runtime/chance.h"
#include "state/globals.h"
#include "worlds/picnic/green_walker.h"
#include "worlds/picnic/joker.h"

class objMoonTitle;
class objExplosionLesserInvisibleNoPar_1;
class blowupobserv;
class blowuppunni;
class blowupchest;

constexpr double strolling = 0.3;  // pixels a frame
constexpr int deadly_click = 5;

// ---- Strollers. Each frame one of three whims comes to mind, and is followed if its last time is long enough ago.

class Stroller : public Instance {
public:
    const Sprite *walking = &sprvunt_walk, *standing = &sprvunt_stand;
    bool turns = true;

protected:
    enum Whim { go_right, stand, go_left };
    int since[3] = {};  // frames, by whim

    void wait() {
        for (int& frames : since) frames++;
    }
    bool consider(Whim whim, int rest) {
        if (since[whim] < rest) return false;
        since[whim] = 0;
        sprite = whim == stand ? standing : walking;
        if (whim == stand) {
            halt();
            return true;
        }
        move(strolling, whim == go_right ? 0 : 180);
        if (turns) stretch.x = whim == go_right ? 1 : -1;
        return true;
    }
};
OBJECT(Stroller, Instance).sprite(sprvunt_stand).depth(-2);

// These take no notice of the mouse.
class PlainStroller : public Stroller {
public:
    int rests[3] = {};  // by whim
    void created() override { animation_speed = 0.1; }
    void step() override {
        wait();
        if (int pick = random_whole(0, 3); pick < 3) consider(Whim(pick), rests[pick]);
    }
};
OBJECT(PlainStroller, Stroller);
VARIANT(objvunt_walk, PlainStroller, { rests[go_right] = 300, rests[stand] = 180, rests[go_left] = 240; });
VARIANT(objvunt_walk2, PlainStroller, { rests[go_right] = rests[go_left] = 360, rests[stand] = 600, stretch.x = -1; });

class TeasedStroller : public Stroller, public Teased {
public:
    const Sprite* touched = nullptr;
    double pace = 0.2, touched_pace = 0.2;           // of the animation
    const Type *corpse = nullptr, *blast = nullptr;  // without a corpse he cannot die

    void created() override {
        animation_speed = pace;
        if (corpse) stretch.x = choose({1.0, -1.0});
    }
    void step() override {
        wait();
        int lot = random_whole(0, 14);
        Whim whim = lot < 5 ? go_right : lot < 9 ? stand : go_left;
        bool followed = consider(whim, whim == stand ? random_whole(240, 480) : random_whole(180, 420));
        if (followed && whim != stand) animation_speed = pace;
        jiggle(*this);
    }
    void clicked() override {
        show(*touched, touched_pace);
        halt();
        poke(*this);
        if (corpse && click_count >= deadly_click) destroy();
    }
    void destroyed() override {
        if (!corpse) return;
        create(*corpse, x, y);
        create(*blast, x, 180);  // from below, so that it throws him up
    }
};
OBJECT(TeasedStroller, Stroller);

// The night shift, and what is left of it
KIND(objDead_observertitle, Corpse, sprObserverDead_clean, {});
KIND(objDead_punnititle, Corpse, sprPuniPuniDead_clean, {});
KIND(objDead_chesttitle, Corpse, sprBigChest, {});
KIND(objvunt_walk3_observer, TeasedStroller, sprObserver_idlefix, {
    walking = &sprObserver, standing = &sprObserver_idlefix, touched = &sprvunt_idletouch_observer;
    corpse = &info<objDead_observertitle>, blast = &info<blowupobserv>;
});
KIND(objvunt_walk3_p, TeasedStroller, sprPuniPuni_idle, {
    walking = &sprPuniPuni_walk, standing = touched = &sprPuniPuni_idle, pace = touched_pace = 0.4;
    corpse = &info<objDead_punnititle>, blast = &info<blowuppunni>;
});
KIND(objvunt_walk3_royal, TeasedStroller, sprBigChestEnemy_idle, {
    walking = &sprBigChestEnemy, standing = touched = &sprBigChestEnemy_idle;
    corpse = &info<objDead_chesttitle>, blast = &info<blowupchest>;
});

// By day. Whoever pokes him to death finds out that he was with the police.
class objvunt_walk3 : public TeasedStroller {
public:
    objvunt_walk3() {
        touched = &sprvunt_idletouch;
        corpse = &info<objDead>;
    }
    void step() override {
        TeasedStroller::step();
        if (!exists<objMoonTitle>()) return;
        create(*choose({&info<objvunt_walk3_observer>, &info<objvunt_walk3_royal>, &info<objvunt_walk3_p>}), x, 168);
        destroy();
    }
    void destroyed() override {
        if (exists<objMoonTitle>()) return;
        create(*corpse, x, y).sprite = &sprOfficer_Dead;
        create<objExplosionLesserInvisibleNoPar_1>(x, y);
    }
};
OBJECT(objvunt_walk3, TeasedStroller).sprite(sprvunt_idleintro);

// Old enemies, seen only by those who spared everybody.
class SparedStroller : public TeasedStroller {
public:
    void step() override {
        if (global.postpacifist) visible = true;
        TeasedStroller::step();
    }
};
OBJECT(SparedStroller, TeasedStroller).hidden();
KIND(objmajordomo_walk3, SparedStroller, sprHead_idle,
     { walking = standing = &sprHead_idle, touched = &sprHead_attack, turns = false; });
KIND(objyellowdevil_walk3, SparedStroller, spr_demon_idle,
     { walking = &spr_demon_run_mod, standing = &spr_demon_idle, touched = &spr_demon_idle_break, touched_pace = 0; });

// ---- The parade: one after the other, from the left and from the right in turn

constexpr double left_wing = -15, right_wing = 366;

class Parader : public Instance {
public:
    int waits = 1;  // frames
    double heading = 0, pace = 0.2;
    const Type* next = nullptr;
    double next_y = 176;

    void created() override {
        animation_speed = pace;
        visible = false;  // a bowl or a parasol would show from the wings
        act(cross());
    }
    void destroyed() override {
        if (next) create(*next, heading == 0 ? right_wing : left_wing, next_y);
    }

private:
    Script cross() {
        co_await after(waits);
        visible = true;
        move(1, heading);
        co_await after(1000);
        destroy();
    }
};
OBJECT(Parader, Instance).depth(2);

KIND(objvunt_runblock, Parader, sprvunt_runblock, { waits = 3000, heading = 180; });
KIND(objvunt_runlily, Parader, sprvunt_runlily, { pace = 0.4, next = &info<objvunt_runblock>; });
KIND(objvunt_walkobserver, Parader, sprObserver, { heading = 180, stretch.x = -1, next = &info<objvunt_runlily>; });
KIND(objvunt_walkramen, Parader, sprvunt_walkramen,
     { waits = 1000, next = &info<objvunt_walkobserver>, next_y = 168; });
KIND(objvunt_runapple, Parader, sprvunt_runapple, { waits = 1000, heading = 180, next = &info<objvunt_walkramen>; });
KIND(objvunt_walk4, Parader, sprvunt_walk4, { waits = 1000, next = &info<objvunt_runapple>; });
KIND(objvunt_happyrun, Parader, sprvunt_happyrun, { heading = 180, next = &info<objvunt_walk4>; });

// It does not set out when an observer has the night shift.
class objvunt_group : public Parader {
public:
    objvunt_group() { waits = 1000; }
    void step() override {
        if (exists<objvunt_walk3_observer>()) destroy();
    }
    void destroyed() override {
        if (!exists<objvunt_walk3_observer>()) create<objvunt_happyrun>(right_wing, 176);
    }
};
OBJECT(objvunt_group, Parader).sprite(sprvunt_group);
