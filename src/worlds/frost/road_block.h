#pragma once
// The halves of a broken barrier: rising, lying, falling.
#include "runtime/sprite.h"

extern const Sprite sprroadclosed_piece1, sprroadclosed_piece2;
