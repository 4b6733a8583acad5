#pragma once
// Finds the keys that take the pilot through his room, by playing them: it knows no rule of the game but what is
// nearer to its aim. It counts tries and not seconds, so the same room gives the same way on every machine.
#include "walking/pilot.h"

constexpr int usual_patience = 10000;  // moments that are looked into without getting any further

// Fails with a sentence that says where he is stuck. The game stays as it is.
Keys search_way(Pilot& pilot, int patience);
