/*
 * Paints the pieces of menus and dialogues, and counts out text that appears word by word.
 * draw_hints chains keys or buttons with their words, relying on draw_key and draw_button to
 * return the width they took. words_in and first_words part the text at the same signs, so
 * counting up to words_in ends with the whole text.
 */
#include "art/panels.h"

#include "art/fonts.h"
#include "art/pixels.h"
#include "runtime/canvas.h"

void draw_panel(Picture& picture, const Box& box, const PanelColours& colours) {
    constexpr double bite = 3.2;
    auto holds = [&](double x, double y) {
        if (!box.contains({x, y})) return false;
        double corner_x = std::min(x - box.left, box.right - x), corner_y = std::min(y - box.top, box.bottom - y);
        return std::hypot(corner_x, corner_y) > bite;
    };
    auto deeper_than = [&](double x, double y, double d) {
        return holds(x - d, y - d) && holds(x + d, y - d) && holds(x - d, y + d) && holds(x + d, y + d);
    };
    for (int y = whole(box.top); y < box.bottom; y++) {
        for (int x = whole(box.left); x < box.right; x++) {
            double px = x + 0.5, py = y + 0.5;
            if (!holds(px, py)) continue;
            // Two diagonal steps outwards must still land on the sheet and three must not: along a
            // side that begins on a whole pixel, this is the third pixel in. The bites count as
            // outside, so the rim bends round them.
            bool on_rim = deeper_than(px, py, 2) && !deeper_than(px, py, 3);
            picture.set(x, y, on_rim ? colours.rim : colours.fill);
        }
    }
}

void draw_strip(Picture& picture, int top, Colour bars) {
    constexpr int high = 24, apart = 16;
    for (int y = 0; y < high; y++) {
        for (int x = 0; x < picture.width; x++) {
            // Bars are 8 wide with 8 between them and move one pixel left with each row. The strip
            // joins onto itself if the picture's width is a multiple of 16.
            bool line = y == 1 || y == high - 2, bar = y > 3 && y < high - 4 && (x + y) % apart < apart / 2;
            picture.set(x, top + y, line || bar ? bars : Ink);
        }
    }
}

// Leans to the right, stands, leans to the left.
void draw_axe_head(Picture& picture, int x, int y, int lean, const Ramp& ramp) {
    // Lean 1, 0 and -1 pick pictures 0, 1 and 2.
    Pixels(picture).draw(R"(
...##...... ..##...##.. ......##...
..#56#..##. .#56#.#1w#. .##..#1w#..
.#3333##1w# #3333#221w# #56##221w#.
.#3222221w# #32222221w# #3332221w#.
.#3333221w# #3333#221w# #3223221w#.
.#56##221w# .#56#.#21w# .#333##21w#
.#56#.#21w# .#56#.#1w#. .#56#.#1w#.
#56#.#11w#. .#56#..##.. .#56#..##..
#56#..###.. .#56#...... ..#56#.....
#67#....... .#67#...... ..#67#.....
.##........ ..##....... ...##......
)",
                         1 - lean, {ramp, Wood}, {double(x), double(y)});
}

int draw_key(Picture& picture, int x, int y, std::string_view label) {
    Letters letters{.font = &fontButtons, .colour = Ink};
    // At least as wide as it is high, so a single letter gets a square key; a text 8 wide gives
    // 14.
    int text = whole(text_size(label, letters).width), width = std::max(11, text + 6);
    for (int row = 0; row < hint_height; row++) {
        for (int column = 0; column < width; column++) {
            bool side = column == 0 || column == width - 1, end = row == 0 || row == hint_height - 1;
            if (side && end) continue;
            Colour face = row == 1 ? White : row < hint_height - 3 ? Bone[1] : Bone[3];
            picture.set(x + column, y + row, side || end ? Ink : face);
        }
    }
    Canvas(picture).text(label, x + (width - text + 1) / 2, y + 2, letters);
    return width;
}

// A pad's face: four buttons as they lie under the thumb, the one that is meant alight.
int draw_button(Picture& picture, int x, int y, FaceButton button) {
    if (button == FaceButton::start) return draw_key(picture, x, y, "START");
    if (button == FaceButton::select) return draw_key(picture, x, y, "SELECT");
    if (button == FaceButton::down) return draw_key(picture, x, y, "DOWN");
    Pixels(picture).draw(R"(
...#####...
.##44444##.
.#4444444#.
#444444444#
#444444444#
#444444444#
#444444444#
#444444444#
.#4444444#.
.##44444##.
...#####...
)",
                         0, Bone, {double(x), double(y)});
    // In the order of FaceButton, whose number is compared with i: top, right, bottom, left.
    constexpr Point places[] = {{4, 1}, {7, 4}, {4, 7}, {1, 4}};
    for (int i = 0; i < 4; i++) {
        const bool alight = i == static_cast<int>(button);
        Pixels(picture).draw(R"(
.#. ww1
### w11
.#. 112
)",
                             alight, Gold, Point(x, y) + places[i]);
    }
    // The disc is as wide as it is high.
    return hint_height;
}

void draw_hints(Picture& picture, Point middle, const std::vector<Hint>& hints, bool pad) {
    constexpr int to_word = 3, to_next = 8;
    Letters letters{.font = &fnt_options, .outline = Ink};
    // Drawn twice: once beyond the picture, to learn how wide it gets.
    auto draw = [&](Picture& onto, int x) {
        int y = whole(middle.y) - hint_height / 2;
        for (const Hint& hint : hints) {
            x += (pad ? draw_button(onto, x, y, hint.button) : draw_key(onto, x, y, hint.key)) + to_word;
            Canvas(onto).text(hint.word, x, y + 1, letters);
            x += whole(text_size(hint.word, letters).width) + to_next;
        }
        return x - to_next;
    };
    Picture nowhere;
    // Measuring and painting share one lambda and so cannot disagree. A key of 11 and a word of 20
    // make 11 + 3 + 20 = 34, so painting starts 17 left of the middle.
    draw(picture, whole(middle.x) - draw(nowhere, 0) / 2);
}

int words_in(std::string_view text) {
    // Separators are counted, so an empty text has one word and a double space adds one.
    return 1 + static_cast<int>(std::ranges::count_if(text, [](char sign) { return sign == ' ' || sign == '\n'; }));
}

std::string_view first_words(std::string_view text, int count) {
    std::size_t end = 0;
    // The loop must stop at npos, as npos + 1 wraps to 0 and the search would begin again. With
    // "go on now" and a count of 2, end goes 0, 2, 5 and leaves "go on".
    for (; count > 0 && end != text.npos; count--) end = text.find_first_of(" \n", end + 1);
    return text.substr(0, end);
}

int reading_time(int words) { return 60 + 15 * words; }
