// The bud turret: a tulip in a bow tie of leaves. It has a cough, and turns toward the player before it gives way to
// it.
#include "art/effect_pictures.h"
#include "art/figure.h"
#include "art/remains.h"
#include "effects/blood.h"
#include "enemies/shots.h"
#include "physics/senses.h"

class objPlayer1;

namespace {

// From the foot of its stem. `swell`: the cheeks; `open`: the mouth, 0 to 1.
void tulip(Figure& f, double swell, double open, bool alive = true) {
    f.limb({{-1, 0}, {-1.5, -3}, {0, -7}}, 1, Leaf);
    f.limb({0, -5}, {4.5, -5}, {0.5, 2.4}, far(Leaf))
        .limb({0, -5}, {-4.5, -5}, {0.5, 2.4}, Leaf)
        .ball({0, -5}, 1.4, far(Leaf));
    f.group({.at = {0, -7}, .tilt = -8 * open}, [&] {
        for (double side : {4.5, 0.0, -4.0})
            f.limb({side / 2, -3}, {side, -10 - swell}, {2.5, 1}, side > 0 ? far(Ember) : Ember);
        f.ball({0, -4.5}, {5.5 + swell, 4.5 + swell / 2}, Ember);
        if (!alive) {
            f.dot({-2, -5}, Ink, 2, 1).dot({2, -5}, Ink, 2, 1);
            return;
        }
        if (swell > 0)  // here it comes
            f.dot({-2, -6}, Ink, 2, 1).dot({2, -6}, Ink, 2, 1);
        else
            f.dot({-2, -7}, Ink, 1, 2).dot({2, -7}, Ink, 1, 2);
        if (open > 0)
            f.ball({2, -3}, 1 + open, Ink);
        else
            f.dot({0, -4}, Ink, 2, 1);
    });
}

constexpr Sprite::Shape shape(int frames) {
    return {.width = 20, .height = 23, .origin = {9, 14}, .frames = frames, .body = {3, 4, 15, 22}};
}

}

SPRITE(sprbudbusta, shape(4), [](Figure& f, int frame) {
    f.group({.at = {9, 22}, .tilt = 2 * wave(frame, 4)}, [&] { tulip(f, frame == 2 ? 0.5 : 0, 0); });
});
SPRITE(sprbudbusta_pew, shape(4), [](Figure& f, int frame) {
    constexpr double swell[] = {0, 0, 0.5, 1}, open[] = {1, 0.8, 0.4, 0};
    f.group({.at = {9, 22}}, [&] { tulip(f, swell[frame], open[frame]); });
});
SPRITE(sprbudbusta_dead, {.width = 24, .height = 20, .origin = {12, 11}, .frames = 3, .body = {7, 9, 17, 19}},
       corpse([](Figure& f) { tulip(f, 0, 0, false); }));
// Its place is its underside: aimed at his soles, it skims the floor without striking it.
SPRITE(sprbudbud, {.width = 7, .height = 7, .origin = {3.5, 6}, .frames = 4, .body = {1, 1, 6, 6}},
       [](Figure& f, int frame) {
           f.ball({3.5, 3.5}, 2.5, Gold).dot(Point{3, 3} + polar(1, 90.0 * frame), Ink);
       });

// A seed. It flies to where the player was.
class objbudbud : public Shot {
public:
    objbudbud() {
        animation_speed = 1;
        launch = burst = {&sprHellFirePart};
        trail = {&sprDustred, 0.15};
    }
    void created() override {
        Shot::created();
        sound_off(snd_budshot);
        if (const Instance* player = first(info<objPlayer1>)) move_toward(player->place(), 3);
    }
    void step() override {
        Shot::step();
        if (has_sunk(*this)) destroy();
    }
};
OBJECT(objbudbud, Shot).sprite(sprbudbud);

class objbudbusta : public objEnemy {
public:
    objbudbusta() {
        hp = 4;
        feel_every_fall();
        stay_put();  // rooted where it was planted
        animation_speed = 0.2;
        remains = {.corpse = &sprbudbusta_dead};
    }
    void created() override {
        objEnemy::created();
        act(throw_buds());
    }
    void step() override { facing = side_to_watch(*this, 1); }
    void hurt() override {
        bleed(place(), 2);
        play(snd_iceblow);
        squash();
    }

private:
    Script throw_buds() {
        co_await after(66);
        for (;;) {
            show(sprbudbusta_pew, 0.2);
            if (exists<objPlayer1>()) create<objbudbud>(x, y);
            squash();
            co_await after(20);
            show(sprbudbusta, 0.2);
            co_await after(118);
        }
    }
};
OBJECT(objbudbusta, objEnemy).sprite(sprbudbusta);
