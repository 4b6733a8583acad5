#pragma once
// After LEAVE all is grey and windy, and only his scarf keeps its colour.
#include "story/endings/sets.h"

namespace mourning {

constexpr Colour greys[] = {Ink,      0x262030, 0x342e3e, 0x443e4c, 0x57515e, Bone[4],
                            0x847c88, Bone[3],  0xb6afb6, Bone[2],  0xe4dedc, Bone[1]};
constexpr ending::Drift petals{Bone[2], Bone[4], {0.8, 0.16}, 20};

void paint_coast(Picture& picture, int horizon);
void wind(Canvas& canvas, int age);

}
