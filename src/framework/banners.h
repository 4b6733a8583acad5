#pragma once
enum class WorldNumber { picnic, dunes, frost, sunken, sweets, clouds, prison, mind };

// For the checkpoint rooms: a saved game no longer stands in that world.
void world_is_over(WorldNumber number);
