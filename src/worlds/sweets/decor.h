#pragma once
// What grows in Ruzu Zadororo. Each has three variants.
#include "art/figure.h"
#include "levels/furnishing.h"

extern const Sprite sprLollipop, sprCandyCane, sprGumdrops, sprCupcake, sprFlossTree, sprBirthdayCandle, sprSoftIce,
    sprLiquorice;
extern const Sprite sprBentStalk;  // of a mushroom that leans to the right and has no wall to grow from
extern const Garland candy_necklace;

// Decor is paler than what can be touched, and has no outline.
constexpr Ramp sugared(const Ramp& ramp, double share = 0.22) {
    constexpr Colour haze = 0xf0a8c8;
    return {mix(ramp[1], haze, share), mix(ramp[2], haze, share), mix(ramp[3], haze, share), mix(ramp[4], haze, share)};
}
constexpr Ramp whipped_cream{0xfff8f0, 0xffe0dc, 0xe8b4c4, 0xc088a8};
constexpr Ramp flavours[] = {sugared(Mint), sugared(Sea), sugared(Gold), sugared(Blood), sugared(Lilac)};

// A stick in stripes of white and that colour.
void draw_twist(Figure& f, const std::vector<Point>& joints, double radius, const Ramp& stripe);
// Piped cream, from the middle of its foot.
void draw_swirl(Figure& f, Point foot, double half, double height, const Ramp& cream = whipped_cream);
void draw_floss(Figure& f, Point middle, Radius size, const Ramp& sugar, int seed = 0);
