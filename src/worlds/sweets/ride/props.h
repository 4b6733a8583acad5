#pragma once
// What only the road through the works has.
#include "runtime/instance.h"

class JellyMould;  // six tiles of floor that throw him: too many to jump over
class Foreman;     // makes those workers who have taken fright really run

class TiredBoard;  // gives way under whoever hops on the spot

class Prompter;  // lets all sleep that is far from him

constexpr double jelly_throw = 6;  // upward, in pixels a frame: five tiles and a half high, eleven long

extern const Sprite sprJam, sprSugarSplinters;

// Strung along the line that a good rider takes. Its frame is its flavour.
class Bonbon : public Instance {
public:
    Bonbon() { animation_speed = 0; }
    void eaten();
};

// Stands in the way, and not for long. Its frame tells what it is.
enum Wreck { road_barrier, sugar_pane, macaroon_tower, paint_tins, finishing_tape, wrecks };
class Breakable : public Instance {
public:
    Breakable() { animation_speed = 0; }
    void burst();
};
