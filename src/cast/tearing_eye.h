#pragma once
// An eye that hovers and weeps, its mascara running.
#include "runtime/sprite.h"

extern const Sprite sprTearingEye, sprTearingEye_Cry, sprTearingEye_Die;
