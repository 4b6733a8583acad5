// Puddings. They sit and tremble, take heart, and hop toward whoever might like a taste.
#include "art/figure.h"
#include "art/filters.h"
#include "art/remains.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "physics/gaits.h"
#include "physics/pieces.h"
#include "physics/senses.h"
#include "runtime/chance.h"

// Builds puddings of four flavours from one drawing and makes them hop. PUDDING turns a flavour
// into the standing, collapsing and fragment sprites, and each Slime kind ties these to the pieces
// that fly when it bursts. In end_step() jump_timer counts down, quickens the trembling shortly
// before zero and then calls hop(), which leaps toward the nearest instance of the type in tempts.
// The end goes through destroyed(), which relies on the sprite and piece kind that the concrete
// kind has set.
class objPlayer1;

// ---- One model; the flavours are two ramps each

namespace {

struct Flavour {
    Ramp custard, sauce;
};
constinit const Flavour caramel{Gold, Wood}, matcha{Mint, Leaf}, soda{Sea, Bone}, cream{Bone, Gold};

// From the middle of its underside. `sag` makes it wider and lower, in pixels.
void pudding(Figure& f, const Flavour& flavour, double sag, bool alive = true) {
    // Each pixel of sag adds 1 to the width and takes 1.8 off the height, and the face sinks
    // along: sag 0 gives 8, 8 and a face at -6, sag 3.5 gives 11.5, 1.7 and -3. The height is also
    // a divisor below, so sag must stay under 8 / 1.8, about 4.4; splat() goes no farther than
    // 3.5.
    double wide = 8 + sag, high = 8 - 1.8 * sag, face = std::round(-2 - high / 2);
    f.ball({0, -3}, {wide, high}, flavour.custard, 3 / high - 0.2).ball({0, -3}, {wide, high}, flavour.sauce, -0.7);
    f.dot({-5, face - 2}, flavour.sauce[1], 2, 2).dot({0, face - 2}, flavour.sauce[2], 2, 2);
    f.dot({5, face - 2}, flavour.sauce[3], 1, 2);
    if (alive) {
        f.dot({-2, face}, Ink, 1, 2).dot({5, face}, Ink, 1, 2);
        f.dot({0, face + 2}, Ink).dot({1, face + 3}, Ink, 2, 1).dot({3, face + 2}, Ink);
    } else {
        f.dot({-3, face + 1}, Ink, 2, 1).dot({3, face + 1}, Ink, 2, 1);
    }
}

Sprite trembling(const char* name, const Flavour& flavour) {
    return {name,
            {.width = 22, .height = 15, .origin = {11, 6}, .frames = 6, .body = {4, 4, 18, 14}},
            [&flavour](Figure& f, int frame) {
                f.group({.at = {11, 14}}, [&] { pudding(f, flavour, 0.7 * wave(frame, 6)); });
            }};
}

// It gives way, lies there as a puddle, and is gone.
Sprite splat(const char* name, const Flavour& flavour) {
    return {name, {.width = 38, .height = 18, .origin = {19, 9}, .frames = 9}, [&flavour](Figure& f, int frame) {
                f.group({.at = {19, 17}}, [&] {
                    if (frame < 4) return pudding(f, flavour, 0.5 + frame, false);
                    // dry runs 0, 0.2, 0.4, 0.6, 0.8 over frames 4 to 8, so the last picture still
                    // shows blobs a fifth of their first size.
                    double dry = (frame - 4) / 5.0;
                    for (double x : {-11.0, -3.0, 5.0, 12.0}) {
                        double size = (1 - dry) * (4.5 - std::abs(x) / 5);
                        f.ball({x, -size / 2}, {1.4 * size, size / 2}, x == 5.0 ? flavour.sauce : flavour.custard);
                    }
                });
            }};
}

Sprite spoonfuls(const char* name, const Flavour& flavour) {
    Ramp inside = flavour.custard[1];
    return {name, fragment_shape, fragments([&flavour](Figure& f) { pudding(f, flavour, 0, false); }, inside)};
}

}

#define PUDDING(standing, dead, piece, flavour)            \
    const Sprite standing = trembling(#standing, flavour); \
    const Sprite dead = splat(#dead, flavour);             \
    const Sprite piece = spoonfuls(#piece, flavour)

PUDDING(sprSlime, sprSlimeDead, sprSlimePiece, caramel);
PUDDING(sprSlime_Green, sprSlimeDead_Green, sprSlimePieceGreen, matcha);
PUDDING(sprSlimeBlue, sprSlimeDeadBlue, sprSlimePieceBlue, soda);
PUDDING(sprSkySlime, sprSkySlimeDead, sprSlimePieceSky, cream);

// ---- What flies when one bursts

KIND(objSlimePiece, objPiece, sprSlimePiece, {});
KIND(objSlimePieceGreen, objPiece, sprSlimePieceGreen, {});
KIND(objSlimePieceBlue, objPiece, sprSlimePieceBlue, {});
KIND(objSlimePieceSky, objPiece, sprSlimePieceSky, {});
MONOCHROME(sprSlimePieceGreen_mono, sprSlimePieceGreen);
KIND(objSlimePieceGreen_mono, objPiece, sprSlimePieceGreen_mono, {});

// ---- Two guests who have never come: a place that is laid, and a bottle that is still to choose who sits there

SPRITE(sprPlayer_3, {.width = 28, .height = 16, .origin = {14, 7}}, [](Figure& f, int) {
    f.ball({14, 13}, {12, 2.6}, Bone)
        .ball({14, 12.5}, {8, 1.4}, far(Bone))
        .limb({3, 13}, {3, 6}, 0.7, Steel)
        .ball({3, 4}, {1.6, 2.4}, Steel);
    f.flat({{9, 11}, {12, 3}, {20, 3}, {19, 11}}, Cream)
        .dot({13, 5}, Ink, 3, 1)
        .dot({15, 6}, Ink, 1, 3)
        .dot({13, 7}, Ink, 2, 1)
        .dot({13, 9}, Ink, 3, 1);
});
SPRITE(sprPlayer1_Randomizer, {.width = 28, .height = 16, .origin = {14, 7}, .frames = 12, .animation_speed = 0.15},
       [](Figure& f, int frame) {
           // Maps a distance along the bottle to the picture. At 30 degrees a frame, 12 frames
           // make one full turn, and 0.45 flattens the circle into a table seen from the side: a
           // point 10 out is 10 beside the middle in frame 0, but only 4.5 above or below it in
           // frame 3.
           auto along = [way = polar(1, 30 * frame)](double out) {
               return Point{14 + out * way.x, 9 + out * way.y * 0.45};
           };
           f.ball({14, 12.5}, {13, 2.5}, far(Wood))
               .limb(along(3), along(10), 0.9, Sea)
               .limb(along(-7), along(2), 2.7, Sea);
           f.dot(along(-3) - Point{1, 1}, Cream, 3, 2).dot(along(10.5), Wood[2], 2, 1);
       });
KIND(objPlayer_3, Instance, sprPlayer_3, {});
KIND(objPlayer1_Randomizer, Instance, sprPlayer1_Randomizer, {});

// ---- How they live

class Slime : public objEnemy {
    static constexpr double wind_up = 36;  // frames before a hop in which it trembles with excitement

    void hop() {
        if (wobbles) squash();
        const Instance* taster = nearest(*tempts, place());
        int side = !taster ? choose({-1, 1}) : taster->x > x ? 1 : -1;
        hsp += side * random(2, 3);
        vsp -= random(3, 4);
        // Without a taster the leap has gone to a random side, and facing stays as it was.
        if (!taster) return;
        head_for(*this, *taster);
        facing = side;
    }

public:
    // For jump_timer, which loses 1 a frame: from here it would take about 1e15 frames to come
    // down to wind_up.
    static constexpr double never = 1e15;
    const Type* tempts = &info<objPlayer>;
    double rest_least = 120, rest_most = 180;  // frames between two hops
    double jump_timer = random(60, 120);
    bool leaves_room = false, wobbles = true;
    // destroyed() dereferences splat and spoonful, so a kind has to set both; grey_spoonful is
    // read instead of spoonful when is_mono() holds.
    const Sprite* splat = nullptr;
    const Type *spoonful = nullptr, *grey_spoonful = nullptr;

    Slime() {
        hp = 2;
        fall_damage = 1;
        fall_damage_min_speed = 8;
        lumber(*this);
        x_bounce = 0.5;
        facing = -1;
        animation_speed = 0.25;
        remains = {.blood = 20, .soul = nullptr};
    }

    void step() override {
        if (!leaves_room) return stay_in_room(*this);
        if (has_sunk(*this)) destroy();
    }

    void end_step() override {
        objEnemy::end_step();
        // From a rest of 120 it trembles calmly down to 36, fast from 35 to 0, and hops on the
        // 121st frame, when the timer falls below zero. The timer is drawn anew before the ground
        // is checked, so a slime caught in the air misses that hop and waits a whole rest.
        if (--jump_timer < wind_up) animation_speed = 0.6;
        if (jump_timer >= 0) return;
        jump_timer = random(rest_least, rest_most);
        animation_speed = 0.3;
        if (ground || in_water) hop();
    }

    void destroyed() override {
        objEnemy::destroyed();
        // Takes the address of the pointer, so that it can exchange the sprite; it therefore has
        // to come before burst_open() reads *splat.
        turn_grey({&splat});
        burst_open(*this, *splat, is_mono() ? *grey_spoonful : *spoonful, random_whole(6, 8));
    }
};
OBJECT(Slime, objEnemy);

// clang-format off
KIND(objSlime, Slime, sprSlime, {
    leaves_room = true; chainsaw = tallies; splat = &sprSlimeDead; spoonful = &info<objSlimePiece>;
    gallery = {.in_front = true, .pops = true};
});
VARIANT(objSlime_enemynames, objSlime, { damage = 2; grav = 0.2; jump_timer = never; });
KIND(objSkySlime, Slime, sprSkySlime, {
    tempts = &info<objPlayer1>; contact.lift = 1; chainsaw = kills;
    splat = &sprSkySlimeDead; spoonful = &info<objSlimePieceSky>;
});

// With both limits at 120 its hops come at an even beat; only the first wait, drawn with
// jump_timer, is left to chance.
KIND(objSlime_Green, Slime, sprSlime_Green, {
    tempts = &info<objPlayer1>; rest_most = rest_least;
    splat = &sprSlimeDead_Green; spoonful = &info<objSlimePieceGreen>; grey_spoonful = &info<objSlimePieceGreen_mono>;
});
// These two hurt nobody. They wait by the places of those who never come.
KIND(objSlimeBlue, Slime, sprSlimeBlue, {
    tempts = &info<objPlayer_3>; damage = 0; facing = 1; wobbles = false; remains->blood = 0;
    splat = &sprSlimeDeadBlue; spoonful = &info<objSlimePieceBlue>;
});
// While no objPlayer1_Randomizer is about, hop() finds no taster, so it leaps to random sides and
// goes on facing right.
KIND(objSlimeBlue_Random, Slime, sprSlimeBlue, {
    tempts = &info<objPlayer1_Randomizer>; damage = 0; facing = 1; wobbles = false; remains->blood = 0;
    splat = &sprSlimeDeadBlue; spoonful = &info<objSlimePieceBlue>;
});
// clang-format on
