/*
 * Draws the talking butterflies and the paper bubbles for their words. One table of wings is
 * coloured by a different ramp for each butterfly, while paper and tail are put together from
 * boxes on a canvas. speech_bubble() works in two steps: it fixes the frame from the lengths of
 * the lines when it is called, and measures and writes the text when a picture is drawn. Paper and
 * tail both reckon from four pixels above the bottom edge, which is what makes them meet.
 */
#include "props/butterfly_pictures.h"

#include <sstream>

#include "art/fonts.h"
#include "art/panels.h"
#include "art/pixels.h"
#include "runtime/canvas.h"

namespace {

constexpr const char* wings = R"(
.##....##. .##....##. ..#....#.. .##....##.
#11#..#12# #11#..#12# .#1#..#2#. #11#..#12#
#112##122# .#12##12#. .#1#####2. .#12##12#.
#1122#223# .#122#23#. .#2####3#. .#122#23#.
.#22##33#. ..#2##3#.. ..#2##3#.. ..#2##3#..
#223##334# .#23##34#. ..#3##4#.. .#23##34#.
#33#..#44# .#3#..#4#. ..##..##.. .#3#..#4#.
.##....##. ..#....#.. .......... ..#....#..
)";

// The ramp is captured by value because a caller may pass a temporary, as the white one does. The
// wings start two rows down and leave rows 0 and 1 to the halo.
auto butterfly(const Ramp& ramp, bool halo = false) {
    return [=](Pixels& p, int frame) {
        p.draw(wings, frame, ramp, {0, 2});
        if (!halo) return;
        for (int x = 3; x < 7; x++) p.picture.set(x, 0, Gold[1]);
        p.picture.set(2, 1, Gold[2]);
        p.picture.set(7, 1, Gold[2]);
    };
}
constexpr Sprite::Shape butterfly_shape{
    .width = 10, .height = 11, .origin = {5, 6}, .frames = 4, .body = {0, 2, 10, 11}};

// A sheet of cream paper above its tail.
void draw_paper(Canvas& c, double width, double height) {
    double middle = c.target.width / 2, bottom = c.target.height - 4;
    // An odd width puts its spare pixel on the right: 21 gives 10 left of the middle and 11 right
    // of it.
    Box b{middle - std::floor(width / 2), bottom - height, middle + std::ceil(width / 2), bottom};
    c.box({b.left + 2, b.top, b.right - 2, b.bottom}, Ink);
    c.box({b.left, b.top + 2, b.right, b.bottom - 2}, Ink);
    c.box({b.left + 1, b.top + 1, b.right - 1, b.bottom - 1}, Ink);
    c.box({b.left + 2, b.top + 1, b.right - 2, b.bottom - 1}, Cream);
    c.box({b.left + 1, b.top + 2, b.right - 1, b.bottom - 2}, Cream);
}

void draw_tail(Canvas& c) {
    double middle = c.target.width / 2, bottom = c.target.height - 4;
    // Row -1 lies on the paper's lower border, and its cream opens that border into the tail, so
    // the paper has to be drawn first. The ink narrows from 8 pixels to 6, 4 and 2, and the last
    // row is ink alone.
    for (int row = -1; row < 3; row++) {
        c.box({middle - 3 + row, bottom + row, middle + 3 - row, bottom + row + 1}, Ink);
        if (row < 2) c.box({middle - 2 + row, bottom + row, middle + 2 - row, bottom + row + 1}, Cream);
    }
}

constexpr double row = 9, edge = 5;

}

SPRITE(sprTalkingbutterfly_blue, butterfly_shape, butterfly(Sea));
SPRITE(sprTalkingbutterfly_yellow, butterfly_shape, butterfly(Gold));
SPRITE(sprTalkingbutterfly_white, butterfly_shape, butterfly({White, Bone[1], Bone[2], Bone[3]}, true));
SPRITE(sprTalkingbutterfly_purple, butterfly_shape, butterfly(Lilac));
SPRITE(sprTalkingbutterfly_red, butterfly_shape, butterfly(Blood));
SPRITE(sprTalkingbutterfly_blankbubble, {.width = 24, .height = 18, .origin = {12, 18}}, [](Canvas& c, int) {
    draw_paper(c, 20, 13);
    draw_tail(c);
});
SPRITE(sprBubbleTail, {.width = 8, .height = 5, .origin = {4, 5}}, [](Canvas& c, int) { draw_tail(c); });

// Fonts sleep until the game runs, so the frame is a guess with room to spare.
Sprite speech_bubble(const char* name, const char* text) {
    std::istringstream rows(text);
    int count = 0, widest = 0;
    for (std::string line; std::getline(rows, line); count++) widest = std::max(widest, static_cast<int>(line.size()));
    // Four pixels for each character of the longest line and 20 more: 20 characters in two lines
    // give a frame of 100 by 32.
    int width = 2 * (2 * widest + 10), height = static_cast<int>(count * row + 2 * edge) + 4;
    return {name,
            {.width = width, .height = height, .origin = {width / 2.0, double(height)}, .frames = words_in(text)},
            [=](Canvas& c, int frame) {
                Letters ink{.font = &fnt_options, .colour = Ink, .line = row};
                // The whole text is measured, not just the words shown so far, so the paper keeps
                // its size while the words come. The drawing holds the bare pointer, so the text
                // must live as long as the sprite.
                Size size = text_size(text, ink);
                draw_paper(c, size.width + 2 * edge, count * row + 2 * edge - 2);
                c.text(first_words(text, frame + 1), std::round(width / 2.0 - size.width / 2), edge - 1, ink);
            }};
}
