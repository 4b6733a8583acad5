#pragma once
// The still picture behind everything.
#include "art/worlds.h"

Picture draw_sky(const WorldLook& look, int width = 352, int height = 224);

// Whether a pixel takes the second of two colours when this share of it is wanted: the one dither of the game.
bool dithers(int x, int y, double share);
