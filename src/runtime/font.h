#pragma once
// A pixel font: one small picture a character, drawn white so that any colour can tint it.
#include <functional>
#include <string>
#include <string_view>
#include <unordered_map>

#include "runtime/picture.h"

class Font {
public:
    struct Glyph {
        Picture shape;    // opaque where there is ink
        int advance = 0;  // from this letter to the next
        int rise = 0;     // from the line's top to the top of the shape
    };

    Font(const char* name, int line, std::function<Glyph(char32_t)> draw) : name(name), line(line), draw(draw) {}
    Font(const Font&) = delete;

    const char* name;
    int line;  // from one line to the next

    const Glyph& glyph(char32_t letter) const;  // drawn when first used; one it does not know shows as a question mark

private:
    std::function<Glyph(char32_t)> draw;
    mutable std::unordered_map<char32_t, Glyph> known;
};

// Texts are UTF-8. This takes off the first letter; a torn or unknown one comes out as a question mark.
char32_t next_letter(std::string_view& text);
std::u32string letters_of(std::string_view text);
