#pragma once
// What dresses the ground of Zadave Vazu.
#include "levels/furnishing.h"

extern const Sprite sprDecorFlower, sprDecorBush, sprDecorTree, sprDecorStump, sprDecorFence, sprDecorSign,
    sprDecorLantern, sprDecorPicnic, sprDecorChair, sprDecorBench, sprDecorTent, sprDecorMast, sprDecorWarning;
extern const Sprite sprDecorLampString, sprDecorAwning;  // these hang
extern const Garland garden_lamps, fair_masts;
extern const Sprite sprDecorMill, sprDecorBigWheel;  // landmarks that he will remember
