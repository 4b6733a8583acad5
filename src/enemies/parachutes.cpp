// Observers who come from above, and the paras that carry them. A para has a mind of its own: once its passenger is on
// his feet it looks for the next head to sit on. Where nobody has died yet it drops off instead, quite content.
#include "enemies/parachutes.h"

#include <utility>

#include "art/filters.h"
#include "art/remains.h"
#include "cast/observer_pictures.h"
#include "effects/chrome.h"
#include "enemies/observers.h"
#include "physics/senses.h"
#include "player/player.h"
#include "runtime/room.h"
#include "state/kills.h"

class obj642;
class objChainHitBox;
class objIceBlock_2;
class objSolidBlock;

// ---- A mushroom with room for one

namespace {

struct Crew {
    const ObserverLook& passenger;
    Ramp stripes;
};
constinit const Crew frosty{observer::blue, Ember}, heavenly{observer::sky, Gold};

enum Eye { closed, open, dead };

// From the middle of its rim, which it draws in by `pull` pixels to push itself upward.
void canopy(Figure& f, const Ramp& stripes, Eye eye, double pull = 0) {
    f.ball({0, 0}, {10 - pull, 3}, far(Bone));  // gills
    int gore = 0;
    for (double half : {11.0, 7.5, 4.0})
        f.ball({0, 0}, {half - half * pull / 11, 9 + pull}, gore++ % 2 ? Bone : stripes, 0);
    switch (eye) {
        case closed: f.stroke({{-2, -4}, {-1, -3}, {1, -3}, {2, -4}}, Ink); break;
        case open:  // it means whoever it looks at
            f.ball({0.5, -5}, {2.5, 2.5}, White).dot({1, -6}, Ink, 2, 3).stroke({{-3, -10}, {4, -7}}, Ink);
            f.dot({-7, -1}, Ink, 14, 4);
            for (double tooth : {-6, -3, 0, 3}) f.dot({tooth, -1}, White, 2, 2).dot({tooth + 1, 1}, White);
            break;
        case dead: f.dot({-2, -4}, Ink, 4, 1); break;
    }
}

// From the point between the soles, which have nothing to walk on yet.
void descent(Figure& f, const Crew& crew, const ObserverPose& pose) {
    for (double side : {-1, 1}) f.limb({side * 9, -20}, {side * 6, -11}, 0.5, Bone);
    observer::draw(f, pose, crew.passenger);
    f.group({.at = {0.5, -20}}, [&] { canopy(f, crew.stripes, closed); });
}

constexpr Sprite::Shape aloft(int frames) {
    return {.width = 26, .height = 33, .origin = {13, 24}, .frames = frames, .body = {8, 14, 18, 32}};
}
constexpr ObserverPose dangling{.near_foot = {-3, 1}, .far_foot = {3, 0}, .points = 50};

Sprite falling(const char* name, const Crew& crew) {
    return {name, aloft(4), [&crew](Figure& f, int frame) {
                double swing = wave(frame, 4);
                ObserverPose pose = dangling;
                pose.near_foot.x += 2 * swing;
                pose.far_foot.x -= 2 * swing;
                f.group({.at = {13, 32}}, [&] { descent(f, crew, pose); });
            }};
}
Sprite bumped_aloft(const char* name, const Crew& crew) {
    return {name, aloft(1), [&crew](Figure& f, int) {
                ObserverPose pose = dangling;
                pose.eye = ObserverPose::crossed;
                f.group({.at = {13, 32}}, [&] { descent(f, crew, pose); });
            }};
}

// It touches with no more than its passenger did, so that no wall is in its way when he lets go.
Sprite para(const char* name, const Crew& crew) {
    return {name,
            {.width = 24, .height = 20, .origin = {12, 15}, .frames = 6, .body = {7, 5, 17, 19}},
            [&crew](Figure& f, int frame) {
                double pull = 1 + wave(frame, 6);
                f.group({.at = {12, 12}}, [&] {
                    for (double side : {-1, 1})
                        f.limb({{side * (9 - pull), 0}, {side * 7, 3}, {side * (5 + pull), 6}}, 0.5, Bone);
                    canopy(f, crew.stripes, open, pull);
                });
            }};
}
Sprite dead_para(const char* name, const Crew& crew) {
    return {name,
            {.width = 26, .height = 24, .origin = {13, 15}, .frames = 3, .body = {8, 13, 18, 23}},
            corpse([&crew](Figure& f) {  // upside down, like a bowl
                f.group({.tilt = 90}, [&] { canopy(f, crew.stripes, dead); });
            })};
}
Sprite dead_together(const char* name, const Crew& crew) {
    return {name,
            {.width = 30, .height = 30, .origin = {15, 21}, .frames = 3, .body = {10, 19, 20, 29}},
            corpse([&crew](Figure& f) {
                observer::draw(f, observer::limp[0], crew.passenger);
                f.group({.at = {0, -13}}, [&] { canopy(f, crew.stripes, dead, 2); });
            })};
}

}

const Sprite sprParaserverDrop = falling("sprParaserverDrop", frosty);
const Sprite sprParaserverDrop_bump = bumped_aloft("sprParaserverDrop_bump", frosty);
const Sprite sprPara = para("sprPara", frosty);
MONOCHROME(sprPara_mono, sprPara);
const Sprite sprParaDead = dead_para("sprParaDead", frosty);

const Sprite sprParaserverDrop_sky = falling("sprParaserverDrop_sky", heavenly);
const Sprite sprSkyParaserverDrop_bump = bumped_aloft("sprSkyParaserverDrop_bump", heavenly);
const Sprite sprSkyPara = para("sprSkyPara", heavenly);
const Sprite sprSkyParaDead = dead_para("sprSkyParaDead", heavenly);

const Sprite sprParaserverDead = dead_together("sprParaserverDead", frosty);
const Sprite sprSkyParaserverDead = dead_together("sprSkyParaserverDead", heavenly);

// Touchdown: his knees give, the lines go slack, and that wakes the para.
SPRITE(sprSkyParaserverDrop, aloft(1), [](Figure& f, int) {
    f.group({.at = {13, 32}}, [&] {
        for (double side : {-1, 1}) f.limb({{side * 9, -17}, {side * 11, -12}, {side * 6, -9}}, 0.5, Bone);
        observer::draw(f, {.lift = -2, .near_foot = {-5, 0}, .far_foot = {5, 0}, .points = 10}, heavenly.passenger);
        f.group({.at = {0.5, -17}}, [&] { canopy(f, heavenly.stripes, open, -0.5); });
    });
});

// ---- The para

class Para : public objEntity {
    Ref<Instance> target;
    bool sleeping = true;

    void wake_for(Instance& other) {
        sleeping = false;
        target = other;
    }

    void look_round() {
        Instance* player = nearest(info<objPlayer>, place());
        if (player && line_of_sight(place(), player->box().middle(), 4)) wake_for(*player);
    }

public:
    const Sprite* corpse = &sprParaDead;

    Para() {
        flutter(*this);
        animation_speed = 0.2;
    }

    void created() override {
        objEntity::created();
        if (is_grey_here(*this)) sprite = corpse = &sprPara_mono;
    }

    void step() override {
        if (kill_counter_get() <= 0) destroy();
    }

    void end_step() override {
        if (take_damage > 0 && damager) wake_for(*damager);
        objEntity::end_step();
        if (sleeping) {
            hsp = vsp = 0;
            look_round();
        } else if (target) {  // else it goes on as before
            go_after(*this, *target);
        }
    }

    void touch(objPlayer& player) {
        if (target.is(&player)) contact_hit(*this, player, 1, 3, {.lift = 1});
        destroy();
    }

    void outside_room() override { destroy(); }

    void destroyed() override {
        play(snd_cloudimpact);
        leave_corpse(*this, *corpse);
    }
};
OBJECT(Para, objEntity).touches(&Para::touch).touches<objChainHitBox>(&Para::destroy);
KIND(objPara, Para, sprPara, {});
KIND(objSkyPara, Para, sprSkyPara, { corpse = &sprSkyParaDead; });

// ---- Who lands on his feet and walks on

class Skydiver : public Observer {
    void let_go() {
        if (const Type* freed = std::exchange(parachute, nullptr)) create(*freed, x, y);
    }

    void find_his_feet() {
        start = place();
        grav = 0.18;
        walking = on_foot;
        looks.bump = bump_on_foot;
        sprite = bumped ? looks.bump : walking;
    }

public:
    const Type* parachute = nullptr;  // until it has let go
    const Sprite *on_foot = nullptr, *bump_on_foot = nullptr;

    Skydiver() {
        grav = 0.01;
        chainsaw = kills;
    }

    void created() override {
        turn_grey({&on_foot, &bump_on_foot});
        Observer::created();
        if (!comes_back || !ground) return;
        parachute = nullptr;  // it has long gone
        find_his_feet();
    }

    void end_step() override {
        Observer::end_step();
        if (!ground || !parachute) return;
        find_his_feet();
        let_go();
    }

    void destroyed() override {
        Observer::destroyed();
        let_go();
    }
};
OBJECT(Skydiver, Observer);

// clang-format off
KIND(objObserver_fall, Skydiver, sprParaserverDrop, {
    looks.bump = &sprParaserverDrop_bump; on_foot = &sprObserverBlue; bump_on_foot = &sprObserver_bump_blue;
    parachute = &info<objPara>;
    remains = {.corpse = &sprObserverBlueDead, .sawn = &snd_headball, .bleeds_unhurt = true};
});
KIND(objObserver_fall_sky, Skydiver, sprParaserverDrop_sky, {
    looks.bump = &sprSkyParaserverDrop_bump; on_foot = &sprSkyObserver; bump_on_foot = &sprObserver_bump_sky;
    parachute = &info<objSkyPara>;
    remains = {.corpse = &sprSkyObserverDead, .sawn = &snd_headball, .bleeds_unhurt = true};
});
// clang-format on

// ---- Who sinks at his own pace, and changes on landing. He waits with that until somebody looks.

class objParaserver : public objEnemy {
    static constexpr double sinking = 0.5;  // pixels a frame, whatever pushes him
    bool ready = false;                     // has landed

public:
    objParaserver() {
        hp = 2;
        grav = 0;
        air_frict = 2;
        y_bounce = 0.25;
        remains = {.corpse = &sprParaserverDead, .blood = 0};
    }

    void step() override { speed_y = ready ? 0 : sinking; }

    void land() {
        if (std::exchange(ready, true)) return;
        halt();
        animation_speed = 0;
        act(let_the_walker_out());
        freeze(*this);  // an activator wakes him in the view
    }
    void outside_room() override { destroy(); }

private:
    Script let_the_walker_out() {
        co_await after(8);
        if (take_damage > 0) co_await after(1);  // a blow that has just landed comes first, and may be the last
        static_cast<objEntity&>(create(info<obj642>, x, y)).fall_damage = fall_damage;
        play(snd_damage);
        remove();  // nobody has died
    }
};
OBJECT(objParaserver, objEnemy)
    .sprite(sprParaserverDrop)
    .touches<objIceBlock_2>(&objParaserver::land)
    .touches<objSolidBlock>(&objParaserver::land);
