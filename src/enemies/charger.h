#pragma once
// Chargers run at what they want, ever faster, past it, and back. Walls turn them round; a blow stops them dead.
#include "enemies/enemy.h"

class objPlayer;

class Charger : public objEnemy {
public:
    const Type* wants = &info<objPlayer>;
    const Type* runs_on_for = nullptr;  // without what it wants it stops, unless one of these is there
    int direct = -1;                    // the side it looks to
    bool chargenow = false;
    bool climbs = true;  // slopes; one that does not turns at whatever lies before its feet

    Charger();
    void created() override;
    void alarm10() override { chargenow = true; }
    void step() override;
    void end_step() override;
    void draw(Canvas& canvas) override;
};
