// Spike balls. They would love to be hugged, and have put on slippers so as not to scratch the floor.
#include "art/figure.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "physics/senses.h"
#include "state/kills.h"

namespace {

// Draws a walking spike ball and wears it down as it loses hp. On each step the ball works out
// from hp how many spikes should be gone, throws off an effect for every newly lost one and picks
// the matching picture. The worn sheets are laid out for this, four walking poses for the full
// ball, then four with one spike less, and so on, so drawing and stepping must agree on that
// order.
constexpr int spikes = 10;  // each blow breaks one off

// From the middle between the slippers.
void spike_ball(Figure& f, const Ramp& skin, const Ramp& slippers, int left, int frame) {
    double stride = 3 * wave(frame + 1, 4), bob = frame % 2;
    auto slipper = [&](double x, const Ramp& felt) { f.ball({x, -1.5}, {3, 1.6}, felt).dot({x + 1, -3}, White, 2, 1); };
    slipper(3 - stride, far(slippers));
    f.group({.at = {0, -10 - bob}}, [&] {
        for (int spike = 0; spike < spikes; spike++) {
            const double direction = 36 * spike - 12 * wave(frame, 4);
            // Three shares no factor with ten, so the remainders run through 0 to 9 once each and
            // exactly `left` spikes stay whole. With 7 left, spikes 3, 6 and 9 are stubs.
            const bool is_whole = spike * 3 % spikes < left;  // they break here and there
            f.limb(polar(5, direction), polar(is_whole ? 10 : 7, direction), {2, is_whole ? 0.3 : 1.4}, Steel);
        }
        f.ball({0, 0}, 6.8, skin);
        f.dot({-1, -2}, White, 2, 3).dot({3, -2}, White, 2, 3).dot({0, -1}, Ink, 1, 2).dot({4, -1}, Ink, 1, 2);
        f.dot({0, 3}, Ink).dot({1, 4}, Ink, 2, 1).dot({3, 3}, Ink);
    });
    slipper(-3 + stride, slippers);
}

constexpr int poses = 4;
auto ball(const Ramp& skin, const Ramp& slippers) {
    return [=](Figure& f, int frame) {
        // Frame 13 means 13 / 4 = 3 spikes lost, so 7 left, in pose 1.
        f.group({.at = {12, 23}}, [&] { spike_ball(f, skin, slippers, spikes - frame / poses, frame % poses); });
    };
}
constexpr Sprite::Shape shape(int looks = 1) {
    return {.width = 24, .height = 24, .origin = {12, 15}, .frames = poses * looks, .body = {5, 5, 19, 23}};
}

}

SPRITE(sprPurpleSpikeBall, shape(), ball(Lilac, Pink));
SPRITE(sprPurpleSpikeBall_worn, shape(spikes), ball(Lilac, Pink));
SPRITE(sprSpikeBall_sky, shape(), ball(Sea, Gold));
SPRITE(sprSpikeBall_sky_worn, shape(spikes), ball(Sea, Gold));
SPRITE(sprBrokenSpike, {.width = 7, .height = 7, .origin = {3.5, 3.5}}, [](Figure& f, int) {
    f.limb({1.5, 5}, {5, 2}, {1.6, 0.4}, Steel);
});

class SpikeBall : public Walker {
public:
    const Sprite* worn = &sprPurpleSpikeBall_worn;

    SpikeBall() {
        hp = spikes * hp_per_spike;
        damage = 2;
        facing = 1;
        in_step = true;
    }
    void created() override {
        Walker::created();
        // Waits until here because a subclass constructor may have put another sheet into `worn`.
        sprite = worn;
        animation_speed = 0;
    }
    void step() override {
        stay_in_room(*this);
        // Rounding up keeps a spike until both its points are gone: 19 hp gives 9.5, so ten
        // remain; 18 gives 9 and one breaks. A heavy blow goes round once per lost spike.
        for (; broken < spikes - whole(std::ceil(hp / hp_per_spike)); broken++) {
            objEffect& spike = create_effect(x, y - 4, sprBrokenSpike, 0.027);
            // Successive spikes leave at 50, 90 and 130 degrees, then 50 again.
            spike.move(2.5, 90 + 40 * (broken % 3 - 1));
            spike.gravity = 0.15;
        }
        walked += 0.1;
        frame = poses * broken + whole(walked) % poses;
    }
    void destroyed() override { dust_burst(*this); }  // nobody's kill

private:
    static constexpr double hp_per_spike = 2;  // what the axe takes
    int broken = 0;
    double walked = 0;
};
OBJECT(SpikeBall, Walker);

KIND(objPurpleSpikeBall, SpikeBall, sprPurpleSpikeBall, {});

class objSpikeBall_sky : public SpikeBall {
public:
    objSpikeBall_sky() {
        worn = &sprSpikeBall_sky_worn;
        contact.lift = 1;
    }
    void sawn() override {  // the one way in which its death is counted
        if (is_attacked) kill_counter_increment();
        SpikeBall::sawn();
    }
};
OBJECT(objSpikeBall_sky, SpikeBall).sprite(sprSpikeBall_sky);
