/*
 * Both answers come from the real clocks until drive_clock gets a value of zero or more; from then
 * on both follow that value alone, and a negative one brings the real clocks back.
 */
#include "runtime/clock.h"

#include <chrono>
#include <ctime>

using Clock = std::chrono::steady_clock;

static const Clock::time_point start = Clock::now();
static double driven = -1;  // the time as the caller wants it, once there is one

double milliseconds() {
    return driven >= 0 ? driven : std::chrono::duration<double, std::milli>(Clock::now() - start).count();
}

TimeOfDay time_of_day() {
    if (driven >= 0) {
        // Driven to 90000, this is 43200 + 90 seconds, which reads 12:01:30.
        const int seconds = 12 * 3600 + static_cast<int>(driven / 1000);
        return {seconds / 3600 % 24, seconds / 60 % 60, seconds % 60};
    }
    const std::time_t now = std::time(nullptr);
    std::tm local{};
    localtime_r(&now, &local);
    return {local.tm_hour, local.tm_min, local.tm_sec};
}

void drive_clock(double milliseconds) { driven = milliseconds; }
