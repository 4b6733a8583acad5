#pragma once
// The clay head's heart: a toy somebody has kneaded, with the print of a thumb on it.
#include "runtime/sprite.h"

constexpr int heartbeat = 50;        // frames: the time of snd_heartbeat
double heart_swollen(double frame);  // 0 to 1

extern const Sprite sprHeadHeart_temp;      // beating, and afraid
extern const Sprite sprHeadHearthurt_temp;  // has been struck
extern const Sprite sprclay_heartblue;      // calmed
extern const Sprite sprHeartpiece;
extern const Sprite sprHeartGlow;  // white, to be tinted and added
