#pragma once
// What the roads of the chases are made of, and who stands in their way.
#include "art/worlds.h"
#include "runtime/room.h"
#include "worlds/picnic/chase/physics.h"

// A land for chases, painted like that world's levels.
//
//   # 1 2 3 4 walls   = - boards   / \ slopes   (all as in levels/land.h)
//   S stone block   _ slats   c crab   x forks, from here to the next wall
Land chase_land(const char* name, const WorldLook& look);

// Runners begin left of the room: ground in that row, from that x up to its edge.
void run_up(RoomPlan& room, int row, double from);

// Those of its kinds that never change their picture rest.
class objTile_run : public Instance {
public:
    double image_spd = 0;

    objTile_run() { animation_speed = 0; }
    void end_step() override { animate_run(*this, image_spd); }

protected:
    void pick_a_frame();
};
class objSolid_run : public objTile_run {};      // solid from every side
class objSemiSolid_run : public objTile_run {};  // solid from above

class objStoneBlock_run : public objSolid_run {
public:
    void created() override;
};
class objPlatform_run : public objSemiSolid_run {
public:
    void created() override { pick_a_frame(); }
};

// Stomped from above; from anywhere else it is the runner's end.
class objEnemy_run : public objEntity_run {
public:
    double hp = 1, take_damage = 0;
};
