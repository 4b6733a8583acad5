// A nib that comes off his pen, and the fire that runs along the floor where he has landed.
#include "enemies/shots.h"
#include "art/figure.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/senses.h"
#include "player/player.h"
#include "worlds/trials/older_arena/fight.h"

// Makes two dangers of the boss fight: a bolt aimed once at the player, and a pair of brief flames
// that run apart. The bolt takes its course in created() and afterwards checks that its prey still
// exists. The left flame is the one to create, for it makes the right one at the same spot, and
// both get their clock and their movement from HellFire. Contact with the player is registered for
// the left flame alone.
class objHellFire_Right;

// ---- The nib flies to where he was, dripping

SPRITE(sprDemonBolt_boss, {.width = 20, .height = 20, .origin = {10, 10}, .frames = 2, .body = {6, 6, 14, 14}},
       [](Figure& f, int frame) {
           // The lower half is painted over with Gold[3] in both frames, so it is the upper half
           // that blinks.
           f.flat({{1, 10}, {8, 6}, {12, 6}, {19, 10}, {12, 14}, {8, 14}}, frame ? White : Gold[1]);
           f.flat({{1, 10}, {19, 10}, {12, 14}, {8, 14}}, Gold[3])
               .dot({10, 9}, Ink, 2, 2)
               .stroke({{12, 10}, {17, 10}}, Ink);
           f.ball({4, 10}, {3, 3}, Lilac);
       });

class objDemonBolt_boss : public Shot {
    // Taken when the nib is built, so that step() can tell when this very player is gone.
    const Ref<objPlayer> prey = first<objPlayer>();

public:
    objDemonBolt_boss() {
        hp = 2;
        animation_speed = 0.5;
        trail = {&sprPurpleDust, 0.1};
        burst = {&sprHellFirePart};
    }
    void created() override {
        Shot::created();
        const objPlayer* player = first<objPlayer>();
        if (!player) return destroy();
        // Aimed once, at the middle of his box as it is now. A player who moves on is not
        // followed.
        move_toward(player->box().middle(), flying_speed);
        // Has to come after move_toward(), which sets the direction that is copied here.
        turn = direction;
    }
    void step() override {
        Shot::step();
        if (!prey.even_asleep()) destroy();
    }
    void outside_room() override {  // one is shot from under the floor, and is still to come
        // The stand at y 496 in the volley is the one meant. A destroy() without the question
        // would end its nib before it came up.
        if (has_flown_off(*this)) destroy();
    }
};
OBJECT(objDemonBolt_boss, Shot).sprite(sprDemonBolt_boss);

// ---- Only the fire that runs to the left is real. He saw no reason to pay for two.

namespace {

constexpr Sprite::Shape fire_shape{.width = 22, .height = 20, .origin = {11, 14}, .frames = 4, .body = {5, 8, 17, 20}};

// Painted from back to front: Ember, then Gold, then White over them. The tongues stand on y 20
// and rise by high, so the tallest, at 17, peaks at 3.
void teeth(Figure& f, int frame) {
    const struct {
        double x, high;
        Colour colour;
    } tongues[] = {{5, 11, Ember[2]}, {17, 10, Ember[2]}, {11, 17, Ember[1]},
                   {8, 9, Gold[1]},   {14, 8, Gold[1]},   {11, 7, White}};
    for (const auto& [x, high, colour] : tongues)
        f.flat({{x - 4, 20}, {x - 3 + wave(frame, 4, x), 20 - high}, {x + 4, 20}}, colour);
    f.outline();
}

}

SPRITE(sprHellFire_Left, fire_shape, [](Figure& f, int frame) { teeth(f, frame); });
SPRITE(sprHellFire_Right, fire_shape, [](Figure& f, int frame) {
    f.outline({});
    for (int puff = 0; puff < 3; puff++)
        f.ball({6.0 + 5 * puff, 16 - 2 * wave(frame, 4, puff)}, 3.6, Steel[3])
            .ball({6.0 + 5 * puff, 15 - 2 * wave(frame, 4, puff)}, 2, Steel[2]);
});

class HellFire : public objEntity {
public:
    // At 5 pixels a frame this takes a flame about 75 pixels from its start, if no wall stops it.
    static constexpr int burns_for = 15;
    double damage = 2, knockback = 3, runs = 0;

    HellFire() {
        y_bounce = 0.25;
        grav = 0;
        fall_damage = 0;
        animation_speed = 0.4;
    }
    void created() override {
        objEntity::created();
        alarm[0] = burns_for;
    }
    void step() override {
        dust_burst(*this, sprHellFirePart);
        // Set anew in each step, so speed lost in one frame is not missing in the next.
        speed_x = runs;
    }
    // The whole type goes at once: if a second fire is lit before the first is out, it ends
    // together with the first.
    void alarm0() override { destroy_all(type); }
};
OBJECT(HellFire, objEntity).depth(-5);

class objHellFire_Left : public HellFire {
public:
    objHellFire_Left() {
        hp = 200;
        runs = -5;
    }
    void created() override {
        HellFire::created();
        // Both start at one point, and their opposite runs part them by 10 pixels a frame.
        create<objHellFire_Right>(x, y);
    }
    void touch(objPlayer& player) {
        // While invincible is above 0 the hit is left out altogether, the push as well as the
        // damage.
        if (player.invincible <= 0) contact_hit(*this, player, damage, knockback, {.lift = 1, .sound = &snd_damage});
    }
};
OBJECT(objHellFire_Left, HellFire).sprite(sprHellFire_Left).touches(&objHellFire_Left::touch);
KIND(objHellFire_Right, HellFire, sprHellFire_Right, { hp = 2, runs = 5; });
