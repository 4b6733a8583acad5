#pragma once
// Vuntari on the day when it happened, in the order of the scene.
#include "runtime/sprite.h"

extern const Sprite sprvunt_rest_origin, sprvunt_rest_origin2, sprvunt_rest_origin3, sprvunt_rest_origin3_rev,
    sprvunt_rest_origin4, sprvunt_rest_origin5, sprPlayerIdle_origin, sprPlayerRun_origin, sprvunt_shocked_origin,
    sprvunt_sunglasses, sprvunt_runblank, sprvunt_shocked_idle, sprvunt_shocked_idle2, sprvunt_shocked_idle3,
    sprvunt_shocked_idle4, sprvunt_shocked_idleno, sprvunt_shocked_idle5, sprvunt_shocked_idleno2,
    sprvunt_shocked_idleno3, sprvunt_shocked_white, sprvunt_shocked_white3, sprvunt_shocked_white4,
    sprvunt_shocked_white5;
