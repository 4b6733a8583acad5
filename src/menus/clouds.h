#pragma once
#include "runtime/sprite.h"

extern const Sprite backgroundtitle;  // long clouds at noon
