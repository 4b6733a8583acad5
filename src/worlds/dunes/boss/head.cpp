/*
 * Holds what the stages of the fight have in common: the head with a body, his bodiless likeness,
 * and the swoons that lead from one stage to the next. The likeness draws itself with its own
 * opacity and squash, which the scripts change over time. Each swoon starts its leave() script
 * when it is created, fades, makes whatever follows, and only then destroys itself.
 */
#include "worlds/dunes/boss/head.h"

#include "cast/steward.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "music/recipes.h"
#include "player/death.h"
#include "runtime/canvas.h"
#include "state/pause.h"

class objHead;
class objHead_3;
class objHead_IGNORE;
class objHead_finale;
class objHead_multishot;
class objHead_multishot2;
class objhead_trans;
class objhuman_spawner;

EFFECT(snd_headgulp, 320, normal, mix(times(3, 95, hop(100, 110, 260), 1.2), chime(ms, "A6 F6"), 0, 0.25));

const Sprite sprHead_gulp = steward::head(
    "sprHead_gulp", 3, {.lid = 0.05, .anger = 22, .cheeks = 1, .look = {0, 0}, .pupil = 0.4, .cap = 1, .nod = 8});
const Sprite sprHead_fade = steward::head(
    "sprHead_fade", 6, {.lid = 0.3, .anger = -25, .smile = -1, .jaw = 0.8, .look = {0, -1}, .cap = -1, .nod = -16});

// ---- In the flesh

OBJECT(Floating, objEnemy);
OBJECT(Head, Floating).sprite(sprHead_idle);

Floating::Floating() {
    stay_put();
    feel_every_fall();
    destroy_out_of_bounds = false;
}

// Subclasses with a step of their own must call this, or he neither turns to his guest nor spares
// the winner.
void Head::step() {
    facing = side_to_watch(*this, facing);
    if (is_the_last() && take_damage >= hp) spare_the_winner();
}

Script Head::gulp() {
    sprite = &sprHead_gulp;
    play(snd_headgulp);
    // The gulp sprite is left on, so the caller has to set the next one. Callers also take these
    // 20 frames off their own wait: 100 before spitting means 80 of rest and 20 of gulping.
    co_await after(gulp_frames);
}

// ---- Without a body

OBJECT(Apparition, Bodiless);
STANDS_STILL(Apparition);

void Apparition::step() {
    facing = side_to_watch(*this, facing);
    if (squash_left > 0) squash_left--;
}

void Apparition::draw(Canvas& canvas) {
    double amount = squash_left > 0 ? 0.2 * wave(15 - squash_left, 4) : 0;
    canvas.sprite(*sprite, frame, x, y, {.xscale = facing * (1 + amount), .yscale = 1 - amount, .opacity = opacity});
}

Script Apparition::fade_to(double goal, int frames) {
    // Dividing by the frames still left makes the steps equal: from 1 to 0 in 4 frames gives 0.75,
    // 0.5, 0.25 and 0. The last one divides by 1 and so lands on the goal.
    for (; frames > 0; frames--) {
        co_await after(1);
        opacity += (goal - opacity) / frames;
    }
}

// ---- Between two stages he swoons away

class FadingHead : public Apparition {
public:
    void created() override {
        animation_speed = 0.3;
        bleed(place(), 2);
        play(snd_demonoriginspawn);
        act(leave());
    }
    bool rings() const override { return false; }  // the blow that felled him is still in the air
    void draw(Canvas& canvas) override {
        // The rings widen as he fades: the largest has a radius of 20 at full opacity, 95 at half,
        // and is gone by 170.
        for (double reach : {150, 110, 70}) canvas.ring(start, 20 + reach * (1 - opacity), Mint[1], opacity);
        Apparition::draw(canvas);
    }

protected:
    virtual Script leave() { co_return; }
    Script drift_off() {
        move(1, 135);
        squash();
        co_await fade_to(0, 31);
        visible = false;
    }
};
OBJECT(FadingHead, Apparition).sprite(sprHead_fade);

MARKER(obj_head_center);  // where he first faded

class objHead_fade : public FadingHead {
    Script leave() override {
        co_await after(1);
        squash();
        co_await fade_to(0, 29);
        create<objhuman_spawner>(-32, 96);
        create<obj_head_center>(x, y);
        destroy();
    }

public:
    void step() override {
        FadingHead::step();
        for (const Type* kind : {&info<objHead>, &info<objHead_IGNORE>})
            for (Instance& head : all(*kind)) head.opacity = std::min(head.opacity, opacity);
    }
};
OBJECT(objHead_fade, FadingHead);

class objhead_fade_2 : public FadingHead {
    Script leave() override {
        destroy_all<objHead_3>();
        co_await drift_off();
        co_await after(50);
        // Of two, only the last to go brings on what comes next.
        if (!exists<objHead_multishot>() && count<objhead_fade_2>() == 1) create<objhead_trans>(176, 64);
        destroy();
    }
};
OBJECT(objhead_fade_2, FadingHead);

class objhead_fade_3 : public FadingHead {
    Script leave() override {
        destroy_all<objHead_multishot2>();
        co_await drift_off();
        create<objHead_finale>(176, 32);
        destroy();
    }
};
OBJECT(objhead_fade_3, FadingHead);
