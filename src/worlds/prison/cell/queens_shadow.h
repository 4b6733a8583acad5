#pragma once
// The queen as she shows herself on the wall of the holding cell: three times as large as life.
#include "runtime/sprite.h"

enum ShadowLook { watches, speaks, blinks };  // its frames
extern const Sprite sprQueensShadow;
