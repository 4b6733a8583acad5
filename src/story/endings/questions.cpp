#include "story/endings/questions.h"

#include "art/fonts.h"
#include "art/panels.h"
#include "runtime/canvas.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "story/endings/ending_files.h"
#include "story/endings/panels.h"

SPRITE(sprQuestionSheet, {.width = 132, .height = 72, .origin = {42, 30}}, [](Picture& p, int) {
    draw_panel(p, {0, 0, 132, 72}, {.rim = Bone[4]});
});

void Question::draw(Canvas& canvas) {
    const double middle = x + 24;
    canvas.sprite(sprQuestionSheet, 0, x, y, {.opacity = 0.85 * opacity});
    canvas.text(asks, middle, y - 17,
                {.font = &font_dialogue, .colour = Cream, .opacity = opacity, .across = 0.5, .down = 0.5});
    canvas.text(means[mpos], middle, y + 31,
                {.font = &fnt_options, .colour = Bone[3], .opacity = opacity, .across = 0.5, .down = 0.5});
    ListMenu::draw(canvas);
}
OBJECT(Question, ListMenu).sprite(sprMenuAxe).depth(-100);

// ---- The only way back into the game

static void scr_startovergeno(int row) {
    if (row == 0) start_over();
    if (row == 1) end_game();
}

static void scr_startoversuicide(int row) { scr_startovergeno(row); }

// YES erases the run, and whoever taps through the splash arrives here still tapping. So the sheet only comes once
// the keys have been left alone, and takes none until it is wholly there.
class StartOver : public Question {
public:
    StartOver() {
        asks = "Start over?";
        means[0] = "Your saved game is erased.";
        means[1] = "The game closes.";
        opacity = 0;
    }
    void step() override {
        if (opacity == 1) return Question::step();
        const bool is_touched = anything_pressed() || key_held('Z') || key_held(key_shift) ||
                                key_held(key_space);  // they answer on release
        left_alone = is_touched ? 0 : left_alone + 1;
        opacity = approach(opacity, left_alone > calm ? 1 : 0, 1.0 / 16);
    }

private:
    static constexpr int calm = 60;  // frames
    int left_alone = 0;
};
OBJECT(StartOver, Question);

constexpr Point below_the_sheet{24, 51};

// Stands before the word, although its place lies behind it.
SPRITE(sprQuestionAxe, {.width = 11, .height = 11, .origin = {50, 5}, .frames = 4},
       [](Canvas& c, int frame) { draw_axe_head(c.target, 0, 0, whole(wave(frame, 4))); });

KIND(obj_startovergeno, StartOver, sprQuestionAxe, {
    plan = {.words = {"YES", "NO"},
            .choose = scr_startovergeno,
            .marker = 50,
            .marker_speed = 0.4,
            .hint = below_the_sheet};
});
VARIANT(obj_startoversuicide, StartOver, {
    plan = {.words = {"YES", "NO"}, .choose = scr_startoversuicide, .hint = below_the_sheet, .space_confirms = true};
});
