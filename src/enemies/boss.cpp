/*
 * Runs a boss through his frame: step() settles damage, thinking and death, and end_step() then
 * moves him by his own velocity and lets his touch hurt the player. The three step() orders share
 * their helpers and differ in when think() learns of a hit. Blows wait as a sum in take_damage
 * until take_in_damage() empties it into health_current. hp is copied at the start of the step, so
 * a hit shows in it a frame later.
 */
#include "enemies/boss.h"

#include <utility>

#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/terrain.h"
#include "player/death.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/room.h"

OBJECT(BossBody, objEntity);
OBJECT(parBoss, BossBody);
OBJECT(parBoss_demonqueen, BossBody);
OBJECT(parBoss2, BossBody);

// ---- Being hit, in three orders

void parBoss::step() {
    hp = health_current;
    // Counted before the hit is taken, so that a fresh hit leaves white at its full 10 for this
    // frame's drawing.
    count_down();
    if (can_damage) take_in_damage();
    die_at_no_health();
    think();
}

void parBoss_demonqueen::step() {
    hp = health_current;
    count_down();
    if (can_damage) take_in_damage();
    think();
    die_at_no_health();
}

void parBoss2::step() {
    hp = health_current;
    think();
    count_down();
    if (take_in_damage(force_invincible)) damaged_flag = true;
    die_at_no_health();
}

void BossBody::count_down() {
    if (white > 0) white--;
    if (invincible > 0) invincible--;
}

bool BossBody::take_in_damage(bool shielded) {
    if (take_damage <= 0) return false;
    // Emptied before the shield is tested: a blow against an invincible boss is lost, not saved up
    // for later.
    double damage = std::exchange(take_damage, 0);
    if (invincible > 0 || shielded) return false;

    health_current -= damage;
    white = flash_frames;
    if (invincible_when_hit) invincible = invincible_duration;
    play(snd_damage);
    hit_flash(place());
    if (has_target() && is_on_ground && !is_demonic_charge) velocity = {};
    return true;
}

void BossBody::die_at_no_health() {
    if (health_current > 0) return;
    spare_the_winner();
    destroy();
}

// ---- Moving and touching

void BossBody::end_step() {
    if (direction_current != 0) direction_last = direction_current;
    move_body();
    hurt_by_touch();
}

void BossBody::move_body() {
    halt();
    if (!is_on_ground) velocity.y += accel_gravity;
    // Friction also helps him turn: at velocity.x 2 with direction_current -1 the signs oppose, so
    // it brakes him along with his mind's push.
    if (direction_current == 0 || sign(velocity.x) == -direction_current)
        velocity.x = approach(velocity.x, 0, is_on_ground ? frict_ground : frict_air);
    velocity.x = std::clamp(velocity.x, -speed_max, speed_max);
    x += velocity.x;
    y += velocity.y;

    // He stands with his lowest row of pixels in the floor, where the next frame finds it again.
    auto solid_in_him = [this](double spared_above, double spared_below) {
        Box body = box();
        body.top += spared_above;
        body.bottom -= spared_below;
        return !body.empty() && first_in<objSolid>(body);
    };
    // The top row is spared, so a ceiling he only grazes is no ground. Sunk 3 rows into the floor,
    // he is raised 2 below, and the row left in it keeps this test true next frame.
    is_on_ground = solid_in_him(1, 0);
    if (is_on_ground && velocity.y > 0) velocity.y = 0;
    while (solid_in_him(0, 1)) y--;

    Box body = box();
    if (body.left < 0 || body.right > room.width) {
        x -= body.left < 0 ? body.left : body.right - room.width;
        velocity.x = 0;
    }
    y = std::clamp<double>(y, 0, room.height);
}

void BossBody::hurt_by_touch() {
    if (target_current != &info<objPlayer1>) return;
    auto* player = first_in<objPlayer1>(Area(box()).exact());
    if (!player) return;
    // An invincible player takes no harm, yet touching him can still stop the boss below.
    if (player->invincible <= 0) {
        player->take_damage += amount_damage;
        player->add_speed(amount_knockback, direction_to(place(), player->place()));
        play(snd_damage);
    }
    if (is_on_ground && !ignore_player_knockback) velocity = {};
}

// ---- His looks

Point BossBody::drawn_scale() const {
    int side = direction_current != 0 ? direction_current : direction_last;
    return {side < 0 ? -1.0 : 1.0, 1};
}

// The cast keeps the fraction: 5 of 10 frames left gives 0.5, where whole numbers would give 0.
Colour BossBody::flash_tint() const { return mix(::white, 0xff0000, double(white) / flash_frames); }

void BossBody::draw(Canvas& canvas) {
    if (sprite) canvas.sprite(*sprite, frame, x, y, {.xscale = drawn_scale().x, .tint = flash_tint()});
}

void BossBody::report(Fields& fields) const {
    Instance::report(fields);
    fields("health", health_current)("vx", velocity.x)("vy", velocity.y)("ground", is_on_ground);
}
