#include "effects/effects.h"

#include "runtime/chance.h"

OBJECT(objEffect, Instance);

void objEffect::animation_end() {
    if (--hp <= 0) destroy();
}

objEffect& create_effect(double x, double y, const Sprite& sprite, double animation_speed) {
    objEffect& effect = create<objEffect>(x, y);
    effect.sprite = &sprite;
    effect.animation_speed = animation_speed;
    return effect;
}

int burst_count(const Instance& over, double share) {
    return over.sprite ? whole(over.sprite->width * over.stretch.x * share) : 0;
}

void dust_burst(const Instance& over, const Sprite& sprite, double share) {
    Box box = over.box();
    for (int i = burst_count(over, share); i > 0; i--) {
        Point place{double(random_whole(whole(box.left), whole(box.right))),
                    double(random_whole(whole(box.top), whole(box.bottom)))};
        objEffect& dust = create_effect(place.x, place.y, sprite, random(0.1, 0.4));
        dust.move(random(0.25), direction_to(over.place(), place) + random(-30, 30));
        dust.opacity = random(0.4, 1);
        dust.depth = -220;
    }
}

void dust_puff(double x, double y, const Sprite& sprite, double reach) {
    for (int i = random_whole(3, 5); i > 0; i--)
        create_effect(x + random(-reach, reach), y + random(-reach, reach), sprite, random(0.2, 0.4));
}

void landing_puff(double x, double y) {
    for (int i = 0; i < 4; i++)
        create_effect(x + random_whole(-5, 5), y - random_whole(0, 3), sprDust, random(0.2, 0.4)).opacity = random(0.5, 1);
}

void hit_flash(Point place) { create_effect(place.x, place.y, sprHitEffect, 0.5); }
