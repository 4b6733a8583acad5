#pragma once
// What holidaymakers have left in the sand of Zevarure Dizovi. Most have three variants.
#include "art/figure.h"
#include "levels/furnishing.h"

extern const Sprite sprPalm, sprParasol, sprTowel, sprDeckChair, sprCactus, sprAmphora, sprBeachFlag, sprBones,
    sprSandcastle, sprPinwheel, sprSurfboard, sprWindbreak;
extern const Garland washing_line;
extern const Sprite sprBatherHead;  // a landmark that he will remember

// Decor is paler than what can be touched, and has no outline.
constexpr Ramp bleached(const Ramp& ramp, double share = 0.2) {
    constexpr Colour haze = 0xc8949c;
    return {mix(ramp[1], haze, share), mix(ramp[2], haze, share), mix(ramp[3], haze, share), mix(ramp[4], haze, share)};
}

// From its foot: 130 wide and 150 high.
void draw_palm(Figure& f, const Ramp& frond, const Ramp& bark);
// From the top of its pole: a striped roof, `half` as wide to either side.
void draw_canopy(Figure& f, double half, const Ramp& cloth, const Ramp& stripe);
