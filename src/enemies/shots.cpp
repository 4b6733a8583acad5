/*
 * Gives enemy shots their weightless start, lets out their dust at launch, at each step and at the
 * end, and ties contact with players and solid blocks to touch() and hit_wall().
 */
#include "enemies/shots.h"

#include "effects/effects.h"
#include "player/player.h"
#include "runtime/game.h"
#include "runtime/sound.h"

class objSolidBlock;

OBJECT(Shot, objEntity)
    .depth(-221)  // before its own dust
    .touches(&Shot::touch)
    .touches<objSolidBlock>(&Shot::hit_wall);

static void puff(const Shot& it, const Shot::Dust& dust) {
    // A Dust without a sprite means no dust.
    if (dust.sprite) dust_burst(it, *dust.sprite, dust.share);
}

Shot::Shot() {
    grav = 0;
    fall_damage = 0;
    slopes = false;
}

void Shot::created() {
    objEntity::created();
    puff(*this, launch);
}

void Shot::sound_off(const Sound& sound) const {
    constexpr double margin = 16;
    if (view.box().grown(margin).contains(place())) play(sound);
}

void Shot::step() { puff(*this, trail); }
void Shot::destroyed() { puff(*this, burst); }
