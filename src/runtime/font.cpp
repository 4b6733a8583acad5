#include "runtime/font.h"

const Font::Glyph& Font::glyph(char32_t letter) const {
    if (letter >= known.size()) letter = '?';
    if (!ready[letter]) {
        known[letter] = draw(letter);
        ready[letter] = true;
    }
    return known[letter];
}
