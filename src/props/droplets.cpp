// Drops of water and snow, crumbs of jam: small bodies that end with the first thing they hit.
#include "art/filters.h"
#include "art/pixels.h"
#include "effects/blood.h"
#include "effects/chrome.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "physics/pieces.h"
#include "player/player.h"
#include "props/props.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/room.h"

class objIceBlock_2;
class objMite_hellfire;
class objPlayer1;
class objPlayer1_corndog;
class objSolidBlock;
class objWaterInvis;
class obj_awake;

static constexpr Sprite::Shape drop_shape{.width = 4, .height = 4, .origin = {2, 2}, .frames = 4};
// Each row of the drawing holds the four frames side by side, each as wide as drop_shape says. The
// ramp is copied because the snow passes a temporary.
static auto drop_of(const Ramp& ramp) {
    return [=](Pixels& p, int frame) {
        p.draw(R"(
.1.. .... .1.. ....
.11. .11. 11.. .1..
1w12 1w12 1w2. 1w2.
.22. .22. .2.. .2..
)",
               frame, ramp);
    };
}
SPRITE(sprWaterbit, drop_shape, drop_of(Sea));
SPRITE(sprWaterbit_damage, drop_shape, drop_of(Blood));
SPRITE(sprsnowdrop, drop_shape, drop_of({White, Bone[1], Sea[1], Sea[1]}));
MONOCHROME(sprsnowdrop_mono, sprsnowdrop);

// A kind that overrides created() or end_step() has to call the version here, or it loses the
// room's picture or does not end on impact.
class Droplet : public objPiece {
public:
    void created() override {
        objPiece::created();
        sprite = as_the_room_has_it(sprite);
        // This comes after the base call, so that nothing done there can overrule it.
        fallthrough = false;
    }
    void end_step() override {
        objPiece::end_step();
        // Either flag will do: a wall ends the drop as surely as a floor.
        if (collide_x || collide_y) destroy();
    }
};
OBJECT(Droplet, objPiece).sprite(sprWaterbit);

VARIANT(objWaterbit, Droplet, { animation_speed = 0.2; }).touches<objWaterInvis>(&objWaterbit::destroy);
KIND(objsnowbit, Droplet, sprsnowdrop, {})
    .touches<objSolidBlock>(&objsnowbit::destroy)
    .touches<objIceBlock_2>(&objsnowbit::destroy);

class objwaterbit_cave : public Droplet {
public:
    // Outside the room it is hidden and not destroyed, and nothing in this class shows it again.
    void outside_room() override { visible = false; }
};
OBJECT(objwaterbit_cave, Droplet)
    .touches<objSolidBlock>(&objwaterbit_cave::destroy)
    .touches<objWaterInvis>(&objwaterbit_cave::destroy);

class objWaterbit_damage : public Droplet {  // from something that bleeds
public:
    objWaterbit_damage() { animation_speed = 0.2; }
    void created() override {
        Droplet::created();
        // Droplet::created() goes first, so these zeros are what remains.
        x_bounce = y_bounce = 0;
    }
    void end_step() override {
        Droplet::end_step();
        // The base step has already called destroy() by now, yet place() is still read, so this
        // relies on the object lasting to the end of the method. Drops that end in objWaterInvis
        // leave no spray here.
        if (collide_x || collide_y) spray(place(), 1);
    }
    void touch(objPlayer& player) { contact_hit(*this, player, 1, 0, {.lift = 1, .recoils = false}); }
};
OBJECT(objWaterbit_damage, Droplet)
    .sprite(sprWaterbit_damage)
    .touches(&objWaterbit_damage::touch)
    .touches<objWaterInvis>(&objWaterbit_damage::destroy);

// ---- Jam

static constexpr Sprite::Shape crumb_shape{.width = 6, .height = 6, .origin = {3, 3}, .frames = 4};
// The same layout as the drops, with frames six pixels wide and six rows high; the drawing and
// crumb_shape have to agree.
static auto crumbs(const Ramp& ramp) {
    return [=](Pixels& p, int frame) {
        p.draw(R"(
...... ...... ...... ..22..
..22.. .2223. ..122. .2123.
.2123. 212233 .21223 .22233
.22233 .22333 .22233 ..2233
..333. ...33. ..333. ..333.
...... ...... ...... ...3..
)",
               frame, ramp);
    };
}
SPRITE(sprBloodBit, crumb_shape, crumbs(Blood));
SPRITE(sprBloodBit_Sky1, crumb_shape, crumbs(Bone));

KIND(objBloodBit_2, Droplet, sprBloodBit, {});
VARIANT(objBloodBit, objBloodBit_2, {});
VARIANT(objBloodbit_heart, objBloodBit_2, { animation_speed = 0.2; });

class objBloodBit_Sky1 : public objBloodBit_2 {  // drips all the way
public:
    // One objBlood for each step, so a flight of 40 steps leaves 40 of them. Longer flights cost
    // more.
    void step() override { create<objBlood>(x, y); }
};
OBJECT(objBloodBit_Sky1, objBloodBit_2).sprite(sprBloodBit_Sky1);

// ---- A leak in the ceiling

SPRITE(sprwaterdroplet, {.width = 3, .height = 5, .origin = {1.5, 3}},
       [](Pixels& p, int) { p.draw(".1.\n.1.\n1w2\n122\n.2.", 0, Sea); });

class objwaterdroplet : public Instance {
public:
    // Each drop draws its own weight, so drops that start together drift apart on the way down.
    double vsp = 0, grav = random(0.08, 0.12);
    void step() override {
        // It moves before it gains speed, so the first step goes nowhere. With a grav of 0.1,
        // three steps cover 0 + 0.1 + 0.2 = 0.3 pixels, and 60 steps cover 177.
        y += vsp;
        vsp += grav;
        if (y > room.height) destroy();
    }
    // This is the common end for whatever stops the drop, and also for falling out of the bottom
    // of the room.
    void destroyed() override {
        spurt(*this, info<objwaterbit_cave>);
        splash_puff(x, y, sprDust_dot);
        say("Player has been touched by a drop of freaky water.");
    }
};
// The drop moves itself and tests for no collisions, so anything meant to stop it must be in this
// list; otherwise it falls through.
OBJECT(objwaterdroplet, Instance)
    .sprite(sprwaterdroplet)
    .touches<objSolidBlock>(&objwaterdroplet::destroy)
    .touches<objIceBlock_2>(&objwaterdroplet::destroy)
    .touches<obj_awake>(&objwaterdroplet::destroy)
    .touches<objMite_hellfire>(&objwaterdroplet::destroy)
    .touches<objWaterInvis>(&objwaterdroplet::destroy)
    .touches<objPlayer1>(&objwaterdroplet::destroy)
    .touches<objPlayer1_corndog>(&objwaterdroplet::destroy);

class objwatergenerator : public Instance {
public:
    // The first drop takes 120 frames. After that alarm0() must set the alarm anew each time, or
    // the leak would stop after one drop.
    void created() override { alarm[0] = 120; }
    void alarm0() override {
        create<objwaterdroplet>(x + random(-10, 10), y).depth = layer("water");
        // The wait is drawn afresh, between 30 and 120 frames, so the drops keep no beat.
        alarm[0] = random_whole(30, 120);
    }
};
OBJECT(objwatergenerator, Instance).no_sprite();
