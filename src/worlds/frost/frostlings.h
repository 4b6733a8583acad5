#pragma once
// The frostlings' pictures that others wear too.
#include "runtime/sprite.h"

extern const Sprite sprFrostling_run, sprFrostling_dead_mono;
extern const Sprite sprFrostlingdead_run_1, sprFrostlingdead_run_1_mono, sprFrostlingdead_dead_1;
