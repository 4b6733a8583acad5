#pragma once
// What is left of the Earth: a piece of ground from each world, the prison's clock, and two hats.
#include "runtime/sprite.h"

extern const Sprite sprCrumbsOfEarth;

// The Earth by the sun, at a place on its disc: -1 to 1 across and down.
Colour on_the_globe(double across, double down, int turned, int x, int y);
