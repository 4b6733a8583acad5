// What waits along the way through the first challenge.
#include "cast/skull_ride.h"
#include "player/contacts.h"
#include "player/player1.h"
#include "state/globals.h"

class obj_dead_balloon;
class objLithium_kaizo;
class objLithiumball2;
class objObserver_large;
class objRunningSushi_kaizo;
class objdemonboss_hover;

// ---- Triggers: the first touch removes all of a kind, and that sets off what it is for

class lithiumkaizotrigger : public Instance {
public:
    void destroyed() override {  // here his balloon ends
        create<objLithium_kaizo>(1296, 336);
        create<obj_dead_balloon>(938, 337);
    }
};
OBJECT(lithiumkaizotrigger, Instance).box(0, 0, 16, 16).hidden().rests();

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

// ---- Those who have to keep to their course

// Gum flies through walls. It is meant for one hall, not for the whole house.
class Sieve : public Instance {
public:
    void stop(Instance& ball) { ball.destroy(); }
};
OBJECT(Sieve, Instance).box(0, 0, 8, 16).hidden().touches<objLithiumball2>(&Sieve::stop);

// The devil is served between two layers of the cake and has to stay there: elsewhere nobody may have a saw for him.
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

// ---- The ride, without him. It has no intention of stopping.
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
