#pragma once
// Words cut from tofu: titles, banners, notices.
#include <string_view>

#include "art/palette.h"
#include "runtime/geometry.h"

struct Tofu {
    double height = 14;  // of a letter, without its outline
    double width = 0;    // 0 goes with the height
    double stroke = 0;   // the same
    Ramp ramp = Lilac;
    double slope = 0;  // the whole word climbs by so many degrees
    int tilted = -1;   // the letter that never stands straight; -1 leaves the choice to the word: in small type, none
    int bitten = -1;   // someone could not wait
};

// Capitals, digits and ? ! . ' - around that middle. Small letters are written as capitals.
void draw_tofu_word(Picture& picture, std::string_view text, Point middle, const Tofu& tofu = {});
double tofu_width(std::string_view text, const Tofu& tofu = {});
