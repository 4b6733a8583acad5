#include "runtime/font.h"

const Font::Glyph& Font::glyph(char32_t letter) const {
    auto [place, is_new] = known.try_emplace(letter);
    if (is_new) place->second = draw(letter);
    return place->second;
}
