#pragma once
// The game's letters. All fonts come from the same hand: look at the drawings in fonts.cpp.
#include "runtime/font.h"

extern const Font font_dialogue;  // speech: made to be read for hours
extern const Font fnt_options;    // the same letters, narrower: menus, counters, descriptions
extern const Font f_chat;         // end screens, whose letters ride up and down by chat_wobble
extern const Font fontButtons;    // small capitals
extern const Font settings_font;  // large

// Signs that the keyboard lacks, for use inside a text: "\1 3" is a heart and a 3.
constexpr char heart_sign = 1, axe_sign = 2;

// How much lower (or higher) than its line the letter with that number stands.
int chat_wobble(int letter, int time);
