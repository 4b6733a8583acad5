#pragma once
// The queen at table, as large as the sky, with a body at last. Cut off below, where the hills hide her.
#include "runtime/canvas.h"

void paint_throne(Picture& picture, Point face);
void draw_queen_at_table(Canvas& canvas, Point face, int age);
