#pragma once
// Boxes, keys and buttons: what menus, dialogues and hints are built from.
#include <string_view>
#include <vector>

#include "art/palette.h"
#include "runtime/geometry.h"

// An ink sheet with a thin rim, whose corners someone has nibbled.
struct PanelColours {
    Colour fill = Ink, rim = Lilac[3];
};
void draw_panel(Picture& picture, const Box& box, const PanelColours& colours = {});

// Slanted bars between two edge lines, 24 high, repeating every 64 pixels.
void draw_strip(Picture& picture, int top, Colour bars);

// The cursor of all menus, 8 x 8; lean is -1, 0 or 1.
void draw_axe_head(Picture& picture, int x, int y, int lean = 0, const Ramp& ramp = Steel);

// The buttons of any pad, named by where they lie.
enum class FaceButton { top, right, bottom, left, start, select, down };

// What a key or its pad button does: {"Z", FaceButton::bottom, "jump"}.
struct Hint {
    const char* key;
    FaceButton button;
    const char* word;
};
constexpr int hint_height = 11;
int draw_key(Picture& picture, int x, int y, std::string_view label);  // returns its width
int draw_button(Picture& picture, int x, int y, FaceButton button);    // the same
void draw_hints(Picture& picture, Point middle, const std::vector<Hint>& hints, bool pad);

// What is said or thought in a bubble grows by a word a frame.
int words_in(std::string_view text);
std::string_view first_words(std::string_view text, int count);
int reading_time(int words);  // frames: a second to notice it, and a quarter of one for each word
