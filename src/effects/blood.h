#pragma once
// Jam. Drops fly from whoever is hurt: two for a blow, up to forty for a death. Where they fall
// through the ground they stain it, in rooms that have an objBloodController.
#include "runtime/geometry.h"

void bleed(Point from, int drops);
void spray(Point from, int drops);  // from whoever never stops: the ground is seen through its stains
void wash_off_stains();             // all of the room at once
