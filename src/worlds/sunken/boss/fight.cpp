/*
 * Runs the officer from one state to the next. think() counts down his timer and, when he stands
 * with nothing left to wait for, has decide() pick an attack; run_state() then hands the frame to
 * the code for the state he is in. Attacks end in end_attack(), which puts him back to standing,
 * sets the next pause, may ask for a patrol and counts the effort. When the count is full, rest()
 * takes the place of all this until its own timer runs out. At his end destroyed() leaves a body
 * behind and stops the music.
 */
#include "worlds/sunken/boss/fight.h"

#include <utility>

#include "art/fonts.h"
#include "cast/officer_pictures.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "worlds/sunken/boss/riot_pictures.h"

class objDead_officerboss;
class objGren;
class objGunBull;
class objOfficer_Cap;
class objShake_demon;

namespace {

// Pixels a frame
constexpr double first_speed = 2, patrol_speed = 1.2, fast_speed = 5, throw_speed = 5, decel_fatigue = 0.1;

// Frames
constexpr int delay_idle = 10, delay_pace = 60, attack_cooldown = 10, intermission_patrol_duration = 30;
constexpr int charge_delay = 25, afterimage_interval = 4;
constexpr int toss_hold = 60;
constexpr int gun_charge_delay = 50, gun_flash_interval = 8, gun_shot_interval = 5;
constexpr int rest_time = 120;

constexpr int grenades_a_toss = 3, gun_shot_count_max = 7, actions_before_rest = 8;
constexpr double intermission_patrol_chance = 0.3;
constexpr double left_limit = 30, middle_band = 32;

}

EFFECT(snd_grenadepin, 260, normal, mix(tick(40, 2600), bell(2093, 0.25), 40, 0.8));
EFFECT(snd_shieldring, 240, hard, mix(steel(ms), bell(1568, 0.24), 0, 0.6));

OBJECT(objPoliceBoss, parBoss2).sprite(sprOfficerStand).depth(10);

void objPoliceBoss::created() {
    parBoss2::created();
    mask = &sprOfficerStand;
    speed_max = first_speed;
    timer_action = delay_idle;
    target_current = &info<objPlayer1>;
    loop(snd_slaytheevil);
}

void objPoliceBoss::think() {
    // Taken back every frame and granted anew by the two shield states in run_state(), so the test
    // for the ringing shield has to come after that.
    force_invincible = false;
    if (white > 0) white--;  // on top of his parent's count: his flashes are half as long
    if (std::exchange(damaged_flag, false)) flinch();
    if (is_fatigued) {
        rest();
    } else {
        // Walking, standing and raising the shield share this timer; the later states go by their
        // own counters, their pictures or his place in the room.
        if (state_current <= shield_up) timer_action--;
        // decide() changes the state before run_state() looks at it, so standing never reaches
        // set_off() with an attack due.
        if (state_current == stand && !pending_intermission_patrol && timer_action <= 0 && exists<objPlayer1>())
            decide();
        if (state_current <= walk_right || state_current == charge)
            velocity.x += (is_on_ground ? accel_ground : accel_air) * direction_current;
        run_state();
    }
    wobble.step(xscale, yscale);
    if (force_invincible && take_damage > 0) {
        play(snd_shieldring);
        dust_puff(x + 14 * facing, y - 8, sprSparkle);
    }
}

void objPoliceBoss::flinch() {
    bleed(place(), 2);
    wobble.start();
    play(*choose({&officerdamage1, &officerdamage2, &officerdamage3, &officerdamage4}));
}

// timer_action stands still meanwhile, so the pause that end_attack() set is served after the
// rest: 120 frames and then 20.
void objPoliceBoss::rest() {
    state_current = stand;
    wear(sprOfficerStand, 0.25);
    direction_current = 0;
    velocity.x = approach(velocity.x, 0, decel_fatigue);
    if (std::abs(velocity.x) < decel_fatigue) velocity.x = 0;
    if (--fatigue_timer <= 0) is_fatigued = false;
}

// ---- Choosing

objPoliceBoss::Attack objPoliceBoss::most_neglected() {
    // Every choice raises all three, and decide() puts the chosen one back to 0. From the start
    // that makes 1, 2, 3 and the pistol; then 2, 4, 3 and grenades; then 3, 2, 6 and the pistol
    // again; then 4, 4, 3, a draw between shield and grenades.
    priority_atk[shield_attack] += 1;
    priority_atk[toss_attack] += 2;
    // More than four efforts without the pistol hurry it: after six it gains 3 + 2 * 2, which is
    // 7.
    priority_atk[gun_attack] += 3 + 2 * std::max(0, actions_since_last_gun - 4);

    std::vector<Attack> best;
    for (Attack attack : {shield_attack, toss_attack, gun_attack}) {
        // After two tosses running the grenades sit out but keep their priority. The shield is
        // never passed over here, so best ends up with at least one entry.
        if (attack == toss_attack && consecutive_toss_attacks >= 2) continue;
        if (!best.empty() && priority_atk[attack] > priority_atk[best[0]]) best.clear();
        if (best.empty() || priority_atk[attack] == priority_atk[best[0]]) best.push_back(attack);
    }
    return best[static_cast<std::size_t>(random_whole(0, static_cast<int>(best.size()) - 1))];
}

void objPoliceBoss::decide() {
    const Attack attack = most_neglected();
    priority_atk[attack] = 0;
    turn_to_player();
    direction_current = 0;
    switch (attack) {
        case shield_attack:
            state_current = shield_up;
            timer_action = charge_delay;
            show(sprOfficerRun_riotstand, 0.25);
            play(snd_riotshield);
            // Only from the outer quarters of the room: nearer the middle he could be inside
            // middle_band already, and the charge would be over as it began.
            charge_stop_at_middle = (x < room.width / 4 || x > 3 * room.width / 4) && percent_chance(50);
            break;
        case toss_attack:
            state_current = pull_pin;
            show(sprOfficerThrow_1, 0.4);
            play(snd_grenadepin);
            toss_1_complete = false;
            hold_timer = 0;
            break;
        case gun_attack:
            state_current = draw_gun;
            show(sprOfficerGun, 0);
            play(snd_draweapon);
            gun_flash_count = 0;
            gun_timer = gun_charge_delay;
            actions_since_last_gun = 0;
            break;
    }
}

// ---- Doing

void objPoliceBoss::run_state() {
    switch (state_current) {
        case walk_left: return walk(-1);
        case walk_right: return walk(1);
        case stand:
            wear(sprOfficerStand, 0.25);
            direction_current = 0;
            if (timer_action <= 0) set_off();
            return;
        case shield_up:
            force_invincible = true;
            if (timer_action > 0) return;
            state_current = charge;
            show(sprOfficerRun_riotrun, 0.25);
            // He runs the way he last turned, which decide() made towards the player as the shield
            // went up; he does not aim again.
            direction_current = direction_last != 0 ? direction_last : facing;
            speed_max = fast_speed;
            afterimage_counter = 0;
            play(snd_dash);
            return;
        case charge: return run_charge();
        case pull_pin: return wind_up_toss();
        case toss: return throw_grenades();
        case draw_gun: return take_aim();
        case fire: return fire_volley();
    }
}

void objPoliceBoss::walk(int side) {
    wear(sprOfficerRun, 0.25);
    direction_current = side;
    // He must turn before the limit is asked for, since edge_margin() goes by facing and by the
    // picture worn. Turned right in a picture 40 wide, he stops 16 + 20 = 36 pixels from the wall.
    face(side);
    if (at_limit(side)) {
        consecutive_toss_attacks = 0;
        actions_since_last_gun++;
        count_action();
    } else if (timer_action > 0) {
        return;
    }
    state_current = stand;
    direction_current = 0;
    // After a patrol the timer is down on the very next frame, so an attack follows at once unless
    // a rest is due.
    timer_action = std::exchange(just_did_intermission_patrol, false) ? 1 : delay_idle;
}

// No attack is due: a patrol comes first, or there is nobody to attack.
void objPoliceBoss::set_off() {
    if (std::exchange(pending_intermission_patrol, false)) {
        auto is_open = [this](int side) { return side < 0 ? x > edge_margin() : x < room.width - edge_margin(); };
        int side = choose({-1, 1});
        if (!is_open(side)) side = -side;
        // With no room on either side he stays put. The patrol is already struck off, so the next
        // frame can choose an attack.
        if (!is_open(side)) return;
        start_walk(side, intermission_patrol_duration);
        speed_max = patrol_speed;
        just_did_intermission_patrol = true;
    } else if (int side = choose({-1, 1, 0}); side != 0 && !at_limit(side)) {
        start_walk(side, delay_pace);
    } else {
        timer_action = delay_idle;
    }
}

void objPoliceBoss::run_charge() {
    force_invincible = true;
    face(direction_current);
    if (--afterimage_counter <= 0) {
        leave_after_image(*this).depth = layer("Instances_3");
        afterimage_counter = afterimage_interval;
    }
    const bool stops_here = charge_stop_at_middle && std::abs(x - room.width / 2) <= middle_band;
    if (!at_limit(direction_current) && !stops_here) return;
    // first_speed lasts only until the first charge or patrol; from then on he walks at
    // patrol_speed.
    speed_max = patrol_speed;
    consecutive_toss_attacks = 0;
    actions_since_last_gun++;
    end_attack();
    wear(sprOfficerRun_riotstand, 0.25);
}

void objPoliceBoss::wind_up_toss() {
    if (!toss_1_complete) {
        toss_1_complete = frame >= sprite->frames - 1;
        if (toss_1_complete) animation_speed = 0;
    } else if (++hold_timer >= toss_hold) {
        state_current = toss;
        show(sprOfficerThrow_2, 0.4);
        loop_count = 0;
    }
}

void objPoliceBoss::throw_grenades() {
    // One throw is one run of the picture: its last frame lets go, and setting it back to 0 starts
    // the next, until three are done.
    if (frame < sprite->frames - 1) return;
    if (exists<objPlayer1>()) {
        const Point launch = polar(throw_speed, 45 + random(-15, 15));
        // objGren is only named here, so nothing checks this cast: it has to be a BossBody.
        static_cast<BossBody&>(create(info<objGren>, x + 10 * facing, y - 20)).velocity = {launch.x * facing, launch.y};
    }
    frame = 0;  // which is the end of a throw as well
    if (++loop_count < grenades_a_toss) return;
    consecutive_toss_attacks++;
    actions_since_last_gun++;
    end_attack();
}

void objPoliceBoss::take_aim() {
    turn_to_player();
    // Counting down from 50, the flashes come at 48 and 40; gun_flash_count keeps 32 and the later
    // ones dark.
    if (--gun_timer % gun_flash_interval == 0 && gun_flash_count < 2) {
        white = 5;
        gun_flash_count++;
    }
    if (gun_timer > 0) return;
    state_current = fire;
    gun_timer = gun_shot_interval;
    gun_shot_count = 0;
    show(sprOfficerGun_shoot, 0.4);
}

void objPoliceBoss::fire_volley() {
    turn_to_player();
    if (--gun_timer > 0) return;
    create<objGunBull>(x + 20 * facing, y);
    gun_timer = gun_shot_interval;
    if (++gun_shot_count < gun_shot_count_max) return;
    consecutive_toss_attacks = 0;
    end_attack();
}

// ---- Small moves

void objPoliceBoss::wear(const Sprite& picture, double pace) {
    // walk(), rest() and standing call this every frame; starting over only for a new picture lets
    // the current one run on.
    if (sprite != &picture) frame = 0;
    sprite = &picture;
    animation_speed = pace;
}

void objPoliceBoss::face(int side) {
    // A side of 0, as when the player's x equals his own, leaves both as they were, so facing is
    // not made 0 and can still serve as a factor.
    if (side != 0) facing = direction_last = side;
}

void objPoliceBoss::turn_to_player() {
    if (auto* player = first<objPlayer1>()) face(sign(player->x - x));
}

void objPoliceBoss::start_walk(int side, int frames) {
    state_current = side < 0 ? walk_left : walk_right;
    timer_action = frames;
    direction_current = side;
    face(side);
}

void objPoliceBoss::end_attack() {
    state_current = stand;
    wear(sprOfficerStand, 0.25);
    direction_current = 0;
    timer_action = delay_idle + attack_cooldown;
    pending_intermission_patrol = percent_chance(100 * intermission_patrol_chance);
    count_action();
}

void objPoliceBoss::count_action() {
    if (++fatigue_attack_count < actions_before_rest) return;
    fatigue_attack_count = 0;
    is_fatigued = true;
    fatigue_timer = rest_time;
}

double objPoliceBoss::edge_margin() const { return 16 + sprite->width / 2.0 * facing; }

bool objPoliceBoss::at_limit(int side) const { return side < 0 ? x <= left_limit : x >= room.width - edge_margin(); }

// ---- His looks and his end

// He does his own, and so announces all that he is about to do.
const char* objPoliceBoss::sound_effect() const {
    if (is_fatigued) return "Phew.";
    switch (state_current) {
        case shield_up: return "CLANK!";
        case charge: return "VROOM!";
        case pull_pin: return "PING!";
        case toss: return "HUP!";
        case draw_gun: return "CLICK!";
        case fire: return "BANG!";
        default: return nullptr;
    }
}

void objPoliceBoss::draw(Canvas& canvas) {
    if (is_fatigued)
        canvas.sprite(sprOfficerStand_winded, frame, x, y,
                      {.xscale = xscale * facing, .yscale = yscale, .silhouette = white > 0});
    else
        draw_in_riot_gear(canvas, *this);
    const char* word = sound_effect();
    if (!word) return;
    // The first match wins, so the shield's colour goes before the others. The test on draw_gun
    // leans on the order of Doing.
    const Colour colour = force_invincible            ? Sea[1]
                          : is_fatigued               ? Bone[2]
                          : state_current >= draw_gun ? Blood[1]
                                                      : Gold[1];
    // The word keeps 20 pixels from the side walls and hops by one pixel on every other picture.
    canvas.text(word, std::clamp(x, 20.0, room.width - 20), y - 44 - whole(frame) % 2,
                {.font = &font_dialogue, .colour = colour, .across = 0.5, .down = 0.5, .outline = Ink});
}

void objPoliceBoss::destroyed() {
    // The cast needs objDead_officerboss to be an objEntity. The body takes over his speed and
    // facing, so it goes on the way he was moving.
    auto& corpse = static_cast<objEntity&>(create(info<objDead_officerboss>, x, y));
    corpse.sprite = &sprOfficer_Dead;
    corpse.hsp += hsp;
    corpse.vsp += vsp;
    corpse.facing = facing;
    create<objOfficer_Cap>(x, y);
    bleed(place(), 40);
    create<objShake_demon>(x, y);
    cut_off(snd_slaytheevil);
}

void objPoliceBoss::report(Fields& fields) const {
    parBoss2::report(fields);
    fields("state", state_current)("resting", is_fatigued);
}
