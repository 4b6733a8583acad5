// A stone head whose candle got wet, and the little flames it would rather have been.
#include "art/figure.h"
#include "art/remains.h"
#include "effects/effects.h"
#include "enemies/shots.h"
#include "state/globals.h"

// From the middle of its chin.
static void sad_head(Figure& f, int frame, bool alive = true) {
    // The tear falls in 6 steps and the smoke rises in 4, so the living head's sprite has 12
    // frames, a multiple of both, and loops without a jump. In one fall the tear goes from y = -5
    // to -2.5.
    double drip = frame % 6;
    f.block({0, -6}, {7, 6}, far(Steel), 3.2).block({0, -1.5}, {5, 1.5}, far(Steel), 4);
    f.block({0, -14}, {2.5, 3}, Bone, 5).limb({-2, -13}, {-2.5, -10.5}, 1, Bone);  // wax
    f.stroke({{0, -18}, {0, -19}}, Ink);
    if (alive) f.dot({frame % 4 < 2 ? 0.0 : 1.0, -20.0 - frame % 4}, Steel[2], 1, 1);
    f.stroke({{-5, -8}, {-2, -9}}, Ink).stroke({{5, -8}, {2, -9}}, Ink);
    if (alive) {
        f.dot({-4, -7}, Ink, 2, 2).dot({3, -7}, Ink, 2, 2).dot({-4, -7}, White).dot({3, -7}, White);
        f.dot({-1, -3}, Ink, 3, 1).dot({-2, -2}, Ink).dot({2, -2}, Ink);
        f.dot({4, -5 + drip / 2}, Sea[1], 1, 2);
    } else {
        f.dot({-4, -6}, Ink, 2, 1).dot({3, -6}, Ink, 2, 1);
    }
}

SPRITE(sprsaddoodad, {.width = 18, .height = 23, .origin = {9, 14}, .frames = 12, .body = {3, 5, 15, 22}},
       [](Figure& f, int frame) {
           f.group({.at = {9, 22}}, [&] { sad_head(f, frame); });
       });
SPRITE(sprSaddoodad_headdead, {.width = 24, .height = 20, .origin = {12, 11}, .frames = 3, .body = {6, 8, 18, 19}},
       corpse([](Figure& f) { sad_head(f, 0, false); }));

// Blown back by its own haste.
SPRITE(sprsad_fire, {.width = 17, .height = 13, .origin = {10, 7}, .frames = 4, .body = {5, 2, 15, 12}},
       [](Figure& f, int frame) {
           double flicker = wave(frame, 4);
           // The flicker enters the two tongues with opposite signs, so their tips close in on
           // each other and part again instead of swaying together.
           f.limb({10, 6}, {2.5, 3.5 + flicker}, {3.5, 0.6}, Ember).limb({10, 8}, {4, 9 - flicker}, {2.5, 0.6}, Ember);
           f.ball({10.5, 7}, 4.3, Ember).ball({10.5, 7.5}, 3.3, Gold);
           f.dot({9, 5}, Ink, 1, 2).dot({12, 5}, Ink, 1, 2).dot({10, 8}, Ink, 2, 1).dot({9, 9}, Ink).dot({12, 9}, Ink);
       });

class SadFire : public Shot {
public:
    SadFire() {
        hp = 2;
        // Read once, when the fire is made: one already in flight keeps its damage if the setting
        // changes.
        if (global.hardcore) damage = 4;
        // Only this member is set, because assigning a whole Contact would lose the breaks = true
        // that Shot gives it.
        contact.lift = 1;
        trail = burst = {&sprDust, 0.2};
        animation_speed = 0.1;
    }
    void created() override {
        Shot::created();
        // facing comes from the two kinds, after SadFire() has run, so the speed has to wait until
        // here: -1 gives -2, to the left, and 1 gives 2.
        speed_x = 2 * facing;
    }
};
OBJECT(SadFire, Shot);
KIND(objsad_fire, SadFire, sprsad_fire, { facing = -1; });
KIND(objsad_fireright, SadFire, sprsad_fire, { facing = 1; });

class objsaddoodad : public Walker {
public:
    objsaddoodad() {
        move_speed = 0;  // has nowhere to go
        animation_speed = 0.3;
        contact = {.lift = 1, .sound = &snd_damage};
        chainsaw = tallies;
        remains = {.corpse = &sprSaddoodad_headdead};
    }
    void destroyed() override {
        Walker::destroyed();
        // Red dust is for a head that was attacked; any other end gets none from here.
        if (is_attacked) dust_burst(*this, sprDustred);
    }
};
OBJECT(objsaddoodad, Walker).sprite(sprsaddoodad);
