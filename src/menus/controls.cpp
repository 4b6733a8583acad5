// The controls, laid out on the picnic blanket, and the question where to go from there.
#include "menus/list_menu.h"
#include "menus/menu_pictures.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/room_names.h"

class objController_info;

static void scr_controlroom(int row) {
    if (row == 0) {
        go_to(roomMainMenu_clean);
        destroy_all<objController_info>();
    }
    if (row == 1) go_to(roomOptions);
}

MENU(obj_controlmenu, .words = {"play", "options"}, .choose = scr_controlroom);

class objControlsBlanket : public Instance {
public:
    void created() override {
        animation_speed = 0;
        frame = pad_connected(0);
    }
    void step() override { frame = pad_connected(0); }
};
OBJECT(objControlsBlanket, Instance).sprite(sprControlsBlanket).depth(1100);

// Whatever is played with lies in the light...
class objKeyboard : public Instance {
public:
    void created() override { animation_speed = 0.1; }
    void step() override { sprite = pad_connected(0) ? &sprGamepad : &sprKeyboard; }
};
OBJECT(objKeyboard, Instance).sprite(sprKeyboard).depth(-90);

// ... and the other one beside it.
class objGamepad_out : public Instance {
public:
    void step() override { sprite = pad_connected(0) ? &sprKeyboard_out : &sprGamepad_out; }
};
OBJECT(objGamepad_out, Instance).sprite(sprGamepad_out);
