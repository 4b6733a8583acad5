// The first phase: he glides about the stage and spits small copies of himself.
#include "cast/steward.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "player/player.h"
#include "runtime/path.h"
#include "state/kills.h"
#include "worlds/dunes/boss/head.h"

class objHead_ball;
class objHead_fade;
class objhead_fade_2;
class objHead_multishot;
class objHead_pass;
class objHead_timer;
class obj_head_center;
class objflash;
class objflash2;
class objZzzSpawn;

namespace {

// The axe takes 2 a blow, so the health passes 15 and 13. Whoever skips them goes without the dummies.
constexpr double full_health = 35, dummies_called = 15, dummies_come = 13, transforms = 5;
constexpr int jaw_open = 20;  // frames

// A lying eight. In the middle there is room to pass under him; at either end he sinks into the corner, down to the
// boards. His balls do not carry far, so it reaches into the wings: nobody may wait there.
Path figure_of_eight(const char* name, double reach) {
    constexpr int corners = 48;
    std::vector<Point> points;
    for (int i = 0; i < corners; i++) {
        const double aside = wave(i, corners);
        points.push_back({reach * aside, 40 * aside * aside - 6 * wave(2 * i, corners)});
    }
    return Path(name, points, true).then(Path::go_on);
}
const Path stately_round = figure_of_eight("head_stately_round", 158);
const Path hasty_round = figure_of_eight("head_hasty_round", -140);

}

class SpittingHead : public Head {
public:
    SpittingHead() {
        hp = full_health;
        animation_speed = 0.3;
    }
    void created() override {
        Head::created();
        global.headboss = false;
        if (!way) return;
        follow(*way, pace);
        act(spit());
    }
    void step() override {
        Head::step();
        mind_health();
        mind_kills();
    }
    void hurt() override {
        sprite = &sprHead_damage;
        play(snd_damage);
        destroy_all<objHead_timer>();
    }
    void destroyed() override {
        if (hp <= 0) create<objhead_fade_2>(x, y);  // past every hand-over: the fight must still go on
    }

    void alarm3() override {  // he spares
        create<objHead_pass>(x, y);
        put_away(*this);
    }
    void alarm4() override {  // on to the dummies
        create<objHead_fade>(x, y);
        destroy();
    }
    void alarm5() override {  // straight on to the transformation
        create<objhead_fade_2>(x, y);
        put_away(*this);
    }

protected:
    const Path* way = &stately_round;
    double pace = 1;
    int before_spitting = 100, after_spitting = 50;  // frames
    bool wobbles = true;

    virtual void mind_health() {
        if (hp == dummies_called) global.headboss = true;
        if (hp == dummies_come && global.headboss)
            alarm[4] = 1;
        else if (hp == transforms)
            alarm[5] = 1;
    }
    virtual void mind_kills() {
        if (kill_counter_get() > 0) destroy_all<objHead_timer>();
    }
    void skip_to_volleys_at(double kills) {
        if (kill_counter_get() != kills) return;
        create<objHead_multishot>(centre_stage.x, centre_stage.y);
        global.headboss = false;
        destroy();
    }

private:
    Script spit() {
        co_await after(1);
        for (;;) {
            co_await after(before_spitting - gulp_frames);
            co_await gulp();
            sprite = &sprHead_attack;
            create<objHead_ball>(x, y);
            if (wobbles) squash();
            co_await after(jaw_open);
            sprite = &sprHead_idle;
            co_await after(after_spitting);
        }
    }
};
OBJECT(SpittingHead, Head);

class objHead : public SpittingHead {
public:
    void hurt() override {
        SpittingHead::hurt();
        global.takedamage = true;
        bleed(place(), 2);
        squash();
    }
    void mind_kills() override {
        skip_to_volleys_at(dunes_total);
        SpittingHead::mind_kills();
    }
};
OBJECT(objHead, SpittingHead);

// ---- His understudies

// Woken, and cross about it.
class objHead_IGNORE : public SpittingHead {
public:
    objHead_IGNORE() { damage = 2; }
    void created() override {
        SpittingHead::created();
        dust_burst(*this, sprDustred);
        play(snd_jesterstart);
    }
    void mind_kills() override {
        skip_to_volleys_at(first_level_emptied);
        SpittingHead::mind_kills();
    }
};
OBJECT(objHead_IGNORE, SpittingHead);

const Sprite sprHead_sleep =
    steward::head("sprHead_sleep", 12, {.lid = 1, .anger = -6, .jaw = 0.25, .cap = -1, .nod = 14});

class objHead_sleep : public SpittingHead {
public:
    objHead_sleep() {
        hp = 2;
        damage = 0;
        way = nullptr;
    }
    void created() override {
        SpittingHead::created();
        create<objZzzSpawn>(x, y);
    }
    void step() override {
        stop(snd_jesterstart);
        mind_health();
        skip_to_volleys_at(first_level_emptied);
        mind_kills();
    }
    void hurt() override {  // his eyes stay shut
        SpittingHead::hurt();
        sprite = &sprHead_sleep;
    }
    void touch(objPlayer& player) override {  // harmless, but in the way
        player.add_speed(knockback, direction_to(box().middle(), player.box().middle()));
    }
    void destroyed() override {
        create<objHead_IGNORE>(centre_stage.x, centre_stage.y);
        destroy_all<objZzzSpawn>();
    }
};
OBJECT(objHead_sleep, SpittingHead).sprite(sprHead_sleep);

// Harmless to touch; for one kill count a single blow ends the whole fight.
class objHead_1 : public SpittingHead {
public:
    objHead_1() {
        damage = 0;
        before_spitting = 50;
        wobbles = false;
    }
    bool is_the_last() const override { return kill_counter_get() == second_level_emptied; }
    void mind_kills() override {
        if (is_the_last()) hp = 1;
        SpittingHead::mind_kills();
    }
    void destroyed() override {
        if (is_the_last())
            create<objflash>(176, 128);
        else
            SpittingHead::destroyed();
    }
};
OBJECT(objHead_1, SpittingHead);

// Quick and frail, and nothing comes after him.
class objHead_2 : public SpittingHead {
public:
    objHead_2() {
        hp = 10;
        damage = 2;
        way = &hasty_round;
        pace = 2;
        before_spitting = 50;
        after_spitting = 10;
    }
    bool is_the_last() const override { return true; }
    void mind_health() override {}
    void mind_kills() override {}
    void alarm4() override {
        create<objHead_fade>(x, y);
        put_away(*this);
    }
    void destroyed() override {
        const Instance* centre = first(info<obj_head_center>);
        Point at = centre ? centre->place() : place();
        create<objflash2>(at.x, at.y);
        put_away<objPlayer>();
    }
};
OBJECT(objHead_2, SpittingHead);

// Does without the dummies.
class objHead_3 : public SpittingHead {
public:
    objHead_3() {
        damage = 2;
        before_spitting = 50;
    }
    void mind_health() override {
        if (hp == 4) alarm[5] = 1;
    }
    void mind_kills() override {}
    void alarm5() override { create<objhead_fade_2>(x, y); }  // which removes him
};
OBJECT(objHead_3, SpittingHead);
