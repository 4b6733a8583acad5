#pragma once
// What the town left standing, and what has grown on it since. Most have three variants.
#include "art/figure.h"
#include "levels/furnishing.h"

extern const Sprite sprKelp, sprCoral, sprSeaFan, sprTubeSponges, sprDrownedLamp, sprDrownedBench, sprPillarBox,
    sprDrownedBicycle;
extern const Sprite sprHangingWeed, sprHangingLantern;  // by the middle of their upper edge
extern const Sprite sprCandlelight;                     // round a flame

// Decor is paler than what can be touched, and has no outline.
constexpr Ramp drowned(const Ramp& ramp, double share = 0.25) {
    constexpr Colour haze = 0x2f8c92;
    return {mix(ramp[1], haze, share), mix(ramp[2], haze, share), mix(ramp[3], haze, share), mix(ramp[4], haze, share)};
}
constexpr Ramp verdigris{0x8cd0b4, 0x4c9c8c, 0x2c6868, 0x1c4450}, seaweed{0x9cc86c, 0x5c9c5c, 0x347458, 0x205050};

// Strands of it from a ledge, the longest so long.
void draw_hanging_weed(Figure& f, Point from, double width, double longest, int seed = 0);
