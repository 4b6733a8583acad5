#pragma once
// The grounds of Vuzezerid, and what those that a level has for itself are made from.
#include "art/soil.h"

extern const Stuff glare_ice_stuff, ice_masonry_stuff, snowy_plank_stuff, tombstone_stuff;

// Laid by somebody, course upon course.
constexpr Stuff masonry(void (*weave)(Grain&), const Ramp& soil, std::optional<Ramp> lip = {}) {
    return {.weave = weave,
            .bright = 20,
            .fade = 8,
            .darkest = 40,
            .rounding = 2,
            .rough = 0,
            .overhang = 1,
            .built = true,
            .soil = soil,
            .lip = lip};
}

// Snow lies on it, and hangs over its edges in lobes.
constexpr Stuff under_snow(Stuff stuff) {
    constexpr const char* lobes[] = {"3444301344443013", "4443013555431034", "4301344430135554", "4301344443101344"};
    std::ranges::copy(lobes, stuff.fringe);
    return stuff;
}

constexpr Stuff with_icicles(Stuff stuff) {
    constexpr const char* icicles[] = {"0010300002000000", "0000000030100000", "0003010000000000", "0000002003010000"};
    std::ranges::copy(icicles, stuff.roots);
    stuff.roots_of_lip = true;
    return stuff;
}
