#pragma once
// What the tide leaves on the shore of his mind. Each has three variants.
#include "levels/furnishing.h"

extern const Sprite sprDreamReeds, sprDreamShell, sprPaperBoat, sprNightLight;

// A landmark of another world as he remembers it: standing still, and turned round its middle, which is its origin.
#define REMEMBERED(name, original, width, height, degrees) \
    const Sprite name = remembered(#name, original, width, height, degrees)
Sprite remembered(const char* name, const Sprite& original, int width, int height, double degrees);
