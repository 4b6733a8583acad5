// The title: a logo, a prompt, and a patience that ends after a minute.
#include "art/interface_pictures.h"
#include "art/panels.h"
#include "effects/effects.h"
#include "menus/menu_pictures.h"
#include "menus/stages.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/room_names.h"

// Shows the title's logos, its start prompt, its music and its idle timer. objTitle_Main makes the
// prompt when it comes forward; the prompt, once answered, creates the panel's layers, sets the
// logo's alarm 2 and destroys itself. The logo then dims, and its alarm 4 brings it forward again
// with a fresh prompt. titlescreenfade writes global.disable_inputs in each step and the prompt
// reads it, so the prompt opens no panel during the fade to black.
class objPressStart;
class objnohacks;
class objController_info;
class objLayer_blackbarmulti;
class objLayer_blackbarmultitop;

// ---- Logos

class objTitle_Main : public Staged {
public:
    void alarm2() override { act(step_back()); }  // behind the panel
    void alarm4() override { act(come_forward()); }

private:
    Script step_back() {
        co_await show_at(0.5, 1);
        opacity = 0.1;
    }
    Script come_forward() {
        co_await show_at(0.5, 1);
        opacity = 1;
        // The old prompt destroyed itself when it opened the panel. The butterfly in
        // title_garden.cpp takes a missing prompt as an interruption, so this line also lets it
        // speak again.
        create<objPressStart>(176, 144);
    }
};
OBJECT(objTitle_Main, Instance).sprite(sprTitle_Main);

class objTitle_3 : public Instance {};
OBJECT(objTitle_3, Instance).sprite(sprTitle_Main);

class objTitle_Drop : public Instance {
public:
    void created() override { act(drop()); }

private:
    // After 60 frames it falls 8 pixels a frame for 19 frames, about 152 pixels, so it must be
    // placed that far above its resting place. The shake runs 20 frames, then a still objTitle_3
    // takes over at the same spot.
    Script drop() {
        co_await after(60);
        move(8, 270);
        co_await after(19);
        halt();
        show(sprTitle_ENGshake, 1);
        co_await after(20);
        create<objTitle_3>(x, y);
        destroy();
    }
};
OBJECT(objTitle_Drop, Instance).sprite(sprTitle_Main);

class objTitle_corrupt : public Instance {
public:
    void created() override {
        animation_speed = 0;
        act(flicker());
    }

private:
    Script flicker() {
        co_await after(1);
        while (true) {
            show(spriteTitleCorrupt, 0.1);
            co_await after(125);
            show(sprite1949, 0.1);
            co_await after(20);
        }
    }
};
OBJECT(objTitle_corrupt, Instance).sprite(spriteTitleCorrupt).depth(5);

class vuntarilogotitle : public Instance {
public:
    int fade_timer = 0;
    bool is_fading = false;
    void created() override {
        opacity = 0;
        alarm[0] = 250;
    }
    void alarm0() override { is_fading = true; }
    void step() override {
        constexpr int fade_duration = 60;
        if (is_fading) {
            // Divided as a double, since whole numbers would give 0 until the end: step 30 gives
            // 0.5. Step 60 gives 1 and clears is_fading, and the opacity stays there.
            opacity = std::min(++fade_timer / double(fade_duration), 1.0);
            is_fading = fade_timer < fade_duration;
        }
        if (opacity > 0) glitter(*this, sprSparkle_gold);
    }
};
OBJECT(vuntarilogotitle, Instance).sprite(sprTitle_Main);

class demonballtitle : public vuntarilogotitle {
public:
    void keys() override {
        if (key_pressed(key_space)) restart_room();
    }
};
OBJECT(demonballtitle, vuntarilogotitle).sprite(sprdemonballtitle);

// ---- Welcome

// Two cards, one after the other.
class objWelcomeTitle : public Instance {
public:
    double alpha = 0;
    enum { fading_in, fading_out, fading_in_again } state = fading_in;
    void created() override {
        opacity = 0;
        alarm[0] = 200;
    }
    // Fires every 200 frames and starts a fade-out each time: at 200 for the first card, at 400
    // for the second.
    void alarm0() override {
        state = fading_out;
        alarm[0] = 200;
    }
    void step() override {
        constexpr double fade_speed = 0.07;
        alpha += state == fading_out ? -fade_speed : fade_speed;
        // A fade-in never gets below zero, so this is reached only at the end of a fade-out, 15
        // steps from full. The sprite tells which card has just gone: the first is swapped, the
        // second ends the instance.
        if (alpha < 0) {
            if (sprite == &sprCreatedbyQVwel) return destroy();
            sprite = &sprCreatedbyQVwel;
            state = fading_in_again;
        }
        // Clamped in alpha too, not just in opacity: left to grow over 200 frames it would reach
        // 14, and the fade-out would have to come all the way back.
        opacity = alpha = std::clamp(alpha, 0.0, 1.0);
    }
};
OBJECT(objWelcomeTitle, Instance).sprite(sprWelcomeTitle);

class objWelcomeTitle2 : public Staged {
public:
    void created() override {
        visible = false;
        act(welcome());
    }
    void keys() override {
        if (key_pressed(key_enter)) restart_room();
    }

private:
    Script welcome() {
        co_await after(64);
        co_await show_at(0.5, 7);
        co_await show_at(0.7, 7);
        co_await show_at(1, 270);
        co_await show_at(0.5, 7);
        visible = false;
    }
};
OBJECT(objWelcomeTitle2, Instance).sprite(sprWelcomeTitle).depth(-500);

// ---- Press start

class objPressStart : public Instance {
public:
    void created() override { animation_speed = 1; }
    void step() override {
        sprite = pad_connected(0) ? &sprPressStartController : &sprPressStart;
        if (global.disable_inputs) return;
        if (key_pressed(key_enter) || pad_pressed(0, pad_start)) open_panel();
    }
    // Plays through once, then rests on its first frame for 100 frames before alarm0 starts it
    // again.
    void animation_end() override {
        animation_speed = 0;
        frame = 0;
        alarm[0] = 100;
    }
    void alarm0() override { animation_speed = 1; }

private:
    void open_panel() {
        create<objLayer_blackbarmulti>(0, 0);
        create<objLayer_blackbarmultitop>(0, 0);  // which brings the panel
        set_alarm<objTitle_Main>(2, 1);
        set_alarm<objnohacks>(0, 1);
        play(snd_tempconfirm);
        destroy();
    }
};
OBJECT(objPressStart, Instance).sprite(sprPressStart).depth(-10);

// ---- And how to leave

SPRITE(sprQuitHint, {.width = 112, .height = 13, .frames = 2}, [](Canvas& c, int pad) {
    draw_hints(c.target, {56, 6}, {{"ESC", FaceButton::select, "hold to quit"}}, pad);
});
class QuitHint : public Instance {
public:
    void created() override { animation_speed = 0; }
    void step() override { frame = pad_connected(0); }
};
OBJECT(QuitHint, Instance).sprite(sprQuitHint).depth(-5);

// ---- The title's tune goes on while the player looks into the options or the wardrobe

class objTitleMusic : public Instance {
public:
    void room_start() override { loop(snd_mainmenu); }
    void room_end() override {
        std::string_view next = requested_room();
        if (next != roomMainMenu_clean && next != roomOptions && next != roomCostumes) stop(snd_mainmenu);
    }
};
OBJECT(objTitleMusic, Instance).no_sprite();

// ---- Whoever looks at the title for a minute sees the beginning again

class titlescreenfade : public Instance {
public:
    static constexpr int patience = 3600, fade_duration = 2;  // frames, seconds
    int timer = patience;
    double esc_fade_alpha = 0;
    bool fading = false;

    void step() override {
        // Once fading is set this block is skipped, so objController_info can no longer call the
        // fade off. Until then its presence refills the timer in full.
        if (!fading) {
            if (exists<objController_info>())
                timer = patience;
            else if (timer > 0)
                timer--;
            fading = timer == 0;
        }
        global.disable_inputs = fading;
        if (!fading) return;
        // Adds 1/120 a step, so the fade takes two seconds at 60 frames a second. The min ends it
        // on exactly 1, which the comparison below relies on.
        esc_fade_alpha = std::min(esc_fade_alpha + 1.0 / (60 * fade_duration), 1.0);
        if (esc_fade_alpha == 1) restart_game();
    }
    void draw(Canvas& canvas) override {
        if (esc_fade_alpha > 0) canvas.fill(black, esc_fade_alpha);
    }
};
OBJECT(titlescreenfade, Instance).no_sprite().depth(-9e12);
