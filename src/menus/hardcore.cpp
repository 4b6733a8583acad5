// Hard mode's menus. Nothing in the game leads to them, since nothing switches it on.
#include "art/fonts.h"
#include "art/interface_pictures.h"
#include "menus/list_menu.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/room_names.h"

// Both counters are zeroed before the room is asked for, so the adventure starts with a count of
// nothing.
static void begin_a_run() {
    kill_counter_set(0);
    global.kill_counter_hc = 0;
    go_to(roomStartAdventure);
}

static void scr_hardcore_controlsmenu(int row) {
    if (row == 0) begin_a_run();
    if (row == 1) go_to(roomControls);
}

static void scr_hardcore_title(int row) {
    // Continuing goes through the saved game, if there is one, and leaves the counters to it; the
    // next row wipes them instead.
    if (row == 0) take_up_the_game();
    if (row == 1) begin_a_run();
    if (row == 2) go_to(roomMainMenu_clean);
}

MENU(obj_hardcore_controlsmenu, .words = {"START", "BACK"}, .choose = scr_hardcore_controlsmenu, .marker_speed = 0,
     .older = true, .space_confirms = true, .heard_choosing = false);

VARIANT(obj_hardcore_mainmenu_axe, Instance, {}).sprite(sprMenuAxe);
VARIANT(obj_menu_unlocked, Instance, {}).sprite(sprMenuAxe);
VARIANT(obj_menu_load_unlocked, Instance, {}).sprite(sprMenuAxe);

class obj_hardcore_mainmenu : public ListMenu {
public:
    obj_hardcore_mainmenu()
        : ListMenu({.words = {"CONTINUE", "LAST RUN", "MAIN MENU"},
                    .choose = scr_hardcore_title,
                    .marker_speed = 0,
                    .older = true,
                    .space_confirms = true}) {}
    void step() override {
        // The base step comes first, so a choice made in this step is still carried out before the
        // menu is replaced. Once the hard mode is complete, the menu hands its place to the axe
        // and is gone.
        ListMenu::step();
        if (!global.hardcorecomplete) return;
        create<obj_hardcore_mainmenu_axe>(x, y);
        destroy();
    }
    void draw(Canvas& canvas) override {
        ListMenu::draw(canvas);
        // One space below the menu's place is row 1, so the count stands beside LAST RUN, 60 to
        // the right of where that word begins.
        canvas.text(global.kill_counter_hc.text() + " sawn", x + 75, y + space,
                    {.font = &fnt_options, .colour = rgb(128, 128, 128), .down = 0.5});
    }
};
OBJECT(obj_hardcore_mainmenu, ListMenu).sprite(sprMenuAxe);
