#pragma once
// The queen's mouth, with nothing round it: pale in the desert, red in the ice. Whoever stands at its place is inside.
#include "runtime/sprite.h"

struct MouthLook {
    const Sprite &open, &stay, &shut;
};
extern const MouthLook pale_mouth, red_mouth;
