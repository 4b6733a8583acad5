// The pause: the world stands still, and a small window asks what next.
#include "state/pause.h"
#include "art/palette.h"
#include "menus/list_menu.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/globals.h"

class obj_pausewindow_2;
class objControlDiscon;
class objObserver_large_pause;
class objblackbarplayers_ingame;
class objselecticon_ingame;
class objworlddisplay;
class objLayer_blackbarmulti;
class objLayer_blackbarmultitop_ingame;
class objLayer_blackbarmulti_redingame;
class objLayer_blackbarmultitop_ingamered;

// Too large to vanish: a still picture freezes them and stands in for them.
static const Type* const giants[] = {&type_named("objObserver_large"), &type_named("obj_observerlarge_intro")};

// ---- What next?

static void scr_pausemenu(int row);

class obj_pausearrow : public ListMenu {
public:
    obj_pausearrow()
        : ListMenu({.words = {"Continue", "Quit", "Kill Game"},
                    .choose = scr_pausemenu,
                    .marker = 60,
                    .marker_speed = 0.4,
                    .across = 0.5}) {}

    void step() override {
        // Confirming is left out here and follows in end_step; the base step would do both at
        // once.
        if (has_opened()) move();
    }
    // Only when all who stand still have missed their turn: the press that ends the pause is not theirs.
    void end_step() override {
        if (has_opened()) confirm();
    }
    void draw(Canvas& canvas) override {
        // The plan centres the words on this x, so the bar reaches 64 to either side of it. It is
        // painted before the base draws, or it would cover the word.
        const double middle = x + space, row = y + space * mpos;
        canvas.box({middle - 64, row - 7, middle + 64, row + 7}, Lilac[4]);
        ListMenu::draw(canvas);
    }

protected:
    // Whoever jumped into the pause still holds the button: only a new press counts.
    struct Press {
        bool waits_for_release, fresh = false;
        // A button held since the opening gives false until it is seen up. After that a press
        // makes it fresh, and the release that follows gives true, once. A release without such a
        // press gives false.
        bool confirms(bool held, bool pressed, bool released) {
            if (waits_for_release) {
                waits_for_release = held;
                return false;
            }
            fresh |= pressed;
            if (!fresh || !released) return false;
            fresh = false;
            // If the button is down again in the very step of its release, that press does not
            // count either.
            waits_for_release = held;
            return true;
        }
    };
    // Filled in while the arrow is being built, so they record what is held at the moment of the
    // pause.
    Press key{key_held('Z')}, button{pad_held(0, pad_bottom)};
    const int opened = game::frames_played();
    bool has_opened() const { return game::frames_played() > opened; }  // what is pressed together with Enter was his

    void confirm() override {
        // Key and button are both asked before the test. Asked inside it, the button would be
        // skipped whenever the key confirms, and would miss a step of its own presses. Both
        // together still choose once.
        bool by_key = key.confirms(key_held('Z'), key_pressed('Z'), key_released('Z'));
        bool by_pad = button.confirms(pad_held(0, pad_bottom), pad_pressed(0, pad_bottom), pad_released(0, pad_bottom));
        if (by_key || by_pad) choose();
    }
    void choose() override {
        // The sound comes first, because the choice may destroy this arrow; nothing may follow it
        // here.
        play(snd_menuconfirm);
        plan.choose(mpos);
    }
};
OBJECT(obj_pausearrow, ListMenu).sprite(sprMenuAxe).depth(-9001);

static void scr_pausemenu(int row) {
    // Destroying the window is what ends the pause: its destroyed() wakes the world and lets the
    // sounds go on.
    if (row == 0) destroy_all<obj_pausewindow_2, obj_pausearrow>();
    if (row == 1) restart_game();
    if (row == 2) end_game();
}

// ---- The window

class obj_pausewindow_2 : public Instance {
public:
    bool previous_gamepad_state = false, is_initial_check = true;

    void created() override;
    void step() override;
    void destroyed() override;

private:
    std::vector<Ref<Instance>> stopped;  // what slept before sleeps on afterwards
    void stop_the_world();
};
OBJECT(obj_pausewindow_2, Instance).sprite(spr_pausewindow_2).depth(-9000);
VARIANT(obj_pausewindow, obj_pausewindow_2, {});  // the armed runner's

void obj_pausewindow_2::stop_the_world() {
    // Whoever is frozen here is also written down, since the waking goes by this list.
    for (Instance& it : all<Instance>()) {
        if (!stands_still(it.type)) continue;
        stopped.push_back(it);
        freeze(it);
    }
}

void obj_pausewindow_2::created() {
    animation_speed = 0;
    // The pad's state is noted at the opening, so later steps can tell a change from what was
    // already so.
    previous_gamepad_state = pad_connected(0);
    frame = previous_gamepad_state;
    create<objLayer_blackbarmulti>(0, 0);
    create<objLayer_blackbarmultitop_ingame>(0, 0);
    // One picture for each kind at most, at the giant's place and size; a kind that is not in the
    // room gets none.
    for (const Type* kind : giants)
        if (Instance* giant = first(*kind))
            create(info<objObserver_large_pause>, giant->x, giant->y).stretch = giant->drawn_scale();
    stop_the_world();
    // The arrow is created after the world has been stopped, so the sweep cannot meet it. In a
    // view 352 wide it stands 160 from the left, and its words are centred on 175.
    create<obj_pausearrow>(view.x + view.width / 2.2, view.y + view.height / 2.3);
    // The order counts: a sound started before this would be paused with the others.
    pause_all_sounds();
    play(exists<objControlDiscon>() ? snd_error : snd_axe_get);
}

void obj_pausewindow_2::step() {
    bool connected = pad_connected(0);
    frame = connected;
    // The first step stays silent; after it a sound is heard only in the step in which the pad
    // comes or goes.
    if (!is_initial_check && connected != previous_gamepad_state) play(connected ? snd_axe_get : snd_axe_loss);
    previous_gamepad_state = connected;
    is_initial_check = false;
}

void obj_pausewindow_2::destroyed() {
    // A sleeper may no longer exist by now, so each one is looked up, asleep or not, before it is
    // woken.
    for (const Ref<Instance>& it : stopped)
        if (Instance* sleeper = it.even_asleep()) wake(*sleeper);
    // The giants are woken by their kind and do not depend on the list; their still pictures go
    // right after.
    for (const Type* kind : giants) wake(*kind);
    destroy_all<objObserver_large_pause, objLayer_blackbarmulti, objLayer_blackbarmultitop_ingame,
                objLayer_blackbarmulti_redingame, objLayer_blackbarmultitop_ingamered, objblackbarplayers_ingame,
                objselecticon_ingame, objworlddisplay>();
    resume_all_sounds();
}
