/*
 * Pushes an instance aside and back by setting its x directly; the owner calls start() once and
 * step() each frame.
 */
#pragma once
#include "runtime/instance.h"

// Left, right and back to where it stood, in eight frames.
class SidewaysShake {
public:
    void start(const Instance& it) {
        // A second start would take the displaced x for home.
        if (jiggle_active) return;
        jiggle_active = true;
        jiggle_step = 1;
        jiggle_timer = jiggle_delay;
        jiggle_start_x = it.x;
    }
    void step(Instance& it) {
        if (!jiggle_active || jiggle_timer-- > 0) return;
        jiggle_timer = jiggle_delay;
        if (jiggle_step == 1) it.x = jiggle_start_x - jiggle_amount;
        if (jiggle_step == 2) it.x = jiggle_start_x + jiggle_amount;
        if (jiggle_step == 3) it.x = jiggle_start_x;
        // The moves fall on calls 2, 4 and 6; call 8 moves nothing and ends it.
        jiggle_active = jiggle_step++ < 4;
    }

private:
    static constexpr int jiggle_amount = 2, jiggle_delay = 1;  // pixels, frames
    bool jiggle_active = false;
    int jiggle_step = 0, jiggle_timer = 0;
    double jiggle_start_x = 0;
};
