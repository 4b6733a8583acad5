// Strikes at wherever he stands: seven in a row, each announced.
#include "art/brush.h"
#include "art/figure.h"
#include "effects/effects.h"
#include "music/recipes.h"
#include "physics/terrain.h"
#include "player/player1.h"
#include "runtime/room.h"
#include "worlds/dunes/boss/head.h"
#include "worlds/mind/clay/attacks.h"
#include "worlds/mind/clay/pieces.h"

// Sends lightning down at the place where he stands. A Volley creates its `strike` type at his x,
// seven times over; by default that is objLightning_start, which shows a warning and after 30
// frames puts objLightning in its own place. He has that long to step aside, as the bolt does not
// follow him. Warning and bolt both measure with reach() how far down they may go. Kinds of Volley
// differ in what they send and in what finish() starts afterwards; objphase3cont stands apart and
// closes the third phase.
class objBlastStart;
class objBloodHole3;
class objBloodHole3_2;
class objBloodHole3_3;
class objBloodHole3_4;
class objBloodHole3_5;
class objBloodHole3_6;
class objBloodSpawner;
class objLightning;
class objMouthbullet_spawner;
class objclay_head3;
class objtimersuck;

namespace {

constexpr int strike_height = 79;
// A warning lasts 30 frames, so the next one appears 5 frames before the last bolt falls. The 35
// at the end let the final bolt come down before finish() is called.
constexpr int strikes = 7, between_strikes = 25, after_the_last = 35;  // frames
constexpr int half_width = 5;                                          // of the light
constexpr int core = 1;                                                // ... and of what hurts

// With the origin at strike_height, where strikes are also created, row 0 of an unstretched
// picture lies at the top of the room and row floor_level on the floor.
constexpr Sprite::Shape bolt(int frames) {
    return {.width = 44,
            .height = floor_level + 4,
            .origin = {22, strike_height},
            .frames = frames,
            .body = {22 - core, 0, 22 + core, floor_level}};
}

// Its way down, in corners 12 px apart: as far from the middle as that.
double aside(double y, int seed, double reach) {
    const int corner = static_cast<int>(y) / 12;
    auto at = [&](int i) { return (i % 2 ? 1 : -1) * reach * (0.4 + 0.6 * brush::scatter(i, seed)); };
    // Corners lie on alternate sides, with a straight line between them. At y = 18 the corner is 1
    // and the share 0.5, halfway from corner 1 on the right to corner 2 on the left.
    return std::lerp(at(corner), at(corner + 1), y / 12 - corner);
}

void draw_bolt(Picture& picture, int seed, double thick) {
    for (int y = 0; y < floor_level; y++) {
        const double middle = 22 + aside(y, seed, 4);
        for (int x = 0; x < picture.width; x++) {
            // Counted from the edge of the bolt, negative inside. With `thick` at 5 the white
            // reaches 3.8 px from the middle and the glow 11 px, its opacity falling from 78 to
            // 14.
            const double off = std::abs(x + 0.5 - middle) - thick;
            if (off < -1.2)
                picture.at(x, y) = White;
            else if (off < 0.5)
                picture.at(x, y) = Sea[1];
            else if (off < 2)
                picture.at(x, y) = Sea[2];
            else if (off < 6)
                picture.at(x, y) = Colour::with_opacity(Sea[1].argb, whole(110 - 16 * off));
        }
    }
}

}

SPRITE(sprLightning_start, bolt(18), [](Picture& picture, int frame) {
    const double near = (frame + 1) / 18.0;
    for (int y = 0; y < floor_level; y++)
        for (int side : {-half_width - 1, half_width})
            if ((y + 24 - 2 * frame % 6) % 6 < 2 + 2 * near)
                picture.at(22 + side, y) = Colour::with_opacity(Sea[1].argb, whole(90 + 165 * near));
    Figure f(picture);
    f.outline({});
    for (int spark = 0; spark < 5; spark++) {  // his hair stands on end
        const double way = 20 + 35 * spark, reach = 3 + 9 * near * brush::scatter(spark, frame / 2);
        const Point foot{22, floor_level - 1.0};
        f.stroke({foot + polar(3, way), foot + polar(3 + reach / 2, way + 14), foot + polar(3 + reach, way - 6)},
                 spark % 2 ? White : Sea[1]);
    }
});

SPRITE(sprLightning, bolt(6), [](Picture& picture, int frame) {
    draw_bolt(picture, frame, frame < 2 ? 5 : 3.6);
    Figure f(picture);
    f.outline({});
    for (int spark = 0; spark < 7; spark++) {
        const double way = 12 + 26 * spark;
        const Point foot{22, floor_level + 1.0};
        f.flat({foot + polar(5, way - 25), foot + polar(12 + 9 * brush::scatter(spark, frame), way),
                foot + polar(5, way + 25)},
               spark % 2 ? White : Sea[1]);
    }
});
SPRITE(sprLightningCalm, bolt(3),
       [](Picture& picture, int frame) { draw_bolt(picture, 10 + frame, 2.4 - 0.4 * frame); });

EFFECT(snd_staticcrackle, 450, normal, grains(ms, 26, 1300, 3600));
EFFECT(snd_thunderclap, 1000, normal, echoing(mix(times(3, 18, hiss(50, 3000), 0.7), blast(380, 0.4), 30), ms));

// ---- The warning, and the bolt. It hurts for as long as it is there

// Down to whatever is in its way: a tray keeps it off those who hide below.
static double reach(const Instance& strike) {
    // Feels its way down from 80 in steps of 16, until it touches a block or leaves the room. A
    // block whose top is at 100 is met at 112, so the light may end a little inside it.
    double struck = strike_height + 1;
    while (struck < room.height && !first_in<objBlock>(Box{strike.x - 1, struck, strike.x + 1, struck + 1}))
        struck += 16;
    // The scale that brings the picture's floor row to `struck`, since stretching works from the
    // origin at strike_height. A block halfway between there and the floor gives 0.5.
    return (struck - strike_height) / (floor_level - strike_height);
}

class objLightning_start : public Instance {
public:
    void created() override {
        animation_speed = 0.6;
        stretch.y = reach(*this);
        // At 0.6 a frame, the 18 pictures of the warning run through exactly once in these 30
        // frames.
        alarm[0] = 30;
        play(snd_staticcrackle);
    }
    void alarm0() override {
        create<objLightning>(x, y);
        destroy();
    }
};
OBJECT(objLightning_start, Instance).sprite(sprLightning_start).depth(-500);

class objLightning : public Floating {
public:
    objLightning() {
        hp = 40;
        animation_speed = 0.3;
        damage = 2;
        contact = {.lift = 1, .sound = &snd_damage};
    }
    void created() override {
        Floating::created();
        // Measured here and not in the constructor, because reach() needs the place where the bolt
        // stands.
        yscale = stretch.y = reach(*this);
        play(snd_thunderclap);
        act(strike());
    }
    void hurt() override { ring_off(*this); }

private:
    Script strike() {
        // At a speed of 0.3, 20 frames show the six pictures of the bolt once, and the 10 that
        // follow show the three thinner ones once.
        co_await after(20);
        show(sprLightningCalm, animation_speed);
        co_await after(10);
        destroy();
    }
};
OBJECT(objLightning, Floating).sprite(sprLightning).depth(-500);

// ---- Volleys

class Volley : public Instance {
public:
    const Type* strike = &info<objLightning_start>;
    void created() override { act(strike_him()); }

protected:
    // Called once, after the last wait and just before the volley is destroyed.
    virtual void finish() {}

private:
    Script strike_him() {
        co_await after(1);
        for (int left = strikes; left > 0; left--) {
            // He is looked up anew for each strike, so the row follows him. Without a player the
            // strike is dropped, but its time still passes.
            if (const auto* player = first<objPlayer1>()) create(*strike, player->x, strike_height);
            co_await after(left > 1 ? between_strikes : after_the_last);
        }
        finish();
        destroy();
    }
};
OBJECT(Volley, Instance).no_sprite();
VARIANT(objLightning_spawner2, Volley, {});

class objPhase_1_Lightningspawner : public Volley {
    void finish() override { create<objMouthbullet_spawner>(0, 0); }
};
OBJECT(objPhase_1_Lightningspawner, Volley);

class objPhase_3_Blastspawner : public Volley {
public:
    // Set in the constructor, so that it is in place before created() starts the script.
    objPhase_3_Blastspawner() { strike = &info<objBlastStart>; }

private:
    void finish() override { set_alarm<objclay_head3>(2, 100); }
};
OBJECT(objPhase_3_Blastspawner, Volley);

// ---- The third phase's end: the wounds close, and she has one more look at him

class objphase3cont : public Instance {
public:
    void created() override { act(end_the_phase()); }

private:
    Script end_the_phase() {
        destroy_all<objBloodHole3, objBloodHole3_2, objBloodHole3_3, objBloodHole3_4, objBloodHole3_5, objBloodHole3_6,
                    objBloodSpawner>();
        // The wait is shortened by glance_lasts, so a longer glance leaves less of the 70 frames.
        // What comes next starts only once throw_knives has ended.
        co_await after(70 - glance_lasts);
        co_await throw_knives(200);
        co_await after(1);
        create<objtimersuck>(0, 0);
    }
};
OBJECT(objphase3cont, Instance).no_sprite();
