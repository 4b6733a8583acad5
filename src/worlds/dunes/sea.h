#pragma once
// Behind the desert lies the beach that everybody was looking for. It is dawn, and nobody is there.
#include "levels/land.h"

extern const WorldLook dawn_look;
extern const Sprite sprDD_cinema1, sprDD_cinema5;  // he stands at its edge; he sighs
extern const Sprite spriceblockpieces;             // of all the ice that the foot runs through
extern const Land Beach;
Land beach_land(const char* name, std::vector<const Stuff*> own);

constexpr int sea_horizon = 112;
void splash(double x, double y, double size);  // 1 is a footstep

// Water from the horizon to the foot of the view. The nearer a wave, the faster it passes.
class OpenSea : public Instance {
public:
    double cold = 0;  // 1 is the night of Vuzezerid
    void draw(Canvas& canvas) override;
};

// Water before all that stands in it, from its own place down, over the whole view.
class Shallows : public Instance {
public:
    double cold = 0, murk = 0.82;
    void draw(Canvas& canvas) override;
};
