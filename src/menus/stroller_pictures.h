#pragma once
#include "runtime/sprite.h"

// The green walker when he does not walk, and an observer with a finger in his eye
extern const Sprite sprvunt_idleintro, sprvunt_stand, sprvunt_idletouch, sprvunt_idletouch_observer;

// The parade. Each looks the way it goes, and has its origin between the soles of whoever is in front.
extern const Sprite sprvunt_group, sprvunt_happyrun, sprvunt_walk4, sprvunt_runapple, sprvunt_walkramen,
    sprvunt_runlily, sprvunt_runblock;
