#pragma once
// Jellies, mites and poofaloofs: they stay where they are put, and their death counts whatever caused it.
#include "effects/sideways_shake.h"
#include "enemies/enemy.h"

constexpr double undimmed_by_water = -52;  // a depth for what must be seen in time

class Anchored : public objEnemy {
public:
    int bleeds = 30;  // drops, if a weapon has struck it

    // What it thinks, once, when the player comes near.
    const Type* thought = nullptr;
    double trigger_distance = 150;
    bool has_triggered = false;

    Anchored();
    void created() override;
    void step() override;
    void destroyed() override;

protected:
    virtual void wince() {}  // in the frame after a blow
    virtual void die() {}    // leaves what its kind leaves
    void wear(const Sprite& look);
    void think(const Type& bubble);

private:
    SidewaysShake shake;
    double hp_previous = 0;
};
