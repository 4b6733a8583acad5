#pragma once
// Where she is made, dried, fired and broken: one place for each phase, with ground of its own.
#include "runtime/room.h"

extern const Land WorkTable, Shelf, Press, DryingRack, Kiln, Shards;  // phases 1 to 6
