#pragma once
// Whoever runs by himself: the player of a chase, and the police who copy him.
//
// A jump is 34 pixels high and 7 tiles long. A kick off a wall crosses a shaft of 3 tiles in 16 frames and gains 2.
#include "worlds/picnic/chase/physics.h"

// All that a runner is told in a frame.
struct RunSignals {
    bool jump = false, release = false, down = false;
};

// What the hunted and the hunters share, since the same signals must lead them along the same way.
class Runner : public objEntity_run {
public:
    // Origins stand between the soles. The jump has two frames: rising, falling.
    const Sprite *sprindx_run = nullptr, *sprindx_idle = nullptr, *sprindx_slide = nullptr, *sprindx_jump = nullptr;
    double bounce = 0.5;   // how far a jump stretches him
    double stride = 0.25;  // frames a step, on the ground
    int can_jump = 1;      // frames for which he may still jump
    int move_timer = 0;    // frames for which a kick off a wall holds back his run

    Runner();

protected:
    bool obey(const RunSignals& signals);  // true when he jumps
    void pose();
    void unsquash();
};

class objPlayer_run : public Runner {
public:
    int timer_caught = 0, delay_caught = 12;  // frames in a follower's reach, and how many are too many
    void step() override;
};
