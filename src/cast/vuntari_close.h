#pragma once
// His head as the title and the close views have it, drawn by contours for any size.
#include "art/figure.h"

void draw_head_close(Figure& f);  // from the neck at (0, 0) up to -65, looking left; no eyes
