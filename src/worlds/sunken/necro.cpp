// The drowned priest and his servants. No axe is worth raising against him, but a skull of his that is struck goes
// back to its sender.
#include "worlds/sunken/necro.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "enemies/charger.h"
#include "physics/gaits.h"
#include "physics/pieces.h"
#include "physics/senses.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/named.h"
#include "state/kills.h"
#include "worlds/sunken/necro_pictures.h"

class objDead_Plague;
class objFastZone;
class objNecro;
class objPlayer1;
class objSolidBlock;

constexpr double drift = 0.4, homing = 0.7;  // pixels a frame of a skull, before and after it is struck

static NAMED(bool, skullbreak, false);  // while it holds, any skull is the end of any priest

// ---- The skull

class objNecroShatterSkull_Break : public Instance {
public:
    void created() override {
        animation_speed = 1;
        turn = random(360);
        alarm[0] = 15;
    }
    void alarm0() override { destroy(); }
};
OBJECT(objNecroShatterSkull_Break, Instance).sprite(sprNecroShatterSkull_Break).depth(-221);

void shatter(const Instance& it) {
    for (int i = burst_count(it, 0.75); i > 0; i--) create<objNecroShatterSkull_Break>(it.x, it.y);
    dust_burst(it, sprPurpleDust);
}

class objNecroShatterSkull : public objEntity {
public:
    objNecroShatterSkull() {
        hp = 6;
        grav = 0;
        animation_speed = 0.2;
    }
    void created() override {
        objEntity::created();
        skullbreak = false;
        if (const Instance* player = first(info<objPlayer1>)) move_toward(player->place(), drift);
        shatter(*this);
    }
    // It has no body's end step: a blow is never applied, and so it stays struck.
    void end_step() override {
        const Point free = place();
        stay_in_room(*this);
        if (x != free.x || y != free.y) return destroy();  // hanging there, it would stop all summons
        if (take_damage > 0) {
            skullbreak = true;
            sprite = &sprNecroShatterSkull_Struck;
            if (const Instance* priest = first(info<objNecro>))
                move_toward(priest->place(), homing);
            else
                move(homing, direction_to({}, {hsp, vsp}));
        }
        dust_trail(*this, sprPurpleDust);
    }
    void destroyed() override { shatter(*this); }
};
OBJECT(objNecroShatterSkull, objEntity)
    .sprite(sprNecroShatterSkull)
    .depth(-222)  // before its own smoke
    .touches<objSolidBlock>(&objNecroShatterSkull::destroy)
    .touches<objNecro>(&objNecroShatterSkull::destroy)
    .touches<objPlayer>(&objNecroShatterSkull::destroy);

// ---- What they leave

class objNecroMask : public objEntity {
public:
    objNecroMask() {
        amble(*this);
        animation_speed = 0.1;
        facing = choose({-1, 1});
    }
    void destroyed() override { leave_corpse(*this, sprNecroProtector_Mask); }
};
OBJECT(objNecroMask, objEntity).sprite(sprNecroProtector_Mask);
VARIANT(objNecroProtector_Mask, objNecroMask, {});

// Let off at last, it paddles upward and is gone.
class objNecroShadowDoll : public Instance {
public:
    void created() override {
        animation_speed = 0.15;
        opacity = 2;
        move(0.4, 90);
    }
    void step() override {
        opacity -= 0.015;
        if (opacity <= 0) destroy();
    }
};
OBJECT(objNecroShadowDoll, Instance).sprite(sprNecroShadowDoll).depth(-10);

// ---- The priest

class objNecro : public objEnemy {
public:
    objNecro() {
        hp = 666;
        damage = 4;
        contact = {.lift = 1, .sound = &snd_damage};
        move_speed = 2;
        grav = 0.22;
        ground_frict = 100;
        ground_acc = 0.5;
        air_acc = 0;
        x_bounce = 0.5;
        fall_damage = 0;
        animation_speed = 0.25;
    }
    void created() override {
        objEnemy::created();
        alarm[0] = 60;
    }
    void alarm0() override { alarm[1] = 50; }
    void alarm1() override {
        if (!exists<objNecroShatterSkull>()) create<objNecroShatterSkull>(whole(x - 1), y - 35);
        alarm[2] = 50;
    }
    void alarm2() override {
        sprite = &sprNecroProtector_Idle;
        alarm[1] = 50;
    }
    void step() override { stretch.x = side_to_watch(*this, sign(stretch.x)); }
    void draw(Canvas& canvas) override { draw_self(canvas); }
    void touch(objPlayer& player) override {
        objEnemy::touch(player);
        alarm[0] = 9;
    }
    void meet_skull() {
        if (!skullbreak) return;
        destroy();
        break_apart<objEnemyPiece>(*this, spr_necro_piece);
        dust_puff(x, y);
        play(snd_damage);
        bleed(place(), 30);
        create<objSoul>(x, y);
    }
    // However he dies the story counts him, and the room never does.
    void destroyed() override {
        kill_counter_increment();
        create<objNecroMask>(x, y);
    }
};
OBJECT(objNecro, objEnemy).sprite(sprNecro).touches<objNecroShatterSkull>(&objNecro::meet_skull);

// ---- His servants, whom nobody counts

class NecroServant : public Charger {
public:
    NecroServant() {
        wants = &info<objPlayer1>;
        x_bounce = 0.5;
        y_bounce = 0;
        climbs = false;
    }
    void end_step() override {
        Charger::end_step();
        stay_in_room(*this);
    }
};
OBJECT(NecroServant, Charger);

// Charges once, and then stands and casts.
class objNecroProtector : public NecroServant {
public:
    objNecroProtector() {
        hp = 6;
        damage = 4;
        contact = {.lift = 1, .sound = &snd_damage};
        ground_frict = 0.6;
        ground_acc = 0.5;
        fall_damage = 0;
    }
    void created() override {
        objEnemy::created();
        act(serve());
    }
    void destroyed() override {
        leave_corpse(*this, sprNecroProtector_Dead, info<objDead_Plague>);
        create<objNecroProtector_Mask>(x, y - 11);
        create<objNecroShadowDoll>(x, y - 11);
        bleed(place(), 30);
        play(snd_damage);
    }

private:
    Script serve() {
        co_await after(2);
        chargenow = true;
        co_await after(50);
        sprite = &sprNecroProtector_Walk;
        co_await after(50);
        for (;;) {
            cast();
            co_await after(90);
            cast();
            co_await after(100);
        }
    }
    void cast() {
        speed_x = 0;
        chargenow = false;
        sprite = &sprNecroProtector_Cast;
        create<objNecroShatterSkull>(whole(x - 1), y - 20);
        dust_burst(*this, sprPurpleDust);
    }
};
OBJECT(objNecroProtector, NecroServant).sprite(sprNecroProtector);

// Runs after him, and would not know what to do with him.
class objNecroOverseer : public NecroServant {
public:
    Ref<objEntity> target;  // the only one whom it may hurt

    objNecroOverseer() {
        hp = 2;
        damage = 2;
        runs_on_for = &info<objPlayer>;
    }
    void touch(objPlayer&) override {}
    void meet(objEntity& other) {
        if (target.is(&other)) other.take_damage += damage;
    }
    void destroyed() override { dust_burst(*this, sprPurpleDust); }
};
OBJECT(objNecroOverseer, NecroServant)
    .sprite(sprNecroOverseer)
    .touches(&objNecroOverseer::meet)
    .touches<objFastZone>(&objNecroOverseer::destroy);

MARKER(objPlayer_D);  // somebody who never comes

class objNecroOverseer_portal : public objNecroOverseer {
public:
    objNecroOverseer_portal() {
        wants = &info<objPlayer_D>;
        runs_on_for = nullptr;
    }
    void created() override {
        objNecroOverseer::created();
        dust_burst(*this, sprHellFirePart);
    }
};
OBJECT(objNecroOverseer_portal, objNecroOverseer);
