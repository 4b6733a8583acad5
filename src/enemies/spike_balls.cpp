// Spike balls. They would love to be hugged, and have put on slippers so as not to scratch the floor.
#include "art/figure.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "physics/senses.h"
#include "state/kills.h"

// From the middle between the slippers.
static void spike_ball(Figure& f, const Ramp& skin, const Ramp& slippers, int frame) {
    double stride = 3 * wave(frame + 1, 4), bob = frame % 2;
    auto slipper = [&](double x, const Ramp& felt) { f.ball({x, -1.5}, {3, 1.6}, felt).dot({x + 1, -3}, White, 2, 1); };
    slipper(3 - stride, far(slippers));
    f.group({.at = {0, -10 - bob}}, [&] {
        for (int spike = 0; spike < 10; spike++) {
            double direction = 36 * spike - 12 * wave(frame, 4);
            f.limb(polar(5, direction), polar(10, direction), {2, 0.3}, Steel);
        }
        f.ball({0, 0}, 6.8, skin);
        f.dot({-1, -2}, White, 2, 3).dot({3, -2}, White, 2, 3).dot({0, -1}, Ink, 1, 2).dot({4, -1}, Ink, 1, 2);
        f.dot({0, 3}, Ink).dot({1, 4}, Ink, 2, 1).dot({3, 3}, Ink);
    });
    slipper(-3 + stride, slippers);
}

constexpr Sprite::Shape shape{.width = 24, .height = 24, .origin = {12, 15}, .frames = 4, .body = {5, 5, 19, 23}};
SPRITE(sprPurpleSpikeBall, shape, [](Figure& f, int frame) {
    f.group({.at = {12, 23}}, [&] { spike_ball(f, Lilac, Pink, frame); });
});
SPRITE(sprSpikeBall_sky, shape, [](Figure& f, int frame) {
    f.group({.at = {12, 23}}, [&] { spike_ball(f, Sea, Gold, frame); });
});

class SpikeBall : public Walker {
public:
    SpikeBall() {
        hp = 20;
        damage = 2;
        facing = 1;
        in_step = true;
    }
    void step() override { stay_in_room(*this); }
    void destroyed() override { dust_burst(*this); }  // nobody's kill
};
OBJECT(SpikeBall, Walker);

KIND(objPurpleSpikeBall, SpikeBall, sprPurpleSpikeBall, {});

class objSpikeBall_sky : public SpikeBall {
public:
    objSpikeBall_sky() { contact.lift = 1; }
    void sawn() override {  // the one way in which its death is counted
        if (is_attacked) kill_counter_increment();
        SpikeBall::sawn();
    }
};
OBJECT(objSpikeBall_sky, SpikeBall).sprite(sprSpikeBall_sky);
