/*
 * Moves and draws a faint double that eases to a marker, bobs there and has a slow hand spawner at
 * either side of the room until it goes. It never sets its marker or its fading flag itself; step
 * reads both each frame, so whoever creates it steers it through these fields. The thrown head
 * looks for the player once, when it is created, and then flies level until it breaks or leaves
 * the room.
 */
#include "worlds/mind/queen/copies.h"

#include "effects/blood.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "worlds/mind/hand_bullets.h"
#include "worlds/mind/queen/puppet.h"
#include "worlds/mind/queen/queen.h"
#include "worlds/trials/corn_dog/red_magic.h"

// ---- Copies

OBJECT(objDemonQueenCopy, Instance).sprite(demonqueen_idle_faceforward_cast);

objDemonQueenCopy::objDemonQueenCopy() {
    animation_speed = 0.25;
    opacity = 0.5;
}

void objDemonQueenCopy::created() {
    for (double side : {32, 320}) create(info<objhand_bullet_spawner_dqSLOW>, side, 64);
    play(redcrossdie);
}

void objDemonQueenCopy::step() {
    if (copy_phase == flying && target_inst && ease_toward(*this, target_inst->place())) copy_phase = arrived;
    // From 0.5 the tenth step of fading comes to about 0; the bound of 0.01 takes up what rounding
    // leaves over.
    if (fading && (opacity -= 0.05) < 0.01) destroy();
    hover_phase += 0.08;
    // Added to the place itself, not to a fixed height: over a full turn of 2 pi / 0.08, about 79
    // frames, the sum swings some 12 pixels either way.
    y += std::sin(hover_phase);
}

void objDemonQueenCopy::destroyed() { destroy_all<objhand_bullet_spawner_dqSLOW>(); }

void objDemonQueenCopy::draw(Canvas& canvas) {
    const auto* queen = first<objdemonqueenboss>();  // what he has cut is cut on all of them
    // Without a queen the threads are drawn uncut.
    const Threads threads{.cut = queen ? queen->threads().cut : 0};
    puppet::draw_threads(canvas, *sprite, frame, place(), stretch, opacity, threads);
    draw_self(canvas);
}

// ---- Her head, thrown level

class objDemonQueenHead : public objEntity {
public:
    double damage = 2, knockback = 3;

    objDemonQueenHead() {
        hp = 2;
        y_bounce = 0.25;
        grav = 0;
        animation_speed = 0.3;
    }
    void created() override {
        objEntity::created();
        const objPlayer1* player = first<objPlayer1>();
        if (!player) return destroy();
        facing = player->x < x ? -1 : 1;
        speed_y = -0.5;
        dust_burst(*this, sprDustred);
        play(snd_origindemonbust);
        // Half a pixel up for five frames, about 2.5 in all; then alarm0 takes the rise away, and
        // with grav at 0 she stays level.
        alarm[0] = 5;
    }
    void alarm0() override { speed_y = 0; }
    void step() override { trail.follow(*this); }
    void touch(objPlayer& player) { contact_hit(*this, player, damage, knockback, {.breaks = true}); }
    void outside_room() override { remove(); }
    void destroyed() override {
        dust_burst(*this, sprDustred);
        bleed(box().middle(), 40);
    }
    void draw(Canvas& canvas) override {
        trail.draw(canvas);
        objEntity::draw(canvas);
    }

private:
    PoseTrail trail{8};
};
OBJECT(objDemonQueenHead, objEntity).sprite(sprDemonQueenHead).touches(&objDemonQueenHead::touch);

// ---- Her red magic. She keeps it for another time.

SPRITE(sprDemonQueenMagic, {.width = 20, .height = 20, .origin = {10, 10}, .frames = 8, .body = {6, 6, 14, 14}},
       [](Figure& f, int frame) {
           const double pulse = 0.6 * wave(frame, 8);
           f.group({.at = {10, 10}}, [&] {
               for (double way = 0; way < 360; way += 72)
                   f.limb(polar(3, way), polar(8.4 + pulse, way + 12), {1.6, 0.4}, Gold);
               f.ball({0, 0}, 4.6, Blood).ball({0, 0}, {2.4, 3.2 + pulse}, Bone);
           });
       });
KIND(objDemonQueenMagic, RedMagic, sprDemonQueenMagic, { damage = 2; });
