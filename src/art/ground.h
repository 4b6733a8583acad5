#pragma once
// Paints any part of a room's terrain, with (left, top) of the room at the picture's corner. Air stays as it was.
#include "art/ground_plan.h"

void draw_terrain(Picture& into, int left, int top, const GroundPlan& plan);         // what bodies walk on
void draw_behind_terrain(Picture& into, int left, int top, const GroundPlan& plan);  // back walls, supports, pits

// A strip of terrain by itself, for what rushes past in a scene.
void draw_ground(Picture& into, const TileMap& map, const WorldLook& look);

// How far a line that wanders by itself has strayed at a place: 0 up to `most`.
int ragged(int along, int line, int most);
