#pragma once
// The colours and stuff of each world's land. Figures take theirs from the palette instead.
#include "runtime/geometry.h"
#include "runtime/picture.h"

struct Stuff;  // what the ground is made of: see soil.h

// The one body in a sky: sun, moon or lamp.
struct SkyBody {
    Point middle;
    double radius = 0;  // 0: none, since a figure of its own stands there
    Colour colour;
};

struct WorldLook {
    Colour sky[4];    // from the top to the horizon
    Colour hills[3];  // far, middle, near
    Colour lip[4];    // the walkable edge, from its top row down
    Colour soil[4];   // light to deep
    Colour accent;
    const Stuff* stuff;
    SkyBody body;
    int stars = 0;
    bool aurora = false;

    WorldLook made_of(const Stuff& other) const {
        WorldLook look = *this;
        look.stuff = &other;
        return look;
    }
};

extern const WorldLook picnic_look, dunes_look, frost_look, sunken_look, sweets_look, clouds_look, prison_look,
    mind_look, trials_look, trials_yes_look;

// Zadave Vazu is one long sunset: 0 is late afternoon, its first level; 1 is dusk, its last.
WorldLook picnic_look_at(double hour);
