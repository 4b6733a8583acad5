/*
 * Gives the dead a body of their own. leave_corpse() creates a Corpse and hands it the place,
 * speed and facing of the one who died, while burst_open() scatters pieces instead. After that
 * end_step() picks the frame from the vertical speed and counts `expiry` down until the body may
 * go, and destroyed() raises the dust. The kinds differ in their dust and in what ends them sooner
 * or later; loose parts and the cap are bodies that turn into corpses themselves.
 */
#include "enemies/corpse.h"

#include "cast/officer_pictures.h"
#include "effects/effects.h"
#include "physics/gaits.h"
#include "physics/pieces.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/room_names.h"

class objSolidBlock;
class objChuckerSwitch;

OBJECT(Corpse, objEntity);
OBJECT(objDead, Corpse);

Corpse::Corpse() {
    dust = &sprDust;
    x_bounce = y_bounce = 0.5;
    hp = 100;
}

// `expiry` starts at 80 and drops below zero in the 81st step. A body still falling or sliding by
// then stays until it is on the ground with a whole hsp of 0.
void Corpse::end_step() {
    objEntity::end_step();
    frame = vsp < -1 ? 0 : vsp > 1 ? 2 : 1;
    if (--expiry < 0 && whole(hsp) == 0 && on_ground()) destroy();
}

void Corpse::destroyed() {
    if (dust) dust_burst(*this, *dust);
}

// `kind` must derive from Corpse, because the cast does not check it. Speed is added, not
// assigned, so whatever a kind gives itself at creation is kept.
Corpse& leave_corpse(const objEntity& of, const Sprite& dead, const Type& kind) {
    Corpse& corpse = static_cast<Corpse&>(create(kind, of.x, of.y));
    corpse.sprite = &dead;
    corpse.hsp += of.hsp;
    corpse.vsp += of.vsp;
    corpse.facing = of.facing;
    return corpse;
}

void burst_open(const objEntity& it, const Sprite& remains, const Type& piece, int count) {
    create_effect(it.x, it.y, remains, 0.5).velocity.set(it.hsp / 4, it.vsp / 4);
    for (int i = 0; i < count; i++) inherit_speed(static_cast<objPiece&>(create(piece, it.x, it.y)), it);
}

OBJECT(LoosePart, objEntity);

void LoosePart::created() {
    objEntity::created();
    if (sprite) leave_corpse(*this, *sprite);
    remove();
}

// ---- Other ends

class objDead_Chuckers : public Corpse {  // throwers do not leave the room, not even dead
public:
    void step() override { x = std::clamp(x, 0.0, room.width); }
};
OBJECT(objDead_Chuckers, Corpse);

VARIANT(object512, Corpse, {});
VARIANT(objDead_Plague, Corpse, { dust = &sprPurpleDust; });
VARIANT(objDead_Curse, Corpse, { dust = nullptr; });
VARIANT(objDead_Demon, Corpse, { dust = &sprHellFirePart; }).touches<objObject>(&objDead_Demon::destroy);

class objDead_mushitem : public Corpse {
public:
    void created() override {
        Corpse::created();
        alarm[0] = 38;
    }
    void alarm0() override { destroy(); }
};
OBJECT(objDead_mushitem, Corpse).touches<objChuckerSwitch>(&objDead_mushitem::destroy);

// Bodies stop just short of a wall.
static bool leans_on_block(const Instance& it) { return first_in<objSolidBlock>(it.box().grown(1), &it); }

class objDead_Blood : public Corpse {
public:
    void end_step() override {
        Corpse::end_step();
        // The box is grown by one pixel, so a block that it only touches ends it too.
        if (leans_on_block(*this)) destroy();
    }
};
OBJECT(objDead_Blood, Corpse);

class objDeadOther : public Corpse {  // lies there and goes on dreaming
public:
    void created() override {
        Corpse::created();
        animation_speed = 0.3;
    }
    // Passes over Corpse::end_step(), so the frame does not follow the fall and `expiry` never
    // runs down.
    void end_step() override { objEntity::end_step(); }
};
OBJECT(objDeadOther, Corpse);

// ---- The cap of a fallen officer: a body of its own until it lands

class objOfficer_Cap : public objEntity {
public:
    objOfficer_Cap() {
        facing = choose({-1, 1});
        amble(*this);
    }
    void created() override {
        objEntity::created();
        animation_speed = 0.1;
        if (room.name == WaterBossPrototype) air_frict = ground_frict = weight = 100;  // falls straight down
    }
    void end_step() override {
        objEntity::end_step();
        if (leans_on_block(*this)) destroy();
    }
    // Whatever ends the cap, its place and speed go on to an objDead, which brings the usual
    // expiry and dust.
    void destroyed() override { leave_corpse(*this, sprOfficer_Cap); }
};
OBJECT(objOfficer_Cap, objEntity).sprite(sprOfficer_Cap);
