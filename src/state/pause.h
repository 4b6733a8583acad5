#pragma once
// Who stands still while the game is paused, hidden and with all the time that he has left. His own file says it, for
// him and all who derive from him:
//
//   STANDS_STILL(objMovingPlatform);
//
// That is for whoever could harm him, and for every clock. Scenery goes on.
#include "runtime/type.h"

bool is_paused();

bool at_a_pause(const Type& kind, bool stands_still);
bool stands_still(const Type& kind);

#define STANDS_STILL(kind) [[maybe_unused]] static const bool stands_still_##kind = at_a_pause(type_named(#kind), true)
// Other than its parent: without it there would be a hole in the picture.
#define STAYS_IN_SIGHT(kind) \
    [[maybe_unused]] static const bool stands_still_##kind = at_a_pause(type_named(#kind), false)
