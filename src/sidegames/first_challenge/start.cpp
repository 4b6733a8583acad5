// How the first challenge begins: with a warning, once a program. And what waits along its way.
#include "cast/skull_ride.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "player/contacts.h"
#include "player/player1.h"
#include "scenes/actors.h"
#include "state/globals.h"

class obj_dead_balloon;
class objLithium_kaizo;

class kaizointro : public Instance {
public:
    void created() override {
        if (global.kaizo1intro) return destroy();
        global.kaizo1intro = true;
        act(warn());
    }
    void destroyed() override { begin_play({16, 400}); }

private:
    Script warn();
};
OBJECT(kaizointro, Instance).no_sprite();

// Where nobody waits to begin, it only closes the box.
extern const Closing scr_kaizo1_start;
const Closing scr_kaizo1_start{{cue<kaizointro>(1, 1)}};

Script kaizointro::warn() {
    co_await after(30);
    auto says = [](std::string_view text) { return Line{text, nullptr, &so_chat_low}; };
    talk({says("Five courses tonight.#You are in three of them."), says("Nobody has ever seen the dessert."),
          says("Guests who are hungry, tired or holding#something breakable should leave now."),
          says("Guests who shout at furniture, likewise."),
          says("Complaints are always welcome.#They keep the oven lit.")},
         scr_kaizo1_start);
    co_await on_alarm(1);
    destroy();
}

// ---- Along the way. Whoever touches a trigger removes all of its kind.

class lithiumkaizotrigger : public Instance {
public:
    void destroyed() override {  // here his balloon ends
        create<objLithium_kaizo>(1296, 336);
        create<obj_dead_balloon>(938, 337);
    }
};
OBJECT(lithiumkaizotrigger, Instance).box(0, 0, 16, 16).hidden().rests();

class objRunningSushi_kaizo;
class sushikaizotrigger : public Instance {
public:
    void destroyed() override {
        create<objRunningSushi_kaizo>(2674, 48);
        for (objPlayer1& player : all<objPlayer1>()) player.grav = usual_gravity;
    }
};
OBJECT(sushikaizotrigger, Instance).box(0, 0, 16, 16).hidden().rests();

// Whoever falls off the roofs falls to him. He comes to see who has rung, and then walks along below. In the corner by
// the ladder he finds no room.
class objObserver_large;
class giantkaizotrigger : public Instance {
public:
    void destroyed() override { static_cast<objEntity&>(create(info<objObserver_large>, 2100, 247)).facing = -1; }
};
OBJECT(giantkaizotrigger, Instance).box(0, 0, 16, 16).hidden().rests();

HE_MEETS(lithiumkaizotrigger, every_form, [](objPlayer&) {
    destroy_all<lithiumkaizotrigger>();
    global.para = false;
});
HE_MEETS(giantkaizotrigger, every_form, [](objPlayer&) { destroy_all<giantkaizotrigger>(); });
HE_MEETS(sushikaizotrigger, every_form, [](objPlayer&) { destroy_all<sushikaizotrigger>(); });

// Gum flies through walls. It is meant for one hall, not for the whole house.
class objLithiumball2;
class Sieve : public Instance {
public:
    void stop(Instance& ball) { ball.destroy(); }
};
OBJECT(Sieve, Instance).box(0, 0, 8, 16).hidden().touches<objLithiumball2>(&Sieve::stop);

// He is served between two layers of the cake and has to stay there: elsewhere nobody may have a saw for him.
class objdemonboss_hover;
class Filling : public Instance {
public:
    void step() override {
        const Box cake = box();
        for (Instance& he : all(info<objdemonboss_hover>)) {
            he.x = std::clamp(he.x, cake.left, cake.right);
            he.y = std::clamp(he.y, cake.top, cake.bottom);
        }
    }
};
OBJECT(Filling, Instance).box(0, 0, 16, 16).hidden();

// The ride, without him. It has no intention of stopping.
SPRITE(sprRunningSushi_kaizo, skull_ride::shape(6), [](Figure& f, int frame) {
    constexpr SkullPose bolts[] = {
        {.tilt = 5, .near_foot = {9, 0}, .far_foot = {-13, 1}, .jaw = 6, .flap = 4, .ridden = false},
        {.lift = -2, .tilt = 7, .near_foot = {-2, 0}, .far_foot = {-11, 6}, .flap = 8, .ridden = false},
        {.lift = 2, .tilt = 3, .near_foot = {-13, 3}, .far_foot = {6, 5}, .jaw = 14, .flap = 2, .ridden = false},
        {.tilt = 5, .near_foot = {-16, 1}, .far_foot = {12, 0}, .jaw = 6, .flap = 4, .ridden = false},
        {.lift = -2, .tilt = 7, .near_foot = {-14, 6}, .far_foot = {2, 0}, .flap = 8, .ridden = false},
        {.lift = 2, .tilt = 3, .near_foot = {3, 5}, .far_foot = {-10, 3}, .jaw = 14, .flap = 2, .ridden = false}};
    f.group({.at = {31, 69}}, [&] { skull_ride::draw(f, bolts[frame]); });
});
class objRunningSushi_kaizo : public Instance {
public:
    void created() override {
        animation_speed = 0.6;
        move(10, 0);
    }
};
OBJECT(objRunningSushi_kaizo, Instance).sprite(sprRunningSushi_kaizo);
