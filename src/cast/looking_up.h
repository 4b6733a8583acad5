#pragma once
#include "runtime/sprite.h"

extern const Sprite sprvunt_ice_lookup;  // Vuntari, when something large appears above him
