#pragma once
// A world in which nobody is left.
#include "runtime/instance.h"
#include "runtime/sound.h"
#include "state/kills.h"

// Waits in the rooms of its world until the last resident has fallen.
class GenocideMarker : public Instance {
public:
    double total = 0;
    std::vector<const Sound*> themes;
    std::vector<const Type*> visits;  // nobody comes to see an empty world

    void end_step() override;
};
