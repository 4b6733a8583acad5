// The ice boss between his attacks.
#include <numbers>

#include "effects/effects.h"
#include "effects/shake.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "worlds/frost/boss/fight.h"
#include "worlds/frost/boss/fridge.h"

class IceGallery;

namespace {

constexpr int roars_at = 40, roar_frames = 55;
constexpr int stamp_frames = 34;  // before a charge
constexpr double plod_speed = 0.35, charge_speed = 1.6;
constexpr double keeps_off = 52;     // he plods no nearer to the player
constexpr double wall_margin = 100;  // nobody can jump over him, so he always leaves room before the walls
constexpr double home_margin = 144;  // ... and after a charge he goes back as far as this
constexpr int baffled_frames = 45;   // when a slam has missed, before he can think of anything else
constexpr double parting_gap = 40;   // between the two, when he gives in

}

EFFECT(snd_fridgeroar, 850, loud, mix(growl(ms, 95, 60, AH, OO), hum(ms, 100), 0, 0.5));
EFFECT(snd_fridgestamp, 1000, normal,
       echoing(times(3, 170, mix(thud(150, 130, 50), scrape(150, 900, 400), 0, 0.4)), ms));
EFFECT(snd_fridgering, 200, hard, mix(steel(ms), glass(ms), 0, 0.4));

OBJECT(IceBossTemper, parBoss);

void IceBossTemper::created() {
    parBoss::created();
    health_current = full_health;
    target_current = &info<objPlayer1>;
    accel_ground = 0.08;
    frict_ground = 0.12;
    direction_last = -1;
    sprindx_idle = &spr_idle;
    show(sprIceboss_asleep, 0.04);
}

// Blows are looked at first, then parBoss::step() runs, and then he picks one thing to do. The
// order of the choices counts: being baffled holds back mercy, and mercy comes before any new
// attack.
void IceBossTemper::step() {
    // While he is dizzy every blow tells.
    bool dizzy = state_current == BOSS_STATE::stunned;
    invincible_when_hit = !dizzy;
    if (dizzy) invincible = 0;
    sprindx_idle = dizzy ? &sprIceboss_dazed : &spr_idle;
    if (take_damage > 0 && invincible > 1) {
        play(snd_fridgering);
        dust_puff(x + 15 * drawn_scale().x, y + 12, sprSparkle, 6);
    }

    parBoss::step();
    if (is_dead()) return;
    // A full flash marks a blow that has just told. It starts the charge and sets slams_dodged
    // back to 0, so mercy has to be earned again from the start.
    if (white == flash_frames) {
        timer_chase_hurt = delay_chase_hurt;
        slams_dodged = baffled = 0;
        dust_burst(*this, sprDustblue, 0.2, scattered);
    }

    if (thawed() > 0 && percent_chance(15 * thawed())) {
        objEffect& drop = create_effect(x + random(-15, 15), y - 12, sprDustblue, 0.22);
        drop.gravity = 0.1;  // gone as it reaches the floor
    }

    objPlayer1* player = first<objPlayer1>();
    if (!player) {
        direction_current = 0;
        if (awake_for > 0) wear(*sprindx_idle, 0.25);
        return;
    }
    if (++awake_for < roars_at + roar_frames) return wake_up();
    // In any other state, such as stunned or pacifist, nothing below interferes; idle and chase
    // are chosen afresh.
    if (state_current != BOSS_STATE::idle && state_current != BOSS_STATE::chase) return;

    direction_current = 0;
    if (!is_on_ground) return;
    if (baffled > 0) {
        baffled--;
        wear(baffled / 8 % 2 ? spr_WAT : spr_WAT2, 0);
    } else if (relents(*player)) {
        state_current = BOSS_STATE::pacifist;
    } else if (gets_ready()) {
        timer_chase_hurt = 0;
    } else if (timer_chase_hurt > 0) {
        state_current = BOSS_STATE::chase;
        chase();
    } else {
        state_current = BOSS_STATE::idle;
        plod(*player);
    }
}

void IceBossTemper::wake_up() {
    if (awake_for == roars_at / 2) show(spr_WAT2);
    if (awake_for != roars_at) return;
    show(sprIceboss_roar, 0.3);
    play(snd_fridgeroar);
    screen_shake(12);
    destroy_all<IceGallery>();
}

// Nobody hops for him, as a rule. It lets a little light out, which is how a guest learns that it counts.
void IceBossTemper::slam_was_dodged() {
    slams_dodged++;
    if (kill_counter_get() > 0) return;
    baffled = baffled_frames;
    // Short of slams_to_mercy he charges once he has recovered. At that number the timer is set to
    // 0, because relents() asks for a timer that has run out.
    timer_chase_hurt = slams_dodged < slams_to_mercy ? delay_chase_hurt : 0;
    play(snd_pacify);
}

bool IceBossTemper::relents(const objEntity& player) const {
    return kill_counter_get() == 0 && slams_dodged >= slams_to_mercy && timer_chase_hurt == 0 && player.on_ground() &&
           std::abs(player.x - x) >= parting_gap;
}

void IceBossTemper::plod(const Instance& player) {
    face_player();
    // Signed distance outside the home range, 0 within it. At x = 110 it is 110 - 144 = -34, so he
    // walks right at double pace, unless the player stands close on that side.
    double astray = x - std::clamp(x, home_margin, room.width - home_margin);
    // Stops pushing two pixels inside the home range, so that coasting afterwards doesn't carry
    // him out of it and make him turn back.
    if (astray == 0 && std::abs(player.x - x) > keeps_off) walk(direction_last, plod_speed, home_margin + 2);
    if (astray != 0 && (sign(player.x - x) == sign(astray) || std::abs(player.x - x) > keeps_off))
        walk(-sign(astray), 2 * plod_speed, home_margin);
    if (velocity.x != 0)
        wear(sprIceboss_plod, 0.12);
    else
        wear(*sprindx_idle, 0.25);
}

void IceBossTemper::chase() {
    // Counts up from 0 as the timer runs down; the caller makes sure that the timer is above 0. He
    // turns with the player for 34 steps, then direction_last is fixed and the charge goes
    // straight on, even past the player.
    int since = delay_chase_hurt - timer_chase_hurt--;
    if (since == 0) play(snd_fridgestamp);
    if (since < stamp_frames) {
        face_player();
        wear(sprIceboss_stamp, 0.35);
        if (since % 10 == 0) landing_puff(x - 12 * direction_last, y + fridge_middle);
        return;
    }
    walk(direction_last, charge_speed, wall_margin);
    if (velocity.x != 0) {
        wear(sprIceboss_charge, 0.3);
        if (since % 4 == 0) landing_puff(x, y + fridge_middle);
    } else {
        wear(*sprindx_idle, 0.25);
    }
}

void IceBossTemper::walk(int side, double pace, double margin) {
    // Tests just the wall ahead, so he can walk away from one he is too close to. On return
    // direction_current keeps the 0 that step() gave it, and no push is added.
    if (side < 0 ? x <= margin : x >= room.width - margin) return;
    direction_current = side;
    velocity.x = approach(velocity.x, side * pace, accel_ground);
}

void IceBossTemper::face_player() {
    if (objPlayer1* player = first<objPlayer1>(); player && player->x != x) direction_last = sign(player->x - x);
}

void IceBossTemper::wear(const Sprite& look, double speed) {
    // A picture he already wears is left alone, so that it can run on; a different speed is then
    // ignored.
    if (sprite != &look) show(look, speed);
}

void IceBossTemper::draw(Canvas& canvas) {
    const Sprite* const unscathed = sprite;
    // Swapped for the drawing alone and put back below, since wear() compares this pointer. The
    // level rounds up: the first loss of health gives 1, and no health left gives worn_out.
    sprite = &worn_look(*sprite, whole(std::ceil((full_health - health_current) * worn_out / full_health)));
    // A shell of rime, off which the axe rings; it flickers before it melts.
    bool frosted = invincible > 0 && white == 0 && (invincible > 20 || invincible / 4 % 2 == 0);
    Look shell{.xscale = drawn_scale().x, .silhouette = true};
    // Three copies moved by one pixel lie behind him as a rim; the fourth side, 270, is left out.
    // The half-opaque copy has to follow parBoss::draw() to lie over him.
    if (frosted)
        for (double angle : {0, 90, 180})
            canvas.sprite(*sprite, frame, x + polar(1, angle).x, y + polar(1, angle).y, shell);
    // Half a sine wave: the light is strongest halfway through, near 22, and gone at 0.
    if (baffled > 0) shine(canvas, {x, y}, std::sin(std::numbers::pi * baffled / baffled_frames));
    parBoss::draw(canvas);
    shell.opacity = 0.5;
    if (frosted) canvas.sprite(*sprite, frame, x, y, shell);
    sprite = unscathed;
    if (thawed() > 0) canvas.sprite(sprIceboss_thaw, thawed() * (sprIceboss_thaw.frames - 1), x, hall_floor);

    if (state_current != BOSS_STATE::stunned) return;
    // Three stars 120 degrees apart on a circle of 17, its height cut to a quarter, so it looks
    // like a ring seen from the side.
    for (double angle : {0, 120, 240}) {
        Point round = polar(17, angle + 7 * timer_stunned);
        canvas.sprite(sprSparkle_gold, 2, x + round.x, y - 29 + round.y / 4);
    }
}
