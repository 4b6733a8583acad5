// Clouds that were never meant to be stood on. They are yellow, like every other warning.
#include "physics/platforms.h"

#include "art/figure.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/pieces.h"

class objPlayer;

namespace {
constexpr Ramp lemon{0xfffcc8, 0xfff088, 0xe8c870, 0xb090a0}, rose{0xffe4e8, 0xffb8c8, 0xe888b0, 0xa868a8};

constexpr Sprite::Shape small_cloud(int frames) {
    return {.width = 42, .height = 24, .origin = {5, 5}, .frames = frames, .body = {5, 5, 37, 17}};
}

// The lower puffs lie at 16, 17 and 16 (left, right, middle) with a sag of 0, and at 17, 16 and 17
// with 1. Switching between the two makes the underside wobble while the top keeps still.
void draw_puffs(Figure& f, const Ramp& ramp, double sag) {
    const std::pair<Point, double> puffs[] = {{{6, 12}, 5},          {{36, 12}, 5},        {{12, 8}, 5},
                                              {{30, 8}, 5},          {{21, 7}, 6},         {{13, 16 + sag}, 4.5},
                                              {{29, 17 - sag}, 4.5}, {{21, 16 + sag}, 5.5}};
    // All puffs get one tone before the next begins, or the dark rim of one would cut across its
    // neighbour. Later passes are smaller and moved up, so the earlier tones stay visible along
    // the underside.
    for (auto [tone, inward] : {std::pair{4, 0.0}, {3, 0.7}, {2, 1.6}})
        for (auto [middle, size] : puffs) f.ball(middle - Point{inward * 0.4, inward}, size - inward * 0.7, ramp[tone]);
    f.ball({21, 11}, {13, 4}, ramp[2]);
    for (auto [middle, size] : puffs)
        if (middle.y < 13) f.ball(middle - Point{1, 2.2}, {size - 2, size - 3}, ramp[1]);
}

void draw_sleeper(Figure& f, const Ramp& ramp) {
    draw_puffs(f, ramp, 0);
    for (double eye : {14, 24}) f.dot({eye, 10}, Ink).dot({eye + 1, 11}, Ink, 2, 1).dot({eye + 3, 10}, Ink);
    f.dot({20, 14}, ramp[4], 2, 2);
}
}

SPRITE(sprFallingCloud, small_cloud(1), [](Figure& f, int) { draw_sleeper(f, rose); });
SPRITE(sprFallingCloud_2, small_cloud(1), [](Figure& f, int) { draw_sleeper(f, lemon); });
SPRITE(sprFallingCloud_shake, small_cloud(4), [](Figure& f, int frame) {
    // Puffs and mouth have two positions, but the drop beside the face slides from 6 to 9, which
    // takes all four frames.
    draw_puffs(f, lemon, frame % 2);
    for (double eye : {14, 24}) f.dot({eye, 8}, White, 4, 5).dot({eye + 1, 8}, Ink, 2, 3);
    f.dot({18, 14}, Ink, 6, 3).dot({19, 14.0 + frame % 2}, White, 4, 1).dot({31, 6.0 + frame}, Sea[2], 2, 3);
});

class FallingCloud : public CrumblingPlatform {
public:
    // Someone resting on top does not overlap the cloud, so the test is made as if it were one
    // pixel higher.
    bool stood_on() const override { return meets<objPlayer>(x, y - 1); }
    virtual void burst() { destroy(); }
};
// Since burst is virtual, this pointer reaches a derived override as well.
OBJECT(FallingCloud, CrumblingPlatform).touches<objObject>(&FallingCloud::burst);

// Gives way at the first touch, and sinks slowly.
class objFallingCloud : public FallingCloud {
public:
    objFallingCloud() {
        hp = max_hp = 1;
        vsp_max = 2;
    }
    void burst() override {
        dust_burst(*this);
        destroy();
    }
    void destroyed() override {
        destroy_all<objPieceTrail>();
        dust_burst(*this);
    }
};
OBJECT(objFallingCloud, FallingCloud).sprite(sprFallingCloud);

// Bears him for half a second, and forgets it if he leaves in time.
class objFallingCloud_2 : public FallingCloud {
public:
    void end_step() override {
        FallingCloud::end_step();
        // The face is chosen anew from hp once the base has had its turn. With no flag to reset,
        // he is asleep again as soon as hp is full.
        sprite = hp < max_hp ? &sprFallingCloud_shake : &sprFallingCloud_2;
        animation_speed = 0.4;
    }
    void destroyed() override {
        scatter_pieces(*this, sprDust);
        play(snd_reddust);
    }
};
OBJECT(objFallingCloud_2, FallingCloud).sprite(sprFallingCloud_2);
