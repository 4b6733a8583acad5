#pragma once
// How pictures and people come and go. For a whole view, creating one of the transitions is enough:
// create<objTransition_2>(0, 0) is a white flash.
#include <numbers>

#include "runtime/instance.h"

// How nearly every actor of a scene appears and vanishes: half there for a moment first. It waits `delay` frames
// before that; a newer call replaces the last one. Sleeping actors wait as they are.
constexpr int fade_frames = 7;  // how long that moment is
void fade_in(Instance& actor, int delay = 0, double half = 0.5);
void fade_out(Instance& actor, int delay = 0);               // stays, hidden
void fade_away(Instance& actor, int delay = 0);              // is destroyed
void twinkle(Instance& actor, int delay, int frames = 100);  // in, and after so many frames away

// Whoever will leave a demon ball behind lights up in gold and white, and then comes and goes.
class Glory {
public:
    int age = 0;       // frames
    double white = 0;  // how white he is
    void step(Instance& it);

private:
    double phase = std::numbers::pi / 2;
};
