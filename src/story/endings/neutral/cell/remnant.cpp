// What he has not digested of the queen: a head that can barely hold itself up, and a hand.
#include "cast/portraits.h"
#include "cast/queen_head.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "player/death.h"
#include "runtime/path.h"
#include "scenes/actors.h"
#include "story/endings/neutral/cell/pictures.h"
#include "worlds/prison/cell/cell.h"

// create, destroy_all and touches need no more than the names, so one stage can start the next
// before that is defined, and objPrisonpass_end can stay in witnessed.cpp.
class obj_deaddemonfall;
class objclay_red;
class objDemonorbHand;
class objDemonorbtest2;
class objDemonorbtest3;
class objHELPME;
class objPrisonpass_end;
class objShake;
class objShake_demon;

// Each stage of her spills when it begins and when it ends, so the exchange of one object for the
// next is covered by a burst from both at the same spot.
static void spill(Instance& remnant, int drops) {
    bleed(remnant.place(), drops);
    dust_burst(remnant, sprHellFirePart, 0.1);
}

// The scripts go on while the text stands; they count their own steps and then put the box away.
static void she_says(std::string_view text) { talk({{text, &passhead_pissed, &so_demonqueenchat}}); }

// ---- Out of his mouth, and as far as the door

class objDemonorbtest : public Instance {
public:
    void created() override {
        spill(*this, 30);
        animation_speed = 0.3;
        act(try_to_leave());
    }
    void destroyed() override {
        spill(*this, 30);
        play(snd_icebossvanish);
    }

private:
    // The officers and Tom follow these waits by number, not by signal. She bolts after
    // 20+40+20+50+10+100 = 240 steps, crashes 24 later, and is replaced after 711. A wait changed
    // here has to be changed in the constants of witnessed.cpp too.
    Script try_to_leave() {
        move(3, 90);
        // Grows from a twentieth to full size while she climbs 3 a step, 60 pixels in all.
        for (int share = 1; share <= 20; share++) {  // it was a narrow way out
            stretch = {share / 20.0, share / 20.0};
            co_await after(1);
        }
        // She slows down in stages, 28 pixels and then 4, so she hangs 92 above his mouth.
        move(0.7, 90);
        co_await after(40);
        move(0.2, 90);
        co_await after(20);
        halt();
        co_await after(50);
        sprite = &passhead_middleclose2;
        co_await after(10);
        sprite = &passhead_middleclose3;
        co_await after(100);

        stretch.x = -1;
        sprite = &passhead_fail2;
        // 24 steps at 6 carry her 144 pixels to the right; the wait decides where the door is, as
        // nothing here tests for a wall.
        move(6, 0);
        co_await after(24);
        play(snd_fallcrash);
        halt();
        create<objShake_demon>(0, 0);
        bleed(place(), 10);
        // Without a cell in the room she still falls, and merely nothing is dented.
        if (auto* cell = first<HoldingCell>()) cell->struck({x - 6, y});
        sprite = &passhead_middleclose3;
        co_await after(70);

        // 177 steps at 0.5 let her sink 88.5 pixels, nearly all of the 92 that she had climbed.
        move(0.5, 270);
        she_says("I have not the strength to leave.#And somebody has moved the door.");
        co_await after(177);
        halt();
        co_await after(100);
        textbox_put_away();
        stretch.x = 1;
        sprite = &passhead_idlefrown;
        co_await after(100);
        // The next stage takes over her position, so it is made while this one still has it.
        create<objDemonorbtest2>(x, y);
        destroy();
    }
};
OBJECT(objDemonorbtest, Instance).sprite(passhead_middle).depth(-1);

// ---- Not without her dinner

class objDemonorbtest2 : public Instance {
public:
    void created() override {
        spill(*this, 30);
        animation_speed = 0.3;
        create<objShake_demon>(x, y);
        play(demonqueenlaststand);
        act(negotiate());
    }
    void destroyed() override { spill(*this, 30); }

private:
    // Counted by the others as well: the hand comes at 130, the demand at 270, the shout at 535,
    // the drift at 795 and the first hit at 985.
    Script negotiate() {
        co_await after(20);
        move(0.7, 90);
        co_await after(40);
        move(0.2, 90);
        co_await after(20);
        halt();
        co_await after(50);
        create<objDemonorbHand>(290, 158);
        co_await after(140);

        stretch.x = -1;  // to the gnats
        animation_speed = 0.5;
        she_says("Give me Vuntari, gnats, and you may live.#Do not make me ask twice.");
        co_await after(260);
        textbox_put_away();
        co_await after(5);
        she_says("GIVE ME THE BOY!#THERE. THAT IS TWICE.");
        co_await after(160);
        textbox_put_away();
        stretch.x = 1;
        animation_speed = 0.4;
        sprite = &passhead_idlefrownfloat;
        co_await after(100);

        // 114 pixels to the left before the shot, and 6 more while the first frames of the hit
        // play.
        move(0.6, 180);
        co_await after(190);
        show(passhead_riseshot, 0.2);
        co_await after(10);
        halt();
        animation_speed = 0;
        co_await after(1);
        // The next stage wears the same strip and stands still, so handing on the frame hides the
        // exchange. It has to follow create, which gives the new object its own start.
        create(info<objDemonorbtest3>, x, y).frame = frame;
        destroy();
    }
};
OBJECT(objDemonorbtest2, Instance).sprite(passhead_pants).depth(-1);

// ---- Hit

class objDemonorbtest3 : public Instance {
public:
    void created() override {
        animation_speed = 0;
        act(burst());
    }
    void destroyed() override {
        // The music was started by objDemonorbtest2 and runs on across the exchange; it ends with
        // this object.
        cut_off(demonqueenlaststand);
        spill(*this, 100);
        create<objShake_demon>(x, y);
        create<objHELPME>(x, y);
    }

private:
    void take_a_bullet() {
        animation_speed = 0.2;
        spill(*this, 30);
        create<objShake_demon>(x, y);
    }
    // With the 11 steps that objDemonorbtest2 still spends after the first hit, these 30 put the
    // second one 41 after it. The third follows after 10 + 110.
    Script burst() {
        co_await after(30);
        take_a_bullet();
        co_await after(10);
        animation_speed = 0;
        co_await after(110);
        sprite = &passhead_riseshot2;
        take_a_bullet();
        // 150 steps at 0.2 are 30 of the 36 frames, less than one round, so she stays out until
        // the laugh changes the picture.
        co_await after(150);

        animation_speed = 0.7;
        sprite = &passhead_middle;
        play(snd_vuntgenolaugh);
        co_await after(50);
        play(snd_iceblow);
        create<objclay_red>(176, 112);
        co_await after(10);
        destroy();
    }
};
OBJECT(objDemonorbtest3, Instance).sprite(passhead_riseshot).depth(-1);

class objHELPME : public Instance {};
OBJECT(objHELPME, Instance).sprite(sprHELPME).depth(-1);

// ---- The hand: a swoop, a snatch at his ears, and back up with him

const Path demonhandpass{"demonhandpass", {{0, 0}, {-20, -20}, {-62, -30}, {-105, -8}}};
const Path demonhandpass2{"demonhandpass2", {{0, 0}, {-34, 16}, {-63, 24}}};

class objDemonorbHand : public Instance {
public:
    void created() override {
        play(snd_greenmeteor);
        dust_burst(*this, sprHellFirePart, 0.1);
        animation_speed = 0.2;
        act(fetch_him());
    }
    void destroyed() override { dust_burst(*this, sprHellFirePart, 0.1); }
    // Runs at the touch. He is removed and painted into the hand's own picture, so there is
    // nothing left to touch twice. The path is left alone, and its way back lifts him.
    void grip() {
        play(snd_damage);
        animation_speed = 0.5;
        destroy_all<objPrisonpass_end>();
        sprite = &passhead_handgrip;
        create<objShake>(0, 0);
    }

private:
    // He is let go after 50+25+25+550+200+45 = 895 steps, which is one step before the second hit.
    // That match rests on the waits in her own scripts.
    Script fetch_him() {
        co_await after(50);
        follow(demonhandpass.then(Path::back), 5);
        co_await after(25);
        follow(demonhandpass2.then(Path::back), 5);
        co_await after(25);
        leave_path();
        co_await after(550);
        move(0.6, 180);
        co_await after(200);
        animation_speed = 0;
        halt();
        co_await after(45);
        // Set after create, so that the falling object shows him and not the picture of its type.
        create(info<obj_deaddemonfall>, x, y).sprite = &sprVuntariPas_dropped;
        destroy();
    }
};
OBJECT(objDemonorbHand, Instance).sprite(sprDemonorbHand).depth(-2).touches<objPrisonpass_end>(&objDemonorbHand::grip);

// ---- Another way in which she leaves

class objDemonNeutral : public Instance {
public:
    void created() override {
        animation_speed = 0.5;
        act(leave());
    }

private:
    Script leave() {
        co_await after(70);
        animation_speed = 0.3;
        sprite = &passhead_middleclose2;
        co_await after(10);
        sprite = &passhead_middleclose3;
        co_await after(10);
        animation_speed = 0;
        co_await after(1);
        animation_speed = 0.5;
        co_await after(100);
        animation_speed = 0.3;
        sprite = &passhead_middle;
        play(snd_demondeath);
        co_await after(100);
        sprite = &passhead_fail2;
        // The script ends here but the motion does not: she goes on to the right at 6 a step.
        move(6, 0);
    }
};
OBJECT(objDemonNeutral, Instance).sprite(passhead_idle).depth(-500);
