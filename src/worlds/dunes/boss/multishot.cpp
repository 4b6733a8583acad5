// The middle of the fight: he fires a volley of five, rests, and glides to another place.
#include "cast/steward.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "effects/fades.h"
#include "music/recipes.h"
#include "player/death.h"
#include "runtime/chance.h"
#include "runtime/path.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "worlds/dunes/boss/head.h"

class DollOfHim;
class objBGFire_boss;
class objChuckerSwitch_2;
class objHead_brain;
class objHead_guts;
class objHead_guts2;
class objHead_timer_2;
class objHead_timer_3;
class objShake;
class objSolidBlock;
class obj_3d_floor;
class obj_head_bg;
class obj_head_bg_spawn1;
class obj_lightcontrol_green;
class objPlayer1;
class objhead_fade_2;
class objhead_fade_3;

namespace {

struct Temper {
    double health;
    int gap, rest;  // frames between two shots, and after the last
    double glide_speed;
    int glide_frames;
};
// Whoever has left nobody alive meets him frantic, and brittle.
constexpr Temper first_coming{20, 5, 150, 3, 23}, first_coming_frantic{2, 2, 70, 3, 23};
constexpr Temper second_coming{10, 5, 150, 3, 30}, second_coming_frantic{1, 5, 20, 5, 10};
constexpr int before_the_first_volley = 50;  // frames
constexpr int draws_back = 36;               // ... of a rest, before he glides
constexpr double floor_depth = 100;
constexpr double wings = 44;  // he glides no further: between him and the wall there is room for a guest

bool nobody_left() { return kill_counter_get() == dunes_total; }

// To and fro at the height of a small jump.
const Path lure = Path("head_lure", {{0, 0}, {-130, 0}, {130, 0}}, true).then(Path::again);

}

EFFECT(snd_headdrawsback, 360, normal, mix(scrape(ms, 500, 1500), chime(ms, "C6 E6 G6"), 0, 0.3));

const Sprite sprHead_lunge = steward::head(
    "sprHead_lunge", 3, {.lid = 0.3, .anger = 26, .smile = 1, .look = {1, 0}, .pupil = 0.6, .cap = -1, .nod = -20});

// Where he glides to: a little above whoever stands still. Whoever runs leaves it behind.
class obj_head_follow : public Instance {
public:
    void step() override {
        constexpr double pace = 1, height = 58;
        const Instance* player = first(info<objPlayer1>);
        if (!player) return;
        x = approach(x, std::clamp(player->x, wings, room.width - wings), pace);
        y = approach(y, player->y - height, pace);
    }
};
OBJECT(obj_head_follow, Instance).no_sprite();

// One that strolls across the stage.
class obj_head_follow_1 : public obj_head_follow {
public:
    void created() override { follow(lure, 2); }
    void step() override {}
};
OBJECT(obj_head_follow_1, obj_head_follow);

// While it is there, the green light is out and the backdrops race.
class objsolidbg : public Instance {
public:
    void created() override { destroy_all<obj_lightcontrol_green, objBGFire_boss>(); }
};
OBJECT(objsolidbg, Instance).no_sprite();

class VolleyHead : public Head {
public:
    VolleyHead() {
        damage = 2;
        animation_speed = 0.2;
    }
    void created() override {
        Head::created();
        hp = temper.health;
        act(fight());
    }
    void step() override {
        Head::step();
        if (sprite == &sprHead_lunge) {
            const Instance* there = goal();
            if (speed == 0 && there) leans = there->x < x ? -1 : 1;
            facing = leans;
        }
        if (x < wings ? speed_x < 0 : x > room.width - wings && speed_x > 0) halt();
        trail.follow(*this);
    }
    void draw(Canvas& canvas) override {
        if (speed > 0) trail.draw(canvas, 0.5);
        Head::draw(canvas);
    }
    void hurt() override {
        global.takedamage = true;
        sprite = &sprHead_damage;
        play(cry());
        if (!wobbles) return;
        bleed(place(), 2);
        squash();
    }
    void destroyed() override { create<objhead_fade_2>(x, y); }
    void hit_wall() {
        halt();
        x = previous.x;  // out of it again, or it would end his next glide too
        y = previous.y;
    }

protected:
    Temper temper = first_coming;
    bool wobbles = true;

    virtual const Sound& cry() const {
        return *choose({&snd_icebossdefeat, &snd_demonhurt2, &snd_demonhurt3, &snd_demonhurt4});
    }
    virtual Script appear() {
        fade_in(*this, 1);
        co_await after(1 + fade_frames);
    }
    static void strike_up_the_battle() {
        if (he_is_dead()) return;
        stop(snd_jesterstart);
        loop(snd_jesterbattle);
    }

private:
    PoseTrail trail;
    int leans = 1;  // the way he is about to glide

    // Two of him keep apart, or they would pass for one, and each blow of that one would count twice.
    const Instance* goal() const {
        const Instance* stroll = first<VolleyHead>() == this ? nullptr : first<obj_head_follow_1>();
        return stroll ? stroll : first<obj_head_follow>();
    }

    Script fight() {
        co_await appear();
        co_await after(before_the_first_volley - gulp_frames);
        for (;;) {
            co_await gulp();
            co_await volley();
            const int warning = std::min(draws_back, temper.rest - 1);
            co_await after(temper.rest - warning);
            sprite = &sprHead_lunge;
            play(snd_headdrawsback);
            co_await after(warning);
            if (const Instance* there = goal()) move_toward(there->place(), temper.glide_speed);
            play(snd_dash, {.pitch = 0.6});
            co_await after(temper.glide_frames);
            halt();
        }
    }
    Script volley() {
        static const Type* const courses[] = {&info<objHead_guts>, &info<objHead_guts2>, &info<objHead_brain>,
                                              &info<objHead_guts>, &info<objHead_guts>};
        sprite = &sprHead_attack;
        if (wobbles) squash();
        for (const Type* course : courses) {
            create(*course, x, y);
            bleed(place(), 10);
            co_await after(temper.gap);
        }
        sprite = &sprHead_idle;
        bleed(place(), 10);
    }
};
OBJECT(VolleyHead, Head).touches<objSolidBlock>(&VolleyHead::hit_wall).touches<objChuckerSwitch_2>(&Instance::halt);

class objHead_multishot : public VolleyHead {
public:
    void created() override {
        if (nobody_left()) temper = first_coming_frantic;
        VolleyHead::created();
        strike_up_the_battle();
        if (kill_counter_get() == 0) create<objHead_timer_2>(0, 0);
        create(info<obj_3d_floor>, 0, 0).depth = floor_depth;
        create<objShake>(x, y);
        destroy_all<obj_head_bg, obj_head_bg_spawn1>();
    }
    void hurt() override {
        VolleyHead::hurt();
        destroy_all<objHead_timer_2>();
    }

private:
    Script appear() override {
        opacity = 0;
        for (int i = 0; i < 8; i++) {
            co_await after(1);
            opacity = std::min(opacity + 1.0 / 7, 1.0);
        }
    }
};
OBJECT(objHead_multishot, VolleyHead);

// Back from the dark, and still smouldering.
class objHead_multishot2 : public VolleyHead {
public:
    void created() override {
        temper = nobody_left() ? second_coming_frantic : second_coming;
        VolleyHead::created();
        if (kill_counter_get() == 0) create<objHead_timer_3>(0, 0);
    }
    void step() override {
        VolleyHead::step();
        objEffect& flame = create_effect(x + random(-18, 18), y + random(-14, 22), sprHellFirePart, 0.25);
        flame.move(random(0.6, 1.4), 90);
        flame.depth = depth + 1;
    }
    void end_step() override {
        VolleyHead::end_step();
        if (kill_counter_get() != first_level_emptied) return;
        sprite = &sprHead_cast;
        animation_speed = 0.3;
    }
    void destroyed() override {
        create<objhead_fade_3>(x, y);
        if (is_the_last())
            freeze_the_end(*this);
        else
            create<DollOfHim>(centre_stage.x, 0);
    }

private:
    bool is_the_last() const override { return nobody_left(); }
    const Sound& cry() const override {
        return *choose({&snd_demonhurt5, &snd_demonhurt6, &snd_demonhurt7, &snd_demonhurt8, &snd_demonhurt9});
    }
};
OBJECT(objHead_multishot2, VolleyHead).depth(-500);

// An understudy, who leaves the stage as it is.
class objHead_multishot_geno : public VolleyHead {
public:
    void created() override {
        wobbles = false;
        VolleyHead::created();
        strike_up_the_battle();
    }
};
OBJECT(objHead_multishot_geno, VolleyHead);
