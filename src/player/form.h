#pragma once
// Vuntari in another shape. Nothing that is meant for him on foot reaches it: no door, no chainsaw, no illness.
#include "player/player.h"

class objPlayer1;

class PlayerForm : public objPlayer {
public:
    void step() override;
    void end_step() override;

protected:
    const Looks* looks = nullptr;
    virtual void dress(objPlayer1& on_foot) const;  // whoever plays beside this form

    bool too_ill_to_jump() const override { return false; }
    bool jump_shows() const override { return can_push_off() || jumps < jumps_max; }
    void choose_look() override;
};
