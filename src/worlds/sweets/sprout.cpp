// The sprout: a gummy bean that has not hatched, and runs all the same. It has not opened its eyes yet, either.
#include "art/figure.h"
#include "art/remains.h"
#include "enemies/charger.h"
#include "physics/senses.h"

class objPlayer1;

// From the middle between its soles. Both feet turn like a wheel.
static void sprout(Figure& f, double turn, bool alive = true) {
    auto foot = [&](double phase, const Ramp& ramp) {
        Point sole = polar(3.5, phase);
        f.limb({0, -4}, {sole.x, -1.2 + std::min(0.0, sole.y)}, {1.3, 1.2}, ramp);
    };
    double bob = alive ? std::abs(wave(turn, 720)) : 0;
    foot(180 - turn, far(Leaf));
    f.group({.at = {0, -2 - bob}}, [&] {
        f.limb({{-5.5, -4}, {-3.5, -2}, {0, -3}}, {1.2, 3.2}, Mint)
            .ball({1, -6}, {5.5, 5.5}, Mint);  // curled round itself
        f.limb({1, -11}, {0, -13}, 0.6, Leaf).ball({-2, -13.5}, {2, 1.2}, Leaf).ball({2.5, -14}, {2, 1.2}, Leaf);
        f.dot({-2, -10}, White, 2, 1).dot({-3, -9}, White);  // gummy
        f.dot({-1, -6}, Ink, 2, 1).dot({3, -6}, Ink, 2, 1);
        if (alive) f.dot({1, -4}, Ink, 1, 1);
    });
    foot(-turn, Leaf);
}

SPRITE(sprFetus, {.width = 19, .height = 21, .origin = {9, 12}, .frames = 6, .body = {4, 5, 14, 20}},
       [](Figure& f, int frame) {
           f.group({.at = {9, 20}}, [&] { sprout(f, 60 * frame); });
       });
SPRITE(sprFetusDead, {.width = 24, .height = 19, .origin = {12, 10}, .frames = 3, .body = {7, 8, 17, 18}},
       corpse([](Figure& f) { sprout(f, 40, false); }));

class objFetus : public Charger {
public:
    objFetus() {
        wants = &info<objPlayer1>;
        x_bounce = 0.5;
        y_bounce = 0;
        remains = {.corpse = &sprFetusDead, .blood = 10};
    }
    void end_step() override {
        Charger::end_step();
        stay_in_room(*this);
    }
};
OBJECT(objFetus, Charger).sprite(sprFetus);
