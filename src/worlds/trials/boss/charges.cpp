// The devil's two charges: one ends in a leap and a mouthful, the other runs from edge to edge under the cube.
#include "cast/devil.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/room.h"
#include "worlds/trials/boss/devil.h"

// Carries out two of the devil's attacks a frame at a time. In the first, a taunt leads either to
// a short retreat or straight to the charge, and the charge passes through the leap into the bite
// and the throw. The second is driven by demonic_phase: wait_in_demonic_charge() holds him until
// timer_action runs out and then sends him off, and reach_demonic_edge() moves the phase on when
// he arrives. drop_bolt() ties the runs to the cube, which must already hang in place.
class demonboltpicker;
class objShake_demon;
class obj_deadnew;

// ---- Taunt, charge, leap, and a mouthful

void objYellowDevilBoss::taunting() {
    pose(spr_demon_wave, 0.4);
    if (frame < sprite->frames - 1) return;
    stand_for(delay_idle / 2);
    pose(spr_demon_idle, image_speed_min);
    const objPlayer1* player = first<objPlayer1>();
    // back_away() is asked last, so he starts a retreat only when there is a player nearer than
    // backup_distance. If it refuses, he charges from where he stands.
    is_pre_charge_backup = player && std::abs(player->x - x) < backup_distance && back_away();
    is_charging = !is_pre_charge_backup;
    charge_started = false;
}

void objYellowDevilBoss::turn_to_charge() {
    stand_for(delay_idle / 2);
    face_player();
    sprite = &spr_demon_idle;
    animation_speed = image_speed_min;
    is_pre_charge_backup = false;
    is_charging = true;
    speed_max = stroll;
}

void objYellowDevilBoss::leap_at(const objPlayer1& player) {
    state_current = leap;
    face_player();
    velocity = {sign(player.x - x) * jump_h_speed, -jump_v_speed};
    // Remembers whether this leap ends a charge, because charge_started is cleared here and
    // finish_attack() is due only after the landing or the throw.
    was_charge_attack = std::exchange(charge_started, false);
    is_charging = false;
    play(snd_jumplow);
}

void objYellowDevilBoss::leaping() {
    pose(spr_demon_fly_battle, 0.25);
    direction_current = facing;  // so that no friction slows the flight
    if (objPlayer1* player = meets<objPlayer1>()) {
        state_current = grab;
        mouthful = player;
        grab_timer = grab_duration;
        pose(spr_demon_eat, 0.2);
        speed_max = stroll;
        // Both flags are re-armed for each catch, so that grabbing() bleeds once and shakes the
        // ground once.
        just_landed_in_grab = created_blood = false;
        player->visible = player->can_move = player->can_attack = false;
        player->hsp = player->vsp = 0;
    }
    if (!is_on_ground) return;
    speed_max = stroll;
    create<objShake_demon>(x, y);
    play(snd_iceblow);
    // A leap may catch the player and touch the ground in the same frame. The exchange clears the
    // flag, so grabbing() does not finish the same attack again.
    if (std::exchange(was_charge_attack, false)) finish_attack();
    draw_patrol();
}

// The biting is done by his body, which hurts whoever is inside it.
void objYellowDevilBoss::grabbing() {
    pose(spr_demon_eat, 0.3);
    if (!std::exchange(created_blood, true)) bleed(place(), 10);
    if (mouthful) {
        // The player is pinned anew each frame, 5 pixels to the side he faces. The vertical offset
        // is -18 and is subtracted, so at y = 100 the player hangs at 118.
        mouthful->x = whole(x + player_grab_offset_x * facing);
        mouthful->y = whole(y - player_grab_offset_y);
        mouthful->hsp = mouthful->vsp = 0;
        mouthful->visible = mouthful->can_move = false;
    }
    for (Instance& corpse : all(info<obj_deadnew>)) corpse.visible = false;
    if (is_on_ground && !std::exchange(just_landed_in_grab, true)) create<objShake_demon>(x, y);
    if (--grab_timer > 0) return;

    // He throws towards the middle of the room. Exactly at the middle he keeps his facing, since
    // there is no side to choose.
    if (x != room.width / 2) facing = sign(room.width / 2 - x);
    show(spr_demon_wave, 1);
    if (mouthful) {
        // Has to come before the throw speeds are set, because set_free() zeroes both of them.
        set_free(*mouthful);
        mouthful->hsp = facing * throw_h_speed;
        mouthful->vsp = -throw_v_speed;
    }
    if (std::exchange(was_charge_attack, false)) finish_attack();
    consecutive_cube_attacks = 0;
    draw_patrol();
}

// ---- From edge to edge and back, under the cube

void objYellowDevilBoss::wait_in_demonic_charge() {
    const bool off_he_goes = timer_action <= 0;
    if (demonic_phase == to_the_edge) {
        pose(spr_demon_idle, 0.25);
        // Walks to the nearer edge; at equal distances he goes right.
        if (off_he_goes) walk(x - left_edge < right_edge() - x ? -1 : 1, demonic_patrol_time, stride);
        return;
    }
    if (demonic_phase == waiting) {
        pose(spr_demon_hold, image_speed_min);
        face_player();
        if (!off_he_goes) return;
        // He may stop a little short of the edge, hence the 5 pixels of slack: with left_edge at
        // 30, any x up to 35 counts as the left side and sends him right.
        walk(x <= left_edge + 5 ? 1 : -1, demonic_patrol_time, fast_speed);
        demonic_phase = first_run;
    } else {
        pose(spr_demon_idle, image_speed_min);
        facing = x > room.width / 2 ? -1 : 1;
        if (!off_he_goes) return;
        walk(facing, demonic_patrol_time, fast_speed);
        demonic_phase = second_run;
    }
}

void objYellowDevilBoss::reach_demonic_edge() {
    speed_max = stroll;
    if (demonic_phase == to_the_edge) {
        stand_for(hold_time);
        demonic_phase = waiting;
        if (my_cube) my_cube->hang_high();
    } else if (demonic_phase == first_run) {
        stand_for(delay_idle / 2);
        demonic_phase = turning;
    } else {
        is_demonic_charge = false;
        demonic_phase = to_the_edge;
        if (my_cube) my_cube->come_back();
        draw_patrol();
        stand_for(delay_idle);
        consecutive_cube_attacks = 0;
        count_action();
    }
}

void objYellowDevilBoss::drop_bolt() {
    bool runs = is_demonic_charge && (demonic_phase == first_run || demonic_phase == second_run);
    if (!runs || !my_cube || !my_cube->is_above_player) return;
    // Distance to the cube along his run, negative once he has passed it. At 4 pixels a frame and
    // the cube at 100, he drops the bolt at x = 97 (3 ahead) but not at 93 (7 ahead) or 101
    // (already past), which makes it one bolt a run.
    double ahead = (my_cube->x - x) * sign(velocity.x);
    if (ahead <= 0 || ahead > std::abs(velocity.x)) return;
    create<demonboltpicker>(my_cube->x, my_cube->y);
    my_cube->jiggle.start(*my_cube);
}
