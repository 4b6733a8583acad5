// A pirates' cannon with jaws and one eye. It eats whoever touches it, and fires him into the next room.
#include "art/figure.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/room.h"
#include "runtime/sound.h"

// Draws the cannon from one set of pose numbers and runs the shot through three objects that hand
// over to one another. The idle cannon waits for a touch; its handler puts the player away and
// sets the loaded cannon in the same place. That one starts a timed script as soon as it is
// created, changes its sprite step by step and at the end creates the flying figure. The flyer
// runs a script of its own, and the change of room happens there, not in the cannon.
class objShake_demon;

namespace {

// The defaults are the cannon at rest, so a sprite names just what departs from them. The barrel
// turns by aim and the jaw by its own angle within the barrel. At fuse 0 no fuse is drawn.
struct CannonPose {
    double aim = 8;     // degrees up
    double jaw = 0;     // degrees open
    double belly = 0;   // pixels that it swells
    double recoil = 0;  // pixels back
    double lid = 0.45;
    double fuse = 1;  // what is left of it
    bool lit = false, loaded = false;
};

void draw_barrel(Figure& f, const CannonPose& pose) {
    const Ramp iron = far(Steel);
    const double b = pose.belly;
    // The free end creeps in as the fuse burns: at 1 it lies at (-18, -15 - b), at 0.3 at (-14.5,
    // -10.1 - b). Taking b off as well lifts it with the swelling barrel.
    const Point fuse_end{-13 - 5 * pose.fuse, -8 - b - 7 * pose.fuse};
    if (pose.fuse > 0) f.stroke({{-11, -7}, {-14, -9 - b - 2 * pose.fuse}, fuse_end}, Cream);
    if (pose.lit) f.ball(fuse_end, 2.2, Gold[1]).dot(fuse_end, White);
    f.flat({{6, 0}, {22, -2}, Point{6, 2} + polar(16, -pose.jaw)}, Blood[4]);
    // Ears come before the jaw and the barrel, which then cover all but what sticks out of the
    // mouth.
    if (pose.loaded)
        for (double ear : {-2, 3}) f.limb({18, 1}, {29, ear}, {2, 1.2}, Lilac);
    f.group({.at = {6, 1}, .tilt = -pose.jaw}, [&] {
        for (double x : {8, 12, 16}) f.flat({{x - 2, 1}, {x, -3}, {x + 2, 1}}, Bone[2]);
        f.form({{-3, 0, cusp}, {19, 0, cusp}, {19, 6, cusp}, {14, 5}, {-3, 7}}, iron, {.puff = 0.5});
    });
    f.ball({-18 - b / 2, 0}, 3, iron);
    f.part([&] {
        f.form({{-16 - b / 2, 0},
                {-9, -9 - b},
                {6, -9 - b / 2},
                {20, -7},
                {25, -9, cusp},
                {25, 0, cusp},
                {8, 1, cusp},
                {4, 8 + b / 2},
                {-9, 9 + b}},
               iron);
        // Both bands must outreach the fattest barrel: at belly 5.5 its outline goes 14.5 up and
        // down, still within this band's 16.
        f.patch({{-7, -16, cusp}, {-4, -16, cusp}, {-4, 16, cusp}, {-7, 16, cusp}}, Gold);
        f.patch({{21, -12, cusp}, {26, -12, cusp}, {26, 2, cusp}, {21, 2, cusp}}, Gold);
    });
    for (double x : {12, 16, 20}) f.flat({{x - 2, 0}, {x, 4}, {x + 2, 0}}, Bone[1]);
    f.eye({6, -5}, {4, 3.5}, {.skin = iron, .iris = Ember, .lid = pose.lid, .slant = 15, .brow = Ink});
}

void draw_cannon(Figure& f, const CannonPose& pose) {
    f.group({.at = {27 - pose.recoil, 49}}, [&] {
        f.group({.at = {0, -18}, .tilt = pose.aim}, [&] { draw_barrel(f, pose); });
        f.form({{-17, -4, cusp}, {-15, -9, cusp}, {-3, -14}, {3, -13}, {9, -4, cusp}}, Wood, {.puff = 0.3});
        for (double x : {-12, 5})
            f.part([&] { f.ball({x, -4.5}, 4.5, Wood).ring({x, -4.5}, 4.5, Steel[3]).ball({x, -4.5}, 1.4, Gold); });
    });
}

// Shared by all seven cannon sprites, so that changing one for another never shifts the cannon.
// The ground is at y = 49, 8 below the origin.
constexpr Sprite::Shape cannon_shape(int frames) {
    return {.width = 60,
            .height = 50,
            .origin = {27, 41},
            .frames = frames,
            .body = {9, 21, 51, 49},
            .animation_speed = 0.2};
}

}

// The pose is variadic because the commas between its braces would otherwise split it into several
// macro arguments. It is expanded inside the lambda, which is why a pose may use frame; single
// pictures leave it unused.
#define CANNON(name, frames, ...) \
    SPRITE(name, cannon_shape(frames), [](Figure& f, [[maybe_unused]] int frame) { draw_cannon(f, __VA_ARGS__); })
CANNON(sprPirateCannon_idle, 8, {.jaw = 26 + 6 * wave(frame, 8)});
CANNON(sprPirateCannon, 4, {.jaw = 7 + 7 * wave(frame, 4), .belly = 1.5, .lid = 1, .loaded = true});  // chews
CANNON(sprPirateCannon_2, 1, {.aim = 26, .belly = 2, .lid = 0});
CANNON(sprPirateCannon_3, 2, {.aim = 45, .belly = 2, .fuse = 0.9 - 0.15 * frame, .lit = true});
CANNON(sprPirateCannon_4, 2, {.aim = 43.0 + 4 * frame, .belly = 3.0 + frame, .lid = 0, .fuse = 0.3, .lit = true});
CANNON(sprPirateCannon_5, 1, {.aim = 45, .belly = 5.5, .lid = 1, .fuse = 0});
CANNON(sprPirateCannon_6, 4,
       {.aim = 45, .jaw = 44 + 4 * wave(frame, 4), .belly = -1, .recoil = 4, .lid = 0.6, .fuse = 0});

SPRITE(sprVuntari_cannon, {.width = 40, .height = 40, .origin = {20, 20}, .frames = 2, .animation_speed = 0.5},
       [](Figure& f, int frame) {
           const Pose flying{.near_hand = {-5, 4},
                             .far_hand = {5, 4},
                             .ears = 30,
                             .scarf = {-6.0 - 2 * frame, -2},
                             .eye = Pose::wide,
                             .slung = true};
           // An upright figure turned by -45 has his head up and to the right, the way that
           // move(10, 45) sends him.
           f.group({.at = {11, 29}, .tilt = -45}, [&] { vuntari::draw(f, flying, vuntari::plain); });
       });

class objVuntari_cannon : public Instance {
    void created() override { act(fly()); }
    Script fly() {
        move(10, 45);
        co_await after(130);
        go_to_next_room();  // which, like every way on, keeps the count for a death there
    }
};
OBJECT(objVuntari_cannon, Instance).sprite(sprVuntari_cannon).depth(5);

class objPirateCannon : public Instance {
    void created() override { act(load_and_fire()); }
    // Counted from creation, the registered sprite chews until 70, the barrel rises at 75, the
    // fuse burns until 120, the barrel shudders until 140, swells for 5 more and fires at 145.
    Script load_and_fire() {
        co_await after(70);
        sprite = &sprPirateCannon_2;
        co_await after(5);
        sprite = &sprPirateCannon_3;
        co_await after(45);
        show(sprPirateCannon_4, 0.4);
        co_await after(20);
        sprite = &sprPirateCannon_5;
        co_await after(5);
        create<objVuntari_cannon>(x, y);
        sprite = &sprPirateCannon_6;
        create<objShake_demon>(x, y);
        dust_burst(*this);
        play(snd_cannon);
    }
};
OBJECT(objPirateCannon, Instance).sprite(sprPirateCannon);

class objPirateCannon_idle : public Instance {
public:
    // Health is carried over before the player is put away. The idle cannons go last, this one
    // among them, so x and y are used before that, and no second idle cannon is left to swallow
    // anybody.
    void swallow(objPlayer1& player) {
        player.carry_health();
        put_away(player);
        create<objPirateCannon>(x, y);
        create<objShake_demon>(x, y);
        destroy_all<objPirateCannon_idle>();
        play(snd_entercannon);
    }
};
OBJECT(objPirateCannon_idle, Instance).sprite(sprPirateCannon_idle).touches(&objPirateCannon_idle::swallow);
