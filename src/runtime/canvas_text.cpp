// Text on a canvas, letter by letter.
#include "runtime/coverage.h"
#include "runtime/font.h"

using namespace painting;

namespace {

// Calls visit(glyph, pen) for each letter of a line; returns how far the last one's ink reaches.
template <class Visit>
double each_letter(std::string_view line, const Font& font, Visit visit) {
    double pen = 0, end = 0;
    while (!line.empty()) {
        // next_letter takes the letter off the front of the line, which is what brings the loop to
        // its end.
        const Font::Glyph& glyph = font.glyph(next_letter(line));
        visit(glyph, pen);
        // Space after the last letter does not count: two letters 5 wide with an advance of 6
        // reach 11, not 12. A glyph without ink, such as a blank, counts by its advance.
        end = std::max<double>(end, pen + (glyph.shape.width ? glyph.shape.width : glyph.advance));
        pen += glyph.advance;
    }
    return end;
}

template <class Visit>
void each_line(std::string_view text, Visit visit) {
    for (int number = 0;; ++number) {
        std::size_t end = text.find('\n');
        visit(text.substr(0, end), number);
        // The test comes after the visit, so an empty text still yields one line, and a break at
        // the end yields an empty last one.
        if (end == text.npos) return;
        text.remove_prefix(end + 1);
    }
}

double line_width(std::string_view line, const Letters& letters) {
    // Measures without drawing. The font is used unchecked, so callers must have ruled out a null
    // one.
    return each_letter(line, *letters.font, [](auto&, double) {}) * letters.scale;
}

double line_step(const Letters& letters) { return (letters.line ? letters.line : letters.font->line) * letters.scale; }

}

void Canvas::text(std::string_view text, double x, double y, const Letters& letters) {
    if (!letters.font) return;
    Size size = text_size(text, letters);
    if (letters.outline.opacity() && letters.opacity < 1) {
        // Letters and outline overlap, so they fade as one picture.
        Point corner = placed(*this, {x - letters.across * size.width, y - letters.down * size.height});
        // Leaves room for the outline and for ink that reaches beyond the measured size.
        double margin = (letters.font->line * letters.scale + 2) * zoom;
        Area place = Area{edge(corner.x - margin), edge(corner.y - margin), edge(corner.x + size.width * zoom + margin),
                          edge(corner.y + size.height * zoom + margin)}
                         .within(all_of(target));
        if (place.empty()) return;
        Picture apart(place.right - place.left, place.bottom - place.top);
        Letters solid = letters;
        solid.opacity = 1;
        // Shifted by the corner of the cut-out, so each letter lands on the pixel it would have
        // had on the target. With opacity 1 the call takes the plain path and goes no deeper.
        Canvas(apart, left + place.left / zoom, top + place.top / zoom, zoom).text(text, x, y, solid);
        // The picture is already in target pixels, hence a canvas without offset or zoom.
        return Canvas(target).picture(apart, place.left, place.top, {.opacity = letters.opacity});
    }
    auto write = [&](double dx, double dy, Colour colour) {
        Look look{.xscale = letters.scale, .yscale = letters.scale, .opacity = letters.opacity, .tint = colour};
        each_line(text, [&](std::string_view line, int number) {
            // Each line is aligned by its own width, while the height goes by the whole block.
            double start = x + dx - letters.across * line_width(line, letters);
            double height = y + dy - letters.down * size.height + number * line_step(letters);
            each_letter(line, *letters.font, [&](const Font::Glyph& glyph, double pen) {
                // The pen goes in as a negative origin, so it is scaled along with the letter.
                picture(glyph.shape, start, height, look, Point(-pen, -glyph.rise));
            });
        });
    };
    // Eight shifted copies make the outline, and the letters must follow, as they cover its inner
    // part.
    if (letters.outline.opacity())
        for (int dy : {-1, 0, 1})
            for (int dx : {-1, 0, 1})
                if (dx || dy) write(dx, dy, letters.outline);
    write(0, 0, letters.colour);
}

Size text_size(std::string_view text, const Letters& letters) {
    Size size;
    if (!letters.font || text.empty()) return size;
    each_line(text, [&](std::string_view line, int number) {
        size.width = std::max(size.width, line_width(line, letters));
        // The last line's value stands. Three lines with a step of 12, a font line of 10 and scale
        // 2 give 2 * 24 + 20 = 68.
        size.height = number * line_step(letters) + letters.font->line * letters.scale;
    });
    return size;
}
