#pragma once
// Text that is typed letter by letter and changes its colour on the way: "<colour=FF8000>hot<blue>cold".
// "#" starts a row. "^" and the character after it take a letter's time and show nothing; after the last letter
// shown, "^2" asks for a pause of 30 frames.
#include <string>

#include "runtime/canvas.h"

struct Typist {
    int waittime = 0, pos = 0;
};

// True once all of it stands there. The count is how many letters may be seen, and one more.
bool draw_string(Canvas& canvas, double x, double y, std::string text, int count = 0, Typist* typist = nullptr);
bool draw_string_ext(Canvas& canvas, double x, double y, std::string text, int count, double xscale, double yscale,
                     Typist* typist = nullptr);

void draw_text_outlined(Canvas& canvas, double x, double y, std::string_view text, Colour colour, Colour outline);

Colour sc_getTag(std::string_view tag, Colour now);  // the colour after it
int hextodec(std::string_view two_digits);
