#pragma once
// What residents of many families have in common.
#include "enemies/common/enemy.h"
#include "physics/senses.h"

// 1 or -1: toward the player, or without one toward the room's level object; `otherwise` when it stands right there.
int side_to_watch(const Instance& it, int otherwise);
