/*
 * Sends small hands and stars flying from spawners that rearm their own alarm. A spawner creates
 * its bullet where it stands, and the bullet picks a random direction; for the usual hands and the
 * stars, speed comes from a table looked up by room. A flying bullet does no damage itself: when
 * it touches the player it leaves a hurt box in its place and is gone. The queen's spawners also
 * clear away the ownerless ones when they are destroyed, so ending one of hers can silence
 * several.
 */
#include "worlds/mind/hand_bullets.h"

#include "art/figure.h"
#include "art/pixels.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "player/player.h"
#include "player/weapons.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/room_names.h"

class objclay_hurtbox_handbullet;

// ---- Their pictures: white gloves that help themselves, one that is in no hurry, one with fingers all round

constexpr Sprite::Shape hand_shape{.width = 14, .height = 14, .origin = {7, 7}, .frames = 2, .body = {5, 5, 9, 9}};

SPRITE(sprHandBullet, hand_shape, [](Pixels& p, int frame) {
    p.draw(R"(
..#..#..#..... ..............
.#w##w##w#.... ..............
.#1##1##1#.... ..............
.#12#12#12#... ..##.##.##....
.#12#12#12##.. .#w1#w1#w1#...
.#11#11#12#w#. .#11#11#112##.
.#111111122w#. .#12#12#1221w#
.#111111122#.. .#111111122w#.
..#11111122#.. ..#1111122##..
...#111222#... ...#111222#...
..#55#66#77#.. ..#55#66#77#..
..#55666677#.. ..#55666677#..
...########... ...########...
)",
           frame, {Bone, Leaf});
});
// The same, smaller and larger. Each size has a drawing, since a picture that is stretched shows it.
constexpr Sprite::Shape sized_shape(int size) {
    // The harmful square is 2/7 of the picture: 5 to 9 at size 14, just as in hand_shape, and 10
    // to 18 at size 28.
    const double middle = size / 2.0, harms = size / 7.0;
    return {.width = size,
            .height = size,
            .origin = {middle, middle},
            .frames = 2,
            .body = {middle - harms, middle - harms, middle + harms, middle + harms}};
}
constexpr auto grown = [](Picture& picture, int frame) {
    Figure f(picture);
    // Everything inside is measured on a picture of 14 pixels; at width 21 it is drawn 1.5 times
    // as large.
    f.group({.scale = picture.width / 14.0}, [&] {
        const double curl = 1.6 * frame;  // it grabs
        f.limb({9, 9}, {12.2, 6.6 + curl}, 1.1, Bone);
        for (int finger = 0; finger < 3; finger++)
            f.limb({3.4 + 2.7 * finger, 8}, {2.7 + 3 * finger, 1.8 + curl + (finger == 1 ? -0.4 : 0.3)}, 1.15, Bone);
        f.block({6, 8.6}, {4.1, 2.8}, Bone, 4).block({6, 11.8}, {3.7, 1.4}, Leaf, 5);
    });
};
SPRITE(sprHandBullet_9, sized_shape(9), [](Pixels& p, int frame) {
    p.draw(R"(
.#.#.#... .........
#w#w#w#.. .##.##...
#w1w1w#.. #ww#ww#..
#w1w1w##. #w1w1w##.
#w1111w1# #w1111w1#
.#1112##. .#1112##.
.#5566#.. .#5566#..
.#5566#.. .#5566#..
..####... ..####...
)",
           frame, {Bone, Leaf});
});
SPRITE(sprHandBullet_18, sized_shape(18), grown);
SPRITE(sprHandBullet_21, sized_shape(21), grown);
SPRITE(sprHandBullet_28, sized_shape(28), grown);

SPRITE(sprHandBullet_slow, hand_shape, [](Pixels& p, int frame) {
    p.draw(R"(
...######..... ...######.....
..#556677#.... ..#556677#....
..#566677#.... ..#566677#....
..#111122##... ..#111122##...
.#1111112w#... .#1111112w#...
.#11111122w#.. .#11111122w#..
.#1111112#w#.. .#1111112#w#..
.#12#1#12##... .#12#1#12##...
.#12##.#12#... ..#12##12#....
#w2#...#12#... ..#12##12#....
.##.....#w2#.. ...#w##w#.....
.........##... ....#..#......
)",
           frame, {Sea, Bone});
});
SPRITE(sprHandBullet_star, hand_shape, [](Figure& f, int frame) {
    for (int finger = 0; finger < 6; finger++) {
        // The fingers shorten by turns, the even ones in frame 0 and the odd ones in frame 1, from
        // 5.6 to 4.7, so that the star seems to wriggle.
        const Point tip = Point{7, 7} + polar(5.6 - 0.9 * (frame == finger % 2), 60 * finger + 30);
        f.limb({7, 7}, tip, {1.7, 0.9}, Gold).dot(tip - Point{0.5, 0.5}, White);
    }
    f.ball({7, 7}, 3, Gold).stroke({{5, 7}, {7, 8}, {8, 6}}, Gold[4]);
});

// ---- The bullets: blind to terrain, and straight

constexpr int out_of_a_wrist = 36;  // frames: to see one, and to step aside

// Half of what they go in a frame; for how many frames the clay head's grow out of a wrist, and harm nobody who stands
// beside it; and their picture, since she begins with small ones.
static constexpr struct Pace {
    std::string_view room;
    double hand, star;
    int grows_for = 0;
    const Sprite* picture = &sprHandBullet;
} paces[] = {
    {roomPasFinale_phase1, 0.7, 1, out_of_a_wrist, &sprHandBullet_9},
    {roomPasFinale_phase2, 0.7, 2, out_of_a_wrist, &sprHandBullet_18},
    {roomPasFinale_phase3, 0.7, 2, out_of_a_wrist, &sprHandBullet_18},
    {roomPasFinale_phase4, 0.7, 2, out_of_a_wrist, &sprHandBullet_21},
    {roomPasFinale_phase5, 0.5, 0.5, out_of_a_wrist, &sprHandBullet_28},
    {roomShadowLevel_neutralfinalboss, 0.9, 1},
};

static Pace pace_here() {
    const auto* here = std::ranges::find(paces, room.name, &Pace::room);
    // A room that is not listed gets pace 1 for both kinds, the plain picture and no time to grow.
    return here == std::end(paces) ? Pace{room.name, 1, 1} : *here;
}

class HandBullet : public Instance {
public:
    double pace = 1;

    HandBullet() { animation_speed = 0.1; }
    // Reads pace, so a kind of bullet has to set it while it is being constructed; later changes
    // do not alter the flight.
    void created() override { move(pace, random(360)); }
    void step() override {  // on top of its built-in motion
        // Adds the speed a second time, so a pace of 0.7 covers 1.4 pixels a frame. A derived
        // step() that leaves out this one flies at half speed.
        x += speed_x;
        y += speed_y;
    }
    virtual void touch() {
        create<objclay_hurtbox_handbullet>(x, y);
        destroy();
    }
    void outside_room() override { destroy(); }
    // Runs however the bullet ends, so in that room it bursts into dust on leaving the room as
    // well as on a touch.
    void destroyed() override {
        if (room.name == roomShadowLevel_neutralfinalboss) dust_burst(*this, sprDustgreen_1);
    }
};
OBJECT(HandBullet, Instance).touches<objPlayer>(&HandBullet::touch);

class objhand_bullet : public HandBullet {
public:
    objhand_bullet() {
        pace = here.hand;
        sprite = here.picture;
        // Already here, or the bullet would show at full size before its first step.
        grow();
    }
    void step() override {
        HandBullet::step();
        age++;
        grow();
    }
    void touch() override {
        // A touch that comes too early is ignored and does not use the bullet up; it flies on and
        // can harm later.
        if (age >= here.grows_for) HandBullet::touch();
    }

private:
    const Pace here = pace_here();
    int age = 0;

    // With 36 frames to grow it starts at 6/42, a seventh of its size, is half grown at age 15 and
    // full at 36, where the cap holds it. With 0 frames it is 6/6, full at once, and the added 6
    // keeps the divisor from being 0.
    void grow() { stretch.x = stretch.y = std::min(1.0, (age + 6) / (here.grows_for + 6.0)); }
};
OBJECT(objhand_bullet, HandBullet).sprite(sprHandBullet);
KIND(objhand_bullet_slow, HandBullet, sprHandBullet_slow, { pace = 0.5; });

// Spins, and any blow cuts it.
class objhand_bullet_star : public HandBullet {
public:
    objhand_bullet_star() { pace = pace_here().star; }
    void step() override {
        HandBullet::step();
        turn += spin;
        if (++age % 2 == 0) trail.follow(*this);
        for (const objHitBox& blow : all<objHitBox>()) {
            if (!blow.area.meets(box())) continue;
            destroy();
            // One blow is enough; several in the same frame must not destroy it again.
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

// The first bullet comes after one frame instead of a whole period. Neither bullet nor period has
// a value yet, so every kind of spawner must set both before this alarm rings.
HandBulletSpawner::HandBulletSpawner() { alarm[0] = 1; }

void HandBulletSpawner::alarm0() {
    create(*bullet, x, y);
    // Rearms itself, so the stream goes on until the spawner is destroyed.
    alarm[0] = period;
}

void HandBulletSpawner::step() {
    // Without a boss it stays where it was placed.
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
    // The companion has the same period, so two hands leave every 6 frames. It is of a plainer
    // kind that creates no companion, which ends the chain.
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
        // Overriding hides the sweep of ownerless spawners, so it has to be called by name. The
        // next line takes every star spawner, not just the one created above.
        QueensBulletSpawner::destroyed();
        destroy_all<objhand_bullet_spawner_dqstar>();
    }
};
OBJECT(objhand_bullet_spawner_dqstarspawn, QueensBulletSpawner);
