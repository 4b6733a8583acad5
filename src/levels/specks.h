#pragma once
// What drifts through a world's air. A land names it last among what stands behind it.
//
//   SPECKS(Fireflies, {.colour = Gold[1], .shape = Drifting::glow, .wanders = 14, .blinks = true});
#include "effects/backdrops.h"

struct Drifting {
    Colour colour;
    enum Shape { dot, flake, glow, streak, ring, feather } shape = dot;
    int count = 16;      // in view
    Point speed{};       // pixels a frame, of the nearest ones
    double wanders = 6;  // pixels to either side of its way
    double opacity = 0.8;
    bool blinks = false;
    double highest = -1e9;  // in the room: above it they fade away
};

// A speck's place follows from its number and the frame count: there is nothing to keep and nothing to step.
class Specks : public Instance {
public:
    explicit Specks(const Drifting& kind) : kind(kind) {}
    void draw(Canvas& canvas) override;

private:
    const Drifting kind;
};

#define SPECKS(name, ...) BACKDROP(name, Specks, Drifting __VA_ARGS__).depth(260)
