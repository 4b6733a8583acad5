#pragma once
// The two commonest ways to draw a row, eight pixels at a time, on processors that can. Their colours are exactly
// the canvas's own. Each tells how many pixels it has done: it stops at ground that is itself see-through.
#include "runtime/picture.h"

namespace wide_rows {

extern const bool available;

int lay(Colour* below, const Colour* above, int count);
int wash(Colour* below, int count, Colour veil);

}
