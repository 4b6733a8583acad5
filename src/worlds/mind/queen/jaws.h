#pragma once
// Her face as wide as the arena, with him between her teeth.
#include "runtime/instance.h"

// All that there is to see once the last three columns stand. Lasts as long as they do.
class QueensJaws;

// A glimpse: what shows of it in a column of light.
void glimpse_her_face(Canvas& canvas, double from, double to);
