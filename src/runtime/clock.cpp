#include "runtime/clock.h"

#include <chrono>

using Clock = std::chrono::steady_clock;

static const Clock::time_point start = Clock::now();
static double driven = -1;  // the time as the caller wants it, once there is one

double milliseconds() {
    return driven >= 0 ? driven : std::chrono::duration<double, std::milli>(Clock::now() - start).count();
}

void drive_clock(double milliseconds) { driven = milliseconds; }
