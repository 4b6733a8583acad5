#pragma once
#include "runtime/sprite.h"

extern const Sprite sprGalleryHall;  // with a margin for shakes; a frame for the keyboard's hint and one for the pad's

// The painted boxes in which the cast stands: a frame an exhibit, measured from the middle of its floor.
extern const Sprite sprShowcase;
constexpr double showcase_width = 64, showcase_height = 45;  // within the frame, above the floor

extern const Sprite spr_headstalk_1, spr_headstalk_2;  // the queen has sent a head; it objects to being touched
