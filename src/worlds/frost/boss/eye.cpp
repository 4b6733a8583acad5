/*
 * Steers an eye along the top of the view. It starts hidden, until alarm10 puts it off one side
 * and shows it. On each step it speeds up toward the player, or toward the middle of xmin and xmax
 * while he is outside them; without a player it stops. Its height is set afresh from the view and
 * the offset that alarm1 keeps changing, so sideways speed alone carries over.
 */
#include "worlds/frost/boss/eye.h"

#include "cast/tearing_eye.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "enemies/corpse.h"
#include "music/sounds.h"
#include "runtime/game.h"
#include "runtime/room.h"

class objLevel;
class objPlayer1;

void objiceboss_follow::created() {
    objEntity::created();
    air_frict = ground_frict = grav = 0;
    x_bounce = y_bounce = 0.3;
    animation_speed = 1;
    alarm[10] = 2;
    alarm[1] = 10;
    alarm[0] = 150;
}

void objiceboss_follow::alarm10() {
    const Instance* level = first(info<objLevel>);
    // Comes in from the left if objLevel stands left of the middle; otherwise, or with no
    // objLevel, from the right.
    x = level && level->x < middle() ? view.x - 64 : view.x + view.width + 64;
    visible = true;
}

void objiceboss_follow::alarm1() {
    constexpr int bobbing[] = {1, 0, -1, -2, -1, 0, 1, 2};
    offset = bobbing[offsetnext];
    offsetnext = (offsetnext + 1) % 8;
    alarm[1] = 10;
}

void objiceboss_follow::step() {
    double right = view.x + view.width;
    if (const Instance* follow = first(info<objPlayer1>)) {
        bool in_reach = follow->x > xmin && follow->x < xmax;
        double pull = acceleration * sign((in_reach ? follow->x : middle()) - x);
        speed_x = std::clamp(speed_x + pull, -top_speed, top_speed);
        // Keeps it by the view's edge when the view moves faster than its 1.5 a frame.
        if (in_reach) x = std::clamp(x, view.x - 15, right - 1);
    } else {
        halt();
    }
    if (x < view.x - 32) x = -32;
    if (x > right + 16) x = room.width + 16;
    y = view.y + 16 + offset;
    dust_burst(*this, sprDust, 0.1);
}

void objiceboss_follow::animation_end() {
    if (sprite == &sprTearingEye_Cry) sprite = &sprTearingEye;
}

void objiceboss_follow::destroyed() {
    leave_corpse(*this, sprTearingEye_Die);
    play(snd_damage);
    bleed(place(), 30);
}

OBJECT(objiceboss_follow, objEntity).sprite(sprTearingEye).depth(-230).hidden();
