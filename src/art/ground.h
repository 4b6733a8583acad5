#pragma once
// Paints a room's terrain: what bodies walk on, exactly as they feel it, dressed as the world's stuff.
#include "art/worlds.h"
#include "runtime/tilemap.h"

// The room's upper left corner stands at the picture's. Air stays as it was.
void draw_ground(Picture& into, const TileMap& map, const WorldLook& look);
