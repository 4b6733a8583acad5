// What the devil chooses to do, how he gets about, and his shot. His charges stand in charges.cpp.
#include "cast/devil.h"
#include "effects/effects.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "worlds/trials/boss/devil.h"

// Runs the devil's turn in each frame: it counts his timers down, lets him choose an attack when
// he is at leisure, and hands over to the method for his current state. An attack is mostly a flag
// on top of a state, so standing() and walking() ask the flags first to know what the standing or
// walking is for. When a state's time is up, move_on() or walking() leads to the next one. Each
// attack closes through finish_attack() or cube_is_back(), which keep the counts that
// choose_attack() and his tiredness depend on.
class objHead_ball_cube;

namespace {

constexpr double margin = 16, room_to_back_away = 96;
constexpr int actions_until_tired = 10, tired_for = 120;
constexpr int most_blasts_in_a_row = 2;

}

EFFECT(snd_devilrattle, 640, normal, times(10, 62, tick(40, 900), 1.05));  // dice in a cup

void objYellowDevilBoss::fight() {
    if (phase2_active) shot_max = 2;
    if (!attacks() && patrol_timer > 0) patrol_timer--;
    // A leap and a grab do not run on this timer. It is counted before the switch, so the states
    // below see the new value.
    if (state_current != leap && state_current != grab) timer_action--;

    bool at_leisure = !attacks() && !pending_intermission_patrol && patrol_timer <= 0;
    if (at_leisure && state_current == stand && timer_action <= 0 && exists<objPlayer1>()) {
        // Must come before begin(): a taunt sets its own state there, and standing afterwards
        // would wipe it out. The charged shot keeps this pause as its first breath.
        stand_for(delay_idle / 2);
        face_player();
        begin(choose_attack());
        if (is_genocide) open_the_floor();
    }

    switch (state_current) {
        case move_left:
        case move_right: walking(); break;
        case stand: standing(); break;
        case leap: leaping(); break;
        case grab: grabbing(); break;
        case taunt: taunting(); break;
    }
    drop_bolt();
}

// ---- Choosing: the wish for each attack grows until he gives in to it

objYellowDevilBoss::Attack objYellowDevilBoss::choose_attack() {
    // Starting from zero the wishes are 1, 3 and 2, so the shot wins and drops to 0. Next they are
    // 2, 3 and 4 and the blast wins, then 3, 6 and 2 for the shot again, then 4, 3 and 4, where
    // chance decides between taunt and blast.
    priority_atk[taunt_and_charge] += 1;
    priority_atk[charged_shot] += 3;
    priority_atk[cube_blast] += 2;
    // Grows by 1 for up to four actions since the last one, then faster: after seven it gains 1 +
    // 2 * 3 = 7.
    if (phase2_active) priority_atk[edge_charge] += 1 + 2 * std::max(0, actions_since_last_demonic - 4);

    std::vector<Attack> best;
    for (Attack attack : {taunt_and_charge, charged_shot, cube_blast, edge_charge}) {
        // Passed over for this turn only; its wish is kept and goes on growing.
        if (attack == cube_blast && consecutive_cube_attacks >= most_blasts_in_a_row) continue;
        if (attack == edge_charge && !phase2_active) continue;
        // A greater wish throws out those gathered so far and an equal one joins them. The first
        // two attacks are never skipped, so the list cannot be empty when one is drawn.
        if (!best.empty() && priority_atk[attack] > priority_atk[best[0]]) best.clear();
        if (best.empty() || priority_atk[attack] == priority_atk[best[0]]) best.push_back(attack);
    }
    Attack chosen = best[random_whole(0, static_cast<int>(best.size()) - 1)];
    priority_atk[chosen] = 0;
    return chosen;
}

void objYellowDevilBoss::begin(Attack attack) {
    whiteness = 0;
    switch (attack) {
        case taunt_and_charge:
            state_current = taunt;
            show(spr_demon_wave);
            play(snd_taunt);
            break;
        case charged_shot:
            is_attack2 = true;
            attack2_phase = undecided;
            break;
        case cube_blast:
            is_attack3 = true;
            if (my_cube) my_cube->blast_the_player();
            break;
        case edge_charge:
            is_demonic_charge = true;
            demonic_phase = to_the_edge;
            actions_since_last_demonic = 0;
            break;
    }
}

void objYellowDevilBoss::count_action() {
    // Nine actions return here; the tenth tires him and starts the count again.
    if (++fatigue_attack_count < actions_until_tired) return;
    is_fatigued = true;
    fatigue_timer = tired_for;
    fatigue_attack_count = 0;
}

// A charge or a shot.
void objYellowDevilBoss::finish_attack() {
    actions_since_last_demonic++;
    consecutive_cube_attacks = 0;
    count_action();
}

void objYellowDevilBoss::cube_is_back() {
    is_attack3 = false;
    whiteness = 0;
    timer_action = delay_idle;
    // At half health the wait lies midway between the two delays, and it moves to patrol_delay_min
    // as his health runs out.
    patrol_timer = std::lerp(patrol_delay_min, patrol_delay_max, health_current / max_health);
    actions_since_last_demonic++;
    // Does not go through finish_attack(), which would set this run back to 0 and lift the limit
    // on blasts.
    consecutive_cube_attacks++;
    count_action();
}

// Now and then he takes a few steps instead of a breath.
void objYellowDevilBoss::draw_patrol() {
    // While this is pending he is not at leisure, so no attack can cut in before the steps begin.
    // One frame of standing is enough to reach move_on().
    pending_intermission_patrol = random(1) < intermission_patrol_chance;
    stand_for(pending_intermission_patrol ? 1 : delay_idle);
    patrol_timer = patrol_delay_min;
}

// ---- Getting about. A side is -1 or 1.

void objYellowDevilBoss::stand_for(double frames) {
    state_current = stand;
    timer_action = frames;
}

void objYellowDevilBoss::walk(int side, double frames, double speed) {
    state_current = side < 0 ? move_left : move_right;
    facing = side;
    timer_action = frames;
    speed_max = speed;
}

// False if he has his back to the wall.
bool objYellowDevilBoss::back_away() {
    // Needs a player in the room; move_on() has ruled out the other case before it calls.
    int side = first<objPlayer1>()->x > x ? -1 : 1;
    if (!has_room(side, room_to_back_away)) return false;
    walk(side, backup_time, stride);
    return true;
}

// Depends on the width of the current sprite: in a room of 352, a sprite 40 wide stops at 352 - 20
// - 16 = 316.
double objYellowDevilBoss::right_edge() const { return room.width - sprite->width / 2.0 - margin; }

bool objYellowDevilBoss::at_edge(int side) const { return side < 0 ? x <= left_edge : x >= right_edge(); }

bool objYellowDevilBoss::has_room(int side, double more) const {
    return (side < 0 ? x : room.width - x) > sprite->width / 2.0 + margin + more;
}

void objYellowDevilBoss::walking() {
    velocity.x += (is_on_ground ? accel_ground : accel_air) * direction_current;
    direction_current = facing = state_current == move_left ? -1 : 1;
    sprite = &spr_demon_run;
    animation_speed = std::clamp(0.25 * std::abs(velocity.x) / stroll, 0.25, 0.8125);
    if (std::abs(velocity.x) > stride && percent_chance(40)) spit_puff(x - 14 * facing, box().bottom - 3);

    const objPlayer1* player = first<objPlayer1>();
    const bool arrived = at_edge(facing), out_of_time = timer_action <= 0;
    // Only the edge ends this run, not the timer, and the return keeps him from leaping on the
    // way.
    if (is_demonic_charge) {
        if (arrived) reach_demonic_edge();
        return;
    }
    if (is_pre_charge_backup) {
        if (arrived || out_of_time) turn_to_charge();
    } else if (is_attack2) {
        if (!player) {
            is_attack2 = false;
            stand_for(1);
        } else if (arrived || out_of_time) {
            begin_wind_up();
            face_player();
            sprite = &spr_demon_idle;
            speed_max = stroll;
        }
    } else {
        // Time ends a stroll but not a charge, which runs until the wall or a leap.
        if (arrived || (out_of_time && !is_charging)) {
            stand_for(std::exchange(just_did_intermission_patrol, false) ? 1 : delay_idle);
            patrol_timer = 0;
        }
        if (arrived) {
            is_charging = false;
            // Set only when a charge has really started running, and cleared as it is read, so a
            // stroll to the wall does not count as an attack and a charge counts once.
            if (std::exchange(charge_started, false)) finish_attack();
            speed_max = stroll;
        }
    }
    if (is_charging && player && std::abs(player->x - x) <= jump_distance) leap_at(*player);
}

void objYellowDevilBoss::standing() {
    if (is_demonic_charge) {
        wait_in_demonic_charge();
    } else if (is_attack2) {
        pose(attack2_phase == firing ? spr_demon_hold : spr_demon_idle, animation_speed);
        if (attack2_phase == winding_up)
            wind_up();
        else if (attack2_phase == firing)
            fire();
    } else if (is_attack3) {
        pose(spr_demon_hold, 0.25);
        // Set back to 1 in each frame, so he never gets to move_on() while the cube is away;
        // cube_is_back() releases him.
        timer_action = 1;
    } else {
        pose(spr_demon_idle, 0.25);
    }
    if (timer_action <= 0) move_on();
}

// He has stood long enough.
void objYellowDevilBoss::move_on() {
    const objPlayer1* player = first<objPlayer1>();
    if (std::exchange(pending_intermission_patrol, false)) {
        int side = choose({-1, 1});
        // Tries the other side if the first is too narrow. With no room on either he stays
        // standing, and the steps are dropped, since the flag is already cleared.
        if (!has_room(side)) side = -side;
        if (!has_room(side)) return;
        walk(side, intermission_patrol_duration, stroll);
        just_did_intermission_patrol = true;
    } else if (is_charging) {
        int side = player ? sign(player->x - x) : 0;
        if (side != 0 && !at_edge(side)) {
            walk(side, delay_pace, fast_speed);
            charge_started = true;
        } else {
            is_charging = false;
            speed_max = stroll;
            draw_patrol();
        }
    } else if (is_attack2 && !player) {
        is_attack2 = false;
        animation_speed = image_speed_min;
        timer_action = 1;
    } else if (is_attack2) {
        attack2_phase = backing_away;
        // With his back to the wall he winds up on the spot; otherwise walking() starts it when
        // the steps are done.
        if (!back_away()) begin_wind_up();
    } else if (int side = choose({-1, 1, 0}); side != 0 && !at_edge(side)) {
        walk(side, delay_pace, speed_max);
    } else {
        timer_action = delay_idle;
    }
}

// ---- The charged shot

void objYellowDevilBoss::begin_wind_up() {
    attack2_phase = winding_up;
    stand_for(1);
    charge_timer = charge_time;
    whiteness = 0;
    animation_speed = image_speed_min;
    play(snd_devilrattle);
}

void objYellowDevilBoss::wind_up() {
    timer_action = 1;
    // Counted down before the division: with a charge_time of 60 the first call gives 1/60 and the
    // last gives 1. Three times that makes him fully white after a third of the time.
    double wound = 1 - --charge_timer / charge_time;
    animation_speed = std::lerp(image_speed_min, image_speed_max, wound);
    whiteness = std::min(1.0, 3 * wound);

    // Sparks gather where the shot will come from.
    const Point muzzle{x, y - objYellowDevilBoss_cube::float_height}, from = muzzle + polar(28, random(360));
    create_effect(from.x, from.y, sprSparkle_gold, 0.4).move_toward(muzzle, 2);

    if (charge_timer > 0) return;
    attack2_phase = firing;
    // The time from the first shot to the last: two shots 20 apart give 20, a single shot 0. The
    // shot timer starts at 0, so the first leaves on the first call of fire().
    recover_timer = (shot_max - 1) * shot_delay;
    shot_timer = shots_fired = 0;
    sprite = &spr_demon_hold;
}

void objYellowDevilBoss::fire() {
    timer_action = 1;
    const double span = (shot_max - 1) * shot_delay;
    recover_timer = std::max(0.0, recover_timer - 1);
    // A single shot has no span, and the test avoids dividing by zero.
    whiteness = span > 0 ? recover_timer / span : 0;
    animation_speed = std::lerp(image_speed_min, image_speed_max, whiteness);
    if (--shot_timer <= 0 && shots_fired < shot_max) {
        create<objHead_ball_cube>(x, y - objYellowDevilBoss_cube::float_height);
        if (my_cube) my_cube->jiggle.start(*my_cube);
        shots_fired++;
        shot_timer = shot_delay;
    }
    // Both are needed. With two shots 20 apart the recovery is over on call 20, but the second
    // shot leaves on call 21 and would be lost.
    if (recover_timer > 0 || shots_fired < shot_max) return;
    is_attack2 = false;
    attack2_phase = undecided;
    pose(spr_demon_idle, image_speed_min);
    finish_attack();
    draw_patrol();
}
