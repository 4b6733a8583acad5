#pragma once
// What lies about for him to find.
#include "physics/body.h"

class objPlayer;

class objItem : public objEntity {
public:
    objItem();
    void step() override;
};

// The first player to touch it takes it, once it has lain there for a moment. What it does to him is taken().
class objPickup : public objItem {
public:
    int pickup_timer = 30;  // frames
    bool can_pickup = false;
    Ref<objPlayer> picker;

    objPickup();
    void created() override;
    void end_step() override;
    void destroyed() override;
    void touched(objPlayer& player);
    virtual void taken() {}

protected:
    double plays = 0.2;   // its animation speed
    double unripe = 0.4;  // how clearly one sees it until it can be taken
    static constexpr int any_frame = -1;
    int begins_at = any_frame;
    void heal(double by);
};

class objSoul : public objPickup {  // what enemies leave
public:
    objSoul() { plays = 0.4; }
    void taken() override { heal(1); }
    void outside_room() override { destroy(); }
};
