#pragma once
// Whole pictures, changed after they were drawn.
#include "runtime/sprite.h"

Picture monochrome(const Picture& picture);  // eight greys of chrome

// The shape of a sprite that stands above in the same file, for another that is made from it.
Sprite::Shape shape_of(const Sprite& sprite);

// The monochrome twin of a sprite, in one line below it:   MONOCHROME(sprObserver_mono, sprObserver);
#define MONOCHROME(name, original) \
    const Sprite name { #name, shape_of(original), monochrome_frames(original) }

std::function<void(Picture&, int)> monochrome_frames(const Sprite& original);
