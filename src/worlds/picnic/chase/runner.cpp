#include "worlds/picnic/chase/runner.h"

#include "state/pause.h"

constexpr int grace = 10;          // frames beyond an edge in which a jump still counts
constexpr int kick_time = 20;      // frames from a kick off a wall until he runs again
constexpr double cut_jump = 0.7;   // what a released button leaves of the way up
constexpr double recovery = 0.08;  // of a squash, a frame
constexpr double flailing = 0.4;   // frames a step, off the ground

OBJECT(Runner, objEntity_run).box(-5, -24, 5, 0);
STANDS_STILL(Runner);

Runner::Runner() {
    vx_max = 3;
    ground_acc = 0.3;
    air_acc = 0.15;
    ground_frict = 0.2;
    grav = 0.2;
    grav_slide = 0.08;
    jump_height = 3.6;
}

bool Runner::obey(const RunSignals& signals) {
    fallthrough = signals.down;
    const bool clinging = (cling_left || cling_right) && !ground;

    const bool jumps = signals.jump && (can_jump > 0 || clinging);
    if (jumps) {
        can_jump = 0;
        image_spd = flailing;
        frame = 1;
        move_jump = true;
        const double squash = ground ? bounce : bounce / 2;
        xscale = 1 - squash;
        yscale = 1 + squash;
        if (clinging) move_timer = kick_time;
    }
    if (signals.release && vy < 0) vy *= cut_jump;

    if (!clinging) move_timer--;
    move_right = !clinging && move_timer < 0;
    if (move_right) facing = 1;
    return jumps;
}

void Runner::pose() {
    if (ground) {
        can_jump = grace;
        image_spd = stride;
        sprite = move_right ? sprindx_run : sprindx_idle;
    } else if (cling_left || cling_right) {
        can_jump = 1;
        facing = cling_left ? 1 : -1;
        image_spd = flailing;
        sprite = sprindx_slide;
    } else {
        can_jump--;
        sprite = sprindx_jump;
        frame = vy > 0;
    }
}

void Runner::unsquash() {
    const double step = recovery * runner_control().game_speed;
    xscale = approach(xscale, 1, step);
    yscale = approach(yscale, 1, step);
}
