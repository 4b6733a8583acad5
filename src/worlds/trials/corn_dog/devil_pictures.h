#pragma once
// The devil once he has his corn dog.
#include "runtime/sprite.h"

extern const Sprite spr_demon_fly, spr_demon_fly_carry, spr_demon_sneak_corndog, spr_demon_wait_corndog,
    spr_demon_spit_corndog, spr_demon_hold_corndog;

// Seated. Each has these many poses for every number of bites taken.
constexpr int seated_poses = 4;
extern const Sprite spr_demon_sit_hug, spr_demon_sit_host, spr_demon_sit_chew, spr_demon_sit_muse, spr_demon_sit_sad,
    spr_demon_sit_ticket, spr_demon_sit_offer;

extern const Sprite sprQueueTicket;
