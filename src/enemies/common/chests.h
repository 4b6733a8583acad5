#pragma once
// Chests of the house: a butler's, bowler hat for a lid and bow tie round the lock.
#include "art/figure.h"

struct ChestPose {
    double open = 0;              // degrees of the lid
    double stride = 0, lift = 0;  // pixels; of the near foot forward, and of all above the feet
    bool legs = true, alive = true;
};

void draw_chest(Figure& f, const ChestPose& pose);  // from the middle of what it stands on
