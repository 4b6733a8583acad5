// The queen's crosses. In waves, cutlery spins across the arena: knives low, on a thread that shows their way, and
// serving spoons high, which scatter hands. Apart from these, two red stitches with their needles still in them.
#include "art/figure.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "physics/senses.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"

class objChainHitBox;
class objclay_hurtbox_handbullet;
class objhand_bullet;

namespace {

constexpr double high = 32, low = 176;  // where the waves cross the arena
constexpr double left_of_it = -32, right_of_it = 384;
constexpr double wave_speed = 2, stitch_speed = 1;
constexpr int between_waves = 250, between_hands = 6;  // frames

// What spins is followed by so many copies, each these frames behind the next.
constexpr int copies = 15, between_copies = 3;

}

// ---- Pictures

static constexpr Sprite::Shape cross_shape{.width = 24, .height = 24, .origin = {12, 12}, .body = {7, 7, 17, 17}};

SPRITE(sprQueensKnives, cross_shape, [](Figure& f, int) {
    for (double way : {45, 135})
        f.group({.at = {12, 12}, .tilt = way}, [&] {
            f.limb({-10, 0}, {-3, 0}, 1.3, Blood);
            f.flat({{-3, -2}, {7, -2}, {11, 0}, {7, 2}, {-3, 2}}, Steel[2]);
            f.flat({{-3, -2}, {7, -2}, {11, 0}, {-3, 0}}, White);
        });
});

SPRITE(sprQueensSpoons, cross_shape, [](Figure& f, int) {
    for (double way : {45, 135})
        f.group({.at = {12, 12}, .tilt = way}, [&] {
            f.limb({-10, 0}, {4, 0}, 1.2, Gold).ball({7, 0}, {4, 3}, Gold).ball({7, 0}, {2.2, 1.5}, Gold[4]);
        });
});

SPRITE(sprQueensStitch, cross_shape, [](Figure& f, int) {
    for (double way : {45, 135})
        f.group({.at = {12, 12}, .tilt = way}, [&] {
            f.limb({-11, 0}, {11, 0}, {1.2, 0.6}, White).limb({-6, 0}, {6, 0}, 2.8, Blood[2]);
            f.line({{-7, 0}, {7, 0}}, Cream, 2);  // it glows, or it would be lost on her tablecloth
        });
});

// ---- What all of them have in common

template <class Body>
class Cross : public Body {
public:
    void step() override {
        if (++age % between_copies == 0) trail.follow(*this);
        this->turn += spin;
    }
    void destroyed() override { dust_burst(*this, sprDustred); }
    void draw(Canvas& canvas) override {
        trail.draw(canvas, 0.6);
        this->draw_self(canvas);
    }

private:
    double spin = choose({-6, 6});
    int age = 0;
    PoseTrail trail{copies};
};

// ---- The waves

class CrossBullet : public Cross<Instance> {
public:
    double way = 0;  // degrees
    int hands = 0;   // that it lets go at a time

    void created() override {
        dust_burst(*this, sprDustgreen);
        move(wave_speed, way);
        if (hands > 0) alarm[0] = 1;
    }
    void alarm0() override {
        for (int i = 0; i < hands; i++) create<objhand_bullet>(x, y);
        alarm[0] = between_hands;
    }
    void outside_room() override {
        if (has_flown_off(*this, wave_speed * copies * between_copies)) remove();  // with all that trails behind it
    }
};
OBJECT(CrossBullet, Instance).touches<objChainHitBox>(&Instance::destroy);

KIND(objDemonQueen_CrossBullet1, CrossBullet, sprQueensSpoons, { way = 270, hands = 2; });
KIND(objDemonQueen_CrossBullet2, CrossBullet, sprQueensSpoons, { way = 90, hands = 2; });
KIND(objDemonQueen_CrossBullet4, CrossBullet, sprQueensSpoons, { way = 0, hands = 1; });
KIND(objDemonQueen_CrossBullet4_left, CrossBullet, sprQueensSpoons, { way = 180, hands = 1; });

class Knives : public CrossBullet {
public:
    void touch() {
        if (const objPlayer1* player = first<objPlayer1>()) create<objclay_hurtbox_handbullet>(player->x, player->y);
    }
    void draw(Canvas& canvas) override {
        for (double stitch = 2; stitch < room.width; stitch += 8)  // those that it has not cut yet
            if ((stitch - x) * speed_x > 0) canvas.line({stitch, y}, {stitch + 4, y}, Blood[1], 0.7);
        CrossBullet::draw(canvas);
    }
};
OBJECT(Knives, CrossBullet).touches<objPlayer>(&Knives::touch);

KIND(objDemonQueen_CrossBullet3, Knives, sprQueensKnives, { way = 180; });
KIND(objDemonQueen_CrossBullet3_right, Knives, sprQueensKnives, { way = 0; });

// She waits until it is gone.
class objCrossBulletControl : public Instance {
public:
    void created() override { act(lay_the_table()); }

private:
    Script lay_the_table() {
        knives_from_the_right();
        play(snd_greenmeteor);
        co_await after(between_waves);
        knives_from_the_left();
        play(snd_greenmeteor);
        co_await after(between_waves);
        knives_from_the_right();
        knives_from_the_left();
        play(snd_greenmeteor);
        co_await after(between_waves);
        destroy();
    }
    static void knives_from_the_right() {
        create<objDemonQueen_CrossBullet3>(right_of_it, low);
        create<objDemonQueen_CrossBullet4>(left_of_it, high);
    }
    static void knives_from_the_left() {
        create<objDemonQueen_CrossBullet4_left>(right_of_it, high);
        create<objDemonQueen_CrossBullet3_right>(left_of_it, low);
    }
};
OBJECT(objCrossBulletControl, Instance).no_sprite();

// ---- The red ones fly at him, once, and one blow breaks them

class RedCross : public Cross<objEntity> {
public:
    RedCross() {
        grav = 0;
        y_bounce = 0.25;
        animation_speed = 1;
    }
    void created() override {
        objEntity::created();
        const objPlayer1* player = first<objPlayer1>();
        if (!player) return destroy();
        move_toward(player->place(), stitch_speed);
        dust_burst(*this, sprDustred, 1.5);
    }
    void step() override {
        Cross::step();
        if (take_damage > 0) play(snd_iceblow);
    }
    void touch(objPlayer& player) { contact_hit(*this, player, 2, 3, {.lift = 1, .breaks = true}); }
    void outside_room() override { destroy(); }
};
OBJECT(RedCross, objEntity)
    .sprite(sprQueensStitch)
    .touches(&RedCross::touch)
    .touches<objChainHitBox>(&Instance::destroy);

class objDemonQueen_Cross : public RedCross {
public:
    void created() override {
        RedCross::created();
        play(redcrossspawn);
    }
};
OBJECT(objDemonQueen_Cross, RedCross);
VARIANT(objDemonQueen_Cross_2, RedCross, {});
