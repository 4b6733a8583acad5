/*
 * Splits UTF-8 text into letters and hands out their glyphs, each drawn at its first use and then
 * kept.
 */
#include "runtime/font.h"

#include <algorithm>

char32_t next_letter(std::string_view& text) {
    auto byte = [&](std::size_t i) { return static_cast<unsigned char>(text[i]); };
    char32_t letter = byte(0);
    std::size_t length = letter < 0x80 ? 1 : letter >> 5 == 6 ? 2 : letter >> 4 == 14 ? 3 : letter >> 3 == 30 ? 4 : 0;
    // Keeps the first byte's share of the letter: C3 A9 leaves 3, and 3 << 6 | 0x29 makes 0xE9.
    if (length > 1) letter &= 0x7f >> length;
    for (std::size_t i = 1; i < length; ++i) {
        if (i >= text.size() || byte(i) >> 6 != 2)
            length = 0;
        else
            letter = letter << 6 | (byte(i) & 63);
    }
    // A torn letter costs one byte only, so reading resumes at the very next.
    text.remove_prefix(std::max<std::size_t>(length, 1));
    return length ? letter : U'?';
}

std::u32string letters_of(std::string_view text) {
    std::u32string letters;
    while (!text.empty()) letters += next_letter(text);
    return letters;
}

const Font::Glyph& Font::glyph(char32_t letter) const {
    auto [place, is_new] = known.try_emplace(letter);
    if (is_new) place->second = draw(letter);
    return place->second;
}
