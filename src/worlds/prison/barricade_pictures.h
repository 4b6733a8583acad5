/*
 * Names the barricade's frames in order and declares its pictures and the torch's.
 */
#pragma once
#include "runtime/sprite.h"

namespace barricade {
enum Moment { standing, in_the_dark, searching, one_has_heard, all_have_seen, too_late };  // its frames
}

extern const Sprite sprPrisonBaracade, sprBaracadeCreeping, sprOfficerBaracadeBlank, sprPocketTorch;
