#pragma once
// What residents of many families have in common.
#include "enemies/common/enemy.h"

// In each frame: whoever would leave the room stops at its edge.
void stay_in_room(Instance& it);

// In the chrome stages it is a grey copy of itself that no weapon wears down. Its other looks may come along.
void cast_in_chrome(objEnemy& it, std::initializer_list<const Sprite**> looks = {});

// 1 or -1: toward the player, or without one toward the room's level object; `otherwise` when it stands right there.
int side_to_watch(const Instance& it, int otherwise);
