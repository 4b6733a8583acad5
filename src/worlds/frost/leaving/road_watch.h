#pragma once
#include "runtime/sprite.h"

extern const Sprite sprOfficeridle_lookupl3;  // an officer who looks straight up, over his left
