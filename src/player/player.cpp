#include "player/player.h"

#include <utility>

#include "cast/vuntari.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/senses.h"
#include "player/death.h"
#include "player/doors.h"
#include "player/weapons.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/globals.h"
#include "state/room_entry.h"

class objLevel;
class objSolid;
class objWaterInvis;
class objDoorVuntari_dummy;
class player1electric;
class player1lithium;
class player1shocked;

namespace {

constexpr int jump_key = 'Z', attack_key = 'X';

constexpr double cut_jump = 0.65;   // what a released button leaves of the way up
constexpr double squash = 0.5;      // how far he is pressed or stretched
constexpr double recovery = 0.06;   // ... and how much of it goes each frame
constexpr double hard_landing = 1;  // pixels a frame from which a landing shows

}

double abyss() { return about_this_room().is_deep ? 500 : lost_below; }

// Every picture of his stands on the same body: 10 x 24, its origin between the soles.
OBJECT(objPlayer, objEntity).sprite(sprPlayerIdle).box(-5, -24, 5, 0);

objPlayer::objPlayer() : sprAxe(&sprPlayerAxe), sprWhip(&sprDrink) {
    move_speed = usual_speed;
    ground_acc = 0.1;
    ground_frict = 0.13;
    air_acc = 0.15;
    air_frict = 0.1;
    grav = usual_gravity;
    jump_height = usual_jump;
    djump_height = 3;
    grav_slide = 0.08;
    slide_speed = 1;
    wall_jump = can_grab = true;
    fall_damage = 0;
    invincible_when_hit = true;
}

void objPlayer::created() {
    objEntity::created();
    player_id = 0;
    for (objPlayer& player : all<objPlayer>()) player_id += player.id <= id;  // those after him have yet to wake
    share_pads();
    if (player_id > 1) tint = fellow_players;

    melee_weapon = &info<objAxe>;
    ranged_weapon = create<objWhip>(0, 0);
    ranged_weapon->parent = this;
    create<objAxe>(0, 0).parent = this;

    hp = carried_hp(max_hp);
    global.pinksprite = global.heavensprite = false;  // rooms where he wears them say so
    if (about_this_room().when_he_appears) about_this_room().when_he_appears(*this);
}

// Pads come and go while he plays. With fewer of them than players, the first player has the keyboard alone.
void objPlayer::share_pads() {
    std::vector<int> pads;
    for (int pad = pad_count - 1; pad >= 0; pad--)
        if (pad_connected(pad)) pads.push_back(pad);
    bool keyboard_only = static_cast<int>(pads.size()) < count<objPlayer>();
    for (objPlayer& player : all<objPlayer>()) {
        if (std::exchange(keyboard_only, false)) {
            player.gamepad_id = -1;
        } else if (!pads.empty()) {
            player.gamepad_id = pads.back();
            pads.pop_back();
        }
    }
}

// ---- A frame: first the body does what was asked of it, then the controls ask for the next one

struct objPlayer::Wishes {
    bool left, right, up, down, jump, let_go;  // let go: of the jump
};

void objPlayer::end_step() {
    bool stood = ground;
    double stopped_fall = collide_y ? previous_vsp : 0;  // `ground` learns of the floor one frame after it stopped him
    move_body();
    if (is_dead()) return;
    if (!stood && ground && std::max(stopped_fall, std::abs(previous_vsp)) > hard_landing) land();

    share_pads();
    const Wishes wishes = read_controls();
    steer(wishes);
    swing();
    if (wishes.up && state != ladder) open_doors();
    if (is_dead()) return;

    stop_smiling();
    if (!weapon_active()) {
        const bool dashed = std::exchange(was_dashing, is_dashing());
        if (is_dashing() && !dashed) shoot_off();
        if (is_dead()) return;
        choose_look();
    }

    if (inWater && !meets<objWaterInvis>()) {
        inWater = false;
        say("Player has exited the water.");
    }

    wobble.step(xscale, yscale);
}

objPlayer::Wishes objPlayer::read_controls() const {
    const bool keyboard = has_keyboard();
    bool left = keyboard && key_held(key_left), right = keyboard && key_held(key_right);
    bool up = keyboard && key_held(key_up), down = keyboard && key_held(key_down);
    if (!left && !right && !up && !down) {
        double across = pad_axis(gamepad_id, left_stick_x), along = pad_axis(gamepad_id, left_stick_y);
        up = along < -0.4;
        down = along > 0.4;
        if (std::abs(along) < 0.6) {  // a steep push does not walk
            left = across < -0.5;
            right = across > 0.5;
        }
    }
    return {.left = left || pad_held(0, pad_left),
            .right = right || pad_held(0, pad_right),
            .up = up || pad_held(0, pad_up),
            .down = down || pad_held(0, pad_down),
            .jump = (keyboard && key_pressed(jump_key)) || pad_pressed(gamepad_id, pad_bottom),
            .let_go = (keyboard && key_released(jump_key)) || pad_released(gamepad_id, pad_bottom)};
}

void objPlayer::steer(const Wishes& wishes) {
    if (!can_move) {
        move_x = 0;
        move_jump = climb_up = climb_down = false;
        return;
    }
    if (wishes.left != wishes.right) move_x = wishes.left ? -1 : 1;  // both at once: he goes on as before
    if (!wishes.left && !wishes.right) move_x = 0;
    if (state == normal && move_x != 0) facing = sign(move_x);
    fallthrough = wishes.down;
    climb_up = wishes.up && !wishes.down;
    climb_down = wishes.down && !wishes.up;

    if (wishes.jump && !too_ill_to_jump()) {
        move_jump = true;
        if (jump_shows()) {
            play(snd_jump);
            yscale = 1 + squash;
            xscale = 1 - squash;
            if (can_push_off()) landing_puff(x, y);
        }
    }
    // A tap shorter than a frame is let go before he has left the ground.
    bool cut = std::exchange(jump_was_tap, wishes.jump && wishes.let_go) || (wishes.let_go && !wishes.jump);
    if (cut && vsp < 0) vsp *= cut_jump;
}

// What the attack button does goes on to all his weapons of the kind.
void objPlayer::swing() {
    if (melee_weapon && !first(*melee_weapon)) melee_weapon = nullptr;  // the last one is gone
    if (!melee_weapon || state == ledge_grab || !can_attack || (ranged_weapon && ranged_weapon->active)) return;
    const bool keyboard = has_keyboard();
    for (Instance& each : all(*melee_weapon)) {
        objWeapon& weapon = static_cast<objWeapon&>(each);
        weapon.press |= (keyboard && key_pressed(attack_key)) || pad_pressed(gamepad_id, pad_left_face);
        weapon.hold |= (keyboard && key_held(attack_key)) || pad_held(gamepad_id, pad_left_face);
        weapon.release |= (keyboard && key_released(attack_key)) || pad_released(gamepad_id, pad_left_face);
    }
}

// It ends by itself, or as soon as there is something to do.
void objPlayer::stop_smiling() {
    bool busy = move_x != 0 || !ground || state != normal || !can_move;
    bool smiled = sprite == &sprPlayerIdle_smile && frame >= sprite->frames - animation_speed;
    if (!busy && !smiled) return;
    idle_playing = false;
    idle_timer = 0;
}

void objPlayer::shoot_off() {
    play(snd_dash);
    move_body();  // two steps in one frame
    if (!is_dead()) dust_burst(*this);
}

void objPlayer::move_body() {
    leave_walls();
    objEntity::end_step();
    if (is_dead()) return;
    xscale = approach(xscale, 1, recovery);
    yscale = approach(yscale, 1, recovery);

    stay_in_the_picture();
    if (box().bottom > abyss()) destroy();
}

// All of him, not only his body. Where a wall leaves less room than that, he may stand as near as it lets him.
void objPlayer::stay_in_the_picture() {
    constexpr double shoulder = 8;
    Box body = box();
    double inward = std::max(0.0, shoulder - body.left) - std::max(0.0, body.right + shoulder - room.width);
    if (inward == 0) return;
    if (hsp * inward < 0) hsp = 0;  // as at a wall: nothing holds him there when he turns round
    if (!meets<objSolid>(x + inward, y))
        x += inward;
    else
        x += std::max(0.0, -body.left) - std::max(0.0, body.right - room.width);
}

void objPlayer::land() {
    frame = 0;
    yscale = 1 - squash;
    xscale = 1 + squash;
    landing_puff(x, y);
    play(snd_walk);
}

bool objPlayer::too_ill_to_jump() const { return global.hungover || global.vuntlow; }

// He jumps in the next frame, and `ground` tells where he stood before this one.
bool objPlayer::jump_shows() const { return state == normal && (can_push_off() || jumps < jumps_max); }

bool objPlayer::weapon_active() const {
    auto* melee = melee_weapon ? static_cast<objWeapon*>(first(*melee_weapon)) : nullptr;
    return (melee && melee->active) || (ranged_weapon && ranged_weapon->active);
}

void objPlayer::wear(const Looks& looks, double idle_speed) {
    auto show = [this](const Sprite* look, double speed) {
        if (look) sprite = look;
        animation_speed = speed;
    };
    bool dashing = is_dashing();
    // `ground` holds for some frames after an edge, and beside a wall even on the way up or down.
    constexpr double left_by_rounding = 1e-9;  // at the peak of a jump
    bool in_air = vsp > left_by_rounding || (!on_ground() && (vsp < 0 || !ground));
    // Letting go of a wall takes some frames too: he slides until he has left it, unless he jumps off.
    int off_wall = cling_left ? 1 : -1;
    bool leaves_wall = (cling_left || cling_right) && move_x == off_wall;
    bool slides = state == wall_slide ? !leaves_wall || vsp >= 0 : state == normal && leaves_wall && vsp > 0;
    if (state == wall_slide) facing = off_wall;
    if (state == ledge_grab) {
        show(looks.ledge, 0);
        frame = 0;
    } else if (state == ladder) {
        show(looks.climb, 0);
        frame += 0.4 * (climb_up - climb_down);
    } else if (slides) {
        show(looks.slide, 0.4);
    } else if (in_air) {
        show(dashing ? looks.dash_jump : looks.jump, 0);
        frame = vsp > 0;
    } else if (move_x != 0) {
        show(dashing ? looks.dash_run : looks.run, stride * std::abs(hsp));
    } else {
        show(looks.idle, idle_speed);
    }
}

// ---- What ends after a while

void objPlayer::alarm3() {
    destroy_all<player1shocked, player1lithium>();
    move_speed = usual_speed;
    visible = true;
    move(0, 0);
}

void objPlayer::alarm4() {
    destroy_all<player1electric>();
    move_speed = usual_speed;
    visible = true;
}

void objPlayer::alarm5() {
    global.poppy2 = false;
    dust_burst(*this, sprBubble);
}

// ---- Leaving a room

void objPlayer::go_in(Door& door, const Type& figure) {
    play(snd_enterdoor);
    create<objDoorVuntari_dummy>(x, y);
    carry_health();
    constexpr double beside = 4;  // as far as he fits into the doorway
    const Point at{std::clamp(double(x), door.x - beside, door.x + beside), y};
    for (Instance& each : all(type)) each.remove();
    door.doorVuntari = static_cast<objDoorVuntari&>(create(figure, at.x, at.y));
    door.alarm[0] = 55;
}

void objPlayer::carry_health() { carry_hp(hp); }

void objPlayer::destroyed() {
    if (melee_weapon)
        for (Instance& weapon : all(*melee_weapon)) weapon.destroy();
    if (ranged_weapon) ranged_weapon->destroy();
    create<obj_deadnew>(x, y).player_id = player_id;
    if (player_id > 1) return;
    destroy_all<objPlayer>();
    for (Instance& level : all(info<objLevel>)) static_cast<Mourner&>(level).player_died();
}
