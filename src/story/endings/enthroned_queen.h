#pragma once
#include "runtime/sprite.h"

// The queen at table, as large as the sky, with a body at last. Cut off below, where the hills hide her.
void paint_enthroned_queen(Picture& picture, Point face);
