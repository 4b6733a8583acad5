#include "worlds/mind/hand_bullets.h"

#include "art/figure.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "player/player.h"
#include "player/weapons.h"
#include "runtime/chance.h"
#include "runtime/room.h"

class objclay_hurtbox_handbullet;

// ---- Their pictures: a fist, a finger that knows where it is going, a hand with too many fingers

constexpr Sprite::Shape hand_shape{.width = 14, .height = 14, .origin = {7, 7}, .frames = 2, .body = {3, 3, 11, 11}};

SPRITE(sprHandBullet, hand_shape, [](Figure& f, int frame) {
    f.limb({7, 12}, {7, 9}, 1.8, Mint).block({7, 6}, {4.2, 3.6}, Bone, 4);
    for (int finger = 0; finger < 3; finger++) f.stroke({{4 + 2.5 * finger, 5.0 + frame}, {4 + 2.5 * finger, 7}}, Bone[4]);
    f.dot({10, 7.0 - frame}, Bone[1], 2, 1);
});
SPRITE(sprHandBullet_slow, hand_shape, [](Figure& f, int frame) {
    f.limb({3, 9}, {5, 8.5}, 1.8, Mint).ball({7, 8}, {3, 2.8}, Bone);
    f.limb({8, 6.5}, {12, 5.5 - frame}, 1, Bone).dot({7, 9}, Bone[4], 2, 1);
});
SPRITE(sprHandBullet_star, hand_shape, [](Figure& f, int frame) {
    for (int finger = 0; finger < 6; finger++)
        f.limb({7, 7}, Point{7, 7} + polar(5.2 + 0.6 * (frame == finger % 2), 60 * finger), {1.4, 0.8}, Gold);
    f.ball({7, 7}, 2.8, Gold).dot({6, 6}, Ink, 2, 2);
});

// ---- The bullets: blind to terrain, and straight

class HandBullet : public Instance {
public:
    double usual_speed = 1;
    struct InRoom {
        std::string_view room;
        double speed;
    };
    std::vector<InRoom> speeds;

    void created() override {
        animation_speed = 0.1;
        double pace = usual_speed;
        for (const InRoom& special : speeds)
            if (room.name == special.room) pace = special.speed;
        move(pace, random(360));
    }
    void step() override {  // on top of its built-in motion
        x += speed_x;
        y += speed_y;
    }
    void touch() {
        create<objclay_hurtbox_handbullet>(x, y);
        destroy();
    }
    void outside_room() override { destroy(); }
    void destroyed() override {
        if (room.name == roomShadowLevel_neutralfinalboss) dust_burst(*this, sprDustgreen_1);
    }
};
OBJECT(HandBullet, Instance).touches<objPlayer>(&HandBullet::touch);

KIND(objhand_bullet, HandBullet, sprHandBullet, {
    speeds = {{roomPasFinale_phase1, 0.7}, {roomPasFinale_phase2, 0.7}, {roomPasFinale_phase3, 0.7},
              {roomPasFinale_phase4, 0.7}, {roomPasFinale_phase5, 0.5}, {roomShadowLevel_neutralfinalboss, 0.9}};
});
KIND(objhand_bullet_slow, HandBullet, sprHandBullet_slow, { usual_speed = 0.5; });

// Spins, and any blow cuts it.
class objhand_bullet_star : public HandBullet {
public:
    objhand_bullet_star() {
        speeds = {{roomPasFinale_phase2, 2}, {roomPasFinale_phase3, 2}, {roomPasFinale_phase4, 2},
                  {roomPasFinale_phase5, 0.5}};
    }
    void step() override {
        HandBullet::step();
        turn += spin;
        if (++age % 2 == 0) trail.follow(*this);
        for (const objHitBox& blow : all<objHitBox>()) {
            if (!blow.area.meets(box())) continue;
            destroy();
            break;
        }
    }
    void draw(Canvas& canvas) override {
        trail.draw(canvas, 0.7);
        draw_self(canvas);
    }

private:
    double spin = choose({-6, 6});
    int age = 0;
    PoseTrail trail{5};
};
OBJECT(objhand_bullet_star, HandBullet).sprite(sprHandBullet_star);

// Waits where it is, for whoever walks into it.
class objhand_bullet_dummy : public objEntity {
public:
    objhand_bullet_dummy() {
        grav = air_frict = ground_frict = 0;
        animation_speed = 0.1;
    }
    void touch(objPlayer& player) { contact_hit(*this, player, 1, 0, {.sound = &snd_damage, .breaks = true}); }
    void outside_room() override { destroy(); }
};
OBJECT(objhand_bullet_dummy, objEntity).sprite(sprHandBullet).touches(&objhand_bullet_dummy::touch);

// ---- Their spawners

class objhand_bullet_spawner_nodq;
class objhand_bullet_spawner_nodq2;
class objhand_bullet_spawner_nodq_blank;

HandBulletSpawner::HandBulletSpawner() { alarm[0] = 1; }

void HandBulletSpawner::alarm0() {
    create(*bullet, x, y);
    alarm[0] = period;
}

void HandBulletSpawner::step() {
    if (!boss) return;
    x = boss->x;
    y = boss->y;
}
OBJECT(HandBulletSpawner, Instance).no_sprite();

void QueensBulletSpawner::destroyed() {
    destroy_all<objhand_bullet_spawner_nodq, objhand_bullet_spawner_nodq2, objhand_bullet_spawner_nodq_blank>();
}
OBJECT(QueensBulletSpawner, HandBulletSpawner);

#define SPAWNER(name, family, what, frames) VARIANT(name, family, { bullet = &info<what>, period = frames; })
SPAWNER(objhand_bullet_spawner, HandBulletSpawner, objhand_bullet, 11);
SPAWNER(objhand_bullet_spawner2, HandBulletSpawner, objhand_bullet, 11);
SPAWNER(objhand_bullet_spawner_nodq2, HandBulletSpawner, objhand_bullet, 6);
SPAWNER(objhand_bullet_spawner_nodq_blank, HandBulletSpawner, objhand_bullet, 6);
SPAWNER(objhand_bullet_spawner_dq, QueensBulletSpawner, objhand_bullet, 12);
SPAWNER(objhand_bullet_spawner_dqSLOW, QueensBulletSpawner, objhand_bullet_slow, 26);

class objhand_bullet_spawner_nodq : public HandBulletSpawner {
public:
    objhand_bullet_spawner_nodq() { bullet = &info<objhand_bullet>, period = 6; }
    void created() override { create<objhand_bullet_spawner_nodq_blank>(x, y); }
};
OBJECT(objhand_bullet_spawner_nodq, HandBulletSpawner);

class objhand_bullet_spawner_dqstar : public QueensBulletSpawner {
public:
    objhand_bullet_spawner_dqstar() { bullet = &info<objhand_bullet_star>, period = 6; }
    void created() override { play(snd_origindemonbust); }
};
OBJECT(objhand_bullet_spawner_dqstar, QueensBulletSpawner);

class objhand_bullet_spawner_dqstarspawn : public QueensBulletSpawner {
public:
    objhand_bullet_spawner_dqstarspawn() { bullet = &info<objhand_bullet>, period = 6; }
    void created() override { create<objhand_bullet_spawner_dqstar>(x, y); }
    void destroyed() override {
        QueensBulletSpawner::destroyed();
        destroy_all<objhand_bullet_spawner_dqstar>();
    }
};
OBJECT(objhand_bullet_spawner_dqstarspawn, QueensBulletSpawner);
