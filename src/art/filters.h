#pragma once
// Whole pictures, changed after they were drawn.
#include "runtime/sprite.h"

Picture monochrome(const Picture& picture);  // eight greys of chrome

// The monochrome twin of a sprite, in one line anywhere below it:   MONOCHROME(sprObserver_mono, sprObserver);
#define MONOCHROME(name, original) const Sprite name = monochrome_twin(#name, original)
Sprite monochrome_twin(const char* name, const Sprite& original);
