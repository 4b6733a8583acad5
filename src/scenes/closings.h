#pragma once
// A closing line that scenes of several worlds have in common.
#include "scenes/actors.h"

extern const Closing spr_deactivate_head;

void spr_head_phase2();  // an observer drops out of every head
