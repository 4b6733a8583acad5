#pragma once
// Things as solid as a wall and one tile large, that stand about where a place wants a kerb: `X` in its map.
#include "runtime/room.h"

extern const Sprite sprBeachBaggage, sprFallenStones, sprShipsCargo, sprCellarStock;

// After the map: gives every `X` one of the picture's variants, in turn.
void baggage(RoomPlan& room, const Sprite& picture);
