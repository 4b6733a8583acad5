/*
 * Lets other files use the picture of a dead mushruption.
 */
#pragma once
#include "runtime/sprite.h"

extern const Sprite sprMushruptionDead;
