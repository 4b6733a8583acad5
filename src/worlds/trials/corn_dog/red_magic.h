#pragma once
// Red magic homes in on the player, never fast. A blow breaks it, a second later, and something may crawl out.
#include "physics/body.h"

class objPlayer;

class RedMagic : public objEntity {
public:
    double damage = 1, knockback = 3;

    RedMagic();
    void created() override;
    void step() override;
    void alarm0() override;
    void touch(objPlayer& player);
    void outside_room() override { destroy(); }
    void draw(Canvas& canvas) override;
    void destroyed() override;

private:
    void home();
    double angle = 0, previous_hp = 4;
    bool damaged = false;
};
