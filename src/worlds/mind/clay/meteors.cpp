// Lumps of clay with a grudge rain down fixed columns, in a fixed rhythm: outside, then middle and between by turns.
#include "worlds/mind/queen/meteors.h"
#include "effects/effects.h"
#include "enemies/shots.h"
#include "music/sounds.h"
#include "physics/gaits.h"
#include "physics/pieces.h"
#include "runtime/room.h"
#include "runtime/sound.h"
#include "state/room_names.h"
#include "worlds/mind/clay/head_pictures.h"
#include "worlds/mind/clay/pieces.h"
#include "worlds/mind/thorns.h"

// Runs a timed shower of clay lumps. A MeteorChain works through a fixed list of columns and makes
// an objDemonicMeteor_hold for each; that slides into view, waits, and puts a falling
// objDemonicMeteor_clay in its own place. When the list is done the chain announces what comes
// next, waits groping_lasts frames and destroys itself, and destroyed() in two of the chains
// passes the fight on. The room's name picks the size of the lumps and what follows
// objmeteorchain.
class objChainHitBox;
class objclay_head4;
class objfleshthornspawn;
class objhand_bullet_spawner;
class objhand_bullet_spawner2;
class objmeteorchain2;
class objtimersuck;

// ---- Pictures

constexpr Sprite::Shape lump_shape(int size, double harms) {  // so far from its middle
    // harms is half the side of the square that hurts. A size of 26 with harms 9 has its origin at
    // 13 and a body from 4 to 22; 40 with 13 gives 7 to 33, no wider than 32 with 13.
    const double middle = size / 2.0;
    return {.width = size,
            .height = size,
            .origin = {middle, middle},
            .frames = 4,
            .body = {middle - harms, middle - harms, middle + harms, middle + harms}};
}

// Baked black outside, and still hot within: so they stand out from her. Asleep until it falls.
static auto lump(bool awake) {
    return [awake](Picture& picture, int frame) {
        static constexpr ClayColour crust = clay_of({0x80586a, 0x4c3248, 0x34203a, Ink});
        // roll is the one thing here that depends on the frame. Asleep it is 0, so the four
        // pictures of a sleeping lump are drawn from the same numbers.
        const double size = picture.width, middle = size / 2, roll = awake ? 0.1 * size * wave(frame, 4) : 0;
        auto at = [&](double x, double y) { return Point{middle + size * x, middle + size * y}; };
        Sculpture s(picture.width, picture.height);
        s.mass({middle, middle}, middle - 3, middle - 3, crust);
        s.mass(at(-0.18, -0.2) + Point{roll, 0}, {0.2 * size, 0.15 * size}, middle - 2, crust, 30);
        s.unevenness(4, size / 5, 3);
        picture = s.fired();

        Figure f(picture);
        f.outline(Ember[1]);
        for (const std::vector<Point>& crack : {std::vector{at(-0.36, 0.1), at(-0.26, 0.18), at(-0.28, 0.3)},
                                                {at(0.36, -0.02), at(0.26, 0.12), at(0.28, 0.22), at(0.18, 0.32)},
                                                {at(0.02, -0.38), at(0.06, -0.26), at(0.01, -0.2), at(0.05, -0.12)},
                                                {at(0.06, -0.26), at(0.18, -0.24)}}) {
            if (size > 30) f.group({.at = {-1, -1}}, [&] { f.stroke(crack, Ember[1], 3); });
            f.stroke(crack, Gold[1]);
        }
        // For a size of 40, wide is 6 and the eyes start at x 10 and 23, floored from 10.2 and
        // 23.8 to sit on whole pixels. The halves and thirds of wide below are whole-number
        // divisions: 3 and 2.
        const int wide = whole(0.15 * size);
        for (double side : {-1, 1}) {
            const Point eye{std::floor(middle + 0.17 * size * side - wide / 2.0), std::floor(middle - 0.08 * size)};
            if (awake)  // in no good mood
                f.dot(eye, White, wide, wide)
                    .dot(eye + Point{wide / 4.0, wide / 2.0}, Ink, wide / 2, wide / 2)
                    .stroke({eye + Point{side < 0 ? -1.0 : wide, -1}, eye + Point{side < 0 ? wide : -1.0, 1}}, Ink,
                            wide / 3);
            else
                f.dot(eye + Point{0, wide / 2.0}, Gold[1], wide);
        }
        if (awake) f.dot({middle - wide / 2.0, middle + 0.18 * size}, Gold[1], wide, wide / 3);
    };
}
SPRITE(sprDemonicMeteor_hold, lump_shape(26, 9), lump(false));
SPRITE(sprDemonicMeteor_clay, lump_shape(26, 9), lump(true));
// Under the press nobody fits between two of them, and in the kiln they have risen.
SPRITE(sprDemonicMeteor_hold3, lump_shape(32, 13), lump(false));
SPRITE(sprDemonicMeteor_clay3, lump_shape(32, 13), lump(true));
SPRITE(sprDemonicMeteor_hold5, lump_shape(40, 13), lump(false));
SPRITE(sprDemonicMeteor_clay5, lump_shape(40, 13), lump(true));

static bool under_the_press() { return room.name == roomPasFinale_phase3; }
static bool in_the_kiln() { return room.name == roomPasFinale_phase5; }

static void grow(Instance& lump, const Sprite& pressed, const Sprite& baked) {
    if (under_the_press()) lump.sprite = &pressed;
    if (in_the_kiln()) lump.sprite = &baked;
}

// ---- A meteor

class objDemonicMeteor_clay : public Shot {
public:
    objDemonicMeteor_clay() {
        hp = 2;
        animation_speed = 0.1;
        move_speed = 50;
        grav = 0.5;
        ground_frict = ground_acc = sluggish;
        air_acc = 0;
        y_bounce = 0.25;
        damage = 2;
        knockback = 0;
        contact.lift = 1;
        // Gravity pulls for 30 frames; then alarm0 sets it to 0, and the lump gains no more speed
        // from it.
        alarm[0] = 30;
        grow(*this, sprDemonicMeteor_clay3, sprDemonicMeteor_clay5);
    }
    void alarm0() override { grav = 0; }
    void end_step() override {
        Shot::end_step();
        if (collide_y) destroy();
    }
    // Runs whether the lump lands or meets objChainHitBox, so both ends give the same crumbs, dust
    // and sound.
    void destroyed() override {
        for (int i = 0; i < 30; i++) {
            objEnemyPiece& crumb = create<objEnemyPiece>(x, y);
            crumb.sprite = &sprDemonicMeteor_pieces_1;
            crumb.tint = 0x907880;
            crumb.fade = 0.25;  // soon gone: they harm nobody, and hide what does
            inherit_speed(crumb, *this);
        }
        dust_puff(x, y);
        // Two or four lumps can land together; one sound does for them all.
        if (!playing(snd_greenmeteor)) play(snd_greenmeteor);
    }
};
OBJECT(objDemonicMeteor_clay, Shot)
    .sprite(sprDemonicMeteor_clay)
    .touches<objChainHitBox>(&objDemonicMeteor_clay::destroy);

// Comes into view, and waits for a moment.
class objDemonicMeteor_hold : public ClayAttack {
public:
    void created() override {
        grow(*this, sprDemonicMeteor_hold3, sprDemonicMeteor_hold5);
        act(wake_up());
    }

private:
    // Made at y -16, it sinks 3 pixels a frame for 13 frames, 39 in all, to about y 23, and hangs
    // there for 10. So a lump starts to fall 24 frames after its row is called.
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
OBJECT(objDemonicMeteor_hold, ClayAttack).sprite(sprDemonicMeteor_hold);

// ---- The rain

class MeteorChain : public Instance {
public:
    void created() override { act(rain()); }

protected:
    // Called groping_lasts frames before the chain ends, so that a warning begun here has run its
    // time when the next attack starts.
    virtual void announce_what_follows() const {}

private:
    struct Drops {
        std::vector<double> columns;
        int pause;
    };
    Script rain() {
        // The two middle columns are 35 apart: bodies 18 wide leave 17 pixels between them, bodies
        // 26 wide leave 9.
        const std::vector<double> outer{60, 290}, middle{157, 192}, between{95, 126, 223, 254};
        // Each pause is the wait after its row. The last is 40 - 30 = 10, because another 30
        // frames are waited after the announcement, so the final row still gets its 40.
        // groping_lasts must not grow past 40.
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
    // The warning has to match what objmeteorchain2 does: the hands feel their way out at the same
    // wrists where the spawners appear, and the ground heaves at 14, 205, where the thorns come
    // up.
    void announce_what_follows() const override {
        if (under_the_press())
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
// Plain rain, with no warning and no successor. It still waits the last 30 frames before it goes.
VARIANT(objmeteorchainclean2, MeteorChain, {});

// What follows: small hands under the press, elsewhere thorns and the end.
class objmeteorchain2 : public Instance {
public:
    void created() override {
        if (under_the_press()) {
            create<objhand_bullet_spawner>(81, 168);
            create<objhand_bullet_spawner2>(287, 168);
            destroy();
        } else {
            act(go_on());
        }
    }

private:
    // The thorns stand from frame 1 to frame 251, then come 100 frames of rest, and objtimersuck
    // arrives at frame 351.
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
