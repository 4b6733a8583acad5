// The second trial has no Vuntari in it: one button runs a claw along its rail, and letting go drops it.
// The claw is four types, each of which ends by making the next.
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/input.h"
#include "state/globals.h"
#include "state/pause.h"
#include "worlds/trials/crane/machine.h"
#include "worlds/trials/cube.h"
#include "worlds/trials/showbiz.h"

// Plays the crane's round as a chain of instances. obj_cranehand rides while the button is held,
// obj_cranehand_release sinks and gropes, obj_cranehand_havecube carries the catch back, and
// obj_cranehand_drop lets it fall as an obj_demoncube_drop. The first three create their successor
// in destroyed(), at their own place, so destroying one by any call moves the round on rather than
// ending it. The trial is lost at the end of reach_down() and won when the falling cube is
// destroyed.
class CurtainUp;
class objChuckerSwitch;
class objShake_demon;
class objSolidBlock;
class obj_cranehand_drop;
class obj_cranehand_havecube;
class obj_cranehand_release;
class obj_demoncube_door;
class obj_demoncube_timer;
class obj_demonpause;

namespace {

// The speeds in the scripts turn these into distances: sinks at 2 pixels a frame is 50 pixels,
// which takes the claw from y = 80 to 130, level with the prize at 128. A changed speed needs a
// changed count.
constexpr int hesitates = 50, sinks = 25, gropes = 70, lifts = 30, gloats = 20;  // frames
constexpr double let_go_at = 95;

// Its place is where a cube lies in its grip. It touches with its palm alone, so what looks like a miss is one.
constexpr Sprite::Shape claw_shape{.width = 44, .height = 36, .origin = {22, 22}, .body = {16, 4, 28, 16}};

void claw(Figure& f, double spread, bool holds_cube = false) {
    f.group({.at = claw_shape.origin}, [&] {
        f.limb({{0, -13}, {0, -4}, {0, 2 - spread / 3}}, {2, 1.2}, far(far(Gold)));
        if (holds_cube) cube::draw(f, {0, 0}, {.pupil = 0.5, .look = {0, -1}});
        for (bool left : {false, true})
            f.group({.mirrored = left}, [&] {
                // A wider spread swings the fingers out and slightly up: at 1 the fingertip lies
                // 3.2 from the middle, nearly shut, and at 10 it lies 14 out.
                const Point knuckle{9 + spread * 0.7, -6 - spread * 0.3}, joint{8 + spread, 4 - spread * 0.3};
                f.limb({{3, -13}, knuckle, joint}, 1.7, Gold);
                f.limb(joint, {2 + spread * 1.2, 11 - spread * 0.2}, {1.7, 0.7}, Gold);
                f.ball(knuckle, 2.2, Blood).ball(joint, 1.8, Blood);
            });
        f.block({0, -19}, {2.5, 2}, Steel).ball({0, -12}, {7.5, 6.5}, Gold, 0).block({0, -12}, {8.5, 1.7}, Blood);
    });
}

}

SPRITE(spr_cranehand, claw_shape, [](Figure& f, int) { claw(f, 1); });
SPRITE(spr_cranehand_release, claw_shape, [](Figure& f, int) { claw(f, 7); });
SPRITE(spr_cranehand_havecube, claw_shape, [](Figure& f, int) { claw(f, 3, true); });
SPRITE(spr_cranehand_drop, claw_shape, [](Figure& f, int) { claw(f, 10); });
SPRITE(sprCraneTrolley, {.width = 26, .height = 16, .origin = {13, 7}}, [](Figure& f, int) {
    f.ball({7, 5}, 3.5, Steel).ball({19, 5}, 3.5, Steel).block({13, 11}, {11, 3.5}, Blood);
    f.dot({6, 4}, Ink, 2, 2).dot({18, 4}, Ink, 2, 2).dot({10, 10}, Gold[1], 6, 1);
});

// ---- The cube

class obj_demoncube_idlecrane : public Instance {
public:
    void created() override { animation_speed = 0.2; }
    void destroyed() override { dust_burst(*this, sprDustred); }
};
OBJECT(obj_demoncube_idlecrane, Instance).sprite(spr_demoncube_idle).depth(450);

class obj_demoncube_drop : public objEntity {
public:
    void created() override {
        objEntity::created();
        hp = 1e9;
        frame = random_whole(0, sprite->frames - 1);
        feel_every_fall();
    }
    // Whatever destroys this cube wins the trial, not just the switch below the chute. Hence the
    // huge hp, which keeps ordinary damage from ending it early.
    void destroyed() override {
        pass_trial();
        create<objShake_demon>(x, y);
        destroy_all<obj_demoncube_door>();
        play(snd_entercannon);
    }
};
OBJECT(obj_demoncube_drop, objEntity)
    .sprite(spr_demoncube_idle)
    .depth(700)
    .touches<objChuckerSwitch>(&obj_demoncube_drop::destroy);

// ---- The claw

class Claw : public Instance {
public:
    void end_step() override { time++; }
    void draw(Canvas& canvas) override {
        canvas.box({x - 1, crane_rail, x + 1, y - 20}, Steel[4]);
        // Bulbs climb the cable 8 pixels apart for as long as they stay clear of the trolley: one
        // at y = 80, seven at y = 130. Odd and even ones change places every 8 frames.
        for (int lamp = 0; y - 26 - 8 * lamp > crane_rail + 6; lamp++)
            showbiz::bulb(canvas, {x, y - 26 - 8 * lamp}, (lamp + time / 8) % 2);
        canvas.sprite(sprCraneTrolley, 0, x, crane_rail);
        draw_self(canvas);
    }

private:
    int time = 0;
};
OBJECT(Claw, Instance).depth(400);

class obj_cranehand : public Claw {
public:
    bool is_on_its_way = false;

    void keys() override {
        if (is_on_its_way && key_released('Z')) let_go();
    }
    // On the frame of the press this runs on to the test for a held button, so the claw moves at
    // once, and a tap that is already over drops it on the spot.
    void step() override {
        if (!is_on_its_way) {
            const bool pressed = key_pressed('Z') || pad_pressed(0, pad_bottom);
            if (!pressed || exists<CurtainUp>()) return;  // his one go is not spent before he sees the machine
            is_on_its_way = true;
            play(snd_menuconfirm);
            destroy_all<obj_demoncube_timer>();
        }
        if (key_held('Z') || pad_held(0, pad_bottom))
            move(1, 0);
        else
            let_go();
    }
    void let_go() {
        halt();
        destroy();
    }
    void destroyed() override { create<obj_cranehand_release>(x, y); }
};
// At the end of the rail the switch destroys the claw even with the button held, and destroyed()
// then starts the descent just as letting go does.
OBJECT(obj_cranehand, Claw).sprite(spr_cranehand).touches<objChuckerSwitch>(&obj_cranehand::destroy);
STANDS_STILL(obj_cranehand);

class obj_cranehand_release : public Claw {
public:
    void created() override { act(reach_down()); }
    // The next claw starts where this one touched the prize, and is drawn with a cube in its grip,
    // so the real one has to go in the same moment.
    void grab(obj_demoncube_idlecrane& prize) {
        destroy();
        prize.destroy();
    }
    void destroyed() override { create<obj_cranehand_havecube>(x, y); }

private:
    Script reach_down() {
        co_await after(hesitates);
        play(snd_doodadleave);
        move(2, 270);
        co_await after(sinks);
        halt();
        co_await after(gropes);
        // A catch would have replaced this claw by now, so the full wait means a miss.
        fail_trial();
        snatch_player(*this);
        destroy_all<obj_demoncube_idlecrane>();
    }
};
OBJECT(obj_cranehand_release, Claw).sprite(spr_cranehand_release).touches(&obj_cranehand_release::grab);
STANDS_STILL(obj_cranehand_release);

class obj_cranehand_havecube : public Claw {
public:
    void created() override { act(carry()); }
    void destroyed() override { create<obj_cranehand_drop>(x, y); }

private:
    Script carry() {
        global.cantpause = true;
        play(snd_doodadrise);
        move(1, 90);
        co_await after(lifts);
        halt();
        co_await after(gloats);
        // No count of frames ends the way back. The claw goes left until objSolidBlock destroys
        // it, so the block must stand in its path at the height it was lifted to.
        move(1, 180);
    }
};
OBJECT(obj_cranehand_havecube, Claw)
    .sprite(spr_cranehand_havecube)
    .touches<objSolidBlock>(&obj_cranehand_havecube::destroy);
STANDS_STILL(obj_cranehand_havecube);

class obj_cranehand_drop : public Claw {
public:
    void created() override {
        // The fall starts at a fixed height, whatever the claw's own, but at the claw's x, which
        // therefore has to lie over the chute.
        create<obj_demoncube_drop>(x, let_go_at);
        destroy_all<obj_demonpause>();
    }
};
OBJECT(obj_cranehand_drop, Claw).sprite(spr_cranehand_drop);
