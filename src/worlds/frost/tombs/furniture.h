#pragma once
// What stands, hangs and lies in the tombs.
#include "art/figure.h"
#include "levels/decor.h"

// Colours that have been in the freezer too long.
constexpr Ramp chilled(const Ramp& ramp, double share = 0.35) {
    return {mix(ramp[1], 0x8cc4d0, share), mix(ramp[2], 0x4c7c9c, share), mix(ramp[3], 0x2c4c74, share),
            mix(ramp[4], 0x182848, share)};
}
constexpr Ramp grave_ice{0x9cd4dc, 0x5c9cb4, 0x3c6890, 0x284068}, grave_stone{0x8490b4, 0x5c6490, 0x40446c, 0x282a4c},
    hoar{0xdcf4f4, 0xacd4e4, 0x78a4c4, 0x4c7098};

// A leftover, tucked in: 36 pixels long, round the middle of its bed.
constexpr int kinds_of_sleepers = 5;
void draw_sleeper(Figure& f, int kind, double cold);
void draw_snowflake(Figure& f, Point middle, double size, Colour colour);
void draw_icicles(Figure& f, Point from, int length, int longest, const Ramp& ramp = hoar);

// The bulb of a freezer, on its flex. The frame tells how it burns.
class TombLamp : public Instance {
public:
    enum Burning { out, warm, red };
    void created() override;
    void draw(Canvas& canvas) override;

private:
    double roof = 0;
};

// A bed in the wall. The frame tells whether it is taken.
class TombNiche : public Instance {
public:
    enum Bed { vacant, taken };
    void created() override { animation_speed = 0; }
    void draw(Canvas& canvas) override;
};

// Three variants each.
extern const Sprite sprLollyHeadstone, sprLeftoverTub, sprConeUrn, sprRimeCrystals, sprDateTag;
