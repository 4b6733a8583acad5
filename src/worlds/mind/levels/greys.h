#pragma once
// The eight greys of the chrome stages, as they have to be painted to come out of the filter as themselves.
#include "art/palette.h"

constexpr Colour greys[] = {0x181818, 0x363636, 0x505050, 0x707070, 0x8e8e8e, 0xacacac, 0xcccccc, 0xffffff};

// From that one down, each a step darker.
constexpr Ramp greys_from(int lightest) {
    auto tone = [](int number) { return greys[number < 0 ? 0 : number]; };
    return {tone(lightest), tone(lightest - 1), tone(lightest - 2), tone(lightest - 3)};
}
