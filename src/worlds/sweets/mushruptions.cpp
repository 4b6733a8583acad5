// Mushruptions walk their rounds with great care. They are full to the brim, and a touch is enough.
#include "worlds/sweets/mushruptions.h"

#include "art/figure.h"
#include "art/filters.h"
#include "art/remains.h"
#include "enemies/enemy.h"
#include "player/player1.h"

class obj_deadnew;

namespace {

// Measured from the point between the soles.
void mushruption(Figure& f, double stride, double lift, bool alive = true, double swell = 0) {
    auto leg = [&](double hip, double foot, const Ramp& ramp) {
        f.limb({hip, -4 - lift}, {foot, -1.5}, 1.4, ramp).ball({foot + 0.7, -1}, {2, 1}, ramp);
    };
    constexpr const Ramp& cap = Ember;  // not as pink as the ones to jump on
    leg(1.5, 2 - stride, far(Bone));
    leg(-1.5, -1 + stride, Bone);
    f.group({.at = {0, -lift}}, [&] {
        f.block({0.5, -5.5}, {4.5, 4}, Bone, 3);
        f.ball({0, -9}, {7.5 + swell, 7 + swell}, cap, -0.02);
        if (swell > 2) f.stroke({{1, -15 - swell}, {3, -16}, {1, -14}, {2, -12}}, Gold[1]);  // juice shows in the crack
        f.dot({-4, -14}, Cream, 5, 4).dot({-3, -13}, Blood[2], 3, 2);  // somebody meant to post it
        f.dot({3, -13}, cap[1], 2, 2).dot({5, -11}, cap[1]);
        if (swell > 0)
            f.dot({-2, -8}, White, 3, 3)
                .dot({2, -8}, White, 3, 3)
                .dot({-1, -7}, Ink)
                .dot({3, -7}, Ink)
                .dot({1, -4}, Ink, 1, 2);
        else if (alive)
            f.stroke({{-2, -8}, {-1, -7}, {-1, -6}}, Ink)
                .stroke({{4, -8}, {3, -7}, {3, -6}}, Ink)
                .dot({0, -4}, Ink, 3, 1);
        else
            f.dot({-2, -6}, Ink, 2, 1).dot({2, -6}, Ink, 2, 1);
    });
}

}

static constexpr Sprite::Shape walking_shape{
    .width = 18, .height = 19, .origin = {9, 10}, .frames = 4, .body = {4, 4, 14, 18}};
static constexpr auto walking = [](Figure& f, int frame) {
    f.group({.at = {9, 18}}, [&] { mushruption(f, 3 * wave(frame + 1, 4), frame % 2); });
};
SPRITE(sprMushruption, walking_shape, walking);

// In grey it could be one of the mushrooms that one jumps on, so he remembers what it did to him.
SPRITE(sprMushruptionGrim, walking_shape, [](Figure& f, int frame) {
    walking(f, frame);
    f.group({.at = {9, 18.0 - frame % 2}}, [&] {
        f.ball({0, -9}, {7.5, 7}, {0x90909a, 0x6c6c78, 0x4a4a56, 0x2c2c36}, -0.01);
        f.flat({{-5, -14}, {-1, -10}, {-5, -10}}, White).flat({{7, -14}, {3, -10}, {7, -10}}, White);
        f.dot({-3, -11}, Ink).dot({4, -11}, Ink).dot({-4, -8}, Ink, 9, 4);
        for (double x : {-3, -1, 1, 3}) f.dot({x, -8}, White, 1, 2).dot({x - 1, -5}, White);
    });
});
MONOCHROME(sprMushruption_mono, sprMushruptionGrim);

SPRITE(sprMushruptionDead, {.width = 22, .height = 19, .origin = {11, 10}, .frames = 3, .body = {6, 8, 16, 18}},
       corpse([](Figure& f) { mushruption(f, 0, 0, false); }));
SPRITE(sprMushruption_pieces, fragment_shape, fragments([](Figure& f) { mushruption(f, 0, 0, false); }, Ember));

static auto swollen(double by) {
    return [by](Figure& f, int frame) { f.group({.at = {14, 23}}, [&] { mushruption(f, 0, 0, true, by + frame); }); };
}
static constexpr Sprite::Shape swollen_shape{
    .width = 28, .height = 24, .origin = {14, 15}, .frames = 2, .body = {9, 9, 19, 23}};
SPRITE(sprMushruption_pop, swollen_shape, swollen(1));
SPRITE(sprMushruption_pop2, swollen_shape, swollen(3.5));

class Mushruption : public Walker {
public:
    bool fruitjuice = false;  // will burst into pieces

    Mushruption() {
        in_step = true;
        remains = {.corpse = &sprMushruptionDead, .blood = 30, .soul = nullptr};
    }

    void alarm1() override { act(swell(sprMushruption_pop, sprMushruption_pop2)); }  // with juice in it
    void destroyed() override {
        if (fruitjuice) remains->burst_into(sprMushruption_pieces);
        Walker::destroyed();
    }
};
OBJECT(Mushruption, Walker);

class objMushruption : public Mushruption {  // has nothing against his other forms
public:
    objMushruption() { damage = 4; }
    void touch(objPlayer& player) override {
        if (!player.is<objPlayer1>()) return;
        destroy_all<obj_deadnew>();
        Mushruption::touch(player);
    }
};
OBJECT(objMushruption, Mushruption).sprite(sprMushruption);

KIND(objMushruption_1, Mushruption, sprMushruption, { damage = 8; });
