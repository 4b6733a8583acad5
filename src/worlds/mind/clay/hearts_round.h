#pragma once
// The way that the clay head's heart goes, time after time: a heart. It begins low on the left side, and leads down.
#include "runtime/path.h"

extern const Path hearts_round;
constexpr Point hearts_lowest{30, 46};  // its tip, from where it begins
