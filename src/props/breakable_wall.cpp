/*
 * Makes a wall from a body without gravity that destroys itself once has_sunk holds, then scatters
 * its pieces with dust and one crash.
 */
#include "props/breakable_wall.h"

#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "physics/senses.h"
#include "runtime/chance.h"

// Many break at once, and are heard as one.
static Voice last_illwall_break_sound;

OBJECT(BreakableWall, objEntity);

BreakableWall::BreakableWall() {
    fall_damage = fall_damage_min_speed = 4;
    fall_damage_max_speed = 7;
    grav = 0;
    fallthrough = true;
    animation_speed = 0.3;
}

void BreakableWall::step() {
    if (has_sunk(*this)) destroy();
}

void BreakableWall::destroyed() {
    // pieces starts as null, so a kind of wall must name it before it can break.
    break_apart(*this, *pieces, 8);
    dust_puff(x, y, sprDust, 8);
    const Sound* sound = crash ? crash : choose({&snd_boxhit1, &snd_boxhit2});
    if (!playing(last_illwall_break_sound)) last_illwall_break_sound = play(*sound);
}
