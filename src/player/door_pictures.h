#pragma once
#include "runtime/sprite.h"

extern const Sprite sprDoor;  // one frame a world, see DoorLook
