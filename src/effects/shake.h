#pragma once
// Jolts of the picture. Creating a shake anywhere is enough: create<objShake>(x, y). It moves the view a few pixels at
// a time, and the camera eases it back.

// The same with other numbers: how many moves, of how many pixels, how many frames apart.
void screen_shake(int amount = 5, double intensity = 2, int delay = 3);
