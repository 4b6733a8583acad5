#pragma once
// What is left of a rock that she has thrown. Hers are brown, or green when they are in a hurry.
#include "runtime/sprite.h"

extern const Sprite sprDemonicMeteor_pieces_1, sprDemonicMeteor_pieces_2;
