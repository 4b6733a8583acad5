#pragma once
// The green walker's looks; he strolls over the title too.
#include "cast/vuntari.h"

namespace green_walker {

extern const Outfit spinach;
extern const Pose stroll[6];

// Like all who walk here he is placed 8 pixels above his soles.
constexpr Sprite::Shape shape(int frames) {
    return {.width = 26, .height = 30, .origin = {11, 21}, .frames = frames, .body = {6, 5, 16, 29}};
}

}

extern const Sprite sprvunt_walk;
