#pragma once
// Her face as wide as the arena, with him between her teeth.
#include "runtime/instance.h"

// All that there is to see once the last three columns stand. Lasts as long as they do.
class QueensJaws;

void paint_her_face();  // takes as long as half a frame: better before the flash than in it

// A glimpse: what shows of it in a column of light.
void glimpse_her_face(Canvas& canvas, double from, double to);
