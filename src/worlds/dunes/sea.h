#pragma once
// Behind the desert lies the beach that everybody was looking for. It is dawn, and nobody is there.
#include "levels/land.h"

extern const WorldLook dawn_look;
extern const Land Beach;

// Water from the horizon to the foot of the view. The nearer a wave, the faster it passes.
class OpenSea : public Instance {
public:
    void draw(Canvas& canvas) override;
};

// Water before all that stands in it, from its own place down, over the whole view.
class Shallows : public Instance {
public:
    void draw(Canvas& canvas) override;
};
