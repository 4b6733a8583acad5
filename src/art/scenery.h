#pragma once
// What stands behind the levels, world by world. Layers repeat sideways; single figures have three variants.
#include "runtime/sprite.h"

// Zadave Vazu. Far, middle and near hills share one picture size and stand at y 0.
extern const Sprite background133_far, background133_middle, background133;
extern const Sprite background281, background282;

// What dresses its ground: behind the level, but for the last two, which grow in front.
extern const Sprite sprDecorTree, sprDecorBush, sprDecorFence, sprDecorSign, sprDecorLantern, sprDecorPicnic, sprDecorChair,
    sprDecorLampString, sprDecorFlower, sprDecorTuft, sprDecorGrassFront;
