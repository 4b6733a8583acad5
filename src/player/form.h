#pragma once
// Vuntari in another shape. Nothing that is meant for him on foot reaches it: no door, no chainsaw, no illness.
#include "player/player.h"

class PlayerForm : public objPlayer {
public:
    void step() override;

protected:
    const Looks* looks = nullptr;

    bool too_ill_to_jump() const override { return false; }
    bool jump_shows() const override { return ground || on_ground() || jumps < jumps_max; }
    void choose_look() override;
};
