// Her hands. They shoot with their fingers, and in the first phase the right one goes on with all that it has left.
#include "art/figure.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "worlds/mind/clay/hand_pictures.h"
#include "worlds/mind/clay/pieces.h"
#include "worlds/mind/hand_bullets.h"

// Runs the clay hands, above all the chain of attacks that passes between the two that shoot. The
// alarm of the left arm starts its script, which fires three balls and then sets the alarm of the
// right arm. While such an alarm counts down, step() keeps a marker up for the coming shots. In
// the first phase the right arm goes on to hand bullets, wounds and knives and ends by creating
// objtimersuck; in the third it ends with objphase3cont. The phase is not stored but read from
// whichever head exists. The other arms fire nothing and just change pose or pace.
class LeftPinwheelsWay;
class RightPinwheelsWay;
class objBloodHole;
class objBloodHoleshade;
class objBloodSpawner;
class objGunFire_Spawner;
class objRainbowBall;
class objRainbowBallright;
class objclay_armright;
class objclay_head3;
class objclay_head4;
class objclay_head5;
class objclay_head6;
class objhand_bullet_spawner;
class objhand_bullet_spawner2;
class objphase3cont;
class objtimersuck;

class ClayArm : public ClayPiece {
public:
    int side = -1;

    ClayArm() {
        anchorY = 130;
        amplitude = 5;
    }

protected:
    // Touches nothing but the sprite and the frequency, so step() can call it again and again.
    void rest(int phase, double pace) {
        sprite = &hand_pictures(side, phase).rest;
        frequency = pace;
    }
};
OBJECT(ClayArm, ClayPiece).sprite(sprclay_armleft).depth(280);

// Until they come.
class GropingHand : public Instance {
public:
    void step() override {
        age++;
        // The bullet spawners take over the same two wrists 95 frames after these hands are made:
        // the right arm's script spends 65 frames on its shots and waits 30 more.
        if (exists<objhand_bullet_spawner>()) destroy();
    }
    void draw(Canvas& canvas) override {
        // Grows from nothing to full size within groping_lasts and then stays so, while the circle
        // shrinks from radius 16 to 4. The cast keeps this from being a division of whole numbers.
        const double out = std::min(1.0, age / double(groping_lasts));
        canvas.circle(place(), 12 * (1 - out) + 4, Leaf[1], 0.5 * out);
        canvas.sprite(sprHandBullet, age / 6, x, y, {.xscale = out, .yscale = out, .turn = 25 * wave(age, 12)});
    }

private:
    int age = 0;
};
OBJECT(GropingHand, Instance).no_sprite().depth(-100);

// ---- The two that fight

class ShootingArm : public ClayArm {
public:
    double loose_pace = 0.5;
    const Type* aim = &info<LeftPinwheelsWay>;

    void step() override {
        ClayArm::step();
        // The marker appears as soon as the alarm is running, and the search for an existing one
        // keeps it from being created again on the next step.
        if (alarm[0] > 0 && !first(*aim)) create(*aim, 0, 0);
        if (is_loose() && !exists<objRainbowBall>()) rest(3, loose_pace);
        // These tests are not exclusive: if two heads exist at once, the later phase wins because
        // it is set last.
        if (exists<objclay_head4>()) rest(4, 0.3);
        if (exists<objclay_head5>()) rest(5, 0.3);
        if (exists<objclay_head6>()) rest(6, 0.3);
    }
    void alarm0() override { act(attack()); }

protected:
    virtual Script attack() { co_return; }
    static bool is_loose() { return exists<objclay_head3>(); }  // in the third phase

    // He is pointed at, three times.
    Script shoot(const Type& ball, Point fingertip) {
        // The phase is looked up once, so the whole salvo keeps one set of pictures even if the
        // head changes meanwhile.
        const HandPictures hand = hand_pictures(side, is_loose() ? 3 : 1);
        sprite = &hand.shoot;
        co_await after(10);
        // Balls leave at frames 10, 20 and 30. The last one is followed by a pause of 30 instead
        // of 5, so the script takes 65 frames: 10 + 10 + 10 + 35.
        for (int left = 2; left >= 0; left--) {
            sprite = &hand.recoil;
            create(ball, fingertip.x, fingertip.y);
            play(snd_reddust);
            co_await after(5);
            sprite = &hand.shoot;
            co_await after(left > 0 ? 5 : 30);
        }
        sprite = &hand.rest;
    }
};
OBJECT(ShootingArm, ClayArm);

class objclay_armleft : public ShootingArm {
    Script attack() override {
        if (is_loose()) destroy_all<objhand_bullet_spawner>();
        co_await shoot(info<objRainbowBall>, {108, 140});
        co_await after(30);
        // Hands the turn to the other arm. The 20 frames are also the time in which its marker is
        // put up before its script begins.
        set_alarm<objclay_armright>(0, 20);
    }
};
OBJECT(objclay_armleft, ShootingArm);

class objclay_armright : public ShootingArm {
public:
    objclay_armright() {
        side = 1;
        aim = &info<RightPinwheelsWay>;
        loose_pace = 0.3;
    }

private:
    Script attack() override {
        if (is_loose())
            destroy_all<objhand_bullet_spawner2>();
        else
            create_two<GropingHand>(left_wrist, right_wrist);
        co_await shoot(info<objRainbowBallright>, {245, 138});
        if (is_loose()) {
            create<objphase3cont>(0, 0);
            co_return;
        }
        co_await after(30);
        create_two<objhand_bullet_spawner>(left_wrist, right_wrist);
        play(redcrossspawn);
        co_await after(30);
        // The first three wounds are of the lit kind and the last three of the shaded one, so the
        // order of the entries in wounds matters.
        for (int i = 0; i < 6; i++)
            create(i < 3 ? info<objBloodHole> : info<objBloodHoleshade>, wounds[i].x, wounds[i].y);
        // The length of the glance is taken off here and waited for below, so the knives start 450
        // frames after the wounds open, whatever glance_lasts is.
        co_await after(450 - glance_lasts);
        create_two<KnifeGlance>(before_left_eye, before_right_eye);
        co_await after(glance_lasts);
        create_two<objGunFire_Spawner>(before_left_eye, before_right_eye);
        destroy_all<objhand_bullet_spawner>();
        co_await after(300);
        // The drip spawners have to be named as well: a wound creates its spawner as a separate
        // instance and does not take it along when it goes.
        destroy_all<objBloodHole, objBloodHoleshade, objBloodSpawner, objhand_bullet_spawner, objGunFire_Spawner>();
        create<objtimersuck>(0, 0);
    }
};
OBJECT(objclay_armright, ShootingArm).sprite(sprclay_armright);

// ---- The two that are past it

class objclay_armleft6 : public ClayArm {
public:
    objclay_armleft6() { frequency = 0; }
    // The left arm starts with a frequency of 0 and gets 0.5 after 100 frames; the right one below
    // stays at 0.
    void created() override { alarm[0] = 100; }
    void alarm0() override { frequency = 0.5; }
};
OBJECT(objclay_armleft6, ClayArm).sprite(sprclay_armleft_6);

class objclay_armright6 : public ClayArm {
public:
    objclay_armright6() { frequency = 0; }
};
OBJECT(objclay_armright6, ClayArm).sprite(sprclay_armright_6);

// ---- Hands that only hang there, with a stiff gesture

class HangingArm : public ClayArm {
public:
    double third_pace = 0.5, fourth_pace = 0.7;

    HangingArm() {
        frequency = 0.7;
        // With the animation stopped, the frame that each variant sets below is the gesture it
        // keeps.
        animation_speed = 0;
    }
    void step() override {
        ClayArm::step();
        if (exists<objclay_head3>())
            rest(3, third_pace);
        else if (exists<objclay_head4>())
            rest(4, fourth_pace);
    }
};
OBJECT(HangingArm, ClayArm);

VARIANT(objclay_armleft_bulletspawner, HangingArm, { frame = 13; });
VARIANT(objclay_armright_bulletspawner, HangingArm, {
    side = 1;
    frame = 12;
    third_pace = 0.3;
    fourth_pace = 0.8;
}).sprite(sprclay_armright);

class objBlood;

// Bleeds without end.
class objclay_bloodsplat : public Instance {
public:
    void step() override {
        for (int drop = 0; drop < 40; drop++) create<objBlood>(x, y);
    }
};
OBJECT(objclay_bloodsplat, Instance).no_sprite();
