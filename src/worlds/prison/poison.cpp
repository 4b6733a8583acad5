// The doctor tries the strongest thing in his cupboard.
#include "cast/poses.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "effects/fades.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "player/contacts.h"
#include "props/props.h"
#include "runtime/chance.h"
#include "runtime/input.h"
#include "scenes/actors.h"
#include "worlds/prison/doctor_pictures.h"
#include "worlds/prison/vessel.h"

// Plays a scripted scene that begins when the hero meets objgenoblock2 and is replaced by
// objVuntgenpoison. That vessel clears the block and sends in a doctor, who walks up, gives way to
// objPrisonDoctorCinema and lets go of the bottle; the bottle's touch brings the cloud. The
// scripts of doctor and patient do not signal each other but count steps, so a wait changed in one
// has to be weighed against the other.
class obj_deadnew;
class objExplosionLesserInvisibleNoPar;
class objVuntgenpoison;

MARKER(objgenoblock2);  // where the doctor waits

POSES(sprPlayerLookUp_geno, vuntari::red, {.lean = -8, .nod = -32, .ears = 12, .perk = 1},
      {.lean = -8, .nod = -32, .ears = 12, .perk = 1, .scarf = {-8, 6}});
// Behind his arms; and lowering them, none the worse.
POSES(sprPlayerCover_geno, vuntari::red,
      {.hips = {-1, -3},
       .lean = 14,
       .nod = 20,
       .near_foot = {-5, 0},
       .far_foot = {4, 0},
       .near_hand = {6, 17},
       .far_hand = {9, 20},
       .ears = 50,
       .eye = Pose::shut});
POSES(sprPlayerCover2_geno, vuntari::red,
      {.hips = {0, -1},
       .lean = 4,
       .near_foot = {-4, 0},
       .far_foot = {4, 0},
       .near_hand = {4, 10},
       .far_hand = {9, 12},
       .ears = 14});

class objPoisonCloud : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        fade_in(*this, 1);
    }
    // The cloud does not set this alarm itself; the vessel's script does, after the text box is
    // put away.
    void alarm2() override { fade_out(*this); }
};
OBJECT(objPoisonCloud, Instance).sprite(sprPoisonCloud).depth(-1);

class objDeathPotion : public Prop {
public:
    objDeathPotion() {
        hp = 100;
        feel_every_fall();
        grav = 0.075;  // so light that the doctor's feeble throw carries to the ward's door
        air_frict = 0;
        pieces = &sprDeathPotionPieces;
        piece_count = 5;
        dust_reach = 4;
        crash = {&snd_glassbreak};
        frame = random_whole(0, sprDeathPotion.frames - 1);
    }
    void step() override { animation_speed = std::abs(hsp) / 8; }
    // The cloud comes from this touch alone. Blood and breakage sit in destroyed(), so they follow
    // however the bottle ends.
    void hit() {
        create<objPoisonCloud>(x, y);
        destroy();
    }
    void destroyed() override {
        bleed(place(), 35);
        Prop::destroyed();
    }
};
OBJECT(objDeathPotion, Prop).sprite(sprDeathPotion).touches<objVuntgenpoison>(&objDeathPotion::hit);

class objPrisonDoctorCinema : public Instance {
public:
    void created() override { act(give_the_dose()); }

private:
    Script give_the_dose() {
        animation_speed = 0.3;
        co_await after(50);
        show(sprPrisonDoctor_WaitThrow, 0);
        co_await after(20);
        frame = 1;
        create<objExplosionLesserInvisibleNoPar>(342, 130);
        create<objDeathPotion>(329, 125);
        co_await after(30);
        show(sprPrisonDoctor_Wait, 0);
        co_await after(30);
        stretch.x = -1;
        co_await after(10);
        show(sprPrisonDoctor_WaitRun, 0.3);
        move(2, 0);
    }
};
OBJECT(objPrisonDoctorCinema, Instance).sprite(sprPrisonDoctorCinema).depth(409);

class objPrisonDoctorRun : public Instance {
public:
    void created() override {
        animation_speed = 0.3;
        move(2, 180);
        // 60 steps at 2 pixels bring him from 448 to 328, beside the 329 where the bottle appears.
        // Start, speed and alarm have to agree.
        alarm[0] = 60;
    }
    void alarm0() override {
        create<objPrisonDoctorCinema>(x, y);
        destroy();
    }
};
OBJECT(objPrisonDoctorRun, Instance).sprite(sprPrisonDoctorRun).depth(409);

// One who is there already, and waits for the scene to begin.
class objPrisonDoctorActor : public Instance {
public:
    void step() override {
        // The vessel removes the block as it is created, and that is this doctor's cue. His place
        // is taken in destroyed(), so he hands over to the cinema at the spot where he stood.
        if (!exists<objgenoblock2>()) destroy();
    }
    void destroyed() override { create<objPrisonDoctorCinema>(x, y); }
};
OBJECT(objPrisonDoctorActor, Instance).sprite(sprPrisonDoctorCinema).depth(409);

class objVuntgenpoison : public WalledVessel {
public:
    void created() override {
        WalledVessel::created();
        destroy_all<obj_deadnew, objgenoblock2>();
        create<objPrisonDoctorRun>(448, 144);
        alarm[0] = 50;
    }
    void alarm0() override { act(take_the_medicine()); }
    void destroyed() override { hand_back(); }

private:
    Script take_the_medicine() {
        sprite = &sprPlayerLookUp_geno;
        // Counted from the vessel's start, his arms go up at 50 + 115, step 165. The bottle is let
        // go at 60 + 50 + 20, step 130, 35 steps earlier.
        co_await after(115);
        sprite = &sprPlayerCover_geno;
        co_await after(80);
        talk({{"That dose would stop a whale.#Somebody check. Not me.", nullptr, &so_officerchat}});
        // This has to follow talk, which opens the box. With no keys the line cannot be hurried,
        // and it stays for the 180 steps below.
        for (obj_textbox_system& box : all<obj_textbox_system>()) box.key_next = box.key_skip = no_key;
        co_await after(180);
        textbox_put_away();
        co_await after(20);
        set_alarm<objPoisonCloud>(2, 20);
        co_await after(50);
        sprite = &sprPlayerCover2_geno;
        co_await after(10);
        destroy();
    }
};
OBJECT(objVuntgenpoison, WalledVessel).depth(409);

HE_MEETS(objgenoblock2, him_or_leg, is_replaced_by<objVuntgenpoison, objgenoblock2>);
// The bool is there so that the call runs at start-up; its value is not used.
[[maybe_unused]] static const bool dies_with_juice = he_meets(type_named("objgenoblock2"), with_juice, dies);
