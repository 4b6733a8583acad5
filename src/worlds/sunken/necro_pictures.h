#pragma once
// The drowned priest, his servants and what they leave.
#include "runtime/sprite.h"

// The priest prays until his first summons; the idle picture is his from then on.
extern const Sprite sprNecro, sprNecroProtector_Idle, spr_necro_piece;
extern const Sprite sprNecroProtector, sprNecroProtector_Walk, sprNecroProtector_Cast, sprNecroProtector_Dead,
    sprNecroProtector_Mask, sprNecroShadowDoll;
extern const Sprite sprNecroOverseer;
extern const Sprite sprNecroShatterSkull, sprNecroShatterSkull_Struck, sprNecroShatterSkull_Break;
