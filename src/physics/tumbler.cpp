#include "physics/tumbler.h"

#include "music/sounds.h"

OBJECT(Tumbler, objEntity);

void Tumbler::created() {
    objEntity::created();
    x_bounce = y_bounce = 0.5;
    hp = 100;
}

void Tumbler::step() { frame = vsp < -1 ? 0 : vsp > 1 ? 2 : 1; }

void Tumbler::tumble() {
    // The limit of its speed cuts the first push, so the second one wins.
    add_speed(knockback, 0);
    vsp -= 1;
    add_speed(-knockback, 0);
}

void Felled::created() {
    Tumbler::created();
    play(snd_damage);
    alarm[0] = 1;
}
