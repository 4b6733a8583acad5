#pragma once
#include "runtime/sprite.h"

// What dresses the ground of Zadave Vazu: behind the level, but for the last three, which grow in front.
extern const Sprite sprDecorBush, sprDecorTree, sprDecorFence, sprDecorSign, sprDecorLantern, sprDecorPicnic,
    sprDecorChair, sprDecorLampString, sprDecorFlower, sprDecorTuft, sprDecorGrassFront;
