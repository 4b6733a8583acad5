/*
 * Runs the short life of a corrupted officer: created() starts the script rise(), which shows him,
 * animates him, swaps his sprite, holds still and calls destroy(), and the burst itself is in
 * destroyed(). The variants change only fields, so they all go through the same steps.
 */
#include "worlds/frost/leaving/corrupted.h"

#include "effects/blood.h"
#include "physics/pieces.h"

class objShake;
class objclay_red;

CorruptedOfficer::CorruptedOfficer() {
    grav = 0.22;
    fall_damage = 0;
    fall_damage_min_speed = 8;
    move_speed = 2;
    ground_frict = 100;
    air_acc = 0;
    ground_acc = 0.5;
    x_bounce = 0.5;
}

void CorruptedOfficer::created() {
    objEntity::created();
    act(rise());
}

void CorruptedOfficer::destroyed() {
    break_apart<objEnemyPiece_mod>(*this, spr_necro_piece);
    dust_puff(x, y, *dust);
    play(*burst);
    bleed(place(), 30);
    if (!flashes) return;
    create<objclay_red>(1264, 112);
    create<objShake>(x, y);
}

// With the default delay of 20 the burst comes after 20 + 80 + 16 + 50 = 166 frames.
Script CorruptedOfficer::rise() {
    show(*lilac, 0);
    co_await after(delay);
    animation_speed = 0.5;
    co_await after(80);
    show(*red, 0.5);
    co_await after(16);
    animation_speed = 0;
    co_await after(50);
    destroy();
}

OBJECT(CorruptedOfficer, objEntity).sprite(sprOfficerDeath).depth(-100);

VARIANT(objOfficerCorrupt, CorruptedOfficer, { flashes = true; });
VARIANT(objOfficerCorrupt2, CorruptedOfficer, { delay = 30; });
VARIANT(objOfficerCorrupt3, CorruptedOfficer,
        { delay = 50, lilac = &sprOfficerDeath2, red = &sprOfficerDeath2Red, grav = 0; });
VARIANT(objOfficerCorrupt4, CorruptedOfficer, { dust = &sprDust, burst = &snd_chainsawbreak, flashes = true; });
