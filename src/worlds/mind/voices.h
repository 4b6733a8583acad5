#pragma once
// How he takes it when her head comes up.
#include "runtime/sprite.h"

extern const Sprite sprPlayerSub_cover, sprPlayerSub_cover2, sprPlayerSub_cover3;  // startled; cowers; peeps out
