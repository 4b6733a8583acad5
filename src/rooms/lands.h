#pragma once
// What the letters in the rooms' maps stand for, and whose ground they are.
#include "runtime/room.h"

extern const Land Reef;
