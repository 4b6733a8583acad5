#pragma once
// What stands in the snow of Vuzezerid. Most have three variants.
#include "art/figure.h"
#include "levels/furnishing.h"

extern const Sprite sprFir, sprYoungFir, sprSnowman, sprSnowLantern, sprSnowSignpost, sprPennant, sprIceCrystals,
    sprSledge, sprSnowFence, sprWoodpile, sprFrozenReeds;
extern const Sprite sprIcicles;  // hangs by the middle of its upper edge
extern const Garland winter_lights;
extern const Sprite sprThawedShip, sprNightcapTower, sprFishInIce;  // landmarks that he will remember

// Decor is paler than what can be touched, and has no outline.
constexpr Ramp frosted(const Ramp& ramp, double share = 0.25) {
    constexpr Colour haze = 0x6c94c4;
    return {mix(ramp[1], haze, share), mix(ramp[2], haze, share), mix(ramp[3], haze, share), mix(ramp[4], haze, share)};
}
constexpr Ramp old_snow{0xe4f2fa, 0xbcdcf0, 0x94bcdc, 0x6a98c4};

// From its foot.
void draw_fir(Figure& f, Point foot, double height);
// Snow that lies along an edge and hangs over it in lobes.
void draw_snow_cap(Figure& f, Point from, Point to, double thick = 2);
// A row of them, the longest so long.
void draw_icicles(Figure& f, Point from, double width, double longest, int seed = 0);
