#pragma once
// Real time for what must not follow the frames: typing speed, double presses.

double milliseconds();                  // since the program started
void drive_clock(double milliseconds);  // from now on the caller moves the clock: tests and the stage do
