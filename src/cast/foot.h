#pragma once
// The leg boat: a giant bare foot with an anchor on its ankle and a mouth in its heel. It runs on its toes.
#include "runtime/sprite.h"

extern const Sprite sprlegboat;             // waiting for a fare
extern const Sprite sprlegboat_land_frost;  // rid of it, and waving all its toes
// With Vuntari on top.
extern const Sprite sprlegboat_idle_vunt, sprlegboat_run_vunt, sprlegboat_jump_vunt, sprlegboat_slide_vunt;
