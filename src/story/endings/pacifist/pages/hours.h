#pragma once
// Zadave Vazu, where it has always been evening.
#include "levels/land.h"

extern const Land SunrisePicnic, LunchtimePicnic;
