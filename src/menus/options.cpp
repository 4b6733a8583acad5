// The options: chalk on a board beside the kitchen door.
#include <string>

#include "art/fonts.h"
#include "menus/list_menu.h"
#include "menus/menu_pictures.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/files.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "runtime/window.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "state/save_files.h"

class obj_mobilecontrols;

// At once, since holding Escape leaves from here, too. And always both: with a file that holds the volume alone, the
// next start would leave the full screen.
static void store_options() {
    // Built before the two writes and gone at the end of the function, so both fall within its
    // life.
    const IniFile at_once(saved::volume.file);
    saved::volume.set(global.volume);
    saved::full_screen.set(window.full_screen);
}

static void scr_options(int row) {
    // The window changes before the options are stored, so the file gets the new state. Leaving
    // comes after storing; a choice on the volume's row merely stores again.
    if (row == 1) window.full_screen = true;
    if (row == 2) window.full_screen = false;
    store_options();
    if (row == 3) go_to(roomDeleteData);
    if (row == 4) go_to(roomMainMenu_clean);
}

class obj_menu_options : public ListMenu {
public:
    obj_menu_options()
        : ListMenu({.words = {"VOLUME", "FULLSCREEN", "WINDOW MODE", "DELETE DATA", "EXIT"},
                    .choose = scr_options,
                    .marker = 150,
                    .marker_speed = 0.4}) {}

    void created() override {
        ListMenu::created();
        // The stored volume replaces the current one whenever the menu opens. The screen is
        // touched only if a choice was stored, so without one the window stays as it is.
        global.volume = saved::volume.get();
        if (saved::full_screen.is_there()) window.full_screen = saved::full_screen.get();
        // The volume is kept from 0 to 100, while the sound takes it as a share: 40 becomes 0.4.
        set_master_volume(global.volume / 100);
    }
    void step() override {
        // Takes the place of the base step to put the slider between moving and confirming: it
        // answers in the same step in which the cursor reaches its row.
        move();
        if (mpos == 0) slide();
        confirm();
    }
    void draw(Canvas& canvas) override {
        ListMenu::draw(canvas);
        constexpr double wide = 50, high = 10;
        // Measured from the word itself, so the bar keeps its gap of 20 if the word or the font
        // changes.
        double left = x + space + text_size(plan.words[0], {.font = &fnt_options}).width + 20;
        // Half a pixel for each percent: a volume of 30 fills 15 of the 50. The little head stands
        // at the end of the filled part.
        double filled = left + global.volume / 100 * wide;
        canvas.box({left, y - high / 2, left + wide, y + high / 2}, 0x808080);
        canvas.box({left, y - high / 2, filled, y + high / 2}, white);
        canvas.sprite(sprSlideBar, frame, filled, y);
        if (mpos == 0)
            for (double way : {-1, 1}) {
                // The tips lie 16 outside the bar's ends. The sign of way turns the triangles, so
                // their bases face the bar and both point away from it.
                const Point tip{left + wide / 2 + way * (wide / 2 + 16), y};
                canvas.triangle(tip, tip + Point{-5 * way, -4}, tip + Point{-5 * way, 4}, Gold[1]);
            }
        canvas.text(std::to_string(whole(global.volume)) + "%", left + wide / 2, y - space,
                    {.font = &fnt_options, .across = 0.5, .down = 0.5});
        // Read from the window and not from the last choice, so the tick is also right when
        // nothing was chosen here.
        tick(canvas, window.full_screen ? 1 : 2);
    }

private:
    void tick(Canvas& canvas, int row) const {
        const double end = x + space + text_size(plan.words[row], {.font = &fnt_options}).width;
        const Point foot{end + 10, y + space * row + 3};
        // A short stroke down to the foot, then a longer one up to the right.
        canvas.line(foot - Point{3, 3}, foot, Gold[1]);
        canvas.line(foot, foot + Point{5, -7}, Gold[1]);
    }
    void slide() {
        double tilt = pad_axis(0, left_stick_x);
        // Held and not pressed, so the volume runs on while a key is down. The sources add up: the
        // right key with the stick to the right gives 2 a step, left and right together give 0.
        int change = key_held(key_right) - key_held(key_left) + pad_held(0, pad_right) - pad_held(0, pad_left) +
                     (tilt > 0.5) - (tilt < -0.5);
        if (change == 0) return;
        // Near an end a larger step is cut short: 99 and 2 make 100.
        global.volume = std::clamp(global.volume + change, 0.0, 100.0);
        set_master_volume(global.volume / 100);
        store_options();
    }
};
OBJECT(obj_menu_options, ListMenu).sprite(sprChalkMark);

class objOptionsBoard : public Instance {
public:
    // The frame shows whether there is a pad, so the animation must not move it on.
    void created() override { animation_speed = 0; }
    void step() override { frame = pad_connected(0); }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        if (!exists<obj_mobilecontrols>()) return;
        canvas.text("your buttons", 54, 20, {.font = &font_dialogue, .colour = Bone[1]});  // the cog is up there
        canvas.line({44, 24}, {51, 24}, Bone[1]);
        canvas.line({44, 24}, {47, 21}, Bone[1]);
        canvas.line({44, 24}, {47, 27}, Bone[1]);
    }
};
OBJECT(objOptionsBoard, Instance).sprite(sprOptionsBoard).depth(1100);
