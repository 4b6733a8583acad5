#pragma once
// The sky of Ruzu Zadororo is a painted cloth. Behind it lie the works, and behind those the part that is only planned.
#include "runtime/instance.h"

extern const Sprite sprWorksHall, sprDrawingBoard;  // a frame is a bay, one view wide
extern const Sprite sprClothRoll;                   // where the sky ends; where the plan begins
extern const Sprite sprWorkLamp, sprSandbag;

// Fills the view from its x to `end`, bay after bay. Once it fills all of it, what lies behind it is put away.
class Cloth : public Instance {
public:
    double end = 0;
    void step() override;
    void draw(Canvas& canvas) override;

private:
    bool covers_all = false;
};
