// Lumps of clay with a grudge rain down fixed columns, in a fixed rhythm: outside, then middle and between by turns.
#include "worlds/mind/queen/meteors.h"
#include "effects/effects.h"
#include "enemies/shots.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "runtime/room.h"
#include "runtime/sound.h"
#include "state/room_names.h"
#include "worlds/mind/clay/head_pictures.h"
#include "worlds/mind/clay/pieces.h"
#include "worlds/mind/thorns.h"

class objChainHitBox;
class objclay_head4;
class objfleshthornspawn;
class objhand_bullet_spawner;
class objhand_bullet_spawner2;
class objmeteorchain2;
class objtimersuck;

// ---- Pictures

constexpr Sprite::Shape lump_shape{.width = 26, .height = 26, .origin = {13, 13}, .frames = 4, .body = {4, 4, 22, 22}};
constexpr Sprite::Shape swollen_shape{
    .width = 40, .height = 40, .origin = {20, 20}, .frames = 4, .body = {7, 7, 33, 33}};

// Asleep until it falls.
static auto lump(bool awake) {
    return [awake](Picture& picture, int frame) {
        const ClayAge& age = clay_ages[2];
        const double roll = awake ? 3 * wave(frame, 4) : 0;
        Sculpture s(26, 26);
        s.mass({13, 13}, {10.5, 10}, 11, age.skin).mass({8 + roll, 8}, {5, 4}, 12, age.skin, 30);
        s.unevenness(4, 5, 2).cut({{5, 17 + roll}, {9, 20}, {8, 24}}, 1.2, 4).thumb({19, 19 - roll}, 4, 60);
        picture = s.fired();
        Figure f(picture);
        f.outline({});
        for (double x : {8, 15}) {
            if (awake)
                f.dot({x, 12}, White, 4, 3).dot({x + 1, 13}, Ink, 2, 2);
            else
                f.dot({x, 14}, Ink, 4);
        }
        if (awake) f.stroke({{7, 10}, {11, 11}}, Ink).stroke({{15, 11}, {19, 10}}, Ink);
        f.stroke({{10, 19}, {12, 18}, {14, 18}, {16, 19}}, Ink);
    };
}
// In the kiln they have risen, and glow through their cracks.
static auto swollen(bool awake) {
    return [awake](Picture& picture, int frame) {
        const ClayAge& age = clay_ages[4];
        const double roll = awake ? 4 * wave(frame, 4) : 0;
        Sculpture s(40, 40);
        s.mass({20, 20}, {17, 16}, 17, age.skin).mass({12 + roll, 12}, {8, 6}, 18, age.skin, 30);
        s.unevenness(4, 8, 3).thumb({29, 29 - roll}, 5, 60).dried(age.cracks);
        picture = s.fired();
        Figure f(picture);
        f.outline({});
        for (double x : {12, 23}) {
            if (awake)
                f.dot({x, 18}, White, 6, 5).dot({x + 2, 20}, Ink, 2, 3);
            else
                f.dot({x, 21}, Ink, 6);
        }
        if (awake) f.line({{11, 14}, {17, 16}}, Ink).line({{23, 16}, {29, 14}}, Ink);
        f.ball({20, 29}, {4, awake ? 3.0 : 1.0}, Ink);
    };
}
SPRITE(sprDemonicMeteor_hold, lump_shape, lump(false));
SPRITE(sprDemonicMeteor_clay, lump_shape, lump(true));
SPRITE(sprDemonicMeteor_hold5, swollen_shape, swollen(false));
SPRITE(sprDemonicMeteor_clay5, swollen_shape, swollen(true));

static bool in_the_kiln() { return room.name == roomPasFinale_phase5; }

// ---- A meteor

class objDemonicMeteor_clay : public Shot {
public:
    objDemonicMeteor_clay() {
        hp = 2;
        animation_speed = 0.1;
        move_speed = 50;
        grav = 0.5;
        ground_frict = ground_acc = 0.09;
        air_acc = 0;
        y_bounce = 0.25;
        damage = 2;
        knockback = 0;
        contact.lift = 1;
        alarm[0] = 30;
        if (in_the_kiln()) sprite = &sprDemonicMeteor_clay5;
    }
    void alarm0() override { grav = 0; }
    void end_step() override {
        Shot::end_step();
        if (collide_y) destroy();
    }
    void destroyed() override {
        for (int i = 0; i < 30; i++) {
            objEnemyPiece& crumb = create<objEnemyPiece>(x, y);
            crumb.sprite = &sprDemonicMeteor_pieces_1;
            crumb.fade = 0.1;  // soon gone, or the thorns would run below a heap of them
            inherit_speed(crumb, *this);
        }
        dust_puff(x, y);
        if (!playing(snd_greenmeteor)) play(snd_greenmeteor);
    }
};
OBJECT(objDemonicMeteor_clay, Shot)
    .sprite(sprDemonicMeteor_clay)
    .touches<objChainHitBox>(&objDemonicMeteor_clay::destroy);

// Comes into view, and waits for a moment.
class objDemonicMeteor_hold : public Instance {
public:
    void created() override {
        if (in_the_kiln()) sprite = &sprDemonicMeteor_hold5;
        act(wake_up());
    }

private:
    Script wake_up() {
        co_await after(1);
        move(3, 270);
        co_await after(13);
        halt();
        co_await after(10);
        create<objDemonicMeteor_clay>(x, y);
        destroy();
    }
};
OBJECT(objDemonicMeteor_hold, Instance).sprite(sprDemonicMeteor_hold);

// ---- The rain

class MeteorChain : public Instance {
public:
    void created() override { act(rain()); }

protected:
    virtual void announce_what_follows() const {}

private:
    struct Drops {
        std::vector<double> columns;
        int pause;
    };
    Script rain() {
        const std::vector<double> outer{60, 290}, middle{157, 192}, between{95, 126, 223, 254};
        const Drops drops[] = {{outer, 50},
                               {outer, 30},
                               {middle, 40},
                               {between, 40},
                               {middle, 30},
                               {between, 30},
                               {middle, 30},
                               {between, 30},
                               {middle, 30},
                               {between, 30},
                               {middle, 40 - groping_lasts}};
        co_await after(1);
        for (const auto& [columns, pause] : drops) {
            for (double column : columns) create<objDemonicMeteor_hold>(column, -16);
            co_await after(pause);
        }
        announce_what_follows();
        co_await after(groping_lasts);
        destroy();
    }
};
OBJECT(MeteorChain, Instance).no_sprite();

class objmeteorchain : public MeteorChain {
public:
    void destroyed() override { create<objmeteorchain2>(0, 0); }
    void announce_what_follows() const override {
        if (room.name == roomPasFinale_phase3)
            create_two<GropingHand>(left_wrist, right_wrist);
        else
            heave_ground(info<objfleshthornspawn>, left_end);
    }
};
class objmeteorchainclean : public MeteorChain {
public:
    void destroyed() override { set_alarm<objclay_head4>(6, 1); }
    void announce_what_follows() const override { create_two<GropingHand>(left_wrist, right_wrist); }
};
OBJECT(objmeteorchain, MeteorChain);
OBJECT(objmeteorchainclean, MeteorChain);
VARIANT(objmeteorchainclean2, MeteorChain, {});

// What follows: small hands in the third fight, elsewhere thorns and the end.
class objmeteorchain2 : public Instance {
public:
    void created() override {
        if (room.name == roomPasFinale_phase3) {
            create<objhand_bullet_spawner>(81, 168);
            create<objhand_bullet_spawner2>(287, 168);
            destroy();
        } else {
            act(go_on());
        }
    }

private:
    Script go_on() {
        co_await after(1);
        create<objfleshthornspawn>(14, 205);
        co_await after(250);
        destroy_all<objfleshthornspawn>();
        co_await after(100);
        create<objtimersuck>(0, 0);
    }
};
OBJECT(objmeteorchain2, Instance).no_sprite();
