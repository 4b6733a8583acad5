// What each of the six heads does in its phase.
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "player/death.h"
#include "runtime/canvas.h"
#include "state/globals.h"
#include "worlds/mind/clay/head_pictures.h"
#include "worlds/mind/clay/heart_pictures.h"
#include "worlds/mind/clay/pieces.h"
#include "worlds/mind/thorns.h"

// Runs the fight from the side of her head, with one class for each phase. ClayPiece gives them
// their hovering, and ClayHead prepares the pictures and starts fight, which each head overrides
// with a script of waits and attacks. Some scripts end by setting an alarm on another object, and
// in the third and fourth phase alarms on the head carry the fight on. LastHead leaves two hooks
// for sound, so that a silent twin can share its script. phase_of_the_head tells the phase from
// which head exists.
class LastShot;
class objBloodHole3;
class objBloodHole3_2;
class objBloodHole3_3;
class objBloodHole3_4;
class objBloodHole3_5;
class objBloodHole3_6;
class objBouncingHead;
class objGunFire_Spawnerslow;
class objclay_armleft;
class objclay_bgflash;
class objclay_heartspit;
class objclaynose;
class objclaynose_4;
class objfleshthornspawn;
class objfleshthornspawn_lred;
class objfleshthornspawnred;
class objhand_bullet_spawner;
class objmeteorchain;
class objmeteorchainclean;
class objmeteorchainclean2;
class objtimersuck;

void ClayPiece::step() {
    // falling grows first and is then added to anchorY: a weight of 0.5 moves it by 0.5, then 1,
    // then 1.5. Odd and even ids turn opposite ways.
    anchorY += falling += weight;
    turn += falling * (id % 2 ? 0.8 : -0.8);
    // y is computed anew each step, so whoever wants to move a piece has to change anchorY. With a
    // frequency of 0 the piece hangs still, though timer runs on.
    y = anchorY + std::sin(timer++ * frequency) * amplitude;
}

void ClayPiece::report(Fields& fields) const {
    Instance::report(fields);
    fields("frequency", frequency);
}
OBJECT(ClayPiece, Instance);
OBJECT(ClayAttack, Instance);

class ClayHead : public ClayPiece {
public:
    void created() override {
        global.eyefire = false;
        for (int i = 0; i < sprite->frames; i++) sprite->frame(i);  // large ones: not while he dodges
        // Heads outside the list in phase_of_the_head may give 0, and there is no frame -1 to
        // prepare.
        if (int phase = phase_of_the_head()) sprclay_inhale.frame(phase - 1);
        // Started here and not in the constructor, where the virtual call would not reach the
        // fight of the derived head.
        act(fight());
    }

protected:
    // Ends at once, so a head without a script of its own just hovers.
    virtual Script fight() { co_return; }
};
OBJECT(ClayHead, ClayPiece).depth(300);

class objclay_head : public ClayHead {
public:
    objclay_head() { animation_speed = 0.5; }

private:
    Script fight() override {
        co_await after(20);
        destroy_all<objclay_bgflash>();
        co_await throw_knives(200);
        set_alarm<objclay_armleft>(0, 50);
    }
};
OBJECT(objclay_head, ClayHead).sprite(sprclay_head);

// ---- She grows a nose

class HeadWithNose : public ClayHead {
public:
    // The frame stands still and is set by hand: 0 for the shut mouth, 1 for the teeth.
    HeadWithNose() { animation_speed = 0; }

protected:
    static void draw_breath(const Type& nose) {
        set_alarm(nose, 0, 100);
        for (Instance& it : all(nose)) it.visible = true;
        loop(snd_bloodclot);
    }
};
OBJECT(HeadWithNose, ClayHead);

class objclay_head2 : public HeadWithNose {
    Script fight() override {
        // The hands grope at the very places where the spawners open once groping_lasts is over.
        create_two<GropingHand>(left_wrist, right_wrist);
        co_await after(groping_lasts);
        create_two<objhand_bullet_spawner>(left_wrist, right_wrist);
        co_await after(100);
        frame = 1;
        draw_breath(info<objclaynose>);
    }
};
OBJECT(objclay_head2, HeadWithNose).sprite(sprclay_head2);

class objclay_head4 : public HeadWithNose {
public:
    objclay_head4() {
        frequency = 0.8;
        frame = 1;
    }
    void created() override {
        HeadWithNose::created();
        create<objfleshthornspawn>(left_end.x, left_end.y);
    }
    // The fight goes on in three parts. The script in fight ends with the breath; this alarm and
    // alarm6 start the other two, and neither is set in this class.
    void alarm2() override { act(spit_heads()); }   // the nose is gone
    void alarm6() override { act(open_wrists()); }  // the meteors have fallen

private:
    Script fight() override {
        co_await after(1);
        draw_breath(info<objclaynose_4>);
    }
    Script spit_heads() {
        // The second head comes 30 frames after the first and both go together, so they bounce for
        // 330 and 300 frames.
        co_await after(100);
        create<objBouncingHead>(111, 26);
        co_await after(30);
        create<objBouncingHead>(233, 32);
        co_await after(300);
        destroy_all<objBouncingHead>();
        create<objmeteorchainclean>(0, 0);
    }
    Script open_wrists() {
        create_two<objhand_bullet_spawner>(left_wrist, right_wrist);
        co_await after(350);
        destroy_all<objhand_bullet_spawner>();
        co_await after(100);
        create<objtimersuck>(0, 0);
    }
};
OBJECT(objclay_head4, HeadWithNose).sprite(sprclay_head4);

// ---- She leaves it to her hands

class objclay_head3 : public ClayHead {
public:
    objclay_head3() {
        animation_speed = 0.5;
        frequency = 0.7;
    }
    void alarm2() override { set_alarm<objclay_armleft>(0, 10); }  // again when the blasts are over

private:
    Script fight() override {
        co_await after(1);
        create<objmeteorchain>(0, 0);
        co_await after(320);
        const Type* cracks[] = {&info<objBloodHole3>,   &info<objBloodHole3_2>, &info<objBloodHole3_3>,
                                &info<objBloodHole3_4>, &info<objBloodHole3_5>, &info<objBloodHole3_6>};
        // Types and wounds are paired by index, so their order has to match.
        for (int i = 0; i < 6; i++) create(*cracks[i], wounds[i].x, wounds[i].y);
        // Leads to alarm2 above, which wakes the arms 10 frames later, 210 after the cracks open.
        alarm[2] = 200;
    }
};
OBJECT(objclay_head3, ClayHead).sprite(sprclay_head3);

// ---- She has nothing left to hold back

class objclay_head5 : public ClayHead {
public:
    objclay_head5() {
        frequency = 0.8;
        animation_speed = 0;
        frame = 1;
    }

private:
    Script fight() override {
        co_await after(70);
        play(snd_spitup);
        create_two<objBouncingHead>({111, 26}, {111, 26});
        // The groping is taken out of the wait, so the wrists open 250 frames after the spitting
        // however long it lasts. groping_lasts must not exceed 250, nor heaves_for the 70 further
        // down.
        co_await after(250 - groping_lasts);
        create_two<GropingHand>(left_wrist, right_wrist);
        co_await after(groping_lasts);
        play(redcrossspawn);
        destroy_all<objBouncingHead>();
        create_two<objhand_bullet_spawner>(left_wrist, right_wrist);
        co_await after(350);
        destroy_all<objhand_bullet_spawner>();
        co_await after(70 - heaves_for);
        // The ground heaves first where the thorns will break through, as a warning of heaves_for
        // frames.
        heave_ground(info<objfleshthornspawnred>, left_end);
        heave_ground(info<objfleshthornspawn_lred>, right_end);
        co_await after(heaves_for);
        create<objfleshthornspawnred>(left_end.x + 1, left_end.y);
        create<objfleshthornspawn_lred>(right_end.x, right_end.y);
        co_await after(250);
        destroy_all<objfleshthornspawnred, objfleshthornspawn_lred>();
        co_await after(50);
        create<objmeteorchainclean2>(0, 0);
        co_await after(200);
        create<objtimersuck>(0, 0);
    }
};
OBJECT(objclay_head5, ClayHead).sprite(sprclay_head5);

// ---- She gives up her heart

class LastHead : public ClayHead {
public:
    LastHead() {
        frequency = 0;
        animation_speed = 0;
        frame = 1;
    }

    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // The timer of the hovering serves as the frame number, so the heart beats on even while
        // the head hangs still.
        if (!has_spat) canvas.sprite(sprHeadHeart_temp, timer, x + 78, y + 44);  // in the hollow of her cheek
    }

protected:
    virtual void strain() {}
    virtual void spit() {}

private:
    bool has_spat = false;

    Script fight() override {
        co_await after(100);
        frequency = 0.8;
        strain();
        co_await after(50);
        create<objclay_heartspit>(266, 99);
        // Set in the same go as the heart is created, so the one in her cheek vanishes as the one
        // she spits appears.
        has_spat = true;
        spit();
        co_await after(200);
        // Checked once a round, every 700 frames: a LastShot that turns up in between does not cut
        // the current round short.
        while (!exists<LastShot>()) {  // with her heart the fight ends
            create_two<objGunFire_Spawnerslow>(before_left_eye, before_right_eye);
            co_await after(300);
            destroy_all<objGunFire_Spawnerslow>();
            co_await after(400);
        }
    }
};
OBJECT(LastHead, ClayHead).sprite(sprclay_head6);

class objclay_head6 : public LastHead {
protected:
    void strain() override { loop(snd_bloodclot); }
    void spit() override {
        play(snd_spitup);
        if (!he_is_dead()) loop(snd_heartbeat);
        // Ends the loop that strain began 50 frames earlier.
        stop(snd_bloodclot);
    }
};
OBJECT(objclay_head6, LastHead);

// The same without a sound.
class objclay_head_dead : public LastHead {
public:
    void destroyed() override { play(snd_bluedemonland); }
};
OBJECT(objclay_head_dead, LastHead);

// Only hangs there.
class objclay_head_dummy : public ClayHead {
public:
    objclay_head_dummy() {
        frequency = 0.5;
        animation_speed = 0.5;
    }
};
OBJECT(objclay_head_dummy, ClayHead).sprite(sprclay_head);

int phase_of_the_head() {
    const Type* heads[] = {&info<objclay_head>,  &info<objclay_head2>, &info<objclay_head3>,
                           &info<objclay_head4>, &info<objclay_head5>, &info<objclay_head6>};
    // The lowest phase wins if several heads exist, and 0 means that none of the six does. The
    // dead head and the dummy are not in the list.
    for (int i = 0; i < 6; i++)
        if (first(*heads[i])) return i + 1;
    return 0;
}
