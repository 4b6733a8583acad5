// What his forms have in common before they move: a pause, a lost pad, what the story burdens him with, and the dash.
#include <utility>

#include "effects/effects.h"
#include "music/sounds.h"
#include "player/player.h"
#include "player/weapons.h"
#include "runtime/clock.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/globals.h"

// Gathers what a player form checks besides its movement: the pause window from keyboard or pad,
// the loss of pad 0, the burdens of the story, and double presses that become dashes. What must be
// remembered between calls lies in fields of the player, such as pad_seen, last_press and
// stick_left, so that a held stick or a lasting loss counts once. Both drag_along() and dash()
// write move_speed, so the later call decides.
class objControlDiscon;
class objLock;
class objPlayer1;
class objSpringUpPurple;
class obj_pausewindow_2;
class objicepatch1;
class objicepatch2;
class objicepatch3;
class objicepatch4;

constexpr int momentum_key = 'C';
constexpr double double_press = 250;  // milliseconds within which a second press makes a dash
constexpr double genocide_damage = 666;

static void open_pause() { create<obj_pausewindow_2>(view.middle().x, view.middle().y); }

void objPlayer::pause() {
    if (has_keyboard() && !global.cantpause) open_pause();
}

void objPlayer::keys() {
    if (key_pressed(key_enter)) pause();
}

// Nothing forbids his other forms this button.
void objPlayer::pause_by_pad() {
    if (!pad_pressed(gamepad_id, pad_start)) return;
    if (is<objPlayer1>())
        pause();
    else
        open_pause();
}

// Whoever loses his pad in the middle of a jump gets a pause.
void objPlayer::watch_pad() {
    // Only pad 0 is watched. pad_seen keeps a player who never had a pad from being paused, and
    // pad_loss_told limits each loss to one pause until the pad is back.
    if (pad_connected(0)) {
        if (!pad_seen) say("IM READY TO PLAY.");
        pad_seen = true;
        pad_loss_told = false;
    } else if (pad_seen && !pad_loss_told) {
        pad_loss_told = true;
        say("uh oh! someones controller died.");
        pause();
        if (has_keyboard() && !global.cantpause) create<objControlDiscon>(view.middle().x, view.middle().y);
    }
}

void objPlayer::arm_for_the_route() {
    if (global.genocide)
        for (objAxe& axe : all<objAxe>()) axe.damage = genocide_damage;
}

void objPlayer::bear_the_story() {
    arm_for_the_route();
    if (about_this_room().while_he_plays) about_this_room().while_he_plays(*this);
    // Comes last, so that it overrules what the room's hook has set and takes away the axes that
    // were just armed.
    if (global.hungover) drag_along(0.4);
}

// Hung over or beaten down: slow, unarmed, and one blow from the end.
void objPlayer::drag_along(double speed) {
    move_speed = speed;
    jump_height = 0;
    jumps_max = 0;
    max_hp = 1;
    stop(snd_jump);
    destroy_all<objAxe>();
}

void objPlayer::forget_contacts() {
    if (!meets<objSpringUpPurple>()) springsound_played = false;
    bool on_snow = meets<objicepatch1>() || meets<objicepatch2>() || meets<objicepatch3>() || meets<objicepatch4>();
    if (!on_snow) snowZoneEntered = false;
}

void objPlayer::dash(PadButtons by) {
    double stick = pad_axis(0, left_stick_x);
    // The stick counts as pressed only on crossing the half mark: readings of -0.3, -0.7 and -0.8
    // make one press to the left, at the second.
    bool stick_was_left = std::exchange(stick_left, stick < -0.5);
    bool stick_was_right = std::exchange(stick_right, stick > 0.5);
    double now = std::floor(milliseconds());  // 15 frames are too many, whatever their sum rounds to
    auto press = [&](Side side, bool pressed) {
        if (!pressed || too_ill_to_jump()) return;
        // Both presses must be on the same side: left, right, left gives no dash. A second press
        // 249 milliseconds after the first starts one; at 250 it comes too late.
        if (last_press == side && now - last_press_time < double_press) move_speed = dash_speed;
        last_press = side;
        last_press_time = now;
    };
    auto pad = [by](PadButton cross, PadButton shoulder, bool (*asks)(int, PadButton)) {
        return asks(0, cross) || (by != directions && asks(0, shoulder));
    };
    press(to_left,
          key_pressed(key_left) || pad(pad_left, pad_left_shoulder, pad_pressed) || (stick_left && !stick_was_left));
    press(to_right, key_pressed(key_right) || pad(pad_right, pad_right_shoulder, pad_pressed) ||
                        (stick_right && !stick_was_right));
    press(by_button, by == sides_and_face && pad_pressed(0, pad_right_face));

    bool goes_on = key_held(key_left) || key_held(key_right) || std::abs(stick) >= 0.5;
    goes_on |= pad(pad_left, pad_left_shoulder, pad_held) || pad(pad_right, pad_right_shoulder, pad_held);
    goes_on |= by == sides_and_face && pad_held(0, pad_right_face);
    // Anything held on either side keeps the dash, so he can turn round in it. With nothing held
    // the speed goes back, even one that drag_along() had set.
    if (!goes_on) move_speed = usual_speed;
}

void objPlayer::switch_momentum(bool by_key_too) {
    for (bool pressed : {by_key_too && key_pressed(momentum_key), pad_pressed(0, pad_top)}) {
        if (!pressed || too_ill_to_jump()) continue;
        global.keepMomentum = !global.keepMomentum;
        play(global.keepMomentum ? snd_lockopen : snd_lockclosed);
        // The old lock goes first, so there is only one, and its click into place starts over with
        // each switch.
        destroy_all<objLock>();
        create<objLock>(x, y);
        say("Keep Momentum toggle is now: " + global.keepMomentum.text());
    }
}
