#pragma once
// What stands in the cage that she has been shut in.
#include "runtime/instance.h"

constexpr double cage_floor = 192;
constexpr double her_depth = 20, before_her = 10;  // and he stands before both

class HerBars;
class CageOfLines;
class BittenDoor;

// What he looks like to himself, on a nail in nothing. It falls at its alarm, and breaks.
class HisPicture : public Instance {
public:
    HisPicture() { animation_speed = 0; }
    void alarm0() override { gravity = 0.2; }
    void step() override;
};

// The only light in there. It is afraid of her.
class Candle : public Instance {
public:
    double courage = 1;  // 0: it is out
    void step() override { burns = approach(burns, courage, 0.04); }
    void draw(Canvas& canvas) override;

private:
    double burns = 1;
};
