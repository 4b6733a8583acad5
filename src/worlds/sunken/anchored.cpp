/*
 * Compares hp with that of the step before to notice a blow, creates a thought bubble once when
 * the player comes within trigger_distance, and leaves wince() and die() to the kinds built on it.
 */
#include "worlds/sunken/anchored.h"

#include "effects/blood.h"
#include "effects/chrome.h"
#include "framework/hud.h"
#include "runtime/room.h"
#include "state/kills.h"

class objPlayer1;

OBJECT(Anchored, objEnemy);

Anchored::Anchored() {
    stay_put();
    feel_every_fall();
    animation_speed = 0.2;
    contact.lift = 1;
}

void Anchored::created() {
    objEnemy::created();
    hp_previous = hp;
}

void Anchored::step() {
    // exchange() files the new hp and yields the old one, so a fall from 5 to 3 winces once and a
    // rise does not.
    if (hp < std::exchange(hp_previous, hp)) wince();
    const Instance* player = first(info<objPlayer1>);
    if (thought && !has_triggered && player && distance(place(), player->place()) <= trigger_distance) {
        has_triggered = true;
        think(*thought);
    }
    shake.step(*this);
}

void Anchored::destroyed() {
    die();
    if (is_attacked) bleed(place(), bleeds);
    if (!in_chrome()) kill_counter_increment();
    for (objHUD& hud : all<objHUD>()) hud.kill_count++;
}

void Anchored::wear(const Sprite& look) {
    show(look, 0.2);
    turn_grey({&sprite});
}

void Anchored::think(const Type& bubble) {
    create(bubble, x, y).depth = layer("water");
    play(snd_butterflychatlow);
    shake.start(*this);
}
