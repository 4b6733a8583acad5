#pragma once
// The sky over the meadow, in the order in which it goes wrong.
#include "runtime/sprite.h"

constexpr Point rift{281, 79};  // where it tears, and where her mouth will be

extern const Sprite sprRRShine, sprvunt_beam, sprvunt_background, sprvunt_background3, sprvunt_clouds, sprvunt_clouds2,
    sprvunt_demonmouth, sprvunt_demonmouth2, sprvunt_background2;
