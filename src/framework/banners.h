#pragma once
enum WorldNumber { riches, desolate, frost, water, pink, clouds, prison_world, shadow };

// For the checkpoint rooms: a saved game no longer stands in that world.
void world_is_over(WorldNumber number);
