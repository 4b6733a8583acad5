/*
 * Draws text up to a given count of letters and obeys colour tags, row breaks and pause marks on
 * the way. Both draw_string functions hand over to type with their own scale and row height; type
 * asks sc_getTag about each tag it meets. No call remembers the one before: each starts again at
 * the first letter, and only a Typist carries a pause out.
 */
#include "workshop/tagged_text.h"

#include "art/fonts.h"
#include "runtime/game.h"

namespace {

constexpr const Font& letters = font_dialogue;

struct Measure {
    double xscale = 1, yscale = 1;
    double row;  // from one to the next
};

bool type(Canvas& canvas, double x, double y, std::string_view rest, int count, const Measure& measure,
          Typist* typist) {
    Colour colour = white;
    Point pen{x, y};
    // step starts at 1, so a count of 4 uses up three letters, and 0 or 1 none. Tags pass without
    // a step; a row break or a "^" pair costs one.
    for (int step = 1; step < count && !rest.empty();) {
        if (rest[0] == '<') {
            const std::size_t end = rest.find('>');
            if (end == rest.npos) fail("one or more tag did not close");
            colour = sc_getTag(rest.substr(0, end + 1), colour);
            rest.remove_prefix(end + 1);
            continue;
        }
        step++;
        if (rest[0] == '^') {
            // A "^" at the very end has no partner, and a view must not be cut by more than it
            // holds.
            rest.remove_prefix(std::min<std::size_t>(2, rest.size()));
            continue;
        }
        if (rest[0] == '#' || rest[0] == '\n') {
            pen = {x, pen.y + measure.row};
        } else {
            const Font::Glyph& glyph = letters.glyph(static_cast<unsigned char>(rest[0]));
            canvas.picture(glyph.shape, pen.x, pen.y + glyph.rise * measure.yscale,
                           {.xscale = measure.xscale, .yscale = measure.yscale, .tint = colour});
            pen.x += glyph.advance * measure.xscale;
        }
        rest.remove_prefix(1);
    }
    // With "sir.^2 Would" and a count of 4, "sir" is drawn and rest begins at the full stop, so
    // rest[1] is "^" and waittime becomes 2 * 15 = 30. A count that follows pos then takes in the
    // full stop and no longer finds the mark.
    if (typist && rest.size() > 2 && rest[1] == '^') {
        typist->waittime = (rest[2] - '0') * 15;
        typist->pos++;
    }
    return rest.empty();
}

}

bool draw_string(Canvas& canvas, double x, double y, std::string text, int count, Typist* typist) {
    return type(canvas, x, y, text, count, {.row = 1.2 * letters.line}, typist);
}

bool draw_string_ext(Canvas& canvas, double x, double y, std::string text, int count, double xscale, double yscale,
                     Typist* typist) {
    return type(canvas, x, y, text, count, {xscale, yscale, 40 * yscale}, typist);
}

void draw_text_outlined(Canvas& canvas, double x, double y, std::string_view text, Colour colour, Colour outline) {
    for (Point side : {Point{-1, 0}, {1, 0}, {0, -1}, {0, 1}})
        canvas.text(text, x + side.x, y + side.y, {.font = &letters, .colour = outline});
    canvas.text(text, x, y, {.font = &letters, .colour = colour});
}

Colour sc_getTag(std::string_view tag, Colour now) {
    constexpr std::string_view colour = "<colour=";
    if (tag == "<blue>") return 0x0000ff;
    // Seven more are six digits and ">": "<colour=FF8000>" gives 255, 128 and 0. A tag of another
    // shape keeps the colour in use.
    if (!tag.starts_with(colour) || tag.size() != colour.size() + 7) return now;
    tag.remove_prefix(colour.size());
    return rgb(hextodec(tag.substr(0, 2)), hextodec(tag.substr(2, 2)), hextodec(tag.substr(4, 2)));
}

int hextodec(std::string_view two_digits) {
    int number = 0;
    // Letters must be capitals, A to F; nothing here checks the digits.
    for (char digit : two_digits) number = number * 16 + (digit >= 'A' ? digit - 'A' + 10 : digit - '0');
    return number;
}
