#pragma once
// What is left of the Earth: a piece of ground from each world, the prison's clock, and two hats.
#include "runtime/sprite.h"

extern const Sprite sprCrumbsOfEarth;
