// Behind the title's prompt: play or continue, back, options.
#include "menus/list_menu.h"
#include "menus/menu_pictures.h"
#include "menus/stages.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "state/saves.h"

// The play panel's button, pad picture and hints act on one another through alarms and by
// destroying instances. A press of Z or the pad's lower button swaps the button for a confirming
// copy, which sets alarm 6 on the cover; the cover darkens in two stages and takes up the game.
// The hints either set the cover's alarm 0 for the options, or wake the strips, the title and the
// figure before it and then clear the panel away. While the confirming button exists the hints
// ignore their keys, so play cannot be crossed by back or options.
class objTitle_Main;
class objLayer_blackbarmulti;
class objLayer_blackbarmultitop;
class objblackbarplayers;
class obj_menu;
class obj_menu_loadgame;
class objyellowdevil_walk3;
class objmajordomo_walk3;

// Asked again at each call instead of being kept, so the waiting button can change its picture
// while it stands there.
static const Sprite& play_art() { return has_saved_game() ? sprONEPLAY_continue : sprONEPLAY; }

// ---- The cover over the title; the alarm that is set says where it leads

class objoptionsbg : public Staged {
public:
    // Stays unseen until one of the scripts calls show_at, which also makes it visible.
    void created() override { visible = false; }
    void alarm0() override { act(lead_to_the_options()); }
    void alarm3() override { act(lead_to_the_challenges()); }
    void alarm6() override { act(lead_into_the_game()); }
    void draw(Canvas& canvas) override { canvas.fill(Ink, opacity); }

private:
    Script lead_to_the_options() {
        co_await show_at(0.5, 1);
        go_to(roomOptions);
    }
    Script lead_to_the_challenges() {
        co_await show_at(0.5, 7);
        co_await show_at(1, 7);
        go_to(roomChallengeLevels);
    }
    // Four frames at half and four at full opacity; the waves stop only when the title is fully
    // covered.
    Script lead_into_the_game() {
        co_await show_at(0.5, 4);
        co_await show_at(1, 4);
        stop(snd_seawaves);
        take_up_the_game();
    }
};
OBJECT(objoptionsbg, Instance).no_sprite().depth(-9e25);

// ---- The button

class objONEPLAY_confirmplay : public Instance {
public:
    bool is_flashing = true;
    int jiggle_timer = 5;

    void created() override {
        play(snd_axe_get);
        show(play_art(), 0.4);
        alarm[0] = 1;
        alarm[1] = 10;
    }
    void alarm0() override {
        // The cover needs 30 for its alarm and 8 frames for its script, which is less than the 60
        // set below, so a repeat does not cut into a start that is under way.
        set_alarm<objoptionsbg>(6, 30);
        alarm[0] = 60;  // should nobody have heard
    }
    void alarm1() override { is_flashing = false; }
    void step() override {
        constexpr double jiggle_intensity = 2;
        // Each step begins again from the start position, so the random offsets never add up. Five
        // steps shake by up to 2 pixels either way, and the sixth leaves the button exactly in
        // place.
        x = start.x;
        y = start.y;
        if (jiggle_timer <= 0) return;
        jiggle_timer--;
        x += random(-jiggle_intensity, jiggle_intensity);
        y += random(-jiggle_intensity, jiggle_intensity);
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // A second, half-strength copy added on the same spot brightens the button until alarm 1
        // ends the flash.
        if (is_flashing) canvas.sprite(*sprite, frame, x, y, {.opacity = 0.5, .blend = Blend::add});
    }
};
OBJECT(objONEPLAY_confirmplay, Instance).sprite(sprONEPLAY).depth(-900000);

class objONEPLAY : public Instance {
public:
    void created() override { show(play_art(), 0.4); }
    void step() override {
        sprite = &play_art();
        if (!key_pressed('Z') && !pad_pressed(0, pad_bottom)) return;
        create<objONEPLAY_confirmplay>(x, y);
        destroy();
    }
};
OBJECT(objONEPLAY, Instance).sprite(sprONEPLAY).depth(-900000);

// ---- What the first pad does, in pictures

class objController_info : public Instance {
public:
    bool previous_gamepad_state = false, is_initial_check = true;

    void created() override {
        animation_speed = 0;
        // The connection doubles as the frame number: 0 without a pad, 1 with one.
        frame = previous_gamepad_state = pad_connected(0);
    }
    void step() override {
        bool connected = pad_connected(0);
        frame = connected;
        // Sounds on a change between two steps; the first step is kept silent, since nobody has
        // plugged anything in by then.
        if (!is_initial_check && connected != previous_gamepad_state) play(connected ? snd_axe_get : snd_axe_loss);
        previous_gamepad_state = connected;
        is_initial_check = false;
    }
};
OBJECT(objController_info, Instance).sprite(sprController_info).depth(-900000);

// ---- He stands before the title, and makes room for the panel

class objnohacks : public Staged {
public:
    void created() override {
        animation_speed = 0.15;
        // Both flags have to be set; with either missing he stands alone.
        if (!global.pacifist || !global.gamecomplete) return;
        create<objyellowdevil_walk3>(78, 152);
        create<objmajordomo_walk3>(282, 97);
    }
    void alarm0() override { act(make_room()); }
    void alarm2() override { act(come_back()); }

private:
    Script make_room() {
        co_await show_at(0.5, 1);
        visible = false;
    }
    // show_at undoes the hiding done by make_room, and one frame later he is fully opaque again.
    Script come_back() {
        co_await show_at(0.5, 1);
        opacity = 1;
    }
};
OBJECT(objnohacks, Instance).sprite(sprnohacks).depth(-5);

// ---- Back, and options

class objselecticon : public Instance {
public:
    void created() override {
        animation_speed = 0;
        frame = pad_connected(0);
    }
    void step() override {
        frame = pad_connected(0);
        if (exists<objONEPLAY_confirmplay>()) return;
        if (key_pressed('X') || pad_pressed(0, pad_left_face)) close_panel();
        if (key_pressed('C') || pad_pressed(0, pad_top)) {
            set_alarm<objoptionsbg>(0, 1);
            destroy_all<obj_menu, obj_menu_loadgame>();
        }
    }

private:
    void close_panel() {
        // The alarms go out before the destruction below, which includes this object itself.
        // Whatever title_panel creates has to be in that list, or it stays behind on the title.
        set_alarm<objLayer_blackbarmulti>(2, 1);
        set_alarm<objLayer_blackbarmultitop>(2, 1);
        set_alarm<objTitle_Main>(4, 1);
        set_alarm<objnohacks>(2, 1);
        destroy_all<objONEPLAY, objController_info, obj_menu, obj_menu_loadgame, objblackbarplayers, objselecticon>();
    }
};
OBJECT(objselecticon, Instance).sprite(sprselecticon).depth(-900000);
