/*
 * Runs the single text box of the game. The textbox functions make it on demand and fill its
 * queue; its step() takes out one line at a time, strips the codes, wraps the text and reveals it
 * until a page is full or the text ends, when the player turns the page or closes the line. A
 * question waits for a choice instead, and nothing may be queued behind it until it is answered.
 * `shown`, `page_begin` and the code positions all count characters of the wrapped text. Drawing
 * goes through a picture that is kept for the frame in which a page turns.
 */
#include "framework/dialogue.h"

#include <utility>

#include "art/fonts.h"
#include "art/interface_pictures.h"
#include "art/palette.h"
#include "art/panels.h"
#include "framework/speech.h"
#include "runtime/canvas.h"
#include "runtime/clock.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "runtime/sound.h"
#include "state/about_room.h"
#include "state/globals.h"
#include "state/pause.h"

// Lower depths lie nearer to the viewer, so the larger number used during a pause moves the box
// back.
constexpr double in_front = -2e6, behind_the_pause = -8999;

OBJECT(obj_textbox_system, Instance).no_sprite().depth(in_front);

namespace {

constexpr double margin = 18, portrait_width = 50, portrait_size = 32;

// As the canvas wants it: # has become a line break.
std::string drawable(const std::u32string& text) {
    std::string result;
    for (char32_t c : text) {
        if (c == '#') c = '\n';
        if (c < 0x80) {
            result += static_cast<char>(c);
            continue;
        }
        // The number of bytes that follow the first one in UTF-8: one below U+0800, two below
        // U+10000, otherwise three.
        int more = c < 0x800 ? 1 : c < 0x10000 ? 2 : 3;
        // Shifting 0xFF80 leaves the length mark in the low byte: 0xC0, 0xE0 or 0xF0. For é
        // (U+00E9) `more` is 1, the first byte becomes 0xC0 | 3 = 0xC3, and the loop adds 0x80 |
        // 0x29 = 0xA9.
        result += static_cast<char>(0xFF80 >> more | c >> 6 * more);
        while (more-- > 0) result += static_cast<char>(0x80 | (c >> 6 * more & 0x3F));
    }
    return result;
}

// Measures what will be drawn, so each # counts as a new row and adds to the height.
Size size_of(const std::u32string& text, const Font& font) { return text_size(drawable(text), {.font = &font}); }

}

// ---- Texts

PlainText string_calculate_effects(std::string_view text) {
    // "Hi^2 you" becomes "Hi you" with a pause at position 2. A backslash makes a following ^ or
    // backslash plain text.
    PlainText result;
    bool escaped = false, code = false;
    for (char32_t c : letters_of(text)) {
        if (c == '\\') {
            if (escaped) result.text += c;
            escaped = !escaped;
        } else if (c == '^') {
            if (escaped) result.text += c;
            code = !escaped;
            escaped = false;
        } else if (code) {
            // The codes are not part of the text, so the present length is the number of
            // characters before this one.
            int position = static_cast<int>(result.text.size());
            if (c == '0') result.effects.push_back({position, TextEffect::normal_speed});
            if (c == '1') result.effects.push_back({position, TextEffect::half_speed});
            if (c == '2') result.effects.push_back({position, TextEffect::pause});
            code = false;
        } else if (escaped) {
            escaped = false;
        } else {
            result.text += c;
        }
    }
    return result;
}

std::u32string string_wrap_format(const std::u32string& text, double width, const Font& font) {
    static const std::u32string breaks = U"., !?-;:#\\/";
    std::u32string result, line, word;  // `line` holds whole words that wait for the end of their row
    for (char32_t c : text) {
        // The character is tried on the row before it is added. With letters ten pixels wide and a
        // width of 100, "aaa bbbbbbb" breaks at the sixth b: the row would be 100 wide, which is
        // not below the limit, so "aaa " goes out with a # and the word moves down whole.
        bool fits = c == ' ' || size_of(line + word + c, font).width < width;  // a space may hang out of its row
        if (!fits && size_of(word + c, font).width > width) {                  // too long for any row
            result += line + word + U'#';
            line.clear();
            word.clear();
        } else if (!fits && !line.empty()) {
            result += line + U'#';
            line.clear();
        }
        // The character joins the word only after the row has been settled; a break character
        // therefore stays at the end of its word.
        word += c;
        if (breaks.find(c) == breaks.npos) continue;
        line += word;
        word.clear();
    }
    return result + line + word;
}

// A code stays behind its character, however many breaks the wrapping puts before it.
static void follow_breaks(std::vector<TextEffect>& effects, const std::u32string& plain,
                          const std::u32string& wrapped) {
    // moved[n] is the place in the wrapped text right after the nth plain character. For "ab cd"
    // wrapped to "ab #cd" it is 0, 1, 2, 3, 5, 6: a code behind the c moves from 4 to 5, one
    // behind the space stays at 3.
    std::vector<int> moved{0};
    for (std::size_t i = 0; i < wrapped.size() && moved.size() <= plain.size(); i++)
        if (wrapped[i] == plain[moved.size() - 1]) moved.push_back(static_cast<int>(i) + 1);
    for (TextEffect& effect : effects) effect.position = moved[static_cast<std::size_t>(effect.position)];
}

// ---- Queuing

bool is_textbox() { return exists<obj_textbox_system>(); }

void textbox_init() {
    if (!is_textbox()) create<obj_textbox_system>(0, 0);
}

static obj_textbox_system& box() {
    textbox_init();
    return *first<obj_textbox_system>();
}

// Asks is_textbox() first, because box() would make a box merely to answer.
bool is_textbox_active() { return is_textbox() && box().has_something(); }
const Sprite* textbox_speaker() { return is_textbox() ? box().speaker() : nullptr; }

int textbox_queue_dialog(std::string_view text, const Sprite* portrait, LineCallback callback, const Sound* voice,
                         const Font* font) {
    obj_textbox_system& it = box();
    // The flag is set when a question is queued, not when it shows, so this also fails while
    // earlier lines are still being read.
    if (it.queued_question) fail("TEXTBOX: Cannot queue dialog after a question! All dialogs must be dequeued first.");
    it.text_queue.push_back({false, ++it.text_index, std::string(text), portrait, std::move(callback), voice, font});
    return it.text_index;
}

int textbox_queue_question(AnswerCallback answer) {
    obj_textbox_system& it = box();
    if (it.queued_question)
        fail("TEXTBOX: Cannot queue question after a question! All dialogs must be dequeued first.");
    it.queued_question = true;
    // There is room for one answer script only, which is why a second question is refused above.
    it.question_script = std::move(answer);
    it.text_queue.push_back({.question = true, .id = ++it.text_index});
    return it.text_index;
}

// Alignment, delay, font and voice belong to the box and are lost when it is put away; the next
// one starts with the defaults.
void textbox_set_alignment(double x, double y) {
    box().display_xalign = x;
    box().display_yalign = y;
}
void textbox_set_delay(double seconds) { box().delay_pause = seconds; }
void textbox_set_font(const Font& font) { box().text_font = &font; }
void textbox_set_sound(const Sound& voice) { box().text_sound = &voice; }
void textbox_put_away() { put_away<obj_textbox_system>(); }

// ---- The box

obj_textbox_system::obj_textbox_system() : key_left(::key_left), key_right(::key_right) {}

void obj_textbox_system::created() {
    // The count includes this one, so a second box takes itself out and the first keeps its queue.
    if (count<obj_textbox_system>() > 1) remove();
}

const Font& obj_textbox_system::font() const {
    // The line's own font comes first, then the box's, then the default.
    return showing && current.font ? *current.font : text_font ? *text_font : font_dialogue;
}

void obj_textbox_system::step() {
    depth = is_paused() ? behind_the_pause : in_front;
    // Lasts for the drawing of one frame. After a line closes, the next one starts a step later,
    // and the old picture fills the gap.
    fill_frame = false;
    if (!showing) {
        if (!text_queue.empty()) start_line();
        return;
    }
    const bool flows_by = about_this_room().talk_flows_by;
    if (!current.question) {
        type();
        // Disabled input stops only the reading on; the text keeps typing.
        if (!flows_by && !global.textbox_input_disabled) read_on();
    } else if (!flows_by) {
        answer();
    }
}

void obj_textbox_system::start_line() {
    current = text_queue.front();
    text_queue.pop_front();
    // Must be set before the wrapping below, since font() heeds the line's own font only while
    // showing.
    showing = true;
    page_begin = 0;
    // The first character shows at once. reveal() compares the codes after adding one, so the
    // earliest position that can match is 2.
    shown = 1;
    last_reveal = milliseconds();
    pause_started = -1;
    // The line has left the queue by now, so the callback may queue others. A box font it sets
    // already counts for the wrapping.
    if (current.callback) current.callback(current.id, false);
    if (current.question) return;
    double width = sprchattextbox.width - 2 * margin - (current.portrait ? portrait_width : 0);
    auto [plain, codes] = string_calculate_effects(current.text);
    formatted = string_wrap_format(plain, width, font());
    effects = codes;
    follow_breaks(effects, plain, formatted);
}

void obj_textbox_system::type() {
    // At 35 characters a second the next one is due after about 29 ms. Time beyond that is not
    // made up: without a skip, one step reveals at most one character.
    if ((milliseconds() - last_reveal) * text_speed / 1000 < 1) return;
    while (reveal() && queue_skip) {
    }
}

bool obj_textbox_system::reveal() {
    // `shown` ends one past the length, so an empty text (1 > 0) can be closed without revealing
    // anything.
    if (shown > formatted.size()) {
        can_flip_page = true;
        queue_skip = false;
        return false;
    }
    // A skip does not cut a pause short; queue_skip stays set and carries on afterwards.
    if (pause_started >= 0 && milliseconds() - pause_started < delay_pause * 1000) return false;
    pause_started = -1;
    // Measured with the next character included, so the page counts as full before a row would run
    // over the margin.
    double height = size_of(formatted.substr(page_begin, shown + 1 - page_begin), font()).height;
    if (height > sprchattextbox.height - 2 * margin) {
        can_flip_page = true;
        queue_skip = false;
        return false;
    }
    can_flip_page = false;
    last_reveal = milliseconds();
    shown++;
    const Sound* voice = current.voice ? current.voice : text_sound;
    if (voice && !queue_skip) play(*voice, spoken(formatted, shown - 1));
    for (const TextEffect& effect : effects) {
        if (effect.position != static_cast<int>(shown)) continue;
        if (effect.kind == TextEffect::pause) pause_started = milliseconds();
        // Halving adds up: two codes bring 35 down to 8.75, until ^0 or the end of the line
        // restores it.
        if (effect.kind == TextEffect::half_speed) text_speed /= 2;
        if (effect.kind == TextEffect::normal_speed) text_speed = text_speed_normal;
    }
    return true;
}

void obj_textbox_system::read_on() {
    bool skip = key_pressed(key_skip) || pad_pressed(0, pad_left_face);
    bool clicked = mouse_pressed() && about_this_room().clicks_turn_pages;
    // The skip key also turns a full page; on an unfinished one it rushes the typing, while the
    // others do nothing.
    bool next = skip || clicked || key_pressed(key_next) || pad_pressed(0, pad_bottom);
    if (next && can_flip_page) {
        can_flip_page = queue_skip = false;
        fill_frame = true;
        if (shown >= formatted.size()) return close_line();
        while (formatted[shown] == '#') shown++;  // a new page needs no empty row at its top
        // The new page begins with one character shown, as a new line does.
        page_begin = shown++;
        last_reveal = milliseconds();
    } else if (skip) {
        queue_skip = true;
    }
}

void obj_textbox_system::close_line() {
    formatted.clear();
    showing = false;
    effects.clear();
    text_speed = text_speed_normal;
    // Called last, after the state is reset, because it may queue lines or put the box away.
    // Moving it out first leaves nothing behind to be called twice.
    if (auto callback = std::exchange(current.callback, {})) callback(current.id, true);
}

void obj_textbox_system::answer() {
    question_choice += key_pressed(key_left) + pad_pressed(0, pad_left);
    question_choice -= key_pressed(key_right) + pad_pressed(0, pad_right);
    double stick = pad_axis(0, left_stick_x);
    // The stick counts only when it crosses the half, so holding it moves the choice by one step.
    bool was_left = std::exchange(stick_moved_left, stick < -0.5);
    bool was_right = std::exchange(stick_moved_right, stick > 0.5);
    if (stick_moved_left && !was_left) question_choice++;
    if (stick_moved_right && !was_right) question_choice--;
    // One press from KILL leads to the middle and a second to LEAVE.
    question_choice = std::clamp(question_choice, -1, 1);

    bool confirmed = key_pressed(key_next) || pad_pressed(0, pad_bottom);
    // The middle cannot be confirmed. Disabled input blocks the confirmation, but the choice still
    // moves.
    if (global.textbox_input_disabled || !confirmed || question_choice == 0) return;
    bool kill = std::exchange(question_choice, 0) == 1;
    // The question is cleared before its script runs, so the script may queue new lines at once.
    queued_question = can_flip_page = queue_skip = showing = false;
    fill_frame = true;
    formatted.clear();
    if (auto script = std::exchange(question_script, {})) script(current.id, kill);
}

// `shown` may be one past the end; substr() cuts the length to what is there.
std::string obj_textbox_system::page() const { return drawable(formatted.substr(page_begin, shown - page_begin)); }

void obj_textbox_system::report(Fields& fields) const {
    if (showing) fields("line", current.id)("full", can_flip_page)("text", current.question ? "KILL or LEAVE" : page());
}

void obj_textbox_system::paint() {
    double width = sprchattextbox.width, height = sprchattextbox.height;
    surface = Picture(sprchattextbox.width, sprchattextbox.height);
    Canvas c(surface);
    c.sprite(sprchattextbox, 0, 0, 0);
    if (current.question) {
        // With KILL chosen (1), LEAVE asks for -1 and gets 0.5; with nothing chosen (0) both stay
        // at full opacity.
        auto clear = [this](int choice) { return question_choice == -choice ? 0.5 : 1; };  // what is not chosen pales
        Letters kill{.font = &font(), .colour = Blood[1], .opacity = clear(1), .down = 0.5};
        Letters leave{.font = &font(), .colour = Mint[1], .opacity = clear(-1), .across = 1, .down = 0.5};
        c.text("KILL", 66, height / 2, kill);
        c.text("LEAVE", width - 66, height / 2, leave);
        double arrow = question_choice == 1   ? 66
                       : question_choice == 0 ? width / 2
                                              : width - 66 - text_size("LEAVE", leave).width;
        c.sprite(sprMenuArrow, 0, arrow, height / 2);
        draw_key(surface, 22, 31, "LEFT");
        draw_key(surface, 264, 31, "RIGHT");
        c.sprite(sprChooseHint, pad_connected(0), width / 2, 56, {.opacity = question_choice == 0 ? 0.5 : 1});
        return;
    }
    double left = margin;
    if (current.portrait) {
        // The mouth changes every three characters: at 6 to 8 it takes the talking frame, at 9 to
        // 11 the other. It rests during pauses and on full pages.
        bool talks = is_talking() && shown % 6 < 3;
        c.sprite(sprPortraitFrame, 0, margin, margin);
        const Sprite& face = *current.portrait;
        const bool is_head_alone = face.width == portrait_size;  // of a whole figure, its middle shows
        // Takes the 32 pixels around the origin: for an origin at (40, 60) the corner is (24, 44).
        const Point corner = is_head_alone ? Point{} : face.origin - Point{portrait_size / 2, portrait_size / 2};
        c.part(face.frame(talks), Box{0, 0, portrait_size, portrait_size}.moved(corner.x, corner.y), margin, margin);
        left += portrait_width;
    }
    // Tests the start of the whole text, not of the page, so later pages of a thought keep its
    // colour.
    bool thought = formatted.starts_with(U'(');
    c.text(page(), left, margin, {.font = &font(), .colour = thought ? Lilac[1] : white});
    // The mark for a full page is left out where the next key cannot turn it.
    const bool stays = key_next == no_key || global.textbox_input_disabled || about_this_room().talk_flows_by;
    if (can_flip_page && !stays) c.sprite(sprPageFull, milliseconds() / 300, width - 16, height - 14);
}

void obj_textbox_system::draw(Canvas& canvas) {
    if (!showing && !fill_frame) return;
    // While a page turns nothing is painted, so the picture of the frame before is shown again.
    if (!fill_frame) paint();
    // Alignment -1, 0 and 1 become 0, a half and the whole of the free space: with 100 pixels to
    // spare, 0 puts the box 50 from the left.
    canvas.picture(surface, view.x + (view.width - surface.width) * (display_xalign + 1) / 2,
                   view.y + (view.height - surface.height) * (display_yalign + 1) / 2);
}
