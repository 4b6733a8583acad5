#pragma once
// The larger ones of those who are only there to be looked at.
#include "runtime/sprite.h"

extern const Sprite sprReaper, sprReaper_cast, sprReaper_finish;              // waits, stirs the air, tastes
extern const Sprite sprReaperleft, sprReaper_castleft, sprReaper_finishleft;  // the same, looking left
// Asleep, half awake, and noon
extern const Sprite spr_restinglordobserver, spr_restinglordobserver_2, spr_restinglordobserver_3;
extern const Sprite spr_restinglordobservergrey;
