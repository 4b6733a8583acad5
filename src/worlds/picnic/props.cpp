// Zadave Vazu: the lawn is watered.
#include "art/figure.h"
#include "art/remains.h"
#include "effects/effects.h"
#include "enemies/corpse.h"
#include "enemies/enemy.h"
#include "physics/senses.h"
#include "state/globals.h"
#include "worlds/picnic/sprinkler.h"

class objWaterbit;

// ---- Sprinklers. The police will remember five of them.

namespace {

// (0, 0) is the mouthpiece, and the horn points right; less of its length shows when it is turned away or toward us.
void trumpet(Figure& f, double length = 1, bool from_behind = false) {
    double wide = 1.5 + 2.5 * (1 - std::abs(length));
    auto bell = [&] {
        f.ball({10 * length, 0}, {wide, 4.5}, from_behind ? Gold : far(Gold));
        if (!from_behind) f.ball({10 * length + length / 2, 0}, {wide * 0.6, 3}, Gold[4]);
    };
    if (from_behind) bell();
    f.limb({-length, 0}, {7 * length, 0}, 1.4, Gold).limb({6 * length, 0}, {9 * length, 0}, {1.5, 3.8}, Gold);
    if (std::abs(length) > 0.5)
        f.ring({3.5 * length, 2}, {2.5, 2}, Gold[2])
            .dot({2 * length, -3}, Bone[1], 1, 2)
            .dot({4 * length, -3}, Bone[1], 1, 2);
    if (!from_behind) bell();
}
void stick(Figure& f) { f.limb({0, 0}, {0, 12}, 1, Steel).ball({0, 12}, {3, 1.5}, Steel).ball({0, 0}, 2, Steel); }

}

// It turns on its stick all day.
SPRITE(sprWaterSprinkler, {.width = 28, .height = 26, .origin = {14, 17}, .frames = 8, .body = {8, 4, 20, 25}},
       [](Figure& f, int frame) {
           f.group({.at = {14, 11}}, [&] { stick(f); });
           double length = std::cos(frame * std::numbers::pi / 4);
           if (std::abs(length) < 0.1) length = 0.1;
           f.group({.at = {14, 9}, .tilt = 15 * length}, [&] { trumpet(f, length, frame > 4); });
       });

// The two parts fall the same way; seen a little to either side, they do not cover each other.
static constexpr Sprite::Shape broken(double aside) {
    return {.width = 22, .height = 16, .origin = {11 + aside, 8}, .frames = 3, .body = {4 + aside, 7, 18 + aside, 15}};
}
SPRITE(sprWaterSprinklerBroke1, broken(-6), corpse([](Figure& f) { f.group({.tilt = -90}, [&] { trumpet(f); }); }));
SPRITE(sprWaterSprinklerBroke2, broken(6), corpse(stick));

KIND(objWaterSprinklerBroke1, LoosePart, sprWaterSprinklerBroke1, {});
KIND(objWaterSprinklerBroke2, LoosePart, sprWaterSprinklerBroke2, {});

Sprinkler::Sprinkler() {
    hp = 4;
    animation_speed = 0.7;
    crash = {&snd_glassbreak};
}

void Sprinkler::end_step() {
    Prop::end_step();
    if (is_dead()) return;
    water.run(*this, info<objWaterbit>);
    splash_puff(x, y);
}

void Sprinkler::destroyed() {
    Prop::destroyed();
    create<objWaterSprinklerBroke1>(x, y);
    create<objWaterSprinklerBroke2>(x, y);
    for (int i = 0; i < 60; i++) create<objWaterbit>(x, y);
}
OBJECT(Sprinkler, Prop).sprite(sprWaterSprinkler);

class objWaterSprinkler : public Sprinkler {
public:
    void step() override { stay_in_room(*this); }
    void destroyed() override {
        Sprinkler::destroyed();
        global.sprinkler_destroyed += 1;
        if (global.sprinkler_destroyed == 5) global.sprinkler_text = true;
    }
};
OBJECT(objWaterSprinkler, Sprinkler);
