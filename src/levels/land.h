#pragma once
// A land tells what the letters in its rooms' maps stand for, whose ground they are and what stands behind them.
#include "art/worlds.h"
#include "runtime/room.h"

extern const Land Nowhere;  // menus and scenes without ground

// What all lands share; each adds its own letters and backdrops.
//
//   # wall   = board   / \ slopes   L ladder   ^ spring   % where platforms turn   P the player
//   B crate   C chest   p pot   S sushi   * soul
Land land(const char* name, const WorldLook& look);
