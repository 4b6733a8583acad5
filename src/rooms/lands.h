#pragma once
// What the letters in the rooms' maps stand for, and whose ground they are.
#include "runtime/room.h"

extern const Land Nowhere;  // menus and scenes without ground
extern const Land Reef;     // Zadave Vazu
