#pragma once
#include "runtime/sprite.h"

extern const Sprite sprite1936;  // a red lantern that has gone out
