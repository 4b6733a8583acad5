#pragma once
// Closing lines that scenes all over the game have in common.
#include "scenes/actors.h"

extern const Closing spr_deactivate_head_intro, spr_deactivate_head_intro2, spr_deactivate_head_intro2_genocide,
    spr_deactivate_head;

void spr_head_phase2();  // an observer drops out of every head
