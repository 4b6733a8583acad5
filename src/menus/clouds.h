#pragma once
#include "runtime/sprite.h"

extern const Sprite backgroundtitle;    // long clouds at noon
extern const Sprite background331_top;  // and after sunset
