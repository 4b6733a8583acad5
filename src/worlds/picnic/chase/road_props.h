#pragma once
// What only the road out of Zadave Vazu has. The classes that a room need not set up stand in road_props.cpp.
#include "runtime/instance.h"

class Hamper;
class LoosePlank;
class CloudUnderfoot;
class EndOfBreath;
class ChaseHorizon;
class Sirens;

// Passes at its own share of the road's speed: below 1 far off, above 1 in front. Its y is one of the screen.
class PassingSight : public Instance {
public:
    double pace = 1;
    void draw(Canvas& canvas) override;
};

// One picture, repeated from its x to `end`.
class Frieze : public Instance {
public:
    double end = 0;
    void draw(Canvas& canvas) override;
};

// Shows a move, and the key or the button for it.
class ChaseSign : public Instance {
public:
    ChaseSign() { animation_speed = 0; }
    void step() override;
};
