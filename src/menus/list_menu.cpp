/*
 * Runs the menus that are a column of words: a step turns keys and pad into a row number, then
 * passes that row to the function in the menu's plan, which changes the room, takes up a save or
 * ends the game. Drawing reads the same row to place the cursor. The title menus also replace one
 * another after their base step: the plain one gives way to the loading one when an older save is
 * there, and either gives way to hard mode's once that is unlocked.
 */
#include "menus/list_menu.h"

#include <algorithm>

#include "art/fonts.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "state/save_files.h"
#include "state/saves.h"

class objworlddisplay_savefile;
class obj_menu_load_unlocked;
class obj_menu_unlocked;

OBJECT(ListMenu, Instance);

// ---- The cursor

constexpr double tilted = 0.5;

// A stick that is already tilted when the menu is built starts as not neutral, so it has to come
// back before it can move the cursor.
StickLatch::StickLatch() : neutral(std::abs(pad_axis(0, left_stick_y)) < tilted) {}

// From neutral, readings of 0.2, 0.8, 0.9, 0.3 and -0.6 give 0, 1, 0, 0 and -1: a tilt counts once
// and is armed again below 0.5. Exactly 0.5 neither counts nor arms.
int StickLatch::moved() {
    double value = pad_axis(0, left_stick_y);
    if (std::abs(value) < tilted) neutral = true;
    if (!neutral || std::abs(value) <= tilted) return 0;
    neutral = false;
    return sign(value);
}

void ListMenu::move() {
    int way = 0;
    if (plan.older) {
        way -= key_pressed(key_up) || key_pressed('W');
        way += key_pressed(key_down) || key_pressed('S');
        // Select has one direction, down; a pad gets back to the top by running past the last row.
        way += pad_pressed(0, pad_select);
    } else {
        // Opposite keys pressed in the same step cancel out.
        way += key_pressed(key_down) - key_pressed(key_up);
        way += stick.moved();
        way += pad_pressed(0, pad_down) - pad_pressed(0, pad_up);
    }
    if (way == 0) return;
    if (plan.heard_moving) play(snd_menuselect);
    // Past either end the cursor lands on the opposite end, however far it overshot. With three
    // words, up from row 0 gives -1 and so row 2; down from row 2 gives 3 and so row 0.
    int last = static_cast<int>(plan.words.size()) - 1;
    mpos += way;
    if (mpos < 0)
        mpos = last;
    else if (mpos > last)
        mpos = 0;
}

void ListMenu::confirm() {
    // Keys confirm when let go, the pad's button as soon as it is pressed.
    bool by_key = key_released('Z') || ((plan.older || plan.space_confirms) && key_released(key_shift)) ||
                  (plan.space_confirms && key_released(key_space));
    if (by_key) choose();
    if (pad_pressed(0, pad_bottom)) choose();
}

void ListMenu::choose() {
    plan.choose(mpos);
    if (plan.heard_choosing) play(snd_menuconfirm);
}

void ListMenu::draw(Canvas& canvas) {
    for (int row = 0; row < static_cast<int>(plan.words.size()); row++)
        canvas.text(
            plan.words[row], x + space, y + space * row,
            {.font = &fnt_options, .colour = colour_of(row), .opacity = opacity, .across = plan.across, .down = 0.5});
    canvas.sprite(*sprite, frame, x + plan.marker, y + space * mpos, {.opacity = opacity});
    // The point {} means no hint, so a key cannot be shown exactly at the menu's own place. The
    // pad's presence picks frame 0 or 1.
    if (plan.hint != Point{})
        canvas.sprite(*plan.shown_key, pad_connected(0), x + plan.hint.x, y + plan.hint.y, {.opacity = opacity});
}

// ---- Menus that only lead from room to room

void take_up_the_game() {
    // The flag is set on both paths, so a fresh start also clears what an earlier load left in it.
    global.just_loaded = has_saved_game();
    if (!global.just_loaded) return go_to(roomStartAdventure);
    SavedGame saved = saved_game();
    take_up(saved);
    go_to(saved.room);
}

static void scr_menu(int row) {
    if (row == 0) go_to(roomYear);
    if (row == 1) go_to(roomOptions);
    if (row == 2) end_game();
}

static void scr_menu_load(int row) {
    if (row == 0) {
        global.kill_counter = saved::older_kill_counter.get();
        go_to(saved_room(saved::older_room.get()));
    }
    if (row == 1) go_to(roomOptions);
    if (row == 2) end_game();
}

static void scr_hardcore_mainmenu(int row) {
    if (row == 0) go_to(roomControls);
}

static void scr_return(int row) {
    if (row == 0) go_to(roomMainMenu_clean);
}

// The row is ignored; it is taken so that the function fits a plan.
void scr_gameend(int) { restart_game(); }
void scr_resetgame(int row) {
    if (row == 0) restart_game();
}

MENU(obj_hardcoremenu, .words = {"back"}, .choose = scr_hardcore_mainmenu, .heard_moving = false);
// Where something else is to be chosen, too, and by pointing: so its key stands beside the only word that it means.
MENU(obj_return, .words = {"return"}, .choose = scr_return, .hint = {50, -1}, .heard_moving = false,
     .shown_key = &sprReturnKey);
MENU(obj_kaizoendbutton, .words = {"return home"}, .choose = scr_gameend, .heard_moving = false);

// Hard mode has a title menu of its own.
template <class Unlocked>
static void give_way_to_hard_mode(Instance& menu) {
    if (!global.hardcoreunlocked) return;
    create<Unlocked>(232, 140);
    menu.destroy();
}

class obj_menu_loadgame : public ListMenu {
public:
    obj_menu_loadgame()
        : ListMenu({.words = {"CONTINUE"}, .choose = scr_menu_load, .marker_speed = 0, .older = true}) {}
    void created() override {
        // The base call passes the plan's marker speed on to the animation; without it the 0 given
        // above would have no effect.
        ListMenu::created();
        create<objworlddisplay_savefile>(176, 112);
    }
    void step() override {
        ListMenu::step();
        give_way_to_hard_mode<obj_menu_load_unlocked>(*this);
    }
};
OBJECT(obj_menu_loadgame, ListMenu).sprite(sprMenuAxe);

class obj_menu : public ListMenu {
public:
    obj_menu() : ListMenu({.words = {"PLAY"}, .choose = scr_menu, .colour = black, .older = true}) {}
    void step() override {
        ListMenu::step();
        // The return matters: without an older save the menu stays, unless hard mode takes its
        // place, and the lines below must not run.
        if (!saved::older_room.is_there()) return give_way_to_hard_mode<obj_menu_unlocked>(*this);
        create<obj_menu_loadgame>(x, y);
        destroy();
    }
};
OBJECT(obj_menu, ListMenu).sprite(sprMenuAxe);
