#pragma once
// What the queen does to those she lives in, and to those who see her.
#include "runtime/sprite.h"

extern const Sprite reposs_1, reposs_3;  // Vuntari, as she leaves him; and when she is back
// An officer's dough goes lilac and rises, then red, and cracks. The second pair is for one who hangs in the air.
extern const Sprite sprOfficerDeath, sprOfficerDeathRed, sprOfficerDeath2, sprOfficerDeath2Red;
extern const Sprite sprite1700;       // one who is about to burst
extern const Sprite spr_necro_piece;  // the same rags that a necro leaves; drawn with him
