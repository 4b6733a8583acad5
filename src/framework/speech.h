#pragma once
// How a letter is spoken: speech has a tune and a beat, or its blips would only rattle.
#include <string_view>

#include "runtime/sound.h"

// The note and loudness for the letter at a place of a line, in which # starts a new row.
Playing spoken(std::u32string_view line, std::size_t at);
