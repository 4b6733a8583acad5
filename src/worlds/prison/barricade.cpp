// The final warning. The lights go out, and she sees to the last of them herself.
#include "cast/queen_head.h"
#include "effects/fades.h"
#include "framework/dialogue.h"
#include "player/contacts.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "scenes/actors.h"
#include "worlds/frost/leaving/corrupted.h"
#include "worlds/prison/barricade_pictures.h"
#include "worlds/prison/doctor_pictures.h"
#include "worlds/prison/guards.h"
#include "worlds/prison/land.h"
#include "worlds/prison/vessel.h"

class obj_deadnew;
class obj_light_2;
class obj_lightcontrol_2;
class objOfficerCorrupt;
class objOfficerCorrupt2;
class objOfficerCorrupt3;
class objPlayerSpawnPoint;
class objPrisonBaracade;
class objPrisonBaracade2;

// Three things share this point: the torch comes to rest 3 pixels above its y, the eyes open on
// it, and the player's spawn point is made there when the queen is done. Moving it moves them
// together.
constexpr Point where_he_returns{1288, 176};

// ---- The warning

class objVuntgenspawnhead2 : public WalledVessel {
public:
    void created() override {
        WalledVessel::created();
        alarm[0] = 100;
    }
    // Breaking the first barricade is what starts the scene in the dark: its destroyed() puts
    // objPrisonBaracade2 in its place, and that object's script runs the rest. obj_lightcontrol_2
    // stays until the queen has finished.
    void alarm0() override {
        destroy();
        play(snd_axe_loss);
        destroy_all<obj_light_2, objPrisonBaracade>();
        lower_alarm();
    }
    void destroyed() override {
        textbox_put_away();
        force_genocide();
    }
};
OBJECT(objVuntgenspawnhead2, WalledVessel).sprite(sprPlayerLookUp_geno);

// Declared ahead because scr_vuntgenhead must name the class, while the class hands that function
// to talk() as its closing.
class objVuntgenspawnhead;
// Destroying the speaker is the way onward, since its destroyed() creates objVuntgenspawnhead2,
// which counts 100 frames to the dark.
static void scr_vuntgenhead() {
    textbox_put_away();
    destroy_all<objVuntgenspawnhead>();
}

class objVuntgenspawnhead : public WalledVessel {
public:
    void created() override {
        WalledVessel::created();
        destroy_all<obj_deadnew>();
        // The talk starts from the alarm a frame later, not in the middle of creation.
        alarm[0] = 1;
    }
    void alarm0() override {
        Lines lines;
        for (const char* text :
             {"STOP! Stay behind the yellow line!", "This is your final warning.#The others were drafts.",
              "We have two shields, a desk and a doctor.#The doctor wants it noted that he resigned.",
              "There were forty of us on this shift.#I do the birthday cards.",
              "Nobody here wants a medal.#We want it to be six o'clock.",
              "So lie down, nice and slow,#here in the light where we can all see you.",
              "Why is he looking at the fuse box?"})
            lines.push_back({text, nullptr, &so_officerchat});
        talk(lines, Closing{{}, scr_vuntgenhead});
    }
    void destroyed() override {
        textbox_put_away();
        create<objVuntgenspawnhead2>(x, y);
    }
};
OBJECT(objVuntgenspawnhead, WalledVessel);

MARKER(objgenoblock3);
HE_MEETS(objgenoblock3, him_or_leg, is_replaced_by<objVuntgenspawnhead, objgenoblock3>);
// The bool exists so that he_meets runs during static initialisation; nothing here reads it. The
// type is looked up by its name as text, so renaming the marker means changing this string too.
[[maybe_unused]] static const bool dies_with_juice = he_meets(type_named("objgenoblock3"), with_juice, dies);

// ---- In the dark

VARIANT(objDoctorCorrupt, CorruptedOfficer,
        { delay = 40, lilac = &sprDoctorDeath, red = &sprDoctorDeathRed, grav = 0; });

class objPrisonBaracde_blank : public Instance {
public:
    // Both kinds are named because destroying the first one creates the second.
    void created() override { destroy_all<objPrisonBaracade, objPrisonBaracade2>(); }
};
OBJECT(objPrisonBaracde_blank, Instance).no_sprite();

// The queen, behind them.
class objghost_3 : public Instance {
public:
    void created() override { act(help_herself()); }
    // Hands the room back to the player. Her disappearance also closes the eyes, which look for
    // her in their step().
    void destroyed() override {
        create<objPlayerSpawnPoint>(where_he_returns.x, where_he_returns.y);
        create<objLevel>(-32, 32);
        create<objPrisonBaracde_blank>(1405, 159);
        play(snd_axe_loss);
        stop(snd_prisonamb);
    }

private:
    // She lives 1 + fade_frames + 70 + 70 + 70 + 530 frames, or 741 and the fade. The barricade's
    // script opens the eyes 610 frames after creating her, so shortening these waits much would
    // remove her before they could open.
    Script help_herself() {
        animation_speed = 0;
        fade_in(*this, 1);
        co_await after(1 + fade_frames + 70);
        play(snd_vuntgenolaugh);
        show(passhead_rise, 1);
        co_await after(70);
        show(passhead_idlefrownfloat, 0.2);
        co_await after(70);
        play(vuntarirainbowbeam);
        sprite = &passhead_fail;
        move(7, 180);
        dust_burst(*this);
        co_await after(530);
        destroy_all<obj_light_2, obj_lightcontrol_2>();
        destroy();
    }
};
OBJECT(objghost_3, Instance).sprite(passhead_idle).depth(-150);

// The only light that they have left; the room lets it through the darkness for as long as it is visible.
class PocketTorch : public Instance {
public:
    void draw(Canvas& canvas) override {
        // The beam wavers only while the torch is carried sideways. Once halted or falling it
        // points exactly along turn.
        const double aim = turn + (speed_x != 0 ? 7 * wave(game::frames_played(), 50) : 0);
        // The narrow cone lies inside the wide one, so the middle of the beam is painted twice and
        // comes out brighter.
        for (double spread : {13, 6})
            canvas.triangle(place(), place() + polar(120, aim - spread), place() + polar(120, aim + spread), Cream,
                            0.14);
        draw_self(canvas);
    }
    Script fall_and_fail() {
        constexpr int frames_of_falling = 12;
        // Spreads the drop evenly over the fall. From a y of 141 it is (176 - 3 - 141) / 12, about
        // 2.67 pixels a frame.
        speed_y = (where_he_returns.y - 3 - y) / frames_of_falling;
        co_await after(frames_of_falling);
        halt();
        turn = 8;
        co_await after(250);
        // The waits alternate dark and lit, beginning with dark: off 4, on 30, off 6, on 14, off
        // 10, on 5, then gone. An even count of waits ends on a last glimmer.
        for (int frames : {4, 30, 6, 14, 10, 5}) {
            visible = !visible;
            co_await after(frames);
        }
        destroy();
    }
};
OBJECT(PocketTorch, Instance).sprite(sprPocketTorch).depth(-110);

// Shut, half open, open.
SPRITE(sprEyesInTheDark, {.width = 12, .height = 6, .origin = {4, 21}, .frames = 3}, [](Figure& f, int frame) {
    // The lower edge stays on row 3 while the eye grows upward: 1 pixel high when shut, then 2,
    // then 3.
    for (double x : {2, 7}) f.dot({x, 3.0 - frame}, frame ? White : Blood[3], 3, 1 + frame);
    if (frame) f.dot({4, 3.0 - frame}, Blood[3]).dot({7, 3.0 - frame}, Blood[3]);
    f.outline({});
});

class EyesInTheDark : public Instance {
public:
    void step() override {
        // Takes about 20 steps a frame and stops on the last one, so that the eyes do not wrap
        // round to shut again.
        animation_speed = frame < 2 ? 0.05 : 0;
        if (!exists<objghost_3>()) destroy();
    }
};
OBJECT(EyesInTheDark, Instance).sprite(sprEyesInTheDark).depth(-400);

class objPrisonBaracade2 : public Instance {
public:
    void created() override { act(go_and_look()); }
    void draw(Canvas& canvas) override {
        if (speed_x == 0) return draw_self(canvas);
        // The feet follow the distance covered, not the time: one picture for each 5 pixels, so 24
        // steps over the 120 pixels of creeping.
        canvas.sprite(sprBaracadeCreeping, (start.x - x) / 5, x, y);
    }

private:
    // The master clock of the scene. The queen arrives after 390 frames, the men fall 220 later,
    // and the eyes open 390 after that. The torch needs 12 + 250 + 69 = 331 frames to fall and
    // fail, so it is out before the eyes appear.
    Script go_and_look() {
        animation_speed = 0;
        co_await after(20);
        frame = barricade::in_the_dark;
        co_await after(50);
        frame = barricade::searching;
        const Ref<PocketTorch> torch = create<PocketTorch>(x - 40, y - 18);
        torch->turn = 188;
        co_await after(100);
        move(1, 180);
        torch->move(1, 180);
        co_await after(120);
        halt();
        torch->halt();
        co_await after(100);
        create<objghost_3>(1376, 160);
        play(snd_demonoriginspawn);
        co_await after(100);
        frame = barricade::one_has_heard;
        co_await after(30);
        frame = barricade::all_have_seen;
        // The torch swings round to the other side: from 40 pixels left of the barricade to 6, and
        // from 188 degrees to its mirror image, 180 - 188 = -8.
        torch->x = x - 6;
        torch->turn = -8;
        co_await after(80);
        frame = barricade::too_late;
        co_await after(10);
        show(sprOfficerBaracadeBlank, 0);
        // The script belongs to the torch, so it runs on while this one waits.
        torch->act(torch->fall_and_fail());
        // The picture loses its men in the same frame as these four take their places. Their x
        // values are the places in draw_shift with the barricade at 1285: +24, +6 and -21 for the
        // officers, -6 for the doctor. A change to the distance crept or to those places must be
        // carried over here.
        create<objOfficerCorrupt>(1309, 167);
        create<objOfficerCorrupt2>(1291, 167);
        create<objOfficerCorrupt3>(1264, 149);
        create<objDoctorCorrupt>(1279, 151);
        co_await after(390);
        create<EyesInTheDark>(where_he_returns.x, where_he_returns.y);
    }
};
OBJECT(objPrisonBaracade2, Instance).sprite(sprPrisonBaracade).depth(-100);

class objPrisonBaracade : public Instance {
public:
    // The sprite's frames are moments of the story, not an animation, so it must hold still on the
    // first, standing.
    objPrisonBaracade() { animation_speed = 0; }
    void destroyed() override { create<objPrisonBaracade2>(x, y); }
};
OBJECT(objPrisonBaracade, Instance).sprite(sprPrisonBaracade).depth(399);
