#pragma once
#include "runtime/sprite.h"

extern const Sprite sprBigChestEnemy, sprBigChestEnemy_idle;
