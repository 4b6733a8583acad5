// The cube hovers between the devil's horns until he has work for it.
#include "effects/effects.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/pause.h"
#include "state/room_names.h"
#include "worlds/trials/boss/devil.h"

// Moves the cube through its jobs: hovering over the devil, blasting the player, hanging high for
// the edge charge, and swallowing the player at the end. The orders only set flags and a goal;
// step() reads them each frame and runs the one handler that fits. A blast goes through approach,
// blast and go_back, whereas the last resort turns from approach to swallow and ends in another
// room. knock_off() is the common way back to hovering, and the orders that start a job call it
// first.
class objBlast;
class objBlast_demoncube;
class objShake;

namespace {

// Each frame covers a share of what is left, so it slows as it nears: from 100 pixels away, 85
// remain, then 72.25. It comes within near_enough of a fixed point after 25 frames.
constexpr double easing = 0.15;    // of the way, each frame
constexpr double near_enough = 2;  // pixels
constexpr double seconds_to_digest = 3;
constexpr int motes_a_frame = 5;

}

SIGNAL(snd_cubeaims, 460, normal, times(3, 160, hop(90, 988, 988)));  // the last seconds of a quiz

OBJECT(objYellowDevilBoss_cube, Instance).sprite(spr_demoncube_idle).depth(-10);
STANDS_STILL(objYellowDevilBoss_cube);

void objYellowDevilBoss_cube::created() {
    target = nearest<objYellowDevilBoss>(x, y);
    if (target) {
        x = hover_point().x;
        y = hover_point().y;
    }
    animation_speed = usual_spin;
    dust_burst(*this, sprDustred);
}

// ---- Orders

void objYellowDevilBoss_cube::drop_orders() {
    // Hovering follows from attack_mode alone. The old aim may linger, because each new order
    // resets it through knock_off().
    attack_mode = is_demonic = false;
    attack_phase = approach;
    animation_speed = usual_spin;
}

// It may still be on its way down from a demonic charge, and has to forget that first.
void objYellowDevilBoss_cube::blast_the_player() {
    knock_off();
    attack_mode = true;
    // Set after knock_off(), which nulls it; aim() dereferences it without a check.
    attack_target = &info<objPlayer1>;
}

void objYellowDevilBoss_cube::hang_high() {
    fly_high();
    // Set after fly_high(), because the knock_off() inside it clears this flag.
    is_demonic = true;
    sprite = &spr_demoncube_idle_purple;
}

void objYellowDevilBoss_cube::come_back() {
    sprite = &spr_demoncube_idle;
    // is_demonic stays set on the way home, so that return_to_him() can tell this trip from the
    // end of a blast.
    attack_phase = go_back;
}

void objYellowDevilBoss_cube::despair() {
    fly_high();
    desperate_mode = true;
    sprite = &spr_demoncube_idle;
}

void objYellowDevilBoss_cube::fly_high() {
    knock_off();
    attack_mode = true;
    attack_target_x = room.width / 2;
    attack_target_y = room.height / 5;
}

void objYellowDevilBoss_cube::knock_off() {
    attack_mode = is_demonic = desperate_mode = is_above_player = false;
    attack_phase = approach;
    attack_target = nullptr;
    attack_target_x = attack_target_y = blast_delay_timer = 0;
}

// ---- A frame

void objYellowDevilBoss_cube::step() {
    if (!target) return destroy();
    // Repeated for as long as he is tired, so any job is abandoned and the cube hovers, in green,
    // until he recovers.
    if (target->is_fatigued) knock_off();

    if (!attack_mode) {
        ease_to(hover_point());
        sprite = target->is_fatigued ? &spr_demoncube_idle_green : &spr_demoncube_idle;
    } else if (takes_aim()) {
        // Asked before the plain approach below, since both share that phase and differ only in
        // is_demonic and desperate_mode.
        aim();
    } else if (attack_phase == approach) {
        rise();
    } else if (attack_phase == blast) {
        // Stays where it fired until no objBlast is left.
        if (!exists<objBlast>()) attack_phase = go_back;
    } else if (attack_phase == go_back) {
        return_to_him();
    } else {
        suck();
    }
    x = std::clamp(x, sprite->width / 2.0, room.width - sprite->width / 2.0);
    y = std::clamp(y, sprite->height / 2.0, room.height - sprite->height / 2.0);
    jiggle.step(*this);
}

Point objYellowDevilBoss_cube::hover_point() const { return {target->x, target->y - float_height}; }

bool objYellowDevilBoss_cube::ease_to(Point point) {
    x = std::lerp(x, point.x, easing * target->genocide_speed_mult);
    y = std::lerp(y, point.y, easing * target->genocide_speed_mult);
    return std::abs(point.x - x) < near_enough && std::abs(point.y - y) < near_enough;
}

// At where he stood when it set out: whoever moves is not followed.
void objYellowDevilBoss_cube::aim() {
    sprite = &spr_demoncube_idle_yellow;
    if (!is_above_player) {
        const double half = sprite->width / 2.0;
        if (attack_target_x == 0) {
            const Instance* victim = first(*attack_target);
            // Taken once, while attack_target_x is still 0. The clamp keeps it at least half a
            // width from the wall, so a chosen aim can never be 0 and be mistaken for none. With
            // no player it aims at its own place.
            attack_target_x = std::clamp(victim ? victim->x : x, half, room.width - half);
        }
        // Its own y is the goal, so it only slides sideways.
        if (!ease_to({attack_target_x, y})) return;
        is_above_player = true;
        // Counted down from the next frame on: with a delay of 30 the blast comes 30 frames after
        // arrival, or 25 once hurry() has shortened it.
        blast_delay_timer = blast_delay;
        play(snd_cubeaims);
    } else if (--blast_delay_timer <= 0) {
        attack_phase = blast;
        animation_speed = 1.1;
        create<objBlast_demoncube>(x, y);
        jiggle.start(*this);
    }
}

void objYellowDevilBoss_cube::rise() {
    if (is_above_player || !ease_to({attack_target_x, attack_target_y})) return;
    if (desperate_mode) {
        attack_phase = swallow;
        show(spr_demoncube_break, 0.8);
        play(snd_demonhaze);
    } else {
        // Keeps it from easing any further, and lets drop_bolt() answer when the devil runs
        // beneath it.
        is_above_player = true;
        play(snd_demoniccharge);
    }
}

void objYellowDevilBoss_cube::return_to_him() {
    sprite = &spr_demoncube_idle;
    if (!ease_to(hover_point())) return;
    // Has to be settled before knock_off(), which clears is_demonic.
    if (!is_demonic) target->cube_is_back();  // a demonic charge he has counted himself
    knock_off();
    animation_speed = usual_spin;
}

// ---- His last resort

void objYellowDevilBoss_cube::suck() {
    if (sprite == &spr_demoncube_break) {
        // Waits for the last picture of the breaking. The sucking then starts in the same call, as
        // the sprite has changed.
        if (frame < sprite->frames - 1) return;
        show(spr_demoncube_break2, 0.3);
    }
    if (!std::exchange(did_shake, true)) create<objShake>(x, y);

    if (objPlayer1* player = first<objPlayer1>()) {
        player->can_move = false;
        player->hsp = player->vsp = 0;
        player->x = std::lerp(player->x, x, easing * target->genocide_speed_mult);
        player->y = std::lerp(player->y, y, easing * target->genocide_speed_mult);
        if (!did_contact && overlaps(*player)) {
            did_contact = true;
            jiggle.start(*this);
            // Health is carried over while the player is still there, before being put away.
            player->carry_health();
            put_away<objPlayer1>();
            dust_burst(*this, sprHellFirePart);
            desperate_timer = whole(seconds_to_digest * game_speed);
        }
    }

    // 0 means that nobody has been swallowed yet. Contact sets it to three seconds' worth of
    // frames, and reaching 0 again changes the room.
    if (desperate_timer == 0) return;
    if (--desperate_timer == 0) {
        motes.clear();
        return go_to(roomIllusion_finale_notchill);
    }
    for (int i = 0; i < motes_a_frame; i++) draw_in_a_mote();
    for (Mote& mote : motes) {
        mote.at = mote.at + mote.speed;
        mote.age++;
    }
    std::erase_if(motes, [](const Mote& mote) { return mote.age >= mote.life; });
}

// From the room's border; it lives just long enough to arrive.
void objYellowDevilBoss_cube::draw_in_a_mote() {
    const Point along{random(room.width), random(room.height)};
    const Point from = choose<Point>({{along.x, 0}, {along.x, room.height}, {0, along.y}, {room.width, along.y}});
    const double pace = random(2, 4);
    motes.push_back({.at = from,
                     .speed = polar(pace, direction_to(from, place())),
                     .life = distance(from, place()) / pace,
                     .frame = random(sprDust.frames),
                     .turn = random(360)});
}

void objYellowDevilBoss_cube::draw(Canvas& canvas) {
    for (const Mote& mote : motes) {
        // Fades in and out: with a life of 40, a mote is invisible at age 0, half clear at 10,
        // fully clear at 20 and gone again at 40.
        double clearness = 1 - std::abs(2 * mote.age / mote.life - 1);
        canvas.sprite(sprDust, mote.frame + mote.age / 4.0, mote.at.x, mote.at.y,
                      {.turn = mote.turn, .opacity = clearness});
    }
    draw_self(canvas);
}

void objYellowDevilBoss_cube::report(Fields& fields) const {
    Instance::report(fields);
    fields("attack", attack_mode)("phase", attack_phase)("above", is_above_player)("demonic", is_demonic);
}
