#pragma once
#include "runtime/sprite.h"

class objEntity;

extern const Sprite sprBigChestEnemy, sprBigChestEnemy_idle;

// In a spray of blood, and moving on as the one that dies.
void leave_open_chest(const objEntity& it);
