#pragma once
// What the far views of Vuzezerid share.
#include "art/scenery_kit.h"

struct Summit {
    int x, top;
};
// The farthest first. Their feet are lost in haze from row 108 on.
void draw_range(Scenery& s, std::initializer_list<Summit> summits, const Tones& t);
