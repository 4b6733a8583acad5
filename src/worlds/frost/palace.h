#pragma once
// What the palace's gate, its roof and its foot have in common.
#include "art/palette.h"
#include "runtime/sprite.h"

constexpr Ramp copper{0xd89468, 0xa86850, 0x784448, 0x48283c};  // of its plumbing

extern const Sprite sprTeacupDome, sprCutleryColumn, sprGardenCutlery;
