// The player of a chase runs by himself: he only jumps, kicks off walls and drops through boards.
#include "cast/skull_ride.h"
#include "cast/vuntari.h"
#include "music/sounds.h"
#include "player/weapons.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/picnic/chase/followers.h"
#include "worlds/picnic/chase/pictures.h"
#include "worlds/picnic/chase/terrain.h"

class objVuntari_run;
class objBow;
class obj_pausewindow;
class obj_pausewindow_2;
class objControlDiscon;
class objTransition_2;
class objdead_new_run;
class objWasted;
class objCaught;
class objChest_caught;
class objGrabTimer_run;
class objsheriffattack_run;
class objsheriffattack2_run;
class objsheriffattack3_run;
class objDDRun_cinema;
class objTalkingbutterfly_blankbubble_shock_runner;

constexpr int jump_key = 'Z';
constexpr double stomp_line = 0.8;  // how far down an enemy his feet may be
constexpr double stomp_bounce = 4;
constexpr int gesture_time = 4, swipe_drop_time = 20;  // frames
constexpr double swipe_length = 8;

// The ways out of a chase.
MARKER(objClear_1);
MARKER(objClear_2);
MARKER(objnext_runner);
// From here on he does not look where he is going.
MARKER(obj_desync_player);

// What the three players share.
class RunningVuntari : public objPlayer_run {
public:
    int press = -1, fall = 0;  // frames of a touch so far, and of a swipe's drop still to come
    double press_y = 0;
    bool gamepad_was_connected = false;
    bool gamepad_connected = false;  // true while a loss has been told

    // The derived constructors choose sprindx_idle, and they run after this class's own, so the
    // first picture can't be taken any earlier than here. A new runner has to set it.
    void created() override { sprite = sprindx_idle; }
    void step() override;
    void end_step() override;
    void destroyed() override;

    void meet(objEnemy_run& enemy);
    virtual void be_caught();
    void hand_over() { put_away<objVuntari_run>(); }
    void get_away() { go_to(roomAlert_2); }
    void go_under() { go_to(roomwater_black); }

protected:
    static bool wants_a_pause() { return key_pressed(key_enter) || pad_pressed(0, pad_start); }

private:
    RunSignals read_signals();
    RunSignals read_gestures();
    void watch_pad();
};
// be_caught is virtual, so these pointers reach the override of whichever runner is touched,
// though they name this class.
OBJECT(RunningVuntari, objPlayer_run)
    .touches(&RunningVuntari::meet)
    .touches<objClear_1>(&RunningVuntari::get_away)
    .touches<objsheriffattack_run>(&RunningVuntari::be_caught)
    .touches<objsheriffattack2_run>(&RunningVuntari::be_caught)
    .touches<objsheriffattack3_run>(&RunningVuntari::be_caught)
    .touches<objDDRun_cinema>(&RunningVuntari::hand_over);

// A short swipe down drops him; every other touch is a jump.
RunSignals RunningVuntari::read_gestures() {
    // down is read before fall is counted off, so a swipe judged in this call first shows in the
    // next one and then holds for 20 calls.
    RunSignals signals{.release = mouse_released(), .down = fall > 0};
    if (fall > 0) fall--;
    // Measured from the top of the view, so that a camera moving up or down under a resting finger
    // isn't taken for a swipe.
    const double height = mouse_in_room().y - view.y;
    if (mouse_pressed()) {
        press = 1;
        press_y = height;
    } else if (press > 0 && mouse_held()) {
        press++;
    }
    // A touch is judged when it is let go or when press reaches 5, in its fifth frame, so a long
    // hold can't keep the jump waiting. Down by 9 drops him, by exactly 8 still jumps. Afterwards
    // press is -1, and the rest of the touch does nothing.
    if (press > 0 && (mouse_released() || press > gesture_time)) {
        if (height - press_y > swipe_length)
            fall = swipe_drop_time;
        else
            signals.jump = true;
        press = -1;
    }
    return signals;
}

RunSignals RunningVuntari::read_signals() {
    // The three keys fill jump, release and down in that order. The pad is added to them below,
    // not chosen instead, so both work side by side.
    RunSignals signals =
        mobile ? read_gestures() : RunSignals{key_pressed(jump_key), key_released(jump_key), key_held(key_down)};
    signals.jump |= pad_pressed(0, pad_bottom);
    signals.release |= pad_released(0, pad_bottom);
    signals.down |= pad_axis(0, left_stick_y) > 0 || pad_held(0, pad_down);
    return signals;
}

void RunningVuntari::end_step() {
    // Read once a frame and handed on: read_gestures counts press and fall at each call, and a
    // second call would cut both times short.
    const RunSignals signals = read_signals();
    mimic_trigger_commands(this, signals);
    if (obey(signals)) play(snd_jump);
    objEntity_run::end_step();
    pose();
    unsquash();
    if (box().top >= room.height) destroy();
}

void RunningVuntari::step() {
    objPlayer_run::step();
    if (wants_a_pause()) create<obj_pausewindow_2>(view.middle().x, view.middle().y);
    watch_pad();
}

void RunningVuntari::watch_pad() {
    if (pad_connected(0)) {
        // exchange gives back the old value, so the greeting comes with the first connection and
        // not with later ones. Until then a missing pad counts as no loss.
        if (!std::exchange(gamepad_was_connected, true)) say("IM READY TO PLAY.");
        gamepad_connected = false;
    } else if (gamepad_was_connected && !gamepad_connected) {
        // Marked before the cantpause test: a loss told while pausing is barred is spent, and no
        // window follows when the bar is lifted. Only a pad that comes back arms it again.
        gamepad_connected = true;
        say("uh oh! someones controller died.");
        if (global.cantpause) return;
        create<obj_pausewindow_2>(view.middle().x, view.middle().y);
        create<objControlDiscon>(view.middle().x, view.middle().y);
    }
}

void RunningVuntari::meet(objEnemy_run& enemy) {
    const Box body = enemy.box();
    // His soles count, not his box, and he must be falling. On an enemy 20 high with its top at
    // 100, a y under 116 is a stomp, 116 is not.
    const bool from_above = y < body.top + stomp_line * body.height() && vy > 0;
    if ((enemy.invincible && !invincible) || !from_above) return destroy();
    enemy.take_damage = 1;
    vy = -stomp_bounce;
    xscale = 1 - bounce;
    yscale = 1 + bounce;
}

void RunningVuntari::be_caught() {
    create<objCaught>(x, y);
    create<objChest_caught>(x, y);
    destroy_all<objGrabTimer_run>();
    create<objTransition_2>(x, y);
    destroy();
}

void RunningVuntari::destroyed() {
    create<objdead_new_run>(x, y);
    create<objWasted>(x, y);
    for (const Sound* theme : {&snd_running, &snd_runningcut, &snd_happydemonparty, &snd_happydemonpartycut})
        cut_off(*theme);
    play(snd_damage);
}

// ---- On foot

class objVuntari_run : public RunningVuntari {
public:
    bool collided_with_changespeed = false;

    objVuntari_run() {
        sprindx_run = &sprPlayerRun_dash;
        sprindx_idle = &sprVuntariIdle;
        sprindx_slide = &sprVuntariSlide;
        sprindx_jump = &sprPlayerJump_dash;
    }
    void gape() {
        collided_with_changespeed = true;
        sprindx_run = &sprPlayerRun_6;
        sprindx_idle = &sprPlayer3DLeft;
        sprindx_slide = &sprPlayerSlide_5;
        sprindx_jump = &sprPlayerJump_5;
        create<objTalkingbutterfly_blankbubble_shock_runner>(x, y);
        // The markers go at once, or he would gape anew in each frame that he still touches the
        // line.
        destroy_all<obj_desync_player>();
    }
};
OBJECT(objVuntari_run, RunningVuntari)
    .touches<objClear_2>(&objVuntari_run::go_under)
    .touches<obj_desync_player>(&objVuntari_run::gape);

// ---- On the skull

class objVuntari_run_pink : public RunningVuntari {
public:
    objVuntari_run_pink() {
        stride = 0.35;
        sprindx_run = &sprRunningSushi_Vunt2;
        sprindx_idle = &sprRunningSushi_Idle4;
        sprindx_slide = &sprRunningSushi_VuntSlide;
        sprindx_jump = &sprRunningSushi_VuntJump;
    }
    void arrive() { go_to(roomLevelSkullRideEnd); }
};
OBJECT(objVuntari_run_pink, RunningVuntari)
    .box(-12, -30, 12, 0)
    .touches<objClear_2>(&objVuntari_run_pink::go_under)
    .touches<objnext_runner>(&objVuntari_run_pink::arrive);

// ---- Armed; nobody lays a hand on this one

class objVuntari_run_water : public RunningVuntari {
public:
    objVuntari_run_water() {
        sprindx_run = &sprVuntariRun_axe;
        sprindx_idle = &sprVuntariIdle_axe;
        sprindx_slide = &sprVuntariSlide_axe;
        sprindx_jump = &sprVuntariJump_axe;
    }
    void created() override {
        RunningVuntari::created();
        // objBow is only declared in this file, so the weapons are made through their Type. The
        // cast isn't checked: whatever is listed here has to be an objWeapon.
        for (const Type* weapon : {&info<objAxe>, &info<objBow>})
            static_cast<objWeapon&>(create(*weapon, x, y)).bearer = *this;
    }
    // Replaces the shared step whole, without a call to it; what is added to RunningVuntari::step
    // doesn't reach this runner.
    void step() override {
        if (key_pressed(key_escape)) end_game();
        if (!wants_a_pause()) return;
        play(snd_menuconfirm);
        create<obj_pausewindow>(view.middle().x, view.middle().y);
    }
    void end_step() override {
        RunningVuntari::end_step();
        // After the shared end_step, so that this picture has the last word for the frame in which
        // the key goes down.
        if (key_pressed('X')) sprite = &sprPlayerAxe;
    }
    void be_caught() override {
        destroy_all<objChest_run>();
        RunningVuntari::be_caught();
    }
    void destroyed() override {
        create<objdead_new_run>(x, y);
        cut_off(snd_running);
        cut_off(snd_runningcut);
        play(snd_damage);
    }
};
OBJECT(objVuntari_run_water, RunningVuntari);
