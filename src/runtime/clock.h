#pragma once
// Real time for what must not follow the frames: typing speed, double presses, day and night at the player's house.

double milliseconds();  // since the program started

struct TimeOfDay {
    int hour, minute, second;
};
TimeOfDay time_of_day();

// From now on the caller moves the clock, which begins at noon: tests and the stage do.
void drive_clock(double milliseconds);
