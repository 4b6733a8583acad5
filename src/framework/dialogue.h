#pragma once
// Everything spoken in the game goes through one box. Lines wait in a queue; a line's callback is called when the
// line starts (closing = false) and when the player closes it (closing = true).
//
//   textbox_set_alignment(0, -1);
//   textbox_queue_dialog("Is this seat taken?", &wo_7, {}, &so_vuntarichat);
//   textbox_queue_dialog("", nullptr, [](int, bool) { textbox_put_away(); next_scene(); });  // the scene goes on
//
// In a text, # starts a new row, ^2 pauses for two seconds, ^1 halves the speed and ^0 restores it; before the
// second letter none of them does anything.
#include <deque>
#include <functional>
#include <string>
#include <vector>

#include "runtime/instance.h"

class Font;
class Sound;

using LineCallback = std::function<void(int id, bool closing)>;
using AnswerCallback = std::function<void(int id, bool kill)>;  // KILL or LEAVE

void textbox_init();              // makes the box when none is there; all of these do it by themselves
bool is_textbox();                // one that was put away does not count
bool is_textbox_active();         // it has something to show
const Sprite* textbox_speaker();  // the portrait whose mouth moves at the moment, if any does
int textbox_queue_dialog(std::string_view text, const Sprite* portrait = nullptr, LineCallback callback = {},
                         const Sound* voice = nullptr, const Font* font = nullptr);  // the line's id
int textbox_queue_question(AnswerCallback answer);
void textbox_set_alignment(double x, double y);  // -1 left or top, 0 middle, 1 right or bottom of the view
void textbox_set_delay(double seconds);          // of a pause
void textbox_set_font(const Font& font);
void textbox_set_sound(const Sound& voice);
void textbox_put_away();  // the box vanishes with all that waits in it; the next line makes a new one

// ---- What a line's text is made of

struct TextEffect {
    int position;  // how many characters come before it
    enum Kind { pause, half_speed, normal_speed } kind;
    bool operator==(const TextEffect&) const = default;
};
struct PlainText {
    std::u32string text;
    std::vector<TextEffect> effects;
};
PlainText string_calculate_effects(std::string_view text);
std::u32string string_wrap_format(const std::u32string& text, double width, const Font& font);

class obj_textbox_system : public Instance {
public:
    struct Line {
        bool question = false;
        int id = 0;
        std::string text;
        const Sprite* portrait = nullptr;
        LineCallback callback;
        const Sound* voice = nullptr;
        const Font* font = nullptr;
    };
    std::deque<Line> text_queue;
    const Font* text_font = nullptr;
    const Sound* text_sound = nullptr;
    bool queued_question = false;
    int text_index = 0;
    double display_xalign = 0, display_yalign = 1;
    int key_next = 'Z', key_skip = 'X', key_left, key_right;  // no_key where a line must stay
    double text_speed = 35, text_speed_normal = 35;           // characters a second
    double delay_pause = 2;
    int question_choice = 0;  // 1 KILL, -1 LEAVE
    AnswerCallback question_script;

    obj_textbox_system();
    void created() override;
    void step() override;
    void draw(Canvas& canvas) override;
    void report(Fields& fields) const override;
    bool has_something() const { return showing || !text_queue.empty() || fill_frame; }
    const Sprite* speaker() const { return is_talking() ? current.portrait : nullptr; }
    const Line* line() const { return showing && !current.question ? &current : nullptr; }

private:
    Line current;
    bool showing = false;  // `current` is on
    std::u32string formatted;
    std::vector<TextEffect> effects;
    std::size_t page_begin = 0, shown = 0;  // characters of `formatted`: the page starts at one, ends before the other
    bool can_flip_page = false, queue_skip = false, fill_frame = false;
    bool stick_moved_left = false, stick_moved_right = false;
    double last_reveal = 0, pause_started = -1;
    Picture surface;  // shown once more while a page turns, so the box does not blink

    const Font& font() const;
    void start_line();
    void type();
    bool reveal();  // false when nothing more comes at the moment
    void read_on();
    void close_line();
    void answer();
    std::string page() const;  // as far as it is typed
    bool is_talking() const { return showing && !can_flip_page && pause_started < 0; }
    void paint();
};
