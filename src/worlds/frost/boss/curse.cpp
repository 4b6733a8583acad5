// The ice boss's curse when it goes out to see who comes, and a body from an older arena.
#include "art/remains.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "physics/tumbler.h"
#include "runtime/path.h"
#include "worlds/frost/boss/fridge.h"

class obj_textbox_system;
class objcurse_ice_boss_pass;
class objIceboss_actor;
class objPlayer1;

class objcurse_ice_boss_trigger : public Instance {};
OBJECT(objcurse_ice_boss_trigger, Instance).box(0, 0, 16, 16).touches<objPlayer1>(&objcurse_ice_boss_trigger::destroy);

// A dip, a loop, and away over the top of the view.
static const Path path21{"path21",
                         {{0, 0},
                          {14, 8},
                          {34, 6},
                          {50, -10},
                          {46, -28},
                          {30, -28},
                          {28, -12},
                          {48, -6},
                          {80, -36},
                          {130, -120},
                          {170, -260}}};

// Has been seen: it blinks, thinks it over, trembles and flees.
class objcurse_ice_boss_idle2 : public Instance {
public:
    void created() override { act(leave()); }

private:
    Script leave() {
        animation_speed = 0.2;
        co_await after(1);
        sprite = &sprcurse_ice_bossblink;
        co_await after(25);
        sprite = &sprcurse_ice_boss;
        co_await after(70);
        show(sprcurse_ice_bossshake, 0.4);
        co_await after(75);
        follow(path21, 2);
        dust_burst(*this, sprDust_grey);
    }
};
OBJECT(objcurse_ice_boss_idle2, Instance).sprite(sprcurse_ice_boss);

class objcurse_ice_boss_idle : public Instance {
public:
    objcurse_ice_boss_idle() { animation_speed = 0.1; }
    void step() override {
        if (exists<objcurse_ice_boss_trigger>()) return;
        create<objcurse_ice_boss_idle2>(x, y);
        destroy();
    }
};
OBJECT(objcurse_ice_boss_idle, Instance).sprite(sprcurse_ice_boss);

// Cuts all talk short, and takes the curse off the boss.
class object2012 : public Instance {
public:
    void created() override { alarm[0] = 30; }
    void end_step() override { destroy_all<obj_textbox_system>(); }
    void alarm0() override {
        if (Instance* boss = first(info<objIceboss_actor>)) create<objcurse_ice_boss_pass>(boss->x, boss->y);
        destroy();
    }
};
OBJECT(object2012, Instance).no_sprite();

// ---- Another traveller, whom the devil has chewed and thrown away

SPRITE(sprOther_dead, vuntari::shape(3), corpse([](Figure& f) {
           vuntari::draw(f, vuntari::limp[0],
                         {.skin = Mint, .head = Mint, .neck = Outfit::no_scarf, .tool = Outfit::no_tool});
       }));

class objOther_dead : public Felled {
public:
    void created() override {
        Felled::created();
        act(lie_there());
    }
    void destroyed() override { dust_burst(*this); }

private:
    Script lie_there() {
        co_await after(91);
        destroy();
    }
};
OBJECT(objOther_dead, Tumbler).sprite(sprOther_dead);
