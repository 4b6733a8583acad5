#pragma once
// Who is seen between the last houses and the sea.
#include "runtime/sprite.h"

extern const Sprite sprPlayerRun_dash_1;
// On the diving board: he looks down, looks back, takes a breath, holds his nose.
extern const Sprite sprvunt_ice_lookdown, sprvunt_ice_lookleft2, sprvunt_ice_wait2, sprvunt_ice_wait3;
extern const Sprite sproff_fling2;  // an officer twirls his handcuffs
extern const Sprite sprdemoncorebeam;
