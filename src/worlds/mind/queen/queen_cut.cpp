// The end of the queen: one blow, one white moment, and a great deal less of her.
#include "cast/queen_head.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "framework/dialogue.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/room_names.h"
#include "worlds/mind/queen/puppet.h"
#include "worlds/mind/queen/super_form.h"

class Daybreak;
class demonqueencut1;
class objShake_step_mod;
class objSky_Sub;
class objSubSea;
class superflash;
class superflash2;
class TornHall;

constexpr Point flash_place{176, 128};

// ---- The blow

class supervuntari3 : public Instance {
public:
    // Up while he hangs against her. It picks what draw shows, and it turns a repeated call of cut
    // into a faint ring, so that one contact starts one pause.
    bool hit_pause = false;
    Ref<Instance> flash_inst;

    void created() override {
        animation_speed = 0.3;
        create<objShake_step_mod>(x, y);
        move(pace, 225);
    }
    void step() override {
        age++;
        sparkle_trail(*this);
    }
    void draw(Canvas& canvas) override {
        if (hit_pause) {
            const Point out = polar(300, 45);
            canvas.line(place() + out, place() - out, Ink, 1, 4);
            canvas.line(place() + out, place() - out, Gold[1], 1, 2);
        } else {
            const Point him = place() + (sprite == &sprVuntarisuper_fly_2 ? past_her : Point{});
            draw_radiance(canvas, him, 0.8, age);
            draw_scarf_of_light(canvas, him, {300, -300}, 4, age);
        }
        draw_self(canvas);
    }
    // The first contact stops him where he is, swaps his picture and starts 50 steps of pause. His
    // place stays on hers, so the touch goes on, and later calls end at the hit_pause test.
    void cut(Instance& queen) {
        queen.sprite = &demonqueen_idle_sur2;
        play(demonqueencut, {.gain = hit_pause ? 0.08 : 1});  // it rings on for as long as they touch
        if (hit_pause) return;
        hit_pause = true;
        cut_off(supervuntaritheme);
        flash_inst = create(info<superflash>, flash_place.x, flash_place.y);
        flash_inst->depth = layer("Instances_2");
        sprite = &sprVuntarisuper_fly_2;
        halt();
        bleed(place(), 40);
        alarm[0] = 50;
    }
    // He has to move off as the flag falls: still on her with hit_pause down, cut would begin a
    // second pause. Her alarm 0 follows a step later and starts fall_apart.
    void alarm0() override {
        if (flash_inst) flash_inst->destroy();
        move(pace, 225);
        hit_pause = false;
        set_alarm<demonqueencut1>(0, 1);
    }

private:
    // The room sets him 254 right of her and 254 above. A pace of 9 along the diagonal covers 6.36
    // each way, so 40 steps bring him within 0.6 of her point, while 39 or 41 leave him more than
    // 5 off, and the boxes meet within 4. Change pace or either place, and he may pass without
    // touching.
    static constexpr double pace = 9;
    int age = 0;
};
// Both meet in a point, so that he is through her in a single frame, and one blow is one blow.
OBJECT(supervuntari3, Instance)
    .sprite(sprVuntarisuper_fly)
    .depth(-1e5)
    .box(-2, -2, 2, 2)
    .touches<demonqueencut1>(&supervuntari3::cut);

// ---- What it does to her

const Sprite sprheadretreat =
    queen::head("sprheadretreat", 4,
                {.lid = 0, .anger = -20, .smile = -1, .jaw = 0.9, .look = {0, -0.4}, .rush = 0.3, .pallor = 0.25});

class headretreat : public Instance {
public:
    void created() override {
        animation_speed = 0.5;
        opacity = 0;
        play(demonqueenexplode);
        act(retreat());
    }
    void step() override {
        bleed(place(), 20);
        opacity = approach(opacity, 1, 0.1);
    }

private:
    static void flash() { create(info<superflash2>, flash_place.x, flash_place.y).depth = layer("Instances_2"); }
    // Two flashes of five steps, five steps apart, cover the moment at which the head fades in.
    // The talk is not awaited, so the waits after it decide how long the box stays.
    Script retreat() {
        flash();
        co_await after(5);
        destroy_all<superflash2>();
        co_await after(5);
        flash();
        co_await after(5);
        destroy_all<superflash2>();
        talk({{"Beaten? By LUNCH?", nullptr, &so_generic}});
        co_await after(100);
        textbox_put_away();
        move(7, 90);
        co_await after(200);
        go_to(roomPrison_cell_pass);
    }
};
OBJECT(headretreat, Instance).sprite(sprheadretreat).depth(-30);

class demonqueencut1 : public Instance {
public:
    void created() override { animation_speed = 0.25; }
    // A stopped animation is the signal to fade, about 20 steps at 0.05. Until fall_apart sets the
    // speed to 0, nothing here happens.
    void step() override {
        if (animation_speed != 0) return;
        opacity -= 0.05;
        if (opacity <= 0) destroy();
    }
    void draw(Canvas& canvas) override {
        if (sprite != &demonqueen_idle_split)
            puppet::draw_threads(canvas, *sprite, frame, place(), {1, 1}, 1, {.cut = 3});
        draw_self(canvas);
    }
    void be_struck() { sprite = &demonqueen_idle_sur2; }
    void alarm0() override { act(fall_apart()); }

private:
    // The split picture may come only once he is clear of her, since be_struck would put the
    // struck one back. The head is an instance of its own, so it survives when her body fades and
    // is destroyed.
    Script fall_apart() {
        show(demonqueen_idle_split, 1);
        opacity = 1;
        create<headretreat>(x, y);
        co_await after(12);
        animation_speed = 0;
    }
};
OBJECT(demonqueencut1, Instance)
    .sprite(demonqueen_idle)
    .depth(-300)
    .box(-2, -2, 2, 2)
    .touches<supervuntari3>(&demonqueencut1::be_struck);

ROOM(roomShadowLevel_neutralfinalboss_Final3, Nowhere) {
    plan.place<objSky_Sub>(0, 0)
        .place<objSubSea>(0, 0)
        .place<Daybreak>(0, 0)
        .place<TornHall>(0, 0)
        .place<demonqueencut1>(176, 112)
        .place<supervuntari3>(430, -142);
}
