// What the riot officer throws and fires: pineapple buns with a long fuse, and shells that skid along the floor.
#include "art/palette.h"
#include "effects/effects.h"
#include "enemies/boss.h"
#include "enemies/enemy.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "worlds/sunken/boss/riot_pictures.h"

// Drives two projectiles. The bun bounces, flashes faster and faster and does its harm only
// through the explosion it creates when it is destroyed, while the shell slides one way along the
// floor, hurts by contact and drops fading afterimages behind it.
class objExplosionLesser;

class objGren : public parBoss {
public:
    static constexpr double bounce_factor = 0.3, blast_radius = 40;
    static constexpr int max_bounces = 2, last_warning = 50;
    int bounce_count = 0;
    int timer = 240;
    double proc = 60, proc_timer = 60;  // from one flash to the next

    void created() override {
        parBoss::created();
        accel_gravity = 0.18;
        frict_air = 0.01;
        frict_ground = 0.2;
        speed_max = 10;
        amount_damage = amount_knockback = 0;
        invincible = 9999;
        animation_speed = 0;
        play(snd_axe_loss);
    }
    void think() override {
        if (--timer <= 0) return destroy();
        if (--proc_timer > 0) return;
        // From 60 the gaps shrink to 36, 21.6 and 12.96, and then stay at 10.
        proc_timer = proc = std::max(0.6 * proc, 10.0);
        white = 5;
    }
    void end_step() override {
        // Read before the parent's end_step, after which a landing shows in is_on_ground. A fall
        // at 5 comes back as 1.5 upward, twice; the third landing only stops the sideways motion.
        const double falling = is_on_ground ? 0 : velocity.y;
        parBoss::end_step();
        if (falling <= 0 || !is_on_ground) return;
        if (bounce_count == max_bounces) {
            velocity.x = 0;
            return;
        }
        bounce_count++;
        velocity = {0.8 * velocity.x, -bounce_factor * falling};
        // Lifted clear and marked as airborne, or the next end_step would take falling as 0 and
        // miss the landing.
        y -= 2;
        is_on_ground = false;
    }
    // Its last moments show how far it will reach.
    void draw(Canvas& canvas) override {
        if (timer < last_warning) {
            canvas.ring(place(), blast_radius, Blood[2], white > 0 ? 1 : 0.5);
            // With 25 frames left the inner ring is at 20, and it meets the outer one as the fuse
            // ends.
            canvas.ring(place(), blast_radius * (1 - timer / double(last_warning)), Blood[1], 0.5);
        }
        parBoss::draw(canvas);
    }
    void destroyed() override {
        create<objExplosionLesser>(x, y);
        play(snd_boxbreak);
    }
};
OBJECT(objGren, parBoss).sprite(sprGren).depth(10);

constexpr double spin_speed = 10;  // degrees a frame

class objGunBullAfterimage : public Instance {
public:
    static constexpr int whole_life = 12;
    int lifetime = whole_life;

    void step() override {
        opacity = --lifetime / double(whole_life);
        if (lifetime <= 0) destroy();
        turn += spin_speed;
    }
};
OBJECT(objGunBullAfterimage, Instance).sprite(sprGunBull_fade).depth(-220);

class objGunBull : public objEntity {
public:
    static constexpr double damage = 1, knockback = 1;
    double angle = 0;  // only drawn: turned for real, its corners would catch in the floor
    int afterimage_timer = 0;

    void created() override {
        objEntity::created();
        const objPlayer1* player = first<objPlayer1>();
        const int aim = player ? sign(player->x - x) : 1;
        hsp = 3 * aim;
        move_x = aim;
        // A zero would go into xscale when the shell is drawn and flatten it, so the old facing is
        // kept.
        if (aim != 0) facing = aim;
        grav = 2;
        air_frict = ground_frict = 0;
        hp = 100;
        animation_speed = 0.4;
        dust_burst(*this);
        play(snd_officergunfire);
    }
    void step() override {
        angle = std::fmod(angle + 2 * spin_speed, 360);
        if (++afterimage_timer < 3) return;
        afterimage_timer = 0;
        // One every 3 steps, each living for 12, so about four trail behind.
        create<objGunBullAfterimage>(x, y).stretch = stretch;
    }
    void draw(Canvas& canvas) override {
        canvas.sprite(*sprite, frame, x, y, {.xscale = double(facing), .turn = angle});
    }
    void touch(objPlayer& player) { contact_hit(*this, player, damage, knockback, {.breaks = true}); }
    void outside_room() override {
        // Heading right at x = -20 gives a negative product and it stays; heading left there gives
        // a positive one and it is removed.
        if (move_x * x >= 0) remove();  // one that is fired from beyond the edge may still be on its way in
    }
};
OBJECT(objGunBull, objEntity).sprite(sprGunBull).depth(10).touches(&objGunBull::touch);
